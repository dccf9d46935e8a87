/*
 * Exercises the path from JSON to structs and back. A composite screen holds its windows in two
 * parallel lists, windows and windowsEx, besides an original that stands for what was read; the
 * tests change one list or the other after reading and look at what the writer then sends. Other
 * tests do the same for a single source and follow its video inputs through shallow and deep
 * copies, where it matters who owns the array. The last one reads a collection block without
 * writing it back.
 */
#include "ktprotocolstack/split/CompositeScreen.h"

#include "ktprotocolstack/split/CollectionBlock.h"
#include "tests/Copies.h"
#include "tests/Json/Parse.h"
#include "tests/ktprotocolstack/Edited.h"

using namespace kt;
using namespace kt::split;

TEST(CompositeScreen, IsCopied)
{
    Echo::ExpectAll<WindowSourceInfo, MonitorWallCollectionWindowInfo>();
    ExpectCopies(CopyWindowSource, CopyWindowOsd, CopySceneWindow, CopySceneWindowShallow, CopySceneWindowEx,
                 CopySceneWindowExShallow, CopyCompositeScreen, CopyCompositeScreenShallow,
                 CopyMonitorWallCollectionBlockDeep, CopyWindowSourceShallow, CopyMonitorWallCollectionWindow,
                 CopyMonitorWallCollectionBlock, storage::CopyRemoteDeviceParamDeep);
    EXPECT_EQ(ConvertStringToOsdTextAlign("center"), 0);
    EXPECT_EQ(ConvertOsdTextAlignToString(ConvertStringToOsdTextAlign("Right")), "Right");
    // Text has to come directly after Time in the numbering, so one more than Time converts back
    // to Text.
    EXPECT_EQ(ConvertOsdTypeToString(ConvertStringToOsdType("Time") + 1), "Text");
    EXPECT_EQ(ConvertOsdRollModeToString(ConvertStringToOsdRollMode("B2T")), "B2T");
}

TEST(CompositeScreen, KeepsItsWindowsInTwoForms)
{
    Value given = Parse(R"({"Windows":[{"Enable":5,"Source":{"SRect":[1,2,3]}}]})");
    // Indexing past the end lengthens the list, so this makes 300 entries with the last one
    // filled. The 500 characters are more than szContent takes; it keeps 259.
    given["Windows"][0]["OSD"][299]["Content"] = std::string(500, 'x');
    given["Windows"][4999] = Value();
    CompositeScreenInfo screen{};
    ASSERT_TRUE(ReadCompositeScreen(given, &screen));
    ASSERT_EQ(screen.windows.size(), 5000u);
    ASSERT_EQ(screen.windowsEx.size(), 5000u);
    EXPECT_EQ(screen.windows[0].nEnable, 5);
    // Three numbers are enough for a source rectangle, and nRight gets the third. The FreePosition
    // of a collection window is stricter, as its own test shows.
    EXPECT_EQ(screen.windows[0].stuSource.rcSourceRect.nRight, 3);
    EXPECT_EQ(strlen(screen.windowsEx[0].osd.at(299).szContent), 259u);

    // Writes into a fresh value on each call, so that nothing from an earlier state of the screen
    // lingers in the result.
    const auto texts = [&] {
        Value written;
        EXPECT_TRUE(WriteCompositeScreen(written, &screen));
        return written["Windows"][0]["OSD"];
    };
    screen.windows.resize(1);
    screen.windowsEx.resize(1);
    screen.original = screen.windows[0].original = screen.windowsEx[0].original = nullptr;  // as an application's
    // With the originals gone and a window in both lists, the entry in windows is what gets
    // written: 256 overlays instead of the 300 that were read.
    EXPECT_EQ(texts().size(), 256u);
    screen.windows.clear();
    // Now that windows is empty and the screen has no original, windowsEx is written, so overlay
    // 299 is back. Its text has the full 500 characters although szContent holds 259.
    EXPECT_EQ(texts()[299]["Content"].asString().size(), 500u);
    // dwSize says how much of the struct its caller knows. Taking off osd and the original makes
    // it a shorter struct, whose overlays must not be looked at, so an empty list is sent.
    screen.windowsEx[0].dwSize -= sizeof screen.windowsEx[0].osd + sizeof(Original);
    EXPECT_EQ(texts(), Value(arrayValue));
    ReleaseCompositeScreen(&screen);
    EXPECT_TRUE(screen.windowsEx.empty());

    // One index makes 40001 inputs, and the whole read fails instead of returning a shortened
    // list.
    given["Windows"][0]["Source"]["DeviceInfo"]["VideoInputs"][40000] = 0;
    EXPECT_FALSE(ReadCompositeScreen(given, &screen));  // more than a packet may ask for
}

