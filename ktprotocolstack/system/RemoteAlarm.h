// The alarm inputs of devices behind a recorder's channels.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct RemoteAlarmInSlotsQuery
{
    uint32_t dwSize = sizeof(RemoteAlarmInSlotsQuery);
    int32_t nCount;
    int32_t nChannels[128];
};
void Fields(Io& io, RemoteAlarmInSlotsQuery& query);

struct RemoteAlarmInSlot
{
    int32_t nChannel;
    int32_t nInputs;
};
void Fields(Io& io, RemoteAlarmInSlot& slot);

struct RemoteAlarmInSlots
{
    uint32_t dwSize = sizeof(RemoteAlarmInSlots);
    int32_t nCount;
    RemoteAlarmInSlot stuSlots[128];
};
void Fields(Io& io, RemoteAlarmInSlots& slots);

struct RemoteAlarmConfigQuery
{
    uint32_t dwSize = sizeof(RemoteAlarmConfigQuery);
    int32_t nChannel;
    BOOL bHasDeviceID;  // szDeviceID is used
    BOOL bHasAlarmChannel;
    int32_t nAlarmChannel;
    BOOL bOnlyLocal;
    char szDeviceID[128];
};
void Fields(Io& io, RemoteAlarmConfigQuery& query);

struct RemoteAlarmName
{
    char szName[64];
};
void Fields(Io& io, RemoteAlarmName& name);

struct RemoteAlarmConfigList
{
    uint32_t dwSize = sizeof(RemoteAlarmConfigList);
    std::vector<std::vector<RemoteAlarmName>> rows;  // one per channel
};
void Fields(Io& io, RemoteAlarmConfigList& list);

struct RemoteAlarmInStateQuery
{
    uint32_t dwSize = sizeof(RemoteAlarmInStateQuery);
    int32_t nCount;
    uint32_t nChannels[128];
};
void Fields(Io& io, RemoteAlarmInStateQuery& query);

struct RemoteAlarmInState
{
    int32_t nChannel;
    uint32_t nAlarmInState;
};
void Fields(Io& io, RemoteAlarmInState& state);

struct RemoteAlarmInStates
{
    uint32_t dwSize = sizeof(RemoteAlarmInStates);
    int32_t nCount;
    RemoteAlarmInState stuStates[128];
};
void Fields(Io& io, RemoteAlarmInStates& states);

using CGetDevRemoteInChannelAlarmSlots = Request<"RemoteAlarm.getInSlots", RemoteAlarmInSlotsQuery, RemoteAlarmInSlots>;
using CGetRemoteAlarmConfig = Request<"RemoteAlarm.getConfig", RemoteAlarmConfigQuery, RemoteAlarmConfigList>;

inline constexpr auto PackRemoteAlarmInStateQuery = &PackRecord<RemoteAlarmInStateQuery>;
inline constexpr auto ParseRemoteAlarmInStates = &ParseRecord<RemoteAlarmInStates>;

}  // namespace kt::system
