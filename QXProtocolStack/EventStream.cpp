#include "QXProtocolStack/EventStream.h"

#include <algorithm>
#include <cstring>
#include <string_view>

#include "QXProtocolStack/EventRows.h"
#include "Utils/Log.h"
#include "Utils/Text.h"

namespace QX_QORLIX {
namespace {

// When the data of these events is deleted, the log says so.
constexpr struct
{
    uint32_t nNumber;
    const char* szText;
} kReleaseTexts[] = {
    {0x31C8, "DELETE KT_ALARM_WIRELESSDEV_LOWPOWER DATA"},
    {0x31D2, "DELETE KT_ALARM_DEFENCE_ARMMODE_CHANGE DATA"},
    {0x31D3, "DELETE KT_ALARM_SUBSYSTEM_ARMMODE_CHANGE DATA"},
    {0x31DC, "DELETE KT_ALARM_SENSOR_ABNORMAL DATA"},
    {0x3215, "DELETE KT_ALARM_ACCESS_CTL_MALICIOUS DATA"},
    {0x3232, "DELETE KT_ALARM_UPGRADE_STATE DATA"},
    {0x3257, "DELETE KT_ALARM_ACCESS_CTL_BLOCKLIST DATA"},
    {0x3304, "DELETE KT_ALARM_ACCESS_CTL_UNAUTHORIZED_MALICIOUSWIP DATA"},
    {0x335A, "DELETE KT_ALARM_QR_CODE_CHECK DATA"},
    {0x335B, "DELETE KT_ALARM_ACCESS_CTL_LOCK_MODE  DATA"},
    {0x335C, "DELETE KT_ALARM_LOCK_ROOM_NUM_BIND DATA"},
    {0x3463, "DELETE KT_ALARM_WIRELESS_LOG_INFO INFO DATA"},
};

const EventRow* FindEvent(const char* code)
{
    // Never destroyed: events arrive until the process is gone.
    static const auto& table = *new EventTable<StreamItem>{kDeviceEvents, kPanelEvents, kAccessEvents, kIntercomEvents};
    return table.Find(code);
}

int ReadAction(const Value& action)
{
    static constexpr std::string_view kActions[] = {"Stop", "Start", "Pulse"};
    const char* name = action.asCString();
    // Devices write them so, and that is compared much faster.
    const auto exact = std::find(std::begin(kActions), std::end(kActions), std::string_view(name ? name : ""));
    if (exact != std::end(kActions)) return int(exact - kActions);
    for (int i = 0; name && i < 3; ++i)
        if (CompareStringNoCase(name, kActions[i].data()) == 0) return i;
    return QX_EVENT_ACTION_UNKNOWN;
}

bool Decode(const EventRow& row, const Value& data, EventStreamRecord& record, const char* binary, int binaryLen)
{
    record.Release();
    record.nNumber = row.nNumber;
    if (!row.read) return true;
    record.data = row.Decode({{data}, record.nIndex, record.emAction, binary, binaryLen});
    if (!record.data) return false;
    record.pData = record.data.get();
    record.nDataSize = int32_t(row.nRecordSize);
    return true;
}

}  // namespace

void EventStreamRecord::Release()
{
    if (data && nNumber != 0) {
        for (const auto& row : kReleaseTexts)
            if (row.nNumber == nNumber) LOG_INFO("%s", row.szText);
    }
    data.reset();
    pData = nullptr;
    nDataSize = 0;
}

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
    EventReader events(buffer, jsonLen, binaryLen);
    for (EventStreamRecord event; events.Next(event);) m_events.push_back(std::move(event));
    return events.IsValid() ? 0 : QX_ERROR_ANSWER;
}

EventReader::EventReader(const char* buffer, int jsonLen, int binaryLen) : m_binaryLen(binaryLen)
{
    if (jsonLen < 0 || binaryLen < 0 || !m_message.parse(buffer, buffer + jsonLen)) return;
    const Value& root = m_message.root();
    const Value& events = root["params"]["eventList"];
    if (CompareStringNoCase(root["method"].asCString(), "client.notifyEventStream") != 0 || !events.isArray()) return;
    m_events = &events;
    m_binary = buffer + jsonLen;
}

bool EventReader::Next(EventStreamRecord& record)
{
    while (m_events && m_next < m_events->size()) {
        const Value& event = (*m_events)[m_next++];
        const char* code = event["Code"].asCString();
        const EventRow* row = FindEvent(code);
        if (!row) {
            if (code) m_unknown = code;
            continue;
        }
        record.Release();
        strncpy(record.szCode, code, sizeof(record.szCode) - 1);
        record.emAction = ReadAction(event["Action"]);
        record.nIndex = ReadEventIndex(event["Index"]);
        const Value& data = event["Data"];
        if (data.type() == objectValue) Decode(*row, data, record, m_binary, m_binaryLen);
        return true;
    }
    return false;
}

}  // namespace QX_QORLIX
