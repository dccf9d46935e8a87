#include "ktprotocolstack/smartevents/AnalysisResults.h"

#include "Utils/EventNames.h"
#include "ktprotocolstack/smartevents/JunctionEvents.h"
#include "ktprotocolstack/smartevents/LaneEvents.h"
#include "ktprotocolstack/smartevents/ParkingEvents.h"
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

}  // namespace

AnyRecord DecodeResult(int32_t& code, const Value& data, uint8_t action)
{
    if (code == GetRuleTypeByName("CrossLineDetection") && IsCrossLineWithPersons(data)) code = 337;
    AnyRecord made = DecodeEventData(code, data, action);
    if (!made) return made;
    if (code == GetRuleTypeByName("TrafficRetrograde")) KeepGaps<TrafficRetrogradeEventInfo>(made.get(), data);
    if (code == GetRuleTypeByName("TrafficOverYellowLine")) KeepGaps<TrafficOverYellowLineEventInfo>(made.get(), data);
    if (code == GetRuleTypeByName("TrafficParking")) KeepGaps<TrafficParkingEventInfo>(made.get(), data);
    return made;
}

}  // namespace kt::smartevents
