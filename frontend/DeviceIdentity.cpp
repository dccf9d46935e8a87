// What a device is: its names and versions, what it was made for, and the services it has.
#include <algorithm>
#include <cstdlib>

#include "QXProtocolStack/MagicBox.h"
#include "QXProtocolStack/System.h"
#include "QXProtocolStack/VideoIn.h"
#include "Utils/Text.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Manager.h"
#include "frontend/StateQuery.h"

namespace QX_QORLIX {
namespace {

template <class Request, class Value>
int Ask(CDevice* device, Value* value, int waitTime, unsigned object = 0)
{
    if (!device) return QX_ERROR_HANDLE;
    if (!value) return QX_ERROR_PARAMETER;
    Request request;
    const int status = RunRequest(device, request, waitTime, object);
    if (status == QX_OK) *value = std::move(request.out.value);
    return status;
}

CConfigFunMdl& Config()
{
    return *CManager::Instance().GetConfigFunMdl();
}

}  // namespace

int CConfigFunMdl::GetSerialNumber(CDevice* device, std::string* serialNo, int nWaitTime)
{
    if (!device) return QX_ERROR_HANDLE;
    const RemoteInstance magicBox(device, "magicBox", nWaitTime);
    return magicBox ? Ask<CReqGetDeviceSerial>(device, serialNo, nWaitTime, magicBox.Id()) : magicBox.Status();
}

int CConfigFunMdl::GetDeviceType(CDevice* device, std::string* type, int nWaitTime)
{
    return Ask<CReqGetDeviceType>(device, type, nWaitTime);
}

int CConfigFunMdl::GetDeviceClassAndType(CDevice* device, int32_t* pClass, char* pszType, int nTypeSize, int nWaitTime)
{
    if (!device || !pClass || !pszType || nTypeSize <= 0) return QX_ERROR_FAILED;
    CReqGetDeviceClass request;
    const int status = RunRequest(device, request, nWaitTime);
    if (IsUnanswered(status)) return status;
    if (status == QX_OK) *pClass = request.out.emDeviceClass;
    std::string type;
    if (GetDeviceType(device, &type, nWaitTime) == QX_OK) {
        CopyStringToBuffer(type, pszType, nTypeSize);
        pszType[nTypeSize - 1] = 0;
    }
    return status;
}

int CConfigFunMdl::GetHardwareVersion(CDevice* device, std::string* version, int nWaitTime)
{
    return Ask<CReqGetHardwareVersion>(device, version, nWaitTime);
}

int CConfigFunMdl::GetApiVersion(CDevice* device, std::string* version, int nWaitTime)
{
    if (!device) return QX_ERROR_HANDLE;
    if (!version) return QX_ERROR_PARAMETER;
    CReqGetAPIVersion request;
    const int status = RunRequest(device, request, nWaitTime);
    if (status == QX_OK) *version = request.out.strVersion;
    return status;
}

int CConfigFunMdl::GetSoftwareVersion(CDevice* device, std::string* version, QX_TimeInfo* pBuildDate,
                                      std::string* webVersion, int nWaitTime)
{
    if (!device) return QX_ERROR_HANDLE;
    const RemoteInstance magicBox(device, "magicBox", nWaitTime);
    if (!magicBox) return magicBox.Status();
    CReqMagicBoxGetSoftwareVersion request;
    if (const int status = RunRequest(device, request, nWaitTime, magicBox.Id())) return status;
    if (version) *version = request.out.szVersion;
    if (pBuildDate) *pBuildDate = request.out.stuBuildDate;
    if (webVersion) *webVersion = request.out.szWebVersion;
    return QX_OK;
}

int CConfigFunMdl::ComposeSoftwareVersion(CDevice* device, std::string* version, int nWaitTime)
{
    if (!device) return QX_ERROR_HANDLE;
    if (!version) return QX_ERROR_PARAMETER;
    version->clear();
    uint32_t major = 0, minor = 0, revision = 0, oemVersion = 0;
    std::string vendor;
    int status;
    if ((status = Ask<CReqGetSoftwareVersionMajorVersion>(device, &major, nWaitTime)) != QX_OK ||
        (status = Ask<CReqGetSoftwareVersionMinorVersion>(device, &minor, nWaitTime)) != QX_OK ||
        (status = Ask<CReqGetSoftwareVersionRevisionVersion>(device, &revision, nWaitTime)) != QX_OK ||
        (status = Ask<CReqGetSoftwareVersionOEMVendor>(device, &vendor, nWaitTime)) != QX_OK ||
        (status = Ask<CReqGetSoftwareVersionOEMVersion>(device, &oemVersion, nWaitTime)) != QX_OK) {
        return IsUnanswered(status) ? status : QX_ERROR_FAILED;
    }
    *version = std::to_string(major) + "." + std::to_string(minor) + "." + std::to_string(revision);
    if (!vendor.empty()) version->append(" ").append(vendor).append(" ").append(std::to_string(oemVersion));
    version->resize(std::min<size_t>(version->size(), 255));
    return QX_OK;
}

int CConfigFunMdl::GetProductDefinition(CDevice* device, int nWaitTime)
{
    if (!device) return QX_ERROR_HANDLE;
    const RemoteInstance magicBox(device, "magicBox", nWaitTime);
    if (!magicBox) return magicBox.Failure();
    CReqGetProductDefinition request("");
    return RunRequest(device, request, nWaitTime, magicBox.Id());
}

int CConfigFunMdl::GetVideoInputCount(CDevice* device, int32_t* pCount, int nWaitTime)
{
    return device && pCount ? Ask<CReqVideoInCollect>(device, pCount, nWaitTime) : QX_ERROR_FAILED;
}

int CConfigFunMdl::GetServiceList(CDevice* device, std::vector<std::string>* services, int nWaitTime)
{
    if (services) services->clear();
    return Ask<CReqListService>(device, services, nWaitTime);
}

int CConfigFunMdl::GetMethodList(CDevice* device, std::vector<std::string>* methods, int nWaitTime)
{
    return Ask<CReqSystemListMethod>(device, methods, nWaitTime);
}

bool CConfigFunMdl::HasMethod(CDevice* device, const char* method, int nWaitTime)
{
    std::vector<std::string> methods;
    return method && GetMethodList(device, &methods, nWaitTime) == QX_OK &&
           std::find(methods.begin(), methods.end(), method) != methods.end();
}

// ---- For QX_QueryState ----

// Fills in what the device reports; what it refuses to tell stays empty.
int QueryDeviceIdentity(StateQuery& query)
{
    CDevice* const device = query.device;
    const int waitTime = query.nWaitTime;
    CConfigFunMdl& config = Config();
    std::string serialNo, deviceType, apiVersion, softwareVersion, hardwareVersion, webVersion;
    QX_DeviceIdentityInfo identity{sizeof(identity)};
    identity.stuBuildDate.dwSize = sizeof(identity.stuBuildDate);
    const auto askSoftwareVersion = [&] {
        const int offered = CheckOffered(device, CReqMagicBoxGetSoftwareVersion(), waitTime);
        if (IsUnanswered(offered)) return offered;
        if (offered != QX_OK) return config.ComposeSoftwareVersion(device, &softwareVersion, waitTime);
        return config.GetSoftwareVersion(device, &softwareVersion, &identity.stuBuildDate, &webVersion, waitTime);
    };
    int status;
    if (IsUnanswered(status = config.GetSerialNumber(device, &serialNo, waitTime)) ||
        IsUnanswered(status = config.GetDeviceType(device, &deviceType, waitTime)) ||
        IsUnanswered(status = config.GetApiVersion(device, &apiVersion, waitTime)) ||
        IsUnanswered(status = askSoftwareVersion()) ||
        IsUnanswered(status = config.GetHardwareVersion(device, &hardwareVersion, waitTime)) ||
        (webVersion.empty() && IsUnanswered(status = Ask<CReqGetWebVersion>(device, &webVersion, waitTime)))) {
        return status;
    }

    const std::pair<char(&)[64], const std::string&> texts[] = {{identity.szSerialNo, serialNo},
                                                                {identity.szDeviceType, deviceType},
                                                                {identity.szAPIVersion, apiVersion},
                                                                {identity.szSoftwareVersion, softwareVersion},
                                                                {identity.szHardwareVersion, hardwareVersion},
                                                                {identity.szWebVersion, webVersion}};
    for (const auto& [field, text] : texts) CopyStringToBuffer(text, field, sizeof(field));
    return query.Give(identity, CopyVersionStrings);
}

int QueryApiVersion(StateQuery& query)
{
    std::string version;
    const int status = Config().GetApiVersion(query.device, &version, query.nWaitTime);
    return status == QX_OK ? query.GiveNumber(int32_t(std::strtol(version.c_str(), nullptr, 10))) : status;
}

int QueryVideoStandards(StateQuery& query)
{
    query.GiveNumber(0);
    CReqGetVideoStandards request;
    const int status = RunRequest(query.device, request, query.nWaitTime);
    return status == QX_OK ? query.GiveNumber(request.out.value.nMask) : status;
}

int QueryExtraStreamNum(StateQuery& query)
{
    CReqGetExtraStreamNum request;
    const int status = RunRequest(query.device, request, query.nWaitTime);
    return status == QX_OK ? query.GiveNumber(request.out.value.nNum) : status;
}

int QueryServices(StateQuery& query)
{
    std::vector<std::string> names;
    if (const int status = Config().GetServiceList(query.device, &names, query.nWaitTime)) return status;
    QX_ServiceListInfo list{sizeof(list)};
    for (const std::string& name : names) {
        if (list.nServiceNum == int32_t(std::size(list.stuServices))) break;
        QX_ServiceInfo& service = list.stuServices[list.nServiceNum++];
        service.dwSize = sizeof(service);
        CopyStringToBuffer(name, service.szName, sizeof(service.szName));
    }
    return query.Give(list, CopyServiceList);
}

}  // namespace QX_QORLIX
