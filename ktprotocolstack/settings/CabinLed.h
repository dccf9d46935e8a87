// The LED screen of a lift cabin: its messages, and when it shows them.
#pragma once

#include "api/QorlixControl.h"
#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/settings/Single.h"

void Fields(Qorlix::Json::Io& io, QX_CabinLedContentInfo& content);
void Fields(Qorlix::Json::Io& io, QX_CabinLedEncodingInfo& encoding);
void Fields(Qorlix::Json::Io& io, QX_CabinLedTimeScheduleParam& schedule);  // only written
bool Fields(Qorlix::Json::Io& io, QX_CabinLedTimeScheduleInfo& schedule);   // false: the answer has no valid sections

namespace kt::settings {

inline constexpr auto PackCabinLedEnable = &PackMember<"Enable", int32_t, BOOL>;
inline constexpr auto ParseCabinLedEnable = &ParseMember<"Enable", int32_t, BOOL>;

bool PackCabinLedPlayControl(const QX_CabinLedPlayControlParam* control, Value& params);
bool PackCabinLedContent(const QX_CabinLedContentParam* content, Value& params);

inline bool PackCabinLedMsgId(const QX_CabinLedQueryParam* in, Value& params)
{
    return Write(params["msgId"], in->nNumber), true;
}
inline constexpr auto ParseCabinLedContent = &ParseRecord<QX_CabinLedContentInfo>;
inline constexpr auto PackCabinLedTimeSchedule = &PackRecord<QX_CabinLedTimeScheduleParam>;
inline bool PackCabinLedIndex(const QX_CabinLedQueryParam* in, Value& params)
{
    return Write(params["index"], in->nNumber), true;
}
inline constexpr auto ParseCabinLedTimeSchedule = &ParseRecord<QX_CabinLedTimeScheduleInfo>;
inline constexpr auto ParseCabinLedCharacterEncoding = &ParseRecord<QX_CabinLedEncodingInfo>;

}  // namespace kt::settings
