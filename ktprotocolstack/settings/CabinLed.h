// The LED screen of a lift cabin: its messages, and when it shows them.
#pragma once

#include "api/QorlixControl.h"
#include "ktprotocolstack/base/Request.h"

void Fields(Qorlix::Json::Io& io, QX_CabinLedContentInfo& content);
void Fields(Qorlix::Json::Io& io, QX_CabinLedEncodingInfo& encoding);
void Fields(Qorlix::Json::Io& io, QX_CabinLedTimeScheduleParam& schedule);  // only written
bool Fields(Qorlix::Json::Io& io, QX_CabinLedTimeScheduleInfo& schedule);   // false: the answer has no valid sections

namespace kt::settings {

struct CabinLedSwitch
{
    BOOL bEnable;
};
void Fields(Io& io, CabinLedSwitch& screen);

void PackCabinLedPlayControl(Io& io, QX_CabinLedPlayControlParam& control);
void PackCabinLedContent(Io& io, QX_CabinLedContentParam& content);

inline bool PackCabinLedMsgId(const QX_CabinLedQueryParam* in, Value& params)
{
    return Write(params["msgId"], in->nNumber), true;
}
inline bool ParseCabinLedContent(const Value& params, QX_CabinLedContentInfo* out)
{
    return Read(params, *out), true;
}
inline bool PackCabinLedTimeSchedule(const QX_CabinLedTimeScheduleParam* in, Value& params)
{
    return Write(params, *in), true;
}
inline bool PackCabinLedIndex(const QX_CabinLedQueryParam* in, Value& params)
{
    return Write(params["index"], in->nNumber), true;
}
inline bool ParseCabinLedTimeSchedule(const Value& params, QX_CabinLedTimeScheduleInfo* out)
{
    Io io = Io::Reader(params);
    return Fields(io, *out);
}
inline bool ParseCabinLedCharacterEncoding(const Value& params, QX_CabinLedEncodingInfo* out)
{
    return Read(params, *out), true;
}

}  // namespace kt::settings
