#include "ktprotocolstack/system/MagicBox.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(MagicBox, SendsAndReads)
{
    Echo::ExpectAll<MagicBoxSystemInfo, MagicBoxWorkModeCaps, PicInPicChannelList, RemotePreviewChannelList,
                    ProductDefinitionInfo, ProductAbroadInfo, ProductVendorInfo, DeviceCodeRequest, DeviceTypeInfo,
                    DeviceCodeInfo, DeviceTypeTextInfo, SerialNumberInfo, DeviceNameInfo, SoftwareVersionInfo,
                    SubModuleList>();
    ExpectRequests({
        {Try<CReqSystemInstance>, "magicBox.factory.instance"},
        {Try<CReqProductionDefnitionInstance>, "magicBox.factory.instance"},
        {Try<CReqSystemDestroy>, "magicBox.destroy"},
        {Try<CReqGetCPUCount>, "magicBox.getCPUCount", "null", R"({"count":4})"},
        {Try<CReqGetCPUUsage>, "magicBox.getCPUUsage", R"({"index":3})", R"({"usage":40})"},
        {Try<CReqGetMemoryInfo>, "magicBox.getMemoryInfo", "null", R"({"total":3221225472.0,"free":1572864})",
         R"({"total":3221225472.0,"free":1048576.0})"},
        {Try<CReqGetMemoryInfo>, "magicBox.getMemoryInfo", "null", R"({"total":1e30})",
         R"({"total":4503599626321920.0})"},
        {Try<CReqGetSystemInfo>, "magicBox.getSystemInfoNew", "null",
         R"({"info":{"hasRTC":true,"MCUVersion":["1","2"]}})"},
        {Try<CReqMagicBoxRemoteSleep>, "magicBox.remoteSleep"},
        {Try<CReqMagicBoxExit>, "magicBox.exit"},
        {Try<CReqMagicBoxRebootDevice>, "magicBox.reboot"},
        {Try<CReqMagicBoxGetWorkModeCaps>, "magicBox.getWorkModeCaps", "null",
         R"({"SupportWorkMode":true,"WorkModes":[0,5,6,"2",-1]})",
         R"({"SupportWorkMode":true,"WorkModes":[0,5,null,null,null]})"},
        {Try<CReqDelayReboot>, "magicBox.rebootDelay", R"({"delay":30})"},
    });
}

TEST(MagicBox, ListsTheChannelsOfADefinition)
{
    CReqGetProductionDefnition request;
    Value answer = Parse(R"({"result":true})");
    for (int i = 0; i < 300; ++i) answer["params"]["definition"][i]["Channel"] = i;
    EXPECT_NE(Receive(request, answer.toCompactString()), 0);
    strcpy(request.in.value, "PicInPicCom4");
    EXPECT_EQ(Sent(request), R"(magicBox.getProductDefinition { "name" : "PicInPicCom4" })");
    EXPECT_EQ(Receive(request, answer.toCompactString()), 0);
    EXPECT_EQ(std::get<PicInPicChannelList>(request.definition).nCount, 255);
    strcpy(request.in.value, "RemotePreviewChannel");
    EXPECT_EQ(Receive(request, answer.toCompactString()), 0);
    EXPECT_EQ(std::get<RemotePreviewChannelList>(request.definition).nCount, 256);
    EXPECT_EQ(std::get<RemotePreviewChannelList>(request.definition).nChannels[255].nChannel, 255);
}

TEST(MagicBox, ReadsWhatAProductCanDo)
{
    const auto info = std::make_unique<ProductDefinitionInfo>();
    ParseProductDefinition(
        Parse(R"({"definition":{"VideoStandards":["NTSC","PAL","SECAM"],"DefaultVideoStandard":"NTSC",
        "LightingControl":{"ModeList":["On-Off","ZoomPrio"]},"PtzProtocolList":["","PELCO-D","PELCO-P"],"3G":3,
        "Traffic":{"SupportBreaking":2,"SupportBreaking1":"1"},"PtzMotionRange":{"HorizontalAngle":[1,2],
        "VerticalAngle":[3]},"VideoAnalyse":{"Support":true,"SupportRules":["a"]},"WlanScanAndConfig":"V3"}})"),
        info.get());
    EXPECT_EQ(info->nVideoStandards, 3);
    EXPECT_EQ(info->emDefaultVideoStandard, 1);
    EXPECT_EQ(info->nModeList, 1);
    EXPECT_STREQ(info->szPtzProtocolList, ";PELCO-D;PELCO-P");
    EXPECT_EQ(info->nThreeG, 3);
    EXPECT_EQ(info->nSupportBreaking, 2u);
    EXPECT_EQ(info->nSupportBreaking1, 0u);
    EXPECT_EQ(info->nHorizontalAngle[1], 2);
    EXPECT_EQ(info->nVerticalAngle[0], 0);
    EXPECT_TRUE(info->bVideoAnalyse && info->bVideoAnalysis);
    EXPECT_STREQ(info->szSupportRules[0], "");
    EXPECT_EQ(info->emWlanScanAndConfig, 2);
    for (const auto& [sent, read] : {std::pair{"0", 1}, {"1", 0}, {"2", 1}, {"3", 1}, {"null", 1}}) {
        ParseProductDefinition(Parse(std::string(R"({"definition":{"AudioTrackType":)") + sent + "}}"), info.get());
        EXPECT_EQ(info->nAudioTrackType, read) << sent;
    }
}

