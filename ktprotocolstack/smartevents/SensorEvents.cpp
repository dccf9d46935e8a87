#include "ktprotocolstack/smartevents/SensorEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {
namespace {

constexpr const char* kAlarmTypes[] = {"",         "LowCurrent", "HighCurrent", "LowVoltage", "HighVoltage",
                                       "LowPower", "HighPower"};
constexpr const char* kReportTypes[] = {"", "Timing", "Alarm"};
constexpr const char* kSexes[] = {"", "Man", "Woman"};
constexpr const char* kPicTypes[] = {"", "None", "Overview", "Detail"};

}  // namespace

void Fields(Io& io, TemperatureAlarmEventInfo& r)
{
    io("Current", r.fCurrent)("Range", r.nRange)("GPS", r.stuGPS);
}

void Fields(Io& io, HumidityAlarmEventInfo& r)
{
    io("CurrentValue", r.fCurrentValue)("LimitValue", r.fLimitValue)("GPS", r.stuGPS)("Range", r.nRange);
}

void Fields(Io& io, PowerSwitcherAlarmEventInfo& r)
{
    io("UTC", Utc{r.stuUTC})("PowerVoltage", r.nPowerVoltage)("PowerCurrent", r.nPowerCurrent);
    io("PowerValue", r.nPowerValue).IfPresent("SwitchOn", PlusOne{r.nSwitchOn})("PowerState", r.nPowerState);
    io("InterfaceType", Names{r.emInterfaceType, kInterfaceTypes});
    io("AlarmType", ListOf<Names>(r.nAlarmTypeNum, r.emAlarmType, kAlarmTypes))("CurrentCT", r.nCurrentCT);
    io("VoltagePT", r.nVoltagePT);
}

void Fields(Io& io, MethaneAlarmEventInfo& r)
{
    io("Concentration", r.dwConcentration)("ConcentrationThreshold", r.dwConcentrationThreshold);
    io("ReportType", Names{r.emReportType, kReportTypes})("PresetID", r.dwPresetID)("PresetName", r.szPresetName);
    io("ConcentrationLEL", r.dbConcentrationLEL);
}

void Fields(Io& io, CoLowAlarmEventInfo& r)
{
    io("COConcentration", r.nCOConcentration);
}

void Fields(Io& io, HotSpotWarningEventInfo& r)
{
    io("Point", r.stuPoint)("HotSpotValue", r.fHotSpotValue);
    io("TemperatureUnit", Names{r.emTemperatureUnit, kTemperatureScales});
}

void Fields(Io& io, ColdSpotWarningEventInfo& r)
{
    io("Point", Leading{r.stuPoint});
    io("ColdSpotValue", r.fColdSpotValue)("TemperatureUnit", Names{r.emTemperatureUnit, kTemperatureScales});
}

void Fields(Io& io, ManTemperature& r)
{
    io("ObjectID", r.dwObjectID)("BoundingBox", r.stuBoundingBox)("HighTemp", r.dbHighTemp);
    io("TempUnit", r.dwTempUnit)("IsOverTemp", r.bIsOverTemp)("IsUnderTemp", r.bIsUnderTemp)("Offset", r.dwOffset);
    io("Length", r.dwLength)("IsMask", Range{r.nIsMask, 1, 2, 0})("TherBoundingBox", r.stuTherBoundingBox);
    io("Age", r.dwAge)("Sex", Names{r.emSex, kSexes})("IndexInData", Default{r.nIndexInData, -1});
}

void Fields(Io& io, ThermalImage& r)
{
    Fields(io, r.stuImage);
}

void Fields(Io& io, AnatomyTempDetectEventInfo& r)
{
    io("Class", Names{r.emClass, kSceneClasses})("PresetID", r.nPresetID)("ManTempInfo", r.stuManTempInfo);
    io("VisSceneImage", r.stuVisSceneImage)("ThermalSceneImage", r.stuThermalSceneImage)("Sequence", r.dwSequence);
    io("EventRelevanceID", r.dwEventRelevanceID)("IsFaceRecognition", r.bIsFaceRecognition);
}

void Fields(Io& io, FireWarningEventInfo& r)
{
    io("FSID", r.dwFSID)("PicType", Names{r.emPicType, kPicTypes})("IsLeaveFireDetect", r.bIsLeaveFireDetect);
}

void Fields(Io& io, ProfileAlarmTransmitEventInfo& r)
{
    io.IfString("SenseMethod", SenseMethod{r.emSenseMethod});
    io("DevSrcType", Names{r.emDevSrcType, kAlarmSources})("UserID", r.szUserID);
    io("AlarmType", Names{r.emTransmittedAlarm, kProfileAlarms});
    io.At("AlarmInfo").At("LowerPower")("Percent", r.nPercent);
    io.At("AlarmInfo").At("AlarmIn")("Channel", r.nChannel);
    io.At("AlarmInfo").At("SensorValue")("Value", r.dbValue)("Unit", r.szUnit);
    io("SN", r.szSN)("SnapURL", r.szSnapURL)("AlarmLevel", r.dwAlarmLevel);
}

static constexpr EventRow kRows[] = {
    EventOf<TemperatureAlarmEventInfo>("TemperatureAlarm"),
    EventOf<HumidityAlarmEventInfo>("HumidityAlarm"),
    EventOf<PowerSwitcherAlarmEventInfo>("PowerSwitcherAlarm"),
    EventOf<MethaneAlarmEventInfo>("MethaneAlarm"),
    EventOf<CoLowAlarmEventInfo>("CoLowAlarm"),
    EventOf<CoLowAlarmEventInfo>("CoHighAlarm"),
    EventOf<HotSpotWarningEventInfo>("HotSpotWarning"),
    EventOf<ColdSpotWarningEventInfo>("ColdSpotWarning"),
    EventOf<AnatomyTempDetectEventInfo>("AnatomyTempDetect"),
    EventOf<FireWarningEventInfo>("FireWarning"),
    EventOf<ProfileAlarmTransmitEventInfo>("ProfileAlarmTransmit"),
};
const std::span<const EventRow> kSensorEvents = kRows;

}  // namespace kt::smartevents
