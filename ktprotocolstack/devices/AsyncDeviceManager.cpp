#include "ktprotocolstack/devices/AsyncDeviceManager.h"

namespace kt::devices::AsyncDeviceManager {

constexpr const char* kAddStates[] = {"", "Wait", "Connect", "Failure", "Success", "Stop"};

void Fields(Io& io, DeviceStateNotifyInfo& r)
{
    static constexpr const char* kNotifyTypes[] = {"", "New", "Update", "Remove", "Connect"};
    io("NotifyType", Names{r.emNotifyType, kNotifyTypes})("deviceID", List{r.nDeviceNum, r.szDeviceIDs});
}

void Fields(Io& io, AddDeviceNotifyInfo& r)
{
    io("taskID", r.nTaskID)("AddState", Names{r.emAddState, kAddStates})("index", r.nIndex);
}

void Fields(Io& io, AddDeviceParam& r)
{
    io("urls", List{r.nUrlNum, r.szUrls, NegativeIsNone});
}

void Fields(Io& io, AddCustomDeviceParam& r)
{
    static constexpr const char* kProtocols[] = {"Private", "Kelto2",  "Kelto3", "General",  "Onvif",
                                                 "Onvifs",  "GB28181", "EHome",  "Kelto-Reg"};
    io("Port", r.nPort)("Address", r.szAddress)("UserName", r.szUserName)("Password", r.szPassword);
    io("ProtocolType", Names{r.emProtocolType, kProtocols});
    if (io.reads) r.bLogicChannelStart = io.Probing() || !io.In()["LogicChannelStart"].isNull();
    if (r.bLogicChannelStart == 1) io("LogicChannelStart", r.nLogicChannelStart);
    io("RemoteChannels", List{r.nRemoteChannelNum, r.nRemoteChannels});
    io.At("VideoInputs")("MainStreamUrl", r.szMainStreamUrl)("ExtraStreamUrl", r.szExtraStreamUrl)("ServiceType",
                                                                                                   r.nServiceType);
}

void Fields(Io& io, AddCustomDeviceResult& r)
{
    io("logicChannel", List{r.nLogicChannelNum, r.nLogicChannels})("DeviceID", r.szDeviceID);
}

void Fields(Io& io, GetAddDeviceInfoParam& r)
{
    io("taskID", r.nTaskID)("index", List{r.nIndexNum, r.nIndexes, NegativeIsNone});
}

void Fields(Io& io, AddDeviceTaskInfo& r)
{
    io("deviceID", r.szDeviceID)("url", r.szUrl)("AddState", Names{r.emAddState, kAddStates})("code", r.nCode);
}

void Fields(Io& io, GetAddDeviceInfoResult& r)
{
    io("list", List{r.nTaskNum, r.stuTasks});
}

void Fields(Io& io, AsyncDevice& r)
{
    io("deviceID", r.szDeviceID)("url", r.szUrl)("deviceType", r.szDeviceType)("deviceClass", r.szDeviceClass);
    io("softwareVersion", r.szSoftwareVersion)("deviceName", r.szDeviceName)("detail", r.szDetail);
    io("videoInChannel", r.nVideoInChannel)("videoOutChannel", r.nVideoOutChannel);
    io("audioOutChannel", r.nAudioOutChannel)("audioInChannel", r.nAudioInChannel)("alarmIn", r.nAlarmIn);
    io("alarmOut", r.nAlarmOut)("errorCode", r.nErrorCode)("zrqDoors", r.nZrqDoors);
}

void Fields(Io& io, AsyncDeviceInfo& r)
{
    Fields(io, static_cast<AsyncDevice&>(r));
    io("sn", r.szSn)("macs", List{r.nMacNum, r.szMacs})("online", r.byOnline);
}

void Fields(Io& io, AsyncChannel& r)
{
    io("remoteChannel", r.nRemoteChannel)("logicChannel", r.nLogicChannel)("name", r.szName)("detail", r.szDetail);
    io("deviceType", r.szDeviceType)("deviceClass", r.szDeviceClass)("softwareVersion", r.szSoftwareVersion);
    io("videoInChannels", r.nVideoInChannels)("videoOutChannels", r.nVideoOutChannels);
    io("audioOutChannels", r.nAudioOutChannels)("audioInChannels", r.nAudioInChannels);
    io("alarmInChannels", r.nAlarmInChannels)("alarmOutChannels", r.nAlarmOutChannels);
}

void Fields(Io& io, AsyncChannelInfo& r)
{
    Fields(io, static_cast<AsyncChannel&>(r));
    io("ip", r.szIp)("mac", r.szMac)("sn", r.szSn)("online", r.byOnline)("used", r.byUsed);
}

void Fields(Io& io, AsyncChannelInfoEx& r)
{
    static constexpr const char* kProtocols[] = {"", "Onvif", "GB28181", "Rtsp", "GB35114"};
    Fields(io, static_cast<AsyncChannel&>(r));
    io("channelID", r.szChannelID)("gbCode", r.szGbCode)("online", r.nOnline)("used", r.nUsed)("ip", r.szIp);
    io("mac", r.szMac)("sn", r.szSn)("maxExtraStream", r.nMaxExtraStream);
    io("netServerType", Range{r.nNetServerType, 0, 3, -1})("ProtocolType", Names{r.emProtocolType, kProtocols});
    io("Temperature", r.dbTemperature)("StateChangeTime", r.stuStateChangeTime);
    io("VideoImageChannelID", r.szVideoImageChannelID)("PlatformDoID", r.szPlatformDoID);
}

void Fields(Io& io, AsyncDeviceInfoEx& r)
{
    static constexpr const char* kAttributes[] = {"", "MasterAttr", "AssistantAttr"};
    Fields(io, static_cast<AsyncDevice&>(r));
    io("sn", r.szSn)("gbCode", r.szGbCode)("orgCode", r.szOrgCode)("macs", List{r.nMacNum, r.szMacs});
    io("online", r.nOnline)("isPoeDevice", r.nIsPoeDevice)("poePort", r.nPoePort)("supportedFR", r.bSupportedFR);
    io("controlSpeaker", r.bControlSpeaker)("DeviceAttribute", Names{r.emDeviceAttribute, kAttributes});
    io("SupportedStatistic", r.bSupportedStatistic)("IsMainProtocolExist", r.bIsMainProtocolExist);
    io("VideoImageOnline", r.nVideoImageOnline)("VideoImageErrorCode", r.nVideoImageErrorCode);
    io("channels", r.stuChannels);
}

void Fields(Io& io, SetConnectChannelParam& r)
{
    io("deviceID", r.szDeviceID)("channels", List{r.nChannelNum, r.nChannels, NegativeIsNone});
}

void Fields(Io& io, SetDeviceChannelInfoParam& r)
{
    io("deviceID", r.szDeviceID)("remoteChannel", r.nRemoteChannel)("name", r.szName)("detail", r.szDetail);
    io("mainStreamUrl", r.szMainStreamUrl)("ChannelID", r.szChannelID);
    io("VideoImageChannelID", r.szVideoImageChannelID);
}

bool CReqAddDevice::ParseResult(const Value& answer)
{
    if (!answer["params"].isNull()) return Request::ParseResult(answer);
    Read(answer, out);  // some devices answer without "params"
    return answer["result"].isBool();
}

}  // namespace kt::devices::AsyncDeviceManager
