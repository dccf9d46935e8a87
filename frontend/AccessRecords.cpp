// Opening doors, and single records of an access controller's record sets: cards, passwords, holidays.
#include <cstring>
#include <memory>

#include "QXProtocolStack/Door.h"
#include "QXProtocolStack/RecordUpdater.h"
#include "Utils/ParamConvert.h"
#include "frontend/DeviceControl.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Manager.h"
#include "frontend/StateQuery.h"

namespace QX_QORLIX {

int OpenDoor(const ControlCall& call)
{
    const auto* const pParam = call.Param<QX_OpenDoorParam>();
    if (!Holds(pParam, &QX_OpenDoorParam::nChannel)) return QX_ERROR_PARAMETER;
    CReqControlOpendoor request;
    if (const int status = CheckOffered(call.device, request, call.nWaitTime)) return status;
    CopyOpenDoorParam(pParam, &request.in);
    CReqAccessInstance open;
    open.in.value = request.in.nChannel;
    // Some devices open their door without an instance.
    const RemoteInstance door(call.device, "accessControl", open, call.nWaitTime);
    if (IsUnanswered(door.Status())) return door.Status();
    return RunRequest(call.device, request, call.nWaitTime, door.Id());
}

namespace {

constexpr int kLastRecordSet = 11;  // the last type that a device may be asked to change; its name is not known

// A record of a set in the library's version, whichever version the caller has.
class SetRecord
{
public:
    explicit SetRecord(const RecordSet& set) : m_set(set), m_data(new uint64_t[(set.nRecordSize + 7) / 8]())
    {
        set.init(m_data.get());
    }
    SetRecord(const RecordSet& set, const void* from) : SetRecord(set)
    {
        set.forgetLists(m_data.get());
        set.copy(from, m_data.get());
    }
    void* Data() const { return m_data.get(); }
    int Size() const { return int(m_set.nRecordSize); }
    void CopyTo(void* to) const { m_set.copy(m_data.get(), to); }

private:
    const RecordSet& m_set;
    const std::unique_ptr<uint64_t[]> m_data;
};

struct Fingerprints
{
    const uint8_t* pData = nullptr;
    int64_t nLength = 0;
};

Fingerprints GetFingerprints(const QX_AccessCardInfo& card)
{
    const QX_FingerprintDataBlock& block = card.stuFingerprintEx;
    const QX_FingerprintPacketInfo& packet = card.stuFingerprint;
    const Fingerprints all = card.bFingerprintEx
                                 ? Fingerprints{block.pFingerprintData, int64_t{block.nLength} * block.nCount}
                                 : Fingerprints{packet.pPacketData, int64_t{packet.nLength} * packet.nCount};
    return all.nLength > 0 ? all : Fingerprints{};
}

}  // namespace

int OperateRecord(const ControlCall& call)
{
    const bool withFingerprints =
        call.emType == QX_CONTROL_INSERT_RECORD_EX || call.emType == QX_CONTROL_UPDATE_RECORD_EX;
    const bool inserts = call.emType == QX_CONTROL_INSERT_RECORD || call.emType == QX_CONTROL_INSERT_RECORD_EX;
    const bool writes = inserts || withFingerprints || call.emType == QX_CONTROL_UPDATE_RECORD;

    const auto* const pParam = call.Param<QX_RecordUpdaterParam>();
    if (!pParam || pParam->dwSize == 0) return QX_ERROR_PARAMETER;
    if (call.emType == QX_CONTROL_INSERT_RECORD && !IsGiven(call.pResult)) return QX_ERROR_PARAMETER;
    CReqRecordUpdaterCtlOperate request(RecordUpdateOperation{call.emType});
    CopyRecordUpdaterParam(pParam, &request.in);
    const int type = request.in.emRecordSetType;
    if ((writes && !request.in.pRecord) || type < QX_RECORD_SET_CARD || type > kLastRecordSet)
        return QX_ERROR_PARAMETER;

    std::unique_ptr<SetRecord> record;
    Fingerprints fingerprints;
    const RecordSet* const set = GetRecordSet(type);
    if (writes && set) {
        // An empty record would become an empty card, or take the place of record 0.
        if (!Holds(static_cast<const QX_HolidayInfo*>(request.in.pRecord), &QX_HolidayInfo::nRecNo))
            return QX_ERROR_PARAMETER;
        record = std::make_unique<SetRecord>(*set, request.in.pRecord);
        request.in.pRecord = record->Data();
        request.in.nRecordLen = record->Size();
        if (withFingerprints && type == QX_RECORD_SET_CARD)
            fingerprints = GetFingerprints(*static_cast<const QX_AccessCardInfo*>(record->Data()));
        if (fingerprints.nLength > INT32_MAX) return QX_ERROR_PARAMETER;
        if (!fingerprints.pData) fingerprints.nLength = 0;
    }
    if (const int status = CheckOffered(call.device, request, call.nWaitTime)) return status;
    CReqRecordUpdaterInstance open;
    open.in.emRecordSetType = type;
    const RemoteInstance updater(call.device, "RecordUpdater", open, call.nWaitTime);
    if (!updater) return updater.Status();
    Stamp(call.device, request, updater.Id());
    const int status = CManager::Instance().GetDeviceFunMdl()->SendAndWait(
        call.device, request, call.nWaitTime, reinterpret_cast<const char*>(fingerprints.pData),
        int(fingerprints.nLength));
    if (status == QX_OK && inserts) {
        const QX_ControlDeviceResult result{sizeof(result), "", request.GetRecNo()};
        CopyControlDeviceResult(&result, call.pResult);
    }
    return status;
}

// What a caller's record says about the one to be read: its number, and where its fingerprints go.
static void CopyQuestion(const SetRecord& from, const SetRecord& to, int type)
{
    std::memcpy(to.Data(), from.Data(), offsetof(QX_HolidayInfo, nRecNo) + sizeof(int32_t));  // so all records begin
    if (type != QX_RECORD_SET_CARD) return;
    const auto& asked = *static_cast<const QX_AccessCardInfo*>(from.Data());
    auto& card = *static_cast<QX_AccessCardInfo*>(to.Data());
    card.stuFingerprint.pPacketData = asked.stuFingerprint.pPacketData;
    card.bFingerprintEx = asked.bFingerprintEx;
    card.stuFingerprintEx.pFingerprintData = asked.stuFingerprintEx.pFingerprintData;
    card.stuFingerprintEx.nBufferLen = asked.stuFingerprintEx.nBufferLen;
}

static int GetRecord(StateQuery& query, bool withFingerprints)
{
    auto* const pParam = static_cast<QX_RecordUpdaterParam*>(query.pBuffer);
    CReqRecordUpdaterOperate request;
    request.SetMethod(withFingerprints ? request.GetMethodNameEx() : request.GetMethodName());
    CopyRecordUpdaterParam(pParam, &request.in);
    void* const pRecord = request.in.pRecord;
    if (!pRecord || (withFingerprints && request.in.nRecordLen <= 0)) return QX_ERROR_PARAMETER;
    if (const int status = CheckOffered(query.device, request, query.nWaitTime)) return status;

    const RecordSet& set = *GetRecordSet(request.in.emRecordSetType);
    const SetRecord record(set);
    CopyQuestion(SetRecord(set, pRecord), record, request.in.emRecordSetType);
    request.in.pRecord = record.Data();
    request.in.nRecordLen = record.Size();
    CReqRecordUpdaterInstance open;
    open.in.emRecordSetType = request.in.emRecordSetType;
    const RemoteInstance updater(query.device, "RecordUpdater", open, query.nWaitTime);
    if (!updater) return updater.Status();
    const int status =
        withFingerprints ? RunRequestWithBinary(query.device, request, query.nWaitTime, updater.Id(), nullptr, 0, true)
                         : RunRequest(query.device, request, query.nWaitTime, updater.Id());
    if (status != QX_OK) return status;
    record.CopyTo(pRecord);
    request.in.pRecord = pRecord;
    CopyRecordUpdaterParam(&request.in, pParam);
    return QX_OK;
}

int QueryRecord(StateQuery& query)
{
    return GetRecord(query, false);
}

int QueryCardWithFingerprints(StateQuery& query)
{
    return GetRecord(query, true);
}

}  // namespace QX_QORLIX
