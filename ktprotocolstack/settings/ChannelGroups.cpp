#include "ktprotocolstack/settings/ChannelGroups.h"

#include <algorithm>

namespace kt::settings {

static bool IsMember(const Io& io, const char* key)  // also one that is null
{
    return io.Has(key) || io.In().isMember(key);
}

template <size_t N>
static void AllNumbers(Io& io, int32_t (&numbers)[N])  // those that the device leaves out are 0
{
    for (uint32_t i = 0; i < N; ++i) {
        Io number = io.Element(i);
        Convert(number, numbers[i]);
    }
}

void Fields(Io& io, CFG_COMBINATION_ITEM& r)
{
    io.IfArray("Combination", List{r.nChannelNum, r.nChannels});
}

bool Fields(Io& io, CFG_COMBINATION_INFO& r)
{
    if (!io.In().isArray()) return false;
    if (io.reads) return Convert(io, List{r.nCombinationNum, r.stuCombination}), true;
    for (uint32_t i = 0; i < std::min(uint32_t(r.nCombinationNum), 16u); ++i) {
        Io item = io.Element(i);
        Convert(item, r.stuCombination[i]);  // writes nothing without channels: the list may end earlier
    }
    return true;
}

bool Fields(Io& io, CFG_PITCH_INFO& r)
{
    io("Enable", r.bEnable);
    if (!IsMember(io, "Info")) return false;
    io.IfArray("Info", Each(r.nInfoNum, r.nPitch, [](Io& at, int32_t& pitch) {
                   if (!at.Has())
                       pitch = -999;
                   else if (at.reads || (pitch >= -50 && pitch <= 50))
                       at("Pitch", pitch);
                   else
                       at.Out() = Value();
               }));
    return true;
}

bool Fields(Io& io, CFG_MOSAIC_REGION_INFO& r)
{
    io("Enable", r.bEnable);
    if (!IsMember(io, "Regions")) return false;
    io("Mosaic", r.nMosaic).IfArray("Regions", Each(r.nRegionNum, r.nRegions, AllNumbers<4>));
    return true;
}

void Fields(Io& io, CFG_PTZ_AUTO_TRACK_INFO& r)
{
    io("Enable", r.bEnable)("AutoTrack", r.bAutoTrack)("LocateUnlockTime", r.nLocateUnlockTime);
    Io times = io.At("AutoTrackTime");
    AllNumbers(times, r.nAutoTrackTime);
    if (io.Has("PriorityArea")) io.IfArray("PriorityArea", List{r.nPriorityAreaNum, r.stuPriorityArea, NegativeIsNone});
    io("TrackZoomScale", r.nTrackZoomScale);
}

void Fields(Io& io, CFG_LANE_GROUP_INFO& r)
{
    if (io.reads)
        io("Enable", Flag{r.bEnable})("AcceptNetCtrl", Flag{r.bAcceptNetCtrl});
    else
        io("Enable", r.bEnable)("AcceptNetCtrl", r.bAcceptNetCtrl);
    io("Lanes", Each(r.nLaneNum, r.nLanes, [](Io& at, int32_t& lane) {
           if (!at.reads) return void(at.Out() = int32_t(lane == 1));
           Convert(at, lane);
           if (lane != 0 && lane != 1) lane = -1;
       }));
}

bool Fields(Io& io, CFG_LANE_GROUPS_INFO& r)
{
    if (!io.In().isArray()) return false;
    Convert(io, List{r.nLaneGroupNum, r.stuLaneGroups});
    return true;
}

}  // namespace kt::settings
