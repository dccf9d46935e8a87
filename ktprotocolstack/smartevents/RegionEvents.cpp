/*
 * Ties the keys of region events to the members of their records and offers these events as one
 * table. A row of kRows pairs an event name with a record type, the Fields overload for that type
 * names the keys, and Io carries the values. The overloads keep no state of their own and cover
 * only members declared in the record itself, not those of its bases. A new event needs a struct,
 * a Fields overload and a row.
 */
#include "ktprotocolstack/smartevents/RegionEvents.h"

namespace kt::smartevents {

void Fields(Io& io, CrossFenceDetectionEventInfo& r)
{
    io.IfPresent("Object", r.stuObject)("UpstairsLine", Points{r.nUpstairsLineNum, r.stuUpstairsLine});
    io("DownstairsLine", Points{r.nDownstairsLineNum, r.stuDownstairsLine});
    io("Track", Points{r.nTrackNum, r.stuTrack})("Direction", r.emDirection);
    io("Class", r.emClass)("PresetID", r.nPresetID);
}

void Fields(Io& io, RunDetectionEventInfo& r)
{
    io.IfPresent("Object", r.stuObject)("Speed", r.dbSpeed)("TriggerSpeed", r.dbTriggerSpeed);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("Track", Points{r.nTrackNum, r.stuTrack});
    io("Type", r.emRunType)("Class", r.emClass);
}

void Fields(Io& io, RetrogradeDetectionEventInfo& r)
{
    io.IfPresent("Object", r.stuObject)("Track", Points{r.nTrackNum, r.stuTrack});
    io("Direction", Points{r.nDirectionNum, r.stuDirection});
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("Class", r.emClass);
}

void Fields(Io& io, DEV_EVENT_DENSITYDETECTION_INFO& r)
{
    io("Objects", List{r.nObjectsNum, r.stuObjects})("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("Class", r.emClass)("Unit", r.nUnit)("Value", r.nValue);
}

void Fields(Io& io, InRegionDetectionEventInfo& r)
{
    io("Objects", List{r.nObjectsNum, r.stuObjects});
    io("Tracks", Packed{r.nTracksNum, r.stuTracks});
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
}

void Fields(Io& io, TakenAwayDetectionEventInfo& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("Class", r.emClass)("PresetID", r.nPresetID)("PresetName", r.szPresetName);
    io.At("Extension")("EventLongID", r.szEventLongID);
}

void Fields(Io& io, PrisonerRiseDetectionEventInfo& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("Class", r.emClass);
    // The UUID is taken from the same "Object" that stuObject is converted from, because the
    // record keeps it as a member of its own.
    io.At("Object")("SerialUUID", r.szSerialUUID);
}

void Fields(Io& io, QueueDetectionEventInfo& r)
{
    // UncheckedPoints gets an array of two and no count, so the test for exactly two elements must
    // come first. With one or three points stuDetectLine keeps what it held.
    if (io.HasElements("DetectLine", 2, 2)) io("DetectLine", UncheckedPoints{r.stuDetectLine});
}

void Fields(Io& io, AudioAbnormalDetectionEventInfo& r)
{
    io("Decibel", r.nDecibel)("Frequency", r.nFrequency);
}

void Convert(Io& at, ObjectTrack& track)
{
    // The track stands in the text as a bare list of points without keys, so it needs Convert and
    // not Fields.
    Convert(at, Points{track.nPointNum, track.stuPoints});
}

static constexpr EventRow kRows[] = {
    EventOf<CrossFenceDetectionEventInfo>("CrossFenceDetection"),
    EventOf<RunDetectionEventInfo>("RunDetection"),
    EventOf<RetrogradeDetectionEventInfo>("RetrogradeDetection"),
    EventOf<DEV_EVENT_DENSITYDETECTION_INFO>("DensityDetection"),
    EventOf<InRegionDetectionEventInfo>("InRegionDetection"),
    EventOf<TakenAwayDetectionEventInfo>("TakenAwayDetection"),
    EventOf<PrisonerRiseDetectionEventInfo>("PrisonerRiseDetection"),
    EventOf<QueueDetectionEventInfo>("QueueDetection"),
    EventOf<AudioAbnormalDetectionEventInfo>("AudioAbnormalDetection"),
};
// The span only points at kRows, which therefore has to be static.
const std::span<const EventRow> kRegionEvents = kRows;

}  // namespace kt::smartevents
