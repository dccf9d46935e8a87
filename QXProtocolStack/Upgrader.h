// New firmware for a device: it is sent in pieces, each as the binary part of its request, and then executed.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixUpgrade.h"

void Fields(Qorlix::Json::Io& io, QX_UpgradeProgressInfo& progress);

namespace QX_QORLIX {

struct UpgradePiece
{
    int32_t nLength;       // of this piece
    int32_t nTotalLength;  // of the whole file
};
void Fields(Io& io, UpgradePiece& piece);

using CReqUpgradeInstance = Instance<"upgrader.factory.instance">;
using CReqUpgradeDestroy = Request<"upgrader.destroy">;
using CReqUpgradePrepare = Request<"upgrader.prepare">;
using CReqUpgradeAppenData = Request<"upgrader.appendData", UpgradePiece>;
using CReqUpgradeExecute = Request<"upgrader.execute">;
using CReqUpgradeCancel = Request<"upgrader.cancel">;

// out.dwSize is 0 while the device has reported no state: the state 0 is "Preparing".
class CReqUpgradeState : public Request<"upgrader.getState", None, QX_UpgradeProgressInfo>
{
public:
    CReqUpgradeState() { out.dwSize = 0; }

protected:
    int ParseResult(Value& root) override;
};

void CopyStartUpgradeParam(const QX_StartUpgradeParam* from, QX_StartUpgradeParam* to);

}  // namespace QX_QORLIX
