/*
 * Reads the OpenIntelli envelope, the events that can travel inside it, and the nested data
 * itself. The single row of kRows joins the envelope record to TakeOpenData, which turns
 * szRuleType into a number, lets FindOpenEvent choose a row for it and has that row decode
 * OpenData into pstuOpenData. The hook depends on szRuleType, so the envelope's Fields must have
 * run before it.
 */
#include "ktprotocolstack/smartevents/OpenIntelliEvents.h"

#include "Utils/EventNames.h"
#include "Utils/Log.h"
#include "ktprotocolstack/smartevents/BehaviourEvents.h"

namespace kt::smartevents {

void Fields(Io& io, OpenAttribute& r)
{
    io("AttrTypeName", r.szAttrTypeName)("AttrValueName", r.szAttrValueName);
}

void Fields(Io& io, OpenObject& r)
{
    io("ObjectId", r.nObjectId)("BoundingBox", r.stuBoundingBox)("ObjectTypeName", r.szObjectTypeName);
    io("ObjectAttribute", AtMost{r.attributes, 128});
}

void Fields(Io& io, DEV_EVENT_OPEN_INTELLI_INFO& r)
{
    io("OpenCode", r.szOpenCode)("OpenName", r.szOpenName)("RuleType", r.szRuleType);
    io("Objects", AtMost{r.objects, 100});
    io.At("UserData")("AlarmId", r.nAlarmId);
}

void Fields(Io& io, DEV_EVENT_OBJECT_NUM_DETECTION_INFO& r)
{
    // The cast picks the overload for the base. Without it the call would choose this same
    // function again and recurse without end.
    Fields(io, static_cast<GroupedEvent&>(r));
    io("AreaID", r.dwAreaID)("PresetID", r.dwPresetID)("Number", r.nNumber)("Image", r.stuImage);
}

void Fields(Io& io, StatAttributeValue& r)
{
    io("AttrTypeID", r.nAttrTypeID)("ValueID", r.nValueID)("AttrType", r.szAttrType)("Value", r.szValue);
}

void Fields(Io& io, StatAttribute& r)
{
    io("Number", r.nNumber)("AttrMap", AtMost{r.attrMap, 20});
}

void Fields(Io& io, StatDetail& r)
{
    io("Type", r.szType)("TypeID", r.nTypeID)("Number", r.nNumber);
    io("Attribute", AtMost{r.attributes, 1024});
}

void Fields(Io& io, NET_DEV_EVENT_CROSSLINE_STAT_INFO& r)
{
    io("Class", r.szClass)("UTCMS", r.dwUTCMS)("RuleID", r.dwRuleID)("AreaID", r.dwAreaID);
    io("Direction", r.emDirection)("Number", r.nNumber);
    io("StatDetail", AtMost{r.details, 16});
}

void Fields(Io& io, NET_DEV_EVENT_AUDIO_MUTATION_INFO& r)
{
    // szName is inherited from SmartEvent, and the size of 32 is passed by hand.
    io("Name", Buffer{r.szName, 32})("StartTime", r.stuStartTime)("ACK", r.dwACK)("Type", r.emType);
}

static void TakeRegion(const SmartItem& item, StayDetectionEventInfo& r)
{
    KeepGaps(item.data, r);
}

static const EventRow* FindOpenEvent(int32_t ruleType)
{
    // Local to this function, so these rows serve the data of an envelope and nothing else.
    static constexpr EventRow kOpenRows[] = {
        EventOf<DEV_EVENT_OBJECT_NUM_DETECTION_INFO>("ObjectNumDetection"),
        EventOf<NET_DEV_EVENT_CROSSLINE_STAT_INFO>("CrossLineStat"),
        EventOf<NET_DEV_EVENT_REGIONNUM_STAT_INFO>("RegionNumStat"),
        EventOf<DEV_EVENT_STAY_INFO, &TakeRegion>("StayDetection"),
        EventOf<NET_DEV_EVENT_AUDIO_MUTATION_INFO>("AudioMutation"),
    };
    for (const EventRow& row : kOpenRows) {
        if (int32_t(row.nNumber) == ruleType) return &row;
    }
    // Four more names may go on to the general lookup. Any other rule type yields null, even one
    // that FindEvent would know. The spelling "GenealAttitude" has to match the name table as it
    // stands.
    for (const char* name : {"CrossLineDetection", "CrossRegionDetection", "AnythingDetect", "GenealAttitude"}) {
        if (GetRuleTypeByName(name) == ruleType) return FindEvent(ruleType);
    }
    return nullptr;
}

static void TakeOpenData(const SmartItem& item, DEV_EVENT_OPEN_INTELLI_INFO& r)
{
    const int32_t ruleType = GetRuleTypeByName(r.szRuleType);
    // 0 stands for a name without a number. It must not reach the search, where a listed name that
    // also gave 0 would match it.
    const EventRow* row = ruleType ? FindOpenEvent(ruleType) : nullptr;
    // Leaves before pstuOpenData is assigned, so the envelope's other fields stay usable.
    if (!row)
        return LOG_ERROR("OpenIntelli(EVENT_IVS_OPEN_INTELLI) do not support the rule type :%s, EventCode is %x",
                         r.szRuleType, ruleType);
    const Value& data = item.data["OpenData"];
    // The nested data starts with an empty group instead of the envelope's, while notice and
    // dwFlags are carried over from the outer item.
    EventGroupInfo group{};
    SmartItem open{data, data, group, item.notice};
    open.dwFlags = item.dwFlags;
    WithGroupOrZero own;  // the group is that of the open data alone
    open.Fill(own);
    r.pstuOpenData = row->Decode(open);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_OPEN_INTELLI_INFO, &TakeOpenData>("OpenIntelli"),
};
const std::span<const EventRow> kOpenIntelliEvents = kRows;

}  // namespace kt::smartevents
