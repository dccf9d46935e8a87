// Changing the records of a set, through an instance that is opened for the set.
#pragma once

#include <vector>

#include "ktprotocolstack/base/CRequest.h"
#include "ktprotocolstack/records/RecordSets.h"
#include "ktprotocolstack/records/TrafficRecords.h"

namespace kt::records {

struct RecordUpdaterParam  // requests that need data are not sent without
{
    uint32_t dwSize = sizeof(RecordUpdaterParam);
    RecordSetType emType;
    void* pBuf;       // allocated by the application; a record (see RecordSetType) begins with its dwSize
    int32_t nBufLen;  // of an import
};
void CopyRecordUpdaterParam(const RecordUpdaterParam* from, RecordUpdaterParam* to);
static_assert(sizeof(RecordUpdaterParam) == 24);
inline void Fields(Io&, RecordUpdaterParam&) {}  // each request sends it in its own way

struct RecordInsertResult
{
    uint32_t dwSize = sizeof(RecordInsertResult);
    int32_t nRecNo;
};
void Fields(Io& io, RecordInsertResult& result);
void CopyRecordInsertResult(const RecordInsertResult* from, RecordInsertResult* to);

struct RecordInsertParam
{
    uint32_t dwSize = sizeof(RecordInsertParam);
    RecordUpdaterParam stuIn;
    RecordInsertResult stuOut;  // what `out` says
};
void CopyRecordInsertParam(const RecordInsertParam* from, RecordInsertParam* to);
inline void Fields(Io&, RecordInsertParam&) {}

struct RecordRemoveParam : RecordUpdaterParam  // pBuf: the record's number, an int32_t
{
};
struct RecordRemoveExParam : RecordUpdaterParam  // pBuf: a RecordRemoveCondition
{
};
struct RecordImportParam : RecordUpdaterParam  // pBuf: the records, nBufLen bytes of them
{
};
struct RecordGetParam : RecordUpdaterParam  // pBuf: the record, which gives its number and receives the answer
{
};
bool Fields(Io& io, RecordRemoveParam& param);
bool Fields(Io& io, RecordRemoveExParam& param);  // false: the condition names nothing
bool Fields(Io& io, RecordImportParam& param);
bool Fields(Io& io, RecordGetParam& param);

enum RecordRemoval : int32_t
{
    RemoveNothing = -1,
    RemoveAll,
    RemoveByTime,
};

struct RecordRemoveCondition
{
    uint32_t dwSize = sizeof(RecordRemoveCondition);
    RecordRemoval emCondition = RemoveNothing;
    DateTime stuStartTime;  // local; when there are times, only records between them are removed
    DateTime stuEndTime;    // needed
};

struct RecordChangeNotify  // the numbers of records
{
    uint32_t dwSize = sizeof(RecordChangeNotify);
    int32_t nInsertCount;
    std::vector<int32_t> nInsertRecNo;
    int32_t nDeleteCount;
    std::vector<int32_t> nDeleteRecNo;
    int32_t nUpdateCount;
    std::vector<int32_t> nUpdateRecNo;
};
void Fields(Io& io, RecordChangeNotify& change);

using CReqRecordUpdaterInstance = Instance<"RecordUpdater.factory.instance", RecordSetChoice>;
using CReqRecordUpdaterDestroy = Request<"RecordUpdater.destroy">;
using CReqRecordUpdaterDetach =  // with the subscription's GetProc
    Request<"RecordUpdater.detach", Member<"proc", int32_t>, None, Answer::Result, ObjectAlways>;
using CReqRecordUpdaterRemove = Request<"RecordUpdater.remove", RecordRemoveParam>;
using CReqRecordUpdaterRemoveEx = Request<"RecordUpdater.removeEx", RecordRemoveExParam>;
using CReqRecordUpdaterClear = Request<"RecordUpdater.clear">;
using CReqRcordUpdaterImport = Request<"RecordUpdater.import", RecordImportParam>;  // goes in clear, also with bSecure

class CReqRecordUpdaterAttach
    : public Attach<"RecordUpdater.attach", "client.notifyRecordChange", RecordChangeNotify, None, From<"changeRec">,
                    Needs<"changeRec">, ObjectAlways, SignedProc, PlainRefusal>
{
public:
    static const char* GetNotifyMethod() { return GetNotifyMethodName(); }
    int GetResultState() override { return m_agreed; }  // of the answer, whatever notifications follow

protected:
    bool ParseResult(const Value& packet) override;

private:
    bool m_agreed = false;
};

class CReqRcordUpdaterInsert : public Request<"RecordUpdater.insert", RecordInsertParam, RecordInsertResult>
{
public:
    using IREQ::SetMethod;

    int32_t nPackOptions = 0;  // of RecordPackOption

protected:
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& answer) override;
};

class CReqRecordUpdaterUpdate : public Request<"RecordUpdater.update", RecordUpdaterParam>  // by the record's number
{
public:
    using IREQ::SetMethod;

    int32_t nPackOptions = 0;  // of RecordPackOption

protected:
    bool PackParams(Value& root) override;
};

class CReqRcordUpdaterGet : public Request<"RecordUpdater.get", RecordGetParam>
{
public:
    using IREQ::SetMethod;

    void SetCardFingerprintExtra(int32_t length);  // into the card that `in` points to; other records have none

protected:
    bool ParseResult(const Value& answer) override;
};

struct RecordNumberParam
{
    uint32_t dwSize = sizeof(RecordNumberParam);
    int32_t nRecNo;
};

struct TrafficListOperation
{
    uint32_t dwSize = sizeof(TrafficListOperation);
    int32_t nReserved;
    TrafficListType emListType;
    const void* pInfo;  // a RecordUpdaterParam whose pBuf is the vehicle; to remove one, a RecordNumberParam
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

    const TrafficListOperation* pstuOperation = nullptr;  // allocated by the application, like the next
    RecordInsertResult* pstuInsertResult = nullptr;

    char* Serialize(int* outLen) override;

protected:
    int OnPacket(const char* buf, int len) override;  // 1: understood; GetResult says whether it was done
};

}  // namespace kt::records
