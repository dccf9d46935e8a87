// A terminal's own view of the conference that it takes part in.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::face {

struct ConferenceRegisterStatus
{
    uint32_t dwSize = sizeof(ConferenceRegisterStatus);
    BOOL bIsRegistered;
};
static_assert(sizeof(ConferenceRegisterStatus) == 8);
void Fields(Io& io, ConferenceRegisterStatus& status);

struct ParticipatingConferenceInfo
{
    uint32_t dwSize = sizeof(ParticipatingConferenceInfo);
    BOOL bIsCloseMicDefault;
    char szId[16];
    char szName[128];
    char szPassword[32];
    DateTime stuStartTime;
    DateTime stuEndTime;
    char szCreatorID[16];
    char szCreatorName[128];
    char szChairmanID[16];
    BOOL bIsAutoLayout;
    uint32_t nBandwidth;
    uint8_t byReserved[512];
};
static_assert(sizeof(ParticipatingConferenceInfo) == 912);
void Fields(Io& io, ParticipatingConferenceInfo& info);

using CReqGetRegisterStatus =
    Request<"VideoConferenceTerminal.getRegisterStatus", None, ConferenceRegisterStatus, Answer::Always>;
using CReqGetParticipatingConference =
    Request<"VideoConferenceTerminal.getParticipatingConference", None, ParticipatingConferenceInfo, Answer::Always>;

}  // namespace kt::face
