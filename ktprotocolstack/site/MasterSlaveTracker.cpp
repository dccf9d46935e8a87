#include "ktprotocolstack/site/MasterSlaveTracker.h"

#include <algorithm>
#include <cstring>

#include "Utils/ParamConvert.h"
#include "Utils/TextFields.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt::site {
namespace {

// One side of a method: its record, and the list by which that travels.
struct Side
{
    AnyRecord (*make)();
    void (*release)(void* record);  // tells the record's type, too
    void (*copy)(const void* from, void* to);
    void (*list)(Io& io, void* record);  // null: nothing of it travels
};

template <class T, auto copy, void (*list)(Io&, T&) = Fields>
constexpr Side kSide{&MakeAnyRecord<T>, &DeleteRecord<T>,
                     [](const void* from, void* to) { copy(static_cast<const T*>(from), static_cast<T*>(to)); },
                     [](Io& io, void* record) { list(io, *static_cast<T*>(record)); }};

template <Literal key>
void PointAt(Io& io, MasterSlavePointInfo& r)
{
    io(key.text, Unchecked{r.point});
}

template <Literal key>
constexpr Side kPoint = kSide<MasterSlavePointInfo, CopyMasterSlavePointInfo, PointAt<key>>;
constexpr Side kEmpty{&MakeAnyRecord<MasterSlaveEmptyInfo>, &DeleteRecord<MasterSlaveEmptyInfo>,
                      [](const void*, void*) {}, nullptr};

struct Method
{
    std::string_view name;
    Side params = kEmpty, result = kEmpty;
};
constexpr Method kMethods[] = {
    {"masterSlaveTracker.start"},
    {"masterSlaveTracker.stop"},
    {"masterSlaveTracker.selectPointTrack", kPoint<"point">},
    {"masterSlaveTracker.manualSelectObjectTrack", kSide<MasterSlaveObjectParam, CopyMasterSlaveObjectParam>},
    {"masterSlaveTracker.getCalibratePoints", kEmpty, kSide<CalibratePointsResult, CopyCalibratePointsResult>},
    {"masterSlaveTracker.calibrate"},
    {"masterSlaveTracker.addCalibratePoint", kSide<AddCalibratePointParam, CopyAddCalibratePointParam>,
     kPoint<"slavePoint">},
    {"masterSlaveTracker.removeCalibratePoint", kPoint<"masterPoint">},
    {"masterSlaveTracker.markSceneMaxZoom"},
};

const Side* SideOf(const MasterSlaveMethodInfo& info, Side Method::* side)
{
    const auto* const method = std::ranges::find(kMethods, FieldText(info.method), &Method::name);
    return method == std::end(kMethods) ? nullptr : &(method->*side);
}

// The method may have been changed since its record was made.
bool Holds(const MasterSlaveMethodInfo& info, const Side& side)
{
    return info.record && info.record.get_deleter().release == side.release;
}

bool Alloc(MasterSlaveMethodInfo* info, Side Method::* which)
{
    if (!info) return false;
    const Side* const side = SideOf(*info, which);
    return info->record || !side || WithinAllowance([&] { info->record = side->make(); });
}

bool Copy(const MasterSlaveMethodInfo* from, MasterSlaveMethodInfo* to, Side Method::* which)
{
    if (!from || !to) return false;
    const Side* const side = SideOf(*from, which);
    if (side && Holds(*from, *side) && Holds(*to, *side)) side->copy(from->record.get(), to->record.get());
    return true;
}

template <class Position>
bool Ptz(Io& io, Position& position)
{
    if (!io.Has("ptz", arrayValue)) return false;
    io("ptz", Unchecked{position});
    return true;
}

}  // namespace

void Fields(Io& io, MasterSlaveObjectParam& r)
{
    int32_t id = std::max(r.objectId, -1);
    Rect nowhere{};
    io.At("object")("ObjectID", id)("BoundingBox", nowhere);
    if (io.reads) r.objectId = id;
}

void Fields(Io& io, CalibratePointInfo& r)
{
    io("masterPoint", Unchecked{r.masterPoint})("slavePoint", Unchecked{r.slavePoint});
}

void Fields(Io& io, AddCalibratePointParam& r)
{
    io("slavePointEnable", r.slavePointEnable);
    Fields(io, r.point);
}

void Fields(Io& io, CalibratePointsResult& r)
{
    io("pointGroups", List{r.count, r.points});
}

bool AllocMasterSlaveParams(MasterSlaveMethodInfo* info)
{
    return Alloc(info, &Method::params);
}

bool AllocMasterSlaveResult(MasterSlaveMethodInfo* info)
{
    return Alloc(info, &Method::result);
}

bool FreeMasterSlaveParams(MasterSlaveMethodInfo* info)
{
    if (!info || !info->record) return false;
    if (SideOf(*info, &Method::params)) info->record.reset();
    return true;
}

bool CopyMasterSlaveParams(const MasterSlaveMethodInfo* from, MasterSlaveMethodInfo* to)
{
    return Copy(from, to, &Method::params);
}

bool CopyMasterSlaveResult(const MasterSlaveMethodInfo* from, MasterSlaveMethodInfo* to)
{
    return Copy(from, to, &Method::result);
}

bool CReqMainSub::SetRequestInfo(uint32_t session, uint32_t object, uint32_t id)
{
    m_info = {session, id, object};
    return true;
}

bool CReqMainSub::SetMethod(const char* method)
{
    if (method) m_expected.assign(method, strnlen(method, sizeof out.method - 1));
    return method;
}

