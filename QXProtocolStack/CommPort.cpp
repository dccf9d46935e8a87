#include "QXProtocolStack/CommPort.h"

#include "Utils/ParamConvert.h"

void Fields(Qorlix::Json::Io& io, QX_DeviceCountInfo& info)
{
    io("count", info.nDeviceNum);
}

namespace QX_QORLIX {

constexpr int kAlarmKeyboards = 15;

int CReqCommPortGetNumOfPorts::ParseResult(Value& root)
{
    return std::as_const(root)["params"]["ports"].isNull() ? -1 : Request::ParseResult(root);
}

void Fields(Io& io, DeviceCountQuery& query)
{
    if (query.nDeviceType == kAlarmKeyboards) io.Out()["type"] = "AlarmKeyboard";
}

void CopyDeviceCountInfo(const QX_DeviceCountInfo* from, QX_DeviceCountInfo* to)
{
    CopyFields(from, to, &QX_DeviceCountInfo::nDeviceNum);
}

}  // namespace QX_QORLIX
