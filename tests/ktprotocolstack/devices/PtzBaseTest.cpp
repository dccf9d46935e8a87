#include "ktprotocolstack/devices/PtzBase.h"

#include "ktprotocolstack/devices/MPTStatus.h"
#include "ktprotocolstack/devices/Projector.h"
#include "ktprotocolstack/devices/TemperCorrection.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::devices;

TEST(PtzBase, SendsAndReads)
{
    const char* query = R"({"channel":3,"zoom":0.5})";
    const char* value = R"({"value":5,"minValue":6,"maxValue":7})";
    ExpectRequests({
        {Try<PtzBase::CReqMoveAbsolutely>, "ptzBase.moveAbsolutely",
         R"({"channel":3,"zoomFlag":1,"position":[1,2,3],"speed":[4,5,6],"RegionCode":7})"},
        {Try<PtzBase::CReqMoveAbsolutelyOnlyPT>, "ptzBase.moveAbsolutelyOnlyPT",
         R"({"channel":3,"positionP":1,"positionT":2,"speedP":3,"speedT":4})"},
        {Try<PtzBase::CReqMoveAbsolutelyOnlyZoom>, "ptzBase.moveAbsolutelyOnlyZoom",
         R"({"channel":3,"zoomValue":1,"zoomFlag":2,"zoomSpeed":3})"},
        {Try<PtzBase::CReqPtzBaseMoveContinuously>, "ptzBase.moveContinuouslyEx",
         R"({"channel":3,"speedFlag":1,"speedParams":{"speed":[1,2,3],"timeout":4,"zoomSource":0}})"},
        {Try<PtzBase::CReqPtzBasesetFocusMapValue>, "ptzBase.setFocusMapValue", R"({"channel":3,"focusMapValue":5})"},
        {Try<PtzBase::CReqPtzBaseGetHFovValue>, "ptzBase.getHFovValue", query, value},
        {Try<PtzBase::CReqPtzBaseGetFocusValue>, "ptzBase.getFocusValue", query, value},
        {Try<PtzBase::CReqPtzBaseGetVFovValue>, "ptzBase.getVFovValue", query, value},
        {Try<CReqPtzCurrentFovValue>, "ptzBase.getCurrentFovValue", R"({"channel":3})", value},
        {Try<PtzBase::CReqPtzBaseGetCenterGps>, "ptzBase.getCenterGps",
         R"({"channel":3,"PosEnable":true,"Position":[0.5,1.5]})", R"({"Longitude":0.5,"Latitude":1.5})"},
        {Try<PtzBase::CGetDueNorthDirectionAngle>, "ptzBase.getDueNorthDirectionAngle", R"({"channel":3})",
         R"({"angle":0.5})"},
    });
}

TEST(Projector, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqProjectorInstance>, "projector.factory.instance", R"({"DeviceID":"d"})"},
        {Try<CReqProjectorRise>, "projector.rise"},
        {Try<CReqProjectorFall>, "projector.fall"},
        {Try<CReqProjectorStop>, "projector.stop"},
        {Try<CReqProjectorDestroy>, "projector.destroy"},
    });
    CReqProjectorInstance nameless;
    EXPECT_EQ(TextOf(nameless), "");
}

TEST(MPTStatus, ReadsTheStateAskedFor)
{
    const struct
    {
        int type;
        const char *name, *status;
        int expected;
    } kCases[] = {{1, "MPTBase", "OFF", 2},
                  {2, "ExtCamera", "Abnormal", 2},
                  {3, "NetConnection", "MPTBase", 4},
                  {3, "NetConnection", "wifi", 0},
                  {4, "", "ON", 0}};
    CReqQueryMPTStatus request;
    MPTStatus found{};
    for (const auto& [type, name, status, expected] : kCases) {
        request.in.emType = type;
        EXPECT_EQ(Parse(TextOf(request))["params"]["name"].asString(), name);
        EXPECT_EQ(Receive(request, std::string(R"({"result":true,"params":{"status":")") + status + "\"}}"), 0);
        EXPECT_EQ(request.GetStatus(&found), *name ? 0 : QX_ERROR_PARAMETER);
        EXPECT_EQ(found.nStatus, expected) << status;
    }
    request.in.emType = "ExtCamera";
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"other":1}})"), 0);
    EXPECT_EQ(request.GetStatus(&found), 0);
    EXPECT_EQ(found.nStatus, 0);
    request.in.emType = "MPTBase";
    EXPECT_EQ(Receive(request, R"({"result":true})"), 0);
    EXPECT_EQ(request.GetStatus(&found), 0);
    EXPECT_EQ(found.nStatus, MPTBaseState("OFF"));
    EXPECT_EQ(request.GetStatus(nullptr), QX_ERROR_PARAMETER);
    found.dwSize = 0;
    EXPECT_EQ(request.GetStatus(&found), QX_ERROR_PARAMETER);
}

TEST(TemperCorrection, SendsAndReads)
{
    ExpectRequests({
        {Try<ReqRadiometryGetCurrentHotColdSpotInfo>, "TemperCorrection.getCurrentHotColdSpot", R"({"Channel":3})",
         R"({"info":{"HotPoint":[10,20],"ColdPoint":[30],"HotSpotValue":0.5,"TemperatureUnit":1}})",
         R"({"info":{"HotPoint":[10,20],"ColdPoint":[0,0],"HotSpotValue":0.5,"TemperatureUnit":1}})"},
        {Try<CReqGetThermoReceptorParam>, "TemperCorrection.getThermoReceptorParam", R"({"channel":3})",
         R"({"info":{"HourseTemp":1,"TECTemp":2,"BoardTemp":3}})"},
    });
}
