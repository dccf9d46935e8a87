// Inserting many access cards at once, in the record that the record finder gives.
#pragma once

#include "ktprotocolstack/records/AccessRecords.h"

namespace kt::access {

// The members of a card, for this service and that of fingerprints.
void ManagedCard(Io& io, records::AccessCardRecord& card);

struct AccessCardManagerInsertParam
{
    int32_t nCardNum;
    uint32_t nLength;
    records::AccessCardRecord* pCards;  // allocated by the caller
};
bool Fields(Io& io, AccessCardManagerInsertParam& r);

struct AccessCardManagerInsertInfo
{
    static constexpr bool kCallers = true;

    int32_t nRecNoNum;
    int32_t* pRecNos;  // allocated by the caller; 0 for cards that got no number
};
void Fields(Io& io, AccessCardManagerInsertInfo& r);

using CReqAccessCardManager =
    Request<"AccessCardManager.insertCards", AccessCardManagerInsertParam, AccessCardManagerInsertInfo>;

// ---- answers about single users ----

struct ClearResultInfo
{
    uint32_t dwSize = sizeof(ClearResultInfo);
    BOOL bClearResult;
};
void Fields(Io& io, ClearResultInfo& r);
inline constexpr auto ParseClearResult = &ParseRecord<ClearResultInfo>;

struct UserStatusParam
{
    uint32_t dwSize = sizeof(UserStatusParam);
    char szUserID[32];
    int32_t nType;
    int32_t nStatus;
};
void Fields(Io& io, UserStatusParam& r);
inline constexpr auto PackUserStatusParam = &PackRecord<UserStatusParam>;

struct DealResultInfo
{
    uint32_t dwSize = sizeof(DealResultInfo);
    BOOL bDealResult;
    uint32_t nStatus;
};
void Fields(Io& io, DealResultInfo& r);
inline constexpr auto ParseDealResult = &ParseRecord<DealResultInfo>;

}  // namespace kt::access
