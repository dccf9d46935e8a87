#include "ktprotocolstack/records/RecordFinder.h"

#include <algorithm>
#include <cstring>

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/records/RecordConditions.h"

namespace kt::records {

bool Fields(Io& io, RecordFindParam& r)
{
    if (io.reads) return true;
    Io condition = Io::Writer(io.Out()["condition"]);  // null: all
    return !r.pCondition || WriteRecordCondition(condition, r.emType, r.pCondition);
}

bool CReqFindNextDBRecord::ParseResult(const Value& answer)
{
    if (!answer["result"].asBool()) return false;
    const uint32_t found = uint32_t(answer["params"]["found"].asInt());
    const Value& records = answer["params"]["records"];
    if (found != 0 && records.isNull()) return false;
    if (!m_set || !(m_set->uses & Found)) return true;

    const uint32_t end = std::min(found, records.isArray() ? records.size() : 0);  // some devices announce more
    const auto isRecord = [&](uint32_t i) { return m_set->uses & FromNull || !records[i].isNull(); };
    size_t count = 0;
    for (uint32_t i = 0; i < end; ++i) count += isRecord(i);
    SetRecords page(*m_set, count);
    size_t filled = 0;
    for (uint32_t i = 0; i < end; ++i) {
        if (!isRecord(i)) continue;
        Io io = Io::Reader(records[i]);
        m_set->list(io, page[filled++], m_type, 0);
    }
    m_records = std::move(page);
    return true;
}

void CReqFindNextDBRecord::GetRecords(FoundRecordArray* out)
{
    if (!out) return;
    out->nRetCount = 0;
    uint32_t size = 0;
    if (out->pRecords && out->nMaxCount > 0) std::memcpy(&size, out->pRecords, sizeof size);
    if (size < sizeof size) return;  // an array that nobody prepared takes no record from the list
    out->nRetCount = CopyToArray(GetCount(), out->pRecords, out->nMaxCount,
                                 [this](int i, void* record) { m_set->copy(m_records[size_t(i)], record); });
    m_records.Drop(size_t(out->nRetCount));
}

}  // namespace kt::records
