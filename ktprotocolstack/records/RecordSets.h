// The record sets that devices keep, and the record of each.
#pragma once

#include <cstddef>
#include <vector>

#include "Utils/Members.h"
#include "ktprotocolstack/records/RecordTime.h"
#include "ktprotocolstack/storage/BurnCase.h"

namespace kt::records {

enum RecordSetType : int32_t
{
    RecordSetTrafficRedList = 1,
    RecordSetTrafficBlackList = 2,
    RecordSetBurnInfoRecord = 3,
    RecordSetAccessControlCard = 4,
    RecordSetAccessControlCustomPassword = 5,
    RecordSetHoliday = 7,
    RecordSetTrafficFlow = 8,
    RecordSetVideoTalkLog = 9,
    RecordSetRegistarUserState = 10,
    RecordSetVideoTalkContact = 11,
    RecordSetAnnouncement = 12,
    RecordSetAlarmRecord = 13,
    RecordSetCommodityNotice = 14,
    RecordSetHealthCareNotice = 15,
    RecordSetAccessControlCardRec = 16,
    RecordSetGPSLocation = 17,
    RecordSetResidentInfo = 18,
    RecordSetSensorState = 19,
    RecordSetAccessQRCode = 20,
    RecordSetTrafficEleTagInfo = 21,
    RecordSetAccessBlueTooth = 22,
    RecordSetAccessControlAlarmRecord = 23,
    RecordSetAccessDoorStatus = 24,
    RecordSetAccessControlCommonPassword = 25,
    RecordSetMobilePush = 26,
    RecordSetHospitalUser = 27,
    RecordSetHospitalDevice = 28,
    RecordSetConsumptionRec = 29,
};

enum RecordSetUse : uint8_t
{
    Found = 1,     // by searches
    Written = 2,   // and read one by one
    Imported = 4,  // many at once
    FromNull = 8,  // a missing record is an empty one
    Large = 16,    // its numbers are sent without a sign
};

struct RecordSet
{
    const char* szName;  // the device's; empty: it has none
    uint32_t nRecordSize;
    const Qorlix::Utils::RecordLayout* layout;
    uint32_t nNumberAt;  // where its number stands in a record
    uint8_t uses;
    // Some records need to know the set's type, or the options of the request.
    void (*list)(Io& io, void* record, int32_t type, int32_t options);
    void (*copy)(const void* from, void* to);  // into the application's version
};

const RecordSet* GetRecordSet(int32_t type);  // null: no such set
std::string GetRecordSetName(uint32_t type);

// A record of this version, whichever the application's is. Records begin with their size; 0 stands for the current
// one.
std::vector<std::byte> TakeRecord(const RecordSet& set, const void* record);
std::vector<std::byte> TakeRecord(const RecordSet& set, const void* record, uint32_t size);  // whatever it says itself

struct RecordSetChoice
{
    RecordSetType emType;
    const char* pszName;  // instead of the type, when set
};
void Fields(Io& io, RecordSetChoice& choice);  // only writes

bool PackBurnCaseInfo(Value& value, const storage::BurnCaseInfo* record, int32_t options);  // of RecordPackOption

}  // namespace kt::records
