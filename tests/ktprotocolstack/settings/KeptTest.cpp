#include "ktprotocolstack/settings/AlarmServers.h"
#include "ktprotocolstack/settings/Calibration.h"
#include "ktprotocolstack/settings/CaseBackup.h"
#include "ktprotocolstack/settings/ChannelGroups.h"
#include "ktprotocolstack/settings/CourseSchedule.h"
#include "ktprotocolstack/settings/DeviceState.h"
#include "ktprotocolstack/settings/Display.h"
#include "ktprotocolstack/settings/Evidence.h"
#include "ktprotocolstack/settings/Intercom.h"
#include "ktprotocolstack/settings/PirDetect.h"
#include "ktprotocolstack/settings/Ptz.h"
#include "ktprotocolstack/settings/Snapshots.h"
#include "ktprotocolstack/settings/Vehicles.h"
#include "ktprotocolstack/settings/ZrnRemoteIpcInfo.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::settings;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<CFG_EVENT_LINK_INFO>(),
        Kept<CFG_SERVER_INFO>(),
        Kept<CFG_SERVER_LIST_INFO>(),
        Kept<CFG_PERIODIC_REPORT_INFO>(),
        Kept<CFG_CODE_LIST_INFO>(),
        Kept<CFG_TRUST_LIST_INFO>(),
        Kept<CFG_SERVER_ACCESS_INFO>(),
        Kept<SerialPortInfo>({}, R"({"CurrentMode":"software","Attribute":[14400,8,"None","1"]})"),
        Kept<InstallPosition>(),
        Kept<ThermoSnapOption>(),
        Kept<CalibrationTable>(),
        Kept<CaseBackupParam>(),
        Kept<CFG_COMBINATION_ITEM>(),
        Kept<CFG_COMBINATION_INFO>(),
        Kept<CFG_PITCH_INFO>(),
        Kept<CFG_MOSAIC_REGION_INFO>(),
        Kept<CFG_PTZ_AUTO_TRACK_INFO>(),
        Kept<CFG_LANE_GROUP_INFO>(),
        Kept<CFG_LANE_GROUPS_INFO>(),
        Kept<CourseInfo>(),
        Kept<KeyValidity>(),
        Kept<ActionCode>(),
        Kept<OsdBlendInfo>(),
        Kept<TargetDisplayInfo>(),
        Kept<ChannelModeInfo>(),
        Kept<TextList>(),
        Kept<CallForwardInfo>(),
        Kept<IntercomSettingInfo>(),
        Kept<CFG_PIR_DETECT_WINDOW>(),
        Kept<CFG_LIGHTING_LINK_INFO>(),
        Kept<CFG_PIR_DETECT_INFO>(),
        Kept<PtzFunctionInfo>(),
        Kept<PrivacyShapeList>(),
        Kept<LevelSettingInfo>(),
        Kept<SnapUploadInfo>(),
        Kept<PresetSnapRuleList>(),
        Kept<SpeedMeasureLimit>(),
        Kept<IdlingThreshold>(),
        Kept<AccelerationThresholdInfo>(),
        Kept<RadarSpeedConfig>(),
        Kept<PlateNumberText>(),
        Kept<CFG_ZRN_REMOTE_IPC_ENTRY>(),
        Kept<CFG_ZRN_IPC_ACCESS_INFO>(),
    });
}

}  // namespace
