// Notices on terminals, the patients and devices of a ward, sensors, and what card terminals charged.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/records/RecordTime.h"

namespace kt::records {

inline constexpr const char* kCommoditySources[] = {"", "Supermarket", "Restaurant", "Fruitstore"};
using CommoditySource = Named<kCommoditySources>;

struct CommodityNoticeRecord
{
    uint32_t dwSize = sizeof(CommodityNoticeRecord);
    int32_t nRecNo;
    DateTime stuSaleTime;
    char szName[128];
    CommoditySource emSource;
    char szURL[256];
    float fPrice;
    char szID[64];
    Told emBargain;
    Original original;
};
void Fields(Io& io, CommodityNoticeRecord& record);
void CopyCommodityNoticeRecord(const CommodityNoticeRecord* from, CommodityNoticeRecord* to);
inline constexpr auto ParseCommodityNoticeRecord = &ParseSizedRecord<CommodityNoticeRecord>;
inline constexpr auto PackCommodityNoticeRecord = &WriteRecord<CommodityNoticeRecord>;

inline constexpr const char* kHealthCareOffices[] = {"", "Digest", "Stomatology"};
using HealthCareOffice = Named<kHealthCareOffices>;

struct HealthCareNoticeRecord
{
    uint32_t dwSize = sizeof(HealthCareNoticeRecord);
    int32_t nRecNo;
    DateTime stuStartTime;
    DateTime stuEndTime;
    char szHospital[128];
    HealthCareOffice emOffice;
    char szOfficeNumber[64];
    char szDoctorName[128];
    char szID[64];
    Original original;
};
void Fields(Io& io, HealthCareNoticeRecord& record);
void CopyHealthCareNoticeRecord(const HealthCareNoticeRecord* from, HealthCareNoticeRecord* to);
inline constexpr auto ParseHealthCareNoticeRecord = &ParseSizedRecord<HealthCareNoticeRecord>;
inline constexpr auto PackHealthCareNoticeRecord = &WriteRecord<HealthCareNoticeRecord>;

using SensorUnit = int32_t;  // GetSensorUnitIndex gives it; -1: unknown

struct SensorStateRecord
{
    uint32_t dwSize = sizeof(SensorStateRecord);
    uint32_t nRecNo;
    DateTime stuTime;
    uint32_t nID;
    uint8_t byStatus;
    uint8_t byExceptionCode;
    uint8_t bySwitchOn;
    uint8_t byReserved[1];
    int32_t nPowerVoltage;
    int32_t nPowerCurrent;
    int32_t nPowerValue;
    double dActualValue;
    char szName[128];
    SensorType emSenseMethod;
    SensorUnit emUnit;
};
void Fields(Io& io, SensorStateRecord& record);
void CopySensorStateRecord(const SensorStateRecord* from, SensorStateRecord* to);
inline constexpr auto ParseSensorStateRecord = &ParseSizedRecord<SensorStateRecord>;

struct HospitalUserRecord
{
    uint32_t dwSize = sizeof(HospitalUserRecord);
    uint32_t nRecNo;
    char szID[32];
    int32_t nDoctorIDNum;
    char szDoctorID[5][32];
    char szCitizenID[64];
    char szName[64];
    int32_t nSex;
    uint32_t nAge;
    int32_t nType;
    char szRoomNumber[16];
    char szBedNumber[8];
    int32_t nLevel;
    QX_DateTimeEx stuInUTC;
    QX_DateTimeEx stuOutUTC;
    char szAdviceInfo[4096];
    char szExpenseInfo[4096];
    char szSurgeryInfo[4096];
    char szDeviceCode[64];
    char szIntro[4096];
    int32_t nCareLabelNum;
    char szCareLabels[50][64];
    char szRoomNumberEx[64];
    BOOL bUseRoomNumberEx;  // szRoomNumberEx is sent; of a record that was read, the changed one of the two
    Original original;
};
void Fields(Io& io, HospitalUserRecord& record);
inline constexpr auto ParseHospitalUserRecord = &ParsePresentRecord<HospitalUserRecord>;
inline constexpr auto PackHospitalUserRecord = &WriteRecord<HospitalUserRecord>;

struct HospitalDeviceRecord
{
    uint32_t dwSize = sizeof(HospitalDeviceRecord);
    uint32_t nRecNo;
    char szDeviceCode[64];
    char szDeviceName[128];
    char szCallNumber[32];
    char szRoomNumber[16];
    char szBedNumber[8];
    int32_t nDeviceType;
    char szAddress[24];
    char szUserName[36];
    char szPassword[36];
    int32_t nHostCodeNum;
    char szHostCode[10][64];
    int32_t nOnlineStatus;
    BOOL bUseRoomNumberEx;  // szRoomNumberEx is sent; of a record that was read, the changed one of the two
    char szRoomNumberEx[64];
    Original original;
};
void Fields(Io& io, HospitalDeviceRecord& record);
inline constexpr auto ParseHospitalDeviceRecord = &ParsePresentRecord<HospitalDeviceRecord>;
inline constexpr auto PackHospitalDeviceRecord = &WriteRecord<HospitalDeviceRecord>;

using ConsumptionCardType = int32_t;  // 0 to 19; -1: another
using ConsumptionStatus = int32_t;    // 0 or 1; -1: another
using ConsumptionMethod = int32_t;    // 1 to 48; 0: another
using ConsumptionKind = int32_t;      // 0 to 2; -1: another

struct ConsumptionRecord
{
    uint32_t dwSize = sizeof(ConsumptionRecord);
    uint32_t nRecNo;
    uint32_t nBlockId;
    DateTime stuCreateTime;
    char szCardNo[16];
    char szCardName[128];
    ConsumptionCardType emCardType;
    char szUserID[12];
    DoorDirection emType;
    ConsumptionStatus emStatus;
    ConsumptionMethod emMethod;
    uint32_t nDoor;
    char szReaderID[32];
    uint32_t nErrorCode;
    uint32_t nSimilarity;
    char szSnapFaceURL[260];
    ConsumptionKind emRecordType;
    uint32_t nConsumptionAmount;
    uint32_t nRechargeAmount;
    char szTransactionSerialNumber[128];
    Original original;
};
void Fields(Io& io, ConsumptionRecord& record);
inline constexpr auto ParseConsumptionRecord = &ParseSizedRecord<ConsumptionRecord>;
inline constexpr auto PackConsumptionRecord = &WriteRecord<ConsumptionRecord>;

}  // namespace kt::records
