// A camera that watches a scene, and others that follow what it points out. Calibration pairs points of their pictures.
#pragma once

#include "Utils/EventRow.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::site {

struct MasterSlaveEmptyInfo
{
    uint32_t dwSize = sizeof(MasterSlaveEmptyInfo);
};

struct MasterSlavePointInfo
{
    uint32_t dwSize = sizeof(MasterSlavePointInfo);
    ShortPoint point;
};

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

void CopyMasterSlavePointInfo(const MasterSlavePointInfo* from, MasterSlavePointInfo* to);
void CopyMasterSlaveObjectParam(const MasterSlaveObjectParam* from, MasterSlaveObjectParam* to);
void CopyCalibratePointInfo(const CalibratePointInfo* from, CalibratePointInfo* to);
void CopyAddCalibratePointParam(const AddCalibratePointParam* from, AddCalibratePointParam* to);
void CopyCalibratePointsResult(const CalibratePointsResult* from, CalibratePointsResult* to);

// A method of "masterSlaveTracker" with its parameters or its result. Where no record is named, MasterSlaveEmptyInfo:
//     start, stop, calibrate, markSceneMaxZoom
//     selectPointTrack          MasterSlavePointInfo
//     manualSelectObjectTrack   MasterSlaveObjectParam
//     getCalibratePoints                                 gives CalibratePointsResult
//     addCalibratePoint         AddCalibratePointParam   gives MasterSlavePointInfo, the slave's
//     removeCalibratePoint      MasterSlavePointInfo, the master's
struct MasterSlaveMethodInfo
{
    template <class Record>
    Record* As() const  // null without a record of that type
    {
        return record && record.get_deleter().release == &DeleteRecord<Record> ? static_cast<Record*>(record.get())
                                                                               : nullptr;
    }

    char method[256]{};  // in full: "masterSlaveTracker.start"
    AnyRecord record;
};

// These choose the record by `method`, a copy by that of `from`. They do nothing for a method that is not named above.
bool AllocMasterSlaveParams(MasterSlaveMethodInfo* info);  // a record that is there stays; false: no memory
bool AllocMasterSlaveResult(MasterSlaveMethodInfo* info);
bool FreeMasterSlaveParams(MasterSlaveMethodInfo* info);  // false: there is no record
inline constexpr auto FreeMasterSlaveResult = &FreeMasterSlaveParams;
bool CopyMasterSlaveParams(const MasterSlaveMethodInfo* from, MasterSlaveMethodInfo* to);
bool CopyMasterSlaveResult(const MasterSlaveMethodInfo* from, MasterSlaveMethodInfo* to);

// Sends the method of `in`: a known one only with its record, any other without parameters. Deserialize gives 1 for
// every JSON text, and reads the points also from a refusal: GetResult says whether the device agreed.
class CReqMainSub : public IPDU
{
public:
    CReqMainSub() { noMemoryStatus = 0; }

    bool SetRequestInfo(uint32_t session, uint32_t object, uint32_t id);
    bool SetMethod(const char* method);  // whose answer is expected; without it, that of `in`
    char* Serialize(int* length) override;
    int GetResult() const { return m_result; }  // of the last answer that had one

    MasterSlaveMethodInfo in, out;

protected:
    int OnPacket(const char* text, int length) override;

private:
    RequestInfo m_info{};
    std::string m_expected;
    int32_t m_result = 0;
};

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
    Original original;
};
void Fields(Io& io, MasterSlaveMasterInfo& r);

struct MasterSlaveSlaveInfo
{
    int32_t channel;
    char serial[48];
    int32_t regionPointCount;
    Point region[20];
    Original original;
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
    Original original;
};
void Fields(Io& io, MasterSlaveGroupInfo& r);

// ---- records for requests that have no class here ----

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

struct MasterSlaveTokenInfo
{
    uint32_t dwSize = sizeof(MasterSlaveTokenInfo);
    uint32_t token;
};
void Fields(Io& io, MasterSlaveTokenInfo& r);

struct MasterSlaveShortPtzInfo
{
    uint32_t dwSize = sizeof(MasterSlaveShortPtzInfo);
    ShortPtz ptz;
};
bool Fields(Io& io, MasterSlaveShortPtzInfo& r);  // false: no list

struct MasterSlavePtzInfo
{
    uint32_t dwSize = sizeof(MasterSlavePtzInfo);
    PtzPosition ptz;
};
bool Fields(Io& io, MasterSlavePtzInfo& r);  // false: no list

struct MasterSlaveRectInfo
{
    uint32_t dwSize = sizeof(MasterSlaveRectInfo);
    Rect rect;
};
void Fields(Io& io, MasterSlaveRectInfo& r);

struct MasterSlaveChannelParam
{
    uint32_t dwSize = sizeof(MasterSlaveChannelParam);
    int32_t channel;
};
void Fields(Io& io, MasterSlaveChannelParam& r);

inline constexpr const char* kMasterSlaveRoles[] = {"",           "Commander",     "Proposer",     "Judge",
                                                    "HawkEye",    "MultiSensor",   "GlobalCamera", "NewCommander",
                                                    "NewHawkEye", "GlobalCamera2", "CloseUp"};
using MasterSlaveRole = Named<kMasterSlaveRoles>;

inline constexpr const char* kSceneSplits[] = {"", "NoSplit", "HorizontalSplit"};
using SceneSplit = Named<kSceneSplits>;

inline constexpr const char* kSupportModes[] = {"", "Link", "Indepent", "Default"};  // the device spells it so
using SupportMode = Named<kSupportModes>;

struct MasterSlaveTrackerCapsInfo
{
    uint32_t dwSize = sizeof(MasterSlaveTrackerCapsInfo);
    MasterSlaveRole role;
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

inline constexpr auto PackMasterSlaveGroupInfo = &PackRecord<MasterSlaveGroupInfo>;
inline constexpr auto PackMasterSlaveLink = &PackRecord<MasterSlaveLinkParam>;
inline constexpr auto PackMasterSlaveToken = &PackRecord<MasterSlaveTokenInfo>;
inline constexpr auto PackMasterSlavePointTrack = &PackRecord<MasterSlavePointTrackParam>;
inline constexpr auto PackMasterSlaveObjectTrack = &PackRecord<MasterSlaveObjectTrackParam>;
inline constexpr auto PackMasterSlaveRectTrack = &PackRecord<MasterSlaveRectTrackParam>;
inline constexpr auto PackMasterSlaveRectPtz = &PackRecord<MasterSlaveRectPtzParam>;
inline constexpr auto PackMasterSlaveChannel = &PackRecord<MasterSlaveChannelParam>;
inline constexpr auto ParseMasterSlaveGroupInfo = &ParseRecord<MasterSlaveGroupInfo>;
inline constexpr auto ParseMasterSlaveToken = &ParseRecord<MasterSlaveTokenInfo>;
inline constexpr auto ParseMasterSlaveShortPtz = &ParseRecord<MasterSlaveShortPtzInfo>;
inline constexpr auto ParseMasterSlavePtz = &ParseRecord<MasterSlavePtzInfo>;
inline constexpr auto ParseMasterSlaveRect = &ParseRecord<MasterSlaveRectInfo>;
inline constexpr auto ParseMasterSlaveTrackerCaps = &ParseRecord<MasterSlaveTrackerCapsInfo>;

}  // namespace kt::site
