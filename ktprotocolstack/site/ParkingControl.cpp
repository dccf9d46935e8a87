#include "ktprotocolstack/site/ParkingControl.h"

#include "Utils/ParamConvert.h"

namespace kt::site {
namespace {

constexpr NamedNumber kCardTypes[] = {{"Temp", 2}, {"Long", 3}, {"Admin", 4}, {"BlackList", 5}};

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
    static constexpr NamedNumber kWithAll[] = {{"All", 1}, {"Temp", 2}, {"Long", 3}, {"Admin", 4}, {"BlackList", 5}};
    Io condition = io.At("condition");
    OrNull(condition, "SearchCount", r.searchCountEnabled, r.searchCount);
    OrNull(condition, "StartTime", r.startTimeEnabled, r.startTime);
    OrNull(condition, "EndTime", r.endTimeEnabled, r.endTime);
    OrNull(condition, "CardType", r.cardTypeEnabled, Names{r.cardType, kWithAll, 0, ElseNothing});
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
    static constexpr const char* kFlags[] = {"Normal", "Abnormal"};
    io("Time", r.time)("CardNo", r.cardNo)("CardType", Names{r.cardType, kCardTypes});
    io.IfString("Flag", Names{r.flag, kFlags, 1});
}

void CReqParkingControlDoFind::GetResult(ParkingFindResult& result)
{
    result.retCount = CopyToArray(out.records, result.records, result.maxCount, CopyCarPassRecord);
    if (result.records && result.maxCount > 0) out.records.clear();
}

void Fields(Io& io, ParkingLedParam& r)
{
    io("speed", r.speed)("count", r.count)("customData", r.customData);
}

void Fields(Io& io, ICCardInfo& r)
{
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
    io("Content", List{r.count, r.contents, ArrayWhenEmpty});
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

void Fields(Io& io, ICCardSyncParam& r)
{
    io("count", r.count);
}

void Fields(Io& io, ParkingEnableParam& r)
{
    io("enable", FlagOne{r.enable});
}

bool CReqParkInfoAttach::ParseResult(const Value& packet)
{
    const bool notifies = packet["result"].isNull() && packet["method"].asString() == "client.notifyParkInfo";
    const Value& spaces = packet["params"]["info"];
    if (!notifies || (spaces.isArray() && spaces.size() > 0)) return Attach::ParseResult(packet);
    out.value.clear();
    return true;
}

void CopyParkingSearchCondition(const ParkingSearchCondition* from, ParkingSearchCondition* to)
{
    using T = ParkingSearchCondition;
    CopyFields(from, to, &T::searchCountEnabled, &T::searchCount, &T::startTimeEnabled, &T::startTime,
               &T::endTimeEnabled, &T::endTime, &T::cardTypeEnabled, &T::cardType, &T::flagEnabled, &T::flag);
}

void CopyCarPassRecord(const CarPassRecord* from, CarPassRecord* to)
{
    using T = CarPassRecord;
    CopyFields(from, to, &T::time, &T::cardNo, &T::cardType, &T::flag);
}

void CopyParkingFindResult(const ParkingFindResult* from, ParkingFindResult* to)
{
    using T = ParkingFindResult;
    CopyFields(from, to, &T::records, &T::maxCount, &T::retCount);
}

void CopyParkingLedParam(const ParkingLedParam* from, ParkingLedParam* to)
{
    using T = ParkingLedParam;
    CopyFields(from, to, &T::speed, &T::count, &T::customData);
}

void CopyICCardInfo(const ICCardInfo* from, ICCardInfo* to)
{
    using T = ICCardInfo;
    CopyFields(from, to, &T::cardNo, &T::cardType);
}

void CopyICCardImportParam(const ICCardImportParam* from, ICCardImportParam* to)
{
    using T = ICCardImportParam;
    CopyFields(from, to, &T::count, Entries(&T::cards, CopyICCardInfo));
}

void CopyICCardSyncParam(const ICCardSyncParam* from, ICCardSyncParam* to)
{
    using T = ICCardSyncParam;
    CopyFields(from, to, &T::count);
}

void CopyParkInfoParam(const ParkInfoParam* from, ParkInfoParam* to)
{
    using T = ParkInfoParam;
    CopyFields(from, to, &T::count, &T::screenIndex, &T::freeParkNum);
}

void CopyParkInfoFilter(const ParkInfoFilter* from, ParkInfoFilter* to)
{
    using T = ParkInfoFilter;
    CopyFields(from, to, &T::count, &T::detectorType);
}

}  // namespace kt::site
