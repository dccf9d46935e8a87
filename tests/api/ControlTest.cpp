/*
 * Sends control orders, record queries and power queries through the QX_ functions to a scripted
 * device and checks two things: the error the caller gets, and the calls that reached the device.
 * The session and the device come from the LoggedInTest base. A table with one row for each
 * control type drives the broad tests, which let the device answer all methods and then walk
 * through the rows; the other tests build their own records. Many checks rest on dwSize, the
 * length a record claims for itself, because a shorter record stands for an older caller whose
 * missing fields must not be read. Where an order is refused by the library itself, the tests also
 * check that the device was never called.
 */
#include <map>
#include <memory>
#include <thread>

#include "tests/api/LoggedIn.h"

using std::string;

namespace {

// Needs the session that LoggedInTest opens; Do gives an order and Sent shows what the device
// received for it.
class Control : public LoggedInTest
{
protected:
    // Returns QX_OK or the error code of the order. Without a result argument the call gets a null
    // result, which some types refuse, so a test that expects success from those has to pass one.
    int Do(int type, const void* param, QX_ControlDeviceResult* result = nullptr, int waitTime = 0)
    {
        // The record is only pointed to, so it has to live until the call returns. The const_cast
        // is there because the field takes a plain void pointer.
        const QX_ControlDeviceParam in{sizeof(in), type, const_cast<void*>(param)};
        return ErrorOf(QX_ControlDevice(session, &in, result, waitTime));
    }
    // Gives the parameters of the last call of this method as one line of JSON. The newline at the
    // end is dropped, so the text ends with the JSON itself.
    string Sent(const char* method) const
    {
        string text = device.LastCall(method).params.toCompactString();
        if (text.ends_with('\n')) text.pop_back();
        return text;
    }
};

// Copies a record to the heap and never frees it, since the table holds bare pointers for the
// whole run. The copy is shallow: whatever the record points to must live just as long.
template <class Record>
const void* Keep(const Record& record)
{
    return new Record(record);
}

// Every type: as it should go, refused, and without its record.
struct ControlCase
{
    // Equals the position of the row in the table, counted from 0.
    int type;
    const char* method;
    // Null for the types that take no record.
    const void* param;
    const char* sent;  // what the parameters begin with
    // The error expected when the order is given with a null record; most types that need one
    // report a wrong parameter.
    int missing = QX_ERROR_PARAMETER;
    // The error expected when the device itself refuses the method. It differs between types, so a
    // row may override it.
    int refused = QX_ERROR_FAILED;
};

// Stands in the missing column of rows whose order also succeeds with a null record.
constexpr int kNeedsNone = QX_OK;

// Builds the table on first use and hands out the same one afterwards, so that tests can share its
// records.
const std::vector<ControlCase>& Cases()
{
    // Static, because records in the table keep the addresses of these two numbers after the
    // function has returned.
    static const int32_t channel = 3;
    static const int32_t recNo = 7;
    // Rows must follow the numbering of the types without a gap. The first number of a record is
    // its size in bytes, with 8-byte pointers: QX_RestoreConfigParam has its size at 0 and its
    // pointer at 8, which makes 16. Some rows also pin a conversion: "Network&&NTP" is sent as two
    // names, and the 64-bit ID (1 << 32) + 5 is sent as IDH 1 and ID 5. The vector is never
    // destroyed, so it stays valid until the program ends.
    static const auto& cases = *new std::vector<ControlCase>{
        {QX_CONTROL_REBOOT, "magicBox.reboot", nullptr, "null", kNeedsNone},
        {QX_CONTROL_SHUTDOWN, "magicBox.shutdown", nullptr, "null", kNeedsNone},
        {QX_CONTROL_RESTORE_CONFIG, "configManager.restore", Keep(QX_RestoreConfigParam{16, "Network&&NTP"}),
         R"({ "names" : [ "Network", "NTP" ] })", kNeedsNone},
        {QX_CONTROL_START_PLAY_AUDIO, "speak.startPlay", Keep(QX_PlayAudioParam{264, "a.wav"}),
         R"({ "path" : "a.wav" })"},
        {QX_CONTROL_STOP_PLAY_AUDIO, "speak.stopPlay", nullptr, "null", kNeedsNone},
        {QX_CONTROL_START_ALARM_BELL, "alarm.startAlarmBell", Keep(QX_AlarmBellParam{8, 2}), R"({ "channel" : 2 })"},
        {QX_CONTROL_STOP_ALARM_BELL, "alarm.stopAlarmBell", Keep(QX_AlarmBellParam{8, 2}), R"({ "channel" : 2 })"},
        {QX_CONTROL_OPEN_DOOR, "accessControl.openDoor",
         Keep(QX_OpenDoorParam{56, 1, "gate", "U1", QX_OPEN_DOOR_REMOTE, -1}),
         R"({ "DoorIndex" : 1, "Type" : "Remote", "UserID" : "U1" })"},
        {QX_CONTROL_CONFIRM_EVENT, "eventManager.confirmEvent", Keep(QX_ConfirmEventParam{24, 4, nullptr, "Invite"}),
         R"({ "code" : "Invite", "index" : 4, "name" : null })"},
        {QX_CONTROL_CLEAR_LOG, "log.clear", nullptr, "null", kNeedsNone},
        {QX_CONTROL_SET_ARM_MODE, "alarm.setArmMode", Keep(QX_SetArmModeParam{24, "1234", QX_ARM_MODE_ARM}),
         R"({ "mode" : "Arming", "pwd" : ")", QX_ERROR_HANDLE},
        {QX_CONTROL_SET_BYPASS_MODE, "alarm.setBypassMode",
         Keep(QX_SetBypassModeParam{48, "1234", QX_BYPASS_MODE_BYPASS, 1, &channel}), R"({ )", QX_ERROR_HANDLE},
        {QX_CONTROL_INSERT_RECORD, "RecordUpdater.insert",
         Keep(QX_RecordUpdaterParam{24, QX_RECORD_SET_HOLIDAY, new QX_HolidayInfo{240}, 240}), R"({ "record" : { )"},
        {QX_CONTROL_UPDATE_RECORD, "RecordUpdater.update",
         Keep(QX_RecordUpdaterParam{24, QX_RECORD_SET_HOLIDAY, new QX_HolidayInfo{240, 9}, 240}), R"({ "recno" : 9, )"},
        {QX_CONTROL_REMOVE_RECORD, "RecordUpdater.remove",
         Keep(QX_RecordUpdaterParam{24, QX_RECORD_SET_QR_CODE, const_cast<int32_t*>(&recNo), 4}), R"({ "recno" : 7 })"},
        {QX_CONTROL_CLEAR_RECORD_SET, "RecordUpdater.clear", Keep(QX_RecordUpdaterParam{24, QX_RECORD_SET_CARD}),
         "null"},
        {QX_CONTROL_CLOSE_DOOR, "accessControl.closeDoor", Keep(QX_CloseDoorParam{8, 1}), "null"},
        {QX_CONTROL_SET_SUBSYSTEM_ACTIVE, "alarmSubSystem.setActive", Keep(QX_SubSystemActiveParam{12, 1, 1}),
         R"({ "active" : true })", QX_ERROR_PARAMETER, QX_ERROR_ANSWER},
        {QX_CONTROL_SET_ALARM_OUT, "alarm.setAlarmOut", Keep(QX_AlarmOutParam{12, 1, 1}), R"({ )"},
        {QX_CONTROL_REFUSE_TALK, "VideoTalkPeer.refuse", Keep(QX_TalkRefuseParam{8, 1}), "null"},
        {QX_CONTROL_SILENT_ALARM, "alarm.setSilentAlarm", nullptr, "null", kNeedsNone},
        {QX_CONTROL_INSERT_RECORD_EX, "RecordUpdater.insertEx",
         Keep(QX_RecordUpdaterParam{24, QX_RECORD_SET_CARD, new QX_AccessCardInfo{3432}, 3432}), R"({ "record" : { )"},
        {QX_CONTROL_UPDATE_RECORD_EX, "RecordUpdater.updateEx",
         Keep(QX_RecordUpdaterParam{24, QX_RECORD_SET_CARD, new QX_AccessCardInfo{3432, 9}, 3432}), R"({ "recno" : 9)"},
        {QX_CONTROL_CAPTURE_FINGERPRINT, "accessControl.captureFingerprint",
         Keep(QX_CaptureFingerprintParam{40, 1, "R1"}), R"({ "info" : { "ReaderID" : "R1" } })"},
        {QX_CONTROL_SET_ARM_MODE_EX, "alarm.setArmMode",
         Keep(QX_SetArmModeExParam{32, QX_ARM_MODE_ARM, "1234", QX_ARM_PROFILE_AT_HOME}), R"({ "mode" : "Arming")",
         QX_ERROR_HANDLE},
        {QX_CONTROL_REMOVE_WIRELESS_DEVICE, "LowRateWPAN.remove",
         Keep(QX_WirelessDeviceRemoveParam{48, (uint64_t{1} << 32) + 5, "A1"}),
         R"({ "ID" : 5, "IDH" : 1, "SN" : "A1" })", QX_ERROR_HANDLE},
        {QX_CONTROL_MODIFY_WIRELESS_DEVICE, "LowRateWPAN.modify",
         Keep(QX_WirelessDeviceParam{360, {352, 5, QX_WIRELESS_DEVICE_KEYBOARD, "U1"}}),
         R"({ "info" : { "Enable" : false, "ID" : 5, )", QX_ERROR_HANDLE},
        {QX_CONTROL_UPDATE_SPEAK_FILES, "speak.updateFiles", Keep(QX_SpeakFileList{8712, 1, {{272, "a", 1, 1}}}),
         R"({ "info" : [ { "Action" : "Add", "Path" : "a", "SaveFlag" : true } ] })"},
        {QX_CONTROL_ADD_WIRELESS_DEVICE, "LowRateWPAN.add",
         Keep(QX_WirelessDeviceParam{360, {352, 5, QX_WIRELESS_DEVICE_KEYBOARD}}),
         R"({ "info" : { "Channel" : 0, "ID" : 5, )", QX_ERROR_HANDLE},
        {QX_CONTROL_REMOVE_ALL_WIRELESS_DEVICES, "LowRateWPAN.removeAll", Keep(QX_SizeOnlyRecord{4}), "null",
         QX_ERROR_HANDLE},
        {QX_CONTROL_SET_DOOR_WORK_MODE, "accessControl.setDoorWorkMode",
         Keep(QX_DoorWorkModeParam{8, QX_DOOR_WORK_MODE_NORMAL}), R"({ "mode" : "Normal" })"},
        {QX_CONTROL_SYNC_CABIN_LED_TIME, "CabinLed.syncTime", Keep(QX_SizeOnlyRecord{4}), "null"},
        {QX_CONTROL_PLAY_CABIN_LED, "CabinLed.playControl", Keep(QX_CabinLedPlayControlParam{8, 1}),
         R"({ "action" : 0 })"},
        {QX_CONTROL_MODIFY_CABIN_LED_CONTENT, "CabinLed.modifyContent", Keep(QX_CabinLedContentParam{536, 1, 2}),
         R"({ "content" : { "Cmd" : 1, )"},
        {QX_CONTROL_REMOTE_TALK, "VideoTalkPeer.remoteTalkControl",
         Keep(QX_RemoteTalkControlParam{8, QX_REMOTE_TALK_INVITE}), R"({ )", QX_ERROR_PARAMETER, QX_ERROR_ANSWER},
        {QX_CONTROL_DELIVER_FILES, "VideoOutput.deliveryFile", Keep(QX_SizeOnlyRecord{4}), R"({ "Enable" : false, )",
         QX_ERROR_PARAMETER, QX_ERROR_ANSWER},
        {QX_CONTROL_SET_SAFE_LEVEL, "accessControlManager.setSafeLevel", Keep(QX_SafeLevelParam{8, 2}), R"({ )"},
    };
    return cases;
}

}  // namespace

