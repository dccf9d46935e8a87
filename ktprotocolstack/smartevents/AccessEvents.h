// Who asks to be let in, with which card, face or paper.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

// Where one picture of a door event lies and what it shows. nType is -1 when the device sends
// none.
struct AccessPicture
{
    int32_t nType;
    uint32_t dwOffset;
    uint32_t dwLength;
    uint32_t dwWidth;
    uint32_t dwHeight;
    Rect stuBoundingBox;
    // Not touched by Fields, but part of the element's size, so changing it moves whatever follows
    // in the enclosing record.
    uint8_t byReserved[48];
};
void Fields(Io& io, AccessPicture& r);

// Filled from the "CustomWorkerInfo" object of a door event. The text buffers include the
// terminator: szBuilderTypeID has room for 7 characters.
struct WorkerInfo
{
    Sex emSex;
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
    // 0 to 2 as the device sends it; -1 replaces a number outside that range.
    int32_t nTemperatureUnit;
    BOOL bIsOverTemperature;
    int32_t nTempType;
};
void Fields(Io& io, ManTemperatureInfo& r);

// One person who comes along. It has no Fields of its own: TakeAccess gathers the three texts from
// separate lists by their common index.
struct Companion
{
    char szCard[32];
    char szUserID[32];
    char szName[120];
    uint8_t byReserved[256];
};

// Read from "HSJCInfo". Its nHSJCResult is separate from the member of that name in
// AccessControlEventInfo, which comes from the top level of the data; in both, -1 means that none
// was sent.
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

// Filled in two steps, first by Fields and then by TakeAccess, which derives or corrects some of
// the members. Texts that come in two sizes are read twice from the same member of the message.
struct AccessControlEventInfo : SmartEvent, WithGroupUnread
{
    KT_MSG_OBJECT stuObject;
    DoorDirection emOpenDirection;
    // 0 only if the device sent 0; otherwise 1, even when the status is missing.
    int32_t nStatus;
    // One of kCardTypes, or -1 if the number is missing or not among them.
    int32_t nCardType;
    // 0 if not known; otherwise the device's number moved up as OpenMethod describes.
    int32_t nMethod;
    char szCardNo[32];
    char szPassword[64];
    char szReaderID[32];
    char szUserID[64];
    char szSnapURL[128];
    int32_t nErrorCode;
    int32_t nRecNo;
    // The count sent by the device, or else 1 with a snapshot URL and 0 without.
    int32_t nNumbers;
    int32_t nAttendanceState;
    char szClassNumber[32];
    char szPhoneNumber[16];
    char szCardName[64];
    uint32_t dwSimilarity;
    AccessPicture stuImageInfo[6];
    int32_t nImageInfoNum;
    char szCitizenIDNo[20];
    uint32_t dwEventGroupID;
    // Counts the cards in szCompanionCards, which has 6 places. stuCompanions draws on the same
    // list but has 12, so with 8 cards only the latter can show them all.
    int32_t nCompanionCardsNum;
    char szCompanionCards[6][32];
    WorkerInfo stuCustomWorkerInfo;
    int32_t nReadCardState;
    char szSN[32];
    int32_t nHatType;
    HatColor emHatColor;
    int32_t nLiftCaller;
    BOOL bManTemperatureInfo;
    ManTemperatureInfo stuManTemperatureInfo;
    char szCitizenName[256];
    int32_t nCompanionNum;
    Companion stuCompanions[12];
    int32_t nMask;
    uint32_t dwFaceIndex;
    // Set when the class number came as a text; szClassNumberEx then has the longer form of
    // szClassNumber.
    BOOL bClassNumberEx;
    char szClassNumberEx[512];
    char szSubUserID[64];
    char szStudentNum[64];
    int32_t nUserType;
    char szQRCode[512];
    char szCompanyName[200];
    int32_t nScore;
    int32_t nFaceCheck;
    // 1 or 2 as sent; 0 stands for anything else.
    int32_t nQRCodeIsExpired;
    QRCodeState emQRCodeState;
    DateTime stuQRCodeValidTo;
    uint32_t dwBlockId;
    char szSection[64];
    char szWorkClass[256];
    int32_t nTestItems;
    uint32_t dwHandValue;
    uint32_t dwLeftFootValue;
    uint32_t dwRightFootValue;
    // 0 to 6 as sent, with -1 for a number outside that range.
    int32_t nESDResult;
    char szDeviceID[128];
    char szUserUniqueID[128];
    BOOL bCardNameEx;
    char szCardNameEx[128];
    int32_t nHSJCResult;
    int32_t nVaccinateFlag;
    char szVaccineName[128];
    int32_t nVaccinateDateNum;
    char szVaccinateDate[8][32];
    TravelColor emTravelCodeColor;
    int32_t nPassingCityNum;
    char szPassingCity[16][128];
    char szTrafficPlate[32];
    char szQRCodeEx[2048];
    char szRecordUrl[128];
    TestReport stuHSJCInfo;
    AntigenTest stuAntigenInfo;
    char szHealthGreenStatus[20];
    char szCitizenIDAddress[108];
    uint32_t dwCitizenIDEthnicity;
    DateTime stuCitizenIDBirth;
    int32_t nAge;
    char szCheckOutType[32];
    char szCheckOutCause[512];
    char szLocationName[256];
    char szLocationAddress[256];
    char szLocationType[256];
    char szCallLiftFloor[16];
    // One above the number sent, except that 255 stays 255: a sent 1 is stored as 2.
    int32_t nRedScarfResult;
    int32_t nRemoteQRCodeType;
};
void Fields(Io& io, AccessControlEventInfo& r);

