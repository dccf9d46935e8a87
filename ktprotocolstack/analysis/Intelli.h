// What a device's engine of analysis can do, what it does on each channel, and what room is left.
#pragma once

#include <vector>

#include "ktprotocolstack/analysis/Names.h"

namespace kt::analysis {

// ---- algorithms ----

inline constexpr const char* kAnalyseAlgorithmVendors[] = {"", "Kelto", "Shangtang", "Huafu", "Shenmo"};
using AnalyseAlgorithmVendor = Named<kAnalyseAlgorithmVendors>;

struct IntelliAlgorithmInfo
{
    AnalyseClassType emClass;
    char szAlgorithmVersion[32];
    AnalyseAlgorithmVendor emAlgorithmVendor;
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
    AnalyseSolutionType emSolutionType;
};
void Fields(Io& io, AISolutionInfo& r);

struct AISolutionList
{
    int32_t nSolutionNum;
    AISolutionInfo stuSolutions[64];
};
void Fields(Io& io, AISolutionList& r);

inline constexpr const char* kAlgMatchTypes[] = {"", "AlgorithmShelf", "AlgorithmPartition"};
using AlgMatchType = Named<kAlgMatchTypes>;

struct AlgMatchInfo
{
    uint32_t dwSize = sizeof(AlgMatchInfo);
    AlgMatchType emMatchType;
    char szInfo[4096];
};
void Fields(Io& io, AlgMatchInfo& r);

// ---- capabilities ----

struct AnalyseRuleCapacity
{
    AnalyseClassType emClass;
    int32_t nTypeNum;
    AnalyseRuleType emTypes[32];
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

inline constexpr const char* kAnalysePartitionTypes[] = {"", "Partition", "File", "KTOP"};
using AnalysePartitionType = Named<kAnalysePartitionTypes>;

inline constexpr const char* kAnalyseFileSystemTypes[] = {"", "ext4", "squashfs", "ubifs"};
using AnalyseFileSystemType = Named<kAnalyseFileSystemTypes>;

struct AnalyseStoragePartition
{
    AnalysePartitionType emType;
    uint32_t nAddr;
    uint32_t nSize;
    AnalyseFileSystemType emFstype;
    uint32_t nBlock;
};
void Fields(Io& io, AnalyseStoragePartition& r);

struct AnalyseBuildInfo
{
    char szSvnAddr[512];
    uint32_t nSvnRevision;
    char szPackName[128];
};
void Fields(Io& io, AnalyseBuildInfo& r);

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
    AnalyseCapsName emCapsName = AnalyseCapsName("Algorithm");
};
bool Fields(Io& io, AnalyseCapsQuery& r);  // false: no such name

struct AnalyseCaps  // an answer fills what it was asked for
{
    uint32_t dwSize = sizeof(AnalyseCaps);
    int32_t nSceneNum;
    AnalyseClassType emScenes[32];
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
    AnalyseBuildInfo stuBuildInfo;
    AISolutionList stuSolutions;
};
void Fields(Io& io, AnalyseCaps& r);

// ---- room for further analysis ----

struct AnalyseCapacity
{
    AnalyseClassType emClass;
    uint32_t nNumber;
};
void Fields(Io& io, AnalyseCapacity& r);
using AnalyseRemainCapacity = AnalyseCapacity;
using AnalyseTotalCapacity = AnalyseCapacity;

struct AnalyseSignedCapacity
{
    AnalyseClassType emClass;
    int32_t nNumber;
};
void Fields(Io& io, AnalyseSignedCapacity& r);

struct AnalyseFeatureMatchInfo
{
    AnalyseClassType emClass;
    int32_t nRepositoryTypeNum;
    RepositoryType nRepositoryTypes[16];
    uint32_t nComparePerSecond;
    uint32_t nFeatureCapacity;
    uint32_t nFreeFeatureCapacity;
};
void Fields(Io& io, AnalyseFeatureMatchInfo& r);

struct AnalyseCapacities
{
    int32_t nTotalCapacityNum;
    AnalyseTotalCapacity stuTotalCapacity[32];
    int32_t nRemainPictureCapacityNum;
    AnalyseRemainCapacity stuRemainPictureCapacity[32];
    int32_t nTotalPictureCapacityNum;
    AnalyseTotalCapacity stuTotalPictureCapacity[32];
    int32_t nFeatureMatchNum;
    AnalyseFeatureMatchInfo stuFeatureMatch[32];
};

struct AnalyseCapacityInfo : AnalyseCapacities
{
    int32_t nRemainCapacityNum;
    AnalyseSignedCapacity stuRemainCapacity[32];
};
bool Fields(Io& io, AnalyseCapacityInfo& r);  // false: the remaining capacity is no list
inline constexpr auto ReadAnalyseCapacity = &ParseRecord<AnalyseCapacityInfo>;

struct AnalyseRemainResourceInfo : AnalyseCapacities
{
    int32_t nRemainCapacityNum;
    AnalyseRemainCapacity stuRemainCapacity[32];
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
};
void Fields(Io& io, IntelliChannelState& r);

struct IntelliChannelStateEx : IntelliChannelState
{
    std::vector<IntelliInfoEntry> closedInfos;
};
void Fields(Io& io, IntelliChannelStateEx& r);

struct IntelliChannelStateResult
{
    uint32_t dwSize = sizeof(IntelliChannelStateResult);
    std::vector<IntelliChannelStateEx> states;
};
void Fields(Io& io, IntelliChannelStateResult& r);

// Notifications tell nState and not bEnable. To switch analysis on or off, fill a new record.
struct IntelliEnableInfo
{
    int32_t nChannel;
    BOOL bEnable;
    AnalyseClassType emClass;
    int32_t nState;  // one above the device's number; only read, like the next
    int32_t nEnableRuleNum;
    Original original;
};
void Fields(Io& io, IntelliEnableInfo& r);

struct IntelliEnableInfoList
{
    uint32_t dwSize = sizeof(IntelliEnableInfoList);
    int32_t nInfoNum;
    IntelliEnableInfo stuInfos[1024];
    Original original;
};
void Fields(Io& io, IntelliEnableInfoList& r);
using IntelliEnableInfoNotify = IntelliEnableInfoList;

struct IntelliEnableErrorList
{
    uint32_t dwSize = sizeof(IntelliEnableErrorList);
    int32_t nErrorNum;
    int32_t nErrorCodes[1024];  // one above the device's number; 0: none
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

using CReqAttachIntelliState =
    Attach<"intelli.attachState", "client.notifyState", IntelliStateInfo, None, Proc::None, TakesSid>;
using CReqDetachIntelliState = Detach<"intelli.detachState">;
using CAttachIntelliEnableInfo = Attach<"intelli.attachEnableInfo", "client.notifyEnableInfo", IntelliEnableInfoNotify,
                                        None, Proc::None, TakesSid, SignedSid, NotifyFlag>;
using CDetachIntelliEnableInfo = Detach<"intelli.detachEnableInfo", Answer::Any, SignedSid>;
using CReqAttachAISolutionList =
    Attach<"intelli.attachAISolutionList", "client.notifyAISolutionList", AISolutionList, None, Proc::None, TakesSid>;
using CReqDetachAISolutionList = Detach<"intelli.detachAISolutionList">;
using CReqAttachRemainAnalyseResource = Attach<"intelli.attachResource", "client.notifyIntelliResource",
                                               AnalyseRemainResourceInfo, None, Proc::None, TakesSid>;
using CReqDetachRemainAnalyseResource = Detach<"intelli.detachResource">;

}  // namespace kt::analysis
