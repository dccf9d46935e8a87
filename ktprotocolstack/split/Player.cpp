#include "ktprotocolstack/split/Player.h"

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/RuleType.h"
#include "ktprotocolstack/storage/RemoteDeviceRecord.h"

namespace kt::split {

void Fields(Io& io, SplitGetPlayerParam& r)
{
    io("type", r.emType)("window", r.nWindow);
}

void Fields(Io& io, PlayerSearchCondition& r)
{
    io("Channel", r.nChannel)("Device", r.szDevice)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
    io("VideoStream", Names{r.emVideoStream, 0});
    io("Events", ListOf<RuleType, NegativeIsNone>(r.nEventCount, r.emEvents));
}

void Fields(Io& io, PlayerOpenParam& r)
{
    Io condition = io.At("condition");
    condition("SearchCondition", r.stuCondition);
    if (io.reads) return;
    const bool pushes = r.emConnectMode == 1 && (r.emPushProtocol == 0 || r.emPushProtocol == 1);
    if (pushes) condition("PushStream", r.emPushStream);
    if (pushes || r.emConnectMode == 0)
        condition.Out()["ConnectingMethod"] = !pushes ? "Pull" : r.emPushProtocol == 1 ? "UDP-Push" : "TCP-Push";
    if (r.bUseDeviceInfo == 1) {
        storage::KTRemoteDevice device;
        storage::ConvertParamToRemoteDevice(&r.stuDeviceInfo, &device);
        condition("DeviceInfo", device);
    } else {
        condition.At("Device");
        condition("Device", r.pszDevice);
    }
}

void Fields(Io& io, PlayerStateInfo& r)
{
    io("state", r.emState);
}

void Fields(Io& io, PlaylistParam& r)
{
    io("start", r.stuStart)("end", r.stuEnd)("limit", r.nLimit);
}

void Fields(Io& io, PlaylistItem& r)
{
    io("FilePath", r.szFilePath)("Url", r.szUrl)("UrlProtocol", r.nUrlProtocol);
    io("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
}

void Fields(Io& io, PlaylistTimeSectionItem& r)
{
    io("Event", RuleType{r.emEvent})("TimeSections", r.sections);
}

void Fields(Io& io, PlayerProcessNotice& r)
{
    io("process", r.dbProcess)("time", r.stuTime);
}

void Fields(Io& io, PlayerStateNotice& r)
{
    io("status", r.emStatus);
}

}  // namespace kt::split
