/*
 * Converts cards and the parameters of the card requests to and from the device's form. Lists of
 * cards for sending come from the caller's memory, and cards that are fetched go back into arrays
 * the caller has allocated, both after an answer and after a refusal.
 */
#include "ktprotocolstack/access/AccessCard.h"

#include <algorithm>

namespace kt::access {

namespace {

// Reads as many cards as the list `counted` has entries. All records of the caller's begin anew: nobody counts them.
void ReadCards(const Value& source, const char* counted, const AccessUserCardGetInfo& info)
{
    // With 3 entries in the list and room for 5, cards 0 to 2 are read and 3 and 4 are cleared. A
    // member that is no array counts as empty.
    const int64_t count = std::min<int64_t>(source[counted].isArray() ? source[counted].size() : 0, info.nMaxNum);
    for (int32_t i = 0; info.pCardInfo && i < info.nMaxNum; ++i)
        Read(i < count ? source["Cards"][i] : Value::null, info.pCardInfo[i] = {});
}

}  // namespace

void Fields(Io& io, AccessUserCardInfo& card)
{
    if (!io.Has()) return;
    io("CardNo", card.szCardNo)("UserID", ShortOrLong{card.szUserID, card.szUserIDEx, card.bUserIDEx});
    io("CardType", card.emCardType)("DynamicCheckCode", card.szDynamicCheckCode);
    if (io.reads) io.IfPresent("UpdateTime", Utc{card.stuUpdateTime});
}

bool Fields(Io& io, AccessUserCardInsertParam& cards)
{
    // The count is also the limit, as the size of the caller's array is known from nothing else.
    io("CardList", List{cards.nCardNum, cards.pCardInfo, cards.nCardNum, NegativeIsNone});
    return cards.pCardInfo || cards.nCardNum <= 0;
}

void Fields(Io& io, AccessCardNoListParam& cards)
{
    io("CardNoList", List{cards.nCardNum, cards.szCardNos});
}

void Fields(Io& io, AccessCardRemoveParam& cards)
{
    io("CardNoList", List{cards.nCardNum, cards.szCardNos, NegativeIsNone});
}

void Fields(Io& io, AccessUserCardGetInfo& info)
{
    if (io.reads) ReadCards(io.In(), "Cards", info);
}

void ReadRefusal(const Value& detail, AccessUserCardGetInfo& info)
{
    // A refusal is measured by its codes, not by its cards, so that card i stands beside code i.
    ReadCards(detail, "FailCodes", info);
    ReadFailCodes(detail, info.nMaxNum, info.pFailCodes);
}

void Fields(Io& io, AccessUserCardFindCondition& condition)
{
    io.At("Condition").IfSet("UserID", condition.szUserID).IfSet("CardNo", condition.szCardNo);  // null: all
}

bool COperateAccessCardService_Update::ParseResult(const Value& answer)
{
    // Set before the base class parses, so it is there whatever that returns.
    nErrCode = answer["result"].asBool() ? 0 : answer["ErrCode"].asInt();
    return BatchRequest::ParseResult(answer);
}

}  // namespace kt::access
