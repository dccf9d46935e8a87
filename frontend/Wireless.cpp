// The wireless accessories of a device: subscriptions, changes to their list, their settings and states.
#include <cstring>

#include "QXProtocolStack/LowRateWPAN.h"
#include "QXProtocolStack/Texts.h"
#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/ControlFunMdl.h"
#include "frontend/DeviceControl.h"
#include "frontend/Include/Operation.h"
#include "frontend/StateQuery.h"

namespace QX_QORLIX {
namespace {

constexpr char kService[] = "LowRateWPAN";

// ---- subscriptions ----

// It is sent to the service itself, not to its instance.
class DetachRequest : public CReqLowRateWPANDetach
{
public:
    char* Serialize(int* outLen) override
    {
        m_info.object = 0;
        return CReqLowRateWPANDetach::Serialize(outLen);
    }
};

class WirelessSubscription : public Subscription
{
public:
    WirelessSubscription(CDevice* device, const QX_WpanAttachParam& param)
        : Subscription(device, kService), m_callback(param.cbNotify), m_user(param.dwUser)
    {
    }

private:
    std::unique_ptr<IPDU> MakeAttach(bool) override { return std::make_unique<CReqLowRateWPANAttach>(); }
    uint32_t GetNumber(const IPDU& attached) const override
    {
        return static_cast<const CReqLowRateWPANAttach&>(attached).out.nSID;
    }
    std::unique_ptr<IPDU> MakeDetach(uint32_t number) override
    {
        auto detach = std::make_unique<DetachRequest>();
        detach->in.value = number;
        return detach;
    }
    void OnMessage(const char* data, int jsonLength, int) override
    {
        CReqLowRateWPANAttach notice;
        if (!m_callback || notice.Deserialize(data, jsonLength) != QX_OK) return;
        CallApplication(
            [&] { m_callback(m_device->handle, handle, &notice.out.stuDevice, notice.out.emError, m_user); });
    }

