// Events that analysis raises, with their pictures. One row per event, one file per family, as in events/EventRows.h:
//
//     static constexpr EventRow kRows[] = {EventOf<TrafficGateEventInfo>("TrafficGate"), ...};
//     const std::span<const EventRow> kGateEvents = kRows;
//
// A record derives from SmartEvent, which has what every event has, and from those bases of EventBases.h whose members
// it needs. The bases are filled before the record's list runs.
#pragma once

#include <algorithm>
#include <span>

#include "Utils/EventNameTables.h"
#include "Utils/EventRow.h"
#include "Utils/TextFields.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/smartevents/CommInfo.h"
#include "ktprotocolstack/smartevents/EventBases.h"

namespace kt::smartevents {

// The event that is being decoded.
struct SmartItem
{
    const Value& data;   // its "Data"
    const Value& event;  // all of it
    EventGroupInfo& group;
    const RealPictureNotifyInfo& notice;
    int32_t nChannelID = 0;
    uint8_t byAction = 0;
    Resolution resolution = {};
    uint32_t dwFlags = 0;
    int32_t nTransferMode = -1;
    uint32_t dwBinaryLength = 0;

    static constexpr uint32_t NumberOf(const char* name)
    {
        return EventNameTables::FindNumber(EventNameTables::kRuleRows, name);
    }

    // Fills the bases of EventBases.h that the record has.
    template <class Record>
    void Fill(Record& record) const
    {
        FillBases<SmartEvent, WithGroup, WithGroupOrZero, WithUnsignedGroup, WithIntegerGroup, WithGroupUnread,
                  WithGroupTime, WithNotStarted, WithTransferMode, WithPtzPreset, WithAlarmRecord, WithInitialUTC,
                  WithFilePath, WithVideoPath, WithFTPPath, WithCameraID, WithRecordFile, WithRelatedVideos>(&record);
        if constexpr (std::is_base_of_v<WithCommPaths, Record>) CopyEventFilePaths(&record.stuCommInfo, &notice);
    }

private:
    template <class... Bases, class Record>
    void FillBases(Record* record) const
    {
        (FillBase(static_cast<std::conditional_t<std::is_base_of_v<Bases, Record>, Bases, void>*>(record)), ...);
    }
    void FillBase(void*) const {}
    void FillBase(SmartEvent* base) const;
    void FillBase(WithGroup* base) const;
    void FillBase(WithGroupOrZero* base) const;
    void FillBase(WithUnsignedGroup* base) const;
    void FillBase(WithIntegerGroup* base) const;
    void FillBase(WithGroupUnread* base) const { base->stuGroup = group; }
    void FillBase(WithGroupTime* base) const { base->stuGroupTime = group.stuTime; }
    void FillBase(WithNotStarted* base) const { base->bNotStarted = !EventAction(byAction).Is("Start"); }
    void FillBase(WithTransferMode* base) const { base->nTransferMode = nTransferMode; }
    void FillBase(WithPtzPreset* base) const { base->dwPtzPresetId = event["PtzPresetId"].asUInt(); }
    void FillBase(WithAlarmRecord* base) const;
    void FillBase(WithInitialUTC* base) const { base->dbInitialUTC = data["InitialUTC"].asDouble(); }
    void FillBase(WithFilePath* base) const { StoreText(notice.szFilePath, base->szFilePath); }
    void FillBase(WithVideoPath* base) const { StoreText(notice.szVideoPath, base->szVideoPath); }
    void FillBase(WithFTPPath* base) const { StoreText(notice.szFTPPath, base->szFTPPath); }
    void FillBase(WithCameraID* base) const { StoreText(notice.szCameraID, base->szCameraID); }
    void FillBase(WithRecordFile* base) const { StoreText(notice.szRecordFile, base->szRecordFile); }
    void FillBase(WithRelatedVideos* base) const;

