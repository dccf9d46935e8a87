// Article surveillance: the detection gates at an exit, their alarms and the phase of their transmitters.
#pragma once

#include <vector>

#include "ktprotocolstack/access/SidAttach.h"

namespace kt::access {

inline constexpr uint32_t kMostEASChannels = 64;  // of any list of device channels

struct EASDetectChannelInfo
{
    char szName[128];
    int32_t nDetectChannel;
    int32_t nDetectChannelState;
    uint8_t byReserved[256];
};
void Fields(Io& io, EASDetectChannelInfo& r);

struct EASChannelInfo
{
    int32_t nDeviceChannel;
    int32_t nChannelState;
    char szName[128];
    int32_t nDetectChannelNum;
    EASDetectChannelInfo stuDetectChannel[32];
    char szSN[32];
    uint8_t byReserved[256];
};
void Fields(Io& io, EASChannelInfo& r);

struct EASSequenceSection
{
    uint32_t nStart;
    uint32_t nLength;
    uint8_t byReserved[1024];
};
void Fields(Io& io, EASSequenceSection& r);

// ---- what is asked of which device channels ----

template <size_t reserved>
struct EASChannel
{
    int32_t nDeviceChannel;
    uint8_t byReserved[reserved];
};
template <size_t reserved>
void Fields(Io& io, EASChannel<reserved>& r)
{
    io("DeviceChannel", r.nDeviceChannel);
}

template <size_t reserved>
struct EASAlarmChannel
{
    int32_t nDeviceChannel;
    int32_t nTypeNum;
    char szType[32][32];
    uint8_t byReserved[reserved];
};
template <size_t reserved>
void Fields(Io& io, EASAlarmChannel<reserved>& r)
{
    io("DeviceChannel", r.nDeviceChannel)("Type", List{r.nTypeNum, r.szType});
}

struct EASPhaseSyncChannel
{
    int32_t nDeviceChannel;
    uint32_t nSyncMode;
    uint8_t byReserved[128];
};
void Fields(Io& io, EASPhaseSyncChannel& r);

struct EASPhaseConfigChannel
{
    int32_t nDeviceChannel;
    uint32_t nPhaseValue;
    EASSequenceSection* pstuSequenceSection;  // the caller's; null leaves them as they are
    int32_t nSequenceSectionNum;
    uint8_t byReserved[116];
};
void Fields(Io& io, EASPhaseConfigChannel& r);

template <class Channel>
struct EASChannels
{
    uint32_t dwSize = sizeof(EASChannels);
    int32_t nChannelNum;
    Channel stuChannel[kMostEASChannels];
};
template <class Channel>
void Fields(Io& io, EASChannels<Channel>& r)
{
    io("Info", List{r.nChannelNum, r.stuChannel});
}
using EASChannelInfoParam = EASChannels<EASChannel<252>>;
using EASSystemStatusParam = EASChannels<EASChannel<124>>;
using EASAlarmInfoParam = EASChannels<EASAlarmChannel<128>>;
using EASPhaseSyncParam = EASChannels<EASPhaseSyncChannel>;
using EASPhaseConfigParam = EASChannels<EASPhaseConfigChannel>;
using EASChannelQueryParam = EASChannels<EASChannel<128>>;

struct EASOriginalDataChannel
{
    int32_t nDeviceChannel;
    int32_t nDetectChannel;
    uint8_t byReserved[1024];
};
void Fields(Io& io, EASOriginalDataChannel& r);

struct EASOriginalDataParam
{
    uint32_t dwSize = sizeof(EASOriginalDataParam);
    int32_t nChannelNum;
    EASOriginalDataChannel* pstuChannel;  // the caller's
};
bool Fields(Io& io, EASOriginalDataParam& r);

// ---- answers ----

struct EASCapsInfo
{
    uint32_t dwSize = sizeof(EASCapsInfo);
    BOOL bSupportEASManager;
};
void Fields(Io& io, EASCapsInfo& r);

struct EASDeviceChannelInfo
{
    uint32_t dwSize = sizeof(EASDeviceChannelInfo);
    std::vector<EASChannelInfo> stuChannelInfo;
};
void Fields(Io& io, EASDeviceChannelInfo& r);

struct EASSystemStatus
{
    uint32_t nDeviceChannel;
    uint32_t nPowerFrequency;
    uint32_t nPowerVoltage;
    uint8_t byReserved[120];
};
void Fields(Io& io, EASSystemStatus& r);

struct EASSystemStatusInfo
{
    uint32_t dwSize = sizeof(EASSystemStatusInfo);
    int32_t nChannelNum;
    EASSystemStatus stuStatus[kMostEASChannels];
};
void Fields(Io& io, EASSystemStatusInfo& r);

struct EASAlarm
{
    uint32_t nDeviceChannel;
    char szType[32];
    int32_t nFalseAlarmCountNum;
    uint32_t nFalseAlarmCount[64];
    uint8_t byReserved[384];
};
void Fields(Io& io, EASAlarm& r);

struct EASAlarmInfo
{
    uint32_t dwSize = sizeof(EASAlarmInfo);
    int32_t nChannelNum;
    EASAlarm stuAlarm[kMostEASChannels];
    uint32_t nAlarmCount[kMostEASChannels];  // of each entry
    uint32_t nAlarmSignalStrength[kMostEASChannels];
};
void Fields(Io& io, EASAlarmInfo& r);

struct EASOriginalDataBlock
{
    int32_t nData[4096];
    int32_t nDataNum;
    int32_t nUpperLimit;
    int32_t nLowerLimit;
    uint8_t byReserved[1020];
};
void Fields(Io& io, EASOriginalDataBlock& r);

struct EASChannelOriginalData
{
    int32_t nDeviceChannel;
    int32_t nDetectChannel;
    int32_t nOriginalDataNum;
    EASOriginalDataBlock stuOriginalData[64];
    uint8_t byReserved[128];
};
void Fields(Io& io, EASChannelOriginalData& r);

struct EASOriginalDataInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(EASOriginalDataInfo);
    int32_t nMaxChannelNum;
    EASChannelOriginalData* pstuChannelData;  // the caller's
    int32_t nRetChannelNum;                   // of the device; may exceed the room
};
void Fields(Io& io, EASOriginalDataInfo& r);

