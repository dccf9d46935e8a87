// A camera that watches a scene, and others that follow what it points out. Calibration pairs points of their pictures.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::site {

struct MasterSlaveObjectParam
{
    uint32_t dwSize = sizeof(MasterSlaveObjectParam);
    int32_t objectId;  // negative: none
};
static_assert(sizeof(MasterSlaveObjectParam) == 8);
void Fields(Io& io, MasterSlaveObjectParam& r);

struct CalibratePointInfo
{
    uint32_t dwSize = sizeof(CalibratePointInfo);
    ShortPoint masterPoint;
    ShortPoint slavePoint;
};
static_assert(sizeof(CalibratePointInfo) == 12);
void Fields(Io& io, CalibratePointInfo& r);

struct AddCalibratePointParam
{
    uint32_t dwSize = sizeof(AddCalibratePointParam);
    BOOL slavePointEnable;
    CalibratePointInfo point;
};
static_assert(sizeof(AddCalibratePointParam) == 20);
void Fields(Io& io, AddCalibratePointParam& r);

struct CalibratePointsResult
{
    uint32_t dwSize = sizeof(CalibratePointsResult);
    int32_t count;
    CalibratePointInfo points[256];
};
static_assert(sizeof(CalibratePointsResult) == 3080);
void Fields(Io& io, CalibratePointsResult& r);

template <Literal method, class In = None, class Out = None>
using TrackerRequest = Request<method, In, Out, Answer::Default, ObjectAlways>;

using CReqMainSubStart = TrackerRequest<"masterSlaveTracker.start">;
using CReqMainSubStop = TrackerRequest<"masterSlaveTracker.stop">;
using CReqMainSubSelectPointTrack = TrackerRequest<"masterSlaveTracker.selectPointTrack", Member<"point", ShortPoint>>;
using CReqMainSubManualSelectObjectTrack =
    TrackerRequest<"masterSlaveTracker.manualSelectObjectTrack", MasterSlaveObjectParam>;
using CReqMainSubGetCalibratePoints =
    TrackerRequest<"masterSlaveTracker.getCalibratePoints", None, CalibratePointsResult>;
using CReqMainSubCalibrate = TrackerRequest<"masterSlaveTracker.calibrate">;
using CReqMainSubAddCalibratePoint =
    TrackerRequest<"masterSlaveTracker.addCalibratePoint", AddCalibratePointParam, Member<"slavePoint", ShortPoint>>;
using CReqMainSubRemoveCalibratePoint =
    TrackerRequest<"masterSlaveTracker.removeCalibratePoint", Member<"masterPoint", ShortPoint>>;
using CReqMainSubMarkSceneMaxZoom = TrackerRequest<"masterSlaveTracker.markSceneMaxZoom">;

// ---- groups of cameras ----

struct MasterSlaveGroupAttachParam
{
    uint32_t dwSize = sizeof(MasterSlaveGroupAttachParam);
    uint64_t qwReserved[2];
    int32_t group;
    int32_t channel;
};
static_assert(sizeof(MasterSlaveGroupAttachParam) == 32);
void Fields(Io& io, MasterSlaveGroupAttachParam& r);

using CReqMainSubGroupAttach =
    Attach<"masterSlaveGroup.attach", "", None, MasterSlaveGroupAttachParam, Proc::None, AnyAnswer>;
using CReqMainSubGroupDetach = Detach<"masterSlaveGroup.detach">;

struct MasterSlaveMasterInfo
{
    int32_t channel;
    char serial[48];
};
void Fields(Io& io, MasterSlaveMasterInfo& r);

struct MasterSlaveSlaveInfo
{
    int32_t channel;
    char serial[48];
    int32_t regionPointCount;
    Point region[20];
};
void Fields(Io& io, MasterSlaveSlaveInfo& r);

inline constexpr const char* kMasterTypes[] = {"", "FishEye", "Camera"};
using MasterType = Named<kMasterTypes>;

struct MasterSlaveGroupInfo
{
    char name[64];
    int32_t group;
    MasterType masterType;
    int32_t masterCount;
    MasterSlaveMasterInfo masters[5];
    int32_t slaveCount;
    MasterSlaveSlaveInfo slaves[5];
};
void Fields(Io& io, MasterSlaveGroupInfo& r);

// ---- records of further exchanges ----

struct ShortPtz
{
    using Number = int16_t;
    Number nPan, nTilt, nZoom;
};
inline bool Convert(Io& at, ShortPtz& ptz)
{
    return ConvertTuple(at, TupleOf(ptz));
}

struct MasterSlaveLinkParam
{
    uint32_t dwSize = sizeof(MasterSlaveLinkParam);
    int32_t group;
    int32_t slave;
    int32_t master;
    int32_t channel;
};
void Fields(Io& io, MasterSlaveLinkParam& r);

struct MasterSlavePointTrackParam
{
    uint32_t dwSize = sizeof(MasterSlavePointTrackParam);
    uint32_t token;
    ShortPoint point;
    ShortPtz masterInfo;
};
void Fields(Io& io, MasterSlavePointTrackParam& r);

struct MasterSlaveObjectTrackParam
{
    uint32_t dwSize = sizeof(MasterSlaveObjectTrackParam);
    uint32_t token;
    char objectClass[16];
    uint32_t objectId;
};
void Fields(Io& io, MasterSlaveObjectTrackParam& r);

struct MasterSlaveRectTrackParam
{
    uint32_t dwSize = sizeof(MasterSlaveRectTrackParam);
    uint32_t token;
    Rect rect;
    int32_t direction;
};
void Fields(Io& io, MasterSlaveRectTrackParam& r);

struct MasterSlaveRectPtzParam
{
    uint32_t dwSize = sizeof(MasterSlaveRectPtzParam);
    uint32_t token;
    PtzPosition ptz;
    Rect rect;
};
void Fields(Io& io, MasterSlaveRectPtzParam& r);

using MasterSlaveTokenInfo = Member<"token", uint32_t>;
using MasterSlaveShortPtzInfo = Member<"ptz", ShortPtz>;
using MasterSlavePtzInfo = Member<"ptz", PtzPosition>;
using MasterSlaveRectInfo = Member<"Rect", Rect>;
using MasterSlaveChannelParam = Member<"Channel", int32_t>;

inline constexpr const char* kMasterSlaveTrackerCapsRoles[] = {
    "",           "Commander",     "Proposer", "Judge", "HawkEye", "MultiSensor", "GlobalCamera", "NewCommander",
    "NewHawkEye", "GlobalCamera2", "CloseUp"};
using MasterSlaveTrackerCapsRole = Named<kMasterSlaveTrackerCapsRoles>;

inline constexpr const char* kSceneSplits[] = {"", "NoSplit", "HorizontalSplit"};
using SceneSplit = Named<kSceneSplits>;

inline constexpr const char* kSupportModes[] = {"", "Link", "Indepent", "Default"};  // the device spells it so
using SupportMode = Named<kSupportModes>;

struct MasterSlaveTrackerCapsInfo
{
    uint32_t dwSize = sizeof(MasterSlaveTrackerCapsInfo);
    MasterSlaveTrackerCapsRole role;
    int32_t calibrationModeCount;
    AutoOrManual calibrationModes[4];
    int32_t caliSceneCnt;
    SceneSplit caliSceneSplit;
    BOOL support;
    int32_t masterCount;
    int32_t masterChannels[16];
    int32_t slaveCount;
    int32_t slaveChannels[16];
    SupportMode supportMode;
};
void Fields(Io& io, MasterSlaveTrackerCapsInfo& r);

}  // namespace kt::site
