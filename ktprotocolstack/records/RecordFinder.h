// Searching one record set: an instance is opened for it, and gives the records that fit a condition batch by batch.
#pragma once

#include "ktprotocolstack/records/RecordSets.h"

namespace kt::records {

struct RecordFindParam
{
    RecordSetType emType;
    const void* pCondition;  // the type's, of RecordConditions.h; null: all records
};
bool Fields(Io& io, RecordFindParam& param);  // only writes

using CReqRecordFinderCreate = Instance<"RecordFinder.factory.create", RecordSetChoice>;
using CReqRecordFinderDestroy = Request<"RecordFinder.destroy">;
using CReqFindDBRecord = Request<"RecordFinder.startFind", RecordFindParam, None, Answer::Result>;
using CReqFindDBRecordCounts = Request<"RecordFinder.getQuerySize", None, Member<"count", int32_t>>;
using CReqFindRecordStop = Request<"RecordFinder.stopFind", None, None, Answer::Result>;

struct FoundRecordArray
{
    uint32_t dwSize = sizeof(FoundRecordArray);
    void* pRecords;  // each with its dwSize
    int32_t nMaxCount;
    int32_t nRetCount;
};

class CReqFindNextDBRecord : public Request<"RecordFinder.doFind", Member<"count", int32_t>>
{
public:
    explicit CReqFindNextDBRecord(int32_t type) : m_type(type), m_set(GetRecordSet(type)) {}

    size_t GetCount() const { return m_records.Count(); }
    void GetRecords(FoundRecordArray* out);  // hands them over; those that do not fit stay for the next call
    void ClearRecords() { m_records = {}; }

protected:
    bool ParseResult(const Value& answer) override;

private:
    const int32_t m_type;
    const RecordSet* const m_set;
    SetRecords m_records;
};

}  // namespace kt::records