struct EASPhase
{
    uint32_t nDeviceChannel;
    uint32_t nPhaseValue;
    uint32_t nSyncMode;
    uint8_t byReserved[128];
};
void Fields(Io& io, EASPhase& r);

struct EASSequence
{
    std::vector<EASSequenceSection> stuSequenceSection;  // 128 at the most
    uint8_t byReserved[1024];
};
void Fields(Io& io, EASSequence& r);

struct EASPhaseConfigInfo
{
    uint32_t dwSize = sizeof(EASPhaseConfigInfo);
    std::vector<EASPhase> stuPhase;
    std::vector<EASSequence> stuSequence;  // of each entry
};
void Fields(Io& io, EASPhaseConfigInfo& r);

struct EASDeviceCaps
{
    uint32_t nDeviceChannel;
    BOOL bSupportLedColor;
    uint32_t nToneNum;
    uint32_t nVolumeMin;
    uint32_t nVolumeMax;
    uint8_t byReserved[116];
};
void Fields(Io& io, EASDeviceCaps& r);

inline constexpr const char* kEASAlarmInfoCapsTypes[] = {"", "All", "FalseAlarm", "AlarmCount", "AlarmSignalStrength"};
using EASAlarmInfoCapsType = Named<kEASAlarmInfoCapsTypes>;

struct EASAlarmInfoCaps
{
    int32_t nAlarmInfoCapsNum;
    EASAlarmInfoCapsType emAlarmInfoCaps[32];
    uint8_t byReserved[60];
};

struct EASDeviceCapsInfo
{
    uint32_t dwSize = sizeof(EASDeviceCapsInfo);
    int32_t nChannelNum;
    EASDeviceCaps stuCaps[kMostEASChannels];
    EASAlarmInfoCaps stuAlarmInfoCaps[kMostEASChannels];  // of each entry
};
void Fields(Io& io, EASDeviceCapsInfo& r);

using CGetEASCaps = Request<"EASManager.getCaps", None, EASCapsInfo, Answer::Always>;
using CGetDeviceChannelInfo = Request<"EASManager.getDeviceChannelnfo", EASChannelInfoParam, EASDeviceChannelInfo,
                                      Answer::Always>;  // the device spells it so
using CGetDeviceCaps = Request<"EASManager.getDeviceCaps", EASChannelQueryParam, EASDeviceCapsInfo, Answer::Always>;
using CGetEASSystemStatus =
    Request<"EASSystemStatus.getSystemStatus", EASSystemStatusParam, EASSystemStatusInfo, Answer::Always>;
using CGetEASDevAlarmInfo =
    Request<"EASAlarmInfo.getAlarmInfo", EASAlarmInfoParam, EASAlarmInfo, Answer::Always, KeepsOut>;
using CGetEASChannelOriginalData =
    Request<"EASAlarmInfo.getChannelOriginalData", EASOriginalDataParam, EASOriginalDataInfo, Answer::Always>;
using CStartPhaseSync = Request<"EASPhaseManager.startPhaseSync", EASPhaseSyncParam>;
using CSetPhaseConfig = Request<"EASPhaseManager.setPhaseConfig", EASPhaseConfigParam>;
using CGetPhaseConfig =
    Request<"EASPhaseManager.getPhaseConfig", EASChannelQueryParam, EASPhaseConfigInfo, Answer::Always>;

