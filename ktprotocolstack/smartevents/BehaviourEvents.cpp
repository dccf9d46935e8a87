#include "ktprotocolstack/smartevents/BehaviourEvents.h"

namespace kt::smartevents {

void Fields(Io& io, PasteDetectionEventInfo& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("SpecialRegion", r.emSpecialRegion)("Class", r.emClass);
}

void Fields(Io& io, StayDetectionEventInfo& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("Class", r.emClass)("Objects", List{r.nObjectsNum, r.stuObjects})("AreaID", r.dwAreaID);
    io("IsCompliant", r.bIsCompliant)("Position", r.nPosition)("CurChannelHFOV", r.dwCurChannelHFOV);
    io("CurChannelVFOV", r.dwCurChannelVFOV)("SceneImage", r.stuSceneImage).IfPresent("LinkInfo", r.stuLinkInfo);
    io("BoatObjects", OwnedList<BoatObject>{r.nBoatObjectsNum, r.pstuBoatObjects, kMostOnHeap});
}

void Fields(Io& io, PreservationEventInfo& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("Class", r.emClass);
    io.At("SceneImage")("IndexInData", Default{r.nIndexInData, -1});
    io("Objects", List{r.nObjectsNum, r.stuObjects});
}

void Fields(Io& io, TailDetectionEventInfo& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("Class", r.emClass);
}

void Fields(Io& io, FightDetectionEventInfo& r)
{
    io("Objects", List{r.nObjectsNum, r.stuObjects})("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("Class", r.emClass);
    io.At("Extension")("EventLongID", r.szEventLongID);
    io("SourceID", r.szSourceID)("ActionType", r.emActionType)("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, ElectroSparkDetectionEventInfo& r)
{
    io.IfPresent("Object", r.stuObject);
}

void Fields(Io& io, ObjectDetectionEventInfo& r)
{
    io("Objects", OwnedList<EventObjectWithPerson>{r.nObjectsNum, r.pstuObjects, kMostOnHeap});
    io("Class", r.emClass);
}

void Fields(Io& io, GetOutBedDetectionEventInfo& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
}

static constexpr EventRow kRows[] = {
    EventOf<PasteDetectionEventInfo>("PasteDetection"),
    EventOf<StayDetectionEventInfo>("StayDetection"),
    EventOf<PreservationEventInfo>("Preservation"),
    EventOf<TailDetectionEventInfo>("TailDetection"),
    EventOf<FightDetectionEventInfo>("FightDetection"),
    EventOf<ElectroSparkDetectionEventInfo>("ElectroSparkDetection"),
    EventOf<ObjectDetectionEventInfo>("ObjectDetection"),
    EventOf<GetOutBedDetectionEventInfo>("GetOutBedDetection"),
    EventOf<PatrolDetectionEventInfo>("PatrolDetection"),
    EventOf<OnDutyDetectionEventInfo>("OnDutyDetection"),
};
const std::span<const EventRow> kBehaviourEvents = kRows;

}  // namespace kt::smartevents
