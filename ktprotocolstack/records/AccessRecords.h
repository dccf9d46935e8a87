// What access controllers keep: cards and passwords, who else may enter, and what happened at their doors.
// The number of a record is only read; requests name it beside the record (RecordUpdater.h). Times of creation are read
// as UTC, and a changed one is sent as local time.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/records/RecordTime.h"

namespace kt::records {

struct AccessCardSubRecord  // the short form of the fingerprints' packet; record sets do not use it
{
    static constexpr auto Callers() { return std::tuple{&AccessCardSubRecord::pPacketData}; }

    uint32_t dwSize = sizeof(AccessCardSubRecord);
    int32_t nLength;
    int32_t nCount;
    char* pPacketData;
};
void CopyAccessCardSubRecord(const AccessCardSubRecord* from, AccessCardSubRecord* to);

struct AccessFingerprintPacket
{
    static constexpr auto Callers() { return std::tuple{&AccessFingerprintPacket::pPacketData}; }

    int32_t nLength;
    int32_t nCount;
    char* pPacketData;
    int32_t nExtra1;
    int32_t nExtra2;  // the length of the fingerprints' data
    int32_t nDuressIndex;
    uint8_t byReserved[1020];
};
void Fields(Io& io, AccessFingerprintPacket& packet);

struct AccessCardFloorsEx2  // allocated by the application
{
    int32_t nFloorNum;
    char szFloors[256][16];
};

using CardAuthority = int32_t;     // the device's number; only 1 and 2 are sent
using CardHealthStatus = int32_t;  // 1 to 4, one above the device's; 0: not given
using CardPermitFlag = int32_t;    // 1 to 3; 0: not given
using CardRentState = int32_t;     // 1 to 6, one above the device's; 0: not given

struct AccessCardRecord
{
    static constexpr auto Callers()
    {
        return std::tuple{&AccessCardRecord::stuSubRecord, &AccessCardRecord::stuFingerprint,
                          &AccessCardRecord::pstuFloorsEx2, &AccessCardRecord::bEnableFingerprint};
    }

