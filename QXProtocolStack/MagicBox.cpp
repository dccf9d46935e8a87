#include "QXProtocolStack/MagicBox.h"

#include "QXProtocolStack/GlobalTime.h"
#include "QXProtocolStack/Texts.h"
#include "Utils/ParamConvert.h"
#include "api/QorlixState.h"

namespace QX_QORLIX {

static constexpr NamedNumber kVideoStandards[] = {{"PAL", QX_VIDEO_STANDARD_PAL}, {"NTSC", QX_VIDEO_STANDARD_NTSC}};

void Fields(Io& io, DeviceClassInfo& info)
{
    info.emDeviceClass = ConvertStringToDeviceClass(io.In()["type"].asString().c_str());
}

void InitRecord(SoftwareVersionInfo& info)
{
    info.dwSize = sizeof(info);
    info.stuBuildDate.dwSize = sizeof(info.stuBuildDate);
}

void Fields(Io& io, SoftwareVersionInfo& info)
{
    io.At("version")
        .IfPresent("Version", info.szVersion)
        .IfPresent("BuildDate", DateText{info.stuBuildDate})
        .IfPresent("WebVersion", info.szWebVersion);
}

void CopySoftwareVersionInfo(const SoftwareVersionInfo* from, SoftwareVersionInfo* to)
{
    using T = SoftwareVersionInfo;
    CopyFields(from, to, &T::szVersion, Nested(&T::stuBuildDate, CopyTimeInfo), &T::szWebVersion);
}

void Fields(Io& io, MagicBoxSystemInfo& info)
{
    io("appAutoStart", info.nAppAutoStart);
    io("processor", info.szProcessor);
    io("serialNumber", info.szSerialNumber);
    io("deviceType", info.szDeviceType);
    io("hardwareVersion", info.szHardwareVersion);
}

void Fields(Io& io, VideoStandards& standards)
{
    standards.nMask = ParseNameFlags(io.In(), kVideoStandards);
}

void Fields(Io& io, ExtraStreams& streams)
{
    if (io.In().isIntegral()) streams.nNum = io.In().asInt();
}

}  // namespace QX_QORLIX
