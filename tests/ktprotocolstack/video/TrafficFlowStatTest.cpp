#include "ktprotocolstack/video/TrafficFlowStat.h"

#include "ktprotocolstack/smartevents/ConflictEvents.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::video;

TEST(TrafficFlowStat, ReadsWhatStandsBesideTheParameters)
{
    CAttachVehicleInOutAnalyseProc request;
    EXPECT_EQ(Sent(request), "trafficFlowStat.attachRealFlow null");
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(Receive(request, R"({"method":"m","params":{"SID":7},"Name":"n","ObjectList":[{"CarType":"-1",)"
                               R"("ObjectInVideoLane":0,"DrivingDirection":["a","b","c","d"]},{}],)"
                               R"("FlowPackets":[{"OccupyHeadCoil":2,"SensorType":5}]})"),
              0);
    EXPECT_TRUE(request.IsNotified());
    ASSERT_EQ(request.out.nObjectNum, 2);
    EXPECT_EQ(request.out.pstuObjects[0].emCarType, 9);
    EXPECT_EQ(request.out.pstuObjects[0].nObjectInVideoLane, 1);
    EXPECT_EQ(request.out.pstuObjects[1].nObjectInVideoLane, 0);
    EXPECT_STREQ(request.out.pstuObjects[0].szDrivingDirection[2], "c");
    EXPECT_EQ(request.out.stuLaneFlows[0].nOccupyHeadCoil, -1);
    EXPECT_EQ(Receive(request, R"({"ObjectList":[],"Name":"o"})"), 0);
    EXPECT_EQ(request.out.nObjectNum, 0);
    EXPECT_STREQ(request.out.szName, "o");
    EXPECT_NE(Receive(request, R"({"method":"m","params":{"SID":9},"Name":"p"})"), 0);
    EXPECT_STREQ(request.out.szName, "o");
    Value crowd;
    crowd["ObjectList"][1999] = 0;
    EXPECT_EQ(Receive(request, crowd.toCompactString()), 0);
    EXPECT_EQ(request.out.nObjectNum, 2000);
    CDetachVehicleInOutAnalyseProc detach;
    EXPECT_EQ(Sent(detach), R"(trafficFlowStat.detachRealFlow { "SID" : 0 })");

    CAttachTrafficFlowPeriodStat period;
    EXPECT_EQ(Sent(period), "trafficFlowStat.attachPeriodStat null");
    const auto flow = [&](const std::string& lanes) {
        EXPECT_EQ(Receive(period, R"({"method":"client.notifyFlowStatInfoEx","params":{"info":{"TrafficFlowStatData":
                      {"Name":"n","UTC":86400,"UTCMS":250,"FlowStates":)" +
                                      lanes + "}}}}"),
                  0);
        return static_cast<const smartevents::DEV_EVENT_TRAFFIC_FLOW_STAT_INFO*>(period.out.record.get());
    };
    const auto* stat = flow(R"([{"Lane":3,"DetailInfo":{"Vehicles":5}}])");
    EXPECT_STREQ(stat->szName, "n");
    EXPECT_EQ(stat->stuUTC.nMillisecond, 250);
    EXPECT_EQ(stat->stuFlowStates[0].stuDetailInfo.nVehicles, 5);
    stat = flow("[null]");
    EXPECT_EQ(stat->nFlowStatesNum, 1);
    EXPECT_EQ(stat->stuFlowStates[0].stuDetailInfo.nVehicles, 0);
    CDttachTrafficFlowPeriodStat periodDetach;
    EXPECT_EQ(Sent(periodDetach), R"(trafficFlowStat.detachPeriodStat { "SID" : 0 })");
}