// Gives each order three times: with its record, with a null record, and with a device that
// refuses it.
TEST_F(Control, EveryType)
{
    for (const ControlCase& c : Cases()) device.Answer(c.method);
    // Restoring without a record succeeds through this method instead of the one in the table, so
    // it needs an answer too.
    device.Answer("configManager.deleteFile");
    int expected = 0;
    for (const ControlCase& c : Cases()) {
        SCOPED_TRACE(c.method);
        // The count goes on even if a row is wrong, so a row that is missing or out of place shows
        // up in all rows behind it.
        EXPECT_EQ(c.type, expected++);
        // Two arm mode types share alarm.setArmMode; without clearing, the second of them would
        // count the calls of the first.
        device.ClearCalls();
        QX_ControlDeviceResult result{sizeof(result)};
        EXPECT_EQ(Do(c.type, c.param, &result), QX_OK);
        // Stops the test here if it fails, because the next line looks at the last call of this
        // method.
        ASSERT_EQ(device.CallCount(c.method), 1);
        // Compares just the beginning, so a row can leave out the rest of a long or changing text,
        // such as the password behind "pwd".
        EXPECT_TRUE(Sent(c.method).starts_with(c.sent)) << Sent(c.method);

        EXPECT_EQ(Do(c.type, nullptr, &result), c.missing);
        device.Refuse(c.method);
        EXPECT_EQ(Do(c.type, c.param, &result), c.refused);
        // Takes the refusal back. The later row that uses the same method, as with
        // alarm.setArmMode, would otherwise fail at its first order.
        device.Answer(c.method);
    }
    // With the check in the loop this shows that the types from 0 to QX_CONTROL_SET_SAFE_LEVEL
    // have one row each.
    EXPECT_EQ(expected, QX_CONTROL_SET_SAFE_LEVEL + 1);

    // A record that is too short for names must not be taken for one without: that would delete all configurations.
    device.ClearCalls();
    // The size of 8 ends exactly where the pointer to the names begins, so the names count as
    // absent although the memory holds them.
    const QX_RestoreConfigParam cut{8, "Network"};
    EXPECT_EQ(Do(QX_CONTROL_RESTORE_CONFIG, &cut), QX_ERROR_FAILED);
    EXPECT_EQ(device.CallCount("configManager.deleteFile"), 0);
}

