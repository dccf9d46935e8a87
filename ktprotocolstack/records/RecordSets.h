// The record sets that devices keep, and the record of each.
#pragma once

#include <cstddef>
#include <functional>
#include <memory>

#include "Utils/Members.h"
#include "ktprotocolstack/records/RecordTime.h"
#include "ktprotocolstack/storage/BurnCase.h"

namespace kt::records {

enum RecordSetType : int32_t  // with the record of each: of this folder, not of the C interface
{
    RecordSetTrafficRedList = 1,                // TrafficListRecord
    RecordSetTrafficBlackList = 2,              // TrafficListRecord
    RecordSetBurnInfoRecord = 3,                // storage::BurnCaseInfo
    RecordSetAccessControlCard = 4,             // AccessCardRecord
    RecordSetAccessControlCustomPassword = 5,   // AccessPasswordRecord
    RecordSetHoliday = 7,                       // AccessHolidayRecord
    RecordSetTrafficFlow = 8,                   // TrafficFlowRecord
    RecordSetVideoTalkLog = 9,                  // VideoTalkLogRecord
    RecordSetRegistarUserState = 10,            // RegisterUserStateRecord
    RecordSetVideoTalkContact = 11,             // VideoTalkContactRecord
    RecordSetAnnouncement = 12,                 // AnnouncementRecord
    RecordSetAlarmRecord = 13,                  // AlarmLogRecord
    RecordSetCommodityNotice = 14,              // CommodityNoticeRecord
    RecordSetHealthCareNotice = 15,             // HealthCareNoticeRecord
    RecordSetAccessControlCardRec = 16,         // AccessCardEventRecord
    RecordSetGPSLocation = 17,                  // GpsLocationRecord
    RecordSetResidentInfo = 18,                 // ResidentInfoRecord
    RecordSetSensorState = 19,                  // SensorStateRecord
    RecordSetAccessQRCode = 20,                 // AccessQrCodeRecord
    RecordSetTrafficEleTagInfo = 21,            // TrafficTagRecord
    RecordSetAccessBlueTooth = 22,              // AccessBluetoothRecord
    RecordSetAccessControlAlarmRecord = 23,     // AccessAlarmRecord
    RecordSetAccessDoorStatus = 24,             // AccessDoorStatusRecord
    RecordSetAccessControlCommonPassword = 25,  // AccessCommonPasswordRecord
    RecordSetMobilePush = 26,                   // MobilePushRecord
    RecordSetHospitalUser = 27,                 // HospitalUserRecord
    RecordSetHospitalDevice = 28,               // HospitalDeviceRecord
    RecordSetConsumptionRec = 29,               // ConsumptionRecord
};

enum RecordSetUse : uint8_t
{
    Found = 1,       // by searches
    Written = 2,     // also many at once, and read one by one
    Imported = 4,    // many at once, each of this version whatever its dwSize says
    FromNull = 8,    // a missing record is an empty one
    Large = 16,      // its numbers are sent without a sign
    OwnNumber = 32,  // a record says its number itself
};

struct RecordSet
{
    const char* szName;  // the device's; empty: it has none
    uint32_t nRecordSize;
    const Qorlix::Utils::RecordLayout* layout;
    uint32_t nNumberAt;  // offset of the record's number
    uint8_t uses;
    std::shared_ptr<void> (*make)(size_t count);
    void (*renew)(void* record);  // but for what is the application's
    // Some records need to know the set's type, or the options of the request.
    void (*list)(Io& io, void* record, int32_t type, int32_t options);
    void (*copy)(const void* from, void* to);  // into the application's version
};

const RecordSet* GetRecordSet(int32_t type);  // null: no such set
std::string GetRecordSetName(uint32_t type);

// Records of a set, of this version.
class SetRecords
{
public:
    SetRecords() = default;
    SetRecords(const RecordSet& set, size_t count);

    size_t Count() const { return m_count; }
    void* operator[](size_t index) const { return static_cast<std::byte*>(m_first.get()) + index * m_size; }
    void Drop(size_t count)  // the first of them
    {
        m_first = {m_first, (*this)[count]};
        m_count -= count;
    }

private:
    std::shared_ptr<void> m_first;
    size_t m_count = 0;
    uint32_t m_size = 0;
};

// One of them, whichever version the application's is. Records begin with their size; 0 stands for the current one.
SetRecords TakeRecord(const RecordSet& set, const void* record);
SetRecords TakeRecord(const RecordSet& set, const void* record, uint32_t size);  // instead of its dwSize

// Reads an answer into the application's record. But for its number it begins anew.
bool ReadIntoRecord(const RecordSet& set, void* record, const std::function<void(void*)>& read);

struct RecordSetChoice
{
    RecordSetType emType;
    const char* pszName;  // instead of the type, when set
};
void Fields(Io& io, RecordSetChoice& choice);  // only writes

bool PackBurnCaseInfo(Value& value, const storage::BurnCaseInfo* record, int32_t options);  // of RecordPackOption

}  // namespace kt::records
