/*
 * Ties the parameters of the two view range requests and the light mode setting to their message
 * keys, whose case differs from one request to the other.
 */
#include "ktprotocolstack/video/PtzViewRange.h"

namespace kt::video {

void Fields(Io& io, ViewRangeGpsParam& param)
{
    io("Channel", param.nChannel)("Longtitude", param.dbLongitude)("Latitude", param.dbLatitude);
}

void Fields(Io& io, ViewRangeObjectParam& param)
{
    io("channel", param.nChannel)("distance", param.nDistance)("width", param.nWidth);
    io("screenRatio", param.nScreenRatio);
}

void Fields(Io& io, LightModeSetting& setting)
{
    io("Mode", setting.emMode)("Light", setting.emLight);
}

}  // namespace kt::video
