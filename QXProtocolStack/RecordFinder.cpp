#include "QXProtocolStack/RecordFinder.h"

#include <algorithm>

#include "Utils/ParamConvert.h"
#include "Utils/Time.h"

using namespace Qorlix::Json;
using namespace Qorlix::Utils;

namespace {

void Write(Io& io, const char* key, const QX_TimeInfo& start, const QX_TimeInfo& end)
{
    Value& range = io.Out()[key];
    range[0] = ConvertTimeToUtcSeconds(&start);
    range[1] = ConvertTimeToUtcSeconds(&end);
}

// Each kind once, in the caller's order.
template <size_t N>
void WriteKinds(Io& io, const char* key, int count, const int32_t (&kinds)[N], const char* const (&names)[4])
{
    bool written[4] = {};
    int size = 0;
    for (int i = 0; i < std::min(count, int(N)); ++i) {
        if (kinds[i] < 0 || kinds[i] > 3 || std::exchange(written[kinds[i]], true)) continue;
        io.Out()[key][size++] = names[kinds[i]];
    }
}

void Condition(Io& io, QX_FindCardCondition& card)
{
    io("CardNo", card.szCardNo);
    io("UserID", card.szUserID);
    io.Out()["IsValid"] = card.bValid != 0;
}

void Condition(Io& io, QX_FindPasswordCondition& password)
{
    io("UserID", password.szUserID);
}

void Condition(Io& io, QX_FindCardRecordCondition& event)
{
    if (event.bByCardNo == 1) io("CardNo", event.szCardNo);
    if (event.bByTime == 1) Write(io, "CreateTime", event.stuStartTime, event.stuEndTime);
}

void Condition(Io& io, QX_FindContactCondition& contact)
{
    io("VTShortNumber", contact.szVTShortNumber);
}

void Condition(Io& io, QX_FindTalkLogCondition& call)
{
    static constexpr const char* kCallTypes[] = {"", "Incoming", "Outgoing", ""};
    static constexpr const char* kEndStates[] = {"", "Missed", "Received", ""};
    if (call.bByCallType == 1) WriteKinds(io, "CallType", call.nCallTypeNum, call.emCallTypes, kCallTypes);
    if (call.bByEndState == 1) WriteKinds(io, "EndState", call.nEndStateNum, call.emEndStates, kEndStates);
    if (call.bByTime == 1) Write(io, "CreateTime", call.stuStartTime, call.stuEndTime);
}

void Condition(Io& io, QX_FindUserStateCondition& user)
{
    if (user.bByUserID == 1 && user.szUserID[0]) io("UserID", user.szUserID);
    if (user.bByOnline == 1) io.Out()["Online"] = user.nOnline;
    if (user.bByTalkState == 1 && user.emTalkState >= 1 && user.emTalkState <= 6) {
        io.Out()["VideoTalkState"] = user.emTalkState - 1;
    }
}

void Condition(Io& io, QX_FindTimeCondition& time)
{
    if (time.bByTime == 1) Write(io, "CreateTime", time.stuStartTime, time.stuEndTime);
}

template <class T>
void WriteCondition(Io& io, const void* caller)
{
    T condition{};  // an older application's is shorter
    CopyRecord(static_cast<const T*>(caller), &condition);
    Condition(io, condition);
}

struct AnyCondition
{
    const QX_FindRecordParam& search;
};

void Convert(Io& at, const AnyCondition& any)
{
    using Writer = void (*)(Io&, const void*);
    static constexpr Writer kWriters[] = {nullptr,
                                          WriteCondition<QX_FindCardCondition>,
                                          WriteCondition<QX_FindPasswordCondition>,
                                          WriteCondition<QX_FindCardRecordCondition>,
                                          nullptr,
                                          WriteCondition<QX_FindContactCondition>,
                                          WriteCondition<QX_FindTalkLogCondition>,
                                          WriteCondition<QX_FindUserStateCondition>,
                                          WriteCondition<QX_FindTimeCondition>,
                                          WriteCondition<QX_FindTimeCondition>};
    const uint32_t type = uint32_t(any.search.emRecordSetType);
    const Writer write = any.search.pCondition && type < std::size(kWriters) ? kWriters[type] : nullptr;
    if (write != WriteCondition<QX_FindTimeCondition>) at.Out();  // null: all records
    if (write) write(at, any.search.pCondition);
}

}  // namespace

void Fields(Io& io, QX_FindRecordParam& search)
{
    io("condition", AnyCondition{search});
}

void Fields(Io& io, QX_RecordSetSizeInfo& size)
{
    io("count", size.nCount);
}

namespace QX_QORLIX {

void Fields(Io& io, RecordSetChoice& choice)
{
    const RecordSet* set = GetRecordSet(choice.emRecordSetType);
    io.Out()["name"] = set ? Value(set->szName) : Value();
}

int CReqRecordFinderDoFind::ParseResult(Value& root)
{
    const Value& answer = root;
    const Value& found = answer["params"]["found"];
    const Value& records = answer["params"]["records"];
    if (!answer["result"].asBool() || found.isNull() || !records.isArray()) return -1;
    if (int64_t{found.asInt()} != int64_t{records.size()}) return -1;
    if (m_set) m_records = std::move(root["params"]["records"]);
    return 0;
}

void CReqRecordFinderDoFind::GetRecords(QX_FindNextRecordResult* out) const
{
    out->nReturnedCount = 0;
    if (!m_set || !out->dwSize || !out->pRecords || out->nMaxCount <= 0) return;
    std::vector<uint64_t> record;
    out->nReturnedCount = CopyToArray(m_records.size(), out->pRecords, out->nMaxCount, [&](int i, void* target) {
        record.assign(m_set->nRecordSize / sizeof(uint64_t) + 1, 0);
        m_set->init(record.data());
        m_set->read(m_records[i], record.data());
        m_set->copy(record.data(), target);
    });
}

void CopyFindRecordParam(const QX_FindRecordParam* from, QX_FindRecordParam* to)
{
    using T = QX_FindRecordParam;
    CopyFields(from, to, &T::emRecordSetType, &T::pCondition);
}

void CopyFindNextRecordParam(const QX_FindNextRecordParam* from, QX_FindNextRecordParam* to)
{
    using T = QX_FindNextRecordParam;
    CopyFields(from, to, &T::nCount);
}

void CopyFindNextRecordResult(const QX_FindNextRecordResult* from, QX_FindNextRecordResult* to)
{
    using T = QX_FindNextRecordResult;
    CopyFields(from, to, &T::pRecords, &T::nMaxCount, &T::nReturnedCount);
}

void CopyRecordSetSizeInfo(const QX_RecordSetSizeInfo* from, QX_RecordSetSizeInfo* to)
{
    using T = QX_RecordSetSizeInfo;
    CopyFields(from, to, &T::nCount);
}

}  // namespace QX_QORLIX
