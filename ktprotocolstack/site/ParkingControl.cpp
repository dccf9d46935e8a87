#include "ktprotocolstack/site/ParkingControl.h"

namespace kt::site {
namespace {

template <class Field>
void OrNull(Io& io, const char* key, BOOL& enabled, Field&& field)
{
    if (io.reads) enabled = io.Has(key);
    if (enabled) io(key, field);
    if (!io.reads) io.At(key);
}

}  // namespace

bool Fields(Io& io, ParkingSearchCondition& r)
{
    static constexpr NamedNumber kCardTypes[] = {{"All", 1}, {"Temp", 2}, {"Long", 3}, {"Admin", 4}, {"BlackList", 5}};
    Io condition = io.At("condition");
    OrNull(condition, "SearchCount", r.searchCountEnabled, r.searchCount);
    OrNull(condition, "StartTime", r.startTimeEnabled, r.startTime);
    OrNull(condition, "EndTime", r.endTimeEnabled, r.endTime);
    OrNull(condition, "CardType", r.cardTypeEnabled, Names{r.cardType, kCardTypes, 0, ElseNothing});
    OrNull(condition, "Flag", r.flagEnabled, r.flag);
    return r.searchCount > 0 && r.searchCount <= 100;
}

void Fields(Io& io, ParkingFindInfo& r)
{
    io.IfPresent("token", r.token).IfPresent("totalCount", r.totalCount);
}

void Fields(Io& io, ParkingDoFindParam& r)
{
    io("count", r.count)("token", r.token);
}

void Fields(Io& io, CarPassRecord& r)
{
    static constexpr NamedNumber kCardTypes[] = {{"Temp", 2}, {"Long", 3}, {"Admin", 4}, {"BlackList", 5}};
    if (io.reads) r.time = {}, r.flag = 0;
    io("Time", r.time)("CardNo", r.cardNo)("CardType", Names{r.cardType, kCardTypes});
    io.IfString("Flag", r.flag);
}

void Fields(Io& io, ParkingLedParam& r)
{
    io("speed", r.speed)("count", r.count)("customData", r.customData);
}

void Fields(Io& io, ICCardInfo& r)
{
    static constexpr NamedNumber kCardTypes[] = {{"Temp", 2}, {"Long", 3}, {"Admin", 4}, {"BlackList", 5}};
    io("Num", r.cardNo)("CardType", Names{r.cardType, kCardTypes, 0, ElseNothing});
    if (!io.reads) io.At("CardType");  // null: none of these
}

void Fields(Io& io, ICCardImportParam& r)
{
    io("Info", List{r.count, r.cards, NegativeIsNone});
}

void Fields(Io& io, ParkInfoParam& r)
{
    if (!io.reads && r.count == 0) return;
    io.At("info")("ScreenIndex", List{r.count, r.screenIndex})("FreeParkNum", List{r.count, r.freeParkNum});
}

void Fields(Io& io, GuidingPanelContent& r)
{
    io("Type", r.type)("Bold", r.bold)("Color", r.color)("Direction", r.direction);
    if (r.useCustomIcon)
        io("Icon", r.customIcon);
    else
        io("Icon", r.icon);
    io("Text", r.number);
}

void Fields(Io& io, GuidingPanelContentParam& r)
{
    io("Content", List{r.count, r.contents});
}

void Fields(Io& io, ParkInfoFilter& r)
{
    if (!io.reads && r.count == 0) return;
    io.At("filter")("detectorType", List{r.count, r.detectorType});
}

void Fields(Io& io, ParkInfoItem& r)
{
    io("ParkNo", r.parkNo)("State", r.state)("ScreenIndex", r.screenIndex);
    io("FreeParkNum", r.freeParkNum);
}

}  // namespace kt::site
