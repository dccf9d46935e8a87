#include "ktprotocolstack/servers/VideoSynopsisServer.h"

#include <algorithm>
#include <cstdlib>

#include "Utils/NameTables.h"
#include "Utils/TextFields.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt::servers {

// Devices want both spellings.
static constexpr NamedNumber kProtocols[] = {{"Kelto2", 2}, {"Kelto3", 3}};
static constexpr NamedNumber kProtocolsOutside[] = {{"KelTo2", 2}, {"KelTo3", 3}};

// A caller's array that holds as many as its count says.
template <class Count, class T>
static List<T> All(Count& count, T* array)
{
    return {count, array, count, NegativeIsNone};
}

// Some texts of devices are cut shorter than their fields.
template <size_t N>
static Buffer Cut(const Io& io, char (&text)[N], size_t most)
{
    return {text, int64_t(io.reads ? most + 1 : N)};
}

static void ReadFile(Io& io, SynopsisFileInfo& r)
{
    const std::string type = io.In()["Type"].asString();
    if (type == "Local") {
        r.bIsLocal = 1;
        io.IfPresent("LocalFilePath", r.stuLocal.szPath);
    } else if (type == "Remote") {
        r.bIsLocal = 0;
        SynopsisRemoteFile& remote = r.stuRemote;
        Io file = io.At("RemoteFile");
        Io device = file.At("Device");
        device.IfPresent("Address", Cut(io, remote.szAddress, 96)).IfPresent("UserName", remote.szUserName);
        device.IfPresent("Password", remote.szPassword);
        device.IfPresent("ProtocolType", Names{remote.byProtocolType, kProtocolsOutside, 0, ElseKeep});
    }
}

static void ResultVideo(Io& io, SynopsisFileInfo& r)
{
    Fields(io, r);
    if (io.In()["Type"].asString() != "Local") return;
    io("StartTime", r.stuLocal.stuStartTime)("EndTime", r.stuLocal.stuEndTime).IfPresent("Size", r.stuLocal.nSize);
}

static void Snapshot(Io& io, SynopsisFileInfo& r)
{
    if (io.In()["Type"].asString() == "Local") r.bIsLocal = 1;
    io.IfPresent("LocalFilePath", r.stuLocal.szPath);
}

void Fields(Io& io, SynopsisFileInfo& r)
{
    if (io.reads) return ReadFile(io, r);
    io.Out()["Type"] = r.bIsLocal ? "Local" : "Remote";
    if (r.bIsLocal) return void(io("LocalFilePath", r.stuLocal.szPath));
    SynopsisRemoteFile& remote = r.stuRemote;
    Io file = io.At("RemoteFile");
    Io device = file.At("Device");
    device("Address", remote.szAddress)("Port", remote.nPort)("UserName", remote.szUserName);
    device("Password", remote.szPassword);
    device("ProtocolType", Names{remote.byProtocolType, kProtocols, 0, ElseNothing});
    if (remote.byProtocolType == 2 || remote.byProtocolType == 3)
        io.At("Device")("ProtocolType", Names{remote.byProtocolType, kProtocolsOutside});
    if (remote.byProtocolType == 2) {
        io("StartCluster", remote.nStartCluster)("DriveNo", remote.nDriveNo);
        Io clusters = file.At("Kelto2File");
        clusters("StartCluster", remote.nStartCluster)("DriveNo", remote.nDriveNo)("StartTime", remote.stuStartTime);
        clusters("EndTime", remote.stuEndTime)("Channel", remote.nChannel);
        clusters("StreamType", remote.emStreamType);
    } else if (remote.byProtocolType == 3) {
        io("FilePath", remote.szFilePath);
        file("FilePath", remote.szFilePath);
    }
}

void PackSynopsisFileList(Value& fileList, const SynopsisFileInfo* files, int32_t count)
{
    Write(fileList, All(count, const_cast<SynopsisFileInfo*>(files)));
}

void Fields(Io& io, SynopsisStaff& r)
{
    io("Length", r.fLength)("Start", r.stuStart)("End", r.stuEnd);
    if (io.reads || (r.emType >= 1 && r.emType <= 4))
        io("Type", r.emType);
    else
        io("Type", r.emType.value);
}

