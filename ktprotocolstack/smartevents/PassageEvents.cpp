/*
 * Reads events of vehicles that pass a junction, a scale or a radar, of manual snaps of parking
 * spaces and of followed cars, and lists them by event name in kRows. The junction record is the
 * centre: its Fields function gathers keys from several levels of the data, and the TakeLoad hook
 * adds two values from the vehicle node. The weight event contains a whole junction record, which
 * TakePassage fills by running the same steps itself. A change to junction handling therefore
 * reaches both events.
 */
#include "ktprotocolstack/smartevents/PassageEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {
namespace {

// Holds each of 0 to 3 once, so no two light states fall together. The order is the mapping and
// must not be sorted. Only the measurement event uses the table; the junction event takes
// LightState unmapped, so the numbers of the two records are not comparable.
constexpr int32_t kLightStates[] = {0, 2, 3, 1};

}  // namespace

void Fields(Io& io, DEV_EVENT_TRAFFIC_JUNCTION_INFO& r)
{
    io("MainSeat", r.emMainSeat);
    io("SlaveSeat", r.emSlaveSeat);
    io("VehicleDirection", r.emVehicleDirection);
    io("OpenStrobeState", r.emOpenStrobeState);
    // Several broken rules can apply at once, hence bits instead of one number. Names are matched
    // without regard to case.
    io.IfPresent("Breaking", NameBits{r.dwBreaking, kBreakings, NoCase});
    // Both keys end up in the same time value. The milliseconds come second, so that converting
    // the seconds cannot overwrite them.
    io.IfPresent("RedLightUTC", Utc{r.stuRedLightUTC}).IfPresent("RedLightUTCMS", r.stuRedLightUTC.nMillisecond);
    io("JunctionDirection", r.emJunctionDirection);
    // The cast limits the Custom key to the WeighInfo part. The four members that
    // TrafficCustomInfo adds come from CbirFeature and from the top level, in the lines that
    // follow.
    io("LightState", Signed{r.byLightState}).IfPresent("Custom", static_cast<WeighInfo&>(r.stuCustom));
    io.At("CbirFeature")("Offset", r.stuCustom.dwCbirFeatureOffset)("Length", r.stuCustom.dwCbirFeatureLength);
    io("VehicleHeadDirection", r.stuCustom.dwVehicleHeadDirection);
    io.At("CbirFeature")("FeatureEnc", r.stuCustom.bFeatureEnc);
    io("TextSource", r.byTextSource);
    io.IfPresent("NonMotorFeature", r.stuNonMotorFeature);
    io.At("Extension")("EventLongID", r.szEventLongID);
    io.IfInt("TriggerType", r.nTriggerType);
    io("CardInfo", List{r.nCardInfoNum, r.stuCardInfo});
    io("Class", r.emClass).IfPresent("PlateInfo", r.stuPlateInfo);
    io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage});
    // The Objects array is taken twice, once in the basic and once in the extended form. Both
    // passes share the count and the limit, so index i means the same object in pstObjects and
    // pstuObjectsEx2. Change the limit for both or for neither.
    io("Objects", OwnedList<KT_MSG_OBJECT>{r.nObjectsNum, r.pstObjects, kMostOnHeap});
    io.Also("Objects", OwnedList<EventObjectEx>{r.nObjectsNum, r.pstuObjectsEx2, kMostOnHeap});
    // The fallback 0 lies inside the bounds this time: a posture of 7 becomes 0 and can no longer
    // be told from a 0 that was sent.
    io("VehiclePosture", Range{r.nVehiclePosture, 0, 3, 0})("VehicleSignConfidence", r.dwVehicleSignConfidence);
    io("CategoryConfidence", r.dwCategoryConfidence)("CarDrivingDirection", Range{r.nCarDrivingDirection, 0, 2, 0});
    io("SerialNo", r.szSerialNo)("AlarmCompliance", r.dwAlarmCompliance);
    ReadMore(io, "Object", r.pstuObjectEx);
    ReadMore(io, "Vehicle", r.pstuVehicleEx);
    io("PresetID", r.dwPresetID)("FeatureVersion", r.szFeatureVersion)("DetectMode", r.dwDetectMode);
    PlateFields(io, r, &r.stuGroup);
    // A Class that was sent but left emClass at zero counts as Traffic, while a missing Class
    // stays at zero. This has to follow the line that reads Class.
    if (!r.emClass && !io.In()["Class"].isNull()) r.emClass = "Traffic";
    // Compares by position in kEventPlateColors: YellowGreen is entry 9, so entries 10 to 12, such
    // as BluebottomWhiteText, become Unknown. This happens on reading alone, and not in the
    // measurement event, which uses the same EventPlates.
    for (EventPlateColor* color : {&r.stuPlateInfo.emFrontPlateColor, &r.stuPlateInfo.emBackPlateColor}) {
        if (io.reads && *color > EventPlateColor("YellowGreen")) *color = "Unknown";  // junctions have no others
    }
}

