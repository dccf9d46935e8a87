// Adds other devices to a recorder in the background, and lists them and their channels.
#pragma once

#include <optional>

#include "ktprotocolstack/base/Time.h"

namespace kt::devices::AsyncDeviceManager {

inline constexpr const char* kAsyncDeviceNotifyTypes[] = {"", "New", "Update", "Remove", "Connect"};
using AsyncDeviceNotifyType = Named<kAsyncDeviceNotifyTypes>;

struct DeviceStateNotifyInfo
{
    AsyncDeviceNotifyType emNotifyType;
    int32_t nDeviceNum;
    char szDeviceIDs[1024][128];
    uint8_t byReserved[512];
};
void Fields(Io& io, DeviceStateNotifyInfo& r);

inline constexpr const char* kAsyncAddStates[] = {"", "Wait", "Connect", "Failure", "Success", "Stop"};
using AsyncAddState = Named<kAsyncAddStates>;

struct AddDeviceNotifyInfo
{
    uint32_t nTaskID;
    AsyncAddState emAddState;
    uint32_t nIndex;
    uint8_t byReserved[512];
};
void Fields(Io& io, AddDeviceNotifyInfo& r);

struct AddDeviceParam
{
    uint32_t dwSize = sizeof(AddDeviceParam);
    int32_t nUrlNum;
    char szUrls[16][512];
};
void Fields(Io& io, AddDeviceParam& r);

inline constexpr const char* kCustomDeviceProtocols[] = {"Private", "Kelto2",  "Kelto3", "General",  "Onvif",
                                                         "Onvifs",  "GB28181", "EHome",  "Kelto-Reg"};
using CustomDeviceProtocol = Named<kCustomDeviceProtocols>;

struct AddCustomDeviceParam
{
    uint32_t dwSize = sizeof(AddCustomDeviceParam);
    int32_t nPort;
    char szAddress[128];
    char szUserName[128];
    char szPassword[128];
    CustomDeviceProtocol emProtocolType;
    int32_t nRemoteChannelNum;
    int32_t nRemoteChannels[512];
    int32_t bLogicChannelStart;  // 1: the next is used
    int32_t nLogicChannelStart;
    char szMainStreamUrl[256];
    char szExtraStreamUrl[256];
    int32_t nServiceType;
};
void Fields(Io& io, AddCustomDeviceParam& r);

struct AddCustomDeviceResult
{
    uint32_t dwSize = sizeof(AddCustomDeviceResult);
    int32_t nLogicChannelNum;
    int32_t nLogicChannels[512];
    char szDeviceID[128];
};
bool Fields(Io& io, AddCustomDeviceResult& r);  // false: the answer is empty

struct AddDeviceResult
{
    uint32_t dwSize = sizeof(AddDeviceResult);
    uint32_t nTaskID;
};
void Fields(Io& io, AddDeviceResult& r);

struct GetAddDeviceInfoParam
{
    uint32_t dwSize = sizeof(GetAddDeviceInfoParam);
    uint32_t nTaskID;
    int32_t nIndexNum;
    uint32_t nIndexes[16];
};
void Fields(Io& io, GetAddDeviceInfoParam& r);

struct AddDeviceTaskInfo
{
    char szDeviceID[128];
    char szUrl[512];
    AsyncAddState emAddState;
    uint32_t nCode;  // the device's, for this URL
    uint8_t byReserved[512];
};
void Fields(Io& io, AddDeviceTaskInfo& r);

struct GetAddDeviceInfoResult
{
    uint32_t dwSize = sizeof(GetAddDeviceInfoResult);
    int32_t nTaskNum;
    AddDeviceTaskInfo stuTasks[16];
};
void Fields(Io& io, GetAddDeviceInfoResult& r);

struct AsyncTaskParam
{
    uint32_t dwSize = sizeof(AsyncTaskParam);
    uint32_t nTaskID;
};
void Fields(Io& io, AsyncTaskParam& r);

struct RemoveDeviceParam
{
    uint32_t dwSize = sizeof(RemoveDeviceParam);
    int32_t nDeviceNum;
    char szDeviceIDs[1024][128];
};
bool Fields(Io& io, RemoveDeviceParam& r);  // false: it names none

struct AsyncDevice
{
    char szDeviceID[128];
    char szUrl[512];
    char szDeviceType[64];
    char szDeviceClass[16];
    char szSoftwareVersion[128];
    char szDeviceName[128];
    char szDetail[512];
    uint32_t nVideoInChannel;
    uint32_t nVideoOutChannel;
    uint32_t nAudioOutChannel;
    uint32_t nAudioInChannel;
    uint32_t nAlarmIn;
    uint32_t nAlarmOut;
    uint32_t nErrorCode;
    uint32_t nZrqDoors;
};
void Fields(Io& io, AsyncDevice& r);

struct AsyncDeviceInfo : AsyncDevice
{
    char szSn[32];
    int32_t nMacNum;
    char szMacs[8][40];
    uint8_t byOnline;
    uint8_t byReserved[511];
};
void Fields(Io& io, AsyncDeviceInfo& r);

struct AsyncChannel
{
    uint32_t nRemoteChannel;
    int32_t nLogicChannel;
    char szName[128];
    char szDetail[512];
    char szDeviceType[64];
    char szDeviceClass[16];
    char szSoftwareVersion[128];
    uint32_t nVideoInChannels;
    uint32_t nVideoOutChannels;
    uint32_t nAudioOutChannels;
    uint32_t nAudioInChannels;
    uint32_t nAlarmInChannels;
    uint32_t nAlarmOutChannels;
};
void Fields(Io& io, AsyncChannel& r);

struct AsyncChannelInfo : AsyncChannel
{
    char szIp[16];
    char szMac[40];
    char szSn[48];
    uint8_t byOnline;
    uint8_t byUsed;
    uint8_t byReserved[510];
};
void Fields(Io& io, AsyncChannelInfo& r);

inline constexpr const char* kAsyncChannelProtocols[] = {"", "Onvif", "GB28181", "Rtsp", "GB35114"};
using AsyncChannelProtocol = Named<kAsyncChannelProtocols>;

struct AsyncChannelInfoEx : AsyncChannel
{
    char szChannelID[32];
    char szGbCode[32];
    uint32_t nOnline;
    uint32_t nUsed;
    char szIp[40];
    char szMac[18];
    char szSn[32];
    uint32_t nMaxExtraStream;
    int32_t nNetServerType;  // 0 to 3, -1: not known
    AsyncChannelProtocol emProtocolType;
    double dbTemperature;
    DateTime stuStateChangeTime;
    char szVideoImageChannelID[32];
    char szPlatformDoID[32];
    uint8_t byReserved[1024];
};
void Fields(Io& io, AsyncChannelInfoEx& r);

inline constexpr const char* kAsyncDeviceAttributes[] = {"", "MasterAttr", "AssistantAttr"};
using AsyncDeviceAttribute = Named<kAsyncDeviceAttributes>;

struct AsyncDeviceInfoEx : AsyncDevice
{
    static constexpr auto Callers()
    {
        return std::tuple{&AsyncDeviceInfoEx::pstuChannels, &AsyncDeviceInfoEx::nMaxChannelCount};
    }