void Fields(Io& io, SynopsisCalibrateArea& r)
{
    io("Type", r.emType);
    io("Area", List{r.nPointNum, r.stuPoints, ArrayWhenEmpty | NegativeIsNone});
    io("Staff", List{r.nStaffNum, r.stuStaffs, ArrayWhenEmpty | NegativeIsNone});
}

void Fields(Io& io, SynopsisGlobalConfig& r)
{
    Io scene = io.At("Scene");
    scene.IfPresent("Jitter", r.nJitter).IfPresent("Dejitter", OneOrZero{r.bDejitter});
    if (!scene.Has("Type")) return;
    if (io.reads) r.bCustomSceneType = 1;
    if (io.reads || !r.bCustomSceneType) scene("Type", r.szSceneType);
    if (r.bCustomSceneType) scene("Type", r.szCustomSceneType);
    if (!io.reads) scene("CalibrateArea", List{r.nCalibrateAreaNum, r.stuCalibrateAreas});
}

static void RegionPoint(Io& at, ShortPoint& point)
{
    AnyTuple tuple = TupleOf(point, Longer | Shorter);
    tuple.isUnsigned = at.reads;
    ConvertTuple(at, tuple);
}

void Fields(Io& io, SynopsisRegion& r)
{
    if (io.reads && io.In().size() == 0) return;
    Convert(io, Each(r.nPointNum, r.stuPoints, RegionPoint, NegativeIsNone));
}

void Fields(Io& io, SynopsisAnalyseModule& r)
{
    io.IfPresent("Sensitivity", r.bySensitivity);
    io.IfPresent("DetectRegion", Each(r.nDetectPointNum, r.stuDetectRegion, RegionPoint, NegativeIsNone));
    io.IfPresent("ExcludeRegion", List{r.nExcludeRegionNum, r.stuExcludeRegions, NegativeIsNone | OnlyWritten});
}

void ParseSynopsisClockText(const std::string& text, DateTime* time)
{
    if (!time) return;
    const std::vector<std::string_view> parts = SplitText(std::string_view(text).substr(text.find('-') + 1), ":");
    int32_t* const numbers[] = {&time->nHour, &time->nMinute, &time->nSecond};
    for (size_t i = 0; i < std::size(numbers) && i < parts.size(); ++i)
        *numbers[i] = atoi(std::string(parts[i]).c_str());
}

static void Clock(Io& at, DateTime& time)
{
    if (at.reads) return ParseSynopsisClockText(at.In().asString(), &time);
    Write(at.Out(), TimeOfDay{time.nHour, time.nMinute, time.nSecond});
}

template <uint32_t mask>  // the bits that are used of each number that is read
static void PackedColor(Io& at, uint32_t& color)
{
    if (at.Sample(color, 0, UINT32_MAX)) return;
    if (at.reads) color = 0;
    for (uint32_t i = 0, shift = 24; i < 4; ++i, shift -= 8) {
        uint32_t number = color >> shift & 0xFF;
        Io element = at.Element(i);
        Convert(element, number);
        if (at.reads) color |= (number & mask) << shift;
    }
}

static void Bound(Io& at, int32_t& bound)  // sent signed, read unsigned
{
    at.reads ? Convert(at, Unsigned{bound}) : Convert(at, bound);
}

void Fields(Io& io, SynopsisConditionFilter& r)
{
    io.IfPresent("BeginTime", As<&Clock>(r.stuBeginTime)).IfPresent("EndTime", As<&Clock>(r.stuEndTime));
    io("ObjectType", Cut(io, r.szObjectType, 14))("Category", r.szCategory);
    io.IfPresent("MainColor", Each(r.nMainColorNum, r.dwMainColors, PackedColor<UINT32_MAX>));
    io("PartitionLowerUpperBodyColor", OneOrZero{r.bPartitionLowerUpperBodyColor});
    if (r.bPartitionLowerUpperBodyColor)
        io.IfPresent("LowerBodyColor", Each(r.nLowerBodyColorNum, r.dwLowerBodyColors, PackedColor<0xFF>));
    io("MinSizeClass", As<&Bound>(r.nMinSizeClass))("MaxSizeClass", As<&Bound>(r.nMaxSizeClass));
    io("MinSpeed", As<&Bound>(r.nMinSpeed))("MaxSpeed", As<&Bound>(r.nMaxSpeed));
}

