// Condenses recordings: what moved at different times appears together, and each object can be searched for.
// What the records point to is allocated by the caller. VideoSynopsisCopies.h copies records between versions.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/servers/OperationRequest.h"

namespace kt::servers {

// ---- files ----

struct SynopsisLocalFile
{
    uint32_t dwSize = sizeof(SynopsisLocalFile);
    char szPath[260];
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint32_t nSize;
};

using SynopsisStreamType = RecordedStream;

struct SynopsisRemoteFile
{
    uint32_t dwSize = sizeof(SynopsisRemoteFile);
    char szAddress[260];
    uint32_t nPort;
    char szUserName[16];
    char szPassword[16];
    uint8_t byProtocolType;  // 2: Kelto2, files by their clusters; 3: Kelto3, files by their paths
    uint8_t byReserved[3];
    char szFilePath[260];
    int32_t nStartCluster;
    int32_t nDriveNo;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nChannel;
    SynopsisStreamType emStreamType;
};

struct SynopsisFileInfo
{
    uint32_t dwSize = sizeof(SynopsisFileInfo);
    BOOL bIsLocal;  // which of the two is used
    SynopsisLocalFile stuLocal;
    SynopsisRemoteFile stuRemote;
};
void Fields(Io& io, SynopsisFileInfo& r);
void PackSynopsisFileList(Value& fileList, const SynopsisFileInfo* files, int32_t count);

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
    uint8_t byReserved[88];
};
void Fields(Io& io, SynopsisCalibrateArea& r);

struct SynopsisGlobalConfig
{
    uint32_t dwSize = sizeof(SynopsisGlobalConfig);
    char szSceneType[16];
    uint32_t dwReserved;
    uint8_t byReserved[320];
    uint32_t nCalibrateAreaNum;
    SynopsisCalibrateArea stuCalibrateAreas[10];
    int32_t nJitter;
    BOOL bDejitter;
    BOOL bCustomSceneType;  // whether the next is sent in place of szSceneType; always when read
    char szCustomSceneType[128];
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
    uint32_t dwSize = sizeof(SynopsisAnalyseModule);
    uint8_t bySensitivity;
    uint8_t byReserved[3];
    int32_t nDetectPointNum;
    ShortPoint stuDetectRegion[16];
    int32_t nExcludeRegionNum;
    SynopsisRegion stuExcludeRegions[10];
};
void Fields(Io& io, SynopsisAnalyseModule& r);

struct SynopsisConditionFilter
{
    uint32_t dwSize = sizeof(SynopsisConditionFilter);
    DateTime stuBeginTime;  // of both only the time of day
    DateTime stuEndTime;
    char szObjectType[16];
    char szCategory[64];
    uint32_t nMainColorNum;
    uint32_t dwMainColors[16];  // red is the highest byte
    uint32_t nLowerBodyColorNum;
    uint32_t dwLowerBodyColors[16];
    int32_t nMinSizeClass;
    int32_t nMaxSizeClass;
    int32_t nMinSpeed;
    int32_t nMaxSpeed;
    BOOL bPartitionLowerUpperBodyColor;  // whether the lower body has colours of its own
    Original original;
};
void Fields(Io& io, SynopsisConditionFilter& r);
void ParseSynopsisClockText(const std::string& text, DateTime* time);  // 08:05:00, also behind a '-'; the date stays

enum class SynopsisOutputType : uint8_t
{
    VideoSummary = 1,
    SynopsisVideo = 2,
    Both = 3
};

using SynopsisResolution = int32_t;  // of GetResolutionType (Utils/NameTables.h)

inline constexpr NamedNumber kSynopsisOutputSubTypes[] = {{"NormalPlayBack", 1}, {"FastSlowPlayBack", 2}};
using SynopsisOutputSubType = Named<kSynopsisOutputSubTypes, 0, ElseNothing>;

struct SynopsisAnalyseRule
{
    static constexpr auto Callers()
    {
        return std::tuple{&SynopsisAnalyseRule::pszDetailRule, &SynopsisAnalyseRule::nDetailRuleLength};
    }

