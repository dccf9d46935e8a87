#include "ktprotocolstack/smartevents/AnalysisResults.h"

#include "Utils/EventNames.h"
#include "ktprotocolstack/smartevents/AnimalEvents.h"
#include "ktprotocolstack/smartevents/BehaviourEvents.h"
#include "ktprotocolstack/smartevents/ConflictEvents.h"
#include "ktprotocolstack/smartevents/DialEvents.h"
#include "ktprotocolstack/smartevents/FireEvents.h"
#include "ktprotocolstack/smartevents/GoodsEvents.h"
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

// Events have the pictures of their notification, results their own.
template <class Record>
void TakeImages(void* record, const Value& data)
{
    Record& r = *static_cast<Record*>(record);
    Read(data["Image"], OwnedList<NET_IMAGE_INFO_EX3>{r.nImageNum, r.pstuImages, 32});
}

// A banner's pictures count from 1, and each point of its region has its place.
void TakeBanner(void* record, const Value& data)
{
    auto& r = *static_cast<BannerDetectionEventInfo*>(record);
    Read(data["CountInGroup"], Default{r.stuGroup.byCountInGroup, 1});
    Read(data["PictureType"], Signed{r.stuGroup.byPictureType});
    std::fill(std::begin(r.stuDetectRegion), std::end(r.stuDetectRegion), ShortPoint{});
    Read(data["DetectRegion"], List{r.nDetectRegionNum, r.stuDetectRegion});
}

void TakePTS(void* record, const Value& data)  // 0 when it is too large
{
    Read(data["PTS"], Signed{static_cast<DEV_EVENT_TRAFFIC_FLOW_STAT_INFO*>(record)->nPTS});
}

struct ResultType
{
    const char* szName;
    void (*finish)(void* record, const Value& data) = nullptr;  // for what they say otherwise than events
};
constexpr ResultType kResultTypes[] = {
    // clang-format off
    {""},
    {"All"},
    {"FaceDetection"},
    {"FaceRecognition"},
    {"TrafficJunction"},
    {"HumanTrait"},
    {"XRayDetection"},
    {"WorkClothesDetection"},
    {"WorkStatDetection"},
    {"CrossLineDetection"},
    {"CrossRegionDetection"},
    {"FeatureAbstract"},
    {"ElectricGloveDetection"},
    {"ElectricLadderDetection"},
    {"ElectricCurtainDetection"},
    {"ElectricFenceDetection"},
    {"ElectricSignboardDetection"},
    {"ElectricBeltDetection"},
    {"BannerDetection", &TakeBanner},
    {"SmartKitchenClothesDetection", &TakeImages<DEV_EVENT_SMART_KITCHEN_CLOTHES_DETECTION_INFO>},
    {"WaterStageMonitor"},
    {"FloatingObjectDetection"},
    {"RioterDetection"},
    {"LeftDetection"},
    {"ParkingDetection"},
    {"WanderDetection"},
    {"VideoAbnormalDetection"},
    {"MoveDetection"},
    {"VideoNormalDetection"},
    {"ConveyorBeltBulk"},
    {"ConveyorBeltNonLoad"},
    {"ConveyorBeltRunOff"},
    {"ConveyorBlockDetection"},
    {"NumberStat"},
    {"FightDetection", &KeepGaps<FightDetectionEventInfo>},
    {"SmokeDetection"},
    {"FireDetection", &KeepGaps<FireDetectionEventInfo>},
    {"PhoneCallDetect"},
    {"SmokingDetect", &TakeImages<SmokingDetectEventInfo>},
    {"TumbleDetection"},
    {"WaterLevelDetection"},
    {"ClimbDetection"},
    {"ManNumDetection"},
    {"DialRecognition"},
    {"ElectricFaultDetect"},
    {"TrafficRoadBlock"},
    {"TrafficRoadConstruction"},
    {"TrafficFlowStat", &TakePTS},
    {"TrafficOverSpeed"},
    {"TrafficUnderSpeed"},
    {"TrafficOverYellowLine", &KeepGaps<TrafficOverYellowLineEventInfo>},
    {"TrafficCrossLane"},
    {"TrafficJam"},
    {"TrafficPedestrain"},
    {"TrafficThrow"},
    {"TrafficRetrograde", &KeepGaps<TrafficRetrogradeEventInfo>},
    {"TrafficAccident"},
    {"TrafficBacking"},
    {"FogDetection"},
    {"CrossRegionDetection"},
    {"TrafficParking", &KeepGaps<TrafficParkingEventInfo>},
    {"FinanceCashTransaction"},
    {"LeaveDetection"},
    {"LadleNoDetection"},
    {"StayDetection"},
    {"NearObjectDetect"},
    {"CraneLoadStayDetection"},
    {"PicCompareDetection"},
    {"ConveyorArticleType"},
    {"ConveyorBeltStatus"},
    {"SignalLightOffDetection"},
    {"SingleColorLightAlwaysOnDetection"},
    {"SignalLightOnDetection"},
    {"SignalLightNotBrightEnoughDetection"},
    {"SignalLightBlockingDetection"},
    {"SignalLightFlashYellowDetection"},
    {"LEDScreenNotLightUpDetection"},
    {"ObjectPlacementDetection"},
    {"OpenIntelli"},
    {"FireExtinguisherDetection"},
    // clang-format on
};

const EventRow* FindRow(const std::string& name, const Value& data, uint32_t& type)
{
    const auto found = std::ranges::find(kResultTypes, name, &ResultType::szName);
    type = found == std::end(kResultTypes) ? 0 : uint32_t(found - kResultTypes);
    if (type == 0) return nullptr;
    if (name == kElectricFaultDetect.szName) return &kElectricFaultDetect;
    if (name == "CrossLineDetection" && IsCrossLineWithPersons(data)) {
        type = kCrossLineWithPersons;
        return FindEvent(kCrossLineEx);
    }
    return FindEvent(GetRuleTypeByName(name.c_str()));
}

}  // namespace

AnyRecord DecodeResult(const Value& event, uint32_t& type, uint32_t binaryLength)
{
    const Value& data = event["Data"];
    const EventRow* row = FindRow(event["Code"].asString(), data, type);
    uint8_t action = 0;
    Read(event["Action"], Names{action, kEventActions, 0, NoCase});
    AnyRecord made = DecodeEventData(row, data, action, binaryLength);
    if (made && type < std::size(kResultTypes) && kResultTypes[type].finish)
        kResultTypes[type].finish(made.get(), data);
    return made;
}

}  // namespace kt::smartevents
