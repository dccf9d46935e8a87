/*
 * Exercises the burner requests in both directions: packets built from in records, and answers or
 * notices decoded into out records. Much of it pins down limits and fallbacks, such as unknown
 * names, missing members, overlong lists and refused answers. Objects are often reused between
 * packets to show what a later packet clears. The last test walks a real temporary file through
 * chunked upload, and one test changes the shared Allowance size and has to put it back.
 */
#include "ktprotocolstack/storage/BurnerManager.h"
#include "ktprotocolstack/storage/BurnerSession.h"
#include "ktprotocolstack/storage/BurnerSessionManager.h"
#include "ktprotocolstack/storage/DevBurner.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::storage;

TEST(Burners, ComeBack)
{
    Echo::ExpectAll<BurnSessionStartParam, BurnSubSessionInfo, BurnDataCheckInfo, BurnerDeviceInfo,
                    NET_BURN_DEV_STATE_INFO, BurnSessionStateInfo>();
    ExpectCopies(CopyBurnSessionInstanceParam, CopyBurnSessionStartParam, CopyBurnSessionMarkTagParam,
                 CopyBurnSessionChangeDiskParam, CopyBurnSubSessionInfo, CopyBurnSessionStateInfo,
                 CopyBurnFileUploadStartParam, CopyBurnFileUploadStateInfo, CopyBurnerEjectInfo, CopyBurnDataCheckInfo,
                 CopyBurnCaseInfo);
    ExpectPacks(PackProcParam, R"({"proc":-2})");
    // A null destination makes the parser return false, even for a well-formed object.
    EXPECT_FALSE(ParseBurnCaseInfo(Parse("{}"), nullptr));
}

TEST(Burners, NameTheirModesAndStates)
{
    EXPECT_EQ(BurnModeFromText("Cycle"), 2);
    EXPECT_EQ(BurnPackFormatFromText("mp4"), 0);
    EXPECT_EQ(BurnSessionStateFromText("DiskReady"), 10);
    EXPECT_EQ(BurnErrorCodeFromText("WriteError"), 5);
    // Joining two names checks both numbers in one line: 1 gives "Turn" and 3 gives "Sync".
    EXPECT_EQ(BurnModeToText(1) + BurnModeToText(3), "TurnSync");

    // What the library does not know is neither finished nor normal.
    const auto session = MakeRecord<BurnSessionStateInfo>();
    Read(Parse(R"({"Info":{"state":"Verifying","errorcode":"DiskDamaged"}})"), *session);
    EXPECT_EQ(session->emState, 11);
    EXPECT_EQ(session->emErrorCode, 7);
    // A fresh record is used because this packet has no errorcode, and the point is that a missing
    // one reads as "Normal" while an unknown one above became 7.
    const auto done = MakeRecord<BurnSessionStateInfo>();
    Read(Parse(R"({"Info":{"state":"BurnFileStop"}})"), *done);
    EXPECT_TRUE(done->emState.Is("BurnFileStop") && done->emErrorCode.Is("Normal"));
    EXPECT_EQ(BurnPackFormatToText(4) + BurnPackFormatToText(5), "TSKTAV");
}

