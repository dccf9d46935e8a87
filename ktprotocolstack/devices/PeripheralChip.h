// The chips that help a device to encode and to analyse.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct PeripheralChipCap
{
    int32_t emType;  // 1 "MOVIDIUS", 2 "TX1", 3 "AI1"
    uint32_t nCount;
    int32_t emModel;  // 0 "Unknown"
    char szChipType[32];
};
void Fields(Io& io, PeripheralChipCap& cap);

struct PeripheralChipCaps
{
    uint32_t dwSize;
    int32_t nCount;
    PeripheralChipCap stuCaps[128];
};
void Fields(Io& io, PeripheralChipCaps& caps);

struct PeripheralChipUsage
{
    char szChip[16];
    int32_t emFunctionalState;
    int32_t nCompressUsagePercent;
    int32_t nVideoChannels[128];
    int32_t nVideoChannelCount;
};
void Fields(Io& io, PeripheralChipUsage& usage);

struct PeripheralChipUsageInfo
{
    uint32_t dwSize;
    int32_t nCount;
    PeripheralChipUsage stuInfos[64];
};
void Fields(Io& io, PeripheralChipUsageInfo& info);

struct PeripheralChipStateQuery
{
    uint32_t dwSize;
    int32_t nCount;
    char szChips[32][16];
};
void Fields(Io& io, PeripheralChipStateQuery& query);

struct PeripheralChipState
{
    char szChip[16];
    int32_t emState;  // 0 "Unknown", 1 "Normal", 2 "Exception", 3 "NotRunning"
};
void Fields(Io& io, PeripheralChipState& state);

struct PeripheralChipStates
{
    uint32_t dwSize;
    int32_t nCount;
    PeripheralChipState stuStates[32];
};
void Fields(Io& io, PeripheralChipStates& states);

using CReqPeripheralChipCaps = Request<"PeripheralChip.getCaps", None, PeripheralChipCaps, Answer::Params>;
using CReqPeripheralChipGetChipUsageInfo =
    Request<"PeripheralChip.getChipUsageInfo", Member<"chip", char[16]>, PeripheralChipUsageInfo, Answer::Params>;
using CReqPeripheralChipGetStateByID =
    Request<"PeripheralChip.getStateByID", PeripheralChipStateQuery, PeripheralChipStates>;

}  // namespace kt::devices
