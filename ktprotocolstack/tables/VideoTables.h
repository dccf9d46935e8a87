// The older records of pictures: colours, the camera's options, the video standard and what streams favour.
#pragma once

#include "ktprotocolstack/tables/TimeSection.h"

namespace kt::tables {

struct CFG_VIDEOCOLOR_LEGACY_SECTION
{
    CFG_TIME_SECTION_LEGACY stuTimeSection;
    uint8_t byBrightness;
    uint8_t byContrast;
    uint8_t bySaturation;
    uint8_t byHue;
    uint8_t abyReserved[4];
};
void Fields(Io& io, CFG_VIDEOCOLOR_LEGACY_SECTION& section);

struct CFG_VIDEOCOLOR_LEGACY
{
    uint8_t abyReserved[180];
    CFG_VIDEOCOLOR_LEGACY_SECTION stuSection[2];
};

inline constexpr const char* kLegacyVideoStandards[] = {"PAL", "NTSC", "SECAM"};
using LegacyVideoStandard = Named<kLegacyVideoStandards, 0, NoCase | ElseKeep | ElseNothing>;

struct CFG_VIDEOSTANDARD_LEGACY
{
    LegacyVideoStandard dwVideoStandard;
};

inline constexpr const char* kWhiteBalances[] = {"Disable",
                                                 "Auto",
                                                 "Custom",
                                                 "Sunny",
                                                 "Cloudy",
                                                 "Home",
                                                 "Office",
                                                 "Night",
                                                 "HighColorTemperature",
                                                 "LowColorTemperature",
                                                 "AutoColorTemperature",
                                                 "CustomColorTemperature"};
using WhiteBalance = Named<kWhiteBalances, 0, ElseFirst>;
inline std::string WhiteBalanceToText(WhiteBalance::Byte value)
{
    return value.Name();
}
inline WhiteBalance::Byte TextToWhiteBalance(const std::string& text)
{
    return WhiteBalance::Byte::FromName(text);
}

struct CFG_VIDEOINOPTIONS_LEGACY_NIGHT
{
    uint8_t byReserved1;
    uint8_t bySunriseHour;
    uint8_t bySunriseMinute;
    uint8_t bySunriseSecond;
    uint8_t bySunsetHour;
    uint8_t bySunsetMinute;
    uint8_t bySunsetSecond;
    WhiteBalance::Byte byWhiteBalance;
    uint8_t byGainRed;
    uint8_t byGainBlue;
    uint8_t byGainGreen;
    uint8_t byGain;
    uint8_t byGainAuto;
    uint8_t byBrightnessThreshold;
    uint8_t byReferenceLevel;
    uint8_t byExposureSpeed;
    float fExposureValue1;
    float fExposureValue2;
    uint8_t byReserved2;
    uint8_t byWideDynamicRange;
    uint8_t byReserved3[14];
};
void Fields(Io& io, CFG_VIDEOINOPTIONS_LEGACY_NIGHT& options);

inline constexpr const char* kSignalFormats[] = {"Inside", "BT656", "720p", "1080p", "1080i", "1080sF"};
using SignalFormat = Named<kSignalFormats, 0, ElseFirst>;
inline std::string SignalFormatToText(SignalFormat::Byte value)
{
    return value.Name();
}
inline SignalFormat::Byte TextToSignalFormat(const std::string& text)
{
    return SignalFormat::Byte::FromName(text);
}

struct CFG_VIDEOINOPTIONS_LEGACY
{
    uint8_t byReserved1[4];
    uint8_t byExposureSpeed;
    uint8_t byBacklight;
    uint8_t byReserved2;
    uint8_t bMirror;
    uint8_t bFlip;
    uint8_t byReserved3;
    uint8_t bIrisAuto;
    WhiteBalance::Byte byWhiteBalance;
    SignalFormat::Byte bySignalFormat;
    uint8_t byRotate90;
    float fExposureValue1;
    float fExposureValue2;
    CFG_VIDEOINOPTIONS_LEGACY_NIGHT stuNightOptions;
    uint8_t byGainRed;
    uint8_t byGainBlue;
    uint8_t byGainGreen;
    uint8_t byFlashMode;
    uint8_t byFlashValue;
    uint8_t byFlashPole;
    uint8_t byExternalSyncPhase;
    uint8_t byFlashPreValue;
    uint16_t wExternalSync;
    uint8_t byReserved4[2];
    uint8_t byWideDynamicRange;
};

inline constexpr const char* kStreamPolicies[] = {"Quality", "Fluency", "AutoAdapt"};
using StreamPolicy = Named<kStreamPolicies, 0, ElseNothing>;

struct CFG_DVRIP_TRANS_LEGACY
{
    uint32_t dwReserved;
    uint32_t bStreamPolicyEnable;
    StreamPolicy dwStreamPolicy;
};

}  // namespace kt::tables
