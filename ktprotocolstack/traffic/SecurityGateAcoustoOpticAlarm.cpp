#include "ktprotocolstack/traffic/SecurityGateAcoustoOpticAlarm.h"

namespace kt::traffic {

void Fields(Io& io, SecurityGateAcoustoOpticAlarmConfig& r)
{
    io("DoorRegion", Range{r.doorRegion, 0, 18, -1})("AlarmTime", r.alarmTime)("BellMode", Range{r.bellMode, 0, 1, -1});
    io("BellType", Range{r.bellType, 1, 9, 0})("SetVolume", r.setVolume);
    io("AlarmRegion", Range{r.alarmRegion, 0, 2, -1});
}

void Fields(Io& io, SecurityGateAcoustoOpticAlarmCaps& r)
{
    io("VolumeMin", r.volumeMin)("VolumeMax", r.volumeMax)("AlarmTimeMax", r.alarmTimeMax);
    io("SupportBellMode", r.supportBellMode)("SupportAuditionBell", r.supportAuditionBell);
}

void Fields(Io& io, SecurityGateAuditionBellParam& r)
{
    io("BellMode", r.bellMode)("BellType", r.bellType)("Volume", r.volume);
}

}  // namespace kt::traffic
