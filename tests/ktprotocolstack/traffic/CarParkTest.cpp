#include "ktprotocolstack/traffic/RtscTask.h"
#include "ktprotocolstack/traffic/SecurityImExport.h"
#include "ktprotocolstack/traffic/TrafficParking.h"
#include "ktprotocolstack/traffic/VehiclesDistribution.h"
#include "tests/Copies.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::traffic;

TEST(RtscTask, SetsAndReadsModes)
{
    Echo::ExpectAll<RtscGlobalParameter, RtscRunningInfoResult>();
    ExpectRequests({
        {Try<CReqSetBackupMode>, "RtscTask.setBackupMode", R"({"ctrl":1})", R"({"error":8})"},
        {Try<CReqSetGlobalMode>, "RtscTask.setGlobalMode", R"({"mode":1})"},
        {Try<CReqGetGlobalMode>, "RtscTask.getGlobalMode", "null", R"({"mode":1})"},
        {Try<CReqGetGlobalParameter>, "RtscTask.getGlobalParameter", "null",
         R"({"faultLevel":6,"GATType":3,"percentageVal":[1,2,3,4,5,6],"platformCtrlVal":[7]})"},
        {Try<CReqGetRunningInfo>, "RtscTask.getRunningInfo", R"({"Type":1})",
         R"({"Type":1,"Longitude":[1.5,2.5],"Time":1700000000,"Status":4,"ControlMode":9,
             "LaneState":{"EnterLaneState":[{"EnterDir":1,"LaneInfo":[{"Type":2}]}]},
             "LaneCtrlState":{"CtrlInfo":[{"Type":1,"No":2,"Dir":3,"Status":4}]},
             "NextStepInfo":{"StepInfo":[{"LampInfo":[{"Type":15,"StepSequence":[{"Color":[1,2,3,4],"Time":5}]}]}]}})",
         R"({"Type":1,"Longitude":[1.5,2.5],"Time":1700000000,"Status":null,"ControlMode":9,
             "LaneState":{"EnterLaneState":[{"EnterDir":1,"LaneInfo":[{"Type":2}]}]},
             "LaneCtrlState":{"CtrlInfo":[{"Type":1,"No":2,"Dir":3,"Status":4}]},
             "NextStepInfo":{"StepInfo":[{"LampInfo":[{"Type":15,"StepSequence":[{"Color":[1,2,3,4],"Time":5}]}]}]}})"},
    });

    for (const auto& [sent, read] : std::initializer_list<std::pair<const char*, int>>{{R"({"error":0})", 0},
                                                                                       {R"({"error":8})", 4},
                                                                                       {R"({"error":16384})", 15},
                                                                                       {R"({"error":3})", -1},
                                                                                       {R"({"error":32768})", -1},
                                                                                       {R"({"error":-1})", -1},
                                                                                       {"{}", -1}}) {
        CReqSetBackupMode backup;
        EXPECT_EQ(Receive(backup, std::string(R"({"result":true,"params":)") + sent + "}"), 0);
        EXPECT_EQ(backup.out.error, read) << sent;
    }
    const auto running = std::make_unique<CReqGetRunningInfo>();
    EXPECT_EQ(Receive(*running, R"({"result":true,"params":{"Time":4102444800}})"), 0);
    EXPECT_EQ(running->out.time.nYear, 2100);
    for (const auto& [seconds, year] : {std::pair{"-86400", 1969}, {"7258118400", 2200}}) {
        EXPECT_EQ(Receive(*running, std::string(R"({"result":true,"params":{"Time":)") + seconds + "}}"), 0);
        EXPECT_EQ(running->out.time.nYear, year);
    }

    CReqSetGlobalParameter set;
    set.in.startUpTimeCount = 5;
    EXPECT_EQ(Parse(TextOf(set))["params"]["StartUpTime"].size(), 3u);
    EXPECT_TRUE(Parse(TextOf(set))["params"]["StartUpLamp"].isNull());
    ExpectPlain<CReqSetGlobalParameter>(Sent(*std::make_unique<CReqSetGlobalParameter>()), int(0x80000015));
}

