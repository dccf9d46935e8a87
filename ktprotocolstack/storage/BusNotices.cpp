#include "ktprotocolstack/storage/BusNotices.h"

#include <cstdio>
#include <cstring>

#include "ktprotocolstack/base/Names.h"

namespace kt::storage {

bool ParseBusNotifyCode(const char* text, uint32_t* code)
{
    const BusNotifyCode found = BusNotifyCode::FromName(text);
    if (found == 0 || !code) return false;
    *code = uint32_t(found.value);
    return true;
}

void GetBusNotifyCodeText(BusNotifyCode code, char* buffer, int size)
{
    if (!buffer || size < 1) return;
    std::memset(buffer, 0, size_t(size));
    std::snprintf(buffer, size_t(size), "%s", code.Name());
}

const char* GetBusLineDirectionText(BusLineDirection direction)
{
    return direction.Name();
}

BusLineDirection ParseBusLineDirection(const Value& name)
{
    return BusLineDirection::FromName(name.asCString());
}

DriverCheckMethod ParseDriverCheckMethod(const Value& name)
{
    return DriverCheckMethod::FromName(name.asCString());
}

DriverCheckType ParseDriverCheckType(const Value& name)
{
    return DriverCheckType::FromName(name.asCString());
}

BusSiteReportType ParseBusSiteReportType(const Value& name)
{
    return BusSiteReportType::FromName(name.asCString());
}

BusSiteState ParseBusSiteState(const Value& name)
{
    return BusSiteState::FromName(name.asCString());
}

BusAbnormalType ParseBusAbnormalType(const Value& name)
{
    return BusAbnormalType::FromName(name.asCString());
}

// "UTC" as a time and as the number that it is. Where that is signed, the time may lie before 1970.
static void Moment(Io& io, const AnyTime& time, uint32_t& utc)
{
    io.IfPresent("UTC", Utc{time}).IfPresent("UTC", utc);
}

static void Moment(Io& io, const AnyTime& time, int32_t& utc)
{
    io.IfPresent("UTC", Utc{time, AnyYear}).IfPresent("UTC", utc);
}

void Fields(Io& io, BusDriverCheckInfo& r)
{
    io("CarNo", r.szCarNo)("DriverName", r.szDriverName)("DriverID", r.szDriverID)("Organize", r.szOrganize);
    io.IfPresent("UsefulLife", Utc{r.stuUsefulLife}).IfPresent("GPS", r.stuGPS).IfPresent("Time", Utc{r.stuTime});
    io("Method", r.emMethod)("Type", r.emType);
}

static void SiteFields(Io& io, BusSiteInfo& r, const char* time, const char* type)
{
    io("SiteID", r.szSiteID)("SiteNum", r.nSiteNum)("LineID", r.szLineID);
    io("LineDirection", r.emLineDirection);
    io.IfPresent(time, TimeText{r.stuTime, Standard});
    Moment(io, r.stuTime, r.nUTC);  // used rather than the text
    if (io.reads)
        r.stuTime = {r.stuTime.nYear, r.stuTime.nMonth,  r.stuTime.nDay,
                     r.stuTime.nHour, r.stuTime.nMinute, r.stuTime.nSecond};
    io("State", r.emState)(type, r.emReportType);
    io.IfPresent("GPS", r.stuGPS)("SiteCount", r.nSiteCount)("SiteName", r.szSiteName);
    io("Designation", r.szDesignation)("DataType", r.emDataType);
    io("EventConfirm", r.bEventConfirm)("FromMileage", r.dwFromMileage)("TotalMileage", r.dwTotalMileage);
    io("FromCostTime", r.dwFromCostTime)("TotalCostTime", r.dwTotalCostTime);
    io("ScheduleUniqueId", r.szScheduleUniqueId);
}

void Fields(Io& io, BusImportSiteInfo& r)
{
    SiteFields(io, r, "ImportTime", "ImportType");
}

void Fields(Io& io, BusPassengerSubtotal& r)
{
    io("DevNum", r.dwDevNum)("Inside", r.dwInside)("Exited", r.dwExited);
}

void Fields(Io& io, BusExportSiteInfo& r)
{
    SiteFields(io, r, "ExportTime", "ExportType");
    io("CurrentPeople", r.nCurrentPeople)("TotalIn", r.dwTotalIn)("TotalOut", r.dwTotalOut);
    io("Subtotal", List{r.dwSubtotalNum, r.stuSubtotals});
}

void Fields(Io& io, BusAbnormalInfo& r)
{
    io("EventType", r.emEventType)("CarNo", r.szCarNo)("LineID", r.szLineID);
    io("LineDirection", r.emLineDirection);
    io.IfPresent("UTC", Utc{r.stuTime, AnyYear});
    io.IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, VehicleDoorOpenInfo& r)
{
    io("State", r.emState)("Num", r.nNum).IfPresent("GPS", r.stuGPS);
    Moment(io, r.stuTime, r.nUTC);
    io("DataType", r.emDataType)("EventConfirm", r.bEventConfirm);
}

static void TripFields(Io& io, BusTrip& r)
{
    io("EventConfirm", r.bEventConfirm)("DataType", r.emDataType);
    Moment(io, r.stuTime, r.nUTC);
    io.IfPresent("StartUTC", Utc{r.stuStartTime, AnyYear});
    io.IfPresent("GPS", r.stuGPS).IfPresent("StartGPS", r.stuStartGPS);
}

void Fields(Io& io, CurMileageInfo& r)
{
    TripFields(io, r);
    io("Mileage", r.dwMileage)("DriverID", r.szDriverID);
}

void Fields(Io& io, SubOilTankInfo& r)
{
    io("CurOilSub", r.dwCurOil)("OilTankageSub", r.dwOilTankage)("OilChangeSub", r.nOilChange);
}

void Fields(Io& io, CurOilInfo& r)
{
    TripFields(io, r);
    io("CurOil", r.dwCurOil)("OilTankage", r.dwOilTankage)("OilChange", r.nOilChange)("CarNo", r.szCarNo);
    io("SubOilList", List{r.dwSubOilNum, r.stuSubOil});
}

static void OilFields(Io& io, BusOilInfo& r)
{
    io("EventConfirm", r.bEventConfirm)("DataType", r.emDataType);
    Moment(io, r.stuTime, r.nUTC);
    io.IfPresent("GPS", r.stuGPS)("CurOil", r.dwCurOil)("OilTankage", r.dwOilTankage)("CarNo", r.szCarNo);
}

void Fields(Io& io, LowOilInfo& r)
{
    OilFields(io, r);
    io("OilLine", r.dwOilLine);
}

void Fields(Io& io, StealOilInfo& r)
{
    OilFields(io, r);
}

void Fields(Io& io, PassengerCardCheckInfo& r)
{
    if (io.reads) std::strcpy(r.szMac, "0000");
    io("EventConfirm", r.bEventConfirm)("CardNum", r.szCardNum)("Type", r.emType);
    io.IfPresent("Mac", r.szMac).IfPresent("GPS", r.stuGPS);
    Moment(io, r.stuTime, r.nUTC);
}

void Fields(Io& io, VehicleStandingOverTimeInfo& r)
{
    io.IfPresent("GPS", r.stuGPS).IfPresent("Time", TimeText{r.stuTime, Standard})("EventConfirm", r.bEventConfirm);
    Moment(io, r.stuUTCTime, r.dwUTC);
}

void Fields(Io& io, DriveAfterWorkInfo& r)
{
    io("EventConfirm", r.bEventConfirm).IfPresent("GPS", r.stuGPS);
    Moment(io, r.stuTime, r.dwUTC);
}

void Fields(Io& io, PadShutdownInfo& r)
{
    io("DelayTime", r.nDelayTime)("EventConfirm", r.bEventConfirm)("UTC", Utc{r.stuTime})("UTC", r.dwUTC);
}

void Fields(Io& io, TiredDriveCheckInfo& r)
{
    io("EventConfirm", r.bEventConfirm)("DriveTime", r.nDriveTime).IfPresent("GPS", r.stuGPS);
    Moment(io, r.stuTime, r.nUTC);
}

void Fields(Io& io, CircuitShiftInfo& r)
{
    io.IfBool("EventConfirm", r.bEventConfirm).IfBool("ShiftAndPark", r.bShiftAndPark).IfPresent("GPS", r.stuGPS);
    io("LineState", r.emLineState);
    Moment(io, r.stuTime, r.dwUTC);
}

void Fields(Io& io, RouteOverTimeInfo& r)
{
    io.IfBool("EventConfirm", r.bEventConfirm).IfPresent("GPS", r.stuGPS);
    Moment(io, r.stuTime, r.dwUTC);
}

void Fields(Io& io, VehicleBodyAlarmInfo& r)
{
    io.IfBool("EventConfirm", r.bEventConfirm).IfPresent("GPS", r.stuGPS);
    Moment(io, r.stuTime, r.dwUTC);
}

void Fields(Io& io, FirePressureAlarmInfo& r)
{
    io("FirePressureThreshold", r.dbThreshold)("FirePressureValue", r.dbValue).IfPresent("GPS", r.stuGPS);
    Moment(io, r.stuTime, r.dwUTC);
}

void Fields(Io& io, AddOilInfo& r)
{
    io.IfBool("EventConfirm", r.bEventConfirm)("DataType", r.emDataType);
    Moment(io, r.stuTime, r.dwUTC);
    io("CarNo", r.szCarNo)("AddOilVolume", r.dwAddOilVolume)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
}

template <class Record>
static AnyRecord Decode(const Value& data, const std::string& action)
{
    AnyRecord made = MakeAnyRecord<Record>();
    Record& record = *static_cast<Record*>(made.get());
    Read(data, record);
    if constexpr (std::is_same_v<Record, TiredDriveCheckInfo> || std::is_same_v<Record, VehicleBodyAlarmInfo> ||
                  std::is_same_v<Record, FirePressureAlarmInfo>)
        record.bStopped = action == "Stop";
    if constexpr (std::is_same_v<Record, AddOilInfo>) record.emAction = AddOilAction::FromName(action);
    return made;
}

// In the order of kBusNotifyCodes.
constexpr AnyRecord (*kDecoders[])(const Value& data, const std::string& action) = {
    nullptr,
    &Decode<BusDriverCheckInfo>,
    &Decode<BusImportSiteInfo>,
    &Decode<BusExportSiteInfo>,
    &Decode<BusAbnormalInfo>,
    &Decode<VehicleDoorOpenInfo>,
    &Decode<CurMileageInfo>,
    &Decode<CurOilInfo>,
    &Decode<LowOilInfo>,
    &Decode<PassengerCardCheckInfo>,
    &Decode<VehicleStandingOverTimeInfo>,
    &Decode<DriveAfterWorkInfo>,
    &Decode<PadShutdownInfo>,
    &Decode<TiredDriveCheckInfo>,
    &Decode<StealOilInfo>,
    &Decode<CircuitShiftInfo>,
    &Decode<RouteOverTimeInfo>,
    &Decode<VehicleBodyAlarmInfo>,
    &Decode<VehicleBodyAlarmInfo>,
    &Decode<VehicleBodyAlarmInfo>,
    &Decode<FirePressureAlarmInfo>,
    &Decode<AddOilInfo>};
static_assert(std::size(kDecoders) == std::size(kBusNotifyCodes));

AnyRecord DecodeBusNotice(int32_t code, const Value& data, const std::string& action)
{
    if (code <= 0 || code >= int32_t(std::size(kDecoders))) return {};
    return kDecoders[code](data, action);
}

}  // namespace kt::storage