// ---- subscriptions ----

template <class Channel>
struct EASAttachChannels
{
    uint32_t dwSize = sizeof(EASAttachChannels);
    uint64_t qwReserved1;
    uint64_t qwReserved2;
    int32_t nChannelNum;
    Channel stuChannel[kMostEASChannels];
};
template <class Channel>
void Fields(Io& io, EASAttachChannels<Channel>& r)
{
    io("Info", List{r.nChannelNum, r.stuChannel});
}
using EASAttachChannelInfoParam = EASAttachChannels<EASChannel<252>>;
using EASAttachChannelParam = EASAttachChannels<EASChannel<124>>;
using EASAttachAlarmInfoParam = EASAttachChannels<EASAlarmChannel<124>>;

struct EASChannelNotifyInfo
{
    std::vector<EASChannelInfo> stuChannelInfo;
    uint8_t byReserved[256];
};
void Fields(Io& io, EASChannelNotifyInfo& r);

struct EASEnvMonitorBlock
{
    int32_t nDataNum;
    uint32_t nSignal[256];
    uint32_t nNoise[256];
    uint32_t nSnr[256];
    uint32_t nAmp[256];
    uint32_t nRms[256];
    uint32_t nStd[256];
    uint8_t byReserved[256];
};
void Fields(Io& io, EASEnvMonitorBlock& r);

struct EASEnvMonitorChannel
{
    uint32_t nDeviceChannel;
    uint32_t nSamplingFrequency;
    uint32_t nUploadFrequency;
    std::vector<EASEnvMonitorBlock> stuEnvMonitorData;  // 64 at the most
    uint8_t byReserved[256];
};
void Fields(Io& io, EASEnvMonitorChannel& r);

struct EASEnvMonitorNotifyInfo
{
    std::vector<EASEnvMonitorChannel> stuChannel;
    uint8_t byReserved[256];
};
void Fields(Io& io, EASEnvMonitorNotifyInfo& r);

struct EASAlarmNotice
{
    uint32_t nDeviceChannel;
    char szType[32];
    int32_t nFalseAlarmCountNum;
    uint32_t nFalseAlarmCount[64];
    uint8_t byReserved1[256];
    uint32_t nAlarmCount;
    uint32_t nAlarmSignalStrength;
    uint8_t byReserved2[248];
};
void Fields(Io& io, EASAlarmNotice& r);

struct EASAlarmNotifyInfo
{
    int32_t nChannelNum;
    EASAlarmNotice stuAlarm[kMostEASChannels];
    uint8_t byReserved[256];
};
void Fields(Io& io, EASAlarmNotifyInfo& r);

struct EASPhaseNotice
{
    uint32_t nDeviceChannel;
    uint32_t nPhaseValue;
    uint32_t nSyncMode;
    uint32_t nSyncResult;
    Owned<EASSequenceSection> pstuSequenceSection;
    int32_t nSequenceSectionNum;
    uint8_t byReserved[240];
};
void Fields(Io& io, EASPhaseNotice& r);

struct EASPhaseNotifyInfo
{
    int32_t nChannelNum;
    EASPhaseNotice stuPhase[kMostEASChannels];
    uint8_t byReserved[256];
};
void Fields(Io& io, EASPhaseNotifyInfo& r);

using CAttachDeviceChannelInfo = SidAttach<"EASManager.attachDeviceChannelInfo", "client.notifyEASDeviceChannelInfo",
                                           EASChannelNotifyInfo, EASAttachChannelInfoParam>;
using CAttachEASEnvMonitorData = SidAttach<"EASEnvMonitorData.attachEnvMonitorData", "client.notifyEASEnvMonitorData",
                                           EASEnvMonitorNotifyInfo, EASAttachChannelParam>;
using CAttachEASDevAlarmInfo = SidAttach<"EASAlarmInfo.attachAlarmInfo", "client.notifyEASAlarmInfo",
                                         EASAlarmNotifyInfo, EASAttachAlarmInfoParam, KeepsOut>;
using CAttachEASPhaseConfig = SidAttach<"EASPhaseManager.attachPhaseConfig", "client.notifyEASPhaseManager",
                                        EASPhaseNotifyInfo, EASAttachChannelParam>;
using CDetachEASManager = Detach<"EASManager.detachDeviceChannelInfo">;
using CDetachEASEnvMonitorData = Detach<"EASEnvMonitorData.detachEnvMonitorData">;
using CDetachEASDevAlarmInfo = Detach<"EASAlarmInfo.detachAlarmInfo">;
using CDetachEASPhaseConfig = Detach<"EASPhaseManager.detachPhaseConfig">;

}  // namespace kt::access
