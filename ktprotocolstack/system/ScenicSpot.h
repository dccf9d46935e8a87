// Points of interest in the view of a camera: their titles and outlines, and a way to turn there.
#pragma once

#include "ktprotocolstack/base/Geometry.h"

namespace kt::system {

struct ScenicPointInfo
{
    int32_t nIndex;
    BOOL bEnable;
    BOOL bTitleAttribute;
    int32_t nPosition[3];
    int32_t nPoint[2];
    char szTitleName[64];
    uint8_t nTitleType;
    int32_t nShapeType;  // 0 or 1, -1: none
    ShortPoint stuPolygon[16];
    uint32_t nPolygonCount;
    Original original;
};
void Fields(Io& io, ScenicPointInfo& info);

struct ScenicPointQuery
{
    uint32_t dwSize = sizeof(ScenicPointQuery);
    int32_t nChannel;
    int32_t nOffset;
    int32_t nLimit;
};
void Fields(Io& io, ScenicPointQuery& query);

struct ScenicPointList
{
    uint32_t dwSize = sizeof(ScenicPointList);
    int32_t nTotal;
    int32_t nCount;  // by which one goes on: more may have been asked for than have room
    ScenicPointInfo stuPoints[256];
};
void Fields(Io& io, ScenicPointList& list);

struct ScenicPointSetParam
{
    uint32_t dwSize = sizeof(ScenicPointSetParam);
    int32_t nChannel;
    ScenicPointInfo stuPoint;
    int32_t nSyncCount;
    uint16_t nSyncToChannels[16];
};
void Fields(Io& io, ScenicPointSetParam& param);

struct ScenicPointSetResult
{
    uint32_t dwSize = sizeof(ScenicPointSetResult);
    int32_t nCount;
    uint16_t nSyncToChannels[16];
};
void Fields(Io& io, ScenicPointSetResult& result);

struct ScenicSpotCaps
{
    uint32_t dwSize = sizeof(ScenicSpotCaps);
    BOOL bEnable;
    int32_t nTotalNum;
    int32_t nRegionNum;
    int32_t nSyncCount;
    uint16_t nSyncToChannels[16];
};
void Fields(Io& io, ScenicSpotCaps& caps);

struct ScenicTurnParam
{
    uint32_t dwSize = sizeof(ScenicTurnParam);
    int32_t nChannel;
    int32_t nIndex;
};
void Fields(Io& io, ScenicTurnParam& param);

struct ScenicSpotCapsQuery
{
    uint32_t dwSize = sizeof(ScenicSpotCapsQuery);
    int32_t nChannel;
};
void Fields(Io& io, ScenicSpotCapsQuery& r);

using CReqScenicSpotGetPointinfos = Request<"ScenicSpot.getPointInfos", ScenicPointQuery, ScenicPointList>;
using CReqScenicSpotSetPointinfo =
    Request<"ScenicSpot.setPointInfo", ScenicPointSetParam, ScenicPointSetResult, Answer::Result>;
using CReqScenicSpotGetCaps = Request<"ScenicSpot.getCaps", ScenicSpotCapsQuery, ScenicSpotCaps>;
using CReqScenicSpotTurnToPoint = Request<"ScenicSpot.turnToPoint", ScenicTurnParam, None, Answer::Result>;

}  // namespace kt::system
