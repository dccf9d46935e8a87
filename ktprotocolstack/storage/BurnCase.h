// The case that a disc is burnt for.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::storage {

struct BurnCaseInfo
{
    uint32_t dwSize = sizeof(BurnCaseInfo);
    int32_t nChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nNo;
    int32_t nNum;
    int32_t nDiscNum;
    char szName[128];
    char szPlace[128];
    char szPolice[32][32];
    char szSuspect[32][32];
    char szMemo[256];
    char szVideoName[128];
    char szClonePerson[32];
    Original original;
};
void Fields(Io& io, BurnCaseInfo& info);
void ListBurnCase(Io& io, BurnCaseInfo& info, const char* suspects);  // some devices call them "ArgXYF"

bool ParseBurnCaseInfo(const Value& value, BurnCaseInfo* out);  // false for null
void CopyBurnCaseInfo(const BurnCaseInfo* from, BurnCaseInfo* to);

}  // namespace kt::storage
