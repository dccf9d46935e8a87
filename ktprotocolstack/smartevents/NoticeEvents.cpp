#include "ktprotocolstack/smartevents/NoticeEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {
void Fields(Io& io, DEV_EVENT_ANALOG_ALARM_INFO& r)
{
    io.IfPresent("SenseMethod", SenseMethod{r.emSenseMethod});
    io("status", r.emStatus);
    io("value", r.fValue).IfPresent("time", Utc{r.stuTime, AnyYear})("unit", r.emUnit);
}

void Fields(Io& io, DEV_EVENT_PIC_INFO_INFO& r)
{
    io("Time", r.stuTime)("Type", RuleType{r.emType});
    io("Speed", r.nSpeed)("SpeedHighLine", r.nSpeedHighLine)("Disk", r.nDisk)("Cluster", r.nCluster);
    io("Partition", r.nPartition)("HappenAddress", r.szHappenAddress)("PicID", r.szPicID)("Plate", r.szPlate);
}

void Fields(Io& io, DEV_EVENT_NET_PLAY_CHECK_INFO& r)
{
    io("IC", r.szIC)("NetBarName", r.szNetBarName)("NetBarID", r.szNetBarID)("Address", r.szAddress);
}

void Fields(Io& io, LevelReading& r)
{
    io("LiquidLevel", r.dwLiquidLevel)("DistMeasure", r.dwDistMeasure)("Temperature", r.nTemperature);
    io("Humidity", r.nHumidity)("WaterFlow", r.dwWaterFlow)("AlarmFlag", r.bAlarmFlag);
}

void Fields(Io& io, DEV_EVENT_SNAP_BY_TIME_INFO& r)
{
    io("LiquidLevel", r.dwLiquidLevel)("DistMeasure", r.dwDistMeasure)("Temperature", r.nTemperature);
    io("Humidity", r.nHumidity)("DataArray", List{r.nDataArrayNum, r.stuDataArray});
}

void Fields(Io& io, DEV_EVENT_PTZ_PRESET_INFO& r)
{
    if (io.HasElements("Position", 3)) io("Position", r.fPosition);
    io("PresetID", r.nPresetID);
}

void Fields(Io& io, DEV_EVENT_RFID_INFO_INFO& r)
{
    io("RFID", List{r.nRFIDNum, r.szRFID});
}

static void TakeIndex(const SmartItem& item, DEV_EVENT_ANALOG_ALARM_INFO& r)
{
    r.nIndex = item.event["Index"].asInt();
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_ANALOG_ALARM_INFO, &TakeIndex>("AnalogAlarm"),
    EventOf<DEV_EVENT_PIC_INFO_INFO>("PicInfo"),
    EventOf<DEV_EVENT_NET_PLAY_CHECK_INFO>("NetPlayCheck"),
    EventOf<DEV_EVENT_SNAP_BY_TIME_INFO>("SnapByTime"),
    EventOf<DEV_EVENT_PTZ_PRESET_INFO>("PtzPreset"),
    EventOf<DEV_EVENT_RFID_INFO_INFO>("RFIDInfo"),
    PlainEventOf<DEV_EVENT_ALARM_IPC_INFO>("AlarmIPC"),
};
const std::span<const EventRow> kNoticeEvents = kRows;

}  // namespace kt::smartevents
