#include "ktprotocolstack/site/MasterSlaveTracker.h"

#include <algorithm>

namespace kt::site {

void Fields(Io& io, MasterSlaveObjectParam& r)
{
    int32_t id = std::max(r.objectId, -1);
    Rect nowhere{};
    io.At("object")("ObjectID", id)("BoundingBox", nowhere);
    if (io.reads) r.objectId = id;
}

void Fields(Io& io, CalibratePointInfo& r)
{
    io("masterPoint", r.masterPoint)("slavePoint", r.slavePoint);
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
    int32_t type = digit(r.masterCount) * 10 + digit(r.slaveCount);  // tells both counts
    if (io.Probing()) return;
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
    if (io.reads) r.supportMode = 3;
    track.IfPresent("SupportMode", r.supportMode);
}

}  // namespace kt::site
