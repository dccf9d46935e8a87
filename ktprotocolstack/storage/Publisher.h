// What a device reports about its disks while it formats them or works on them.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

struct DevFormatStateInfo
{
    char szName[32];
    char szAliasName[32];
    uint32_t nPhysicNo;
    uint8_t byReserved[2044];
    int32_t nState;
    int32_t nPercent;
    uint8_t byReserved2[2048];
};
void Fields(Io& io, DevFormatStateInfo& info);

struct DevOpStateInfo
{
    char szName[128];
    char szAliasName[32];
    uint32_t nPhysicNo;
    uint8_t byReserved[512];
    uint32_t nState;
    uint8_t byReserved2[512];
};
void Fields(Io& io, DevOpStateInfo& info);

// Both subscriptions end under their own "proc".
using CReqStorageDevFormat = Attach<"Publisher.attachDevFormat", "client.notifyDevFormat", DevFormatStateInfo, None>;
using CReqStorageDevFormatDetach = Request<"Publisher.detachDevFormat", Member<"proc", uint32_t>, None, Answer::Result>;
using CDevStorageAttachOpState =
    Attach<"Publisher.attachOpState", "client.notifyOpState", DevOpStateInfo, None, Proc::IdXorSession>;
using CDevStorageDetachOpState = Request<"Publisher.detachOpState", Member<"proc", uint32_t>>;

}  // namespace kt::storage
