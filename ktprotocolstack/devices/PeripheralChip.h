// The chips that help a device to encode and to analyse.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

inline constexpr const char* kPeripheralChipTypes[] = {"", "MOVIDIUS", "TX1", "AI1"};
using PeripheralChipType = Named<kPeripheralChipTypes>;

inline constexpr const char* kPeripheralChipModels[] = {"Unknown"};
using PeripheralChipModel = Named<kPeripheralChipModels>;

struct PeripheralChipCap
{
    PeripheralChipType emType;
    uint32_t nCount;
    PeripheralChipModel emModel;
    char szChipType[32];
};
void Fields(Io& io, PeripheralChipCap& cap);

struct PeripheralChipCaps
{
    uint32_t dwSize = sizeof(PeripheralChipCaps);
    int32_t nCount;
    PeripheralChipCap stuCaps[128];
};
void Fields(Io& io, PeripheralChipCaps& caps);

inline constexpr const char* kChipFunctionalStates[] = {  // as devices spell them
    "", "Compress", "Intelli", "Combination", "SwitchToCompress", "SwitchToIntelli", "SwitchToCombina", "Error"};
using ChipFunctionalState = Named<kChipFunctionalStates>;

struct PeripheralChipUsage
{
    char szChip[16];
    ChipFunctionalState emFunctionalState;
    int32_t nCompressUsagePercent;
    int32_t nVideoChannels[128];
    int32_t nVideoChannelCount;
};
void Fields(Io& io, PeripheralChipUsage& usage);

struct PeripheralChipUsageInfo
{
    uint32_t dwSize = sizeof(PeripheralChipUsageInfo);
    int32_t nCount;
    PeripheralChipUsage stuInfos[64];
};
void Fields(Io& io, PeripheralChipUsageInfo& info);

struct PeripheralChipStateQuery
{
    uint32_t dwSize = sizeof(PeripheralChipStateQuery);
    int32_t nCount;
    char szChips[32][16];
};
void Fields(Io& io, PeripheralChipStateQuery& query);

inline constexpr const char* kPeripheralChipStateKinds[] = {"Unknown", "Normal", "Exception", "NotRunning"};
using PeripheralChipStateKind = Named<kPeripheralChipStateKinds>;

struct PeripheralChipState
{
    char szChip[16];
    PeripheralChipStateKind emState;
};
void Fields(Io& io, PeripheralChipState& state);

struct PeripheralChipStates
{
    uint32_t dwSize = sizeof(PeripheralChipStates);
    int32_t nCount;
    PeripheralChipState stuStates[32];
};
void Fields(Io& io, PeripheralChipStates& states);

struct PeripheralChipUsageQuery
{
    uint32_t dwSize = sizeof(PeripheralChipUsageQuery);
    char szChip[16];
};
void Fields(Io& io, PeripheralChipUsageQuery& r);

using CReqPeripheralChipCaps = Request<"PeripheralChip.getCaps", None, PeripheralChipCaps, Answer::Params>;
using CReqPeripheralChipGetChipUsageInfo =
    Request<"PeripheralChip.getChipUsageInfo", PeripheralChipUsageQuery, PeripheralChipUsageInfo, Answer::Params>;
using CReqPeripheralChipGetStateByID =
    Request<"PeripheralChip.getStateByID", PeripheralChipStateQuery, PeripheralChipStates>;

}  // namespace kt::devices
