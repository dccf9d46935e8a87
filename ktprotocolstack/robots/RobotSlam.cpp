/*
 * Ties the lidar and position records to their names on the wire. Each array with a count goes
 * through List together with it, so the two are sent or read in one step.
 */
#include "ktprotocolstack/robots/RobotSlam.h"

namespace kt::robots {

void Fields(Io& io, RobotRawDataInfo& r)
{
    io("time", r.nTime)("odom", r.nOdom)("lidar", List{r.nLidarCount, r.nLidar});
    io("SerialNumber", r.szSerialNumber);
}

void Fields(Io& io, RobotLidarBarrierInfo& r)
{
    io("Position", r.stuPosition)("Angle", r.nAngle)("lidarBarrierPositions", List{r.nBarrierCount, r.stuBarriers});
    io("SerialNumber", r.szSerialNumber);
}

void Fields(Io& io, RobotPointCloudParam& r)
{
    // At moves the rest of the chain into Range, so Position and Angle have to come before it.
    io("Position", r.stuPosition)("Angle", r.nAngle).At("Range")("Width", r.nWidth)("Height", r.nHeight);
}

void Fields(Io& io, RobotPointCloudResult& r)
{
    io("Result", r.nResult)("PointCloudPositions", List{r.nPointCount, r.stuPoints});
    io("Position", r.stuPosition)("Angle", r.nAngle);
}

void Fields(Io& io, RobotAssignZoneParam& r)
{
    io("ZoneName", r.szZoneName);
}

}  // namespace kt::robots
