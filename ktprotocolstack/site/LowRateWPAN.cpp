#include "ktprotocolstack/site/LowRateWPAN.h"

#include <algorithm>
#include <cstring>

#include "ktprotocolstack/base/AddsRecords.h"

namespace kt::site {
namespace {

void Id(Io& io, uint64_t& id)
{
    uint32_t low = GetLow32(id), high = GetHigh32(id);
    io("ID", low)("IDH", high);
    if (io.reads) id = (io.Has("ID") ? low : id) | MakeUInt64(high, 0);
}

// A text that may also be sent as true or false.
template <size_t N>
void AnyText(Io& io, const char* key, char (&text)[N])
{
    if (io.In()[key].isBool())
        Read(Value(io.In()[key].asString()), text);
    else
        io(key, text);
}

// What every exchange has of an accessory.
void Always(Io& io, QX_WirelessDeviceInfo& r)
{
    Id(io, r.nID);
    AnyText(io, "Name", r.szName);
    io("SN", r.szSN)("SenseMethod", Names{r.emSenseMethod, kWirelessSenseMethods});
    io("TaskID", r.nTaskID)("RoomNo", r.szRoomNo);
}

void Listed(Io& io, QX_WirelessDeviceInfo& r)
{
    Always(io, r);
    AnyText(io, "User", r.szUser);
    io("Enable", Flag{r.bEnable})("Type", Names{r.emType, kPanelDevices});
    io("Mode", Names{r.emMode, kWirelessDeviceModes})("Channel", r.nChannel);
    io("MaxFingerprints", r.nMaxFingerprints)("MaxCards", r.nMaxCards);
    io("MaxPwd", r.nMaxPasswords)("RandSalt", r.szRandSalt);
}

void ToText(const NameTable& table, const int* number, std::string* text)
{
    if (const char* const name = number && text ? table.NameOf(*number) : nullptr) *text = name;
}

void CopyUpToTheRoom(const ListedAccessory* from, ListedAccessory* to)
{
    using T = ListedAccessory;
    CopyFields(from, to, &T::nID, &T::emType, &T::szUser, &T::bEnable, &T::szName, &T::nChannel, &T::emMode,
               &T::emSenseMethod, &T::szSN, &T::nTaskID, &T::szRoomNo);
}

}  // namespace

int WirelessDeviceTypeFromText(const std::string& text)
{
    return WirelessDeviceType::FromName(text);
}

int WirelessDeviceModeFromText(const std::string& text)
{
    return WirelessDeviceMode::FromName(text);
}

void WirelessDeviceTypeToText(const int* type, std::string* text)
{
    ToText(WirelessDeviceType::kTable, type, text);
}

void WirelessDeviceModeToText(const int* mode, std::string* text)
{
    ToText(WirelessDeviceMode::kTable, mode, text);
}

bool ParseWirelessDeviceInfo(const Value& item, QX_WirelessDeviceInfo* accessory)
{
    if (item.isNull() || !accessory) return false;
    Read(item, As<&Listed>(*accessory));
    return true;
}

void CopyWirelessDeviceParam(const AccessoryChange* from, AccessoryChange* to)
{
    CopyFields(from, to, Nested(&AccessoryChange::stuDevice, CopyUpToTheRoom));
}

void Fields(Io& io, ListedAccessory& r)
{
    Listed(io, r);
}

void Fields(Io& io, AddedAccessory& r)
{
    Io info = io.At("info");
    Always(info, r.stuDevice);
    info("Channel", r.stuDevice.nChannel)("Type", Names{r.stuDevice.emType, kPanelDevices});
}

void Fields(Io& io, ModifiedAccessory& r)
{
    if (r.stuDevice.original) return void(io("info", r.stuDevice));
    Io info = io.At("info");
    Always(info, r.stuDevice);
    info("User", r.stuDevice.szUser)("Enable", FlagOne{r.stuDevice.bEnable});
    info("Mode", Names{r.stuDevice.emMode, kWirelessDeviceModes});
}

bool Fields(Io& io, RemovedAccessory& r)
{
    Id(io, r.nID);
    io("SN", r.szSN);
    return io.reads || r.nID != 0 || r.szSN[0];
}

bool CReqLowRateWPANCodeIDList::ParseResult(const Value& answer)
{
    if (!answer["result"].asBool()) return false;
    const Value& list = answer["params"]["info"];
    if (in.startIndex == 0) out.value.clear();
    Read(list, AddedTo{out.value});
    in.total = list.isArray() ? int32_t(list.size()) : 0;
    return true;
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
    io("Online", Lenient{Range{r.online, 0, 2, 0}})("AlarmState", Range{r.alarmState, 0, 1, -1})("Version", r.version);
}

bool Fields(Io& io, AccessoryStatusInfo& r)
{
    io("Status", List{r.statusCount, r.status});
    return io.Has("Status", arrayValue);
}

void Fields(Io& io, AccessoryDetailQuery& r)
{
    io.At("Condition")("SN", List{r.serialNumberCount, r.serialNumbers, NullWhenEmpty});
}

bool Fields(Io& io, AccessoryDetailListInfo& r)
{
    if (!io.reads) return true;
    r.count = 0;
    if (!r.accessories || !io.Has("Info", arrayValue)) return false;
    if (r.capacity == 0) return true;
    char* entry = reinterpret_cast<char*>(r.accessories);
    uint32_t step;
    std::memcpy(&step, entry, sizeof step);
    if (step < sizeof step) return false;
    const Value& list = io.In()["Info"];
    for (; r.count < std::min(r.capacity, list.size()); ++r.count, entry += step) {
        AccessoryDetailInfo whole{};
        Read(list[r.count], whole);
        std::memcpy(entry, &step, sizeof step);  // the copy must not reach into the next entry
        CopyAccessoryDetailInfo(&whole, reinterpret_cast<AccessoryDetailInfo*>(entry));
    }
    return true;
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
    } else if (io.Has("info", arrayValue)) {
        io("info", List{r.count, r.items});
    }
}

