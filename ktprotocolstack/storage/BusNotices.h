// What a bus reports on its way: stops, mileage, oil, passengers' cards, its driver, and alarms.
#pragma once

#include "Utils/EventRow.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/base/Versioned.h"

namespace kt::storage {

inline constexpr const char* kBusLineDirections[] = {"Unknown", "Positive", "Negative", "Around", "Disperse"};
using BusLineDirection = Named<kBusLineDirections, 0, NoCase | ElseFirst>;
BusLineDirection ParseBusLineDirection(const Value& name);
const char* GetBusLineDirectionText(BusLineDirection direction);

inline constexpr const char* kBusNotifyCodes[] = {"",
                                                  "BusDriverCheck",
                                                  "BusImportSite",
                                                  "BusExportSite",
                                                  "BusAbnormal",
                                                  "VehicleDoorOpen",
                                                  "CurMileage",
                                                  "CurOil",
                                                  "LowOil",
                                                  "PassengerCardCheck",
                                                  "VehicleStandingOverTime",
                                                  "DriveAfterWork",
                                                  "PadShutdown",
                                                  "TiredDriveCheck",
                                                  "StealOil",
                                                  "CircuitShift",
                                                  "RouteOverTime",
                                                  "VehicleCarryAlarm",
                                                  "VehiclePaulinAlarm",
                                                  "VehicleLiftAlarm",
                                                  "FirePressureAlarm",
                                                  "AddOil"};
using BusNotifyCode = Named<kBusNotifyCodes, 0, NoCase>;
bool ParseBusNotifyCode(const char* text, uint32_t* code);  // false: no such name
void GetBusNotifyCodeText(BusNotifyCode code, char* buffer, int size);

// The record of a notice, by its position in the table; null for a number that is not there.
AnyRecord DecodeBusNotice(int32_t code, const Value& data, const std::string& action);

inline constexpr const char* kDriverCheckMethods[] = {"", "POS", "Hand"};
using DriverCheckMethod = Named<kDriverCheckMethods, 0, NoCase>;
DriverCheckMethod ParseDriverCheckMethod(const Value& name);

using DriverCheckType = Named<kDriverSignings, 0, NoCase>;
DriverCheckType ParseDriverCheckType(const Value& name);

struct BusDriverCheckInfo
{
    uint32_t dwSize = sizeof(BusDriverCheckInfo);
    char szCarNo[32];
    char szDriverName[16];
    char szDriverID[32];
    char szOrganize[128];
    QX_DateTimeEx stuUsefulLife;
    GpsInfo stuGPS;
    QX_DateTimeEx stuTime;
    DriverCheckMethod emMethod;
    DriverCheckType emType;
};
void Fields(Io& io, BusDriverCheckInfo& r);
inline constexpr auto ParseBusDriverCheck = &ParseRecord<BusDriverCheckInfo>;

inline constexpr const char* kBusSiteReportTypes[] = {"", "Manual", "GPS"};
using BusSiteReportType = Named<kBusSiteReportTypes, 0, NoCase>;
BusSiteReportType ParseBusSiteReportType(const Value& name);

using BusSiteState = SiteState;
BusSiteState ParseBusSiteState(const Value& name);

struct BusSiteInfo
{
    uint32_t dwSize;
    char szSiteID[64];
    int32_t nSiteNum;
    BusLineDirection emLineDirection;
    char szLineID[64];
    QX_DateTimeEx stuTime;
    int32_t nUTC;
    BusSiteState emState;
    BusSiteReportType emReportType;
    GpsInfo stuGPS;
    int32_t nSiteCount;
    char szSiteName[64];
    char szDesignation[64];
    ReportDataType emDataType;
    BOOL bEventConfirm;
    uint32_t dwFromMileage;
    uint32_t dwTotalMileage;
    uint32_t dwFromCostTime;
    uint32_t dwTotalCostTime;
    char szScheduleUniqueId[64];
};

struct BusImportSiteInfo : Sized<BusImportSiteInfo, BusSiteInfo>  // the bus arrives
{
};
void Fields(Io& io, BusImportSiteInfo& r);
inline constexpr auto ParseBusImportSite = &ParseRecord<BusImportSiteInfo>;

struct BusPassengerSubtotal
{
    uint32_t dwDevNum;
    uint32_t dwInside;
    uint32_t dwExited;
};
void Fields(Io& io, BusPassengerSubtotal& r);

struct BusExportSiteInfo : Sized<BusExportSiteInfo, BusSiteInfo>  // the bus leaves
{
    int32_t nCurrentPeople;
    uint32_t dwTotalIn;
    uint32_t dwTotalOut;
    uint32_t dwSubtotalNum;
    BusPassengerSubtotal stuSubtotals[32];
};
void Fields(Io& io, BusExportSiteInfo& r);
inline constexpr auto ParseBusExportSite = &ParseRecord<BusExportSiteInfo>;

inline constexpr const char* kBusAbnormalTypes[] = {
    "",        "Running",     "Meal",      "Block",     "Call",      "Breakdown", "Discontinued",
    "Robing",  "Overload",    "Dispute",   "Accident",  "OverSpeed", "Rental",    "Maintenance",
    "Closure", "PubSecurity", "EnterPark", "LeavePark", "Refuel",    "Fire",      "Help"};
using BusAbnormalType = Named<kBusAbnormalTypes, 0, NoCase>;
BusAbnormalType ParseBusAbnormalType(const Value& name);

struct BusAbnormalInfo
{
    uint32_t dwSize = sizeof(BusAbnormalInfo);
    BusAbnormalType emEventType;
    char szCarNo[32];
    char szLineID[64];
    BusLineDirection emLineDirection;
    QX_DateTimeEx stuTime;
    GpsInfo stuGPS;
};
void Fields(Io& io, BusAbnormalInfo& r);
inline constexpr auto ParseBusAbnormal = &ParseRecord<BusAbnormalInfo>;

using VehicleDoorState = Named<kOpenOrClose, 0, NoCase>;

struct VehicleDoorOpenInfo
{
    uint32_t dwSize = sizeof(VehicleDoorOpenInfo);
    VehicleDoorState emState;
    int32_t nNum;
    DateTime stuTime;
    int32_t nUTC;
    GpsInfo stuGPS;
    ReportDataType emDataType;
    BOOL bEventConfirm;
};
void Fields(Io& io, VehicleDoorOpenInfo& r);
inline constexpr auto ParseVehicleDoorOpen = &ParseRecord<VehicleDoorOpenInfo>;

struct BusTrip
{
    uint32_t dwSize;
    BOOL bEventConfirm;
    int32_t nUTC;
    ReportDataType emDataType;
    DateTime stuTime;
    GpsInfo stuGPS;
    DateTime stuStartTime;
    GpsInfo stuStartGPS;
};

struct CurMileageInfo : Sized<CurMileageInfo, BusTrip>
{
    uint32_t dwMileage;
    char szDriverID[32];
};
void Fields(Io& io, CurMileageInfo& r);
inline constexpr auto ParseCurMileage = &ParseRecord<CurMileageInfo>;

struct SubOilTankInfo
{
    uint32_t dwCurOil;
    uint32_t dwOilTankage;
    int32_t nOilChange;
};
void Fields(Io& io, SubOilTankInfo& r);

struct CurOilInfo : Sized<CurOilInfo, BusTrip>
{
    uint32_t dwCurOil;
    uint32_t dwOilTankage;
    int32_t nOilChange;
    char szCarNo[32];
    uint32_t dwSubOilNum;
    SubOilTankInfo stuSubOil[10];
};
void Fields(Io& io, CurOilInfo& r);
inline constexpr auto ParseCurOil = &ParseRecord<CurOilInfo>;

struct BusOilInfo
{
    uint32_t dwSize;
    BOOL bEventConfirm;
    int32_t nUTC;
    ReportDataType emDataType;
    DateTime stuTime;
    GpsInfo stuGPS;
    uint32_t dwCurOil;
    uint32_t dwOilTankage;
    char szCarNo[32];
};
struct LowOilInfo : Sized<LowOilInfo, BusOilInfo>
{
    uint32_t dwOilLine;
};
void Fields(Io& io, LowOilInfo& r);
inline constexpr auto ParseLowOil = &ParseRecord<LowOilInfo>;
struct StealOilInfo : Sized<StealOilInfo, BusOilInfo>
{
};
void Fields(Io& io, StealOilInfo& r);
inline constexpr auto ParseStealOil = &ParseRecord<StealOilInfo>;

using PassengerCardType = SiteType;

struct PassengerCardCheckInfo
{
    BOOL bEventConfirm;
    char szCardNum[64];
    GpsInfo stuGPS;
    QX_DateTimeEx stuTime;
    int32_t nUTC;
    PassengerCardType emType;
    char szMac[8];  // "0000": not given
};
void Fields(Io& io, PassengerCardCheckInfo& r);
inline constexpr auto ParsePassengerCardCheck = &ParseRecord<PassengerCardCheckInfo>;

struct VehicleStandingOverTimeInfo
{
    uint32_t dwSize = sizeof(VehicleStandingOverTimeInfo);
    GpsInfo stuGPS;
    QX_DateTimeEx stuTime;
    QX_DateTimeEx stuUTCTime;
    uint32_t dwUTC;
    BOOL bEventConfirm;
};
void Fields(Io& io, VehicleStandingOverTimeInfo& r);
inline constexpr auto ParseVehicleStandingOverTime = &ParseRecord<VehicleStandingOverTimeInfo>;

struct DriveAfterWorkInfo
{
    BOOL bEventConfirm;
    GpsInfo stuGPS;
    QX_DateTimeEx stuTime;
    uint32_t dwUTC;
};
void Fields(Io& io, DriveAfterWorkInfo& r);
inline constexpr auto ParseDriveAfterWork = &ParseRecord<DriveAfterWorkInfo>;

struct PadShutdownInfo
{
    int32_t nDelayTime;
    BOOL bEventConfirm;
    QX_DateTimeEx stuTime;
    uint32_t dwUTC;
};
void Fields(Io& io, PadShutdownInfo& r);

struct TiredDriveCheckInfo
{
    BOOL bEventConfirm;
    BOOL bStopped;
    int32_t nDriveTime;
    GpsInfo stuGPS;
    QX_DateTimeEx stuTime;
    int32_t nUTC;
};
void Fields(Io& io, TiredDriveCheckInfo& r);
inline constexpr auto ParseTiredDriveCheck = &ParseRecord<TiredDriveCheckInfo>;

inline constexpr const char* kBusLineStates[] = {"", "Normal", "Away"};
using BusLineState = Named<kBusLineStates>;

struct CircuitShiftInfo
{
    BOOL bEventConfirm;
    uint32_t dwUTC;
    GpsInfo stuGPS;
    DateTime stuTime;
    BusLineState emLineState;
    BOOL bShiftAndPark;
};
void Fields(Io& io, CircuitShiftInfo& r);
inline constexpr auto ParseCircuitShift = &ParseRecord<CircuitShiftInfo>;

struct RouteOverTimeInfo
{
    BOOL bEventConfirm;
    uint32_t dwUTC;
    GpsInfo stuGPS;
    DateTime stuTime;
};
void Fields(Io& io, RouteOverTimeInfo& r);
inline constexpr auto ParseRouteOverTime = &ParseRecord<RouteOverTimeInfo>;

struct VehicleBodyAlarmInfo
{
    BOOL bStopped;
    BOOL bEventConfirm;
    uint32_t dwUTC;
    GpsInfo stuGPS;
    DateTime stuTime;
};
void Fields(Io& io, VehicleBodyAlarmInfo& r);
inline constexpr auto ParseVehicleBodyAlarm = &ParseRecord<VehicleBodyAlarmInfo>;

struct FirePressureAlarmInfo
{
    BOOL bStopped;
    uint32_t dwUTC;
    double dbThreshold;
    double dbValue;
    DateTime stuTime;
    GpsInfo stuGPS;
};
void Fields(Io& io, FirePressureAlarmInfo& r);
inline constexpr auto ParseFirePressureAlarm = &ParseRecord<FirePressureAlarmInfo>;

using AddOilAction = Named<kStartOrStop>;

struct AddOilInfo
{
    AddOilAction emAction;
    BOOL bEventConfirm;
    uint32_t dwUTC;
    DateTime stuTime;
    AddOilDataType emDataType;
    char szCarNo[12];
    uint32_t dwAddOilVolume;
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, AddOilInfo& r);
inline constexpr auto ParseAddOil = &ParseRecord<AddOilInfo>;

}  // namespace kt::storage
