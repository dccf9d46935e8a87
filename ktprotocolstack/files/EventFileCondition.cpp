#include "ktprotocolstack/files/EventFileCondition.h"

#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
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
    if (card.emType.Is("Card")) {
        io("No", card.szNo)("Trade", card.nTrade)("Error", card.nError);
        io("Amount", card.szAmount)("Change", card.szChange);
    }
    if (card.emType.Is("Field")) io("Field", List{card.nFieldNum, card.szField});
}

std::string ObjectTypeToText(int type)
{
    return EventFilterObject(type).Name();
}

void CopyEventExFilterParam(const EventObjectFilter* from, EventObjectFilter* to)
{
    if (from && to) *to = *from;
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

void CopyTradeFilterParam(const CardFilter* from, CardFilter* to)
{
    using T = CardFilter;
    CopyFields(from, to, &T::emType, &T::szNo, &T::nTrade, &T::szAmount, &T::nError, &T::nFieldNum, &T::szField,
               &T::szChange);
}

void CopyEventFileFindParam(const EventFileCondition* from, EventFileCondition* to)
{
    using T = EventFileCondition;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emTimeType, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::pszDirs, &T::nMediaType, &T::nEventCodes, &T::nEventNum, &T::byVideoStream,
               &T::byReserved, &T::nFlags, &T::nFlagNum, Nested(&T::stuCard, CopyTradeFilterParam), &T::nUserNum,
               &T::szUsers, &T::emOrder, &T::dwReserved, &T::emCombination, &T::nEventExNum);
    CopyCounted(from, to, &T::nEventExNum, &T::stuEventsEx, CopyEventExFilterParam);
}

}  // namespace kt::files
