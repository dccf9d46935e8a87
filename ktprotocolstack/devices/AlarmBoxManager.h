// Boxes with further alarm inputs and outputs.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct AlarmBoxCaps
{
    uint32_t dwSize = sizeof(AlarmBoxCaps);
    uint32_t nMaxBoxNumber;
    uint32_t nMaxInputPerBox;
    uint32_t nMaxOutputPerBox;
};
bool Fields(Io& io, AlarmBoxCaps& caps);

struct AlarmBoxVideoConnectionStatus
{
    uint32_t dwSize = sizeof(AlarmBoxVideoConnectionStatus);
    int32_t nCount;
    int32_t nStates[16];
};
void Fields(Io& io, AlarmBoxVideoConnectionStatus& status);

using CReqGetAlarmBoxCaps = Request<"AlarmBoxManager.getCaps", None, AlarmBoxCaps, Answer::Params>;
using ReqGetAlarmBoxVideoConnectionStatus =
    Request<"AlarmBoxVideo.getConnectionStatus", None, AlarmBoxVideoConnectionStatus, Answer::Boolean>;

}  // namespace kt::devices
