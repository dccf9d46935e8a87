// Serial ports, and the devices connected to them.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixState.h"

void Fields(Qorlix::Json::Io& io, QX_DeviceCountInfo& info);

namespace QX_QORLIX {

using CReqCommPortInstance = Instance<"commPort.factory.instance">;
using CReqCommPortDestroy = Request<"commPort.destroy">;

// An answer without a number is a failure.
class CReqCommPortGetNumOfPorts : public Request<"commPort.getNumberOfPorts", None, Member<"ports", int32_t>>
{
protected:
    int ParseResult(Value& root) override;
};

struct DeviceCountQuery
{
    int32_t nDeviceType;  // 15: alarm keyboards, else all devices
};
void Fields(Io& io, DeviceCountQuery& query);
using CReqGetDeviceCount = Request<"commPort.getDeviceCount", DeviceCountQuery, QX_DeviceCountInfo>;

void CopyDeviceCountInfo(const QX_DeviceCountInfo* from, QX_DeviceCountInfo* to);

}  // namespace QX_QORLIX
