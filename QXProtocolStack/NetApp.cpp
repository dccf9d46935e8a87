#include "QXProtocolStack/NetApp.h"

#include "Utils/ParamConvert.h"

using namespace Qorlix::Json;

static constexpr const char* kDhcpStates[] = {"Disable", "Working", "Success"};

void Fields(Io& io, QX_NetInterfaceInfo& netInterface)
{
    io("Valid", Flag{netInterface.bValid});
    io("Virtual", Flag{netInterface.bVirtual});
    io("Speed", netInterface.nSpeed);
    io("DHCP", Names{netInterface.emDHCP, kDhcpStates});
    io("Name", netInterface.szName);
    io("Type", netInterface.szType);
    io("PhysicalAddress", netInterface.szPhysicalAddress);
    io("ApSSID", netInterface.szApSSID);
}

void Fields(Io& io, QX_RemoteDevStatusInfo& status)
{
    io("Online", Flag{status.bOnline});
    io("Device", status.szDevice);
    io("Error", status.nError);
}

namespace QX_QORLIX {

bool CReqNetAppGetDialInfo::PackParams(Value& root)
{
    if (!m_netInterface) return false;
    Io::Writer(root["params"])("Name", m_netInterface->szName);
    return true;
}

int CReqNetAppGetDialInfo::ParseResult(Value& root)
{
    const Value& answer = root;
    if (!answer["result"].asBool()) return -1;
    const Value& params = answer["params"];
    if (params.isNull() || !params.isObject() || !m_netInterface) return 0;
    Io io = Io::Reader(params);
    io("IPAddress", m_netInterface->szIPAddress);
    io("SubnetMask", m_netInterface->szSubnetMask);
    io("DefaultGateway", m_netInterface->szDefaultGateway);
    io("DnsServers", Room{m_netInterface->szDnsServers, 2});  // one that is not sent stays as it is
    io("Vendor", m_netInterface->szVendor);
    return 0;
}

void CopyNetInterfaceInfo(const QX_NetInterfaceInfo* from, QX_NetInterfaceInfo* to)
{
    using T = QX_NetInterfaceInfo;
    CopyFields(from, to, &T::bValid, &T::bVirtual, &T::nSpeed, &T::emDHCP, &T::szName, &T::szType,
               &T::szPhysicalAddress, &T::szApSSID, &T::szIPAddress, &T::szSubnetMask, &T::szDefaultGateway,
               &T::szDnsServers, &T::szVendor);
}

void CopyRemoteDevStatusInfo(const QX_RemoteDevStatusInfo* from, QX_RemoteDevStatusInfo* to)
{
    using T = QX_RemoteDevStatusInfo;
    CopyFields(from, to, &T::bOnline, &T::szDevice, &T::nError);
}

}  // namespace QX_QORLIX
