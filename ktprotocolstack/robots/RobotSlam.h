// Where robots are, and what their lidars see.
#pragma once

#include "ktprotocolstack/base/Geometry.h"

namespace kt::robots {

// Takes 4152 bytes, 4096 of them for nLidar, whatever the number of readings.
struct RobotRawDataInfo
{
    uint64_t nTime;
    int32_t nOdom[3];
    // Tells how many entries of nLidar are in use, 1024 at most; do not rely on the entries after
    // them.
    int32_t nLidarCount;
    int32_t nLidar[1024];
    char szSerialNumber[32];
};
void Fields(Io& io, RobotRawDataInfo& r);

struct RobotLidarBarrierInfo
{
    Point stuPosition;
    int32_t nAngle;
    int32_t nBarrierCount;
    Point stuBarriers[1024];
    char szSerialNumber[32];
};
void Fields(Io& io, RobotLidarBarrierInfo& r);

struct RobotPointCloudParam
{
    uint32_t dwSize = sizeof(RobotPointCloudParam);
    Point stuPosition;
    int32_t nAngle;
    // Width and height sit together in a nested Range object on the wire, though they are plain
    // members here.
    uint32_t nWidth;
    uint32_t nHeight;
};
void Fields(Io& io, RobotPointCloudParam& r);

struct RobotPointCloudResult
{
    uint32_t dwSize = sizeof(RobotPointCloudResult);
    // Handed on as it came: Fields does not judge it, so the caller has to look at it before using
    // the points.
    int32_t nResult;
    int32_t nPointCount;
    Point stuPoints[1024];
    Point stuPosition;
    int32_t nAngle;
};
void Fields(Io& io, RobotPointCloudResult& r);

struct RobotAssignZoneParam
{
    uint32_t dwSize = sizeof(RobotAssignZoneParam);
    // Holds up to 31 characters and the terminator.
    char szZoneName[32];
};
void Fields(Io& io, RobotAssignZoneParam& r);

using CReqRobotRawDataAttach = Attach<"RobotSlam.attachRawData", "client.notifyRawData", RobotRawDataInfo, None>;
using CReqRobotLidarBarrierAttach =
    Attach<"RobotSlam.attachLidarBarrier", "client.notifyLidarBarrier", RobotLidarBarrierInfo, None>;
using CReqRobotAssignZone = Request<"RobotSlam.assignZone", RobotAssignZoneParam, None, Answer::Result>;
using CReqGetPointCloudData =
    Request<"RobotSlam.getPointCloudData", RobotPointCloudParam, RobotPointCloudResult, Answer::Params>;

}  // namespace kt::robots