    uint32_t dwSize = sizeof(SynopsisAnalyseRule);
    SynopsisOutputType emOutputType;
    uint8_t byDensity;
    uint8_t byTime;
    uint8_t byReserved[2];
    BOOL bEnableShowTime;
    BOOL bEnableShowBox;
    BOOL bEnableRecordResult;
    uint32_t nFilterNum;
    char* pszDetailRule;         // in JSON; read back as {"params": {"table": rule}}
    uint32_t nDetailRuleLength;  // the room for that
    BOOL bResolution;            // 0: the original one
    SynopsisResolution emResolution;
    BOOL bEnableMaximizeUsedCPU;
    BOOL bEnableSmoothBorder;
    SynopsisOutputSubType emOutputSubType;
    int32_t nExtractFrameRate;
    int32_t nSpeed;
    int32_t nSize;
    int32_t nDirectionSet;  // 1: the next is used
    ShortPoint stuDirection[2];
    SynopsisConditionFilter stuFilters[16];
    Original original;
};
void Fields(Io& io, SynopsisAnalyseRule& r);

inline constexpr auto PackSynopsisGlobal = &WriteRecord<SynopsisGlobalConfig>;
inline constexpr auto PackSynopsisModule = &WriteRecord<SynopsisAnalyseModule>;
inline constexpr auto PackSynopsisRule = &WriteRecord<SynopsisAnalyseRule>;
inline constexpr auto ParseSynopsisRule = &ParseRecord<SynopsisAnalyseRule>;

// ---- tasks ----

struct SynopsisTaskAddParam
{
    uint32_t dwSize = sizeof(SynopsisTaskAddParam);
    SynopsisFileInfo* pstuFiles;
    int32_t nFileNum;
    uint32_t dwReserved;
    SynopsisGlobalConfig stuGlobal;
    SynopsisAnalyseModule stuModule;
    SynopsisAnalyseRule stuRule;
};
void Fields(Io& io, SynopsisTaskAddParam& r);

struct SynopsisPreTaskAddParam
{
    uint32_t dwSize = sizeof(SynopsisPreTaskAddParam);
    SynopsisFileInfo* pstuFiles;
    int32_t nFileNum;
    uint32_t dwReserved;
    char szName[64];
};
void Fields(Io& io, SynopsisPreTaskAddParam& r);

struct SynopsisInfoAddParam
{
    uint32_t dwSize = sizeof(SynopsisInfoAddParam);
    int32_t nTaskID;
    uint32_t dwReserved;
    SynopsisGlobalConfig stuGlobal;
    SynopsisAnalyseModule stuModule;
    SynopsisAnalyseRule stuRule;
};
void Fields(Io& io, SynopsisInfoAddParam& r);

struct SynopsisInfoAddResult
{
    uint32_t dwSize = sizeof(SynopsisInfoAddResult);
    uint32_t nFiltID;
    uint32_t nTime;
};
void Fields(Io& io, SynopsisInfoAddResult& r);

struct SynopsisChannelPreTaskParam
{
    uint32_t dwSize = sizeof(SynopsisChannelPreTaskParam);
    int32_t nChannelNum;
    int32_t nChannels[4];
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, SynopsisChannelPreTaskParam& r);

inline constexpr NamedNumber kSynopsisTaskKinds[] = {{"PreTask", 1}, {"Syno", 2}};
using SynopsisTaskKind = Named<kSynopsisTaskKinds, 0, ElseNothing>;

struct SynopsisTaskRemoveParam
{
    uint32_t dwSize = sizeof(SynopsisTaskRemoveParam);
    uint32_t* pnTaskIDs;
    uint32_t nTaskNum;
    SynopsisTaskKind emType;
    uint32_t dwReserved;
};
bool Fields(Io& io, SynopsisTaskRemoveParam& r);  // false without an id

inline constexpr const char* kSynopsisTaskStates[] = {"", "Succeed", "Failed", "Pre", "Syno"};
using SynopsisTaskState = Named<kSynopsisTaskStates>;

struct SynopsisTaskStateInfo
{
    uint32_t dwSize = sizeof(SynopsisTaskStateInfo);
    int32_t nProgress;
    SynopsisTaskState emState;
};
void Fields(Io& io, SynopsisTaskStateInfo& r);

struct SynopsisTaskIdList
{
    static constexpr auto Callers()
    {
        return std::tuple{&SynopsisTaskIdList::pnTaskIDs, &SynopsisTaskIdList::nTaskNum};
    }

