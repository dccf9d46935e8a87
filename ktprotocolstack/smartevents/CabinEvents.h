// Drivers and what happens around their vehicles.
#pragma once

#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_TRAFFIC_DRIVER_NOBELT_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    char szDriverID[32];
    GpsInfo stuGPS;
    char szVideoPath[256];
    int32_t nRelatedVideoNum;
    RelatedVideo stuRelatedVideos[16];
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_DRIVER_NOBELT_INFO& r);

struct DEV_EVENT_BLIND_ALARM_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    char szClass[16];
    uint32_t dwUTCMS;
    uint32_t dwEventID;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    GpsInfo stuGPS;
    char szVideoPath[256];
};
void Fields(Io& io, DEV_EVENT_BLIND_ALARM_INFO& r);

struct DEV_EVENT_ROAD_CONDITIONS_DETECTION_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    char szClass[16];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwUTCMS;
    int32_t nRoadLevel;
    GpsInfo stuGPS;
    char szVideoPath[256];
    float fDamageArea;
    float fDamageLength;
    int32_t nPileID;
    int32_t nPileDistance;
    char szPileName[128];
    char szLineName[128];
    char szRoadAttribute[128];
};
void Fields(Io& io, DEV_EVENT_ROAD_CONDITIONS_DETECTION_INFO& r);

struct DEV_EVENT_TRAFFIC_DRIVER_IDENTIFIED_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    uint32_t dwEventID;
    QX_DateTimeEx stuUTC;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint32_t dwUTCMS;
    uint32_t dwFlags;
    GpsInfo stuGPS;
    char szDriverID[32];
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_DRIVER_IDENTIFIED_INFO& r);

struct DEV_EVENT_TRAFFIC_SERPENTINE_CHANGE_LANE_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t dwUTCMS;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nTriggerType;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nLane;
    int32_t nSequence;
    int32_t nSpeed;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    GpsPosition stuGPS;
    GroupUnread stuGroup;
    uint32_t dwFlags;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_SERPENTINE_CHANGE_LANE_INFO& r);

struct DEV_EVENT_HANDS_OFF_STEERING_WHEEL_DETECTION_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    char szClass[16];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwUTCMS;
    uint32_t dwEventID;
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
    int32_t nRelatedVideoNum;
    RelatedVideo stuRelatedVideos[16];
    char szVideoPath[256];
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, DEV_EVENT_HANDS_OFF_STEERING_WHEEL_DETECTION_INFO& r);

struct DEV_EVENT_LINK_AGE_RADAR_ALARM_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    char szClass[16];
    uint32_t dwUTCMS;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nAlarmFlag;
    int32_t nUpDownGoing;
    int32_t nTrackID;
    int32_t nSpeed;
    int32_t nLongitude;
    int32_t nLatitude;
    char szTargetUUID[32];
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, DEV_EVENT_LINK_AGE_RADAR_ALARM_INFO& r);

struct DEV_EVENT_ILLEGAL_CARRIAGE_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    char szClass[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwUTCMS;
    uint32_t dwEventID;
    EventObjectEx stuVehicle[10];
    int32_t nVehicleNum;
    int32_t nObjectNum;
    EventObjectEx stuObject[10];
    ImageBlock stuSceneImage;
    uint32_t dwBusDoorStatus;
    uint32_t dwIsTrunk;
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
};
void Fields(Io& io, DEV_EVENT_ILLEGAL_CARRIAGE_INFO& r);

struct DEV_EVENT_UNATTENDED_DETENTION_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    char szClass[16];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    int32_t nImageNum;
    Owned<EventImageInfo> pstuImages;
    char szVideoPath[256];
    char szPlateNumber[32];
    char szSN[32];
};
void Fields(Io& io, DEV_EVENT_UNATTENDED_DETENTION_INFO& r);

}  // namespace kt::smartevents
