#include "ktprotocolstack/system/RemoteFileManager.h"

#include "ktprotocolstack/system/Gateway.h"
#include "ktprotocolstack/system/SmartLock.h"
#include "ktprotocolstack/system/SmdDataFinder.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(RemoteFileManager, SendsAndReads)
{
    ExpectRequests({
        {Try<RemoteFileManager::UploadFile>, "RemoteFileManager.uploadFile",
         R"({"Channel":3,"fileName":"f","fileLength":5,"Path":"p","Status":"Uploading"})"},
        {Try<RemoteFileManager::UploadFile>, "RemoteFileManager.uploadFile",
         R"({"Channel":3,"fileName":"f","fileLength":0,"Status":"Begin"})"},
        {Try<RemoteFileManager::List>, "RemoteFileManager.list", R"({"Channel":3,"Path":"p"})",
         R"({"FileInfo":[{"Path":"a","Size":5},{"Path":"b","Size":6}]})"},
        {Try<RemoteFileManager::Rename>, "RemoteFileManager.rename", R"({"Channel":3,"OldName":"a","NewName":"b"})"},
        {Try<RemoteFileManager::RemoveFiles>, "RemoteFileManager.removeFiles",
         R"({"Channel":3,"FileName":["a","b","c"]})"},
    });
    RemoteFileManager::RemoveFiles nothing;
    EXPECT_EQ(TextOf(nothing), "");
}

TEST(RemoteFileManager, AsksBeforeAnUpload)
{
    for (const auto& [folder, path] : {std::pair{"dir", "dir/a.bin"}, {"dir/", "dir/a.bin"}, {"", "a.bin"}}) {
        RemoteFileManager::PreUploadFile request;
        strcpy(request.in.szFolder, folder);
        strcpy(request.in.szFileName, "a.bin");
        EXPECT_EQ(Parse(TextOf(request))["params"]["filePath"].asString(), path);
        EXPECT_EQ(Receive(request, R"({"result":true,"params":{"Continue2Upload":true,"Details":{"Reason":9}}})"), 0);
        EXPECT_TRUE(request.out.bContinue2Upload);
        EXPECT_EQ(request.out.nReason, 0);
        EXPECT_EQ(Receive(request, R"({"result":true,"params":{}})"), QX_ERROR_ANSWER);
    }
}

TEST(Gateway, SendsAndReads)
{
    Echo::ExpectAll<GatewayChannel, GatewayChannelList, DeviceUuid, VersionInfo>();
    ExpectPacks(PackGatewayChannel, R"({"channel":1})");
    ExpectPacks(PackGatewayChannels, R"({"channel":[1,2]})");
    ExpectPacks(PackDeviceUuid, R"({"uuid":"u"})");
    ExpectParses(ParseVersionInfo, R"({"version":{"Version":"1","BuildDate":"2024-02-03 04:05:06"}})");
    const auto caps = std::make_unique<GatewayCaps>();
    ParseGatewayCaps(Parse(R"({"caps":[{"isSupportGetWay":2},{"isSupportGetWay":1}],"returnCode":["Ok","x"]})"),
                     caps.get());
    EXPECT_EQ(caps->nCapsCount, 2);
    EXPECT_FALSE(caps->stuCaps[0].bIsSupportGetWay);
    EXPECT_TRUE(caps->stuCaps[1].bIsSupportGetWay);
    EXPECT_EQ(caps->emReturnCodes[0], 1);
    EXPECT_EQ(caps->emReturnCodes[1], 0);
}

TEST(SmdDataFinder, SendsAndReads)
{
    Echo::ExpectAll<SmdFindResults>();
    const std::string rest = R"("StartTime":"2024-02-03 04:05:06","EndTime":"2024-02-04 04:05:06","Order":""}})";
    const std::string one = R"({"Condition":{"Channel":3,)" + rest;
    const std::string several = R"({"Condition":{"Channels":[3,4],"SmdType":["smdTypeVehicle",""],)" + rest;
    ExpectRequests({
        {Try<CStartFindSMDData>, "SmdDataFinder.startFind", one.c_str(), R"({"Token":5,"Count":6})"},
        {Try<CStartFindSMDData>, "SmdDataFinder.startFind", several.c_str(), R"({"Token":5,"Count":6})"},
        {Try<CDoFindSMDData>, "SmdDataFinder.doFind", R"({"Token":5,"Offset":0,"Count":6})",
         R"({"SmdInfo":[{"Channel":3,"Type":"smdTypeHuman"}]})"},
        {Try<CStopFindSMDData>, "SmdDataFinder.stopFind", R"({"Token":5})"},
    });
}

TEST(SystemSmartLock, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqSetSmartLockUserName>, "SmartLock.setUserIDtoName", R"({"SN":"s","Type":2,"UserID":"u","Name":"n"})"},
        {Try<CReqSetSmartLockUserName>, "SmartLock.setUserIDtoName", R"({"SN":"s","UserID":"u","Name":"n"})"},
        {Try<CReqGetSmartLockRegisterInfo>, "SmartLock.getUserIDRegisterInfo", R"({"SN":"s","offset":64,"count":32})",
         R"({"total":70,"RegisterInfo":[{"Type":5,"Name":"n"},{"Type":3}]})",
         R"({"total":70,"RegisterInfo":[{"Type":0,"Name":"n"},{"Type":3}]})"},
    });
}
