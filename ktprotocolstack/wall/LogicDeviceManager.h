// The cameras that a decoder or matrix takes in from other devices, each under a unique channel of its own.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/storage/RemoteDevice.h"
#include "ktprotocolstack/storage/RemoteDeviceParam.h"

namespace kt::wall {

// GetObject gives the instance that an answer opened; the other requests go to it.
using CReqLogicDevMngerIns = Instance<"LogicDeviceManager.factory.instance", None, ObjectNever>;
using CReqLogicDevDestroy = Request<"LogicDeviceManager.destroy", None, None, Answer::Result, ObjectAlways>;

// ---- adding cameras ----

struct AddCameraEntry
{
    uint32_t dwSize = sizeof(AddCameraEntry);
    std::string deviceID;
    int32_t nChannel;
};
void Fields(Io& io, AddCameraEntry& info);
void CopyAddCameraEntry(const AddCameraEntry* from, AddCameraEntry* to);

struct AddCameraList
{
    uint32_t dwSize = sizeof(AddCameraList);
    std::vector<AddCameraEntry> cameras;
};
bool Fields(Io& io, AddCameraList& list);  // false: there are none to add
void CopyAddCameraList(const AddCameraList* from, AddCameraList* to);

struct AddCameraResult
{
    uint32_t dwSize = sizeof(AddCameraResult);
    char szDeviceID[128];
    int32_t nChannel;
    int32_t nUniqueChannel;
    int32_t nFailedCode;
};
void Fields(Io& io, AddCameraResult& info);
void CopyAddCameraResult(const AddCameraResult* from, AddCameraResult* to);

struct AddCameraResultList
{
    uint32_t dwSize = sizeof(AddCameraResultList);
    std::vector<AddCameraResult> cameras;
};
void Fields(Io& io, AddCameraResultList& list);
void CopyAddCameraResultList(const AddCameraResultList* from, AddCameraResultList* to);

struct DeviceCameraEntry
{
    uint32_t dwSize = sizeof(DeviceCameraEntry);
    int32_t nUniqueChannel;
    int32_t nChannel;
};
void Fields(Io& io, DeviceCameraEntry& info);
void CopyDeviceCameraEntry(const DeviceCameraEntry* from, DeviceCameraEntry* to);

struct DeviceCameraResult
{
    uint32_t dwSize = sizeof(DeviceCameraResult);
    int32_t nUniqueChannel;
    int32_t nFailedCode;
};
void Fields(Io& io, DeviceCameraResult& info);
void CopyDeviceCameraResult(const DeviceCameraResult* from, DeviceCameraResult* to);

struct AddCameraByDeviceParam
{
    uint32_t dwSize = sizeof(AddCameraByDeviceParam);
    char szDeviceID[128];
    storage::RemoteDeviceParam stuDeviceInfo;
    std::vector<DeviceCameraEntry> cameras;
};
bool Fields(Io& io, AddCameraByDeviceParam& param);  // false: there are none to add
void CopyAddCameraByDeviceParam(const AddCameraByDeviceParam* from, AddCameraByDeviceParam* to);

struct AddCameraByDeviceInfo
{
    uint32_t dwSize = sizeof(AddCameraByDeviceInfo);
    char szDeviceID[128];
    std::vector<DeviceCameraResult> cameras;
};
void Fields(Io& io, AddCameraByDeviceInfo& info);
void CopyAddCameraByDeviceInfo(const AddCameraByDeviceInfo* from, AddCameraByDeviceInfo* to);

using CReqLogicDeviceManagerAdd = Request<"LogicDeviceManager.addCamera", AddCameraList, AddCameraResultList>;
using ReqLogicByDeviceManagerAdd =
    Request<"LogicDeviceManager.addCameraByDevice", AddCameraByDeviceParam, AddCameraByDeviceInfo>;

// ---- groups: the cameras of one device ----

inline constexpr const char* kCameraSourceTypes[] = {"",       "Local",  "Remote",  "Reserved32",
                                                     "Output", "Matrix", "Compose", "Cascade"};
using CameraSourceType = Named<kCameraSourceTypes>;
using VideoStreamType = VideoStream;

struct GroupCameraEntry  // the channels suffice to add one
{
    int32_t nUniqueChannel;
    int32_t nChannel;
    char szControlID[128];
    BOOL bEnable;
    char szName[128];
    char szDeviceID[128];
    CameraSourceType emType;
    VideoStreamType emVideoStream;
    uint8_t byReserved[128];
    Original original;
};
void Fields(Io& io, GroupCameraEntry& info);

struct CameraGroupEntry
{
    static constexpr auto Callers() { return std::tuple{&CameraGroupEntry::stuDeviceInfo}; }

