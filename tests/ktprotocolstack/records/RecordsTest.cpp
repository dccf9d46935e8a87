#include <cstdlib>
#include <ctime>
#include <functional>

#include "ktprotocolstack/records/AccessRecords.h"
#include "ktprotocolstack/records/CareRecords.h"
#include "ktprotocolstack/records/RecordSets.h"
#include "ktprotocolstack/records/TalkRecords.h"
#include "ktprotocolstack/records/TrafficRecords.h"
#include "ktprotocolstack/storage/BurnCase.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Edited.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::records;

namespace {

struct RedListVehicle : TrafficListRecord
{
};
void Fields(Io& io, RedListVehicle& vehicle)
{
    ListTrafficRecord(io, vehicle, RedList);
}
struct BlackListVehicle : TrafficListRecord
{
};
void Fields(Io& io, BlackListVehicle& vehicle)
{
    ListTrafficRecord(io, vehicle, BlackList);
}

template <class T>
std::unique_ptr<T> RecordOf(const std::string& text)
{
    auto record = std::make_unique<T>();
    Read(Parse(text), *record);
    return record;
}

template <class T>
Value Through(const std::string& text)  // read, and written by what the record itself has of it
{
    const auto record = RecordOf<T>(text);
    if constexpr (KeepsOriginal<T>) record->original = nullptr;
    Value value;
    Write(value, *record);
    return value;
}

// A named reader with its writer, if it has one, and a key that this sends. Only some readers make a record from null.
template <class T>
void ExpectNamed(bool (*parse)(const Value&, T*), std::type_identity_t<bool (*)(Value&, const T*)> pack,
                 const char* key, bool takesNull = false)
{
    SCOPED_TRACE(typeid(T).name());
    const auto record = MakeRecord<T>();
    Value given = Parse(R"({"RecNo":7})"), sent;
    given[key] = "text";
    EXPECT_TRUE(parse(given, record.get()));
    EXPECT_EQ(int32_t(record->nRecNo), 7);
    if (pack) {
        EXPECT_TRUE(pack(sent, record.get()));
        EXPECT_TRUE(sent.isMember(key));
        EXPECT_FALSE(pack(sent, nullptr));
    }
    EXPECT_EQ(parse(Value(), record.get()), takesNull);
    EXPECT_FALSE(parse(given, nullptr));
}

}  // namespace

TEST(Records, ComeBack)
{
    Echo::ExpectAll<AccessCardRecord, AccessPasswordRecord, AccessHolidayRecord, ResidentInfoRecord, AccessQrCodeRecord,
                    AccessBluetoothRecord, AccessCommonPasswordRecord, AccessAlarmRecord, AccessDoorStatusRecord,
                    AccessFingerprintPacket, AccessTemperatureInfo, RedListVehicle, BlackListVehicle, TrafficFlowRecord,
                    GpsLocationRecord, TrafficTagRecord, VideoTalkLogRecord, VideoTalkContactRecord, AnnouncementRecord,
                    MobilePushRecord, CommodityNoticeRecord, HealthCareNoticeRecord, HospitalDeviceRecord,
                    storage::BurnCaseInfo>();
    EXPECT_EQ(Echo::KeysOf<AccessCardRecord>(),
              "AllowPermitFlag AuthOverdueTime Birthday BuilderID BuilderName BuilderType BuilderTypeID CardName "
              "CardNo CardStatus CardType Cause CitizenAddress CitizenIDNo CompanionCard CompanionCompany "
              "CompanionName CompanyName ConsumptionTimeSections ContractID CreateTime DefaultFloor Doors "
              "DynamicCheckCode FaceData FirstEnter Handicap IsValid Password PersonStatus PhoneNumber PhotoPath "
              "PictureID ProjName ProjNo RepeatEnterRoute RepeatEnterRouteTimeout Role Score Section SectionID Sex "
              "SpecialDaysSchedule StartTimeInPeriodOfValidity SubUserID TempAuthDateStart TempAuthDateStop "
              "TestItems TimeSections UseTime UserID UserTimeSections UserType ValidDateEnd ValidDateStart "
              "WorkClass WorkerTypeID WorkerTypeName ZRQPosition");
}

