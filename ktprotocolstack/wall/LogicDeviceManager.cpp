#include "ktprotocolstack/wall/LogicDeviceManager.h"

#include <climits>

namespace kt::wall {

void Fields(Io& io, AddCameraEntry& r)
{
    io("deviceID", r.szDeviceID)("channel", r.nChannel);
}

void Fields(Io& io, AddCameraResult& r)
{
    io("deviceID", r.szDeviceID)("channel", r.nChannel)("uniqueChannel", r.nUniqueChannel);
    io("failedCode", r.nFailedCode);
}

void Fields(Io& io, DeviceCameraEntry& r)
{
    io("uniqueChannel", r.nUniqueChannel)("channel", r.nChannel);
}

void Fields(Io& io, DeviceCameraResult& r)
{
    io("uniqueChannel", r.nUniqueChannel)("failedCode", r.nFailedCode);
}

bool Fields(Io& io, AddCameraByDeviceParam& r)
{
    io("DeviceID", r.szDeviceID)("cameras", r.cameras);
    if (!io.reads) storage::PackDeviceInfo(io.Out()["DeviceInfo"], r.stuDeviceInfo);
    return !r.cameras.empty();
}

void Fields(Io& io, AddCameraByDeviceInfo& r)
{
    io("deviceID", r.szDeviceID)("cameras", r.cameras);
}

void Fields(Io& io, GroupCameraEntry& r)
{
    if (!io.reads) {
        io("uniqueChannel", r.nUniqueChannel)("channel", Unsigned{r.nChannel});
        return;
    }
    io("UniqueChannel", r.nUniqueChannel)("Channel", r.nChannel)("ControlID", r.szControlID)("Enable", r.bEnable);
    io("Name", r.szName)("DeviceID", r.szDeviceID)("Type", r.emType);
    io("VideoStream", r.emVideoStream);
}

void Fields(Io& io, CameraGroupEntry& r)
{
    io("DeviceID", r.szDeviceID);
    if (io.reads) {
        io("Cameras", r.cameras);
        storage::ParseDeviceInfo(io.In()["DeviceInfo"], r.stuDeviceInfo);
        return;
    }
    io.At("cameras");  // null without any
    io("cameras", r.cameras);
    storage::PackDeviceInfoWithVendor(io.Out()["DeviceInfo"], r.stuDeviceInfo);
}

void Fields(Io& io, CameraConditionParam& r)
{
    io.At("condition")("Type", r.emType);
}

void Fields(Io& io, GroupUniqueChannels& r)
{
    io("DeviceID", r.szDeviceID)("uniqueChannels", r.uniqueChannels);
}

bool ReqLogicByGroupManagerAdd::ParseResult(const Value& answer)
{
    if (!Request::ParseResult(answer) || out.value.size() != in.value.size()) return false;
    for (size_t i = 0; i < in.value.size(); ++i) {
        if (out.value[i].cameras.size() != in.value[i].cameras.size()) return false;
    }
    return true;
}

void Fields(Io& io, ModifyPasswordParam& r)
{
    io("uniqueChannel", r.nUniqueChannel)("userName", r.szUserName)("password", r.szPassword);
    io("oldPassword", r.szOldPassword);
}

bool CReqLogicDeviceManagerModifyPassword::ParseResult(const Value& answer)
{
    Io detail = Io::Reader(answer["error"]["detail"]);
    detail.IfPresent("remainModifyTimes", nRemainModifyTimes).IfPresent("remainLockSeconds", nRemainLockSeconds);
    return Request::ParseResult(answer);
}

void Fields(Io& io, CameraUsersParam& r)
{
    io("ChannelOffset", r.nChannelOffset)("Count", r.nCount);
}

void Fields(Io& io, CameraUserInfo& r)
{
    io("Name", r.szName)("Password", r.szPassword);
}

void Fields(Io& io, CameraUsersList& r)
{
    if (!io.reads) return;
    r.users.clear();
    const Value& users = io.In()["Users"];
    if (!users.isArray()) return Read(users, r.users.emplace_back());  // a single one
    for (uint32_t i = 0, size = ListSize<CameraUserInfo>(users); i < size; ++i) {
        if (users[i].isNull()) continue;
        Read(users[i], r.users.emplace_back());
        r.users.back().nIndex = int32_t(i);
    }
}

void Fields(Io& io, CameraStateInfo& r)
{
    io("channel", Range{r.nChannel, INT_MIN, INT_MAX, -1});
    io("connectionState", r.emConnectionState);
    if (io.reads) r.bHasCapsState = !io.In()["capsState"].isNull();
    if (r.bHasCapsState) io("capsState", r.bCapsState);
}

void Fields(Io& io, AttachCameraStateParam& r)
{
    io("channel", r.channels);
}

void Fields(Io& io, CameraStateNotifyInfo& r)
{
    io("channel", r.nChannel)("connectionState", r.emConnectionState);
}

bool CReqLogicDevDetach::PackParams(Value& root)
{
    root["params"]["proc"] = GetObject();
    return true;
}

void Fields(Io& io, MatrixCameraEntry& r)
{
    io("Name", r.szName)("DeviceID", r.szDeviceID)("ControlID", r.szControlID)("Channel", r.nChannel);
    io("UniqueChannel", r.nUniqueChannel)("Enable", r.bEnable);
    io("Type", r.emType)("VideoStream", r.emVideoStream);
    if (io.reads) {
        r.nStreamType = GetStreamTypeIndex(io.In()["VideoStream"].asString().c_str());
        r.bHasDevice = !io.In()["DeviceInfo"].isNull();
    }
    if (r.bHasDevice) io("DeviceInfo", r.stuDevice);
}

void Fields(Io& io, MatrixCameraList& r)
{
    io("camera", AtMost{r.cameras, UINT32_MAX, OnlyObjects});
}

void Fields(Io& io, ChannelCountInfo& r)
{
    io("MaxLocal", r.nMaxLocal)("CurLocal", r.nCurLocal)("MaxRemote", r.nMaxRemote)("CurRemote", r.nCurRemote);
    io("MaxTotal", Default{r.nMaxTotal, int64_t(r.nMaxLocal) + r.nMaxRemote});
    io("CurTotal", Default{r.nCurTotal, int64_t(r.nCurLocal) + r.nCurRemote});
}

void Fields(Io& io, VideoInputInfoParam& r)
{
    io("Type", r.emType);
}

void Fields(Io& io, VideoInputBandwidthInfo& r)
{
    io("BandWidthLimit", r.dbLimit)("BandWidthLeft", r.dbLeft);
}

void Fields(Io& io, ChannelKindParam& r)
{
    io("type", r.emKind);
}

void Fields(Io& io, ChannelKindInfo& r)
{
    Io info = io.At("info"), input = info.At("Input");
    input("CompressPlay", r.compressPlay)("Thermography", r.thermography)("PIP", r.pip);
    input("MultiPreview", r.multiPreview)("SD", r.sd)("FuseRadar", r.fuseRadar)("PureRadar", r.pureRadar);
    input("PTZ", r.ptz);
    if (io.reads) r.bHasPTZ = input.In().isMember("PTZ");
    info.At("Output")("VGA", r.vga)("TV", r.tv);
}

}  // namespace kt::wall