static void ReadRule(const Value& rule, SynopsisAnalyseRule& r)
{
    if (r.pszDetailRule) {
        Value table;
        table["params"]["table"] = rule["DetailRule"];
        Read(Value(table.toCompactString()), Buffer{r.pszDetailRule, r.nDetailRuleLength});
    }
    const Value& outputs = rule["OutputType"];
    const std::string only = outputs.isArray() && outputs.size() == 1 ? outputs[0].asString() : "";
    if (only == "VideoSummary") r.emOutputType = SynopsisOutputType::VideoSummary;
    if (only == "SynopsisVideo") r.emOutputType = SynopsisOutputType::SynopsisVideo;
    if (outputs.size() == 2) r.emOutputType = SynopsisOutputType::Both;
    if (!rule.isMember("Resolution")) return;
    const std::string resolution = rule["Resolution"].asString();
    r.bResolution = resolution != "Original";
    if (r.bResolution) r.emResolution = GetResolutionType(resolution.c_str());
}

static void WriteRule(Io& io, SynopsisAnalyseRule& r)
{
    using enum SynopsisOutputType;
    Value& outputs = io.Out()["OutputType"] = Value();
    if (r.emOutputType == VideoSummary || r.emOutputType == Both) outputs[0] = "VideoSummary";
    if (r.emOutputType == SynopsisVideo || r.emOutputType == Both) {
        outputs[r.emOutputType == Both ? 1 : 0] = "SynopsisVideo";
        io("OutputSubType", r.emOutputSubType);
        if (r.emOutputSubType.Is("FastSlowPlayBack")) io("ExtractFrameRate", r.nExtractFrameRate);
    }
    io("Speed", r.nSpeed)("Size", r.nSize);
    if (r.nDirectionSet == 1) io("Direction", r.stuDirection);
    io.Out()["Resolution"] = r.bResolution ? GetResolutionName(r.emResolution) : "Original";
    Value detail;
    if (!r.pszDetailRule || !*r.pszDetailRule || Reader().parse(r.pszDetailRule, detail, false))
        io.Out()["DetailRule"] = detail;
}

void Fields(Io& io, SynopsisAnalyseRule& r)
{
    io("Time", r.byTime)("Density", r.byDensity)("EnableShowTime", r.bEnableShowTime);
    io("EnableShowBox", r.bEnableShowBox)("EnableRecordResult", r.bEnableRecordResult);
    io("EnableMaximizeUsedCPU", r.bEnableMaximizeUsedCPU)("EnableSmoothBorder", r.bEnableSmoothBorder);
    io.IfPresent("ConditionFilter", List{r.nFilterNum, r.stuFilters});
    io.reads ? ReadRule(io.In(), r) : WriteRule(io, r);
}

void Fields(Io& io, SynopsisTaskAddParam& r)
{
    io("fileList", All(r.nFileNum, r.pstuFiles))("videoSynopsisGlobal", r.stuGlobal);
    io("videoSynopsisAnalyseModule", r.stuModule);
    io("videoSynopsisAnalyseRule", r.stuRule);
}

void Fields(Io& io, SynopsisPreTaskAddParam& r)
{
    io("fileList", All(r.nFileNum, r.pstuFiles)).IfSet("Name", r.szName);
}

void Fields(Io& io, SynopsisInfoAddParam& r)
{
    io("taskID", r.nTaskID)("videoSynopsisGlobal", r.stuGlobal)("videoSynopsisAnalyseModule", r.stuModule);
    io("videoSynopsisAnalyseRule", r.stuRule);
}

void Fields(Io& io, SynopsisInfoAddResult& r)
{
    io("filtID", r.nFiltID)("time", r.nTime);
}

