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
    if (at.Probing()) return Qorlix::Json::Convert(at, rate.field);
    if (!at.reads) return void(at.Out() = std::to_string(rate.field) + "kbps");
    const std::string text = at.In().asString();
    if (!text.empty() && text[0] >= '0' && text[0] <= '9') rate.field = uint32_t(strtoul(text.c_str(), nullptr, 10));
}

template <class Item>
void Peripheral(Io& io, Item& r)
{
    io.IfPresent("Vendor", r.header.vendor).IfPresent("Type", r.header.type).IfPresent("Version", r.header.version);
    io.IfPresent("SerialNo", r.header.serialNo);
    io("WokingState", r.workingState)("MatchState", r.matchState);  // the device spells it so
}

template <class Item>
List<Item> All(TrafficPeripherals<Item>& peripherals)
{
    return {peripherals.count, peripherals.items};
}

}  // namespace

void Fields(Io& io, TrafficStorageDetail& r)
{
    io("TotalBytes", r.totalBytes)("UsedBytes", r.usedBytes)("IsError", r.isError);
}

void Fields(Io& io, TrafficStorageInfo& r)
{
    io("State", r.state).IfPresent("Detail", List{r.detailCount, r.details});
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
    io("CPUUsage", r.cpuUsage).IfPresent("StorageInfo", List{r.storageCount, r.storages});
    io.At("UpTime").IfPresent("Last", r.upTimeLast).IfPresent("Total", r.upTimeTotal);
    io.At("MemoryInfo").IfPresent("total", r.memoryTotal).IfPresent("free", r.memoryFree);
    io.IfPresent("DeviceType", r.deviceType)("NetResourceStat", r.netResources);
}

void Fields(Io& io, TrafficDetectorInfo& r)
{
    Peripheral(io, r);
    io.IfPresent("Usage", List{r.usageCount, r.usages});
}

void Fields(Io& io, TrafficLampInfo& r)
{
    Peripheral(io, r);
}

void Fields(Io& io, TrafficLampExInfo& r)
{
    Peripheral(io, r);
    io("Address", r.address)("WokingStateCode", r.workingStateCode)("Luminance", r.luminance);
    io("Sensibility", r.sensitivity)("Power", r.power);
}

void Fields(Io& io, TrafficCameraStateInfo& r)
{
    io("Channel", r.channel);
    Io camera = io.At("Camera"), parts = camera.IfPresent("WorkState", r.workState).At("Peripheral");
    parts.IfPresent("DetectorInfo", All(r.detectors)).IfPresent("StroboscopicLampInfo", All(r.stroboscopicLamps));
    parts.IfPresent("FlashLampInfo", All(r.flashLamps));
    parts.IfPresent("KtrsStroboscopicLampInfo", All(r.ktrsStroboscopicLamps));
    parts.IfPresent("KtrsFlashLampInfo", All(r.ktrsFlashLamps));
    parts.IfPresent("KtrsSteadyLampInfo", All(r.ktrsSteadyLamps));
}

void ParseTrafficDeviceLocalState(const Value& value, TrafficCameraStateInfo& out)
{
    Io::Reader(value).IfPresent("Local", out.workState);
}

}  // namespace kt::traffic
