#include "QXProtocolStack/Caps.h"

#include <cstring>

namespace QX_QORLIX {

bool CReqGetCaps::PackParams(Value& root)
{
    return strcmp(GetMethod(), "alarm.getExAlarmBoxCaps") != 0 || Request::PackParams(root);
}

}  // namespace QX_QORLIX
