// What people and things do within a region.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"
#include "ktprotocolstack/smartevents/Names.h"

namespace kt::smartevents {

struct CrossFenceDetectionEventInfo : SmartEvent, WithGroup
{
    KT_MSG_OBJECT stuObject;
    int32_t nUpstairsLineNum;
    ShortPoint stuUpstairsLine[20];
    int32_t nDownstairsLineNum;
    ShortPoint stuDownstairsLine[20];
    int32_t nTrackNum;
    ShortPoint stuTrack[20];
    LineDirection::Byte emDirection;
    SceneClass emClass;
    int32_t nPresetID;
};
// Declared in the namespace of the record, so that an unqualified call from a template finds the
// overload by argument-dependent lookup. Moving the struct elsewhere means moving this along with
// it.
void Fields(Io& io, CrossFenceDetectionEventInfo& r);

// Positions matter: "FastRun" has index 0, "AbruptSlowdown" 2. Append new names at the end, since
// inserting one shifts those behind it.
inline constexpr const char* kRunDetectionTypes[] = {"FastRun", "AbruptSpeedup", "AbruptSlowdown"};
using RunDetectionType = Named<kRunDetectionTypes, 0, NoCase>;

struct RunDetectionEventInfo : SmartEvent, WithGroup
{
    KT_MSG_OBJECT stuObject;
    double dbSpeed;
    double dbTriggerSpeed;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nTrackNum;
    ShortPoint stuTrack[20];
    RunDetectionType::Byte emRunType;
    SceneClass emClass;
};
void Fields(Io& io, RunDetectionEventInfo& r);

struct RetrogradeDetectionEventInfo : SmartEvent, WithGroup
{
    KT_MSG_OBJECT stuObject;
    int32_t nTrackNum;
    ShortPoint stuTrack[20];
    int32_t nDirectionNum;
    ShortPoint stuDirection[20];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
};
void Fields(Io& io, RetrogradeDetectionEventInfo& r);

struct DEV_EVENT_DENSITYDETECTION_INFO : SmartEvent
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[16];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    int32_t nUnit;
    int32_t nValue;
};
void Fields(Io& io, DEV_EVENT_DENSITYDETECTION_INFO& r);

// Gives each track its own count, so that an array of tracks can hold lines of different lengths,
// up to 20 points each.
struct ObjectTrack
{
    int32_t nPointNum;
    ShortPoint stuPoints[20];
};

void Convert(Io& at, ObjectTrack& track);

struct InRegionDetectionEventInfo : SmartEvent, WithGroup
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[16];
    int32_t nTracksNum;
    ObjectTrack stuTracks[16];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
};
void Fields(Io& io, InRegionDetectionEventInfo& r);

struct TakenAwayDetectionEventInfo : SmartEvent, WithGroup
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    // Only 16 bits wide, while the fence event keeps its preset in 32: an ID above 32767 does not
    // fit.
    int16_t nPresetID;
    char szPresetName[64];
    char szEventLongID[52];
};
void Fields(Io& io, TakenAwayDetectionEventInfo& r);

struct PrisonerRiseDetectionEventInfo : SmartEvent, WithGroup, WithInitialUTC
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    char szSerialUUID[22];
};
void Fields(Io& io, PrisonerRiseDetectionEventInfo& r);

struct QueueDetectionEventInfo : SmartEvent, WithGroup
{
    // No count goes with these points. They are set only when "DetectLine" has exactly two
    // elements and otherwise keep their former content, so start from a zeroed record and do not
    // take two zero points for a real line.
    ShortPoint stuDetectLine[2];
};
void Fields(Io& io, QueueDetectionEventInfo& r);

// Both values are plain numbers without a range check in Fields, so a reader has to judge them
// itself.
struct AudioAbnormalDetectionEventInfo : SmartEvent, WithGroup
{
    int32_t nDecibel;
    int32_t nFrequency;
};
void Fields(Io& io, AudioAbnormalDetectionEventInfo& r);

}  // namespace kt::smartevents
