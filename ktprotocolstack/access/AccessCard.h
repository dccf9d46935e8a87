// The cards that an access controller keeps.
#pragma once

#include "ktprotocolstack/access/AccessService.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/base/Versioned.h"

namespace kt::access {

using AccessCardType = int32_t;  // the device's number

// One layout for inserting, updating, getting and finding cards.
struct AccessUserCardInfo
{
    char szCardNo[32];
    // The user's ID has two places, this one and the longer szUserIDEx; Fields() treats them as
    // one member, "UserID".
    char szUserID[32];
    AccessCardType emCardType;
    char szDynamicCheckCode[16];
    DateTime stuUpdateTime;  // only read
    char szUserIDEx[128];
    BOOL bUserIDEx;  // set by reading: szUserIDEx is sent, unless only szUserID was changed
    uint8_t byReserved[3940];
    Original original;
};
void Fields(Io& io, AccessUserCardInfo& card);

struct AccessUserCardInsertParam
{
    uint32_t dwSize = sizeof(AccessUserCardInsertParam);
    int32_t nCardNum;
    AccessUserCardInfo* pCardInfo;  // allocated by the caller
};
bool Fields(Io& io, AccessUserCardInsertParam& cards);  // false: a null pointer with a count above 0

// The numbers lie in the record itself, so at most 100 cards fit into one request; cards to insert
// are reached through a pointer instead.
struct AccessCardNoListParam
{
    uint32_t dwSize = sizeof(AccessCardNoListParam);
    int32_t nCardNum;
    char szCardNos[100][32];
};
void Fields(Io& io, AccessCardNoListParam& cards);

// Adds no data. A type of its own selects the overload below, which takes a negative count as an
// empty list. dwSize still fits, as the size is that of the base.
struct AccessCardRemoveParam : AccessCardNoListParam
{
};
void Fields(Io& io, AccessCardRemoveParam& cards);

struct AccessCardFailCodeInfo : Sized<AccessCardFailCodeInfo, AccessFailCodeInfo>
{
    uint64_t nReserved;
};

// Receives the cards asked for by number. nMaxNum must be set before the request, because the
// answer is cut to it.
struct AccessUserCardGetInfo  // the caller allocates the arrays
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(AccessUserCardGetInfo);
    // The room in pCardInfo, and also the limit passed on for pFailCodes, so both arrays need this
    // many entries. No count comes back: records beyond the answer are just reset.
    int32_t nMaxNum;
    // May be null, in which case no cards are stored.
    AccessUserCardInfo* pCardInfo;
    AccessFailCode* pFailCodes;
};
void Fields(Io& io, AccessUserCardGetInfo& info);
// The counterpart of Fields() for a refusal: fills the cards and the codes from its details.
void ReadRefusal(const Value& detail, AccessUserCardGetInfo& info);

struct AccessUserCardFindCondition
{
    uint32_t dwSize = sizeof(AccessUserCardFindCondition);
    char szUserID[32];
    char szCardNo[32];
    int32_t nReserved;
};
void Fields(Io& io, AccessUserCardFindCondition& condition);

using COperateAccessCardService_Insert =
    BatchRequest<"AccessCard.insertMulti", AccessUserCardInsertParam, AccessCardFailCodeInfo>;
using COperateAccessCardService_Remove =
    RemoveRequest<"AccessCard.removeMulti", AccessCardRemoveParam, AccessCardFailCodeInfo>;
using COperateAccessCardService_Get = ListRequest<"AccessCard.list", AccessCardNoListParam, AccessUserCardGetInfo>;
using COperateAccessCardService_Clear = AccessRequest<"AccessCard.removeAll">;
using CReqCardInfoServiceStartFind = StartFind<"AccessCard.startFind", AccessUserCardFindCondition>;
using CReqCardInfoServiceDoFind = DoFind<"AccessCard.doFind", AccessUserCardInfo>;
using CReqCardInfoServiceStopFind = StopFind<"AccessCard.stopFind">;

// A class where the other requests are plain aliases, since it has to look at the answer itself to
// keep the error code.
class COperateAccessCardService_Update
    : public BatchRequest<"AccessCard.updateMulti", AccessUserCardInsertParam, AccessCardFailCodeInfo>
{
public:
    // Also 0 before an answer has come and after a success.
    int32_t nErrCode = 0;  // "ErrCode" of a refusal

protected:
    bool ParseResult(const Value& answer) override;
};

}  // namespace kt::access
