// One entry of the device's event log.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixEvents.h"

namespace QX_QORLIX {

class CReqGetAlarmEventLog : public IPDU
{
public:
    CReqGetAlarmEventLog() : IPDU("LogFunc.getEventLog") {}

    QX_EventLogParam in{sizeof(in)};
    QX_EventLogResult out{sizeof(out)};  // with the caller's buffer, which receives the record

protected:
    bool PackParams(Value& root) override;
    int ParseResult(Value& root) override;
    int ParseResultWithBinary(Value& root, const char* bin, int binLen) override;
};

}  // namespace QX_QORLIX
