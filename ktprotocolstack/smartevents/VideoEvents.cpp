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
    EventOf<MultiSceneSwitchEventInfo>("MultiSceneSwitch"),
    EventOf<VideoStaticEventInfo>("VideoStatic"),
    EventOf<VideoTimingEventInfo>("VideoTiming"),
    EventOf<SceneChangeEventInfo>("SceneChange"),
    EventOf<LinkSDEventInfo>("LinkSD"),
    EventOf<Oil4GFlowRateEventInfo>("Oil4GFlowRate"),
    EventOf<SnapManualEventInfo>("SnapManual"),
    EventOf<InstallCardReaderEventInfo>("InstallCardReader"),
    EventOf<AccOffSnapEventInfo>("AccOffSnap"),
    EventOf<DrivingWithoutCardEventInfo>("DrivingWithoutCard"),
    Event<>("CameraCoverdDetection"),  // known, but they bring nothing
    Event<>("CameraMovedDetection"),
    Event<>("VideoBadDetection"),
};
const std::span<const EventRow> kVideoEvents = kRows;

}  // namespace kt::smartevents
