// The older record of how streams and snapshots are encoded.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::tables {

struct CFG_ENCODE_LEGACY_STREAM
{
    uint8_t bVideoEnable;
    uint8_t byBitRateControl;  // 0: CBR, 1: VBR
    uint8_t byFrameRate;       // of snapshots signed: -n is one in n seconds
    uint8_t byCompression;
    uint8_t byResolution;
    uint8_t byQuality;  // bit 7: of 100 rather than 6
    uint16_t wBitRate;
    uint8_t bAudioEnable;
    uint8_t byAudioFormat;
    uint8_t abyReserved1[2];
    uint16_t wAudioDepth;
    uint8_t byReserved2;
    uint8_t byH264Profile;
    uint32_t dwAudioFrequency;
    uint8_t byGop;
};

struct CFG_ENCODE_LEGACY
{
    uint8_t abyReserved1[36];
    CFG_ENCODE_LEGACY_STREAM stuMainStream[3];
    CFG_ENCODE_LEGACY_STREAM stuExtraStream[3];
    uint8_t abyReserved2[232];
    uint8_t bSnapEnable;
    CFG_ENCODE_LEGACY_STREAM stuSnapStream[2];
};
static_assert(sizeof(CFG_ENCODE_LEGACY) == 464);

}  // namespace kt::tables