// Wrong input must be refused before anything goes to the device; after that, the device is one
// that knows none of the methods.
TEST_F(Control, UnknownTypesAndRecords)
{
    QX_ControlDeviceParam in{sizeof(in)};
    // The 37 rows of the table take the types 0 to 36, so 37 is the first number behind them.
    for (const int type : {37, -1, 1000}) {
        in.emType = type;
        EXPECT_EQ(ErrorOf(QX_ControlDevice(session, &in, nullptr, 0)), QX_ERROR_TYPE);
    }
    in = {8, QX_CONTROL_START_PLAY_AUDIO, &in};  // too short for its record
    // The size of 8 set above covers dwSize and the type, but not the pointer to the record, which
    // therefore counts as missing.
    QX_ControlDeviceResult result{sizeof(result)};
    EXPECT_EQ(ErrorOf(QX_ControlDevice(session, &in, &result, 0)), QX_ERROR_PARAMETER);
    // The type fills the bytes 4 to 7, so even a size of 7 cuts off its last byte. Read as 0 it
    // would be QX_CONTROL_REBOOT.
    for (const uint32_t size : {0, 4, 7}) {  // without a type, which must not become a reboot
        in.dwSize = size;
        EXPECT_EQ(ErrorOf(QX_ControlDevice(session, &in, &result, 0)), QX_ERROR_PARAMETER);
    }
    EXPECT_EQ(ErrorOf(QX_ControlDevice(session, nullptr, &result, 0)), QX_ERROR_PARAMETER);
    // This type needs no record, but it does need a result to write to, and Do passes none here.
    EXPECT_EQ(Do(QX_CONTROL_STOP_PLAY_AUDIO, nullptr), QX_ERROR_PARAMETER);
    EXPECT_EQ(device.Calls().size(), 0u);

    // A record without a size must not be taken for none: that would delete all configurations.
    const QX_RestoreConfigParam restore{0, "Network"};
    // A size of 0 is a wrong parameter, unlike the size of 8 in EveryType, which is valid but too
    // short and gives QX_ERROR_FAILED.
    EXPECT_EQ(Do(QX_CONTROL_RESTORE_CONFIG, &restore), QX_ERROR_PARAMETER);
    EXPECT_EQ(device.Calls().size(), 0u);

    // The device does not have them.
    for (const ControlCase& c : Cases()) {
        // No method has been given an answer in this test. Some types report that as not
        // supported, others with the same code as a refusal.
        const int error = Do(c.type, c.param, &result);
        EXPECT_TRUE(error == QX_ERROR_NOT_SUPPORTED || error == c.refused) << c.method;
    }
    // The reboot first asks for an instance of magicBox. If that is refused, the error names the
    // instance and not the order.
    device.AnswerOnce("magicBox.factory.instance", DeviceReply::Error(1));
    EXPECT_EQ(Do(QX_CONTROL_REBOOT, nullptr), QX_ERROR_INSTANCE);
}

// What a record doesn't hold would count as 0: door 0 opens, the panel is disarmed, record 0 gets lost.
TEST_F(Control, RecordsMustHoldWhatTheyCommand)
{
    // Each size ends just before a field the order depends on. In QX_SetArmModeParam the size is
    // at 0, the password pointer at 8 and the mode at 16, so 16 bytes hold a password but no mode.
    // Four bytes hold nothing but the size.
    const std::map<int, uint32_t> sizes = {{QX_CONTROL_OPEN_DOOR, 4},
                                           {QX_CONTROL_CLOSE_DOOR, 4},
                                           {QX_CONTROL_SET_SAFE_LEVEL, 4},
                                           {QX_CONTROL_START_ALARM_BELL, 4},
                                           {QX_CONTROL_STOP_ALARM_BELL, 4},
                                           {QX_CONTROL_SET_ARM_MODE, 16},
                                           {QX_CONTROL_SET_SUBSYSTEM_ACTIVE, 8},
                                           {QX_CONTROL_SET_ALARM_OUT, 8},
                                           {QX_CONTROL_ADD_WIRELESS_DEVICE, 8},
                                           {QX_CONTROL_MODIFY_WIRELESS_DEVICE, 8},
                                           {QX_CONTROL_REMOVE_WIRELESS_DEVICE, 8}};
    for (const ControlCase& c : Cases()) device.Answer(c.method);
    for (const ControlCase& c : Cases()) {
        const auto size = sizes.find(c.type);
        // Types without an entry in the map are not tested here.
        if (size == sizes.end()) continue;
        // The buffer is exactly as long as the record claims, so reading a field behind the end
        // would leave the allocation.
        const std::unique_ptr<char[]> cut(new char[size->second]);
        memcpy(cut.get(), c.param, size->second);
        // The copied bytes still begin with the full size from the table; the record must state
        // its shortened one.
        memcpy(cut.get(), &size->second, sizeof(size->second));
        EXPECT_EQ(Do(c.type, cut.get()), QX_ERROR_PARAMETER) << c.method;
        EXPECT_EQ(device.CallCount(c.method), 0) << c.method;
    }
    // Here the outer record is complete, but the card inside it has only its size, so neither its
    // number nor its content is known. QX_CONTROL_INSERT_RECORD would prove nothing here: without
    // a result it fails with the same error anyway.
    for (const int type : {QX_CONTROL_INSERT_RECORD_EX, QX_CONTROL_UPDATE_RECORD, QX_CONTROL_UPDATE_RECORD_EX}) {
        uint32_t empty = sizeof(empty);
        const QX_RecordUpdaterParam param{sizeof(param), QX_RECORD_SET_CARD, &empty, sizeof(empty)};
        EXPECT_EQ(Do(type, &param), QX_ERROR_PARAMETER) << type;
    }
    // The refusal comes before an instance is even asked for.
    EXPECT_EQ(device.CallCount("RecordUpdater.factory.instance"), 0);
}

// The counterpart of the test above: for these types a record that holds only its size is
// accepted, and what it lacks is left out of the call.
TEST_F(Control, OlderRecordsThatDoNoHarmAreSent)
{
    const int harmless[] = {QX_CONTROL_CAPTURE_FINGERPRINT, QX_CONTROL_START_PLAY_AUDIO, QX_CONTROL_SET_DOOR_WORK_MODE,
                            QX_CONTROL_PLAY_CABIN_LED, QX_CONTROL_MODIFY_CABIN_LED_CONTENT};
    for (const ControlCase& c : Cases()) device.Answer(c.method);
    const auto empty = CutShort(QX_SizeOnlyRecord{sizeof(QX_SizeOnlyRecord)});
    QX_ControlDeviceResult result{sizeof(result)};
    for (const int type : harmless) EXPECT_EQ(Do(type, empty.get(), &result), QX_OK) << type;
    // The parameters are missing from the request altogether, not sent as an empty mode.
    EXPECT_FALSE(device.LastCall("accessControl.setDoorWorkMode").root.isMember("params"));
    EXPECT_TRUE(device.LastCall("CabinLed.playControl").params.isNull());
    // Setting a bypass does change the panel, so the same short record is refused for it.
    EXPECT_EQ(Do(QX_CONTROL_SET_BYPASS_MODE, empty.get()), QX_ERROR_FAILED);
    EXPECT_EQ(device.CallCount("alarm.setBypassMode"), 0);
}

