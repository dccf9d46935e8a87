// Events of algorithms that others install on a device: an envelope around the data of an event.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct OpenAttribute
{
    char szAttrTypeName[128];
    char szAttrValueName[128];
};
void Fields(Io& io, OpenAttribute& r);

struct OpenObject
{
    int32_t nObjectId;
    Rect stuBoundingBox;
    char szObjectTypeName[128];
    std::vector<OpenAttribute> attributes;  // 128 at the most
};
void Fields(Io& io, OpenObject& r);

struct DEV_EVENT_OPEN_INTELLI_INFO : SmartEvent
{
    char szOpenCode[32];
    char szOpenName[128];
    char szRuleType[32];
    AnyRecord pstuOpenData;           // the record of the event that szRuleType names; null: not known
    std::vector<OpenObject> objects;  // 100 at the most
    int32_t nAlarmId;
};
void Fields(Io& io, DEV_EVENT_OPEN_INTELLI_INFO& r);

struct DEV_EVENT_OBJECT_NUM_DETECTION_INFO : GroupedEvent
{
    uint32_t dwAreaID;
    uint32_t dwPresetID;
    int32_t nNumber;
    ImageInfo stuImage;
};
void Fields(Io& io, DEV_EVENT_OBJECT_NUM_DETECTION_INFO& r);

struct StatAttributeValue
{
    int32_t nAttrTypeID;
    int32_t nValueID;
    char szAttrType[32];
    char szValue[32];
};
void Fields(Io& io, StatAttributeValue& r);

struct StatAttribute
{
    int32_t nNumber;
    std::vector<StatAttributeValue> attrMap;  // 20 at the most
};
void Fields(Io& io, StatAttribute& r);

struct StatDetail
{
    char szType[32];
    int32_t nTypeID;
    int32_t nNumber;
    std::vector<StatAttribute> attributes;  // 1024 at the most
};
void Fields(Io& io, StatDetail& r);

inline constexpr const char* kStatDirections[] = {"", "LeftToRight", "RightToLeft", "Both"};
using StatDirection = Named<kStatDirections>;

struct NET_DEV_EVENT_CROSSLINE_STAT_INFO : SmartEvent
{
    char szClass[16];
    uint32_t dwUTCMS;
    uint32_t dwRuleID;
    uint32_t dwAreaID;
    StatDirection emDirection;
    int32_t nNumber;
    std::vector<StatDetail> details;  // 16 at the most
};
void Fields(Io& io, NET_DEV_EVENT_CROSSLINE_STAT_INFO& r);
using NET_DEV_EVENT_REGIONNUM_STAT_INFO = NET_DEV_EVENT_CROSSLINE_STAT_INFO;

struct NET_DEV_EVENT_AUDIO_MUTATION_INFO : SmartEvent
{
    DateTime stuStartTime;
    uint32_t dwACK;
    Sound emType;
};
void Fields(Io& io, NET_DEV_EVENT_AUDIO_MUTATION_INFO& r);

}  // namespace kt::smartevents