TEST(MagicBox, ReadsChipData)
{
    const auto list = std::make_unique<SubModuleList>();
    const std::string data = "YWFh";  // aaa
    std::string large;
    for (int i = 0; i < 200; ++i) large += data;
    Read(Parse(R"({"subModules":[{"State":"Exception","GMChipUpdateInfo":")" + data +
               R"("},{"GMChipUpdateInfo":5},{"GMChipUpdateInfo":")" + large + R"("}]})"),
         *list);
    EXPECT_EQ(list->nCount, 3);
    EXPECT_EQ(list->stuModules[0].emState, 2);
    EXPECT_EQ(list->stuModules[0].stuChipUpdate.nLength, 3);
    EXPECT_EQ(list->stuModules[0].stuChipUpdate.byData[2], 'a');
    EXPECT_EQ(list->stuModules[1].stuChipUpdate.nLength, 0);
    EXPECT_EQ(list->stuModules[2].stuChipUpdate.nLength, 512);
}

TEST(MagicBox, HasNamedReadersWritersAndCopies)
{
    ExpectParses(ParseProductAbroadInfo, R"({"AbroadInfo":"Oversea"})");
    ExpectParses(ParseDeviceCode, R"({"code":"c"})");
    ExpectParses(ParseDeviceTypeInfo, R"({"type":"t"})", R"({"type":""})");
    ExpectParses(ParseDeviceTypeShort, R"({"type":"0123456789abcdefg"})", R"({"type":"0123456789abcde"})");
    ExpectParses(ParseSerialNumberInfo, R"({"sn":"s"})");
    ExpectParses(ParseDeviceNameInfo, R"({"name":"n"})");
    ExpectParses(ParseVersionText, R"({"version":"1.2"})");
    ExpectParses(ParseSoftwareVersionInfo, R"({"version":{"Version":"1","PeripheralVersions":[{"Peripheral":11}]}})");
    ExpectParses(ParseSubModuleList, R"({"subModules":[{"ModuleName":"m","State":"Normal"}]})");
    ExpectPacks(PackDeviceCodeRequest, R"({"type":"","code":"c"})");
    ExpectPacks(PackDeviceCodeType, R"({"code":"c"})", R"({"type":""})");

    const std::string text(40, 'v');
    ProductVendorInfo vendor{};
    EXPECT_TRUE(ParseProductVendorInfo(Parse(R"({"vendor":")" + text + "\"}"), &vendor));
    EXPECT_EQ(vendor.szVendor, text.substr(0, 15));
    EXPECT_EQ(vendor.szVendorEx, text.substr(0, 31));
    EXPECT_TRUE(ParseProductVendorInfo(Parse("{}"), &vendor));
    EXPECT_STREQ(vendor.szVendor, "");
    DeviceTypeTextInfo type{};
    EXPECT_TRUE(ParseDeviceTypeText(Parse(R"({"type":")" + text + "\"}"), &type));
    EXPECT_EQ(type.szType, text.substr(0, 31));
    EXPECT_EQ(type.szTypeEx, text);

    ExpectCopies(CopyMagicBoxMemoryInfo, CopyMagicBoxMemoryEntry, CopyMagicBoxTableEntry, CopyMagicBoxEntryTable,
                 CopyMagicBoxInt64Record);
    MagicBoxMemoryEntry entry{.nValue = 1, .stuMemory{.nFree = 2}}, entryCopy{};
    MagicBoxEntryTable table{.nValue2 = 3}, tableCopy{};
    MagicBoxInt64Record numbers{.nValue5 = 5}, numbersCopy{};
    table.stuEntries[15].nValue = 4;
    CopyMagicBoxMemoryEntry(&entry, &entryCopy);
    CopyMagicBoxEntryTable(&table, &tableCopy);
    CopyMagicBoxInt64Record(&numbers, &numbersCopy);
    EXPECT_TRUE(entryCopy.nValue == 1 && entryCopy.stuMemory.nFree == 2);
    EXPECT_TRUE(tableCopy.nValue2 == 3 && tableCopy.stuEntries[15].nValue == 4);
    EXPECT_EQ(numbersCopy.nValue5, 5);
}
