// Vehicles that devices look out for, what passed, and named places.
#pragma once

#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/base/Vehicle.h"
#include "ktprotocolstack/records/RecordTime.h"

namespace kt::records {

enum TrafficListType : int32_t
{
    RedList = 1,
    BlackList = 2,
};

inline constexpr const char* kTrafficAuthorityTypes[] = {"Unknown", "OpenGate"};
using TrafficAuthorityType = Named<kTrafficAuthorityTypes>;

struct TrafficAuthorityEntry
{
    uint32_t dwSize = sizeof(TrafficAuthorityEntry);
    TrafficAuthorityType emType;
    BOOL bAuthority;
};
void CopyTrafficAuthorityEntry(const TrafficAuthorityEntry* from, TrafficAuthorityEntry* to);

struct TrafficListRecord
{
    uint32_t dwSize = sizeof(TrafficListRecord);
    int32_t nRecNo;
    char szMasterOfCar[16];
    char szPlateNumber[32];
    PlateType emPlateType;
    PlateColor emPlateColor;
    VehicleCategory emVehicleType;
    VehicleColor emVehicleColor;
    DateTime stuBeginTime;
    DateTime stuCancelTime;
    int32_t nAuthorityListNum;
    TrafficAuthorityEntry stuAuthorityList[16];
    ControlledVehicle emControlledType;
    uint32_t nControlledRouteID;
    uint32_t nLocation;
    BOOL bLocationEnable;
    char szCustomParkNo[32];
    char szProvince[64];
    Original original;
};
void CopyTrafficListRecord(const TrafficListRecord* from, TrafficListRecord* to);
void Fields(Io& io, TrafficListRecord& record);
void ListTrafficRecord(Io& io, TrafficListRecord& record, int32_t listType);  // each list has members of its own

bool ParseTrafficListRecord(const Value& value, TrafficListRecord* record, int32_t listType);  // false for null
void PackTrafficListRecord(Value& value, const TrafficListRecord* record, int32_t listType);

struct TrafficFlowRecord
{
    uint32_t dwSize = sizeof(TrafficFlowRecord);
    int32_t nRecNo;
    int32_t nChannel;
    int32_t nLane;
    int32_t nVehicles;
    float fAverageSpeed;
    float fTimeOccupyRatio;
    float fSpaceOccupyRatio;
    float fSpaceHeadway;
    float fTimeHeadway;
    int32_t nLargeVehicles;
    int32_t nMediumVehicles;
    int32_t nSmallVehicles;
    float fBackOfQueue;
    int32_t nPasserbyVehicles;
    Original original;
};
void Fields(Io& io, TrafficFlowRecord& record);
void CopyTrafficFlowRecord(const TrafficFlowRecord* from, TrafficFlowRecord* to);
bool ParseTrafficFlowRecord(const Value& value, TrafficFlowRecord* record);  // null makes an empty one
inline constexpr auto PackTrafficFlowRecord = &WriteRecord<TrafficFlowRecord>;

struct GpsLocationRecord
{
    uint32_t dwSize = sizeof(GpsLocationRecord);
    double dLongitude;
    double dLatitude;
    char szPlaceName[128];
    char szRadius[16];
};
void Fields(Io& io, GpsLocationRecord& record);
inline constexpr auto PackGpsLocationRecord = &WriteRecord<GpsLocationRecord>;

struct TrafficTagRecord
{
    uint32_t dwSize = sizeof(TrafficTagRecord);
    int32_t nRecNo;
    BOOL bMatch;
    int32_t nDevID;
    char szCardID[16];
    int32_t nCardType;
    int32_t nCardProvince;
    char szPlateNumber[32];
    char szProductionDate[16];
    int32_t nCarType;
    int32_t nPower;
    int32_t nDisplacement;
    int32_t nAntennaID;
    int32_t nPlateType;
    char szInspectionValidity[16];
    int32_t nInspectionFlag;
    int32_t nMandatoryRetirement;
    int32_t nCarColor;
    int32_t nApprovedCapacity;
    int32_t nApprovedTotalQuality;
    QX_DateTimeEx stuThroughTime;
    int32_t nUseProperty;
    char szPlateCode[8];
    char szPlateSN[16];
    Original original;
};
void Fields(Io& io, TrafficTagRecord& record);
inline constexpr auto ParseTrafficTagRecord = &ParsePresentRecord<TrafficTagRecord>;
inline constexpr auto PackTrafficTagRecord = &WriteRecord<TrafficTagRecord>;

}  // namespace kt::records
