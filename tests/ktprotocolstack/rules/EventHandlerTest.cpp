/*
 * Checks how event handlers are read from JSON into records and written back for two kinds of
 * handler, rules and alarms. Most members pair a value with bPresent, which decides whether the
 * member is sent. A handler that was read also keeps a link to the original JSON, so that packing
 * can return what the record has no room for. The tests therefore either read, change and pack a
 * handler, or fill an empty one by hand. Results are compared as text, with the member names in
 * sorted order.
 */
#include "ktprotocolstack/rules/EventHandler.h"

#include <gtest/gtest.h>

#include <memory>

#include "Json/Reader.h"
#include "tests/Json/Parse.h"
#include "tests/ktprotocolstack/Edited.h"
#include "tests/ktprotocolstack/Logged.h"
#include "tests/ktprotocolstack/rules/Text.h"

namespace kt::rules {

// Builds a new object and leaves the given one alone. If no other member is there, the result is
// null and not an empty object.
static Value Without(const char* key, const Value& object)
{
    Value rest;
    for (const std::string& name : object.getMemberNames())
        if (name != key) rest[name] = object[name];
    return rest;
}

// What is sent after an object was read.
template <class Handler>
static Value Sent(const Handler& handler)
{
    Value value;
    // The two packers are separate functions, so the type of the handler chooses between them when
    // the template is compiled.
    if constexpr (std::is_same_v<Handler, RuleEventHandler>)
        EXPECT_TRUE(PackRuleEventHandler(&handler, value));
    else
        EXPECT_TRUE(PackAlarmEventHandler(&handler, value));
    // TimeSection is taken out here so that the expected texts need not spell it out.
    return Without("TimeSection", value);
}

TEST(RuleEventHandler, ComesBackAsItWasSent)
{
    const Value sent = Parse(R"({
        "AccessControlEnable":true,"AccessControls":[{"Operation":"OpenAlways"}],"AlarmBellEnable":true,
        "AlarmBellLatch":1,"AlarmOutChannels":[0,33,511],"AlarmOutEnable":true,"AlarmOutLatch":2,"BeepEnable":false,
        "BeepTime":5,"DB":["one","two"],"Dejitter":3,"Delay":4,"ExAlarmOutChannels":[],"ExAlarmOutEnable":true,
        "FlashEnable":true,"FlashLatch":5,"JpegSummary":"text",
        "LightingLink":{"Enable":true,"FilckerIntevalTime":0.5,"FilckerLightType":"RedBlueLight","FilckerTimes":6,
            "LightBright":7,"LightDuration":8,"LightLinkType":"KeepLighting"},
        "LogEnable":true,"MMSEnable":true,"MailDetail":{"AttachmentType":"video","MaxSize":9,"MaxTimeLength":10},
        "MailEnable":true,"MatrixChannels":[1],"MatrixEnable":true,"MessageEnable":true,"MessageToNetEnable":true,
        "MonitorTour":[{"Channels":[3,4],"Enable":true,"Split":"Split8"}],"OnVideoMessageEn":true,
        "PSTNAlarmServer":{"Destination":[1,2],"NeedReport":true},
        "PtzLink":[["Tour",1,2,3,4],["Zoom",1,2,3,4],["SingleScene",1,2,3,4],["QuickFocus",1,2,3,4]],
        "PtzLinkEnable":true,"Reboot":1,"RecordChannels":[2],"RecordEnable":true,"RecordLatch":11,"SnapshotChannels":[3],"SnapshotEnable":true,
        "SnapshotPeriod":12,"SnapshotTimes":13,
        "SnapshotTitle":[{"BackColor":[1,2,3,4],"FrontColor":[5,6,7,8],"Point":[9,10],"Size":[11,12],"Text":"a"}],
        "SnapshotTitleEnable":true,"Talkback":{"CallEnable":true,"CallProtocol":"Cellular","Caller":"Device"},
        "TipEnable":true,"TourChannels":[4],"TourEnable":1,"TourSplit":"Split8",
        "VideoTitle":[{"BackColor":[1,2,3,4],"FrontColor":[5,6,7,8],"Point":[9,10],"Size":[11,12],"Text":"b"}],
        "VideoTitleEnable":true,"Voice":{"AudioFileName":"x.wav","LinkTime":14,"PlayTimes":15},"VoiceEnable":true,
        "nPlayTimes":16})");
    const auto handler = std::make_unique<RuleEventHandler>();
    ASSERT_TRUE(ParseRuleEventHandler(sent, handler.get()));
    handler->original = handler->stuLightingLink.value.original = nullptr;  // what the members hold by themselves
    Value back = Sent(*handler);
    // This list is written although the JSON above does not have it, so it is checked by its size
    // and then removed before the comparison.
    EXPECT_EQ(back["LightingLink"]["WhiteLightTimeSection"].size(), 7u);
    back["LightingLink"] = Without("WhiteLightTimeSection", back["LightingLink"]);
    EXPECT_EQ(Text(back), Text(sent));
}

