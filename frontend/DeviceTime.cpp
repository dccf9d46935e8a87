#include "QXProtocolStack/GlobalTime.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/Include/Operation.h"

namespace QX_QORLIX {

static bool HasTime(const QX_DeviceTimeParam* param)
{
    constexpr int32_t kTimeSizeEnd = offsetof(QX_DeviceTimeParam, stuTime) + sizeof(param->stuTime.dwSize);
    return param && int32_t(param->dwSize) >= kTimeSizeEnd && IsGiven(&param->stuTime);
}

int CConfigFunMdl::GetDeviceTime(CDevice* device, const QX_SizeOnlyRecord* pIn, QX_DeviceTimeParam* pOut, int nWaitTime)
{
    if (!IsGiven(pIn) || !HasTime(pOut)) return QX_ERROR_PARAMETER;
    CReqGetCurrentTime request;
    if (const int status = CheckOffered(device, request, nWaitTime)) return status;
    const int status = RunRequest(device, request, nWaitTime);
    if (status == QX_OK) CopyDeviceTimeParam(&request.out, pOut);
    return status;
}

int CConfigFunMdl::SetDeviceTime(CDevice* device, const QX_DeviceTimeParam* pIn, QX_SizeOnlyRecord* pOut, int nWaitTime)
{
    if (!HasTime(pIn) || !IsGiven(pOut)) return QX_ERROR_PARAMETER;
    CReqSetCurrentTime request;
    if (const int status = CheckOffered(device, request, nWaitTime)) return status;
    CopyDeviceTimeParam(pIn, &request.in);
    if (request.in.stuTime.nMonth == 0) return QX_ERROR_PARAMETER;  // the record ends before its time
    return RunRequest(device, request, nWaitTime);
}

}  // namespace QX_QORLIX
