// Arming the sub-systems and defence areas of an alarm panel.
#include "QXProtocolStack/Alarm.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/Device.h"
#include "frontend/Include/Operation.h"
#include "ktprotocolstack/site/Alarm.h"

namespace QX_QORLIX {

int CConfigFunMdl::SetSubsystemArmMode(CDevice* device, const QX_SubsystemArmModeParam* pIn, QX_ArmModeDetailInfo* pOut,
                                       int nWaitTime)
{
    if (const int status = CheckRecords(pIn, pOut)) return status;
    if (!Covers(pIn, &QX_SubsystemArmModeParam::emMode)) return QX_ERROR_PARAMETER;
    CReqArmMode request;
    CopyRecord(pIn, &request.in);
    request.SetLogin(device->GetUserName().c_str(), device->GetChallenge());
    const int status = RunRequest(device, request, nWaitTime);
    // Also after a failure: the details say what has kept the sub-system from arming.
    CopyRecord(&request.out, pOut);
    return status;
}

int CConfigFunMdl::SetDefenceArmMode(CDevice* device, const QX_DefenceArmModeParam* pIn, QX_SizeOnlyRecord* pOut,
                                     int nWaitTime)
{
    if (const int status = CheckRecords(pIn, pOut)) return status;
    if (!Covers(pIn, &QX_DefenceArmModeParam::emMode)) return QX_ERROR_PARAMETER;
    CReqSetDefenceArmMode request;
    CopyRecord(pIn, &request.in);
    request.SetLogin(device->GetUserName().c_str(), device->GetChallenge());
    const int status = RunRequest(device, request, nWaitTime);
    if (status == QX_OK) pOut->dwSize = sizeof(*pOut);
    return status;
}

int CConfigFunMdl::GetSubsystemArmMode(CDevice* device, QX_SubsystemArmState* pOut, int nWaitTime)
{
    if (const int status = CheckRecords(pOut, pOut)) return status;
    JsonReqRes request("alarm.getSubSystem");
    const int status = RunRequest(device, request, nWaitTime);
    if (status != QX_OK) return status;
    QX_SubsystemArmState state{sizeof(state)};
    kt::site::ParseSubsystemArmStates(request.GetResultParams(), state);
    CopyRecord(&state, pOut);
    return QX_OK;
}

int CConfigFunMdl::GetDefenceArmMode(CDevice* device, const QX_DefenceArmModeQuery* pIn, QX_DefenceArmState* pOut,
                                     int nWaitTime)
{
    if (const int status = CheckRecords(pIn, pOut)) return status;
    QX_DefenceArmModeQuery query{sizeof(query)};
    CopyRecord(pIn, &query);
    Value params;
    kt::site::PackDefenceArmModeQuery(query, params);
    JsonReqRes request("alarm.getDefenceArmMode");
    request.SetParams(params);
    const int status = RunRequest(device, request, nWaitTime);
    if (status != QX_OK) return status;
    QX_DefenceArmState state{sizeof(state)};
    kt::site::ParseDefenceArmModeStates(request.GetResultParams(), state);
    CopyRecord(&state, pOut);
    return QX_OK;
}

}  // namespace QX_QORLIX
