#include "ktprotocolstack/settings/Evidence.h"

namespace kt::settings {

void Fields(Io& io, TextList& list)
{
    Convert(io, List{list.count, list.texts});
}

void Fields(Io& io, ListRange& range)
{
    io("offset", range.offset)("count", range.count);
}

void Fields(Io& io, DeviceState& state)
{
    io("State", state.State)("SN", state.SN);
}

void Fields(Io& io, DeviceStateList& states)
{
    io("total", states.total)("list", List{states.count, states.list});
}

void Fields(Io& io, SlotPoliceIds& slot)
{
    io("Slot", slot.Slot)("PoliceID", List{slot.PoliceIDCount, slot.PoliceID, ArrayWhenEmpty});
}

void Fields(Io& io, SlotPoliceIdList& slots)
{
    io("list", List{slots.count, slots.list});
}

void Fields(Io& io, SwitchList& switches)
{
    io("list", List{switches.count, switches.values});
}

void Fields(Io& io, CrimeTagInfo& tag)
{
    if (io.reads) return;
    io("Channel", tag.Channel)("StartTime", tag.StartTime)("EndTime", tag.EndTime)("Comment", tag.Comment);
    io("Types", List{tag.TypeCount, tag.Types, OnlyWritten});
    io.At("Custom")("CrimeType", tag.CrimeType)("CrimeTag", tag.CrimeTag);
}

}  // namespace kt::settings
