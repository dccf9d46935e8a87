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
    int32_t posId;
    uint8_t detail[512];  // with a zero behind it; what is too long for that is not read
    int32_t detailLength;
    uint8_t byReserved[1024];
};
void Fields(Io& io, PosRecordInfo& r);

struct PosFindNextResult
{
    uint32_t dwSize = sizeof(PosFindNextResult);
    int32_t found;       // as the device says; may exceed the records, so ask for 64 at the most
    DateTime times[64];  // of each record
    PosRecordInfo records[64];
};
void Fields(Io& io, PosFindNextResult& r);

struct PosFindStopParam
{
    uint32_t dwSize = sizeof(PosFindStopParam);
    uint32_t token;
};
void Fields(Io& io, PosFindStopParam& r);

inline constexpr auto PackPosFindCondition = &PackRecord<PosFindCondition>;
inline constexpr auto ParsePosFindStart = &ParseRecord<PosFindStartResult>;
inline constexpr auto PackPosFindNext = &PackRecord<PosFindNextParam>;
inline constexpr auto ParsePosFindNext = &ParseRecord<PosFindNextResult>;
inline constexpr auto PackPosFindStop = &PackRecord<PosFindStopParam>;

}  // namespace kt::site
