#include "ktprotocolstack/traffic/ScrapsteelDetect.h"
#include "ktprotocolstack/traffic/VehicleFlowStat.h"
#include "ktprotocolstack/traffic/VehicleRegisterDB.h"
#include "ktprotocolstack/traffic/WaterDataStatServer.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::traffic;

TEST(Vehicles, ComeBack)
{
    Echo::ExpectAll<VehicleRegisterInfo, VehicleRegisterGroupModifyParam, VehicleRegisterGroupList,
                    VehicleRegisterDeleteVehicleParam, VehicleRegisterFilterCondition,
                    VehicleRegisterDeleteByConditionParam, VehicleRegisterDoFindResult, GasStationCarInfo,
                    VehicleFlowCameraList, ScrapsteelLayerDetectInfo, ScrapsteelPunishResult, WaterDataCapsInfo,
                    WaterDataQueryParam, WaterDataInfo, WaterDataFindCondition, WaterDataFindResult>();
}

TEST(Vehicles, SendAndRead)
{
    ExpectRequests({
        {Try<CReqVehicleRegisterDBCreateGroup>, "VehicleRegisterDB.createGroup",
         R"({"group":{"GroupName":"n","GroupDetail":"d","GroupType":"BlackListDB"}})", R"({"groupID":"g"})"},
        {Try<CReqVehicleRegisterDBDeleteGroup>, "VehicleRegisterDB.deleteGroup", R"({"groupID":"g"})"},
        {Try<CReqModifyGroupForVehicleRegisterDB>, "VehicleRegisterDB.modifyGroup",
         R"({"group":{"GroupID":"g","GroupName":"n","GroupDetail":"d","GroupType":"WhiteListDB"}})"},
        {Try<CReqFindGroupFormVehicleRegisterDB>, "VehicleRegisterDB.findGroup", R"({"groupID":"g"})",
         R"({"GroupList":[{"groupType":"WhiteListDB","groupSize":4,"channels":[1,2]}]})"},
        {Try<CReqDeleteVehicleFromVehicleRegisterDB>, "VehicleRegisterDB.deleteVehicle",
         R"({"vehicle":{"groupID":"g","plateNumber":"p","UID":5}})"},
        {Try<CReqDoFindVehicleRegisterDB>, "VehicleRegisterDB.doFind",
         R"({"condition":{"token":3,"beginNumber":0,"count":2}})",
         R"({"results":{"found":9,"candidates":[{"DifferentAttributres":["Brand","?"],
             "Vehicle":{"UID":5,"Brand":-1,"Sex":"Male","VehicleColor":[1,2,3,4]}}]}})",
         R"({"results":{"found":9,"candidates":[{"DifferentAttributres":["Brand",""],
             "Vehicle":{"UID":5,"Brand":-1,"Sex":"Male","VehicleColor":[1,2,3,4]}}]}})"},
        {Try<CReqStopFindVehicleRegisterDB>, "VehicleRegisterDB.stopFind", R"({"token":3})"},
        {Try<CReqVehicleFlowStatGetGasStationCar>, "VehicleFlowStat.getGasStationCar",
         R"({"RequestTime":1,"OperationType":1,"OilgunIndex":2,"ReturnType":3})",
         R"({"RespondCode":9,"Plate":"p","Category":"Motorcycle"})",
         R"({"RespondCode":null,"Plate":"p","Category":"Motorcycle"})"},
        {Try<CReqVehicleFlowStatGetCameraList>, "VehicleFlowStat.getCameraList", "null",
         R"({"Cameras":[{"Channel":1,"Location":4}]})", R"({"Cameras":[{"Channel":1,"Location":0}]})"},
        {Try<CReqWaterDataStatServerGetCaps>, "WaterDataStatServer.getCaps", "null", R"({"Support":1})"},
        {Try<CReqWaterDataStatServerGetWaterData>, "WaterDataStatServer.getWaterData",
         R"({"Type":["PH","","BlackSmellyLevel"]})",
         R"({"Quality":5,"UploadInfo":{"PH":7.5,"TSI":1.5,"BlackSmellyLevel":"Light"},"FlunkType":["NH3-N"]})"},
        {Try<CReqStartFindWaterDataStatServer>, "WaterDataStatServer.startFind",
         R"({"condition":{"StartTime":"2023-01-02 03:04:05.6","EndTime":"2023-01-02 03:04:05.7","Type":["PH"],
             "PresetID":[1]}})",
         R"({"token":3,"totalCount":4})"},
        {Try<CReqStopFindWaterDataStatServer>, "WaterDataStatServer.stopFind", R"({"token":3})"},
    });
    CReqStartFindWaterDataStatServer since;
    since.in.startTime = {2023, 1, 2};
    EXPECT_EQ(SentParams(since), Parse(R"({"condition":{"StartTime":"2023-01-02 00:00:00.0"}})"));
    since.in = {.endTime = {2023, 1, 2}};
    EXPECT_EQ(SentParams(since), Parse(R"({"condition":{"EndTime":"2023-01-02 00:00:00.0"}})"));
    CReqDoFindWaterDataStatServer water;
    water.in = {sizeof water.in, 3, 0, 10};
    EXPECT_EQ(Sent(water), R"(WaterDataStatServer.doFind { "beginNumber" : 0, "count" : 10, "token" : 3 })");
    EXPECT_EQ(Receive(water, R"({"result":true,"params":{"found":2,"Quality":4,"info":[{"TN":1.5},{}]}})"), 0);
    EXPECT_EQ(water.out.records[0].measurements.values[3], 1.5f);
    EXPECT_EQ(water.out.records[1].quality, 4);
}