    char szSn[64];
    char szGbCode[32];
    char szOrgCode[64];
    int32_t nMacNum;
    char szMacs[8][18];
    uint32_t nOnline;
    uint32_t nIsPoeDevice;
    uint32_t nPoePort;
    BOOL bSupportedFR;
    BOOL bControlSpeaker;
    AsyncDeviceAttribute emDeviceAttribute;
    BOOL bSupportedStatistic;
    BOOL bIsMainProtocolExist;
    uint32_t nVideoImageOnline;
    uint32_t nVideoImageErrorCode;
    int32_t nMaxChannelCount;
    int32_t nRetChannelCount;
    AsyncChannelInfoEx* pstuChannels;  // allocated by the caller; null: they are only counted
    uint8_t byReserved[1032];
};
void Fields(Io& io, AsyncDeviceInfoEx& r);

struct SetConnectChannelParam
{
    uint32_t dwSize = sizeof(SetConnectChannelParam);
    char szDeviceID[128];
    int32_t nChannelNum;
    uint32_t nChannels[1024];
};
void Fields(Io& io, SetConnectChannelParam& r);

struct SetDeviceChannelInfoParam  // an empty text changes nothing
{
    uint32_t dwSize = sizeof(SetDeviceChannelInfoParam);
    char szDeviceID[128];
    uint32_t nRemoteChannel;
    char szName[128];
    char szDetail[512];
    char szMainStreamUrl[256];
    char szChannelID[32];
    char szVideoImageChannelID[32];
};
void Fields(Io& io, SetDeviceChannelInfoParam& r);

struct GetAsyncDeviceInfoParam
{
    uint32_t dwSize = sizeof(GetAsyncDeviceInfoParam);
    int32_t nDeviceNum;
    char szDeviceIDs[1024][128];
};
void Fields(Io& io, GetAsyncDeviceInfoParam& r);

struct GetAsyncDeviceInfoExParam
{
    uint32_t dwSize = sizeof(GetAsyncDeviceInfoExParam);
    int32_t nDeviceNum;
    char szDeviceIDs[32][128];
};
void Fields(Io& io, GetAsyncDeviceInfoExParam& r);

struct GetAsyncChannelInfoParam
{
    uint32_t dwSize = sizeof(GetAsyncChannelInfoParam);
    char szDeviceID[128];
};
void Fields(Io& io, GetAsyncChannelInfoParam& r);

struct GetAsyncDeviceInfoResult
{
    uint32_t dwSize = sizeof(GetAsyncDeviceInfoResult);
    static constexpr bool kCallers = true;
    int32_t nMaxCount;
    int32_t nRetCount;
    AsyncDeviceInfo* pstuEntries;  // allocated by the caller; null: they are only counted
};
void Fields(Io& io, GetAsyncDeviceInfoResult& r);

struct GetAsyncDeviceInfoExResult
{
    uint32_t dwSize = sizeof(GetAsyncDeviceInfoExResult);
    static constexpr bool kCallers = true;
    int32_t nMaxCount;
    int32_t nRetCount;
    AsyncDeviceInfoEx* pstuEntries;  // allocated by the caller; null: they are only counted
};
void Fields(Io& io, GetAsyncDeviceInfoExResult& r);

struct GetAsyncChannelInfoResult
{
    uint32_t dwSize = sizeof(GetAsyncChannelInfoResult);
    static constexpr bool kCallers = true;
    int32_t nMaxCount;
    int32_t nRetCount;
    AsyncChannelInfo* pstuEntries;  // allocated by the caller; null: they are only counted
};
void Fields(Io& io, GetAsyncChannelInfoResult& r);

// Ends the subscription whose GetProc was given to SetProc; without that, the one with the same RequestInfo.
template <Literal method>
class ProcDetach : public Request<method>
{
public:
    void SetProc(uint32_t proc) { m_proc = proc; }

protected:
    bool PackParams(Value& root) override
    {
        root["params"]["proc"] = m_proc.value_or(this->GetId() ^ this->GetSession());
        return true;
    }

private:
    std::optional<uint32_t> m_proc;
};

using CReqDeviceStateAttach = Attach<"AsyncDeviceManager.attachState", "client.notifyAsyncDeviceState",
                                     DeviceStateNotifyInfo, None, Proc::IdXorSession, AnyAnswer>;
using CReqDeviceStateNotify = Notification<"client.notifyAsyncDeviceState", DeviceStateNotifyInfo>;
using CReqDeviceStateDetach = ProcDetach<"AsyncDeviceManager.detachState">;
using CReqAddDeviceAttach = Attach<"AsyncDeviceManager.attachAddDevice", "client.notifyAsyncAddDevice",
                                   AddDeviceNotifyInfo, None, Proc::IdXorSession, AnyAnswer>;
using CReqAddDeviceNotify = Notification<"client.notifyAsyncAddDevice", AddDeviceNotifyInfo>;
using CReqAddDeviceDetach = ProcDetach<"AsyncDeviceManager.detachAddDevice">;

class CReqAddDevice : public Request<"AsyncDeviceManager.addDevice", AddDeviceParam, AddDeviceResult, Answer::Boolean>
{
protected:
    bool ParseResult(const Value& answer) override;
};

using CReqAddCustomDevice =
    Request<"AsyncDeviceManager.addCustomDevice", AddCustomDeviceParam, AddCustomDeviceResult, Answer::Boolean>;
using CReqGetAddDeviceInfo =
    Request<"AsyncDeviceManager.getAddDeviceInfo", GetAddDeviceInfoParam, GetAddDeviceInfoResult, Answer::Boolean>;
using CReqCancelTask = Request<"AsyncDeviceManager.cancelTask", AsyncTaskParam, None, Answer::Result>;
using CReqConfirmTask = Request<"AsyncDeviceManager.confirmTask", AsyncTaskParam, None, Answer::Result>;
using CReqRemoveDevice = Request<"AsyncDeviceManager.removeDevice", RemoveDeviceParam, None, Answer::Result>;
using CReqGetDeviceInfo =
    Request<"AsyncDeviceManager.getDeviceInfo", GetAsyncDeviceInfoParam, GetAsyncDeviceInfoResult, Answer::Boolean>;
using CReqGetDeviceInfoEx = Request<"AsyncDeviceManager.getDeviceInfoEx", GetAsyncDeviceInfoExParam,
                                    GetAsyncDeviceInfoExResult, Answer::Always>;
using CReqGetChannelInfo =
    Request<"AsyncDeviceManager.getChannelInfo", GetAsyncChannelInfoParam, GetAsyncChannelInfoResult, Answer::Boolean>;
using CReqSetConnectChannel =
    Request<"AsyncDeviceManager.setConnectChannel", SetConnectChannelParam, None, Answer::Result>;
using CReqSetDeviceChannelInfo =
    Request<"AsyncDeviceManager.setChannelInfo", SetDeviceChannelInfoParam, None, Answer::Result>;

}  // namespace kt::devices::AsyncDeviceManager
