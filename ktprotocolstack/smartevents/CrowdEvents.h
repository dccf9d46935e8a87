// How many people there are, stand in line or pass.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct FlowStatEventInfo : SmartEvent, WithGroupUnread
{
    int32_t nLeft;
    int32_t nRight;
    int32_t nUpperLimit;
};
void Fields(Io& io, FlowStatEventInfo& r);

struct NumberStatEventInfo : SmartEvent, WithGroupUnread
{
    int32_t nNumber;
    int32_t nUpperLimit;
    int32_t nEnteredNumber;
    int32_t nExitedNumber;
    SceneClass emClass;
    uint32_t dwAreaID;
    BOOL bIsCompliant;
    NumberStatType emOverLimit;
    int32_t nPassedNumber;
};
void Fields(Io& io, NumberStatEventInfo& r);
using DEV_EVENT_NUMBERSTAT_INFO = NumberStatEventInfo;  // as the result of an analysis

struct Crowd
{
    ShortPoint stuCenter;
    uint32_t dwRadius;
    uint8_t byReserved[1024];
};
void Fields(Io& io, Crowd& r);

struct CrowdRegion
{
    uint32_t dwRegionID;
    uint32_t dwPeopleNum;
    char szRegionName[32];
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    uint8_t byReserved[908];
};
void Fields(Io& io, CrowdRegion& r);

struct CrowdRect
{
    ShortPoint stuRect[2];
    uint8_t byReserved[32];
};
void Fields(Io& io, CrowdRect& r);

struct CrowdDetectionEventInfo : SmartEvent
{
    uint32_t dwAlarmMask;
    int32_t nCrowdListNum;
    int32_t nRegionListNum;
    Crowd stuCrowdList[5];
    CrowdRegion stuRegionList[8];
    char szEventLongID[52];
    int32_t nCrowdRectListNum;
    CrowdRect stuCrowdRectList[5];
    uint32_t dwGlobalPeopleNum;
};
void Fields(Io& io, CrowdDetectionEventInfo& r);

struct QueueEvent : SmartEvent
{
};

struct QueueStayDetectionEventInfo : QueueEvent, WithGroupUnread
{
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    KT_MSG_OBJECT stuObject;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[32];
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
    uint32_t dwAreaID;
    int32_t nCount;
    SceneClass emClass;
    uint32_t dwPresetID;
};
void Fields(Io& io, QueueStayDetectionEventInfo& r);

struct QueuedPerson
{
    LongRect stuBoudingBox;
    int32_t nStature;
    uint8_t byReserved[132];
};
void Fields(Io& io, QueuedPerson& r);

struct QueueNumDetectionEventInfo : QueueEvent, WithGroupUnread
{
    uint32_t dwAreaID;
    int32_t nManListNum;
    QueuedPerson stuManList[64];
    SceneClass emClass;
};
void Fields(Io& io, QueueNumDetectionEventInfo& r);

struct GenerateGraphDetectionEventInfo : QueueEvent, WithGroupUnread
{
    SceneClass emClass;
};
void Fields(Io& io, GenerateGraphDetectionEventInfo& r);

struct MotionWindow
{
    uint32_t dwWindowId;
    char szRegionName[64];
    uint8_t byReserved[508];
};

struct MotionObject
{
    uint32_t dwObjectID;
    Rect stuRect;
    uint8_t byReserved[508];
};

struct SmartMotionEvent : SmartEvent
{
    MotionWindow stuWindows[32];
    int32_t nWindowNum;
    int32_t nObjectNum;
    MotionObject stuObject[64];
};

struct SmartMotionVehicleEventInfo : SmartMotionEvent
{
};
void Fields(Io& io, SmartMotionVehicleEventInfo& r);

struct SmartMotionHumanEventInfo : SmartMotionEvent
{
};
void Fields(Io& io, SmartMotionHumanEventInfo& r);

struct DistanceDetectionEventInfo : SmartEvent
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    int32_t nPresetID;
    char szSourceID[32];
};
void Fields(Io& io, DistanceDetectionEventInfo& r);

struct ElevatorAbnormalEventInfo : SmartEvent
{
    SceneClass emClass;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    ShortPoint stuDirection[2];
};
void Fields(Io& io, ElevatorAbnormalEventInfo& r);

}  // namespace kt::smartevents
