// The LED screen of a lift cabin.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixControl.h"

void Fields(Qorlix::Json::Io& io, QX_CabinLedPlayControlParam& control);
void Fields(Qorlix::Json::Io& io, QX_CabinLedContentParam& content);

namespace QX_QORLIX {

using CReqControlAccessSyncCabinLedTime = Request<"CabinLed.syncTime">;
using CReqControlAccessCabinLedPlayControl = Request<"CabinLed.playControl", QX_CabinLedPlayControlParam>;
using CReqControlAccessCabinLedModifyContent = Request<"CabinLed.modifyContent", QX_CabinLedContentParam>;

void CopyCabinLedPlayControlParam(const QX_CabinLedPlayControlParam* from, QX_CabinLedPlayControlParam* to);
void CopyCabinLedContentParam(const QX_CabinLedContentParam* from, QX_CabinLedContentParam* to);

}  // namespace QX_QORLIX
