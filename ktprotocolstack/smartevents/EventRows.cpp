#include "ktprotocolstack/smartevents/EventRows.h"

#include <cmath>
#include <unordered_map>

#include "Utils/EventNames.h"

namespace kt::smartevents {
namespace {

constexpr uint32_t kSizedTypes[] = {
    2,   3,   4,   5,   6,   7,   8,   9,   10,  11,  12,  13,  14,  15,  16,  19,  21,  22,  23,  24,  26,  27,
    28,  256, 257, 258, 259, 260, 261, 262, 263, 264, 265, 266, 267, 270, 271, 272, 273, 274, 275, 277, 278, 279,
    283, 286, 287, 288, 289, 291, 292, 293, 294, 296, 297, 298, 299, 300, 301, 302, 303, 308, 312, 313, 314, 315,
    316, 341, 342, 343, 351, 355, 359, 362, 366, 372, 375, 514, 525, 526, 527, 529, 530, 533, 535, 538, 539, 556,
    563, 567, 568, 569, 570, 571, 572, 573, 574, 575, 576, 577, 578, 579, 580, 582, 584, 585, 587, 588, 589, 590,
    591, 592, 596, 599, 601, 602, 603, 605, 606, 607, 608, 609, 612, 613, 614, 622, 624, 625, 626, 628, 631, 637,
    643, 644, 645, 646, 647, 648, 649, 650, 651, 653, 659, 660, 661, 663, 664, 665, 666, 667, 668, 669, 670, 671,
    768, 769, 770, 771, 772, 778, 779, 780, 787, 789, 791, 804, 805, 806, 807, 818, 819, 821, 822, 823, 824, 825,
    826, 827, 831, 833, 834, 835, 836, 837, 839, 840, 841, 844, 846, 848, 908, 1093};
constexpr uint32_t kSameRecords[][2] = {{529, 16}, {530, 351}, {372, 525}};

}  // namespace

std::span<const std::span<const EventRow>> AllEvents()
{
    // One line each, so that families can be added side by side.
    // clang-format off
    static const std::span<const EventRow> files[] = {
        kAccessEvents,
        kAccessoryEvents,
        kAnimalEvents,
        kAttentionEvents,
        kBehaviourEvents,
        kBodyEvents,
        kCabinEvents,
        kCityEvents,
        kClassroomEvents,
        kConflictEvents,
        kConveyorEvents,
        kCrowdEvents,
        kDeviceEvents,
        kDialEvents,
        kDriverEvents,
        kFaceEvents,
        kFeatureEvents,
        kFireEvents,
        kFireSafetyEvents,
        kGateEvents,
        kGoodsEvents,
        kIndustryEvents,
        kJunctionEvents,
        kLaneEvents,
        kManoeuvreEvents,
        kNonMotorEvents,
        kNoticeEvents,
        kOccupationEvents,
        kOpenIntelliEvents,
        kParkingEvents,
        kParkingSpaceEvents,
        kPassageEvents,
        kPeopleEvents,
        kPollutionEvents,
        kPowerSiteEvents,
        kPresenceEvents,
        kRadarEvents,
        kRegionEvents,
        kRoadEvents,
        kRuleEvents,
        kSecurityEvents,
        kSensorEvents,
        kShopEvents,
        kSteelEvents,
        kStreetEvents,
        kTaskEvents,
        kThingEvents,
        kTurnEvents,
        kVideoEvents,
        kViolationEvents,
        kWasteEvents,
        kWaterEvents,
        kWorkEvents,
        kXRayEvents,
    };
    // clang-format on
    return files;
}

const EventRow* FindEvent(int32_t code)
{
    static const auto& rows = *new auto([] {
        std::unordered_map<int32_t, const EventRow*> made;
        for (const std::span<const EventRow> file : AllEvents()) {
            for (const EventRow& row : file) made.emplace(int32_t(row.nNumber), &row);
        }
        return made;
    }());
    const auto found = rows.find(code);
    return found == rows.end() ? nullptr : found->second;
}

uint32_t GetEventInfoSize(uint32_t type)
{
    if (!std::ranges::count(kSizedTypes, type)) return 0;
    for (const auto& [one, other] : kSameRecords) {
        if (type == one) type = other;
    }
    const EventRow* row = FindEvent(int32_t(type));
    return row ? row->nRecordSize : sizeof(SmartEvent);  // some have only what every event has
}

AnyRecord DecodeEventData(const EventRow* row, const Value& data, uint8_t action, uint32_t binaryLength)
{
    static const RealPictureNotifyInfo none{};
    if (!row || !row->read) return {};
    EventGroupInfo group{};
    return row->Decode({data, Value::null, group, none, 0, action, {}, 0, -1, binaryLength});
}

AnyRecord DecodeEventData(int32_t code, const Value& data, uint8_t action)
{
    return DecodeEventData(FindEvent(code), data, action);
}

void ReadGroup(const Value& source, EventGroupInfo& group)
{
    const Value& id = source["GroupID"];
    if (!id.isNull()) group.dwGroupID = id.isUInt() ? id.asUInt() : uint32_t(id.asInt());
    Io io = Io::Reader(source);
    io.IfPresent("CountInGroup", Signed{group.byCountInGroup}).IfPresent("IndexInGroup", Signed{group.byIndexInGroup});
}

QX_DateTimeEx SmartItem::Time(const char* key) const
{
    QX_DateTimeEx time{};
    if (!data[key].isNull()) ConvertUtcToDateTimeEx(&time, data[key].asUInt());
    if (!data["UTCMS"].isNull()) time.nMillisecond = int32_t(data["UTCMS"].asUInt());
    return time;
}

void SmartItem::FillBase(SmartEvent* base) const
{
    Io io = Io::Reader(data);
    io("Name", base->szName)("PTS", base->dbPTS)("EventID", Signed{base->dwEventID});
    io("SourceIndex", Default{base->nSourceIndex, -1})("SourceDevice", base->szSourceDevice);
    io.IfIntegral("Count", base->dwEventCount);
    base->nChannelID = nChannelID;
    base->nAction = byAction;
    base->nPTS = std::abs(base->dbPTS) < 0x1p63 ? uint32_t(int64_t(base->dbPTS)) : 0;
    base->stuUTC = Time("UTC");
    base->bRealUTC = io.Has("RealUTC");
    if (base->bRealUTC) base->stuRealUTC = Time("RealUTC");
    base->nRepeat = notice.nRepeat;
    base->dwFlags = dwFlags;
    base->stuResolution = resolution;
    BuildImageInfoEx3(&base->nImageNum, &base->pstuImages, &notice);
}

void SmartItem::FillBase(WithGroup* base) const
{
    ReadGroup(data, group);
    base->stuGroup = group;
}

void SmartItem::FillBase(WithGroupOrZero* base) const
{
    Io io = Io::Reader(data);
    io("GroupID", Signed{group.dwGroupID})("CountInGroup", Signed{group.byCountInGroup});
    io("IndexInGroup", Signed{group.byIndexInGroup});
    base->stuGroup = group;
}

void SmartItem::FillBase(WithUnsignedGroup* base) const
{
    Io io = Io::Reader(data);
    io("GroupID", group.dwGroupID)("CountInGroup", group.byCountInGroup)("IndexInGroup", group.byIndexInGroup);
    base->stuGroup = group;
}

void SmartItem::FillBase(WithIntegerGroup* base) const
{
    group.dwGroupID = group.byCountInGroup = group.byIndexInGroup = 0;
    Io io = Io::Reader(data);
    io.IfInt("GroupID", Signed{group.dwGroupID}).IfInt("CountInGroup", Signed{group.byCountInGroup});
    io.IfInt("IndexInGroup", Signed{group.byIndexInGroup});
    base->stuGroup = group;
}

void SmartItem::FillBase(WithAlarmRecord* base) const
{
    Io io = Io::Reader(data);
    io("IsExistAlarmRecord", base->bExistAlarmRecord)("AlarmRecordSize", base->dwAlarmRecordSize);
    io("AlarmRecordPath", base->szAlarmRecordPath);
}

void SmartItem::FillBase(WithRelatedVideos* base) const
{
    base->nRelatedVideoNum = notice.nRelatedVideoNum;
    std::ranges::copy(notice.stuRelatedVideos, base->stuRelatedVideos);
}

bool CopyEventFilePaths(EventCommInfo* out, const RealPictureNotifyInfo* info)
{
    return WithinAllowance([&] {
        if (*info->szFilePath) out->szFilePath.Set(info->szFilePath);
        if (*info->szFTPPath) out->szFTPPath.Set(info->szFTPPath);
        if (*info->szVideoPath) out->szVideoPath.Set(info->szVideoPath);
    });
}

bool BuildImageInfoEx3(int32_t* count, Owned<NET_IMAGE_INFO_EX3>* list, const RealPictureNotifyInfo* info)
{
    const int32_t size = std::clamp(info->nImageNum, 0, int32_t(std::size(info->stuImages)));
    *count = 0;
    list->Release();
    return WithinAllowance([&] {
        std::copy_n(info->stuImages, size, list->Make(size_t(size)));
        *count = size;
    });
}

void Fields(Io& io, GroupedEvent& r)
{
    io("Class", r.szClass)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("UTCMS", r.dwUTCMS);
}

void IntegerGroupFields(Io& io, GroupedEvent& r)
{
    io("Class", r.szClass).IfInt("GroupID", r.nGroupID).IfInt("CountInGroup", r.nCountInGroup);
    io.IfInt("IndexInGroup", r.nIndexInGroup)("UTCMS", r.dwUTCMS);
}

void Fields(Io& io, SCENE_IMAGE_INFO_EX& scene)
{
    Fields(io, scene.stuImage);
}

void Convert(Io& at, const TwoFlags& flags)
{
    if (at.Sample(flags.first, 1, 1) && at.Sample(flags.second, 1, 1)) return;
    uint32_t bits = (flags.first ? 1 : 0) | (flags.second ? 2 : 0);
    Convert(at, bits);
    if (at.reads) flags.first = bits & 1, flags.second = bits >> 1 & 1;
}

const char* KeyOf(const Io& io, const char* key, const char* other)
{
    return io.reads && io.In()[key].isNull() && !io.In()[other].isNull() ? other : key;
}

}  // namespace kt::smartevents
