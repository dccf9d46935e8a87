#include "ktprotocolstack/analysis/CrowdDistriMap.h"

namespace kt::analysis {

void Fields(Io& io, CrowdDistriAttachParam& param)
{
    io("channel", param.nChannel);
}

void Fields(Io& io, CrowdDistriDetachParam& param)
{
    io("SID", param.SID)("channel", param.nChannel);
}

void Fields(Io& io, CrowdRegionPeople& region)
{
    io("RegionID", region.nRegionID)("RegionName", region.szRegionName);
    io("Region", List{region.nPointNum, region.stuRegion})("RegionPeopleNum", region.nRegionPeopleNum);
}

void Fields(Io& io, CrowdStatData& data)
{
    io("Channel", data.nChannel)("GloabalPeopleNum", data.nGloabalPeopleNum);
    io("RegionPeopleList", List{data.nRegionNum, data.stuRegionPeopleList});
}

void Fields(Io& io, CrowdDistriStream& stream)
{
    io("CrowdStatData", List{stream.nStatNum, stream.stuCrowdStatData});
}

void Fields(Io& io, CrowdCircle& circle)
{
    io("Center", circle.stuCenter)("Radius", circle.nRadius);
}

static void ConvertRegion(Io& io, CrowdRegionCount& region, const char* people)
{
    io("RegionID", region.nRegionID)(people, region.nPeopleNum)("Region", List{region.nPointNum, region.stuRegion});
}

void Fields(Io& io, CrowdStatSummary& summary)
{
    io("Channel", summary.nChannel)("GloabalPeopleNum", summary.nGloabalPeopleNum);
    io("RegionPeopleList",
       Each(summary.nRegionPeopleNum, summary.stuRegionPeopleList,
            [](Io& at, CrowdRegionCount& region) { ConvertRegion(at, region, "RegionPeopleNum"); }));
    io("CrowdList", List{summary.nCrowdNum, summary.stuCrowdList});
    io("RegionList", Each(summary.nRegionNum, summary.stuRegionList,
                          [](Io& at, CrowdRegionCount& region) { ConvertRegion(at, region, "PeopleNum"); }));
}

void Fields(Io& io, CrowdDistriSummary& summary)
{
    io("CrowdStatData", List{summary.nStatNum, summary.stuCrowdStatData});
}

}  // namespace kt::analysis
