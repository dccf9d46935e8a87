#include "ktprotocolstack/files/EventFileCondition.h"

#include "Utils/Log.h"
#include "ktprotocolstack/files/FindFields.h"

namespace kt::files {
namespace {

bool IsComplete(const EventFileCondition& condition, int32_t eventNum)
{
    if (condition.nFlagNum < 0) return LOG_FAIL(false, "nMaxFlagCount = %d", condition.nFlagNum);
    if (eventNum < 0) return LOG_FAIL(false, "nMaxEventNum = %d", eventNum);
    return condition.dwSize != 0;
}

void CommonFields(Io& io, EventFileCondition& condition)
{
    ChannelAndTime(io, condition);
    MediaType(io, condition.nMediaType);
    io.IfSet("VideoStream", condition.byVideoStream);
    FlagsAndCard(io, condition.nFlagNum, condition.nFlags, condition.stuCard);
    Directories(io, condition.pszDirs);
    io("Users", List{condition.nUserNum, condition.szUsers, NegativeIsNone});
    io.IfSet("Order", condition.emOrder).IfSet("Combination", FlagOne{condition.emCombination});
}

}  // namespace

void Fields(Io& io, CardFilter& card)
{
    io("Type", card.emType);
    if (card.emType == 0) {
        io("No", card.szNo)("Trade", card.nTrade)("Error", card.nError);
        io("Amount", card.szAmount)("Change", card.szChange);
    }
    if (card.emType == 1) io("Field", List{card.nFieldNum, card.szField});
}

void Fields(Io& io, EventObjectFilter& filter)
{
    io("Code", AnyRule{filter.nCode});
    io("ObjectType", List{filter.nObjectTypeNum, filter.emObjectTypes});
}

bool Fields(Io& io, EventFileCondition& condition)
{
    if (!io.reads && !IsComplete(condition, condition.nEventNum)) return false;
    CommonFields(io, condition);
    Events(io, condition.nEventNum, condition.nEventCodes);
    return true;
}

bool Fields(Io& io, EventObjectCondition& condition)
{
    if (!io.reads && !IsComplete(condition, condition.nEventExNum)) return false;
    CommonFields(io, condition);
    io("EventsEx", List{condition.nEventExNum, condition.stuEventsEx});
    return true;
}

}  // namespace kt::files
