// Moves the head of a camera, and asks what it sees from there.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct PtzAbsoluteMove
{
    uint32_t dwSize = sizeof(PtzAbsoluteMove);
    int32_t nChannel;
    int32_t nZoomFlag;
    int32_t nPosition[3];
    int32_t nSpeed[3];
    int32_t nRegionCode;
};
void Fields(Io& io, PtzAbsoluteMove& move);

struct PtzAbsoluteMovePT
{
    uint32_t dwSize = sizeof(PtzAbsoluteMovePT);
    int32_t nChannel;
    int32_t nPositionP;
    int32_t nPositionT;
    int32_t nSpeedP;
    int32_t nSpeedT;
};
void Fields(Io& io, PtzAbsoluteMovePT& move);

struct PtzAbsoluteMoveZoom
{
    uint32_t dwSize = sizeof(PtzAbsoluteMoveZoom);
    int32_t nChannel;
    int32_t nZoomFlag;
    int32_t nZoomValue;
    int32_t nZoomSpeed;
};
void Fields(Io& io, PtzAbsoluteMoveZoom& move);

struct PtzContinuousMove
{
    uint32_t dwSize = sizeof(PtzContinuousMove);
    int32_t nChannel;
    int32_t nSpeed[3];
    int32_t nTimeout;
};
void Fields(Io& io, PtzContinuousMove& move);

struct PtzFocusMapValue
{
    uint32_t dwSize = sizeof(PtzFocusMapValue);
    int32_t nChannel;
    int32_t nFocusMapValue;
};
void Fields(Io& io, PtzFocusMapValue& value);

struct PtzFovQuery
{
    uint32_t dwSize = sizeof(PtzFovQuery);
    int32_t nChannel;
    float fZoom;
};
void Fields(Io& io, PtzFovQuery& query);

struct PtzFovValue
{
    uint32_t dwSize = sizeof(PtzFovValue);
    int32_t nValue;
    int32_t nMinValue;
    int32_t nMaxValue;
};
void Fields(Io& io, PtzFovValue& value);

struct PtzCenterGpsQuery
{
    uint32_t dwSize = sizeof(PtzCenterGpsQuery);
    int32_t nChannel;
    BOOL bPosEnable;  // whether the position is used
    double dbPosition[2];
};
void Fields(Io& io, PtzCenterGpsQuery& query);

struct PtzCenterGps
{
    uint32_t dwSize = sizeof(PtzCenterGps);
    double dbLongitude;
    double dbLatitude;
};
void Fields(Io& io, PtzCenterGps& gps);

struct PtzChannelQuery
{
    uint32_t dwSize = sizeof(PtzChannelQuery);
    int32_t nChannel;
};
void Fields(Io& io, PtzChannelQuery& r);

struct PtzNorthAngle
{
    uint32_t dwSize = sizeof(PtzNorthAngle);
    double dbAngle;
};
void Fields(Io& io, PtzNorthAngle& r);

using CReqPtzCurrentFovValue = Request<"ptzBase.getCurrentFovValue", PtzChannelQuery, PtzFovValue>;

namespace PtzBase {

using CReqMoveAbsolutely = Request<"ptzBase.moveAbsolutely", PtzAbsoluteMove>;
using CReqMoveAbsolutelyOnlyPT = Request<"ptzBase.moveAbsolutelyOnlyPT", PtzAbsoluteMovePT>;
using CReqMoveAbsolutelyOnlyZoom = Request<"ptzBase.moveAbsolutelyOnlyZoom", PtzAbsoluteMoveZoom>;
using CReqPtzBaseMoveContinuously = Request<"ptzBase.moveContinuouslyEx", PtzContinuousMove, None, Answer::Result>;
using CReqPtzBasesetFocusMapValue = Request<"ptzBase.setFocusMapValue", PtzFocusMapValue, None, Answer::Result>;
using CReqPtzBaseGetHFovValue = Request<"ptzBase.getHFovValue", PtzFovQuery, PtzFovValue>;
using CReqPtzBaseGetFocusValue = Request<"ptzBase.getFocusValue", PtzFovQuery, PtzFovValue>;
using CReqPtzBaseGetVFovValue = Request<"ptzBase.getVFovValue", PtzFovQuery, PtzFovValue>;
using CReqPtzBaseGetCenterGps = Request<"ptzBase.getCenterGps", PtzCenterGpsQuery, PtzCenterGps>;
using CGetDueNorthDirectionAngle = Request<"ptzBase.getDueNorthDirectionAngle", PtzChannelQuery, PtzNorthAngle>;

}  // namespace PtzBase

}  // namespace kt::devices
