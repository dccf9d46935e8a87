// What analyses find in recordings and pictures: the records of events, without a notification around them.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

inline constexpr const char* kAnalyseResultEventTypes[] = {"", "All", "FaceDetection", "FaceRecognition", "TrafficJunction", "HumanTrait", "XRayDetection", "WorkClothesDetection", "WorkStatDetection", "CrossLineDetection", "CrossRegionDetection", "FeatureAbstract", "ElectricGloveDetection", "ElectricLadderDetection", "ElectricCurtainDetection", "ElectricFenceDetection", "ElectricSignboardDetection", "ElectricBeltDetection", "BannerDetection", "SmartKitchenClothesDetection", "WaterStageMonitor", "FloatingObjectDetection", "RioterDetection", "LeftDetection", "ParkingDetection", "WanderDetection", "VideoAbnormalDetection", "MoveDetection", "VideoNormalDetection", "ConveyorBeltBulk", "ConveyorBeltNonLoad", "ConveyorBeltRunOff", "ConveyorBlockDetection", "NumberStat", "FightDetection", "SmokeDetection", "FireDetection", "PhoneCallDetect", "SmokingDetect", "TumbleDetection", "WaterLevelDetection", "ClimbDetection", "ManNumDetection", "DialRecognition", "ElectricFaultDetect", "TrafficRoadBlock", "TrafficRoadConstruction", "TrafficFlowStat", "TrafficOverSpeed", "TrafficUnderSpeed", "TrafficOverYellowLine", "TrafficCrossLane", "TrafficJam", "TrafficPedestrain", "TrafficThrow", "TrafficRetrograde", "TrafficAccident", "TrafficBacking", "FogDetection", "CrossRegionDetection", "TrafficParking", "FinanceCashTransaction", "LeaveDetection", "LadleNoDetection", "StayDetection", "NearObjectDetect", "CraneLoadStayDetection", "PicCompareDetection", "ConveyorArticleType", "ConveyorBeltStatus", "SignalLightOffDetection", "SingleColorLightAlwaysOnDetection", "SignalLightOnDetection", "SignalLightNotBrightEnoughDetection", "SignalLightBlockingDetection", "SignalLightFlashYellowDetection", "LEDScreenNotLightUpDetection", "ObjectPlacementDetection", "OpenIntelli", "FireExtinguisherDetection"};
using AnalyseResultEventType = Named<kAnalyseResultEventTypes>;

constexpr uint32_t kCrossLineWithPersons = 2000;  // DEV_EVENT_CROSSLINE_EX_INFO

// The record is that of the event of the same name. `type` becomes the number that results have for it: its place in
// kAnalyseResultEventTypes, or the one above; 0: unknown. Null: no record, or no memory.
AnyRecord DecodeAnalyseResultEvent(const Value& event, uint32_t& type, uint32_t binaryLength = 0);

}  // namespace kt::smartevents
