#include "ktprotocolstack/wall/LogicDeviceManager.h"

#include <climits>

#include "Utils/AnswerError.h"
#include "Utils/ParamConvert.h"
#include "ktprotocolstack/storage/RemoteDeviceRecord.h"
#include "ktprotocolstack/wall/Wrappers.h"

namespace kt::wall {
namespace {

template <class From, class To>
void CopyCamera(const From& from, To& to)
{
    StoreText(FieldText(from.szName), to.szName);
    StoreText(FieldText(from.szDeviceID), to.szDeviceID);
    StoreText(FieldText(from.szControlID), to.szControlID);
    to.nChannel = from.nChannel;
    to.nUniqueChannel = from.nUniqueChannel;
    to.bHasDevice = from.bHasDevice;
    to.nStreamType = from.nStreamType;
    to.emType = from.emType;
    to.bEnable = from.bEnable;
    to.emVideoStream = from.emVideoStream;
    to.original = from.original;
}

}  // namespace

void Fields(Io& io, AddCameraEntry& r)
{
    io("deviceID", r.deviceID)("channel", r.nChannel);
}

void CopyAddCameraEntry(const AddCameraEntry* from, AddCameraEntry* to)
{
    using T = AddCameraEntry;
    CopyFields(from, to, &T::deviceID, &T::nChannel);
}

bool Fields(Io& io, AddCameraList& r)
{
    io("cameras", r.cameras);
    return !r.cameras.empty();
}

void CopyAddCameraList(const AddCameraList* from, AddCameraList* to)
{
    CopyFields(from, to, &AddCameraList::cameras);
}

void Fields(Io& io, AddCameraResult& r)
{
    io("deviceID", r.szDeviceID)("channel", r.nChannel)("uniqueChannel", r.nUniqueChannel);
    io("failedCode", r.nFailedCode);
}

void CopyAddCameraResult(const AddCameraResult* from, AddCameraResult* to)
{
    using T = AddCameraResult;
    CopyFields(from, to, &T::szDeviceID, &T::nChannel, &T::nUniqueChannel, &T::nFailedCode);
}

void Fields(Io& io, AddCameraResultList& r)
{
    io("cameras", r.cameras);
}

void CopyAddCameraResultList(const AddCameraResultList* from, AddCameraResultList* to)
{
    CopyFields(from, to, &AddCameraResultList::cameras);
}

void Fields(Io& io, DeviceCameraEntry& r)
{
    io("uniqueChannel", r.nUniqueChannel)("channel", r.nChannel);
}

void CopyDeviceCameraEntry(const DeviceCameraEntry* from, DeviceCameraEntry* to)
{
    using T = DeviceCameraEntry;
    CopyFields(from, to, &T::nUniqueChannel, &T::nChannel);
}

void Fields(Io& io, DeviceCameraResult& r)
{
    io("uniqueChannel", r.nUniqueChannel)("failedCode", r.nFailedCode);
}

void CopyDeviceCameraResult(const DeviceCameraResult* from, DeviceCameraResult* to)
{
    using T = DeviceCameraResult;
    CopyFields(from, to, &T::nUniqueChannel, &T::nFailedCode);
}

bool Fields(Io& io, AddCameraByDeviceParam& r)
{
    io("DeviceID", r.szDeviceID)("cameras", r.cameras);
    if (!io.reads) storage::PackDeviceInfo(io.Out()["DeviceInfo"], r.stuDeviceInfo);
    return !r.cameras.empty();
}

void CopyAddCameraByDeviceParam(const AddCameraByDeviceParam* from, AddCameraByDeviceParam* to)
{
    using T = AddCameraByDeviceParam;
    CopyFields(from, to, &T::szDeviceID, Nested(&T::stuDeviceInfo, storage::CopyRemoteDeviceParam), &T::cameras);
}

void Fields(Io& io, AddCameraByDeviceInfo& r)
{
    io("deviceID", r.szDeviceID)("cameras", r.cameras);
}

void CopyAddCameraByDeviceInfo(const AddCameraByDeviceInfo* from, AddCameraByDeviceInfo* to)
{
    using T = AddCameraByDeviceInfo;
    CopyFields(from, to, &T::szDeviceID, &T::cameras);
}

void Fields(Io& io, GroupCameraEntry& r)
{
    if (!io.reads) {
        io("uniqueChannel", r.nUniqueChannel)("channel", Unsigned{r.nChannel});
        io.Expects("uniqueChannel", "UniqueChannel").Expects("channel", "Channel");
        return;
    }
    io("UniqueChannel", r.nUniqueChannel)("Channel", r.nChannel)("ControlID", r.szControlID)("Enable", r.bEnable);
    io("Name", r.szName)("DeviceID", r.szDeviceID)("Type", r.emType)("VideoStream", r.emVideoStream);
}

void Fields(Io& io, CameraGroupEntry& r)
{
    io("DeviceID", r.szDeviceID)(io.reads ? "Cameras" : "cameras", AtMost{r.cameras, UINT32_MAX, NullWhenEmpty});
    io.Expects("cameras", "Cameras");
    io("DeviceInfo", r.stuDeviceInfo);
    if (!io.reads && !r.stuDeviceInfo.original) io.At("DeviceInfo")("VendorAbbr", r.stuDeviceInfo.szVendorAbbr);
}

bool Fields(Io& io, CameraGroupList& r)
{
    Io list = io.At("group");
    if (io.reads) {
        r.groups.resize(ListSize<CameraGroupEntry>(list.In()));
        for (CameraGroupEntry& group : r.groups) Renew(group);
    }
    for (uint32_t i = 0; i < r.groups.size(); ++i) {
        Io at = list.Element(i);
        Convert(at, r.groups[i]);
    }
    return io.reads || !r.groups.empty();
}

void Fields(Io& io, GroupCameraResult& r)
{
    io("uniqueChannel", r.nUniqueChannel)("failedCode", r.nFailedCode);
}

void Fields(Io& io, CameraGroupResult& r)
{
    io("deviceID", r.szDeviceID)("cameras", r.cameras);
}

bool ReqLogicByGroupManagerAdd::ParseResult(const Value& answer)
{
    const Value& groups = answer["params"]["group"];
    const auto has = [](const Value& list, size_t size) { return list.isArray() && list.size() == size; };
    if (!has(groups, in.groups.size())) return false;
    for (uint32_t i = 0; i < in.groups.size(); ++i) {
        if (!has(groups[i]["cameras"], in.groups[i].cameras.size())) return false;
    }
    return Request::ParseResult(answer);
}

void Fields(Io& io, CameraConditionParam& r)
{
    io.At("condition")("Type", r.emType);
}

void Fields(Io& io, GroupUniqueChannels& r)
{
    io("DeviceID", r.szDeviceID)("uniqueChannels", AtMost{r.uniqueChannels, kMostUniqueChannels});
}

void Fields(Io& io, GroupUniqueChannelsList& r)
{
    io("group", r.groups);
}

void Fields(Io& io, ModifyPasswordParam& r)
{
    io("uniqueChannel", r.nUniqueChannel)("userName", r.szUserName)("password", r.szPassword);
    io("oldPassword", r.szOldPassword);
}

void Fields(Io& io, ModifyPasswordInfo& r)
{
    if (io.In()["result"].asBool()) return;
    if (!io.In().isNull()) r.nErrorCode = uint32_t(ParseAnswerError(io.In()));
    Io detail = io.At("error").At("detail");
    detail.IfPresent("remainModifyTimes", r.nRemainModifyTimes).IfPresent("remainLockSeconds", r.nRemainLockSeconds);
}

void Fields(Io& io, CameraUsersParam& r)
{
    io("ChannelOffset", r.nChannelOffset)("Count", r.nCount);
}

void CopyCameraUsersParam(const CameraUsersParam* from, CameraUsersParam* to)
{
    using T = CameraUsersParam;
    CopyFields(from, to, &T::nChannelOffset, &T::nCount);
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
    if (users.isObject()) io("Users", Append(r.users));  // a single one; an empty one when there is none
    for (uint32_t i = 0; users.isArray() && i < users.size(); ++i) {
        if (users[i].isNull()) continue;
        Read(users[i], Append(r.users));
        r.users.back().nIndex = int32_t(i);
    }
}

void CopyCameraUsersList(const CameraUsersList* from, CameraUsersList* to)
{
    CopyFields(from, to, &CameraUsersList::users);
}

void Fields(Io& io, CameraStateParam& r)
{
    if (r.bAll == 1 && !io.reads)
        io.Out()["uniqueChannels"][0] = -1;
    else
        io("uniqueChannels", List{r.nCount, r.nUniqueChannels, NegativeIsNone});
}

void CopyCameraStateParam(const CameraStateParam* from, CameraStateParam* to)
{
    using T = CameraStateParam;
    CopyFields(from, to, &T::bAll, &T::nCount, &T::nUniqueChannels);
}

void Fields(Io& io, CameraStateInfo& r)
{
    io("channel", Range{r.nChannel, INT_MIN, INT_MAX, -1})("connectionState", r.emConnectionState);
    if (io.reads) r.bHasCapsState = io.Has("capsState");
    if (r.bHasCapsState) io("capsState", r.bCapsState);
}

void Fields(Io& io, CameraStateList& r)
{
    io("states", r.states);
}

void CopyCameraStateList(const CameraStateList* from, CameraStateList* to)
{
    CopyFields(from, to, &CameraStateList::states);
}

void Fields(Io& io, AttachCameraStateParam& r)
{
    io("channel", r.channels);
}

void CopyAttachCameraStateParam(const AttachCameraStateParam* from, AttachCameraStateParam* to)
{
    CopyFields(from, to, &AttachCameraStateParam::channels);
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

template <class Camera, class Device>
static void ListCamera(Io& io, Camera& r, Device& device)
{
    io("Name", r.szName)("DeviceID", r.szDeviceID)("ControlID", r.szControlID)("Channel", r.nChannel);
    io("UniqueChannel", r.nUniqueChannel)("Enable", r.bEnable)("Type", r.emType)("VideoStream", r.emVideoStream);
    if (io.reads) {
        r.nStreamType = GetStreamTypeIndex(io.In()["VideoStream"].asString().c_str());
        r.bHasDevice = !io.In()["DeviceInfo"].isNull();
    }
    if (r.bHasDevice) io("DeviceInfo", device);
}

void Fields(Io& io, MatrixCameraEntry& r)
{
    ListCamera(io, r, r.stuDevice);
}

void Fields(Io& io, MatrixCameraInfo& r)
{
    ListCamera(io, r, r.stuDeviceInfo);
}

void CopyMatrixCameraInfo(const MatrixCameraInfo* from, MatrixCameraInfo* to)
{
    using T = MatrixCameraInfo;
    CopyFields(from, to, &T::szName, &T::szDeviceID, &T::szControlID, &T::nChannel, &T::nUniqueChannel, &T::bHasDevice,
               Nested(&T::stuDeviceInfo, storage::CopyRemoteDeviceParam), &T::nStreamType, &T::emType, &T::bEnable,
               &T::emVideoStream);
}

void ConvertCameraEntryToInfo(const MatrixCameraEntry& entry, MatrixCameraInfo& info)
{
    CopyCamera(entry, info);
    if (entry.bHasDevice != 1) return;
    storage::RemoteDeviceParam device{};
    storage::CopyRemoteDeviceParam(&info.stuDeviceInfo, &device);  // for the caller's video inputs and extension
    storage::ConvertRemoteDeviceToParam(&entry.stuDevice, &device);
    storage::CopyRemoteDeviceParam(&device, &info.stuDeviceInfo);
}

void ConvertCameraInfoToEntry(const MatrixCameraInfo& info, MatrixCameraEntry& entry)
{
    CopyCamera(info, entry);
    if (info.bHasDevice != 1) return;
    storage::RemoteDeviceParam device{};
    storage::CopyRemoteDeviceParam(&info.stuDeviceInfo, &device);
    storage::ConvertParamToRemoteDevice(&device, &entry.stuDevice);
    // Those for which the application has given no room stay.
    const Value& told = device.original ? (*device.original)["VideoInputs"] : Value::null;
    const uint32_t size = told.isArray() ? told.size() : 0;
    for (uint32_t i = device.pstuVideoInputs ? uint32_t(std::max(device.nMaxVideoInputs, 0)) : 0; i < size; ++i)
        Read(told[i], entry.stuDevice.stuVideoInputs.emplace_back());
}

void Fields(Io& io, MatrixCameraList& r)
{
    io("camera", AtMost{r.cameras, UINT32_MAX, SkipsNull});
}

void CopyMatrixCameraList(const MatrixCameraList* from, MatrixCameraList* to)
{
    CopyFields(from, to, &MatrixCameraList::cameras);
}

bool Fields(Io& io, MatrixCameraSetParam& r)
{
    io("cameras", r.cameras);
    return !r.cameras.empty();
}

void CopyMatrixCameraSetParam(const MatrixCameraSetParam* from, MatrixCameraSetParam* to)
{
    CopyFields(from, to, &MatrixCameraSetParam::cameras);
}

void Fields(Io& io, ChannelCountInfo& r)
{
    io("MaxLocal", r.nMaxLocal)("CurLocal", r.nCurLocal)("MaxRemote", r.nMaxRemote)("CurRemote", r.nCurRemote);
    io("MaxTotal", Default{r.nMaxTotal, int64_t(r.nMaxLocal) + r.nMaxRemote});
    io("CurTotal", Default{r.nCurTotal, int64_t(r.nCurLocal) + r.nCurRemote});
}

void CopyChannelCountInfo(const ChannelCountInfo* from, ChannelCountInfo* to)
{
    using T = ChannelCountInfo;
    CopyFields(from, to, &T::nMaxTotal, &T::nCurTotal, &T::nMaxLocal, &T::nCurLocal, &T::nMaxRemote, &T::nCurRemote);
}

void CopyChannelCountPair(const ChannelCountPair* from, ChannelCountPair* to)
{
    using T = ChannelCountPair;
    CopyFields(from, to, Nested(&T::stuInput, CopyChannelCountInfo), Nested(&T::stuOutput, CopyChannelCountInfo));
}

void Fields(Io& io, LocalChannelLimitInfo& r)
{
    io.At("channelCountInfo")("MaxLocal", r.nMaxLocal);
}

void Fields(Io& io, VideoInputInfoParam& r)
{
    io("Type", r.emType);
}

void Fields(Io& io, VideoInputBandwidthInfo& r)
{
    io.At("VideoInputBandWidthInfo")("BandWidthLimit", r.dbLimit)("BandWidthLeft", r.dbLeft);
}

void Fields(Io& io, ChannelKindParam& r)
{
    io("type", r.emKind);
}

void Fields(Io& io, ChannelKindInfo& r)
{
    Io info = io.At("info"), input = info.At("Input");
    input("CompressPlay", List{r.nCompressPlayCount, r.nCompressPlay})("PIP", List{r.nPIPCount, r.nPIP});
    input("Thermography", List{r.nThermographyCount, r.nThermography});
    input("MultiPreview", List{r.nMultiPreviewCount, r.nMultiPreview});
    input("FuseRadar", List{r.nFuseRadarCount, r.nFuseRadar})("PureRadar", List{r.nPureRadarCount, r.nPureRadar});
    input("SD", List{r.nSDCount, r.nSD})("SD", List{r.nSDCountEx, r.nSDEx});
    input("PTZ", List{r.nPTZCount, r.nPTZ})("PTZ", List{r.nPTZCountEx, r.nPTZEx});
    if (io.reads) r.bHasPTZ = r.bHasPTZEx = input.In().isMember("PTZ");
    info.At("Output")("VGA", List{r.nVGACount, r.nVGA})("TV", List{r.nTVCount, r.nTV});
}

}  // namespace kt::wall
