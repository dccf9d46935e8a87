// What a traffic device counts: vehicles that come and go, and the flow on each lane.
#pragma once

#include "Utils/EventRow.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::video {

struct VehicleInOutObjectInfo
{
    uint32_t dwObjectID;
    uint32_t dwSpeed;
    char szObjectType[16];
    int32_t emCategory;
    uint32_t dwLane;
    uint32_t dwRoadwayNumber;
    int32_t nSensorType;  // 1 to 5; 0: unknown
    uint32_t dwObjectRVID;
    uint32_t dwObjectRID;
    char szDrivingDirection[3][32];
    char szPlateNumber[32];
    char szPlateColor[16];
    double dbLongitude;
    double dbLatitude;
    char szCarColor[16];
    int32_t emCarType;
    int32_t emApproach;  // 1: approaches, 2: leaves
    double dbDistanceToStop;
    double dbCarX;
    double dbCarY;
    double dbCarAngle;
    int32_t nObjectInVideoLane;  // one above the device's number, 0: not given
    int32_t emTurn;              // 1: straight on, left, right, back
    float fSpeedX;
    float fSpeedY;
    double dbHeadingAngle;
};
void Fields(Io& io, VehicleInOutObjectInfo& object);

struct LaneFlowInfo
{
    uint32_t dwLane;
    uint32_t dwRoadwayNumber;
    int32_t nState;           // 1 or 2; 0: unknown
    int32_t nOccupyHeadCoil;  // 0 or 1; -1: unknown
    int32_t nOccupyTailCoil;
    uint32_t dwSpeed;
    uint32_t dwQueueLen;
    uint32_t dwCarsInQueue;
    int32_t nSensorType;
    double dbSpaceHeadway;
    double dbTimeHeadway;
    double dbSpaceOccRatio;
    uint32_t dwCarVehicles;
};
void Fields(Io& io, LaneFlowInfo& flow);

struct VehicleInOutInfo
{
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwSequence;
    int32_t nFrameSequence;
    int32_t nObjectNum;
    Owned<VehicleInOutObjectInfo> pstuObjects;  // those of the last notification that had any, like the flows
    int32_t nLaneFlowNum;
    LaneFlowInfo stuLaneFlows[8];
    double dbRadarInstallAngle;
};
void Fields(Io& io, VehicleInOutInfo& info);

// Its notifications carry their members beside "params".
class CAttachVehicleInOutAnalyseProc
    : public Attach<"trafficFlowStat.attachRealFlow", "", VehicleInOutInfo, "", None, Proc::None>
{
protected:
    bool ParseResult(const Value& packet) override;
};
using CDetachVehicleInOutAnalyseProc = Detach<"trafficFlowStat.detachRealFlow">;

struct TrafficFlowPeriodStat
{
    AnyRecord record;  // smartevents::DEV_EVENT_TRAFFIC_FLOW_STAT_INFO
};
void Fields(Io& io, TrafficFlowPeriodStat& stat);

using CAttachTrafficFlowPeriodStat = Attach<"trafficFlowStat.attachPeriodStat", "client.notifyFlowStatInfoEx",
                                            TrafficFlowPeriodStat, "info", None, Proc::None>;
using CDttachTrafficFlowPeriodStat = Detach<"trafficFlowStat.detachPeriodStat">;

}  // namespace kt::video
