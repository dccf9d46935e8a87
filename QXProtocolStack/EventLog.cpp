#include "QXProtocolStack/EventLog.h"

#include <cstring>

#include "QXProtocolStack/EventRows.h"
#include "Utils/EventHandler.h"
#include "Utils/EventNames.h"
#include "Utils/Log.h"
#include "Utils/Text.h"

namespace QX_QORLIX {
namespace {

struct LogItem : EventItem
{
    const Value& entry;

    template <class Record>
    void Fill(Record& record) const
    {
        FillFromData(record);
        record.nChannel = ReadEventIndex(entry["Index"]);
        if constexpr (Has<Record>(kAction)) {
            const bool started = CompareStringNoCase(entry["Action"].asCString(), "Start") == 0;
            record.emAction = started ? QX_EVENT_LOG_ACTION_START : QX_EVENT_LOG_ACTION_OTHER;
        }
        if (!data["UTC"].isNull()) ConvertUtcSecondsToTime(data["UTC"].asUInt(), 0, &record.stuUTC);
        if constexpr (Has<Record>(kRealUtc)) {
            record.bRealUTC = !data["RealUTC"].isNull();
            if (record.bRealUTC) {
                ConvertUtcSecondsToTime(data["RealUTC"].asUInt(), int(data["UTCMS"].asUInt()), &record.stuRealUTC);
            }
        }
    }
};

constexpr const char* kDefenceAreas[] = {"",       "Intime",  "Delay",        "Fullday",       "Follow",    "Medical",
                                         "Panic",  "Fire",    "FulldaySound", "FulldaySlient", "Entrance1", "Entrance2",
                                         "Inside", "Outside", "PeopleDetect", "Robbery"};

void ParseAlarmLocalLogInfo(Io& io, QX_AlarmLocalLogInfo& record)
{
    io.IfPresent("SenseMethod", SenseMethod{record.emSenseMethod});
    io("DefenceAreaType", Names{record.emDefenceAreaType, kDefenceAreas});
}

void TakeEventHandler(const LogItem& item, QX_AlarmLocalLogInfo& record)
{
    const Value& handler = item.entry["EventHandler"];
    if (!handler.isNull()) ParseEventHandler(handler, &record.stuEventHandler);
}

void ParseChassisIntrudedLogInfo(Io& io, QX_ChassisIntrudedLogInfo& record)
{
    io("ReaderID", record.szReaderID);
    io("SN", record.szSN);
}

void ParseDoorNotClosedLogInfo(Io&, QX_DoorNotClosedLogInfo&) {}

void ParseBreakInLogInfo(Io&, QX_BreakInLogInfo&) {}

void ParseRepeatEnterLogInfo(Io& io, QX_RepeatEnterLogInfo& record)
{
    io("CardNo", record.szCardNo);
}

void ParseDuressLogInfo(Io& io, QX_DuressLogInfo& record)
{
    io("CardNo", record.szCardNo);
    io("SN", record.szSN);
    io("UserID", record.szUserID);
}

constexpr EventRowOf<LogItem> kRows[] = {
    Event<&ParseAlarmLocalLogInfo, &TakeEventHandler>(QX_EVENT_LOG_ALARM_LOCAL, kName | kEventID | kAction | kUtc),
    Event<&ParseChassisIntrudedLogInfo>(QX_EVENT_LOG_CHASSIS_INTRUDED, kEventID | kAction | kUtc | kRealUtc),
    Event<&ParseDoorNotClosedLogInfo>(QX_EVENT_LOG_DOOR_NOT_CLOSED, kName | kEventID | kAction | kUtc | kRealUtc),
    Event<&ParseBreakInLogInfo>(QX_EVENT_LOG_BREAK_IN, kName | kEventID | kUtc | kRealUtc),
    Event<&ParseRepeatEnterLogInfo>(QX_EVENT_LOG_REPEAT_ENTER, kName | kEventID | kUtc),
    Event<&ParseDuressLogInfo>(QX_EVENT_LOG_DURESS, kName | kEventID | kUtc | kRealUtc),
};

}  // namespace

bool CReqGetAlarmEventLog::PackParams(Value& root)
{
    root["object"] = GetObject();  // also when it is 0
    root["params"]["eventID"] = in.dwEventID;
    return true;
}

int CReqGetAlarmEventLog::ParseResult(Value& root)
{
    static const auto& table = *new EventTable<LogItem>{kRows};  // never destroyed: a call may outlast exit
    const Value& entry = std::as_const(root)["params"]["eventInfo"];
    const int code = CEventNameRegistry::Instance()->GetAlarmCode(entry["Code"].asCString());
    const EventRowOf<LogItem>* row = table.Find(uint32_t(code));
    const Value& data = entry["Data"];
    if (!row || data.isNull()) return QX_ERROR_ANSWER;
    const AnyRecord record = row->Decode({{data}, entry});
    if (!record) return QX_ERROR_ANSWER;
    out.nEventType = code;
    const int size = int(row->nRecordSize);
    if (!out.pBuffer || out.nBufferSize < size) {
        return LOG_FAIL(QX_ERROR_ANSWER,
                        "Failed to copy alarm event data, user buffer len = %d and event data len = %d",
                        out.nBufferSize, size);
    }
    memcpy(out.pBuffer, record.get(), size_t(size));
    out.nReturnedLength = size;
    return 0;
}

int CReqGetAlarmEventLog::ParseResultWithBinary(Value& root, const char*, int)
{
    return ParseResult(root);
}

}  // namespace QX_QORLIX
