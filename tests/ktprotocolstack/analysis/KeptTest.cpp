/*
 * Passes a list of analysis record types, cluster rules among them, through one ExpectKept call. A
 * type goes in as a bare Kept entry, or with pairs that join a JSON path to a reason.
 */
#include "ktprotocolstack/analysis/AlgoPackManager.h"
#include "ktprotocolstack/analysis/AnalyseTask.h"
#include "ktprotocolstack/analysis/Intelli.h"
#include "ktprotocolstack/analysis/IntelliVideoFusion.h"
#include "ktprotocolstack/analysis/NumberStatCluster.h"
#include "ktprotocolstack/analysis/NumberStatGroupManager.h"
#include "ktprotocolstack/analysis/ObjectStructlize.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::analysis;

namespace {

// The reason shared by both paths of IntelliEnableInfoList, the one entry here that comes with
// such pairs.
constexpr char kStates[] = "the device tells it";

TEST(Kept, Records)
{
    ExpectKept({
        Kept<AlgoPackImportOutput>(),
        Kept<AnalyseTaskId>(),
        Kept<IntelliEnableInfoList>({{"Info.EnableRuleNum", kStates}, {"Info.State", kStates}}),
        Kept<FusionPoint>(),
        Kept<ClusterAreaInfo>(),
        Kept<ClusterChannelRule>(),
        Kept<ClusterDuplicateTime>(),
        Kept<ClusterBatchRule>(),
        Kept<ClusterBusinessHour>(),
        Kept<ClusterGranularityInfo>(),
        Kept<ClusterFilter>(),
        Kept<ClusterLocal>(),
        Kept<NumberStatGroupInfo>(),
        Kept<StructlizePersonSummary>(),
    });
}

}  // namespace
