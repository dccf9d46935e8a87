#include "ktprotocolstack/devices/Gyro.h"
#include "ktprotocolstack/devices/HCDZ.h"
#include "ktprotocolstack/devices/HumanInput.h"
#include "ktprotocolstack/devices/ICCard.h"
#include "ktprotocolstack/devices/ICR.h"
#include "ktprotocolstack/devices/Infrared.h"
#include "ktprotocolstack/devices/IotboxComm.h"
#include "ktprotocolstack/devices/Light.h"
#include "ktprotocolstack/devices/LiveStream.h"
#include "ktprotocolstack/devices/LocationCalibrate.h"
#include "ktprotocolstack/devices/MetalDetectInfoManager.h"
#include "ktprotocolstack/devices/MobileModule.h"
#include "ktprotocolstack/devices/NationInfo.h"
#include "ktprotocolstack/devices/PeripheralChip.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Repeated.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::devices;

TEST(PeripheralServices, SendAndRead)
{
    Echo::ExpectAll<IotboxRealData, RegulatorAlarmCaps, RegulatorAlarmCapsQuery, CalibrateAllInfo, NationInfoList,
                    LocaleTextList, MobileModuleName, SimIdentity, SimState, MobileModuleState>();
    ExpectRequests({
        {Try<CDetachGyro>, "Gyro.detach", R"({"SID":5})"},
        {Try<CDetachHook>, "HumanInput.detachHook", R"({"SID":5})"},
        {Try<CDetachIotboxComm>, "IotboxComm.detach", R"({"SID":5})"},
        {Try<CDetachMetalDetectInfoManager>, "MetalDetectInfoManager.detachMetalDetectInfo", R"({"SID":5})"},
        {Try<CReqGetMetalDetectInfo>, "MetalDetectInfoManager.getMetalDetectInfo", "null",
         R"({"MetalIntensity":5,"AlarmPositon":[1,2],"TurnOffMetalDetect":0})"},
        {Try<CReqGetHCDZData>, "HCDZ.getInfo", R"({"index":[1,2]})",
         R"({"info":[{"index":2,"AI":[1,2],"DI":[1,0],"DO":[1]}]})"},
        {Try<CReqGetHCDZCaps>, "HCDZ.getCaps", "null", R"({"caps":{"Mod":"m","Ver":5,"DO":4}})"},
        {Try<CReqGetDriverInfo>, "ICCard.getDriverInfo", "null",
         R"({"info":{"Time":1,"DriverName":"n","Type":"Signout"}})"},
        {Try<CReqGetVehicleInfo>, "ICCard.getVehicleInfo", "null", R"({"UTC":5,"Plate":"p","PulseFactor":7})"},
        {Try<CReqICRGetState>, "ICR.getState", "null", R"({"info":{"Type":"IR"}})",
         R"({"info":{"State":null,"Type":"IR"}})"},
        {Try<CReqInfraredIntance>, "Infrared.factory.instance", R"({"channel":3})"},
        {Try<CReqInfraredKeyCmd>, "Infrared.keyCommand", R"({"id":5})"},
        {Try<CReqInfraredDestroy>, "Infrared.destroy"},
        {Try<CReqLightInstance>, "Light.factory.instance"},
        {Try<CReqLightAdjudtBright>, "Light.adjustBright", R"({"Level":5})"},
        {Try<CReqLightDestroy>, "Light.destroy"},
        {Try<CReqPeripheralChipCaps>, "PeripheralChip.getCaps", "null", R"({"caps":[{"type":"TX1","count":2}]})"},
        {Try<CReqPeripheralChipGetChipUsageInfo>, "PeripheralChip.getChipUsageInfo", R"({"chip":"c"})",
         R"({"info":[{"functionalState":"SwitchToCombina","intelliUsageInfo":{"videoChannel":[1,2]}}]})"},
        {Try<CReqPeripheralChipGetStateByID>, "PeripheralChip.getStateByID", R"({"list":["a","b"]})",
         R"({"states":[{"chip":"a","state":"NotRunning"}]})"},
    });
    CReqGetDriverInfo driver;
    EXPECT_EQ(Receive(driver, R"({"result":true,"params":{"info":{"UsefulLife":2208988800}}})"), 0);
    EXPECT_EQ(driver.out.stuUsefulLife, (DateTime{2040, 1, 1, 0, 0, 0}));
    EXPECT_EQ(Receive(driver, R"({"result":true,"params":{"info":{"Time":-86400,"UsefulLife":7258118400}}})"), 0);
    EXPECT_EQ(driver.out.stuTime, (DateTime{1969, 12, 31, 0, 0, 0}));
    EXPECT_EQ(driver.out.stuUsefulLife, (DateTime{2200, 1, 1, 0, 0, 0}));
    CReqGetHCDZData data;
    EXPECT_EQ(Receive(data, R"({"result":true,"params":{"info":{"a":1}}})"), QX_ERROR_ANSWER);
}

