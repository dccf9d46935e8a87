#include "QXProtocolStack/EventLog.h"

#include <gtest/gtest.h>

#include <cstring>

using namespace QX_QORLIX;

namespace {

constexpr QX_NetTime kTime{2024, 7, 1, 10};
constexpr QX_DateTimeEx kReal{2024, 7, 1, 10, 0, 1, 5, 1719828001};

// Reads the entry into a buffer of that size.
int Read(const std::string& entry, void* buffer, int size, QX_EventLogResult* result)
{
    const std::string text = R"({"result":true,"params":{"eventInfo":{)" + entry + "}}}";
    CReqGetAlarmEventLog request;
    request.out.pBuffer = buffer;
    request.out.nBufferSize = size;
    request.out.nReturnedLength = -7;
    const int answer = request.DeserializeWithBinary(text.data(), int(text.size()), 0);
    *result = request.out;
    return answer;
}

template <class Record>
void Expect(const char* code, const char* data, int type, const Record& expected)
{
    Record record;
    QX_EventLogResult result;
    const std::string entry = std::string(R"("Code":")") + code +
                              R"(","Action":"Start","Index":3,"Data":{"UTC":1719828000,"UTCMS":5,"RealUTC":1719828001,)"
                              R"("EventID":9,"Name":"Gate")" +
                              data + "}";
    EXPECT_EQ(Read(entry, &record, sizeof(record), &result), 0) << code;
    EXPECT_EQ(result.nEventType, type);
    EXPECT_EQ(result.nReturnedLength, int(sizeof(record)));
    EXPECT_EQ(memcmp(&record, &expected, sizeof(record)), 0) << code;
}

}  // namespace

TEST(EventLog, ReadsTheRecordOfEachEvent)
{
    Expect("AlarmLocal", R"(,"SenseMethod":"DoorMagnetism","DefenceAreaType":"Delay")", 8565,
           QX_AlarmLocalLogInfo{3904, 3, 0, kTime, 0, {}, 2, 9, "Gate"});
    Expect("ChassisIntruded", R"(,"ReaderID":"r","SN":"s")", 12659,
           QX_ChassisIntrudedLogInfo{148, 0, kTime, 3, "r", 9, "s", 1, kReal});
    Expect("DoorNotClosed", "", 12663, QX_DoorNotClosedLogInfo{208, 3, "Gate", kTime, 0, 9, 1, kReal});
    Expect("BreakIn", "", 12664, QX_BreakInLogInfo{212, 3, "Gate", kTime, 9, {}, 1, kReal});
    Expect("RepeatEnter", R"(,"CardNo":"c")", 12665, QX_RepeatEnterLogInfo{196, 3, "Gate", kTime, "c", 9});
    Expect("Duress", R"(,"CardNo":"c","SN":"s","UserID":"12345678901234")", 12672,
           QX_DuressLogInfo{312, 3, "Gate", "c", kTime, 9, "s", "12345678901", 1, kReal});
}

TEST(EventLog, ReadsWhatTheDeviceDidAtAnAlarm)
{
    QX_AlarmLocalLogInfo record;
    QX_EventLogResult result;
    ASSERT_EQ(Read(R"("Code":"AlarmLocal","Action":"stop","Data":{"DefenceAreaType":"delay"},"EventHandler":{
        "RecordEnable":true,"MailEnable":1,"RecordChannels":[0,5,31,32,-1],"RecordLatch":10,"AlarmOutChannels":[1],
        "AlarmOutLatch":11,"SnapshotEnable":true,"SnapshotChannels":[15,16],"SnapshotPeriod":300,"Dejitter":12,
        "PtzLink":[["Preset",7,0,0,2],[5],["Tour",1,0,0,40]],"LogEnable":true,
        "MailDetail":{"AttachmentType":"VIDEO","MaxSize":2048,"MaxTimeLength":13},
        "MonitorTour":[{"Enable":true,"Channels":[4]}]})",
                   &record, sizeof(record), &result),
              0);
    EXPECT_EQ(record.emAction, QX_EVENT_LOG_ACTION_OTHER);
    EXPECT_EQ(record.emDefenceAreaType, 0);
    EXPECT_EQ(record.stuUTC.nYear, 0u);
    auto expected = std::make_unique<QX_EventHandlerInfo>();
    expected->dwActionMask = 0xFB;
    expected->dwActionFlags = QX_HANDLER_RECORD | QX_HANDLER_SNAPSHOT | QX_HANDLER_MONITOR_TOUR;
    for (const int channel : {0, 5, 31}) expected->byRecordChannels[channel] = 1;
    expected->nRecordLatch = 10;
    expected->byAlarmOutChannels[1] = 1;
    expected->nAlarmOutLatch = 11;
    expected->bySnapshotChannels[15] = 1;
    expected->bySnapshotPeriod = 300 - 256;
    expected->nDejitter = 12;
    expected->stuPtzLinks[2] = {QX_PTZ_LINK_PRESET, 7};
    expected->byLogEnable = 1;
    expected->byMailAttachmentType = 1;
    expected->byMailMaxSize = 2;
    expected->byMailMaxTime = 13;
    expected->byTourChannels[4] = 1;
    EXPECT_EQ(memcmp(&record.stuEventHandler, expected.get(), sizeof(*expected)), 0);
}

TEST(EventLog, TellsWhatItCannotRead)
{
    QX_EventLogResult result;
    QX_AlarmLocalLogInfo record;
    EXPECT_EQ(Read(R"("Code":"AlarmLocal","Data":{})", &record, 3903, &result), QX_ERROR_ANSWER);
    EXPECT_EQ(result.nEventType, 8565);
    EXPECT_EQ(result.nReturnedLength, -7);
    EXPECT_EQ(Read(R"("Code":"AlarmLocal","Data":{})", nullptr, 4000, &result), QX_ERROR_ANSWER);
    for (const char* entry : {R"("Code":"AlarmLocal")", R"("Code":"VideoMotion","Data":{})", R"("Data":{})", ""}) {
        EXPECT_EQ(Read(entry, &record, sizeof(record), &result), QX_ERROR_ANSWER);
        EXPECT_EQ(result.nEventType, 0);
    }
    CReqGetAlarmEventLog request;
    request.in.dwEventID = 9;
    int length = 0;
    const std::unique_ptr<char[]> text(request.Serialize(&length));
    EXPECT_STREQ(text.get(),
                 R"({ "id" : 0, "method" : "LogFunc.getEventLog", "object" : 0, "params" : { "eventID" : 9 }, )"
                 "\"session\" : 0 }\n");
}
