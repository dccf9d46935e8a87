// The schemes of analysis that a device holds.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::analysis {

struct SchemeInfo
{
    int32_t nSchemeID;
    BOOL bSchemeState;
    char szSchemeName[64];
    int32_t nMasterSlaveMode;  // two above the device's number; 0: not given
};
void Fields(Io& io, SchemeInfo& scheme);

struct SchemeInfoQuery
{
    uint32_t dwSize = sizeof(SchemeInfoQuery);
    int32_t nSchemeID;
};
void Fields(Io& io, SchemeInfoQuery& query);

struct SchemeInfoList
{
    uint32_t dwSize = sizeof(SchemeInfoList);
    int32_t nSchemeNum;
    SchemeInfo stuSchemes[32];
};
void Fields(Io& io, SchemeInfoList& list);

struct SetSchemeInput
{
    uint32_t dwSize = sizeof(SetSchemeInput);
    int32_t nSchemeID;
    uint32_t nTransactionID;
    BOOL bEnable;
};
void Fields(Io& io, SetSchemeInput& input);

using CReqGetSchemeInfo = Request<"intelliScheme.getSchemeInfo", SchemeInfoQuery, SchemeInfoList, Answer::Params>;
using CReqSetScheme = Request<"intelliScheme.setScheme", SetSchemeInput>;

}  // namespace kt::analysis
