// Drivers and what happens around their vehicles.
#pragma once

#include "ktprotocolstack/smartevents/DriverEvents.h"
#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct DEV_EVENT_TRAFFIC_DRIVER_NOBELT_INFO : DriverEvent
{
};

struct DEV_EVENT_BLIND_ALARM_INFO : GroupedEvent, WithVideoPath
{
    GpsInfo stuGPS;
};
void Fields(Io& io, DEV_EVENT_BLIND_ALARM_INFO& r);

struct DEV_EVENT_ROAD_CONDITIONS_DETECTION_INFO : GroupedEvent, WithVideoPath
{
    int32_t nRoadLevel;
    GpsInfo stuGPS;
    float fDamageArea;
    float fDamageLength;
    int32_t nPileID;
    int32_t nPileDistance;
    char szPileName[128];
    char szLineName[128];
    char szRoadAttribute[128];
};
void Fields(Io& io, DEV_EVENT_ROAD_CONDITIONS_DETECTION_INFO& r);

struct DEV_EVENT_TRAFFIC_DRIVER_IDENTIFIED_INFO : SmartEvent
{
    uint32_t dwUTCMS;
    GpsInfo stuGPS;
    char szDriverID[32];
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_DRIVER_IDENTIFIED_INFO& r);

struct DEV_EVENT_TRAFFIC_SERPENTINE_CHANGE_LANE_INFO : TrafficEvent, WithGroupUnread
{
    int32_t nTriggerType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_SERPENTINE_CHANGE_LANE_INFO& r);

struct DEV_EVENT_HANDS_OFF_STEERING_WHEEL_DETECTION_INFO : GroupedEvent, WithVideoPath, WithRelatedVideos
{
    uint32_t dwHandsOffState;
    uint32_t dwAlarmFlag;
    uint32_t dwReportFlag;
    uint32_t dwPhoneAlarmFlag;
    uint32_t dwPhoneReportFlag;
    uint32_t dwNobeltFlag;
    uint32_t dwNobeltReportFlag;
    uint32_t dwPhoneLocalFlag;
    SCENE_IMAGE_INFO_EX stuImage;
    SCENE_IMAGE_INFO_EX stuImageOther[16];
    int32_t nImageOtherNum;
};
void Fields(Io& io, DEV_EVENT_HANDS_OFF_STEERING_WHEEL_DETECTION_INFO& r);

struct DEV_EVENT_LINK_AGE_RADAR_ALARM_INFO : GroupedEvent
{
    int32_t nAlarmFlag;
    int32_t nUpDownGoing;
    int32_t nTrackID;
    int32_t nSpeed;
    int32_t nLongitude;
    int32_t nLatitude;
    char szTargetUUID[32];
};
void Fields(Io& io, DEV_EVENT_LINK_AGE_RADAR_ALARM_INFO& r);

struct DEV_EVENT_ILLEGAL_CARRIAGE_INFO : GroupedEvent
{
    EventObjectEx stuVehicle[10];
    int32_t nVehicleNum;
    int32_t nObjectNum;
    EventObjectEx stuObject[10];
    ImageBlock stuSceneImage;
    uint32_t dwBusDoorStatus;
    uint32_t dwIsTrunk;
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
};
void Fields(Io& io, DEV_EVENT_ILLEGAL_CARRIAGE_INFO& r);

struct DEV_EVENT_UNATTENDED_DETENTION_INFO : SmartEvent, WithVideoPath
{
    char szClass[16];
    char szPlateNumber[32];
    char szSN[32];
};
void Fields(Io& io, DEV_EVENT_UNATTENDED_DETENTION_INFO& r);

}  // namespace kt::smartevents
