// What all burn sessions of a device are about.
#pragma once

#include <vector>

#include "ktprotocolstack/storage/BurnCase.h"

namespace kt::storage {

struct BurnCaseList
{
    std::vector<BurnCaseInfo> stuCases;
};
void Fields(Io& io, BurnCaseList& list);

using CReqBurnSessionManagerInstance = Instance<"BurnerSessionManager.factory.instance">;
using CReqBurnSessionManagerDestroy = Request<"BurnerSessionManager.destroy">;
using CReqBurnSessionManagerGetSessionNum = Request<"BurnerSessionManager.getSessionNum", None, Member<"num", int32_t>>;
using CReqBurnSessionManagerAttachCase = Request<"BurnerSessionManager.attachCase">;
using CReqBurnSessionManagerDetachCase = Request<"BurnerSessionManager.detachCase">;
using CReqBurnSessionManagerNotifyCase = Notification<"client.notifyBurnSessionCase", BurnCaseList>;

}  // namespace kt::storage