void Fields(Io& io, SynopsisChannelPreTaskParam& r)
{
    io("channel", List{r.nChannelNum, r.nChannels, NegativeIsNone})("startTime", r.stuStartTime);
    io("endTime", r.stuEndTime);
}

bool Fields(Io& io, SynopsisTaskRemoveParam& r)
{
    return io("type", r.emType).Targets("taskID", All(r.nTaskNum, r.pnTaskIDs));
}

void Fields(Io& io, SynopsisTaskStateInfo& r)
{
    io("progress", r.nProgress)("state", r.emState);
}

void Fields(Io& io, SynopsisTaskInfo& r)
{
    io.IfPresent("FailedCode", r.szFailedCode)
        .IfPresent("RecNo", r.nRecNo)
        .IfPresent("CreateTime", Utc{r.stuCreateTime});
    io.IfPresent("LocalFilePath", r.szLocalFilePath)("VideoSourceFilePath", r.stuVideoSource);
    io("SynopsisVideoFilePath", As<&ResultVideo>(r.stuSynopsisVideo))
        .IfPresent("CurrentState", Cut(io, r.szCurrentState, 48));
    io.IfPresent("CreateUserID", r.szCreateUserID).IfPresent("Progress", r.nProgress);
    io.IfPresent("CountOfObjet", r.nCountOfObject).IfPresent("Name", r.szName);
    io("VideoSynopsisAnalyseModule", r.stuModule)("VideoSynopsisGlobal", r.stuGlobal);
    io("VideoSynopsisAnalyseRule", r.stuRule);
}

void Fields(Io& io, SynopsisColorSimilar& r)
{
    io("Red", r.nRed)("Yellow", r.nYellow)("Green", r.nGreen)("Cyan", r.nCyan);
    io("Blue", r.nBlue)("Purple", r.nPurple)("Black", r.nBlack)("White", r.nWhite);
}

void Fields(Io& io, SynopsisObjectFindCondition& r)
{
    io("taskID", All(r.nTaskNum, r.pnTaskIDs));
    Io condition = io.At("condition");
    condition("ObjectID", r.stuObject.nObjectID)("ObjectType", r.stuObject.szObjectType)("Direction", r.nDirection);
    condition("Speed", r.nSpeed)("ColorSimilar", r.stuColorSimilar);
    if (io.reads || r.stuStartTime.nYear != 0) condition("StartTime", TimeText{r.stuStartTime, Milliseconds});
    if (io.reads || r.stuEndTime.nYear != 0) condition("EndTime", TimeText{r.stuEndTime, Milliseconds});
}

void Fields(Io& io, SynopsisObjectInfo& r)
{
    if (io.reads) r.dwSize = sizeof r;
    io.IfPresent("taskID", r.nTaskID).IfPresent("object", r.stuObject).IfPresent("object", r.stuObjectEx);
    Io object = io.At("object");
    object.IfPresent("SnapShotFileSize", r.nSnapshotFileSize).IfPresent("Direction", r.nDirection);
    object("SnapShotFilePath", As<&Snapshot>(r.stuSnapshot));
}

void Fields(Io& io, SynopsisHistoryFindParam& r)
{
    io("channel", All(r.nChannelNum, r.pnChannels))("startTime", r.stuStartTime)("endTime", r.stuEndTime);
}

void Fields(Io& io, SynopsisHistoryFindResult& r)
{
    io("token", r.nToken)("totalCount", r.nTotalCount);
}

void Fields(Io& io, SynopsisHistoryDoFindParam& r)
{
    io("token", r.nToken)("beginNumber", r.nBeginNumber)("count", r.nCount);
}

void Fields(Io& io, SynopsisHistoryFile& r)
{
    int32_t disk = r.nDisk << 3 | r.nDiskPart;
    io("Disk", disk)("Channel", r.nChannel)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
    io("Cluster", r.nCluster)("FileLength", r.nFileLength)("FileSize", r.nFileSize)("Locked", r.bLocked);
    io("BeginWrite", r.stuBeginWrite)("EndWrite", r.stuEndWrite);
    if (!io.reads) return;
    r.nDisk = disk >> 3;
    r.nDiskPart = disk & 7;
}

