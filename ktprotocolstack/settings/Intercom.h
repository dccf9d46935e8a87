// Indoor stations: whom they call, and where calls are forwarded.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::settings {

struct CallForwardInfo
{
    BOOL AlwaysForwardEnable;
    char AlwaysForwardNumber[32];
    BOOL BusyForwardEnable;
    char BusyForwardNumber[32];
    BOOL NoAnswerForwardEnable;
    char NoAnswerForwardNumber[32];
    Original original;
};
void Fields(Io& io, CallForwardInfo& forward);
inline constexpr auto PackCallForward = &PackRecord<CallForwardInfo>;
inline constexpr auto ParseCallForward = &ParseRecord<CallForwardInfo>;

inline constexpr const char* kRoomNumberings[] = {"", "Serial", "Noserial"};
using RoomNumbering = Named<kRoomNumberings>;

struct IntercomSettingInfo
{
    char MainZrqIP[256];  // the main door station
    BOOL GroupCallEnable;
    char ManagerNumber[32];
    char UrgentNumber[32];
    QX_TimeSection CallZRMEnable;  // when the management station may be called
    uint32_t MaxExtensionIndex;
    RoomNumbering RoomRule;
    BOOL MulticastEnable;
    Original original;
};
void Fields(Io& io, IntercomSettingInfo& station);
inline constexpr auto PackIntercomSetting = &PackRecord<IntercomSettingInfo>;
inline constexpr auto ParseIntercomSetting = &ParseRecord<IntercomSettingInfo>;

}  // namespace kt::settings