TEST(PeripheralServices, Report)
{
    CAttachGyro gyro;
    EXPECT_EQ(Sent(gyro), "Gyro.attach null");
    EXPECT_EQ(Receive(gyro, R"({"method":"client.notifyGyroData","params":{"Data":{"AccelZ":0.5}}})"), 0);
    EXPECT_EQ(gyro.out.dbAccelZ, 0.5);
    CAttachHook hook;
    EXPECT_NE(Receive(hook, R"({"method":"client.notifyGyroData","params":{"Type":5}})"), 0);
    EXPECT_EQ(Receive(hook, R"({"method":"client.notifyHumanInput","params":{"Type":5}})"), 0);
    EXPECT_EQ(hook.out.nType, 5u);
    CAttachIotboxComm box;
    EXPECT_EQ(Receive(box, R"({"method":"client.notifyIotboxRealdata","params":{"Deviceinfo":[{"Devices":[
                              {"Tags":[{"TagName":"t","Value":0.5}]}]}]}})"),
              0);
    EXPECT_STREQ(box.out.channels[0].devices[0].tags[0].szTagName, "t");
    CAttachMetalDetectInfoManager metal;
    const std::string notice = R"({"method":"client.notifyMetalDetectInfoManager","params":{"MetalDetectInfo":{)";
    EXPECT_EQ(Receive(metal, notice + R"("TurnOffMetalDetect":1}}})"), 0);
    EXPECT_EQ(metal.out.nTurnOffMetalDetect, 2u);
    EXPECT_EQ(Receive(metal, notice + R"("WriteToFlash":-1},"SID":9}})"), 0);
    EXPECT_EQ(metal.out.nWriteToFlash, 1u);
    EXPECT_EQ(metal.GetSID(), 9u);
}

TEST(LiveStream, Pushes)
{
    CRequestPushLiveStream play;
    play.in.nChannel = 2;
    const Value sent = Parse(TextOf(play));
    EXPECT_EQ(sent["service"].asString(), "MSS");
    EXPECT_EQ(sent["params"], Parse(R"({"ForcedSSID":"","LiveDesc":{"Channel":2,"StreamType":0},
                                        "TransportDesc":{"Type":"tcp","Mode":"port","ClientIP":"","ClientPort":0}})"));
    EXPECT_NE(Receive(play, R"({"result":false,"error":{"code":77}})"), 0);
    EXPECT_EQ(play.nDeviceError, 77);
    EXPECT_EQ(Receive(play, R"({"result":true})"), 0);
    EXPECT_EQ(play.nDeviceError, 0);
    ExpectRequests({
        {Try<CTeardownPushLiveStream>, "LiveStream.teardown", R"({"SSID":"s"})"},
        {Try<CQueryPushLiveStream>, "LiveStream.query", R"({"SSID":"s"})",
         R"({"TransportDesc":{"ClientIP":"i","ClientPort":5}})"},
    });
    CQueryPushLiveStream query;
    EXPECT_EQ(Receive(query, R"({"result":true,"params":{"TransportDesc":{"ClientIP":5}}})"), QX_ERROR_ANSWER);
}

