#include "ktprotocolstack/site/MissionCenter.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::site;

TEST(MissionCenter, ComesBack)
{
    Echo::ExpectAll<MissionSelfCheckInfo, MissionAddParam>();
    ExpectCopies(CopyMissionAttachParam, CopyMissionNotifyOutput);
}

TEST(MissionCenter, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqMissionCenterInstance>, "MissionCenter.factory.instance"},
        {Try<CReqMissionCenterDestroy>, "MissionCenter.destroy"},
        {Try<CReqMissionAdd>, "MissionCenter.add",
         R"({"mission":{"Title":"t","ID":"i","Comment":"c","FeedBack":"Yes","Type":2,"Channel":null,"Duration":3,
             "HospitalAlarms":[{"RoomNumber":"r","BedNumber":"b","DeviceCode":"d","CallNumber":"n","UTC":5,
             "LightMode":6}]}})"},
    });
    CReqMissionAdd add;
    add.in.bLongComment = 1;
    strcpy(add.in.szLongComment, "long");
    EXPECT_EQ(Parse(TextOf(add))["params"]["mission"]["Comment"].asString(), "long");
}

TEST(MissionCenter, ReportsTheCheckOfTheDevice)
{
    CReqMissionAttach attach;
    EXPECT_EQ(TextOf(attach), "");
    attach.in = {1, 9};
    EXPECT_EQ(Sent(attach), R"(MissionCenter.attach { "mission" : "SelfCheck", "proc" : 9 })");
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(attach.GetResultState(), 0);
    EXPECT_EQ(Receive(attach, R"({"method":"CLIENT.notifyMission","params":{"SID":7,"info":{
                      "ICCID":"12345678901234567890","HDDState":[{"State":"full","Partitions":[{"Status":"ERR"}]}],
                      "ChannelState":[{"RecState":1},{"RecState":2}],"ConnState":1,"HomeState":5,"EmergencyStatus":2,
                      "ACCState":-1,"AlarmInStatus":[1,2],"DataType":"History"}}})"),
              0);
    EXPECT_EQ(attach.GetResultState(), 1);
    const MissionSelfCheckInfo& report = attach.out;
    EXPECT_STREQ(report.szICCID, "123456789012345");
    EXPECT_STREQ(report.szICCIDFull, "12345678901234567890");
    EXPECT_EQ(report.stuHDDs[0].nState, 2);
    EXPECT_EQ(report.stuHDDs[0].stuPartitions[0].nStatus, 1);
    EXPECT_EQ(report.nChannelStateCount, 2);
    EXPECT_EQ(report.pstuChannelStates[1].byRecState, 2);
    EXPECT_EQ(report.nConnState, 2);
    EXPECT_EQ(report.nHomeState, 0);
    EXPECT_EQ(report.nEmergencyStatus, -1);
    EXPECT_EQ(report.byACCState, 255);
    EXPECT_EQ(report.nDataType, 2);
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyMission","params":{"info":{"CarNo":"c",
                      "HDDState":[{"State":"Failing"}]}}})"),
              0);
    EXPECT_EQ(report.stuHDDs[0].nState, -1);
    EXPECT_EQ(report.nConnState, 1);
    EXPECT_FALSE(report.pstuChannelStates);
    const GpsInfo nowhere{};
    EXPECT_EQ(std::memcmp(&report.stuGPS, &nowhere, sizeof nowhere), 0);

    const auto mine = MakeRecord<MissionSelfCheckInfo>();
    const MissionChannelState* const states = mine->pstuChannelStates.Make(2);
    mine->nChannelStateMax = 2;
    EXPECT_TRUE(
        ParseMissionSelfCheckParams(Parse(R"({"info":{"ChannelState":[{},{"RecState":4},{},{}]}})"), mine.get()));
    EXPECT_EQ(mine->nChannelStateCount, 2);
    EXPECT_EQ(states[1].byRecState, 4);
}

TEST(MissionCenter, StandsDistortedReports)
{
    ExpectSturdy<CReqMissionAttach>(R"({"method":"client.notifyMission","params":{"SID":7,"info":{"Time":"2023-01-02",
        "HDDState":[{"State":"full","Partitions":[{"Status":"ERR"}]}],"ChannelState":[{"RecState":1}],"ConnState":1,
        "GPS":{"AlarmPoints":[1]},"AlarmInStatus":[1,2],"DataType":"History"}}})");
}