    uint32_t dwSize = sizeof(SynopsisTaskIdList);
    uint32_t* pnTaskIDs;
    uint32_t nTaskNum;  // before an answer: the room
};
void Fields(Io& io, SynopsisTaskIdList& r);

struct SynopsisTaskIdArray
{
    static constexpr auto Callers()
    {
        return std::tuple{&SynopsisTaskIdArray::pnTaskIDs, &SynopsisTaskIdArray::nMaxCount};
    }

    uint32_t dwSize = sizeof(SynopsisTaskIdArray);
    int32_t nMaxCount;
    int32_t nCount;  // in the answer; may be more
    uint32_t* pnTaskIDs;
};
void Fields(Io& io, SynopsisTaskIdArray& r);

struct SynopsisTaskStateParam
{
    uint32_t dwSize = sizeof(SynopsisTaskStateParam);
    uint32_t nTaskID;
};
void Fields(Io& io, SynopsisTaskStateParam& r);

struct SynopsisFilePath
{
    uint32_t dwSize = sizeof(SynopsisFilePath);
    char szPath[260];
};
void Fields(Io& io, SynopsisFilePath& r);

struct SynopsisFileInfoAddParam
{
    uint32_t dwSize = sizeof(SynopsisFileInfoAddParam);
    uint32_t nPathNum;
    SynopsisFilePath* pstuPaths;
};
bool Fields(Io& io, SynopsisFileInfoAddParam& r);  // false: no array

// ---- searches ----

struct SynopsisTaskFindCondition
{
    uint32_t dwSize = sizeof(SynopsisTaskFindCondition);
    uint32_t nTaskID;
};
void Fields(Io& io, SynopsisTaskFindCondition& r);

struct SynopsisTaskInfo
{
    static constexpr auto Callers() { return std::tuple{&SynopsisTaskInfo::stuRule}; }

    uint32_t dwSize = sizeof(SynopsisTaskInfo);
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
    uint8_t byReserved[512];
};
void Fields(Io& io, SynopsisColorSimilar& r);

struct SynopsisObjectFindCondition
{
    uint32_t dwSize = sizeof(SynopsisObjectFindCondition);
    int32_t* pnTaskIDs;
    uint32_t nTaskNum;
    KT_MSG_OBJECT stuObject;  // only its id and its type are used
    int32_t nSpeed;
    int32_t nDirection;
    QX_DateTimeEx stuStartTime;  // each time is sent if its year is not 0, also an end before the start
    QX_DateTimeEx stuEndTime;
    SynopsisColorSimilar stuColorSimilar;
};
void Fields(Io& io, SynopsisObjectFindCondition& r);

struct SynopsisObjectInfo
{
    uint32_t dwSize = sizeof(SynopsisObjectInfo);
    uint32_t nTaskID;
    KT_MSG_OBJECT stuObject;
    EventObjectEx stuObjectEx;  // the same, with more members
    SynopsisFileInfo stuSnapshot;
    uint32_t nSnapshotFileSize;
    uint32_t nDirection;
};
void Fields(Io& io, SynopsisObjectInfo& r);

struct SynopsisFindParam  // each search needs its own condition
{
    uint32_t dwSize = sizeof(SynopsisFindParam);
    uint32_t nCount;
    uint32_t nBeginNumber;
    SynopsisTaskFindCondition* pstuTaskCondition;
    SynopsisObjectFindCondition* pstuObjectCondition;
    uint32_t dwReserved[2];
};

struct SynopsisFindResult  // each search fills its own array, when there is one
{
    uint32_t dwSize = sizeof(SynopsisFindResult);
    uint32_t nTotalCount;
    uint32_t nFound;     // as the device says
    uint32_t nRetCount;  // how many were filled; the next page begins behind them
    uint32_t nMaxCount;
    SynopsisTaskInfo* pstuTasks;
    SynopsisObjectInfo* pstuObjects;
    void* pReserved;
};

struct SynopsisHistoryFindParam
{
    uint32_t dwSize = sizeof(SynopsisHistoryFindParam);
    int32_t nChannelNum;
    int32_t* pnChannels;
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, SynopsisHistoryFindParam& r);

struct SynopsisHistoryFindResult
{
    uint32_t dwSize = sizeof(SynopsisHistoryFindResult);
    int32_t nToken;
    int32_t nTotalCount;
};
void Fields(Io& io, SynopsisHistoryFindResult& r);

