// Heat maps of a channel: the raw ones, and their greatest, smallest and mean values.
#pragma once

#include "ktprotocolstack/analysis/NotificationText.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::analysis {

struct HeatMapRawAttachParam
{
    int32_t nChannel = -1;
};
void Fields(Io& io, HeatMapRawAttachParam& param);

struct HeatMapRawDetachParam
{
    int32_t SID = -1;
    int32_t nChannel = -1;
};
void Fields(Io& io, HeatMapRawDetachParam& param);

struct HeatMapRawStreamInfo
{
    int32_t nWidth;
    int32_t nHeight;
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, HeatMapRawStreamInfo& info);

struct HeatMapGrayAttachParam
{
    uint32_t dwSize = sizeof(HeatMapGrayAttachParam);
    uint32_t nChannel;
};
void Fields(Io& io, HeatMapGrayAttachParam& param);

struct HeatMapGrayData
{
    uint32_t nWidth;
    uint32_t nHeight;
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint32_t nMax;
    uint32_t nMin;
    uint32_t nAverage;
};
void Fields(Io& io, HeatMapGrayData& data);

inline constexpr auto ParseHeatMapGrayNotification =
    &ParseNotificationText<"client.notifyHeatMapGrayData", HeatMapGrayData>;

using CReqHeatMapRawStreamAttach =
    Attach<"HeatMapManager.attachRaw", "client.notifyRawHeatMapStream", HeatMapRawStreamInfo, HeatMapRawAttachParam,
           Proc::None, From<"dataInfo">, AnyAnswer, SidOfRefusal, SignedSid>;
using CReqHeatMapRawStreamDetach = Request<"HeatMapManager.detachRaw", HeatMapRawDetachParam>;
using CReqHeatMapRawStreamNotityObject =
    Notification<"client.notifyRawHeatMapStream", Member<"dataInfo", HeatMapRawStreamInfo>>;

using CHeatMapGrayInfoAttach = Attach<"HeatMapManager.attachGrayInfo", "client.notifyHeatMapGrayData", HeatMapGrayData,
                                      HeatMapGrayAttachParam, Proc::IdXorSession, AnyAnswer, SidOfRefusal>;
using CHeatMapGrayInfoDetach = Detach<"HeatMapManager.detachGrayInfo", Answer::Any, ProcAlways>;

}  // namespace kt::analysis
