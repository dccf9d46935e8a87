#include "ktprotocolstack/traffic/TrafficFluxStat.h"

#include "ktprotocolstack/base/Packet.h"
#include "ktprotocolstack/base/RoadUserTypes.h"

namespace kt::traffic {

void Fields(Io& io, TrafficFluxNotifyInfo& r)
{
    io("info", List{r.count, r.flows});
}

void Fields(Io& io, TrafficFluxStatCapsInfo& r)
{
    Io capsAt = io.At("caps");
    capsAt("SupportRealFlowStatCaps", r.supportRealFlowStatCaps);
    capsAt("SupportPeriodFlowStatCaps", r.supportPeriodFlowStatCaps);
}

char* CReqTrafficFluxStat::Serialize(int* length)
{
    *length = 0;
    return nullptr;
}

int CReqTrafficFluxStat::OnPacket(const char* text, int length)
{
    Value root;
    if (requestType != Subscribe && requestType != StartFind && requestType != DoFind && requestType != StopFind)
        return 0;
    if (!ReadPacket(text, length, root)) return 0;
    const Value& answer = std::as_const(root)["result"];
    const Value& params = std::as_const(root)["params"];
    if (!answer.isNull()) {
        notifyFlag = requestType == DoFind;
        result = answer.asBool();
    }
    if (requestType == Subscribe && answer.isNull()) {
        notifyFlag = 1;
        ResultItem item;
        item.record = MakeAnyRecord<TrafficFluxNotifyInfo>();
        Read(params, *static_cast<TrafficFluxNotifyInfo*>(item.record.get()));
        item.recordSize = sizeof(TrafficFluxNotifyInfo);
        AddResult(std::move(item));
    } else if (requestType == StartFind && !params["token"].isNull()) {
        token = params["token"].asUInt();
        totalCount = params["totalCount"].asUInt();
    } else if (requestType == DoFind && !answer.isNull()) {
        std::vector<TrafficFlowInfo> page;
        Read(params["info"], page);
        found = std::move(page);
    }
    return 1;
}

int ConvertRoadConditionState(const std::string& text)
{
    int state = 0;
    Read(Value(text), Names{state, kJams});
    return state;
}

}  // namespace kt::traffic
