// The analysis of a channel's video: its state, its template images, and what it finds.
#pragma once

#include <string>
#include <vector>

#include "Utils/EventRow.h"
#include "ktprotocolstack/base/BinaryPart.h"
#include "ktprotocolstack/smartevents/ConflictEvents.h"

namespace kt::video {

// The ways of the subscriptions to what the analysis finds.
inline constexpr unsigned kAnalyseWays = SignedSid | ComparesSid | TakesSid | NotifyFlag;

using CReqVideoAnalyseStart = Request<"devVideoAnalyse.start", None, None, Answer::Result>;
using CReqVideoAnalyseStop = Request<"devVideoAnalyse.stop", None, None, Answer::Result>;

struct VideoAnalyseStateInfo
{
    uint32_t dwSize = sizeof(VideoAnalyseStateInfo);
    int32_t nProgress;
    char szState[64];
    char szFailedCode[64];
};
void Fields(Io& io, VideoAnalyseStateInfo& state);
using CReqAttachVideoAnalyseState = Attach<"devVideoAnalyse.attachState", "client.notifyVideoChannelState",
                                           VideoAnalyseStateInfo, None, Proc::None, NoCaseMethod | NotifyFlag>;

struct WaterLevelQueryParam
{
    uint32_t dwSize = sizeof(WaterLevelQueryParam);
    uint32_t dwChannel;
    int32_t nPresetId;
};
void Fields(Io& io, WaterLevelQueryParam& param);
using CReqGetWaterLevelInfobyEvent =
    Request<"devVideoAnalyse.getWaterLevelInfobyEvent", WaterLevelQueryParam, None, Answer::Result>;

// ---- template images ----

struct TemplateImageInfo
{
    uint32_t dwSize = sizeof(TemplateImageInfo);
    char szFilePath[256];
    uint32_t dwOffset;  // in the binary part
    uint32_t dwLength;
    uint16_t wWidth;
    uint16_t wHeight;
    Original original;
};
void Fields(Io& io, TemplateImageInfo& image);
void CopyTemplateImageInfo(const TemplateImageInfo* from, TemplateImageInfo* to);

struct TemplateImageParam
{
    uint32_t dwSize = sizeof(TemplateImageParam);
    char szRule[128];
};
void Fields(Io& io, TemplateImageParam& r);
void CopyTemplateImageParam(const TemplateImageParam* from, TemplateImageParam* to);

struct TemplateImageResult
{
    uint32_t dwSize = sizeof(TemplateImageResult);
    uint32_t dwImageNum;
    std::vector<TemplateImageInfo> stuImages;
    ByteList data;  // the images, one after the other
};
void Fields(Io& io, TemplateImageResult& r);
void CopyTemplateImageResult(const TemplateImageResult* from, TemplateImageResult* to);

struct SetTemplateImageParam
{
    uint32_t dwSize = sizeof(SetTemplateImageParam);
    char szRule[128];
    uint32_t dwImageNum;
    TemplateImageInfo stuImages[32];
    const void* pData;  // the images, which the caller sends behind the text
    int32_t nDataLength;
};
void Fields(Io& io, SetTemplateImageParam& r);
void CopySetTemplateImageParam(const SetTemplateImageParam* from, SetTemplateImageParam* to);

class CReqVideoAnalyseGetTemplateImage
    : public Request<"devVideoAnalyse.getTemplateImage", TemplateImageParam, TemplateImageResult>
{
protected:
    int OnPacket(const char* buf, int len) override;
};
using CReqVideoAnalyseSetTemplateImage = Request<"devVideoAnalyse.setTemplateImage", SetTemplateImageParam>;

// ---- objects and results for the analyser ----

struct AnalyseObjectRegionParam
{
    uint32_t dwSize = sizeof(AnalyseObjectRegionParam);
    uint32_t dwChannel;
    uint32_t dwObjectNum;
    Rect stuBoundingBoxes[32];
};
void Fields(Io& io, AnalyseObjectRegionParam& param);
inline constexpr auto PackAnalyseObjectRegions = &PackRecord<AnalyseObjectRegionParam>;

struct AnalyseResult
{
    char szPlateNumber[64];
    Rect stuBoundingBox;
};
void Fields(Io& io, AnalyseResult& result);

struct AnalyseResultParam
{
    uint32_t dwSize = sizeof(AnalyseResultParam);
    int32_t nChannel;
    uint32_t dwResultNum;
    AnalyseResult stuResults[64];
    uint32_t dwFrameSequence;
    uint32_t dwPhysicalLane;
};
void Fields(Io& io, AnalyseResultParam& param);
inline constexpr auto PackAnalyseResults = &PackRecord<AnalyseResultParam>;

// ---- tracks ----

struct VideoTrackEntry
{
    char szObjectUUID[128];
    int32_t nObjectTypeNum;
    int32_t nObjectTypes[32];  // 0 to 3; -1: unknown
    Rect stuBoundingBox;
    int32_t nAngle[3];
};
void Fields(Io& io, VideoTrackEntry& track);

struct VideoTrackInfo
{
    uint32_t dwSize = sizeof(VideoTrackInfo);
    int32_t nChannel;
    int32_t nTrackNum;
    VideoTrackEntry stuTracks[128];
};
void Fields(Io& io, VideoTrackInfo& info);

using CAttachVideoAnalyseTrackProc = Attach<"devVideoAnalyse.attachTrackProc", "client.notifyVideoTrackInfo",
                                            VideoTrackInfo, Member<"channel", int32_t>, Proc::None, kAnalyseWays>;
using CDetachVideoAnalyseTrackProc = Detach<"devVideoAnalyse.detachTrackProc", Answer::Any, SignedSid | ObjectAlways>;

// ---- objects that were found ----

struct LocatedArea
{
    char szID[16];
    int32_t nType;
};
void Fields(Io& io, LocatedArea& area);

struct AnalyseObjectInfo : smartevents::CollisionConflictObject
{
    int32_t nLocatedAreaNum;
    LocatedArea stuLocatedAreas[4];
};
void Fields(Io& io, AnalyseObjectInfo& object);

struct VideoAnalyseInfo
{
    int32_t nChannel;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwSequence;
    int32_t nObjectNum;
    Owned<AnalyseObjectInfo> pstuObjects;  // those of the last notification that had a list
    std::vector<AnyRecord> conflicts;      // smartevents::NET_DEV_EVENT_COLLISION_CONFLICT_INFO, of the last one
};
void Fields(Io& io, VideoAnalyseInfo& info);

using CAttachVideoAnalyseAnalyseProc = Attach<"devVideoAnalyse.attachAnalyseProc", "client.notifyVideoAnalyse",
                                              VideoAnalyseInfo, Member<"channel", int32_t>, Proc::None, kAnalyseWays>;
using CDetachVideoAnalyseAnalyseProc =
    Detach<"devVideoAnalyse.detachAnalyseProc", Answer::Any, SignedSid | ObjectAlways>;

// A record in which applications keep a value of their own; for 32 bits there is VideoOutputValueRecord.
struct VideoAnalyseWideRecord
{
    uint32_t dwSize = sizeof(VideoAnalyseWideRecord);
    int64_t nValue;
};
void CopyVideoAnalyseWideRecord(const VideoAnalyseWideRecord* from, VideoAnalyseWideRecord* to);

}  // namespace kt::video
