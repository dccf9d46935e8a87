// The cameras that a decoder or matrix takes in from other devices, each under a unique channel of its own.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/storage/RemoteDevice.h"
#include "ktprotocolstack/storage/RemoteDeviceParam.h"
#include "ktprotocolstack/wall/NamedRecords.h"

namespace kt::wall {

// GetObject gives the instance that an answer opened; the other requests go to it.
using CReqLogicDevMngerIns = Instance<"LogicDeviceManager.factory.instance">;
using CReqLogicDevDestroy = Request<"LogicDeviceManager.destroy", None, None, Answer::Result, ObjectAlways>;

// ---- adding cameras ----

struct AddCameraEntry
{
    char szDeviceID[128];
    int32_t nChannel;
};
void Fields(Io& io, AddCameraEntry& entry);

struct AddCameraResult
{
    char szDeviceID[128];
    int32_t nChannel;
    int32_t nUniqueChannel;
    int32_t nFailedCode;
};
void Fields(Io& io, AddCameraResult& result);

struct DeviceCameraEntry
{
    int32_t nUniqueChannel;
    int32_t nChannel;
};
void Fields(Io& io, DeviceCameraEntry& entry);

struct DeviceCameraResult
{
    int32_t nUniqueChannel;
    int32_t nFailedCode;
};
void Fields(Io& io, DeviceCameraResult& result);

struct AddCameraByDeviceParam
{
    char szDeviceID[128];
    storage::RemoteDeviceParam stuDeviceInfo;
    std::vector<DeviceCameraEntry> cameras;
};
bool Fields(Io& io, AddCameraByDeviceParam& param);  // refuses to add none

struct AddCameraByDeviceInfo
{
    char szDeviceID[128];
    std::vector<DeviceCameraResult> cameras;
};
void Fields(Io& io, AddCameraByDeviceInfo& info);

inline constexpr const char* kSourceTypes[] = {"",       "Local",  "Remote",  "Reserved32",
                                               "Output", "Matrix", "Compose", "Cascade"};
using SourceType = Named<kSourceTypes>;

struct GroupCameraEntry  // the channels suffice to add one
{
    int32_t nUniqueChannel;
    int32_t nChannel;
    char szControlID[128];
    BOOL bEnable;
    char szName[128];
    char szDeviceID[128];
    SourceType emType;
    VideoStream emVideoStream;
};
void Fields(Io& io, GroupCameraEntry& entry);

struct CameraGroupEntry  // the cameras of one device
{
    static constexpr bool kCallers = true;

