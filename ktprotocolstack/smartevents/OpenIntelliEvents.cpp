#include "ktprotocolstack/smartevents/OpenIntelliEvents.h"

#include <cstdlib>

#include "Utils/EventNames.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {

void Fields(Io& io, OpenAttribute& r)
{
    io("AttrTypeName", r.szAttrTypeName)("AttrValueName", r.szAttrValueName);
}

void Fields(Io& io, OpenObject& r)
{
    io("ObjectId", r.nObjectId)("BoundingBox", r.stuBoundingBox)("ObjectTypeName", r.szObjectTypeName);
    io("ObjectAttribute", List{r.nObjectAttributeNum, r.stuObjectAttribute});
}

void Fields(Io& io, DEV_EVENT_OPEN_INTELLI_INFO& r)
{
    io("OpenCode", r.szOpenCode)("OpenName", r.szOpenName)("RuleType", r.szRuleType);
    io("Objects", List{r.nObjectsNum, r.stuObjects});
    io.At("UserData")("AlarmId", r.nAlarmId);
}

void Fields(Io& io, DEV_EVENT_OBJECT_NUM_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("AreaID", r.dwAreaID)("PresetID", r.dwPresetID)("Number", r.nNumber)("Image", r.stuImage);
}

void Fields(Io& io, StatAttributeValue& r)
{
    io("AttrTypeID", r.nAttrTypeID)("ValueID", r.nValueID)("AttrType", r.szAttrType)("Value", r.szValue);
}

void Fields(Io& io, StatAttribute& r)
{
    io("Number", r.nNumber)("AttrMap", List{r.nAttrMapNum, r.stuAttrMap});
}

void Fields(Io& io, StatDetail& r)
{
    io("Type", r.szType)("TypeID", r.nTypeID)("Number", r.nNumber);
    io("Attribute", List{r.nAttributeNum, r.stuAttribute});
}

void Fields(Io& io, NET_DEV_EVENT_CROSSLINE_STAT_INFO& r)
{
    io("Class", r.szClass)("UTCMS", r.dwUTCMS)("RuleID", r.dwRuleID)("AreaID", r.dwAreaID);
    io("Direction", r.emDirection)("Number", r.nNumber);
    io("StatDetail", List{r.nStatDetailNum, r.stuStatDetail});
}

void Fields(Io& io, NET_DEV_EVENT_AUDIO_MUTATION_INFO& r)
{
    io("Name", r.szName)("StartTime", r.stuStartTime)("ACK", r.dwACK)("Type", r.emType);
}

// Most of a statistics record is never used: its memory is not touched before it is.
static AnyRecord DecodeStat(const SmartItem& item)
{
    using Record = NET_DEV_EVENT_CROSSLINE_STAT_INFO;
    static_assert(std::is_trivially_destructible_v<Record>);
    auto* record = static_cast<Record*>(std::calloc(1, sizeof(Record)));
    AnyRecord made{record, {std::free, sizeof(Record)}};
    if (!record) return made;
    Io io = Io::Reader(item.data);
    item.Fill(*record);
    Fields(io, *record);
    return made;
}

static const EventRow* FindOpenEvent(int32_t ruleType)
{
    static constexpr EventRow kOpenRows[] = {
        EventOf<DEV_EVENT_OBJECT_NUM_DETECTION_INFO>("ObjectNumDetection"),
        {"CrossLineStat", 0, sizeof(NET_DEV_EVENT_CROSSLINE_STAT_INFO), DecodeStat},
        {"RegionNumStat", 0, sizeof(NET_DEV_EVENT_CROSSLINE_STAT_INFO), DecodeStat},
        EventOf<NET_DEV_EVENT_AUDIO_MUTATION_INFO>("AudioMutation"),
    };
    for (const EventRow& row : kOpenRows) {
        if (GetRuleTypeByName(row.szName) == ruleType) return &row;
    }
    for (const char* name :
         {"CrossLineDetection", "CrossRegionDetection", "StayDetection", "AnythingDetect", "GenealAttitude"}) {
        if (GetRuleTypeByName(name) == ruleType) return FindEvent(ruleType);
    }
    return nullptr;
}

static void TakeOpenData(const SmartItem& item, DEV_EVENT_OPEN_INTELLI_INFO& r)
{
    const int32_t ruleType = GetRuleTypeByName(r.szRuleType);
    const EventRow* row = ruleType ? FindOpenEvent(ruleType) : nullptr;
    if (!row)
        return LOG_ERROR("OpenIntelli(EVENT_IVS_OPEN_INTELLI) do not support the rule type :%s, EventCode is %x",
                         r.szRuleType, ruleType);
    const Value& data = item.data["OpenData"];
    EventGroupInfo group{};
    SmartItem open{data, data, group, item.notice};
    open.dwFlags = item.dwFlags;
    GroupOrZero own;
    open.FillGroup(own);
    r.pstuOpenData = row->Decode(open);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_OPEN_INTELLI_INFO, &TakeOpenData>("OpenIntelli"),
};
const std::span<const EventRow> kOpenIntelliEvents = kRows;

}  // namespace kt::smartevents
