#include "ktprotocolstack/face/VideoMcuConferenceManager.h"

namespace kt::face {

void Fields(Io& io, McuConferenceMember& member)
{
    io("TerminalId", member.szTerminalId)("Name", member.szName)("Appeared", member.bAppeared);
    io("Creator", member.bCreator)("Chairman", member.bChairman)("Presented", member.bPresented);
    io("MicOpen", member.bMicOpen);
}

void Fields(Io& io, McuConferenceInfo& conference)
{
    io("Id", conference.szId)("Name", conference.szName)("Password", conference.szPassword);
    io("Type", conference.szType)("State", conference.szState);
    io("StartTime", TimeText{conference.stuStartTime, Milliseconds});
    io("EndTime", TimeText{conference.stuEndTime, Milliseconds});
    io("Member", List{conference.nMemberNum, conference.stuMembers})("CreatorId", conference.szCreatorId);
    io("CreatorName", conference.szCreatorName)("Time", conference.nTime);
}

void Fields(Io& io, McuConferenceParam& param)
{
    io("Conference", param.stuConference)("Handlers", param.szHandlers);
}

void Fields(Io& io, McuApplyIdResult& result)
{
    io("Id", result.szId);
}

bool Fields(Io& io, McuFinishConferenceParam& param)
{
    io("Handlers", param.szHandlers);
    return io.Targets("ConferenceId", param.szConferenceId);
}

bool Fields(Io& io, McuExitConferenceParam& param)
{
    io("TerminalId", param.szTerminalId)("Handlers", param.szHandlers);
    return io.Targets("ConferenceId", param.szConferenceId);
}

bool Fields(Io& io, McuMicControlParam& param)
{
    io("ConferenceId", param.szConferenceId)("Handlers", param.szHandlers);
    return io.Targets("TerminalId", List{param.nTerminalNum, param.szTerminalIds});
}

void Fields(Io& io, McuGetConferenceParam& param)
{
    if (io.reads || param.szConferenceId[0]) io.At("Conference")("ConferenceId", param.szConferenceId);
    if (io.reads || param.szTerminalId[0])
        io.At("Terminal")("TerminalId", param.szTerminalId)("IsParticipating", param.bIsParticipating);
}

void Fields(Io& io, McuConferenceList& list)
{
    io("Conference", OwnedList{list.nConferenceNum, list.stuConferences, 16});
}

void Fields(Io& io, McuStartQueryParam& param)
{
    io("StartTime", TimeText{param.stuStartTime, Milliseconds})("EndTime", TimeText{param.stuEndTime, Milliseconds});
}

void Fields(Io& io, McuStartQueryResult& result)
{
    io("Total", result.nTotal)("FindId", result.nFindId);
}

void Fields(Io& io, McuQueryParam& param)
{
    io("FindId", param.nFindId)("Offset", param.nOffset)("Count", param.nCount);
}

void Fields(Io& io, McuStopQueryParam& param)
{
    io("FindId", param.nFindId);
}

}  // namespace kt::face