TEST(Burners, JudgeAnswersEachInTheirWay)
{
    // Holds a failed result, an error code and params together, so one packet shows both how a
    // request reports failure and whether it still reads the params.
    const char* const refusal = R"({"result":0,"error":{"code":285409281},"params":{"state":"busy"}})";
    CReqDevBurnerAttach attach;
    CReqBurnerManagerAttach manager;
    CReqDevBurnerGetDataCheck check;
    EXPECT_EQ(Parse(TextOf(attach))["object"], Value(0));
    EXPECT_EQ(Receive(attach, refusal), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(manager, refusal), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(check, refusal), QX_ERROR_ANSWER);
    // The state is filled in although the answer was a refusal, so callers can look at it after an
    // error.
    EXPECT_STREQ(check.out.szState, "busy");
    EXPECT_EQ(Receive(check, R"({"result":1})"), 0);
    // An answer without a result counts as failed; a numeric 1, as above, counts as success.
    EXPECT_EQ(Receive(check, R"({"id":1})"), QX_ERROR_ANSWER);

    CReqDevBurnerUpload upload;
    upload.SetRequestInfo(RequestInfo{1, 2, 9});
    // Upload turns the device's error code into its own error number, where the three requests
    // above return the general QX_ERROR_ANSWER for the same packet.
    EXPECT_EQ(uint32_t(Receive(upload, refusal)), 0x80000007);
    EXPECT_EQ(Receive(upload, R"({"result":1})"), 0);
    // The object is the third RequestInfo value, 9, and receiving answers leaves it as it was.
    EXPECT_EQ(upload.GetObject(), 9u);
    EXPECT_EQ(Receive(upload, R"({"params":{"state":"error"}})"), QX_ERROR_ANSWER);
    EXPECT_TRUE(upload.out.emState.Is("error"));

    CReqDevBurnerIsEjected tray;
    // Preset to 1 so that the zero afterwards must come from decoding: an answer without isEjected
    // resets the flag.
    tray.out.bIsEjected = 1;
    EXPECT_EQ(Receive(tray, R"({"result":true})"), 0);
    EXPECT_EQ(tray.out.bIsEjected, 0);

    Value many = Parse(R"({"result":true})");
    // Forty entries show that the device list grows with the answer and is not cut at a fixed
    // count.
    for (int i = 0; i < 40; ++i) many["params"]["list"][i]["name"] = "a";
    CReqBurnerManagerGetDeviceList burners;
    EXPECT_EQ(Receive(burners, many.toCompactString()), 0);
    EXPECT_EQ(burners.out.stuDevices.size(), 40u);
}

TEST(Burners, SendAndRead)
{
    // A row gives the request, its method, the params it sends and the params it reads. The device
    // list has one more text because what comes back differs from what was given: its null entry
    // is dropped.
    ExpectRequests(
        {{Try<CReqBurnSessionInstance>, "BurnerSession.factory.instance", R"({"channel":2})"},
         {Try<CReqBurnSessionGetState>, "BurnerSession.getState", "null",
          R"({"Info":{"state":"Burning","errorcode":"SpaceFull","mode":"Turn","recordpack":"PS","fileindex":4}})"},
         {Try<CReqDevBurnerGetDataCheck>, "DevBurner.getDataCheck", "null", R"({"state":"Checking","Percent":40})"},
         {Try<CReqDevBurnerIsEjected>, "DevBurner.isEjected", "null", R"({"isEjected":true})"},
         {Try<CReqBurnerManagerGetDeviceList>, "BurnerManager.getDeviceList", "null",
          R"({"list":[null,{"name":"a","bus":"IDE","type":"CDRW","Tray":"Open"}]})",
          R"({"list":[{"name":"a","bus":"IDE","type":"CDRW","Tray":"Open"}]})"},
         {Try<CReqBurnSessionManagerGetSessionNum>, "BurnerSessionManager.getSessionNum", "null", R"({"num":3})"}});
    ExpectPlain<CReqDevBurnerdestroy>("DevBurner.destroy null", QX_ERROR_ANSWER);
}

TEST(Burners, SessionsStart)
{
    CReqBurnSessionStart start;
    // Numbers outside the known modes and formats do not stop the request: 7 is sent as "Sync" and
    // 9 as "KTAV".
    start.in.emMode = 7;
    start.in.emPackFormat = 9;
    EXPECT_EQ(Sent(start), R"(BurnerSession.start { "extmode" : "", "mode" : "Sync", "recordpack" : "KTAV" })");
    // The devices are a bit mask: 0x80000001 has bits 0 and 31 set, which gives the list [0,31].
    // The channel count of 40 is cut to 32.
    start.in.dwDevices = 0x80000001;
    start.in.nChannelCount = 40;
    const Value sent = Parse(TextOf(start));
    EXPECT_EQ(sent["params"]["devices"], Parse("[0,31]"));
    EXPECT_EQ(sent["params"]["channels"].size(), 32u);
    start.in.nChannelCount = -1;  // would burn channel 0
    EXPECT_EQ(TextOf(start), "");

    CReqBurnSessionMarkTag tag;
    EXPECT_EQ(Sent(tag), R"(BurnerSession.markTag { "descinfo" : "" })");
    CReqBurnSessionChangeDisk change;
    // Any non-zero flag would do in C terms; here 5 selects the action "end".
    change.in.bEnd = 5;
    EXPECT_EQ(Sent(change), R"(BurnerSession.changeDisk { "action" : "end" })");
    CReqBurnSessionDetach detach;
    EXPECT_EQ(Sent(detach), "BurnerSession.detach null");
    // A zero session number is left out and params are null, so SID appears only after it is set.
    detach.in.SID = 7;
    EXPECT_EQ(Sent(detach), R"(BurnerSession.detach { "SID" : 7 })");
}

