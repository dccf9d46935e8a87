#include "ktprotocolstack/access/AnalogAlarm.h"

#include "Utils/EventRow.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::access {

bool Fields(Io& io, AnalogAlarmSensorListInfo& r)
{
    const Value& names = io.In()["sensorList"];
    io("sensorList", List{r.nCount, r.szNames});
    return !io.reads || io.Probing() || (!names.isNull() && names.isArray());
}

void Fields(Io& io, AnalogAlarmInChannelInfo& r)
{
    io("Slot", r.nSlot)("Level1", Default{r.nLevel1, -1})("Level2", Default{r.nLevel2, -1})("Name", r.szName);
    io("SenseMethod", r.szSenseMethod)("IsNull", r.byIsNull);
}

void Fields(Io& io, AlarmInChannelSlotInfo& r)
{
    io("Slot", r.nSlot)("Channel", r.nChannel)("Name", r.szName);
}

void Fields(Io& io, AnalogAlarmData& r)
{
    io.IfPresent("index", r.nIndex).IfPresent("type", SenseMethod{r.emSensorType}).IfPresent("value", r.fValue);
    io.IfPresent("time", Utc{r.stuTime})("status", r.emStatus);
    io.IfPresent("GPS", r.stuGPS)("unit", r.emUnit);
}

void InitRecord(AnalogAlarmDataInfo& r)
{
    r.dwSize = sizeof r;
    r.stuData.dwSize = sizeof r.stuData;
    r.stuData.emSensorType = -1;
}

void Fields(Io& io, AnalogAlarmDataInfo& r)
{
    const Value& info = io.In()["info"];
    if (!io.reads || io.Probing())
        io("info", r.stuData);
    else if (info.isNull() || info.isArray())
        Read(info[0], r.stuData);
    else if (info.isObject())
        Read(info, r.stuData);
}

void Fields(Io& io, AnalogAlarmNotice& r)
{
    io("channel", r.nChannel)("content", r.stuData);
    for (AnalogAlarmData& data : r.stuData) data.nChannel = r.nChannel;
}

}  // namespace kt::access
