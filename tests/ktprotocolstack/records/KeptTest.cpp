#include "ktprotocolstack/records/AccessRecords.h"
#include "ktprotocolstack/records/CareRecords.h"
#include "ktprotocolstack/records/RecordUpdater.h"
#include "ktprotocolstack/records/TalkRecords.h"
#include "ktprotocolstack/records/TrafficRecords.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::records;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<AccessCardRecord>({{"RecNo", "open: 2 is gone"}}),
        Kept<AccessPasswordRecord>({{"RecNo", "open: 2 is gone"}}),
        Kept<AccessHolidayRecord>({{"RecNo", "open: 2 is gone"}}),
        Kept<ResidentInfoRecord>({{"RecNo", "open: 2 is gone"}}),
        Kept<AccessQrCodeRecord>({{"RecNo", "open: 2 is gone"}}),
        Kept<AccessBluetoothRecord>({{"RecNo", "open: 2 is gone"}}),
        Kept<AccessCommonPasswordRecord>({{"RecNo", "open: 2 is gone"}}),
        Kept<AccessCardEventRecord>({{"BlockId", "open: 2 is gone"},
                                     {"CardType", "open: 2 is gone"},
                                     {"CheckOutCause", "open: '2024-02-03 05:06:07' is gone"},
                                     {"CheckOutType", "open: '2024-02-03 05:06:07' is gone"},
                                     {"CitizenIDEthnicity", "open: 2 is gone"},
                                     {"CitizenIDMinzu", "open: 72 becomes 2"},
                                     {"CurrentTemperature", "open: 2 is gone"},
                                     {"ESDResult", "open: 'two' is gone"},
                                     {"ErrorCode", "open: 2 is gone"},
                                     {"FaceCheck", "open: 2 is gone"},
                                     {"HandValue", "open: 2 is gone"},
                                     {"HatColor", "open: 2 is gone"},
                                     {"HatType", "open: 2 is gone"},
                                     {"IsOverTemperature", "open: 2 is gone"},
                                     {"LeftFootValue", "open: 2 is gone"},
                                     {"LiftCaller", "open: 2 is gone"},
                                     {"Numbers", "open: 2 is gone"},
                                     {"ObjectProperties.RedScarfResult", "open: 2 is gone"},
                                     {"QRCodeIsExpired", "open: 2 is gone"},
                                     {"QRCodeState", "open: 2 is gone"},
                                     {"QRCodeValidTo", "open: '2024-02-03 05:06:07' is gone"},
                                     {"ReaderID", "open: '2024-02-03 05:06:07' is gone"},
                                     {"RecordLocalUrl", "open: '2024-02-03 05:06:07' is gone"},
                                     {"RecordURL", "open: '2024-02-03 05:06:07' is gone"},
                                     {"RightFootValue", "open: 2 is gone"},
                                     {"SN", "open: '2024-02-03 05:06:07' is gone"},
                                     {"Score", "open: 2 is gone"},
                                     {"Section", "open: '2024-02-03 05:06:07' is gone"},
                                     {"TemperatureUnit", "open: 'two' is gone"},
                                     {"TestItems", "open: 'two' is gone"},
                                     {"WorkClass", "open: '2024-02-03 05:06:07' is gone"},
                                     {"AntigenStatus", "open: is not told, and -1 is sent"},
                                     {"CreateTime", "open: is not told, and 70 is sent"},
                                     {"DateTime", "open: is not told, and 70 is sent"},
                                     {"HSJCResult", "open: is not told, and -1 is sent"}}),
        Kept<CommodityNoticeRecord>({{"RecNo", "open: 2 is gone"}}),
        Kept<HealthCareNoticeRecord>({{"RecNo", "open: 2 is gone"}}),
        Kept<HospitalUserRecord>(),
        Kept<HospitalDeviceRecord>(),
        Kept<ConsumptionRecord>({{"BlockId", "open: 2 is gone"},
                                 {"RecNo", "open: 2 is gone"},
                                 {"Type", "open: 2 becomes 0"},
                                 {"CardType", "open: 99 becomes -1"},
                                 {"RecordType", "open: 99 becomes -1"},
                                 {"Status", "open: 99 becomes -1"}}),
        Kept<RecordInsertResult>(),
        Kept<VideoTalkLogRecord>({{"CreateTimeRealUTC", "open: 2 is gone"},
                                  {"OfflineCall", "open: 'two' is gone"},
                                  {"RecNo", "open: 2 is gone"}}),
        Kept<RegisterUserStateRecord>({{"MonitorState", "open: 2 is gone"},
                                       {"RecNo", "open: 2 is gone"},
                                       {"VideoTalkState", "open: 'LeavingMessage' becomes 'Unknown'"}}),
        Kept<VideoTalkContactRecord>({{"RecNo", "open: 2 is gone"}, {"VTSlaveBindMode", "open: 'two' becomes 0"}}),
        Kept<AnnouncementRecord>({{"CreateTimeRealUTC", "open: 2 is gone"},
                                  {"ExpirTimeRealUTC", "open: '2024-02-03 05:06:07' is gone"},
                                  {"IssueTimeRealUTC", "open: '2024-02-03 05:06:07' is gone"},
                                  {"RecNo", "open: 2 is gone"},
                                  {"ReadFlag", "open: is not told, and 2 is sent"},
                                  {"State", "open: is not told, and 3 is sent"}}),
        Kept<AlarmLogRecord>({{"RecNo", "open: 2 is gone"}}),
        Kept<TrafficFlowRecord>({{"PasserbyVehicles", "open: 2 is gone"}, {"RecNo", "open: 2 is gone"}}),
        Kept<TrafficTagRecord>({{"RecNo", "open: 2 is gone"}}),
    });
}

}  // namespace
