#include "ktprotocolstack/smartevents/PowerSiteEvents.h"

namespace kt::smartevents {

static constexpr EventRow kRows[] = {
    PlainEventOf<DEV_EVENT_ELECTRIC_GLOVE_DETECTION_INFO>("ElectricGloveDetection"),
    PlainEventOf<DEV_EVENT_ELECTRIC_LADDER_DETECTION_INFO>("ElectricLadderDetection"),
    PlainEventOf<DEV_EVENT_ELECTRIC_CURTAIN_DETECTION_INFO>("ElectricCurtainDetection"),
    PlainEventOf<DEV_EVENT_ELECTRIC_FENCE_DETECTION_INFO>("ElectricFenceDetection"),
    PlainEventOf<DEV_EVENT_ELECTRIC_SIGNBOARD_DETECTION_INFO>("ElectricSignboardDetection"),
    PlainEventOf<DEV_EVENT_ELECTRIC_BELT_DETECTION_INFO>("ElectricBeltDetection"),
};
const std::span<const EventRow> kPowerSiteEvents = kRows;

}  // namespace kt::smartevents