// The reason the device gives in "Status" must reach the caller in szText, cut to its room and
// never left over from an earlier call.
TEST_F(Control, AudioTellsWhyItDoesNotPlay)
{
    DeviceReply refusal = DeviceReply::Error(1);
    refusal.params["Status"] = string(100, 's');
    device.Answer("speak.startPlay", refusal);
    // Applies to the first request only; the later orders get an instance as usual.
    device.AnswerOnce("speak.factory.instance", DeviceReply::Error(1));
    const QX_PlayAudioParam param{sizeof(param), "a.wav"};
    QX_ControlDeviceResult result{sizeof(result), "old", 5};
    EXPECT_EQ(Do(QX_CONTROL_START_PLAY_AUDIO, &param, &result), QX_ERROR_FAILED);
    // The field has room for 64 characters with the closing zero, so 63 of the 100 arrive and
    // "old" is gone.
    EXPECT_EQ(string(result.szText), string(63, 's'));
    EXPECT_EQ(device.LastCall("speak.startPlay").object, 0u);  // without an instance it is asked all the same
    // The text begins at byte 4 and needs 64 bytes, so it ends at 68. A result of 64 bytes does
    // not hold all of it, and it is left as it was.
    QX_ControlDeviceResult older{64, "old"};
    EXPECT_EQ(Do(QX_CONTROL_START_PLAY_AUDIO, &param, &older), QX_ERROR_FAILED);
    EXPECT_STREQ(older.szText, "old");
    device.Answer("speak.startPlay", DeviceReply::Nothing());
    // The device says nothing, so the wait of 200 ms runs out.
    EXPECT_EQ(Do(QX_CONTROL_START_PLAY_AUDIO, &param, &result, 200), QX_ERROR_TIMEOUT);
    // The 63 characters of the earlier refusal must not look like the reason for this failure.
    EXPECT_STREQ(result.szText, "");
}

// The list has a fixed number of slots, while count and sizes come from the caller, so each of
// them has to be limited by the others.
TEST_F(Control, SpeakFilesOfAnySize)
{
    device.Answer("speak.updateFiles");
    const auto files = std::make_unique<QX_SpeakFileList>();
    files->dwSize = sizeof(*files);
    // More than the 32 entries the record has room for.
    files->nFileNum = 40;
    for (auto& file : files->stuFiles) file = {sizeof(file), "/a"};
    EXPECT_EQ(Do(QX_CONTROL_UPDATE_SPEAK_FILES, files.get()), QX_OK);
    // The count is cut to 32, the number of slots: 8 bytes of head and 32 entries of 272 bytes
    // make the 8712 of the full record.
    EXPECT_EQ(device.LastCall("speak.updateFiles").params["info"].size(), 32u);

    // The last entry now has no valid size. With a count of 40, cut to 32, it is still used, so
    // the whole order fails.
    files->stuFiles[31].dwSize = 0;
    EXPECT_EQ(Do(QX_CONTROL_UPDATE_SPEAK_FILES, files.get()), QX_ERROR_RECORD_SIZE);
    // With 31 files the entries 0 to 30 are used, and the bad one at index 31 is not looked at.
    files->nFileNum = 31;
    EXPECT_EQ(Do(QX_CONTROL_UPDATE_SPEAK_FILES, files.get()), QX_OK);

    // Records that end before their entries do; nothing behind them may be read.
    for (const uint32_t size : {8, 12, 280}) {
        const std::unique_ptr<char[]> cut(new char[size]);
        const uint32_t head[] = {size, 32, 272};
        // The head has 12 bytes; for a record of 8 the size of the first entry is left off, as it
        // would be written behind the buffer.
        memcpy(cut.get(), head, std::min<size_t>(size, sizeof(head)));
        EXPECT_EQ(Do(QX_CONTROL_UPDATE_SPEAK_FILES, cut.get()), QX_ERROR_RECORD_SIZE) << size;
    }
    // The two successful orders above; none of the short records was sent.
    EXPECT_EQ(device.CallCount("speak.updateFiles"), 2);
}

// A station that does not list openDoor is still asked to open if its software is old enough; a
// newer build is taken at its word.
TEST_F(Control, OldDoorStationsOpen)
{
    // It does not list the method.
    device.Answer("accessControl.openDoor");
    device.Methods("accessControl", {});
    device.Answer("magicBox.getDeviceType", R"({"type":"ZRQ-1"})");
    // The full record has 56 bytes. With 52 it ends before its last number, the one sent as
    // RemoteCheckCode.
    const QX_OpenDoorParam param{52, 1, "gate", "", QX_OPEN_DOOR_CARD};
    // The two build dates lie on either side of the limit between stations that are asked all the
    // same and those that are not.
    for (const auto& [built, error] :
         {std::pair{"2015-07-31", QX_OK}, std::pair{"2015-08-02", QX_ERROR_NOT_SUPPORTED}}) {
        device.Answer("magicBox.getSoftwareVersion", string(R"({"version":{"BuildDate":")") + built + "\"}}");
        // Each build date gets a login of its own, so the order runs in a session opened after the
        // version was changed.
        session = Login();
        EXPECT_EQ(Do(QX_CONTROL_OPEN_DOOR, &param), error) << built;
    }
    const DeviceCall call = device.LastCall("accessControl.openDoor");
    // The name of the target travels beside the parameters, not among them.
    EXPECT_EQ(call.root["target"].asString(), "gate");
    EXPECT_EQ(call.params["RemoteCheckCode"].type(), Qorlix::Json::intValue);  // the older record has none: 0
    // The instance is given back in its own time, perhaps after the order has returned, so the
    // test waits for it before comparing the objects.
    ASSERT_TRUE(device.WaitForCall("accessControl.destroy"));
    EXPECT_EQ(call.object, device.LastCall("accessControl.destroy").object);
}

// A password in the record switches the order to another method, which must not carry it in plain
// text.
TEST_F(Control, ConfirmsWithAPassword)
{
    device.Answer("eventManager.confirmEventByPassword");
    QX_ConfirmEventParam param{sizeof(param), 4, "1234", "Invite"};
    EXPECT_EQ(Do(QX_CONTROL_CONFIRM_EVENT, &param), QX_OK);
    EXPECT_EQ(Sent("eventManager.confirmEventByPassword").find("1234"), string::npos);
    EXPECT_TRUE(device.LastCall("eventManager.confirmEventByPassword").params["password"].isString());
    // With a password the event code is required.
    param.pszCode = nullptr;
    EXPECT_EQ(Do(QX_CONTROL_CONFIRM_EVENT, &param), QX_ERROR_PARAMETER);
    param.pszPassword = nullptr;
    // Without a password the order goes back to eventManager.confirmEvent, which accepts a missing
    // code but has no answer on this device.
    EXPECT_EQ(Do(QX_CONTROL_CONFIRM_EVENT, &param), QX_ERROR_NOT_SUPPORTED);
}

