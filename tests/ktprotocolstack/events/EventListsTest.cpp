// Each record of an event goes through its list and comes back.
#include <gtest/gtest.h>

#include "ktprotocolstack/events/DetectionEvents.h"
#include "ktprotocolstack/events/DoorEvents.h"
#include "ktprotocolstack/events/FireEvents.h"
#include "ktprotocolstack/events/InspectionEvents.h"
#include "ktprotocolstack/events/NetworkEvents.h"
#include "ktprotocolstack/events/PeopleEvents.h"
#include "ktprotocolstack/events/PeripheralEvents.h"
#include "ktprotocolstack/events/RoadEvents.h"
#include "ktprotocolstack/events/RobotEvents.h"
#include "ktprotocolstack/events/SecurityEvents.h"
#include "ktprotocolstack/events/SensorEvents.h"
#include "ktprotocolstack/events/SignalEvents.h"
#include "ktprotocolstack/events/SiteEvents.h"
#include "ktprotocolstack/events/StorageEvents.h"
#include "ktprotocolstack/events/SystemEvents.h"
#include "ktprotocolstack/events/TrafficFlowEvents.h"
#include "ktprotocolstack/events/TransitEvents.h"
#include "ktprotocolstack/events/VehicleEvents.h"
#include "ktprotocolstack/events/WifiEvents.h"
#include "tests/Echo.h"

using namespace kt::events;

TEST(EventLists, OfDetection)
{
    Echo::ExpectAll<
        GestureDetectionEventInfo, WaterSpeedDetectionEventInfo, BreedDetectionEventInfo, AnimalDetectionEventInfo,
        RunDetectionEventInfo, AnatomyTempDetectToPhoneEventInfo, AnatomyTempDetectEventInfo,
        FireLineDetectionEventInfo, PhoneCallDetectEventInfo, FloatingObjectDetectionEventInfo,
        WaterLevelDetectionEventInfo, HighTossDetectionEventInfo, PtzDiagnosesEventInfo, NumberStatEventInfo,
        SmokeDetectionEventInfo, PatientDetectionEventInfo, PasteDetectionEventInfo, ShootingScoreRecognitionEventInfo,
        TumbleDetectionEventInfo, ManStandDetectionEventInfo, ManNumDetectionEventInfo, CrossLineDetectionEventInfo,
        CrossRegionDetectionEventInfo, LeftDetectionEventInfo, TakenAwayDetectionEventInfo, FaceDetectionEventInfo,
        VideoAbnormalDetectionEventInfo, VideoMotionEventInfo, SmartMotionHumanEventInfo, SmartMotionVehicleEventInfo,
        MoveDetectionEventInfo, WanderDetectionEventInfo, CrossFenceDetectionEventInfo, ParkingDetectionEventInfo,
        AlarmIPCEventInfo>();
}

TEST(EventLists, OfDoor)
{
    Echo::ExpectAll<
        LockStatusEventInfo, AccessControlCardOperateEventInfo, AccessIdentifyEventInfo,
        MaliciousAccessControlEventInfo, UserIDRegisterEventInfo, ReverseLockEventInfo, UserIDDeleteEventInfo,
        DoorBellEventInfo, WireLessDevFactoryResetEventInfo, WireLessDevLowPowerEventInfo,
        AccessControlBlacklistEventInfo, ZRNConflictEventInfo, VTStateUpdateEventInfo, CallNoAnsweredEventInfo,
        VideoTalkPathEventInfo, FaceVerificationAccessSnapEventInfo, CabinetEventInfo, TelephoneCheckEventInfo,
        AccessControlEventInfo, BreakInEventInfo, RepeatEnterEventInfo, DuressEventInfo, DoorStatusEventInfo,
        AccessSnapEventInfo, FingerprintEventInfo, InviteEventInfo, HangupEventInfo, ZRMCallingStateEventInfo,
        RequestAppointmentInfoEventInfo, GuardDetectEventInfo, GuardInfoUpdateEventInfo>();
}

TEST(EventLists, OfFire)
{
    Echo::ExpectAll<HYFireDetectionEventInfo, HYSmogDetectionEventInfo, OutFirePassageDetectionEventInfo,
                    ManLeavingDetectionEventInfo, FireControlOfflineFaultEventInfo, FireControlSensorFaultEventInfo,
                    FireControlDismantleFaultEventInfo>();
}

