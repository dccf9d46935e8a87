// Recorded files by the events for which they were recorded, and the searches' next pages.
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

// ---- the next files of a search, as recordings ----

class FindNextRequest : public IREQ
{
public:
    using IREQ::IREQ;

    FindClip clip{};                      // also without clipping: the time that was asked for
    std::vector<RecordFileInfoEx> files;  // each page adds to it
    bool bDone = false;                   // there are no more

    // Some devices answer with the records themselves; nextStart is where the next search goes on.
    void ParseBinaryRecordFiles(const void* data, int len, QX_NetTime* nextStart);

protected:
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& answer) override;

private:
    uint32_t m_finder = 0;
};

class CMediaFileFindNext : public FindNextRequest
{
public:
    explicit CMediaFileFindNext(bool many = false)
        : FindNextRequest(many ? "mediaFileFind.findNextFiles" : "mediaFileFind.findNextFile")
    {
    }
};

// ---- by rule, action and kind of object ----

inline constexpr const char* kIvsObjects[] = {"", "Unknown", "Human", "Vehicle", "NonMotor"};
using IvsObject = Named<kIvsObjects>;

struct IvsEventCondition : FileCondition
{
    int32_t nMediaType;  // 1: pictures, 2: videos
    int32_t nVideoStream;
    int32_t nEventCodes[256];  // analysis rule types; 1: any
    int32_t nEventNum;
    int32_t nFlags[128];  // kMediaFileFlags
    int32_t nFlagNum;
    int32_t nRuleType;
    RegionAction emAction;
    int32_t nObjectTypeNum;
    IvsObject emObjectTypes[16];
};
void Fields(Io& io, IvsEventCondition& condition);

struct IvsFileHead : FoundFile
{
    char szFilePath[128];
    int32_t nFileType;  // 1: picture, 2: video
    uint32_t nLength;
    uint32_t nCluster;
    uint32_t nRepeat;
    uint32_t nDisk;
    int32_t nVideoStream;
    int32_t nEventCodes[256];
    int32_t nEventNum;
    uint8_t byReserved[516];
};

struct IvsEventFileInfo : IvsFileHead
{
    int32_t nRuleType;
    RegionAction emAction;
    uint64_t nLength64;
    IvsObject emObjectType;
    int32_t nImageLength;
    char szImagePath[128];
    uint8_t byReserved2[248];
    UShortPoint stuCenter;
};
static_assert(sizeof(IvsEventFileInfo) == 2216);
void Fields(Io& io, IvsEventFileInfo& file);
using CReqIvsEventFileSearch = CReqSearch<0x50008, IvsEventCondition, IvsEventFileInfo, AllInfos>;

struct AnalyseObjectCondition : FileCondition
{
    int32_t nMediaType;
    int32_t nVideoStream;
    int32_t nEventCodes[256];
    int32_t nEventNum;
    int32_t nFlags[128];
    int32_t nFlagNum;
    DetectedObject emObjectType;
};
bool Fields(Io& io, AnalyseObjectCondition& condition);  // false: a negative number of events

struct AnalyseObjectFileInfo : IvsFileHead
{
    DetectedObject emObjectType;
    uint64_t nLength64;
    uint8_t byReserved2[8];
};
static_assert(sizeof(AnalyseObjectFileInfo) == 1824);
void Fields(Io& io, AnalyseObjectFileInfo& file);
using CReqAnalyseObjectFileSearch = CReqSearch<0x50009, AnalyseObjectCondition, AnalyseObjectFileInfo, AllInfos>;

// ---- recordings of police officers ----

struct PoliceFileFindParam : FileCondition
{
    int32_t nFileType;
    MediaFileStreamName nVideoStream;
    char szPoliceman[32];
    int32_t nCrimeType;
    int32_t nCrimeTag;
    char szSN[32];
};
void Fields(Io& io, PoliceFileFindParam& condition);

struct PoliceFileInfo : FoundFile
{
    char szFilePath[128];
    FileTypesZov nFileType;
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

struct VideoSynopsisTaskInfo
{
    uint32_t dwSize = sizeof(VideoSynopsisTaskInfo);
    uint32_t nRecNo;
    uint32_t nOutputType;  // bit 0: a summary, bit 1: a synopsis
    char szCurrentState[64];
};
static_assert(sizeof(VideoSynopsisTaskInfo) == 76);
void Fields(Io& io, VideoSynopsisTaskInfo& task);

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
    int32_t nTaskNum;
    VideoSynopsisTaskInfo stuTasks[16];
    char szSnapPicPath[512];
    uint32_t nMaxTime;
    uint32_t nMinTime;
    uint64_t nLength64;
};
static_assert(sizeof(SynopsisFileInfo) == 2096);
void Fields(Io& io, SynopsisFileInfo& file);

struct DurationFileInfo
{
    uint32_t dwSize = sizeof(DurationFileInfo);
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
class FindAnswer : public CReqSearch<kind, AnyFile, File, FoundIsOptional>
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

}  // namespace kt::files
