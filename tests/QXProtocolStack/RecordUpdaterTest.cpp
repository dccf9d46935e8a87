#include "QXProtocolStack/RecordUpdater.h"

#include "api/QorlixControl.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(RecordUpdater, OpensBySetOrName)
{
    ExpectPlain<CReqRecordUpdaterDestroy>("RecordUpdater.destroy");
    struct Case
    {
        int type;
        const char *name, *params;
    } const cases[] = {{QX_RECORD_SET_HOLIDAY, nullptr, R"({ "name" : "Holiday" })"},
                       {QX_RECORD_SET_QR_CODE, nullptr, R"({ "name" : "AccessQRCode" })"},
                       {0, "Other", R"({ "name" : "Other" })"},
                       {QX_RECORD_SET_USER_STATE, nullptr, "null"},
                       {11, nullptr, "null"}};
    for (const auto& [type, name, params] : cases) {
        CReqRecordUpdaterInstance instance;
        instance.in = {type, name};
        EXPECT_EQ(Sent(instance), std::string("RecordUpdater.factory.instance ") + params);
    }
}

TEST(RecordUpdater, ReadsOneRecord)
{
    QX_HolidayInfo holiday{sizeof(holiday), 7};
    CReqRecordUpdaterOperate get;
    EXPECT_EQ(Sent(get), "");
    get.in = {sizeof(get.in), QX_RECORD_SET_HOLIDAY, &holiday, sizeof(holiday)};
    EXPECT_EQ(Sent(get), R"(RecordUpdater.get { "recno" : 7 })");
    const char* const answer = R"({"result":true,"params":{"record":{"RecNo":7,"HolidayNo":"h"}}})";
    EXPECT_EQ(Receive(get, answer), 0);
    EXPECT_STREQ(holiday.szHolidayNo, "h");
    EXPECT_EQ(Receive(get, R"({"result":false})"), -1);

    QX_TalkLogInfo call{sizeof(call), 7};
    get.in.emRecordSetType = QX_RECORD_SET_TALK_LOG;
    get.in.pRecord = &call;
    EXPECT_EQ(Sent(get), R"(RecordUpdater.get { "recno" : -1 })");
    EXPECT_EQ(Receive(get, answer), 0);
    EXPECT_EQ(call.nRecNo, 7);
}

TEST(RecordUpdater, ReadsFingerprints)
{
    uint8_t room[1000];
    struct Case
    {
        int ex;
        uint8_t* data;
        int bufferLen;
        size_t received;
        int status;
    } const cases[] = {{1, room, 1000, 400, 0},
                       {1, room, 400, 400, 0},
                       {1, room, 100, 400, QX_ERROR_BUFFER_TOO_SMALL},
                       {1, room, 1000, 399, QX_ERROR_ANSWER},
                       {1, room, 1000, 401, QX_ERROR_ANSWER},
                       {1, nullptr, 1000, 400, QX_ERROR_PARAMETER},
                       {0, room, 1000, 400, QX_ERROR_PARAMETER},
                       {1, room, 1000, 0, QX_ERROR_ANSWER},
                       {0, nullptr, 0, 0, 0}};
    for (const auto& [ex, data, bufferLen, received, status] : cases) {
        memset(room, 0, sizeof(room));
        const auto card = MakeRecord<QX_AccessCardInfo>();
        card->bFingerprintEx = ex;
        card->stuFingerprintEx.pFingerprintData = data;
        card->stuFingerprintEx.nBufferLen = bufferLen;
        CReqRecordUpdaterOperate get;
        get.SetMethod(get.GetExMethodName());
        get.in = {sizeof(get.in), QX_RECORD_SET_CARD, card.get(), sizeof(*card)};
        EXPECT_EQ(Receive(get, R"({"result":true,"params":{"record":{"FingerprintPacket":{"Length":200,"Count":2}}}})",
                          std::string(received, 'f')),
                  status)
            << received << " into " << bufferLen;
        EXPECT_EQ(room[399], status == 0 && ex ? 'f' : 0);
    }
}

TEST(RecordUpdater, ChangesRecords)
{
    auto card = MakeRecord<QX_AccessCardInfo>();
    QX_HolidayInfo holiday{sizeof(holiday), 7};
    QX_AnnouncementInfo news{sizeof(news), 7};
    int32_t number = 5;
    card->nRecNo = 7;
    struct Case
    {
        int operation, type;
        void* record;
        const char *begin, *part;
    } const cases[] = {
        {QX_CONTROL_INSERT_RECORD, QX_RECORD_SET_CARD, card.get(), R"(RecordUpdater.insert { "record" : { )", "CardNo"},
        {QX_CONTROL_INSERT_RECORD_EX, QX_RECORD_SET_ANNOUNCEMENT, &news, R"(RecordUpdater.insertEx { "record" : { )",
         "Title"},
        {QX_CONTROL_INSERT_RECORD, QX_RECORD_SET_TALK_CONTACT, &news, "", ""},
        {QX_CONTROL_UPDATE_RECORD_EX, QX_RECORD_SET_CARD, card.get(), R"(RecordUpdater.updateEx { "recno" : 7, )",
         R"("RecNo" : 7)"},
        {QX_CONTROL_UPDATE_RECORD, QX_RECORD_SET_HOLIDAY, &holiday, R"(RecordUpdater.update { "recno" : 7, )",
         R"("RecNo" : 7)"},
        {QX_CONTROL_INSERT_RECORD_EX, QX_RECORD_SET_QR_CODE, &news, "", ""},
        {QX_CONTROL_UPDATE_RECORD, QX_RECORD_SET_ANNOUNCEMENT, &news, "", ""},
        {QX_CONTROL_REMOVE_RECORD, QX_RECORD_SET_QR_CODE, &number, R"(RecordUpdater.remove { "recno" : 5 })", ""},
        {QX_CONTROL_CLEAR_RECORD_SET, QX_RECORD_SET_CARD, nullptr, "RecordUpdater.clear", ""},
        {QX_CONTROL_INSERT_RECORD, QX_RECORD_SET_CARD, nullptr, "", ""},
        {QX_CONTROL_REBOOT, QX_RECORD_SET_CARD, card.get(), "", ""}};
    for (const auto& [operation, type, record, begin, part] : cases) {
        CReqRecordUpdaterCtlOperate change(static_cast<RecordUpdateOperation>(operation));
        change.in = {sizeof(change.in), type, record, 0};
        const std::string sent = Sent(change);
        if (*part) {
            EXPECT_EQ(sent.substr(0, strlen(begin)), begin);
            EXPECT_NE(sent.find(part), std::string::npos) << sent;
        } else {
            EXPECT_EQ(sent, begin);
        }
        EXPECT_EQ(Receive(change, R"({"result":true})"), 0);
        EXPECT_EQ(change.GetRecNo(), -1);
        EXPECT_EQ(Receive(change, R"({"result":true,"params":{"recno":9}})"), 0);
        EXPECT_EQ(change.GetRecNo(), 9);
        EXPECT_EQ(Receive(change, R"({"result":false})"), -1);
    }
}
