#include "ktprotocolstack/split/WindowManager.h"

#include "ktprotocolstack/split/Split.h"

namespace kt::split {

void Fields(Io& io, WmAddress& r)
{
    io.Out()["composite"] = r.compositeID ? Value(*r.compositeID) : Value();
    io.Out()["channel"] = r.compositeID ? Value() : Value(r.nChannel);
}

void WriteAddress(Value& params, const WmAddress& address)
{
    if (address.compositeID)
        params["compositeID"] = *address.compositeID;
    else
        params["channel"] = address.nChannel;
}

void Fields(Io& io, WmZorderParam& r)
{
    io("window", r.nWindow)("zorder", r.emAction);
}

void Fields(Io& io, WmZorderItem& r)
{
    io("window", r.nWindow)("zorder", r.nZOrder);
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
    io("window", r.nWindow);
    Fields(io, r.stuMode);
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
    io("window", r.nWindow);
    Fields(io, r.stuBackground);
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
    io("window", r.nWindow)("lock", FlagOne{r.bLock});
}

}  // namespace kt::split
