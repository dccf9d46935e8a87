#include "ktprotocolstack/video/DevVideoAnalyse.h"

#include <algorithm>

#include "Utils/EventNames.h"
#include "Utils/ParamConvert.h"

namespace kt::video {

void Fields(Io& io, VideoAnalyseStateInfo& state)
{
    io("progress", state.nProgress)("State", state.szState)("FailedCode", state.szFailedCode);
}

void Fields(Io& io, WaterLevelQueryParam& param)
{
    io("channel", param.dwChannel)("PresetId", param.nPresetId);
}

// ---- template images ----

void Fields(Io& io, TemplateImageInfo& image)
{
    io.IfIntegral("Offset", image.dwOffset).IfIntegral("Length", image.dwLength).IfIntegral("Width", image.wWidth);
    io.IfIntegral("Height", image.wHeight)("FilePath", image.szFilePath);
}

void Fields(Io& io, TemplateImageParam& r)
{
    io("rule", r.szRule);
}

void Fields(Io& io, TemplateImageResult& r)
{
    io("image", r.stuImages);
    if (io.reads) r.dwImageNum = uint32_t(r.stuImages.size());
}

void Fields(Io& io, SetTemplateImageParam& r)
{
    io("rule", r.szRule)("image", List{r.dwImageNum, r.stuImages, ArrayWhenEmpty});
}

int CReqVideoAnalyseGetTemplateImage::OnPacket(const char* buf, int len)
{
    if (const int status = Request::OnPacket(buf, len)) return status;
    int64_t total = 0;
    for (const TemplateImageInfo& image : out.stuImages) total += image.dwLength;
    return errorCode = TakeBinaryPart(buf, len, total, &out.data) ? 0 : QX_ERROR_ANSWER;
}

// ---- objects and results for the analyser ----

void Fields(Io& io, AnalyseObjectRegionParam& param)
{
    io("channel", param.dwChannel);
    io("object", Each(param.dwObjectNum, param.stuBoundingBoxes, [](Io& at, Rect& box) { at("boundingBox", box); }));
}

void Fields(Io& io, AnalyseResult& result)
{
    io("PlateNumber", result.szPlateNumber)("BoundingBox", result.stuBoundingBox);
}

void Fields(Io& io, AnalyseResultParam& param)
{
    io("channel", param.nChannel)("analyseResult", List{param.dwResultNum, param.stuResults, ArrayWhenEmpty});
    io("frameSequence", param.dwFrameSequence)("PhysicalLane", param.dwPhysicalLane);
}

// ---- tracks ----

void Fields(Io& io, VideoTrackEntry& track)
{
    io("ObjectUUID", track.szObjectUUID)("BoundingBox", track.stuBoundingBox)("Angle", track.nAngle);
    io("ObjectTypes", Each(track.nObjectTypeNum, track.nObjectTypes,
                           [](Io& at, int32_t& type) { Convert(at, Range{type, 0, 3, -1}); }));
}

void Fields(Io& io, VideoTrackInfo& info)
{
    io("channel", info.nChannel)("TrackInfo", List{info.nTrackNum, info.stuTracks});
}

// ---- objects that were found ----

void Fields(Io& io, LocatedArea& area)
{
    io("IDStr", area.szID)("Type", area.nType);
}

void Fields(Io& io, AnalyseObjectInfo& object)
{
    Fields(io, static_cast<smartevents::CollisionConflictObject&>(object));
    io("LocatedAreas", List{object.nLocatedAreaNum, object.stuLocatedAreas});
}

static void TakeConflicts(const Value& events, std::vector<AnyRecord>& conflicts)
{
    static const int32_t kConflict = GetRuleTypeByName("CollisionConflict");
    conflicts.clear();
    const uint32_t size = events.isArray() ? std::min(events.size(), 32u) : 0;
    for (uint32_t i = 0; i < size; ++i) {
        const Value& event = events[i];
        if (GetRuleTypeByName(event["Code"].asCString()) != kConflict) continue;
        uint8_t action = 0;
        Read(event["Action"], Names{action, smartevents::kEventActions, 0, NoCase});
        AnyRecord conflict = smartevents::DecodeEventData(kConflict, event["Data"], action);
        if (!conflict) continue;
        static_cast<smartevents::NET_DEV_EVENT_COLLISION_CONFLICT_INFO*>(conflict.get())->nChannelID =
            event["Channel"].asInt();
        conflicts.push_back(std::move(conflict));
    }
}

void Fields(Io& io, VideoAnalyseInfo& info)
{
    io("channel", info.nChannel);
    Io packet = io.At("packet");
    packet.IfPresent("PTS", info.dbPTS).IfPresent("Sequence", info.dwSequence);
    Fields(packet, TimeStamp{info.stuUTC});
    packet.IfPresent("ObjectList", OwnedList<AnalyseObjectInfo>{info.nObjectNum, info.pstuObjects, 1024});
    if (io.reads) TakeConflicts(packet.In()["EventList"], info.conflicts);
}

// ---- copies ----

void CopyTemplateImageInfo(const TemplateImageInfo* from, TemplateImageInfo* to)
{
    using T = TemplateImageInfo;
    CopyFields(from, to, &T::szFilePath, &T::dwOffset, &T::dwLength, &T::wWidth, &T::wHeight);
}

void CopyTemplateImageParam(const TemplateImageParam* from, TemplateImageParam* to)
{
    CopyFields(from, to, &TemplateImageParam::szRule);
}

void CopyTemplateImageResult(const TemplateImageResult* from, TemplateImageResult* to)
{
    using T = TemplateImageResult;
    CopyFields(from, to, &T::dwImageNum, &T::stuImages, &T::data);
}

void CopySetTemplateImageParam(const SetTemplateImageParam* from, SetTemplateImageParam* to)
{
    using T = SetTemplateImageParam;
    CopyFields(from, to, &T::szRule, &T::dwImageNum, Entries(&T::stuImages, CopyTemplateImageInfo), &T::pData,
               &T::nDataLength);
}

void CopyVideoAnalyseWideRecord(const VideoAnalyseWideRecord* from, VideoAnalyseWideRecord* to)
{
    CopyFields(from, to, &VideoAnalyseWideRecord::nValue);
}

}  // namespace kt::video
