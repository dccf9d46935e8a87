// Tasks of analysis: where a task takes its pictures from, the scene that it sees and the rules that it follows.
#pragma once

#include <vector>

#include "ktprotocolstack/analysis/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::analysis {

inline constexpr const char* kAnalyseSourceTypes[] = {"",
                                                      "RemoteStream",
                                                      "PushPictureFile",
                                                      "RemoteVideoFile",
                                                      "RemotePictureFile",
                                                      "OffLineVideoFile",
                                                      "PushPictureFileByRule",
                                                      "LocalStream",
                                                      "AllSourceType"};
using AnalyseSourceType = Named<kAnalyseSourceTypes>;
inline constexpr const char* kAnalyseStreamProtocols[] = {"",      "Private", "Kelto3",    "RTSP",
                                                          "Onvif", "GB28181", "HIKVISION", "BSCP"};
using AnalyseStreamProtocol = Named<kAnalyseStreamProtocols>;

// ---- rules ----

struct AnalyseRule
{
    AnalyseClassType emClass;
    AnalyseRuleType emType;
    const void* pConfig;  // a record of this type, allocated by the caller, or null: see rules/RuleConfig.h
};

using AnalyseObjectType = DetectedObject;

struct AnalyseRuleInfo : AnalyseRule
{
    int32_t nObjectTypeNum;
    AnalyseObjectType emObjectTypes[16];
    char szName[128];
    rules::Given<BOOL> bEnable;
};
void Fields(Io& io, AnalyseRuleInfo& r);

struct AnalyseRuleList  // null without rules
{
    int32_t nRuleNum;
    AnalyseRuleInfo stuRules[32];
};
void Fields(Io& io, AnalyseRuleList& r);

struct AnalyseRuleUpdateInfo : AnalyseRule
{
    int32_t nObjectTypeNum;
    char szObjectTypes[16][16];
};
void Fields(Io& io, AnalyseRuleUpdateInfo& r);

// ---- scenes ----

inline constexpr const char* kAnalyseLineTypes[] = {"",       "WhiteSolid",        "WhiteDotted",
                                                    "Yellow", "UpSolidDownDotted", "UpDottedDownSolid"};
using AnalyseLineType = Named<kAnalyseLineTypes>;

struct AnalyseLaneLine
{
    int32_t nPointNum;
    ShortPoint stuPoints[20];
    AnalyseLineType emType;
};

struct AnalyseLane
{
    int32_t nEnable;
    int32_t nNumber;
    AnalyseLaneLine stuLeftLine;
    AnalyseLaneLine stuRightLine;
};
void Fields(Io& io, AnalyseLane& r);

inline constexpr const char* kAnalyseStaffTypes[] = {"", "Horizontal", "Vertical", "Any", "Cross"};
using AnalyseStaffType = Named<kAnalyseStaffTypes>;

struct AnalyseStaff
{
    ShortPoint stuStart;
    ShortPoint stuEnd;
    float fLength;
    AnalyseStaffType emType;
};
void Fields(Io& io, AnalyseStaff& r);

struct AnalyseCalibrateArea
{
    int32_t nStaffNum;
    AnalyseStaff stuStaffs[32];
    int32_t nPointNum;
    ShortPoint stuPoints[20];
};
void Fields(Io& io, AnalyseCalibrateArea& r);

inline constexpr const char* kAnalyseObjectAreaTypes[] = {"", "SignalLight", "LEDScreen"};
using AnalyseObjectAreaType = Named<kAnalyseObjectAreaTypes>;

struct AnalyseObjectArea
{
    int32_t nPointNum;
    UIntPair stuPoints[20];
    AnalyseObjectAreaType emType;
};
void Fields(Io& io, AnalyseObjectArea& r);

struct AnalyseTaskGlobal
{
    int32_t nLaneNum;
    AnalyseLane stuLanes[8];
    int32_t nCalibrateAreaNum;
    AnalyseCalibrateArea stuCalibrateAreas[32];
    std::vector<AnalyseObjectArea> objectAreas;
};
void Fields(Io& io, AnalyseTaskGlobal& r);

struct AnalyseTaskModule
{
    rules::RuleSizeFilter stuSizeFilter;
    rules::RuleExcludeRegions stuExcludeRegions;
};
void Fields(Io& io, AnalyseTaskModule& r);

// ---- sources ----

struct AnalyseServer
{
    char szAddress[64];
    uint32_t nPort;
    char szUserName[64];
    char szPassword[64];
};

struct AnalyseStreamSource : AnalyseServer
{
    AnalyseStreamProtocol emProtocol;
    char szPath[256];
    int32_t nChannel;
    uint32_t nSubtype;
};
void Fields(Io& io, AnalyseStreamSource& r);

struct AnalyseRemoteStreamSource : AnalyseStreamSource
{
    char szChannelID[64];
};
void Fields(Io& io, AnalyseRemoteStreamSource& r);

