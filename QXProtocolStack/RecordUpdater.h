// Reading and changing single records of a record set: an instance stands for the set.
#pragma once

#include "QXProtocolStack/RecordSets.h"
#include "api/QorlixControl.h"

void Fields(Qorlix::Json::Io& io, QX_RecordUpdaterParam& record);

namespace QX_QORLIX {

struct UpdaterChoice
{
    int32_t emRecordSetType;  // also QX_RECORD_SET_QR_CODE, but not QX_RECORD_SET_USER_STATE
    const char* pszName;      // instead of the type, when set
};
void Fields(Io& io, UpdaterChoice& choice);

using CReqRecordUpdaterInstance = Instance<"RecordUpdater.factory.instance", UpdaterChoice>;
using CReqRecordUpdaterDestroy = Request<"RecordUpdater.destroy">;

// in.pRecord says by its number which record to read, and receives it: it must have its full size.
// SetMethod(GetMethodNameEx()) returns a card's fingerprints too, into the buffer that the card names.
class CReqRecordUpdaterOperate : public Request<"RecordUpdater.get", QX_RecordUpdaterParam>
{
public:
    static const char* GetMethodNameEx() { return "RecordUpdater.getEx"; }
    static const char* GetExMethodName() { return GetMethodNameEx(); }

protected:
    bool PackParams(Value& root) override;
    int ParseResult(Value& root) override;
    int ParseResultWithBinary(Value& root, const char* bin, int binLen) override;
};

enum class RecordUpdateOperation : int32_t
{
    Insert = QX_CONTROL_INSERT_RECORD,
    Update = QX_CONTROL_UPDATE_RECORD,
    Remove = QX_CONTROL_REMOVE_RECORD,
    Clear = QX_CONTROL_CLEAR_RECORD_SET,
    InsertEx = QX_CONTROL_INSERT_RECORD_EX,
    UpdateEx = QX_CONTROL_UPDATE_RECORD_EX
};

// in.pRecord must have its full size.
class CReqRecordUpdaterCtlOperate : public IPDU
{
public:
    explicit CReqRecordUpdaterCtlOperate(RecordUpdateOperation operation);  // another one has no method and is refused

    QX_RecordUpdaterParam in{sizeof(in), 0, nullptr, 0};
    int GetRecNo() const { return m_recNo; }  // of the inserted record; -1: not reported

protected:
    bool PackParams(Value& root) override;
    int ParseResult(Value& root) override;

private:
    const RecordUpdateOperation m_operation;
    int m_recNo = -1;
};

void CopyRecordUpdaterParam(const QX_RecordUpdaterParam* from, QX_RecordUpdaterParam* to);

}  // namespace QX_QORLIX
