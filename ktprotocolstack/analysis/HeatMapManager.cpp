#include "ktprotocolstack/analysis/HeatMapManager.h"

namespace kt::analysis {

void Fields(Io& io, HeatMapRawAttachParam& param)
{
    io("channel", param.nChannel);
}

void Fields(Io& io, HeatMapRawDetachParam& param)
{
    io("SID", param.SID)("channel", param.nChannel);
}

void Fields(Io& io, HeatMapRawStreamInfo& info)
{
    io("width", info.nWidth)("height", info.nHeight)("StartTime", info.stuStartTime)("EndTime", info.stuEndTime);
}

void Fields(Io& io, HeatMapGrayAttachParam& param)
{
    io("Channel", param.nChannel);
}

void Fields(Io& io, HeatMapGrayData& data)
{
    io("Width", data.nWidth)("Height", data.nHeight)("StartTime", data.stuStartTime)("EndTime", data.stuEndTime);
    io("Max", data.nMax)("Min", data.nMin)("Average", data.nAverage);
}

}  // namespace kt::analysis
