#include "ktprotocolstack/system/RemoteAlarm.h"

namespace kt::system {

void Fields(Io& io, RemoteAlarmInSlotsQuery& r)
{
    io("Channel", List{r.nCount, r.nChannels});
}

void Fields(Io& io, RemoteAlarmInSlot& r)
{
    io("Channel", r.nChannel)("Inputs", r.nInputs);
}

void Fields(Io& io, RemoteAlarmInSlots& r)
{
    io("InSlots", List{r.nCount, r.stuSlots});
}

void Fields(Io& io, RemoteAlarmConfigQuery& r)
{
    if (io.reads) {
        r.bHasDeviceID = io.In().isMember("DeviceID");
        r.bHasAlarmChannel = io.In().isMember("AlarmChannel");
    }
    io("Channel", r.nChannel)("OnlyLocal", r.bOnlyLocal);
    if (io.reads || r.bHasDeviceID) io("DeviceID", r.szDeviceID);
    if (io.reads || r.bHasAlarmChannel) io("AlarmChannel", r.nAlarmChannel);
}

void Fields(Io& io, RemoteAlarmName& r)
{
    io("Name", r.szName);
}

void Fields(Io& io, RemoteAlarmConfigList& r)
{
    if (io.reads && io.In()["AlarmConfig"][0u].type() == objectValue) {  // a single row
        r.rows.resize(1);
        io("AlarmConfig", r.rows[0]);
    } else if (io.In()["AlarmConfig"][0u].isArray()) {
        io("AlarmConfig", r.rows);
    }
}

void Fields(Io& io, RemoteAlarmInStateQuery& r)
{
    io("Channel", List{r.nCount, r.nChannels});
}

void Fields(Io& io, RemoteAlarmInState& r)
{
    io("Channel", r.nChannel)("AlarmInState", r.nAlarmInState);
}

void Fields(Io& io, RemoteAlarmInStates& r)
{
    io("States", List{r.nCount, r.stuStates});
}

}  // namespace kt::system