// One member read and written again: what the record holds, and what the device gets.
TEST(Records, KeepWhatDevicesMean)
{
    struct Row
    {
        std::function<Value(const std::string&)> through;
        const char *key, *read, *written;  // null: no member
    };
    const auto card = Through<AccessCardRecord>, event = Through<AccessCardEventRecord>;
    const auto user = Through<RegisterUserStateRecord>, patient = Through<HospitalUserRecord>;
    const Row rows[] = {
        {card, "GreenCNHealthStatus", "3", "3"},
        {card, "GreenCNHealthStatus", "4", nullptr},
        {card, "RentState", "5", "5"},
        {card, "RentState", "6", nullptr},
        {card, "RentState", "-3", "0"},
        {card, "SpecialDaysSchedule", "[4294967295]", "[-1]"},
        {Through<VideoTalkContactRecord>, "NickName", R"("n")", R"("n")"},
        {Through<TrafficTagRecord>, "CardID", R"("123456789012345")", R"("12345678901234")"},
        {Through<TrafficTagRecord>, "DevID", "-1", "4294967295"},
        {card, "AllowPermitFlag", "2", "2"},
        {card, "AllowPermitFlag", "2.0", nullptr},
        {card, "Authority", "2", "2"},
        {card, "Authority", "3", nullptr},
        {card, "Sex", R"("male")", R"("")"},
        {card, "FaceData", "[]", nullptr},
        {card, "RepeatEnterRoute", "[]", "[]"},
        {card, "Doors", "[]", "null"},
        {card, "Floors", R"(["1","Tower-100"])", R"(["1","Tower-100"])"},
        {event, "Method", "0", "0"},
        {event, "Method", "8", "8"},
        {event, "Method", "9", "9"},
        {event, "Method", "10", "9"},
        {event, "Mask", "1", "1"},
        {event, "Mask", "0", "0"},
        {event, "CitizenIDSex", "9", "9"},
        {event, "CitizenIDMinzu", "5", "5"},
        {event, "CitizenIDEnd", R"("Endless")", R"("Endless")"},
        {event, "CitizenIDEnd", R"("2030-01-02")", R"("2030-01-02")"},
        {event, "CardName", R"("n")", R"("n")"},
        {event, "HSJCResult", "null", nullptr},
        {event, "CompanionNames", R"(["a","b"])", R"(["a","b"])"},
        {event, "CompanionCards", R"(["a"])", R"(["a"])"},
        {user, "VideoTalkState", "5", R"("Talking")"},
        {user, "VideoTalkState", R"("Idle")", R"("Unknown")"},
        {user, "SupportLock", "0", "0"},
        {user, "SupportLock", "7", nullptr},
        {user, "Online", "true", "1"},
        {user, "OnlineTime", "0", R"("1970-01-01 00:00:00")"},
        {user, "DevType", R"("digitzrq")", R"("DigitZRQ")"},
        {Through<VideoTalkContactRecord>, "Type", R"("zrn")", R"("Unknown")"},
        {Through<VideoTalkContactRecord>, "VTSlaveBindMode", "1", "1"},
        {Through<VideoTalkLogRecord>, "CallType", R"("incoming")", R"("Incoming")"},
        {Through<AlarmLogRecord>, "SenseMethod", R"("CasePreventRemove")", R"("CasePreventRemove")"},
        {Through<AlarmLogRecord>, "SenseMethod", R"("nothing")", R"("")"},
        {Through<CommodityNoticeRecord>, "Price", "12", "12.0"},
        {Through<CommodityNoticeRecord>, "Bargain", "0", "0"},
        {Through<ConsumptionRecord>, "Type", R"("Exit")", "2"},
        {Through<ConsumptionRecord>, "CardType", "25", nullptr},
        {patient, "ID", R"("7")", R"("7")"},
        {patient, "CareLabels", "[]", "null"},
        {patient, "RoomNumber", R"("12345678901234567890")", R"("12345678901234567890")"},
        {Through<HospitalDeviceRecord>, "RoomNumber", R"("123456789012345")", R"("123456789012345")"},
        {Through<AccessQrCodeRecord>, "LeftTimes", "5", "5"},
        {Through<AccessQrCodeRecord>, "ValidDateStart", R"("20240102 030405")", R"("20240102 030405")"},
        {Through<AccessHolidayRecord>, "DateStart", "5", R"("0000-00-00 00:00:00")"},
        {Through<BlackListVehicle>, "ControlledType", R"("Breaking")", R"("Breaking")"},
        {Through<BlackListVehicle>, "PlateType", R"("other")", R"("Unknown")"},
        {Through<BlackListVehicle>, "VehicleType", R"("Unknown")", R"("Other")"},
        {Through<RedListVehicle>, "AuthorityList", R"([{"OpenGate":true}])", R"({"OpenGate":true})"},
        {Through<RedListVehicle>, "AuthorityList", R"({"OpenGate":true})", R"({"OpenGate":true})"},
        {Through<RedListVehicle>, "Location", "null", nullptr},
    };
    for (const Row& row : rows) {
        const Value written = row.through("{\"" + std::string(row.key) + "\":" + row.read + "}");
        EXPECT_EQ(written.isMember(row.key), row.written != nullptr) << row.key << " " << row.read;
        EXPECT_EQ(written[row.key].toCompactString(), Parse(row.written ? row.written : "null").toCompactString())
            << row.key << " " << row.read;
    }
}

