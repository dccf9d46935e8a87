#include "ktprotocolstack/devices/MultiVideo.h"

namespace kt::devices {

void Fields(Io& io, SpliceDataItem& r)
{
    io("Scale", r.nScale)("Offset_x", r.nOffsetX)("Offset_y", r.nOffsetY)("CenterX", r.nCenterX);
    io("CenterY", r.nCenterY)("FovX", r.nFovX)("FovY", r.nFovY)("PanoWidth", r.nPanoWidth);
    io("PanoHeight", r.nPanoHeight);
}

void Fields(Io& io, SpliceChannelData& r)
{
    io("Channel", r.nChannel)("SpliceData", List{r.nItemCount, r.stuItems});
    io("PlatformFlag", Range{r.nPlatformFlag, 0, 1, -1});
}

void Convert(Io& at, SpliceDataList& r)
{
    Convert(at, List{r.nCount, r.stuChannels});
}

}  // namespace kt::devices