TEST(EventLists, OfInspection)
{
    Echo::ExpectAll<XRayMachineShellOpenEventInfo, XRaySourceAbnormityEventInfo, ASGAlarmEventInfo,
                    ASGBreakDownEventInfo, ASGIntrudedEventInfo, SmartHomeGetAuthorizedEventInfo,
                    DrugExplosiveDetectionEventInfo, LiquidDetectionEventInfo>();
}

TEST(EventLists, OfNetwork)
{
    Echo::ExpectAll<NetAbortEventInfo, NetMonitorAbortEventInfo, IPConflictEventInfo, MacConflictEventInfo,
                    LoginFailureEventInfo, VideoStaticEventInfo, AudioAbnormalDetectionEventInfo,
                    AudioMutationEventInfo>();
}

TEST(EventLists, OfPeople)
{
    Echo::ExpectAll<DistanceDetectionEventInfo, StayDetectionEventInfo, AbnPostDetectionEventInfo,
                    CrowdDetectionEventInfo, FaceRecognitionEventInfo, WorkSuitFeatureAbstractEventInfo,
                    FaceFeatureAbstractEventInfo>();
}

TEST(EventLists, OfPeripheral)
{
    Echo::ExpectAll<AbnormalRestartEventInfo, LeFunctionStatusSyncEventInfo, ChannelCapsChangeEventInfo,
                    DevBoardHotPlugEventInfo, DeviceAbnormalEventInfo, RegulatorAbnormalEventInfo, KtopCustomEventInfo,
                    PtzAbnormalEventInfo, AppCmdStateEventInfo, SolarcellSystemInfoEventInfo,
                    SleepControlStatusEventInfo, ScreenSaverEventInfo, ASGSelfCheckEventInfo, RefrigeShutDownEventInfo,
                    Aroud4GProbeSearchEventInfo, IMSICheckEventInfo, CoaxialAlarmLocalEventInfo,
                    CoaxialHighTemperatureAlarmEventInfo, HumidityAlarmEventInfo, RainFallMsgEventInfo,
                    TemperatureAlarmEventInfo, FanSpeedAlarmEventInfo, HeatImagingTemperInfo, Oil4GFlowRateEventInfo,
                    BatteryLowPowerEventInfo, GyroAbnormalAttitudeEventInfo>();
}

TEST(EventLists, OfRoad)
{
    Echo::ExpectAll<
        CongestionDetectionEventInfo, VehicleLimitDetectionEventInfo, TrafficParkingTimeoutEventInfo,
        TrafficLinkageAlarmEventInfo, TrafficRXWNQueueEventInfo, TrafficVehicleInOutEventInfo,
        TrafficLightStateEventInfo, TrafficLightFaultEventInfo, ParkingLockStateEventInfo,
        RegionParkingTimeoutEventInfo, RegionParkingNoEntryRecordEventInfo, ParkingLotStatusDetectionEventInfo,
        CityMotorParkingEventInfo, VehicleDetentionEventInfo, TrafficOverSpeedEventInfo, TrafficUnderSpeedEventInfo,
        TrafficPedestrainEventInfo, TrafficParkingEventInfo, RetrogradeDetectionEventInfo, TailDetectionEventInfo,
        RadarHighSpeedEventInfo, TrafficStrobeStateEventInfo, FlashLightFaultEventInfo, TrafficVehiclePositionEventInfo,
        RadarConnectStateEventInfo, TrafficPictureAnalyseEventInfo, TrafficFlowInfoEventInfo, PLMRInfoEventInfo,
        PLMRAlarmEventInfo, ParkingCardEventInfo, EntranceCarStatInfoEventInfo, ParkingOverloadEventInfo>();
}

TEST(EventLists, OfRobot)
{
    Echo::ExpectAll<
        RobotCameraAbnormalEventInfo, RobotInElevatorEventInfo, CorrectLocationEventInfo, RobotEmergencyStopExEventInfo,
        RobotCollisionEventInfo, RobotFallenDownEventInfo, RobotUnrecognized2DCodeEventInfo, RobotRoadBlockedEventInfo,
        RobotFaultEventInfo, RobotOverloadEventInfo, RobotLoadTimeoutEventInfo, RobotEmergencyStopEventInfo,
        RobotPathPlanFailedEventInfo, RobotDerailmentEventInfo, RobotPreventFallingEventInfo,
        RobotLocationExceptionEventInfo, RobotMapUpdateEventInfo, RobotManualInterventionEventInfo,
        RobotLocalMapUploadEventInfo, RobotShelfErrorEventInfo, RobotSensorErrorEventInfo, RobotUpgraderFailEventInfo,
        RobotChargingErrorEventInfo, RobotStationChargingErrorEventInfo, RobotErrorReportEventInfo,
        RobotDoorControlRequestEventInfo, FailedToControlChargingRoomDoorEventInfo, Robot2DCodeAbnormalEventInfo,
        RobotSecurityDogInvalidEventInfo, RobotLockAreaBlockedEventInfo, RobotRequestCancleTaskEventInfo,
        RobotShutdownEventInfo, RobotLaserHeadDirtyEventInfo>();
}