bool Fields(Io& io, WirelessNotice& r)
{
    static constexpr const char* kErrors[] = {"", "Existed", "Other"};
    io("error", Names{r.error, kErrors});
    Io list = io.At("info"), first = list.Element(0);
    if (r.error == kAccessoryRead && !first.Has()) r.error = kAccessoryOther;
    if (r.error != kAccessoryRead) return false;
    Convert(first, r.accessory);
    return true;
}

int CReqLowRateWPANNotify::OnPacket(const char* text, int length)
{
    out.error = kAccessoryOther;  // unless the packet gets as far as its list
    return Attach::OnPacket(text, length);
}

void Fields(Io& io, WirelessCodeIdNumInfo& r)
{
    io("totalNum", r.totalNum);
}

void Fields(Io& io, WirelessWorkModeParam& r)
{
    io("mode", r.mode);
}

void CopyWirelessCodeIdListParam(const WirelessCodeIdListParam* from, WirelessCodeIdListParam* to)
{
    using T = WirelessCodeIdListParam;
    CopyFields(from, to, &T::startIndex, &T::num, &T::total, &T::qwReserved);
}

void CopyWirelessCodeIdNumInfo(const WirelessCodeIdNumInfo* from, WirelessCodeIdNumInfo* to)
{
    using T = WirelessCodeIdNumInfo;
    CopyFields(from, to, &T::totalNum);
}

void CopyWirelessWorkModeParam(const WirelessWorkModeParam* from, WirelessWorkModeParam* to)
{
    using T = WirelessWorkModeParam;
    CopyFields(from, to, &T::mode);
}

void CopyAccessoryStatusInfo(const AccessoryStatusInfo* from, AccessoryStatusInfo* to)
{
    using T = AccessoryStatusInfo;
    CopyFields(from, to, &T::serialNumberCount, &T::serialNumbers, &T::statusCount, &T::status);
}

void CopyAccessoryDetailListInfo(const AccessoryDetailListInfo* from, AccessoryDetailListInfo* to)
{
    using T = AccessoryDetailListInfo;
    CopyFields(from, to, &T::serialNumberCount, &T::serialNumbers, &T::capacity, &T::accessories, &T::count);
}

void CopyAccessoryDetailParam(const AccessoryDetailParam* from, AccessoryDetailParam* to)
{
    using T = AccessoryDetailParam;
    CopyFields(from, to, Nested(&T::info, CopyAccessoryDetailInfo));
}

}  // namespace kt::site