TEST(Burners, SessionsTellTheirState)
{
    CReqBurnSessionNotityState notice;
    EXPECT_NE(Receive(notice, R"({"method":"client.notifyOther","params":{"Info":{}}})"), 0);
    // Of the devices 3, 40 and -1 only 3 fits a 32-bit mask, so dwDevices becomes 1 << 3 = 8.
    // Unknown names for extmode and state become 3.
    EXPECT_EQ(Receive(notice, R"({"method":"client.notifyBurnerSessionState","params":{"Info":{"devices":[3,40,-1],)"
                              R"("extmode":"x","subSession":[{"device":{"id":1,"state":"x"}},{"device":null},)"
                              R"({"device":{"id":7,"diskState":"x"}}]}}})"),
              0);
    const BurnSessionStateInfo& state = notice.out;
    EXPECT_EQ(state.dwDevices, 8u);
    EXPECT_EQ(state.nRemainTime, -1);
    EXPECT_EQ(state.emExtMode, 3);
    EXPECT_EQ(state.stuSubSessions[0].emState, 3);
    // A null device leaves its slot empty with dwSize 0 but keeps its place, so the device with id
    // 7 still lands at index 2.
    EXPECT_EQ(state.stuSubSessions[1].dwSize, 0u);
    EXPECT_EQ(state.stuSubSessions[2].nId, 7);
    // A null remaintime reads as 0, unlike a missing one, which reads as -1. The sub-sessions of
    // the earlier notice must also be gone.
    EXPECT_EQ(Receive(notice, R"({"method":"client.notifyBurnerSessionState","params":{"Info":{"remaintime":null}}})"),
              0);
    EXPECT_EQ(state.nRemainTime, 0);
    EXPECT_EQ(state.stuSubSessions[2].dwSize, 0u);
    // A notice without params succeeds and puts the defaults back, -1 for the time and 3 for the
    // extended mode.
    EXPECT_EQ(Receive(notice, R"({"method":"client.notifyBurnerSessionState"})"), 0);
    EXPECT_EQ(state.nRemainTime, -1);
    EXPECT_EQ(state.emExtMode, 3);

    CReqBurnSessionAttach attach;
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(attach.GetSID(), 7u);
    // A later answer without a SID resets the number to 0 instead of keeping 7.
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    EXPECT_EQ(attach.GetSID(), 0u);
}

TEST(Burners, TellTheirState)
{
    // Long enough to show that the file name is stored in full and not cut to a fixed buffer.
    const std::string name(3000, 'n');
    CReqDevBurnerAttach attach;
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyBurnState","params":{"type":"t","info":{"filename":")" + name +
                                  R"("}}})"),
              0);
    EXPECT_EQ(attach.out.strFileName, name);
    EXPECT_EQ(attach.out.nRemainTime, -1);

    CReqBurnerManagerAttach check;
    EXPECT_EQ(Receive(check, R"({"method":"client.notifyCheckState","params":{"type":"t","info":{"result":2}}})"), 0);
    EXPECT_EQ(check.out.nResult, 2);

    CReqBurnSessionManagerNotifyCase cases;
    // The null record is skipped, leaving one case. When both suspect and ArgXYF are present,
    // ArgXYF wins, so the first suspect is "c" and not "a".
    EXPECT_EQ(Receive(cases, R"({"method":"client.notifyBurnSessionCase","params":{"recordList":[null,{"Channel":2,)"
                             R"("TitleInfo":{"suspect":["a","b"],"ArgXYF":["c"]}}]}})"),
              0);
    ASSERT_EQ(cases.out.stuCases.size(), 1u);
    EXPECT_STREQ(cases.out.stuCases[0].szSuspect[0], "c");

    NET_BURN_DEV_STATE_INFO_LIST list;
    DeserializeBurnDevStateInfoList(Parse(R"({"list":[{"Bus":"IDE"}]})"), &list);
    ASSERT_EQ(list.stuStates.size(), 1u);
    EXPECT_EQ(list.stuStates[0].emBus, 1);
    // A list member that is not an array empties the records left by the previous call.
    DeserializeBurnDevStateInfoList(Parse(R"({"list":5})"), &list);
    EXPECT_TRUE(list.stuStates.empty());
    // Leaves room for one record, so the two entries below do not fit. The call then returns false
    // and leaves the list empty instead of half filled.
    Allowance::SetSize(sizeof(NET_BURN_DEV_STATE_INFO));
    EXPECT_FALSE(DeserializeBurnDevStateInfoList(Parse(R"({"list":[{},{}]})"), &list));
    // The limit is shared, so it must go back to its usual value before other code decodes lists.
    Allowance::SetSize(Allowance::kUsual);
    EXPECT_TRUE(list.stuStates.empty());
}