TEST(RuleEventHandler, ReadsWhatDevicesLeaveOut)
{
    const auto r = std::make_unique<RuleEventHandler>();
    // Reading into no handler fails, but packing none succeeds and has nothing to write.
    EXPECT_FALSE(ParseRuleEventHandler(Value(), nullptr));
    EXPECT_TRUE(PackRuleEventHandler(nullptr, *std::make_unique<Value>()));
    // Old values are put in first to show that reading clears them: link 1 must end with type 0
    // and bTipEnable with 0.
    r->stuPtzLinks.value.stuLinks[1].emType = 3;
    r->bTipEnable.value = 1;
    ASSERT_TRUE(ParseRuleEventHandler(
        Parse(R"({"RecordChannels":5,"TourChannels":[0,33,511,512,-1],"MatrixEnable":2,"TourSplit":"split8",
                  "PtzLink":[["preset",1,2,3,4],[1,2]],"AccessControls":[null,{"Operation":"open"}],
                  "Voice":{"PlayTimes":3}})"),
        r.get()));
    // These two count as present although the JSON lacks them. RecordChannels is not a list, and
    // bMatrix channels and TipEnable were not sent, so those do not.
    EXPECT_TRUE(r->bRecordEnable.bPresent && r->stuAlarmOutChannels.bPresent);
    EXPECT_FALSE(r->stuRecordChannels.bPresent || r->stuMatrixChannels.bPresent || r->bTipEnable.bPresent);
    EXPECT_FALSE(r->bRecordEnable.value || r->bTipEnable.value);
    // Channels are bits in words of 32: 0 is bit 0 of word 0, 33 is bit 1 of word 1, and 511 is
    // bit 31 of word 15. The channels 512 and -1 have no bit and are dropped.
    const uint32_t* words = r->stuTourChannels.value.dwWords;
    EXPECT_TRUE(words[0] == 1 && words[1] == 2 && words[15] == 1u << 31);
    EXPECT_EQ(r->nMatrixEnable.value, 2);
    // Words are found in lower case too: split8 gives 1, preset 1 and open 2.
    EXPECT_EQ(r->emTourSplit.value, 1);
    // The link [1,2] has no type but still counts, so the places of the others do not move. The
    // null among the access controls is treated alike.
    EXPECT_EQ(r->stuPtzLinks.value.nNum, 2u);
    EXPECT_EQ(r->stuPtzLinks.value.stuLinks[0].emType, 1);
    EXPECT_EQ(r->stuPtzLinks.value.stuLinks[1].emType, 0);
    EXPECT_EQ(r->stuAccessControls.value.emOperations[1], 2);
    EXPECT_EQ(r->nVoicePlayTimes.value, 3u);
    EXPECT_FALSE(r->nBeepTime.bPresent);
}

// Sent back, it has nothing that the device did not tell, and all that has no room or no name here.
TEST(RuleEventHandler, KeepsWhatItDoesNotKnow)
{
    Value told = Parse(R"({"PtzLink":[["Dance",1,2,3,4],["Tour",1,2,3,4]],"TourSplit":"Split4","NewAction":{"On":true},
                           "BeepEnable":true,"LightingLink":{"Enable":true},"MailDetail":{"MaxSize":5},
                           "Talkback":{"Caller":"New"},"PSTNAlarmServer":{"Since":1}})");
    const auto r = std::make_unique<RuleEventHandler>();
    ASSERT_TRUE(ParseRuleEventHandler(told, r.get()));
    // The copy is packed instead of the handler itself, to show that the link to the original JSON
    // is copied along.
    const auto copy = std::make_unique<RuleEventHandler>(*r);
    Value sent;
    EXPECT_TRUE(PackRuleEventHandler(copy.get(), sent));
    EXPECT_EQ(Text(sent), Text(told));
    // Changing one link replaces its word and keeps the numbers behind it, and the unknown Dance
    // beside it stays.
    copy->stuPtzLinks.value.stuLinks[1].emType = "Preset";
    copy->bTipEnable = {1, 1};
    told["PtzLink"][1][0] = "Preset";
    told["TipEnable"] = true;
    // The assignment empties sent before it is passed on, because packing writes over what is
    // already there.
    EXPECT_TRUE(PackRuleEventHandler(copy.get(), sent = Value()));
    EXPECT_EQ(Text(sent), Text(told));
}

