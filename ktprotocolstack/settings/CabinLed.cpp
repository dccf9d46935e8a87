#include "ktprotocolstack/settings/CabinLed.h"

#include <algorithm>
#include <iterator>

#include "ktprotocolstack/base/Time.h"

using namespace Qorlix::Json;

template <class Content>
static void ContentFields(Io& io, Content& content)
{
    io("MsgId", content.nMsgId)("Effect", content.nEffect)("Speed", content.nSpeed);
    io("Duration", content.nDuration)("Text", content.szText);
}

void Fields(Io& io, QX_CabinLedContentInfo& content)
{
    Io at = io.At("content");
    ContentFields(at, content);
}

void Fields(Io& io, QX_CabinLedEncodingInfo& encoding)
{
    io("CharacterEncoding", encoding.nEncoding);
}

void Fields(Io& io, QX_CabinLedTimeScheduleParam& schedule)
{
    if (io.reads) return;
    io("index", schedule.nIndex);
    io.Out()["TimeSection"] = Value(arrayValue);  // also an empty one: without it the old schedule would go on
    for (const QX_TimeSection& section : schedule.stuSections) {
        if (section.bEnable <= 0) continue;
        Value text;
        Write(text, section);
        io.Out()["TimeSection"].append(std::move(text));
    }
}

bool Fields(Io& io, QX_CabinLedTimeScheduleInfo& schedule)
{
    const Value& sections = io.In()["timeSection"];
    if (sections.isNull() || !sections.isArray()) return false;
    const size_t count = std::min<size_t>(sections.size(), std::size(schedule.stuSections));
    for (size_t i = 0; i < count; ++i) {
        if (!kt::GetJsonTimeSection(sections[i], &schedule.stuSections[i])) return false;
    }
    return true;
}

namespace kt::settings {

bool PackCabinLedPlayControl(const QX_CabinLedPlayControlParam* control, Value& params)
{
    if (!control) return false;
    // The device counts its actions from 0, and the last one is 255.
    const int32_t action = control->emAction;
    if (action >= 1 && action <= 9) params["action"] = action == 9 ? 255 : action - 1;
    return true;
}

bool PackCabinLedContent(const QX_CabinLedContentParam* content, Value& params)
{
    if (!content) return false;
    QX_CabinLedContentParam written = *content;
    Io at = Io::Writer(params["content"]);
    at("Cmd", written.nCmd);
    ContentFields(at, written);
    return true;
}

}  // namespace kt::settings
