// The older record of how streams and snapshots are encoded.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::tables {

inline constexpr NamedNumber kEncodeLegacyStreamProfiles[] = {
    {"Baseline", 1}, {"Main", 2}, {"Extended", 3}, {"High", 4}};
using EncodeLegacyStreamProfile = Named<kEncodeLegacyStreamProfiles, -1, NoCase | ElseNothing>;

inline constexpr const char* kEncodeLegacyStreamAudioFormats[] = {"G.711A", "PCM", "G.711Mu", "AMR", "AAC"};
using EncodeLegacyStreamAudioFormat = Named<kEncodeLegacyStreamAudioFormats>;

struct CFG_ENCODE_LEGACY_STREAM
{
    uint8_t bVideoEnable;
    BitRateControl::Byte byBitRateControl;
    uint8_t byFrameRate;  // of snapshots signed: -n is one in n seconds
    VideoCompression::Byte byCompression;
    uint8_t byResolution;
    uint8_t byQuality;  // bit 7: of 100 rather than 6
    uint16_t wBitRate;
    uint8_t bAudioEnable;
    EncodeLegacyStreamAudioFormat::Byte byAudioFormat;
    uint8_t abyReserved1[2];
    uint16_t wAudioDepth;
    uint8_t byReserved2;
    EncodeLegacyStreamProfile::Byte byH264Profile;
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