    char szDeviceID[128];
    std::vector<GroupCameraEntry> cameras;
    storage::RemoteDeviceParam stuDeviceInfo;
    uint8_t byReserved[1024];
    Original original;
};
void Fields(Io& io, CameraGroupEntry& info);

// Read into the caller's entries: those say where the video inputs and the long password of a device go.
struct CameraGroupList
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(CameraGroupList);
    std::vector<CameraGroupEntry> groups;
};
bool Fields(Io& io, CameraGroupList& list);  // false: there are none to send
inline constexpr auto ParseCameraGroups = &ParseRecord<CameraGroupList>;

struct GroupCameraResult
{
    uint32_t nUniqueChannel;
    uint32_t nFailedCode;
    uint8_t byReserved[128];
};
void Fields(Io& io, GroupCameraResult& info);

struct CameraGroupResult
{
    char szDeviceID[128];
    std::vector<GroupCameraResult> cameras;
    uint8_t byReserved[1024];
};
void Fields(Io& io, CameraGroupResult& info);

// Accepts an answer only if it reports on every camera.
class ReqLogicByGroupManagerAdd : public Request<"LogicDeviceManager.addCameraByGroup", CameraGroupList,
                                                 Member<"group", std::vector<CameraGroupResult>>>
{
protected:
    bool ParseResult(const Value& answer) override;
};

struct CameraConditionParam
{
    uint32_t dwSize = sizeof(CameraConditionParam);
    CameraSourceType emType;
};
void Fields(Io& io, CameraConditionParam& param);
inline constexpr auto PackCameraConditionType = &PackRecord<CameraConditionParam>;

inline constexpr uint32_t kMostUniqueChannels = 1024;

struct GroupUniqueChannels
{
    char szDeviceID[128];
    std::vector<int32_t> uniqueChannels;  // up to kMostUniqueChannels
};
void Fields(Io& io, GroupUniqueChannels& info);

struct GroupUniqueChannelsList
{
    uint32_t dwSize = sizeof(GroupUniqueChannelsList);
    std::vector<GroupUniqueChannels> groups;
};
void Fields(Io& io, GroupUniqueChannelsList& list);
inline constexpr auto PackGroupUniqueChannels = &PackRecord<GroupUniqueChannelsList>;

// ---- passwords and users ----

struct ModifyPasswordParam
{
    uint32_t dwSize = sizeof(ModifyPasswordParam);
    int32_t nUniqueChannel;
    char szUserName[128];
    char szPassword[128];
    char szOldPassword[128];
};
void Fields(Io& io, ModifyPasswordParam& param);

struct ModifyPasswordInfo  // of a refusal
{
    uint32_t dwSize = sizeof(ModifyPasswordInfo);
    uint32_t nErrorCode;
    uint32_t nRemainModifyTimes = UINT32_MAX;  // UINT32_MAX: not given
    uint32_t nRemainLockSeconds = UINT32_MAX;
};
void Fields(Io& io, ModifyPasswordInfo& info);  // of the whole answer

class CReqLogicDeviceManagerModifyPassword
    : public Request<"LogicDeviceManager.modifyPassword", ModifyPasswordParam, ModifyPasswordInfo>
{
protected:
    bool ParseResult(const Value& answer) override { return ReadOut(answer); }
};

struct CameraUsersParam
{
    uint32_t dwSize = sizeof(CameraUsersParam);
    uint32_t nChannelOffset;
    uint32_t nCount;
};
void Fields(Io& io, CameraUsersParam& param);
void CopyCameraUsersParam(const CameraUsersParam* from, CameraUsersParam* to);

struct CameraUserInfo
{
    int32_t nIndex;  // its place in the device's list
    char szName[128];
    char szPassword[128];
    uint8_t byReserved[512];
};
void Fields(Io& io, CameraUserInfo& info);

struct CameraUsersList
{
    uint32_t dwSize = sizeof(CameraUsersList);
    std::vector<CameraUserInfo> users;
};
void Fields(Io& io, CameraUsersList& list);  // only reads
void CopyCameraUsersList(const CameraUsersList* from, CameraUsersList* to);

using CReqMatrixGetCameraUsers = Request<"LogicDeviceManager.getCameraUsers", CameraUsersParam, CameraUsersList>;

// ---- whether they are connected ----

struct CameraStateParam
{
    uint32_t dwSize = sizeof(CameraStateParam);
    BOOL bAll;  // 1: every camera
    int32_t nCount;
    int32_t nUniqueChannels[kMostUniqueChannels];
};
void Fields(Io& io, CameraStateParam& param);
void CopyCameraStateParam(const CameraStateParam* from, CameraStateParam* to);

inline constexpr const char* kCameraConnectionStates[] = {"",          "Connecting", "Connected",
                                                          "Unconnect", "Empty",      "Disable"};
