#include "ktprotocolstack/split/WindowManager.h"
#include "Utils/ParamConvert.h"

namespace kt::split {

void Fields(Io& io, WmAddress& r)
{
    if (io.reads) return;
    io.Out()["composite"] = r.pszCompositeID ? Value(r.pszCompositeID) : Value();
    io.Out()["channel"] = r.pszCompositeID ? Value() : Value(r.nChannel);
}

void WriteAddress(Value& params, int32_t channel, const char* compositeID)
{
    if (compositeID)
        params["compositeID"] = compositeID;
    else
        params["channel"] = channel;
}

void Fields(Io& io, WmZorderParam& r)
{
    io("window", r.nWindow)("zorder", r.emAction);
}

void Fields(Io& io, WmZorderItem& r)
{
    io("window", Unsigned{r.nWindow})("zorder", r.nZOrder);
}

void Fields(Io& io, WmTourParam& r)
{
    io("window", r.nWindow)("action", r.emAction);
}

void Fields(Io& io, WmTourStatusItem& r)
{
    io("window", r.nWindow)("status", r.emStatus);
}

void Fields(Io& io, WmWorkModeInfo& r)
{
    io("mode", r.emMode);
}

void Fields(Io& io, WmWorkModeParam& r)
{
    io("window", r.nWindow)("mode", r.emMode);
}

void Fields(Io& io, WmCorridorModeParam& r)
{
    io("window", r.nWindow)("corridor", r.bCorridor);
}

void Fields(Io& io, WmFishEyeRegion& r)
{
    io("X", r.nX)("Y", r.nY)("H", r.nH)("V", r.nV)("Available", r.nAvailable);
}

void Fields(Io& io, WmFishEyeParam& r)
{
    io("window", r.nWindow);
    Io operation = io.At("operation");
    operation.IfSet("PlaceHolder", r.nPlaceHolder).IfSet("CalibrateMode", r.nCalibrateMode);
    Io init = operation.At("InitParam");
    init("UseRegion", r.nUseRegion)("Circular", r.nCircular)("Panorama", r.nPanorama);
    init("Region", List{r.nRegionNum, r.stuRegions, NullWhenEmpty | NegativeIsNone});
    io.At("EPtz")("OptWayType", r.nOptWayType)("OptWinNum", r.nOptWinNum)("OptWayData", r.nOptWayData);
}

void Fields(Io& io, WmBackgroundInfo& r)
{
    io("enable", r.bEnable)("name", r.szName);
}

void Fields(Io& io, WmBackgroundParam& r)
{
    io("window", r.nWindow)("enable", r.bEnable)("name", r.szName);
}

void Fields(Io& io, WmRotateModeParam& r)
{
    io("window", r.nWindow)("rotate", r.nRotate);
}

void Fields(Io& io, WmModeParam& r)
{
    io("window", r.nWindow)("mode", SplitMode{r.emSplitMode});
}

void Fields(Io& io, WmModeWindow& r)
{
    io("rect", r.rcRect)("window", r.nWindow)("zorder", r.nZOrder)("ControlID", r.szControlID);
}

void Fields(Io& io, WmModeInfo& r)
{
    io("windows", List{r.nWindowCount, r.stuWindows});
}

void Fields(Io& io, WmPostilParam& r)
{
    io("Window", r.nWindow)("AnnotationState", r.emAnnotationState);
    io("Point", r.stuPoint)("Color", r.stuColor)("Thickness", r.nThickness);
}

void Fields(Io& io, WmExceptionLevelParam& r)
{
    io("window", r.nWindow)("level", r.nLevel);
}

void Fields(Io& io, WmMeetingModeParam& r)
{
    io("window", r.nWindow)("enable", r.bEnable);
}

void Fields(Io& io, WmLockPositionParam& r)
{
    io("window", r.nWindow)("lock", FlagOne{r.bEnable});
}

void Fields(Io& io, WmWindowParam& r)
{
    io("window", r.nWindow);
}

void Fields(Io& io, WmZorderInfo& r)
{
    io("zorders", r.items);
}

void Fields(Io& io, WmTourStatusInfo& r)
{
    io("status", r.items);
}

void Fields(Io& io, WmCorridorModeInfo& r)
{
    io("corridor", r.bCorridor);
}

void Fields(Io& io, WmVolumeColumnParam& r)
{
    io("enable", r.bEnable);
}

void Fields(Io& io, WmVolumeColumnInfo& r)
{
    io("enable", r.bEnable);
}

void Fields(Io& io, WmClearPostilParam& r)
{
    io("Window", r.nWindow);
}

void Fields(Io& io, WmWindowNumber& r)
{
    io("window", r.nWindow);
}

void Fields(Io& io, WmWindowRect& r)
{
    io("window", r.nWindow)("rect", r.rcRect);
}

void Fields(Io& io, WmWindowOperation& r)
{
    io("window", r.nWindow);
    io.At("info")("Operation", r.nOperation)("Flag", r.nFlag)("ZDelta", r.nZDelta)("Point", r.stuPoint);
}

void CopyWmOutputParam(const WmOutputParam* from, WmOutputParam* to)
{
    using T = WmOutputParam;
    CopyFields(from, to, &T::nChannel, &T::pszCompositeID);
}

void CopyWmWindowParam(const WmWindowParam* from, WmWindowParam* to)
{
    using T = WmWindowParam;
    CopyFields(from, to, &T::nChannel, &T::pszCompositeID, &T::nWindow);
}

void CopyWmZorderParam(const WmZorderParam* from, WmZorderParam* to)
{
    using T = WmZorderParam;
    CopyFields(from, to, &T::nChannel, &T::pszCompositeID, &T::nWindow, &T::emAction);
}

void CopyWmZorderInfo(const WmZorderInfo* from, WmZorderInfo* to)
{
    using T = WmZorderInfo;
    CopyFields(from, to, &T::items);
}

void CopyWmTourParam(const WmTourParam* from, WmTourParam* to)
{
    using T = WmTourParam;
    CopyFields(from, to, &T::nChannel, &T::pszCompositeID, &T::nWindow, &T::emAction);
}

void CopyWmTourStatusItem(const WmTourStatusItem* from, WmTourStatusItem* to)
{
    using T = WmTourStatusItem;
    CopyFields(from, to, &T::nWindow, &T::emStatus);
}

void CopyWmTourStatusInfo(const WmTourStatusInfo* from, WmTourStatusInfo* to)
{
    using T = WmTourStatusInfo;
    CopyFields(from, to, &T::items);
}

void CopyWmWorkModeParam(const WmWorkModeParam* from, WmWorkModeParam* to)
{
    using T = WmWorkModeParam;
    CopyFields(from, to, &T::nChannel, &T::pszCompositeID, &T::nWindow, &T::emMode);
}

void CopyWmWorkModeInfo(const WmWorkModeInfo* from, WmWorkModeInfo* to)
{
    using T = WmWorkModeInfo;
    CopyFields(from, to, &T::emMode);
}

void CopyWmCorridorModeParam(const WmCorridorModeParam* from, WmCorridorModeParam* to)
{
    using T = WmCorridorModeParam;
    CopyFields(from, to, &T::nChannel, &T::pszCompositeID, &T::nWindow, &T::bCorridor);
}

void CopyWmCorridorModeInfo(const WmCorridorModeInfo* from, WmCorridorModeInfo* to)
{
    using T = WmCorridorModeInfo;
    CopyFields(from, to, &T::bCorridor);
}

void CopyWmVolumeColumnParam(const WmVolumeColumnParam* from, WmVolumeColumnParam* to)
{
    using T = WmVolumeColumnParam;
    CopyFields(from, to, &T::nChannel, &T::pszCompositeID, &T::bEnable);
}

void CopyWmVolumeColumnInfo(const WmVolumeColumnInfo* from, WmVolumeColumnInfo* to)
{
    using T = WmVolumeColumnInfo;
    CopyFields(from, to, &T::bEnable);
}

}  // namespace kt::split
