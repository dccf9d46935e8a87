/*
 * Checks the requests that upgrade a device itself and those that upgrade devices connected to it.
 * Plain requests are listed in tables that pair each request type with its method name, the
 * parameters sent and the parameters answered. Requests with more behaviour are driven by hand:
 * opening an instance, attaching to state reports, and selecting devices through a caller's array.
 * A request that refuses its input shows this by having an empty text.
 */
#include "ktprotocolstack/system/Upgrader.h"

#include "ktprotocolstack/system/RemoteUpgrader.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(Upgrader, SendsAndReads)
{
    Echo::ExpectAll<UpgradeCheckInfo, UpgradeSerialEntry, UpgradeSerialList, UpgraderStateInfo, UpgraderStreamState,
                    UpgraderCaps, UpgraderChipChoice, UpgraderExternDeviceInfo, UpgraderChipList, UpgradePiece,
                    UpgraderInstallAppendDataIn, UpgraderInstallInfo, UpgraderInstallState, UpgraderStartAction,
                    UpgraderUrlInfo, UpgraderAutoReboot, UpgraderProc>();
    // In each row "null" stands for a request without parameters. A fifth text is given where the
    // decoded answer differs from the one received: for getCaps, a missing
    // SupportExternDeviceUpgrade comes back as null. The totalLength of 5000000000 does not fit
    // into 32 bits, so it shows that the length is kept in a wider number.
    ExpectRequests({
        {Try<CReqUpgradeInstanceDestroy>, "upgrader.destroy"},
        {Try<ReqUpgradeCheck>, "upgrader.check", "null", R"({"info":{"State":"Emergency","Progress":5}})"},
        {Try<CReqUpgradeStart>, "upgrader.start"},
        {Try<CReqUpgradeAppenData>, "upgrader.appendData", R"({"length":5})"},
        {Try<CReqUpgradeAppenData>, "upgrader.appendData", R"({"length":5,"totalLength":5000000000})"},
        {Try<CReqUpgradePrepare>, "upgrader.prepare"},
        {Try<CReqUpgradeCancel>, "upgrader.cancel"},
        {Try<CReqUpgradeExecute>, "upgrader.execute"},
        {Try<CReqUpgradeGetSerial>, "upgrader.getUpdateSerial", "null",
         R"({"list":[{"vendor":"OEM","standard":"PN","build":"2024-02-03 04:05:06.7","tag2":"t"}]})"},
        {Try<CReqUpgraderGetState>, "upgrader.getState", "null", R"({"State":"SameAsOldApp","File":"f"})"},
        {Try<CReqUpgraderGetCaps>, "upgrader.getCaps", "null", R"({"Caps":{"Protocol":3}})",
         R"({"Caps":{"Protocol":3,"SupportExternDeviceUpgrade":null}})"},
        {Try<CReqUpgraderChooseChip>, "upgrader.chooseChip", R"({"chip":"Sub"})"},
        {Try<CReqUpgraderChooseChip>, "upgrader.chooseChip", R"({"chip":""})"},
        {Try<CReqUpgraderSetExternDeviceInfo>, "upgrader.setExternDeviceInfo",
         R"({"UpgradeType":1,"FileLength":2,"CheckSumType":3,"CheckSum":"c","SessionID":4})"},
        {Try<CReqUpgraderGetChipList>, "upgrader.getChipList", "null", R"({"list":["a","b"]})"},
        {Try<CReqUpgraderInstallAppendData>, "upgraderInstall.appendData", R"({"totalLength":9,"length":5})"},
    });
    ExpectPacks(PackUpgraderInstallInfo, R"({"appName":"a","reliable":true,"action":"Update","totalLength":5})");
    ExpectPacks(PackUpgraderAutoReboot, R"({"autoReboot":true})");
    ExpectParses(ParseUpgraderInstallState, R"({"Progress":5,"File":"f","State":"AppExist"})");
    ExpectPacks(PackUpgraderStartAction, R"({"urlString":"u","appName":"a","action":"updateApp"})");
    ExpectPacks(PackUpgraderUrlInfo, R"({"url":"u","param":{"checkType":1,"checkSum":"c"},"spareUrl":["v"]})");
    ExpectPacks(PackUpgraderProc, R"({"proc":-5})");
    CReqUpgradeGetSerial serial;
    // A successful answer without a list counts as an error, so a caller can tell it from an empty
    // list.
    EXPECT_EQ(Receive(serial, R"({"result":true,"params":{}})"), QX_ERROR_ANSWER);
    CReqUpgradeStart start;
    // The object member is present even though no instance was set, unlike in the request that
    // creates the instance, which must not have one.
    EXPECT_TRUE(Parse(TextOf(start)).isMember("object"));

    UpgradeCheckDetail detail{};
    EXPECT_TRUE(ParseUpgradeCheckDetail(Parse(R"({"info":{"State":"Emergency"}})"), &detail));
    // Here "Emergency" is not taken as a state: emState stays 0 and the word sets emType to 2.
    EXPECT_EQ(detail.emState, 0);
    EXPECT_EQ(detail.emType, 2);
}

