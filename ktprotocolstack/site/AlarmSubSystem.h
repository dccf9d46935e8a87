// Switching a sub-system of an alarm panel on and off. The request goes to the instance of that sub-system.
#pragma once

#include "api/QorlixAlarm.h"
#include "ktprotocolstack/base/Request.h"

void Fields(Qorlix::Json::Io& io, QX_SubSystemActiveParam& subSystem);

namespace kt::site {

using CReqSubSystemActiveSet = Request<"alarmSubSystem.setActive", QX_SubSystemActiveParam>;
using SubSystemActiveInfo = QX_SubSystemActiveParam;
using CReqSubSystemActiveGet = Request<"alarmSubSystem.getActiveStatus", None, SubSystemActiveInfo, Answer::Always>;

}  // namespace kt::site
