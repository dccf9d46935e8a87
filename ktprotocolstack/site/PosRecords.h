// What points of sale recorded beside the video: searches for their transactions.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::site {

struct PosFindCondition
{
    uint32_t dwSize = sizeof(PosFindCondition);
    int32_t channel;
    QX_DateTimeEx startTime;
    QX_DateTimeEx endTime;
    char goods[4][32];
    int32_t goodsFuzzy[4];  // 1: a similar name will do
    int32_t posId;
};
void Fields(Io& io, PosFindCondition& r);  // only written

struct PosFindStartResult
{
    uint32_t dwSize = sizeof(PosFindStartResult);
    uint32_t token;
    uint32_t totalCount;
};
void Fields(Io& io, PosFindStartResult& r);

struct PosFindNextParam
{
    uint32_t dwSize = sizeof(PosFindNextParam);
    uint32_t token;
    uint32_t beginNumber;
    uint32_t count;
};
void Fields(Io& io, PosFindNextParam& r);

struct PosRecordInfo
{
    DateTime time;
    int32_t posId;
    uint8_t detail[512];
    int32_t detailLength;
    uint8_t byReserved[1024];
};
void Fields(Io& io, PosRecordInfo& r);

struct PosFindNextResult
{
    uint32_t dwSize = sizeof(PosFindNextResult);
    int32_t found;  // as the device says; may exceed the records
    PosRecordInfo records[64];
};
void Fields(Io& io, PosFindNextResult& r);

using PosFindStopParam = Member<"token", uint32_t>;

}  // namespace kt::site
