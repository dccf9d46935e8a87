#include "QXProtocolStack/RecordUpdater.h"

#include <cstring>

#include "Utils/Log.h"
#include "Utils/NameTables.h"
#include "Utils/ParamConvert.h"

namespace {

// Every record begins with its size and its number.
int32_t RecordNumber(const void* record)
{
    int32_t number;
    std::memcpy(&number, static_cast<const char*>(record) + sizeof(uint32_t), sizeof(number));
    return number;
}

constexpr Qorlix::Utils::NumberedName kOperations[] = {
    {QX_CONTROL_INSERT_RECORD, "RecordUpdater.insert"},      {QX_CONTROL_UPDATE_RECORD, "RecordUpdater.update"},
    {QX_CONTROL_REMOVE_RECORD, "RecordUpdater.remove"},      {QX_CONTROL_CLEAR_RECORD_SET, "RecordUpdater.clear"},
    {QX_CONTROL_INSERT_RECORD_EX, "RecordUpdater.insertEx"}, {QX_CONTROL_UPDATE_RECORD_EX, "RecordUpdater.updateEx"}};

}  // namespace

void Fields(Qorlix::Json::Io& io, QX_RecordUpdaterParam& param)
{
    const bool numbered =
        param.emRecordSetType >= QX_RECORD_SET_CARD && param.emRecordSetType <= QX_RECORD_SET_TALK_CONTACT;
    io.Out()["recno"] = numbered ? RecordNumber(param.pRecord) : -1;
}

namespace QX_QORLIX {

void Fields(Io& io, UpdaterChoice& choice)
{
    const char* name = choice.pszName;
    if (!name && choice.emRecordSetType == QX_RECORD_SET_QR_CODE) name = "AccessQRCode";
    if (!name && choice.emRecordSetType != QX_RECORD_SET_USER_STATE) {
        if (const RecordSet* set = GetRecordSet(choice.emRecordSetType)) name = set->szName;
    }
    io.Out();
    io("name", name);
}

bool CReqRecordUpdaterOperate::PackParams(Value& root)
{
    return in.pRecord && Request::PackParams(root);
}

int CReqRecordUpdaterOperate::ParseResult(Value& root)
{
    const Value& answer = root;
    if (!answer["result"].asBool()) return -1;
    const Value& record = answer["params"]["record"];
    if (record.isNull() || in.emRecordSetType > QX_RECORD_SET_TALK_CONTACT) return 0;
    if (const RecordSet* set = GetRecordSet(in.emRecordSetType)) set->read(record, in.pRecord);
    return 0;
}

int CReqRecordUpdaterOperate::ParseResultWithBinary(Value& root, const char* bin, int binLen)
{
    if (ParseResult(root) != 0) return -1;
    if (in.emRecordSetType != QX_RECORD_SET_CARD) return 0;
    const auto& card = *static_cast<const QX_AccessCardInfo*>(in.pRecord);
    const QX_FingerprintDataBlock& block = card.stuFingerprintEx;
    // Where some are announced, the caller's buffer must not keep those of another card.
    if (binLen < 1 && !(card.bFingerprintEx && block.pFingerprintData && block.nRealLen > 0)) return 0;
    if (!card.bFingerprintEx || !block.pFingerprintData) {
        return LOG_FAIL(QX_ERROR_PARAMETER, "The card has no room for fingerprints.");
    }
    if (block.nRealLen <= 0) return LOG_FAIL(QX_ERROR_ANSWER, "The device does not tell the fingerprints' length.");
    if (block.nBufferLen < block.nRealLen) {
        return LOG_FAIL(QX_ERROR_BUFFER_TOO_SMALL, "The fingerprints need %d bytes, there are %d.", block.nRealLen,
                        block.nBufferLen);
    }
    if (binLen != block.nRealLen) {
        return LOG_FAIL(QX_ERROR_ANSWER, "%d bytes of fingerprints instead of %d.", binLen, block.nRealLen);
    }
    std::memcpy(block.pFingerprintData, bin, size_t(binLen));
    return 0;
}

CReqRecordUpdaterCtlOperate::CReqRecordUpdaterCtlOperate(RecordUpdateOperation operation)
    : IPDU(NameOf(kOperations, int(operation), "")), m_operation(operation)
{
}

bool CReqRecordUpdaterCtlOperate::PackParams(Value& root)
{
    if (m_operation == RecordUpdateOperation::Clear) return true;
    if (!in.pRecord) return false;
    const RecordSet* const set = GetRecordSet(in.emRecordSetType);
    switch (m_operation) {
        case RecordUpdateOperation::Insert:
        case RecordUpdateOperation::InsertEx:
            if (!set || !set->write) return false;
            set->write(root["params"]["record"], in.pRecord, false);
            return true;
        case RecordUpdateOperation::Update:
        case RecordUpdateOperation::UpdateEx:
            if (!set || in.emRecordSetType > QX_RECORD_SET_HOLIDAY) return false;
            set->write(root["params"]["record"], in.pRecord, true);
            root["params"]["recno"] = RecordNumber(in.pRecord);
            return true;
        case RecordUpdateOperation::Remove: {
            int32_t number;
            std::memcpy(&number, in.pRecord, sizeof(number));
            root["params"]["recno"] = number;
            return true;
        }
        default:
            return false;
    }
}

int CReqRecordUpdaterCtlOperate::ParseResult(Value& root)
{
    const Value& answer = root;
    if (!answer["result"].asBool()) return -1;
    const Value& number = answer["params"]["recno"];
    if (!number.isNull()) m_recNo = number.asInt();
    return 0;
}

void CopyRecordUpdaterParam(const QX_RecordUpdaterParam* from, QX_RecordUpdaterParam* to)
{
    using T = QX_RecordUpdaterParam;
    CopyFields(from, to, &T::emRecordSetType, &T::pRecord, &T::nRecordLen);
}

}  // namespace QX_QORLIX