TEST(CompositeScreen, SendsTheWindowsThatWereChanged)
{
    const Value given =
        Parse(R"({"Windows":[{"WindowID":1,"OSD":[{"Type":"DateTime","Pattern":"p"}]},{"WindowID":2}]})");
    // Reads the same JSON into a new screen for each change, so the cases cannot affect one
    // another. The lambdas passed in must capture nothing, or they would not convert to a function
    // pointer.
    const auto sent = [&](void (*change)(CompositeScreenInfo& screen)) {
        CompositeScreenInfo screen;
        EXPECT_TRUE(ReadCompositeScreen(given, &screen));
        change(screen);
        Value written;
        EXPECT_TRUE(WriteCompositeScreen(written, &screen));
        return written["Windows"];
    };
    EXPECT_EQ(sent([](CompositeScreenInfo&) {}), given["Windows"]);
    // windowsEx still has both windows, yet an empty list is sent: the list that differs from what
    // was read decides. Without an original, as above, an empty windows makes windowsEx count
    // instead.
    EXPECT_EQ(sent([](CompositeScreenInfo& screen) { screen.windows.clear(); }), Value(arrayValue));
    // The same rule from the other side: windows still has both, but the removal from windowsEx
    // wins and window 2 is left.
    EXPECT_EQ(sent([](CompositeScreenInfo& screen) { screen.windowsEx.erase(screen.windowsEx.begin()); }),
              Parse(R"([{"WindowID":2}])"));
    // Another camera leaves the clock where it is.
    const Value moved = sent([](CompositeScreenInfo& screen) { strcpy(screen.windows[0].stuSource.szDevice, "cam"); });
    EXPECT_EQ(moved[0]["Source"]["Device"].asString(), "cam");
    EXPECT_EQ(moved[0]["OSD"], given["Windows"][0]["OSD"]);
}

// UniqueChannel belongs to the source that was read. It has to go when the device, channel,
// address or port changes, and stay when only the interval does.
TEST(CompositeScreen, LeavesOutTheOldCamerasNumber)
{
    constexpr char kTold[] = R"({"Device":"cam1","VideoChannel":1,"UniqueChannel":7,"Interval":5,
                                 "DeviceInfo":{"Address":"10.0.0.1","Port":80}})";
    const struct
    {
        void (*change)(WindowSourceInfo& r);
        // The complete source expected after the change. With the interval set to 9 the 7 is still
        // sent; with the device set to cam2 it is missing, while the other members stay as told.
        const char* sent;
    } cases[] = {
        {[](WindowSourceInfo& r) { r.nInterval = 9; },
         R"({"Device":"cam1","VideoChannel":1,"UniqueChannel":7,"Interval":9,
             "DeviceInfo":{"Address":"10.0.0.1","Port":80}})"},
        {[](WindowSourceInfo& r) { strcpy(r.szDevice, "cam2"); },
         R"({"Device":"cam2","VideoChannel":1,"Interval":5,"DeviceInfo":{"Address":"10.0.0.1","Port":80}})"},
        {[](WindowSourceInfo& r) { r.nVideoChannel = 0; },
         R"({"Device":"cam1","VideoChannel":0,"Interval":5,"DeviceInfo":{"Address":"10.0.0.1","Port":80}})"},
        {[](WindowSourceInfo& r) { strcpy(r.stuDeviceInfo.szIP, "10.0.0.2"); },
         R"({"Device":"cam1","VideoChannel":1,"Interval":5,"DeviceInfo":{"Address":"10.0.0.2","Port":80}})"},
        {[](WindowSourceInfo& r) { r.stuDeviceInfo.nPort = 81; },
         R"({"Device":"cam1","VideoChannel":1,"Interval":5,"DeviceInfo":{"Address":"10.0.0.1","Port":81}})"},
    };
    for (const auto& test : cases) ExpectSent<WindowSourceInfo>(kTold, test.change, test.sent);
}

TEST(CompositeScreen, KeepsTheVideoInputsOfASource)
{
    // On the heap so that it can be destroyed before the copies are looked at.
    auto source = std::make_unique<WindowSourceInfo>();
    EXPECT_FALSE(ReadWindowSource(Value(), source.get()));
    ASSERT_TRUE(ReadWindowSource(Parse(R"({"DeviceInfo":{"UserName":"0123456789","HttpPort":-1,)"
                                       R"("VideoInputs":[{"Name":"a","Caption":"c"},{"Name":"b"}]}})"),
                                 source.get()));
    WindowSourceInfo shallow{}, deep{};
    storage::RemoteDeviceVideoInputParam own{};
    // The deep copy fills an array that the caller provides, so pointer and room are set
    // beforehand. With room for one, the first of the two inputs is copied and nRetVideoInputs
    // becomes 1.
    deep.stuDeviceInfo.pstuVideoInputs = &own;
    deep.stuDeviceInfo.nMaxVideoInputs = 1;
    CopyWindowSourceShallow(source.get(), &shallow);
    CopyWindowSource(source.get(), &deep);
    // From here on neither copy can lean on the source object, yet the shallow one must still
    // write its second input.
    source.reset();
    EXPECT_EQ(deep.stuDeviceInfo.nRetVideoInputs, 1);
    EXPECT_EQ(deep.stuDeviceInfo.nHttpPort, 0);
    EXPECT_STREQ(own.szName, "a");
    EXPECT_STREQ(own.szCaption, "c");
    Value written;
    Write(written, shallow);
    EXPECT_EQ(written["DeviceInfo"]["VideoInputs"][1]["Name"].asString(), "b");
    EXPECT_EQ(written["DeviceInfo"]["UserName"].asString(), "0123456789");
}