    char szDeviceID[128];
    std::vector<GroupCameraEntry> cameras;
    storage::RemoteDeviceParam stuDeviceInfo;
};
void Fields(Io& io, CameraGroupEntry& group);

using CameraGroupList = Needed<"group", std::vector<CameraGroupEntry>>;

struct CameraConditionParam
{
    SourceType emType;  // as that of a camera
};
void Fields(Io& io, CameraConditionParam& param);

struct GroupUniqueChannels
{
    char szDeviceID[128];
    std::vector<int32_t> uniqueChannels;
};
void Fields(Io& io, GroupUniqueChannels& group);
using GroupUniqueChannelsList = Member<"group", std::vector<GroupUniqueChannels>>;

using CReqLogicDeviceManagerAdd =
    Request<"LogicDeviceManager.addCamera", Needed<"cameras", std::vector<AddCameraEntry>>,
            Member<"cameras", std::vector<AddCameraResult>>>;
using ReqLogicByDeviceManagerAdd =
    Request<"LogicDeviceManager.addCameraByDevice", AddCameraByDeviceParam, AddCameraByDeviceInfo>;

// Takes an answer only when it tells of every camera.
class ReqLogicByGroupManagerAdd : public Request<"LogicDeviceManager.addCameraByGroup", CameraGroupList,
                                                 Member<"group", std::vector<AddCameraByDeviceInfo>>>
{
protected:
    bool ParseResult(const Value& answer) override;
};

// ---- their passwords, users and state ----

struct ModifyPasswordParam
{
    int32_t nUniqueChannel;
    char szUserName[128];
    char szPassword[128];
    char szOldPassword[128];
};
void Fields(Io& io, ModifyPasswordParam& param);

class CReqLogicDeviceManagerModifyPassword : public Request<"LogicDeviceManager.modifyPassword", ModifyPasswordParam>
{
public:
    uint32_t nRemainModifyTimes = uint32_t(-1);  // told with a refusal; -1: not told
    uint32_t nRemainLockSeconds = uint32_t(-1);

protected:
    bool ParseResult(const Value& answer) override;
};

struct CameraUsersParam
{
    uint32_t nChannelOffset;
    uint32_t nCount;
};
void Fields(Io& io, CameraUsersParam& param);

struct CameraUserInfo
{
    int32_t nIndex;  // its place in the device's list
    char szName[128];
    char szPassword[128];
};
void Fields(Io& io, CameraUserInfo& user);

struct CameraUsersList
{
    std::vector<CameraUserInfo> users;
};
void Fields(Io& io, CameraUsersList& list);  // only reads

inline constexpr const char* kConnectionStates[] = {"", "Connecting", "Connected", "Unconnect", "Empty", "Disable"};
using ConnectionState = Named<kConnectionStates>;

struct CameraStateInfo
{
    int32_t nChannel;  // -1: not told
    ConnectionState emConnectionState;
    BOOL bCapsState;
    BOOL bHasCapsState;
};
void Fields(Io& io, CameraStateInfo& state);

struct AttachCameraStateParam
{
    std::vector<int32_t> channels;
};
void Fields(Io& io, AttachCameraStateParam& param);

inline constexpr const char* kNotifiedStates[] = {"Unconnect", "Connecting", "Connected", "Empty", "Changed"};
using NotifiedState = Named<kNotifiedStates, 255>;

struct CameraStateNotifyInfo
{
    uint32_t nChannel;
    NotifiedState emConnectionState;
};
void Fields(Io& io, CameraStateNotifyInfo& info);

using CReqMatrixGetCameraUsers = Request<"LogicDeviceManager.getCameraUsers", CameraUsersParam, CameraUsersList>;
using CReqLogicGetCameraState =
    Request<"LogicDeviceManager.getCameraState", Member<"uniqueChannels", std::vector<int32_t>>,  // {-1}: all
            Member<"states", std::vector<CameraStateInfo>>>;
using CReqLogicDevAttach = Attach<"LogicDeviceManager.attachCameraState", "client.notifyCameraState",
                                  CameraStateNotifyInfo, AttachCameraStateParam, Proc::Object, From<"state">>;

class CReqLogicDevDetach
    : public Request<"LogicDeviceManager.detachCameraState", None, None, Answer::Result, ObjectAlways>
{
protected:
    bool PackParams(Value& root) override;
};

// ---- all cameras ----

inline constexpr NamedNumber kCameraTypes[] = {
    {"Local", 1}, {"Remote", 2}, {"Compose", 3}, {"Matrix", 4}, {"Cascade", 5}};
using CameraType = Named<kCameraTypes, 0, ElseNothing>;

struct MatrixCameraEntry
{
    char szName[128];
    char szDeviceID[128];
    char szControlID[128];
    int32_t nChannel;
    int32_t nUniqueChannel;
    BOOL bHasDevice;
    storage::KTRemoteDevice stuDevice;
    int32_t nStreamType;  // of GetStreamTypeIndex; only read
    CameraType emType;
    BOOL bEnable;
    VideoStream emVideoStream;  // as that of a group's camera
};
void Fields(Io& io, MatrixCameraEntry& camera);

struct MatrixCameraList
{
    std::vector<MatrixCameraEntry> cameras;
};
void Fields(Io& io, MatrixCameraList& list);

using CReqMatrixGetCameraAll = Request<"LogicDeviceManager.getCameraAll", None, MatrixCameraList>;
using CReqMatrixSetCamera =
    Request<"LogicDeviceManager.setCamera", Needed<"cameras", std::vector<MatrixCameraEntry>>, None, Answer::Result>;

// ---- channels ----

struct ChannelCountInfo
{
    int32_t nMaxTotal;  // the sum when the device does not tell it
    int32_t nCurTotal;
    int32_t nMaxLocal;
    int32_t nCurLocal;
    int32_t nMaxRemote;
    int32_t nCurRemote;
};
void Fields(Io& io, ChannelCountInfo& info);

inline constexpr const char* kVideoInputInfos[] = {"", "VideoInputBandWidthInfo"};
using VideoInputInfo = Named<kVideoInputInfos>;

struct VideoInputInfoParam
{
    VideoInputInfo emType;
};
void Fields(Io& io, VideoInputInfoParam& param);

struct VideoInputBandwidthInfo
{
    double dbLimit;
    double dbLeft;
};
void Fields(Io& io, VideoInputBandwidthInfo& info);

inline constexpr const char* kChannelKinds[] = {"All", "Input", "Output"};
using ChannelKind = Named<kChannelKinds>;

struct ChannelKindParam
{
    ChannelKind emKind;
};
void Fields(Io& io, ChannelKindParam& param);

struct ChannelKindInfo  // the channels that can do what a list is named after
{
    std::vector<int32_t> thermography, multiPreview, pip, compressPlay, sd, ptz, fuseRadar, pureRadar;
    std::vector<int32_t> vga, tv;
    BOOL bHasPTZ;
};
void Fields(Io& io, ChannelKindInfo& info);

using CReqLogicDevMgrGetVideoInChn =
    Request<"LogicDeviceManager.getVideoInputChannels", None, Member<"channelCountInfo", ChannelCountInfo>>;
using CReqLogicDevMgrGetVideoOutChn =
    Request<"LogicDeviceManager.getVideoOutputChannels", None, Member<"channelCountInfo", ChannelCountInfo>>;
using CReqLogicDeviceGetVideoInputInfo =
    Request<"LogicDeviceManager.getVideoInputInfo", VideoInputInfoParam,
            Member<"VideoInputBandWidthInfo", VideoInputBandwidthInfo>, Answer::Always>;

}  // namespace kt::wall
