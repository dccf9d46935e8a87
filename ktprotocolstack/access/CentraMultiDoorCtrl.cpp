#include "ktprotocolstack/access/CentraMultiDoorCtrl.h"

namespace kt::access {
namespace {

// Two lists, which replace those of the device.
template <class T>
void Rule(Io& io, const char* rule, const char* key, int32_t& forced, T (&force)[32], int32_t& weakened, T (&weak)[32])
{
    Io lists = io.At(rule);
    lists.At("ForceExec")(key, List{forced, force, ArrayWhenEmpty});
    lists.At("WeakExec")(key, List{weakened, weak, ArrayWhenEmpty});
}

}  // namespace

void Fields(Io& io, CentraCheckAttachParam& r)
{
    io.At("Filter")("Action", r.nAction);
}

void Fields(Io& io, CentraCheckNotifyInfo& r)
{
    Io request = io.At("Req");
    request("Action", r.nAction)("TransID", r.szTransID).At("InterLock")("DoorChannel", r.nDoorChannel);
    request.At("AntiSumarine")("UserID", r.szUserID)("ReaderID", r.szReaderID);
}

void Fields(Io& io, CentraCheckResultParam& r)
{
    Io answer = io.At("CentraCheckResp");
    answer("Action", r.nAction)("TransID", r.szTransID).At("AntiSumarine")("Result", r.nAntiSubmarineResult);
    answer.At("InterLock")("Result", r.nInterLockResult);
}

void Fields(Io& io, CentraCheckResultInfo& r)
{
    io("ErrorCode", r.nErrorCode);
}

void Fields(Io& io, AntiSubmarineRuleParam& r)
{
    Rule(io, "Rule", "ReaderIDs", r.nForceExecNum, r.szForceExecReaderIDs, r.nWeakExecNum, r.szWeakExecReaderIDs);
}

void Fields(Io& io, InterLockRuleParam& r)
{
    Rule(io, "NetInterLockRule", "DoorChannels", r.nForceExecNum, r.nForceExecDoorChannels, r.nWeakExecNum,
         r.nWeakExecDoorChannels);
}

}  // namespace kt::access
