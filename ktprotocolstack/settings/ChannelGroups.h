// Channels that belong together, parts of a picture, and lanes that a controller handles as one.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

struct CFG_COMBINATION_ITEM
{
    int32_t nChannelNum;
    int32_t nChannels[32];
    Original original;
};
void Fields(Io& io, CFG_COMBINATION_ITEM& r);

struct CFG_COMBINATION_INFO
{
    int32_t nCombinationNum;
    CFG_COMBINATION_ITEM stuCombination[16];
    Original original;
};
bool Fields(Io& io, CFG_COMBINATION_INFO& r);  // false: no list
inline constexpr auto ParseCombinationConfig = &ParseRecord<CFG_COMBINATION_INFO>;
inline constexpr auto PackCombinationConfig = &PackRecord<CFG_COMBINATION_INFO>;

struct CFG_PITCH_INFO
{
    BOOL bEnable;
    int32_t nInfoNum;
    int32_t nPitch[64];  // -50 to 50; -999: none
    Original original;
};
bool Fields(Io& io, CFG_PITCH_INFO& r);  // false: "Info" is missing
inline constexpr auto ParsePitchInfoConfig = &ParseRecord<CFG_PITCH_INFO>;
inline constexpr auto PackPitchInfoConfig = &PackRecord<CFG_PITCH_INFO>;

struct CFG_MOSAIC_REGION_INFO
{
    BOOL bEnable;
    int32_t nMosaic;
    int32_t nRegionNum;
    int32_t nRegions[4][4];  // rectangles
    Original original;
};
bool Fields(Io& io, CFG_MOSAIC_REGION_INFO& r);  // false: "Regions" is missing
inline constexpr auto ParseMosaicRegionConfig = &ParseRecord<CFG_MOSAIC_REGION_INFO>;
inline constexpr auto PackMosaicRegionConfig = &PackRecord<CFG_MOSAIC_REGION_INFO>;

struct CFG_PTZ_AUTO_TRACK_INFO
{
    BOOL bEnable;
    BOOL bAutoTrack;
    int32_t nAutoTrackTime[2];
    int32_t nLocateUnlockTime;
    int32_t nPriorityAreaNum;
    Rect stuPriorityArea[8];
    uint32_t nTrackZoomScale;
    Original original;
};
void Fields(Io& io, CFG_PTZ_AUTO_TRACK_INFO& r);
inline constexpr auto ParsePtzAutoTrackConfig = &ParseRecord<CFG_PTZ_AUTO_TRACK_INFO>;
inline constexpr auto PackPtzAutoTrackConfig = &PackRecord<CFG_PTZ_AUTO_TRACK_INFO>;

struct CFG_LANE_GROUP_INFO
{
    int32_t bEnable;
    int32_t nLanes[64];  // 0 or 1; -1: the device sent something else
    int32_t nLaneNum;
    int32_t bAcceptNetCtrl;
    Original original;
};
void Fields(Io& io, CFG_LANE_GROUP_INFO& r);
inline constexpr auto ParseLaneGroup = &ParseRecord<CFG_LANE_GROUP_INFO>;
inline constexpr auto PackLaneGroup = &PackRecord<CFG_LANE_GROUP_INFO>;

struct CFG_LANE_GROUPS_INFO
{
    int32_t nLaneGroupNum;
    CFG_LANE_GROUP_INFO stuLaneGroups[8];
    Original original;
};
bool Fields(Io& io, CFG_LANE_GROUPS_INFO& r);  // false: no list
inline constexpr auto ParseLaneGroupsConfig = &ParseRecord<CFG_LANE_GROUPS_INFO>;
inline constexpr auto PackLaneGroupsConfig = &PackRecord<CFG_LANE_GROUPS_INFO>;

}  // namespace kt::settings