// Each kind of source has only some of them; for another "" is sent.
inline constexpr const char* kAnalyseFileProtocols[] = {"",      "RTSP",    "RabbitMq",  "HTTP", "Private",
                                                        "Onvif", "GB28181", "HIKVISION", "BSCP", "ActiveMq"};
using AnalyseFileProtocol = Named<kAnalyseFileProtocols>;

struct AnalyseRemoteVideoFileSource : AnalyseServer
{
    AnalyseFileProtocol emProtocol;  // all but "ActiveMq"
    char szPath[256];
    char szFileID[128];
    uint32_t nVideoAnalysisProcess;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nChannel;
    uint32_t nSubtype;
};
void Fields(Io& io, AnalyseRemoteVideoFileSource& r);

struct AnalysePictureFile
{
    char szFileID[128];
    char szPath[772];
};
void Fields(Io& io, AnalysePictureFile& r);

struct AnalyseRemotePictureFileSource : AnalyseServer
{
    AnalyseFileProtocol emProtocol;   // "RabbitMq", "HTTP" or "ActiveMq"
    AnalysePictureFile stuFiles[32];  // those with a path or an id
};
void Fields(Io& io, AnalyseRemotePictureFileSource& r);

struct AnalyseOfflineVideoFileSource : AnalyseServer
{
    AnalyseFileProtocol emProtocol;  // only "RTSP"
    char szPath[260];
    char szFileID[128];
    uint32_t nVideoAnalysisProcess;
    uint64_t nFileSize;
    BOOL bReportPTS;
};
void Fields(Io& io, AnalyseOfflineVideoFileSource& r);

struct AnalyseLocalStreamSource
{
    int32_t nChannel;
    uint32_t nSubtype;
};
void Fields(Io& io, AnalyseLocalStreamSource& r);

// ---- tasks, one record for each kind of source; each writes the "Task" of a request's parameters ----

struct AnalyseTaskStart
{
    int32_t nStartRule;  // 0: analysis starts at once
    char szTaskUserData[512];
};

struct AnalyseRemoteStreamTask : AnalyseTaskStart
{
    static constexpr const char* kSource = "RemoteStream";
    AnalyseRuleList stuRules;
    AnalyseRemoteStreamSource stuSource;
    AnalyseTaskGlobal stuGlobal;
    AnalyseTaskModule stuModule;
};
void Fields(Io& io, AnalyseRemoteStreamTask& r);

struct AnalysePushPictureTask : AnalyseTaskStart
{
    static constexpr const char* kSource = "PushPictureFile";
    AnalyseRuleList stuRules;
    AnalyseTaskGlobal stuGlobal;
    AnalyseTaskModule stuModule;
};
void Fields(Io& io, AnalysePushPictureTask& r);

struct AnalyseRemoteVideoFileTask : AnalyseTaskStart
{
    static constexpr const char* kSource = "RemoteVideoFile";
    AnalyseRuleList stuRules;
    AnalyseRemoteVideoFileSource stuSource;
    char szMQConfig[4096];  // for "RabbitMq"
    int32_t nRepeat;
};
void Fields(Io& io, AnalyseRemoteVideoFileTask& r);

struct AnalyseRemotePictureFileTask : AnalyseTaskStart
{
    static constexpr const char* kSource = "RemotePictureFile";
    AnalyseRuleList stuRules;
    AnalyseRemotePictureFileSource stuSource;
    char szMQConfig[4096];  // for "RabbitMq" and "ActiveMq"
    int32_t nRepeat;
};
void Fields(Io& io, AnalyseRemotePictureFileTask& r);

struct AnalyseOfflineVideoFileTask : AnalyseTaskStart
{
    static constexpr const char* kSource = "OffLineVideoFile";
    AnalyseRuleList stuRules;
    AnalyseOfflineVideoFileSource stuSource;
    int32_t nRepeat;
};
void Fields(Io& io, AnalyseOfflineVideoFileTask& r);

struct AnalysePushPictureByRuleTask : AnalyseTaskStart  // the rules come with each picture
{
    static constexpr const char* kSource = "PushPictureFileByRule";
};
void Fields(Io& io, AnalysePushPictureByRuleTask& r);

struct AnalyseLocalStreamTask : AnalyseTaskStart
{
    static constexpr const char* kSource = "LocalStream";
    AnalyseRuleList stuRules;
    AnalyseLocalStreamSource stuSource;
    int32_t nRepeat;
    AnalyseTaskGlobal stuGlobal;
    AnalyseTaskModule stuModule;
};
void Fields(Io& io, AnalyseLocalStreamTask& r);

struct AnalyseTaskByIdInput
{
    uint32_t nTaskID;
    AnalyseSourceType emDataSourceType;  // "RemoteStream", "PushPictureFile" or "LocalStream"
    void* pSourceData;                   // the task record of this kind, allocated by the caller
};