TEST(Records, KeepLongLists)
{
    const std::string path(200, 'p');  // by which a picture is fetched
    EXPECT_EQ(RecordOf<AccessCardEventRecord>(R"({"SnapFaceURL":")" + path + "\"}")->szSnapFaceURL, path);
    std::string numbers = "0";
    for (int i = 1; i < 40; ++i) numbers += "," + std::to_string(i);
    EXPECT_EQ(Through<AccessCardRecord>("{\"Doors\":[" + numbers + "]}")["Doors"].size(), 40u);
    const auto card = RecordOf<AccessCardRecord>("{\"Doors\":[" + numbers + "]}");
    EXPECT_EQ(card->nDoorNum, 32);
    EXPECT_EQ(card->nDoorNumEx, 40);

    auto unfinished = std::make_unique<AccessCardRecord>();
    std::memset(unfinished->szCardNo, 'x', sizeof unfinished->szCardNo);
    unfinished->bFloorsEx2 = 1;  // without any
    Value sent;
    Write(sent, *unfinished);
    EXPECT_EQ(sent["CardNo"].asString(), std::string(32, 'x'));
    EXPECT_FALSE(sent.isMember("Floors"));

    std::string gates;
    for (int i = 0; i < 20; ++i) gates += R"({"OpenGate":true},)";
    TrafficListRecord vehicle{};
    EXPECT_TRUE(ParseTrafficListRecord(Parse("{\"AuthorityList\":[{}," + gates + "{}]}"), &vehicle, RedList));
    EXPECT_EQ(vehicle.nAuthorityListNum, 16);
    EXPECT_EQ(vehicle.stuAuthorityList[0].bAuthority, 1);
    EXPECT_FALSE(ParseTrafficListRecord(Value(), &vehicle, RedList));

    HospitalDeviceRecord device{};
    device.nHostCodeNum = 50;
    Value written;
    Write(written, device);
    EXPECT_EQ(written["HostCode"].size(), 10u);
}

