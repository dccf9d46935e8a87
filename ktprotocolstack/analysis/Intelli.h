// What a device's engine of analysis can do, what it does on each channel, and what room is left.
#pragma once

#include <vector>

#include "ktprotocolstack/analysis/AlgoPackManager.h"
#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/SceneNames.h"

namespace kt::analysis {

// ---- algorithms ----

inline constexpr const char* kIntelliAlgorithmVendors[] = {"", "Kelto", "Shangtang", "Huafu", "Shenmo"};
using IntelliAlgorithmVendor = Named<kIntelliAlgorithmVendors>;

struct IntelliAlgorithmInfo
{
    SceneClassEx emClass;
    char szAlgorithmVersion[32];
    IntelliAlgorithmVendor emAlgorithmVendor;
    char szAlgorithmLibVersion[32];
};
void Fields(Io& io, IntelliAlgorithmInfo& r);

struct IntelliStateInfo
{
    BOOL bSupportOnlyAlgorithmUpgrade;
    int32_t nAlgorithmNum;
    IntelliAlgorithmInfo stuAlgorithms[16];
};
void Fields(Io& io, IntelliStateInfo& r);

struct AISolutionInfo
{
    char szAMCC[128];
    AISolution emSolutionType;
};
void Fields(Io& io, AISolutionInfo& r);

struct AISolutionList
{
    int32_t nSolutionNum;
    AISolutionInfo stuSolutions[64];
};
void Fields(Io& io, AISolutionList& r);

inline constexpr const char* kMatchTypes[] = {"", "AlgorithmShelf", "AlgorithmPartition"};
using MatchType = Named<kMatchTypes>;

struct AlgMatchInfo
{
    uint32_t dwSize = sizeof(AlgMatchInfo);
    MatchType emMatchType;
    char szInfo[4096];
};
void Fields(Io& io, AlgMatchInfo& r);

// ---- capabilities ----

struct AnalyseRuleCapacity
{
    SceneClassEx emClass;
    int32_t nTypeNum;
    int32_t emTypes[32];  // of rules
    uint32_t nNumber;
    uint32_t nNeedResources;
};
void Fields(Io& io, AnalyseRuleCapacity& r);

struct AnalyseSdkInfo
{
    uint32_t nApiVersion;
    uint32_t nCompiler;
    char szName[128];
    char szSdkVersion[64];
};
void Fields(Io& io, AnalyseSdkInfo& r);

struct AnalyseModelInfo
{
    char szName[256];
    char szVersion[256];
};
void Fields(Io& io, AnalyseModelInfo& r);

struct AnalyseAIType
{
    std::vector<AnalyseSdkInfo> sdks;
    std::vector<AnalyseModelInfo> models;
};
void Fields(Io& io, AnalyseAIType& r);

inline constexpr const char* kPartitionTypes[] = {"", "Partition", "File", "KTOP"};
using PartitionType = Named<kPartitionTypes>;

inline constexpr const char* kFileSystems[] = {"", "ext4", "squashfs", "ubifs"};
using FileSystem = Named<kFileSystems>;

struct AnalyseStoragePartition
{
    PartitionType emType;
    uint32_t nAddr;
    uint32_t nSize;
    FileSystem emFstype;
    uint32_t nBlock;
};
void Fields(Io& io, AnalyseStoragePartition& r);

inline constexpr const char* kAnalyseCapsNames[] = {"",
                                                    "Algorithm",
                                                    "TotalCapacity",
                                                    "SupportOnlyAlgorithmUpgrade",
                                                    "PlatformInfo",
                                                    "SupportAlgorithmURLUpgrade",
                                                    "SupporAnalyseTaskManager",
                                                    "SupportFeatureDB",
                                                    "SupportUpgradeAIType",
                                                    "Storage",
                                                    "BuildInfo",
                                                    "SupportUnloadOilLocalFunc",
                                                    "AISolutionList"};
using AnalyseCapsName = Named<kAnalyseCapsNames>;
struct AnalyseCapsQuery
{
    AnalyseCapsName emCapsName = 1;
};
bool Fields(Io& io, AnalyseCapsQuery& r);  // false: no such name

struct AnalyseCaps  // an answer fills what it was asked for
{
    uint32_t dwSize = sizeof(AnalyseCaps);
    int32_t nSceneNum;
    SceneClassEx emScenes[32];
    int32_t nAlgorithmNum;
    IntelliAlgorithmInfo stuAlgorithms[16];
    int32_t nCapacityNum;
    AnalyseRuleCapacity stuCapacities[32];
    uint32_t nTotalDecodeCaps;
    uint32_t nTotalComputingCaps;
    uint32_t nSingleTaskComputingCaps;
    BOOL bSupportOnlyAlgorithmUpgrade;
    BOOL bSupportAlgorithmURLUpgrade;
    BOOL bSupportAnalyseTaskManager;
    BOOL bSupportFeatureDB;
    BOOL bSupportUnloadOilLocalFunc;
    char szPlatform[32];
    char szEngine[32];
    char szEngineVersion[32];
    std::vector<AnalyseAIType> aiTypes;
    int32_t nPartitionNum;
    AnalyseStoragePartition stuPartitions[16];
    char szSvnAddr[512];  // of the build, like the next two
    uint32_t nSvnRevision;
    char szPackName[128];
    AISolutionList stuSolutions;
};
void Fields(Io& io, AnalyseCaps& r);

// ---- room for further analysis ----

struct AnalyseCapacity
{
    SceneClassEx emClass;
    uint32_t nNumber;
};
void Fields(Io& io, AnalyseCapacity& r);

struct AnalyseFeatureMatchInfo
{
    SceneClassEx emClass;
    int32_t nRepositoryTypeNum;
    int32_t nRepositoryTypes[16];  // 0 to 3, -1 for another
    uint32_t nComparePerSecond;
    uint32_t nFeatureCapacity;
    uint32_t nFreeFeatureCapacity;
};
void Fields(Io& io, AnalyseFeatureMatchInfo& r);

struct AnalyseCapacityInfo
{
    int32_t nRemainCapacityNum;
    AnalyseCapacity stuRemainCapacity[32];
    int32_t nTotalCapacityNum;
    AnalyseCapacity stuTotalCapacity[32];
    int32_t nRemainPictureCapacityNum;
    AnalyseCapacity stuRemainPictureCapacity[32];
    int32_t nTotalPictureCapacityNum;
    AnalyseCapacity stuTotalPictureCapacity[32];
    int32_t nFeatureMatchNum;
    AnalyseFeatureMatchInfo stuFeatureMatch[32];
};
bool Fields(Io& io, AnalyseCapacityInfo& r);  // false: the remaining capacity is no list
inline constexpr auto ReadAnalyseCapacity = &ParseRecord<AnalyseCapacityInfo>;

struct AnalyseRemainResourceInfo : AnalyseCapacityInfo
{
    uint32_t nRemainDecodeCaps;
    uint32_t nRemainComputingCaps;
};
void Fields(Io& io, AnalyseRemainResourceInfo& r);

// ---- channels ----

struct IntelliPollingChannelConfig
{
    BOOL bEnable;
    uint32_t nChannel;
    char szGlobalType[64];
    int32_t nRuleTypeNum;
    char szRuleTypes[16][64];
    int32_t nGlobalTypeNum;
    char szGlobalTypes[6][64];
};
void Fields(Io& io, IntelliPollingChannelConfig& r);

struct IntelliPollingConfig
{
    uint32_t dwSize = sizeof(IntelliPollingConfig);
    int32_t nChannelNum;
    IntelliPollingChannelConfig stuChannels[256];
};
void Fields(Io& io, IntelliPollingConfig& r);

struct IntelliChannelList
{
    uint32_t dwSize = sizeof(IntelliChannelList);
    int32_t nChannelNum;
    uint32_t nChannels[256];
};
void Fields(Io& io, IntelliChannelList& r);

struct IntelliChannelStateQuery : IntelliChannelList
{
};
void Fields(Io& io, IntelliChannelStateQuery& r);

struct IntelliInfoEntry
{
    int32_t nTypeNum;
    char szTypes[16][64];
    char szClass[64];
};
void Fields(Io& io, IntelliInfoEntry& r);

struct IntelliChannelState
{
    uint32_t nChannel;
    std::vector<IntelliInfoEntry> infos;
    std::vector<IntelliInfoEntry> closedInfos;
};
void Fields(Io& io, IntelliChannelState& r);

struct IntelliChannelStateResult
{
    uint32_t dwSize = sizeof(IntelliChannelStateResult);
    std::vector<IntelliChannelState> states;
};
void Fields(Io& io, IntelliChannelStateResult& r);

struct IntelliEnableInfo
{
    int32_t nChannel;
    BOOL bEnable;
    SceneClassEx emClass;
    int32_t nState;  // the device's number and 1; only read, like the next
    int32_t nEnableRuleNum;
};
void Fields(Io& io, IntelliEnableInfo& r);

struct IntelliEnableInfoList
{
    uint32_t dwSize = sizeof(IntelliEnableInfoList);
    int32_t nInfoNum;
    IntelliEnableInfo stuInfos[1024];
};
void Fields(Io& io, IntelliEnableInfoList& r);

struct IntelliEnableErrorList
{
    uint32_t dwSize = sizeof(IntelliEnableErrorList);
    int32_t nErrorNum;
    int32_t nErrorCodes[1024];  // the device's number and 1; 0: none
};
void Fields(Io& io, IntelliEnableErrorList& r);

inline constexpr auto PackIntelliChannelList = &PackRecord<IntelliChannelList>;
inline constexpr auto PackIntelliEnableInfoList = &PackRecord<IntelliEnableInfoList>;
inline constexpr auto ParseIntelliEnableInfoList = &ParseRecord<IntelliEnableInfoList>;
inline constexpr auto ParseIntelliEnableErrorList = &ParseRecord<IntelliEnableErrorList>;

using CReqAnalyseGetCaps = Request<"intelli.getCaps", AnalyseCapsQuery, AnalyseCaps>;
using CGetAlgMatchInfo = Request<"intelli.getAlgMatchInfo", None, AlgMatchInfo, Answer::Params>;
using CSetPollingConfig = Request<"intelli.setPollingConfig", IntelliPollingConfig>;
using CReqGetChannelState =
    Request<"intelli.getChannelState", IntelliChannelStateQuery, IntelliChannelStateResult, Answer::Always>;

using CReqAttachIntelliState = Attach<"intelli.attachState", "client.notifyState", IntelliStateInfo, None, Proc::None>;
using CReqDetachIntelliState = Detach<"intelli.detachState">;
using CAttachIntelliEnableInfo =
    Attach<"intelli.attachEnableInfo", "client.notifyEnableInfo", IntelliEnableInfoList, None, Proc::None>;
using CDetachIntelliEnableInfo = Detach<"intelli.detachEnableInfo">;
using CReqAttachAISolutionList =
    Attach<"intelli.attachAISolutionList", "client.notifyAISolutionList", AISolutionList, None, Proc::None>;
using CReqDetachAISolutionList = Detach<"intelli.detachAISolutionList">;
using CReqAttachRemainAnalyseResource =
    Attach<"intelli.attachResource", "client.notifyIntelliResource", AnalyseRemainResourceInfo, None, Proc::None>;
using CReqDetachRemainAnalyseResource = Detach<"intelli.detachResource">;

}  // namespace kt::analysis
