// Records of every size, each in memory of just that size. Nothing behind it is touched, and a member that the size
// cuts in two counts for nothing: the call does what it did without it.
#include <atomic>
#include <span>
#include <thread>

#include "Utils/Members.h"
#include "tests/api/LoggedIn.h"
#include "tests/device/StandInMedia.h"

using std::string;

namespace {

// Whether a member, an element of one, or a member of that ends in (from, to].
bool SomethingEnds(const Qorlix::Utils::RecordLayout& layout, int64_t from, int64_t to)
{
    // Each array element is tried on its own, piece by piece, and a nested record is searched with
    // the bounds moved into its own coordinates. For an element that begins at 8 and holds an
    // inner member ending at 4, the range (11, 12] becomes (3, 4] and matches. The bounds can turn
    // negative on the way, so they are signed.
    for (const auto& member : std::span(layout.members, layout.count)) {
        for (int64_t begin = member.offset; begin < member.offset + member.size; begin += member.piece) {
            const int64_t end = begin + member.piece;
            if (end > from && end <= to) return true;
            if (member.inner && SomethingEnds(*member.inner, from - begin, to - begin)) return true;
        }
    }
    return false;
}

// Control, State and User each return a callable that puts the record given to it into a complete
// outer record. Walk can therefore vary the inner record alone, and an error can only come from
// that one.
class Sizes : public LoggedInTest
{
protected:
    // `call` returns its error.
    template <class Record, class Call>
    void Walk(const Record& whole, Call call)
    {
        // Walk makes the same call with every tried size and compares error and requests with
        // those of the size before. Where no member has become complete in between, both must be
        // equal. With an int at offset 4, the sizes 5, 6 and 7 must act like 4, while 8 may act
        // differently.
        SCOPED_TRACE(typeid(Record).name());
        string before;
        // The size field itself takes the first four bytes, so the comparison starts behind it.
        uint32_t last = 4;
        // Far inside a large record not every byte is tried, but every address is cut.
        for (uint32_t size = 0; size <= sizeof(Record); size += size < 256 ? 1 : 7) {
            // The copy is made afresh for each size because the call may write into the memory it
            // gets, and `whole` has to stay as the test filled it.
            Record record = whole;
            record.dwSize = size;
            // Without this, Sent() would also hold the requests of the sizes before, and no two
            // sizes would compare equal.
            device.ClearCalls();
            const int error = call(CutShort(record).get());
            // Sizes that do not even cover the size field are still passed to the call, but what
            // it answers to them is not compared.
            if (size < 4) continue;
            const string now = std::to_string(unsigned(error)) + Sent();
            // At size 4 there is nothing to compare with yet, so its outcome is only kept. Beyond
            // 256 the range (last, size] spans seven bytes, and one member ending anywhere in it
            // excuses a difference.
            if (size > 4 && !SomethingEnds(Qorlix::Utils::LayoutOf<Record>::kValue, last, size)) {
                EXPECT_EQ(now, before) << "size " << size;
            }
            before = now;
            last = size;
        }
        // The steps of seven may jump over the full size: a record of 300 bytes is tried with 298
        // and then no more. The whole record is therefore passed once at the end, and it must
        // succeed. Tests rely on this being the last call that Walk makes.
        Record record = whole;
        record.dwSize = sizeof(record);
        EXPECT_EQ(call(&record), QX_OK);
    }

    // What the device was asked and told, apart from what is asked once, and what comes in its own time.
    string Sent() const
    {
        string all;
        for (const DeviceCall& call : device.Calls()) {
            // Only the end of the name is compared, so these requests are left out for whatever
            // object they are sent to.
            const auto is = [&](const char* end) { return call.method.ends_with(end); };
            if (is(".listMethod") || is(".getMemberNames") || is(".destroy") || is(".keepAlive")) continue;
            all += '\n' + call.method + call.params.toCompactString() + call.binary;
        }
        return all;
    }

    // String literals arrive here as plain pointers, which lets the braces form one list. At least
    // one method has to be given, since an empty list has no type to loop over.
    template <class... Methods>
    void Answers(Methods... methods)
    {
        for (const char* method : {methods...}) device.Answer(method);
    }

