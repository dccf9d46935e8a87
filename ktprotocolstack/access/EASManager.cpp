#include "ktprotocolstack/access/EASManager.h"

#include <algorithm>

namespace kt::access {
namespace {

// What a record keeps in arrays beside its entries.
template <class Use>
void Beside(Io& io, int32_t count, Use use)
{
    for (uint32_t i = 0; i < std::min(uint32_t(count), kMostEASChannels); ++i) {
        Io list = io.At("Info"), entry = list.Element(i);
        use(entry, i);
    }
}

}  // namespace

void Fields(Io& io, EASDetectChannelInfo& r)
{
    io("Name", r.szName)("DetectChannel", r.nDetectChannel)("DetectChannelState", r.nDetectChannelState);
}

void Fields(Io& io, EASChannelInfo& r)
{
    io("DeviceChannel", r.nDeviceChannel)("ChannelState", r.nChannelState)("Name", r.szName)("SN", r.szSN);
    io("DetectChannelInfo", List{r.nDetectChannelNum, r.stuDetectChannel});
}

void Fields(Io& io, EASSequenceSection& r)
{
    io("Start", r.nStart)("Length", r.nLength);
}

// ---- what is asked of which device channels ----

void Fields(Io& io, EASPhaseSyncChannel& r)
{
    io("DeviceChannel", r.nDeviceChannel)("SyncMode", r.nSyncMode);
}

void Fields(Io& io, EASPhaseConfigChannel& r)
{
    io("DeviceChannel", r.nDeviceChannel)("PhaseValue", r.nPhaseValue);
    if (!r.pstuSequenceSection) return;
    io("SequenceSection",
       List{r.nSequenceSectionNum, r.pstuSequenceSection, r.nSequenceSectionNum, NegativeIsNone | NullWhenEmpty});
}

void Fields(Io& io, EASOriginalDataChannel& r)
{
    io("DeviceChannel", r.nDeviceChannel)("DetectChannel", r.nDetectChannel);
}

bool Fields(Io& io, EASOriginalDataParam& r)
{
    io("Info", List{r.nChannelNum, r.pstuChannel, r.nChannelNum, NegativeIsNone});
    return r.pstuChannel || r.nChannelNum <= 0;
}

// ---- answers ----

void Fields(Io& io, EASCapsInfo& r)
{
    io("SupportEASManager", r.bSupportEASManager);
}

void Fields(Io& io, EASDeviceChannelInfo& r)
{
    io("Info", AtMost{r.stuChannelInfo, kMostEASChannels});
}

void Fields(Io& io, EASSystemStatus& r)
{
    io("DeviceChannel", r.nDeviceChannel)("PowerFrequency", r.nPowerFrequency)("PowerVoltage", r.nPowerVoltage);
}

void Fields(Io& io, EASSystemStatusInfo& r)
{
    io("Info", List{r.nChannelNum, r.stuStatus});
}

void Fields(Io& io, EASAlarm& r)
{
    io("DeviceChannel", r.nDeviceChannel)("Type", r.szType);
    io.At("AlarmData")("FalseAlarmCount", List{r.nFalseAlarmCountNum, r.nFalseAlarmCount});
}

void Fields(Io& io, EASAlarmInfo& r)
{
    io("Info", List{r.nChannelNum, r.stuAlarm});
    Beside(io, r.nChannelNum, [&r](Io& entry, uint32_t i) {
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

void Fields(Io& io, EASPhase& r)
{
    io("DeviceChannel", r.nDeviceChannel)("PhaseValue", r.nPhaseValue)("SyncMode", r.nSyncMode);
}

void Fields(Io& io, EASSequence& r)
{
    io("SequenceSection", AtMost{r.stuSequenceSection, 128});
}

void Fields(Io& io, EASPhaseConfigInfo& r)
{
    io("Info", AtMost{r.stuPhase, kMostEASChannels})("Info", AtMost{r.stuSequence, kMostEASChannels});
}

void Fields(Io& io, EASDeviceCaps& r)
{
    io("DeviceChannel", r.nDeviceChannel);
    Io caps = io.At("Caps"), sound = caps("SupportLedColor", r.bSupportLedColor).At("SoundCaps");
    sound("ToneNum", r.nToneNum)("VolumeMin", r.nVolumeMin)("VolumeMax", r.nVolumeMax);
}

void Fields(Io& io, EASDeviceCapsInfo& r)
{
    io("Info", List{r.nChannelNum, r.stuCaps});
    Beside(io, r.nChannelNum, [&r](Io& entry, uint32_t i) {
        EASAlarmInfoCaps& caps = r.stuAlarmInfoCaps[i];
        entry.At("Caps")("AlarmInfoCaps", List{caps.nAlarmInfoCapsNum, caps.emAlarmInfoCaps});
    });
}

// ---- subscriptions ----

void Fields(Io& io, EASChannelNotifyInfo& r)
{
    io("Info", AtMost{r.stuChannelInfo, kMostEASChannels});
}

void Fields(Io& io, EASEnvMonitorBlock& r)
{
    io("Signal", List{r.nDataNum, r.nSignal})("Noise", r.nNoise)("Snr", r.nSnr)("Amp", r.nAmp)("Rms", r.nRms);
    io("Std", r.nStd);
}

void Fields(Io& io, EASEnvMonitorChannel& r)
{
    io("DeviceChannel", r.nDeviceChannel)("SamplingFrequency", r.nSamplingFrequency);
    io("UploadFrequency", r.nUploadFrequency)("EnvMonitorData", AtMost{r.stuEnvMonitorData, 64});
}

void Fields(Io& io, EASEnvMonitorNotifyInfo& r)
{
    io("Info", AtMost{r.stuChannel, kMostEASChannels});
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

void Fields(Io& io, EASPhaseNotice& r)
{
    io("DeviceChannel", r.nDeviceChannel)("PhaseValue", r.nPhaseValue)("SyncMode", r.nSyncMode);
    io("SyncResult", r.nSyncResult);
    io("SequenceSection", OwnedList<EASSequenceSection>{r.nSequenceSectionNum, r.pstuSequenceSection, UINT32_MAX});
}

void Fields(Io& io, EASPhaseNotifyInfo& r)
{
    io("Info", List{r.nChannelNum, r.stuPhase});
}

}  // namespace kt::access
