#include "ktprotocolstack/smartevents/FeatureEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {

void Fields(Io& io, NearDistanceDetectionEventInfo& r)
{
    io("Class", r.emClass);
}

void Fields(Io& io, PersonFeatureEventInfo& r)
{
    io("Sex", r.emSex)("Age", r.byAge)("Call", r.byCall)("Hat", r.byHat)("Bag", r.byBag);
    io("Umbrella", r.byUmbrella)("Glasses", r.byGlasses)("Emotion", r.emEmotion);
    io("UpperBodyColor", r.stuUpperBodyColor)("LowerBodyColor", r.stuLowerBodyColor);
    io("BoundingBox", r.stuBoundingBox);
    io.At("Image")("FilePath", r.szImagePath)("Width", r.nWidth)("Height", r.nHeight);
}

void Fields(Io& io, NonMotorFeatureEventInfo& r)
{
    Fields(io, static_cast<PersonFeatureEventInfo&>(r));
    io("PlateNumber", r.szPlateNumber);
}

void Fields(Io& io, DEV_EVENT_TUMBLE_DETECTION_INFO& r)
{
    io("UTCMS", r.dwUTCMS)("Class", r.emClass)("ObjectID", r.dwObjectID);
    io.At("Object")("ObjectType", r.szObjectType)("BoundingBox", r.stuBoundingBox)("SerialUUID", r.szSerialUUID);
    io("SceneImage", r.stuSceneImage);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
}

void Fields(Io& io, RoadConstructionEventInfo& r)
{
    io("Class", r.emClass);
    io("BoundingBox", r.nBoundingBox);
}

void Fields(Io& io, PanoramaShotEventInfo& r)
{
    io("StationID", r.szStationID)("PictureID", r.szPictureID)("Time", TimeText{r.stuTime, Milliseconds});
    io("Pitch", r.nPitch)("Heading", r.nHeading)("TriggerSource", r.emTriggerSource);
    io("FSID", r.dwFSID)("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, ShootingScoreRecognitionEventInfo& r)
{
    io("DetectRegion", Unchecked{r.stuDetectRegion});
    io("BulletHoles", List{r.nBulletHolesNum, r.stuBulletHoles});
}

void Fields(Io& io, TrafficFccEventInfo& r)
{
    io("TriggerID", r.nTriggerID)("Num", r.nNum)("Litre", r.nLitre);
    io("Type", r.emFuelType)("Money", r.nMoney)("Text", r.szText)("Time", r.szTime);
    io.At("Object").At("Image")("Offset", r.nOffset)("Length", r.nLength)("Width", r.wWidth)("Height", r.wHeight);
}

void Fields(Io& io, TransfiniteEventInfo& r)
{
    io("Text", r.szText)("Time", r.szTime)("Long", r.dbLong)("Width", r.dbWidth)("Height", r.dbHeight);
    io("ViolationCode", r.szViolationCode)("Describe", r.szDescribe);
}

void Fields(Io& io, TrafficEleTagInfoEventInfo& r)
{
    io("Name", Buffer{r.szName, 127});
    io("RFIDEleTagInfo", r.stuRFIDEleTagInfo)("LinkChannel", List{r.nLinkChannelNum, r.nLinkChannel});
}

static constexpr EventRow kRows[] = {
    EventOf<NearDistanceDetectionEventInfo>("NearDistanceDetection"),
    EventOf<PersonFeatureEventInfo>("PersonFeature"),
    EventOf<NonMotorFeatureEventInfo>("NonMotorFeature"),
    EventOf<DEV_EVENT_TUMBLE_DETECTION_INFO>("TumbleDetection"),
    EventOf<RoadConstructionEventInfo>("RoadConstruction"),
    EventOf<RoadBlockEventInfo>("RoadBlock"),
    EventOf<PanoramaShotEventInfo>("PanoramaShot"),
    EventOf<ShootingScoreRecognitionEventInfo>("ShootingScoreRecognition"),
    EventOf<TrafficFccEventInfo>("TrafficFcc"),
    EventOf<TransfiniteEventInfo>("Transfinite"),
    EventOf<TrafficEleTagInfoEventInfo>("TrafficEleTagInfo"),
};
const std::span<const EventRow> kFeatureEvents = kRows;

}  // namespace kt::smartevents