    // The result record is whole and new for each call, so nothing that one size leaves behind
    // reaches the next.
    auto Control(int type)
    {
        return [this, type](auto* param) {
            const QX_ControlDeviceParam in{sizeof(in), type, param};
            QX_ControlDeviceResult result{sizeof(result)};
            return ErrorOf(QX_ControlDevice(session, &in, &result, 0));
        };
    }
    auto State(int type)
    {
        return [this, type](auto* record) {
            const QX_StateQueryParam in{sizeof(in), type};
            // The buffer length has to agree with what the record says of itself: 50 is passed as
            // 50, 2 is raised to 4, and 0 stands for the whole record.
            const uint32_t size = record->dwSize ? std::max<uint32_t>(record->dwSize, 4) : sizeof(*record);
            QX_StateQueryInfo out{sizeof(out), record, int32_t(size)};
            return ErrorOf(QX_QueryState(session, &in, &out, 0));
        };
    }
    auto User(int type)
    {
        return [this, type](auto* data) {
            const QX_OperateUserParam in{sizeof(in), type, data};
            return ErrorOf(QX_OperateUser(session, &in, nullptr));
        };
    }

    // It serves as the output of calls that are given nothing but a size to fill.
    QX_SizeOnlyRecord none{sizeof(none)};
    char buffer[4096] = {};
};

}  // namespace

// Input and output records are walked in turn. While one is cut, its partner stays complete, so a
// change in behaviour belongs to the record under test. Records written with a leading 0 get their
// real size from Walk.
TEST_F(Sizes, Configuration)
{
    device.Answer("configManager.getMemberNames", R"({"names":["Network"]})");
    device.Answer("configManager.getConfig", R"({"table":{}})");
    Answers("configManager.setConfig", "configManager.restore", "configManager.deleteFile", "RecordFinder.getCaps");
    QX_QueryConfigParam query{sizeof(query), "Network", -1};
    QX_QueryConfigResult answer{sizeof(answer), buffer, sizeof(buffer)};
    QX_SetupConfigResult options{sizeof(options)};
    Walk(query, [&](auto* in) { return ErrorOf(QX_QueryConfig(session, in, &answer, 0)); });
    Walk(answer, [&](auto* out) { return ErrorOf(QX_QueryConfig(session, &query, out, 0)); });
    Walk(QX_SetupConfigParam{0, "Network", -1, "{}"},
         [&](auto* in) { return ErrorOf(QX_SetupConfig(session, in, &options, 0)); });
    Walk(QX_SystemInfoQuery{0, "RecordFinder.getCaps", 0, buffer, sizeof(buffer)},
         [&](auto* both) { return ErrorOf(QX_QueryNewSystemInfo(session, both)); });

    const string request = R"({"method":"configManager.restore"})";
    // It points into `request`, which must live until both walks are over.
    const QX_TransmitInParam in{sizeof(in), request.data(), int(request.size()), "", 0};
    QX_TransmitOutParam out{sizeof(out), buffer, sizeof(buffer)};
    Walk(in, [&](auto* some) { return ErrorOf(QX_TransmitInfo(session, some, &out, 0)); });
    Walk(out, [&](auto* some) { return ErrorOf(QX_TransmitInfo(session, &in, some, 0)); });
}

// Without names all configurations are deleted.
TEST_F(Sizes, NamesOfConfigurations)
{
    Answers("configManager.restore", "configManager.deleteFile");
    QX_RestoreConfigParam restore{sizeof(restore), "Network"};
    Walk(restore, Control(QX_CONTROL_RESTORE_CONFIG));
    const auto control = [&](auto* in) { return ErrorOf(QX_ControlDevice(session, in, nullptr, 0)); };
    // Eight bytes hold the size and the type but not the pointer behind them. The call has to
    // refuse that instead of restoring without names.
    QX_ControlDeviceParam whole{8, QX_CONTROL_RESTORE_CONFIG, &restore};
    EXPECT_EQ(control(CutShort(whole).get()), QX_ERROR_PARAMETER);
    Walk(whole, control);
    // The device would have answered this request, so a deletion would not show as an error. Only
    // the count reveals it.
    EXPECT_EQ(device.CallCount("configManager.deleteFile"), 0);
}

