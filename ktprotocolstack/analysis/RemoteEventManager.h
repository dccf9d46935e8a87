// Which events of which channels a device can push to phones.
#pragma once

#include <vector>
#include "ktprotocolstack/base/Request.h"

namespace kt::analysis {

struct RemoteEventEntry
{
    char szCode[64];
    int32_t emRuleType;
    int32_t emPushByGroup;  // 0: not told, 1: yes, 2: no
};
void Fields(Io& io, RemoteEventEntry& event);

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
    std::vector<std::vector<RemoteEventEntry>> channels;
};
void Fields(Io& io, RemoteEventListResult& result);

using CReqGetMobilePusherEventList =
    Request<"RemoteEventManager.getEventList", RemoteEventListQuery, RemoteEventListResult>;

}  // namespace kt::analysis
