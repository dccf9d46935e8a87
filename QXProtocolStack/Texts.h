// What devices send as fixed texts and records hold as numbers: times, device classes, streams, codecs, modes.
#pragma once

#include <span>
#include <string>

#include "Json/Fields.h"
#include "Json/Value.h"
#include "api/QorlixTypes.h"

namespace QX_QORLIX {

using Qorlix::Json::Io;
using Qorlix::Json::Value;

// False unless all six numbers are there; those before the fault are set all the same.
bool ParseTimeInfoText(const char* text, QX_TimeInfo* out);  // 2024-01-05 03:04:05, or 2024-1-5 3:4:5
std::string FormatTimeInfoText(const QX_TimeInfo& time);     // 2024-1-5 3:4:5
bool GetJsonTimeInfo(const Value& value, QX_TimeInfo* out);  // dwSize and the millisecond are unchanged

// In field lists: io("StartTime", TimeText{record.stuStartTime}). The time keeps its value when the device sends no
// text.
struct TimeText
{
    QX_TimeInfo& time;
};
void Convert(Io& at, const TimeText& text);

struct DateText
{
    QX_TimeInfo& time;
};
void Convert(Io& at, const DateText& text);

bool SampleDate(const Io& at, QX_TimeInfo& time);  // as Io::Sample, for the conversions of times

int ConvertStringToDeviceClass(const char* text);  // QX_DEVICE_CLASS_..., in any letter case
std::string ConvertDeviceClassToString(int deviceClass);

int ConvertStringToRemoteProtocol(const char* text);
std::string ConvertRemoteProtocolToString(int protocol);

int ConvertStringToStreamType(const std::string& text);  // -1: "Auto", 0: "Main", 1 to 3: "Extra1" to "Extra3"
std::string ConvertStreamTypeToString(int type);

int ConvertStringToDefinition(const std::string& text);  // 0: "Standard", 1: "High", -1: another
std::string ConvertDefinitionToString(int definition);

// QX_AUDIO_...; for lists: io("Compression", Names{record.emCompression, kAudioCompressions})
inline constexpr const char* kAudioCompressions[] = {"PCM",   "ADPCM", "G.711A", "G.711Mu", "G.726",
                                                     "G.729", "MPEG2", "AMR",    "AAC"};
void ConvertStringToAudioCompression(const std::string& text, int* out);
std::string ConvertAudioCompressionToString(int compression);  // "PCM" for every unknown one

// For lists of names that a record holds as bits; other names and other values add nothing.
int ParseNameFlags(const Value& names, std::span<const Qorlix::Json::NamedNumber> flags);

int ParseConfigSetOptions(const Value& options);  // QX_CONFIG_…, of what a device says to a new configuration

struct TimeSection
{
    uint32_t dwSize;
    int32_t bEnable;
    int32_t nBeginHour, nBeginMinute, nBeginSecond;
    int32_t nEndHour, nEndMinute, nEndSecond;
};
static_assert(sizeof(TimeSection) == 32);

struct CJsonConvertHelper
{
    static bool TimeSectionToJson(const TimeSection* section, Value& out);  // 1 08:00:00-18:30:00
    static bool JsonToTimeSection(const Value& value, TimeSection* out);
    static bool JsonToDate(const Value& value, QX_TimeInfo* out);  // year, month and day alone

    static bool SensorModeToJson(const int* mode, Value& out);  // 1: "NO", else "NC"
    static bool JsonToSensorMode(const Value& value, int* mode);

    static std::string SplitModeToText(int mode);  // 1: "Split8", else "Split1"
    static int TextToSplitMode(const char* text);
    static std::string AtmModeToText(int mode);  // 0: "ATM", 1: "ATMTxn", else "TrafficCar"
    static int TextToAtmMode(const char* text);
};

// Copies what is between the marks and returns where it begins; null when a mark is missing or it does not fit.
const char* ExtractTextBetween(const char* source, const char* startMark, const char* endMark, char* out, int outSize);
unsigned ParseObjectIdFromText(const char* text, const int& length);  // the instance that a request addresses

}  // namespace QX_QORLIX