TEST_F(Sizes, StatesAndCapabilities)
{
    Answers("LowRateWPAN.getCodeIDList", "RecordUpdater.get", "alarm.getBypassMode", "alarm.getActivateDefenceArea");
    device.Answer("LowRateWPAN.getCaps", R"({"ModuleCaps":{"SmartLocker":[{}]}})");
    device.Answer("alarm.getChannelsState", R"({"states":{}})");
    const QX_WirelessCapsParam locks{sizeof(locks)};
    // The record comes zeroed from make_unique, and its own size has to be set before the walk,
    // because Walk cuts only the outer record that points to it.
    const auto caps = std::make_unique<QX_WirelessCapsInfo>();
    caps->dwSize = sizeof(*caps);
    Walk(QX_DevCapsParam{0, QX_DEV_CAPS_SMART_LOCK, &locks, caps.get()},
         [&](auto* both) { return ErrorOf(QX_GetDevCaps(session, both)); });

    QX_ChannelCountInfo count{sizeof(count)};
    const QX_StateQueryParam type{sizeof(type), QX_STATE_CHANNEL_COUNT};
    Walk(QX_StateQueryInfo{0, &count, sizeof(count)},
         [&](auto* out) { return ErrorOf(QX_QueryState(session, &type, out, 0)); });

    QX_HolidayInfo day{sizeof(day), 3};
    Walk(QX_RecordUpdaterParam{0, QX_RECORD_SET_HOLIDAY, &day, sizeof(day)}, State(QX_STATE_RECORD));
    QX_WirelessDeviceInfo accessory{sizeof(accessory)};
    Walk(QX_WirelessDeviceListParam{0, 0, 1, 0, &accessory}, State(QX_STATE_WIRELESS_CODE_IDS));
    // One small array serves for every list in the records below. All their capacities are 2, so
    // none may be written beyond its end.
    int32_t n[2]{};
    // A count stands before the array that it belongs to. Some sizes therefore include the count
    // and not the pointer, and at these the list has to be left alone.
    Walk(QX_BypassModeInfo{0, 2, n, 2, n, n, n}, State(QX_STATE_BYPASS_MODE));
    Walk(QX_ChannelsStateInfo{0, 0, 2, 0, n, 2, 0, n, 2, 0, n, 2, 0, n, n, 2, 0, n, n}, State(QX_STATE_ALARM_CHANNELS));
    QX_ActivatedDefenceArea areas[2]{};
    Walk(QX_ActivateDefenceAreaInfo{0, 2, 0, areas, 2, 0, areas}, State(QX_STATE_ACTIVATE_DEFENCE_AREAS));
}

// The first element tells the size of all; without one they have the library's.
TEST_F(Sizes, ElementsOfArrays)
{
    // Both replies hold two elements with different channels, so a second element written at the
    // wrong distance shows up in the values.
    device.Answer("alarm.getExAlarmChannels", R"({"in":[{"Channel":7,"Name":"door"},{"Channel":8,"Name":"gate"}]})");
    device.Answer("alarm.getActivateDefenceArea",
                  R"({"defenceAreas":[{"Channel":7,"ActivationTime":86400},{"Channel":8,"ActivationTime":86400}]})");
    // The caller's array is built in raw memory because its elements may be shorter or longer than
    // the declared type. The list around it is always complete; only the stride of the elements
    // changes.
    const auto query = [&]<class List, class Item>(List list, Item* List::* array, int type, uint32_t size,
                                                   auto expect) {
        const size_t step = size ? size : sizeof(Item);
        // The block ends exactly where the second element ends, and it starts zeroed, so that a
        // member which was not filled reads as 0.
        const std::unique_ptr<char[]> memory(new char[2 * step]());
        // Only the first element gets the size. The second keeps a 0 there, and the library must
        // still use the first one's size for it.
        memcpy(memory.get(), &size, sizeof(size));
        list.dwSize = sizeof(list);
        list.*array = reinterpret_cast<Item*>(memory.get());
        EXPECT_EQ(State(type)(&list), QX_OK);
        for (int i = 0; i < 2; ++i) {
            Item item{};
            // With a stride of 38 the second element lies at an address that its type does not
            // allow, so it is copied out before it is read. The shorter of both lengths is taken,
            // and the missing rest stays zero.
            memcpy(static_cast<void*>(&item), memory.get() + i * step, std::min(step, sizeof(item)));
            expect(item, i);
        }
    };
    // The sizes lie on both sides of the limits checked below. With 12 an alarm channel is
    // complete and its name is not; an area of 12 bytes has its channel, but the year would need
    // 16.
    for (const uint32_t size : {0, 4, 12, 20, 38, 40, 140, 200}) {
        SCOPED_TRACE(size);
        const auto has = [&](size_t end) { return size == 0 || size >= end; };
        query(QX_ExAlarmChannelsInfo{0, 2}, &QX_ExAlarmChannelsInfo::pInputs, QX_STATE_EX_ALARM_CHANNELS, size,
              [&](const QX_ExAlarmChannelItem& item, int i) {
                  EXPECT_EQ(item.nChannel, has(12) ? 7 + i : 0);
                  EXPECT_EQ(string(item.szName), !has(140) ? "" : i ? "gate" : "door");
              });
        query(QX_ActivateDefenceAreaInfo{0, 2}, &QX_ActivateDefenceAreaInfo::pLocalAreas,
              QX_STATE_ACTIVATE_DEFENCE_AREAS, size, [&](const QX_ActivatedDefenceArea& area, int i) {
                  EXPECT_EQ(area.nChannel, has(8) ? 7 + i : 0);
                  // The reply gives 86400 seconds, one day after the epoch, so the year is 1970 in
                  // every time zone. At 0 seconds it would be 1969 west of Greenwich.
                  EXPECT_EQ(area.stuActivationTime.nYear, has(16) ? 1970 : 0);
              });
    }
}

