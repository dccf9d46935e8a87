#include "QXProtocolStack/RecordSets.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/Json/Parse.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

namespace {

std::string ListTo(int count)
{
    std::string list = "[0";
    for (int i = 1; i < count; ++i) list += "," + std::to_string(i);
    return list + "]";
}

template <class T>
std::string Written(const T& record)
{
    Value value;
    Write(value, record);
    return value.toCompactString();
}

}  // namespace

TEST(RecordSets, EveryMemberTravelsThereAndBack)
{
    EXPECT_TRUE(Echo::Of<QX_AccessCardInfo>());
    EXPECT_TRUE(Echo::Of<QX_AccessPasswordInfo>());
    EXPECT_TRUE(Echo::Of<QX_AccessRecordInfo>());
    EXPECT_TRUE(Echo::Of<QX_HolidayInfo>());
    EXPECT_TRUE(Echo::Of<QX_TalkContactInfo>());
    EXPECT_TRUE(Echo::Of<QX_TalkLogInfo>());
    EXPECT_TRUE(Echo::Of<QX_RegisterUserStateInfo>());
    EXPECT_TRUE(Echo::Of<QX_AnnouncementInfo>());
}

TEST(RecordSets, CardsHaveShortAndLongLists)
{
    const auto card = MakeRecord<QX_AccessCardInfo>();
    Read(Parse(R"({"CardType":19,"CardStatus":3,"Doors":)" + ListTo(40) +
               R"(,"TimeSections":[7],"Floors":["1",2,"12345"],)"
               R"("ValidDateStart":"20240102 030405","ValidDateEnd":5,"CreateTime":1704164645})"),
         *card);
    EXPECT_EQ(card->emCardType, -1);
    EXPECT_EQ(card->emCardStatus, -1);
    EXPECT_EQ(card->nDoorNum, 32);
    EXPECT_EQ(card->nDoorNumEx, 40);
    EXPECT_EQ(card->nDoorsEx[39], 39);
    EXPECT_EQ(card->bDoorsEx, 1);
    EXPECT_EQ(card->nFloorNum, 3);
    EXPECT_STREQ(card->szFloors[2], "123");
    EXPECT_EQ(card->stuValidDateStart.nSecond, 5);
    EXPECT_EQ(card->stuValidDateEnd.dwSize, 0u);
    EXPECT_EQ(card->stuCreateTime.nHour, 3);
    EXPECT_EQ(card->nTestItems, -1);

    const Value sent = Parse(Written(*card));
    EXPECT_EQ(sent["Doors"].size(), 40u);
    EXPECT_EQ(sent["TimeSections"].size(), 1u);
    EXPECT_EQ(sent["ValidDateEnd"].asString(), "00000000 000000");
    for (const char* none : {"CardStatus", "CardType", "TestItems", "RecNo"}) EXPECT_FALSE(sent.isMember(none)) << none;
    card->bDoorsEx = 0;
    card->nTimeSectionNum = -1;
    const Value shorter = Parse(Written(*card));
    EXPECT_EQ(shorter["Doors"].size(), 32u);
    EXPECT_FALSE(shorter.isMember("TimeSections"));
}

TEST(RecordSets, LongListsOfCardsAndPasswordsAreSentWhole)
{
    const auto sent = [](auto record, const std::string& told) {
        Read(Parse(told), *record);
        return Parse(Written(*record));
    };
    for (const std::string list : {"Doors", "TimeSections"}) {
        const std::string told = "{\"" + list + "\":" + ListTo(40) + "}";
        EXPECT_EQ(sent(MakeRecord<QX_AccessCardInfo>(), told)[list].size(), 40u);
        EXPECT_EQ(sent(MakeRecord<QX_AccessPasswordInfo>(), told)[list].size(), 40u);
    }
}

