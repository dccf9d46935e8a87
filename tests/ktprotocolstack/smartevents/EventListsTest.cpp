/*
 * Checks the event records by type and by table, without decoding a sample packet. The record
 * types go to Echo as template arguments, to be written and read back. The other tests walk the
 * rows behind AllEvents() and hold them against FindEvent, the names in EventNameTables, the
 * memory allowance of the JSON reader and GetEventInfoSize. The tests share no changing state and
 * may run in any order. A new event touches both halves: its record type belongs in a list here,
 * its row in a span that AllEvents() returns.
 */
#include <span>

#include "Utils/EventNames.h"
#include "ktprotocolstack/smartevents/AccessEvents.h"
#include "ktprotocolstack/smartevents/BehaviourEvents.h"
#include "ktprotocolstack/smartevents/CrowdEvents.h"
#include "ktprotocolstack/smartevents/DeviceEvents.h"
#include "ktprotocolstack/smartevents/DriverEvents.h"
#include "ktprotocolstack/smartevents/FaceEvents.h"
#include "ktprotocolstack/smartevents/FeatureEvents.h"
#include "ktprotocolstack/smartevents/FireEvents.h"
#include "ktprotocolstack/smartevents/GateEvents.h"
#include "ktprotocolstack/smartevents/GoodsEvents.h"
#include "ktprotocolstack/smartevents/JunctionEvents.h"
#include "ktprotocolstack/smartevents/LaneEvents.h"
#include "ktprotocolstack/smartevents/ParkingEvents.h"
#include "ktprotocolstack/smartevents/PeopleEvents.h"
#include "ktprotocolstack/smartevents/RegionEvents.h"
#include "ktprotocolstack/smartevents/SensorEvents.h"
#include "ktprotocolstack/smartevents/TurnEvents.h"
#include "ktprotocolstack/smartevents/VideoEvents.h"
#include "tests/Echo.h"

