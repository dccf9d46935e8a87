// What a service can do, asked by the name of its method.
#pragma once

#include "QXProtocolStack/Request.h"

namespace QX_QORLIX {

// The channel is sent only to the one method that wants it, "alarm.getExAlarmBoxCaps".
class CReqGetCaps : public Request<"", Member<"channel", int32_t>>
{
public:
    explicit CReqGetCaps(const char* method) { SetMethod(method); }

protected:
    bool PackParams(Value& root) override;
};

}  // namespace QX_QORLIX
