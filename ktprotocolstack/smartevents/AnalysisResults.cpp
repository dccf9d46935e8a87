#include "ktprotocolstack/smartevents/AnalysisResults.h"

#include "Utils/EventNames.h"
#include "ktprotocolstack/smartevents/BehaviourEvents.h"
#include "ktprotocolstack/smartevents/FireEvents.h"
#include "ktprotocolstack/smartevents/JunctionEvents.h"
#include "ktprotocolstack/smartevents/LaneEvents.h"
#include "ktprotocolstack/smartevents/ParkingEvents.h"
#include "ktprotocolstack/smartevents/PeopleEvents.h"
#include "ktprotocolstack/smartevents/RuleEvents.h"

namespace kt::smartevents {
namespace {

// Events close the gaps that bad points leave in a region, results keep them.
template <class Record>
void KeepGaps(void* record, const Value& data)
{
    Record& r = *static_cast<Record*>(record);
    std::fill(std::begin(r.stuDetectRegion), std::end(r.stuDetectRegion), ShortPoint{});
    Read(data["DetectRegion"], Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
}

// There is no notification around a result to tell of its pictures.
void TakeImages(void* record, const Value& data)
{
    auto& r = *static_cast<SmokingDetectEventInfo*>(record);
    Read(data["Image"], List{r.nImageNum, r.stuImages});
}

// What results have in another way than events.
struct Difference
{
    const char* event;
    void (*take)(void* record, const Value& data);
};
constexpr Difference kDifferences[] = {
    {"TrafficRetrograde", &KeepGaps<TrafficRetrogradeEventInfo>},
    {"TrafficOverYellowLine", &KeepGaps<TrafficOverYellowLineEventInfo>},
    {"TrafficParking", &KeepGaps<TrafficParkingEventInfo>},
    {"FightDetection", &KeepGaps<FightDetectionEventInfo>},
    {"FireDetection", &KeepGaps<FireDetectionEventInfo>},
    {"SmokingDetect", &TakeImages},
};

}  // namespace

AnyRecord DecodeResult(int32_t& code, const Value& data, uint8_t action)
{
    if (code == GetRuleTypeByName("CrossLineDetection") && IsCrossLineWithPersons(data)) code = 337;
    AnyRecord made = DecodeEventData(code, data, action);
    if (!made) return made;
    for (const Difference& difference : kDifferences)
        if (code == GetRuleTypeByName(difference.event)) difference.take(made.get(), data);
    return made;
}

}  // namespace kt::smartevents
