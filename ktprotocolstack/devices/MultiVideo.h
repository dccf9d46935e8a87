// How the pictures of a channel's sensors are joined.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct SpliceDataItem
{
    int32_t nScale;
    int32_t nOffsetX;
    int32_t nOffsetY;
    uint32_t nCenterX;
    uint32_t nCenterY;
    uint32_t nFovX;
    uint32_t nFovY;
    uint32_t nPanoWidth;
    uint32_t nPanoHeight;
};
void Fields(Io& io, SpliceDataItem& item);

struct SpliceChannelData
{
    int32_t nChannel;
    int32_t nItemCount;
    SpliceDataItem stuItems[8];
    int32_t nPlatformFlag;  // 0 or 1, -1: not known
};
void Fields(Io& io, SpliceChannelData& data);

struct SpliceDataList  // an array
{
    uint32_t dwSize = sizeof(SpliceDataList);
    int32_t nCount;
    SpliceChannelData stuChannels[16];
};
void Convert(Io& at, SpliceDataList& list);

using CReqGetSpliceData = Request<"MultiVideo.getSpliceData", None, SpliceDataList, Answer::Params>;

}  // namespace kt::devices