TEST(Burners, SendWhatTheirCreatorNames)
{
    CReqDevBurnerinstance instance;
    EXPECT_EQ(Sent(instance), R"(DevBurner.factory.instance { "name" : null })");
    // The method name comes from the constructor. Without one there is nothing to send, and the
    // text is empty.
    CReqDevBurnerControlDoor none(nullptr), door("DevBurner.eject");
    EXPECT_EQ(TextOf(none), "");
    EXPECT_EQ(Parse(TextOf(door))["object"], Value(0));
}

TEST(Burners, TakeFiles)
{
    CReqBurnSessionFileUploadStart start;
    // A file length of zero stops the start request, so the length has to be set before anything
    // is sent.
    EXPECT_EQ(TextOf(start), "");
    start.in.nFileLength = 5;
    EXPECT_EQ(Sent(start),
              R"(BurnerSession.fileUploadStart { "filelength" : 5, "filename" : null, "mode" : "append" })");
    EXPECT_EQ(Receive(start, R"({"result":true,"state":"a state of 21 letters"})"), 0);
    // The state is cut to 15 letters plus the terminator; the given text has 21.
    EXPECT_STREQ(start.out.szState, "a state of 21 l");

    CReqBurnSessionFileUpload chunk;
    EXPECT_EQ(Receive(chunk, "x"), QX_ERROR_ANSWER);
    // 32768 is the largest chunk: zero and one byte more both produce no text.
    for (const uint32_t length : {0u, 32768u, 32769u}) {
        chunk.in.nLength = length;
        EXPECT_EQ(TextOf(chunk).empty(), length != 32768) << length;
    }

    // Both kinds of slash end a directory, and only the part after the last one is sent. A bare
    // name stays unchanged.
    for (const char* path : {"C:\\a\\b\\c.txt", "/a/b/c.txt", "c.txt"}) {
        CReqDevBurner single;
        single.in.pszFileName = path;
        EXPECT_EQ(Parse(TextOf(single))["params"]["filename"].asString(), "c.txt");
    }

    const std::string longName(2000, 'n');
    CReqDevBurner cut;
    // The request holds a plain pointer here, so longName has to outlive the call that builds the
    // packet. The 2000 letters are cut to 1023.
    cut.in.pszFileName = longName.c_str();
    EXPECT_EQ(SentParams(cut)["filename"].asString().size(), 1023u);

    const std::unique_ptr<FILE, int (*)(FILE*)> file(tmpfile(), &fclose);
    ASSERT_TRUE(file);
    const std::string content(70000, 'x');
    ASSERT_EQ(fwrite(content.data(), 1, content.size(), file.get()), content.size());
    CReqDevBurnerUpload upload;
    uint32_t offset = 0;
    // 70000 bytes split into 32768 + 32768 + 4464. The fourth call finds nothing left, returns
    // null and sets the length to 0. The offset variable carries the progress from call to call.
    for (const uint32_t length : {32768u, 32768u, 4464u, 0u}) {
        EXPECT_EQ(upload.ReadNextChunk(file.get(), 70000, &offset) != nullptr, length != 0);
        EXPECT_EQ(upload.in.value, length);
    }
    EXPECT_EQ(Receive(upload, R"({"result":true,"params":{"state":"busy"}})"), 0);
    EXPECT_EQ(upload.out.emState, 2);
}
