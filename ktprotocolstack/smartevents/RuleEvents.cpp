#include "ktprotocolstack/smartevents/RuleEvents.h"

namespace kt::smartevents {
namespace {

// Tracks and their points keep the index that they have in the device's lists; `count` leaves out null ones.
struct Tracks
{
    int32_t& count;
    EventTrack (&tracks)[16];
};
void Convert(Io& at, const Tracks& all)
{
    if (at.In().isNull()) return Convert(at, List{all.count, all.tracks});
    all.count = 0;
    for (uint32_t i = 0; i < std::size(all.tracks) && at.In().isArray() && i < at.In().size(); ++i) {
        Io track = at.Element(i);
        if (track.In().isNull()) continue;
        ++all.count;
        Convert(track, all.tracks[i]);
    }
}

void RuleFields(Io& io, uint32_t& rule)  // some devices spell it otherwise
{
    io.Also("RuleId", rule);
    io.IfPresent("RuleID", rule);
}

template <class Record>
void ViewFields(Io& io, Record& r)
{
    io.IfPresent("Position", r.nPosition)("VisibleHFOV", r.dwVisibleHFOV)("VisibleVFOV", r.dwVisibleVFOV);
    io("CurChannelHFOV", r.dwCurChannelHFOV)("CurChannelVFOV", r.dwCurChannelVFOV);
}

// Reads the numbers of the group also for an event that comes without a notification.
void OwnGroupFields(Io& io, EventGroupInfo& group)
{
    io.IfPresent("CountInGroup", Signed{group.byCountInGroup}).IfPresent("IndexInGroup", Signed{group.byIndexInGroup});
}

}  // namespace

void Fields(Io& io, CrossLineEvent& r)
{
    io("Track", Points{r.nTrackNum, r.stuTrack, InPlace});
    io("DetectLine", Points{r.nDetectLineNum, r.stuDetectLine, InPlace});
    io("Direction", r.emDirection)("Class", r.emClass);
    io.IfPresent("SceneImage", r.stuSceneImage)("PresetID", r.nPresetID);
    RuleFields(io, r.dwRuleID);
    io("Humans", List{r.nHumansNum, r.stuHumans});
    if (io.reads) r.nLevel = r.nCarMirrorStatus = r.nCarLightStatus = -1;
    io.IfPresent("Level", Unsigned{r.nLevel}).IfPresent("CarMirrorStatus", Unsigned{r.nCarMirrorStatus});
    io.IfPresent("CarLightStatus", Unsigned{r.nCarLightStatus});
    ViewFields(io, r);
    io("BoatObjects", List{r.nBoatObjectsNum, r.stuBoatObjects});
    io.IfPresent("UpDownGoing", r.emUpDownGoing);
}

void Fields(Io& io, DEV_EVENT_CROSSLINE_INFO& r)
{
    Fields(io, static_cast<CrossLineEvent&>(r));
    io.IfPresent("Object", r.stuObject).At("Extension")("EventLongID", r.szEventLongID);
}

void Fields(Io& io, DEV_EVENT_CROSSLINE_EX_INFO& r)
{
    Fields(io, static_cast<CrossLineEvent&>(r));
    io.IfPresent("Object", r.stuObject);
    io("Objects", OwnedList<EventObjectWithPerson>{r.nObjectsNum, r.pstuObjects, kMostOnHeap});
}

void Fields(Io& io, DEV_EVENT_CROSSREGION_INFO& r)
{
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
    io("Track", Points{r.nTrackNum, r.stuTrack, InPlace});
    io("Direction", r.emDirection)("Action", r.emAction);
    io.At("Custom")("CargoChannelInfo", List{r.nCargoChannelInfoNum, r.fCargoChannelInfo});
    io.At("Extension")("EventLongID", r.szEventLongID);
    RuleFields(io, r.dwRuleID);
    ViewFields(io, r);
    io("RealEventType", r.szRealEventType)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("Tracks", Tracks{r.nTracksNum, r.stuTracks})("Class", r.emClass)("PresetID", r.nPresetID);
    io("SceneImage", r.stuSceneImage)("Humans", List{r.nHumansNum, r.stuHumans});
    io("TriggerType", Range{r.nTriggerType, 0, 2, -1})("AbsPosition", r.nAbsPosition)("HFovValue", r.nHFovValue);
    io("FocusPosition", r.dbFocusPosition)("BoatObjects", List{r.nBoatObjectsNum, r.stuBoatObjects});
    ReadMore(io, "Object", r.pstuObjectEx);
    ReadMore(io, "Vehicle", r.pstuVehicleEx);
    io.Also("Objects", OwnedList<EventObjectEx>{r.nObjectsNum, r.pstuObjectsEx, 16});
    TrafficFields(io, r, ZeroOrOne);
}

void Fields(Io& io, DEV_EVENT_RIOTER_DETECTION_INFO& r)
{
    io("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
    io("Class", r.emClass);
    io.At("Extension")("EventLongID", r.szEventLongID);
    io("SourceID", r.szSourceID);
    io("SceneImage", Flagged{r.bSceneImage, r.pstuSceneImage});
}

void Fields(Io& io, DEV_EVENT_LEFT_DETECTION_INFO& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
    io("Class", r.emClass)("PresetID", r.nPresetID)("PresetName", r.szPresetName);
    io.At("Extension")("EventLongID", r.szEventLongID);
    io.IfPresent("GPS", r.stuGPS);
    io("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_PARKING_DETECTION_INFO& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
    io.IfPresent("GroupID", Signed{r.stuGroup.dwGroupID});
    OwnGroupFields(io, r.stuGroup);
    io("Class", r.emClass);
    io.At("Extension")("EventLongID", r.szEventLongID);
    io("CustomParkNo", r.szCustomParkNo);
    io("Position", r.nPosition);
    io("CurChannelHFOV", r.dwCurChannelHFOV)("CurChannelVFOV", r.dwCurChannelVFOV)("SceneImage", r.stuSceneImage);
    io("BoatObjects", List{r.nBoatObjectsNum, r.stuBoatObjects});
}

void Fields(Io& io, DEV_EVENT_WANDER_DETECTION_INFO& r)
{
    io("Objects", List{r.nObjectsNum, r.stuObjects});
    io("Tracks", Tracks{r.nTracksNum, r.stuTracks});
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
    io("Class", r.emClass)("PresetID", r.nPresetID)("PresetName", r.szPresetName);
    io.At("Extension")("EventLongID", r.szEventLongID);
    io("Postion", r.stuPostion)("CurChannelHFOV", r.dwCurChannelHFOV)("CurChannelVFOV", r.dwCurChannelVFOV);
    io("SceneImage", Flagged{r.bSceneImage, r.pstuSceneImage});
}

void Fields(Io& io, DEV_EVENT_VIDEO_ABNORMAL_DETECTION_INFO& r)
{
    io.IfPresent("GroupID", r.stuGroup.dwGroupID);
    OwnGroupFields(io, r.stuGroup);
    if (io.reads) r.emType = 255;
    io.IfPresent("Type", r.emType);
    io("Class", r.emClass)("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_MOVE_DETECTION_INFO& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
    if (io.HasElements("Track", 2)) io("Track", ListOf<Leading<ShortPoint>>(r.nTrackNum, r.stuTrack));
    io("Class", r.emClass);
    io.At("Extension")("EventLongID", r.szEventLongID);
    io("Animals", OwnedList<AnimalObject>{r.nAnimalsNum, r.pstuAnimals, kMostOnHeap});
    io("Objects", OwnedList<EventObjectWithPerson>{r.nObjectsNum, r.pstuObjects, kMostOnHeap});
}

void Fields(Io& io, CrossHumanInfo& human)
{
    io("ObjectID", human.dwObjectID)("UniformStyle", IsOne{human.nUniformStyle});
    io("BoundingBox", human.stuBoundingBox)("OriginalBoundingBox", human.stuOriginalBoundingBox);
}

void Convert(Io& at, EventTrack& track)
{
    Convert(at, Points{track.nPointNum, track.stuPoints, InPlace});
}

bool IsCrossLineWithPersons(const Value& data)
{
    return !data["Objects"].isNull() || !data["Object"]["Person"].isNull();
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_CROSSLINE_INFO>("CrossLineDetection"),
    EventOf<DEV_EVENT_CROSSLINE_EX_INFO>(kCrossLineEx),
    EventOf<DEV_EVENT_CROSSREGION_INFO>("CrossRegionDetection"),
    EventOf<DEV_EVENT_RIOTER_DETECTION_INFO>("RioterDetection"),
    EventOf<DEV_EVENT_LEFT_DETECTION_INFO>("LeftDetection"),
    EventOf<DEV_EVENT_PARKING_DETECTION_INFO>("ParkingDetection"),
    EventOf<DEV_EVENT_WANDER_DETECTION_INFO>("WanderDetection"),
    EventOf<DEV_EVENT_VIDEO_ABNORMAL_DETECTION_INFO>("VideoAbnormalDetection"),
    EventOf<DEV_EVENT_MOVE_DETECTION_INFO>("MoveDetection"),
};
const std::span<const EventRow> kRuleEvents = kRows;

}  // namespace kt::smartevents
