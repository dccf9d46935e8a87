#include "ktprotocolstack/analysis/Intelli.h"

#include "ktprotocolstack/base/RuleType.h"

namespace kt::analysis {

void Fields(Io& io, IntelliAlgorithmInfo& r)
{
    io("Class", r.emClass)("AlgorithmVersion", r.szAlgorithmVersion);
    io("AlgorithmVendor", r.emAlgorithmVendor)("AlgorithmLibVersion", r.szAlgorithmLibVersion);
}

void Fields(Io& io, IntelliStateInfo& r)
{
    io("SupportOnlyAlgorithmUpgrade", r.bSupportOnlyAlgorithmUpgrade);
    io("Algorithm", List{r.nAlgorithmNum, r.stuAlgorithms});
}

void Fields(Io& io, AISolutionInfo& r)
{
    io("AMCC", r.szAMCC)("SolutionType", r.emSolutionType);
}

void Fields(Io& io, AISolutionList& r)
{
    io("AISolutionList", List{r.nSolutionNum, r.stuSolutions});
}

void Fields(Io& io, AlgMatchInfo& r)
{
    io("MatchType", r.emMatchType)("Info", r.szInfo);
}

void Fields(Io& io, AnalyseRuleCapacity& r)
{
    io("Class", r.emClass)("Type", ListOf<RuleType>(r.nTypeNum, r.emTypes));
    io("Number", r.nNumber)("NeedResources", r.nNeedResources);
}

void Fields(Io& io, AnalyseSdkInfo& r)
{
    io("ApiVersion", r.nApiVersion)("Compiler", r.nCompiler)("Name", r.szName)("SdkVersion", r.szSdkVersion);
}

void Fields(Io& io, AnalyseModelInfo& r)
{
    io("Name", r.szName)("Version", r.szVersion);
}

void Fields(Io& io, AnalyseAIType& r)
{
    io("SdkInfo", r.sdks)("ModelInfo", r.models);
}

void Fields(Io& io, AnalyseStoragePartition& r)
{
    io("Type", r.emType)("Addr", r.nAddr)("Size", r.nSize);
    io("Fstype", r.emFstype)("Block", r.nBlock);
}

void Fields(Io& io, AnalyseBuildInfo& r)
{
    io("PackName", r.szPackName).At("Svn")("Addr", r.szSvnAddr)("Revision", r.nSvnRevision);
}

bool Fields(Io& io, AnalyseCapsQuery& r)
{
    if (!io.reads && uint32_t(r.emCapsName) >= std::size(kAnalyseCapsNames)) return false;
    if (io.reads || r.emCapsName)
        io("capsName", r.emCapsName);
    else
        io.Out()["capsName"] = Value();
    return true;
}

void Fields(Io& io, AnalyseCaps& r)
{
    Io caps = io.At("caps");
    caps("SupportedScene", List{r.nSceneNum, r.emScenes});
    caps("Algorithm", List{r.nAlgorithmNum, r.stuAlgorithms})("TotalCapacity", List{r.nCapacityNum, r.stuCapacities});
    caps("TotalDecodeCaps", r.nTotalDecodeCaps)("TotalComputingCaps", r.nTotalComputingCaps);
    caps("SingleTaskComputingCaps", r.nSingleTaskComputingCaps);
    caps("SupportOnlyAlgorithmUpgrade", r.bSupportOnlyAlgorithmUpgrade);
    caps("SupportAlgorithmURLUpgrade", r.bSupportAlgorithmURLUpgrade);
    caps("SupporAnalyseTaskManager", r.bSupportAnalyseTaskManager);  // without "t"
    caps("SupportFeatureDB", r.bSupportFeatureDB)("SupportUnloadOilLocalFunc", r.bSupportUnloadOilLocalFunc);
    caps.At("PlatformInfo")("Platform", r.szPlatform)("Engine", r.szEngine)("EngineVersion", r.szEngineVersion);
    caps("SupportUpgradeAIType", r.aiTypes)("Storage", List{r.nPartitionNum, r.stuPartitions});
    caps("BuildInfo", r.stuBuildInfo);
    Fields(caps, r.stuSolutions);
}

void Fields(Io& io, AnalyseCapacity& r)
{
    io("Class", r.emClass)("Number", r.nNumber);
}

void Fields(Io& io, AnalyseSignedCapacity& r)
{
    io("Class", r.emClass)("Number", r.nNumber);
}

void Fields(Io& io, AnalyseFeatureMatchInfo& r)
{
    io("Class", r.emClass);
    io("RepositoryType", Each(r.nRepositoryTypeNum, r.nRepositoryTypes,
                              [](Io& at, int32_t& type) { Convert(at, Range{type, 0, 3, -1}); }));
    io.IfPresent("ComparePerSecond", r.nComparePerSecond).IfPresent("FeatureCapacity", r.nFeatureCapacity);
    io.IfPresent("FreeFeatureCapacity", r.nFreeFeatureCapacity);
}

template <class Record>
static void Capacities(Io& io, Record& r)
{
    io("RemainCapacity", List{r.nRemainCapacityNum, r.stuRemainCapacity});
    io("TotalCapacity", List{r.nTotalCapacityNum, r.stuTotalCapacity});
    io("RemainPictureCapacity", List{r.nRemainPictureCapacityNum, r.stuRemainPictureCapacity});
    io("TotalPictureCapacity", List{r.nTotalPictureCapacityNum, r.stuTotalPictureCapacity});
    io("FeatureMatch", List{r.nFeatureMatchNum, r.stuFeatureMatch});
}

bool Fields(Io& io, AnalyseCapacityInfo& r)
{
    if (!io.In()["RemainCapacity"].isArray()) return false;
    Capacities(io, r);
    return true;
}

void Fields(Io& io, AnalyseRemainResourceInfo& r)
{
    Capacities(io, r);
    io("RemainDecodeCaps", r.nRemainDecodeCaps)("RemainComputingCaps", r.nRemainComputingCaps);
}

void Fields(Io& io, IntelliPollingChannelConfig& r)
{
    io("Enable", r.bEnable)("Channel", r.nChannel)("GlobalType", r.szGlobalType);
    io("RulelType", List{r.nRuleTypeNum, r.szRuleTypes})("GlobalTypeList", List{r.nGlobalTypeNum, r.szGlobalTypes});
}

void Fields(Io& io, IntelliPollingConfig& r)
{
    io("Config", List{r.nChannelNum, r.stuChannels, NullWhenEmpty});
}

void Fields(Io& io, IntelliChannelList& r)
{
    io("Channels", List{r.nChannelNum, r.nChannels});
}

void Fields(Io& io, IntelliChannelStateQuery& r)
{
    if (!io.reads) io.Out() = Value(objectValue);  // all channels
    io("Channel", List{r.nChannelNum, r.nChannels});
}

void Fields(Io& io, IntelliInfoEntry& r)
{
    io("Class", r.szClass)("Type", List{r.nTypeNum, r.szTypes});
}

void Fields(Io& io, IntelliChannelState& r)
{
    io("Channel", r.nChannel)("IntelliInfo", r.infos);
}

void Fields(Io& io, IntelliChannelStateEx& r)
{
    Fields(io, static_cast<IntelliChannelState&>(r));
    io("IntelliClosedInfo", r.closedInfos);
}

void Fields(Io& io, IntelliChannelStateResult& r)
{
    io("State", r.states);
}

void Fields(Io& io, IntelliEnableInfo& r)
{
    io("Channel", r.nChannel)("AlgorithmClass", r.emClass)("Enable", r.bEnable);
    if (io.reads) io.IfPresent("State", UnsignedPlusOne{r.nState})("EnableRuleNum", r.nEnableRuleNum);
}

void Fields(Io& io, IntelliEnableInfoList& r)
{
    io("Info", List{r.nInfoNum, r.stuInfos});
}

void Fields(Io& io, IntelliEnableErrorList& r)
{
    io("Info", Each(r.nErrorNum, r.nErrorCodes,
                    [](Io& at, int32_t& code) { at.IfPresent("ErrorCode", UnsignedPlusOne{code}); }));
}

}  // namespace kt::analysis
