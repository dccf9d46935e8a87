// What a device is: its names and versions, what it was made for, and the services it has.
#include <algorithm>
#include <cstdlib>

#include "QXProtocolStack/MagicBox.h"
#include "QXProtocolStack/System.h"
#include "Utils/Text.h"
#include "frontend/Include/Operation.h"
#include "frontend/StateQuery.h"

namespace QX_QORLIX {
namespace {

// False, and the value as it was, when the device does not tell.
template <class Request, class Value>
bool Ask(const StateQuery& query, Value& value, unsigned object = 0)
{
    Request request;
    if (RunRequest(query.device, request, query.nWaitTime, object) != QX_OK) return false;
    value = request.out.value;
    return true;
}

int AskApiVersion(const StateQuery& query, std::string& version)
{
    CReqGetAPIVersion request;
    const int status = RunRequest(query.device, request, query.nWaitTime);
    if (status == QX_OK) version = request.out.strVersion;
    return status;
}

// For devices that do not tell the version of their software as one text.
std::string ComposeSoftwareVersion(const StateQuery& query)
{
    uint32_t major = 0, minor = 0, revision = 0, oemVersion = 0;
    std::string vendor;
    if (!Ask<CReqGetSoftwareVersionMajorVersion>(query, major) ||
        !Ask<CReqGetSoftwareVersionMinorVersion>(query, minor) ||
        !Ask<CReqGetSoftwareVersionRevisionVersion>(query, revision) ||
        !Ask<CReqGetSoftwareVersionOEMVendor>(query, vendor) ||
        !Ask<CReqGetSoftwareVersionOEMVersion>(query, oemVersion)) {
        return {};
    }
    const std::string version = std::to_string(major) + "." + std::to_string(minor) + "." + std::to_string(revision);
    return vendor.empty() ? version : version + " " + vendor + " " + std::to_string(oemVersion);
}

}  // namespace

// Tells what it can learn from a device that answers; the rest stays empty.
int QueryDeviceIdentity(StateQuery& query)
{
    std::string serialNo, deviceType, apiVersion, softwareVersion, hardwareVersion, webVersion;
    QX_DeviceIdentityInfo identity{sizeof(identity)};
    identity.stuBuildDate.dwSize = sizeof(identity.stuBuildDate);
    {
        const RemoteInstance magicBox(query.device, "magicBox");
        if (IsUnanswered(magicBox.Status())) return magicBox.Status();
        if (magicBox) Ask<CReqGetDeviceSerial>(query, serialNo, magicBox.Id());
        CReqMagicBoxGetSoftwareVersion software;
        if (CheckOffered(query.device, software, query.nWaitTime) != QX_OK) {
            softwareVersion = ComposeSoftwareVersion(query);
        } else if (magicBox && RunRequest(query.device, software, query.nWaitTime, magicBox.Id()) == QX_OK) {
            softwareVersion = software.out.szVersion;
            webVersion = software.out.szWebVersion;
            identity.stuBuildDate = software.out.stuBuildDate;
        }
    }
    Ask<CReqGetDeviceType>(query, deviceType);
    AskApiVersion(query, apiVersion);
    Ask<CReqGetHardwareVersion>(query, hardwareVersion);
    if (webVersion.empty()) Ask<CReqGetWebVersion>(query, webVersion);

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
    const int status = AskApiVersion(query, version);
    return status == QX_OK ? query.GiveNumber(int32_t(std::strtol(version.c_str(), nullptr, 10))) : status;
}

int QueryVideoStandards(StateQuery& query)
{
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
    CReqListService request;
    const int status = RunRequest(query.device, request, query.nWaitTime);
    if (status != QX_OK) return status;
    QX_ServiceListInfo list{sizeof(list)};
    for (const std::string& name : request.out.value) {
        if (list.nServiceNum == int32_t(std::size(list.stuServices))) break;
        QX_ServiceInfo& service = list.stuServices[list.nServiceNum++];
        service.dwSize = sizeof(service);
        CopyStringToBuffer(name, service.szName, sizeof(service.szName));
    }
    return query.Give(list, CopyServiceList);
}

}  // namespace QX_QORLIX
