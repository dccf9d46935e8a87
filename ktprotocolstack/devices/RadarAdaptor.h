// Security radars: what they can do, how their picture lies on the ground, the speed domes to which they hand their
// targets, and what they notice.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/devices/Names.h"

namespace kt::devices {

// ---- what a radar can do ----

struct RadarCapsList
{
    BOOL bSupport;
    int32_t nCount;
    int32_t nList[24];
};
void Fields(Io& io, RadarCapsList& list);

struct RadarCaps
{
    uint32_t dwSize = sizeof(RadarCaps);
    int32_t nDetectionRange;
    int32_t nDetectionAngle;
    int32_t nDetectionHuman;
    int32_t nAreaSubType;  // 1 or 2
    int32_t nRadarType;    // 1 to 5
    BOOL bExtended;        // whether the rest was asked for
    RadarCapsList stuCapacity;
    RadarCapsList stuRadarChannel;
    BOOL bRadarScene;
    BOOL bMovedDetect;
    BOOL bRadarProtoType;
    int32_t nProtoTypeCount;
    char szProtoTypes[10][32];
    int32_t nLongitude;
    int32_t nLatitude;
    int32_t nAngle;
};
void Fields(Io& io, RadarCaps& caps);

struct RadarCapsEx : RadarCaps
{
};
void Fields(Io& io, RadarCapsEx& caps);

struct RadarCapsQuery
{
    uint32_t dwSize = sizeof(RadarCapsQuery);
    int32_t nChannel;
    char szRadarIP[32];  // only for the extended capabilities
};
void Fields(Io& io, RadarCapsQuery& query);

struct RadarCapsExQuery : RadarCapsQuery
{
};
void Fields(Io& io, RadarCapsExQuery& query);

struct RadarStatus
{
    uint32_t dwSize = sizeof(RadarStatus);
    WorkingState emState;
};
void Fields(Io& io, RadarStatus& status);

using RadarChannel = Member<"Channel", int32_t>;

struct RadarStatusQuery
{
    uint32_t dwSize = sizeof(RadarStatusQuery);
    int32_t nChannel;
};
void Fields(Io& io, RadarStatusQuery& r);

using CReqRadarStartUpgrade = Request<"radarAdaptor.startUpgrade", None, None, Answer::Result>;
using CReqRadarGetCaps = Request<"radarAdaptor.getCaps", RadarCapsQuery, RadarCaps, Answer::Params>;
using CReqRadarGetCapsEx = Request<"radarAdaptor.getCapsEx", RadarCapsExQuery, RadarCapsEx, Answer::Params>;
using CReqRadarGetStatus = Request<"radarAdaptor.getStatus", RadarStatusQuery, RadarStatus>;

// ---- how its picture lies on the ground ----

struct RadarRealSizeQuery
{
    uint32_t dwSize = sizeof(RadarRealSizeQuery);
    int32_t nChannel;
    Point stuPixelLine[2];
    double dbDistance;
};
void Fields(Io& io, RadarRealSizeQuery& query);

struct RadarRealSize
{
    uint32_t dwSize = sizeof(RadarRealSize);
    int32_t nSecond;  // of the two numbers that the device sends
    int32_t nFirst;
};
void Fields(Io& io, RadarRealSize& size);

struct RadarCalibration
{
    uint32_t dwSize = sizeof(RadarCalibration);
    int32_t nReserved;
    Point stuAlarmPixelPoint;
    double dbInstallHeigt;
};
void Fields(Io& io, RadarCalibration& calibration);

struct RadarMapBuilding
{
    char szRadarIP[32];
    int32_t nAction;
};

struct RadarMapBuildingList
{
    uint32_t dwSize = sizeof(RadarMapBuildingList);
    uint32_t nCount;
    RadarMapBuilding stuRadars[24];
};
void Fields(Io& io, RadarMapBuildingList& list);  // only writes

struct RadarMapBuildingState
{
    char szRadarIP[32];
    int32_t nState;  // -1: not given
};
void Fields(Io& io, RadarMapBuildingState& state);

struct RadarMapBuildingResult
{
    uint32_t dwSize = sizeof(RadarMapBuildingResult);
    int32_t nCount;
    RadarMapBuildingState stuStates[24];
};
void Fields(Io& io, RadarMapBuildingResult& result);

using CReqRadarCalculateRealSize =
    Request<"radarAdaptor.calculateRealSize", RadarRealSizeQuery, RadarRealSize, Answer::Boolean>;
using CReqRadarSetCalibration = Request<"radarAdaptor.setRadarCalibration", RadarCalibration, None, Answer::Result>;
using CReqRadarAdaptorMapBuilding = Request<"radarAdaptor.mapBuilding", RadarMapBuildingList, RadarMapBuildingResult>;

// ---- its speed domes ----

struct RadarLinkSDQuery
{
    uint32_t dwSize = sizeof(RadarLinkSDQuery);
    int32_t nChannel;
    uint32_t nCount;
    char szSDLinkIP[24][32];
};
void Fields(Io& io, RadarLinkSDQuery& query);

struct RadarLinkSDState
{
    char szSDLinkIP[32];
    int32_t nState;  // -1: not given
    int32_t nChannel;
};
void Fields(Io& io, RadarLinkSDState& state);

struct RadarLinkSDStateList
{
    uint32_t dwSize = sizeof(RadarLinkSDStateList);
    int32_t nCount;
    RadarLinkSDState stuStates[24];
};
void Fields(Io& io, RadarLinkSDStateList& list);

struct RadarLinkSDDevice
{
    char szSDLinkIP[32];
    char szUserName[128];
    char szPassWord[32];
    int32_t nPort;
};
void Fields(Io& io, RadarLinkSDDevice& device);

struct RadarLinkSDAddList
{
    uint32_t dwSize = sizeof(RadarLinkSDAddList);
    int32_t nChannel;
    RadarLinkSDDevice stuDevices[24];
    uint32_t nCount;
};
void Fields(Io& io, RadarLinkSDAddList& list);

struct RadarLinkSDAdded
{
    int32_t nErrorCode;  // 0 to 3, -1: not known
};
void Fields(Io& io, RadarLinkSDAdded& added);

struct RadarLinkSDAddResult
{
    uint32_t dwSize = sizeof(RadarLinkSDAddResult);
    int32_t nCount;
    RadarLinkSDAdded stuAdded[24];
};
void Fields(Io& io, RadarLinkSDAddResult& result);

struct RadarLinkSDAddress
{
    char szSDLinkIP[256];
};
void Fields(Io& io, RadarLinkSDAddress& address);

struct RadarLinkSDDelList
{
    uint32_t dwSize = sizeof(RadarLinkSDDelList);
    int32_t nChannel;
    RadarLinkSDAddress stuDevices[24];
    uint32_t nCount;
};
bool Fields(Io& io, RadarLinkSDDelList& list);  // false: it names none

struct RadarManualLocate
{
    uint32_t dwSize = sizeof(RadarManualLocate);
    int32_t nChannel;
    ShortPoint stuLocatePoint;
};
void Fields(Io& io, RadarManualLocate& locate);

struct RadarManualTrack
{
    uint32_t dwSize = sizeof(RadarManualTrack);
    char szSDIP[32];
    int32_t nTrackID;
    int32_t nTime;
    int32_t nAction;
    int32_t nCoordinate[2];
    int32_t nAlarmType;
    int32_t nSpeed;
    int32_t nAzimuth;
};
void Fields(Io& io, RadarManualTrack& track);

struct RadarManualTrackResult
{
    uint32_t dwSize = sizeof(RadarManualTrackResult);
    char szSDIP[32];
    int32_t nEventID;
};
void Fields(Io& io, RadarManualTrackResult& result);

struct RadarTrackInfo
{
    int32_t nTrackID;
    int32_t nAISMatch;
};
void Fields(Io& io, RadarTrackInfo& info);

struct RadarTrackInfoList
{
    uint32_t dwSize = sizeof(RadarTrackInfoList);
    uint32_t nCount;
    RadarTrackInfo stuInfos[128];
};
void Fields(Io& io, RadarTrackInfoList& list);

struct RadarRFIDMode
{
    uint32_t dwSize = sizeof(RadarRFIDMode);
    int32_t nMode;
    Original original;
};
void Fields(Io& io, RadarRFIDMode& r);

struct RadarAlgData
{
    uint32_t dwSize = sizeof(RadarAlgData);
    uint32_t nAction;
};
void Fields(Io& io, RadarAlgData& r);

struct RadarDevicePower
{
    uint32_t dwSize = sizeof(RadarDevicePower);
    int32_t nType;
};
void Fields(Io& io, RadarDevicePower& r);

using CReqRadarLinkSDState = Request<"radarAdaptor.getLinkSDState", RadarLinkSDQuery, RadarLinkSDStateList>;
using CReqRadarAddLinkSD = Request<"radarAdaptor.addRadarLinkSD", RadarLinkSDAddList, RadarLinkSDAddResult>;
using CReqRadarDelLinkSD = Request<"radarAdaptor.delRadarLinkSD", RadarLinkSDDelList, None, Answer::Result>;
using CReqRadarManualLocate = Request<"radarAdaptor.manualLocate", RadarManualLocate, None, Answer::Result>;
using CReqRadarAdaptorManualTrack = Request<"radarAdaptor.manualTrack", RadarManualTrack, RadarManualTrackResult>;
using CReqSetRadarTrackInfo = Request<"radarAdaptor.setTrackInfo", RadarTrackInfoList>;
using CReqRadarAdaptorGetRFIDMode = Request<"radarAdaptor.getRFIDMode", None, RadarRFIDMode>;
using CReqRadarAdaptorSetRFIDMode = Request<"radarAdaptor.setRFIDMode", RadarRFIDMode, None, Answer::Result>;
using CReqSetRadarSetDevicePower = Request<"radarAdaptor.setDevicePower", RadarDevicePower, None, Answer::Result>;
using CReqSetRadarAlgData = Request<"radarAdaptor.setAlgData", RadarAlgData, None, Answer::Result>;

// ---- what it notices ----

// The places of the device's numbers in these tables; 0 for others.
inline constexpr int32_t kRadarPointTypes[] = {0, 128, 64, 32};
using RadarPointType = int32_t;
inline constexpr int32_t kRadarPointObjectTypes[] = {0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 16};
using RadarPointObjectType = int32_t;

struct RadarAlarmPoint
{
    RadarPointType emPointType;
    int32_t nPointTypeValue;  // the device's number
    int32_t nRegionNumber;
    RadarPointObjectType emObjectType;
    int32_t nTrackID;
    int32_t nDistance;
    int32_t nAngle;
    int32_t nSpeed;
    int32_t nLongitude;
    int32_t nLatitude;
    char szTrackerIP[16];
    char szTargetUUID[32];
};
void Fields(Io& io, RadarAlarmPoint& point);

struct RadarAlarmRule
{
    int32_t nId;
    int32_t nPointNumber;
    uint32_t nTrackerIP;
};
void Fields(Io& io, RadarAlarmRule& rule);

struct RadarAlarmPointInfo
{
    int32_t nCount;
    RadarAlarmPoint stuPoints[64];
    int32_t nChannel;
    int32_t nRuleCount;
    RadarAlarmRule stuRules[10];
    DateTime stuRealUTC;
};
bool Fields(Io& io, RadarAlarmPointInfo& info);

struct MiniRadarTarget  // a person in a bed or a room
{
    uint32_t nHeartRate;
    uint32_t nBreathe;
    BOOL bGetUpStatus;
    BOOL bAFBStatus;
    BOOL bTurnOverStatus;
    uint32_t nSleepQuality;
    BOOL bPosture;
    uint32_t nNum;
    int32_t nId;
    int32_t nXPosCount;
    int32_t nXPos[32];
    int32_t nYPosCount;
    int32_t nYPos[32];
    int32_t nSpeedCount;
    int32_t nSpeed[32];
    int32_t nTypeCount;
    int32_t nType[32];
    uint32_t nHeartRateLevel;
    uint32_t nDistance;
    int32_t nGetUpTimes;
    int32_t nTurnTimes;
};
void Fields(Io& io, MiniRadarTarget& target);

struct MiniRadarRegion
{
    int32_t nRegionID;
    BOOL bAction;
};
void Fields(Io& io, MiniRadarRegion& region);

struct MiniRadarPointInfo
{
    uint32_t nSID;
    int32_t nCount;
    MiniRadarTarget stuTargets[64];
    int32_t nRegionCount;
    MiniRadarRegion stuRegions[4];
};
bool Fields(Io& io, MiniRadarPointInfo& info);

struct RadarRFIDCard
{
    char szCardID[24];
    int32_t nCardAction;  // 0 to 2
    uint32_t nCardEntryTime;
    uint32_t nCardQuitTime;
};
void Fields(Io& io, RadarRFIDCard& card);

struct RadarRFIDCardInfo
{
    int32_t nChannel;
    int32_t nCount;
    RadarRFIDCard stuCards[256];
};
bool Fields(Io& io, RadarRFIDCardInfo& info);

struct RadarRFIDCardDetach
{
    uint32_t nProc;
    uint32_t nSID;
    uint32_t nChannel;
};
void Fields(Io& io, RadarRFIDCardDetach& detach);

struct RadarAISInfo
{
    int32_t nCount;
    uint32_t nData[512];
    int32_t nSID;
};
bool Fields(Io& io, RadarAISInfo& info);

// A notification without its list is refused, but its other members are read.
using CReqRadarAlarmPointInfoAttach = Attach<"radarAdaptor.attachAlarmPointInfo", "client.notifyAlarmPointInfo",
                                             RadarAlarmPointInfo, RadarChannel, ReadsBad>;
using CReqMiniRadarAlarmPointInfoAttach =
    Attach<"radarAdaptor.attachMiniRadarPointInfo", "client.notifyMiniRadarPointInfo", MiniRadarPointInfo, None,
           Proc::None, TakesSid, ReadsBad>;

using CReqRadarRFIDCardInfoAttach = Attach<"radarAdaptor.attachRFIDCardInfo", "client.notifyRFIDCardInfo",
                                           RadarRFIDCardInfo, RadarChannel, Proc::IdXorSession, ReadsBad>;
using CReqRadarRFIDCardInfoNotify = Notification<"client.notifyRFIDCardInfo", RadarRFIDCardInfo, ReadsBad>;
using CReqRadarRFIDCardInfoDetach =
    Request<"radarAdaptor.detachRFIDCardInfo", RadarRFIDCardDetach, None, Answer::Result>;
using CReqRadarAISInfoAttach =
    Attach<"radarAdaptor.attachAISInfo", "client.notifyAISInfo", RadarAISInfo, None, Proc::IdXorSession>;
using CReqRadarAISInfoNotify = Notification<"client.notifyAISInfo", RadarAISInfo>;
using CReqRadarAISInfoDetach = Detach<"radarAdaptor.detachAISInfo", Answer::Result, ProcAlways>;

struct RadarProc
{
    uint32_t dwSize = sizeof(RadarProc);
    uint32_t nProc;
};
void Fields(Io& io, RadarProc& r);

struct RadarSID
{
    uint32_t dwSize = sizeof(RadarSID);
    uint32_t nSID;
};
void Fields(Io& io, RadarSID& r);

inline constexpr auto PackRadarProc = &PackRecord<RadarProc>;
inline constexpr auto PackRadarSID = &PackRecord<RadarSID>;

}  // namespace kt::devices