TEST(Records, ReadWhatIsNeverWritten)
{
    const auto event = RecordOf<AccessCardEventRecord>(
        R"({"DateTime":60,"HatColor":"Brown","QRCodeState":"Not Cleared","QRCodeIsExpired":3,"ESDResult":7,)"
        R"("TemperatureUnit":1,"ObjectProperties":{"RedScarfResult":0},"CitizenIDMinzu":4})");
    EXPECT_EQ(event->stuTime.nMinute, 1);
    EXPECT_EQ(event->emHatColor, 11);
    EXPECT_EQ(event->emQRCodeState, 2);
    EXPECT_EQ(event->emQRCodeIsExpired, 0);
    EXPECT_EQ(event->emESDResult, -1);
    EXPECT_EQ(event->stuTemperature.emTemperatureUnit, 1);
    EXPECT_EQ(event->byRedScarfResult, 1);
    EXPECT_EQ(event->nCardType, -1);
    event->nCitizenIDEthnicity = 4;
    Value newer;
    EXPECT_TRUE(PackAccessCardEventRecord(newer, event.get(), PackEthnicity));
    EXPECT_EQ(newer["CitizenIDEthnicity"].asInt(), 4);
    EXPECT_EQ(newer["RedScarfResult"].asInt(), 0);

    EXPECT_EQ(RecordOf<VideoTalkLogRecord>("{}")->emOfflineCall, -1);
    EXPECT_EQ(RecordOf<VideoTalkLogRecord>(R"({"OfflineCall":-1})")->emOfflineCall, 255);
    EXPECT_EQ(RecordOf<AccessCardEventRecord>(R"({"Status":2})")->bStatus, 2);
    const std::string text = std::string(40, 'x') + R"("})";
    EXPECT_EQ(strlen(RecordOf<MobilePushRecord>(R"({"EventName":")" + text)->szEventName), 29u);
    EXPECT_EQ(strlen(RecordOf<HospitalDeviceRecord>(R"({"Password":")" + text)->szPassword), 32u);
    for (const auto& [code, kind] : {std::pair{0x13090021, 9}, {0x13090020, 0}}) {
        MobilePushKind found = -1;
        ConvertMobilePushCode(&code, &found);
        EXPECT_EQ(found, kind);
    }
    EXPECT_EQ(RecordOf<MobilePushRecord>(R"({"Code":319357183})")->emCode, 25);
    EXPECT_EQ(RecordOf<SensorStateRecord>(R"({"ID":16777221,"Unit":"percent"})")->emUnit, 3);
    EXPECT_EQ(RecordOf<SensorStateRecord>(R"({"ID":33554437,"Unit":"percent"})")->emUnit, -1);
    const auto patient = RecordOf<HospitalUserRecord>(R"({"InUTC":"2024-01-02 03:04:05.6","DoctorID":["1","2"]})");
    EXPECT_EQ(patient->stuInUTC.nMillisecond, 6);
    EXPECT_EQ(patient->nDoctorIDNum, 2);
    EXPECT_STREQ(RecordOf<VideoTalkContactRecord>(R"({"Nickname":"a","NickName":"b"})")->szNickname, "b");

    const auto burn =
        RecordOf<storage::BurnCaseInfo>(R"({"TitleInfo":{"police":["a"],"suspect":["b","c"],"ArgXYF":["d"]}})");
    EXPECT_STREQ(burn->szSuspect[0], "d");
    EXPECT_STREQ(burn->szSuspect[1], "c");
    const Value older = Parse(R"({"TitleInfo":{"suspect":["f"]}})");
    Io reader = Io::Reader(older);
    ListBurnCase(reader, *burn, "ArgXYF");
    EXPECT_STREQ(burn->szSuspect[0], "f");
    std::memset(burn->szPolice, 0, sizeof burn->szPolice);
    strcpy(burn->szPolice[3], "e");
    Value sent;
    Write(sent, *burn);
    EXPECT_EQ(sent["TitleInfo"]["police"], Parse(R"(["e"])"));
}

// Devices send times in UTC; applications give local time.
TEST(Records, TellUtcAndTakeLocalTime)
{
    setenv("TZ", "CET-1", 1);
    tzset();
    const std::string noon = R"({"CreateTime":43200})";
    const auto card = RecordOf<AccessCardRecord>(noon);
    const Value cardAgain = Through<AccessCardRecord>(noon),
                tag = Through<TrafficTagRecord>(R"({"ThroughTime":43200})");
    unsetenv("TZ");
    tzset();
    EXPECT_EQ(card->stuCreateTime.nHour, 12);
    EXPECT_EQ(cardAgain["CreateTime"].asInt(), 43200 - 3600);
    EXPECT_EQ(tag["ThroughTime"].asInt(), 43200 - 3600);
}

TEST(Records, TellTimesBefore1970)
{
    EXPECT_EQ(RecordOf<AccessCardEventRecord>(R"({"CreateTime":-1})")->stuTime, (DateTime{1969, 12, 31, 23, 59, 59}));
    EXPECT_EQ(RecordOf<AccessCardEventRecord>(R"({"DateTime":4000000000})")->stuTime.nYear, 2096);
    EXPECT_EQ(int(RecordOf<TrafficTagRecord>(R"({"ThroughTime":-1})")->stuThroughTime.nYear), 1969);
    EXPECT_EQ(RecordOf<AccessCardRecord>(R"({"CreateTime":-1})")->stuCreateTime.nYear, 1970);
}

TEST(Records, HaveNames)
{
    for (const uint32_t type : {0u, 6u, 19u, 24u, 26u, 30u, UINT32_MAX}) EXPECT_EQ(GetRecordSetName(type), "") << type;
    std::string names;
    for (uint32_t type = 1; type < 30; ++type) names += GetRecordSetName(type) + " ";
    EXPECT_EQ(names,
              "TrafficRedList TrafficBlackList BurnInfoRecord AccessControlCard AccessControlCustomPassword  Holiday "
              "TrafficFlow VideoTalkLog RegistarUserState VideoTalkContact Announcement AlarmRecord CommodityNotice "
              "HealthCareNotice AccessControlCardRec GPSLocation ResidentInfo  AccessQRCode TrafficEleTagInfo "
              "AccessBlueTooth AccessControlAlarmRecord  AccessControlCommonPassword  HospitalUser HospitalDevice "
              "ConsumptionRec ");
}

TEST(Records, CopiesBetweenVersions)
{
    ExpectCopies(CopyAccessCardSubRecord, CopyAccessCardRecord, CopyAccessPasswordRecord, CopyAccessHolidayRecord,
                 CopyAccessCardEventRecord, CopyVideoTalkLogRecord, CopyRegisterUserStateRecord,
                 CopyVideoTalkContactRecord, CopyAnnouncementRecord, CopyAlarmLogRecord, CopyCommodityNoticeRecord,
                 CopyHealthCareNoticeRecord, CopySensorStateRecord, CopyTrafficAuthorityEntry, CopyTrafficListRecord,
                 CopyTrafficFlowRecord);
}

TEST(Records, AreReadAndWrittenByName)
{
    ExpectNamed(ParseAccessCardRecord, PackAccessCardRecord, "CardNo");
    ExpectNamed(ParseAccessPasswordRecord, PackAccessPasswordRecord, "AlarmPassword");
    ExpectNamed(ParseAccessHolidayRecord, PackAccessHolidayRecord, "HolidayNo");
    ExpectNamed(ParseResidentInfoRecord, PackResidentInfoRecord, "IC");
    ExpectNamed(ParseAccessQrCodeRecord, PackAccessQrCodeRecord, "QRCode");
    ExpectNamed(ParseAccessBluetoothRecord, PackAccessBluetoothRecord, "Mac", true);
    ExpectNamed(ParseAccessCommonPasswordRecord, PackAccessCommonPasswordRecord, "CommonPassword", true);
    ExpectNamed(ParseAccessCardEventRecord, nullptr, "UserID");
    ExpectNamed(ParseAccessAlarmRecord, nullptr, "UserID", true);
    ExpectNamed(ParseAccessDoorStatusRecord, nullptr, "UserID", true);
    ExpectNamed(ParseVideoTalkLogRecord, PackVideoTalkLogRecord, "PeerNumber");
    ExpectNamed(ParseRegisterUserStateRecord, PackRegisterUserStateRecord, "Address");
    ExpectNamed(ParseVideoTalkContactRecord, PackVideoTalkContactRecord, "Notes");
    ExpectNamed(ParseAnnouncementRecord, PackAnnouncementRecord, "Title");
    ExpectNamed(ParseAlarmLogRecord, PackAlarmLogRecord, "RoomNumber");
    ExpectNamed(ParseMobilePushRecord, nullptr, "UserID", true);
    ExpectNamed(ParseCommodityNoticeRecord, PackCommodityNoticeRecord, "URL");
    ExpectNamed(ParseHealthCareNoticeRecord, PackHealthCareNoticeRecord, "Hospital");
    ExpectNamed(ParseSensorStateRecord, nullptr, "UserID");
    ExpectNamed(ParseHospitalUserRecord, PackHospitalUserRecord, "Intro");
    ExpectNamed(ParseHospitalDeviceRecord, PackHospitalDeviceRecord, "CallNumber");
    ExpectNamed(ParseConsumptionRecord, PackConsumptionRecord, "CardName");
    ExpectNamed(ParseTrafficFlowRecord, PackTrafficFlowRecord, "Lane", true);
    ExpectNamed(ParseTrafficTagRecord, PackTrafficTagRecord, "PlateSN");
    TrafficFlowRecord flow{.dwSize = 0};
    ParseTrafficFlowRecord(Value(), &flow);
    EXPECT_EQ(flow.dwSize, sizeof flow);
    const GpsLocationRecord place{.dLatitude = 0.5};
    Value sent;
    EXPECT_TRUE(PackGpsLocationRecord(sent, &place));
    EXPECT_EQ(sent["Latitude"].asDouble(), 0.5);
}

TEST(Records, TakeRightsAway)
{
    std::string doors = "0";
    for (int i = 1; i < 36; ++i) doors += "," + std::to_string(i);
    ExpectSent<AccessCardRecord>(
        R"({"CardNo":"1","Doors":[)" + doors + "]}", [](AccessCardRecord& r) { r.nDoorNum = 0; },
        R"({"CardNo":"1","Doors":[]})");
    ExpectSent<AccessCardRecord>(
        R"({"Floors":["F001","F002","F003"],"Birthday":"1990-05-07"})", [](AccessCardRecord& r) { r.nFloorNum = 2; },
        R"({"Floors":["F001","F002"],"Birthday":"1990-05-07"})");
    ExpectSent<TrafficListRecord>(
        R"({"PlateNumber":"AB1","AuthorityList":{"OpenGate":true,"New":true}})",
        [](TrafficListRecord& r) { r.nAuthorityListNum = 0; },
        R"({"PlateNumber":"AB1","AuthorityList":{"OpenGate":false,"New":true}})");
}

TEST(Records, KeepTheFloorsOfABlockThatIsGone)
{
    const auto card = std::make_unique<AccessCardRecord>();
    auto floors = std::make_unique<AccessCardFloorsEx2>();
    card->pstuFloorsEx2 = floors.get();
    ASSERT_TRUE(ParseRecord(Parse(R"({"CardNo":"1","Floors":["1","2"]})"), card.get()));
    floors.reset();
    card->pstuFloorsEx2 = nullptr;
    strcpy(card->szCardNo, "2");
    Value sent;
    EXPECT_TRUE(PackRecord(card.get(), sent));
    EXPECT_EQ(sent, Parse(R"({"CardNo":"2","Floors":["1","2"]})"));
}

TEST(Records, GoBackInTheFormThatDevicesExpect)
{
    ExpectSent<HospitalUserRecord>(
        R"({"Name":"A","InUTC":"1970-01-02 00:00:00","New":1})", [](HospitalUserRecord& r) { strcpy(r.szName, "B"); },
        R"({"Name":"B","InUTC":86400,"New":1})");
    ExpectSent<ConsumptionRecord>(
        R"({"CardNo":"1","Type":"Exit","CreateTime":"1970-01-02 00:00:00"})", [](ConsumptionRecord&) {},
        R"({"CardNo":"1","Type":2,"CreateTime":86400})");
    ExpectSent<RegisterUserStateRecord>(
        R"({"Address":"1","VideoTalkState":2})", [](RegisterUserStateRecord&) {},
        R"({"Address":"1","VideoTalkState":"Ringing"})");
}

TEST(Records, LeaveOutTheOldTimeInItsSecondForm)
{
    ExpectSent<AnnouncementRecord>(
        R"({"IssueTime":"2026-01-02 08:00:00","IssueTimeRealUTC":"2026-01-02T07:00:00Z",
            "ExpirTime":"2026-01-03 08:00:00","ExpirTimeRealUTC":"2026-01-03T07:00:00Z"})",
        [](AnnouncementRecord& r) { r.stuExpirTime.nDay = 4; },
        R"({"IssueTime":"2026-01-02 08:00:00","IssueTimeRealUTC":"2026-01-02T07:00:00Z",
            "ExpirTime":"2026-01-04 08:00:00"})");
    VideoTalkLogRecord log{};
    ASSERT_TRUE(ParseRecord(Parse(R"({"CreateTime":86400,"CreateTimeRealUTC":86400,"TalkTime":5})"), &log));
    ++log.stuCreateTime.nDay;
    Value sent;
    EXPECT_TRUE(PackRecord(&log, sent));
    EXPECT_EQ(sent.getMemberNames(), (std::vector<std::string>{"CreateTime", "TalkTime"}));
}
