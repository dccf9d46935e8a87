#include "ktprotocolstack/events/DeviceStateEvents.h"

#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {

void Fields(Io& io, TrafficLampStatus& r)
{
    io("Port", r.nPort)("Address", r.nAddress)("SoftwareVersion", r.szSoftwareVersion)("DeviceID", r.szDeviceID);
    io("IsOffline", Range{r.bIsOffline, 0, 1, -1})("IsVoltageFault", Range{r.bIsVoltageFault, 0, 1, -1});
    io("IsCurrentFault", Range{r.bIsCurrentFault, 0, 1, -1})("BrightState", Range{r.bBrightState, 0, 1, -1});
    io("Power", r.nPower)("Temperature", r.nTemperature)("PhotoSensitivity", r.nPhotoSensitivity);
    io("AmbientBrightnessThreshold", r.nAmbientBrightnessThreshold)("WorkMode", r.emWorkMode);
    Io gps = io.At("GPS");
    gps("Latitude", r.nLatitude)("Longitude", r.nLongitude)("NumOfSatellite", r.nNumOfSatellite);
    Io strobe = io.At("StroboscopicLampParam");
    strobe("StroboscopicMode", r.nStroboscopicMode)("StayTime", r.nStayTime)("Frequency", r.nFrequency);
    strobe("BrightLevel", r.nStroboscopicBrightLevel)("PulseWidth", r.nStroboscopicPulseWidth);
    Io flash = io.At("FlashLampParam");
    flash("TriggerMode", r.nTriggerMode)("TriggerCount", r.nTriggerCount)("FlashCount", r.nFlashCount);
    flash("PulseWidth", r.nFlashPulseWidth)("PulseWidthDetectThreshold", r.nPulseWidthDetectThreshold);
    flash("ErrorDetectThreshold", r.nErrorDetectThreshold);
    io.At("SteadyLampParam")("BrightLevel", r.nSteadyBrightLevel);
}

void Fields(Io& io, TrafficLampWorkStateEventInfo& r)
{
    io("UTCMS", r.nUTCMS)("LampStatus", List{r.nLampStatusNum, r.stuLampStatus});
}

void Fields(Io& io, UPSInfo& r)
{
    io("InputVoltage", r.flInputVoltage)("InputAbnormalVoltage", r.flInputAbnormalVoltage);
    io("OutputVoltage", r.flOutputVoltage)("OutputCurrent", r.flOutputCurrent);
    io("InputFrequency", r.flInputFrequency)("Voltage", r.flVoltage)("Temp", r.flTemp)("Version", r.szVersion);
    if (!io.reads) return;
    const std::string bits = io.In()["Status"].asString();
    for (size_t i = 0; i < std::min(bits.size(), std::size(r.byStatus)); ++i)
        r.byStatus[7 - i] = uint8_t(bits[i] - '0');
}

void Fields(Io& io, UPSInfoReportEventInfo& r)
{
    io.At("CommPortInfo").IfPresent("UPSInfo", r.stuUPSInfo);
}

void Fields(Io& io, TyreInfo& r)
{
    io("SensorID", List{r.nSensorIDNum, r.nSensorID})("TyreNum", r.nTyreNum)("TyrePlace", r.nTyrePlace);
    io.IfPresent("AlarmFlag", r.emAlarmFlag);
    io("Temp", r.nTemp)("TempLimit", r.nTempLimit)("Pressure", r.flPressure)("UpperLimit", r.flUpperLimit);
    io("LowerLimit", r.flLowerLimit)("Voltage", r.flVoltage);
}

void Fields(Io& io, TyreInfoEventInfo& r)
{
    io("TyreInfo", OwnedList<TyreInfo>{r.nTyreInfoNum, r.pstuTyreInfo, 128});
}

void Fields(Io& io, EnclosureAlarmEventInfo& r)
{
    io("AlarmType", NameBits{r.dwAlarmType, kEnclosureAlarmTypes, NoCase | ZeroIsEmpty});
    io("AlarmDetail", NameBits{r.dwAlarmDetail, kEnclosureCrossings, NoCase | ZeroIsEmpty});
    io("CurrentTime", r.stuCurrentTime);
    io("State", r.emState)("DriverNo", r.nDriverNo)("EnclosureID", r.nEnclosureID);
    io("LimitSpeed", r.nLimitSpeed)("CurrentSpeed", r.nCurrentSpeed).IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, CoilFaultEventInfo& r)
{
    io("Lane", r.nLane)("DevID", List{r.nDevIDNum, r.nDevID});
    if (io.reads) r.nFirstDevID = r.nDevID[0];
}

void Fields(Io& io, AuxiliaryDevStateEventInfo& r)
{
    io.IfPresent("CarDetector", r.emCarDetector);
    io.IfPresent("LED", r.emLED);
    io.IfPresent("ICDetectBoard", r.emICDetectBoard);
    io.IfPresent("ICSenderBoard", r.emICSenderBoard);
    io.IfPresent("ICCardStatus", r.emICCardStatus);
    io("WorkMode", r.emWorkMode);
}

static constexpr EventRow kRows[] = {
    EventOf<TrafficLampWorkStateEventInfo>("TrafficLampWorkState"),
    EventOf<UPSInfoReportEventInfo>("UPSInfoReport"),
    EventOf<TyreInfoEventInfo>("TyreInfoEvent"),
    EventOf<EnclosureAlarmEventInfo>("EnclosureAlarm"),
    EventOf<CoilFaultEventInfo>("CoilFault"),
    EventOf<AuxiliaryDevStateEventInfo>("AuxiliaryDevState"),
};
const std::span<const EventRow> kDeviceStateEvents = kRows;

}  // namespace kt::events
