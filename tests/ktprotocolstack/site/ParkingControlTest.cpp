#include "ktprotocolstack/site/ParkingControl.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::site;

TEST(ParkingControl, ComesBack)
{
    Echo::ExpectAll<ParkingSearchCondition, CarPassRecord, ParkingLedParam, ICCardImportParam, GuidingPanelContentParam,
                    ParkInfoItem>();
    ExpectCopies(CopyParkingSearchCondition, CopyCarPassRecord, CopyParkingFindResult, CopyParkingLedParam,
                 CopyICCardInfo, CopyICCardImportParam, CopyICCardSyncParam, CopyParkInfoParam, CopyParkInfoFilter);
    ExpectPacks(PackParkingEnable, R"({"enable":true})");
}

TEST(ParkingControl, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqParkingControlInstance>, "ParkingControl.factory.instance"},
        {Try<CReqParkingControlDestroy>, "ParkingControl.destroy"},
        {Try<CReqParkingControlStartFind>, "ParkingControl.startFind",
         R"({"condition":{"SearchCount":5,"StartTime":"2023-01-02 03:04:05","EndTime":null,"CardType":"All",
             "Flag":"ALL"}})",
         R"({"token":3,"totalCount":9})"},
        {Try<CReqParkingControlDoFind>, "ParkingControl.doFind", R"({"count":10,"token":3})",
         R"({"found":2,"items":[{"CardType":"All","Flag":"ALL","CardNo":7},{"CardType":"Admin"},{}]})",
         R"({"found":2,"items":[{"CardType":"","Flag":"Abnormal","CardNo":7},{"CardType":"Admin","Flag":"Normal"}]})"},
        {Try<CReqParkingControlStopFind>, "ParkingControl.stopFind", R"({"token":3})"},
        {Try<CReqParkingControlSetLED>, "ParkingControl.setLED", R"({"speed":"High","count":2,"customData":"d"})"},
        {Try<CReqParkingControlImportICCard>, "ParkingControl.importICCard",
         R"({"Info":[{"Num":3000000000,"CardType":"Long"},{"Num":2,"CardType":null}]})"},
        {Try<CReqParkingControlSyncICCard>, "ParkingControl.syncICCard", R"({"count":2})"},
        {Try<CReqParkingControlSetParkInfo>, "ParkingControl.setParkInfo",
         R"({"info":{"ScreenIndex":[1,2],"FreeParkNum":[3,4]}})"},
        {Try<CReqParkingControlSetGuidingPanelContent>, "ParkingControl.setGuidingPanelContent",
         R"({"Content":[{"Type":1,"Bold":1,"Color":"","Direction":"Up","Icon":"Close","Text":12}]})"},
    });
    CReqParkingControlStartFind find;
    EXPECT_EQ(TextOf(find), "");
    find.in.searchCount = 1;
    EXPECT_EQ(Parse(TextOf(find))["params"]["condition"].size(), 5u);
    CReqParkingControlDoFind page;
    EXPECT_NE(Receive(page, R"({"result":true,"params":{"found":3}})"), 0);
    EXPECT_EQ(Receive(page, R"({"result":true,"params":{"found":3,"items":[{},{"CardNo":7},{}]}})"), 0);
    CarPassRecord cars[2]{};
    ParkingFindResult result{.records = cars, .maxCount = 2};
    for (const int handed : {2, 0}) {
        page.GetResult(result);
        EXPECT_EQ(result.retCount, handed);
    }
    EXPECT_EQ(cars[1].cardNo, 7u);
    CReqParkingControlSetParkInfo info;
    EXPECT_EQ(Sent(info), "ParkingControl.setParkInfo null");
    info.in.count = -1;
    EXPECT_EQ(Parse(TextOf(info))["params"]["info"]["FreeParkNum"].size(), 8u);
}

TEST(ParkingControl, ReportsCarsAndSpaces)
{
    CReqParkingControlAttach cars;
    EXPECT_EQ(Receive(cars, R"({"method":"client.notifyCarPassRecord","params":{"item":{"CardType":"Temp"}}})"), 0);
    EXPECT_EQ(cars.out.cardType, kParkingCardTemp);
    EXPECT_TRUE(Parse(TextOf(cars)).isMember("object"));
    CReqParkInfoAttach spaces;
    const std::string nothing = R"({"method":"client.notifyParkInfo","params":{"info":[]}})";
    EXPECT_EQ(Receive(spaces, R"({"result":false,"error":{"code":268894210}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(spaces, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(spaces, nothing), 0);
    EXPECT_EQ(spaces.GetResultState(), 1);
    spaces.in.count = 3;
    spaces.in.detectorType[1] = 7;
    EXPECT_EQ(Parse(TextOf(spaces))["params"]["filter"], Parse(R"({"detectorType":["Sonic","All"]})"));
    EXPECT_EQ(Receive(spaces, R"({"method":"client.notifyParkInfo","params":{"info":[{"State":"park"},
                                  {"State":"NoPark","FreeParkNum":4}]}})"),
              0);
    ASSERT_EQ(spaces.out.value.size(), 2u);
    EXPECT_EQ(spaces.out.value[0].state, 0);
    EXPECT_EQ(spaces.out.value[1].state, 2);
    EXPECT_EQ(spaces.GetResultState(), 2);
    EXPECT_EQ(Receive(spaces, nothing), 0);
    EXPECT_FALSE(spaces.IsNotified());
    EXPECT_TRUE(spaces.out.value.empty());
}