struct SynopsisHistoryDoFindParam
{
    uint32_t dwSize = sizeof(SynopsisHistoryDoFindParam);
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
    uint8_t byReserved[976];
};
void Fields(Io& io, SynopsisHistoryFile& r);

struct SynopsisHistoryFileList
{
    static constexpr auto Callers()
    {
        return std::tuple{&SynopsisHistoryFileList::pstuFiles, &SynopsisHistoryFileList::nMaxCount};
    }

    uint32_t dwSize = sizeof(SynopsisHistoryFileList);
    int32_t nMaxCount;
    int32_t nCount;  // in the answer; may be more
    SynopsisHistoryFile* pstuFiles;
};
void Fields(Io& io, SynopsisHistoryFileList& r);

struct SynopsisHistoryStopParam
{
    uint32_t dwSize = sizeof(SynopsisHistoryStopParam);
    int32_t nToken;
};
void Fields(Io& io, SynopsisHistoryStopParam& r);

// ---- notifications ----

struct SynopsisObjectNotify
{
    uint32_t dwSize = sizeof(SynopsisObjectNotify);
    uint32_t nTaskID;
    EventObjectEx stuObject;
};
void Fields(Io& io, SynopsisObjectNotify& r);

struct SynopsisSourceState
{
    uint32_t dwSize = sizeof(SynopsisSourceState);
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

// Deserialize gives 0 for an answer that does not say true. The object is large.
class CReqVideoSynopsis : public COperationRequest
{
public:
    enum Operation : uint32_t  // for requestType, with the records that they send or fill
    {
        ObjectNotice = 0xF002,  // fills objectNotify
        SourceNotice = 0xF004,  // fills sources
        Add = 0xF006,           // SynopsisTaskAddParam
        AddAnswer = 0xF007,     // SynopsisTaskIdList
        Pause = 0xF008,         // SynopsisTaskIdList, with at least one id
        PauseAnswer = 0xF009,
        Resume = 0xF00A,  // SynopsisTaskIdList, likewise
        ResumeAnswer = 0xF00B,
        Remove = 0xF00C,  // SynopsisTaskRemoveParam
        RemoveAnswer = 0xF00D,
        FindTasks = 0xF00E,          // SynopsisFindParam
        FindTasksAnswer = 0xF00F,    // SynopsisFindResult
        FindObjects = 0xF010,        // SynopsisFindParam
        FindObjectsAnswer = 0xF011,  // SynopsisFindResult
        AddFileInfo = 0xF020,        // SynopsisFileInfoAddParam
        AddFileInfoAnswer = 0xF021,
        AddPreTask = 0xF022,                 // SynopsisPreTaskAddParam
        AddPreTaskAnswer = 0xF023,           // SynopsisTaskIdList
        AddSynoInfo = 0xF024,                // SynopsisInfoAddParam
        AddSynoInfoAnswer = 0xF025,          // SynopsisInfoAddResult
        AddPreTaskByChannel = 0xF026,        // SynopsisChannelPreTaskParam
        AddPreTaskByChannelAnswer = 0xF027,  // SynopsisTaskIdArray
        GetState = 0xF028,                   // SynopsisTaskStateParam
        GetStateAnswer = 0xF029,             // SynopsisTaskStateInfo
        StartFindHistory = 0xF02A,           // SynopsisHistoryFindParam
        StartFindHistoryAnswer = 0xF02B,     // SynopsisHistoryFindResult
        DoFindHistory = 0xF02C,              // SynopsisHistoryDoFindParam
        DoFindHistoryAnswer = 0xF02D,        // SynopsisHistoryFileList
        StopFindHistory = 0xF02E,            // SynopsisHistoryStopParam
        StopFindHistoryAnswer = 0xF030,
    };

    CReqVideoSynopsis() : COperationRequest(false) {}

    SynopsisObjectNotify objectNotify{};
    // Each at its place in the notification. Those that are null stay as they were, and what is not told of the same
    // task.
    SynopsisSourceState sources[64]{};
    int32_t sourceCount = 0;  // how many were not null

protected:
    bool PackOperation(Io& params, const char*& method) override;
    int OnPacket(const char* text, int length) override;

private:
    struct Row;
    static const Row kRows[];

    void ReadNotice(const Value& params);
};

}  // namespace kt::servers