TEST(CompositeScreen, CopiesHaveVideoInputsOfTheirOwn)
{
    CompositeScreenInfo screen, copy;
    ASSERT_TRUE(ReadCompositeScreen(
        Parse(R"({"Windows":[{"Source":{"DeviceInfo":{"VideoInputs":[{"Name":"a"},{"Name":"b"}]}}},{"Source":{}}]})"),
        &screen));
    storage::RemoteDeviceVideoInputParam callers[2]{};
    const auto inputs = [](CompositeScreenInfo& of, size_t window) {
        return of.windows.at(window).stuSource.stuDeviceInfo.pstuVideoInputs;
    };
    screen.windows[1].stuSource.stuDeviceInfo.pstuVideoInputs = callers;
    screen.windows[1].stuSource.stuDeviceInfo.nRetVideoInputs = 2;
    strcpy(callers[1].szName, "c");
    CopyCompositeScreen(&screen, &copy);
    // Both arrays are changed after the copy was made; it still shows b and c only if it shares
    // neither.
    strcpy(inputs(screen, 0)[1].szName, "changed");
    strcpy(callers[1].szName, "changed");
    EXPECT_STREQ(inputs(copy, 0)[1].szName, "b");
    EXPECT_STREQ(inputs(copy, 1)[1].szName, "c");
    // Window 1 of the copy now gets the inputs of window 0. This must not write into callers,
    // which the copied window was first filled from.
    CopyWindowSource(&copy.windows[0].stuSource, &copy.windows[1].stuSource);
    EXPECT_STREQ(inputs(copy, 1)[1].szName, "b");
    EXPECT_STREQ(callers[1].szName, "changed");
    screen.windows[1].stuSource.stuDeviceInfo.nRetVideoInputs = 0;  // the room counts then
    screen.windows[1].stuSource.stuDeviceInfo.nMaxVideoInputs = 2;
    CopyCompositeScreen(&screen, &copy);
    EXPECT_STREQ(inputs(copy, 1)[1].szName, "changed");
    // A window without an array gets one from the copy: both entries are in inputs, and the count
    // is 2 although the one copied from says 0.
    SceneWindowInfo fresh;
    CopySceneWindow(&screen.windows[1], &fresh);
    EXPECT_EQ(fresh.stuSource.stuDeviceInfo.nRetVideoInputs, 2);
    EXPECT_STREQ(fresh.stuSource.stuDeviceInfo.inputs[1].szName, "changed");
    // Drops what the screen held; the inputs in the copy's windowsEx must outlive it too.
    screen = {};
    EXPECT_STREQ(copy.windowsEx.at(0).stuSource.stuDeviceInfo.pstuVideoInputs[0].szName, "a");
}

TEST(CollectionBlock, TakesAllThatItIsTold)
{
    // FreePosition needs four numbers. Of the five in the first window the last is ignored and
    // nBottom is 4; the three in the second leave nLeft at 0.
    Value given = Parse(R"({"CompositeScene":{"Windows":[{"FreePosition":{"Rect":[1,2,3,4,5]}},)"
                        R"({"FreePosition":{"Rect":[1,2,3]}}]},"DisplayTitle":[{"Enable":5,"IsRoll":true}]})");
    // Makes 130 windows, and the last has to arrive in windows as well as in allWindows.
    given["CompositeScene"]["Windows"][129]["WindowID"] = 7;
    given["DisplayTitle"][24] = Value();
    given["ScreenBackground"]["Name"] = std::string(200, 'x');
    MonitorWallCollectionBlockInfo block{};
    Read(given, block);
    EXPECT_EQ(block.windows.at(129).nWindowID, 7);
    EXPECT_EQ(block.allWindows.at(129).nWindowID, 7);
    EXPECT_EQ(block.windows[0].rcRect.nBottom, 4);
    EXPECT_EQ(block.windows[1].rcRect.nLeft, 0);
    ASSERT_EQ(block.titles.size(), 25u);
    // A number given for a flag is kept as it is, 5 and not 1, whereas true becomes 1.
    EXPECT_EQ(block.titles[0].bEnable, 5);
    EXPECT_EQ(block.titles[0].bRoll, 1);
    EXPECT_EQ(strlen(block.stuBackground.szName), 129u);
}