void Fields(Io& io, DEV_EVENT_ZVK_TRAFFIC_CAR_WEIGHT_INFO& r)
{
    // The junction part is not mentioned here, as TakePassage fills it. Calling this function
    // alone leaves stuJunction untouched.
    io.IfPresent("CarWeightInfo", r.stuCarWeightInfo);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_CAR_MEASUREMENT_INFO& r)
{
    io("TriggerType", Range{r.nTriggerType, 0, 2, -1})("TriggerOccur", Range{r.nTriggerOccur, 0, 1, -1});
    io("RedLightUTC", Utc{r.stuRedLightUTC});
    io.At("CardInfo")("CardNumber", r.szCardNumber);
    io("JunctionDirection", Names{r.emJunctionDirection, 0});
    io("LightState", Lenient{Numbers{r.nLightState, kLightStates}});
    io("OpenStrobeState", Names{r.emOpenStrobeState, 0});
    io("VehicleDirection", r.emVehicleDirection);
    io("MainSeat", Names{r.emMainSeat, 0})("SlaveSeat", Names{r.emSlaveSeat, 0});
    io.IfPresent("PlateInfo", r.stuPlateInfo).IfPresent("CarWeightInfo", r.stuCarWeightInfo);
    io.IfPresent("RadarInfo", r.stuRadarInfo);
    TrafficFields(io, r, ZeroOrOne);
    // Also is for keys that were handled before, as with Objects in the junction event. These
    // lines come after TrafficFields so that the unsigned reading is the one that stays.
    io.Also("Speed", Unsigned{r.nSpeed}).Also("Mark", Unsigned{r.nMark}).Also("Source", Unsigned{r.nSource});
    io.Also("FrameSequence", Unsigned{r.nFrameSequence});
}

void Fields(Io& io, ManualSnapParkingInfo& r)
{
    io("Status", r.nStatus)("PlateNumber", r.szPlateNumber)("ParkingNo", r.szParkingNo);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_MANUAL_PARKING_SPACE_SNAP_INFO& r)
{
    io("SerialNo", r.szSerialNo)("ParkingInfo", List{r.nParkingInfoNum, r.stuParkingInfo})("SN", r.szSN);
    io.IfPresent("TrafficCar", CarWithPlate{r.stuTrafficCar, nullptr, nullptr, &r.stuGroup});
}

void Fields(Io& io, FollowCarImageInfo& r)
{
    io("GroupID", r.dwGroupID)("Type", Range{r.nType, 0, 1, -1})("Offset", r.dwOffset)("Length", r.dwLength);
}

void Fields(Io& io, DEV_EVENT_FOLLOW_CAR_ALARM_INFO& r)
{
    io("ImageInfo", List{r.nImageInfoNum, r.stuImageInfo});
    // Without Custom, stuGPS is left as it was.
    if (io.Has("Custom")) io.At("Custom")("GPS", r.stuGPS);
    io.IfPresent("TrafficCar", r.stuTrafficCar);
}

void Fields(Io& io, RiderFeature& r)
{
    // Reached when NonMotorFeature is present, so the flag records that rider data came, even if
    // each value in it is 0. The test for reading keeps a write from changing the record.
    if (io.reads) r.bValid = 1;
    io("Bag", r.byBag)("Umbrella", r.byUmbrella)("CarrierBag", r.byCarrierBag)("Hat", r.byHat)("Helmet", r.byHelmet);
    io("Sex", r.bySex)("Age", r.byAge)("UpperBodyColor", r.stuUpperBodyColor);
    io("LowerBodyColor", r.stuLowerBodyColor)("UpClothes", r.byUpClothes)("DownClothes", r.byDownClothes);
}

void Fields(Io& io, JunctionCard& r)
{
    io("CardNumber", r.szCardNumber);
}

void Fields(Io& io, EventPlates& r)
{
    io("FrontPlateNumber", r.szFrontPlateNumber)("FrontPlateColor", r.emFrontPlateColor);
    io("BackPlateNumber", r.szBackPlateNumber)("BackPlateColor", r.emBackPlateColor);
}

static void TakeLoad(const SmartItem& item, DEV_EVENT_TRAFFIC_JUNCTION_INFO& r)
{
    const Value& vehicle = item.data["Vehicle"];
    // The two values apply to vehicles alone. "vehicle" passes as well, since case is ignored; for
    // another type nMuckHide and nCarryType keep the values they had.
    if (CompareStringNoCase(vehicle["ObjectType"].asCString(), "Vehicle") != 0) return;
    Io io = Io::Reader(vehicle["VehicleExtra"]);
    io.IfInt("MuckHide", r.nMuckHide).IfInt("CarryType", r.nCarryType);
}

// The record contains that of "TrafficJunction", which is filled as for that event.
static void TakePassage(const SmartItem& item, DEV_EVENT_ZVK_TRAFFIC_CAR_WEIGHT_INFO& r)
{
    // The junction is a member and not a base, so its common part, its hook and its own keys are
    // each filled here by hand. TakeLoad may run before Fields because it looks at item.data and
    // at nothing already read into the record. A step added to the junction's row must be added
    // here too.
    DEV_EVENT_TRAFFIC_JUNCTION_INFO& junction = r.stuJunction;
    Io io = Io::Reader(item.data);
    item.Fill(junction);
    TakeLoad(item, junction);
    Fields(io, junction);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_TRAFFIC_JUNCTION_INFO, &TakeLoad>("TrafficJunction"),
    EventOf<DEV_EVENT_ZVK_TRAFFIC_CAR_WEIGHT_INFO, &TakePassage>("ZVKTrafficCarWeight"),
    EventOf<DEV_EVENT_TRAFFIC_CAR_MEASUREMENT_INFO>("TrafficCarMeasurement"),
    EventOf<DEV_EVENT_TRAFFIC_MANUAL_PARKING_SPACE_SNAP_INFO>("TrafficManualParkingSpaceSnap"),
    EventOf<DEV_EVENT_FOLLOW_CAR_ALARM_INFO>("FollowCarAlarm"),
};
const std::span<const EventRow> kPassageEvents = kRows;

}  // namespace kt::smartevents
