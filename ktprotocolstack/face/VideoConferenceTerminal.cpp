#include "ktprotocolstack/face/VideoConferenceTerminal.h"

namespace kt::face {

void Fields(Io& io, ConferenceRegisterStatus& status)
{
    io("IsRegistered", status.bIsRegistered);
}

void Fields(Io& io, ParticipatingConferenceInfo& info)
{
    Io at = io.At("ConferenceInfo");
    at("IsCloseMicDefault", info.bIsCloseMicDefault)("Id", info.szId)("Name", info.szName);
    at("Password", info.szPassword)("StartTime", info.stuStartTime)("EndTime", info.stuEndTime);
    at("CreatorID", info.szCreatorID)("CreatorName", info.szCreatorName)("ChairmanID", info.szChairmanID);
    at("IsAutoLayout", info.bIsAutoLayout)("Bandwidth", info.nBandwidth);
}

}  // namespace kt::face
