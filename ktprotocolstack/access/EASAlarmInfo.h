// Article surveillance: the gates' alarms, and the raw data behind them.
#pragma once

#include "ktprotocolstack/access/EASChannels.h"

namespace kt::access {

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

using EASAlarmInfoParam = EASChannels<EASAlarmChannel<128>>;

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
    EASOriginalDataChannel* pstuChannel;  // allocated by the caller
};
bool Fields(Io& io, EASOriginalDataParam& r);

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
    EASChannelOriginalData* pstuChannelData;  // allocated by the caller
    int32_t nRetChannelNum;                   // how many the device has; may exceed the room
};
void Fields(Io& io, EASOriginalDataInfo& r);

using CGetEASDevAlarmInfo = Request<"EASAlarmInfo.getAlarmInfo", EASAlarmInfoParam, EASAlarmInfo, Answer::Always>;
using CGetEASChannelOriginalData =
    Request<"EASAlarmInfo.getChannelOriginalData", EASOriginalDataParam, EASOriginalDataInfo, Answer::Always>;
using EASAttachAlarmInfoParam = EASAttachChannels<EASAlarmChannel<124>>;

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

using CAttachEASDevAlarmInfo =
    SidAttach<"EASAlarmInfo.attachAlarmInfo", "client.notifyEASAlarmInfo", EASAlarmNotifyInfo, EASAttachAlarmInfoParam>;
using CDetachEASDevAlarmInfo = Detach<"EASAlarmInfo.detachAlarmInfo">;

}  // namespace kt::access
