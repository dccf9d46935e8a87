#include "ktprotocolstack/events/DetectionEvents.h"

#include <algorithm>

#include "Utils/EventHandler.h"
#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {
namespace {

// Takes as many animals as the device counts, even if it describes fewer.
void ListAnimals(Io& io, AnimalDetectionEventInfo& r)
{
    io("AnimalsAmount", r.nAnimalsAmount);
    Io animals = io.At("AnimalTypes");
    for (uint32_t i = 0; i < std::min<uint32_t>(r.nAnimalsAmount, 32); ++i) {
        Io animal = animals.Element(i);
        Convert(animal, r.stuAnimalTypes[i]);
    }
}

// The numbers and the names of regions come in two lists; a region that is in only one of them is dropped.
void ListRegions(Io& io, const char* numbers, int32_t& count, NamedRegion (&regions)[32])
{
    int32_t names = count;
    io(numbers, Each(count, regions, [](Io& at, NamedRegion& region) { Convert(at, region.nId); }));
    io("RegionName", Each(names, regions, [](Io& at, NamedRegion& region) { Convert(at, region.szName); }));
    if (!io.reads) return;
    count = std::min(count, names);
    std::fill(regions + count, std::end(regions), NamedRegion{});
}

void TakeHandler(const StreamItem& item, PasteDetectionEventInfo& r)
{
    const Value& handler = item.event["EventHandler"];
    if (!handler.isNull()) ParseEventHandler(handler, &r.stuEventHandler);
}

}  // namespace

void Fields(Io& io, FaceAngles& r)
{
    if (io.Has("Angle", arrayValue))
        io("Angle", r.nAngle);
    else
        std::fill(std::begin(r.nAngle), std::end(r.nAngle), 999);
    io("AngleRange", r.nAngleRange);
}

void Fields(Io& io, GestureDetectionEventInfo& r)
{
    io("Class", r.szClass)("UTCMS", r.nUTCMS)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup);
    io("IndexInGroup", r.nIndexInGroup);
    Io gestureInfo = io.At("GestureInfo");
    gestureInfo("Type", r.szType)("Count", r.nCount);
}

void Fields(Io& io, WaterSpeed& r)
{
    io("Speed", r.flSpeed)("Distance", r.flDistance);
}

void Fields(Io& io, WaterSpeedDetectionEventInfo& r)
{
    io("EventType", r.emEventType)("PresetID", r.nPresetID)("PresetName", r.szPresetName);
    io("WaterSpeed", List{r.nWaterSpeedNum, r.stuWaterSpeed})("Status", Range{r.nStatus, 1, 3, 0});
    io("OriginalImage", r.stuOriginalImage)("SceneImage", r.stuSceneImage);
    Io waterFlow = io.At("WaterFlow");
    waterFlow("Value", r.flValue)("SecSpeedValue", r.flSecSpeedValue);
}

void Fields(Io& io, BreedDetectionEventInfo& r)
{
    io("RuleID", r.nRuleID)("Sequence", r.nSequence)("Class", r.emClass);
    io("BreedStallNum", r.nBreedStallNum)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("BreedStallTemp", r.dbBreedStallTemp);
}

void Fields(Io& io, LocatedAnimal& r)
{
    io("BoundingBox", r.stuBoundingBox)("Point", r.stuPoint)("ObjectID", r.nObjectID);
    io("ObjectNumber", r.nObjectNumber);
}

void Fields(Io& io, AnimalDetectionEventInfo& r)
{
    io("Class", r.emClass)("RuleID", r.nRuleID)("Sequence", r.nSequence);
    io("ObjectsStatistics", As<&ListAnimals>(r));
    io("DetectionSceneType", r.emDetectionSceneType);
    io("ObjectList", List{r.nObjectListNum, r.stuObjectList});
    Io sceneImage = io.At("SceneImage");
    sceneImage("Offset", r.nOffset)("Length", r.nLength);
}

void Fields(Io& io, RunDetectionEventInfo& r)
{
    io("UTCMS", r.nUTCMS)("Class", r.emClass)("PresetID", r.nPresetID);
}

