/*
 * Checks the player requests against the JSON they send and the answers they read. Most requests
 * go through one table; opening a player, long lists and the attach, notify and detach messages
 * have checks of their own, because there the output depends on combinations of fields or on the
 * method name received. The structs are also passed to the shared echo and copy checks.
 */
#include "ktprotocolstack/split/Player.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::split;

TEST(Player, SendsAndReads)
{
    Echo::ExpectAll<SplitGetPlayerParam, PlayerSearchCondition, PlaylistParam, PlaylistItem, PlaylistTimeSectionItem,
                    PlayerProcessNotice, PlayerStateNotice, PlayerStateInfo>();
    // Serves twice below: as the parameters sent by seekTime and as the answer read by getTime.
    const char* time = R"({"time":"2024-02-03 04:05:06"})";
    // An entry gives the request, its method, the parameters sent, the answer and, where reading
    // alters it, the answer as it is written again. In the playlist, missing times turn into
    // zeros, missing texts into empty ones, and the protocol Rtsp comes back as General while
    // Onvif stays.
    ExpectRequests({
        {Try<CReqSplitGetPlayer>, "split.getPlayer", R"({"channel":0,"type":"filePlayer","window":1})",
         R"({"player":3})"},
        {Try<CReqSplitPlayerOperateClose>, "player.close"},
        {Try<CReqSplitPlayerOperateStart>, "player.start"},
        {Try<CReqSplitPlayerOperateStop>, "player.stop"},
        {Try<CReqSplitPlayerOperatePause>, "player.pause"},
        {Try<CReqSplitPlayerOperateResume>, "player.resume"},
        {Try<CReqSplitPlayerOperateSeekTime>, "player.seekTime", time},
        {Try<CReqSplitPlayerOperateStepFrame>, "player.stepFrame", R"({"forward":true})"},
        {Try<CReqSplitPlayerOperateGetState>, "player.getState", "null", R"({"state":"Closed"})"},
        {Try<CReqSplitPlayerOperateGetTime>, "player.getTime", "null", time},
        {Try<CReqSplitPlayerOperateGetSpeed>, "player.getSpeed", "null", R"({"speed":0.5})"},
        {Try<CReqSplitPlayerOperateSetSpeed>, "player.setSpeed", R"({"speed":0.5})"},
        {Try<CReqSplitPlayerOperateGetVolume>, "player.getVolume", "null", R"({"volume":5})"},
        {Try<CReqSplitPlayerOperateSetVolume>, "player.setVolume", R"({"volume":5})"},
        {Try<CReqSplitPlayerOperateGetPlayList>, "player.getPlaylist",
         R"({"start":"2024-02-03 04:05:06","end":"2024-02-04 04:05:06","limit":9})",
         R"({"playlist":[{"FilePath":"f","UrlProtocol":"Onvif"},{"Url":"u","UrlProtocol":"Rtsp"}]})",
         R"({"playlist":[{"EndTime":"0000-00-00 00:00:00","FilePath":"f","StartTime":"0000-00-00 00:00:00","Url":"",)"
         R"("UrlProtocol":"Onvif"},{"EndTime":"0000-00-00 00:00:00","FilePath":"",)"
         R"("StartTime":"0000-00-00 00:00:00","Url":"u","UrlProtocol":"General"}]})"},
        {Try<CReqSplitPlayerOperateGetPlayListTS>, "player.getPlaylistTimeSection", "null",
         R"({"timeSection":[{"Event":"All","TimeSections":["1 08:00:00-18:00:00"]}]})"},
    });
    CReqSplitPlayerOperateGetPlayListTS sections;
    Value answer = Parse(R"({"result":true})");
    // Index 299 makes a list of 300 sections, and the output has to grow to hold them.
    answer["params"]["timeSection"][299]["Event"] = "All";
    EXPECT_EQ(Receive(sections, answer.toCompactString()), 0);
    EXPECT_EQ(sections.out.items.size(), 300u);
}

