#include "ktprotocolstack/records/RecordFinder.h"

#include <algorithm>
#include <cstring>

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/records/RecordConditions.h"

namespace kt::records {

bool Fields(Io& io, RecordFindParam& r)
{
    Io condition = Io::Writer(io.Out()["condition"]);  // null: all
    return !r.pCondition || WriteRecordCondition(condition, r.emType, r.pCondition);
}

bool CReqFindNextDBRecord::ParseResult(const Value& answer)
{
    if (!answer["result"].asBool()) return false;
    const uint32_t found = uint32_t(answer["params"]["found"].asInt());
    if (found == 0) return true;
    const Value& records = answer["params"]["records"];
    if (records.isNull()) return false;
    m_records.clear();
    if (!m_set || !(m_set->uses & Found)) return true;

    constexpr uint32_t kMostMissing = 1024;  // some devices tell more than they send
    const uint32_t size = records.isArray() ? records.size() : 0;
    for (uint32_t i = 0; i < std::min(found, std::max(size, kMostMissing)); ++i) {
        const Value& element = records[i];
        if (element.isNull() && !(m_set->uses & FromNull)) continue;
        const size_t at = m_records.size();
        m_records.resize(at + m_set->nRecordSize);
        std::memcpy(&m_records[at], &m_set->nRecordSize, sizeof m_set->nRecordSize);
        Io io = Io::Reader(element);
        m_set->list(io, &m_records[at], m_type, 0);
    }
    return true;
}

void CReqFindNextDBRecord::GetRecords(FoundRecordArray* out)
{
    out->nRetCount = 0;
    uint32_t size = 0;
    if (out->pRecords) std::memcpy(&size, out->pRecords, sizeof size);
    if (size < sizeof size) return;  // an array that nobody prepared takes no record from the list
    out->nRetCount = CopyToArray(GetCount(), out->pRecords, out->nMaxCount, [this](int i, void* record) {
        ConvertRecord(&m_records[size_t(i) * m_set->nRecordSize], record);
    });
    if (out->nRetCount > 0) m_records.clear();
}

}  // namespace kt::records
