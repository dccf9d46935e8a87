// Article surveillance: the detection gates at an exit, and what they can do.
#pragma once

#include <vector>

#include "ktprotocolstack/access/EASChannels.h"

namespace kt::access {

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

using EASChannelInfoParam = EASChannels<EASChannel<252>>;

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
using EASAttachChannelInfoParam = EASAttachChannels<EASChannel<252>>;

struct EASChannelNotifyInfo
{
    std::vector<EASChannelInfo> stuChannelInfo;
    uint8_t byReserved[256];
};
void Fields(Io& io, EASChannelNotifyInfo& r);

using CAttachDeviceChannelInfo = SidAttach<"EASManager.attachDeviceChannelInfo", "client.notifyEASDeviceChannelInfo",
                                           EASChannelNotifyInfo, EASAttachChannelInfoParam>;
using CDetachEASManager = Detach<"EASManager.detachDeviceChannelInfo">;

}  // namespace kt::access
