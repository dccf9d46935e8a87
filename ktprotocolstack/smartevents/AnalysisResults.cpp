/*
 * Decodes the results of analyses by reusing the records and rows of live events.
 * DecodeAnalyseResultEvent finds the row by name, lets the common event decoder build the record,
 * and then runs the matching entries of kFinishes over it to read again what results send in
 * another form. Results have a numbering of their own, which is kept apart from that of the
 * events.
 */
#include "ktprotocolstack/smartevents/AnalysisResults.h"

#include "Utils/EventNames.h"
#include "ktprotocolstack/smartevents/AnimalEvents.h"
#include "ktprotocolstack/smartevents/BehaviourEvents.h"
#include "ktprotocolstack/smartevents/ConflictEvents.h"
#include "ktprotocolstack/smartevents/DialEvents.h"
#include "ktprotocolstack/smartevents/FireEvents.h"
#include "ktprotocolstack/smartevents/GateEvents.h"
#include "ktprotocolstack/smartevents/GoodsEvents.h"
#include "ktprotocolstack/smartevents/JunctionEvents.h"
#include "ktprotocolstack/smartevents/LaneEvents.h"
#include "ktprotocolstack/smartevents/ParkingEvents.h"
#include "ktprotocolstack/smartevents/PeopleEvents.h"
#include "ktprotocolstack/smartevents/RuleEvents.h"

namespace kt::smartevents {
namespace {

// The cast from void* is unchecked, so Record must be the very type that the event's row creates;
// this holds for the other finishing functions as well.
template <class Record>
void TakeRegion(void* record, const Value& data)
{
    KeepGaps(data, *static_cast<Record*>(record));
}

// Events have the pictures of their notification, results their own.
template <class Record>
void TakeImages(void* record, const Value& data)
{
    Record& r = *static_cast<Record*>(record);
    // At most 32 pictures are taken; the list belongs to the record.
    Read(data["Image"], OwnedList<NET_IMAGE_INFO_EX3>{r.nImageNum, r.pstuImages, 32});
}

// Here a missing "CountInGroup" is 1, and each point of the region keeps its index.
void TakeBanner(void* record, const Value& data)
{
    auto& r = *static_cast<BannerDetectionEventInfo*>(record);
    Read(data["CountInGroup"], Default{r.stuGroup.byCountInGroup, 1});
    Read(data["PictureType"], Signed{r.stuGroup.byPictureType});
    // Clears the points that the common decoder has stored, so that none of them survives among
    // those read next.
    std::fill(std::begin(r.stuDetectRegion), std::end(r.stuDetectRegion), ShortPoint{});
    Read(data["DetectRegion"], List{r.nDetectRegionNum, r.stuDetectRegion});
}

void TakePTS(void* record, const Value& data)  // 0 when it is too large
{
    Read(data["PTS"], Signed{static_cast<DEV_EVENT_TRAFFIC_FLOW_STAT_INFO*>(record)->nPTS});
}

template <class Record>
void TakeCarGroup(void* record, const Value& data)  // a negative one is 0
{
    // A missing "GroupID" leaves the value from the common decoder in place.
    Io::Reader(data["TrafficCar"]).IfPresent("GroupID", static_cast<Record*>(record)->stuGroup.dwGroupID);
}

void TakeAccidentLane(void* record, const Value& data)  // may be negative
{
    Read(data["Lane"], Signed{static_cast<TrafficAccidentEventInfo*>(record)->dwLane});
}

struct Finish  // for members that results send in another form than events
{
    AnalyseResultEventType emType;
    void (*run)(void* record, const Value& data);
};
// A name may occur twice, as "TrafficParking" does: the loop over this table doesn't stop at the
// first match, so both the region and the car group are read again.
constexpr Finish kFinishes[] = {
    {"BannerDetection", &TakeBanner},
    {"SmartKitchenClothesDetection", &TakeImages<DEV_EVENT_SMART_KITCHEN_CLOTHES_DETECTION_INFO>},
    {"FightDetection", &TakeRegion<FightDetectionEventInfo>},
    {"FireDetection", &TakeRegion<FireDetectionEventInfo>},
    {"SmokingDetect", &TakeImages<SmokingDetectEventInfo>},
    {"TrafficFlowStat", &TakePTS},
    {"TrafficOverYellowLine", &TakeRegion<TrafficOverYellowLineEventInfo>},
    {"TrafficRetrograde", &TakeRegion<TrafficRetrogradeEventInfo>},
    {"TrafficParking", &TakeRegion<TrafficParkingEventInfo>},
    {"TrafficOverSpeed", &TakeCarGroup<TrafficOverSpeedEventInfo>},
    {"TrafficUnderSpeed", &TakeCarGroup<TrafficUnderSpeedEventInfo>},
    {"TrafficOverYellowLine", &TakeCarGroup<TrafficOverYellowLineEventInfo>},
    {"TrafficJam", &TakeCarGroup<TrafficJamEventInfo>},
    {"TrafficRetrograde", &TakeCarGroup<TrafficRetrogradeEventInfo>},
    {"TrafficParking", &TakeCarGroup<TrafficParkingEventInfo>},
    {"TrafficAccident", &TakeAccidentLane},
};

// Sets the result's number and returns the row that decodes it. A null row can come with a number
// other than 0, when the name is known but has no record.
const EventRow* FindRow(const std::string& name, const Value& data, uint32_t& type)
{
    type = uint32_t(AnalyseResultEventType::FromName(name));
    if (type == 0) return nullptr;
    if (name == "ElectricFaultDetect") return &kElectricFaultDetect;
    // Lines crossed by persons use another record, so the type changes from 9, its place in the
    // list, to 2000 to tell the caller which struct it gets.
    if (name == "CrossLineDetection" && IsCrossLineWithPersons(data)) {
        type = kCrossLineWithPersons;
        return FindEvent(kCrossLineEx);
    }
    // The name is looked up again as an event, since the result's number means nothing to
    // FindEvent.
    return FindEvent(GetRuleTypeByName(name.c_str()));
}

}  // namespace

AnyRecord DecodeAnalyseResultEvent(const Value& event, uint32_t& type, uint32_t binaryLength)
{
    const Value& data = event["Data"];
    const EventRow* row = FindRow(event["Code"].asString(), data, type);
    uint8_t action = 0;
    // Upper and lower case don't matter, and an unknown action becomes 0.
    Read(event["Action"], Names{action, kEventActions, 0, NoCase});
    AnyRecord made = DecodeEventData(row, data, action, binaryLength);
    for (const Finish& finish : kFinishes) {
        // The finishing steps overwrite members of the finished record, so they come after
        // decoding and are skipped when there is none.
        if (made && uint32_t(finish.emType) == type) finish.run(made.get(), data);
    }
    return made;
}

}  // namespace kt::smartevents
