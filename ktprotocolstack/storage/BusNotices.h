// What a bus reports on its way: stops, mileage, oil, passengers' cards, its driver, and alarms.
#pragma once

#include "Utils/EventRow.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::storage {

inline constexpr const char* kBusDirections[] = {"Unknown", "Positive", "Negative", "Around", "Disperse"};
using BusDirection = Named<kBusDirections, 0, NoCase>;
inline constexpr const char* kBusNotices[] = {"",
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
using BusNotice = Named<kBusNotices>;

// The record of a notice, by its position in the table; null for a number that is not there.
AnyRecord DecodeBusNotice(int32_t code, const Value& data, const std::string& action);

inline constexpr const char* kCheckMethods[] = {"", "POS", "Hand"};
using CheckMethod = Named<kCheckMethods, 0, NoCase>;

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
    CheckMethod emMethod;
    DriverSigning emType;
};
void Fields(Io& io, BusDriverCheckInfo& r);

inline constexpr const char* kBusSiteReportTypes[] = {"", "Manual", "GPS"};
using BusSiteReportType = Named<kBusSiteReportTypes, 0, NoCase>;

struct BusSiteInfo
{
    uint32_t dwSize;
    char szSiteID[64];
    int32_t nSiteNum;
    BusDirection emLineDirection;
    char szLineID[64];
    QX_DateTimeEx stuTime;
    int32_t nUTC;
    SiteState emState;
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

struct BusImportSiteInfo : BusSiteInfo  // the bus arrives
{
};
void Fields(Io& io, BusImportSiteInfo& r);

struct BusPassengerSubtotal
{
    uint32_t dwDevNum;
    uint32_t dwInside;
    uint32_t dwExited;
};
void Fields(Io& io, BusPassengerSubtotal& r);

struct BusExportSiteInfo : BusSiteInfo  // the bus leaves
{
    int32_t nCurrentPeople;
    uint32_t dwTotalIn;
    uint32_t dwTotalOut;
    uint32_t dwSubtotalNum;
    BusPassengerSubtotal stuSubtotals[32];
};
void Fields(Io& io, BusExportSiteInfo& r);

inline constexpr const char* kBusAbnormalTypes[] = {
    "",        "Running",     "Meal",      "Block",     "Call",      "Breakdown", "Discontinued",
    "Robing",  "Overload",    "Dispute",   "Accident",  "OverSpeed", "Rental",    "Maintenance",
    "Closure", "PubSecurity", "EnterPark", "LeavePark", "Refuel",    "Fire",      "Help"};
using BusAbnormalType = Named<kBusAbnormalTypes, 0, NoCase>;

struct BusAbnormalInfo
{
    uint32_t dwSize = sizeof(BusAbnormalInfo);
    BusAbnormalType emEventType;
    char szCarNo[32];
    char szLineID[64];
    BusDirection emLineDirection;
    QX_DateTimeEx stuTime;
    GpsInfo stuGPS;
};
void Fields(Io& io, BusAbnormalInfo& r);

struct VehicleDoorOpenInfo
{
    uint32_t dwSize = sizeof(VehicleDoorOpenInfo);
    OpenOrClose emState;
    int32_t nNum;
    DateTime stuTime;
    int32_t nUTC;
    GpsInfo stuGPS;
    ReportDataType emDataType;
    BOOL bEventConfirm;
};
void Fields(Io& io, VehicleDoorOpenInfo& r);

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

struct CurMileageInfo : BusTrip
{
    uint32_t dwMileage;
    char szDriverID[32];
};
void Fields(Io& io, CurMileageInfo& r);

struct SubOilTankInfo
{
    uint32_t dwCurOil;
    uint32_t dwOilTankage;
    int32_t nOilChange;
};
void Fields(Io& io, SubOilTankInfo& r);

struct CurOilInfo : BusTrip
{
    uint32_t dwCurOil;
    uint32_t dwOilTankage;
    int32_t nOilChange;
    char szCarNo[32];
    uint32_t dwSubOilNum;
    SubOilTankInfo stuSubOil[10];
};
void Fields(Io& io, CurOilInfo& r);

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
struct LowOilInfo : BusOilInfo
{
    uint32_t dwOilLine;
};
void Fields(Io& io, LowOilInfo& r);
struct StealOilInfo : BusOilInfo
{
};
void Fields(Io& io, StealOilInfo& r);

struct PassengerCardCheckInfo
{
    BOOL bEventConfirm;
    char szCardNum[64];
    GpsInfo stuGPS;
    QX_DateTimeEx stuTime;
    int32_t nUTC;
    SiteType emType;
    char szMac[8];  // "0000": not given
};
void Fields(Io& io, PassengerCardCheckInfo& r);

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

struct DriveAfterWorkInfo
{
    BOOL bEventConfirm;
    GpsInfo stuGPS;
    QX_DateTimeEx stuTime;
    uint32_t dwUTC;
};
void Fields(Io& io, DriveAfterWorkInfo& r);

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

inline constexpr const char* kLineStates[] = {"", "Normal", "Away"};
using LineState = Named<kLineStates>;

struct CircuitShiftInfo
{
    BOOL bEventConfirm;
    uint32_t dwUTC;
    GpsInfo stuGPS;
    DateTime stuTime;
    LineState emLineState;
    BOOL bShiftAndPark;
};
void Fields(Io& io, CircuitShiftInfo& r);

struct RouteOverTimeInfo
{
    BOOL bEventConfirm;
    uint32_t dwUTC;
    GpsInfo stuGPS;
    DateTime stuTime;
};
void Fields(Io& io, RouteOverTimeInfo& r);

struct VehicleBodyAlarmInfo
{
    BOOL bStopped;
    BOOL bEventConfirm;
    uint32_t dwUTC;
    GpsInfo stuGPS;
    DateTime stuTime;
};
void Fields(Io& io, VehicleBodyAlarmInfo& r);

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

struct AddOilInfo
{
    int32_t emAction;  // 1: starts, 2: stops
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

}  // namespace kt::storage
