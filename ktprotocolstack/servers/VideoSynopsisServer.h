// Condenses recordings: what moved at different times appears together, and each object can be searched for.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Objects.h"

namespace kt::servers {

// ---- files ----

struct SynopsisLocalFile
{
    char szPath[260];
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint32_t nSize;
};

struct SynopsisRemoteFile
{
    char szAddress[260];
    uint32_t nPort;
    char szUserName[16];
    char szPassword[16];
    uint8_t byProtocolType;  // 2: Kelto2, files by their clusters; 3: Kelto3, files by their paths
    char szFilePath[260];
    int32_t nStartCluster;
    int32_t nDriveNo;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nChannel;
    RecordedStream emStreamType;
};

struct SynopsisFileInfo
{
    BOOL bIsLocal;  // which of the two counts
    SynopsisLocalFile stuLocal;
    SynopsisRemoteFile stuRemote;
};
void Fields(Io& io, SynopsisFileInfo& r);

// ---- settings ----

inline constexpr NamedNumber kSynopsisStaffTypes[] = {{"Horizontal", 1}, {"Vertical", 2}, {"Any", 3}, {"Cross", 4}};
using SynopsisStaffType = Named<kSynopsisStaffTypes>;

struct SynopsisStaff  // something of known length in the picture
{
    ShortPoint stuStart;
    ShortPoint stuEnd;
    float fLength;
    SynopsisStaffType emType;
};
void Fields(Io& io, SynopsisStaff& r);

inline constexpr NamedNumber kSynopsisCalibrateAreaTypes[] = {
    {"Ground", 1}, {"Horizontal", 2}, {"Vertical", 3}, {"Any", 4}};
using SynopsisCalibrateAreaType = Named<kSynopsisCalibrateAreaTypes, 0, ElseNothing>;

struct SynopsisCalibrateArea
{
    int32_t nPointNum;
    ShortPoint stuPoints[20];
    int32_t nStaffNum;
    SynopsisStaff stuStaffs[20];
    SynopsisCalibrateAreaType emType;
};
void Fields(Io& io, SynopsisCalibrateArea& r);

struct SynopsisGlobalConfig
{
    char szSceneType[128];
    uint32_t nCalibrateAreaNum;
    SynopsisCalibrateArea stuCalibrateAreas[10];
    int32_t nJitter;
    BOOL bDejitter;
};
void Fields(Io& io, SynopsisGlobalConfig& r);

struct SynopsisRegion
{
    int32_t nPointNum;
    ShortPoint stuPoints[20];
};
void Fields(Io& io, SynopsisRegion& r);

struct SynopsisAnalyseModule
{
    uint8_t bySensitivity;
    int32_t nDetectPointNum;
    ShortPoint stuDetectRegion[16];
    int32_t nExcludeRegionNum;
    SynopsisRegion stuExcludeRegions[10];
};
void Fields(Io& io, SynopsisAnalyseModule& r);

struct SynopsisConditionFilter
{
    TimeOfDay stuBeginTime;
    TimeOfDay stuEndTime;
    char szObjectType[16];
    char szCategory[64];
    uint32_t nMainColorNum;
    Color stuMainColors[16];
    uint32_t nLowerBodyColorNum;
    Color stuLowerBodyColors[16];
    int32_t nMinSizeClass;
    int32_t nMaxSizeClass;
    int32_t nMinSpeed;
    int32_t nMaxSpeed;
    BOOL bPartitionLowerUpperBodyColor;  // whether the lower body has colours of its own
};
void Fields(Io& io, SynopsisConditionFilter& r);

inline constexpr NamedNumber kSubTypes[] = {{"NormalPlayBack", 1}, {"FastSlowPlayBack", 2}};
using SubType = Named<kSubTypes, 0, ElseNothing>;

struct SynopsisAnalyseRule
{
    uint8_t byOutputType;  // 1: a summary, 2: a video, 3: both
    uint8_t byDensity;
    uint8_t byTime;
    BOOL bEnableShowTime;
    BOOL bEnableShowBox;
    BOOL bEnableRecordResult;
    uint32_t nFilterNum;
    SynopsisConditionFilter stuFilters[16];
    Value detailRule;
    BOOL bResolution;      // 0: the original one
    int32_t emResolution;  // of GetResolutionType
    BOOL bEnableMaximizeUsedCPU;
    BOOL bEnableSmoothBorder;
    SubType emOutputSubType;
    int32_t nExtractFrameRate;
    int32_t nSpeed;
    int32_t nSize;
    BOOL bDirection;
    ShortPoint stuDirection[2];
};
void Fields(Io& io, SynopsisAnalyseRule& r);

// ---- tasks ----

struct SynopsisTaskAddParam
{
    std::vector<SynopsisFileInfo> stuFiles;
    SynopsisGlobalConfig stuGlobal;
    SynopsisAnalyseModule stuModule;
    SynopsisAnalyseRule stuRule;
};
void Fields(Io& io, SynopsisTaskAddParam& r);

struct SynopsisPreTaskAddParam
{
    std::vector<SynopsisFileInfo> stuFiles;
    char szName[64];
};
void Fields(Io& io, SynopsisPreTaskAddParam& r);

struct SynopsisInfoAddParam
{
    int32_t nTaskID;
    SynopsisGlobalConfig stuGlobal;
    SynopsisAnalyseModule stuModule;
    SynopsisAnalyseRule stuRule;
};
void Fields(Io& io, SynopsisInfoAddParam& r);

struct SynopsisInfoAddResult
{
    uint32_t nFiltID;
    uint32_t nTime;
};
void Fields(Io& io, SynopsisInfoAddResult& r);

struct SynopsisChannelPreTaskParam
{
    int32_t nChannelNum;
    int32_t nChannels[4];
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, SynopsisChannelPreTaskParam& r);

inline constexpr NamedNumber kSynopsisTaskRemoveTypes[] = {{"PreTask", 1}, {"Syno", 2}};
using SynopsisTaskRemoveType = Named<kSynopsisTaskRemoveTypes, 0, ElseNothing>;

struct SynopsisTaskRemoveParam
{
    std::vector<uint32_t> nTaskIDs;
    SynopsisTaskRemoveType emType;
};
void Fields(Io& io, SynopsisTaskRemoveParam& r);

inline constexpr const char* kSynopsisTaskStates[] = {"", "Succeed", "Failed", "Pre", "Syno"};
using SynopsisTaskState = Named<kSynopsisTaskStates>;

struct SynopsisTaskStateInfo
{
    int32_t nProgress;
    SynopsisTaskState emState;
};
void Fields(Io& io, SynopsisTaskStateInfo& r);

using SynopsisTaskIdList = Member<"taskID", std::vector<uint32_t>>;

// ---- searches ----

struct SynopsisTaskFindParam
{
    uint32_t nBeginNumber;
    uint32_t nCount;
    uint32_t nTaskID;
};
void Fields(Io& io, SynopsisTaskFindParam& r);

struct SynopsisTaskInfo
{
    uint32_t nRecNo;
    SynopsisAnalyseModule stuModule;
    SynopsisAnalyseRule stuRule;
    SynopsisGlobalConfig stuGlobal;
    DateTime stuCreateTime;
    char szCurrentState[64];
    char szCreateUserID[16];
    uint32_t nProgress;
    char szLocalFilePath[260];
    uint32_t nCountOfObject;
    SynopsisFileInfo stuVideoSource;
    SynopsisFileInfo stuSynopsisVideo;
    char szFailedCode[128];
    char szName[64];
};
void Fields(Io& io, SynopsisTaskInfo& r);

struct SynopsisColorSimilar
{
    int32_t nRed, nYellow, nGreen, nCyan, nBlue, nPurple, nBlack, nWhite;
};
void Fields(Io& io, SynopsisColorSimilar& r);

struct SynopsisObjectFindParam
{
    uint32_t nBeginNumber;
    uint32_t nCount;
    std::vector<int32_t> nTaskIDs;
    int32_t nObjectID;
    char szObjectType[128];
    int32_t nSpeed;
    int32_t nDirection;
    DateTimeMs stuStartTime;  // only with an end that is not before it
    DateTimeMs stuEndTime;
    SynopsisColorSimilar stuColorSimilar;
};
void Fields(Io& io, SynopsisObjectFindParam& r);

struct SynopsisObjectInfo
{
    uint32_t nTaskID;
    KT_MSG_OBJECT stuObject;
    EventObjectEx stuObjectEx;  // the same, with more to tell
    SynopsisFileInfo stuSnapshot;
    uint32_t nSnapshotFileSize;
    uint32_t nDirection;
};
void Fields(Io& io, SynopsisObjectInfo& r);

template <class T>
struct SynopsisFindResult
{
    uint32_t nTotalCount;
    uint32_t nFound;
    std::vector<T> stuResults;
};
template <class T>
void Fields(Io& io, SynopsisFindResult<T>& r)
{
    io("totalCount", r.nTotalCount)("found", r.nFound)("results", r.stuResults);
}

struct SynopsisHistoryFindParam
{
    std::vector<int32_t> nChannels;
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, SynopsisHistoryFindParam& r);

struct SynopsisHistoryFindResult
{
    int32_t nToken;
    int32_t nTotalCount;
};
void Fields(Io& io, SynopsisHistoryFindResult& r);

struct SynopsisHistoryDoFindParam
{
    int32_t nToken;
    int32_t nBeginNumber;
    int32_t nCount;
};
void Fields(Io& io, SynopsisHistoryDoFindParam& r);

struct SynopsisHistoryFile
{
    int32_t nChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nDisk;
    int32_t nDiskPart;
    int32_t nCluster;
    int32_t nFileLength;
    int32_t nFileSize;
    BOOL bLocked;
    DateTime stuBeginWrite;
    DateTime stuEndWrite;
};
void Fields(Io& io, SynopsisHistoryFile& r);

using SynopsisHistoryFileList = Member<"info", std::vector<SynopsisHistoryFile>>;

// ---- notifications ----

struct SynopsisObjectNotify
{
    uint32_t nTaskID;
    EventObjectEx stuObject;
};
void Fields(Io& io, SynopsisObjectNotify& r);

struct SynopsisSourceState
{
    uint32_t nTaskID;
    uint32_t nCountOfObject;
    uint32_t nProgress;
    char szState[64];
    uint32_t nProgressOfCurrentState;
    char szFailedCode[128];
    char szPicPath[512];
    int32_t nMaxTime;
    int32_t nMinTime;
    char szVideoPath[512];
};
void Fields(Io& io, SynopsisSourceState& r);

struct SynopsisSources
{
    std::vector<SynopsisSourceState> stuSources;
};
void Fields(Io& io, SynopsisSources& r);

struct CReqVideoSynopsis
{
    template <Literal method, class In, class Out = None>
    using Call = Request<method, In, Out, Answer::Result, ObjectNever>;

