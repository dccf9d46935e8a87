#include "ktprotocolstack/access/AccessPartner.h"

#include <algorithm>

namespace kt::access {

void Fields(Io& io, AccessPartnerUserInfo& r)
{
    io("UserID", r.szUserID);
    const Value& names = io.In()["CompanionName"];
    if (io.reads) r.nCompanionNum = int32_t(std::min(names.isArray() ? names.size() : 0, 6u));
    const uint32_t count = std::min(uint32_t(r.nCompanionNum), 6u);
    // Companions travel as three lists, which replace the old ones.
    const auto column = [&](const char* key, auto text) {
        if (!io.reads && count == 0) io(key, Value(arrayValue));
        for (uint32_t i = 0; i < count; ++i) {
            Io list = io.At(key), at = list.Element(i);
            Convert(at, r.stuCompanion[i].*text);
        }
    };
    column("CompanionName", &AccessPartnerCompanion::szCompanionName);
    column("CompanionCompany", &AccessPartnerCompanion::szCompanionCompany);
    column("CompanionCard", &AccessPartnerCompanion::szCompanionCard);
}

bool Fields(Io& io, AccessPartnerRefreshParam& r)
{
    io("UserList", List{r.nUserNum, r.pstuUser, r.nUserNum, NegativeIsNone});
    return r.pstuUser || r.nUserNum <= 0;
}

void Fields(Io& io, AccessPartnerUserIdList& r)
{
    io("UserIDList", List{r.nUserIDNum, r.szUserID, NegativeIsNone});
}

void Fields(Io& io, AccessPartnerListInfo& r)
{
    io("Users", List{r.nRetUserNum, r.pstuUser, r.nMaxUserNum, 0});
}

bool ReqAccessOperateList::ParseResult(const Value& answer)
{
    AccessPartnerListInfo told = out;
    told.nMaxUserNum = std::min(in.nUserIDNum, out.nMaxUserNum);  // not more than were asked for
    Read(answer["params"], told);
    out.nRetUserNum = told.nRetUserNum;
    return true;
}

}  // namespace kt::access
