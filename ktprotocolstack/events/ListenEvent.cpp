/*
 * Subscribes to a device's events and turns each notification into typed records. One request
 * object first opens the event manager and then attaches; requestType selects both what is
 * serialized and how an answer is understood. After attaching, a packet without a result is a
 * notification: each of its events gets a code from its name, the code finds a row in the tables
 * of all event files, and that row decodes the record. The row index and the table of record
 * formats are shared by the whole process and are built on first use.
 */
#include "ktprotocolstack/events/ListenEvent.h"

#include <algorithm>
#include <cstring>
#include <mutex>
#include <unordered_map>

#include "Json/Reader.h"
#include "Utils/EventNames.h"
#include "Utils/Log.h"
#include "Utils/Text.h"
#include "ktprotocolstack/base/Packet.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {
namespace {

// Other names that some devices use for these events.
constexpr NamedNumber kOtherNames[] = {{"TorvaneVehicleProhibited", 0x21A1},
                                       {"TrafficRVMQQueue", 0x335E},
                                       {"AlarmVqmGPS", 0x3489},
                                       {"QVFireDetection", 0x6001},
                                       {"QVSmogDetection", 0x6002}};
// The position of a name is cast to EventAction further down, so the order here has to follow that
// enumeration.
constexpr const char* kActions[] = {"Pulse", "Start", "Stop", "State"};

int32_t CodeOf(const Value& name)
{
    // The registry goes first; the other names are tried only when it gives 0. So
    // TorvaneVehicleProhibited becomes 0x21A1 if the registry does not know it, and 0 is left when
    // neither does.
    const int32_t code = CEventNameRegistry::Instance()->GetAlarmCode(name.asString().c_str());
    int32_t other = 0;
    if (code == 0) Read(name, Names{other, kOtherNames});
    return code ? code : other;
}

const EventRow* FindEvent(int32_t code)
{
    // Never destroyed: a call may outlast exit.
    static const auto& rows = *new auto([] {
        std::unordered_map<int32_t, const EventRow*> made;
        for (const std::span<const EventRow> file : AllEvents()) {
            // emplace keeps the row that is already there, so of two rows with the same number the
            // one from the file listed earlier in AllEvents wins.
            for (const EventRow& row : file) made.emplace(int32_t(row.nNumber), &row);
        }
        return made;
    }());
    const auto found = rows.find(code);
    return found == rows.end() ? nullptr : found->second;
}

// Formats chosen per event code. The mutex guards byCode, since calls may come from several
// threads.
struct Formats
{
    std::mutex mutex;
    std::unordered_map<int32_t, int32_t> byCode;
};
Formats& AllFormats()
{
    // Allocated and not freed, so the mutex still exists for a thread that asks while the process
    // is ending.
    static Formats& formats = *new Formats;
    return formats;
}

}  // namespace

std::span<const std::span<const EventRow>> AllEvents()
{
    // A new file of events has to be added here; otherwise FindEvent does not see its rows and
    // their events are dropped.
    static const std::span<const EventRow> files[] = {
        kAccessEvents,       //
        kArmingEvents,       //
        kDetectionEvents,    //
        kDeviceStateEvents,  //
        kDoorEvents,         //
        kFireEvents,         //
        kInspectionEvents,   //
        kJunctionEvents,     //
        kNetworkEvents,      //
        kPanelEvents,        //
        kPeopleEvents,       //
        kPeripheralEvents,   //
        kRoadEvents,         //
        kRobotEvents,        //
        kSecurityEvents,     //
        kSensorEvents,       //
        kSignalEvents,       //
        kSiteEvents,         //
        kStorageEvents,      //
        kSystemEvents,       //
        kTrafficEvents,      //
        kTrafficFlowEvents,  //
        kTransitEvents,      //
        kVehicleEvents,      //
        kWifiEvents,         //
    };
    return files;
}

void StreamItem::FillBase(RealTime* base) const
{
    // When the device sent no RealUTC, the flag is false and stuRealUTC is left as it was.
    base->bRealUTC = !data["RealUTC"].isNull();
    if (base->bRealUTC) FillTime("RealUTC", base->stuRealUTC);
}

void StreamItem::FillTime(const char* key, const AnyTime& time) const
{
    // Starts at zero, so a missing key gives a time of zeros. The milliseconds come from UTCMS
    // whichever key was asked for, even when that key is missing.
    QX_DateTimeEx read{};
    if (!data[key].isNull()) ConvertUtcToDateTimeEx(&read, data[key].asUInt());
    if (!data["UTCMS"].isNull()) read.nMillisecond = int32_t(data["UTCMS"].asUInt());
    // Hands the structure over as a run of integers that starts at nYear; the count is its size
    // divided by that of one field.
    time.Set(&read.nYear, sizeof read / sizeof read.nYear);
}

CReqListenEvent::CReqListenEvent()
{
    // The first step. Serialize and TakePacket both depend on requestType, which has to become
    // kAttachEvents before the subscription can be sent.
    requestType = kOpenEventManager;
}

void CReqListenEvent::SetListenInfo(const RequestInfo* info, int given, const int* wanted, unsigned count)
{
    SetRequestInfo(info);
    codesGiven = given;
    // At most 64 codes are kept: of 100 the last 36 are dropped. They are copied, so the caller's
    // array may go away afterwards.
    codeCount = std::min<unsigned>(count, unsigned(std::size(codes)));
    if (wanted) std::copy_n(wanted, codeCount, codes);
}