// These are mostly commands whose parameters are optional to some degree. A shorter record may
// send a shorter request, but only at a size where another member is complete.
TEST_F(Sizes, Alarms)
{
    Answers("alarm.setArmMode", "alarm.setBypassMode", "accessControl.openDoor", "eventManager.confirmEvent");
    const int32_t channels[] = {3, 4};
    Walk(QX_SetArmModeParam{0, "1234", QX_ARM_MODE_ARM}, Control(QX_CONTROL_SET_ARM_MODE));
    Walk(QX_SetArmModeExParam{0, QX_ARM_MODE_ARM, "1234", QX_ARM_PROFILE_WHOLE}, Control(QX_CONTROL_SET_ARM_MODE_EX));
    Walk(QX_SetBypassModeParam{0, "1234", QX_BYPASS_MODE_BYPASS, 2, channels, 2, channels},
         Control(QX_CONTROL_SET_BYPASS_MODE));
    Walk(QX_OpenDoorParam{0, 1, "gate", "U1", QX_OPEN_DOOR_REMOTE, 5}, Control(QX_CONTROL_OPEN_DOOR));
    Walk(QX_ConfirmEventParam{0, 4, nullptr, "Invite"}, Control(QX_CONTROL_CONFIRM_EVENT));

    device.Answer("LogFunc.getEventLog", R"({"eventInfo":{"Code":"RepeatEnter","Data":{"CardNo":"8A3F"}}})");
    const QX_EventLogParam entry{sizeof(entry), 12};
    Walk(QX_EventLogResult{0, 0, buffer, sizeof(buffer)},
         [&](auto* out) { return ErrorOf(QX_GetEventLog(session, &entry, out, 0)); });
}

TEST_F(Sizes, UsersAndFiles)
{
    Answers("userManager.modifyGroup", "userManager.modifyUser", "userManager.modifyPassword", "userManager.deleteUser",
            "FileManager.removeFiles", "FileManager.getFileNames", "FileManager.uploadFile",
            "FileManager.downloadFile");
    // The records take a pointer to changeable characters here, which a string literal would not
    // give.
    char name[] = "anna";
    const auto group = std::make_unique<QX_UserGroupInfo>();
    const auto user = std::make_unique<QX_UserInfo>();
    // The inner records stop before their authority lists by their own size. The outer walks thus
    // run with a shorter inner record throughout.
    group->dwSize = offsetof(QX_UserGroupInfo, szAuthorityList);
    user->dwSize = offsetof(QX_UserInfo, szAuthorityList);
    Walk(QX_OperateUserParam{0, QX_USER_DELETE, name},
         [&](auto* in) { return ErrorOf(QX_OperateUser(session, in, nullptr)); });
    Walk(QX_ModifyGroupParam{0, name, group.get()}, User(QX_USER_MODIFY_GROUP));
    Walk(QX_ModifyUserParam{0, name, user.get()}, User(QX_USER_MODIFY));
    Walk(QX_ModifyPasswordParam{0, name, "old", "new"}, User(QX_USER_MODIFY_PASSWORD));

    const char* const files[] = {"/a"};
    Walk(QX_RemoveFilesParam{0, files, 1},
         [&](auto* in) { return ErrorOf(QX_RemoveRemoteFiles(session, in, &none, 0)); });
    const QX_FileDirectoryParam directory{sizeof(directory), "/"};
    QX_FileNameInfo found{sizeof(found)};
    Walk(QX_FileNameList{0, &found, 1},
         [&](auto* out) { return ErrorOf(QX_GetFileList(session, &directory, out, 0)); });
    // The call returns a handle and not a flag, so it is first turned into one for ErrorOf. The
    // same is done for the download.
    Walk(QX_UploadFileParam{0, "/a", 4, "file", [](auto...) {}},
         [&](auto* in) { return ErrorOf(QX_StartUpLoadFile(session, in, nullptr, 0) != 0); });
    Walk(QX_DownloadFileParam{0, "/a", [](auto...) {}, 0, [](auto...) {}},
         [&](auto* in) { return ErrorOf(QX_StartDownLoadFile(session, in, nullptr, 0) != 0); });
}