TEST(RecordSets, FingerprintLengthsStayWithinRange)
{
    struct Case
    {
        int ex;
        const char* packet;
        int realLen;
        const char* sent;
    } const cases[] = {
        {0, R"({"Length":500,"Count":2,"DuressIndex":1})", 0, R"({ "Count" : 2, "Length" : 500 })"},
        {1, R"({"Length":500,"Count":2,"DuressIndex":1})", 1000,
         R"({ "Count" : 2, "DuressIndex" : 1, "Length" : 500 })"},
        {1, R"({"Length":65536,"Count":65536})", 0, R"({ "Count" : 65536, "DuressIndex" : 0, "Length" : 65536 })"},
        {1, R"({"Length":-5,"Count":1})", 0, R"({ "Count" : 1, "DuressIndex" : 0, "Length" : -5 })"}};
    for (const auto& [ex, packet, realLen, sent] : cases) {
        const auto card = MakeRecord<QX_AccessCardInfo>();
        card->bFingerprintEx = ex;
        Read(Parse(R"({"FingerprintPacket":)" + std::string(packet) + "}"), *card);
        EXPECT_EQ(card->stuFingerprintEx.nRealLen, realLen);
        EXPECT_NE(Written(*card).find(R"("FingerprintPacket" : )" + std::string(sent)), std::string::npos);
    }
}

TEST(RecordSets, AccessEvents)
{
    const std::pair<int, int> methods[] = {{0, 1}, {7, 8}, {8, 0}, {10, 11}, {11, 12}, {12, 0}};
    for (const auto& [device, method] : methods) {
        QX_AccessRecordInfo event{};
        Read(Parse(R"({"Method":)" + std::to_string(device) + R"(,"DateTime":1704164645,"CardName":")" +
                   std::string(100, 'n') + R"(","Type":"Exit","TestItems":5})"),
             event);
        EXPECT_EQ(event.emMethod, method);
        EXPECT_EQ(event.stuCreateTime.nYear, 2024);
        EXPECT_EQ(event.emType, QX_ACCESS_TYPE_EXIT);
        EXPECT_EQ(event.nTestItems, -1);
        const Value sent = Parse(Written(event));
        EXPECT_EQ(sent["Method"].asInt(), method ? device : -1);
        EXPECT_EQ(sent["CardName"].asString().size(), 100u);
        EXPECT_EQ(sent["CreateTime"], sent["DateTime"]);
    }
}

TEST(RecordSets, StatesThatDevicesLeaveOut)
{
    QX_RegisterUserStateInfo user{};
    Read(Parse(R"({"OnlineTime":"2024-1-2 3:4:5","OfflineTime":1704164645,"Online":true,"SupportLock":0,)"
               R"("VideoTalkState":5,"DevType":"digitzrq"})"),
         user);
    EXPECT_EQ(user.stuOnlineTime.nSecond, 5);
    EXPECT_EQ(user.stuOfflineTime.nSecond, 5);
    EXPECT_EQ(user.nOnline, 1);
    EXPECT_EQ(user.emSupportLock, 2);
    EXPECT_EQ(user.emVideoTalkState, 6);
    EXPECT_EQ(user.emDevType, 3);
    EXPECT_EQ(user.emMonitorState, 3);
    Read(Parse("{}"), user);
    EXPECT_EQ(user.emSupportLock, 0);
    EXPECT_EQ(user.emVideoTalkState, 0);

    QX_AlarmRecordInfo alarm{};
    Read(Parse(R"({"SenseMethod":"no such sensor"})"), alarm);
    EXPECT_EQ(alarm.emSenseMethod, -1);
    EXPECT_EQ(alarm.emReadFlag, 2);

    QX_TalkContactInfo contact{};
    Read(Parse(R"({"Type":"zrn","VTSlaveBindMode":1,"Nickname":"a"})"), contact);
    EXPECT_EQ(contact.emType, 0);
    EXPECT_EQ(contact.emVTSlaveBindMode, 2);
    EXPECT_STREQ(contact.szNickName, "a");
}

