#include "ktprotocolstack/records/AccessRecords.h"
#include "ktprotocolstack/records/CareRecords.h"
#include "ktprotocolstack/records/RecordUpdater.h"
#include "ktprotocolstack/records/TalkRecords.h"
#include "ktprotocolstack/records/TrafficRecords.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::records;

namespace {

const KeptException kNumber{"RecNo", "stands beside the record when it is sent"};

// What a device logs itself, such as entries and calls, is sent with fewer members than it is told.
TEST(Kept, Records)
{
    ExpectKept({
        Kept<AccessCardRecord>({kNumber}),
        Kept<AccessPasswordRecord>({kNumber}),
        Kept<AccessHolidayRecord>({kNumber}),
        Kept<ResidentInfoRecord>({kNumber}),
        Kept<AccessQrCodeRecord>({kNumber}),
        Kept<AccessBluetoothRecord>({kNumber}),
        Kept<AccessCommonPasswordRecord>({kNumber}),
        Kept<CommodityNoticeRecord>({kNumber}),
        Kept<HealthCareNoticeRecord>({kNumber}),
        Kept<HospitalUserRecord>(),
        Kept<HospitalDeviceRecord>(),
        Kept<RecordInsertResult>(),
        Kept<RegisterUserStateRecord>({kNumber,
                                       {"MonitorState", "only the device changes it"},
                                       {"VideoTalkState", "is told as a number and sent as a name"}}),
        Kept<VideoTalkContactRecord>({kNumber}, R"({"VTSlaveBindMode":1})"),
        Kept<AnnouncementRecord>({kNumber,
                                  {"CreateTimeRealUTC", "follows from CreateTime"},
                                  {"IssueTimeRealUTC", "follows from IssueTime"},
                                  {"ExpirTimeRealUTC", "follows from ExpirTime"}}),
        Kept<AlarmLogRecord>({kNumber}),
        Kept<TrafficTagRecord>({kNumber}),
    });
}

}  // namespace
