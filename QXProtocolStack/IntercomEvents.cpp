// Door stations and indoor stations.
#include "QXProtocolStack/EventRows.h"

namespace QX_QORLIX {
namespace {

void ParseCallNoAnsweredInfo(Io& io, QX_CallNoAnsweredInfo& record)
{
    io("CallID", record.szCallID);
}

void TakeCallState(const StreamItem& item, QX_CallNoAnsweredInfo& record)
{
    record.emCallState = item.GetAlarmAction();
}

constexpr const char* kCallers[] = {"", "Platform", "Leader", "Security"};
constexpr const char* kRemoteProtocols[] = {"", "HIKVISION"};

void ParseInviteInfo(Io& io, QX_InviteInfo& record)
{
    io("Caller", Names{record.emCaller, kCallers});
    io("Level", record.nLevel);
    Io remote = io.At("RemoteDevice");
    remote("Address", record.szRemoteAddress);
    remote("Port", record.nRemotePort);
    remote("ProtocolType", Names{record.nRemoteProtocol, kRemoteProtocols, 0, NoCase});
    remote("UserName", record.szRemoteUserName);
    remote("Password", record.szRemotePassword);
}

void ParseIgnoreInviteInfo(Io&, QX_IgnoreInviteInfo&) {}

void ParseHangupInfo(Io& io, QX_HangupInfo& record)
{
    io("RoomNo", record.szRoomNo);
}

constexpr const char* kStationStates[] = {"", "Busy", "Idle"};

void ParseStationStateInfo(Io& io, QX_StationStateInfo& record)
{
    io("State", Names{record.emState, kStationStates});
    io("LongNumber", record.szLongNumber);
}

constexpr EventRow kRows[] = {
    Event<&ParseCallNoAnsweredInfo, &TakeCallState>(0x31F8, kIndex | kUtc),
    Event<&ParseInviteInfo>("Invite", kUtc | kRealUtc),
    Event<&ParseIgnoreInviteInfo>("IgnoreInvite"),
    Event<&ParseHangupInfo>("Hangup", kUtc),
    Event<&ParseStationStateInfo>("VTStateUpdate", kUtc),
};

}  // namespace

const std::span<const EventRow> kIntercomEvents = kRows;

}  // namespace QX_QORLIX
