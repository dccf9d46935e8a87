#include "ktprotocolstack/servers/NumberStat.h"

#include <algorithm>

#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt::servers {

void Fields(Io& io, NumberStatTempCounts& r)
{
    io("TotalCount", r.nTotalCount)("HighTempCount", r.nHighTempCount)("LowTempCount", r.nLowTempCount);
    io("NormalTempCount", r.nNormalTempCount)("NoMaskCount", r.nNoMaskCount)("TimeKey", r.nTimeKey);
}

void Fields(Io& io, NumberStatItem& r)
{
    io("Channel", r.nChannel)("RuleName", r.szRuleName).IfPresent("StartTime", LooseTime{r.stuStartTime});
    io.IfPresent("EndTime", LooseTime{r.stuEndTime})("EnteredSubtotal", r.nEnteredSubtotal);
    io("ExitedSubtotal", r.nExitedSubtotal)("AvgInside", r.nAvgInside)("MaxInside", r.nMaxInside);
    io("EnteredWithHelmet", r.nEnteredWithHelmet)("EnteredWithoutHelmet", r.nEnteredWithoutHelmet);
    io("ExitedWithHelmet", r.nExitedWithHelmet)("ExitedWithoutHelmet", r.nExitedWithoutHelmet);
    io("InsideSubtotal", r.nInsideSubtotal)("PlanID", r.nPlanID)("AreaID", r.nAreaID);
    io("AverageStayTime", r.nAverageStayTime);
    Fields(io, r.stuTempCounts);
    io("PassedSubtotal", r.nPassedSubtotal)("EnteredDupSubtotal", r.nEnteredDupSubtotal);
    io("ExitedDupSubtotal", r.nExitedDupSubtotal)("EnteredNoDupSubtotal", r.nEnteredNoDupSubtotal);
    io("ExitedNoDupSubtotal", r.nExitedNoDupSubtotal)("ClusterAreaID", r.nClusterAreaID)("BatchTotal", r.nBatchTotal);
}

static void CopyNumberStatItem(const NumberStatItem* from, NumberStatItem* to)
{
    using T = NumberStatItem;
    CopyFields(from, to, &T::nChannel, &T::szRuleName, &T::stuStartTime, &T::stuEndTime, &T::nEnteredSubtotal,
               &T::nExitedSubtotal, &T::nAvgInside, &T::nMaxInside, &T::nEnteredWithHelmet, &T::nEnteredWithoutHelmet,
               &T::nExitedWithHelmet, &T::nExitedWithoutHelmet, &T::nInsideSubtotal, &T::nPlanID, &T::nAreaID,
               &T::nAverageStayTime, &T::stuTempCounts, &T::nPassedSubtotal);
}

bool CopyNumberStatResult(const std::vector<NumberStatItem>& items, NumberStatFindResult* output)
{
    if (!output || output->dwSize < offsetof(NumberStatFindResult, nBufferLen) + sizeof output->nBufferLen ||
        !output->pstuItems || output->nBufferLen < sizeof(uint32_t))
        return LOG_FAIL(false, "There is no room for counts");
    const uint32_t size = output->pstuItems->dwSize;
    if (size == 0) return LOG_FAIL(false, "pOutput->pstuNumberStat[0].dwSize == 0");
    output->nCount = CopyToArray(items, output->pstuItems, int(output->nBufferLen / size), CopyNumberStatItem);
    return true;
}

int CReqNumberStat::OnPacket(const char* text, int length)
{
    if (requestType != Started && requestType != Page && requestType != Stopped) return 0;
    Value root;
    if (!ReadPacket(text, length, root)) return 0;
    const Value& answer = root;
    if (answer["result"].isNull()) return 1;
    m_kind = requestType == Page;
    nResult = answer["result"].asBool();
    const Value& params = answer["params"];
    if (requestType == Started && !params["token"].isNull()) {
        nToken = params["token"].asUInt();
        nTotalCount = params["totalCount"].asInt();
    } else if (requestType == Page) {
        constexpr uint32_t kMostUntold = 1024;  // items that are counted without being in the list
        const Value& info = params["info"];
        Read(info, stuItems);
        const uint32_t found = uint32_t(std::max(params["found"].asInt(), 0));
        stuItems.resize(std::min(found, std::max(info.size(), kMostUntold)));
        for (NumberStatItem& item : stuItems) item.dwSize = sizeof item;
    }
    return 1;
}

}  // namespace kt::servers
