// What gateways know of the smaller devices behind them: properties, changes and history.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Time.h"

namespace kt::traffic {

struct ThingsProperty
{
    char name[64];
    char value[256];  // as text, but for lists
    int32_t type;     // 1 integer, 2 boolean, 3 text, 4 list of integers, 0 another
    int32_t itemCount;
    int32_t items[128];
};
void Convert(Io& at, ThingsProperty& property);  // {"name": value}

struct ThingsGetConfigParam
{
    char productID[64];
    char deviceID[128];
    std::vector<std::string> names;
};
void Fields(Io& io, ThingsGetConfigParam& r);

struct ThingsProperties
{
    char productID[64];
    char deviceID[128];
    std::vector<ThingsProperty> properties;
};
bool Fields(Io& io, ThingsProperties& r);

struct ThingsDevInfo
{
    char devID[128];
    char devClass[128];
};
void Fields(Io& io, ThingsDevInfo& r);

struct ThingsGetNetStateResult
{
    uint32_t dwSize = sizeof(ThingsGetNetStateResult);
    int32_t connectState;  // 0 or 1, -1: not known
};
void Fields(Io& io, ThingsGetNetStateResult& r);

struct ThingsAttachParam
{
    char productID[64];
    char deviceID[64];
    int32_t topic;  // 0 all, 1 properties, 2 events
};
void Fields(Io& io, ThingsAttachParam& r);

inline constexpr const char* kThingsTopics[] = {"*", "Props", "Events"};
using ThingsTopic = Named<kThingsTopics>;

struct ThingsNotifyInfo
{
    ThingsTopic topic;
    int32_t SID;
    char productID[64];
    char deviceID[128];
    char eventID[64];
    DateTimeMs eventTime;
    std::vector<ThingsProperty> properties;
};
void Fields(Io& io, ThingsNotifyInfo& r);

using CReqThignsGetConfig = Request<"Things.get", ThingsGetConfigParam, ThingsProperties, Answer::Params>;
using CReqThignsSetConfig = Request<"Things.set", ThingsProperties, None, Answer::Result>;
using CReqThignsGetDevCaps = Request<"Things.getDevCaps", Member<"DeviceID", char[128]>,
                                     Member<"Caps", std::vector<std::string>>, Answer::Params>;
using CReqThignsGetDevList =
    Request<"Things.getDevlist", None, Member<"Devlist", std::vector<ThingsDevInfo>>, Answer::Params>;
using CReqThignsGetNetState = Request<"Things.getNetState", None, ThingsGetNetStateResult, Answer::Params>;
using CReqThignsAttach =
    Attach<"Things.attach", "client.notifyThings", ThingsNotifyInfo, ThingsAttachParam, Proc::None>;
using CReqThignsDetach = Detach<"Things.detach">;

// ---- history: a search is three requests ----

struct ThingsHistoryStartParam
{
    std::vector<std::string> topics;
};
void Fields(Io& io, ThingsHistoryStartParam& r);

struct ThingsHistoryStartResult
{
    uint32_t token;
    uint32_t count;
};
void Fields(Io& io, ThingsHistoryStartResult& r);

struct ThingsHistoryFindParam
{
    uint32_t token;
    uint32_t offset;
    uint32_t count;
};
void Fields(Io& io, ThingsHistoryFindParam& r);

struct ThingsHistoryRecord
{
    char eventID[32];
    char deviceID[32];
    char devSN[64];
    DateTimeMs eventTime;
    char productID[32];
    int32_t order;
    std::vector<ThingsProperty> properties;
};
bool Fields(Io& io, ThingsHistoryRecord& r);

struct ThingsHistoryFindResult
{
    std::vector<ThingsHistoryRecord> records;
};
bool Fields(Io& io, ThingsHistoryFindResult& r);

using CReqThingsHistoryDataStart =
    Request<"Things.startHistoryData", ThingsHistoryStartParam, ThingsHistoryStartResult>;
using CReqThingsHistoryDataDoFind = Request<"Things.doHistoryData", ThingsHistoryFindParam, ThingsHistoryFindResult>;
using CReqThingsHistoryDataStop = Request<"Things.stopHistoryData", Member<"Token", uint32_t>>;

}  // namespace kt::traffic
