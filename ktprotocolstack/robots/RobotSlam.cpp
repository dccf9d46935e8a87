#include "ktprotocolstack/robots/RobotSlam.h"

#include <algorithm>

namespace kt::robots {

void Fields(Io& io, RobotRawDataInfo& r)
{
    if (io.reads) std::fill(std::begin(r.nOdom), std::end(r.nOdom), 0);  // not those of the last scan
    io("time", r.nTime)("odom", r.nOdom)("lidar", List{r.nLidarCount, r.nLidar})("SerialNumber", r.szSerialNumber);
}

void Fields(Io& io, RobotLidarBarrierInfo& r)
{
    io("Position", r.stuPosition)("Angle", r.nAngle)("lidarBarrierPositions", List{r.nBarrierCount, r.stuBarriers});
    io("SerialNumber", r.szSerialNumber);
}

void Fields(Io& io, RobotPointCloudParam& r)
{
    io("Position", r.stuPosition)("Angle", r.nAngle).At("Range")("Width", r.nWidth)("Height", r.nHeight);
}

void Fields(Io& io, RobotPointCloudResult& r)
{
    io("Result", r.nResult)("PointCloudPositions", List{r.nPointCount, r.stuPoints});
    io("Position", r.stuPosition)("Angle", r.nAngle);
}

}  // namespace kt::robots
