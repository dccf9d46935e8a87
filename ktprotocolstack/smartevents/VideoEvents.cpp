#include "ktprotocolstack/smartevents/VideoEvents.h"

namespace kt::smartevents {

void Fields(Io& io, VideoStaticEventInfo& r)
{
    io("Mode", r.emMode);
}

void Fields(Io& io, LinkSDEventInfo& r)
{
    io.IfPresent("SrcInfo", OnHeap{r.pstuSrcInfo});
    io("StartTime", TimeText{r.stuStartTime, Milliseconds})("EndTime", TimeText{r.stuEndTime, Milliseconds});
    io("PresetID", r.nPresetID);
}

void Fields(Io& io, Oil4GFlowRateEventInfo& r)
{
    io("FlowRate", r.dwFlowRate);
}

static constexpr EventRow kRows[] = {
    PlainEventOf<MultiSceneSwitchEventInfo>("MultiSceneSwitch"),
    EventOf<VideoStaticEventInfo>("VideoStatic"),
    PlainEventOf<VideoTimingEventInfo>("VideoTiming"),
    PlainEventOf<SceneChangeEventInfo>("SceneChange"),
    EventOf<LinkSDEventInfo>("LinkSD"),
    EventOf<Oil4GFlowRateEventInfo>("Oil4GFlowRate"),
    PlainEventOf<SnapManualEventInfo>("SnapManual"),
    PlainEventOf<InstallCardReaderEventInfo>("InstallCardReader"),
    PlainEventOf<AccOffSnapEventInfo>("AccOffSnap"),
    PlainEventOf<DrivingWithoutCardEventInfo>("DrivingWithoutCard"),
    Event<>("CameraCoverdDetection"),  // known, but without a record, like the next two
    Event<>("CameraMovedDetection"),
    Event<>("VideoBadDetection"),
};
const std::span<const EventRow> kVideoEvents = kRows;

}  // namespace kt::smartevents