TEST(Upgrader, Opens)
{
    CReqUpgradeInstance request;
    EXPECT_EQ(Parse(TextOf(request)).isMember("object"), false);
    // The result of this request is not a boolean but the number of the new instance, which later
    // calls refer to.
    EXPECT_EQ(Receive(request, R"({"result":7})"), 0);
    EXPECT_EQ(request.instance, 7u);
    // The constant is larger than the greatest int, so it is cast to compare equal to the negative
    // code that Receive returns.
    EXPECT_EQ(Receive(request, R"({"error":{"code":1}})"), int(0x90090004));
    EXPECT_EQ(Receive(request, "{"), QX_ERROR_ANSWER);
}

TEST(Upgrader, ReportsItsState)
{
    CReqUpgraderAttachState request;
    // The proc of 5 fits the first two numbers joined bit by bit, 1 | 5; adding them would give 6.
    request.SetRequestInfo({1, 5, 0});
    EXPECT_EQ(Sent(request), R"(upgrader.attachState { "proc" : 5 })");
    EXPECT_EQ(Receive(request, R"({"result":true})"), 0);
    // Starts with the quote that ends the method name, because the two messages below leave that
    // name open.
    const std::string state = R"(","params":{"State":"Upgrading","Progress":40,"File":"f"}})";
    // The same object first takes the reply to its own call and then the reports, which carry a
    // method instead of a result. A report with another method name is rejected.
    EXPECT_EQ(Receive(request, R"({"method":"client.notifyUpgraderStream)" + state), 0);
    EXPECT_EQ(request.out.emState, 8);
    EXPECT_STREQ(request.out.szFile, "f");
    // One File member fills both name fields.
    EXPECT_STREQ(request.out.szFileEx, "f");
    EXPECT_NE(Receive(request, R"({"method":"client.notifyOther)" + state), 0);
}

TEST(RemoteUpgrader, SendsAndReads)
{
    Echo::ExpectAll<UpdateSerialInfo, UpdateSerialList, RemoteUpgraderUrlParam, ChooseChipParam, RemoteUpgraderPiece,
                    RemoteUpgraderState>();
    ExpectParses(ParseRemoteUpgraderState, R"({"Channel":1,"State":"Preparing","Progress":5,"Device":"d"})");
    // The first getUpdateSerialEx row answers with a single object in place of a list. It is read
    // as a list of one, and the missing standard becomes an empty text.
    ExpectRequests({
        {Try<RemoteUpgrader::CReqAppendData>, "RemoteUpgrader.appendData", R"({"totalLength":9,"length":5})"},
        {Try<RemoteUpgrader::CReqExecute>, "RemoteUpgrader.execute"},
        {Try<RemoteUpgrader::CReqCancel>, "RemoteUpgrader.cancel", R"({"list":["All"]})"},
        {Try<RemoteUpgrader::CReqAttachState>, "RemoteUpgrader.attachState"},
        {Try<RemoteUpgrader::CReqDetachState>, "RemoteUpgrader.detachState", R"({"SID":5})"},
        {Try<RemoteUpgrader::CReqGetUpdateSerialEx>, "RemoteUpgrader.getUpdateSerialEx", R"({"channel":5})",
         R"({"list":{"vendor":"KT"}})", R"({"list":[{"vendor":"KT","standard":""}]})"},
        {Try<RemoteUpgrader::CReqGetUpdateSerialEx>, "RemoteUpgrader.getUpdateSerialEx", R"({"channel":5})",
         R"({"list":[{"class":"a"},{"class":"b"}]})"},
        {Try<RemoteUpgrader::CReqSetUrl>, "RemoteUpgrader.setUrl",
         R"({"url":"u","channels":[1,2],"spareUrl":["v"],"param":{"checkSum":"c","checkType":1}})"},
        {Try<CReqChooseRemoteUpgraderChip>, "RemoteUpgrader.chooseChip", R"({"channel":5,"chip":"Main"})"},
    });
    RemoteUpgrader::CReqSetUrl set;
    set.in.nChannelCount = -1;  // would upgrade channel 0
    EXPECT_EQ(TextOf(set), "");
}

TEST(RemoteUpgrader, SelectsDevices)
{
    const RemoteUpgraderDevice devices[] = {{3, "a", 2}, {4, "b", 3}};
    RemoteUpgrader::CReqSelectDevList plain;
    CSelectRemoteUpgraderDevList full;
    EXPECT_EQ(TextOf(plain), "");
    // The count alone is not enough: as long as pstuList is null there is nothing to walk through,
    // and both requests refuse to produce a text.
    plain.in.nCount = full.in.nCount = 2;
    EXPECT_EQ(TextOf(plain), "");
    EXPECT_EQ(TextOf(full), "");
    plain.in.pstuList = full.in.pstuList = devices;
    EXPECT_EQ(Parse(TextOf(plain))["params"],
              Parse(R"({"list":[{"Channel":3,"Device":"a"},{"Channel":4,"Device":"b"}]})"));
    // The fuller request also names the protocol: 2 becomes "Onvif", while 3 has no word and gives
    // an empty text. An empty filename is sent as well.
    EXPECT_EQ(Parse(TextOf(full))["params"],
              Parse(R"({"filename":"","list":[{"Channel":3,"Device":"a","protocol":"Onvif"},)"
                    R"({"Channel":4,"Device":"b","protocol":""}]})"));
}
