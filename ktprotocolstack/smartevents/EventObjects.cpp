#include "ktprotocolstack/smartevents/EventObjects.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {

void Fields(Io& io, BreedAnimalObject& animal)
{
    io("ObjectID", animal.dwObjectID)("ObjectWeight", animal.dwObjectWeight);
    io("Category", animal.emCategory)("BoundingBox", animal.stuBoundingBox);
    io("ImageData", animal.stuImage)("MotionStatus", animal.dwMotionStatus)("InoutRegion", animal.dwInoutRegion);
    io("ResultType", animal.dwResultType);
}

void Fields(Io& io, BoatObject& r)
{
    io("ObjectID", r.dwObjectID)("Action", r.emAction)("BoundingBox", r.stuBoundingBox);
    io("OriginalBoundingBox", r.stuOriginalBoundingBox);
    Io boat = io.At("Boat");
    boat("Distance", r.nDistance)("Height", r.dwHeight)("Width", r.dwWidth)("Speed", r.dwSpeed);
    boat("Direction", Range{r.nDirection, 0, 2, 0})("BoatCode", r.szBoatCode);
    const bool outside = io.reads && !io.In()["BoatType"].isNull();  // some devices say it beside the boat
    (outside ? io : boat)("BoatType", r.dwBoatType);
}

void Fields(Io& io, LinkInfo& r)
{
    io("LinkObjectID", r.dwLinkObjectID)("LinkEventID", r.dwLinkEventID)("SpeedValue", r.dwSpeedValue);
    io("AlarmType", r.dwAlarmType)("Longitude", r.dwLongitude)("Latitude", r.dwLatitude)("Distance", r.dwDistance);
    io("ObjectType", r.szObjectType)("LinkRealUTC", Utc{r.stuLinkRealUTC})("LinkTargetUUID", r.szLinkTargetUUID);
}

void Convert(Io& at, SpeedLimit& limit)
{
    if (!at.In().isNull() && at.In().size() < 2) return;
    Io lower = at.Element(0), upper = at.Element(1);
    Convert(lower, limit.nLower);
    Convert(upper, limit.nUpper);
}

void Fields(Io& io, FrontBackPlateInfo& r)
{
    io("FrontPlateNumber", r.szFrontPlateNumber)("BackPlateNumber", r.szBackPlateNumber);
    io("FrontPlateColor", r.emFrontPlateColor);
    io("BackPlateColor", r.emBackPlateColor);
}

}  // namespace kt::smartevents
