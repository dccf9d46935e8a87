/*
 * Ties the keys of parking space events and of city parking events to their records, and lists
 * them by event name in kRows. The three parking space records are traffic events: after their own
 * keys they go to PlateFields with their group. The two city records are plain smart events, name
 * all their keys here and skip that step. The small records at the top are nested parts, reached
 * when an event names their key or a list of them.
 */
#include "ktprotocolstack/smartevents/ParkingSpaceEvents.h"

namespace kt::smartevents {

void Fields(Io& io, OccupiedWarning& r)
{
    // The array has two dimensions, 5 strings of 64 bytes, so the count is one of plates and not
    // of characters.
    io("ParkingNo", r.szParkingNo)("PlateNumber", List{r.nPlateNumberNum, r.szPlateNumber});
}

void Fields(Io& io, ParkingChangeInfo& r)
{
    io("PreParkingNo", r.szPreParkingNo)("AfterParkingNo", r.szAfterParkingNo)("StrandTime", r.dwStrandTime);
}

void Fields(Io& io, MatchedParkingInfo& r)
{
    io("ParkingNo", r.szParkingNo)("PlateNum", r.szPlateNum)("Similarity", r.dwSimilarity);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_SPACE_PARKING_INFO& r)
{
    io("ParkingSpaceStatus", r.nParkingSpaceStatus);
    io.At("ParkingInfo")("FeaturePicArea", List{r.nFeaturePicAreaNum, r.stuFeaturePicArea});
    io("TextSource", r.byTextSource)("ParkingNum", r.szParkingNum)("PresetNum", r.dwPresetNum);
    io.IfBool("ParkingFault", r.bParkingFault);
    io("ParkingImage", r.stuParkingImage)("Confidence", r.dwConfidence);
    // The third number is the fallback and lies outside the bounds before it, so a state of 1 or 2
    // stays distinct from no usable state. With 3 from the device the field becomes 0.
    // ParkingSpaceType below uses -1 for the same reason, since 0 is a valid type there.
    io.At("Vehicle")("AcrossParking", Range{r.nAcrossParking, 1, 2, 0});
    io.At("Vehicle")("ParkingDirection", Range{r.nParkingDirection, 1, 2, 0});
    io.At("Vehicle")("ForbidParkingStatus", Range{r.nForbidParkingStatus, 1, 2, 0});
    io.At("Vehicle")("SmallOccupyLarge", Range{r.nSmallOccupyLarge, 1, 2, 0});
    io.At("Vehicle")("NonAllowListCar", Range{r.nNonAllowListCar, 1, 2, 0});
    io.At("Vehicle")("NonNewEnergyCar", Range{r.nNonNewEnergyCar, 1, 2, 0});
    // -1 marks a missing trigger type, because 0 can be a real one.
    io("TriggerType", Default{r.nTriggerType, -1})("OccupiedWarning", r.stuOccupiedWarning);
    io("AllParkingNo", List{r.nAllParkingNoNum, r.szAllParkingNo});
    io("ParkingSpaceType", Range{r.nParkingSpaceType, 0, 1, -1})("ParkingChangeInfo", r.stuParkingChangeInfo);
    PlateFields(io, r, &r.stuGroup);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_SPACE_NO_PARKING_INFO& r)
{
    // Many of these lines repeat those of the parking record, as the two have no common base that
    // holds the fields. A key that changes for both events has to be changed in both functions.
    io.At("ParkingInfo")("FeaturePicArea", List{r.nFeaturePicAreaNum, r.stuFeaturePicArea});
    io("TextSource", r.byTextSource)("ParkingNum", r.szParkingNum)("PresetNum", r.dwPresetNum);
    io.IfBool("ParkingFault", r.bParkingFault);
    io("GlobalScene", r.stuGlobalScene)("ParkingImage", r.stuParkingImage)("Confidence", r.dwConfidence);
    io("TriggerType", Default{r.nTriggerType, -1});
    io("MatchParkingInfo", List{r.nMatchParkingInfoNum, r.stuMatchParkingInfo});
    io("AllParkingNo", List{r.nAllParkingNoNum, r.szAllParkingNo});
    PlateFields(io, r, &r.stuGroup);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_SPACE_OVER_LINE_INFO& r)
{
    io.At("ParkingInfo")("FeaturePicArea", List{r.nFeaturePicAreaNum, r.stuFeaturePicArea});
    PlateFields(io, r, &r.stuGroup);
}

void Fields(Io& io, DEV_EVENT_CITY_MOTOR_PARKING_INFO& r)
{
    io("Objects", List{r.nObjectsNum, r.stuObjects})("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("PresetName", r.szPresetName)("Class", r.emClass)("PresetID", r.dwPresetID);
    io("ParkingDuration", r.dwParkingDuration)("SourceID", r.szSourceID);
    // The position needs all three numbers. Without this test, a shorter array could raise
    // bPtzPosition while part of dbPtzPosition did not come from the device.
    if (io.HasElements("PtzPosition", 3)) io("PtzPosition", Flagged{r.bPtzPosition, r.dbPtzPosition});
    // Shifted by one: a 0 from the device is held as 1, and a 2 as 3. Subtract one before
    // comparing with the device's numbering.
    io("Status", UnsignedPlusOne{r.dwStatus});
    io("SceneImage", r.stuSceneImage);
    io.IfPresent("PreAlarm", Range{r.nPreAlarm, 0, 1, -1});
    io("VehicleHeadDirection", r.byVehicleHeadDirection);
}

void Fields(Io& io, DEV_EVENT_CITY_NON_MOTOR_PARKING_INFO& r)
{
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("AlarmNum", r.nAlarmNum);
    io("NoMotorNum", r.nNoMotorNum)("PresetName", r.szPresetName)("Class", r.emClass);
    io("PresetID", r.dwPresetID)("ViolationDuration", r.dwViolationDuration);
    // This list has room for 200 objects, against 32 in the motor vehicle record, so a loop bound
    // cannot be shared between the two.
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SourceID", r.szSourceID)("SceneImage", r.stuSceneImage);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_TRAFFIC_PARKING_SPACE_PARKING_INFO>("TrafficParkingSpaceParking"),
    EventOf<DEV_EVENT_TRAFFIC_PARKING_SPACE_NO_PARKING_INFO>("TrafficParkingSpaceNoParking"),
    EventOf<DEV_EVENT_TRAFFIC_PARKING_SPACE_OVER_LINE_INFO>("TrafficParkingSpaceOverLine"),
    EventOf<DEV_EVENT_CITY_MOTOR_PARKING_INFO>("CityMotorParking"),
    EventOf<DEV_EVENT_CITY_NON_MOTOR_PARKING_INFO>("CityNonMotorParking"),
};
// The span refers to kRows without copying it, which works because the table has static storage
// and outlives its users.
const std::span<const EventRow> kParkingSpaceEvents = kRows;

}  // namespace kt::smartevents
