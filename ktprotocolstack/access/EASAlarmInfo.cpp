#include "ktprotocolstack/access/EASAlarmInfo.h"

namespace kt::access {

void Fields(Io& io, EASOriginalDataChannel& r)
{
    io("DeviceChannel", r.nDeviceChannel)("DetectChannel", r.nDetectChannel);
}

bool Fields(Io& io, EASOriginalDataParam& r)
{
    io("Info", List{r.nChannelNum, r.pstuChannel, r.nChannelNum, NegativeIsNone});
    return r.pstuChannel || r.nChannelNum <= 0;
}

void Fields(Io& io, EASAlarm& r)
{
    io("DeviceChannel", r.nDeviceChannel)("Type", r.szType);
    io.At("AlarmData")("FalseAlarmCount", List{r.nFalseAlarmCountNum, r.nFalseAlarmCount});
}

void Fields(Io& io, EASAlarmInfo& r)
{
    io("Info", List{r.nChannelNum, r.stuAlarm});
    BesideEASChannels(io, r.nChannelNum, [&r](Io& entry, uint32_t i) {
        Io data = entry.At("AlarmData");
        data.IfPresent("AlarmCount", r.nAlarmCount[i]).IfPresent("AlarmSignalStrength", r.nAlarmSignalStrength[i]);
    });
}

void Fields(Io& io, EASOriginalDataBlock& r)
{
    io("Data", List{r.nDataNum, r.nData})("UpperLimit", r.nUpperLimit)("LowerLimit", r.nLowerLimit);
}

void Fields(Io& io, EASChannelOriginalData& r)
{
    io("DeviceChannel", r.nDeviceChannel)("DetectChannel", r.nDetectChannel);
    io("OriginalData", List{r.nOriginalDataNum, r.stuOriginalData});
}

void Fields(Io& io, EASOriginalDataInfo& r)
{
    const Value& channels = io.In()["Info"];
    r.nRetChannelNum = int32_t(channels.isArray() ? channels.size() : 0);
    for (int32_t i = 0; r.pstuChannelData && i < r.nMaxChannelNum; ++i) Read(channels[i], r.pstuChannelData[i]);
}

void Fields(Io& io, EASAlarmNotice& r)
{
    Io data = io("DeviceChannel", r.nDeviceChannel)("Type", r.szType).At("AlarmData");
    data("FalseAlarmCount", List{r.nFalseAlarmCountNum, r.nFalseAlarmCount});
    data.IfPresent("AlarmCount", r.nAlarmCount).IfPresent("AlarmSignalStrength", r.nAlarmSignalStrength);
}

void Fields(Io& io, EASAlarmNotifyInfo& r)
{
    io("Info", List{r.nChannelNum, r.stuAlarm});
}

}  // namespace kt::access
