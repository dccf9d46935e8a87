#include "QXProtocolStack/GlobalTime.h"

#include "QXProtocolStack/Texts.h"
#include "Utils/ParamConvert.h"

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
    QX_TimeInfo whole;
    if (from->dwSize == 0) {
        whole = *from;
        whole.dwSize = sizeof(whole);
        from = &whole;
    }
    const uint32_t size = to->dwSize;
    if (size == 0) to->dwSize = sizeof(*to);
    CopyTimeInfo(from, to);
    to->dwSize = size;
}

void CopyDeviceTimeParam(const QX_DeviceTimeParam* from, QX_DeviceTimeParam* to)
{
    CopyFields(from, to, Nested(&QX_DeviceTimeParam::stuTime, CopyInnerTimeInfo));
}

}  // namespace QX_QORLIX
