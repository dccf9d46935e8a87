#include "ktprotocolstack/analysis/AnalyseTask.h"

#include "Utils/Log.h"

#include "ktprotocolstack/base/RuleType.h"

#include "ktprotocolstack/rules/RuleConfig.h"

namespace kt::analysis {

static void Rule(Io& io, AnalyseRule& r)
{
    io("Class", r.emClass)("Type", NewRuleType{r.emType});
    if (!io.reads) rules::WriteRuleConfig(io.Out()["Config"], uint32_t(r.emType), r.pConfig);
}

void Fields(Io& io, AnalyseRuleInfo& r)
{
    Rule(io, r);
    io("ObjectTypes", List{r.nObjectTypeNum, r.emObjectTypes});
    io("Name", r.szName)("Enable", r.bEnable);
}

void Fields(Io& io, AnalyseRuleList& r)
{
    Convert(io, List{r.nRuleNum, r.stuRules, NullWhenEmpty});
}

void Fields(Io& io, AnalyseRuleUpdateInfo& r)
{
    Rule(io, r);
    io("ObjectTypes", List{r.nObjectTypeNum, r.szObjectTypes, NegativeIsNone});
}

void Fields(Io& io, AnalyseLane& r)
{
    io("Enable", r.nEnable)("Number", r.nNumber);
    io("LeftLine", List{r.stuLeftLine.nPointNum, r.stuLeftLine.stuPoints, NegativeIsNone});
    io("LeftLineType", r.stuLeftLine.emType);
    io("RightLine", List{r.stuRightLine.nPointNum, r.stuRightLine.stuPoints, NegativeIsNone});
    io("RightLineType", r.stuRightLine.emType);
}

void Fields(Io& io, AnalyseStaff& r)
{
    io("Type", r.emType)("Start", r.stuStart)("End", r.stuEnd)("Length", r.fLength);
}

void Fields(Io& io, AnalyseCalibrateArea& r)
{
    io("Area", List{r.nPointNum, r.stuPoints, NegativeIsNone})("Staffs", List{r.nStaffNum, r.stuStaffs});
}

void Fields(Io& io, AnalyseObjectArea& r)
{
    io("Area", List{r.nPointNum, r.stuPoints}).IfSet("Type", r.emType);
}

void Fields(Io& io, AnalyseTaskGlobal& r)
{
    if (!io.reads) io.Out();  // sent also when empty
    io("Lanes", List{r.nLaneNum, r.stuLanes});
    io("CalibrateArea", List{r.nCalibrateAreaNum, r.stuCalibrateAreas, OnlyWritten});
    io("ObjectArea", r.objectAreas);
}

void Fields(Io& io, AnalyseTaskModule& r)
{
    io("SizeFilter", r.stuSizeFilter)("ExcludeRegion", r.stuExcludeRegions);
}

static void Server(Io& io, AnalyseServer& r)
{
    io("IP", r.szAddress)("Port", r.nPort)("UserName", r.szUserName)("Password", r.szPassword);
}

void Fields(Io& io, AnalyseStreamSource& r)
{
    Server(io, r);
    io("Protocol", r.emProtocol)("Path", r.szPath);
    io("Channel", r.nChannel)("Subtype", r.nSubtype);
}

void Fields(Io& io, AnalyseRemoteStreamSource& r)
{
    Fields(io, static_cast<AnalyseStreamSource&>(r));
    io("ChannelId", r.szChannelID);
}

void Fields(Io& io, AnalyseRemoteVideoFileSource& r)
{
    Server(io, r);
    io("Protocol", rules::FirstNames(r.emProtocol, AnalyseFileProtocol("BSCP") + 1))("Path", r.szPath);
    io("FileID", r.szFileID);
    io("VideoAnalysisProcess", r.nVideoAnalysisProcess)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
    io("Channel", r.nChannel)("Subtype", r.nSubtype);
}

void Fields(Io& io, AnalysePictureFile& r)
{
    if (io.reads || r.szPath[0] || r.szFileID[0]) io("Path", r.szPath)("FileID", r.szFileID);
}

void Fields(Io& io, AnalyseRemotePictureFileSource& r)
{
    Server(io, r);
    static constexpr NamedNumber kKnown[] = {{"RabbitMq", 2}, {"HTTP", 3}, {"ActiveMq", 9}};
    int32_t all = int32_t(std::size(r.stuFiles));
    io("Protocol", Names{r.emProtocol, kKnown})("Files", List{all, r.stuFiles, OnlyWritten});
}

void Fields(Io& io, AnalyseOfflineVideoFileSource& r)
{
    Server(io, r);
    io("Protocol", rules::FirstNames(r.emProtocol, AnalyseFileProtocol("RTSP") + 1))("Path", r.szPath);
    io("FileID", r.szFileID);
    io("VideoAnalysisProcess", r.nVideoAnalysisProcess)("FileSize", r.nFileSize)("isReportPTS", r.bReportPTS);
}

void Fields(Io& io, AnalyseLocalStreamSource& r)
{
    io("Channel", r.nChannel)("Subtype", r.nSubtype);
}

// Where a task takes its pictures from, and what it looks for in them.
template <class Task>
static void Source(Io& io, Task& r)
{
    if (!io.reads) io.Out()["SourceType"] = Task::kSource;
    if constexpr (requires { r.stuSource; }) io(Task::kSource, r.stuSource);
    if constexpr (requires { r.stuRules; }) io("Rules", r.stuRules);
}

template <class Task>
static void Start(Io& io, Task& r)
{
    Source(io, r);
    BOOL atOnce = r.nStartRule == 0;
    io("IsStart", atOnce)("TaskUserData", r.szTaskUserData);
    if (io.reads) r.nStartRule = !atOnce;
}

template <class Task>
static Io WholeTask(Io& params, Task& r)
{
    Io io = params.At("Task");
    Start(io, r);
    if constexpr (requires { r.stuGlobal; }) io("Global", r.stuGlobal)("Module", r.stuModule);
    if constexpr (requires { r.nRepeat; }) io("IsRepeat", r.nRepeat);
    return io;
}

void Fields(Io& io, AnalyseRemoteStreamTask& r)
{
    WholeTask(io, r);
}

void Fields(Io& io, AnalysePushPictureTask& r)
{
    WholeTask(io, r);
}

void Fields(Io& io, AnalyseRemoteVideoFileTask& r)
{
    Io task = WholeTask(io, r);
    if (r.stuSource.emProtocol.Is("RabbitMq")) task("MQConfig", r.szMQConfig);
}

void Fields(Io& io, AnalyseRemotePictureFileTask& r)
{
    Io task = WholeTask(io, r);
    const AnalyseFileProtocol protocol = r.stuSource.emProtocol;
    if (protocol.Is("RabbitMq") || protocol.Is("ActiveMq")) task("MQConfig", r.szMQConfig);
}

void Fields(Io& io, AnalyseOfflineVideoFileTask& r)
{
    WholeTask(io, r);
}

void Fields(Io& io, AnalysePushPictureByRuleTask& r)
{
    WholeTask(io, r);
}

void Fields(Io& io, AnalyseLocalStreamTask& r)
{
    WholeTask(io, r);
}

bool WriteAnalyseTaskById(const AnalyseTaskByIdInput& stuIn, Value& params)
{
    if (!stuIn.pSourceData) return LOG_FAIL(false, "Invalid param, stuIn.pSourceData is NULL.");
    Io io = Io::Writer(params["Task"]);
    io("TaskID", uint32_t(stuIn.nTaskID));
    switch (stuIn.emDataSourceType) {
        case AnalyseSourceType("RemoteStream"):
            return Start(io, *static_cast<AnalyseRemoteStreamTask*>(stuIn.pSourceData)), true;
        case AnalyseSourceType("PushPictureFile"):
            return Start(io, *static_cast<AnalysePushPictureTask*>(stuIn.pSourceData)), true;
        case AnalyseSourceType("LocalStream"):
            return Start(io, *static_cast<AnalyseLocalStreamTask*>(stuIn.pSourceData)), true;
    }
    return LOG_FAIL(false, "Unsupport emDataSourceType:%d.", stuIn.emDataSourceType.value);
}

void Fields(Io& io, AnalyseTaskInfoItem& r)
{
    io("UserData", r.szUserData)("TaskUserData", r.szTaskUserData);
    if (io.reads || (!r.emSourceType.Is("RemoteStream") && !r.emSourceType.Is("LocalStream"))) return;
    if (!r.pSourceData) return LOG_INFO("pSourceData Is nil");
    if (r.emSourceType.Is("RemoteStream"))
        Source(io, *static_cast<AnalyseRemoteStreamTask*>(r.pSourceData));
    else
        Source(io, *static_cast<AnalyseLocalStreamTask*>(r.pSourceData));
}

void Fields(Io& io, AnalyseTaskInfoList& r)
{
    io.At("Task")("Interval", r.nInterval)("LoopCount", r.nLoopCount)("InfoList", r.items);
}

void Fields(Io& io, AnalyseTaskInfoListById& r)
{
    io("TaskID", r.nTaskID);
    Fields(io, static_cast<AnalyseTaskInfoList&>(r));
}

void Fields(Io& io, AnalyseTaskId& r)
{
    if (io.reads)
        io("TaskID", Signed{r.nTaskID});
    else
        io("TaskID", r.nTaskID);
}

static void TaskChannel(Io& io, AnalyseTaskChannel& r)
{
    io("TaskID", r.nTaskID)("VirtualChannel", r.nVirtualChannel);
}

void Fields(Io& io, AnalyseTaskChannel& r)
{
    TaskChannel(io, r);
    io.IfPresent("Path", r.szPath);
}

bool ReadAnalyseTaskChannel(const Value& params, AnalyseTaskChannel* channel)
{
    if (channel) Read(params, As<&TaskChannel>(*channel));
    return channel != nullptr;
}

void Fields(Io& io, AnalyseTaskClientData& r)
{
    io("TaskID", r.nTaskID).At("Data")("ClientIP", r.szClientIP)("DeviceID", r.szDeviceID);
}

bool Fields(Io& io, AnalyseFeatureGroups& r)
{
    if (!io.reads && (!r.nGroupNum || !r.nSimilarityNum)) return false;
    io("action", r.bAction)("groupID", List{r.nGroupNum, r.szGroupIDs});
    io("similary", List{r.nSimilarityNum, r.bySimilarities});
    return true;
}

void Fields(Io& io, AnalyseTaskEnable& r)
{
    io("Enable", r.bEnable)("TaskId", r.nTaskID);  // not "TaskID"
}

bool WriteAnalyseTaskSourceType(AnalyseSourceType type, Value& params)
{
    Write(params["TaskInfo"]["SourceType"], type);
    return true;
}

}  // namespace kt::analysis