    uint32_t dwSize = sizeof(AccessCardRecord);
    int32_t nRecNo;
    DateTime stuCreateTime;
    char szCardNo[32];
    char szUserID[32];
    int32_t nCardStatus;
    int32_t nCardType;
    char szPassword[64];
    int32_t nDoorNum;
    int32_t nDoors[32];
    int32_t nTimeSectionNum;
    int32_t nTimeSectionNo[32];
    int32_t nUseTime;
    DateTime stuValidStartTime;
    DateTime stuValidEndTime;
    BOOL bIsValid;
    AccessCardSubRecord stuSubRecord;
    BOOL bFirstEnter;
    char szCardName[64];
    char szZRQPosition[64];
    BOOL bHandicap;
    int32_t bEnableFingerprint;  // set by the application: the packet in stuFingerprint is read and sent
    AccessFingerprintPacket stuFingerprint;
    int32_t nFaceDataNum;
    char szFaceData[20][2048];
    char szDynamicCheckCode[16];
    int32_t nRepeatEnterRouteNum;
    int32_t nRepeatEnterRoute[12];
    int32_t nRepeatEnterRouteTimeout;
    BOOL bUseExLists;  // the next two lists are sent; of a record that was read, those that were changed
    int32_t nDoorNumEx;
    int32_t nDoorsEx[128];
    int32_t nTimeSectionNumEx;
    int32_t nTimeSectionNoEx[128];
    char szCitizenIDNo[32];
    int32_t nSpecialDaysScheduleNum;
    uint32_t nSpecialDaysSchedule[128];
    uint32_t nUserType;
    int32_t nFloorNum;
    char szFloors[64][4];
    char szSection[64];
    int32_t nScore;
    char szCompanyName[200];
    uint32_t nSectionID;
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
    CardAuthority emAuthority;
    char szCompanionName[120];
    char szCompanionCompany[200];
    DateTime stuTempAuthTimeStart;
    DateTime stuTempAuthTimeStop;
    BOOL bFloorsEx;  // set by reading: szFloorsEx is sent, unless only szFloors was changed
    int32_t nFloorNumEx;
    char szFloorsEx[512][16];
    char szSubUserID[32];
    char szPhoneNumber[32];
    char szPhotoPath[256];
    char szCause[64];
    char szCompanionCard[32];
    char szCitizenAddress[128];
    DateTime stuBirthday;
    BOOL bFloorsEx2;  // the next block is sent, unless one of the other two was changed
    AccessCardFloorsEx2* pstuFloorsEx2;
    char szDefaultFloor[8];
    int32_t nUserTimeSectionNum;
    char szUserTimeSections[6][20];
    char szWorkClass[256];
    DateTime stuStartTimeInPeriodOfValidity;
    int32_t nTestItems;
    uint32_t nAuthOverdueTime;
    CardHealthStatus emGreenCNHealthStatus;
    CardPermitFlag emAllowPermitFlag;
    CardRentState emRentState;
    int32_t nConsumptionTimeSectionNum;
    char szConsumptionTimeSections[42][34];
    Original original;
};
void Fields(Io& io, AccessCardRecord& record);
void CopyAccessCardRecord(const AccessCardRecord* from, AccessCardRecord* to);
inline constexpr auto ParseAccessCardRecord = &ParseSizedRecord<AccessCardRecord>;
inline constexpr auto PackAccessCardRecord = &WriteRecord<AccessCardRecord>;

struct AccessPasswordRecord
{
    uint32_t dwSize = sizeof(AccessPasswordRecord);
    int32_t nRecNo;
    DateTime stuCreateTime;
    char szUserID[32];
    char szOpenDoorPassword[64];
    char szAlarmPassword[64];
    int32_t nDoorNum;
    int32_t nDoors[32];
    char szZRQPosition[64];
    int32_t nTimeSectionNum;
    int32_t nTimeSectionNo[32];
    BOOL bUseExLists;  // the next two lists are sent; of a record that was read, those that were changed
    int32_t nDoorNumEx;
    int32_t nDoorsEx[128];
    int32_t nTimeSectionNumEx;
    int32_t nTimeSectionNoEx[128];
    DateTime stuValidStartTime;
    DateTime stuValidEndTime;
    int32_t nValidCounts;
    char szCitizenIDNo[20];
    Original original;
};
void Fields(Io& io, AccessPasswordRecord& record);
void CopyAccessPasswordRecord(const AccessPasswordRecord* from, AccessPasswordRecord* to);
inline constexpr auto ParseAccessPasswordRecord = &ParseSizedRecord<AccessPasswordRecord>;
inline constexpr auto PackAccessPasswordRecord = &WriteRecord<AccessPasswordRecord>;

struct AccessHolidayRecord
{
    uint32_t dwSize = sizeof(AccessHolidayRecord);
    int32_t nRecNo;
    int32_t nDoorNum;
    int32_t nDoors[32];
    DateTime stuStartTime;
    DateTime stuEndTime;
    BOOL bEnable;
    char szHolidayNo[32];
    char szName[128];
    Original original;
};
void Fields(Io& io, AccessHolidayRecord& record);
void CopyAccessHolidayRecord(const AccessHolidayRecord* from, AccessHolidayRecord* to);
inline constexpr auto ParseAccessHolidayRecord = &ParsePresentRecord<AccessHolidayRecord>;
inline constexpr auto PackAccessHolidayRecord = &WriteRecord<AccessHolidayRecord>;

struct ResidentInfoRecord
{
    uint32_t dwSize = sizeof(ResidentInfoRecord);
    int32_t nRecNo;
    char szResidentName[32];
    char szCardNo[32];
    DateTime stuValidStartTime;
    DateTime stuValidEndTime;
    char szIC[32];
    Original original;
};
void Fields(Io& io, ResidentInfoRecord& record);
inline constexpr auto ParseResidentInfoRecord = &ParsePresentRecord<ResidentInfoRecord>;
inline constexpr auto PackResidentInfoRecord = &WriteRecord<ResidentInfoRecord>;

struct AccessQrCodeRecord
{
    uint32_t dwSize = sizeof(AccessQrCodeRecord);
    int32_t nRecNo;
    char szQRCode[128];
    uint32_t nLeftTimes;
    DateTime stuValidStartTime;
    DateTime stuValidEndTime;
    char szRoomNumber[16];
    char szUserID[32];
    Original original;
};
void Fields(Io& io, AccessQrCodeRecord& record);
inline constexpr auto ParseAccessQrCodeRecord = &ParsePresentRecord<AccessQrCodeRecord>;
inline constexpr auto PackAccessQrCodeRecord = &WriteRecord<AccessQrCodeRecord>;

struct AccessBluetoothRecord
{
    uint32_t dwSize = sizeof(AccessBluetoothRecord);
    int32_t nRecNo;
    char szUserName[128];
    char szUserPassword[128];
    char szMac[32];
    char szNote[128];
    Original original;
};
void Fields(Io& io, AccessBluetoothRecord& record);
inline constexpr auto ParseAccessBluetoothRecord = &ParseRecord<AccessBluetoothRecord>;
inline constexpr auto PackAccessBluetoothRecord = &WriteRecord<AccessBluetoothRecord>;

struct AccessCommonPasswordRecord
{
    uint32_t dwSize = sizeof(AccessCommonPasswordRecord);
    uint32_t nRecNo;
    DateTime stuCreateTime;
    char szUserID[256];
    char szCommonPassword[128];
    char szZRQNumber[16];
    uint32_t nDoorNum;
    uint32_t nDoors[128];
    DateTime stuValidFrom;
    DateTime stuValidTo;
    uint32_t nUseTimes;
    uint32_t nLeftTimes;
    Original original;
};
void Fields(Io& io, AccessCommonPasswordRecord& record);
inline constexpr auto ParseAccessCommonPasswordRecord = &ParseRecord<AccessCommonPasswordRecord>;
inline constexpr auto PackAccessCommonPasswordRecord = &WriteRecord<AccessCommonPasswordRecord>;

using AccessTemperatureUnit = int32_t;  // 0 to 2; -1: another

struct AccessTemperatureInfo
{
    float fCurrentTemperature;
    AccessTemperatureUnit emTemperatureUnit;
    BOOL bIsOverTemperature;
};
void Fields(Io& io, AccessTemperatureInfo& info);

struct AccessCompanionInfo
{
    char szCompanionCard[32];
    uint8_t byReserved[32];
    char szCompanionName[120];
    uint8_t byReserved2[256];
};

using AccessOpenMethod = int32_t;    // one above the device's number, and two above its 8 and 9
using AccessCitizenSex = int32_t;    // the device's number, but 3 for its 9
using AccessMaskState = int32_t;     // one above the device's number; 0: not given
using AccessQrCodeExpiry = int32_t;  // 1 or 2; 0: not given
using AccessLiftCaller = int32_t;    // 0 to 4
using AccessTestItems = int32_t;     // 0 to 4; -1: another
using AccessEsdResult = int32_t;     // 0 to 6; -1: another
using AccessHealthResult = int32_t;  // the device's number; -1: not given

struct AccessCardEventRecord
{
    uint32_t dwSize = sizeof(AccessCardEventRecord);
    int32_t nRecNo;
    char szCardNo[32];
    char szPassword[64];
    DateTime stuTime;
    int32_t bStatus;
    AccessOpenMethod emMethod;
    int32_t nDoor;
    char szUserID[32];
    int32_t nReserved;
    char szURL[260];
    char szReaderID[32];
    int32_t nCardType;
    int32_t nErrorCode;
    char szRecordURL[260];
    int32_t nNumbers;
    int32_t nAttendanceState;
    DoorDirection emEntryType;
    char szClassNumber[32];
    char szPhoneNumber[16];
    char szCardName[64];
    char szSN[32];
    BOOL bCitizenIDResult;
    char szCitizenIDName[30];
    uint8_t byRedScarfResult;
    AccessCitizenSex emCitizenIDSex;
    int32_t nCitizenIDEthnicity;
    DateTime stuCitizenIDBirth;
    char szCitizenIDAddress[108];
    char szCitizenIDAuthority[48];
    DateTime stuCitizenIDStart;
    DateTime stuCitizenIDEnd;
    BOOL bCitizenIDEndless;
    char szSnapFaceURL[260];
    char szCitizenPictureURL[260];
    char szCitizenIDNo[20];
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
    int32_t nHatType;
    HatColor emHatColor;
    AccessTemperatureInfo stuTemperature;
    uint8_t byReserved[260];
    int32_t nCompanionNum;
    AccessCompanionInfo stuCompanions[12];
    AccessMaskState emMask;
    uint32_t nFaceIndex;
    int32_t nScore;
    int32_t nLiftNo;
    char szQRCode[512];
    int32_t nFaceCheck;
    AccessQrCodeExpiry emQRCodeIsExpired;
    QRCodeState emQRCodeState;
    DateTime stuQRCodeValidTo;
    AccessLiftCaller emLiftCaller;
    uint32_t nBlockId;
    char szSection[64];
    char szWorkClass[256];
    AccessTestItems emTestItems;
    uint32_t nHandValue;
    uint32_t nLeftFootValue;
    uint32_t nRightFootValue;
    AccessEsdResult emESDResult;
    uint8_t byReserved1[128];
    BOOL bCardNameEx;  // set by reading: szCardNameEx is sent, unless only szCardName was changed
    char szCardNameEx[128];
    AccessHealthResult emHSJCResult;
    int32_t nVaccinateFlag;
    char szVaccineName[128];
    int32_t nVaccinateDateNum;
    char szVaccinateDate[8][32];
    TravelColor emTravelCodeColor;
    int32_t nPassingCityNum;
    char szPassingCity[16][128];
    char szTrafficPlate[32];
    char szRecordLocalUrl[260];
    char szHSJCReportDate[32];
    int32_t nHSJCExpiresIn;
    char szAntigenReportDate[32];
    AccessHealthResult emAntigenStatus;
    int32_t nAntigenExpiresIn;
    char szCheckOutType[32];
    char szCheckOutCause[512];
    int32_t nCreateTimeRealUTC;
    uint8_t byReserved2[20];
    char szLocationName[256];
    char szLocationAddress[256];
    char szLocationType[256];
    Original original;
};
void Fields(Io& io, AccessCardEventRecord& record);
void CopyAccessCardEventRecord(const AccessCardEventRecord* from, AccessCardEventRecord* to);
inline constexpr auto ParseAccessCardEventRecord = &ParseSizedRecord<AccessCardEventRecord>;
void ListAccessCardEvent(Io& io, AccessCardEventRecord& record, int32_t options);  // of RecordPackOption
bool PackAccessCardEventRecord(Value& value, const AccessCardEventRecord* record, int32_t options);

inline constexpr const char* kAlarmEvents[] = {"",
                                               "DoorNotClosed",
                                               "BreakIn",
                                               "RepeatEnter",
                                               "Duress",
                                               "AlarmLocal",
                                               "ChassisIntruded",
                                               "MaliciousAccessControl",
                                               "AccessControlBlacklist"};
using AlarmEvent = Named<kAlarmEvents>;

inline constexpr const char* kAlarmMethods[] = {"", "PWD", "FingerPrint", "Card"};
using AlarmMethod = Named<kAlarmMethods>;

struct AccessAlarmRecord
{
    uint32_t dwSize = sizeof(AccessAlarmRecord);
    int32_t nRecNo;
    char szUserID[128];
    AlarmEvent emEventCode;
    int32_t nDevAddrs;
    int32_t nIndexNum;
    AlarmMethod emMethod;
    DateTime stuTime;
    char szReaderID[32];
    QX_DateTimeEx stuCreateTimeRealUTC;
};
void Fields(Io& io, AccessAlarmRecord& record);
inline constexpr auto ParseAccessAlarmRecord = &ParseRecord<AccessAlarmRecord>;

struct AccessDoorStatusRecord
{
    uint32_t dwSize = sizeof(AccessDoorStatusRecord);
    uint32_t nRecNo;
    DateTime stuCreateTime;
    AccessDoorState emStatus;
    char szURL[256];
    uint32_t nDoorIndex;
};
void Fields(Io& io, AccessDoorStatusRecord& record);
inline constexpr auto ParseAccessDoorStatusRecord = &ParseRecord<AccessDoorStatusRecord>;

}  // namespace kt::records
