#include "ktprotocolstack/face/IntercomDevices.h"

namespace kt::face {

void Fields(Io& io, IntercomDeviceInfo& device)
{
    io.IfSet("DevType", device.emDevType);
    io.IfSet("AccessMode", device.emAccessMode);
    Io iPMode = io.At("IPMode");
    iPMode("IP", device.szIP)("Port", device.nPort)("Username", device.szUsername)("Password", device.szPassword);
    io.At("AutoRegMode")("DevID", device.szDevID);
    io.At("Detail")("DevName", device.szDevName)("Model", device.szModel)("ParentID", device.szParentID);
    Io zrq = io.At("ZRQInfoDetail");
    zrq("Enable", device.bEnable)("MiddleNumber", device.szMiddleNumber)("MachineAddress", device.szMachineAddress);
    zrq("RingFile", device.szRingFile)("RingVolume", device.nRingVolume)("RtspPort", device.nRtspPort);
    zrq("LockNumber", device.nLockNumber)("UnlockDtmf1", device.szUnlockDtmf1)("UnlockDtmf2", device.szUnlockDtmf2);
    zrq("LinkIPC", device.szLinkIPC)("SN", device.szSN)("ZRQName", device.szZRQName)("Type", device.szType);
}

void Fields(Io& io, IntercomDeviceIndex& index)
{
    io("IP", index.szIP)("ID", index.szID)("Type", index.szType);
}

void Fields(Io& io, IntercomDeviceNode& node)
{
    io("ID", node.szID)("Name", node.szName)("ParentID", node.szParentID);
}

void Fields(Io& io, IntercomDeviceUpdate& update)
{
    io("Index", update.stuIndex)("InfoDetail", update.stuInfo);
}

void Fields(Io& io, IntercomDeviceAddParam& param)
{
    io("AddInfo", List{param.nCount, param.stuInfo});
}

void Fields(Io& io, IntercomDeviceUpdateParam& param)
{
    io("UpdateInfo", List{param.nCount, param.stuUpdate});
}

bool Fields(Io& io, IntercomDeviceRemoveParam& param)
{
    return io.Targets("Index", List{param.nCount, param.stuIndex});
}

void Fields(Io& io, IntercomDeviceFailResult& result)
{
    io("FailCount", result.nFailCount)("FailCodes", List{result.nFailCodeCount, result.nFailCodes});
}

void Fields(Io& io, IntercomDeviceQueryParam& param)
{
    io.IfSet("Type", param.szType)("Offset", param.nOffset);
}

void Fields(Io& io, IntercomDeviceQueryResult& result)
{
    io("Info", List{result.nCount, result.stuInfo})("IsCompleted", result.bIsCompleted);
}

void Fields(Io& io, IntercomNodeQueryParam& param)
{
    io("Offset", param.nOffset);
}

void Fields(Io& io, IntercomNodeQueryResult& result)
{
    io("IsCompleted", result.bIsCompleted)("Nodes", List{result.nCount, result.stuNodes});
}

void Fields(Io& io, IntercomNodeSetParam& param)
{
    io("NodeInfo", List{param.nCount, param.stuNodeInfo, ArrayWhenEmpty})("NeedReset", param.bNeedReset);
}

void Fields(Io& io, IntercomErrorResult& result)
{
    io("ErrorCode", result.nErrorCode);
}

}  // namespace kt::face
