// The older record of how streams and snapshots are encoded.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::tables {

inline constexpr NamedNumber kLegacyH264Profiles[] = {{"Baseline", 1}, {"Main", 2}, {"Extended", 3}, {"High", 4}};
using LegacyH264Profile = Named<kLegacyH264Profiles, -1, NoCase | ElseNothing>;

inline constexpr const char* kLegacyAudioFormats[] = {"G.711A", "PCM", "G.711Mu", "AMR", "AAC"};
using LegacyAudioFormat = Named<kLegacyAudioFormats>;

struct LegacyFrameSize
{
    int32_t width, height;
    int32_t ntscHeight;  // 0: the same
};
inline constexpr LegacyFrameSize kLegacyFrameSizes[] = {
    {704, 576, 480}, {352, 576, 480}, {704, 288, 240}, {352, 288, 240}, {176, 144, 120}, {640, 480, 0},
    {320, 240, 0},   {480, 480, 0},   {160, 128, 0},   {800, 592, 0},   {1024, 768, 0},  {1280, 800, 0},
    {1280, 1024, 0}, {1600, 1024, 0}, {1600, 1200, 0}, {1920, 1200, 0}, {240, 192, 0},   {1280, 720, 0},
    {1920, 1080, 0}, {1280, 960, 0},  {1872, 1408, 0}, {3744, 1408, 0}, {2048, 1536, 0}, {2432, 2050, 0},
    {1216, 1024, 0}, {1408, 1024, 0}, {3296, 2472, 0}, {2560, 1920, 0}, {960, 576, 480}, {960, 720, 0},
    {640, 360, 0},   {320, 180, 0},   {160, 90, 0}};

struct CFG_ENCODE_LEGACY_STREAM
{
    uint8_t bVideoEnable;
    BitRateControl::Byte byBitRateControl;
    uint8_t byFrameRate;  // of snapshots signed: -n is one in n seconds
    VideoCompression::Byte byCompression;
    uint8_t byResolution;  // a position in kLegacyFrameSizes
    uint8_t byQuality;     // with bit 7: 1 to 100, else 1 to 6
    uint16_t wBitRate;
    uint8_t bAudioEnable;
    LegacyAudioFormat::Byte byAudioFormat;
    uint8_t abyReserved1[2];
    uint16_t wAudioDepth;
    uint8_t byReserved2;
    LegacyH264Profile::Byte byH264Profile;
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
void StartLike(const CFG_ENCODE_LEGACY& record, CFG_ENCODE_LEGACY& fresh);  // with the scales of the qualities

}  // namespace kt::tables
