#include "ktprotocolstack/devices/EncodeGroup.h"

#include "ktprotocolstack/base/SourceNames.h"

namespace kt::devices {
namespace {

void ConvertDevice(Io& io, EncodeGroupSourceDevice& r, int32_t channel)
{
    constexpr int32_t kMostChannels = 4096;  // the list has as many nulls before the URL
    io("Definition", r.emDefinition).IfPresent("ProtocolType", RemoteProtocol{r.nProtocol});
    io("Address", r.szAddress)("UserName", r.szUserName)("Password", r.szPassword)("Port", r.nPort);
    io("VideoInputChannels", r.nVideoInputChannels)("AudioInputChannels", r.nAudioInputChannels);
    io("HttpPort", r.nHttpPort)("RtspPort", r.nRtspPort)("Hint", r.emHint);
    io("DeviceClass", r.szDeviceClass)("DeviceType", r.szDeviceType);
    if (channel < 0 || channel >= kMostChannels) return;
    const bool wasSent = MemberOf(io.Held(), "VideoInputs") && !MemberOf(io.Told(), "VideoInputs");
    const bool hasUrl = r.szMainStreamUrl[0] || io.IsChanged(r.szMainStreamUrl) || wasSent;
    if (!io.reads && !hasUrl) return;
    Io inputs = io.At("VideoInputs"), input = inputs.Element(uint32_t(channel));
    input("MainStreamUrl", r.szMainStreamUrl);
}

}  // namespace

void Fields(Io& io, EncodeGroupInfo& r)
{
    io("GroupName", r.szGroupName)("Row", r.nRow)("Column", r.nColumn)("EncChannel", r.nEncChannel);
}

bool Fields(Io& io, EncodeGroupIDList& r)
{
    return io.Targets("GroupIDList", List{r.nCount, r.szGroupIDs});
}

void Fields(Io& io, EncodeGroupModifyInput& r)
{
    io("GroupID", r.szGroupID)("Info", r.stuInfo);
}

void Fields(Io& io, EncodeGroupInfoEntry& r)
{
    io("GroupID", r.szGroupID)("Group", r.stuGroup);
}

void Fields(Io& io, EncodeGroupInfoList& r)
{
    io("InfoList", List{r.nCount, r.stuInfos});
}

void Fields(Io& io, EncodeGroupSource& r)
{
    if (io.reads)
        io("Channel", r.nChannel);
    else
        io("Channel", Unsigned{r.nChannel});
    io("VideoStream", r.emVideoStream);
    if (io.reads ? !io.In()["DeviceID"].isNull() : r.szDeviceID[0] != 0) {
        io("DeviceID", r.szDeviceID);
    } else if (io.Has("DeviceInfo")) {
        Io device = io.At("DeviceInfo");
        ConvertDevice(device, r.stuDevice, r.nChannel);
    }
}

void Fields(Io& io, EncodeGroupSourcesEntry& r)
{
    io("GroupID", r.szGroupID)("Sources", r.sources);
}

void Fields(Io& io, EncodeGroupSourcesList& r)
{
    io("InfoList", r.groups);
}

}  // namespace kt::devices