TEST_F(Sizes, Cards)
{
    Answers("AccessCardManager.insertCards", "RecordUpdater.insertEx", "RecordFinder.startFind",
            "LiftControl.callLift");
    device.Answer("RecordFinder.factory.create", DeviceReply::Result(12));
    device.Answer("RecordFinder.doFind", R"({"found":0,"records":[]})");
    uint8_t prints[] = {'f', 'i', 'n', 'g'};
    const auto card = std::make_unique<QX_AccessCardInfo>();
    // Eleven bytes are the ten characters of the number and its terminator.
    memcpy(card->szCardNo, "CARD123456", 11);
    card->bFingerprintEx = TRUE;
    card->stuFingerprintEx = {2, 2, prints, sizeof(prints)};
    int32_t number;
    const auto insert = [&](auto* in) { return ErrorOf(QX_InsertAccessControlCards(session, 1, in, &number, 0)); };
    Walk(*card, insert);
    // Walk has ended with the whole record, so the last request must carry all four bytes of the
    // fingerprints.
    EXPECT_EQ(device.LastCall("AccessCardManager.insertCards").binary, "fing");
    // This size ends in the middle of the eight-byte pointer: the flag that announces fingerprints
    // is there, the data is not.
    card->dwSize = offsetof(QX_AccessCardInfo, stuFingerprintEx.pFingerprintData) + 4;
    EXPECT_EQ(insert(CutShort(*card).get()), QX_ERROR_PARAMETER);  // its fingerprints would be lost

    // The card is used as a complete record again below, so the shortened size must not stay.
    card->dwSize = sizeof(*card);
    Walk(QX_RecordUpdaterParam{0, QX_RECORD_SET_CARD, card.get(), sizeof(*card)}, Control(QX_CONTROL_INSERT_RECORD_EX));

    const QX_FindCardCondition condition{sizeof(condition), "CARD123456", "U1", TRUE};
    // Each search leaves its handle here. The last one comes from a whole record at the end of a
    // walk, so it is valid when the next records are asked for.
    QX_HANDLE find = 0;
    const auto search = [&](const QX_FindRecordParam* in) {
        return ErrorOf((find = QX_FindRecordSet(session, in, &none, 0)) != 0);
    };
    Walk(QX_FindRecordParam{0, QX_RECORD_SET_CARD, &condition}, search);
    // Here the inner condition is cut while the parameter around it is complete, the reverse of
    // the walk before.
    Walk(condition, [&](auto* in) {
        const QX_FindRecordParam param{sizeof(param), QX_RECORD_SET_CARD, in};
        return search(&param);
    });
    const QX_FindNextRecordParam next{sizeof(next), 1};
    Walk(QX_FindNextRecordResult{0, card.get(), 1},
         [&](auto* out) { return ErrorOf(QX_FindNextRecordSet(find, &next, out, 0)); });
    Walk(QX_CallLiftParam{0, "3", "R1", "U1", "CARD123456", 1},
         [&](auto* in) { return ErrorOf(QX_CallLift(session, in, nullptr, 0)); });
}