TEST(EventLists, OfSecurity)
{
    Echo::ExpectAll<RemoteApprovalEventInfo, DynamicPwdLockForInitEventInfo, DynamicPwdLockUploadRandomCodeEventInfo,
                    DynamicPwdLockCloseEventInfo, SyncUserInfoEventInfo, HospitalTalkControlEventInfo,
                    BlueToothEventInfo, SafetyAbnormalEventInfo, EASAntiTheftEventInfo>();
}

TEST(EventLists, OfSensor)
{
    Echo::ExpectAll<
        FireWarningInfo, POSManageEventInfo, RemoteControlStatusEventInfo, SoundAlarmEventInfo, FlowMeterInfoEventInfo,
        RFIDInfoEventInfo, BetweenRulesTemperDiffAlarmEventInfo, HotSpotWarningEventInfo, ColdSpotWarningEventInfo,
        FireWarningInfoEventInfo, FaceOverHeatingEventInfo, SensorAbnormalEventInfo, PollingAlarmEventInfo,
        PowerSwitcherAlarmEventInfo, LabelInfoAlarmEventInfo, ProfileAlarmTransmitEventInfo, AlarmClearEventInfo,
        ModuleLostEventInfo, BatteryPowerEventInfo, NoGSMFieldEventInfo, AlarmBoxAlarmEventInfo,
        WireLessDevBatteryLossEventInfo, AlarmNetEventInfo, PicUploadAlarmEventInfo, UserPassConfirmEventInfo,
        SIAEventInfo, APConnectEventInfo, DGSErrorReportEventInfo, ResidentAlarmEventInfo>();
}

TEST(EventLists, OfSignal)
{
    Echo::ExpectAll<RtscPhaseRuningEventInfo, RtscLampRuningEventInfo, RtscRunningInfoEventInfo,
                    RtscRunningInfoExEventInfo, RtscTrafficInfoEventInfo>();
}

TEST(EventLists, OfSite)
{
    Echo::ExpectAll<WaterQualityDetectionEventInfo, SorvikAlarmEventInfo, AIPickUpWorkStateEventInfo,
                    IntelliTypeChangeEventInfo, HumanAnimalCoexistenceEventInfo, MiniIndoorRadarAlarmEventInfo,
                    GasTankDetectionEventInfo, IntelliTrackEventInfo, SensitiveWordsEventInfo, SmokingDetectEventInfo,
                    SiteOverTimeAlarmEventInfo, SmartSoundDetectEventInfo, ReqWorkTimeCalcEventInfo,
                    DoorStateDetectionEventInfo, TrappedInLiftDetectionEventInfo, SCADADevAlarmEventInfo,
                    ElevatorWorkInfoEventInfo, REIDClusterStateEventInfo, DravoUserInformationEventInfo,
                    DravoServiceAlarmEventInfo, FinaceSchemeEventInfo, ReqRecordEventInfo, ReqSnapEventInfo,
                    MotionRecordAlarmEventInfo>();
}