TEST(Player, Opens)
{
    // Joins the connecting method, the push stream and the device with spaces, so an absent member
    // shows as nothing between them.
    const auto open = [](int connectMode, int protocol, const char* device) {
        CReqSplitPlayerOperateOpen request;
        request.in.emConnectMode = PlayerConnectMode(connectMode);
        request.in.emPushProtocol = PlayerPushProtocol(protocol);
        request.in.pszDevice = device;
        // Only an empty, non-null device name asks for the device info; a null pointer must be
        // tested first, as it cannot be dereferenced.
        request.in.bUseDeviceInfo = device && !*device;
        Value condition = Parse(TextOf(request))["params"]["condition"];
        // The search condition was given no device, but its member still has to be sent as a
        // string, not as null.
        EXPECT_EQ(condition["SearchCondition"]["Device"].type(), stringValue);
        return condition["ConnectingMethod"].asString() + " " + condition["PushStream"].asString() + " " +
               (condition.isMember("Device") ? condition["Device"].asString()
                                             : condition["DeviceInfo"]["Hint"].asString());
    };
    // Pulling sends no push stream, and without a device both lookups give an empty text, hence
    // the two trailing spaces.
    EXPECT_EQ(open(0, 0, nullptr), "Pull  ");
    EXPECT_EQ(open(1, 0, "d"), "TCP-Push Auto d");
    // Protocol 1 changes the method from TCP-Push to UDP-Push. The empty name leaves out Device,
    // so the last word is the hint from DeviceInfo.
    EXPECT_EQ(open(1, 1, ""), "UDP-Push Auto Normal");
    // A protocol or connect mode outside the known values sends neither method nor push stream,
    // but the device is still named.
    EXPECT_EQ(open(1, 2, "d"), "  d");
    EXPECT_EQ(open(2, 0, "d"), "  d");
}

TEST(Player, Reports)
{
    CReqSplitPlayerProcessAttach process;
    // Of the three numbers the second is sent as proc.
    process.SetRequestInfo({1, 5, 9});
    EXPECT_EQ(Sent(process), R"(player.attachProcess { "proc" : 5 })");
    EXPECT_EQ(Receive(process, R"({"params":{"SID":3}})"), 0);
    EXPECT_EQ(process.GetSID(), 3u);
    CReqSplitPlayerProcessNotify report;
    EXPECT_EQ(Receive(report, R"({"method":"client.notifyPlayerProcess","params":{"info":{"process":0.5}}})"), 0);
    EXPECT_EQ(report.out.dbProcess, 0.5);
    CReqSplitPlayerStateAttach attach;
    // Without request info proc is still sent, as 0; the detach requests below treat 0
    // differently.
    EXPECT_EQ(Sent(attach), R"(player.attachNotice { "proc" : 0 })");
    CReqSplitPlayerStateNotify state;
    EXPECT_EQ(Receive(state, R"({"method":"player.notify","params":{"status":"FileListChanged"}})"), 0);
    EXPECT_EQ(state.out.emStatus, 3);
    // A notification is accepted by its method name, so another method gives an error even though
    // the object has just read a good one.
    EXPECT_NE(Receive(state, R"({"method":"player.other","params":{}})"), 0);
    CReqSplitPlayerStateDetach detach;
    detach.in = {7, 5};
    EXPECT_EQ(Sent(detach), R"(player.detachNotice { "SID" : 7, "proc" : 5 })");
    CReqSplitPlayerProcessDetach another;
    // With nothing set the parameters are null, not an empty object.
    EXPECT_EQ(Sent(another), "player.detachProcess null");
    // A proc of 0 is left out of a detach, so only the SID is sent; the 5 above was written.
    another.in = {7, 0};
    EXPECT_EQ(Sent(another), R"(player.detachProcess { "SID" : 7 })");
}

TEST(Player, CopiesBetweenVersions)
{
    ExpectCopies(CopySplitGetPlayerParam, CopySplitGetPlayerInfo, CopyPlayerSearchCondition, CopyPlayerOpenParam,
                 CopyPlayerParam, CopyPlayerPauseParam, CopyPlayerStepFrameParam, CopyPlayerSeekTimeParam,
                 CopyPlayerSpeedParam, CopyPlayerVolumeParam, CopyPlayerStateInfo, CopyPlayerTimeInfo,
                 CopyPlayerSpeedInfo, CopyPlayerVolumeInfo, CopyPlaylistParam, CopyPlaylistInfo,
                 CopyPlaylistTimeSectionItem, CopyPlaylistTimeSectionInfo);
}
