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

void Fields(Io& io, AsyncDeviceInfo& r)
{
    io("deviceID", r.szDeviceID)("url", r.szUrl)("sn", r.szSn)("deviceType", r.szDeviceType);
    io("deviceClass", r.szDeviceClass)("macs", List{r.nMacNum, r.szMacs})("softwareVersion", r.szSoftwareVersion);
    io("deviceName", r.szDeviceName)("detail", r.szDetail)("videoInChannel", r.nVideoInChannel);
    io("videoOutChannel", r.nVideoOutChannel)("audioOutChannel", r.nAudioOutChannel);
    io("audioInChannel", r.nAudioInChannel)("alarmIn", r.nAlarmIn)("alarmOut", r.nAlarmOut)("errorCode", r.nErrorCode);
    io("zrqDoors", r.nZrqDoors)("online", r.byOnline);
}

void Fields(Io& io, AsyncChannelInfo& r)
{
    io("remoteChannel", r.nRemoteChannel)("logicChannel", r.nLogicChannel)("name", r.szName)("detail", r.szDetail);
    io("deviceType", r.szDeviceType)("deviceClass", r.szDeviceClass)("ip", r.szIp)("mac", r.szMac)("sn", r.szSn);
    io("softwareVersion", r.szSoftwareVersion)("videoInChannels", r.nVideoInChannels);
    io("videoOutChannels", r.nVideoOutChannels)("audioOutChannels", r.nAudioOutChannels);
    io("audioInChannels", r.nAudioInChannels)("alarmInChannels", r.nAlarmInChannels);
    io("alarmOutChannels", r.nAlarmOutChannels)("online", r.byOnline)("used", r.byUsed);
}

void Fields(Io& io, AsyncChannelInfoEx& r)
{
    static constexpr const char* kProtocols[] = {"", "Onvif", "GB28181", "Rtsp", "GB35114"};
    io("remoteChannel", r.nRemoteChannel)("logicChannel", r.nLogicChannel)("channelID", r.szChannelID);
    io("gbCode", r.szGbCode)("name", r.szName)("detail", r.szDetail)("deviceType", r.szDeviceType);
    io("deviceClass", r.szDeviceClass)("online", r.nOnline)("used", r.nUsed)("ip", r.szIp)("mac", r.szMac);
    io("sn", r.szSn)("softwareVersion", r.szSoftwareVersion)("videoInChannels", r.nVideoInChannels);
    io("videoOutChannels", r.nVideoOutChannels)("audioOutChannels", r.nAudioOutChannels);
    io("audioInChannels", r.nAudioInChannels)("alarmInChannels", r.nAlarmInChannels);
    io("alarmOutChannels", r.nAlarmOutChannels)("maxExtraStream", r.nMaxExtraStream);
    io("netServerType", Range{r.nNetServerType, 0, 3, -1})("ProtocolType", Names{r.emProtocolType, kProtocols})(
        "Temperature", r.dbTemperature);
    io("StateChangeTime", r.stuStateChangeTime)("VideoImageChannelID", r.szVideoImageChannelID);
    io("PlatformDoID", r.szPlatformDoID);
}

void Fields(Io& io, AsyncDeviceInfoEx& r)
{
    static constexpr const char* kAttributes[] = {"", "MasterAttr", "AssistantAttr"};
    io("deviceID", r.szDeviceID)("url", r.szUrl)("sn", r.szSn)("gbCode", r.szGbCode)("orgCode", r.szOrgCode);
    io("deviceType", r.szDeviceType)("deviceClass", r.szDeviceClass)("macs", List{r.nMacNum, r.szMacs});
    io("softwareVersion", r.szSoftwareVersion)("deviceName", r.szDeviceName)("detail", r.szDetail);
    io("videoInChannel", r.nVideoInChannel)("videoOutChannel", r.nVideoOutChannel);
    io("audioOutChannel", r.nAudioOutChannel)("audioInChannel", r.nAudioInChannel)("alarmIn", r.nAlarmIn);
    io("alarmOut", r.nAlarmOut)("online", r.nOnline)("errorCode", r.nErrorCode)("zrqDoors", r.nZrqDoors);
    io("isPoeDevice", r.nIsPoeDevice)("poePort", r.nPoePort)("supportedFR", r.bSupportedFR);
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
