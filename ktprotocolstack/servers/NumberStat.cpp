#include "ktprotocolstack/servers/NumberStat.h"

#include <algorithm>
#include <cstring>
#include <utility>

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

bool CopyNumberStatResult(const NumberStatFindResult* source, NumberStatFindResult* output)
{
    if (!source || !output || output->dwSize < offsetof(NumberStatFindResult, nBufferLen) + sizeof output->nBufferLen)
        return false;
    if (output->nBufferLen == 0) return LOG_FAIL(false, " pOutput->nBufferLen == 0");
    uint32_t size;
    if (!output->pstuItems || output->nBufferLen < sizeof size) return false;
    std::memcpy(&size, output->pstuItems, sizeof size);
    if (size < sizeof size) return LOG_FAIL(false, "pOutput->pstuNumberStat[0].dwSize == 0");
    const uint32_t found = source->pstuItems ? uint32_t(std::max(source->nCount, 0)) : 0;
    output->nCount = int32_t(std::min(found, output->nBufferLen / size));

    // Copied through a complete item: only the first of the application's items needs a dwSize.
    const size_t known = std::min<size_t>(size, sizeof(NumberStatItem));
    char* target = reinterpret_cast<char*>(output->pstuItems);
    for (int32_t i = 0; i < output->nCount; ++i, target += size) {
        NumberStatItem item{};
        std::memcpy(static_cast<void*>(&item), target, known);
        const uint32_t told = std::exchange(item.dwSize, uint32_t(known));
        CopyNumberStatItem(&source->pstuItems[i], &item);
        item.dwSize = told;
        std::memcpy(target, &item, known);
    }
    return true;
}

void CReqNumberStat::ReadPage(const Value& params)
{
    constexpr uint32_t kMostUntold = 1024;  // items that are counted without being in the list
    const int32_t found = params["found"].asInt();
    stuPage.nCount = std::min(found, 0);  // also when there is no memory for the items
    if (found <= 0) return;
    const Value& info = params["info"];
    const uint32_t count = std::min(uint32_t(found), std::max(info.size(), kMostUntold));
    Allowance::Draw(count, sizeof(NumberStatItem));
    const std::shared_ptr<NumberStatItem[]> items(new NumberStatItem[count]());
    Read(info, Room{items.get(), count});
    stuPage = {.nCount = int32_t(count),
               .pstuItems = items.get(),
               .nBufferLen = uint32_t(count * sizeof(NumberStatItem)),
               .items = items};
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
        ReadPage(params);
    }
    return 1;
}

}  // namespace kt::servers
