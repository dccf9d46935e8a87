/*
 * Lists the gate, traffic light, register, X-ray and rule records that are run through the shared
 * check for kept content. Most entries need only their type; a record that depends on outside
 * memory or on sample data brings its own helper or text.
 */
#include "ktprotocolstack/traffic/RtscTask.h"
#include "ktprotocolstack/traffic/SecurityGateAcoustoOpticAlarm.h"
#include "ktprotocolstack/traffic/SecurityGateSenvitityManager.h"
#include "ktprotocolstack/traffic/SecurityGateSystemManager.h"
#include "ktprotocolstack/traffic/Things.h"
#include "ktprotocolstack/traffic/TrafficLightDetect.h"
#include "ktprotocolstack/traffic/TrafficParking.h"
#include "ktprotocolstack/traffic/UnpackingManager.h"
#include "ktprotocolstack/traffic/VehicleRegisterDB.h"
#include "ktprotocolstack/traffic/XRayMultiLevelDetectConfig.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::traffic;

namespace {

void SetXRayLevels(CGetXRayMultiLevelDetectCfg& get, CSetXRayMultiLevelDetectCfg& set, const FullAnswer& answer)
{
    // The output points into this array and is then copied to the input, so the array has to
    // outlive the function. As a local it would be gone before the caller looks at the request.
    static const auto levels = std::make_unique<XRayDetectLevelCfg[]>(2);
    get.out.levels = levels.get();
    // The level count is set before the answer is read, to tell how many slots were lent.
    get.out.levelCount = 2;
    answer(get);
    set.in = get.out;
}

TEST(Kept, Records)
{
    ExpectKept({
        Kept<RtscGlobalParameter>(),
        Kept<RtscGlobalMode>(),
        Kept<SecurityGateAcoustoOpticAlarmConfig>(),
        Kept<SecurityGateSensitivityConfig>(),
        Kept<SecurityGateSystemConfig>(),
        Kept<ThingsGetConfigResult>({}, R"({"Properties":[{"a":1},{"b":true},{"c":"text"},{"d":[1,2]}]})"),
        Kept<TrafficLightCameraInfo>(),
        Kept<TrafficLightCameraCfgInfo>(),
        Kept<TrafficLightChannelInfo>(),
        Kept<TrafficLightChannelCfgInfo>(),
        Kept<TrafficLightDetectModeInfo>(),
        Kept<ParkSpaceLightGroup>(),
        Kept<XRayUnpackingPackageInfo>(),
        Kept<VehicleRegisterInfo>(),
        Kept<VehicleRegisterGroupIdParam>(),
        Kept<XRayGroupEventHandler>(),
        Kept<XRayDetectObject>(),
        Kept<XRayObjectGroup>(),
        Kept<XRayDetectLevelCfg>(),
        KeptBy(&SetXRayLevels),
    });
}

}  // namespace
