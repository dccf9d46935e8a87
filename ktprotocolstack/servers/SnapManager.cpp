#include "ktprotocolstack/servers/SnapManager.h"

#include "Utils/ParamConvert.h"

namespace kt::servers {

void Fields(Io& io, SnapConfirmUploadParam& r)
{
    io("result", r.bResult)("filePath", r.szFilePath);
}

void Fields(Io& io, SnapManagerCaps& r)
{
    Io caps = io.At("caps");
    caps("SupportSnapSchedule", r.bSupportSnapSchedule)("SupportFtpPathMode", r.bSupportFtpPathMode);
    caps("SupportFtpUpNoplate", r.bSupportFtpUpNoplate)("SupportPicLocalURL", r.bSupportPicLocalURL);
    caps.At("ManualSnapshot")("DeviceSnapshot", r.bDeviceSnapshot);
    caps.At("TransferOffline")("Enable", r.bTransferOffline)("MaxOfflines", r.nMaxOfflines);
    caps.At("SupportEncryptNotify")("Enable", r.bEncryptNotify)("AlgorithmList", List{r.nAlgorithmNum, r.emAlgorithms});
}

void Fields(Io& io, SnapStoragePictureParam& r)
{
    io("channel", r.nChannel)("storageWholePic", r.bStorageWholePic);
}

void Fields(Io& io, SnapAckUploadInfo& r)
{
    io("result", r.bResult)("PicID", r.stuPicID)("ClientID", r.szClientID)("ClientIP", r.szClientIP);
    io("EventUUID", r.szEventUUID);
}

void Fields(Io& io, SnapFromRecordParam& r)
{
    io("Channel", r.nChannel)("Time", r.stuTime)("Type", r.nType)("Size", r.nSize);
}

void Fields(Io& io, SnapFromRecordResult& r)
{
    io("Time", r.stuTime)("ImageSize", r.nImageSize);
}

void Fields(Io& io, SnapUploadFilter& r)
{
    Io filter = io.At("filter");
    filter("TargetType", r.emTargetType)("ClientIP", r.szClientIP);
    filter("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
}

void Fields(Io& io, SnapTaskInfo& r)
{
    auto& remote = r.stuRemoteStream;
    Io stream = io("CameraID", r.szCameraID).At("RemoteStream");
    stream("IP", remote.szIP)("Port", remote.nPort)("UserName", remote.szUserName)("Password", remote.szPassword);
    stream("Protocol", remote.szProtocol)("Url", remote.szUrl);
    io.At("SnapParam")("Width", r.nWidth)("Height", r.nHeight)("format", r.nFormat);
}

void Fields(Io& io, SnapTaskList& r)
{
    io.At("Task")("InfoList", r.stuTasks);
}

void Fields(Io& io, SnapTaskIdResult& r)
{
    io("taskId", r.nTaskID);
}

void Fields(Io& io, SnapCustomInfoCaps& r)
{
    io("SupportXRaySubscribeRule", r.bSupportXRaySubscribeRule);
}

void CopySnapConfirmUploadParam(const SnapConfirmUploadParam* from, SnapConfirmUploadParam* to)
{
    using T = SnapConfirmUploadParam;
    CopyFields(from, to, &T::szFilePath, &T::bResult);
}

}  // namespace kt::servers
