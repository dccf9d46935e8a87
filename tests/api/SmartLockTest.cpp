#include "tests/api/LoggedIn.h"

using std::string;

namespace {

class Settings : public LoggedInTest
{
};

// Every function: as it should go, without a record, and refused.
struct Call
{
    const char* method;
    const char* answer;
    const char* sent;
    int (*run)(QX_HANDLE session, bool good);  // what it has read, or -1
    int read = 0;
    int missing = QX_ERROR_PARAMETER;
};

// `read` is looked at after the call.
template <class T = int>
int Done(BOOL done, const T& read = 0)
{
    return done ? int(read) : -1;
}

const Call kCalls[] = {
    {"accessControl.getLockStatus", R"({"status":"FakeLocked","onLineStatus":"OffLine"})", R"({ "channel" : 2 })",
     [](QX_HANDLE session, bool good) {
         const QX_CapsuleChannelParam in{sizeof(in), 2};
         QX_CapsuleLockState out{sizeof(out)};
         return Done(QX_GetCapsuleLockState(session, &in, good ? &out : nullptr, 0), out.emLockState);
     },
     QX_LOCK_STATE_FAKE_LOCKED},
    {"accessControl.getHumanNum", R"({"number":3})", R"({ "channel" : 2 })",
     [](QX_HANDLE session, bool good) {
         const QX_CapsuleChannelParam in{sizeof(in), 2};
         QX_CapsuleHumanNum out{sizeof(out)};
         return Done(QX_GetCapsuleHumanNum(session, good ? &in : nullptr, &out, 0), out.nNumber);
     },
     3},
    {"LiftControl.callLift", "{}",
     R"({ "detail" : { "CardNo" : "C", "RoomNo" : "1204", "Src" : 1, "UserID" : "U" }, "floor" : "1234" })",
     [](QX_HANDLE session, bool good) {
         QX_CallLiftParam in{sizeof(in), {'1', '2', '3', '4'}, "1204", "U", "C", 1};
         return Done(QX_CallLift(session, good ? &in : nullptr, nullptr, 0));
     }},
    {"LiftControl.controlLift", "{}",
     R"({ "detail" : { "CardNo" : "", "RoomNo" : "", "Src" : 0, "UserID" : "" }, "floor" : [ "3", "12" ] })",
     [](QX_HANDLE session, bool good) {
         const QX_ControlLiftParam in{sizeof(in), 2, {"3", "12"}};
         return Done(QX_ControlLift(session, good ? &in : nullptr, nullptr, 0));
     }},
    {"userAuth.getClassify", R"({"list":[{"AuthUserMag":["Account"]}]})", "null",
     [](QX_HANDLE session, bool good) {
         QX_AuthClassifyList out{sizeof(out), 5};
         return Done(QX_GetAuthClassifyList(session, nullptr, good ? &out : nullptr, 0));
     }},
    {"RemoteUpgrader.selectLock", "{}", R"({ "channel" : [ 7, 8 ] })",
     [](QX_HANDLE session, bool good) {
         const QX_SelectLockParam in{sizeof(in), 2, {7, 8}};
         return Done(QX_SelectLockToUpdate(session, good ? &in : nullptr, nullptr, 0));
     }},
    {"accessControlManager.setQRCodeDecodeInfo", "{}", R"({ "cipher" : "AES-256", "key" : "K" })",
     [](QX_HANDLE session, bool good) {
         const QX_QRCodeDecodeInfo in{sizeof(in), 1, "K"};
         return Done(QX_SetQRCodeDecodeInfo(session, good ? &in : nullptr, nullptr, 0));
     }},
    {"eventManager.notify", "{}",
     R"({ "action" : "Pulse", "code" : "PatrolStatus", "data" : { "Status" : "End" }, "index" : 0)",
     [](QX_HANDLE session, bool good) {
         const QX_PatrolStatusParam in{sizeof(in), QX_PATROL_END};
         QX_SizeOnlyRecord out{good ? uint32_t(sizeof(out)) : 0};
         return Done(QX_SendNotifyToDev(session, QX_NOTIFY_PATROL_STATUS, &in, &out, 0));
     }},
    {"magicBox.resetSystem", "{}", "null",
     [](QX_HANDLE session, bool good) { return Done(QX_ResetSystem(good ? session : 0, 0)); }, 0, QX_ERROR_HANDLE},
    {"CabinLed.getContent", R"({"content":{"MsgId":2,"Text":"Hello"}})", R"({ "msgId" : 2 })",
     [](QX_HANDLE session, bool good) {
         const QX_CabinLedQueryParam in{sizeof(in), 2};
         // Of an older record only what it covers is written.
         QX_CabinLedContentInfo out{20};
         const BOOL done = QX_ControlCabinLED(session, QX_CABIN_LED_GET_CONTENT, good ? &in : nullptr, &out, 0);
         EXPECT_STREQ(out.szText, "");
         return Done(done, out.nMsgId);
     },
     2},
    {"CabinLed.setTimeSchedule", "{}", R"({ "TimeSection" : [ "1 08:00:00-09:00:00" ], "index" : 1 })",
     [](QX_HANDLE session, bool good) {
         const QX_CabinLedTimeScheduleParam in{sizeof(in), 1, {{1, 8, 0, 0, 9, 0, 0}}};
         return Done(QX_ControlCabinLED(session, QX_CABIN_LED_SET_TIME_SCHEDULE, good ? &in : nullptr, nullptr, 0));
     }},
    {"CabinLed.getTimeSchedule", R"({"timeSection":["1 08:00:00-09:00:00"]})", R"({ "index" : 1 })",
     [](QX_HANDLE session, bool good) {
         const QX_CabinLedQueryParam in{sizeof(in), 1};
         QX_CabinLedTimeScheduleInfo out{sizeof(out)};
         return Done(QX_ControlCabinLED(session, QX_CABIN_LED_GET_TIME_SCHEDULE, &in, good ? &out : nullptr, 0),
                     out.stuSections[0].nEndHour);
     },
     9},
    {"CabinLed.getCharacterEncoding", R"({"CharacterEncoding":4})", "null",
     [](QX_HANDLE session, bool good) {
         QX_CabinLedEncodingInfo out{sizeof(out)};
         return Done(QX_ControlCabinLED(session, QX_CABIN_LED_GET_ENCODING, nullptr, good ? &out : nullptr, 0),
                     out.nEncoding);
     },
     4},
    {"SmartLock.updateUser", "{}", R"({ "CredentialInfo" : { )",
     [](QX_HANDLE session, bool good) {
         const auto in = std::make_unique<QX_SmartLockUserInfo>();
         return Done(QX_UpdateSmartLockUser(session, good ? in.get() : nullptr, nullptr, 0));
     }},
    {"SmartLock.removeUser", "{}",
     R"({ "CredentialHolder" : "U", "Index" : 0, "SN" : "L1", "TaskID" : 0, "Type" : 0 })",
     [](QX_HANDLE session, bool good) {
         const QX_SmartLockRemoveInfo in{sizeof(in), "L1", "U"};
         return Done(QX_RemoveSmartLockUser(session, good ? &in : nullptr, nullptr, 0));
     }},
};

}  // namespace

