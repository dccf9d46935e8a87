// The device's network interfaces, and the devices that it is connected to.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixState.h"

void Fields(Qorlix::Json::Io& io, QX_NetInterfaceInfo& netInterface);  // without addresses
void Fields(Qorlix::Json::Io& io, QX_RemoteDevStatusInfo& status);

namespace QX_QORLIX {

using CReqNetAppInstance = Instance<"netApp.factory.instance">;
using CReqNetAppDestroy = Request<"netApp.destroy">;
using CReqNetAppGetNetInterfaces =
    Request<"netApp.getNetInterfaces", None, Member<"netInterface", std::vector<QX_NetInterfaceInfo>>>;
using CReqNetAppGetRemoteDevStatus =
    Request<"netApp.getRemoteDeviceStatus", None, Member<"status", std::vector<QX_RemoteDevStatusInfo>>>;

// Adds the addresses to the caller's record, which names the interface.
class CReqNetAppGetDialInfo : public IPDU
{
public:
    CReqNetAppGetDialInfo() : IPDU("netApp.getDialInfo") {}
    void SetNetInterface(QX_NetInterfaceInfo* netInterface) { m_netInterface = netInterface; }

protected:
    bool PackParams(Value& root) override;
    int ParseResult(Value& root) override;

private:
    QX_NetInterfaceInfo* m_netInterface = nullptr;
};

void CopyNetInterfaceInfo(const QX_NetInterfaceInfo* from, QX_NetInterfaceInfo* to);
void CopyRemoteDevStatusInfo(const QX_RemoteDevStatusInfo* from, QX_RemoteDevStatusInfo* to);

}  // namespace QX_QORLIX
