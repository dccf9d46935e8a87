// What X-ray machines see in packages.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct XRayObject
{
    int32_t nGrade;  // -1: unknown
    XRayObjectKind emType;
    uint32_t dwSimilarity;
    Rect stuBoundingBox;
    char szType[32];  // of a type that is not known
};
void Fields(Io& io, XRayObject& r);

struct XRayImage
{
    int32_t nViewType;
    int32_t nImageType;
    uint32_t dwOffset;
    uint32_t dwLength;
};
void Fields(Io& io, XRayImage& r);

struct XRayRelatedImage
{
    int32_t nImageType;  // 0 to 2; -1: unknown
    uint32_t dwOffset;
    uint32_t dwLength;
};
void Fields(Io& io, XRayRelatedImage& r);

struct XRayView
{
    int32_t nViewType;
    char szSerialNumber[128];
};
void Fields(Io& io, XRayView& r);

struct BarCode
{
    int32_t nCodeNum;
    char szCode[32][128];
    uint32_t dwOffset;
    uint32_t dwLength;
};
void Fields(Io& io, BarCode& r);

struct DEV_EVENT_X_RAY_DETECTION_INFO : SmartEvent
{
    SceneClass emClass;
    int32_t nGrade;
    int32_t nInsideNum;
    XRayObject stuInside[32];
    int32_t nSlaveViewInsideNum;
    XRayObject stuSlaveViewInside[32];
    int32_t nImageInfoNum;
    XRayImage stuImageInfo[8];
    int32_t nXRayCustomInfoNum;
    XRayView stuXRayCustomInfo[4];
    char szPackageTag[32];
    int32_t nPackageModel;
    int32_t nRelatedImageInfoNum;
    XRayRelatedImage stuRelatedImageInfo[8];
    int32_t nBarCodeInfoNum;
    BarCode stuBarCodeInfo[32];
    int32_t nJudgeRemotely;
};
void Fields(Io& io, DEV_EVENT_X_RAY_DETECTION_INFO& r);

inline constexpr const char* kXRayPackagePictures[] = {"", "Energy", "Color", "ColorOverLay", "VisibleLight"};
using XRayPackagePicture = Named<kXRayPackagePictures>;

struct PackagePicture
{
    XRayPackagePicture emType;
    uint32_t dwOffset;
    uint32_t dwLength;
    uint32_t dwWorkDirID;
    char szPath[128];
    uint32_t dwFileID;
    uint32_t dwWidth;
    uint32_t dwHeight;
    uint32_t dwXOffset;
    uint32_t dwYOffset;
};
void Fields(Io& io, PackagePicture& r);

struct PackageObject
{
    uint32_t dwID;
    Rect stuBoundingBox;
    int32_t nGrade;
    uint32_t dwSimilarity;
    XRayObjectKind emType;
    XRayObjectKind emSubType;
    XRayObjectKind emGroupType;
};
void Fields(Io& io, PackageObject& r);

struct XRayChannel
{
    uint32_t dwChannel;
    int32_t nImageListNum;
    PackagePicture stuImageList[16];
    uint32_t dwOffset;
    uint32_t dwLength;
    uint32_t dwWidth;
    uint32_t dwHeight;
    int32_t nInsideNum;
    PackageObject stuInside[16];
    Rect stuRect;
    uint64_t nTimeMS;
    uint64_t nUTCTimeMS;
    int32_t nPartFlag;
};
void Fields(Io& io, XRayChannel& r);

struct DEV_EVENT_X_RAY_DETECT_PACKAGE_INFO : SmartEvent
{
    SceneClass emClass;
    uint32_t dwPackageID;
    char szModelName[512];
    XRayChannel stuChannelInfoList[32];
    int32_t nChannelInfoListNum;
    int32_t nRelatedImageInfoNum;
    XRayImage stuRelatedImageInfo[32];
    PackagePicture stuImageList[16];
    int32_t nImageListNum;
    uint32_t dwUTCMS;
};
void Fields(Io& io, DEV_EVENT_X_RAY_DETECT_PACKAGE_INFO& r);

}  // namespace kt::smartevents
