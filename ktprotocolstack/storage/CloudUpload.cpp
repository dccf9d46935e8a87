#include "ktprotocolstack/storage/CloudUpload.h"

namespace kt::storage {

void Fields(Io& io, CloudUploadPictureParam& r)
{
    io("channel", r.nChannel)("serverType", r.nServerType)("type", r.nType)("fileName", r.szFileName);
    io("accessKeyId", r.szAccessKeyId)("accessKeySecret", r.szAccessKeySecret)("bucketName", r.szBucketName);
    io("fileKey", r.szFileKey)("endpoint", r.szEndpoint)("fileLength", r.dwFileLength);
}

void Fields(Io& io, CloudUploadPictureResult& r)
{
    io("fileName", r.szFileName)("url", r.szUrl);
}

void Fields(Io& io, CloudUploadVideoParam& r)
{
    io("channel", r.nChannel)("serverType", r.nServerType)("action", r.nAction)("strategy", r.nStrategy);
    io("accessKeyId", r.szAccessKeyId)("accessKeySecret", r.szAccessKeySecret)("bucketName", r.szBucketName);
    io("fileKey", r.szFileKey)("endpoint", r.szEndpoint);
}

void Fields(Io& io, CloudUploadStateInfo& r)
{
    Io picture = io.At("snapPicInfo");
    picture.IfString("fileName", r.szPictureName).IfBool("state", r.bPictureState).IfString("url", r.szPictureUrl);
    Io video = io.At("videoInfo");
    video.IfString("fileName", r.szVideoName);
    if (video.Has()) video("channel", r.dwVideoChannel);
    video.IfString("startTime", r.stuVideoStartTime).IfString("endTime", r.stuVideoEndTime);
    video.IfBool("state", r.bVideoState);
}

void Fields(Io& io, CloudUploadCaps& r)
{
    io.At("caps").IfBool("SupportAsyncUpload", r.bSupportAsyncUpload);
}

void Fields(Io& io, CloudUploadProcParam& r)
{
    io("proc", r.nProc);
}

}  // namespace kt::storage
