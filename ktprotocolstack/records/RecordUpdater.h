// Changing the records of a set: an instance stands for the set.
#pragma once

#include "ktprotocolstack/base/CRequest.h"
#include "ktprotocolstack/records/RecordSets.h"
#include "ktprotocolstack/records/TrafficRecords.h"

namespace kt::records {

struct RecordUpdaterParam
{
    uint32_t dwSize = sizeof(RecordUpdaterParam);
    int32_t emType;        // RecordSetType
    void* pBuf;            // the record, or those to import; each begins with its dwSize
    int32_t nBufLen;       // of an import
    int32_t nPackOptions;  // 1: the suspects of a burnt case as "ArgXYF", 2: an event's ethnicity under its newer name
};
static_assert(sizeof(RecordUpdaterParam) == 24);

// The same record for three requests; all refuse one without data.
struct RecordInsertParam : RecordUpdaterParam
{
};
struct RecordUpdateParam : RecordUpdaterParam
{
};
struct RecordImportParam : RecordUpdaterParam
{
};
bool Fields(Io& io, RecordInsertParam& param);
bool Fields(Io& io, RecordUpdateParam& param);  // finds the record by its number
bool Fields(Io& io, RecordImportParam& param);

struct RecordRemoveCondition  // of access events
{
    uint32_t dwSize = sizeof(RecordRemoveCondition);
    int32_t emCondition;  // 1: those of the time between; else all
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, RecordRemoveCondition& condition);

struct RecordChangeNotify  // the numbers of records
{
    uint32_t dwSize = sizeof(RecordChangeNotify);
    int32_t nInsertCount;
    int32_t nInsertRecNo[128];
    int32_t nDeleteCount;
    int32_t nDeleteRecNo[128];
    int32_t nUpdateCount;
    int32_t nUpdateRecNo[128];
};
void Fields(Io& io, RecordChangeNotify& change);

using CReqRecordUpdaterInstance = Instance<"RecordUpdater.factory.instance", RecordSetChoice>;
using CReqRecordUpdaterDestroy = Request<"RecordUpdater.destroy">;
using CReqRecordUpdaterAttach =
    Attach<"RecordUpdater.attach", "client.notifyRecordChange", RecordChangeNotify, None, From<"changeRec">>;
using CReqRecordUpdaterDetach = Request<"RecordUpdater.detach", Member<"proc", uint32_t>, None, Answer::Result>;
using CReqRcordUpdaterInsert = Request<"RecordUpdater.insert", RecordInsertParam, Member<"recno", int32_t>>;
using CReqRecordUpdaterUpdate = Request<"RecordUpdater.update", RecordUpdateParam>;
using CReqRecordUpdaterRemove = Request<"RecordUpdater.remove", Member<"recno", int32_t>>;
using CReqRecordUpdaterRemoveEx = Request<"RecordUpdater.removeEx", RecordRemoveCondition>;
using CReqRecordUpdaterClear = Request<"RecordUpdater.clear">;
using CReqRcordUpdaterImport = Request<"RecordUpdater.import", RecordImportParam>;

// Reads the record whose number stands in in.pBuf into that record.
struct RecordGetParam : RecordUpdaterParam
{
};
bool Fields(Io& io, RecordGetParam& param);

class CReqRcordUpdaterGet : public Request<"RecordUpdater.get", RecordGetParam>
{
protected:
    bool ParseResult(const Value& answer) override;
};

// Puts one vehicle on a list, changes or removes it.
class CReqIntelliOperateList : public CRequest
{
public:
    enum Operation : uint32_t  // for requestType
    {
        Insert = 0x10003,
        Update = 0x10005,
        Remove = 0x10007,
    };

    int32_t emListType = RedList;
    TrafficListRecord stuVehicle{};  // to remove one its number will do
    int32_t nRecNo = 0;              // of the inserted one

    char* Serialize(int* outLen) override;

protected:
    int OnPacket(const char* buf, int len) override;  // 1: understood; GetResult tells whether it was done
};

}  // namespace kt::records