using CameraConnectionState = Named<kCameraConnectionStates>;

struct CameraStateInfo
{
    int32_t nChannel;  // -1: not given
    CameraConnectionState emConnectionState;
    BOOL bCapsState;
    BOOL bHasCapsState;
    uint8_t byReserved[1016];
};
void Fields(Io& io, CameraStateInfo& info);

struct CameraStateList
{
    uint32_t dwSize = sizeof(CameraStateList);
    std::vector<CameraStateInfo> states;
};
void Fields(Io& io, CameraStateList& list);
void CopyCameraStateList(const CameraStateList* from, CameraStateList* to);

struct AttachCameraStateParam
{
    uint32_t dwSize = sizeof(AttachCameraStateParam);
    std::vector<int32_t> channels;
};
void Fields(Io& io, AttachCameraStateParam& param);
void CopyAttachCameraStateParam(const AttachCameraStateParam* from, AttachCameraStateParam* to);

inline constexpr const char* kNotifyConnectionStates[] = {"Unconnect", "Connecting", "Connected", "Empty", "Changed"};
using NotifyConnectionState = Named<kNotifyConnectionStates, 255>;

struct CameraStateNotifyInfo
{
    uint32_t dwSize = sizeof(CameraStateNotifyInfo);
    uint32_t nChannel;
    NotifyConnectionState emConnectionState;
};
void Fields(Io& io, CameraStateNotifyInfo& info);

using CReqLogicGetCameraState =
    Request<"LogicDeviceManager.getCameraState", CameraStateParam, CameraStateList, Answer::Details>;
using CReqLogicDevAttach =
    Attach<"LogicDeviceManager.attachCameraState", "client.notifyCameraState", CameraStateNotifyInfo,
           AttachCameraStateParam, Proc::Object, From<"state">, ObjectAlways, PlainRefusal>;

class CReqLogicDevDetach
    : public Request<"LogicDeviceManager.detachCameraState", None, None, Answer::Result, ObjectAlways>
{
protected:
    bool PackParams(Value& root) override;
};

// ---- all cameras ----

inline constexpr NamedNumber kMatrixCameraTypes[] = {
    {"Local", 1}, {"Remote", 2}, {"Compose", 3}, {"Matrix", 4}, {"Cascade", 5}};
using MatrixCameraType = Named<kMatrixCameraTypes, 0, ElseNothing>;

inline MatrixCameraType ConvertStringToMatrixCameraType(const std::string& text)
{
    return MatrixCameraType::FromName(text);
}
inline std::string ConvertMatrixCameraTypeToString(MatrixCameraType value)
{
    return value.Name();
}

struct MatrixCameraEntry
{
    uint32_t dwSize = sizeof(MatrixCameraEntry);
    char szName[128]{};
    char szDeviceID[128]{};
    char szControlID[128]{};
    int32_t nChannel{};
    int32_t nUniqueChannel{};
    BOOL bHasDevice{};
    storage::KTRemoteDevice stuDevice;
    int32_t nStreamType{};  // of GetStreamTypeIndex; only read
    MatrixCameraType emType{};
    BOOL bEnable{};
    VideoStreamType emVideoStream{};
    Original original;
};
void Fields(Io& io, MatrixCameraEntry& info);

struct MatrixCameraInfo  // the same, with the device as the application describes it
{
    static constexpr auto Callers() { return std::tuple{&MatrixCameraInfo::stuDeviceInfo}; }

    uint32_t dwSize = sizeof(MatrixCameraInfo);
    char szName[128];
    char szDeviceID[128];
    char szControlID[128];
    int32_t nChannel;
    int32_t nUniqueChannel;
    BOOL bHasDevice;
    storage::RemoteDeviceParam stuDeviceInfo;
    int32_t nStreamType;
    MatrixCameraType emType;
    BOOL bEnable;
    VideoStreamType emVideoStream;
    Original original;
};
void Fields(Io& io, MatrixCameraInfo& info);
void CopyMatrixCameraInfo(const MatrixCameraInfo* from, MatrixCameraInfo* to);

void ConvertCameraEntryToInfo(const MatrixCameraEntry& entry, MatrixCameraInfo& info);
void ConvertCameraInfoToEntry(const MatrixCameraInfo& info, MatrixCameraEntry& entry);

struct MatrixCameraList
{
    uint32_t dwSize = sizeof(MatrixCameraList);
    std::vector<MatrixCameraEntry> cameras;
};
void Fields(Io& io, MatrixCameraList& list);
void CopyMatrixCameraList(const MatrixCameraList* from, MatrixCameraList* to);

