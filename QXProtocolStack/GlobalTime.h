// The device's clock.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixConfig.h"

void Fields(Qorlix::Json::Io& io, QX_DeviceTimeParam& time);

inline void InitRecord(QX_DeviceTimeParam& time)
{
    time.dwSize = sizeof(time);
    time.stuTime.dwSize = sizeof(time.stuTime);
}

namespace QX_QORLIX {

class CReqGetCurrentTime : public Request<"global.getCurrentTime", None, QX_DeviceTimeParam>
{
protected:
    int ParseResult(Value& root) override;
};

using CReqSetCurrentTime = Request<"global.setCurrentTime", QX_DeviceTimeParam>;

void CopyTimeInfo(const QX_TimeInfo* from, QX_TimeInfo* to);
void CopyInnerTimeInfo(const QX_TimeInfo* from, QX_TimeInfo* to);  // dwSize 0: the whole time
void CopyDeviceTimeParam(const QX_DeviceTimeParam* from, QX_DeviceTimeParam* to);

}  // namespace QX_QORLIX