TEST(LocationCalibrate, SendsAndReads)
{
    const char* info = R"({"Info":{"ID":5,"Name":"n","Enable":true,"Longitude":1,"Latitude":2,"Altitude":0.5,)"
                       R"("CalcInfo":[[{"Location":[4294967295,2],"Position":[0.5,1.5,2.5]},)"
                       R"({"Location":[3,4],"Position":[0.5,1.5,2.5]}]]}})";
    ExpectRequests({
        {Try<CReqGetCalibrateInfo>, "LocationCalibrate.getCalibrateInfo", R"({"ID":5,"Channel":3})",
         R"({"Info":{"Name":"n","CalcInfo":[]}})"},
        {Try<CReqSetCalibrateInfo>, "LocationCalibrate.setCalibrateInfo", info},
        {Try<CReqDeleteCalibrateInfo>, "LocationCalibrate.delCalibrateInfo", R"({"ID":5})"},
        {Try<CReqGetAllCalibrateInfo>, "LocationCalibrate.getAllCalibrateInfo", R"({"Channel":3})",
         R"({"GPS":{"Longitude":5},"LocationCalibrate":{"VisualMaxHFOV":6,"Info":[{"Name":"n"}]}})"},
    });
    CReqGetCalibrateInfo get;
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"Info":{"CalcInfo":[[{"Location":[-1,2]}]]}}})"), 0);
    EXPECT_EQ(get.out.value.stuPairs[0][0].nLocation[0], -1);
}

TEST(IotboxComm, TakesAllThatItIsToldAndASignedSid)
{
    CAttachIotboxComm box;
    EXPECT_EQ(Receive(box, R"({"result":true,"params":{"SID":-5}})"), 0);
    EXPECT_EQ(box.GetSID(), -5);
    EXPECT_EQ(box.GetResultState(), 0);
    EXPECT_EQ(Receive(box, R"({"method":"client.notifyGyroData"})"), QX_ERROR_ANSWER);
    EXPECT_EQ(box.GetResultState(), 1);
    const std::string device = R"({"Tags":)" + Repeated("{}", 40) + "}";
    const std::string channel = R"({"Devices":)" + Repeated("{}", 130, device) + "}";
    EXPECT_EQ(Receive(box, R"({"method":"client.notifyIotboxRealdata","params":{"SID":-6,"Deviceinfo":)" +
                               Repeated("{}", 20, channel) + "}}"),
              0);
    EXPECT_EQ(box.GetSID(), -6);
    EXPECT_EQ(box.GetResultState(), 1);
    ASSERT_EQ(box.out.channels.size(), 20u);
    ASSERT_EQ(box.out.channels[0].devices.size(), 130u);
    EXPECT_EQ(box.out.channels[0].devices[0].tags.size(), 40u);
    EXPECT_EQ(Receive(box, R"({"method":"client.notifyIotboxRealdata","params":{}})"), 0);
    EXPECT_TRUE(box.out.channels.empty());
}

TEST(PeripheralServices, HaveNamedReadersWritersAndCopies)
{
    ExpectCopies(CopyHCDZInfoQuery, CopyHCDZInfoList, CopyHCDZCaps);
    ExpectPacks(PackRegulatorAlarmChannel, R"({"channel":3})");
    ExpectParses(ParseRegulatorAlarmCaps, R"({"regulatorAlarm":{"Support":true}})");
    ExpectPacks(PackMobileModuleName, R"({"name":"3G1"})");
    ExpectParses(ParseSimIdentity, R"({"IMSI":"1","ICCID":"2"})");
    ExpectParses(ParseSimState, R"({"State":"Pinlock"})");
    ExpectParses(ParseMobileModuleState, R"({"state":4})", R"({"state":null})");

    const auto nations = MakeRecord<NationInfoList>();
    EXPECT_TRUE(ParseNationInfo(Parse(R"({"NationInfo":[{"Language":"BrazilianPortuguese"}]})"), nations.get()));
    EXPECT_STREQ(nations->stuNations[0].szLanguage, "BrazilianPo");
    EXPECT_STREQ(nations->stuNations[0].szLanguageEx, "BrazilianPortuguese");
    EXPECT_FALSE(ParseNationInfo(Parse(R"({"NationInfo":{"a":1}})"), nations.get()));
    LocaleTextList texts{};
    EXPECT_TRUE(ParseLocaleTextList(Parse(Repeated(R"("BrazilianPortuguese")", 60)), &texts));
    EXPECT_EQ(texts.nShortCount, 50);
    EXPECT_EQ(texts.nLongCount, 50);
    EXPECT_STREQ(texts.szShortTexts[49], "BrazilianPo");
    EXPECT_STREQ(texts.szLongTexts[49], "BrazilianPortuguese");
}
