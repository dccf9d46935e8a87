#include "ktprotocolstack/traffic/TrafficDeviceFunc.h"

#include <cstdlib>

namespace kt::traffic {
namespace {

struct Kbps  // 2048kbps
{
    uint32_t& field;
};
void Convert(Io& at, const Kbps& rate)
{
    if (at.Sample(rate.field, 0, INT32_MAX)) return;
    if (!at.reads) return void(at.Out() = std::to_string(rate.field) + "kbps");
    const std::string text = at.In().asString();
    if (!text.empty() && text[0] >= '0' && text[0] <= '9') rate.field = uint32_t(strtoul(text.c_str(), nullptr, 10));
}

template <class Item>
bool Peripheral(Io& io, Item& r)  // false: null, which leaves the item
{
    if (!io.Has()) return false;
    io.IfPresent("Vendor", r.header.vendor).IfPresent("Type", r.header.type).IfPresent("Version", r.header.version);
    io.IfPresent("SerialNo", r.header.serialNo);
    io("WokingState", r.workingState)("MatchState", r.matchState);  // the device spells it so
    return true;
}

// Anything but a list leaves what is there.
template <class Item, size_t N>
void IfList(Io& io, const char* key, int32_t& count, Item (&items)[N])
{
    if (io.Has(key, arrayValue)) io(key, List{count, items});
}

}  // namespace

void Fields(Io& io, TrafficStorageDetail& r)
{
    io("TotalBytes", r.totalBytes)("UsedBytes", r.usedBytes)("IsError", r.isError);
}

void Fields(Io& io, TrafficStorageInfo& r)
{
    if (!io.Has()) return;
    IfList(io("State", r.state), "Detail", r.detailCount, r.details);
}

void Fields(Io& io, TrafficNetResources& r)
{
    io("IPChanneIn", Kbps{r.ipChannelIn})("NetRemain", Kbps{r.netRemain})("NetCapability", Kbps{r.netCapability});
    io("RemotePreview", Kbps{r.remotePreview})("RemotePlayAndDownload", Kbps{r.remotePlayAndDownload});
    io("RemoteSendRemain", Kbps{r.remoteSendRemain})("RemoteSendCapability", Kbps{r.remoteSendCapability});
}

void Fields(Io& io, TrafficCameraWorkState& r)
{
    io("Online", r.online)("Version", r.version)("Temperature", r.temperature)("Power", r.power);
    IfList(io("CPUUsage", r.cpuUsage), "StorageInfo", r.storageCount, r.storages);
    if (io.Has("UpTime")) io.At("UpTime")("Last", r.upTimeLast)("Total", r.upTimeTotal);
    if (io.Has("MemoryInfo")) io.At("MemoryInfo")("total", r.memoryTotal)("free", r.memoryFree);
    io.IfPresent("DeviceType", r.deviceType)("NetResourceStat", r.netResources);
}

void Fields(Io& io, TrafficDetectorInfo& r)
{
    if (Peripheral(io, r)) IfList(io, "Usage", r.usageCount, r.usages);
}

void Fields(Io& io, TrafficLampInfo& r)
{
    Peripheral(io, r);
}

void Fields(Io& io, TrafficLampExInfo& r)
{
    if (!Peripheral(io, r)) return;
    io("Address", r.address)("WokingStateCode", r.workingStateCode)("Luminance", r.luminance);
    io("Sensibility", r.sensitivity)("Power", r.power);
}

void Fields(Io& io, TrafficCameraStateInfo& r)
{
    io("Channel", r.channel);
    Io camera = io.At("Camera"), parts = camera.IfPresent("WorkState", r.workState).At("Peripheral");
    IfList(parts, "DetectorInfo", r.detectors.count, r.detectors.items);
    IfList(parts, "StroboscopicLampInfo", r.stroboscopicLamps.count, r.stroboscopicLamps.items);
    IfList(parts, "FlashLampInfo", r.flashLamps.count, r.flashLamps.items);
    IfList(parts, "KtrsStroboscopicLampInfo", r.ktrsStroboscopicLamps.count, r.ktrsStroboscopicLamps.items);
    IfList(parts, "KtrsFlashLampInfo", r.ktrsFlashLamps.count, r.ktrsFlashLamps.items);
    IfList(parts, "KtrsSteadyLampInfo", r.ktrsSteadyLamps.count, r.ktrsSteadyLamps.items);
}

bool ParseTrafficDeviceLocalState(const Value& value, TrafficCameraStateInfo* out)
{
    return out && (value["Local"].isNull() || ParseRecord(value["Local"], &out->workState));
}

}  // namespace kt::traffic
