// The device's configuration tables, and what its services can do: both travel as JSON text.
#include <algorithm>

#include "QXProtocolStack/AccessControlManager.h"
#include "QXProtocolStack/Caps.h"
#include "QXProtocolStack/ConfigManager.h"
#include "QXProtocolStack/System.h"
#include "Utils/ParamConvert.h"
#include "Utils/Text.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Manager.h"

namespace QX_QORLIX {
namespace {

bool IsText(const char* text)
{
    return text && *text;
}

// The device's whole answer into the caller's buffer.
int AskForText(CDevice* device, IPDU& request, char* buffer, int size, int waitTime, unsigned object)
{
    Stamp(device, request, object);
    return CManager::Instance().GetDeviceFunMdl()->SendAndCopyAnswer(device, request, buffer, size, waitTime);
}

bool IsMethod(const char* method, const char* name)
{
    return CompareStringNoCase(method, name) == 0;
}

// These make a new instance for every caller.
bool IsCreated(const std::string& service)
{
    static constexpr const char* kServices[] = {"BurnerSession",   "workDirectory", "mediaFile",   "mediaFileFind",
                                                "mediaFileReader", "fileStream",    "devVideoDec", "devAudioDecode",
                                                "Proxy",           "RecordFinder"};
    return std::any_of(std::begin(kServices), std::end(kServices),
                       [&](const char* name) { return IsMethod(service.c_str(), name); });
}

// On "configManager".
int RunConfig(CDevice* device, IPDU& request, int waitTime)
{
    if (const int status = CheckOffered(device, request, waitTime)) return status;
    const RemoteInstance config(device, "configManager", waitTime);
    return config ? RunRequest(device, request, waitTime, config.Id()) : config.Status();
}

}  // namespace

int CConfigFunMdl::QueryConfig(CDevice* device, const QX_QueryConfigParam* pIn, QX_QueryConfigResult* pOut,
                               int nWaitTime)
{
    if (!pIn || !pOut) return QX_ERROR_PARAMETER;
    QX_QueryConfigParam in{sizeof(in)};
    CopyQueryConfigParam(pIn, &in);
    QX_QueryConfigResult out{sizeof(out)};
    CopyQueryConfigResult(pOut, &out);
    if (!IsText(in.pszName) || !out.pBuffer || out.nBufferSize <= 0) return QX_ERROR_PARAMETER;
    if (const int status = m_manager->CheckConfig(device, in.pszName, nWaitTime)) return status;

    const RemoteInstance config(device, "configManager", nWaitTime);
    if (!config) return config.Failure();
    CReqConfigEx request(in.pszName, true);
    request.SetChannel(in.nChannel);
    const int status = AskForText(device, request, out.pBuffer, out.nBufferSize, nWaitTime, config.Id());
    if (status != QX_OK) return status;
    out.nReturnedLength = request.CompleteAnswerText(out.pBuffer, out.nBufferSize);
    if (out.nReturnedLength < 0) return out.nReturnedLength;
    CopyQueryConfigResult(&out, pOut);
    return QX_OK;
}

int CConfigFunMdl::SetupConfig(CDevice* device, const QX_SetupConfigParam* pIn, QX_SetupConfigResult* pOut,
                               int nWaitTime)
{
    if (!pIn || !pOut) return QX_ERROR_PARAMETER;
    QX_SetupConfigParam in{sizeof(in)};
    CopySetupConfigParam(pIn, &in);
    if (!IsText(in.pszName) || !in.pszTable) return QX_ERROR_PARAMETER;
    if (const int status = m_manager->CheckConfig(device, in.pszName, nWaitTime)) return status;

    const RemoteInstance config(device, "configManager", nWaitTime);
    if (!config) return config.Failure();
    CReqConfigEx request(in.pszName, false);
    request.SetChannel(in.nChannel);
    request.SetTable(in.pszTable);
    const int status = RunRequest(device, request, nWaitTime, config.Id());
    if (status != QX_OK) return status;
    const QX_SetupConfigResult out{sizeof(out), uint32_t(request.GetOptions())};
    CopySetupConfigResult(&out, pOut);
    return QX_OK;
}

int CConfigFunMdl::RestoreConfig(CDevice* device, const QX_RestoreConfigParam* pIn, int nWaitTime)
{
    if (!IsGiven(pIn)) return QX_ERROR_PARAMETER;
    CReqRestoreConfig request;
    CopyRestoreConfigParam(pIn, &request.in);
    return RunConfig(device, request, nWaitTime);
}

int CConfigFunMdl::DeleteConfigFile(CDevice* device, int nWaitTime)
{
    CReqConfigManagerDeleteFile request;
    return RunConfig(device, request, nWaitTime);
}

int CConfigFunMdl::SetSafeLevel(CDevice* device, const QX_SafeLevelParam* pIn, int nWaitTime)
{
    if (!Holds(pIn, &QX_SafeLevelParam::byLevel)) return QX_ERROR_PARAMETER;
    CReqSetSafeLevel request;
    if (const int status = CheckOffered(device, request, nWaitTime)) return status;
    CopySafeLevelParam(pIn, &request.in);
    return RunRequest(device, request, nWaitTime);
}

int CConfigFunMdl::QueryNewSystemInfo(CDevice* device, QX_SystemInfoQuery* pQuery)
{
    if (!pQuery) return QX_ERROR_PARAMETER;
    using T = QX_SystemInfoQuery;
    T query{sizeof(query)};
    CopyFields(pQuery, &query, &T::pszMethod, &T::nChannel, &T::pBuffer, &T::nBufferSize, &T::nWaitTime);
    if (!IsText(query.pszMethod) || !query.pBuffer || query.nBufferSize <= 0) return QX_ERROR_PARAMETER;

    const char* const method =
        IsMethod(query.pszMethod, "devVideoAnalyse.getCapsEx") ? "devVideoAnalyse.getCaps" : query.pszMethod;
    CReqGetCaps request(method);
    request.in.value = query.nChannel;
    const auto ask = [&](unsigned object) {
        return AskForText(device, request, query.pBuffer, query.nBufferSize, query.nWaitTime, object);
    };
    // The session learns the service's methods. Devices answer some that they do not list, so it is asked in any case.
    if (const int status = CheckOffered(device, request, query.nWaitTime); IsUnanswered(status)) return status;
    if (IsMethod(method, "RecordFinder.getCaps")) return ask(0);

    const std::string service(method, strcspn(method, "."));
    if (service.empty() || service.size() == strlen(method)) return QX_ERROR_TYPE;
    CReqInstance open((service + (IsCreated(service) ? ".factory.create" : ".factory.instance")).c_str());
    open.SetChannel(query.nChannel);
    const RemoteInstance instance(device, service.c_str(), open, query.nWaitTime);
    return instance ? ask(instance.Id()) : instance.Status();
}

}  // namespace QX_QORLIX