// What has been reported as failed must not happen later.
TEST_F(Control, ASilentDeviceIsNotCommanded)
{
    const QX_OpenDoorParam door{sizeof(door), 1};
    const QX_PlayAudioParam audio{sizeof(audio), "a.wav"};
    QX_ControlDeviceResult result{sizeof(result)};
    for (const char* method : {"accessControl.openDoor", "speak.startPlay", "speak.stopPlay"}) device.Answer(method);
    // The first tuple spells out its types, because the list takes the type of its elements from
    // there.
    for (const auto& [type, param, service, method] :
         {std::tuple<int, const void*, string, string>{QX_CONTROL_OPEN_DOOR, &door, "accessControl", ".openDoor"},
          {QX_CONTROL_START_PLAY_AUDIO, &audio, "speak", ".startPlay"},
          {QX_CONTROL_STOP_PLAY_AUDIO, nullptr, "speak", ".stopPlay"}}) {
        // The device stays silent when asked for an instance. The order times out and must not be
        // sent afterwards.
        device.Answer(service + ".factory.instance", DeviceReply::Nothing());
        EXPECT_EQ(Do(type, param, &result, 200), QX_ERROR_TIMEOUT);
        // A refused instance is an answer, unlike silence, and the order then goes out without
        // one.
        device.Answer(service + ".factory.instance", DeviceReply::Error(1));  // some work without one
        EXPECT_EQ(Do(type, param, &result), QX_OK);
        // Counts both attempts: one call means that the order which timed out never reached the
        // device.
        EXPECT_EQ(device.CallCount(service + method), 1);
    }
}

// An instance that arrives after its caller gave up has to be given back, unless the device handed
// the same one to somebody who is using it.
TEST_F(Control, ALateAnswerDoesNotEndAnAnnouncement)
{
    device.Answer("speak.startPlay");
    device.Answer("speak.factory.instance", DeviceReply::Result(7));  // the same one for all who ask
    const QX_PlayAudioParam audio{sizeof(audio), "a.wav"};
    QX_ControlDeviceResult result{sizeof(result)};
    // The answer takes 1000 ms and the caller waits 200, so the first order fails while its
    // instance is still on the way.
    device.Next(DeviceFault::Delay(1000), "speak.factory.instance");
    EXPECT_EQ(Do(QX_CONTROL_START_PLAY_AUDIO, &audio, &result, 200), QX_ERROR_TIMEOUT);
    EXPECT_EQ(Do(QX_CONTROL_START_PLAY_AUDIO, &audio, &result), QX_OK);
    // Longer than the delay of 1000 ms, so the late answer has arrived before the calls are
    // counted.
    std::this_thread::sleep_for(std::chrono::milliseconds(1500));
    // Destroying object 7 for the first caller would stop what the second one is playing on it.
    EXPECT_EQ(device.CallCount("speak.destroy"), 0);

    // From here on the late instance has another number than the one that plays.
    device.Answer("speak.factory.instance", DeviceReply::Result(8));
    device.Next(DeviceFault::Delay(400), "speak.factory.instance");
    EXPECT_EQ(Do(QX_CONTROL_START_PLAY_AUDIO, &audio, &result, 200), QX_ERROR_TIMEOUT);
    EXPECT_TRUE(device.WaitForCall("speak.destroy"));  // nobody uses it
    EXPECT_EQ(device.LastCall("speak.destroy").object, 8u);
}

// An order with an empty ID, list or name could be read as meaning everything, so it must stop in
// the library.
TEST_F(Control, OrdersThatNameNothingAreRefused)
{
    const int32_t channels[] = {3};
    const char* const nameless[] = {""};
    const QX_WirelessDeviceRemoveParam accessory{sizeof(accessory)};
    // The pointer is valid, but the count of 0 says that no channel is meant.
    const QX_SetBypassModeParam bypass{sizeof(bypass), "1234", QX_BYPASS_MODE_BYPASS, 0, channels};
    // make_unique sets the list to zero, so it names no files.
    const auto files = std::make_unique<QX_SpeakFileList>();
    files->dwSize = sizeof(*files);
    // All these methods would succeed, so an error can only come from the library itself.
    for (const char* method : {"LowRateWPAN.remove", "alarm.setBypassMode", "speak.updateFiles",
                               "FileManager.removeFiles", "userManager.deleteUser", "userManager.deleteGroup"})
        device.Answer(method);
    EXPECT_EQ(Do(QX_CONTROL_REMOVE_WIRELESS_DEVICE, &accessory), QX_ERROR_PARAMETER);
    EXPECT_EQ(Do(QX_CONTROL_SET_BYPASS_MODE, &bypass), QX_ERROR_PARAMETER);
    EXPECT_EQ(Do(QX_CONTROL_UPDATE_SPEAK_FILES, files.get()), QX_ERROR_PARAMETER);
    QX_SizeOnlyRecord none{sizeof(none)};
    // No files, a negative count, and one file whose name is empty.
    for (const int count : {0, -1, 1}) {
        const QX_RemoveFilesParam param{sizeof(param), nameless, count};
        EXPECT_EQ(ErrorOf(QX_RemoveRemoteFiles(session, &param, &none, 0)), QX_ERROR_PARAMETER);
    }
    for (const int type : {QX_USER_DELETE, QX_USER_DELETE_GROUP}) {
        char name[] = "";
        const QX_OperateUserParam param{sizeof(param), type, name};
        EXPECT_EQ(ErrorOf(QX_OperateUser(session, &param, nullptr)), QX_ERROR_PARAMETER);
    }
    EXPECT_EQ(device.Calls().size(), 0u);
}

// ---- Records ----

