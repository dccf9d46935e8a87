#include "ktprotocolstack/smartevents/XRayEvents.h"

namespace kt::smartevents {

void Fields(Io& io, XRayObject& r)
{
    io("Grade", LenientUnsigned{Range{r.nGrade, 0, 2, -1}})("Type", r.emType);
    io("Similarity", r.dwSimilarity)("BoundingBox", r.stuBoundingBox);
    if (io.reads && r.emType == 0) Read(io.In()["Type"], r.szType);
}

void Fields(Io& io, XRayImage& r)
{
    io("ViewType", Range{r.nViewType, 0, 1, -1})("ImageType", Range{r.nImageType, 0, 1, -1})("Offset", r.dwOffset);
    io("Length", r.dwLength);
}

void Fields(Io& io, XRayRelatedImage& r)
{
    io("ImageType", Range{r.nImageType, 0, 2, -1})("Offset", r.dwOffset)("Length", r.dwLength);
}

void Fields(Io& io, XRayView& r)
{
    io("ViewType", Range{r.nViewType, 0, 1, -1})("SerialNumber", r.szSerialNumber);
}

void Fields(Io& io, BarCode& r)
{
    io("Code", List{r.nCodeNum, r.szCode});
    io.At("Image")("Offset", r.dwOffset)("Length", r.dwLength);
}

void Fields(Io& io, DEV_EVENT_X_RAY_DETECTION_INFO& r)
{
    io("Class", r.emClass);
    io.At("Packet")("Grade", LenientUnsigned{Range{r.nGrade, 0, 2, -1}});
    if (io.reads)  // also those that stay empty: 0 is a grade
        for (XRayObject& object : r.stuInside) object.nGrade = -1;
    io("Inside", List{r.nInsideNum, r.stuInside});
    io("SlaveViewInside", List{r.nSlaveViewInsideNum, r.stuSlaveViewInside});
    if (io.reads)  // the second view has no number for an unknown grade
        for (XRayObject& object : r.stuSlaveViewInside) object.nGrade = std::max(object.nGrade, 0);
    io("ImageInfo", List{r.nImageInfoNum, r.stuImageInfo});
    io("XRayCustomInfo", List{r.nXRayCustomInfoNum, r.stuXRayCustomInfo})("PackageTag", r.szPackageTag);
    io("PackageModel", Range{r.nPackageModel, 0, 1, -1});
    io("RelatedImageInfo", List{r.nRelatedImageInfoNum, r.stuRelatedImageInfo});
    io("BarCodeInfo", List{r.nBarCodeInfoNum, r.stuBarCodeInfo})("JudgeRemotely", Range{r.nJudgeRemotely, 0, 1, -1});
}

void Fields(Io& io, PackagePicture& r)
{
    io("Type", r.emType)("Offset", r.dwOffset)("Length", r.dwLength);
    io("WorkDirID", r.dwWorkDirID)("Path", r.szPath)("FileID", r.dwFileID)("Width", r.dwWidth)("Height", r.dwHeight);
    io("XOffset", r.dwXOffset)("YOffset", r.dwYOffset);
}

void Fields(Io& io, PackageObject& r)
{
    io("ID", r.dwID)("BoundingBox", r.stuBoundingBox)("Grade", Range{r.nGrade, 0, 2, -1});
    io("Similarity", r.dwSimilarity)("Type", r.emType);
    io("SubType", r.emSubType)("GroupType", r.emGroupType);
}

void Fields(Io& io, XRayChannel& r)
{
    io("Channel", r.dwChannel)("ImageList", List{r.nImageListNum, r.stuImageList});
    io.At("Background")("Offset", r.dwOffset)("Length", r.dwLength)("Width", r.dwWidth)("Height", r.dwHeight);
    io("Inside", List{r.nInsideNum, r.stuInside});
    io.At("AppearInfo")("Rect", r.stuRect);
    io.At("AppearInfo")("TimeMS", r.nTimeMS)("UTCTimeMS", r.nUTCTimeMS);
    io.IfPresent("PartFlag", UnsignedPlusOne{r.nPartFlag});
}

void Fields(Io& io, DEV_EVENT_X_RAY_DETECT_PACKAGE_INFO& r)
{
    io("Class", r.emClass)("PackageID", r.dwPackageID)("ModelName", r.szModelName);
    io("ChannelInfoList", List{r.nChannelInfoListNum, r.stuChannelInfoList});
    io("RelatedImageInfo", List{r.nRelatedImageInfoNum, r.stuRelatedImageInfo});
    io.At("AllChannelInfoList")("ImageList", List{r.nImageListNum, r.stuImageList});
    io("UTCMS", r.dwUTCMS);
}

static void TakeWholePicture(const SmartItem& item, DEV_EVENT_X_RAY_DETECTION_INFO& r)
{
    if (!item.data["ImageInfo"].isNull()) return;
    r.nImageInfoNum = 1;  // all that follows the text
    r.stuImageInfo[0] = {0, 1, 0, item.dwBinaryLength};
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_X_RAY_DETECTION_INFO, &TakeWholePicture>("XRayDetection"),
    EventOf<DEV_EVENT_X_RAY_DETECT_PACKAGE_INFO>("XRayDetectPackage"),
};
const std::span<const EventRow> kXRayEvents = kRows;

}  // namespace kt::smartevents
