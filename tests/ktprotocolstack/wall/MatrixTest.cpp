#include "ktprotocolstack/wall/Matrix.h"

#include "ktprotocolstack/wall/OSDManager.h"
#include "ktprotocolstack/wall/VideoOutput.h"
#include "tests/Copies.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::wall;

TEST(Matrix, SendsAndReads)
{
    Echo::ExpectAll<MatrixCardInfo, MatrixDeviceDelayParam>();
    ExpectCopies(CopyMatrixSwitchParam, CopyMatrixSaveParam, CopyMatrixRestoreParam, CopyMatrixCardInfo,
                 CopyMatrixCardList);
    Value delay;
    const MatrixDeviceDelayParam param{.szDeviceID = "d", .nDelay = -2};
    EXPECT_TRUE(PackMatrixDeviceDelay(&param, delay));
    EXPECT_EQ(delay, Parse(R"({"deviceID":"d","delay":-2})"));
    ExpectRequests({
        {Try<CReqMatrixDestroy>, "matrix.destroy"},
        {Try<CReqMatrixSwitch>, "matrix.switch", R"({"action":{"in":[5,6,7,8],"mode":"Split4","out":[1,2]}})"},
        {Try<CReqMatrixSwitch>, "matrix.switch", R"({"action":{"in":[5],"mode":"PIP1","out":null}})"},
        {Try<CReqMatrixSave>, "matrix.saveSwitch", R"({"name":"n"})"},
        {Try<CReqMatrixRestore>, "matrix.restoreSwitch", R"({"name":"n"})"},
        {Try<CReqMatrixGetCardCount>, "matrix.getCards", "null", R"({"cards":3})"},
        {Try<CReqMatrixGetCardInfo>, "matrix.getCardInfo", R"({"card":2})",
         R"({"info":{"Type":["Input","Alarm","Unknown"],"Status":"Upgrading","Definition":"High",)"
         R"("VideoInputChannelsRange":[0,15],"BuildTime":"2024-02-03 04:05:06","Mac":"m"}})",
         R"({"info":{"Type":["Input","Alarm"],"Status":"Upgrading","Definition":"High",)"
         R"("VideoInputChannelsRange":[0,15],"BuildTime":"2024-02-03 04:05:06","Mac":"m"}})"},
    });
    CReqMatrixGetCardInfo card;
    card.SetRequestInfo({1, 2, 9});
    EXPECT_EQ(Parse(TextOf(card))["object"], Value(0));
    EXPECT_EQ(Receive(card, R"({"result":true,"params":{}})"), 0);
    EXPECT_FALSE(card.out.value.bValid);
    EXPECT_EQ(Receive(card, R"({"result":true,"params":{"info":{"Type":["Main","Alarm"],"Address":"a",)"
                            R"("CommChannelsRange":[3]}}})"),
              0);
    EXPECT_EQ(card.out.value.stuCommRange.nFirst, 3);
    EXPECT_TRUE(card.out.value.bValid);
    EXPECT_EQ(card.out.value.dwTypes, 0x10000040u);
    EXPECT_EQ(card.out.value.emStatus, -1);
    EXPECT_EQ(Receive(card, R"({"result":true,"params":{"info":{"Type":"Main"}}})"), 0);
    EXPECT_EQ(card.out.value.dwTypes, 0u);
    EXPECT_STREQ(card.out.value.szAddress, "");
    EXPECT_EQ(card.out.value.stuCommRange.nFirst, 0);
    card.in.nCard = -1;
    EXPECT_EQ(Sent(card), "");
    EXPECT_EQ(Sent(*std::make_unique<CReqMatrixSave>()), "");
    CReqMatrixInstance open;
    EXPECT_EQ(Receive(open, R"({"result":12})"), 0);
    EXPECT_EQ(open.GetObject(), 12u);
}

TEST(OSDManager, AddsTexts)
{
    CReqAddOSDText add;
    const struct
    {
        int count;
        uint32_t sent;
    } rows[] = {{0, 0}, {2, 2}, {20, 16}, {-1, 0}};
    for (const auto& row : rows) {
        add.in.value.nChannelNum = row.count;
        const Value info = Parse(TextOf(add))["params"]["info"];
        EXPECT_EQ(info["Channel"].size(), row.sent);
        EXPECT_EQ(info.isMember("Channel"), row.sent > 0);
    }
    std::memset(add.in.value.szText, 'x', sizeof add.in.value.szText);
    add.in.value.nDuration = uint32_t(-1);
    const Value info = Parse(TextOf(add))["params"]["info"];
    EXPECT_EQ(info["Text"].asString(), std::string(256, 'x'));
    EXPECT_EQ(info["Duration"].asInt64(), 4294967295);
    EXPECT_NE(Receive(add, "{}"), 0);
}

TEST(VideoOutput, TellsWhatItAdvertises)
{
    Echo::ExpectAll<AdvertisementVideoCaps, AdvertisementAudioFormat, AdvertisementPictureCaps>();
    ExpectRequests({
        {Try<CReqAdvertiseMentCaps>, "VideoOutput.getAdvertisementCaps", "null",
         R"({"Support":"no","FileStorageType":["Local","HTTP","SMB"],"LocalStorage":{"Path":"p"},"MaxAVFileNums":3,)"
         R"("Video":{"StreamType":["H265"],"MaxWidth":5},"Picture":{"Types":["BMP"],"MaxPicNums":4},)"
         R"("Audio":{"Formats":[{"Compression":"AAC","Depth":16},{"Depth":32}]}})",
         R"({"Support":true,"FileStorageType":["Local","HTTP",""],"LocalStorage":{"Path":"p"},"MaxAVFileNums":3,)"
         R"("Video":{"StreamType":["H265"],"MaxWidth":5},"Picture":{"Types":["BMP"],"MaxPicNums":4},)"
         R"("Audio":{"Formats":[{"Compression":"AAC","Depth":16},{"Depth":0}]}})"},
    });
    Value sustain;
    const AdvertisementSustainParam param{.nSustain = -3};
    EXPECT_TRUE(PackAdvertisementSustain(&param, sustain));
    EXPECT_EQ(sustain, Parse(R"({"Sustain":-3})"));
    CReqAdvertiseMentCaps caps;
    EXPECT_NE(Receive(caps, R"({"result":true})"), 0);
}
