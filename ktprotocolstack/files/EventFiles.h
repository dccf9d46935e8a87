// Recorded files by the events for which they were recorded.
#pragma once

#include "ktprotocolstack/files/FindFields.h"

namespace kt::files {

void Fields(Io& io, MediaFileInfo& file);
bool ClipFile(const FindClip& clip, const Value& info, MediaFileInfo& file);  // false: nothing is left of it
// For files of other kinds.
bool ClipTimes(const FindClip& clip, QX_NetTime& start, QX_NetTime& end, bool isPicture);

struct PoliceFileCondition
{
    uint32_t dwSize = sizeof(PoliceFileCondition);
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    char szPoliceManID[32];
    char szPoliceCarID[32];
    char szPoliceOfficeID[32];
};
void Fields(Io& io, PoliceFileCondition& condition);

using CReqEventFileSearch = CReqSearch<0x50004, EventFileCondition, MediaFileInfo, AllInfos>;
using CReqEventObjectFileSearch = CReqSearch<0x50011, EventObjectCondition, MediaFileInfo, AllInfos>;
using CReqPoliceOfficerFileSearch = CReqSearch<0x50023, PoliceFileCondition, MediaFileInfo, AllInfos>;

// ---- by rule, action and kind of object ----

inline constexpr const char* kIvsObjects[] = {"", "Unknown", "Human", "Vehicle", "NonMotor"};
using IvsObject = Named<kIvsObjects>;

struct IvsEventCondition : Sized<IvsEventCondition, FileCondition>
{
    FileType nMediaType;
    MediaFileStreamName nVideoStream;
    int32_t nEventCodes[256];  // analysis rule types; 1: any
    int32_t nEventNum;
    MediaFileFlag nFlags[128];
    int32_t nFlagNum;
    int32_t nRuleType;
    RegionAction emAction;
    int32_t nObjectTypeNum;
    IvsObject emObjectTypes[16];
};
bool Fields(Io& io, IvsEventCondition& condition);  // false: no record

struct IvsFileHead : FoundFile
{
    char szFilePath[260];
    FileType nFileType;
    uint32_t nLength;
    uint32_t nCluster;
    uint32_t nRepeat;
    uint32_t nDisk;
    MediaFileStreamName nVideoStream;
    int32_t nEventCodes[256];
    int32_t nEventNum;
    uint8_t byReserved[516];
};

struct IvsEventFileInfo : Sized<IvsEventFileInfo, IvsFileHead>
{
    int32_t nRuleType;
    RegionAction emAction;
    uint64_t nLength64;
    IvsObject emObjectType;
    int32_t nImageLength;
    char szImagePath[260];
    uint8_t byReserved2[248];
    UShortPoint nCenter;
};
void Fields(Io& io, IvsEventFileInfo& file);
using CReqIvsEventFileSearch = CReqSearch<0x50008, IvsEventCondition, IvsEventFileInfo, AllInfos | CountsAsTold>;

struct AnalyseObjectCondition : Sized<AnalyseObjectCondition, FileCondition>
{
    FileType nMediaType;
    MediaFileStreamName nVideoStream;
    int32_t nEventCodes[256];
    int32_t nEventNum;
    MediaFileFlag nFlags[128];
    int32_t nFlagNum;
    DetectedObject emObjectType;
};
bool Fields(Io& io, AnalyseObjectCondition& condition);  // false: no record, or a negative number of events

struct AnalyseObjectFileInfo : Sized<AnalyseObjectFileInfo, IvsFileHead>
{
    DetectedObject emObjectType;
    uint64_t nLength64;
    uint8_t byReserved2[8];
};
void Fields(Io& io, AnalyseObjectFileInfo& file);
using CReqAnalyseObjectFileSearch =
    CReqSearch<0x50009, AnalyseObjectCondition, AnalyseObjectFileInfo, AllInfos | CountsAsTold>;

// ---- recordings of police officers ----

struct PoliceFileFindParam : Sized<PoliceFileFindParam, FileCondition>
{
    EnforcementFileType nFileType;
    MediaFileStreamName nVideoStream;
    char szPoliceman[32];
    int32_t nCrimeType = -1;  // not asked for
    int32_t nCrimeTag = -1;   // the same
    char szSN[32];
};
void Fields(Io& io, PoliceFileFindParam& condition);

struct PoliceFileInfo : Sized<PoliceFileInfo, FoundFile>
{
    char szFilePath[260];
    EnforcementFileType nFileType;
    MediaFileStreamName nVideoStream;
    uint32_t nLength;
    uint32_t nCluster;
    uint8_t byPartition;
    uint8_t byReserved[3];
    uint8_t byDisk;
    uint8_t byReserved2[3];
    int32_t nCrimeType;
    int32_t nCrimeTag;
    char szComment[256];
    uint64_t nLength64;
};
void Fields(Io& io, PoliceFileInfo& file);
using CReqPoliceFileSearch = CReqSearch<0x5000A, PoliceFileFindParam, PoliceFileInfo, ResultInside>;

// ---- summaries of videos, and how long files last ----

inline constexpr const char* kSynopsisOutputs[] = {"VideoSummary", "SynopsisVideo"};

struct VideoSynopsisTaskInfo
{
    uint32_t dwSize = sizeof(VideoSynopsisTaskInfo);
    uint32_t nRecNo;
    uint32_t nOutputType;  // a bit for each of kSynopsisOutputs
    char szCurrentState[64];
};
static_assert(sizeof(VideoSynopsisTaskInfo) == 76);
void Fields(Io& io, VideoSynopsisTaskInfo& task);
// The tasks of a file's "SummaryNew"; none unless the key is "VideoSynopsisTask". Outputs add to those of a slot.
void ReadVideoSynopsisTasks(const Value& list, const char* key, VideoSynopsisTaskInfo* slots, int maxCount,
                            int32_t* count);

struct SynopsisFileInfo
{
    uint32_t dwSize = sizeof(SynopsisFileInfo);
    int32_t nChannel;
    char szFilePath[260];
    uint32_t nLength;
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    uint32_t nWorkDirSN;
    uint32_t nCluster;
    uint8_t byRepeat;
    uint8_t byDisk;
    uint8_t byReserved[18];
    int32_t nSummaryNum;
    VideoSynopsisTaskInfo stuSummary[16];
    char szSnapPicPath[512];
    uint32_t nMaxTime;
    uint32_t nMinTime;
    uint64_t nLength64;
};
static_assert(sizeof(SynopsisFileInfo) == 2096);
void Fields(Io& io, SynopsisFileInfo& file);

struct DurationFileInfo
{
    uint32_t dwSize = 8;  // not its size
    char szFilePath[260];
    uint32_t nLength;
    uint32_t nDuration;
    uint64_t nLength64;
};
static_assert(sizeof(DurationFileInfo) == 280);
void Fields(Io& io, DurationFileInfo& file);

// The answers to searches that others send.
struct AnyFile
{
};
inline void Fields(Io&, AnyFile&) {}

template <uint32_t kind, class File>
class FindAnswer : public CReqSearch<kind, AnyFile, File, EveryInfo | NullIsEmpty>
{
public:
    char* Serialize(int* outLen) override
    {
        *outLen = 0;
        return nullptr;
    }
};
using CSynopsisFileAnswer = FindAnswer<0x50002, SynopsisFileInfo>;
using CDurationFileAnswer = FindAnswer<0x50003, DurationFileInfo>;

// ---- between versions of a record ----

void CopyEventFileInfo(const MediaFileInfo* from, MediaFileInfo* to);
void CopyIvsEventFileFindParam(const IvsEventCondition* from, IvsEventCondition* to);
void CopyIvsEventFileInfo(const IvsEventFileInfo* from, IvsEventFileInfo* to);
void CopyAnalyseObjectFileInfo(const AnalyseObjectFileInfo* from, AnalyseObjectFileInfo* to);  // without nLength64
void CopyPoliceFileFindParam(const PoliceFileFindParam* from, PoliceFileFindParam* to);
void CopyPoliceFileInfo(const PoliceFileInfo* from, PoliceFileInfo* to);  // without nLength64

}  // namespace kt::files