    using Add = Call<"videoSynopsisServer.add", SynopsisTaskAddParam, SynopsisTaskIdList>;
    using AddPreTask = Call<"videoSynopsisServer.addPreTask", SynopsisPreTaskAddParam, SynopsisTaskIdList>;
    using AddPreTaskByChannel =
        Call<"videoSynopsisServer.addPreTaskByChannel", SynopsisChannelPreTaskParam, SynopsisTaskIdList>;
    using AddSynoInfo = Call<"videoSynopsisServer.addSynoInfo", SynopsisInfoAddParam, SynopsisInfoAddResult>;
    using Pause = Call<"videoSynopsisServer.pause", SynopsisTaskIdList>;
    using Resume = Call<"videoSynopsisServer.resume", SynopsisTaskIdList>;
    using Remove = Call<"videoSynopsisServer.remove", SynopsisTaskRemoveParam>;
    using GetState = Call<"videoSynopsisServer.getState", Member<"taskID", uint32_t>, SynopsisTaskStateInfo>;
    using AddFileInfo = Call<"storage.addFileInfo", Member<"Paths", std::vector<std::string>>>;
    using FindTasks =
        Call<"videoSynopsisServer.doFindTaskInfo", SynopsisTaskFindParam, SynopsisFindResult<SynopsisTaskInfo>>;
    using FindObjects =
        Call<"videoSynopsisServer.doFindObjectInfo", SynopsisObjectFindParam, SynopsisFindResult<SynopsisObjectInfo>>;
    using StartFindHistory =
        Call<"videoSynopsisServer.startFindHistory", SynopsisHistoryFindParam, SynopsisHistoryFindResult>;
    using DoFindHistory =
        Call<"videoSynopsisServer.doFindHistory", SynopsisHistoryDoFindParam, SynopsisHistoryFileList>;
    using StopFindHistory = Call<"videoSynopsisServer.stopFindHistory", Member<"token", int32_t>>;
    using ObjectFound = Notification<"", SynopsisObjectNotify>;
    using SourceStates = Notification<"", SynopsisSources>;
};

}  // namespace kt::servers
