// What gateways know of the smaller devices behind them: properties, changes and history.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Time.h"

namespace kt::traffic {

enum class ThingsValueType : int32_t
{
    Other,
    Integer,
    Boolean,  // "true" or "false"
    Text,
    Integers,
    Decimal,   // a number with a point, such as "21.5"
    Decimals,  // a list with such numbers
};

struct ThingsValue
{
    char name[64];
    char value[256];  // as text; a list is in `items` or `decimals` instead
    ThingsValueType type;
    int32_t itemCount;
};

struct ThingsProperty : ThingsValue
{
    int32_t items[128];
    double decimals[128];
    Original original;
};
void Fields(Io& io, ThingsProperty& property);  // {"name": value}

struct ThingsNotifyProperty : ThingsValue
{
    int32_t items[64];
    double decimals[64];
};
using ThingsHistoryProperty = ThingsNotifyProperty;

struct ThingsName
{
    char name[64];
};
void Convert(Io& at, ThingsName& name);

struct ThingsGetConfigParam
{
    uint32_t dwSize = sizeof(ThingsGetConfigParam);
    char productID[64];
    char deviceID[128];
    std::vector<ThingsName> names;
};
void Fields(Io& io, ThingsGetConfigParam& r);

struct ThingsGetConfigResult
{
    uint32_t dwSize = sizeof(ThingsGetConfigResult);
    char productID[64];
    char deviceID[128];
    std::vector<ThingsProperty> properties;
    Original original;
};
bool Fields(Io& io, ThingsGetConfigResult& r);
using ThingsSetConfigParam = ThingsGetConfigResult;

struct ThingsGetDevCapsParam
{
    uint32_t dwSize = sizeof(ThingsGetDevCapsParam);
    char deviceID[128];
};
void Fields(Io& io, ThingsGetDevCapsParam& r);

struct ThingsGetDevCapsResult
{
    uint32_t dwSize = sizeof(ThingsGetDevCapsResult);
    std::vector<ThingsName> caps;
};
bool Fields(Io& io, ThingsGetDevCapsResult& r);

struct ThingsDevInfo
{
    char devID[128];
    char devClass[128];
};
void Fields(Io& io, ThingsDevInfo& r);

struct ThingsGetDevListResult
{
    uint32_t dwSize = sizeof(ThingsGetDevListResult);
    std::vector<ThingsDevInfo> devices;
};
bool Fields(Io& io, ThingsGetDevListResult& r);

struct ThingsGetNetStateResult
{
    uint32_t dwSize = sizeof(ThingsGetNetStateResult);
    int32_t connectState;  // 0 or 1, -1: not known
};
void Fields(Io& io, ThingsGetNetStateResult& r);

inline constexpr const char* kThingsTopics[] = {"*", "Props", "Events"};
using ThingsTopic = Named<kThingsTopics>;

struct ThingsAttachParam
{
    char productID[64];
    char deviceID[128];
    ThingsTopic topic;
};
void Fields(Io& io, ThingsAttachParam& r);

struct ThingsNotifyInfo
{
    ThingsTopic topic;
    int32_t SID;
    char productID[64];
    char deviceID[128];
    char eventID[64];
    DateTimeMs eventTime;
    std::vector<ThingsNotifyProperty> properties;
};
void Fields(Io& io, ThingsNotifyInfo& r);

using CReqThignsGetConfig = Request<"Things.get", ThingsGetConfigParam, ThingsGetConfigResult, Answer::Params>;
using CReqThignsSetConfig = Request<"Things.set", ThingsSetConfigParam, None, Answer::Result>;
using CReqThignsGetDevCaps =
    Request<"Things.getDevCaps", ThingsGetDevCapsParam, ThingsGetDevCapsResult, Answer::Params>;
using CReqThignsGetDevList = Request<"Things.getDevlist", None, ThingsGetDevListResult, Answer::Params>;
using CReqThignsGetNetState = Request<"Things.getNetState", None, ThingsGetNetStateResult, Answer::Params>;
using CReqThignsAttach =
    Attach<"Things.attach", "client.notifyThings", ThingsNotifyInfo, ThingsAttachParam, Proc::None, SignedSid>;
using CReqThignsDetach = Detach<"Things.detach", Answer::Default, SignedSid>;

// ---- history: a search is three requests ----

struct ThingsHistoryStartParam
{
    uint32_t dwSize = sizeof(ThingsHistoryStartParam);
    std::vector<std::string> topics;  // at most 64
};
void Fields(Io& io, ThingsHistoryStartParam& r);

struct ThingsHistoryStartResult
{
    uint32_t dwSize = sizeof(ThingsHistoryStartResult);
    uint32_t token;
    uint32_t count;
};
void Fields(Io& io, ThingsHistoryStartResult& r);

struct ThingsHistoryFindParam
{
    uint32_t dwSize = sizeof(ThingsHistoryFindParam);
    uint32_t token;
    uint32_t offset;
    uint32_t count;
};
void Fields(Io& io, ThingsHistoryFindParam& r);

struct ThingsHistoryRecord
{
    char eventID[64];
    char deviceID[128];
    char devSN[64];
    DateTimeMs eventTime;
    char productID[64];
    int32_t order;
    std::vector<ThingsHistoryProperty> properties;
};
bool Fields(Io& io, ThingsHistoryRecord& r);

struct ThingsHistoryFindResult
{
    uint32_t dwSize = sizeof(ThingsHistoryFindResult);
    std::vector<ThingsHistoryRecord> records;  // of a bad answer: up to the one whose data cannot be read
};
bool Fields(Io& io, ThingsHistoryFindResult& r);

using CReqThingsHistoryDataStart =
    Request<"Things.startHistoryData", ThingsHistoryStartParam, ThingsHistoryStartResult>;
using CReqThingsHistoryDataDoFind =
    Request<"Things.doHistoryData", ThingsHistoryFindParam, ThingsHistoryFindResult, Answer::Result, ReadsBad>;
using CReqThingsHistoryDataStop = Request<"Things.stopHistoryData", Member<"Token", uint32_t>>;

}  // namespace kt::traffic
