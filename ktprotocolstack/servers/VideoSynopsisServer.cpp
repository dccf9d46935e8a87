#include "ktprotocolstack/servers/VideoSynopsisServer.h"

#include <cstdio>

#include "Utils/NameTables.h"

namespace kt::servers {

// Some texts of devices are cut shorter than their fields.
template <size_t N>
static Buffer Cut(const Io& io, char (&text)[N], size_t most)
{
    return {text, int64_t(io.reads ? most + 1 : N)};
}

void Fields(Io& io, SynopsisFileInfo& r)
{
    static constexpr NamedNumber kTypes[] = {{"Remote", 0}, {"Local", 1}};
    static constexpr NamedNumber kProtocols[] = {{"Kelto2", 2}, {"Kelto3", 3}};         // in any letter case when read
    static constexpr NamedNumber kProtocolsOutside[] = {{"KelTo2", 2}, {"KelTo3", 3}};  // devices want both forms
    io("Type", Names{r.bIsLocal, kTypes, 0, ElseKeep});
    if (io.reads || r.bIsLocal) io.IfPresent("LocalFilePath", r.stuLocal.szPath);
    if (io.reads) io("StartTime", r.stuLocal.stuStartTime)("EndTime", r.stuLocal.stuEndTime)("Size", r.stuLocal.nSize);
    if (r.bIsLocal) return;

    SynopsisRemoteFile& remote = r.stuRemote;
    Io file = io.At("RemoteFile");
    Io device = file.At("Device");
    device("Address", Cut(io, remote.szAddress, 96))("Port", remote.nPort)("UserName", remote.szUserName);
    device("Password", remote.szPassword);
    device("ProtocolType", Names{remote.byProtocolType, kProtocols, 0, NoCase | ElseKeep | ElseNothing});
    if (io.reads) return;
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
    scene("Type", r.szSceneType)("Jitter", r.nJitter)("Dejitter", OneOrZero{r.bDejitter});
    scene("CalibrateArea", List{r.nCalibrateAreaNum, r.stuCalibrateAreas});
}

void Fields(Io& io, SynopsisRegion& r)
{
    Convert(io, List{r.nPointNum, r.stuPoints, NegativeIsNone});
}

void Fields(Io& io, SynopsisAnalyseModule& r)
{
    io("Sensitivity", r.bySensitivity)("DetectRegion", List{r.nDetectPointNum, r.stuDetectRegion, NegativeIsNone});
    io("ExcludeRegion", List{r.nExcludeRegionNum, r.stuExcludeRegions, NegativeIsNone});
}

// Found tasks may have a date and '-' before the clock.
static void Clock(Io& io, const char* key, TimeOfDay& time)
{
    if (!io.reads || io.Probing()) return void(io(key, time));
    std::string text = io.In()[key].asString();
    text.erase(0, text.find('-') + 1);
    sscanf(text.c_str(), "%d : %d : %d", &time.nHour, &time.nMinute, &time.nSecond);
}

void Fields(Io& io, SynopsisConditionFilter& r)
{
    Clock(io, "BeginTime", r.stuBeginTime);
    Clock(io, "EndTime", r.stuEndTime);
    io("ObjectType", Cut(io, r.szObjectType, 14))("Category", r.szCategory);
    io("MainColor", List{r.nMainColorNum, r.stuMainColors});
    io("PartitionLowerUpperBodyColor", OneOrZero{r.bPartitionLowerUpperBodyColor});
    if (r.bPartitionLowerUpperBodyColor) io("LowerBodyColor", List{r.nLowerBodyColorNum, r.stuLowerBodyColors});
    io("MinSizeClass", r.nMinSizeClass)("MaxSizeClass", r.nMaxSizeClass);
    io("MinSpeed", r.nMinSpeed)("MaxSpeed", r.nMaxSpeed);
}

void Fields(Io& io, SynopsisAnalyseRule& r)
{
    static constexpr const char* kOutputs[] = {"VideoSummary", "SynopsisVideo"};
    if (!io.reads) io.At("OutputType");  // null when there is none
    io("OutputType", NameBits{r.byOutputType, kOutputs});
    if (io.reads || r.byOutputType == 2 || r.byOutputType == 3) {
        io("OutputSubType", r.emOutputSubType);
        if (io.reads || r.emOutputSubType == 2) io("ExtractFrameRate", r.nExtractFrameRate);
    }
    io("Time", r.byTime)("Density", r.byDensity)("EnableShowTime", r.bEnableShowTime);
    io("EnableShowBox", r.bEnableShowBox)("EnableRecordResult", r.bEnableRecordResult)("Speed", r.nSpeed);
    io("Size", r.nSize)("EnableMaximizeUsedCPU", r.bEnableMaximizeUsedCPU);
    io("EnableSmoothBorder", r.bEnableSmoothBorder)("ConditionFilter", List{r.nFilterNum, r.stuFilters});
    io("DetailRule", r.detailRule);
    if (io.reads) r.bDirection = io.Has("Direction");
    if (r.bDirection) io("Direction", r.stuDirection);
    if (io.reads) {
        const std::string resolution = io.In()["Resolution"].asString();
        r.bResolution = !resolution.empty() && resolution != "Original";
        if (r.bResolution) r.emResolution = GetResolutionType(resolution.c_str());
    } else {
        io.Out()["Resolution"] = r.bResolution ? GetResolutionName(r.emResolution) : "Original";
    }
}

void Fields(Io& io, SynopsisTaskAddParam& r)
{
    io("fileList", r.stuFiles)("videoSynopsisGlobal", r.stuGlobal)("videoSynopsisAnalyseModule", r.stuModule);
    io("videoSynopsisAnalyseRule", r.stuRule);
}

void Fields(Io& io, SynopsisPreTaskAddParam& r)
{
    io("fileList", r.stuFiles).IfSet("Name", r.szName);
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

void Fields(Io& io, SynopsisTaskRemoveParam& r)
{
    io("taskID", r.nTaskIDs)("type", r.emType);
}

void Fields(Io& io, SynopsisTaskStateInfo& r)
{
    io("progress", r.nProgress)("state", r.emState);
}

void Fields(Io& io, SynopsisTaskFindParam& r)
{
    io("beginNumber", r.nBeginNumber)("count", r.nCount).At("condition")("taskID", r.nTaskID);
}

void Fields(Io& io, SynopsisTaskInfo& r)
{
    io("FailedCode", r.szFailedCode)("RecNo", r.nRecNo).IfPresent("CreateTime", Utc{r.stuCreateTime});
    io("LocalFilePath", r.szLocalFilePath)("VideoSourceFilePath", r.stuVideoSource);
    io("SynopsisVideoFilePath", r.stuSynopsisVideo)("CurrentState", Cut(io, r.szCurrentState, 48));
    io("CreateUserID", r.szCreateUserID)("Progress", r.nProgress)("CountOfObjet", r.nCountOfObject)("Name", r.szName);
    io("VideoSynopsisAnalyseModule", r.stuModule)("VideoSynopsisGlobal", r.stuGlobal);
    io("VideoSynopsisAnalyseRule", r.stuRule);
}

void Fields(Io& io, SynopsisColorSimilar& r)
{
    io("Red", r.nRed)("Yellow", r.nYellow)("Green", r.nGreen)("Cyan", r.nCyan);
    io("Blue", r.nBlue)("Purple", r.nPurple)("Black", r.nBlack)("White", r.nWhite);
}

void Fields(Io& io, SynopsisObjectFindParam& r)
{
    const auto isDate = [](const DateTimeMs& time) { return time.nYear && time.nMonth && time.nDay; };
    io("beginNumber", r.nBeginNumber)("count", r.nCount)("taskID", r.nTaskIDs);
    Io condition = io.At("condition");
    condition("ObjectID", r.nObjectID)("ObjectType", r.szObjectType)("Direction", r.nDirection)("Speed", r.nSpeed);
    condition("ColorSimilar", r.stuColorSimilar);
    if (io.reads || (isDate(r.stuStartTime) && isDate(r.stuEndTime) && r.stuStartTime <= r.stuEndTime))
        condition("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
}

void Fields(Io& io, SynopsisObjectInfo& r)
{
    io("taskID", r.nTaskID).IfPresent("object", r.stuObject).IfPresent("object", r.stuObjectEx);
    io.At("object")("SnapShotFileSize", r.nSnapshotFileSize)("Direction", r.nDirection)("SnapShotFilePath",
                                                                                        r.stuSnapshot);
}

void Fields(Io& io, SynopsisHistoryFindParam& r)
{
    io("channel", r.nChannels)("startTime", r.stuStartTime)("endTime", r.stuEndTime);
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
    int32_t disk = r.nDisk * 8 + r.nDiskPart;
    io("Disk", disk)("Channel", r.nChannel)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
    io("Cluster", r.nCluster)("FileLength", r.nFileLength)("FileSize", r.nFileSize)("Locked", r.bLocked);
    io("BeginWrite", r.stuBeginWrite)("EndWrite", r.stuEndWrite);
    if (!io.reads) return;
    r.nDisk = disk >> 3;
    r.nDiskPart = disk & 7;
}

void Fields(Io& io, SynopsisObjectNotify& r)
{
    io("taskID", r.nTaskID)("object", r.stuObject);
}

void Fields(Io& io, SynopsisSourceState& r)
{
    io("taskID", r.nTaskID)("progress", r.nProgress)("progressOfCurrentState", r.nProgressOfCurrentState);
    io("countOfObjet", r.nCountOfObject)("state", r.szState)("FailedCode", r.szFailedCode)("VideoPath", r.szVideoPath);
    io("MaxTime", r.nMaxTime)("MinTime", r.nMinTime)("PicPath", r.szPicPath);
}

void Fields(Io& io, SynopsisSources& r)
{
    io("synopsisSource", AtMost{r.stuSources, UINT32_MAX, OnlyObjects});
}

}  // namespace kt::servers
