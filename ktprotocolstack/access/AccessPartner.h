// The companions with whom users may pass a door.
#pragma once

#include "ktprotocolstack/base/Blank.h"

namespace kt::access {

struct AccessPartnerCompanion
{
    char szCompanionCard[32];
    uint8_t byReserved1[32];
    char szCompanionName[120];
    char szCompanionCompany[200];
    uint8_t byReserved[56];
};

struct AccessPartnerUserInfo
{
    char szUserID[32];
    uint8_t byReserved1[4];
    int32_t nCompanionNum;
    AccessPartnerCompanion stuCompanion[6];
    uint8_t byReserved[256];
    Original original;
};
void Fields(Io& io, AccessPartnerUserInfo& r);

struct AccessPartnerRefreshParam
{
    uint32_t dwSize = sizeof(AccessPartnerRefreshParam);
    int32_t nUserNum;
    AccessPartnerUserInfo* pstuUser;  // allocated by the caller
};
bool Fields(Io& io, AccessPartnerRefreshParam& r);  // false: a null pointer with a count above 0

struct AccessPartnerUserIdList
{
    uint32_t dwSize = sizeof(AccessPartnerUserIdList);
    int32_t nUserIDNum;
    char szUserID[100][32];
};
void Fields(Io& io, AccessPartnerUserIdList& r);

struct AccessPartnerListInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(AccessPartnerListInfo);
    int32_t nMaxUserNum;
    AccessPartnerUserInfo* pstuUser;  // allocated by the caller
    int32_t nRetUserNum;
};
void Fields(Io& io, AccessPartnerListInfo& r);

using ReqAccessOperateRefresh =
    ForService<"ACS", Request<"AccessPartner.refreshUserPartner", AccessPartnerRefreshParam>>;
using ReqAccessOperateDel =
    Targeted<ForService<"ACS", Request<"AccessPartner.deleteUserPartner", AccessPartnerUserIdList>>>;

class ReqAccessOperateList
    : public ForService<"ACS", Request<"AccessPartner.listUserPartner", AccessPartnerUserIdList, AccessPartnerListInfo>>
{
protected:
    bool ParseResult(const Value& answer) override;
};

}  // namespace kt::access