void Fields(Io& io, AnatomyTempDetectToPhoneEventInfo& r)
{
    io("ObjPath", r.szObjPath)("VisSceneImagePath", r.szVisSceneImagePath)("HighTemp", r.flHighTemp);
    io("TempType", r.emTempType)("TempUnit", r.emTempUnit);
}

void Fields(Io& io, AnatomyTempDetectEventInfo& r)
{
    io("PresetID", r.nPresetID)("Sequence", r.nSequence)("EventRelevanceID", r.nEventRelevanceID);
    io("IsFaceRecognition", Flag{r.bIsFaceRecognition});
    Io manTempInfo = io.At("ManTempInfo");
    manTempInfo("ObjectID", r.nObjectID)("BoundingBox", r.stuBoundingBox)("HighTemp", r.dbHighTemp);
    manTempInfo("TempUnit", r.nTempUnit)("IsOverTemp", Flag{r.bIsOverTemp})("IsUnderTemp", Flag{r.bIsUnderTemp});
    manTempInfo("Offset", r.nOffset)("Length", r.nLength)("IsMask", Range{r.nIsMask, 1, 2, 0});
    manTempInfo("TherBoundingBox", r.stuTherBoundingBox)("Age", r.nAge)("Sex", r.emSex);
    manTempInfo("IndexInData", Default{r.nIndexInData, -1});
}

void Fields(Io& io, FireLineDetectionEventInfo& r)
{
    io("Class", r.emClass)("RuleID", r.nRuleID);
    io("Objects", List{r.nObjectsNum, r.stuObjects});
}

void Fields(Io& io, PhoneCallDetectEventInfo& r)
{
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
}

void Fields(Io& io, FloatingObjectDetectionEventInfo& r)
{
    io("PresetID", r.nPresetID)("PresetName", r.szPresetName);
    io("ExistFloatingObject", Flag{r.bExistFloatingObject})("EventType", r.emEventType);
    io("CurrentRatio", r.flCurrentRatio)("AlarmThreshold", r.flAlarmThreshold);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
}

void Fields(Io& io, WaterLevelDetectionEventInfo& r)
{
    io("PresetID", r.nPresetID)("PresetName", r.szPresetName)("ObjectUUID", r.szObjectUUID);
    io("EventType", r.emEventType)("Status", r.nStatus)("Manual", Flag{r.bManual});
    Io waterRuler = io.At("WaterRuler");
    waterRuler("RulerColor", r.emRulerColor)("RulerNum", r.szRulerNum);
    waterRuler("WaterLevel", r.flWaterLevel);
}

void Fields(Io& io, TossedObject& r)
{
    io("ObjectID", r.nObjectID)("Action", r.emAction)("BoundingBox", r.stuBoundingBox);
    io("Confidence", r.nConfidence)("ObjectType", r.emObjectType);
}

void Fields(Io& io, HighTossDetectionEventInfo& r)
{
    io("Objects", List{r.nObjectsNum, r.stuObjects});
}

void Fields(Io& io, PtzDiagnosesEventInfo& r)
{
    io("Status", r.emStatus);
}

void Fields(Io& io, NumberStatEventInfo& r)
{
    io("Number", r.nNumber)("EnteredNumber", r.nEnteredNumber)("ExitedNumber", r.nExitedNumber);
    io("Type", r.emType)("PassedNumber", r.nPassedNumber);
}

void Fields(Io& io, SmokeDetectionEventInfo& r)
{
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("CurChannelHFOV", r.nCurChannelHFOV);
    io("CurChannelVFOV", r.nCurChannelVFOV).IfPresent("Object", r.stuObject);
    const char* position =
        io.reads && io.In()["Position"].isNull() ? "Postion" : "Position";  // some devices spell it so
    if (io.HasElements(position, 3, 3)) io(position, r.nPosition);
}

void Fields(Io& io, PatientDetectionEventInfo& r)
{
    io("Action", r.emDataAction);
}

