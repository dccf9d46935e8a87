// Heat maps of a channel: the raw ones, and their greatest, smallest and mean values.
#pragma once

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

// False for any other text than such a notification.
bool ParseHeatMapGrayNotification(HeatMapGrayData* data, const std::string& text);

using CReqHeatMapRawStreamAttach = Attach<"HeatMapManager.attachRaw", "client.notifyRawHeatMapStream",
                                          HeatMapRawStreamInfo, HeatMapRawAttachParam, Proc::None, From<"dataInfo">>;
using CReqHeatMapRawStreamDetach = Request<"HeatMapManager.detachRaw", HeatMapRawDetachParam>;
using CReqHeatMapRawStreamNotityObject =
    Notification<"client.notifyRawHeatMapStream", Member<"dataInfo", HeatMapRawStreamInfo>>;

class CHeatMapGrayInfoAttach : public Attach<"HeatMapManager.attachGrayInfo", "client.notifyHeatMapGrayData",
                                             HeatMapGrayData, HeatMapGrayAttachParam, Proc::IdXorSession>
{
public:
    uint32_t GetProc() const { return GetId() ^ GetSession(); }  // ends the subscription, with the SID
};
using CHeatMapGrayInfoDetach = Detach<"HeatMapManager.detachGrayInfo">;

}  // namespace kt::analysis
