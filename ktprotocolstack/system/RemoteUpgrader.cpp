#include "ktprotocolstack/system/RemoteUpgrader.h"

#include "ktprotocolstack/system/UpgradeNames.h"

namespace kt::system {
namespace {

bool WriteDevices(Io& io, const RemoteUpgraderDevice* devices, uint32_t count, bool withProtocol)
{
    if (!count || !devices) return false;
    Io list = io.At("list");
    for (uint32_t i = 0; i < count; ++i) {
        RemoteUpgraderDevice device = devices[i];
        Io at = list.Element(i);
        at("Channel", device.nChannel)("Device", device.szDevice);
        if (withProtocol) at("protocol", device.emProtocol);
    }
    return true;
}

}  // namespace

bool Fields(Io& io, RemoteUpgraderDevSelection& r)
{
    return io.reads || WriteDevices(io, r.pstuList, r.nCount, false);
}

bool Fields(Io& io, RemoteUpgraderDevListParam& r)
{
    io("filename", r.szFilename);
    return io.reads || WriteDevices(io, r.pstuList, r.nCount, true);
}

void Fields(Io& io, RemoteUpgraderPiece& r)
{
    io("totalLength", r.nTotalLength)("length", r.nLength);
}

void Fields(Io& io, UpdateSerialInfo& r)
{
    io("vendor", r.emVendor)("standard", r.emStandard);
    io("build", TimeText{r.stuBuild, Milliseconds})("Chip", r.szChip)("class", r.szClass)("serial", r.szSerial);
    io("language", r.szLanguage)("sn", r.szSn)("SWVersion", r.szSWVersion)("tag", r.szTag);
}

void Fields(Io& io, UpdateSerialList& r)
{
    if (io.In()["list"].type() == objectValue) {
        r.nCount = 1;
        io("list", r.stuInfos[0]);
    } else {
        io("list", List{r.nCount, r.stuInfos});
    }
}

bool Fields(Io& io, RemoteUpgraderUrlParam& r)
{
    io("url", r.szUrl)("spareUrl", List{r.nSpareUrlCount, r.szSpareUrls});
    io.At("param")("checkSum", r.szCheckSum)("checkType", r.nCheckType);
    return io.Targets("channels", List{r.nChannelCount, r.nChannels}) && int32_t(r.nChannelCount) >= 0;
}

void Fields(Io& io, ChooseChipParam& r)
{
    io("channel", r.nChannel)("chip", r.emChip);
}

void Fields(Io& io, RemoteUpgraderState& r)
{
    io("Channel", r.nChannel)("State", r.emState)("Progress", r.nProgress)("Device", r.szDevice);
}

void Fields(Io& io, AllRemoteUpgrades&)
{
    if (!io.reads) io.Out()["list"][0u] = "All";
}

void Fields(Io& io, UpdateSerialQuery& r)
{
    io("channel", r.nChannel);
}

}  // namespace kt::system
