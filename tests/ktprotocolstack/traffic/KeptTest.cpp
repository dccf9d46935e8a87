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

TEST(Kept, Records)
{
    ExpectKept({
        Kept<RtscGlobalParameter>(),
        Kept<RtscGlobalMode>(),
        Kept<SecurityGateAcoustoOpticAlarmConfig>({{"AlarmRegion", "open: is not told, and -1 is sent"},
                                                   {"BellMode", "open: is not told, and -1 is sent"},
                                                   {"DoorRegion", "open: is not told, and -1 is sent"}}),
        Kept<SecurityGateSensitivityConfig>({{"ExcludeSmallMetal", "open: is not told, and -1 is sent"},
                                             {"RateType", "open: is not told, and -1 is sent"},
                                             {"Scence", "open: is not told, and -1 is sent"}}),
        Kept<SecurityGateSystemConfig>({{"CountType", "open: is not told, and -1 is sent"},
                                        {"DetectType", "open: is not told, and -1 is sent"},
                                        {"DigitalFilterType", "open: is not told, and -1 is sent"},
                                        {"InfraredMode", "open: is not told, and -1 is sent"}}),
        Kept<ThingsGetConfigResult>({{"Properties", "open: 'two' is gone"}}),
        Kept<TrafficLightCameraInfo>(
            {{"Password", "open: the record holds 40 characters and sends 'Otherxxxxxxxxxxxxxxxxxxxxxxxxxx'"}}),
        Kept<TrafficLightCameraCfgInfo>(
            {{"CameraInfo.Password",
              "open: the record holds 40 characters and sends 'Otherxxxxxxxxxxxxxxxxxxxxxxxxxx'"}}),
        Kept<TrafficLightChannelInfo>(),
        Kept<TrafficLightChannelCfgInfo>(),
        Kept<TrafficLightDetectModeInfo>(),
        Kept<ParkSpaceLightGroup>(),
        Kept<XRayUnpackingPackageInfo>({{"MainViewInside.Grade", "open: 0 becomes 4294967295"},
                                        {"SlaveViewInside.Grade", "open: 1 becomes 4294967295"}}),
        Kept<VehicleRegisterInfo>(),
        Kept<VehicleRegisterGroupIdParam>(),
        Kept<XRayGroupEventHandler>(),
        Kept<XRayDetectObject>(),
        Kept<XRayObjectGroup>(
            {{"GroupColor", "open: is not told, and -1 is sent"}, {"GroupGrade", "open: is not told, and -1 is sent"}}),
        Kept<XRayDetectLevelCfg>({{"DefaultReferenceLevel", "open: is not told, and -1 is sent"},
                                  {"Level", "open: is not told, and -1 is sent"},
                                  {"ObjectGroups.GroupColor", "open: is not told, and -1 is sent"},
                                  {"ObjectGroups.GroupGrade", "open: is not told, and -1 is sent"},
                                  {"SlaveViewObjectGroups.GroupColor", "open: is not told, and -1 is sent"},
                                  {"SlaveViewObjectGroups.GroupGrade", "open: is not told, and -1 is sent"}}),
        Kept<XRayMultiLevelDetectCfgInfo>(
            {{"MultiLevelConfig", "open: 'two' is gone"}, {"CurrentLevel", "open: is not told, and -1 is sent"}}),
    });
}

}  // namespace