TEST_F(Control, ChangesSendWhatWasEmptied)
{
    device.Answer("RecordUpdater.insert");
    device.Answer("RecordUpdater.update");
    // The second and third card differ in what they can say: longCard uses the extended fields,
    // and olderCard is 1744 bytes long and so ends before the floors.
    QX_AccessCardInfo card{sizeof(card), 9}, longCard{sizeof(longCard), 9}, olderCard{1744, 9};
    // With this flag the extended door list counts. It is empty, so "Doors" is sent empty although
    // nDoorNum is 1 on the next line.
    longCard.bDoorsEx = TRUE;
    longCard.nDoorNum = longCard.nTimeSectionNumEx = 1;
    QX_AccessPasswordInfo password{sizeof(password), 9};
    // As they were added: with a door, and without time sections.
    QX_AccessCardInfo cardWithDoor = card;
    QX_AccessPasswordInfo passwordWithDoor = password;
    // Once a record has a door, its missing time sections are no longer sent as an empty list,
    // which is why the expected lists below lack them.
    cardWithDoor.nDoorNum = passwordWithDoor.nDoorNumEx = passwordWithDoor.bDoorsEx = 1;
    QX_HolidayInfo holiday{sizeof(holiday), 9};
    struct Case
    {
        int type;
        void* record;
        // The lists an update must send as empty, in the order in which getMemberNames gives them,
        // since the vectors are compared one by one.
        std::vector<string> emptied;
    };
    for (const Case& c : {Case{QX_RECORD_SET_CARD, &card, {"Doors", "Floors", "TimeSections"}},
                          {QX_RECORD_SET_CARD, &longCard, {"Doors", "Floors"}},
                          {QX_RECORD_SET_CARD, &olderCard, {"Doors", "TimeSections"}},  // it does not know floors
                          {QX_RECORD_SET_CARD, &cardWithDoor, {"Floors"}},
                          {QX_RECORD_SET_PASSWORD, &password, {"Doors", "TimeSections"}},
                          {QX_RECORD_SET_PASSWORD, &passwordWithDoor, {}},
                          {QX_RECORD_SET_HOLIDAY, &holiday, {"Doors"}}}) {
        const QX_RecordUpdaterParam param{sizeof(param), c.type, c.record};
        QX_ControlDeviceResult result{sizeof(result)};
        EXPECT_EQ(Do(QX_CONTROL_UPDATE_RECORD, &param), QX_OK);
        EXPECT_EQ(Do(QX_CONTROL_INSERT_RECORD, &param, &result), QX_OK);
        // Collects the names of all empty arrays in the record that the last call of this method
        // carried.
        const auto empty = [&](const char* method) {
            const Qorlix::Json::Value record = device.LastCall(method).params["record"];
            std::vector<string> names;
            for (const string& name : record.getMemberNames())
                if (record[name].isArray() && record[name].size() == 0) names.push_back(name);
            return names;
        };
        // An update has to name an emptied list, or the device would keep the old entries.
        EXPECT_EQ(empty("RecordUpdater.update"), c.emptied) << c.type;
        // A new record has nothing to clear, so an insert leaves empty lists out.
        EXPECT_EQ(empty("RecordUpdater.insert"), std::vector<string>()) << c.type;
    }
}

// Fingerprints go as binary data behind the JSON, and their length is the product of two numbers
// from the caller.
TEST_F(Control, CardsTravelWithTheirFingerprints)
{
    device.SetEncryption({"AES"});
    device.Answer("RecordUpdater.insertEx", R"({"recno":12})");
    uint8_t data[6] = {1, 2, 3, 4, 5, 6};
    QX_AccessCardInfo card{sizeof(card)};
    // Two prints of 3 bytes each, so all 6 bytes are sent.
    card.stuFingerprint = {sizeof(card.stuFingerprint), 3, 2, data};
    const QX_RecordUpdaterParam param{sizeof(param), QX_RECORD_SET_CARD, &card, sizeof(card)};
    QX_ControlDeviceResult result{sizeof(result)};
    EXPECT_EQ(Do(QX_CONTROL_INSERT_RECORD_EX, &param, &result), QX_OK);
    EXPECT_EQ(result.nRecNo, 12);
    EXPECT_TRUE(device.LastCall("RecordUpdater.insertEx").sealed);
    EXPECT_EQ(device.LastCall("RecordUpdater.insertEx").binary, string(data, data + 6));
    EXPECT_EQ(Do(QX_CONTROL_INSERT_RECORD_EX, &param), QX_OK);  // nobody asks for the number

    // The flag makes the extended field count instead of the first one: two prints of 2 bytes from
    // the third byte on, which gives 3, 4, 5, 6.
    card.bFingerprintEx = 1;
    card.stuFingerprintEx = {2, 2, data + 2};
    EXPECT_EQ(Do(QX_CONTROL_INSERT_RECORD_EX, &param, &result), QX_OK);
    EXPECT_EQ(device.LastCall("RecordUpdater.insertEx").binary, string(data + 2, data + 6));
    // The product is 2 to the power of 40, which is 0 in 32 bits; it has to be refused, not taken
    // for an empty packet.
    card.stuFingerprintEx = {1 << 20, 1 << 20, data};
    EXPECT_EQ(Do(QX_CONTROL_INSERT_RECORD_EX, &param, &result), QX_ERROR_PARAMETER);
    // The true product is -4,294,901,760. Taken in 32 bits it would send 65,536 bytes from an
    // array of 6; as a negative length it means that there are no prints.
    card.stuFingerprintEx = {-65536, 65535, data};  // 65,536 in 32 bits
    EXPECT_EQ(Do(QX_CONTROL_INSERT_RECORD_EX, &param, &result), QX_OK);
    EXPECT_EQ(device.LastCall("RecordUpdater.insertEx").binary, "");
    // Four of the five orders succeeded, and each gives its instance back.
    EXPECT_TRUE(device.WaitForCall("RecordUpdater.destroy", 4));
}

// An application that fills a time, but forgets its dwSize, must not give access for ever.
TEST_F(Control, ValidityCountsWithoutASize)
{
    for (const char* method : {"RecordUpdater.insert", "RecordUpdater.insertEx", "AccessCardManager.insertCards"})
        device.Answer(method);
    // Both times have a dwSize of 0, but their other fields are filled.
    const QX_TimeInfo start{0, 2024, 1, 2, 3, 4, 5}, end{0, 2025, 6, 7, 8, 9, 10};
    uint8_t print[] = {'f'};
    QX_AccessCardInfo card{sizeof(card)};
    QX_AccessPasswordInfo password{sizeof(password)};
    QX_HolidayInfo holiday{.dwSize = sizeof(holiday), .stuDateStart = start, .stuDateEnd = end};
    card.stuValidDateStart = password.stuValidDateStart = start;
    card.stuValidDateEnd = password.stuValidDateEnd = end;
    // The fingerprint lacks its size as well, and its one byte must still be sent.
    card.stuFingerprint = {0, 1, 1, print};
    // Checks both ends of a period; the key is the part of the name before "Start" and "End". The
    // date 2024, 1, 2 and the time 3, 4, 5 become "20240102 030405".
    const auto expect = [](const Qorlix::Json::Value& sent, const string& key) {
        EXPECT_EQ(sent[key + "Start"].asString(), "20240102 030405");
        EXPECT_EQ(sent[key + "End"].asString(), "20250607 080910");
    };
    // Inserts one record and returns the call the device got, picking the method that belongs to
    // the type.
    const auto insert = [&](int type, int recordSet, void* record) {
        const QX_RecordUpdaterParam param{sizeof(param), recordSet, record};
        QX_ControlDeviceResult result{sizeof(result)};
        EXPECT_EQ(Do(type, &param, &result), QX_OK);
        return device.LastCall(type == QX_CONTROL_INSERT_RECORD ? "RecordUpdater.insert" : "RecordUpdater.insertEx");
    };
    expect(insert(QX_CONTROL_INSERT_RECORD, QX_RECORD_SET_CARD, &card).params["record"], "ValidDate");
    expect(insert(QX_CONTROL_INSERT_RECORD, QX_RECORD_SET_PASSWORD, &password).params["record"], "ValidDate");
    expect(insert(QX_CONTROL_INSERT_RECORD, QX_RECORD_SET_HOLIDAY, &holiday).params["record"], "Date");
    EXPECT_EQ(insert(QX_CONTROL_INSERT_RECORD_EX, QX_RECORD_SET_CARD, &card).binary, "f");
    int32_t number;
    EXPECT_TRUE(QX_InsertAccessControlCards(session, 1, &card, &number, 0));
    // This function sends a list of cards, so the record is its first element.
    expect(device.LastCall("AccessCardManager.insertCards").params["record"][0u], "ValidDate");
}