using CitizenSex = int32_t;  // 1 and 2 as on the card, 3 for its 9; 0: not known

struct CitizenIDCardEventInfo : GroupedEvent
{
    char szCitizen[64];
    CitizenSex emSex;
    int32_t nEthnicity;
    DateTime stuBirth;
    char szAddress[256];
    char szNumber[64];
    char szAuthority[256];
    DateTime stuStart;
    // Set when the device sends "Endless" in place of an end date, so check it before using
    // stuEnd.
    BOOL bEndless;
    DateTime stuEnd;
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
    // 0 or 1 as sent; -1 stands for other numbers.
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
    // At most 5 after reading, although the array below is longer.
    int32_t nCardNoNum;
    char szCardNo[21][64];  // devices send no more than 5
};
void Fields(Io& io, CardNoArrayInfo& r);

// About 17 KB with its 8 texts of 2048 bytes, which is why an event holds it through a pointer.
struct FingerprintInfo
{
    int32_t nFingerprintNum;
    char szFingerprint[8][2048];
    uint8_t byReserved[1024];
};
void Fields(Io& io, FingerprintInfo& r);

// A person compared with the picture of a card. Unlike CitizenIDCardEventInfo, it derives from
// SmartEvent directly and has its own dwEventGroupID.
struct CitizenPictureCompareEventInfo : SmartEvent
{
    // A single byte and not a BOOL, so Fields converts it through Flag.
    uint8_t bCompareResult;
    uint8_t bySimilarity;
    uint8_t byThreshold;
    CitizenSex emSex;
    uint32_t dwEthnicity;
    char szCitizen[64];
    char szAddress[256];
    char szNumber[64];
    char szAuthority[256];
    DateTime stuBirth;
    DateTime stuStart;
    BOOL bEndless;
    DateTime stuEnd;
    // Taken from "ImageInfo"; stuImageInfoEx comes from "ImageInfoEx", has more places and also
    // gives each picture a type.
    ComparedPicture stuImageInfo[2];
    char szCardNo[32];
    char szCellPhone[20];
    char szEventLongID[52];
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
    // A sent 1 is stored as 2 and a sent 2 as 3, as in door events.
    int32_t nMask;
    BOOL bManTemperatureInfo;
    ManTemperatureInfo stuManTemperatureInfo;
    double dbOilMass;
    int32_t nScore;
    // This and the next member belong to the event and live on the heap; test them for null before
    // use.
    Owned<CardNoArrayInfo> pstuCardNoArray;
    Owned<FingerprintInfo> pstuFingerPrint;
    char szIDPhysicalNumber[20];
    int32_t nCardType;
    // Counts the used places of nCardTypes, which hold numbers one above those sent, like
    // nCardType.
    int32_t nCardTypeNum;
    int32_t nCardTypes[5];
    uint32_t dwVisitorNumber;
    char szTrafficPlate[32];
    char szRespondentsName[32];
    char szStudentNum[32];
};
void Fields(Io& io, CitizenPictureCompareEventInfo& r);

}  // namespace kt::smartevents
