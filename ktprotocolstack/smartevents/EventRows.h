// Events that analysis raises, with their pictures. One row an event, one file a family, as in events/EventRows.h:
//
//     static constexpr EventRow kRows[] = {EventOf<TrafficGateEventInfo>("TrafficGate"), ...};
//     const std::span<const EventRow> kGateEvents = kRows;
//
// A record says by the names of its members what it wants of the event and of its notification; SmartItem lists them.
// They are filled before the record's list runs. Records derive from SmartEvent, which has what every event brings.
#pragma once

#include <algorithm>
#include <span>

#include "Utils/EventRow.h"
#include "Utils/TextFields.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/smartevents/CommInfo.h"
#include "ktprotocolstack/smartevents/Notice.h"

namespace kt::smartevents {

inline constexpr const char* kEventActions[] = {"Pulse", "Start", "Stop"};

struct SmartEvent  // what every event brings, with what its notification says of it
{
    int32_t nChannelID;
    int32_t nAction;  // kEventActions
    char szName[128];
    double dbPTS;
    uint32_t nPTS;  // the whole part of it, its low 32 bits
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    BOOL bRealUTC;  // is there a stuRealUTC?
    QX_DateTimeEx stuRealUTC;
    int32_t nSourceIndex;  // -1: none
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t nRepeat;
    uint32_t dwFlags;  // kinds of pictures, a bit each
    Resolution stuResolution;
    int32_t nImageNum;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
};

struct GroupedEvent : SmartEvent  // many say the numbers of their group themselves
{
    char szClass[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t dwUTCMS;
};
void Fields(Io& io, GroupedEvent& r);

// The member stuGroup: its type says how an event's own "GroupID", "CountInGroup" and "IndexInGroup" count. They stay
// for the events that follow in the notification.
//     EventGroupInfo   those that the event has
struct GroupOrZero : EventGroupInfo  // a missing one is 0
{
};
struct GroupOrZeroUnsigned : EventGroupInfo  // the same; negative ones are 0 too
{
};
struct GroupUnread : EventGroupInfo  // none
{
};

// The event in hand. It fills what a SmartEvent holds and, where a record has them, these members too:
//     stuGroup          the group of pictures, as its type says; stuGroupTime: its time alone
//     bNotStarted       0 for "Start", else 1                nTransferMode     dwPtzPresetId
//     bExistAlarmRecord dwAlarmRecordSize                    szAlarmRecordPath dbInitialUTC
//     szFilePath        szVideoPath    szFTPPath             szCameraID        of the notification
//     stuCommInfo       its szFilePath, szVideoPath and szFTPPath
//     stuRelatedVideos  RelatedVideo[16]                     nRelatedVideoNum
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

    template <class Record>
    void Fill(Record& record) const;

    QX_DateTimeEx Time(const char* key) const;  // with the milliseconds of "UTCMS"
    uint32_t WholePTS() const;
    uint32_t Count() const;
    void FillGroup(EventGroupInfo& out) const;
    void FillGroup(GroupOrZero& out) const;
    void FillGroup(GroupOrZeroUnsigned& out) const;
    void FillGroup(GroupUnread& out) const;
    int32_t FillImages(Owned<NET_IMAGE_INFO_EX3>& out) const;  // returns how many
    void FillPaths(EventCommInfo& out) const;
};

using EventRow = EventRowOf<SmartItem>;

void ReadGroup(const Value& source, EventGroupInfo& group);  // what is missing stays as it was

template <class Record>
void SmartItem::Fill(Record& r) const
{
    if constexpr (requires { r.szName; }) Read(data["Name"], r.szName);
    if constexpr (requires { r.dbPTS; }) Read(data["PTS"], r.dbPTS);
    if constexpr (requires { r.nChannelID; }) r.nChannelID = nChannelID;
    if constexpr (requires { r.nAction; }) r.nAction = byAction;
    if constexpr (requires { r.bNotStarted; }) r.bNotStarted = byAction != 1;
    if constexpr (requires { r.nPTS; }) r.nPTS = WholePTS();
    if constexpr (requires { r.stuUTC; }) r.stuUTC = Time("UTC");
    if constexpr (requires { r.dwEventID; }) r.dwEventID = data["EventID"].asInt();
    if constexpr (requires { r.stuGroup; }) FillGroup(r.stuGroup);
    if constexpr (requires { r.stuGroupTime; }) r.stuGroupTime = group.stuTime;
    if constexpr (requires { r.bRealUTC; }) r.bRealUTC = !data["RealUTC"].isNull();
    if constexpr (requires { r.stuRealUTC; }) {
        if (!data["RealUTC"].isNull()) r.stuRealUTC = Time("RealUTC");
    }
    if constexpr (requires { r.dwFlags; }) r.dwFlags = dwFlags;
    if constexpr (requires { r.stuResolution; }) r.stuResolution = resolution;
    if constexpr (requires { r.nRepeat; }) r.nRepeat = static_cast<decltype(r.nRepeat)>(notice.nRepeat);
    if constexpr (requires { r.nTransferMode; }) r.nTransferMode = nTransferMode;
    if constexpr (requires { r.dwPtzPresetId; }) r.dwPtzPresetId = event["PtzPresetId"].asUInt();
    if constexpr (requires { r.nSourceIndex; }) Read(data["SourceIndex"], Default{r.nSourceIndex, -1});
    if constexpr (requires { r.szSourceDevice; }) Read(data["SourceDevice"], r.szSourceDevice);
    if constexpr (requires { r.dwEventCount; }) r.dwEventCount = Count();
    if constexpr (requires { r.bExistAlarmRecord; }) r.bExistAlarmRecord = data["IsExistAlarmRecord"].asBool();
    if constexpr (requires { r.dwAlarmRecordSize; }) r.dwAlarmRecordSize = data["AlarmRecordSize"].asUInt();
    if constexpr (requires { r.szAlarmRecordPath; }) Read(data["AlarmRecordPath"], r.szAlarmRecordPath);
    if constexpr (requires { r.dbInitialUTC; }) r.dbInitialUTC = data["InitialUTC"].asDouble();
    if constexpr (requires { r.szFilePath; }) StoreText(notice.szFilePath, r.szFilePath);
    if constexpr (requires { r.szVideoPath; }) StoreText(notice.szVideoPath, r.szVideoPath);
    if constexpr (requires { r.szFTPPath; }) StoreText(notice.szFTPPath, r.szFTPPath);
    if constexpr (requires { r.szCameraID; }) StoreText(notice.szCameraID, r.szCameraID);
    if constexpr (requires { r.pstuImages; }) r.nImageNum = FillImages(r.pstuImages);
    if constexpr (requires { r.stuRelatedVideos; }) {
        r.nRelatedVideoNum = notice.nRelatedVideoNum;
        std::copy(std::begin(notice.stuRelatedVideos), std::end(notice.stuRelatedVideos), r.stuRelatedVideos);
    }
    if constexpr (requires { r.stuCommInfo; }) FillPaths(r.stuCommInfo);
}

// ---- wrappers ----

// A single record on the heap: io.IfPresent("Vehicle", OnHeap{r.pstuVehicle}). There is none without its member.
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
    if (at.reads && !heap.one.Make()) return LOG_ERROR("No memory for a record of %d bytes", int(sizeof(T)));
    if (heap.one) Convert(at, *heap.one);
}
template <class T>
void Convert(Io& at, Owned<T>& one)
{
    Convert(at, OnHeap<T>{one});
}