namespace kt::smartevents {
namespace {

// The types are written out by hand, since template arguments cannot be drawn from the rows at run
// time. A new record type is therefore checked here once somebody adds it to one of the lists.
TEST(SmartEventLists, ReadWhatTheyWrite)
{
    // Parts of records stand beside whole records: EventCommInfo is the stuCommInfo of the events,
    // and NET_IMAGE_INFO_EX3 is the element of their picture arrays. Naming them checks a shared
    // part on its own as well. FaceRecognitionEventInfoV1 is the compact record that code 279
    // gives after SetEventRecordVariant({279, 1}).
    Echo::ExpectAll<NET_IMAGE_INFO_EX3, RelatedVideo, PictureEncryptInfo, EventCommInfo, BreedAnimalObject, BoatObject,
                    LinkInfo, FrontBackPlateInfo, FaceRecognitionEventInfoV1>();
    Echo::ExpectAll<AccessPicture, WorkerInfo, ManTemperatureInfo, TestReport, AntigenTest, AccessControlEventInfo,
                    CitizenIDCardEventInfo, ComparedPicture, ComparedPictureEx, CardNoArrayInfo, FingerprintInfo,
                    CitizenPictureCompareEventInfo>();
    Echo::ExpectAll<PasteDetectionEventInfo, StayDetectionEventInfo, PreservationEventInfo, TailDetectionEventInfo,
                    FightDetectionEventInfo, ElectroSparkDetectionEventInfo, ObjectDetectionEventInfo,
                    GetOutBedDetectionEventInfo>();
    Echo::ExpectAll<FlowStatEventInfo, NumberStatEventInfo, Crowd, CrowdRegion, CrowdRect, CrowdDetectionEventInfo,
                    QueueStayDetectionEventInfo, QueuedPerson, QueueNumDetectionEventInfo,
                    GenerateGraphDetectionEventInfo, SmartMotionHumanEventInfo, SmartMotionVehicleEventInfo,
                    DistanceDetectionEventInfo, ElevatorAbnormalEventInfo>();
    Echo::ExpectAll<VideoMotionEventInfo, BlindImage, VideoBlindEventInfo, VehicleACCEventInfo,
                    VehicleTurnoverEventInfo, DoorStatusEventInfo, BoxDoor, DoorStatusForBoxEventInfo,
                    IRCUTModeSwitchEventInfo, VideoNormalDetectionEventInfo, RemoteApprovalEventInfo,
                    TimeChangeForTwSDKEventInfo, PatientImage, HospitalTalkControlEventInfo, PosItem,
                    POSExchangeEventInfo>();
    Echo::ExpectAll<NotClearCarEventInfo, TiredPhysiologicalEventInfo, TrafficDriverLowerHeadEventInfo,
                    BusSharpTurnEventInfo, HighSpeedEventInfo, ForwardCollisionWarnningEventInfo, LaneDeparture,
                    LaneDepartureWarnningEventInfo, VehicleDistanceNearEventInfo, TrafficDriverAbnormalEventInfo,
                    TrafficDriverChangeEventInfo, DriveAssistantAlarmEventInfo, DriverMismatchCertificateEventInfo,
                    DriverMismatchVehicleEventInfo, CertificateMismatchVehicleEventInfo, PositionSnapEventInfo,
                    SchoolBusSwipeCardEventInfo, PassengerFlowAlarmEventInfo>();
    Echo::ExpectAll<FoundFace, FaceDetectionEventInfo, FaceRecognitionBase, TraitFace, HumanTraitEventInfo>();
    Echo::ExpectAll<NearDistanceDetectionEventInfo, PersonFeatureEventInfo, NonMotorFeatureEventInfo,
                    DEV_EVENT_TUMBLE_DETECTION_INFO, RoadConstructionEventInfo, PanoramaShotEventInfo,
                    ShootingScoreRecognitionEventInfo, TrafficFccEventInfo, TransfiniteEventInfo,
                    TrafficEleTagInfoEventInfo>();
    Echo::ExpectAll<FireDetectionEventInfo, SmokeDetectionEventInfo>();
    Echo::ExpectAll<TrafficControlEventInfo, TrafficAccidentEventInfo, GateCard, TrafficGateEventInfo, LaneSignal,
                    TrafficSnapshotEventInfo, SnapTimes, TrafficComparePlateEventInfo, VehicleSeat, VehicleAttachment,
                    VehicleRecognitionEventInfo>();
    Echo::ExpectAll<BannerDetectionEventInfo, FishStateDetectionEventInfo, ConveyorNthToSthDetectionEventInfo,
                    ConveyorSthToNthDetectionEventInfo, ConveyorBeltStatusEventInfo, GarbagePlasticbagEventInfo,
                    AntiCounterfeitEventInfo, CigaretteCase, CigaretteCaseDetectionEventInfo>();
    Echo::ExpectAll<TrafficRunRedLightEventInfo, TrafficOverLineEventInfo, TrafficRetrogradeEventInfo,
                    TrafficTurnLeftEventInfo, TrafficTurnRightEventInfo, TrafficPedestrianRunRedLightEventInfo,
                    TrafficPassNotInOrderEventInfo>();
    Echo::ExpectAll<TrafficOverSpeedEventInfo, TrafficUnderSpeedEventInfo, TrafficJamEventInfo,
                    TrafficWrongRouteEventInfo, TrafficCrossLaneEventInfo, TrafficOverYellowLineEventInfo,
                    TrafficDrivingOnShoulderEventInfo, TrafficYellowPlateInLaneEventInfo>();
    Echo::ExpectAll<TrafficParkingEventInfo, ParkingInfo, TrafficManualSnapEventInfo, TrafficNoPassingEventInfo,
                    TrafficStayEventInfo, TrafficVehicleInRouteEventInfo, TrafficPedestrainPriorityEventInfo,
                    TrafficVehicleInBusRouteEventInfo, TrafficBackingEventInfo, TrafficParkingOnYellowBoxEventInfo>();
    Echo::ExpectAll<HabitEvent, PhoneCallDetectEventInfo, SmokingDetectEventInfo, WalkEvent, WalkDetectionEventInfo,
                    BackToDetectionEventInfo, PramDetectionEventInfo>();
    Echo::ExpectAll<CrossFenceDetectionEventInfo, RunDetectionEventInfo, RetrogradeDetectionEventInfo,
                    DEV_EVENT_DENSITYDETECTION_INFO, InRegionDetectionEventInfo, TakenAwayDetectionEventInfo,
                    PrisonerRiseDetectionEventInfo, QueueDetectionEventInfo, AudioAbnormalDetectionEventInfo>();
    Echo::ExpectAll<TemperatureAlarmEventInfo, HumidityAlarmEventInfo, PowerSwitcherAlarmEventInfo,
                    MethaneAlarmEventInfo, CoLowAlarmEventInfo, HotSpotWarningEventInfo, ColdSpotWarningEventInfo,
                    ManTemperature, ThermalImage, AnatomyTempDetectEventInfo, FireWarningEventInfo,
                    ProfileAlarmTransmitEventInfo>();
    Echo::ExpectAll<TrafficRestrictedPlateEventInfo, TrafficOverStopLineEventInfo, DriverHabitEvent,
                    TrafficDriverSmokingEventInfo, TrafficDriverCallingEventInfo, TrafficJamForbidIntoEventInfo,
                    TrafficPedestrainEventInfo, TrafficThrowEventInfo, TrafficIdleEventInfo,
                    TrafficTurnLeftAfterStraightEventInfo, TrafficBigBendSmallTurnEventInfo, TrafficQueueJumpEventInfo,
                    VehicleSuspiciousCarEventInfo, TrafficTurnRightAfterStraightEventInfo,
                    TrafficTurnRightAfterPeopleEventInfo, TrafficHighBeamEventInfo, TrafficTruckforbidEventInfo,
                    PedestrianJunctionEventInfo, TrafficCarDistanceShortEventInfo, TrafficWaitingAreaEventInfo,
                    TrafficBanEventInfo, TrafficVehicleInEmergencyLaneEventInfo, TrafficOverGuideLineEventInfo,
                    TrafficPlateAbnormalEventInfo, RadarSpeedLimitAlarmEventInfo, PassChangeEventInfo>();
    Echo::ExpectAll<VideoStaticEventInfo, LinkSDEventInfo, Oil4GFlowRateEventInfo>();
}

TEST(SmartEventRows, StandForEventsThatDevicesKnow)
{
    // Every row must be found again by its number. FindEvent gives one row per number, so two rows
    // with the same number pass only if they have the same read function; a clash between two
    // event files shows up here. The functions are compared, not the addresses of the rows, which
    // leaves room for such twins.
    for (const std::span<const EventRow> file : AllEvents()) {
        for (const EventRow& row : file) {
            EXPECT_EQ(FindEvent(int32_t(row.nNumber))->read, row.read) << row.szName;
        }
    }
    std::vector<std::string> without;  // known by name and number alone
    // A rule row is collected when FindEvent has nothing for its number. Rows are counted, not
    // distinct numbers, so two names with one unknown number add two.
    for (const auto& row : EventNameTables::kRuleRows) {
        if (!FindEvent(int32_t(row.nNumber))) without.push_back(row.szName);
    }
    // The tally is fixed and has to change together with the tables. Giving a record to an event
    // with one rule row turns 58 into 57, and a new rule row without a record makes it 59. A span
    // left out of AllEvents() raises it by the rule rows that lose their event; the printed names
    // tell which ones those are.
    EXPECT_EQ(without.size(), 58u) << "Is a file missing in AllEvents? " << ::testing::PrintToString(without);
}

// A packet brings up to 128 events, and as much again may lie in their lists.
TEST(SmartEventRows, FitIntoAPacket)
{
    // The divisions run from left to right in whole numbers. An allowance of 64 MiB, for example,
    // would leave 512 KiB for each of 128 events and 256 KiB for the record itself, and a record
    // of exactly 256 KiB would already fail. A record that outgrows its share is thus noticed here
    // and not first in a full packet.
    for (const std::span<const EventRow> file : AllEvents()) {
        // A row may have no name; the message is then empty and the two sizes must do to tell
        // which row it was.
        for (const EventRow& row : file)
            EXPECT_LT(row.nRecordSize, Qorlix::Json::Allowance::kUsual / 128 / 2) << (row.szName ? row.szName : "");
    }
}

TEST(SmartEventRows, TellTheSizesOfRecords)
{
    // Zero is the answer for a number without a record size, not an error code of another kind, so
    // a caller has to test for it before using the size.
    for (const uint32_t type : {0, 1, 17, 18, 20, 25, 255, 268, 269, 1092, 1094}) EXPECT_EQ(GetEventInfoSize(type), 0u);
    // Taking the expected size from the row keeps the check valid when the record of event 2 gains
    // a member.
    EXPECT_EQ(GetEventInfoSize(2), FindEvent(2)->nRecordSize);
    // Numbers that must agree are compared with each other and not with a constant: their records
    // may grow, as long as both numbers of a pair follow.
    EXPECT_EQ(GetEventInfoSize(264), GetEventInfoSize(613));
    EXPECT_EQ(GetEventInfoSize(372), GetEventInfoSize(525));
    EXPECT_EQ(GetEventInfoSize(351), GetEventInfoSize(530));
    // The line above would also hold if both sizes were zero, the answer for a number without a
    // record; this one rules that out.
    EXPECT_NE(GetEventInfoSize(351), 0u);
}

}  // namespace
}  // namespace kt::smartevents
