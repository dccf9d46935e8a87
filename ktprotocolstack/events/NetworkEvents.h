// Network, log-ins, video and audio inputs.
#pragma once

#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

// The order of the bases is the order in memory: size, action, index and time take 4 + 4 + 4 + 24
// bytes before szInterface.
struct NetAbortEventInfo : WithSize<NetAbortEventInfo>, WithNotStarted, WithIndex, WithDateTime
{
    char szInterface[64];
};
static_assert(sizeof(NetAbortEventInfo) == 100);
void Fields(Io& io, NetAbortEventInfo& r);

struct NetMonitorAbortEventInfo : WithNotStarted, WithDateTime, RealTime
{
    // The event's index plus one, set by TakeNumber and not by Fields.
    int32_t nNumber;
    char szAddress[260];
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
// The members add up to 2132. The other 4 bytes are padding after szAddress, which ends at 332,
// while stuGPS has to start at a multiple of 8.
static_assert(sizeof(NetMonitorAbortEventInfo) == 2136);
void Fields(Io& io, NetMonitorAbortEventInfo& r);

struct IPConflictEventInfo : WithAction, WithDateTime
{
    uint8_t byReserved[4];
    char szInterface[8];
    int32_t nMacNum;
    // 18 bytes hold six pairs of digits with separators, 17 characters, and the terminating 0.
    char szMac[8][18];
};
static_assert(sizeof(IPConflictEventInfo) == 188);
void Fields(Io& io, IPConflictEventInfo& r);

struct MacConflictEventInfo : WithAction, WithDateTime
{
    uint8_t byReserved[4];
    char szInterface[8];
};
static_assert(sizeof(MacConflictEventInfo) == 40);
void Fields(Io& io, MacConflictEventInfo& r);

struct LoginFailureEventInfo : WithSize<LoginFailureEventInfo>, WithNotStarted, WithName<>, RealTime
{
    char szType[128];
    char szAddress[128];
    int32_t nError;
    uint8_t byReserved[1028];
};
// 4 + 4 for size and action, 128 for the name, 40 for the real time, then 128 + 128 + 4 + 1028.
static_assert(sizeof(LoginFailureEventInfo) == 1464);
void Fields(Io& io, LoginFailureEventInfo& r);

struct RegisterReOnlineEventInfo
{
    // Set from the type itself, so a newly made record already states its size.
    uint32_t dwSize = sizeof(RegisterReOnlineEventInfo);
};
static_assert(sizeof(RegisterReOnlineEventInfo) == 4);

// Only the two bases, 4 bytes each; with no fields of its own, it gets a plain row in the table.
struct VideoInInvalidEventInfo : WithSize<VideoInInvalidEventInfo>, WithIndex
{
};
static_assert(sizeof(VideoInInvalidEventInfo) == 8);

struct VideoStaticEventInfo : WithSize<VideoStaticEventInfo>, WithNotStarted, WithIndex
{
    VideoStaticMode emMode;
};
static_assert(sizeof(VideoStaticEventInfo) == 16);
void Fields(Io& io, VideoStaticEventInfo& r);

struct VideoTimingEventInfo : WithSize<VideoTimingEventInfo>, WithAction, WithIndex
{
};
// Size, action and index: three times 4 bytes, with no reserve. A new member would change the size
// of the record.
static_assert(sizeof(VideoTimingEventInfo) == 12);

struct AudioDetectEventInfo : WithAction, WithIndex
{
    uint8_t byReserved[512];
};
static_assert(sizeof(AudioDetectEventInfo) == 520);

struct AudioAbnormalDetectionEventInfo : WithSize<AudioAbnormalDetectionEventInfo>, WithStopped, WithIndex, RealTime
{
    int32_t nDecibel;
    int32_t nFrequency;
    uint8_t byReserved[1024];
};
// The bases take 4 + 4 + 4 + 40 = 52 bytes, the two numbers 8 and the reserve 1024.
static_assert(sizeof(AudioAbnormalDetectionEventInfo) == 1084);
void Fields(Io& io, AudioAbnormalDetectionEventInfo& r);

struct AudioMutationEventInfo : WithSize<AudioMutationEventInfo>, WithStopped, WithIndex, RealTime
{
    Sound emType;
    uint8_t byReserved[1536];
};
// The same 52 bytes of bases, then 4 + 1536.
static_assert(sizeof(AudioMutationEventInfo) == 1592);
void Fields(Io& io, AudioMutationEventInfo& r);

}  // namespace kt::events
