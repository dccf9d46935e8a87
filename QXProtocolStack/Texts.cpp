#include "QXProtocolStack/Texts.h"

#include <cstdio>
#include <cstring>

#include "Json/Reader.h"
#include "Utils/EnumText.h"
#include "Utils/Text.h"
#include "api/QorlixConfig.h"

namespace QX_QORLIX {

using namespace Qorlix::Json;
using namespace Qorlix::Utils;

namespace {

constexpr NamedNumber kDeviceClasses[] = {
    {"", 0},     {"DVR", 1},   {"NVS", 2},  {"IPC", 3},     {"NVR", 4},  {"SVR", 5},  {"ITC", 6},
    {"ITS", 7},  {"NVD", 8},   {"ATM", 9},  {"MATRIX", 10}, {"IVS", 11}, {"A", 12},   {"ZRB", 13},
    {"ZRQ", 14}, {"ZRKX", 15}, {"ZRC", 16}, {"ZRM", 17},    {"ZRA", 18}, {"ZRP", 19}, {"ARC", 12}};
constexpr const char* kWrittenDeviceClasses[] = {"", "DVR", "NVS", "IPC", "NVR", "SVR", "", "ITS", "NVD", "", "MATRIX"};
constexpr const char* kRemoteProtocols[] = {"Local",     "Kelto2",  "Kelto3",    "Rtsp",   "Onvif",    "AEBell",
                                            "Panasonic", "Sony",    "Dynacolor", "TCWS",   "Samsung",  "YOKO",
                                            "AXIS",      "SANYO",   "Bosch",     "PECLO",  "Provideo", "ACTi",
                                            "Vivotek",   "Arecont", "PrivateEH", "IMatek", "Shany",    "VideoTrec"};
constexpr const char* kStreamTypes[] = {"Main", "Extra1", "Extra2", "Extra3"};
constexpr const char* kDefinitions[] = {"Standard", "High"};
constexpr const char* kSplitModes[] = {"Split1", "Split8"};
constexpr const char* kAtmModes[] = {"ATM", "ATMTxn", "TrafficCar"};
constexpr NamedNumber kConfigSetOptions[] = {{"NeedRestart", QX_CONFIG_NEED_RESTART},
                                             {"NeedReboot", QX_CONFIG_NEED_REBOOT},
                                             {"WriteFileError", QX_CONFIG_WRITE_FILE_ERROR},
                                             {"CapsNotSupport", QX_CONFIG_CAPS_NOT_SUPPORT},
                                             {"ValidateFailed", QX_CONFIG_VALIDATE_FAILED}};

bool ScanTime(const char* text, QX_TimeInfo* out)
{
    return sscanf(text, "%4d-%2d-%2d %2d:%2d:%2d", &out->nYear, &out->nMonth, &out->nDay, &out->nHour, &out->nMinute,
                  &out->nSecond) == 6;
}

}  // namespace

bool ParseTimeInfoText(const char* text, QX_TimeInfo* out)
{
    if (!text || !out) return false;
    out->dwSize = sizeof(*out);
    out->nMillisecond = 0;
    return ScanTime(text, out);
}

bool GetJsonTimeInfo(const Value& value, QX_TimeInfo* out)
{
    return out && value.asCString() && ScanTime(value.asCString(), out);
}

std::string FormatTimeInfoText(const QX_TimeInfo& time)
{
    char text[80];
    FormatToBuffer(text, sizeof(text), "%d-%d-%d %d:%d:%d", time.nYear, time.nMonth, time.nDay, time.nHour,
                   time.nMinute, time.nSecond);
    return text;
}

bool CJsonConvertHelper::JsonToDate(const Value& value, QX_TimeInfo* out)
{
    return sscanf(value.asString().c_str(), "%4d-%2d-%2d", &out->nYear, &out->nMonth, &out->nDay) == 3;
}

bool SampleDate(const Io& at, QX_TimeInfo& time)
{
    return at.Sample(time.nYear, 1971, 2037) && at.Sample(time.nMonth, 1, 12) && at.Sample(time.nDay, 1, 28);
}

void Convert(Io& at, const TimeText& text)
{
    if (SampleDate(at, text.time)) return;
    if (at.reads)
        ParseTimeInfoText(at.In().asCString(), &text.time);
    else
        at.Out() = FormatTimeInfoText(text.time);
}

void Convert(Io& at, const DateText& text)
{
    if (SampleDate(at, text.time)) return;
    if (at.reads) {
        CJsonConvertHelper::JsonToDate(at.In(), &text.time);
    } else {
        char date[48];
        FormatToBuffer(date, sizeof(date), "%04d-%02d-%02d", text.time.nYear, text.time.nMonth, text.time.nDay);
        at.Out() = date;
    }
}

int ConvertStringToDeviceClass(const char* text)
{
    for (const auto& [name, number] : kDeviceClasses) {
        if (CompareStringNoCase(text, name) == 0) return number;
    }
    return 0;
}

std::string ConvertDeviceClassToString(int deviceClass)
{
    return ConvertEnumToString(deviceClass, kWrittenDeviceClasses);
}

int ConvertStringToRemoteProtocol(const char* text)
{
    return ConvertStringToEnum(text, kRemoteProtocols);
}

std::string ConvertRemoteProtocolToString(int protocol)
{
    return ConvertEnumToString(protocol, kRemoteProtocols);
}

int ConvertStringToStreamType(const std::string& text)
{
    return text == "Auto" ? -1 : ConvertStringToEnum(text, kStreamTypes);
}

std::string ConvertStreamTypeToString(int type)
{
    if (type == -1) return "Auto";
    return ConvertEnumToString(type >= 1 && type <= 3 ? type : 0, kStreamTypes);
}

int ConvertStringToDefinition(const std::string& text)
{
    return ConvertJsonToEnumOrDefault(text, kDefinitions, -1);
}

std::string ConvertDefinitionToString(int definition)
{
    return ConvertEnumToString(definition, kDefinitions);
}

void ConvertStringToAudioCompression(const std::string& text, int* out)
{
    *out = ConvertStringToEnum(text, kAudioCompressions);
}

std::string ConvertAudioCompressionToString(int compression)
{
    const std::string text = ConvertEnumToString(compression, kAudioCompressions);
    return text.empty() ? kAudioCompressions[0] : text;
}

int ParseNameFlags(const Value& names, std::span<const NamedNumber> flags)
{
    int found = 0;
    if (!names.isArray()) return found;
    for (const Value& name : names) {
        for (const auto& [text, flag] : flags) {
            if (name.asString() == text) found |= flag;
        }
    }
    return found;
}

int ParseConfigSetOptions(const Value& options)
{
    return ParseNameFlags(options, kConfigSetOptions);
}

bool CJsonConvertHelper::TimeSectionToJson(const TimeSection* section, Value& out)
{
    if (!section) return false;
    char text[128];
    FormatToBuffer(text, sizeof(text), "%d %02d:%02d:%02d-%02d:%02d:%02d", section->bEnable, section->nBeginHour,
                   section->nBeginMinute, section->nBeginSecond, section->nEndHour, section->nEndMinute,
                   section->nEndSecond);
    out = text;
    return true;
}

bool CJsonConvertHelper::JsonToTimeSection(const Value& value, TimeSection* out)
{
    return out &&
           sscanf(value.asString().c_str(), "%d %2d:%2d:%2d-%2d:%2d:%2d", &out->bEnable, &out->nBeginHour,
                  &out->nBeginMinute, &out->nBeginSecond, &out->nEndHour, &out->nEndMinute, &out->nEndSecond) == 7;
}

bool CJsonConvertHelper::SensorModeToJson(const int* mode, Value& out)
{
    out = *mode == 1 ? "NO" : "NC";
    return true;
}

bool CJsonConvertHelper::JsonToSensorMode(const Value& value, int* mode)
{
    if (value.isNull()) return false;
    *mode = value.asString() == "NO";
    return true;
}

std::string CJsonConvertHelper::SplitModeToText(int mode)
{
    return kSplitModes[mode == 1];
}

int CJsonConvertHelper::TextToSplitMode(const char* text)
{
    return ConvertStringToEnum(text, kSplitModes);
}

std::string CJsonConvertHelper::AtmModeToText(int mode)
{
    return kAtmModes[mode == 0 || mode == 1 ? mode : 2];
}

int CJsonConvertHelper::TextToAtmMode(const char* text)
{
    return ConvertStringToEnum(text, kAtmModes);
}

const char* ExtractTextBetween(const char* source, const char* startMark, const char* endMark, char* out, int outSize)
{
    return ExtractBetween(source, startMark, endMark, out, outSize);
}

unsigned ParseObjectIdFromText(const char* text, const int& length)
{
    Value root;
    if (!text || length <= 0 || !Reader().parse(text, text + length, root, false)) return 0;
    return std::as_const(root)["object"].asUInt();
}

}  // namespace QX_QORLIX