struct AnalyseTaskInfoItem
{
    AnalyseSourceType emSourceType;  // "RemoteStream" or "LocalStream"
    void* pSourceData;               // the task record of this kind, allocated by the caller
    char szUserData[64];
    char szTaskUserData[256];
};
void Fields(Io& io, AnalyseTaskInfoItem& r);

struct AnalyseTaskInfoList
{
    int32_t nInterval;
    int32_t nLoopCount;
    std::vector<AnalyseTaskInfoItem> items;
};
void Fields(Io& io, AnalyseTaskInfoList& r);

struct AnalyseTaskInfoListById : AnalyseTaskInfoList
{
    uint32_t nTaskID;
};
void Fields(Io& io, AnalyseTaskInfoListById& r);

// ---- what else the parameters of tasks hold ----

struct AnalyseTaskId
{
    uint32_t nTaskID;
    Original original;
};
void Fields(Io& io, AnalyseTaskId& r);

struct AnalyseTaskChannel
{
    uint32_t nTaskID;
    uint32_t nVirtualChannel;
    char szPath[256];
};
void Fields(Io& io, AnalyseTaskChannel& r);

struct AnalyseTaskClientData
{
    uint32_t nTaskID;
    char szClientIP[128];
    char szDeviceID[128];
};
void Fields(Io& io, AnalyseTaskClientData& r);

struct AnalyseFeatureGroups
{
    BOOL bAction;
    int32_t nGroupNum;
    char szGroupIDs[128][64];
    int32_t nSimilarityNum;
    uint8_t bySimilarities[128];
};
bool Fields(Io& io, AnalyseFeatureGroups& r);  // false: no groups, or no similarities

struct AnalyseTaskEnable
{
    BOOL bEnable;
    int32_t nTaskID;
};
void Fields(Io& io, AnalyseTaskEnable& r);

inline constexpr auto WriteAnalyseRuleList = &PackRecord<AnalyseRuleList>;
inline constexpr auto WriteAnalyseTaskGlobal = &PackRecord<AnalyseTaskGlobal>;
inline constexpr auto WriteAnalyseTaskModule = &PackRecord<AnalyseTaskModule>;

inline constexpr auto WriteAnalyseRemoteStream = &PackRecord<AnalyseRemoteStreamSource>;
inline constexpr auto WriteRemoteVideoFileSource = &PackRecord<AnalyseRemoteVideoFileSource>;
inline constexpr auto WriteRemotePictureFileSource = &PackRecord<AnalyseRemotePictureFileSource>;
inline constexpr auto WriteOfflineVideoFileSource = &PackRecord<AnalyseOfflineVideoFileSource>;
inline constexpr auto WriteLocalStreamSource = &PackRecord<AnalyseLocalStreamSource>;

inline constexpr auto WriteRemoteStreamTask = &PackRecord<AnalyseRemoteStreamTask>;
inline constexpr auto WritePushPictureTask = &PackRecord<AnalysePushPictureTask>;
inline constexpr auto WriteRemoteVideoFileTask = &PackRecord<AnalyseRemoteVideoFileTask>;
inline constexpr auto WriteRemotePictureFileTask = &PackRecord<AnalyseRemotePictureFileTask>;
inline constexpr auto WriteOfflineVideoFileTask = &PackRecord<AnalyseOfflineVideoFileTask>;
inline constexpr auto WritePushPictureByRuleTask = &PackRecord<AnalysePushPictureByRuleTask>;
inline constexpr auto WriteLocalStreamTask = &PackRecord<AnalyseLocalStreamTask>;
inline constexpr auto WriteAnalyseTaskInfoItem = &PackRecord<AnalyseTaskInfoItem>;
inline constexpr auto WriteAnalyseTaskInfoList = &PackRecord<AnalyseTaskInfoList>;
inline constexpr auto WriteAnalyseTaskInfoListById = &PackRecord<AnalyseTaskInfoListById>;
// False without a source, or for one of another kind.
bool WriteAnalyseTaskById(const AnalyseTaskByIdInput& stuIn, Value& params);

bool WriteAnalyseTaskSourceType(AnalyseSourceType type, Value& params);
inline constexpr auto WriteAnalyseTaskId = &PackRecord<AnalyseTaskId>;
inline constexpr auto ReadAnalyseTaskId = &ParseRecord<AnalyseTaskId>;
bool ReadAnalyseTaskChannel(const Value& params, AnalyseTaskChannel* channel);  // does not change the path
inline constexpr auto ReadAnalyseTaskChannelPath = &ParseRecord<AnalyseTaskChannel>;
inline constexpr auto WriteAnalyseTaskClientData = &PackRecord<AnalyseTaskClientData>;
inline constexpr auto WriteAnalyseFeatureGroups = &PackRecord<AnalyseFeatureGroups>;
inline constexpr auto WriteAnalyseTaskEnable = &PackRecord<AnalyseTaskEnable>;

}  // namespace kt::analysis