TEST_F(Settings, WorkAndFail)
{
    for (const Call& call : kCalls) {
        SCOPED_TRACE(call.method);
        device.Answer(call.method, call.answer);
        EXPECT_EQ(call.run(session, true), call.read);
        const string sent = device.LastCall(call.method).params.toCompactString();
        EXPECT_TRUE(sent.starts_with(call.sent)) << sent;
        EXPECT_EQ(call.run(session, false), -1);
        EXPECT_EQ(QX_GetLastError(), call.missing);
        EXPECT_EQ(device.CallCount(call.method), 1);
        device.Refuse(call.method, 1);
        EXPECT_EQ(call.run(session, true), -1);
        EXPECT_EQ(QX_GetLastError(), QX_ERROR_ANSWER);
    }
}

TEST_F(Settings, SmartLocksTellWhyTheyRefuse)
{
    const auto user = std::make_unique<QX_SmartLockUserInfo>();
    user->dwSize = sizeof(*user);
    const QX_SmartLockRemoveInfo credential{sizeof(credential), "L1"}, nobody{sizeof(nobody)};
    EXPECT_EQ(ErrorOf(QX_RemoveSmartLockUser(session, &nobody, nullptr, 0)), QX_ERROR_PARAMETER);
    device.Refuse("SmartLock.updateUser", 0x10030010);
    device.Refuse("SmartLock.removeUser", 0x10030010);
    const int error = ErrorOf(QX_UpdateSmartLockUser(session, user.get(), nullptr, 0));
    EXPECT_NE(error, QX_ERROR_ANSWER);
    EXPECT_NE(error, QX_OK);
    EXPECT_EQ(ErrorOf(QX_RemoveSmartLockUser(session, &credential, nullptr, 0)), error);
    device.Answer("SmartLock.updateUser", DeviceReply::Nothing());
    EXPECT_EQ(ErrorOf(QX_UpdateSmartLockUser(session, user.get(), nullptr, 200)), QX_ERROR_TIMEOUT);

    const int calls = device.CallCount("SmartLock.updateUser");
    const uint8_t data = 0;
    user->nFingerprintNum = 1;
    user->stuFingerprints[0] = {0, 0, -1, &data};
    EXPECT_EQ(ErrorOf(QX_UpdateSmartLockUser(session, user.get(), nullptr, 0)), QX_ERROR_PACK);
    EXPECT_EQ(device.CallCount("SmartLock.updateUser"), calls);
}

