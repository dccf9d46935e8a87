#include "frontend/QueryLogFunMdl.h"

#include "QXProtocolStack/Log.h"
#include "frontend/Include/Operation.h"

namespace QX_QORLIX {

static int AskLog(CDevice* device, IPDU& request, int waitTime)
{
    if (!IsOffered(device, request, waitTime)) return QX_ERROR_NOT_SUPPORTED;
    const RemoteInstance log(device, "log");
    return log ? RunRequest(device, request, waitTime, log.Id()) : log.Status();
}

int CQueryLogFunMdl::ClearLog(CDevice* device, int nWaitTime)
{
    CReqLogClear request;
    return AskLog(device, request, nWaitTime);
}

int CQueryLogFunMdl::GetLogCaps(CDevice* device, LogCapsInfo* pCaps, int nWaitTime)
{
    if (!pCaps) return QX_ERROR_PARAMETER;
    CReqLogCap request;
    const int status = AskLog(device, request, nWaitTime);
    if (status == QX_OK) *pCaps = request.out;
    return status;
}

}  // namespace QX_QORLIX
