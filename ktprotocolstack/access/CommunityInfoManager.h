// The residential communities that a device serves.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::access {

struct CommunityChannel
{
    char szChannelCode[64];
    char szChannelName[320];
};
void Fields(Io& io, CommunityChannel& r);

struct CommunityInfo
{
    char szCommunityId[64];
    char szCommunityAddr[128];
    char szCommunityName[64];
    CommunityChannel stuChannel[64];
    int32_t nChannelNum;
    uint8_t byReserved[252];
};
void Fields(Io& io, CommunityInfo& r);

struct CommunityInfoParam
{
    uint32_t dwSize = sizeof(CommunityInfoParam);
    int32_t nCommunityNum;         // at most 128
    CommunityInfo* pstuCommunity;  // allocated by the caller
};
static_assert(sizeof(CommunityInfoParam) == 16);
bool Fields(Io& io, CommunityInfoParam& r);  // false: a null pointer with a count above 0

using CSetCommunityInfo = Request<"CommunityInfoManager.setCommunityInfo", CommunityInfoParam, None, Answer::Result>;

}  // namespace kt::access