// Its dwSize is that of a pointer to the record, a common slip.
struct CutRecord
{
    template <class Record>
    operator const Record*() const
    {
        return reinterpret_cast<const Record*>(this);
    }
    alignas(8) uint32_t dwSize = sizeof(void*);
    uint32_t first = 1;
};

TEST_F(Settings, RecordsMustHoldWhatTheyCommand)
{
    const CutRecord cut;
    QX_SizeOnlyRecord none{sizeof(none)};
    QX_ArmModeDetailInfo detail{sizeof(detail)};
    const auto user = [&](int type) {
        const QX_OperateUserParam in{sizeof(in), type, const_cast<CutRecord*>(&cut)};
        return ErrorOf(QX_OperateUser(session, &in, nullptr));
    };
    for (const int error :
         {ErrorOf(QX_SetSubsystemArmMode(session, cut, &detail, 0)),
          ErrorOf(QX_SetDefenceArmMode(session, cut, &none, 0)), ErrorOf(QX_ControlLift(session, cut, nullptr, 0)),
          ErrorOf(QX_SelectLockToUpdate(session, cut, nullptr, 0)),
          ErrorOf(QX_RemoveSmartLockUser(session, cut, nullptr, 0)),
          ErrorOf(QX_SetQRCodeDecodeInfo(session, cut, nullptr, 0)),
          ErrorOf(QX_RemoveRemoteFiles(session, cut, &none, 0)), user(QX_USER_ADD), user(QX_USER_MODIFY),
          user(QX_USER_ADD_GROUP), user(QX_USER_BLOCK_PEER)}) {
        EXPECT_EQ(error, QX_ERROR_PARAMETER);
    }
    EXPECT_EQ(device.Calls().size(), 0u);
}

