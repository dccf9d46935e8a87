#include "ktprotocolstack/devices/AsyncDeviceManager.h"

namespace kt::devices::AsyncDeviceManager {

void Fields(Io& io, DeviceStateNotifyInfo& r)
{
    io("NotifyType", r.emNotifyType)("deviceID", List{r.nDeviceNum, r.szDeviceIDs});
}

void Fields(Io& io, AddDeviceNotifyInfo& r)
{
    io("taskID", r.nTaskID)("AddState", r.emAddState)("index", r.nIndex);
}

void Fields(Io& io, AddDeviceParam& r)
{
    io("urls", List{r.nUrlNum, r.szUrls, NegativeIsNone});
}

void Fields(Io& io, AddCustomDeviceParam& r)
{
    io("Port", r.nPort)("Address", r.szAddress)("UserName", r.szUserName)("Password", r.szPassword);
    io("ProtocolType", r.emProtocolType);
    if (io.reads) r.bLogicChannelStart = io.Has("LogicChannelStart");
    if (r.bLogicChannelStart == 1) io("LogicChannelStart", r.nLogicChannelStart);
    io("RemoteChannels", List{r.nRemoteChannelNum, r.nRemoteChannels});
    Io videoInputs = io.At("VideoInputs");
    videoInputs("MainStreamUrl", r.szMainStreamUrl)("ExtraStreamUrl", r.szExtraStreamUrl);
    videoInputs("ServiceType", r.nServiceType);
}

bool Fields(Io& io, AddCustomDeviceResult& r)
{
    io("logicChannel", List{r.nLogicChannelNum, r.nLogicChannels})("DeviceID", r.szDeviceID);
    return io.Has();
}

void Fields(Io& io, GetAddDeviceInfoParam& r)
{
    io("taskID", r.nTaskID)("index", List{r.nIndexNum, r.nIndexes, NegativeIsNone});
}

void Fields(Io& io, AddDeviceTaskInfo& r)
{
    if (!io.Has()) return;
    io("deviceID", r.szDeviceID)("url", r.szUrl)("AddState", r.emAddState)("code", r.nCode);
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
    io("alarmOut", r.nAlarmOut)("errorCode", r.nErrorCode);
}

void Fields(Io& io, AsyncDeviceInfo& r)
{
    if (!io.Has()) return;
    Fields(io, static_cast<AsyncDevice&>(r));
    io("sn", r.szSn)("macs", List{r.nMacNum, r.szMacs})("online", r.byOnline).IfPresent("zrqDoors", r.nZrqDoors);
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
    if (!io.Has()) return;
    Fields(io, static_cast<AsyncChannel&>(r));
    io("ip", r.szIp)("mac", r.szMac)("sn", r.szSn)("online", r.byOnline)("used", r.byUsed);
}

void Fields(Io& io, AsyncChannelInfoEx& r)
{
    if (!io.Has()) return;
    Fields(io, static_cast<AsyncChannel&>(r));
    io("channelID", r.szChannelID)("gbCode", r.szGbCode)("online", r.nOnline)("used", r.nUsed)("ip", r.szIp);
    io("mac", r.szMac)("sn", r.szSn)("maxExtraStream", r.nMaxExtraStream);
    io("netServerType", Range{r.nNetServerType, 0, 3, -1})("ProtocolType", r.emProtocolType);
    io("Temperature", r.dbTemperature)("StateChangeTime", r.stuStateChangeTime);
    io("VideoImageChannelID", r.szVideoImageChannelID)("PlatformDoID", r.szPlatformDoID);
}

void Fields(Io& io, AsyncDeviceInfoEx& r)
{
    if (!io.Has()) return;
    Fields(io, static_cast<AsyncDevice&>(r));
    io("sn", r.szSn)("gbCode", r.szGbCode)("orgCode", r.szOrgCode)("macs", List{r.nMacNum, r.szMacs});
    io("online", r.nOnline)("isPoeDevice", r.nIsPoeDevice)("poePort", r.nPoePort)("zrqDoors", r.nZrqDoors);
    io("supportedFR", r.bSupportedFR);
    io("controlSpeaker", r.bControlSpeaker)("DeviceAttribute", r.emDeviceAttribute);
    io("SupportedStatistic", r.bSupportedStatistic)("IsMainProtocolExist", r.bIsMainProtocolExist);
    io("VideoImageOnline", r.nVideoImageOnline)("VideoImageErrorCode", r.nVideoImageErrorCode);
    io("channels", List{r.nRetChannelCount, r.pstuChannels, r.nMaxChannelCount, NegativeIsNone | CountsNull});
}

void Fields(Io& io, SetConnectChannelParam& r)
{
    io("deviceID", r.szDeviceID)("channels", List{r.nChannelNum, r.nChannels, ArrayWhenEmpty | NegativeIsNone});
}

void Fields(Io& io, SetDeviceChannelInfoParam& r)
{
    io("deviceID", r.szDeviceID)("remoteChannel", r.nRemoteChannel);
    io.IfSet("name", r.szName).IfSet("detail", r.szDetail).IfSet("mainStreamUrl", r.szMainStreamUrl);
    io.IfSet("ChannelID", r.szChannelID).IfSet("VideoImageChannelID", r.szVideoImageChannelID);
}

void Fields(Io& io, AddDeviceResult& r)
{
    io("taskID", r.nTaskID);
}

void Fields(Io& io, AsyncTaskParam& r)
{
    io("taskID", r.nTaskID);
}

bool Fields(Io& io, RemoveDeviceParam& r)
{
    return io.Targets("deviceIDs", List{r.nDeviceNum, r.szDeviceIDs, NegativeIsNone});
}

void Fields(Io& io, GetAsyncDeviceInfoParam& r)
{
    io("deviceIDs", List{r.nDeviceNum, r.szDeviceIDs, NegativeIsNone});
}

void Fields(Io& io, GetAsyncDeviceInfoExParam& r)
{
    io("deviceIDs", List{r.nDeviceNum, r.szDeviceIDs});
}

void Fields(Io& io, GetAsyncChannelInfoParam& r)
{
    io("deviceID", r.szDeviceID);
}

void Fields(Io& io, GetAsyncDeviceInfoResult& r)
{
    io("info", List{r.nRetCount, r.pstuEntries, r.nMaxCount, NegativeIsNone | CountsNull});
}

void Fields(Io& io, GetAsyncDeviceInfoExResult& r)
{
    io("info", List{r.nRetCount, r.pstuEntries, r.nMaxCount, NegativeIsNone | CountsNull});
}

void Fields(Io& io, GetAsyncChannelInfoResult& r)
{
    io("info", List{r.nRetCount, r.pstuEntries, r.nMaxCount, NegativeIsNone | CountsNull});
}

bool CReqAddDevice::ParseResult(const Value& answer)
{
    const Value& params = answer["params"];  // some devices answer without
    return answer["result"].isBool() && ReadOut(params.isNull() ? answer : params);
}

}  // namespace kt::devices::AsyncDeviceManager
