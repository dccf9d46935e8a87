// Scenes, timers, cards and storage of the device itself.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct MultiSceneSwitchEventInfo : SmartEvent
{
};

struct VideoStaticEventInfo : SmartEvent
{
    VideoStaticMode emMode;
};
void Fields(Io& io, VideoStaticEventInfo& r);

struct VideoTimingEventInfo : SmartEvent
{
};

struct SceneChangeEventInfo : SmartEvent, WithGroupUnread
{
};

struct LinkSDEventInfo : SmartEvent
{
    Owned<SourceEventInfo> pstuSrcInfo;
    QX_DateTimeEx stuStartTime;
    QX_DateTimeEx stuEndTime;
    int32_t nPresetID;
};
void Fields(Io& io, LinkSDEventInfo& r);

struct Oil4GFlowRateEventInfo : SmartEvent
{
    uint32_t dwFlowRate;
};
void Fields(Io& io, Oil4GFlowRateEventInfo& r);

struct SnapManualEventInfo : SmartEvent, WithGroupUnread
{
};

struct InstallCardReaderEventInfo : SmartEvent
{
};
using AccOffSnapEventInfo = InstallCardReaderEventInfo;

struct DrivingWithoutCardEventInfo : SmartEvent
{
};

}  // namespace kt::smartevents