// io("SceneImage", Given{r.bSceneImage, r.stuSceneImage}): tells whether there was one. It is read in any case, for the
// values that stand for nothing.
template <class T>
struct Given
{
    AnyInt given;
    T& field;
};
template <class Flag, class T>
Given(Flag&, T&) -> Given<T>;
template <class T>
void Convert(Io& at, const Given<T>& member)
{
    if (at.reads) member.given.Set(!at.In().isNull() || at.Probing());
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

// A list in which elements that are null do not count; the others move up.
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
    if (!at.reads || at.Probing()) return Convert(at, static_cast<const List<T>&>(list));
    size_t kept = 0;
    const uint32_t size = at.In().isArray() ? at.In().size() : 0;
    for (uint32_t i = 0; i < size && i < list.capacity; ++i) {
        Io element = at.Element(i);
        if (!element.In().isNull()) Convert(element, list.first[kept++]);
    }
    list.count.Set(int64_t(kept));
}

// Points at their own index; only those of exactly two numbers count.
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
    if (!at.reads || at.Probing()) return Convert(at, List<Point>(pairs.count, pairs.points));
    pairs.count = 0;
    for (uint32_t i = 0; i < N && at.In().isArray() && i < at.In().size(); ++i)
        pairs.count += GetJsonTuple(at.In()[i], &pairs.points[i]);
}

// `key`, or the other one when a device says only that: io(KeyOf(io, "Position", "Postion"), r.stuPosition)
const char* KeyOf(const Io& io, const char* key, const char* other);

// A step for records with stuObject and stuObjects: one thing stands in both places, whichever of them the device used.
template <class Record>
static void TakeObjects(const SmartItem& item, Record& r)
{
    const Value &one = item.data["Object"], &all = item.data["Objects"];
    if (one.isNull() && r.nObjectsNum) Read(all[0], r.stuObject);
    if (!all.isNull() || one.isNull()) return;
    Read(one, r.stuObjects[0]);
    r.nObjectsNum = 1;
}

// The step of an event that is dropped when there is no memory for its objects.
template <class Record>
static bool HasItsObjects(const SmartItem& item, const Record& r)
{
    return r.pstuObjects || !item.data["Objects"].isArray() || item.data["Objects"].size() == 0;
}

// ---- finding and decoding ----

const EventRow* FindEvent(int32_t code);  // null: not known

// The record of an event that comes without a notification, such as a result of an analysis. Null: none.
AnyRecord DecodeEventData(const EventRow* row, const Value& data, uint8_t action = 0, uint32_t binaryLength = 0);
AnyRecord DecodeEventData(int32_t code, const Value& data, uint8_t action = 0);

uint32_t GetEventInfoSize(uint32_t type);  // of the event's record, for the types that applications may ask for; else 0

// Each file of events; named here and in EventRows.cpp.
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