struct MatrixCameraSetParam
{
    uint32_t dwSize = sizeof(MatrixCameraSetParam);
    std::vector<MatrixCameraEntry> cameras;
};
bool Fields(Io& io, MatrixCameraSetParam& param);  // false: there are none to set
void CopyMatrixCameraSetParam(const MatrixCameraSetParam* from, MatrixCameraSetParam* to);

using CReqMatrixGetCameraAll = Request<"LogicDeviceManager.getCameraAll", None, MatrixCameraList>;
using CReqMatrixSetCamera = Request<"LogicDeviceManager.setCamera", MatrixCameraSetParam, None, Answer::Result>;

// ---- channels ----

struct ChannelCountInfo
{
    uint32_t dwSize = sizeof(ChannelCountInfo);
    int32_t nMaxTotal;  // the sum, if the device does not give it
    int32_t nCurTotal;
    int32_t nMaxLocal;
    int32_t nCurLocal;
    int32_t nMaxRemote;
    int32_t nCurRemote;
};
void Fields(Io& io, ChannelCountInfo& info);
void CopyChannelCountInfo(const ChannelCountInfo* from, ChannelCountInfo* to);

struct ChannelCountPair
{
    uint32_t dwSize = sizeof(ChannelCountPair);
    ChannelCountInfo stuInput;
    ChannelCountInfo stuOutput;
};
void CopyChannelCountPair(const ChannelCountPair* from, ChannelCountPair* to);

struct LocalChannelLimitInfo
{
    uint32_t dwSize = sizeof(LocalChannelLimitInfo);
    int32_t nMaxLocal;
};
void Fields(Io& io, LocalChannelLimitInfo& info);
inline constexpr auto ParseMaxLocalChannels = &ParseRecord<LocalChannelLimitInfo>;

using CReqLogicDevMgrGetVideoInChn =
    Request<"LogicDeviceManager.getVideoInputChannels", None, Member<"channelCountInfo", ChannelCountInfo>>;
using CReqLogicDevMgrGetVideoOutChn =
    Request<"LogicDeviceManager.getVideoOutputChannels", None, Member<"channelCountInfo", ChannelCountInfo>>;

inline constexpr const char* kVideoInputInfoTypes[] = {"", "VideoInputBandWidthInfo"};
using VideoInputInfoType = Named<kVideoInputInfoTypes>;

struct VideoInputInfoParam
{
    uint32_t dwSize = sizeof(VideoInputInfoParam);
    VideoInputInfoType emType;
};
void Fields(Io& io, VideoInputInfoParam& param);

struct VideoInputBandwidthInfo
{
    uint32_t dwSize = sizeof(VideoInputBandwidthInfo);
    double dbLimit;
    double dbLeft;
};
void Fields(Io& io, VideoInputBandwidthInfo& info);

// Reads the bandwidth only when that was asked for.
class CReqLogicDeviceGetVideoInputInfo : public Request<"LogicDeviceManager.getVideoInputInfo", VideoInputInfoParam,
                                                        VideoInputBandwidthInfo, Answer::Always>
{
protected:
    bool ParseResult(const Value& answer) override
    {
        return !in.emType.Is("VideoInputBandWidthInfo") || Request::ParseResult(answer);
    }
};

inline constexpr const char* kChannelKindTypes[] = {"All", "Input", "Output"};
using ChannelKindType = Named<kChannelKindTypes>;

struct ChannelKindParam
{
    uint32_t dwSize = sizeof(ChannelKindParam);
    ChannelKindType emKind;
};
void Fields(Io& io, ChannelKindParam& param);
inline constexpr auto PackChannelKindType = &PackRecord<ChannelKindParam>;

struct ChannelKindInfo  // the channels that can do what a list is named after
{
    uint32_t dwSize = sizeof(ChannelKindInfo);
    int32_t nThermographyCount, nThermography[64];
    int32_t nMultiPreviewCount, nMultiPreview[4];
    int32_t nPIPCount, nPIP[4];
    int32_t nCompressPlayCount, nCompressPlay[4];
    int32_t nSDCount, nSD[64];
    int32_t nPTZCount;
    int16_t nPTZ[64];
    int32_t nFuseRadarCount, nFuseRadar[64];
    int32_t nPureRadarCount, nPureRadar[64];
    BOOL bHasPTZ;
    uint8_t byReserved1[4092];
    int32_t nVGACount, nVGA[128];
    int32_t nTVCount, nTV[128];
    uint8_t byReserved2[512];
    int32_t nSDCountEx;  // from here on: the same once more, for devices with more channels
    int16_t nSDEx[1024];
    int32_t nPTZCountEx;
    int16_t nPTZEx[1024];
    BOOL bHasPTZEx;
};
void Fields(Io& io, ChannelKindInfo& info);
inline constexpr auto ParseChannelKindInfo = &ParseRecord<ChannelKindInfo>;

}  // namespace kt::wall
