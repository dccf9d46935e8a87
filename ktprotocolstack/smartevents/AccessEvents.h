// Who asks to be let in, with which card, face or paper.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct AccessPicture
{
    int32_t nType;
    uint32_t dwOffset;
    uint32_t dwLength;
    uint32_t dwWidth;
    uint32_t dwHeight;
    Rect stuBoundingBox;
    uint8_t byReserved[48];
};
void Fields(Io& io, AccessPicture& r);

struct WorkerInfo
{
    int32_t emSex;
    char szRole[32];
    char szProjNo[32];
    char szProjName[64];
    char szBuilderName[64];
    char szBuilderID[32];
    char szBuilderType[32];
    char szBuilderTypeID[8];
    char szPictureID[64];
    char szContractID[16];
    char szWorkerTypeID[8];
    char szWorkerTypeName[32];
    BOOL bPersonStatus;
};
void Fields(Io& io, WorkerInfo& r);

struct ManTemperatureInfo
{
    float fCurrentTemperature;
    int32_t nTemperatureUnit;
    BOOL bIsOverTemperature;
    int32_t nTempType;
};
void Fields(Io& io, ManTemperatureInfo& r);

struct Companion
{
    char szCard[32];
    char szUserID[32];
    char szName[120];
    uint8_t byReserved[256];
};

struct TestReport
{
    char szHSJCReportDate[32];
    int32_t nHSJCExpiresIn;
    int32_t nHSJCResult;
};
void Fields(Io& io, TestReport& r);

struct AntigenTest
{
    char szAntigenReportDate[32];
    int32_t nAntigenStatus;
    int32_t nAntigenExpiresIn;
};
void Fields(Io& io, AntigenTest& r);

struct AccessControlEventInfo
{
    int32_t nChannelID;
    char szName[128];
    uint32_t dwReserved;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    KT_MSG_OBJECT stuObject;
    GroupUnread stuGroup;
    int32_t emOpenDirection;
    int32_t nStatus;
    int32_t nCardType;
    int32_t nMethod;
    char szCardNo[32];
    char szPassword[64];
    char szReaderID[32];
    char szUserID[64];
    char szSnapURL[128];
    int32_t nErrorCode;
    int32_t nRecNo;
    int32_t nNumbers;
    uint8_t nRepeat;
    uint32_t dwFlags;
    int32_t nAttendanceState;
    char szClassNumber[32];
    char szPhoneNumber[16];
    char szCardName[64];
    uint32_t dwSimilarity;
    AccessPicture stuImageInfo[6];
    int32_t nImageInfoNum;
    char szCitizenIDNo[20];
    uint32_t dwEventGroupID;
    int32_t nCompanionCardsNum;
    char szCompanionCards[6][32];
    WorkerInfo stuCustomWorkerInfo;
    uint8_t byReserved2[256];
    int32_t nReadCardState;
    char szSN[32];
    int32_t nHatType;
    int32_t emHatColor;
    int32_t nLiftCaller;
    BOOL bManTemperatureInfo;
    ManTemperatureInfo stuManTemperatureInfo;
    uint8_t byReserved3[256];
    char szCitizenName[256];
    int32_t nCompanionNum;
    Companion stuCompanions[12];
    int32_t nMask;
    uint32_t dwFaceIndex;
    BOOL bClassNumberEx;
    char szClassNumberEx[512];
    char szSubUserID[64];
    char szStudentNum[64];
    int32_t nUserType;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    char szQRCode[512];
    char szCompanyName[200];
    int32_t nScore;
    int32_t nFaceCheck;
    int32_t nQRCodeIsExpired;
    int32_t emQRCodeState;
    DateTime stuQRCodeValidTo;
    uint32_t dwBlockId;
    char szSection[64];
    char szWorkClass[256];
    int32_t nTestItems;
    uint32_t dwHandValue;
    uint32_t dwLeftFootValue;
    uint32_t dwRightFootValue;
    int32_t nESDResult;
    uint8_t byReserved4[128];
    char szDeviceID[128];
    char szUserUniqueID[128];
    BOOL bCardNameEx;
    char szCardNameEx[128];
    int32_t nHSJCResult;
    int32_t nVaccinateFlag;
    char szVaccineName[128];
    int32_t nVaccinateDateNum;
    char szVaccinateDate[8][32];
    uint8_t byReserved5[1024];
    int32_t emTravelCodeColor;
    int32_t nPassingCityNum;
    char szPassingCity[16][128];
    uint8_t byReserved6[1024];
    char szTrafficPlate[32];
    char szQRCodeEx[2048];
    char szRecordUrl[128];
    TestReport stuHSJCInfo;
    uint8_t byReserved7[1024];
    AntigenTest stuAntigenInfo;
    uint8_t byReserved8[256];
    char szHealthGreenStatus[20];
    char szCitizenIDAddress[108];
    uint32_t dwCitizenIDEthnicity;
    DateTime stuCitizenIDBirth;
    uint8_t byReserved9[1020];
    int32_t nAge;
    char szCheckOutType[32];
    char szCheckOutCause[512];
    char szLocationName[256];
    char szLocationAddress[256];
    char szLocationType[256];
    char szCallLiftFloor[16];
    int32_t nRedScarfResult;
    uint8_t byReserved10[60];
    int32_t nRemoteQRCodeType;
    uint8_t byReserved11[324];
};
void Fields(Io& io, AccessControlEventInfo& r);

