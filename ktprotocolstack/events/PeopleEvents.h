// People, faces and crowds.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/NonMotor.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

struct WorkSuitProgress
{
    char szGroupID[64];
    uint32_t nProcess;
    uint32_t nToken;
    uint32_t nSucceedCnt;
    uint32_t nFailedCnt;
    int32_t nFailedSourceFileNamesNum;
    int32_t nFailedSourceUIDNum;
    char szFailedSourceFileNames[200][64];
    char szFailedSourceUID[200][64];
    uint8_t byReserved[4];
    int32_t nErrcodesNum;
    int32_t nErrcodes[200];
    uint8_t byReserved2[1024];
};
static_assert(sizeof(WorkSuitProgress) == 27520);
void Fields(Io& io, WorkSuitProgress& r);

inline constexpr const char* kFaceProgressStates[] = {"", "Success", "False", "Process"};
using FaceProgressState = Named<kFaceProgressStates>;

struct FaceProgress
{
    FaceProgressState emState;
    uint32_t nProcess;
    char szUID[32];
    char szGroupID[64];
    uint32_t nSucceedCnt;
    uint32_t nFailedCnt;
    int32_t nErrcode;
    uint32_t nToken;
    uint8_t byReserved[496];
};
static_assert(sizeof(FaceProgress) == 616);
void Fields(Io& io, FaceProgress& r);

struct DistanceDetectionEventInfo : NumberedEvent, RealTime
{
    int32_t nPresetID;
    uint8_t byReserved[1532];
};
static_assert(sizeof(DistanceDetectionEventInfo) == 1632);
void Fields(Io& io, DistanceDetectionEventInfo& r);

struct StayDetectionEventInfo : NumberedEvent, RealTime
{
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    int32_t nCount;
    int32_t nPresetID;
    uint8_t byReserved[1532];
};
static_assert(sizeof(StayDetectionEventInfo) == 1648);
void Fields(Io& io, StayDetectionEventInfo& r);

struct LeaveDetectionEventInfo : StreamEvent, RealTime
{
    uint8_t byReserved[2048];
};
static_assert(sizeof(LeaveDetectionEventInfo) == 2132);

struct AbnPostDetectionEventInfo : NumberedEvent
{
    uint32_t nUTCMS;
};
static_assert(sizeof(AbnPostDetectionEventInfo) == 64);
void Fields(Io& io, AbnPostDetectionEventInfo& r);

struct CrowdCircle
{
    ShortPoint stuCenter;
    uint32_t nRadius;
    uint8_t byReserved[1024];
};
static_assert(sizeof(CrowdCircle) == 1032);
void Fields(Io& io, CrowdCircle& r);

struct CrowdRegion
{
    uint32_t nRegionID;
    uint32_t nPeopleNum;
    uint8_t byReserved[1024];
};
static_assert(sizeof(CrowdRegion) == 1032);
void Fields(Io& io, CrowdRegion& r);

struct CrowdDetectionEventInfo : NamedEvent, RealTime
{
    int32_t nAlarmMask;
    int32_t nCrowdListNum;
    int32_t nRegionListNum;
    CrowdCircle stuCrowdList[5];
    CrowdRegion stuRegionList[8];
    uint8_t byReserved[2052];
};
static_assert(sizeof(CrowdDetectionEventInfo) == 15704);
void Fields(Io& io, CrowdDetectionEventInfo& r);

struct StrangerAlarmEventInfo : StreamEvent, WithEventID
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(StrangerAlarmEventInfo) == 1072);

struct FaceRecognitionEventInfo : StreamEvent
{
    int32_t nFaceID;
    Color stuColor;
    uint8_t byReserved[4204];
};
static_assert(sizeof(FaceRecognitionEventInfo) == 4268);
void Fields(Io& io, FaceRecognitionEventInfo& r);

struct NonMotorEntryingEventInfo : NumberedEvent
{
    uint32_t nSequence;
    int32_t nObjectsNum;
    NonMotorObject stuObjects[8];
    uint8_t byReserved[1024];
};
static_assert(sizeof(NonMotorEntryingEventInfo) == 117760);
void Fields(Io& io, NonMotorEntryingEventInfo& r);

struct WorkSuitFeatureAbstractEventInfo : ActionEvent, WithEventID, WithPts
{
    int32_t nInfosNum;
    WorkSuitProgress stuInfos[20];
    uint8_t byReserved[1020];
};
static_assert(sizeof(WorkSuitFeatureAbstractEventInfo) == 551480);
void Fields(Io& io, WorkSuitFeatureAbstractEventInfo& r);

struct FaceFeatureAbstractEventInfo : WithPts, WithTime, WithEventID
{
    int32_t nInfosNum;
    FaceProgress stuInfos[100];
    uint8_t byReserved[516];
};
static_assert(sizeof(FaceFeatureAbstractEventInfo) == 62168);
void Fields(Io& io, FaceFeatureAbstractEventInfo& r);

}  // namespace kt::events
