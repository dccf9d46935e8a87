#include "ktprotocolstack/smartevents/SensorEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {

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
    io("InterfaceType", r.emInterfaceType);
    io("AlarmType", List{r.nAlarmTypeNum, r.emAlarmType})("CurrentCT", r.nCurrentCT);
    io("VoltagePT", r.nVoltagePT);
}

void Fields(Io& io, MethaneAlarmEventInfo& r)
{
    io("Concentration", r.dwConcentration)("ConcentrationThreshold", r.dwConcentrationThreshold);
    io("ReportType", r.emReportType)("PresetID", r.dwPresetID)("PresetName", r.szPresetName);
    io("ConcentrationLEL", r.dbConcentrationLEL);
}

void Fields(Io& io, CoLowAlarmEventInfo& r)
{
    io("COConcentration", r.nCOConcentration);
}

void Fields(Io& io, HotSpotWarningEventInfo& r)
{
    io("Point", r.stuPoint)("HotSpotValue", r.fHotSpotValue);
    io("TemperatureUnit", r.emTemperatureUnit);
}

void Fields(Io& io, ColdSpotWarningEventInfo& r)
{
    io("Point", Unchecked{r.stuPoint});
    io("ColdSpotValue", r.fColdSpotValue)("TemperatureUnit", r.emTemperatureUnit);
}

void Fields(Io& io, ManTemperature& r)
{
    io("ObjectID", r.dwObjectID)("BoundingBox", r.stuBoundingBox)("HighTemp", r.dbHighTemp);
    io("TempUnit", r.dwTempUnit)("IsOverTemp", r.bIsOverTemp)("IsUnderTemp", r.bIsUnderTemp)("Offset", r.dwOffset);
    io("Length", r.dwLength)("IsMask", Range{r.nIsMask, 1, 2, 0})("TherBoundingBox", r.stuTherBoundingBox);
    io("Age", r.dwAge)("Sex", r.emSex)("IndexInData", Default{r.nIndexInData, -1});
}

void Fields(Io& io, ThermalImage& r)
{
    Fields(io, r.stuImage);
}

void Fields(Io& io, AnatomyTempDetectEventInfo& r)
{
    io("Class", r.emClass)("PresetID", r.nPresetID)("ManTempInfo", r.stuManTempInfo);
    io("VisSceneImage", r.stuVisSceneImage)("ThermalSceneImage", r.stuThermalSceneImage)("Sequence", r.dwSequence);
    io("EventRelevanceID", r.dwEventRelevanceID)("IsFaceRecognition", r.bIsFaceRecognition);
}

void Fields(Io& io, FireWarningEventInfo& r)
{
    io("FSID", r.dwFSID)("PicType", r.emPicType)("IsLeaveFireDetect", r.bIsLeaveFireDetect);
}

void Fields(Io& io, ProfileAlarmTransmitEventInfo& r)
{
    io.IfString("SenseMethod", SenseMethod{r.emSenseMethod});
    io("DevSrcType", Names{r.emDevSrcType, 0})("UserID", r.szUserID);
    io("AlarmType", r.emTransmittedAlarm);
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
    EventOf<CoHighAlarmEventInfo>("CoHighAlarm"),
    EventOf<HotSpotWarningEventInfo>("HotSpotWarning"),
    EventOf<ColdSpotWarningEventInfo>("ColdSpotWarning"),
    EventOf<AnatomyTempDetectEventInfo>("AnatomyTempDetect"),
    EventOf<FireWarningEventInfo>("FireWarning"),
    EventOf<ProfileAlarmTransmitEventInfo>("ProfileAlarmTransmit"),
};
const std::span<const EventRow> kSensorEvents = kRows;

}  // namespace kt::smartevents
