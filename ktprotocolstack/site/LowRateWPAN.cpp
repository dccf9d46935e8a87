#include "ktprotocolstack/site/LowRateWPAN.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::site {
namespace {

constexpr const char* kModes[] = {"", "Normal", "Polling"};
constexpr const char* kSenseMethods[] = {"",
                                         "DoorMagnetism",
                                         "GasSensor",
                                         "CurtainSensor",
                                         "MobileSensor",
                                         "PassiveInfrared",
                                         "UrgencyButton",
                                         "SmokingSensor",
                                         "DoubleMethod",
                                         "WaterSensor",
                                         "ThreeMethod"};

struct IdHalf
{
    uint64_t& id;
    int shift;
};
void Convert(Io& at, const IdHalf& half)
{
    uint32_t number = uint32_t(half.id >> half.shift);
    Qorlix::Json::Convert(at, number);
    if (at.reads) half.id = (half.id & ~(uint64_t{UINT32_MAX} << half.shift)) | uint64_t{number} << half.shift;
}

// What is told of an accessory in every exchange.
void Always(Io& io, QX_WirelessDeviceInfo& r)
{
    io("ID", IdHalf{r.nID, 0})("IDH", IdHalf{r.nID, 32})("Name", r.szName)("SN", r.szSN);
    io("SenseMethod", Names{r.emSenseMethod, kSenseMethods})("TaskID", r.nTaskID)("RoomNo", r.szRoomNo);
}

}  // namespace

void Fields(Io& io, ListedAccessory& r)
{
    Always(io, r);
    io("User", r.szUser)("Enable", Flag{r.bEnable})("Type", Names{r.emType, kPanelDevices})("Mode",
                                                                                            Names{r.emMode, kModes});
    io("Channel", r.nChannel)("MaxFingerprints", r.nMaxFingerprints)("MaxCards", r.nMaxCards);
    io("MaxPwd", r.nMaxPasswords)("RandSalt", r.szRandSalt);
}

void Fields(Io& io, AddedAccessory& r)
{
    Io info = io.At("info");
    Always(info, r);
    info("Channel", r.nChannel)("Type", Names{r.emType, kPanelDevices});
}

void Fields(Io& io, ModifiedAccessory& r)
{
    Io info = io.At("info");
    Always(info, r);
    info("User", r.szUser)("Enable", FlagOne{r.bEnable})("Mode", Names{r.emMode, kModes});
}

void Fields(Io& io, RemovedAccessory& r)
{
    io("ID", IdHalf{r.nID, 0})("IDH", IdHalf{r.nID, 32})("SN", r.szSN);
}

void Fields(Io& io, WirelessCodeIdListParam& r)
{
    io("startIndex", r.startIndex)("num", r.num);
}

void Fields(Io& io, AccessoryPowerParam& r)
{
    io("power", r.power)("SN", r.serialNumber);
}

void Fields(Io& io, AccessoryStatusParam& r)
{
    io("SN", List{r.serialNumberCount, r.serialNumbers});
}

void Fields(Io& io, AccessoryStatusItem& r)
{
    io("SN", r.serialNumber)("Percent", r.percent)("Volt", r.voltage)("Intensity", r.intensity)("Signal", r.signal);
    io("Tamper", r.tamper)("DoorState", r.doorState)("Name", r.name);
    io("Online", Range{r.online, 0, 2, 0})("AlarmState", Range{r.alarmState, 0, 1, -1})("Version", r.version);
}

bool Fields(Io& io, AccessoryStatusInfo& r)
{
    io("Status", List{r.statusCount, r.status});
    return io.In()["Status"].type() == arrayValue;
}

void Fields(Io& io, AccessoryDetailQuery& r)
{
    io.At("Condition")("SN", List{r.serialNumberCount, r.serialNumbers, NullWhenEmpty});
}

bool Fields(Io& io, AccessoryDetailListInfo& r)
{
    io("Info", OwnedList<AccessoryDetailInfo>{r.count, r.accessories, 1024});
    return io.In()["Info"].type() == arrayValue;
}

bool Fields(Io& io, AccessoryDetailParam& r)
{
    if (!io.reads && !r.info.serialNumber[0]) return false;
    io("Info", r.info);
    if (!io.reads) io.At("Condition")("SN", r.info.serialNumber);
    return true;
}

void Fields(Io& io, WirelessSignalItem& r)
{
    io("SN", r.serialNumber)("Signal", r.signal);
}

void Fields(Io& io, WirelessSignalListInfo& r)
{
    if (io.In()["info"].type() == objectValue) {  // a single accessory has no list
        r.count = 1;
        io("info", r.items[0]);
    } else {
        io.IfArray("info", List{r.count, r.items});
    }
}

bool Fields(Io& io, WirelessNotice& r)
{
    static constexpr const char* kErrors[] = {"", "Existed", "Other"};
    io("error", Names{r.error, kErrors});
    if (io.reads && !io.Probing()) {
        const Value& first = io.In()["info"][0];
        if (r.error == kAccessoryRead && first.isNull()) r.error = kAccessoryOther;
        if (r.error != kAccessoryRead) return false;
    }
    Io list = io.At("info"), first = list.Element(0);
    Fields(first, r.accessory);
    return true;
}

}  // namespace kt::site
