#include "QXProtocolStack/GlobalTime.h"

#include "QXProtocolStack/CopiedParts.h"
#include "QXProtocolStack/Texts.h"

void Fields(Qorlix::Json::Io& io, QX_DeviceTimeParam& time)
{
    io("time", QX_QORLIX::TimeText{time.stuTime});
}

namespace QX_QORLIX {

// A clock that is only half understood must not be reported as the device's time.
int CReqGetCurrentTime::ParseResult(Value& root)
{
    const Value& answer = root;
    if (!answer["result"].asBool()) return -1;
    return ParseTimeInfoText(answer["params"]["time"].asCString(), &out.stuTime) ? 0 : QX_ERROR_ANSWER;
}

void CopyTimeInfo(const QX_TimeInfo* from, QX_TimeInfo* to)
{
    using T = QX_TimeInfo;
    CopyFields(from, to, &T::nYear, &T::nMonth, &T::nDay, &T::nHour, &T::nMinute, &T::nSecond, &T::nMillisecond);
}

void CopyInnerTimeInfo(const QX_TimeInfo* from, QX_TimeInfo* to)
{
    const uint32_t size = to->dwSize;
    if (size == 0) to->dwSize = sizeof(*to);
    CopyFilled<CopyTimeInfo>(from, to);
    to->dwSize = size;
}

void CopyDeviceTimeParam(const QX_DeviceTimeParam* from, QX_DeviceTimeParam* to)
{
    CopyFields(from, to, Nested(&QX_DeviceTimeParam::stuTime, CopyInnerTimeInfo));
}

}  // namespace QX_QORLIX