// A missing record, an unknown record set and a missing result are the caller's mistakes and stop
// before the first call.
TEST_F(Control, RecordsThatAreMissing)
{
    for (const char* method : {"insert", "update", "insertEx", "updateEx"})
        device.Answer(string("RecordUpdater.") + method);
    QX_HolidayInfo holiday{sizeof(holiday)};
    QX_ControlDeviceResult result{sizeof(result)}, none{};
    // Passes the length of a holiday in all cases, so that the record set, the record or the
    // result is what is wrong.
    const auto error = [&](int type, int recordSet, void* record, QX_ControlDeviceResult* out) {
        const QX_RecordUpdaterParam param{sizeof(param), recordSet, record, sizeof(holiday)};
        return Do(type, &param, out);
    };
    for (const int type : {QX_CONTROL_INSERT_RECORD, QX_CONTROL_UPDATE_RECORD, QX_CONTROL_INSERT_RECORD_EX,
                           QX_CONTROL_UPDATE_RECORD_EX}) {
        EXPECT_EQ(error(type, QX_RECORD_SET_HOLIDAY, nullptr, &result), QX_ERROR_PARAMETER);
        EXPECT_EQ(error(type, 0, &holiday, &result), QX_ERROR_PARAMETER);
        // 12 is not known as a record set, while 11 is known below but cannot be written, which
        // gives another error.
        EXPECT_EQ(error(type, 12, &holiday, &result), QX_ERROR_PARAMETER);
    }
    EXPECT_EQ(error(QX_CONTROL_INSERT_RECORD, QX_RECORD_SET_HOLIDAY, &holiday, nullptr), QX_ERROR_PARAMETER);
    // A result with a dwSize of 0 counts as none, as an insert needs somewhere to put the new
    // number.
    EXPECT_EQ(error(QX_CONTROL_INSERT_RECORD, QX_RECORD_SET_HOLIDAY, &holiday, &none), QX_ERROR_PARAMETER);
    EXPECT_EQ(device.Calls().size(), 0u);
    // Of these the library can write none.
    EXPECT_EQ(error(QX_CONTROL_INSERT_RECORD, QX_RECORD_SET_TALK_CONTACT, &holiday, &result), QX_ERROR_FAILED);
    EXPECT_EQ(error(QX_CONTROL_UPDATE_RECORD, 11, &holiday, &result), QX_ERROR_FAILED);
    EXPECT_EQ(device.CallCount("RecordUpdater.insert") + device.CallCount("RecordUpdater.update"), 0);
}

// The caller puts the number of the record into it, and the query fills the same record with the
// answer.
TEST_F(Control, ReadsARecord)
{
    // The updater record is both question and answer here: it is passed as the output buffer, so
    // the query may change its fields.
    const auto query = [&](int type, QX_RecordUpdaterParam& param) {
        const QX_StateQueryParam in{sizeof(in), type};
        QX_StateQueryInfo out{sizeof(out), &param, sizeof(param)};
        return ErrorOf(QX_QueryState(session, &in, &out, 0));
    };
    device.Answer("RecordUpdater.get", R"({"record":{"RecNo":5,"CardNo":"8A3F","HolidayNo":"H1","UserID":"U1"}})");
    QX_AccessCardInfo card{sizeof(card), 5};
    // The length of 10 is wrong on purpose and does not matter for this query; it comes back as
    // the real size.
    QX_RecordUpdaterParam param{sizeof(param), QX_RECORD_SET_CARD, &card, 10};
    EXPECT_EQ(query(QX_STATE_RECORD, param), QX_OK);
    EXPECT_EQ(device.LastCall("RecordUpdater.get").params["recno"].asInt(), 5);
    EXPECT_EQ(device.LastCall("RecordUpdater.factory.instance").params["name"].asString(), "AccessControlCard");
    EXPECT_STREQ(card.szCardNo, "8A3F");
    EXPECT_EQ(param.pRecord, &card);
    EXPECT_EQ(param.nRecordLen, int(sizeof(card)));
    // An older record, with nothing behind it.
    const std::unique_ptr<char[]> older(new char[72]());
    // The record claims 72 bytes and has exactly as many, so writing the full card would run over
    // the end.
    const uint32_t head[] = {72, 5};
    memcpy(older.get(), head, sizeof(head));
    param.pRecord = older.get();
    EXPECT_EQ(query(QX_STATE_RECORD, param), QX_OK);
    EXPECT_STREQ(older.get() + offsetof(QX_AccessCardInfo, szCardNo), "8A3F");

    QX_HolidayInfo holiday{sizeof(holiday), 5};
    param = {sizeof(param), QX_RECORD_SET_HOLIDAY, &holiday};
    EXPECT_EQ(query(QX_STATE_RECORD, param), QX_OK);
    EXPECT_STREQ(holiday.szHolidayNo, "H1");
    device.Refuse("RecordUpdater.get");
    EXPECT_EQ(query(QX_STATE_RECORD, param), QX_ERROR_FAILED);
    // A refused query leaves the earlier answer in the record.
    EXPECT_STREQ(holiday.szHolidayNo, "H1");
    param.pRecord = nullptr;
    EXPECT_EQ(query(QX_STATE_RECORD, param), QX_ERROR_PARAMETER);
    // Four queries got as far as the device, the refused one among them, and each gives its
    // instance back.
    EXPECT_TRUE(device.WaitForCall("RecordUpdater.destroy", 4));
}

