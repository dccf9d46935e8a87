#include "ktprotocolstack/files/EventFileCondition.h"

#include <algorithm>
#include <cstring>
#include <iterator>
#include <string_view>

#include "Utils/Log.h"
#include "ktprotocolstack/base/RuleType.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::files {
namespace {

Value GetEventName(int32_t code)
{
    constexpr int32_t kEvery = 1;
    if (code == kEvery) return "*";
    Value name;
    Write(name, RuleType{code});
    return name;
}

void PackDirs(std::string_view dirs, Value& value)
{
    constexpr size_t kLongest = 259;
    for (size_t end = 0; end != dirs.npos; dirs.remove_prefix(end == dirs.npos ? 0 : end + 1)) {
        end = dirs.find(';');
        value.append(std::string(dirs.substr(0, std::min(end, kLongest))));
    }
}

}  // namespace

void PackCardFilter(const CardFilter& card, Value& value)
{
    Io io = Io::Writer(value);
    CardFilter filter = card;
    io.Out();
    if (filter.emType == 0) {
        value["Type"] = "Card";
        io("No", filter.szNo)("Trade", filter.nTrade)("Error", filter.nError);
        io("Amount", filter.szAmount)("Change", filter.szChange);
    } else if (filter.emType == 1) {
        value["Type"] = "Field";
        io("Field", List{filter.nFieldNum, filter.szField});
    }
}

const char* ConvertFileFlagToString(int32_t flag)
{
    return kFileFlags[uint32_t(flag) < std::size(kFileFlags) ? flag : 0];
}

bool PackEventFileCondition(const EventFileCondition& condition, Value& value, bool byObject)
{
    static constexpr const char* kTypes[] = {"", "jpg", "kav"};
    static constexpr const char* kStreams[] = {"", "Main", "Extra1", "Extra2", "Extra3", "ExtraX"};
    static constexpr const char* kOrders[] = {"", "Ascent", "Descent"};
    static constexpr const char* kObjects[] = {"Unknown", "Human", "Vehicle", "NonMotor", "*"};
    const int32_t eventNum = byObject ? condition.nEventExNum : condition.nEventNum;
    if (condition.dwSize == 0) return false;
    if (condition.nFlagNum < 0) return LOG_FAIL(false, "nMaxFlagCount = %d", condition.nFlagNum);
    if (eventNum < 0) return LOG_FAIL(false, "nMaxEventNum = %d", eventNum);

    if (condition.nMediaType == 1 || condition.nMediaType == 2) value["Types"][0] = kTypes[condition.nMediaType];
    value["Channel"] = condition.nChannel;
    if (condition.emTimeType == 0) {
        SetJsonTime(value["StartTime"], condition.stuStartTime);
        SetJsonTime(value["EndTime"], condition.stuEndTime);
    } else if (condition.emTimeType == 1) {
        SetJsonTimeIso(value["StartTimeRealUTC"], condition.stuStartTimeRealUTC);
        SetJsonTimeIso(value["EndTimeRealUTC"], condition.stuEndTimeRealUTC);
    }
    if (condition.byVideoStream > 0 && condition.byVideoStream < std::size(kStreams))
        value["VideoStream"] = kStreams[condition.byVideoStream];

    const int32_t* const flags = condition.nFlags;
    const int32_t flagNum = std::min<int32_t>(condition.nFlagNum, std::size(condition.nFlags));
    for (int i = 0; i < flagNum; ++i) value["Flags"][i] = ConvertFileFlagToString(flags[i]);
    if (flagNum == 0) value["Flags"][0] = "*";
    if (std::find(flags, flags + flagNum, kCardFlag) != flags + flagNum)
        PackCardFilter(condition.stuCard, value["Card"]);

    for (int i = 0; !byObject && i < std::min<int>(eventNum, std::size(condition.nEventCodes)); ++i)
        value["Events"][i] = GetEventName(condition.nEventCodes[i]);
    for (int i = 0; byObject && i < std::min<int>(eventNum, std::size(condition.stuEventsEx)); ++i) {
        const EventObjectFilter& filter = condition.stuEventsEx[i];
        Value& event = value["EventsEx"][i];
        event["Code"] = GetEventName(filter.nCode);
        const uint32_t count = std::min<uint32_t>(uint32_t(filter.nObjectTypeNum), std::size(filter.emObjectTypes));
        for (uint32_t j = 0; j < count; ++j) {
            const uint32_t type = uint32_t(filter.emObjectTypes[j]);
            event["ObjectType"][j] = kObjects[type < std::size(kObjects) ? type : 0];
        }
    }

    if (condition.pszDirs) PackDirs(condition.pszDirs, value["Dirs"]);
    for (int i = 0; i < std::min<int>(condition.nUserNum, std::size(condition.szUsers)); ++i)
        Write(value["Users"][i], condition.szUsers[i]);
    const uint32_t order = uint32_t(condition.emOrder);
    if (order != 0) value["Order"] = kOrders[order < std::size(kOrders) ? order : 0];
    if (condition.emCombination != 0) value["Combination"] = condition.emCombination == 1;
    return true;
}

}  // namespace kt::files