TEST(TrafficParking, KnowsCarsAndSpaces)
{
    Echo::ExpectAll<ParkInfo, RemoveParkingCarParam, ParkScreenInfo, ParkSpaceLightGroup, ParkingCarInfo,
                    ParkingInfoChange>();
    ExpectRequests({
        {Try<CReqSetOrderState>, "trafficParking.setOrderState",
         R"({"state":[{"Lane":3,"State":"Free"},{"Lane":4,"State":""}]})"},
        {Try<CReqSetParkInfo>, "trafficParking.setParkInfo",
         R"({"PlateNumber":"AB123","ParkTime":1,"MasterofCar":"m","UserType":"u","RemainDay":2,"ParkCharge":"3",
             "RemainSpace":4,"PassEnable":1,"InTime":"2024-05-07 08:09:10","OutTime":"2024-05-07 09:09:10",
             "Status":"Normal","Custom":"c","SubUserType":"s","Remarks":"r","Resource":"e","ParkTimeout":5})"},
        {Try<CReqSetParkingRule>, "trafficParking.setParkingRule", R"({"ParkingTimeThreshold":5})"},
        {Try<CReqRemoveParkingCarInfo>, "trafficParking.removeParkingCarInfo",
         R"({"ParkingNo":"1","PlateNumber":["a","b"]})"},
    });
    ExpectRefused<CReqRemoveParkingCarInfo>();
    CReqSetOrderState none;
    const Value text = Parse(TextOf(none));
    EXPECT_TRUE(text.isMember("object"));
    EXPECT_FALSE(text.isMember("params"));

    ExpectCopies(CopyParkingOrderState, CopyParkingOrderStateParam, CopyParkInfo);
    ExpectPacks(PackParkScreenInfo, R"({"BroadcastInfo":[{"Text":"t","Type":1}]})");
    ExpectPacks(PackParkRemainSpace, R"({"RemainSpace":4})");
    ExpectPacks(PackParkingCarInfo, R"({"Channel":1,"PlateNumber":"a","ParkingNo":"b","NeedPicData":1})");
    ExpectPacksAmongOthers(PackParkingInfoChange, R"({"ModifiedParkingInfo":{"PlateNumber":"a"}})");
    ExpectPacksAmongOthers(PackParkSpaceLightGroup, R"({"SpecialSpace":{"SpaceOrder":{"Bule":1}}})");
    ExpectParses(ParseParkSpaceLightGroup, R"({"NormalSpace":{"SpaceFull":{"White":2}}})");

    ParkSpaceLightPlan plan{.physicalLane = -1, .customParkNo = "p", .steps = {{1, 1, 5}, {2, 4, 5}, {9, 2, 5}}};
    Value written;
    EXPECT_TRUE(PackParkSpaceLightPlan(&plan, written));
    EXPECT_TRUE(written["PhysicalLane"].isNull());
    ASSERT_EQ(written["LightPlan"].size(), 2u);
    EXPECT_EQ(written["LightPlan"][0]["Color"].asString(), "Red");
    EXPECT_EQ(written["LightPlan"][1]["Color"].asString(), "");
    plan.physicalLane = 256;
    EXPECT_FALSE(PackParkSpaceLightPlan(&plan, written));
}

TEST(VehiclesDistribution, Counts)
{
    Echo::ExpectAll<VehiclesInfoParam, VehiclesDistributionData>();
    ExpectRequests({
        {Try<CReqGetVehiclesInfo>, "vehiclesDistribution.getRealTimeVehiclesInfoByRegion",
         R"({"Channel":1,"Region":[[1,2],[3,4]]})", R"({"VehiclesInfo":{"VehicleQuantity":5}})"},
        {Try<CReqDetachVehiclesDistributionData>, "vehiclesDistribution.detach", R"({"SID":1,"Channel":2})"},
    });
    CReqAttachVehiclesDistributionData attach;
    EXPECT_EQ(Sent(attach), R"(vehiclesDistribution.attach { "Channel" : 0 })");
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":5}})"), 0);
    EXPECT_EQ(attach.GetSID(), 5u);
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyVehiclesData","params":{"SID":8,"VehiclesData":[
                                  {"RuleId":3,"Region":[[5,7,9],[1,2]],"RuleName":"n"}]}})"),
              0);
    EXPECT_EQ(attach.out.rules[0].regionPointCount, 2u);
    EXPECT_EQ(attach.GetSID(), 8u);
    EXPECT_EQ(attach.out.rules[0].region[1].nSecond, 2u);
}

TEST(SecurityImExport, MovesData)
{
    ExpectRequests({
        {Try<CReqSecurityPrepareExportData>, "SecurityImExport.prepareExportData", R"({"fileTypeMask":1,"key":"k"})"},
        {Try<CReqSecurityExportDataEx>, "SecurityImExport.exportDataEx",
         R"({"key":"k","fileTypeMask":1,"offset":2,"needLength":3})", R"({"packLength":3})"},
        {Try<CReqSecurityImportDataEx>, "SecurityImExport.importDataEx",
         R"({"key":"k","isOverWrite":true,"status":"Append","length":3})"},
        {Try<CReqSecurityGetCpas>, "SecurityImExport.getCaps", "null", R"({"SupportTypes":[1,2]})"},
        {Try<CReqSecurityGetTaskStatus>, "SecurityImExport.getTaskStatus", R"({"Type":1})",
         R"({"TaskType":"Import","Status":"Failed","ErrorCode":"e","Progress":50})"},
    });
    CReqSecurityGetTaskStatus status;
    EXPECT_EQ(Receive(status, R"({"result":true,"params":{"Status":"Running","ErrorCode":"e"}})"), 0);
    EXPECT_STREQ(status.out.errorCode, "");
    EXPECT_EQ(Receive(status, R"({"result":true,"params":{"Status":"Failed","ErrorCode":"e"}})"), 0);
    EXPECT_STREQ(status.out.errorCode, "e");
}
