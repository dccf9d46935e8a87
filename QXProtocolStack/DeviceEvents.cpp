// What devices report about their own condition.
#include <cstdio>

#include "QXProtocolStack/EventRows.h"
#include "QXProtocolStack/Texts.h"
#include "Utils/Log.h"

namespace QX_QORLIX {
namespace {

void ParseEventTimeInfo(Io&, QX_EventTimeInfo&) {}

void ParseEventTime(Io& io, QX_TimeInfo& time)
{
    const Value& data = io.In();
    ConvertUtcSecondsToTime(uint32_t(data["UTC"].asInt()), data["UTCMS"].asInt(), &time);
}

void ParseAlarmLocalInfo(Io& io, QX_AlarmLocalInfo& record)
{
    io.IfPresent("SenseMethod", SenseMethod{record.emSenseMethod});
}

// Devices send sizes as real numbers, too.
uint64_t ReadSize(const Value& size)
{
    const double bytes = size.asDouble();
    if (!(bytes > 0)) return 0;
    return bytes < 18446744073709551616.0 ? uint64_t(bytes) : UINT64_MAX;
}

void ParseStorageLowSpaceInfo(Io& io, QX_StorageLowSpaceInfo& record)
{
    io("Group", record.szGroup);
    io("Device", record.szDevice);
    record.nTotal = ReadSize(io.In()["Total"]);
    record.nFree = ReadSize(io.In()["Free"]);
    io("Percent", record.nPercent);
}

void ParseStorageNotExistInfo(Io& io, QX_StorageNotExistInfo& record)
{
    io("Group", record.szGroup);
}

constexpr const char* kStorageErrors[] = {"",          "Partition",  "InitializeFS", "ReadData",
                                          "WriteData", "RaidFailed", "RaidDegraded"};

void ParseStorageFailureInfo(Io& io, QX_StorageFailureInfo& record)
{
    io("Group", record.szGroup);
    io("Device", record.szDevice);
    io("Path", record.szPath);
    io("Error", Names{record.emError, kStorageErrors});
}

void ParseTemperatureAlarmInfo(Io& io, QX_TemperatureAlarmInfo& record)
{
    io("Current", record.fCurrent);
    const Value& range = io.In()["Range"];
    record.fRangeLow = range[0].asFloat();
    record.fRangeHigh = range[1].asFloat();
}

void ParseFanSpeedAlarmInfo(Io& io, QX_FanSpeedAlarmInfo& record)
{
    io("Current", record.nCurrent);
    const Value& range = io.In()["Range"];
    record.nRangeLow = range[0].asUInt();
    record.nRangeHigh = range[1].asUInt();
}

void ParseNetAbortInfo(Io&, QX_NetAbortInfo&) {}

constexpr const char* kPowerTypes[] = {"Main", "Backup"};
constexpr const char* kPowerFaults[] = {"Lost"};

void ParsePowerFaultInfo(Io& io, QX_PowerFaultInfo& record)
{
    io("PowerType", Names{record.emPowerType, kPowerTypes, 0, NoCase});
    io("Fault", Names{record.emFault, kPowerFaults, 0, NoCase});
}

void ParseBatteryPowerInfo(Io& io, QX_BatteryPowerInfo& record)
{
    io("Percent", record.nPercent);
    io("Voltage", record.fVoltage);
    io("Charging", Flag{record.bCharging});
}

void ParseHumanInsideInfo(Io& io, QX_HumanInsideInfo& record)
{
    io("Number", record.nNumber);
}

void ParseAutoInspectionInfo(Io& io, QX_AutoInspectionInfo& record)
{
    if (const Value& time = io.In()["StartTime"]; time.isString()) {
        InitRecord(record.stuStartTime);
        if (!GetJsonTimeInfo(time, &record.stuStartTime)) LOG_ERROR("Failed to parse StartTime.");
    }
    record.bCheckResult = io.In()["CheckResult"].isBool() && io.In()["CheckResult"].asBool();
}

void ParseRadarHighSpeedInfo(Io& io, QX_RadarHighSpeedInfo& record)
{
    ConvertUtcSecondsToTime(io.In()["UTC"].asInt64(), 0, &record.stuUTC);
    io("Speed", record.fSpeed);
    io("Plate", record.szPlate);
}

void ParsePollingAlarmInfo(Io& io, QX_PollingAlarmInfo& record)
{
    ConvertUtcSecondsToTime(io.In()["UTC"].asInt64(), 0, &record.stuUTC);
}

constexpr const char* kUpgradeStates[] = {
    "",          "None",      "Invalid", "NotEnoughMemory", "Downloading", "DownloadFailed", "DownloadSucess",
    "Preparing", "Upgrading", "Failed",  "Succeeded",       "Cancelled",   "FileUnmatch"};

void ParseUpgradeStateInfo(Io& io, QX_UpgradeStateInfo& record)
{
    io("State", Names{record.emState, kUpgradeStates});
    io("Progress", record.nProgress);
    io("File", record.szFile);
}

constexpr EventRow kRows[] = {
    Event<>("VideoMotion"),
    Event<>("VideoLoss"),
    Event<>("VideoBlind"),
    Event<>("RecordFailure"),
    Event<&ParseEventTimeInfo>("AlarmExtended", kUtc),
    Event<&ParseEventTimeInfo>("Emergency", kUtc),
    Event<&ParseEventTimeInfo>("BatteryLowPower", kUtc),
    Event<&ParseEventTimeInfo>("IPConflict", kUtc),
    Event<&ParseEventTimeInfo>("MacConflict", kUtc),
    Event<&ParseEventTimeInfo>("AlarmInputSourceSignal", kUtc),
    Event<&ParseEventTimeInfo>("AlarmClear", kUtc),
    Event<&ParseEventTimeInfo>("BellStatus", kUtc),
    Event<&ParseEventTimeInfo>("PSTNBreakLine", kUtc),
    Event<&ParseEventTimeInfo>("OpenDoorGroup", kUtc),
    Event<&ParseEventTime>("HumanTumbleInside"),
    Event<&ParseEventTime>("DisableLockIn"),
    Event<&ParseEventTime>("DisableLockOut"),
    Event<&ParseAlarmLocalInfo>("AlarmLocal", kEventID | kUtc),
    Event<&ParseStorageLowSpaceInfo>("StorageLowSpace", kUtc),
    Event<&ParseStorageNotExistInfo>("StorageNotExist", kUtc),
    Event<&ParseStorageFailureInfo>("StorageFailure", kUtc),
    Event<&ParseTemperatureAlarmInfo>("TemperatureAlarm", kName | kUtc),
    Event<&ParseFanSpeedAlarmInfo>("FanSpeedAlarm", kName | kUtc),
    Event<&ParseNetAbortInfo>("NetAbort", kIndex | kUtc),
    Event<&ParsePowerFaultInfo>("PowerFault", kUtc),
    Event<&ParseBatteryPowerInfo>("BatteryPower", kUtc),
    Event<&ParseHumanInsideInfo>("HumanInside", kUtc),
    Event<&ParseAutoInspectionInfo>("AutoInspection", kUtc),
    Event<&ParseRadarHighSpeedInfo>(0x31DF, kUtc | kRealUtc),
    Event<&ParsePollingAlarmInfo>(0x31E0, kUtc | kRealUtc),
    Event<&ParseUpgradeStateInfo>(0x3232),
};

}  // namespace

const std::span<const EventRow> kDeviceEvents = kRows;

}  // namespace QX_QORLIX
