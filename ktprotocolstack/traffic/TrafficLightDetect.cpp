#include "ktprotocolstack/traffic/TrafficLightDetect.h"

#include <algorithm>

#include "Utils/TextFields.h"

namespace kt::traffic {
namespace {

struct EntryType
{
    int32_t& field;
};
void Convert(Io& at, const EntryType& type)
{
    if (at.reads || uint32_t(type.field) <= 4) Qorlix::Json::Convert(at, Range{type.field, 0, 4, 0});
}

}  // namespace

void Fields(Io& io, TrafficLightCameraInfo& r)
{
    io("IP", r.ip)("UserName", r.userName)("Port", Unsigned{r.port});
    const bool isLong = io.Prefers(r.longPassword, r.password, r.useLongPassword || IsCut(r.password, r.longPassword));
    if (io.reads || !isLong) io.IfSet("Password", r.password);
    if (io.reads || isLong) io.IfSet("Password", r.longPassword);
}

void Fields(Io& io, TrafficLightCameraCfgInfo& r)
{
    io("CameraNo", r.cameraNo)("CameraInfo", r.cameraInfo);
}

void Fields(Io& io, TrafficLightCameraNoParam& r)
{
    io("CameraNo", r.cameraNo);
}

void Fields(Io& io, TrafficLightLampInfo& r)
{
    io("LightNo", r.lightNo).IfPresent("LightState", Lenient{Range{r.lightState, -1, 1, -1}});
}

void Fields(Io& io, TrafficLightCameraStateInfo& r)
{
    io("CameraNo", r.cameraNo).IfPresent("ConnectState", Lenient{Range{r.connectState, -1, 1, -1}});
    io("LightInfo", List{r.lampCount, r.lamps});
}

void Fields(Io& io, TrafficLightChannelInfo& r)
{
    io("CameraNo", r.cameraNo)("LaneNo", r.laneNo);
    if (io.reads) {
        io.IfPresent("EntryType", ListOf<EntryType>(r.entryTypeCount, r.entryTypes));
    } else {  // up to the last valid one
        uint32_t types = std::min(uint32_t(r.entryTypeCount), uint32_t(std::size(r.entryTypes)));
        while (types > 0 && uint32_t(r.entryTypes[types - 1]) > 4) --types;
        io("EntryType", ListOf<EntryType, ArrayWhenEmpty>(types, r.entryTypes));
    }
    const int32_t lowestDirection = io.IsWhole() ? 0 : 1;  // 0: not set
    if (io.reads || (r.entryDirection >= lowestDirection && r.entryDirection <= 8))
        io.IfPresent("EntryDirection", Lenient{Range{r.entryDirection, 0, 8, 0}});
    if (io.reads) {
        const Value& others = io.In()["ExpandCameraNo"];
        r.cameraNoCount = int32_t(others.type() == arrayValue ? others.size() : 0) + 1;
        r.cameraNos.Make(size_t(r.cameraNoCount));
    }
    if (r.cameraNoCount <= 0 || !r.cameraNos) return;
    if (!io.IsChanged(r.cameraNo)) io("CameraNo", r.cameraNos[0]);
    io("ExpandCameraNo", Room{r.cameraNos.get() + 1, r.cameraNoCount - 1, ArrayWhenEmpty});
}

void Fields(Io& io, TrafficLightChannelCfgInfo& r)
{
    io("ChannelNo", r.channelNo)("ChannelInfo", r.channelInfo);
}

void Fields(Io& io, TrafficLightChannelNoParam& r)
{
    io("ChannelNo", r.channelNo);
}

void Fields(Io& io, TrafficLightDetectModeInfo& r)
{
    io("DetectTimeout", r.detectTimeout);
    if (io.reads || uint32_t(r.mode) < 2) io("Mode", Lenient{Range{r.mode, 0, 1, 0}});
}

void Fields(Io& io, TrafficLightChannelState& r)
{
    io("ChannelNo", r.channelNo)("EntryDirection", Range{r.entryDirection, 1, 8, 0});
    io("EntryType", ListOf<EntryType>(r.entryTypeCount, r.entryTypes))("LightState", Range{r.lightState, -1, 1, -1});
}

void Fields(Io& io, NET_TRAFFICLIGHT_INFO& r)
{
    io("EventTime", Utc{r.eventTime})("ChannelInfo", List{r.channelCount, r.channels});
    io("ChangeChannelGrp", List{r.changedChannelCount, r.changedChannels});
}

}  // namespace kt::traffic