TEST(RecordSets, CopiesWhatBothSidesKnow)
{
    const auto from = MakeRecord<QX_AccessPasswordInfo>(), to = MakeRecord<QX_AccessPasswordInfo>();
    from->nDoorsEx[127] = from->nTimeSectionNumEx = 5;
    to->dwSize = 1048;
    CopyAccessPasswordInfo(from.get(), to.get());
    EXPECT_EQ(to->nDoorsEx[127], 5);
    EXPECT_EQ(to->nTimeSectionNumEx, 0);

    // Times without a size are copied too: what was in them before may be another person's.
    const QX_TimeInfo time{sizeof(time), 2024, 1, 2, 3, 4, 5, 0};
    const QX_HolidayInfo holiday{sizeof(holiday), 0, 0, {}, time, time, 1, "h"};
    QX_HolidayInfo holidayTo{sizeof(holidayTo)};
    CopyHolidayInfo(&holiday, &holidayTo);
    EXPECT_EQ(holidayTo.stuDateEnd.nYear, 2024);
    EXPECT_EQ(holidayTo.stuDateEnd.dwSize, 0u);
    holidayTo.stuDateEnd = {};
    EXPECT_STREQ(holidayTo.szHolidayNo, "h");
    const QX_AnnouncementInfo news{sizeof(news), 0, time};
    QX_AnnouncementInfo newsTo{sizeof(newsTo)};
    CopyAnnouncementInfo(&news, &newsTo);
    EXPECT_EQ(newsTo.stuCreateTime.nYear, 2024);

    // What the application has filled says for how long somebody may enter, also without a size.
    QX_HolidayInfo unsized = holiday;
    unsized.stuDateStart.dwSize = 0;
    unsized.stuDateEnd.dwSize = 12;
    holidayTo.stuDateStart.dwSize = holidayTo.stuDateEnd.dwSize = sizeof(QX_TimeInfo);
    CopyHolidayInfo(&unsized, &holidayTo);
    EXPECT_EQ(holidayTo.stuDateStart.nSecond, 5);
    EXPECT_EQ(holidayTo.stuDateEnd.nMonth, 1);
    EXPECT_EQ(holidayTo.stuDateEnd.nDay, 0);
}

TEST(RecordSets, NamedReadersAndWriters)
{
    Value record;
    record["RecNo"] = 5;
    record["CardStatus"] = 3;
    QX_AccessCardInfo card{100};
    EXPECT_TRUE(ParseAccessCardInfo(record, &card));
    EXPECT_EQ(std::tuple(card.dwSize, card.nRecNo, card.emCardStatus), std::tuple(100u, 5, -1));
    for (const bool withRecNo : {false, true}) {
        Value written;
        PackAccessCardInfo(written, &card, withRecNo);
        EXPECT_EQ(written.isMember("RecNo"), withRecNo);
    }
    QX_AnnouncementInfo announcement{sizeof(announcement)};
    ParseAnnouncementInfo(Value(), &announcement);
    EXPECT_EQ(announcement.emState, 0);

    for (const auto& [device, ours] : {std::pair{0, 1}, {7, 8}, {10, 11}, {8, 0}, {-1, 0}, {12, 0}}) {
        int method = 99;
        MapOpenMethodFromDevice(device, &method);
        EXPECT_EQ(method, ours) << device;
        EXPECT_EQ(MapOpenMethodToDevice(&method), ours ? device : -1);
    }
    QX_TimeInfo time{};
    EXPECT_FALSE(ParseCompactTimeText("20240105", &time));
    EXPECT_EQ(time.nDay, 5);
}

TEST(RecordSets, ValuesOfAnotherKind)
{
    QX_AccessCardInfo card{sizeof(card)};
    QX_HolidayInfo holiday{sizeof(holiday)};
    card.nDoorNum = holiday.nDoorNum = 2;
    QX_AnnouncementInfo announcement{sizeof(announcement)};
    const Value sent = Parse(R"({"Doors":7,"State":2.0,"ReadFlag":true})");
    ParseAccessCardInfo(sent, &card);
    ParseHolidayInfo(sent, &holiday);
    ParseAnnouncementInfo(sent, &announcement);
    EXPECT_EQ(card.nDoorNum, 2);
    EXPECT_EQ(holiday.nDoorNum, 2);
    EXPECT_EQ(announcement.emState, 2);
    EXPECT_EQ(announcement.emReadFlag, 1);
}
