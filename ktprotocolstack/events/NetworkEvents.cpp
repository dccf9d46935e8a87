/*
 * Maps network, log-in, video and audio events to their records and lists them for the lookup by
 * event code. Each Fields function names the JSON members that fill a record's own fields; what
 * the base structures hold is not repeated in them. The table at the end ties each event name to
 * its record type.
 */
#include "ktprotocolstack/events/NetworkEvents.h"

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {
namespace {

void TakeNumber(const StreamItem& item, NetMonitorAbortEventInfo& r)
{
    // This record has no index base, so the index arrives here, counted from 1: index 0 gives 1.
    // Adding as unsigned makes the largest index wrap instead of overflowing.
    r.nNumber = int32_t(uint32_t(item.nIndex) + 1);
}

}  // namespace

void Fields(Io& io, NetAbortEventInfo& r)
{
    io("Interface", r.szInterface);
}

void Fields(Io& io, NetMonitorAbortEventInfo& r)
{
    io("Address", r.szAddress).IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, IPConflictEventInfo& r)
{
    // List ties the count to the array, which has room for 8 addresses.
    io("Interface", r.szInterface)("Mac", List{r.nMacNum, r.szMac});
}

void Fields(Io& io, MacConflictEventInfo& r)
{
    io("Interface", r.szInterface);
}

void Fields(Io& io, LoginFailureEventInfo& r)
{
    io("Type", r.szType)("Address", r.szAddress)("Error", r.nError);
}

void Fields(Io& io, VideoStaticEventInfo& r)
{
    io("Mode", r.emMode);
}

void Fields(Io& io, AudioAbnormalDetectionEventInfo& r)
{
    io("Decibel", r.nDecibel)("Frequency", r.nFrequency);
}

void Fields(Io& io, AudioMutationEventInfo& r)
{
    io("Type", r.emType);
}

// PlainEventOf is for records that have no Fields function because they add nothing of their own
// to read. The second argument in the NetMonitorAbort row is the extra step that sets nNumber.
static constexpr EventRow kRows[] = {
    EventOf<NetAbortEventInfo>("NetAbort"),
    EventOf<NetMonitorAbortEventInfo, &TakeNumber>("NetMonitorAbort"),
    EventOf<IPConflictEventInfo>("IPConflict"),
    EventOf<MacConflictEventInfo>("MacConflict"),
    EventOf<LoginFailureEventInfo>("LoginFailure"),
    PlainEventOf<RegisterReOnlineEventInfo>("RegisterReOnline"),
    PlainEventOf<VideoInInvalidEventInfo>("VideoInInvalid"),
    EventOf<VideoStaticEventInfo>("VideoStatic"),
    PlainEventOf<VideoTimingEventInfo>("VideoTiming"),
    PlainEventOf<AudioDetectEventInfo>("AudioDetect"),
    EventOf<AudioAbnormalDetectionEventInfo>("AudioAbnormalDetection"),
    EventOf<AudioMutationEventInfo>("AudioMutation"),
};
const std::span<const EventRow> kNetworkEvents = kRows;

}  // namespace kt::events
