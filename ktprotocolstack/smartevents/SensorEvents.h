// What sensors and thermal cameras tell of.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct FireWarningEventInfo
{
    int32_t nChannelID;
    char szName[128];
    GroupUnread stuGroup;
    int32_t nAction;
    uint32_t dwFSID;
    int32_t emPicType;
    BOOL bIsLeaveFireDetect;
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    uint8_t byReserved[1004];
};
void Fields(Io& io, FireWarningEventInfo& r);

}  // namespace kt::smartevents
