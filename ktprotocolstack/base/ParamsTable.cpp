#include "ktprotocolstack/base/ParamsTable.h"

#include <algorithm>
#include <cstring>

#include "Json/Reader.h"
#include "ktprotocolstack/base/ArrayDepth.h"

namespace kt {
namespace {

constexpr std::pair<std::string_view, ConfigNameValues> kConfigNames[] = {{"ThermographyOptions", {1, 1}},
                                                                          {"FlatFieldCorrection", {1, 0}},
                                                                          {"ThermographyFusion", {1, 0}},
                                                                          {"LCEState", {1, 0}},
                                                                          {"GPSLocationVersion", {0, 0}},
                                                                          {"AudioMatrixSilence", {0, 2}},
                                                                          {"AudioMatrixConfig", {1, 0}},
                                                                          {"WorkTime", {0, 0}},
                                                                          {"AroudWifiSearch", {1, 0}},
                                                                          {"LightingSchedule", {1, 0}},
                                                                          {"VideoInDayNight", {1, 1}},
                                                                          {"PowerUp", {1, 0}},
                                                                          {"WLan", {0, 0}},
                                                                          {"PSTNPersonServer", {0, 0}},
                                                                          {"ArmLink", {0, 0}},
                                                                          {"CabinLedTimeSchedule", {1, 0}},
                                                                          {"PSTNTestPlan", {0, 0}},
                                                                          {"DefenceArmMode", {0, 0}},
                                                                          {"SensorMode", {0, 0}},
                                                                          {"AlarmLamp", {0, 0}},
                                                                          {"RadarSpeedMeasure", {0, 0}},
                                                                          {"LaserDistMeasure", {1, 0}},
                                                                          {"PrivacyMasking", {1, 1}},
                                                                          {"VideoWidgetNumberStat", {1, 0}},
                                                                          {"VideoWidget2", {1, 0}}};

}  // namespace

bool ParseParamsTable(const char* answer, void* records, int recordsLength, int32_t* writtenLength,
                      ParseTableElement parseElement, int elementSize, int elementDepth, bool isArray, bool clearFirst)
{
    if (!answer || !records || elementSize < 1 || recordsLength < elementSize) return false;
    if (clearFirst) std::memset(records, 0, size_t(recordsLength));
    Value parsed;
    if (!Reader().parse(answer, parsed, false)) return false;
    const Value &root = parsed, &table = root["params"]["table"];
    if (!root["result"].asBool()) return false;
    const bool isList = isArray && CJsonArrayDepth(4).Measure(table) == int64_t(elementDepth) + 1;
    const int count = int(std::min<int64_t>(isList ? table.size() : 1, recordsLength / elementSize));
    for (int i = 0; i < count; ++i) {
        const Value& element = isList ? table[i] : table;
        if (element.isNull()) continue;
        parseElement(element, static_cast<char*>(records) + ptrdiff_t(i) * elementSize);
        if (writtenLength) *writtenLength += elementSize;
    }
    return true;
}

bool PackParamsTable(const void* records, int recordsLength, char* text, int textLength, PackTableElement packElement,
                     int elementSize, int, bool isArray, bool forceArray)
{
    if (!records || !text || textLength < 1 || elementSize < 1) return false;
    std::memset(text, 0, size_t(textLength));
    Value table;
    const int count = isArray ? recordsLength / elementSize : 1;
    for (int i = 0; i < count; ++i)
        packElement(static_cast<const char*>(records) + ptrdiff_t(i) * elementSize,
                    forceArray || count > 1 ? table[i] : table);
    const std::string packed = table.toCompactString();
    if (packed.size() >= size_t(textLength)) return false;
    std::memcpy(text, packed.data(), packed.size());
    return true;
}

bool BuildConfigNameMap(std::map<std::string_view, ConfigNameValues>* names)
{
    names->insert(std::begin(kConfigNames), std::end(kConfigNames));
    return true;
}

}  // namespace kt
