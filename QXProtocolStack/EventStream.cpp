#include "QXProtocolStack/EventStream.h"

#include <cstring>

#include "Json/Reader.h"
#include "QXProtocolStack/EventRows.h"
#include "Utils/Text.h"

namespace QX_QORLIX {
namespace {

const EventRow* FindEvent(const char* code)
{
    // Never destroyed: events arrive until the process is gone.
    static const auto& table = *new EventTable<StreamItem>{kDeviceEvents, kPanelEvents, kAccessEvents, kIntercomEvents};
    return table.Find(code);
}

int ReadAction(const Value& action)
{
    constexpr const char* kActions[] = {"Stop", "Start", "Pulse"};
    const char* name = action.asCString();
    for (int i = 0; name && i < 3; ++i) {
        if ((*name | 0x20) == (*kActions[i] | 0x20) && CompareStringNoCase(name, kActions[i]) == 0) return i;
    }
    return QX_EVENT_ACTION_UNKNOWN;
}

bool Decode(const EventRow& row, const Value& data, EventStreamRecord& record, const char* binary, int binaryLen)
{
    record.data.reset();
    record.pData = nullptr;
    record.nDataSize = 0;
    if (!row.read) return true;
    record.data = row.Decode({data, record.nIndex, record.emAction, binary, binaryLen});
    if (!record.data) return false;
    record.pData = record.data.get();
    record.nDataSize = int32_t(row.nRecordSize);
    return true;
}

}  // namespace

int32_t ReadEventIndex(const Value& index)
{
    return index.isInt() || index.isUInt() ? int32_t(index.asInt64()) : 0;
}

void StreamItem::FillTime(QX_TimeInfo& time) const
{
    ConvertUtcSecondsToTime(uint32_t(data["UTC"].asInt()), data["UTCMS"].asInt(), &time);
}

void StreamItem::FillTime(QX_DateTimeEx& time) const
{
    const Value& utc = data["UTC"];
    if (!utc.isNull()) ConvertUtcSecondsToTime(utc.asUInt(), 0, &time);
}

void StreamItem::FillTime(QX_NetTime& time) const
{
    const Value& utc = data["UTC"];
    if (!utc.isNull()) ConvertUtcSecondsToTime(utc.asUInt(), 0, &time);
}

bool StreamItem::FillRealTime(QX_TimeInfo& time) const
{
    const Value& utc = data["RealUTC"];
    return !utc.isNull() && ConvertUtcSecondsToTime(uint32_t(utc.asInt()), data["UTCMS"].asInt(), &time);
}

bool StreamItem::FillRealTime(QX_DateTimeEx& time) const
{
    const Value& utc = data["RealUTC"];
    if (utc.isNull()) return false;
    ConvertUtcSecondsToTime(utc.asInt64(), int32_t(data["UTCMS"].asUInt()), &time);
    return true;
}

bool IsHandledEventCode(const char* code)
{
    return FindEvent(code) != nullptr;
}

bool ParseEventData(const char* code, const Value& data, EventStreamRecord* record, const char* binary, int binaryLen)
{
    if (!record || data.type() != objectValue) return false;
    const EventRow* row = FindEvent(code);
    return row && Decode(*row, data, *record, binary, binaryLen);
}

char* CReqEventNotifyServerToClient::Serialize(int* outLen)
{
    *outLen = 0;
    return nullptr;
}

int CReqEventNotifyServerToClient::DeserializeWithBinary(const char* buffer, int jsonLen, int binaryLen)
{
    return ReadEvents(buffer, jsonLen, binaryLen, [this](EventStreamRecord& event) {
        m_events.push_back(std::move(event));
        return true;
    });
}

int ReadEvents(const char* buffer, int jsonLen, int binaryLen,
               const std::function<bool(EventStreamRecord& event)>& take)
{
    if (jsonLen < 0 || binaryLen < 0) return QX_ERROR_ANSWER;
    Document message;
    if (!message.parse(buffer, buffer + jsonLen)) return QX_ERROR_ANSWER;
    const Value& root = message.root();
    if (CompareStringNoCase(root["method"].asCString(), "client.notifyEventStream") != 0) return QX_ERROR_ANSWER;
    const Value& events = root["params"]["eventList"];
    if (!events.isArray()) return QX_ERROR_ANSWER;
    for (const Value& event : events) {
        const char* code = event["Code"].asCString();
        const EventRow* row = FindEvent(code);
        if (!row) continue;
        EventStreamRecord record;
        strncpy(record.szCode, code, sizeof(record.szCode) - 1);
        record.emAction = ReadAction(event["Action"]);
        record.nIndex = ReadEventIndex(event["Index"]);
        const Value& data = event["Data"];
        if (data.type() == objectValue) Decode(*row, data, record, buffer + jsonLen, binaryLen);
        if (!take(record)) break;
    }
    return 0;
}

}  // namespace QX_QORLIX
