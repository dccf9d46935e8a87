// What concerns an access controller as a whole.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixAccess.h"

void Fields(Qorlix::Json::Io& io, QX_QRCodeDecodeInfo& info);
void Fields(Qorlix::Json::Io& io, QX_SafeLevelParam& level);

namespace QX_QORLIX {

struct AccessControlCapsInfo
{
    uint32_t dwSize = sizeof(AccessControlCapsInfo);
    int32_t nChannelNum;  // doors
    int32_t bSupportESD;  // gates that test visitors for electrostatic charge
};
static_assert(sizeof(AccessControlCapsInfo) == 12);
void Fields(Io& io, AccessControlCapsInfo& caps);

using CReqAccessControlInstance = Instance<"accessControlManager.factory.instance">;
using CReqAccessControlDestroy = Request<"accessControlManager.destroy">;
using CReqAccessControlCaps = Request<"accessControlManager.getCaps", None, AccessControlCapsInfo>;
using CReqSetQRCodeDecodeInfo =
    Request<"accessControlManager.setQRCodeDecodeInfo", QX_QRCodeDecodeInfo, None, QX_ERROR_ANSWER>;
using CReqClearRepeatEnter = Request<"accessControlManager.clearRepeatEnter", Member<"CardNo", const char*>>;
using CReqSetSafeLevel = Request<"accessControlManager.setSafeLevel", QX_SafeLevelParam>;

void CopyAccessControlCapsInfo(const AccessControlCapsInfo* from, AccessControlCapsInfo* to);
void CopySafeLevelParam(const QX_SafeLevelParam* from, QX_SafeLevelParam* to);

}  // namespace QX_QORLIX
