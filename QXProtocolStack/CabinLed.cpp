#include "QXProtocolStack/CabinLed.h"

#include "Utils/ParamConvert.h"

void Fields(Qorlix::Json::Io& io, QX_CabinLedPlayControlParam& control)
{
    // The device numbers its actions from 0, but the last one is 255.
    io.Out();
    if (control.emAction < 1 || control.emAction > 9) return;
    io.Out()["action"] = control.emAction == 9 ? 255 : control.emAction - 1;
}

void Fields(Qorlix::Json::Io& io, QX_CabinLedContentParam& param)
{
    Qorlix::Json::Io content = io.At("content");
    content("Cmd", param.nCmd);
    content("MsgId", param.nMsgId);
    content("Effect", param.nEffect);
    content("Speed", param.nSpeed);
    content("Duration", param.nDuration);
    content("Text", param.szText);
}

namespace QX_QORLIX {

void CopyCabinLedPlayControlParam(const QX_CabinLedPlayControlParam* from, QX_CabinLedPlayControlParam* to)
{
    using T = QX_CabinLedPlayControlParam;
    CopyFields(from, to, &T::emAction);
}

void CopyCabinLedContentParam(const QX_CabinLedContentParam* from, QX_CabinLedContentParam* to)
{
    using T = QX_CabinLedContentParam;
    CopyFields(from, to, &T::nCmd, &T::nMsgId, &T::nEffect, &T::nSpeed, &T::nDuration, &T::szText);
}

}  // namespace QX_QORLIX