TEST_F(Settings, OlderRecordsSendWhatTheyHold)
{
    for (const char* method : {"SmartLock.updateUser", "CabinLed.setTimeSchedule", "CabinLed.getContent",
                               "accessControl.getHumanNum", "eventManager.notify"})
        device.Answer(method);
    const auto sent = [&](const char* method) { return device.LastCall(method).params; };

    QX_SmartLockUserInfo user{offsetof(QX_SmartLockUserInfo, stuPasswords) + 8};
    user.nCardNum = user.nPasswordNum = 1;
    EXPECT_TRUE(QX_UpdateSmartLockUser(session, CutShort(user).get(), nullptr, 0));
    EXPECT_EQ(sent("SmartLock.updateUser")["MethodInfo"]["CardInfo"].size(), 1u);
    EXPECT_TRUE(sent("SmartLock.updateUser")["MethodInfo"]["PwdInfo"].isNull());

    const QX_CabinLedTimeScheduleParam schedule{8 + sizeof(QX_TimeSection) + 8, 2, {{1, 8}, {1, 9}}};
    EXPECT_TRUE(QX_ControlCabinLED(session, QX_CABIN_LED_SET_TIME_SCHEDULE, CutShort(schedule).get(), nullptr, 0));
    EXPECT_EQ(sent("CabinLed.setTimeSchedule")["TimeSection"].size(), 1u);

    // The last section is taken away, but not by a record that holds none.
    QX_CabinLedTimeScheduleParam empty{sizeof(empty), 2};
    EXPECT_TRUE(QX_ControlCabinLED(session, QX_CABIN_LED_SET_TIME_SCHEDULE, &empty, nullptr, 0));
    EXPECT_EQ(device.LastCall("CabinLed.setTimeSchedule").params.toCompactString(),
              "{ \"TimeSection\" : [  ], \"index\" : 2 }\n");
    empty.dwSize = 8;
    EXPECT_EQ(ErrorOf(QX_ControlCabinLED(session, QX_CABIN_LED_SET_TIME_SCHEDULE, &empty, nullptr, 0)),
              QX_ERROR_PARAMETER);

    QX_CabinLedContentInfo content{sizeof(content)};
    const QX_CabinLedQueryParam query{4, 7};
    EXPECT_TRUE(QX_ControlCabinLED(session, QX_CABIN_LED_GET_CONTENT, &query, &content, 0));
    EXPECT_EQ(sent("CabinLed.getContent")["msgId"].asInt(), 0);
    QX_CapsuleHumanNum people{sizeof(people)};
    const QX_CapsuleChannelParam channel{4, 7};
    EXPECT_TRUE(QX_GetCapsuleHumanNum(session, &channel, &people, 0));
    EXPECT_EQ(sent("accessControl.getHumanNum")["channel"].asInt(), 0);
    QX_SizeOnlyRecord none{sizeof(none)};
    const QX_PatrolStatusParam patrol{4, QX_PATROL_FAIL};
    EXPECT_TRUE(QX_SendNotifyToDev(session, QX_NOTIFY_PATROL_STATUS, &patrol, &none, 0));
    EXPECT_EQ(sent("eventManager.notify")["data"]["Status"].asString(), "");
}

TEST_F(Settings, UnknownTypesAndAnswers)
{
    const QX_CabinLedQueryParam in{sizeof(in)};
    const QX_PatrolStatusParam patrol{sizeof(patrol)};
    QX_CabinLedTimeScheduleInfo out{sizeof(out)};
    QX_SizeOnlyRecord none{sizeof(none)};
    EXPECT_EQ(ErrorOf(QX_ControlCabinLED(session, 3, &in, &out, 0)), QX_ERROR_TYPE);
    EXPECT_EQ(ErrorOf(QX_SendNotifyToDev(session, 2, &patrol, &none, 0)), QX_ERROR_TYPE);
    EXPECT_EQ(device.Calls().size(), 0u);

    device.Answer("CabinLed.getTimeSchedule", R"({"timeSection":["1 08:00:00-09:00:00","soon"]})");
    EXPECT_EQ(ErrorOf(QX_ControlCabinLED(session, QX_CABIN_LED_GET_TIME_SCHEDULE, &in, &out, 0)), QX_ERROR_PARSE);
    EXPECT_EQ(out.stuSections[0].nBeginHour, 8);

    // Nothing that was in the caller's record before is taken for the answer.
    device.Answer("userAuth.getClassify", "{}");
    const auto rights = std::make_unique<QX_AuthClassifyList>();
    *rights = {sizeof(*rights), 5};
    EXPECT_TRUE(QX_GetAuthClassifyList(session, nullptr, rights.get(), 0));
    EXPECT_EQ(rights->nItemNum, 0);
    device.Answer("CabinLed.getTimeSchedule", R"({"timeSection":[]})");
    EXPECT_TRUE(QX_ControlCabinLED(session, QX_CABIN_LED_GET_TIME_SCHEDULE, &in, &out, 0));
    EXPECT_EQ(out.stuSections[0].nBeginHour, 0);

    device.AnswerOnce("magicBox.factory.instance", DeviceReply::Error(1));
    EXPECT_EQ(ErrorOf(QX_ResetSystem(session, 0)), QX_ERROR_INSTANCE);
    EXPECT_EQ(device.CallCount("magicBox.resetSystem"), 0);
}
