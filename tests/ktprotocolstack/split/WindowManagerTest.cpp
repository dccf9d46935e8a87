#include "ktprotocolstack/split/WindowManager.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::split;

TEST(WindowManager, SendsAndReads)
{
    Echo::ExpectAll<WmFishEyeParam, WmModeInfo, WmPostilParam, WmBackgroundParam, WmZorderParam>();
    const char* window = R"({"channel":0,"window":1})";
    ExpectRequests({
        {Try<CReqWindowManagerSetZOrder>, "windowManager.setZorder", R"({"channel":0,"window":1,"zorder":"Down"})",
         R"({"zorders":[{"window":2,"zorder":0},{"window":1,"zorder":1}]})"},
        {Try<CReqWindowManagerSetTour>, "windowManager.setTour", R"({"channel":0,"window":1,"action":"stop"})"},
        {Try<CReqWindowManagerGetTourStatus>, "windowManager.getTourStatus", window,
         R"({"status":[{"window":1,"status":"stop"}]})"},
        {Try<CReqWindowManagerSetWorkMode>, "windowManager.setWorkMode", R"({"channel":0,"window":1,"mode":""})"},
        {Try<CReqWindowManagerGetWorkMode>, "windowManager.getWorkMode", window, R"({"mode":"Replay"})"},
        {Try<CReqWindowManagerSetCorridorMode>, "windowManager.setCorridorMode",
         R"({"channel":0,"window":1,"corridor":true})"},
        {Try<CReqWindowManagerGetCorridorMode>, "windowManager.getCorridorMode", window, R"({"corridor":true})"},
        {Try<CReqWindowManagerSetFishEyeParam>, "windowManager.setFishEyeParam",
         R"({"channel":0,"window":1,"EPtz":{"OptWayType":1,"OptWinNum":2,"OptWayData":3},"operation":{)"
         R"("CalibrateMode":4,"InitParam":{"UseRegion":1,"Circular":2,"Panorama":3,"Region":[)"
         R"({"X":1,"Y":2,"H":3,"V":4,"Available":5}]}}})"},
        {Try<CReqWindowManagerSetVolumeColumnMode>, "windowManager.setVolumeColumn", R"({"channel":0,"enable":true})"},
        {Try<CReqWindowManagerGetVolumeColumnMode>, "windowManager.getVolumeColumn", R"({"channel":0})",
         R"({"enable":true})"},
        {Try<CReqWmSetBackground>, "windowManager.setBackground", R"({"window":1,"enable":true,"name":"n"})"},
        {Try<CReqWmGetBackground>, "windowManager.getBackground", window, R"({"enable":true,"name":"n"})"},
        {Try<CReqWmSetRotateMode>, "windowManager.setRotateMode", R"({"channel":0,"window":1,"rotate":90})"},
        {Try<CReqWindowSetMode>, "windowManager.setMode", R"({"channel":0,"window":1,"mode":"Split4"})",
         R"({"windows":[{"window":1,"zorder":2,"rect":[1,2,3,4],"ControlID":"c"}]})"},
        {Try<CReqWindowSetAnnotation>, "windowManager.setPostil",
         R"({"channel":0,"Window":1,"AnnotationState":"End","Point":[-1,2],"Color":[1,2,3,4],"Thickness":5})", "{}"},
        {Try<CReqWindowClearAnnotation>, "windowManager.clearPostil", R"({"channel":0,"Window":1})", "{}"},
        {Try<CReqWindowSetExceptionLevel>, "windowManager.setExceptionLevel", R"({"channel":0,"window":1,"level":2})"},
        {Try<CReqWindowSetMeetingMode>, "windowManager.setMeetingMode", R"({"channel":0,"window":1,"enable":true})"},
        {Try<CReqWindowLockPosition>, "windowManager.lockPosition", R"({"channel":0,"window":1,"lock":true})"},
    });
    CReqWindowSetMode mode;
    EXPECT_EQ(Receive(mode, R"({"result":true})"), QX_ERROR_ANSWER);
}

TEST(WindowManager, NamesTheOutput)
{
    CReqWindowManagerInstance instance;
    instance.in.nChannel = 3;
    EXPECT_EQ(Sent(instance), R"(windowManager.factory.instance { "channel" : 3, "composite" : null })");
    instance.in.pszCompositeID = "";
    EXPECT_EQ(Sent(instance), R"(windowManager.factory.instance { "channel" : null, "composite" : "" })");
    CReqWindowManagerGetVolumeColumnMode volume;
    volume.in.nChannel = -1;
    EXPECT_EQ(Sent(volume), R"(windowManager.getVolumeColumn { "channel" : -1 })");
    volume.in.pszCompositeID = "";
    EXPECT_EQ(Sent(volume), R"(windowManager.getVolumeColumn { "compositeID" : "" })");
    volume.SetRequestInfo({1, 2, 3});
    EXPECT_EQ(Sent(volume), "windowManager.getVolumeColumn null");
    CReqWindowManagerDestroy destroy;
    EXPECT_EQ(Sent(destroy), "windowManager.destroy null");
}

TEST(WindowManager, CopiesBetweenVersions)
{
    ExpectCopies(CopyWmOutputParam, CopyWmWindowParam, CopyWmZorderParam, CopyWmZorderInfo, CopyWmTourParam,
                 CopyWmTourStatusItem, CopyWmTourStatusInfo, CopyWmWorkModeParam, CopyWmWorkModeInfo,
                 CopyWmCorridorModeParam, CopyWmCorridorModeInfo, CopyWmVolumeColumnParam, CopyWmVolumeColumnInfo);
}

TEST(WindowManager, PacksOperations)
{
    const auto packed = [](auto pack, const auto& record) {
        Value params;
        EXPECT_TRUE(pack(params, &record));
        return params;
    };
    EXPECT_EQ(packed(PackCompositeAddress, WmAddress{.nChannel = -1}), Parse(R"({"channel":-1,"composite":null})"));
    EXPECT_EQ(packed(PackWindowNumber, WmWindowNumber{.nWindow = 1}), Parse(R"({"window":1})"));
    EXPECT_EQ(packed(PackWindowRect, WmWindowRect{.nWindow = 1, .rcRect = {-1, 2, 3, 4}}),
              Parse(R"({"window":1,"rect":[-1,2,3,4]})"));
    EXPECT_EQ(packed(PackWindowOperation,
                     WmWindowOperation{.nWindow = 1, .nOperation = 2, .nFlag = 3, .nZDelta = -4, .stuPoint = {5, -6}}),
              Parse(R"({"window":1,"info":{"Operation":2,"Flag":3,"ZDelta":-4,"Point":[5,-6]}})"));
}