    QX_DateTimeEx Time(const char* key) const;  // with the milliseconds of "UTCMS"
};

using EventRow = EventRowOf<SmartItem>;

void ReadGroup(const Value& source, EventGroupInfo& group);  // what is missing stays as it was

// What records take from their notification. False: there is no memory.
bool CopyEventFilePaths(EventCommInfo* out, const RealPictureNotifyInfo* info);  // those that are not empty
bool BuildImageInfoEx3(int32_t* count, Owned<NET_IMAGE_INFO_EX3>* list, const RealPictureNotifyInfo* info);

// ---- wrappers ----

// A single record on the heap: io.IfPresent("Vehicle", OnHeap{r.pstuVehicle}). It stays null without its member.
template <class T>
struct OnHeap
{
    Owned<T>& one;
};
template <class T>
OnHeap(Owned<T>&) -> OnHeap<T>;
template <class T>
void Convert(Io& at, const OnHeap<T>& heap)
{
    if (at.reads) heap.one.Make();
    if (heap.one) Convert(at, *heap.one);
}
template <class T>
void Convert(Io& at, Owned<T>& one)
{
    Convert(at, OnHeap<T>{one});
}

// io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage}): the flag is whether it was sent. A missing one is read
// too, because some of its members are not 0 then.
template <class T>
struct Flagged
{
    AnyInt given;
    T& field;
};
template <class Flag, class T>
Flagged(Flag&, T&) -> Flagged<T>;
template <class T>
void Convert(Io& at, const Flagged<T>& member)
{
    if (at.reads) member.given.Set(at.Has());
    Convert(at, member.field);
}

struct SCENE_IMAGE_INFO_EX
{
    ImageInfo stuImage;
    uint8_t byReserved[508];
};
static_assert(sizeof(SCENE_IMAGE_INFO_EX) == 788);
void Fields(Io& io, SCENE_IMAGE_INFO_EX& scene);

// Two flags that travel as bits 0 and 1 of a number.
struct TwoFlags
{
    BOOL &first, &second;
};
void Convert(Io& at, const TwoFlags& flags);

// A list whose null elements are left out; the others move up.
template <class T>
struct Packed : List<T>
{
    using List<T>::List;
};
template <class Count, class T, size_t N>
Packed(Count&, T (&)[N]) -> Packed<T>;
template <class T>
void Convert(Io& at, const Packed<T>& list)
{
    if (at.In().isNull()) return Convert(at, static_cast<const List<T>&>(list));
    size_t kept = 0;
    const uint32_t size = at.In().isArray() ? at.In().size() : 0;
    for (uint32_t i = 0; i < size && i < list.capacity; ++i) {
        Io element = at.Element(i);
        if (!element.In().isNull()) Convert(element, list.first[kept++]);
    }
    list.count.Set(int64_t(kept));
}

// Points at their own index; `count` is the number of those that have exactly two numbers.
template <class Count, class Point, size_t N>
struct PairPoints
{
    Count& count;
    Point (&points)[N];
};
template <class Count, class Point, size_t N>
PairPoints(Count&, Point (&)[N]) -> PairPoints<Count, Point, N>;
template <class Count, class Point, size_t N>
void Convert(Io& at, const PairPoints<Count, Point, N>& pairs)
{
    if (at.In().isNull()) return Convert(at, List<Point>(pairs.count, pairs.points));
    pairs.count = 0;
    for (uint32_t i = 0; i < N && at.In().isArray() && i < at.In().size(); ++i)
        pairs.count += GetJsonTuple(at.In()[i], &pairs.points[i]);
}

// An array of points without a count, each read element by element.
template <class Point, size_t N>
struct UncheckedPoints
{
    Point (&points)[N];
};
template <class Point, size_t N>
UncheckedPoints(Point (&)[N]) -> UncheckedPoints<Point, N>;
template <class Point, size_t N>
void Convert(Io& at, const UncheckedPoints<Point, N>& all)
{
    for (uint32_t i = 0; i < N; ++i) {
        Io point = at.Element(i);
        Convert(point, Unchecked{all.points[i]});
    }
}

// As Lenient, but the number is read as unsigned: -1 becomes 0.
template <class Wrapper>
struct LenientUnsigned
{
    Wrapper wrapper;
};
template <class Wrapper>
LenientUnsigned(Wrapper) -> LenientUnsigned<Wrapper>;
template <class Wrapper>
void Convert(Io& at, const LenientUnsigned<Wrapper>& lenient)
{
    if (at.In().isNull()) return Convert(at, lenient.wrapper);
    Read(Value(int32_t(std::min<uint32_t>(at.In().asUInt(), INT32_MAX))), lenient.wrapper);
}

// `key`, or the other one when a device sends only that: io(KeyOf(io, "Position", "Postion"), r.stuPosition)
const char* KeyOf(const Io& io, const char* key, const char* other);

// For records with stuObject and stuObjects: when the device sends only one of the two, fills the other one from it.
template <class Record>
static void TakeObjects(const SmartItem& item, Record& r)
{
    const Value &one = item.data["Object"], &all = item.data["Objects"];
    if (one.isNull() && r.nObjectsNum) Read(all[0], r.stuObject);
    if (!all.isNull() || one.isNull()) return;
    Read(one, r.stuObjects[0]);
    r.nObjectsNum = 1;
}

// Events close the gaps that bad points leave in a region; results of analyses and open data keep them.
template <class Record>
void KeepGaps(const Value& data, Record& r)
{
    std::ranges::fill(r.stuDetectRegion, ShortPoint{});
    Read(data["DetectRegion"], Points{r.nDetectRegionNum, r.stuDetectRegion, InPlace});
}

// ---- finding and decoding ----

const EventRow* FindEvent(int32_t code);  // null: not known

// The record of an event that comes without a notification, such as a result of an analysis. Null: none.
AnyRecord DecodeEventData(const EventRow* row, const Value& data, uint8_t action = 0, uint32_t binaryLength = 0);
AnyRecord DecodeEventData(int32_t code, const Value& data, uint8_t action = 0);

uint32_t GetEventInfoSize(uint32_t type);  // of the event's record, for the types that applications may ask for; else 0

// The rows of each file. A new file must be named here and in EventRows.cpp.
extern const std::span<const EventRow> kAccessEvents;
extern const std::span<const EventRow> kAccessoryEvents;
extern const std::span<const EventRow> kAnimalEvents;
extern const std::span<const EventRow> kAttentionEvents;
extern const std::span<const EventRow> kBehaviourEvents;
extern const std::span<const EventRow> kBodyEvents;
extern const std::span<const EventRow> kCabinEvents;
extern const std::span<const EventRow> kCityEvents;
extern const std::span<const EventRow> kClassroomEvents;
extern const std::span<const EventRow> kConflictEvents;
extern const std::span<const EventRow> kConveyorEvents;
extern const std::span<const EventRow> kCrowdEvents;
extern const std::span<const EventRow> kDeviceEvents;
extern const std::span<const EventRow> kDialEvents;
extern const std::span<const EventRow> kDriverEvents;
extern const std::span<const EventRow> kFaceEvents;
extern const std::span<const EventRow> kFeatureEvents;
extern const std::span<const EventRow> kFireEvents;
extern const std::span<const EventRow> kFireSafetyEvents;
extern const std::span<const EventRow> kGateEvents;
extern const std::span<const EventRow> kGoodsEvents;
extern const std::span<const EventRow> kIndustryEvents;
extern const std::span<const EventRow> kJunctionEvents;
extern const std::span<const EventRow> kLaneEvents;
extern const std::span<const EventRow> kManoeuvreEvents;
extern const std::span<const EventRow> kNonMotorEvents;
extern const std::span<const EventRow> kNoticeEvents;
extern const std::span<const EventRow> kOccupationEvents;
extern const std::span<const EventRow> kOpenIntelliEvents;
extern const std::span<const EventRow> kParkingEvents;
extern const std::span<const EventRow> kParkingSpaceEvents;
extern const std::span<const EventRow> kPassageEvents;
extern const std::span<const EventRow> kPeopleEvents;
extern const std::span<const EventRow> kPollutionEvents;
extern const std::span<const EventRow> kPowerSiteEvents;
extern const std::span<const EventRow> kPresenceEvents;
extern const std::span<const EventRow> kRadarEvents;
extern const std::span<const EventRow> kRegionEvents;
extern const std::span<const EventRow> kRoadEvents;
extern const std::span<const EventRow> kRuleEvents;
extern const std::span<const EventRow> kSecurityEvents;
extern const std::span<const EventRow> kSensorEvents;
extern const std::span<const EventRow> kShopEvents;
extern const std::span<const EventRow> kSteelEvents;
extern const std::span<const EventRow> kStreetEvents;
extern const std::span<const EventRow> kTaskEvents;
extern const std::span<const EventRow> kThingEvents;
extern const std::span<const EventRow> kTurnEvents;
extern const std::span<const EventRow> kVideoEvents;
extern const std::span<const EventRow> kViolationEvents;
extern const std::span<const EventRow> kWasteEvents;
extern const std::span<const EventRow> kWaterEvents;
extern const std::span<const EventRow> kWorkEvents;
extern const std::span<const EventRow> kXRayEvents;

std::span<const std::span<const EventRow>> AllEvents();

}  // namespace kt::smartevents
