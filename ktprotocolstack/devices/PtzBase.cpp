#include "ktprotocolstack/devices/PtzBase.h"

namespace kt::devices {

void Fields(Io& io, PtzAbsoluteMove& r)
{
    io("channel", r.nChannel)("zoomFlag", r.nZoomFlag)("position", r.nPosition)("speed", r.nSpeed);
    io("RegionCode", r.nRegionCode);
}

void Fields(Io& io, PtzAbsoluteMovePT& r)
{
    io("channel", r.nChannel)("positionP", r.nPositionP)("positionT", r.nPositionT)("speedP", r.nSpeedP);
    io("speedT", r.nSpeedT);
}

void Fields(Io& io, PtzAbsoluteMoveZoom& r)
{
    io("channel", r.nChannel)("zoomValue", r.nZoomValue)("zoomFlag", r.nZoomFlag)("zoomSpeed", r.nZoomSpeed);
}

void Fields(Io& io, PtzContinuousMove& r)
{
    Io params = io.At("speedParams");
    io("channel", r.nChannel);
    params("speed", r.nSpeed)("timeout", r.nTimeout);
    if (io.reads) return;
    io.Out()["speedFlag"] = 1;
    params.Out()["zoomSource"] = 0;
}

void Fields(Io& io, PtzFocusMapValue& r)
{
    io("channel", r.nChannel)("focusMapValue", r.nFocusMapValue);
}

void Fields(Io& io, PtzFovQuery& r)
{
    io("channel", r.nChannel)("zoom", r.fZoom);
}

void Fields(Io& io, PtzFovValue& r)
{
    io("value", r.nValue)("minValue", r.nMinValue)("maxValue", r.nMaxValue);
}

void Fields(Io& io, PtzCenterGpsQuery& r)
{
    io("channel", r.nChannel)("PosEnable", r.bPosEnable)("Position", r.dbPosition);
}

void Fields(Io& io, PtzCenterGps& r)
{
    io("Longitude", r.dbLongitude)("Latitude", r.dbLatitude);
}

void Fields(Io& io, PtzChannelQuery& r)
{
    io("channel", r.nChannel);
}

void Fields(Io& io, PtzNorthAngle& r)
{
    io("angle", r.dbAngle);
}

}  // namespace kt::devices
