// How many people stand where in a channel's picture.
#pragma once

#include "ktprotocolstack/base/Geometry.h"

namespace kt::analysis {

struct CrowdDistriAttachParam
{
    uint32_t dwSize = sizeof(CrowdDistriAttachParam);
    uint32_t nChannel;
};
void Fields(Io& io, CrowdDistriAttachParam& param);
using CrowdDistriSummaryParam = CrowdDistriAttachParam;

struct CrowdDistriDetachParam
{
    uint32_t SID;
    uint32_t nChannel;
};
void Fields(Io& io, CrowdDistriDetachParam& param);

struct CrowdRegionPeople
{
    uint32_t nRegionID;
    char szRegionName[128];
    uint32_t nPointNum;
    ShortPoint stuRegion[20];
    uint32_t nRegionPeopleNum;
};
void Fields(Io& io, CrowdRegionPeople& region);

struct CrowdStatData
{
    uint32_t nChannel;
    uint32_t nGloabalPeopleNum;
    uint32_t nRegionNum;
    CrowdRegionPeople stuRegionPeopleList[8];
};
void Fields(Io& io, CrowdStatData& data);

struct CrowdDistriStream
{
    uint32_t nStatNum;
    CrowdStatData stuCrowdStatData[8];
};
void Fields(Io& io, CrowdDistriStream& stream);

struct CrowdRegionCount
{
    uint32_t nRegionID;
    uint32_t nPeopleNum;
    uint32_t nPointNum;
    ShortPoint stuRegion[20];
};

struct CrowdCircle
{
    ShortPoint stuCenter;
    uint32_t nRadius;
};
void Fields(Io& io, CrowdCircle& circle);

struct CrowdStatSummary
{
    uint32_t nChannel;
    uint32_t nGloabalPeopleNum;
    uint32_t nRegionPeopleNum;
    CrowdRegionCount stuRegionPeopleList[16];
    uint32_t nCrowdNum;
    CrowdCircle stuCrowdList[5];
    uint32_t nRegionNum;
    CrowdRegionCount stuRegionList[8];
};
void Fields(Io& io, CrowdStatSummary& summary);

struct CrowdDistriSummary
{
    uint32_t dwSize = sizeof(CrowdDistriSummary);
    int32_t nStatNum;
    CrowdStatSummary stuCrowdStatData[8];
};
void Fields(Io& io, CrowdDistriSummary& summary);

using CReqAttachCrowdDistriMap = Attach<"crowdDistriMap.attach", "client.notifyCrowdDistriStream", CrowdDistriStream,
                                        CrowdDistriAttachParam, Proc::None, TakesSid>;
using CReqDetachCrowdDistriMap = Request<"crowdDistriMap.detach", CrowdDistriDetachParam>;
using CReqGetSummaryCrowdDistriMap =
    Request<"crowdDistriMap.getSummary", CrowdDistriSummaryParam, CrowdDistriSummary, Answer::Always>;

}  // namespace kt::analysis
