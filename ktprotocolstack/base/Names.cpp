#include "ktprotocolstack/base/Names.h"

#include <algorithm>
#include <cstring>

#include "Utils/Text.h"

namespace kt {
namespace {

struct Resolution
{
    const char* name;
    uint8_t kind, format;
};
constexpr Resolution kResolutions[] = {{"D1", 0, 0},
                                       {"704x576", 0, 1},
                                       {"704x480", 0, 2},
                                       {"704 * 576", 0, 1},
                                       {"704 * 480", 0, 2},
                                       {"HD1", 1, 3},
                                       {"352x576", 1, 4},
                                       {"352x480", 1, 5},
                                       {"352 * 576", 1, 4},
                                       {"352 * 480", 1, 5},
                                       {"BCIF", 2, 6},
                                       {"704x288", 2, 7},
                                       {"704x240", 2, 8},
                                       {"704 * 288", 2, 7},
                                       {"704 * 240", 2, 8},
                                       {"2CIF", 2, 6},
                                       {"CIF", 3, 9},
                                       {"352x288", 3, 10},
                                       {"352x240", 3, 11},
                                       {"352 * 288", 3, 10},
                                       {"352 * 240", 3, 11},
                                       {"QCIF", 4, 12},
                                       {"176x144", 4, 13},
                                       {"176x120", 4, 14},
                                       {"176 * 144", 4, 13},
                                       {"176 * 120", 4, 14},
                                       {"VGA", 5, 15},
                                       {"640x480", 5, 15},
                                       {"640 * 480", 5, 15},
                                       {"QVGA", 6, 16},
                                       {"320x240", 6, 16},
                                       {"320 * 240", 6, 16},
                                       {"SVCD", 7, 17},
                                       {"480x480", 7, 17},
                                       {"480 * 480", 7, 17},
                                       {"QQVGA", 8, 18},
                                       {"160x128", 8, 18},
                                       {"160 * 128", 8, 18},
                                       {"SVGA", 9, 19},
                                       {"800x592", 9, 19},
                                       {"800 * 592", 9, 19},
                                       {"XVGA", 10, 20},
                                       {"1024x768", 10, 20},
                                       {"1024 * 768", 10, 20},
                                       {"WXGA", 11, 21},
                                       {"1280x800", 11, 21},
                                       {"1280 * 800", 11, 21},
                                       {"SXGA", 12, 22},
                                       {"1280x1024", 12, 22},
                                       {"1280 * 1024", 12, 22},
                                       {"WSXGA", 13, 23},
                                       {"1600x1024", 13, 23},
                                       {"1600 * 1024", 13, 23},
                                       {"UXGA", 14, 24},
                                       {"1600x1200", 14, 24},
                                       {"1600*1200", 14, 24},
                                       {"WUXGA", 15, 25},
                                       {"1920x1200", 15, 25},
                                       {"1920 * 1200", 15, 25},
                                       {"ND1", 16, 26},
                                       {"240x192", 16, 26},
                                       {"240 * 192", 16, 26},
                                       {"720", 17, 27},
                                       {"1280x720", 17, 27},
                                       {"1280 * 720", 17, 27},
                                       {"720P", 17, 27},
                                       {"1080", 18, 28},
                                       {"1920x1080", 18, 28},
                                       {"1920 * 1080", 18, 28},
                                       {"1080P", 18, 28},
                                       {"1_3M", 19, 29},
                                       {"1280x960", 19, 29},
                                       {"1280 * 960", 19, 29},
                                       {"2_5M", 20, 30},
                                       {"1872x1408", 20, 30},
                                       {"1872 * 1408", 20, 30},
                                       {"5M", 21, 31},
                                       {"3744x1408", 21, 31},
                                       {"3744 * 1408", 21, 31},
                                       {"3M", 22, 32},
                                       {"2048x1536", 22, 32},
                                       {"2048 * 1536", 22, 32},
                                       {"5_0M", 23, 33},
                                       {"2432x2048", 23, 33},
                                       {"2432 * 2048", 23, 33},
                                       {"1_2M", 24, 34},
                                       {"1216x1024", 24, 34},
                                       {"1216 * 1024", 24, 34},
                                       {"1408x1024", 25, 35},
                                       {"1408 * 1024", 25, 35},
                                       {"3296x2472", 26, 36},
                                       {"3296 * 2472", 26, 36},
                                       {"5_1M", 27, 37},
                                       {"2560x1920", 27, 37},
                                       {"2560 * 1920", 27, 37},
                                       {"960H", 28, 38},
                                       {"960x576", 28, 39},
                                       {"960x480", 28, 40},
                                       {"960 * 576", 28, 39},
                                       {"960 * 480", 28, 40},
                                       {"DV720P", 29, 41},
                                       {"960x720", 29, 41},
                                       {"960 * 720", 29, 41},
                                       {"640x360", 30, 42},
                                       {"640 * 360", 30, 42},
                                       {"320x180", 31, 43},
                                       {"320 * 180", 31, 43},
                                       {"160x90", 32, 44},
                                       {"160*90", 32, 44},
                                       {"960x540", 33, 45},
                                       {"960 * 540", 33, 45},
                                       {"640x352", 34, 46},
                                       {"640 * 352", 34, 46},
                                       {"640x400", 35, 47},
                                       {"640 * 400", 35, 47},
                                       {"320x192", 36, 48},
                                       {"320 * 192", 36, 48},
                                       {"320x176", 37, 49},
                                       {"320 * 176", 37, 49},
                                       {"SVGA1", 38, 50},
                                       {"800x600", 38, 50},
                                       {"800 * 600", 38, 50},
                                       {"2560x1440", 39, 51},
                                       {"2560 * 1440", 39, 51},
                                       {"2304x1296", 40, 52},
                                       {"2304 * 1296", 40, 52},
                                       {"2592x1520", 41, 53},
                                       {"2592 * 1520", 41, 53},
                                       {"4000x3000", 42, 54},
                                       {"4000 * 3000", 42, 54},
                                       {"2880x2880", 43, 55},
                                       {"2880 * 2880", 43, 55},
                                       {"2880x2160", 44, 56},
                                       {"2880 * 2160", 44, 56},
                                       {"2688x1520", 45, 57},
                                       {"2688 * 1520", 45, 57},
                                       {"2592x1944", 46, 58},
                                       {"2592 * 1944", 46, 58},
                                       {"3072x1728", 47, 59},
                                       {"3072 * 1728", 47, 59},
                                       {"3072x2048", 48, 60},
                                       {"3072 * 2048", 48, 60},
                                       {"3840x2160", 49, 61},
                                       {"3840 * 2160", 49, 61}};

constexpr Resolution kUnknown = {"", 255, 255};

const Resolution& FindResolution(const char* name)
{
    for (const Resolution& row : kResolutions) {
        if (name && Qorlix::Utils::CompareStringNoCase(row.name, name) == 0) return row;
    }
    return kUnknown;
}

struct Keyword
{
    int group;
    const char* word;
    int code;
};
// Of each group, the first word that a text contains is used; of several groups, the last one.
constexpr Keyword kKeywords[] = {{0, "System", 1},       {0, "Config", 2},   {1, "Storage", 3},
                                 {1, "Event", 4},        {1, "Account", 6},  {2, "Log", 7},
                                 {2, "RemoteDevice", 9}, {3, "Playback", 8}, {3, "Record", 5}};

}  // namespace

int GetStorageFailureType(const std::string& text)
{
    return StorageFailure::FromName(text);
}

int GetRaidFailureType(const std::string& text)
{
    return RaidFailure::FromName(text);
}

int GetSafeBeltState(const std::string& text)
{
    return Named<kSafeBeltStates>::FromName(text);
}

int ConvertObjectAction(const char* text)
{
    return Named<kObjectActions, 0, NoCase>::FromName(text);
}

int GetResolutionClass(const char* name)
{
    return FindResolution(name).kind;
}

int GetResolutionFormat(const char* name)
{
    return FindResolution(name).format;
}

void ParseCategoryKeywords(const Value& texts, int* codes, unsigned maxCount, int* count)
{
    if (texts.isNull() || !codes) return;
    *count = 0;
    int code = -1;  // a text without a keyword repeats the code before
    const unsigned size = texts.isArray() ? std::min(texts.size(), maxCount) : 0;
    for (unsigned i = 0; i < size; ++i) {
        const std::string text = texts[i].asString();
        int found = -1;
        for (const Keyword& row : kKeywords) {
            if (row.group == found || text.find(row.word) == text.npos) continue;
            found = row.group;
            code = row.code;
        }
        if (code != -1 && std::find(codes, codes + *count, code) == codes + *count) codes[(*count)++] = code;
    }
}

bool ParseOpenStrobeState(const Value& text, uint8_t* state)
{
    *state = OpenStrobeState::Byte::FromName(text.asCString());
    return true;
}

bool ParseSafeBeltState(const Value& text, uint8_t* state)
{
    *state = SafeBeltState::Byte::FromName(text.asCString());
    return true;
}

bool ParseYesNo(const Value& text, int32_t* answer)
{
    *answer = YesOrNo::FromName(text.asCString());
    return *answer != 0;
}

bool GetJsonFaceDbType(const Value& text, int32_t* kind)
{
    const int32_t found = Named<kFaceDbTypes, 0, NoCase>::FromName(text.asCString());
    if (found != 0) *kind = found;
    return found != 0;
}

bool SetJsonFaceDbType(Value& text, int kind)
{
    const char* const name = FaceDbType(kind).Name();
    if (*name) text = name;
    return *name != 0;
}

void ParseCallerRole(const Value& object, CallerRoleInfo* caller)
{
    Read(object["Caller"], caller->emRole);
}

void ParseDataType(const Value& object, int* type)
{
    *type = ReportDataType::FromName(object["DataType"].asCString());
}

void ParseCategory(const Value& object, char (&text)[64])
{
    Io::Reader(object).IfPresent("Category", text);
}

bool ParseEventLongId(const Value& object, char (&text)[52])
{
    Read(object["EventLongID"], text);
    return true;
}

bool ParseAdditionalCode(const Value& object, char (&text)[36])
{
    Read(object["AdditionalCode"], text);
    return true;
}

void SetJsonStringFromBuffer(Value& text, const char* data, int len)
{
    text = data && len > 0 ? std::string(data, strnlen(data, size_t(len))) : std::string();
}

}  // namespace kt
