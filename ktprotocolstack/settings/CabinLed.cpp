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

void Fields(Io& io, CabinLedSwitch& screen)
{
    io("Enable", screen.bEnable);
}

void PackCabinLedPlayControl(Io& io, QX_CabinLedPlayControlParam& control)
{
    // The device counts its actions from 0, and the last one is 255.
    if (control.emAction >= 1 && control.emAction <= 9)
        io.Out()["action"] = control.emAction == 9 ? 255 : control.emAction - 1;
}

void PackCabinLedContent(Io& io, QX_CabinLedContentParam& content)
{
    Io at = io.At("content");
    at("Cmd", content.nCmd);
    ContentFields(at, content);
}

}  // namespace kt::settings