TEST_F(Sizes, LiveViews)
{
    StandInRtsp& rtsp = device.Rtsp();
    QX_RealPlayUrl url{sizeof(url)};
    rtsp.Url().copy(url.szUrl, sizeof(url.szUrl) - 1);
    // A lambda that captures nothing can become the plain function pointer which the library
    // takes, so what it writes to has to be static.
    static std::atomic<uint64_t> heard, user;
    heard = user = 0;
    const auto onData = [](QX_HANDLE, const char*, int32_t, int32_t, uint64_t word) {
        // The word is stored before the counter rises. Whoever sees the counter changed can then
        // rely on the word.
        user = word;
        return int(++heard > 0);
    };
    rtsp.Stream("a frame");
    QX_RealPlayParam view{0, &url, onData, 7};
    // The pointer to the address ends at 16, the callback at 24 and the user word at 32. Below 16
    // there is no view, from 16 it plays without a callback, and from 24 to 31 the callback gets 0
    // as its word.
    for (view.dwSize = 1; view.dwSize <= 40; ++view.dwSize) {
        SCOPED_TRACE(view.dwSize);
        const uint64_t before = heard;
        const QX_HANDLE play = QX_RealPlay(session, CutShort(view).get(), nullptr);
        ASSERT_EQ(play != 0, view.dwSize >= 16);
        if (!play) continue;
        for (int frames = 0; frames < 2; ++frames)  // the first has been delivered when the second comes
            while (QX_GetStatiscFlux(session, play) == 0) std::this_thread::yield();
        while (view.dwSize >= 24 && heard == before) std::this_thread::yield();
        EXPECT_EQ(QX_StopRealPlay(play), QX_OK);
        EXPECT_EQ(heard != before, view.dwSize >= 24);
        EXPECT_EQ(user, view.dwSize >= 32 ? 7u : 0u);
    }
    rtsp.Stream("");

    const auto stopped = [](QX_HANDLE play) { return play ? QX_StopRealPlay(play) : QX_GetLastError(); };
    view.dwSize = sizeof(view);
    // The address ends at 260, so 259 still counts as none. 0 and 260 are the two sizes that leave
    // no remainder below, and the two that play.
    for (const uint32_t size : {4, 5, 100, 259, 260, 0}) {
        QX_RealPlayUrl some = url;
        some.dwSize = size;
        // The shortened copy needs a name because view.pUrl points to it until the call has
        // returned.
        const auto cut = CutShort(some);
        view.pUrl = cut.get();
        EXPECT_EQ(stopped(QX_RealPlay(session, &view, nullptr)), size % 260 ? QX_ERROR_FAILED : QX_OK) << size;
    }
    const QX_RealPlayUrlQuery channel{0, 0, 2, 1};
    for (const uint32_t size : {0, 4, 12, 14, 16}) {
        QX_RealPlayUrlQuery query = channel;
        query.dwSize = size;
        EXPECT_TRUE(QX_QueryRealPlayURL(session, CutShort(query).get(), &url));
        // Channel 2 appears as 3 because the address counts from 1. It ends at byte 12 and the
        // subtype at 16, so 14 keeps the channel and drops the subtype to 0.
        const string end = size == 0 || size == 16 ? "channel=3&subtype=1"
                           : size < 12             ? "channel=1&subtype=0"
                                                   : "channel=3&subtype=0";
        EXPECT_TRUE(string(url.szUrl).ends_with(end)) << url.szUrl;
        // Now the output is too short for an address. The call still succeeds and has to keep
        // within the few bytes it was given.
        QX_RealPlayUrl shorter{size};
        EXPECT_TRUE(QX_QueryRealPlayURL(session, &channel, CutShort(shorter).get()));
    }
}

TEST_F(Sizes, LiveViewsInTheBackgroundAndTheirFiles)
{
    StandInRtsp& rtsp = device.Rtsp();
    QX_RealPlayUrl url{sizeof(url)};
    rtsp.Url().copy(url.szUrl, sizeof(url.szUrl) - 1);
    QX_AsynRealPlayParam task{
        .pRealPlayURL = &url, .cbRealDataCallBack = [](auto...) { return 0; }, .cbAsynPlayCallBack = [](auto...) {}};
    // Unlike in the other records, a size of 0 is refused here too, and so is every size up to 87.
    for (task.dwSize = 0; task.dwSize < 88; ++task.dwSize) {
        EXPECT_EQ(QX_AsynRealPlay(session, CutShort(task).get(), &none, 0), 0) << task.dwSize;
        EXPECT_EQ(QX_GetLastError(), QX_ERROR_PARAMETER);
    }

    const QX_RealPlayParam view{.dwSize = sizeof(view), .pUrl = &url, .hWnd = 7};
    const QX_HANDLE play = QX_RealPlay(session, &view, nullptr);
    ASSERT_NE(play, 0);
    QX_SaveRealDataParam file{0, "/dev/null"};
    // The loop leaves the full size in the record, and the last call of the test saves with it.
    for (; file.dwSize < sizeof(file); ++file.dwSize) {
        EXPECT_EQ(ErrorOf(QX_SaveRealData(play, CutShort(file).get())), QX_ERROR_FILE_EMPTY) << file.dwSize;
        const QX_CapturePictureParam picture{file.dwSize, "picture.jpg"};
        QX_CapturePicture(play, CutShort(picture).get());  // there is no player to do it
    }
    EXPECT_TRUE(QX_SaveRealData(play, CutShort(file).get()));
}
