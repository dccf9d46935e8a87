#include "ktprotocolstack/access/AccessCard.h"

#include <algorithm>

namespace kt::access {

void Fields(Io& io, AccessUserCardInfo& card)
{
    if (!io.Has()) return;
    io("CardNo", card.szCardNo)("UserID", ShortOrLong{card.szUserID, card.szUserIDEx, card.bUserIDEx});
    io("CardType", card.emCardType)("DynamicCheckCode", card.szDynamicCheckCode);
    if (io.reads) io.IfPresent("UpdateTime", Utc{card.stuUpdateTime});
}

bool Fields(Io& io, AccessUserCardInsertParam& cards)
{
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
    const Value &cards = io.In()["Cards"], &codes = io.In()["FailCodes"];  // the codes only of a refusal
    const Value& listed = codes.isNull() ? cards : codes;
    const int64_t count = std::min<int64_t>(listed.isArray() ? listed.size() : 0, info.nMaxNum);
    if (info.pCardInfo && count > 0) std::fill_n(info.pCardInfo, count, AccessUserCardInfo{});
    io("Cards", Room{info.pCardInfo, count})("FailCodes", Room{info.pFailCodes, count});
}

void Fields(Io& io, AccessUserCardFindCondition& condition)
{
    io.At("Condition").IfSet("UserID", condition.szUserID).IfSet("CardNo", condition.szCardNo);  // null for all
}

}  // namespace kt::access