void Fields(Io& io, SynopsisObjectNotify& r)
{
    io.IfPresent("taskID", r.nTaskID)("object", r.stuObject);
}

void Fields(Io& io, SynopsisSourceState& r)
{
    io.IfPresent("taskID", r.nTaskID).IfPresent("progress", r.nProgress).IfPresent("countOfObjet", r.nCountOfObject);
    io.IfPresent("progressOfCurrentState", r.nProgressOfCurrentState).IfPresent("state", r.szState);
    if (io.Has("FailedCode") || io.In().isMember("FailedCode")) io("FailedCode", r.szFailedCode);
    io.IfPresent("VideoPath", r.szVideoPath)("MaxTime", r.nMaxTime)("MinTime", r.nMinTime)("PicPath", r.szPicPath);
}

void Fields(Io& io, SynopsisTaskIdList& r)
{
    io("taskID", All(r.nTaskNum, r.pnTaskIDs));
}

void Fields(Io& io, SynopsisTaskIdArray& r)
{
    io("taskID", Room{r.pnTaskIDs, r.nMaxCount});
    if (io.reads) r.nCount = int32_t(io.In()["taskID"].size());
}

void Fields(Io& io, SynopsisTaskStateParam& r)
{
    io("taskID", r.nTaskID);
}

void Fields(Io& io, SynopsisFilePath& r)
{
    Convert(io, r.szPath);
}

bool Fields(Io& io, SynopsisFileInfoAddParam& r)
{
    io("Paths", All(r.nPathNum, r.pstuPaths));
    return r.pstuPaths != nullptr;
}

void Fields(Io& io, SynopsisTaskFindCondition& r)
{
    io("taskID", r.nTaskID);
}

void Fields(Io& io, SynopsisHistoryFileList& r)
{
    io("info", Room{r.pstuFiles, r.nMaxCount});
    if (io.reads) r.nCount = int32_t(io.In()["info"].size());
}

void Fields(Io& io, SynopsisHistoryStopParam& r)
{
    io("token", r.nToken);
}

// A task whose id is not stored could never be removed: too little room fails the answer.
static bool WholeIdList(Io& io, SynopsisTaskIdList& r)
{
    if (io.In()["taskID"].size() > (r.pnTaskIDs ? r.nTaskNum : 0)) return false;
    Fields(io, r);
    return true;
}

static bool ChosenTasks(Io& io, SynopsisTaskIdList& r)
{
    return io.Targets("taskID", All(r.nTaskNum, r.pnTaskIDs));
}

static bool TaskSearch(Io& io, SynopsisFindParam& r)
{
    if (!r.pstuTaskCondition) return false;
    io("beginNumber", r.nBeginNumber)("count", r.nCount)("condition", *r.pstuTaskCondition);
    return true;
}

static bool ObjectSearch(Io& io, SynopsisFindParam& r)
{
    if (!r.pstuObjectCondition) return false;
    Fields(io("beginNumber", r.nBeginNumber)("count", r.nCount), *r.pstuObjectCondition);
    return true;
}

static void FoundTasks(Io& io, SynopsisFindResult& r)
{
    io.IfPresent("totalCount", r.nTotalCount)("found", r.nFound);
    io("results", List{r.nRetCount, r.pstuTasks, r.nMaxCount, 0});
}

static void FoundObjects(Io& io, SynopsisFindResult& r)
{
    io.IfPresent("totalCount", r.nTotalCount)("found", r.nFound);
    io("results", List{r.nRetCount, r.pstuObjects, std::min(r.nMaxCount, r.nFound), 0});
}

struct CReqVideoSynopsis::Row
{
    Operation request, answer;
    const char* method;
    Step pack, read;
};