    const QX_WpanNotifyCallback m_callback;
    const uint64_t m_user;
};

}  // namespace

QX_HANDLE CControlFunMdl::AttachLowRateWPAN(CDevice* device, const QX_WpanAttachParam* pIn, QX_SizeOnlyRecord* pOut,
                                            int nWaitTime)
{
    if (!IsGiven(pIn) || !IsGiven(pOut)) return NoHandle(QX_ERROR_PARAMETER);
    QX_WpanAttachParam in{sizeof(in)};
    CopyWpanAttachParam(pIn, &in);
    return m_wireless.Open(std::make_shared<WirelessSubscription>(device, in), nWaitTime);
}

int CControlFunMdl::DetachLowRateWPAN(QX_HANDLE hAttach)
{
    return m_wireless.Stop(hAttach);
}

// ---- changing their list ----

static int RunWireless(CDevice* device, IPDU& request, int waitTime)
{
    const RemoteInstance network(device, kService, waitTime);
    return network ? RunRequest(device, request, waitTime, network.Id()) : network.Status();
}

static int Change(const ControlCall& call, IPDU& request, bool isWhole = true)
{
    if (!call.pParam) return QX_ERROR_HANDLE;
    if (!isWhole) return QX_ERROR_PARAMETER;
    if (const int status = CheckOffered(call.device, request, call.nWaitTime)) return status;
    return RunWireless(call.device, request, call.nWaitTime);
}

// Whether the record holds its inner one, of whatever version, and that one the accessory's id.
static bool NamesDevice(const QX_WirelessDeviceParam* param)
{
    if (!param) return false;
    const int64_t room = int64_t{int32_t(param->dwSize)} - int64_t{offsetof(QX_WirelessDeviceParam, stuDevice)};
    return room >= int64_t{sizeof(uint32_t)} && room >= param->stuDevice.dwSize &&
           Holds(&param->stuDevice, &QX_WirelessDeviceInfo::nID);
}

int AddWirelessDevice(const ControlCall& call)
{
    CReqLowRateWPANAdd request;
    const auto* const pParam = call.Param<QX_WirelessDeviceParam>();
    CopyWirelessDeviceParam(pParam, &request.in);
    return Change(call, request, NamesDevice(pParam));
}

int ModifyWirelessDevice(const ControlCall& call)
{
    CReqLowRateWPANModify request;
    const auto* const pParam = call.Param<QX_WirelessDeviceParam>();
    CopyWirelessDeviceParam(pParam, &request.in);
    return Change(call, request, NamesDevice(pParam));
}

int RemoveWirelessDevice(const ControlCall& call)
{
    CReqLowRateWPANRemove request;
    const auto* const pParam = call.Param<QX_WirelessDeviceRemoveParam>();
    CopyWirelessDeviceRemoveParam(pParam, &request.in);
    const bool namesOne = request.in.nID != 0 || request.in.szSN[0];
    return Change(call, request, Holds(pParam, &QX_WirelessDeviceRemoveParam::nID) && namesOne);
}

int RemoveAllWirelessDevices(const ControlCall& call)
{
    CReqLowRateWPANRemoveAll request;
    return Change(call, request);
}

// ---- their states ----

int QueryWirelessCodeIDNum(StateQuery& query)
{
    auto* const pInfo = static_cast<QX_WirelessCodeIDNumInfo*>(query.pBuffer);
    if (!IsGiven(pInfo)) return QX_ERROR_PARAMETER;
    CReqLowRateWPANCodeIDNum request;
    const int status = RunWireless(query.device, request, query.nWaitTime);
    if (status == QX_OK) CopyWirelessCodeIDNumInfo(&request.out, pInfo);
    return status;
}

template <class Request, class Record>
static int QueryPage(StateQuery& query, void (*copy)(const Record* from, Record* to))
{
    auto* const pPage = static_cast<QX_WirelessDeviceListParam*>(query.pBuffer);
    if (!IsGiven(pPage)) return QX_ERROR_PARAMETER;
    Request request;
    CopyWirelessDeviceListParam(pPage, &request.in);
    if (!request.in.pRecords) return QX_ERROR_PARAMETER;
    request.in.nReturnedNum = 0;  // the result if the answer has no list
    const int status = RunWireless(query.device, request, query.nWaitTime);
    if (status != QX_OK) return status;
    CopyToArray(request.out.value, static_cast<Record*>(request.in.pRecords), request.in.nWantedNum, copy);
    CopyWirelessDeviceListParam(&request.in, pPage);
    return QX_OK;
}

int QueryWirelessCodeIDs(StateQuery& query)
{
    return QueryPage<CReqLowRateWPANCodeIDList>(query, CopyWirelessDeviceInfo);
}

int QueryWirelessSignals(StateQuery& query)
{
    return QueryPage<CReqLowRateWPANGetWirelessDevSignal>(query, CopyWirelessDeviceSignalInfo);
}

// ---- their settings ----

namespace {

constexpr const char* kWorkModes[] = {" ", "Normal", "Clean", "Decoration", "Unused", "Outstanding"};

// The caller's array, where all elements have the size of the first one.
class WorkModes
{
public:
    WorkModes(const void* pBuffer, int size) : m_data(static_cast<const char*>(pBuffer))
    {
        const int count = GetStructCount(pBuffer, pBuffer && size > 0 ? uint32_t(size) : 0);
        if (count <= 0) return;
        std::memcpy(&m_step, pBuffer, sizeof(m_step));
        if (m_step >= sizeof(QX_AccessWorkModeConfig)) m_count = uint32_t(count);
    }
    uint32_t Count() const { return m_count; }
    const char* Mode(uint32_t i) const { return m_data + i * m_step + offsetof(QX_AccessWorkModeConfig, emMode); }

private:
    const char* const m_data;
    uint32_t m_step = 0;
    uint32_t m_count = 0;
};

int CheckConfig(int type, const char* serialNumber, const WorkModes& modes)
{
    if (type != QX_WPAN_CONFIG_ACCESS_WORK_MODE)
        return LOG_FAIL(QX_ERROR_PARAMETER, "The operate type is invalid:%d", type);
    if (!serialNumber || modes.Count() == 0)
        return LOG_FAIL(QX_ERROR_PARAMETER, "get Struct Array Count With dwSize failed!");
    return QX_OK;
}

Value ConfigOf(const char* serialNumber)
{
    Value params;
    params["SN"] = serialNumber;
    params["name"] = "AccessWorkMode";
    return params;
}

}  // namespace

int CConfigFunMdl::QueryWPANConfig(CDevice* device, int emType, const char* pszSerialNo, void* pBuffer, int nBufferSize,
                                   int nWaitTime)
{
    const WorkModes modes(pBuffer, nBufferSize);
    if (const int status = CheckConfig(emType, pszSerialNo, modes)) return status;
    JsonReqRes request("LowRateWPANConfig.getconfig");
    request.SetParams(ConfigOf(pszSerialNo));
    const int status = RunRequest(device, request, nWaitTime);
    if (status != QX_OK) return status;
    const Value& table = std::as_const(request.GetResultParams())["table"];
    const uint32_t count = table.isArray() ? table.size() : 0;
    if (count > modes.Count()) {
        return LOG_FAIL(QX_ERROR_PARAMETER, "Error output count.  nCntnCfgCnt=%u, expected count=%u", modes.Count(),
                        count);
    }
    for (uint32_t i = 0; i < modes.Count(); ++i) {
        int32_t mode = 0;
        Names name{mode, kWorkModes};
        Read(table[i]["Mode"], name);
        std::memcpy(const_cast<char*>(modes.Mode(i)), &mode, sizeof(mode));
    }
    return QX_OK;
}

int CConfigFunMdl::SetupWPANConfig(CDevice* device, int emType, const char* pszSerialNo, const void* pBuffer,
                                   int nBufferSize, int nWaitTime, int32_t* pOptions)
{
    if (pOptions) *pOptions = 0;
    const WorkModes modes(pBuffer, nBufferSize);
    if (const int status = CheckConfig(emType, pszSerialNo, modes)) return status;
    Value params = ConfigOf(pszSerialNo);
    for (uint32_t i = 0; i < modes.Count(); ++i) {
        int32_t mode;
        std::memcpy(&mode, modes.Mode(i), sizeof(mode));
        params["table"][i] = Value(objectValue);
        // A mode without a name stays as the lock has it.
        Io::Writer(params["table"][i])("Mode", Names{mode, kWorkModes, 0, ZeroIsEmpty | ElseNothing});
    }
    JsonReqRes request("LowRateWPANConfig.setconfig");
    request.SetParams(params);
    const int status = RunRequest(device, request, nWaitTime);
    if (pOptions) *pOptions = ParseConfigSetOptions(std::as_const(request.GetResultParams())["options"]);
    return status;
}

// ---- what smart locks can hold ----

static int GetSmartLockCaps(CDevice* device, const QX_WirelessCapsParam* pIn, QX_WirelessCapsInfo* pOut, int waitTime)
{
    if (!pIn || !pOut) {
        return LOG_FAIL(QX_ERROR_PARAMETER, "Parameter is null, pInParam = %p,pOutParam = %p",
                        static_cast<const void*>(pIn), static_cast<void*>(pOut));
    }
    if (pIn->dwSize == 0 || pOut->dwSize == 0) {
        return LOG_FAIL(QX_ERROR_PARAMETER, "dwSize is 0, pInParam->dwSize = %u,pOutParam->dwSize = %u", pIn->dwSize,
                        pOut->dwSize);
    }
    const RemoteInstance network(device, kService, waitTime);
    if (!network) return LOG_FAIL(network.Status(), "Instance failed");
    CReqLowRateWPANGetCaps request;
    CopyRecord(pIn, &request.in);
    const int status = RunRequest(device, request, waitTime, network.Id());
    if (status != QX_OK) return LOG_FAIL(status, "Get Caps fail");
    CopyRecord(&request.out, pOut);
    return QX_OK;
}

int CConfigFunMdl::GetDevCaps(CDevice* device, QX_DevCapsParam* pParam)
{
    if (!pParam) return LOG_FAIL(QX_ERROR_PARAMETER, "illegal param!");
    QX_DevCapsParam param{sizeof(param)};
    CopyRecord(pParam, &param);
    if (param.emType != QX_DEV_CAPS_SMART_LOCK) return QX_ERROR_PARAMETER;
    return GetSmartLockCaps(device, static_cast<const QX_WirelessCapsParam*>(param.pInParam),
                            static_cast<QX_WirelessCapsInfo*>(param.pOutParam), param.nWaitTime);
}

}  // namespace QX_QORLIX