TEST(RuleEventHandler, WritesOverAnEarlierOne)
{
    const Value earlier = Parse(R"({"MonitorTour":[{"Channels":[1,2,3]}],
                                    "AccessControls":[{"Operation":"Close"},{"Operation":"OpenAlways"}]})");
    const auto r = std::make_unique<RuleEventHandler>();
    ASSERT_TRUE(ParseRuleEventHandler(earlier, r.get()));
    // Both counts are cut to 1, so the packer has to shorten the lists in written and not just
    // overwrite their first entries.
    r->stuMonitorTours.value.stuTours[0].nChannelNum = r->stuAccessControls.value.nNum = 1;
    Value written = earlier;
    written["Other"] = "kept";
    EXPECT_TRUE(PackRuleEventHandler(r.get(), written));
    EXPECT_EQ(written["Other"].asString(), "kept");
    EXPECT_EQ(Text(written["MonitorTour"][0]["Channels"]), "[1]");
    EXPECT_EQ(Text(written["AccessControls"]), R"([{"Operation":"Close"}])");

    const auto alarm = std::make_unique<AlarmEventHandler>();
    // The alarm handler has a packer of its own, which must shorten the list in the same way.
    alarm->stuMonitorTours = r->stuMonitorTours;
    written = earlier;
    EXPECT_TRUE(PackAlarmEventHandler(alarm.get(), written));
    EXPECT_EQ(Text(written["MonitorTour"][0]["Channels"]), "[1]");
}

TEST(RuleEventHandler, SendsEmptyLists)
{
    const auto r = std::make_unique<RuleEventHandler>();
    // Present with a count of 0 means an empty list, which also replaces the earlier PtzLink.
    // Leaving the member out would keep that one.
    r->stuPtzLinks.bPresent = r->stuMonitorTours.bPresent = r->stuDatabases.bPresent = 1;
    r->stuSnapshotTitles.bPresent = r->stuVideoTitles.bPresent = r->stuPSTNAlarmServer.bPresent = 1;
    Value sent = Parse(R"({"PtzLink":[["Tour",1,2,3,4]]})");  // an earlier one
    EXPECT_TRUE(PackRuleEventHandler(r.get(), sent));
    for (const char* list : {"PtzLink", "MonitorTour", "DB", "SnapshotTitle", "VideoTitle"})
        EXPECT_EQ(Text(sent[list]), "[]") << list;
    EXPECT_EQ(Text(sent["PSTNAlarmServer"]["Destination"]), "[]");
}

// Both handlers send the same members, some in forms of their own.
template <class Handler>
static std::string SentForms()
{
    const auto r = std::make_unique<Handler>();
    r->stuRecordChannels.bPresent = r->stuTourChannels.bPresent = 1;
    // The value 2 is neither 0 nor 1, which brings out the difference: TourEnable becomes 1 for a
    // rule and false for an alarm.
    r->nTourEnable = r->nMatrixEnable = r->nFlashEnable = {1, 2};
    r->bBeepEnable = {1, 1};
    // bPresent is left at 0 on purpose: a rule sends BeepTime all the same, an alarm does not.
    r->nBeepTime.value = 9;
    r->stuMailDetail = {1, {2, 0, 0}};
    r->stuAccessControls = {1, {3, {0, 7, 1}}};
    r->stuTalkback = {1, {1, 0, 1}};
    r->stuPtzLinks.bPresent = 1;
    r->stuPtzLinks.value.nNum = 4;
    // The 9 is not a known type. A rule sends null for the one in the middle, so that SingleScene
    // keeps its place, and nothing for the last. An alarm sends just the first link.
    const int types[] = {2, 9, 5, 9};
    for (int i = 0; i < 4; ++i) r->stuPtzLinks.value.stuLinks[i].emType = types[i];
    return Text(Sent(*r));
}

