#include "ktprotocolstack/site/PositionManager.h"

#include <cstring>

#include "Utils/EventNames.h"
#include "Utils/Text.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt::site {
namespace {

struct PackedUtc
{
    PackedDateTime& time;
};
void Convert(Io& at, const PackedUtc& packed)  // only read
{
    if (!at.reads) return;
    QX_NetTime time{};
    Read(at.In(), Utc{time});
    PackNetTime(time, &packed.time);
}

uint8_t& NotRealTime(GpsInfo& gps)
{
    return gps.byNotRealTime;
}
template <class Record>
uint8_t& NotRealTime(Record& record)
{
    return record.notRealTime;
}

template <class Record>
AnyRecord Decode(const Value& detail, bool notRealTime)
{
    AnyRecord made = MakeAnyRecord<Record>();
    Record& record = *static_cast<Record*>(made.get());
    Read(detail, record);
    NotRealTime(record) = notRealTime;
    return made;
}

constexpr struct
{
    uint32_t code;
    const char* name;
    AnyRecord (*decode)(const Value& detail, bool notRealTime);
} kReports[] = {{kOverspeedReport, "OverspeedEvent", &Decode<OverspeedEventInfo>},
                {kDriverCheckReport, "DriverCheckEvent", &Decode<DriverCheckEventInfo>},
                {kEnclosureReport, "EnclosureEvent", &Decode<EnclosureEventInfo>},
                {kGpsReport, "GPSStatus", &Decode<GpsInfo>}};

}  // namespace

void Fields(Io& io, OverspeedEventInfo& r)
{
    io("Type", r.type)("LimitSpeed", r.limitSpeed)("Speed", r.speed)("Longitude", Dms{r.longitude});
    io("Latitude", Dms{r.latitude}).IfPresent("UTC", PackedUtc{r.time});
}

void Fields(Io& io, DriverCheckEventInfo& r)
{
    if (io.reads) std::strcpy(r.eventName, "DriverCheck");
    io("Type", r.type)("DriverNo", r.driverNo).IfPresent("UTC", PackedUtc{r.time});
}

void Fields(Io& io, EnclosureEventInfo& r)
{
    if (io.In()["Type"].isString()) {  // a single one has no list
        r.typeCount = 1;
        io("Type", r.types[0]);
    } else {
        io("Type", List{r.typeCount, r.types});
    }
    io("Action", List{r.actionCount, r.actions});
    io("DriverNo", r.driverNo)("EnclosureID", r.enclosureId)("LimitSpeed", r.limitSpeed)("Speed", r.speed);
    io("Longitude", Dms{r.longitude})("Latitude", Dms{r.latitude}).IfPresent("UTC", Utc{r.time});
}

char* CReqListenPosition::Serialize(int* length)
{
    *length = 0;
    Value root;
    if (requestType == kOpenPositionManager)
        return WriteRequest(root, "PositionManager.factory.instance", length, ObjectNever);
    if (requestType != kAttachPositions) return nullptr;
    Value& params = root["params"];
    params["object"] = object;
    params["proc"] = session;
    for (const auto& report : kReports) {
        if (excludedCodes.contains(report.code)) params["exceptType"].append(report.name);
    }
    return WriteRequest(root, "PositionManager.attachUniformInfo", length, ObjectAlways);
}

int CReqListenPosition::OnPacket(const char* text, int length)
{
    Value root;
    if (!ReadPacket(text, length, root)) return 0;
    const Value& message = root;
    const Value& answer = message["result"];
    if (requestType == kOpenPositionManager) {
        if (!answer.isNull()) result = int32_t(answer.asUInt());
        return 1;
    }
    if (requestType != kAttachPositions) return 0;
    notifyFlag = !answer.asBool();
    if (notifyFlag) return TakeNotification(message);
    result = 1;
    return 1;
}

bool CReqListenPosition::TakeNotification(const Value& message)
{
    // The device spells it so.
    if (CompareStringNoCase(message["method"].asCString(), "client.notifyPostionUniformInfo") != 0) return false;
    const Value& params = message["params"];
    if (params["infoList"].type() != arrayValue) return false;
    const Value& listId = params["infoListID"];
    std::list<ResultItem> items;
    for (const Value& info : params["infoList"]) {
        const Value& detail = info["Detail"];
        ResultItem item;
        item.infoListId = listId.isUInt() ? listId.asUInt() : listId.isInt() ? uint32_t(listId.asInt()) : 0;
        item.code = uint32_t(CEventNameRegistry::Instance()->GetAlarmCode(info["Type"].asString().c_str()));
        for (const auto& report : kReports) {
            if (report.code == item.code && !detail.isNull())
                item.record = report.decode(detail, !info["RealTime"].isNull() && !info["RealTime"].asBool());
        }
        if (!item.record) continue;
        item.recordSize = item.record.get_deleter().nSize;
        items.push_back(std::move(item));
    }
    const bool taken = !items.empty();
    AddResults(std::move(items));
    return taken;
}

void Fields(Io& io, PositionAddressInfo& r)
{
    io.At("position")("Address", r.address);
}

void Fields(Io& io, CityRoadListInfo& r)
{
    io.At("info")("City", r.city)("RoadList", List{r.roadCount, r.roads});
}

}  // namespace kt::site
