// Searching one record set: an instance is created for its name, and fetches the records that fit a condition.
#pragma once

#include <cstddef>
#include <vector>

#include "QXProtocolStack/RecordSets.h"

void Fields(Qorlix::Json::Io& io, QX_FindRecordParam& search);
void Fields(Qorlix::Json::Io& io, QX_RecordSetSizeInfo& size);

namespace QX_QORLIX {

struct RecordSetChoice
{
    int32_t emRecordSetType;
};
void Fields(Io& io, RecordSetChoice& choice);

using CReqRecordFinderCreate = Instance<"RecordFinder.factory.create", RecordSetChoice>;
using CReqRecordFinderDestroy = Request<"RecordFinder.destroy">;
using CReqRecordFinderStartFind = Request<"RecordFinder.startFind", QX_FindRecordParam>;
using CReqRecordFinderStopFind = Request<"RecordFinder.stopFind">;
using CReqRecordFinderGetQuerySize = Request<"RecordFinder.getQuerySize", None, QX_RecordSetSizeInfo>;

class CReqRecordFinderDoFind : public Request<"RecordFinder.doFind", Member<"count", int32_t>>
{
public:
    explicit CReqRecordFinderDoFind(int recordSetType) : m_set(GetRecordSet(recordSetType)) {}

    int GetCount() const { return int(m_records.size()); }
    // Into the caller's array; sets the number of records that it got.
    void GetRecords(QX_FindNextRecordResult* out) const;

protected:
    int ParseResult(Value& root) override;

private:
    const RecordSet* const m_set;
    Value m_records;  // as the device has sent them
};

void CopyFindRecordParam(const QX_FindRecordParam* from, QX_FindRecordParam* to);
void CopyFindNextRecordParam(const QX_FindNextRecordParam* from, QX_FindNextRecordParam* to);
void CopyFindNextRecordResult(const QX_FindNextRecordResult* from, QX_FindNextRecordResult* to);
void CopyRecordSetSizeInfo(const QX_RecordSetSizeInfo* from, QX_RecordSetSizeInfo* to);

}  // namespace QX_QORLIX