struct CitizenIDCardEventInfo
{
    int32_t nChannelID;
    char szName[128];
    uint8_t byReserved[8];
    uint32_t nPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    char szCitizen[64];
    int32_t emSex;
    int32_t nEthnicity;
    DateTime stuBirth;
    char szAddress[256];
    char szNumber[64];
    char szAuthority[256];
    DateTime stuStart;
    BOOL bEndless;
    DateTime stuEnd;
    uint8_t byReserved2[1024];
};
void Fields(Io& io, CitizenIDCardEventInfo& r);

struct ComparedPicture
{
    uint32_t dwOffset;
    uint32_t dwLength;
    uint16_t wWidth;
    uint16_t wHeight;
    uint8_t byReserved[256];
};
void Fields(Io& io, ComparedPicture& r);

struct ComparedPictureEx
{
    int32_t nType;
    uint32_t dwOffset;
    uint32_t dwLength;
    uint16_t wWidth;
    uint16_t wHeight;
    uint8_t byReserved[64];
};
void Fields(Io& io, ComparedPictureEx& r);

struct CardNoArrayInfo
{
    int32_t nCardNoNum;
    char szCardNo[21][64];  // devices send no more than 5
};
void Fields(Io& io, CardNoArrayInfo& r);

struct FingerprintInfo
{
    int32_t nFingerprintNum;
    char szFingerprint[8][2048];
    uint8_t byReserved[1024];
};
void Fields(Io& io, FingerprintInfo& r);

struct CitizenPictureCompareEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    double dbPTS;
    char szName[128];
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint8_t bCompareResult;
    uint8_t bySimilarity;
    uint8_t byThreshold;
    int32_t emSex;
    uint32_t dwEthnicity;
    char szCitizen[64];
    char szAddress[256];
    char szNumber[64];
    char szAuthority[256];
    DateTime stuBirth;
    DateTime stuStart;
    BOOL bEndless;
    DateTime stuEnd;
    ComparedPicture stuImageInfo[2];
    char szCardNo[32];
    char szCellPhone[20];
    char szEventLongID[52];
    uint8_t byReserved[80];
    ComparedPictureEx stuImageInfoEx[6];
    char szCallNumber[20];
    int32_t nMethod;
    uint32_t dwEventGroupID;
    uint32_t dwEventType;
    char szUserID[32];
    char szBuildingNumber[16];
    char szBuildingUnitNumber[16];
    char szBuildingRoomNumber[16];
    uint32_t dwFaceIndex;
    int32_t nMask;
    BOOL bManTemperatureInfo;
    ManTemperatureInfo stuManTemperatureInfo;
    uint8_t byReserved2[264];
    double dbOilMass;
    int32_t nScore;
    Owned<CardNoArrayInfo> pstuCardNoArray;
    Owned<FingerprintInfo> pstuFingerPrint;
    char szIDPhysicalNumber[20];
    int32_t nCardType;
    int32_t nCardTypeNum;
    int32_t nCardTypes[5];
    uint32_t dwVisitorNumber;
    char szTrafficPlate[32];
    char szRespondentsName[32];
    char szStudentNum[32];
};
void Fields(Io& io, CitizenPictureCompareEventInfo& r);

}  // namespace kt::smartevents