const CReqVideoSynopsis::Row CReqVideoSynopsis::kRows[] = {
    {Add, AddAnswer, "videoSynopsisServer.add", &OwnList<SynopsisTaskAddParam>,
     &ByList<SynopsisTaskIdList, &WholeIdList>},
    {Pause, PauseAnswer, "videoSynopsisServer.pause", &ByList<SynopsisTaskIdList, &ChosenTasks>, &Nothing},
    {Resume, ResumeAnswer, "videoSynopsisServer.resume", &ByList<SynopsisTaskIdList, &ChosenTasks>, &Nothing},
    {Remove, RemoveAnswer, "videoSynopsisServer.remove", &OwnList<SynopsisTaskRemoveParam>, &Nothing},
    {FindTasks, FindTasksAnswer, "videoSynopsisServer.doFindTaskInfo", &ByList<SynopsisFindParam, &TaskSearch>,
     &ByList<SynopsisFindResult, &FoundTasks>},
    {FindObjects, FindObjectsAnswer, "videoSynopsisServer.doFindObjectInfo", &ByList<SynopsisFindParam, &ObjectSearch>,
     &ByList<SynopsisFindResult, &FoundObjects>},
    {AddFileInfo, AddFileInfoAnswer, "storage.addFileInfo", &OwnList<SynopsisFileInfoAddParam>, &Nothing},
    {AddPreTask, AddPreTaskAnswer, "videoSynopsisServer.addPreTask", &OwnList<SynopsisPreTaskAddParam>,
     &OwnList<SynopsisTaskIdList>},
    {AddSynoInfo, AddSynoInfoAnswer, "videoSynopsisServer.addSynoInfo", &OwnList<SynopsisInfoAddParam>,
     &OwnList<SynopsisInfoAddResult>},
    {AddPreTaskByChannel, AddPreTaskByChannelAnswer, "videoSynopsisServer.addPreTaskByChannel",
     &OwnList<SynopsisChannelPreTaskParam>, &OwnList<SynopsisTaskIdArray>},
    {GetState, GetStateAnswer, "videoSynopsisServer.getState", &OwnList<SynopsisTaskStateParam>,
     &OwnList<SynopsisTaskStateInfo>},
    {StartFindHistory, StartFindHistoryAnswer, "videoSynopsisServer.startFindHistory",
     &OwnList<SynopsisHistoryFindParam>, &OwnList<SynopsisHistoryFindResult>},
    {DoFindHistory, DoFindHistoryAnswer, "videoSynopsisServer.doFindHistory", &OwnList<SynopsisHistoryDoFindParam>,
     &OwnList<SynopsisHistoryFileList>},
    {StopFindHistory, StopFindHistoryAnswer, "videoSynopsisServer.stopFindHistory", &OwnList<SynopsisHistoryStopParam>,
     &Nothing},
};

bool CReqVideoSynopsis::PackOperation(Io& params, const char*& method)
{
    const Row* const row = std::ranges::find(kRows, requestType, &Row::request);
    if (row == std::end(kRows)) return true;
    method = row->method;
    return row->pack(params, record);
}

int CReqVideoSynopsis::OnPacket(const char* text, int length)
{
    const Row* const row = std::ranges::find(kRows, requestType, &Row::answer);
    const bool subscribes = requestType == ObjectNotice || requestType == SourceNotice;
    Value root;
    if ((!subscribes && row == std::end(kRows)) || !ReadPacket(text, length, root)) return 0;
    const Value& packet = root;
    notifyFlag = subscribes && packet["result"].isNull();
    if (notifyFlag) {
        ReadNotice(packet["params"]);
        return 1;
    }
    result = packet["result"].asBool();
    Io params = Io::Reader(packet["params"]);
    return subscribes || (result && row->read(params, record));
}

void CReqVideoSynopsis::ReadNotice(const Value& params)
{
    if (requestType == ObjectNotice) {
        SynopsisObjectNotify next{};
        Read(params, next);
        objectNotify = std::move(next);
        return;
    }
    const Value& states = params["synopsisSource"];
    sourceCount = 0;
    for (uint32_t i = 0; states.isArray() && i < states.size() && i < std::size(sources); ++i) {
        if (states[i].isNull()) continue;
        const Value& task = states[i]["taskID"];
        if (!task.isNull() && task.asUInt() != sources[i].nTaskID) Renew(sources[i]);
        Read(states[i], sources[i]);
        ++sourceCount;
    }
}

}  // namespace kt::servers