TEST(VehicleRegisterDB, AppendsAndFindsVehicles)
{
    CReqVehicleRegisterDBMultiAppend append;
    EXPECT_EQ(TextOf(append), "");
    const auto vehicles = std::make_unique<VehicleRegisterInfo[]>(2);
    append.in.vehicles = vehicles.get();
    EXPECT_EQ(Sent(append), R"(VehicleRegisterDB.multiAppend { "replace" : false })");
    append.in.count = 2;
    EXPECT_EQ(Parse(TextOf(append))["params"]["vehicle"].size(), 2u);
    VehicleRegisterAppendStatus statuses[4]{};
    append.out.statuses = statuses;
    append.out.capacity = 3;
    EXPECT_EQ(Receive(append, R"({"result":true,"params":{"ErrCode":[0.0,288621058,"full",0]}})"), 0);
    EXPECT_EQ(append.out.count, 3u);
    EXPECT_EQ(std::vector(statuses, statuses + 4),
              (std::vector{kVehicleAppended, kVehicleRefused202, kVehicleRefused, kVehicleRefused}));
    EXPECT_NE(TextOf(append), "");  // the next batch
    EXPECT_EQ(statuses[0], kVehicleRefused) << "no answer yet";

    CReqModifyVehicleForVehicleRegisterDB modify;
    CReqStartFindVehicleRegisterDB find;
    find.in.vehicle.vehicleColor = find.in.vehicle.plateColor = modify.in.vehicle.vehicleColor = {10, 20, 30, 0};
    find.in.vehicle.plateColorState = 1;
    const Value sent = Parse(TextOf(find))["params"]["vehicle"];
    EXPECT_EQ(sent, Parse(R"({"VehicleColor":[0,0,0,255],"PlateColor":[10,20,30,0],"PlateColorState":1})"));
    EXPECT_EQ(Parse(TextOf(modify))["params"]["vehicle"]["VehicleColor"], Parse("[10,20,30,0]"));

    CReqVehicleRegisterDBDeleteByCondition remove;
    EXPECT_EQ(TextOf(remove), "");
    remove.in.condition.vehicleColor = {10, 20, 30, 0};
    remove.in.uidCount = 5000;
    const Value removed = Parse(TextOf(remove))["params"];
    EXPECT_EQ(removed["filterCondition"]["VehicleColor"], Parse("[10,20,30,0]"));
    EXPECT_EQ(removed["UID"].size(), 1024u);
}

TEST(VehicleRegisterDB, DeletesNothingForABlankCondition)
{
    ExpectRefused<CReqVehicleRegisterDBDeleteGroup, CReqDeleteVehicleFromVehicleRegisterDB>();
    CReqVehicleRegisterDBDeleteByCondition remove;
    VehicleRegisterDeleteByConditionParam& in = remove.in;
    char* const texts[] = {in.uids[1],
                           in.condition.plateCountry,
                           in.condition.plateNumber,
                           in.condition.ownerName,
                           in.condition.certificateId,
                           in.condition.phoneNo,
                           in.condition.email,
                           in.condition.homeAddress};
    in.uidCount = 2;
    in.condition.byReserved[0] = 1;
    for (char* text : texts) {
        strcpy(text, "AB");
        EXPECT_NE(TextOf(remove), "") << text - in.groupId;
        text[0] = 0;  // what is behind it is not sent
        EXPECT_EQ(TextOf(remove), "") << text - in.groupId;
    }
    for (int32_t* number : {&in.condition.vehicleType, &in.condition.brand, &in.condition.vehicleColor.nRed}) {
        *number = 1;
        EXPECT_NE(TextOf(remove), "");
        *number = 0;
    }
    EXPECT_EQ(TextOf(remove), "");
    strcpy(in.groupId, "g");
    EXPECT_EQ(TextOf(remove), "");
    in.bWholeGroup = 1;
    EXPECT_EQ(SentParams(remove)["groupID"], Value("g"));
}

TEST(ScrapsteelDetect, SendsTheLayersOfALoad)
{
    CCalcScrapsteelPunish punish;
    const auto layers = std::make_unique<ScrapsteelLayerDetectInfo[]>(512);
    layers[0].statisticsCount = 40;
    punish.in.layers = layers.get();
    punish.in.layerCount = 600;
    const Value sent = Parse(TextOf(punish))["params"]["LayerDetectInfos"];
    EXPECT_EQ(sent.size(), 512u);
    EXPECT_EQ(sent[0]["Statistics"].size(), 32u);
    punish.in.layerCount = -1;
    EXPECT_FALSE(Parse(TextOf(punish))["params"].isMember("LayerDetectInfos"));
    EXPECT_EQ(Receive(punish, R"({"result":true,"params":{"PunishPrice":1.5}})"), 0);
    EXPECT_EQ(punish.out.punishPrice, 1.5f);
}
