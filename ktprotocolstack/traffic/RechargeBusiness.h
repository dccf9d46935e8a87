// Terminals at which people recharge cards and ask for their balance: the client answers for them.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::traffic {

struct RechargeEventInfo
{
    int32_t queryType;  // one above the device's 0 or 1, 0: another
    char cardNo[32];
    char userID[32];
    DateTimeMs localTime;
    uint8_t byReserved[8];
    Owned<uint8_t> photo;
    int32_t photoLength;
    uint32_t amount;  // only of a recharge
};
void Fields(Io& io, RechargeEventInfo& r);

enum RechargeKind : int32_t
{
    kRechargeNone,  // without an event
    kRechargeBalanceQuery,
    kRechargePayment,
};

struct RechargeNotifyInfo
{
    RechargeKind kind;
    char businessID[32];
    Owned<RechargeEventInfo> event;
};
void Fields(Io& io, RechargeNotifyInfo& r);

// 1: read; 0: no JSON text, or no memory for it, and `out` stays.
int ParseRechargeNotify(RechargeNotifyInfo* out, const std::string& packet);
// With an event and a photo of its own. False without memory, and `to` stays.
bool CopyRechargeNotifyInfo(const RechargeNotifyInfo* from, RechargeNotifyInfo* to);

struct RechargeResultParam
{
    uint32_t dwSize = sizeof(RechargeResultParam);
    char cardNo[32];
    char userID[32];
    char businessID[32];  // of the event that this answers
    int32_t balance;
    int32_t errorCode;  // 0: done
};
static_assert(sizeof(RechargeResultParam) == 108);

template <Literal key>
struct RechargeResult : RechargeResultParam
{
};
void PackRechargeResult(Io& io, const char* key, RechargeResultParam& r);
template <Literal key>
void Fields(Io& io, RechargeResult<key>& r)
{
    PackRechargeResult(io, key.text, r);
}

using CReqRechargeBusinessAttach =
    Attach<"RechargeBusiness.attach", "", None, None, Proc::None, AnyAnswer, SidOfRefusal>;
using CReqRechargeBusinessDetach = Detach<"RechargeBusiness.detach", Answer::Default, SignedSid>;
using CReqRechargeBusinessSetQueryResult = Request<"RechargeBusiness.setQueryResult", RechargeResult<"queryResult">>;
using CReqRechargeBusinessSetRechargeResult =
    Request<"RechargeBusiness.setRechargeResult", RechargeResult<"rechargeResult">>;

}  // namespace kt::traffic
