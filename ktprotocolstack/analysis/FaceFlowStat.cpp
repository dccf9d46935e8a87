#include "ktprotocolstack/analysis/FaceFlowStat.h"

#include <algorithm>

#include "ktprotocolstack/base/Counted.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::analysis {

void Fields(Io& io, FaceFlowStatCaps& caps)
{
    io.At("Caps")("Support", caps.nSupport);
}

static void Person(Io& io, FaceFlowStatFindParam& param)
{
    io.IfSet("Sex", param.emSex);
    if (io.reads || param.nAge[0] || param.nAge[1]) io("Age", param.nAge);
}

void Fields(Io& io, FaceFlowStatFindParam& param)
{
    Io condition = io.At("condition");
    condition.IfSet("StartTime", param.stuStartTime).IfSet("EndTime", param.stuEndTime);
    condition.IfSet("Granularity", param.emGranularity);
    condition("Persion", As<&Person>(param));
    condition("Channel", param.nChannel)("PresetID", List{param.nPresetNum, param.nPresetID, ArrayWhenEmpty});
}

void Fields(Io& io, FaceFlowStatFindResult& result)
{
    io("token", result.nToken)("totalCount", result.nTotalCount);
}

void Fields(Io& io, FaceFlowStatDoFindParam& param)
{
    io("token", param.nToken)("beginNumber", param.nBeginNumber)("count", param.nCount);
}

void Fields(Io& io, FaceFlowStatEntry& entry)
{
    io("Channel", entry.nChannel)("PresetID", List{entry.nPresetNum, entry.nPresetID});
    io("StartTime", entry.stuStartTime)("EndTime", entry.stuEndTime)("RepeatCount", entry.nRepeatCount);
    io("FaceDetectCount", entry.nFaceDetectCount)("FaceAnalysisCount", entry.nFaceAnalysisCount);
}

void Fields(Io& io, FaceFlowStatPage& page)
{
    io("info", Counted{page.nEntryNum, page.stuEntries});
    if (!io.reads) return;
    page.nEntryNum = std::min(page.nEntryNum, io.In()["found"].asUInt());
    page.stuEntries.resize(page.nEntryNum);
}

void Fields(Io& io, FaceFlowStatStopFindParam& param)
{
    io("token", param.nToken);
}

}  // namespace kt::analysis