char* CReqMainSub::Serialize(int* length)
{
    *length = 0;
    const Side* const side = SideOf(in, &Method::params);
    if (!in.method[0] || (side && !Holds(in, *side))) return nullptr;
    char* text = nullptr;
    WithinAllowance([&] {
        Value root;
        Io params = Io::Writer(root["params"]);
        if (side && side->list) side->list(params, in.record.get());
        text = NewText(root, std::string(FieldText(in.method)).c_str(), m_info, ObjectAlways, length);
    });
    return text;
}

int CReqMainSub::OnPacket(const char* text, int length)
{
    Value root;
    if (!ReadPacket(text, length, root)) return 0;
    const Value& answer = root;
    MasterSlaveMethodInfo next;
    (m_expected.empty() ? FieldText(in.method) : std::string_view(m_expected))
        .copy(next.method, sizeof next.method - 1);
    if (const Side* const side = SideOf(next, &Method::result); side && side->list) {
        next.record = side->make();
        Io params = Io::Reader(answer["params"]);
        side->list(params, next.record.get());
    }
    if (!answer["result"].isNull()) m_result = answer["result"].asBool();
    out = std::move(next);
    return 1;
}

void Fields(Io& io, MasterSlaveGroupAttachParam& r)
{
    io("group", r.group)("Channel", r.channel);
}

void Fields(Io& io, MasterSlaveMasterInfo& r)
{
    io("Channel", r.channel)("Serial", r.serial);
}

void Fields(Io& io, MasterSlaveSlaveInfo& r)
{
    io("Channel", r.channel)("Serial", r.serial)("Region", List{r.regionPointCount, r.region});
}

void Fields(Io& io, MasterSlaveGroupInfo& r)
{
    io("Name", r.name)("Group", r.group)("MasterType", r.masterType);
    io("Master", List{r.masterCount, r.masters})("Slaver", List{r.slaveCount, r.slaves});
    const auto digit = [](int32_t count) { return int32_t(std::min(uint32_t(count), 5u)); };
    int32_t type = digit(r.masterCount) * 10 + digit(r.slaveCount);  // holds both counts
    io("Type", type);
    if (io.reads) r.masterCount = digit(type / 10), r.slaveCount = digit(type % 10);
}

void Fields(Io& io, MasterSlaveLinkParam& r)
{
    io("group", r.group)("slave", r.slave)("master", r.master)("Channel", r.channel);
}

void Fields(Io& io, MasterSlavePointTrackParam& r)
{
    io("token", r.token)("point", r.point)("masterInfo", r.masterInfo);
}

void Fields(Io& io, MasterSlaveObjectTrackParam& r)
{
    io("token", r.token)("class", r.objectClass)("objectID", r.objectId);
}

void Fields(Io& io, MasterSlaveRectTrackParam& r)
{
    io("token", r.token)("rect", r.rect)("Direction", r.direction);
}

void Fields(Io& io, MasterSlaveRectPtzParam& r)
{
    io("Token", r.token)("Rect", r.rect)("PTZ", r.ptz);
}

void Fields(Io& io, MasterSlaveTrackerCapsInfo& r)
{
    io("role", r.role)("CaliSceneCnt", r.caliSceneCnt);
    io("CaliSceneSplit", r.caliSceneSplit);
    io("CalibrationModes", List{r.calibrationModeCount, r.calibrationModes});
    Io track = io.At("MasterSlaveTrack");
    const auto channel = [](Io& at, int32_t& number) { at("Channel", number); };
    track("Support", r.support)("Master", Each(r.masterCount, r.masterChannels, channel));
    track("Slaver", Each(r.slaveCount, r.slaveChannels, channel));
    if (io.reads) r.supportMode = "Default";
    track.IfPresent("SupportMode", r.supportMode);
}

void CopyMasterSlavePointInfo(const MasterSlavePointInfo* from, MasterSlavePointInfo* to)
{
    using T = MasterSlavePointInfo;
    CopyFields(from, to, &T::point);
}

void CopyMasterSlaveObjectParam(const MasterSlaveObjectParam* from, MasterSlaveObjectParam* to)
{
    using T = MasterSlaveObjectParam;
    CopyFields(from, to, &T::objectId);
}

void CopyCalibratePointInfo(const CalibratePointInfo* from, CalibratePointInfo* to)
{
    using T = CalibratePointInfo;
    CopyFields(from, to, &T::masterPoint, &T::slavePoint);
}

void CopyAddCalibratePointParam(const AddCalibratePointParam* from, AddCalibratePointParam* to)
{
    using T = AddCalibratePointParam;
    CopyFields(from, to, &T::slavePointEnable, Nested(&T::point, CopyCalibratePointInfo));
}

void CopyCalibratePointsResult(const CalibratePointsResult* from, CalibratePointsResult* to)
{
    using T = CalibratePointsResult;
    CopyFields(from, to, &T::count, Entries(&T::points, CopyCalibratePointInfo));
}

void Fields(Io& io, MasterSlaveTokenInfo& r)
{
    io("token", r.token);
}

bool Fields(Io& io, MasterSlaveShortPtzInfo& r)
{
    return Ptz(io, r.ptz);
}

bool Fields(Io& io, MasterSlavePtzInfo& r)
{
    return Ptz(io, r.ptz);
}

void Fields(Io& io, MasterSlaveRectInfo& r)
{
    io("Rect", r.rect);
}

void Fields(Io& io, MasterSlaveChannelParam& r)
{
    io("Channel", r.channel);
}

}  // namespace kt::site
