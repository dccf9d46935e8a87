// Passages that depend on several doors: the device asks, a central client decides.
#pragma once

#include "ktprotocolstack/access/SidAttach.h"

namespace kt::access {

struct CentraCheckAttachParam
{
    uint32_t dwSize = sizeof(CentraCheckAttachParam);
    uint64_t qwReserved1;
    uint32_t nAction;
    uint64_t qwReserved2;
};
void Fields(Io& io, CentraCheckAttachParam& r);

struct CentraCheckNotifyInfo
{
    uint32_t nAction;
    uint32_t nDoorChannel;
    char szTransID[36];
    char szUserID[32];
    char szReaderID[32];
    uint8_t byReserved[2048];
};
void Fields(Io& io, CentraCheckNotifyInfo& r);

struct CentraCheckResultParam
{
    uint32_t dwSize = sizeof(CentraCheckResultParam);
    uint32_t nAction;
    char szTransID[36];
    uint32_t nAntiSubmarineResult;  // the device's codes say what opens the door; 0 is one of them
    uint32_t nInterLockResult;
};
void Fields(Io& io, CentraCheckResultParam& r);

struct CentraCheckResultInfo
{
    uint32_t dwSize = sizeof(CentraCheckResultInfo);
    uint32_t nErrorCode;  // says whether the result was taken, also when Deserialize gives 0
};
void Fields(Io& io, CentraCheckResultInfo& r);

struct AntiSubmarineRuleParam
{
    uint32_t dwSize = sizeof(AntiSubmarineRuleParam);
    int32_t nForceExecNum;
    int32_t nWeakExecNum;
    int32_t nReserved;
    char szForceExecReaderIDs[32][16];
    char szWeakExecReaderIDs[32][16];
};
void Fields(Io& io, AntiSubmarineRuleParam& r);

struct InterLockRuleParam
{
    uint32_t dwSize = sizeof(InterLockRuleParam);
    int32_t nForceExecNum;
    int32_t nWeakExecNum;
    uint32_t nForceExecDoorChannels[32];
    uint32_t nWeakExecDoorChannels[32];
};
void Fields(Io& io, InterLockRuleParam& r);

using CAttachCheckCentraMultiDoorCtrl =
    SidAttach<"CentraMultiDoorCtrl.attachCheck", "client.notifyCentraMultiDoorCtrlCheck", CentraCheckNotifyInfo,
              CentraCheckAttachParam>;
using CDetachCheckCentraMultiDoorCtrl = Detach<"CentraMultiDoorCtrl.detachCheck">;
using CSetCheckResultByCentra =
    Request<"CentraMultiDoorCtrl.setCheckResultByCentra", CentraCheckResultParam, CentraCheckResultInfo>;
using CSetAntiSubmarineRuleCfg =
    Request<"CentraMultiDoorCtrl.setAntiSubmarineRuleCfg", AntiSubmarineRuleParam, None, Answer::Result>;
using CSetInterLockRule = Request<"CentraMultiDoorCtrl.setInterLockRule", InterLockRuleParam, None, Answer::Result>;

}  // namespace kt::access
