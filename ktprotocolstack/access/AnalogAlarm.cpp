#include "ktprotocolstack/access/AnalogAlarm.h"

#include "Utils/EventRow.h"
#include "Utils/ParamConvert.h"

namespace kt::access {

bool Fields(Io& io, AnalogAlarmSensorListInfo& r)
{
    return io.Has("sensorList", arrayValue) && io.Accepts("sensorList", List{r.nCount, r.szNames});
}

void Fields(Io& io, AnalogAlarmInChannelInfo& r)
{
    io("Slot", r.nSlot)("Level1", Default{r.nLevel1, -1})("Level2", Default{r.nLevel2, -1})("Name", r.szName);
    io("SenseMethod", r.szSenseMethod)("IsNull", Signed{r.byIsNull});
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

void Fields(Io& io, AnalogAlarmDataInfo& r)
{
    const Value& info = io.In()["info"];  // a list of one, or that one itself
    if (info.type() == arrayValue)
        Read(info[0], r.stuData);
    else if (info.isObject() || info.isNull())
        io("info", r.stuData);
}

bool CReqGetAnalogAlarmData::ParseResult(const Value& answer)
{
    if (!Request::ParseResult(answer)) return false;
    out.nIndex = in.value[0];
    return true;
}

void Fields(Io& io, AnalogAlarmNotice& r)
{
    io("channel", r.nChannel)("content", r.stuData);
    for (AnalogAlarmData& data : r.stuData) data.nChannel = r.nChannel;
}

// ---- copies between versions ----

void CopyAnalogAlarmSensorListInfo(const AnalogAlarmSensorListInfo* from, AnalogAlarmSensorListInfo* to)
{
    using T = AnalogAlarmSensorListInfo;
    CopyFields(from, to, &T::nCount, &T::szNames);
}

void CopyAnalogAlarmInChannelInfo(const AnalogAlarmInChannelInfo* from, AnalogAlarmInChannelInfo* to)
{
    using T = AnalogAlarmInChannelInfo;
    CopyFields(from, to, &T::nSlot, &T::nLevel1, &T::nLevel2, &T::szName, &T::szSenseMethod, &T::byIsNull);
}

void CopyAlarmInChannelSlotInfo(const AlarmInChannelSlotInfo* from, AlarmInChannelSlotInfo* to)
{
    using T = AlarmInChannelSlotInfo;
    CopyFields(from, to, &T::nSlot, &T::nChannel, &T::szName);
}

void CopyAnalogAlarmInChannelsInfo(const AnalogAlarmInChannelsInfo* from, AnalogAlarmInChannelsInfo* to)
{
    using T = AnalogAlarmInChannelsInfo;
    CopyFields(from, to, &T::nMaxNum, &T::nRetNum, &T::pstuChannels, &T::nVideoChannel);
}

void CopyAlarmInChannelSlotsInfo(const AlarmInChannelSlotsInfo* from, AlarmInChannelSlotsInfo* to)
{
    using T = AlarmInChannelSlotsInfo;
    CopyFields(from, to, &T::nMaxNum, &T::nRetNum, &T::pstuChannels);
}

void CopyAnalogAlarmData(const AnalogAlarmData* from, AnalogAlarmData* to)
{
    using T = AnalogAlarmData;
    CopyFields(from, to, &T::nIndex, &T::emSensorType, &T::fValue, &T::stuTime, &T::emStatus, &T::stuGPS, &T::emUnit,
               &T::nChannel);
}

void CopyAnalogAlarmDataInfo(const AnalogAlarmDataInfo* from, AnalogAlarmDataInfo* to)
{
    using T = AnalogAlarmDataInfo;
    CopyFields(from, to, &T::nIndex, Nested(&T::stuData, CopyAnalogAlarmData));
}

}  // namespace kt::access
