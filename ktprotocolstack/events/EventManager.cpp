#include "ktprotocolstack/events/EventManager.h"

#include <algorithm>

#include "Utils/Digest.h"
#include "Utils/EventNames.h"
#include "Utils/Log.h"
#include "Utils/NameTables.h"
#include "Utils/ParamConvert.h"
#include "ktprotocolstack/events/ArmingEvents.h"
#include "ktprotocolstack/events/SiteEvents.h"
#include "ktprotocolstack/events/TransitEvents.h"

namespace kt::events {
namespace {

constexpr const char* kStartStop[] = {"Start", "Stop"};
constexpr NumberedName kOlderNames[] = {{-1, "All"},
                                        {0x2101, "AlarmLocal"},
                                        {0x2102, "VideoMotion"},
                                        {0x2103, "VideoLoss"},
                                        {0x2104, "VideoBlind"},
                                        {0x2105, "AudioDetect"},
                                        {0x2106, "StorageLowSpace"},
                                        {0x2107, "StorageFailure"},
                                        {0x210B, "Emergency"},
                                        {0x210D, "AudioDetect"},
                                        {0x2116, "Record"},
                                        {0x2118, "Reboot"},
                                        {0x2128, "StorageFailure"},
                                        {0x2131, "StorageFailure"},
                                        {0x2132, "NetMonitorAbort"},
                                        {0x2134, "BatteryLowPower"},
                                        {0x2135, "TemperatureAlarm"},
                                        {0x213E, "StorageState"}};

void Begin(Value& params, const char* code, int32_t notStarted, int32_t index)
{
    params["code"] = code;
    Io io = Io::Writer(params);
    io("action", Names{notStarted, kStartStop, 0, ElseNothing})("index", index);
}

template <class Record>
const Record& As(const NotifyEventParam& event)
{
    return *static_cast<const Record*>(event.pRecord);
}

void TellAlarm(Value& params, const AlarmLocalEventInfo& alarm)
{
    Begin(params, "AlarmLocal", alarm.bNotStarted, alarm.nIndex);
    params["UTC"] = ConvertDateTimeToUtc(alarm.stuUTC);
    params["EventID"] = alarm.nToldID;
    Write(params["data"]["Name"], alarm.szName);
}

void TellServiceAlarm(Value& params, const DravoServiceAlarmEventInfo& alarm)
{
    Begin(params, "DravoServiceAlarm", alarm.nAction, alarm.nIndex);
    params["param"] = Value();
    Write(params["data"]["ServiceAlarm"], alarm.szServiceAlarm);
}

void TellCard(Value& params, const CardRecordInfo& card)
{
    Begin(params, "CardRecord", card.bNotStarted, card.nIndex);
    for (uint32_t i = 0; i < std::min<uint32_t>(card.nFieldNum, uint32_t(std::size(card.szField))); ++i)
        Write(params["data"]["Field"][i], card.szField[i]);
    if (const char* flag = card.emSaveFlag.Name(); *flag) params["data"]["SaveFlag"] = flag;
}

void TellIndex(Value& params, const char* code, const IndexedEventInfo& event)
{
    Begin(params, code, event.bNotStarted, event.nIndex);
    params["data"] = Value();
}

}  // namespace

bool Fields(Io& io, NotifyEventParam& event)
{
    if (!event.pRecord) return false;
    switch (event.emKind) {
        case ToldEvent::AlarmLocal:
            TellAlarm(io.Out(), As<AlarmLocalEventInfo>(event));
            break;
        case ToldEvent::DravoServiceAlarm:
            TellServiceAlarm(io.Out(), As<DravoServiceAlarmEventInfo>(event));
            break;
        case ToldEvent::CardRecord:
            TellCard(io.Out(), As<CardRecordInfo>(event));
            break;
        case ToldEvent::AlarmNet:
            TellIndex(io.Out(), "AlarmNet", As<IndexedEventInfo>(event));
            break;
        case ToldEvent::VideoMotion:
            TellIndex(io.Out(), "VideoMotion", As<IndexedEventInfo>(event));
            break;
        case ToldEvent::WideViewRegion:
            Begin(io.Out(), "WideViewRegion", -1, 0);
            if (As<WideViewRegionEventInfo>(event).nAction == 0) io.Out()["action"] = "Pulse";
            break;
        case ToldEvent::ApkInstallRequest:
            Begin(io.Out(), "NASApkInstallRequest", -1, 0);
            io.Out()["action"] = "Pulse";
            Write(io.Out()["data"]["ApkPath"], As<ApkInstallRequestInfo>(event).szApkPath);
            break;
    }
    return true;
}

void CopyNotifyEventParam(const NotifyEventParam* from, NotifyEventParam* to)
{
    using T = NotifyEventParam;
    CopyFields(from, to, &T::emKind, &T::pRecord);
}

void CopyCardRecordInfo(const CardRecordInfo* from, CardRecordInfo* to)
{
    using T = CardRecordInfo;
    CopyFields(from, to, &T::bNotStarted, &T::nIndex, &T::nFieldNum, &T::szField, &T::emSaveFlag);
}

void CopyIndexedEventInfo(const IndexedEventInfo* from, IndexedEventInfo* to)
{
    using T = IndexedEventInfo;
    CopyFields(from, to, &T::bNotStarted, &T::nIndex);
}

void CopyWideViewRegionEventInfo(const WideViewRegionEventInfo* from, WideViewRegionEventInfo* to)
{
    using T = WideViewRegionEventInfo;
    CopyFields(from, to, &T::nAction);
}

void CopyApkInstallRequestInfo(const ApkInstallRequestInfo* from, ApkInstallRequestInfo* to)
{
    using T = ApkInstallRequestInfo;
    CopyFields(from, to, &T::szApkPath);
}

void CopyDravoServiceAlarmEventInfo(const DravoServiceAlarmEventInfo* from, DravoServiceAlarmEventInfo* to)
{
    if (from && to) *to = *from;
}

void CopyConfirmEventParam(const ConfirmEventParam* from, ConfirmEventParam* to)
{
    using T = ConfirmEventParam;
    CopyFields(from, to, &T::nIndex, &T::emCode, &T::pszPassword, &T::bUseAlarmCode, &T::nAlarmCode);
}

char* CReqEventConfirmEvent::Serialize(int* length)
{
    *length = 0;
    Value root;
    if (!PackParams(root)) return nullptr;
    const char* method = HasPassword() ? "eventManager.confirmEventByPassword" : GetMethod();
    return NewText(root, method, {GetSession(), GetId(), GetObject()}, 0, length);
}

bool CReqEventConfirmEvent::PackParams(Value& root)
{
    Value& params = root["params"];
    params["index"] = in.nIndex;
    const char* known = CEventNameRegistry::Instance()->FindAlarmName(in.nAlarmCode);
    if (in.bUseAlarmCode == 1)
        params["code"] = known ? known : "";
    else
        Io::Writer(params)("code", in.emCode);
    params["name"] = Value();
    if (!HasPassword()) return true;
    char digest[9]{};
    MakeOldDigest(digest, in.pszPassword);
    params["password"] = plainPassword ? std::string(in.pszPassword) : Md5HexUpper(digest);
    return true;
}

void CopyEventReceiptInput(const EventReceiptInput* from, EventReceiptInput* to)
{
    CopyFields(from, to, &EventReceiptInput::dwEventID);
}

void Fields(Io& io, EventReceiptInput& input)
{
    io("eventID", input.dwEventID);
}

bool Fields(Io& io, EventResetParams& params)
{
    return io("index", params.nIndex).Targets("code", params.strCode);
}

void Fields(Io& io, EventLinkRequest& request)
{
    io("code", List{request.nCodeNum, request.emCodes, NullWhenEmpty | NegativeIsNone});
}

void Fields(Io& io, EventLinkAnswer& answer)
{
    io("name", answer.emLinks);
}

void Fields(Io& io, RemoteEventLinkRequest& request)
{
    io("Channel", request.nChannel);
    io("Code", List{request.nCodeNum, request.emCodes, NullWhenEmpty | NegativeIsNone});
}

void Convert(Io& at, RemoteEventLinkItem& item)
{
    Convert(at, List{item.nLinkNum, item.emLinks});
}

void Fields(Io& io, RemoteEventLinkAnswer& answer)
{
    io("Name", List{answer.nItemNum, answer.stuItems});
}

bool Fields(Io& io, EventIndexesRequest& request)
{
    const char* name = CEventNameRegistry::Instance()->FindAlarmName(request.nCode);
    const bool known = name && *name, one = known && std::string_view(name) != "All";
    if (!one) LOG_INFO(known ? "szEventCode is not in m_mapCodeMatchStr" : "szEventCode is null");
    if (one) io.Out()["code"] = name;
    return one;
}

void Fields(Io& io, EventIndexesAnswer& answer)
{
    io("indexes", List{answer.nIndexNum, answer.nIndexes});
}

bool CReqEventManagerGetEventIndexes::ParseResult(const Value& answer)
{
    return Request::ParseResult(answer) && !answer["params"]["indexes"].isNull();
}

const char* ConvertAlarmCodeToName(int32_t code)
{
    return NameOf(kOlderNames, code, "");
}

}  // namespace kt::events
