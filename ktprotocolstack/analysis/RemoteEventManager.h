// Which events of which channels a device can push to phones.
#pragma once

#include <vector>
#include "ktprotocolstack/analysis/Names.h"

namespace kt::analysis {

enum class PushByGroup : int32_t
{
    NotTold,
    Supported,
    NotSupported,
};

struct RemoteEventEntry
{
    char szCode[64];
    AnalyseRuleType emRuleType;
    PushByGroup emPushByGroup;
};
void Fields(Io& io, RemoteEventEntry& event);

struct RemoteChannelEvents
{
    std::vector<RemoteEventEntry> events;
};
void Fields(Io& io, RemoteChannelEvents& channel);

struct RemoteEventListQuery
{
    uint32_t dwSize = sizeof(RemoteEventListQuery);
    int32_t nChannelNum;
    int32_t nChannels[1024];
};
void Fields(Io& io, RemoteEventListQuery& query);

struct RemoteEventListResult
{
    uint32_t dwSize = sizeof(RemoteEventListResult);
    std::vector<RemoteChannelEvents> channels;
};
void Fields(Io& io, RemoteEventListResult& result);

using CReqGetMobilePusherEventList =
    Request<"RemoteEventManager.getEventList", RemoteEventListQuery, RemoteEventListResult>;

}  // namespace kt::analysis
