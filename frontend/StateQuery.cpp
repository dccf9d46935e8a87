#include "frontend/StateQuery.h"

#include <algorithm>

#include "QXProtocolStack/AtmTradeType.h"
#include "QXProtocolStack/VideoIn.h"
#include "Utils/ParamConvert.h"
#include "Utils/Text.h"
#include "frontend/AccessFunMdl.h"
#include "frontend/AlarmFunMdl.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/Device.h"
#include "frontend/Include/Operation.h"
#include "frontend/Manager.h"

namespace QX_QORLIX {
namespace {

// ---- What the library mostly knows by itself ----

int QueryAtmTradeTypes(StateQuery& query)
{
    static constexpr const char* kNames[] = {"Query", "Withdraw", "ModPwd", "Transfer", "Deposit"};
    QX_ATMTradeTypeList list{sizeof(list)};
    for (const char* name : kNames) {
        QX_ATMTradeTypeInfo& type = list.stuTradeTypes[list.nTradeTypeNum++];
        type.dwSize = sizeof(type);
        CopyStringToBuffer(name, type.szName, sizeof(type.szName));
    }
    return query.Give(list, CopyATMTradeTypeList);
}

int QueryChannelCount(StateQuery& query)
{
    const QX_LoginResult login = query.device->GetLoginResult();
    QX_ChannelCountInfo count{sizeof(count), login.nVideoInputNum, {login.nFurtherNums[1], login.nFurtherNums[2]}};
    if (!login.bVideoInputNum) {
        IfSupported<CReqVideoInCollect> request;
        const int status = RunRequest(query.device, request, query.nWaitTime);
        // A device without this service has no video inputs.
        if (status != QX_OK && status != QX_ERROR_NOT_SUPPORTED) return status;
        count.nVideoInputNum = request.out.value;
    }
    return query.Give(count, CopyChannelCountInfo);
}

// ---- What a module writes right into the caller's record ----

template <class Module, class Record>
int Run(int (Module::*operation)(CDevice*, Record*, int), const StateQuery& query)
{
    return (CManager::Instance().GetModule<Module>()->*operation)(query.device, static_cast<Record*>(query.pBuffer),
                                                                  query.nWaitTime);
}

template <class Module, class In, class Record>
int Run(int (Module::*operation)(CDevice*, const In*, Record*, int), const StateQuery& query)
{
    return (CManager::Instance().GetModule<Module>()->*operation)(query.device, static_cast<const In*>(query.pInParam),
                                                                  static_cast<Record*>(query.pBuffer), query.nWaitTime);
}

template <auto operation>
int Fill(StateQuery& query)
{
    return Run(operation, query);
}

int QueryAlarmKeyboardNum(StateQuery& query)
{
    return CManager::Instance().GetAlarmFunMdl()->GetDeviceCount(
        query.device, static_cast<QX_DeviceCountInfo*>(query.pBuffer), QX_STATE_ALARM_KEYBOARD_NUM, query.nWaitTime);
}

// ---- What the buffer must hold ----

template <int bytes>
bool HasBytes(const StateQuery& query)
{
    return query.nBufferSize >= bytes;
}
constexpr auto IsNumber = HasBytes<sizeof(int32_t)>;

// A record of the size 0 is left as it is.
bool IsAnyRecord(const StateQuery& query)
{
    return IsNumber(query) && query.RecordSize() <= uint32_t(query.nBufferSize);
}

bool IsRecord(const StateQuery& query)
{
    return IsAnyRecord(query) && query.RecordSize() > 0;
}

template <int lastType>
bool IsRecordOfType(const StateQuery& query)
{
    constexpr uint32_t kTypeEnd = offsetof(QX_RecordUpdaterParam, emRecordSetType) + sizeof(int32_t);
    if (!IsRecord(query) || query.RecordSize() < kTypeEnd) return false;
    const int type = static_cast<const QX_RecordUpdaterParam*>(query.pBuffer)->emRecordSetType;
    return type >= 1 && type <= lastType;
}

struct StateRow
{
    int32_t emType;
    bool (*fits)(const StateQuery& query);
    int (*run)(StateQuery& query);
};

constexpr StateRow kStates[] = {
    {QX_STATE_DEVICE_IDENTITY, IsRecord, QueryDeviceIdentity},
    {QX_STATE_AUDIO_FORMATS, IsRecord, QueryAudioFormats},
    {QX_STATE_API_VERSION, IsNumber, QueryApiVersion},
    {QX_STATE_ATM_TRADE_TYPES, IsAnyRecord, QueryAtmTradeTypes},
    {QX_STATE_CHANNEL_COUNT, IsRecord, QueryChannelCount},
    {QX_STATE_REMOTE_DEVICES, IsRecord, QueryRemoteDevices},
    {QX_STATE_VIDEO_STANDARDS, IsNumber, QueryVideoStandards},
    {QX_STATE_EXTRA_STREAM_NUM, IsNumber, QueryExtraStreamNum},
    {QX_STATE_NET_INTERFACES, IsRecord, QueryNetInterfaces},
    {QX_STATE_WORK_DIRECTORIES, IsAnyRecord, QueryWorkDirectories},
    {QX_STATE_POWER, IsRecord, QueryPower},
    {QX_STATE_SERVICES, IsRecord, QueryServices},
    {QX_STATE_ALARM_CHANNELS, IsAnyRecord, Fill<&CAlarmFunMdl::GetChannelsState>},
    {QX_STATE_EX_ALARM_CHANNELS, IsAnyRecord, Fill<&CAlarmFunMdl::GetExAlarmChannels>},
    {QX_STATE_BYPASS_MODE, IsAnyRecord, Fill<&CAlarmFunMdl::GetBypassMode>},
    {QX_STATE_ALARM_KEYBOARD_NUM, IsAnyRecord, QueryAlarmKeyboardNum},
    {QX_STATE_ACTIVATE_DEFENCE_AREAS, IsAnyRecord, Fill<&CAlarmFunMdl::GetActivateDefenceArea>},
    {QX_STATE_RECORD, IsRecordOfType<4>, QueryRecord},
    {QX_STATE_DOOR_STATUS, IsAnyRecord, Fill<&CAccessFunMdl::GetDoorStatus>},
    {QX_STATE_CONNECTED, HasBytes<1>, QueryConnected},
    {QX_STATE_SUBSYSTEM_ACTIVE, IsAnyRecord, Fill<&CAlarmFunMdl::GetSubSystemActiveStatus>},
    {QX_STATE_SUBSYSTEMS, IsAnyRecord, Fill<&CAlarmFunMdl::GetSubSystemState>},
    {QX_STATE_FAULTS, IsAnyRecord, Fill<&CAlarmFunMdl::GetFaultState>},
    {QX_STATE_DEFENCES, IsAnyRecord, Fill<&CAlarmFunMdl::GetDefenceState>},
    {QX_STATE_WIRELESS_CODE_ID_NUM, IsAnyRecord, QueryWirelessCodeIDNum},
    {QX_STATE_WIRELESS_CODE_IDS, IsAnyRecord, QueryWirelessCodeIDs},
    {QX_STATE_CARD_WITH_FINGERPRINT, IsRecordOfType<1>, QueryCardWithFingerprints},
    {QX_STATE_LOCK_VERSION, IsAnyRecord, Fill<&CAccessFunMdl::GetLockVersion>},
    {QX_STATE_DOOR_WORK_MODE, IsAnyRecord, Fill<&CAccessFunMdl::GetDoorWorkMode>},
    {QX_STATE_REDUNDANT_POWER, HasBytes<sizeof(QX_RedundantPowerState)>, QueryRedundantPower},
    {QX_STATE_WIRELESS_DEVICE_SIGNALS, IsAnyRecord, QueryWirelessSignals},
};

void CopyStateQueryInfo(const QX_StateQueryInfo* from, QX_StateQueryInfo* to)
{
    using T = QX_StateQueryInfo;
    CopyFields(from, to, &T::pBuffer, &T::nBufferSize, &T::nReturnedLength);
}

}  // namespace

int CConfigFunMdl::QueryState(CDevice* device, const QX_StateQueryParam* pIn, QX_StateQueryInfo* pOut, int nWaitTime)
{
    if (!pIn || !pOut) return QX_ERROR_PARAMETER;
    QX_StateQueryParam in{sizeof(in)};
    CopyFields(pIn, &in, &QX_StateQueryParam::emType, &QX_StateQueryParam::pInParam);
    QX_StateQueryInfo out{sizeof(out)};
    CopyStateQueryInfo(pOut, &out);
    if (!out.pBuffer || out.nBufferSize <= 0) return QX_ERROR_PARAMETER;

    const StateRow* const row = std::find_if(std::begin(kStates), std::end(kStates),
                                             [&](const StateRow& state) { return state.emType == in.emType; });
    if (row == std::end(kStates)) return QX_ERROR_TYPE;
    StateQuery query{device, in.pInParam, out.pBuffer, out.nBufferSize, nWaitTime};
    if (!row->fits(query)) return QX_ERROR_PARAMETER;
    const int status = row->run(query);
    if (status != QX_OK) return status;
    out.nReturnedLength = query.nReturnedLength;
    CopyStateQueryInfo(&out, pOut);
    return QX_OK;
}

}  // namespace QX_QORLIX
