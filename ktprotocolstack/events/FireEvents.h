// Fire protection.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/base/Vehicle.h"
#include "ktprotocolstack/events/StreamEvent.h"
#include "ktprotocolstack/smartevents/CommInfo.h"

namespace kt::events {

struct HYFireEvent : NamedEvent
{
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t nPresetID;
    int32_t nTriggerType;
    KT_MSG_OBJECT stuVehicle;
    KT_MSG_OBJECT stuObject;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nSequence;
    uint32_t nCount;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    TrafficCarInfo stuTrafficCar;
    smartevents::EventCommInfo stuCommInfo;
};
void Fields(Io& io, HYFireEvent& r);

struct HYFireDetectionEventInfo : HYFireEvent
{
    PtzPosition stuPtzPosition;
    float flDistance[2];
    uint8_t byReserved[1052];
};
void Fields(Io& io, HYFireDetectionEventInfo& r);

struct HYSmogDetectionEventInfo : HYFireEvent
{
    int32_t nRuleID;
    uint8_t byReserved[1020];
};
void Fields(Io& io, HYSmogDetectionEventInfo& r);

struct FirePassageEvent : NamedEvent
{
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t nPresetID;
    char szPresetName[64];
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[64];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nCount;
};
void Fields(Io& io, FirePassageEvent& r);

struct InFirePassageDetectionEventInfo : FirePassageEvent
{
    int32_t nRuleID;
    int32_t nLevel;
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
void Fields(Io& io, InFirePassageDetectionEventInfo& r);

struct OutFirePassageDetectionEventInfo : FirePassageEvent
{
    int32_t nAlarmNum;
    int32_t nPreAlarm;
    uint32_t nParkingDuration;
    char szSourceID[32];
    PtzPosition stuPosition;
    uint8_t byReserved[1060];
};
void Fields(Io& io, OutFirePassageDetectionEventInfo& r);

struct LeavingMan
{
    LongRect stuBoundingBox;
    int32_t nStature;
    uint8_t byReserved[132];
};
static_assert(sizeof(LeavingMan) == 168);
void Fields(Io& io, LeavingMan& r);

struct ManLeavingDetectionEventInfo : NamedEvent
{
    uint32_t nPresetID;
    uint32_t nAreaID;
    int32_t nDetectType;
    uint32_t nPrevNumber;
    uint32_t nCurrentNumber;
    int32_t nManListNum;
    LeavingMan stuManList[10];
    char szSourceID[32];
    uint8_t byReserved[1032];
};
static_assert(sizeof(ManLeavingDetectionEventInfo) == 2952);
void Fields(Io& io, ManLeavingDetectionEventInfo& r);

inline constexpr const char* kOfflineDeviceTypes[] = {"",
                                                      "WirelessAlarmHost",
                                                      "IntelliElecMonitorDev",
                                                      "ImageTypeSmokeDetector",
                                                      "FlameRecognitionCamera",
                                                      "SmokeFireDetector",
                                                      "TemperatureFireDetector",
                                                      "CombustibleGasDetector",
                                                      "HandleAlarmButton",
                                                      "SoundLightAlarm",
                                                      "FaultElectricArcSensor"};
using OfflineDeviceType = Named<kOfflineDeviceTypes>;

struct FireControlOfflineFaultEventInfo : NamedEvent
{
    char szAddress[256];
    char szDeviceName[128];
    char szSN[64];
    OfflineDeviceType emDeviceType;
    QX_DateTimeEx stuTime;
    uint8_t byReserved[1024];
};
static_assert(sizeof(FireControlOfflineFaultEventInfo) == 1696);
void Fields(Io& io, FireControlOfflineFaultEventInfo& r);

inline constexpr const char* kSensorDeviceTypes[] = {"", "SurplusElectricitySensor", "ElectricitySensor",
                                                     "TemperatureSensor"};
using SensorDeviceType = Named<kSensorDeviceTypes>;

struct FireControlSensorFaultEventInfo : NamedEvent, RealTime
{
    char szAddress[256];
    char szDeviceName[128];
    char szSN[64];
    SensorDeviceType emDeviceType;
    QX_DateTimeEx stuTime;
    uint8_t byReserved[2048];
};
static_assert(sizeof(FireControlSensorFaultEventInfo) == 2760);
void Fields(Io& io, FireControlSensorFaultEventInfo& r);

inline constexpr const char* kDismantleDeviceTypes[] = {"", "WirelessAlarmHost"};
using DismantleDeviceType = Named<kDismantleDeviceTypes>;

struct FireControlDismantleFaultEventInfo : NamedEvent, RealTime
{
    char szAddress[256];
    char szSN[64];
    DismantleDeviceType emDeviceType;
    QX_DateTimeEx stuTime;
    uint8_t byReserved[2048];
};
static_assert(sizeof(FireControlDismantleFaultEventInfo) == 2632);
void Fields(Io& io, FireControlDismantleFaultEventInfo& r);

}  // namespace kt::events
