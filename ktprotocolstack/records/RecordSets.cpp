#include "ktprotocolstack/records/RecordSets.h"

#include <cstring>

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/records/AccessRecords.h"
#include "ktprotocolstack/records/CareRecords.h"
#include "ktprotocolstack/records/TalkRecords.h"
#include "ktprotocolstack/records/TrafficRecords.h"

namespace kt::records {
namespace {

constexpr uint8_t kAll = Found | Written;

template <class T, auto copy = ParamConvert<T>>
void CopyAs(const void* from, void* to)
{
    copy(static_cast<const T*>(from), static_cast<T*>(to));
}

template <class T>
std::shared_ptr<void> Make(size_t count)
{
    return std::shared_ptr<T[]>(new T[count]());
}

template <class T>
void Renewed(void* record)
{
    Renew(*static_cast<T*>(record));
}

template <class T>
constexpr RecordSet SetOf(const char* name, uint8_t uses, void (*copy)(const void*, void*) = CopyAs<T>)
{
    return {name,
            sizeof(T),
            &LayoutOf<T>::kValue,
            offsetof(T, nRecNo),
            uses,
            &Make<T>,
            &Renewed<T>,
            [](Io& io, void* record, int32_t, int32_t) { ConvertMembers(io, *static_cast<T*>(record)); },
            copy};
}

constexpr RecordSet Vehicles(const char* name)
{
    return {name,
            sizeof(TrafficListRecord),
            &LayoutOf<TrafficListRecord>::kValue,
            offsetof(TrafficListRecord, nRecNo),
            kAll,
            &Make<TrafficListRecord>,
            &Renewed<TrafficListRecord>,
            [](Io& io, void* record, int32_t type, int32_t) {
                ListTrafficRecord(io, *static_cast<TrafficListRecord*>(record), type);
            },
            CopyAs<TrafficListRecord, CopyTrafficListRecord>};
}

constexpr RecordSet BurnCases(const char* name)
{
    using storage::BurnCaseInfo;
    return {name,
            sizeof(BurnCaseInfo),
            &LayoutOf<BurnCaseInfo>::kValue,
            offsetof(BurnCaseInfo, nNum),
            kAll,
            &Make<BurnCaseInfo>,
            &Renewed<BurnCaseInfo>,
            [](Io& io, void* record, int32_t, int32_t options) {
                if (io.reads)
                    ParseBurnCaseInfo(io.In(), static_cast<BurnCaseInfo*>(record));
                else
                    PackBurnCaseInfo(io.Out(), static_cast<BurnCaseInfo*>(record), options);
            },
            CopyAs<BurnCaseInfo, storage::CopyBurnCaseInfo>};
}

constexpr RecordSet CardEvents(const char* name)
{
    return {name,
            sizeof(AccessCardEventRecord),
            &LayoutOf<AccessCardEventRecord>::kValue,
            offsetof(AccessCardEventRecord, nRecNo),
            kAll | OwnNumber,
            &Make<AccessCardEventRecord>,
            &Renewed<AccessCardEventRecord>,
            [](Io& io, void* record, int32_t, int32_t options) {
                ListAccessCardEvent(io, *static_cast<AccessCardEventRecord*>(record), options);
            },
            CopyAs<AccessCardEventRecord>};
}

constexpr RecordSet Places(const char* name)
{
    return {
        name,
        sizeof(GpsLocationRecord),
        &LayoutOf<GpsLocationRecord>::kValue,
        0,
        Imported,
        &Make<GpsLocationRecord>,
        &Renewed<GpsLocationRecord>,
        [](Io& io, void* record, int32_t, int32_t) { ConvertMembers(io, *static_cast<GpsLocationRecord*>(record)); },
        CopyAs<GpsLocationRecord>};
}

constexpr RecordSet kSets[] = {
    {"", 0, nullptr, 0, 0, nullptr, nullptr, nullptr, nullptr},
    Vehicles("TrafficRedList"),
    Vehicles("TrafficBlackList"),
    BurnCases("BurnInfoRecord"),
    SetOf<AccessCardRecord>("AccessControlCard", kAll),
    SetOf<AccessPasswordRecord>("AccessControlCustomPassword", kAll,
                                CopyAs<AccessPasswordRecord, CopyAccessPasswordRecord>),
    {"", 0, nullptr, 0, 0, nullptr, nullptr, nullptr, nullptr},
    SetOf<AccessHolidayRecord>("Holiday", kAll),
    SetOf<TrafficFlowRecord>("TrafficFlow", kAll | FromNull, CopyAs<TrafficFlowRecord, CopyTrafficFlowRecord>),
    SetOf<VideoTalkLogRecord>("VideoTalkLog", kAll, CopyAs<VideoTalkLogRecord, CopyVideoTalkLogRecord>),
    SetOf<RegisterUserStateRecord>("RegistarUserState", kAll,
                                   CopyAs<RegisterUserStateRecord, CopyRegisterUserStateRecord>),
    SetOf<VideoTalkContactRecord>("VideoTalkContact", kAll | Imported,
                                  CopyAs<VideoTalkContactRecord, CopyVideoTalkContactRecord>),
    SetOf<AnnouncementRecord>("Announcement", kAll, CopyAs<AnnouncementRecord, CopyAnnouncementRecord>),
    SetOf<AlarmLogRecord>("AlarmRecord", kAll, CopyAs<AlarmLogRecord, CopyAlarmLogRecord>),
    SetOf<CommodityNoticeRecord>("CommodityNotice", kAll, CopyAs<CommodityNoticeRecord, CopyCommodityNoticeRecord>),
    SetOf<HealthCareNoticeRecord>("HealthCareNotice", kAll, CopyAs<HealthCareNoticeRecord, CopyHealthCareNoticeRecord>),
    CardEvents("AccessControlCardRec"),
    Places("GPSLocation"),
    SetOf<ResidentInfoRecord>("ResidentInfo", kAll),
    SetOf<SensorStateRecord>("", Found),
    SetOf<AccessQrCodeRecord>("AccessQRCode", Written),
    SetOf<TrafficTagRecord>("TrafficEleTagInfo", kAll),
    SetOf<AccessBluetoothRecord>("AccessBlueTooth", kAll | FromNull),
    SetOf<AccessAlarmRecord>("AccessControlAlarmRecord", Found | FromNull),
    SetOf<AccessDoorStatusRecord>("", Found | FromNull),
    SetOf<AccessCommonPasswordRecord>("AccessControlCommonPassword", kAll | FromNull | Large),
    SetOf<MobilePushRecord>("", Found | FromNull),
    SetOf<HospitalUserRecord>("HospitalUser", kAll | Imported | OwnNumber),
    SetOf<HospitalDeviceRecord>("HospitalDevice", kAll | Imported | OwnNumber),
    SetOf<ConsumptionRecord>("ConsumptionRec", kAll | Large),
};

}  // namespace

const RecordSet* GetRecordSet(int32_t type)
{
    const bool known = type > 0 && type < int32_t(std::size(kSets));
    return known && kSets[type].nRecordSize ? &kSets[type] : nullptr;
}

std::string GetRecordSetName(uint32_t type)
{
    return type < std::size(kSets) ? kSets[type].szName : "";
}

SetRecords::SetRecords(const RecordSet& set, size_t count) : m_count(count), m_size(set.nRecordSize)
{
    Allowance::Draw(count, m_size);
    m_first = set.make(count);
    for (size_t i = 0; i < count; ++i) std::memcpy((*this)[i], &m_size, sizeof m_size);
}

SetRecords TakeRecord(const RecordSet& set, const void* record, uint32_t size)
{
    SetRecords taken(set, 1);
    CopyMembers(record, size, taken[0], set.nRecordSize, *set.layout);
    std::memcpy(taken[0], &set.nRecordSize, sizeof set.nRecordSize);
    return taken;
}

SetRecords TakeRecord(const RecordSet& set, const void* record)
{
    uint32_t size;
    std::memcpy(&size, record, sizeof size);
    return TakeRecord(set, record, size ? size : set.nRecordSize);
}

bool ReadIntoRecord(const RecordSet& set, void* record, const std::function<void(void*)>& read)
{
    const SetRecords taken = TakeRecord(set, record);
    char* const fresh = static_cast<char*>(taken[0]);
    uint32_t number, size;
    std::memcpy(&number, fresh + set.nNumberAt, sizeof number);
    set.renew(fresh);
    std::memcpy(fresh + set.nNumberAt, &number, sizeof number);
    read(fresh);
    std::memcpy(&size, record, sizeof size);
    if (size == 0) std::memcpy(record, &set.nRecordSize, sizeof size);
    return ConvertRecord(fresh, record, *set.layout);
}

void Fields(Io& io, RecordSetChoice& r)
{
    if (!io.reads) io.Out()["name"] = r.pszName ? r.pszName : GetRecordSetName(uint32_t(r.emType));
}

bool PackBurnCaseInfo(Value& value, const storage::BurnCaseInfo* record, int32_t options)
{
    Io io = Io::Writer(value);
    const char* const suspects = options & PackArgXYF ? "ArgXYF" : "suspect";
    auto* const info = const_cast<storage::BurnCaseInfo*>(record);
    return info && WithinAllowance([&] {
               if (info->original)
                   ConvertMembers(io, *info);  // with the name that its device has
               else
                   ListBurnCase(io, *info, suspects);
           });
}

}  // namespace kt::records