char* CReqListenEvent::Serialize(int* length)
{
    Value root;
    if (requestType == kOpenEventManager)
        return WriteRequest(root, "eventManager.factory.instance", length, ObjectNever);
    // Any other request type gives no text at all.
    if (requestType != kAttachEvents) return nullptr;
    if (!codesGiven) root["params"]["codes"][0] = "All";
    for (uint32_t i = 0; codesGiven && i < codeCount; ++i) {
        const char* name = CEventNameRegistry::Instance()->FindAlarmName(codes[i]);
        // A code without a name is skipped. When none has a name, no codes member is made here,
        // instead of an empty list.
        if (name && *name) root["params"]["codes"].append(name);
    }
    return WriteRequest(root, GetAttachMethod(), length, ObjectAlways | ParamsOptional);
}

int CReqListenEvent::OnPacket(const char* text, int length)
{
    return DeserializeWithBinary(text, text ? int(TextSize(text, length)) : 0, 0);
}

int CReqListenEvent::DeserializeWithBinary(const char* buffer, int jsonLength, int binaryLength)
{
    bool understood = false;
    // The callback's own answer comes out through understood. Both have to be true: the work
    // stayed within the allowance, and the packet made sense.
    return WithinAllowance([&] { understood = TakePacket(buffer, jsonLength, binaryLength); }) && understood;
}

bool CReqListenEvent::TakePacket(const char* buffer, int jsonLength, int binaryLength)
{
    Value root;
    if (!buffer ||
        !Reader().parse(buffer, buffer + (jsonLength > 0 ? size_t(jsonLength) : strlen(buffer)), root, false)) {
        LOG_ERROR("Json parse fail");
        return false;
    }
    // Reading through a const reference keeps operator[] from adding missing members to the parsed
    // message.
    const Value& message = root;
    const Value& answer = message["result"];
    if (requestType == kOpenEventManager) {
        // Without a result the packet still counts as understood, and the earlier value of result
        // stays.
        if (!answer.isNull()) result = int32_t(answer.asUInt());
        return true;
    }
    if (requestType != kAttachEvents) return false;
    // The reply to the attach request carries a result and a notification does not; nothing else
    // tells them apart here.
    notifyFlag = answer.isNull();
    if (notifyFlag) return TakeNotification(message, buffer + std::max(jsonLength, 0), binaryLength);
    result = answer.asBool();
    return true;
}

bool CReqListenEvent::TakeNotification(const Value& message, const char* binary, int binaryLength)
{
    if (CompareStringNoCase(message["method"].asCString(), "client.notifyEventStream") != 0) return false;
    const Value& events = message["params"]["eventList"];
    if (events.type() != arrayValue) return false;
    // Events are gathered in a local list and queued in one go, so running out of memory halfway
    // leaves the queue untouched.
    std::list<ResultItem> items;
    for (const Value& event : events) {
        ResultItem item;
        // An event that cannot be decoded is left out without spoiling the rest: of three events
        // with one unknown, two are queued and the packet counts as understood.
        if (ParseEventItem(event, &item, binary, binaryLength)) items.push_back(std::move(item));
    }
    if (items.empty()) return false;
    AddResults(std::move(items));
    return true;
}

bool CReqListenEvent::ParseEventItem(const Value& event, ResultItem* out, const char* binary, int binaryLength)
{
    const Value &data = event["Data"], &index = event["Index"];
    // A missing or unknown action counts as Pulse. Case does not matter: "stop" gives 2, its
    // position in kActions.
    int32_t action = Pulse;
    Read(event["Action"], Names{action, kActions, Pulse, NoCase});
    const int32_t code = CodeOf(event["Code"]);
    *out = {};
    out->code = uint32_t(code);
    if (data.isMember("EventID")) out->eventId = data["EventID"].asUInt();
    if (data.isMember("ACK")) out->ack = data["ACK"].asUInt();
    const EventRow* row = FindEvent(code);
    if (!row || !row->read) return false;
    // Anything but an integer counts as index 0. Reading 64 bits first lets an unsigned 4294967295
    // through, which then becomes -1.
    const int32_t number = index.isInt() || index.isUInt() ? int32_t(index.asInt64()) : 0;
    out->record = row->Decode({data, event, code, number, EventAction(action), binary, binaryLength});
    if (!out->record) return false;
    // The deleter belongs to the record's type and carries its size, which the untyped record
    // pointer cannot tell.
    out->recordSize = out->record.get_deleter().nSize;
    return true;
}

bool CReqListenEvent::ParseEventItemText(const std::string& text, ResultItem* out, const char* binary, int binaryLength)
{
    Value event;
    return Reader().parse(text, event, false) && ParseEventItem(event, out, binary, binaryLength);
}

void SetEventRecordFormat(const EventRecordFormat& entry)
{
    const std::lock_guard lock(AllFormats().mutex);
    // A later call for the same code replaces the earlier format.
    AllFormats().byCode[entry.nCode] = entry.nFormat;
}

int32_t GetEventRecordFormat(int32_t code)
{
    const std::lock_guard lock(AllFormats().mutex);
    // find, unlike operator[], adds no entry for a code that is merely asked about. A code without
    // an entry answers 0, the same as one set to 0.
    const auto found = AllFormats().byCode.find(code);
    return found == AllFormats().byCode.end() ? 0 : found->second;
}

}  // namespace kt::events