void Fields(Io& io, PasteDetectionEventInfo& r)
{
    io("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
}

void Fields(Io& io, ShootingScoreRecognitionEventInfo& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("FilePath", r.szFilePath)("DetectRegion", r.nDetectRegion);
    io("BulletHoles", List{r.nBulletHolesNum, r.stuBulletHoles});
}

void Fields(Io& io, TumbleDetectionEventInfo& r)
{
    io("UTCMS", r.nUTCMS)("Class", r.emClass)("TriggerType", Default{r.nTriggerType, -1});
    io("SubType", Default{r.nSubType, -1})("Mac", r.szMac);
    Io object = io.At("Object");
    object("ObjectID", r.nObjectID)("ObjectType", r.szObjectType)("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, StandingMan& r)
{
    io("Center", r.nCenter);
}

void Fields(Io& io, ManStandDetectionEventInfo& r)
{
    io("ManList", List{r.nManListNum, r.stuManList});
}

void Fields(Io& io, CountedMan& r)
{
    io("BoudingBox", r.stuBoundingBox)("Stature", r.nStature);
}

void Fields(Io& io, ManNumDetectionEventInfo& r)
{
    io("ManList", List{r.nManListNum, r.stuManList})("PrevNumber", r.nPrevNumber);
    io("CurrentNumber", r.nCurrentNumber)("RuleName", r.szRuleName)("AlertNum", r.nAlertNum);
    io("AlarmType", r.nAlarmType);
}

void Fields(Io& io, CrossLineDetectionEventInfo& r)
{
    io("Direction", r.emDirection)("Count", r.nCount)("Level", r.nLevel);
    if (io.reads) r.bObject = io.Has("Object");
    io.IfPresent("Object", r.stuObject)("Objects", List{r.nObjectsNum, r.stuObjects});
}

void Fields(Io& io, CrossRegionDetectionEventInfo& r)
{
    io("Direction", r.emDirection);
    io("Action", r.emDataAction)("Count", r.nCount)("Level", r.nLevel);
    if (io.reads) r.bObject = io.Has("Object");
    io.IfPresent("Object", r.stuObject)("Objects", List{r.nObjectsNum, r.stuObjects})("Mac", r.szMac);
}

void Fields(Io& io, LeftDetectionEventInfo& r)
{
    io("Count", r.nCount)("Level", r.nLevel)("PresetID", r.nPresetID)("PresetName", r.szPresetName);
}

void Fields(Io& io, TakenAwayDetectionEventInfo& r)
{
    io("Count", r.nCount)("Level", r.nLevel)("PresetID", r.nPresetID)("PresetName", r.szPresetName);
}

void Fields(Io& io, FaceDetectionEventInfo& r)
{
    io("Faces", List{r.nFacesNum, r.stuFaces})("PresetID", r.nPresetID);
}

void Fields(Io& io, VideoAbnormalDetectionEventInfo& r)
{
    io("Type", r.emType)("Value", r.nValue)("Count", r.nCount);
}

void Fields(Io& io, VideoMotionEventInfo& r)
{
    ListRegions(io, "Id", r.nRegionNum, r.stuRegions);
    io("SmartMotionEnable", Flag{r.bSmartMotionEnable});
    io("AlarmType", List{r.nAlarmTypeNum, r.emAlarmType}).IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, MovingHuman& r)
{
    io("HumanID", r.nHumanID)("Rect", r.stuRect);
}

void Fields(Io& io, SmartMotionHumanEventInfo& r)
{
    ListRegions(io, "WindowId", r.nRegionNum, r.stuRegions);
    io("object", List{r.nObjectNum, r.stuObject});
}

void Fields(Io& io, MovingVehicle& r)
{
    io("VehicleID", r.nVehicleID)("Rect", r.stuRect);
}

void Fields(Io& io, SmartMotionVehicleEventInfo& r)
{
    ListRegions(io, "WindowId", r.nRegionNum, r.stuRegions);
    io("object", List{r.nObjectNum, r.stuObject});
}

void Fields(Io& io, MoveDetectionEventInfo& r)
{
    io("Count", r.nCount);
}

void Fields(Io& io, WanderDetectionEventInfo& r)
{
    io("Count", r.nCount)("Level", r.nLevel)("PresetID", r.nPresetID)("PresetName", r.szPresetName);
}

void Fields(Io& io, CrossFenceDetectionEventInfo& r)
{
    io("Direction", r.emDirection)("Count", r.nCount);
}

void Fields(Io& io, ParkingDetectionEventInfo& r)
{
    io("Count", r.nCount)("CustomParkNo", r.szCustomParkNo);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
}

void Fields(Io& io, AlarmIPCEventInfo& r)
{
    io("alarmChannel", r.nAlarmChannel);
}

static constexpr EventRow kRows[] = {
    EventOf<GestureDetectionEventInfo>("GestureDetection"),
    EventOf<WaterSpeedDetectionEventInfo>("WaterSpeedDetection"),
    EventOf<BreedDetectionEventInfo>("BreedDetection"),
    EventOf<AnimalDetectionEventInfo>("AnimalDetection"),
    EventOf<RunDetectionEventInfo>("RunDetection"),
    EventOf<AnatomyTempDetectToPhoneEventInfo>("AnatomyTempDetectToPhone"),
    EventOf<AnatomyTempDetectEventInfo>("AnatomyTempDetect"),
    EventOf<FireLineDetectionEventInfo>("FireLineDetection"),
    PlainEventOf<FireDetectionEventInfo>("FireDetection"),
    EventOf<PhoneCallDetectEventInfo>("PhoneCallDetect"),
    EventOf<FloatingObjectDetectionEventInfo>("FloatingObjectDetection"),
    EventOf<WaterLevelDetectionEventInfo>("WaterLevelDetection"),
    EventOf<HighTossDetectionEventInfo>("HighTossDetection"),
    EventOf<PtzDiagnosesEventInfo>("PtzDiagnoses"),
    EventOf<NumberStatEventInfo>("NumberStat"),
    PlainEventOf<VideoUnFocusEventInfo>("VideoUnFocus"),
    EventOf<SmokeDetectionEventInfo>("SmokeDetection"),
    EventOf<PatientDetectionEventInfo>("PatientDetection"),
    EventOf<PasteDetectionEventInfo, &TakeHandler>("PasteDetection"),
    EventOf<ShootingScoreRecognitionEventInfo>("ShootingScoreRecognition"),
    PlainEventOf<FightDetectionEventInfo>("FightDetection"),
    PlainEventOf<SceneChangeEventInfo>("SceneChange"),
    PlainEventOf<HighDecibelEventInfo>("HighDecibel"),
    PlainEventOf<ShakeDetectionEventInfo>("ShakeDetection"),
    EventOf<TumbleDetectionEventInfo>("TumbleDetection"),
    PlainEventOf<NearDistanceDetectionEventInfo>("NearDistanceDetection"),
    EventOf<ManStandDetectionEventInfo>("ManStandDetection"),
    EventOf<ManNumDetectionEventInfo>("ManNumDetection"),
    EventOf<CrossLineDetectionEventInfo>("CrossLineDetection"),
    EventOf<CrossRegionDetectionEventInfo>("CrossRegionDetection"),
    EventOf<LeftDetectionEventInfo>("LeftDetection"),
    EventOf<TakenAwayDetectionEventInfo>("TakenAwayDetection"),
    EventOf<FaceDetectionEventInfo>("FaceDetection"),
    EventOf<VideoAbnormalDetectionEventInfo>("VideoAbnormalDetection"),
    EventOf<VideoMotionEventInfo>("VideoMotion"),
    EventOf<SmartMotionHumanEventInfo>("SmartMotionHuman"),
    EventOf<SmartMotionVehicleEventInfo>("SmartMotionVehicle"),
    EventOf<MoveDetectionEventInfo>("MoveDetection"),
    EventOf<MoveDetectionEventInfo>("RioterDetection"),
    EventOf<WanderDetectionEventInfo>("WanderDetection"),
    EventOf<CrossFenceDetectionEventInfo>("CrossFenceDetection"),
    EventOf<ParkingDetectionEventInfo>("ParkingDetection"),
    EventOf<AlarmIPCEventInfo>("AlarmIPC"),
};
const std::span<const EventRow> kDetectionEvents = kRows;

}  // namespace kt::events