TEST(EventLists, OfStorage)
{
    Echo::ExpectAll<
        HDDTemperatureAlarmEventInfo, HDDHealthAlarmEventInfo, DiskHealthFailureEventInfo, NASServerStateEventInfo,
        VolumeGroupFaultEventInfo, StorageHealthAbnormalEventInfo, StorageFormatEventInfo,
        StorageWorkDirectorySwitchEventInfo, NASFileStatusEventInfo, NASFileRemoveStatusEventInfo,
        NASApkInstallStatusEventInfo, FileCompressStatusEventInfo, DownloadRemoteFileEventInfo,
        RecordBackupFailureEventInfo, ChannelRecShortageAlarmEventInfo, EmergencyFileUploadEventInfo,
        EmergencyFileUploadCancelEventInfo, NewFileEventInfo, RecordLossEventInfo, UploadPicEventInfo,
        AlarmRaidEventInfo, RecordEventInfo, OfflineLogSyncEventInfo, UpgradeEventInfo, LatestShutDownEventInfo,
        CGIRecordEventInfo, BitRatesOverLimitEventInfo, BufDropFrameEventInfo, DoubleDevVersionAbnormalEventInfo,
        DCSSwtichEventInfo, AutoInspectionEventInfo, AIOAppConfigEventInfo, MCSGeneralCapacityLowEventInfo,
        StorageLowSpaceEventInfo, StorageFailureEventInfo, StorageNotExistEventInfo, HotPlugEventInfo,
        DiskMixModeAlarmEventInfo, ISCSIStatusEventInfo, SnapUploadEventInfo, CourseRecordUploadEventInfo>();
}

TEST(EventLists, OfSystem)
{
    Echo::ExpectAll<MemoryOverLoadEventInfo, CPUOverLoadEventInfo, LossFrameAlarmEventInfo,
                    IntelliModuleHighTempEventInfo, IntelliModuleOfflineEventInfo, SSDHealthFailureEventInfo,
                    AbnormalloginEventInfo, ArmingFailureEventInfo, UserModifiedEventInfo, ManualTestEventInfo,
                    DeviceModifiedEventInfo, ARCOfflineEventInfo, WifiFailureEventInfo, OverTemperatureAlarmEventInfo,
                    StorageOverloadEventInfo, ZoneModeChangeEventInfo, PhoneCallingEventInfo, DiskNumberChangeEventInfo,
                    SpecialFileDelayUploadEventInfo, ScreenDisplayAlarmEventInfo, AlarmServiceStartEventInfo>();
}

TEST(EventLists, OfTrafficFlow)
{
    Echo::ExpectAll<TrafficFlowQueueInfoEventInfo, TrafficFlowJunctionEventInfo, TrafficFlowVehicleStopEventInfo,
                    TrafficFlowStatExEventInfo, TrafficFlowStatEventInfo, TrafficXinKongEventInfo,
                    RadarRegionDetectionEventInfo, RadarLineDetectionEventInfo>();
}

TEST(EventLists, OfTransit)
{
    Echo::ExpectAll<SubWayDoorStateEventInfo, SubWayPECESwitchEventInfo, SubWayFireAlarmEventInfo,
                    SubWayEmerHandleEventInfo, SubWayCabCoverEventInfo, SubWayPECUCallEventInfo, AlarmBoxEventInfo,
                    TicketStatisticEventInfo, MissionConfirmEventInfo, DeviceMsgNotifyEventInfo,
                    TresvikVehicleProhibitedEventInfo>();
}

TEST(EventLists, OfVehicle)
{
    Echo::ExpectAll<
        VehicleOilLevelEventInfo, VehicleLoadEventInfo, VehicleStateEventInfo, BlindAlarmEventInfo,
        EngineFailureStatusEventInfo, VehicleMaintainceEventInfo, LowSpeedEventInfo, VehiclePeripheralAlarmEventInfo,
        OverLoadEventInfo, TimeToPowerOffEventInfo, PreventFreeRideEventInfo, TicketInfoReportEventInfo,
        AlarmZodGPSEventInfo, LawEnforcementInfoEventInfo, VehicleInOutEventInfo, TiredPhysiologicalEventInfo,
        FaceInfoCollectEventInfo, Oil4GOverFlowEventInfo, TirePressureAlarmEventInfo, BatteryTemperatureEventInfo,
        GpsNotAlignedEventInfo, VideoBlindEventInfo, VideoLossEventInfo, PassengerCardCheckEventInfo,
        PoliceCheckEventInfo, PoliceRecordProgressEventInfo, PolicePluginEventInfo, GPSStatusEventInfo,
        RemoteDeviceGPSEventInfo, VehicleTurnoverEventInfo, VehicleConfirmInfoEventInfo, VehicleLargeAngleEventInfo,
        RegisterOffEventInfo, AlarmFallingEventInfo, BusSharpTurnEventInfo, BusScramEventInfo, VehicleACCEventInfo,
        VehicleStandingOverTimeEventInfo, SOSAlertEventInfo, EmergencyEventInfo>();
}

TEST(EventLists, OfWifi)
{
    Echo::ExpectAll<AroudWifiSearchEventInfo, AroudWifiVirtualInfoEventInfo>();
}