TEST(RuleEventHandler, KeepsTheFormsOfBothHandlers)
{
    // Operation 0 gives an object with null inside, and 7, which is not known, a null in place of
    // the object.
    const std::string shared = R"({"AccessControls":[{"Operation":null},null,{"Operation":"Auto"}],"BeepEnable":true,)";
    const std::string mail = R"("MailDetail":{"MaxSize":0,"MaxTimeLength":0},"MatrixEnable":false,)";
    const std::string talk =
        R"("RecordChannels":[],"Talkback":{"CallEnable":true,"CallProtocol":null,"Caller":"Device"},)";
    EXPECT_EQ(SentForms<RuleEventHandler>(), shared + R"("BeepTime":9,"FlashEnable":true,)" + mail +
                                                 R"("PtzLink":[["Tour",0,0,0,0],null,["SingleScene",0,0,0,0]],)" +
                                                 talk + R"("TourChannels":null,"TourEnable":1})");
    EXPECT_EQ(SentForms<AlarmEventHandler>(), shared + R"("FlashEnable":false,)" + mail +
                                                  R"("PtzLink":[["Tour",0,0,0,0]],)" + talk + R"("TourEnable":false})");
}

TEST(AlarmEventHandler, SendsWhatOnlyItHas)
{
    EXPECT_TRUE(PackAlarmEventHandler(nullptr, *std::make_unique<Value>()));
    const auto r = std::make_unique<AlarmEventHandler>();
    r->nScheduleID = {1, 65535};
    r->nVoiceLinkTime = {1, 3};
    r->stuVideoTitles.bPresent = 1;
    r->stuVideoTitles.value.nNum = 1;
    r->stuVideoTitles.value.stuTitles[0].fSize[0] = 1.5f;
    const Value sent = Sent(*r);
    EXPECT_EQ(sent["ScheduleID"].asInt(), 65535);
    // The link time alone is enough to create Voice, and the members that were not set stay out of
    // it.
    EXPECT_EQ(Text(sent["Voice"]), R"({"LinkTime":3})");
    EXPECT_EQ(sent["VideoTitle"][0]["Size"][0].asDouble(), 1.5);
}

TEST(AlarmOutLinkage, SendsItsChannels)
{
    AlarmOutLinkage linkage{2, 0, 2, {3, 7}};
    // The count is limited to 256. With 0 an empty list is sent, and with a negative count the
    // member is left out.
    for (const auto& [count, size] : {std::pair{2, 2u}, {0, 0u}, {-1, 0u}, {100000, 256u}}) {
        linkage.nChannelNum = count;
        Value value;
        PackAlarmOutLinkage(&linkage, value);
        // This has to come before the next line, where the brackets would create the member.
        EXPECT_EQ(value.isMember("AlarmOutChannels"), count >= 0);
        EXPECT_EQ(value["AlarmOutChannels"].size(), size);
        EXPECT_TRUE(value["AlarmOutEnable"].asBool());
    }
}

TEST(RuleEventHandler, LogsTheAlarmOutputsOfARule)
{
    const auto handler = std::make_unique<RuleEventHandler>();
    // Bit 1 of the second word is channel 32 + 1 = 33.
    handler->stuAlarmOutChannels = {1, {{0, 2}}};
    const std::string log = Logged([&] { Sent(*handler); });
    // The second search starts where the first text was found, so this checks both texts and their
    // order. If the first is not there, the search starts at npos and fails as well.
    EXPECT_NE(log.find("information:33, ", log.find("mask:33")), log.npos) << log;
}

TEST(RuleEventHandler, LeavesOutWhatIsNotPresent)
{
    ExpectSent<RuleEventHandler>(
        R"({"RecordChannels":[1],"SnapshotChannels":[2]})",
        [](RuleEventHandler& r) {
            // RecordChannels was in the JSON that was read, but bPresent 0 removes it.
            // SnapshotChannels stays present with no bits, so it is sent as an empty list.
            r.stuRecordChannels.bPresent = 0;
            r.stuSnapshotChannels.value.dwWords[0] = 0;
        },
        R"({"SnapshotChannels":[]})");
}

}  // namespace kt::rules