TEST_F(Control, ReadsACardWithItsFingerprints)
{
    device.Answer("RecordUpdater.getEx",
                  {R"({"record":{"CardNo":"8A3F","FingerprintPacket":{"Length":3,"Count":2}}})", "abcdef"});
    QX_AccessCardInfo card{sizeof(card), 5};
    // Seven dashes and the closing zero, so a byte written too far shows up.
    char data[8] = "-------";
    card.bFingerprintEx = 1;
    // Room for exactly the 3 * 2 = 6 bytes the device sends.
    card.stuFingerprintEx = {0, 0, reinterpret_cast<uint8_t*>(data), 6};
    QX_RecordUpdaterParam param{sizeof(param), QX_RECORD_SET_CARD, &card, sizeof(card)};
    const QX_StateQueryParam in{sizeof(in), QX_STATE_CARD_WITH_FINGERPRINT};
    QX_StateQueryInfo out{sizeof(out), &param, sizeof(param)};
    EXPECT_EQ(ErrorOf(QX_QueryState(session, &in, &out, 0)), QX_OK);
    // The seventh character is still a dash: nothing was written behind the 6 bytes.
    EXPECT_STREQ(data, "abcdef-");
    EXPECT_EQ(card.stuFingerprintEx.nRealLen, 6);
    card.stuFingerprintEx.nBufferLen = 5;
    EXPECT_EQ(ErrorOf(QX_QueryState(session, &in, &out, 0)), QX_ERROR_BUFFER_TOO_SMALL);
    // Unlike the plain query, which works with a length of 0, this one needs the length of the
    // record.
    param.nRecordLen = 0;
    EXPECT_EQ(ErrorOf(QX_QueryState(session, &in, &out, 0)), QX_ERROR_PARAMETER);
}

// One card record is used for two queries. What the second answer leaves out must be empty
// afterwards and not still show the first card.
TEST_F(Control, NothingOfOneCardReachesTheNext)
{
    device.Answer("RecordUpdater.getEx", R"({"record":{"CardNo":"B"}})");
    // Answers the first query only; the second gets the short record "B" set above.
    device.AnswerOnce("RecordUpdater.getEx",
                      {R"({"record":{"CardNo":"A","Doors":[1,2],"ValidDateEnd":"20300102 030405",)"
                       R"("FingerprintPacket":{"Length":3,"Count":2}}})",
                       "abcdef"});
    uint8_t data[8];
    QX_AccessCardInfo card{sizeof(card), 5};
    card.bFingerprintEx = 1;
    card.stuFingerprintEx = {0, 0, data, sizeof(data)};
    // The card lives outside the loop, so the second round starts with everything the first one
    // wrote.
    for (const bool first : {true, false}) {
        QX_RecordUpdaterParam param{sizeof(param), QX_RECORD_SET_CARD, &card, sizeof(card)};
        const QX_StateQueryParam in{sizeof(in), QX_STATE_CARD_WITH_FINGERPRINT};
        QX_StateQueryInfo out{sizeof(out), &param, sizeof(param)};
        EXPECT_EQ(ErrorOf(QX_QueryState(session, &in, &out, 0)), QX_OK);
        EXPECT_STREQ(card.szCardNo, first ? "A" : "B");
        EXPECT_EQ(card.nDoorNum, first ? 2 : 0);
        EXPECT_EQ(card.stuValidDateEnd.nYear, first ? 2030 : 0);
        EXPECT_EQ(card.stuFingerprintEx.nRealLen, first ? 6 : 0);
        EXPECT_EQ(card.stuFingerprintEx.nCount, first ? 2 : 0);
        // The question itself stays.
        EXPECT_EQ(card.nRecNo, 5);
        EXPECT_EQ(card.bFingerprintEx, 1);
        EXPECT_EQ(card.stuFingerprintEx.pFingerprintData, data);
        EXPECT_EQ(card.stuFingerprintEx.nBufferLen, int(sizeof(data)));
    }
}

// ---- Power ----

TEST_F(Control, PowerStates)
{
    // Runs one query and also checks the returned length: the size of the buffer on success, 0 on
    // failure. The redundant power query reports 0 even when it succeeds.
    const auto query = [&](int type, void* buffer, int size) {
        const QX_StateQueryParam in{sizeof(in), type};
        QX_StateQueryInfo out{sizeof(out), buffer, size};
        const int error = ErrorOf(QX_QueryState(session, &in, &out, 0));
        const bool tells = error == QX_OK && type != QX_STATE_REDUNDANT_POWER;
        EXPECT_EQ(out.nReturnedLength, tells ? size : 0);
        return error;
    };
    string powers = R"({"Switch":"On","CurrentState":"Normal"})";
    // Makes 20 power supplies in all, more than the record has room for.
    for (int i = 1; i < 20; ++i) powers += R"(,{"Switch":"On"})";
    device.Answer("faceBoard.getPowerState",
                  R"({"state":{"Power":[)" + powers + R"(],"Battery":[{"Percent":50},{"Percent":60}]}})");
    QX_PowerStateInfo state{sizeof(state)};
    state.stuPowers[0].dwSize = sizeof(state.stuPowers[0]);
    // Each entry needs its own size before the query.
    for (auto& power : state.stuPowers) power.dwSize = sizeof(power);
    for (auto& battery : state.stuBatteries) battery.dwSize = sizeof(battery);
    EXPECT_EQ(query(QX_STATE_POWER, &state, sizeof(state)), QX_OK);
    // The record has 16 slots; the other 4 of the 20 are dropped.
    EXPECT_EQ(state.nPowerNum, 16);
    EXPECT_EQ(state.stuPowers[0].emCurrentState, QX_POWER_CURRENT_NORMAL);
    EXPECT_TRUE(state.stuPowers[15].bSwitchOn);
    EXPECT_EQ(state.nBatteryNum, 2);
    EXPECT_EQ(state.stuBatteries[1].nPercent, 60);

    // Room for one power supply; the rest is not the record's.
    uint32_t older[8] = {20, 0, 12, 0, 0, 99, 99, 99};
    // The 20 bytes are the size, the count and one entry of 12 bytes. older[3] is the switch of
    // that entry, and the 99s from older[5] on lie outside the record.
    EXPECT_EQ(query(QX_STATE_POWER, older, 20), QX_OK);
    EXPECT_EQ(older[1], 1u);
    EXPECT_EQ(older[3], 1u);
    EXPECT_EQ(older[5], 99u);
    device.Refuse("faceBoard.getPowerState");
    EXPECT_EQ(query(QX_STATE_POWER, &state, sizeof(state)), QX_ERROR_FAILED);

    QX_RedundantPowerState redundant{sizeof(redundant)};
    device.Answer("redundantPower.getState", R"({"state":[1,0]})");
    EXPECT_EQ(query(QX_STATE_REDUNDANT_POWER, &redundant, sizeof(redundant)), QX_OK);
    EXPECT_EQ(redundant.nPowerNum, 2);
    device.Answer("redundantPower.getState", "{}");
    // An answer without "state" cannot be understood, which is a different error from a refusal.
    EXPECT_EQ(query(QX_STATE_REDUNDANT_POWER, &redundant, sizeof(redundant)), QX_ERROR_PARSE);
    device.Refuse("redundantPower.getState");
    // A refusal is reported with another code here than by the power query above.
    EXPECT_EQ(query(QX_STATE_REDUNDANT_POWER, &redundant, sizeof(redundant)), QX_ERROR_ANSWER);

    int32_t connected = -1;
    // The state needs 4 bytes, and a buffer of 3 is refused.
    EXPECT_EQ(query(QX_STATE_CONNECTED, &connected, 3), QX_ERROR_HANDLE);
    EXPECT_EQ(query(QX_STATE_CONNECTED, &connected, 4), QX_OK);
    EXPECT_EQ(connected, 1);
}
