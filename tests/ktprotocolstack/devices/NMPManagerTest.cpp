#include "ktprotocolstack/devices/NMPManager.h"

#include "ktprotocolstack/devices/PortManager.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Repeated.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::devices;

TEST(NMPManager, SendsAndReads)
{
    Echo::ExpectAll<NMPPortInfo, NMPDeviceInfo, NMPNeighborPage, NMPPortStatusNotify, NMPPortCongestionNotify,
                    NMPDevAlarmInfo>();
    const char* page = R"({"Offset":5,"Length":10})";
    ExpectRequests({
        {Try<CReqGetNMPDeviceInfo>, "NMPManager.getDeviceInfo", "null",
         R"({"Device":{"Name":"n","Status":2,"PortList":[{"LocalPortId":5}]}})",
         R"({"Device":{"Name":"n","Status":null,"PortList":[{"LocalPortId":5}]}})"},
        {Try<CReqGetNMPDevCaps>, "NMPManager.getCaps", "null", R"({"caps":{"SupportPage":true}})"},
        {Try<CReqGetNMPNeighborInfoByPage>, "NMPManager.getNeighborInfoByPage", page,
         R"({"TotalSize":7,"MatchSize":6,"PortList":[{"NeighborList":[{"DeviceInfo":{"Mac":"m"}}]}]})"},
        {Try<CReqGetNMPPortInfoByPage>, "NMPManager.getPortInfoByPage", page,
         R"({"TotalSize":7,"PortList":[{"DuplexMode":"Auto","DuplexModeCfg":"Auto","Media":"fiber","PoEStatus":2,)"
         R"("SpeedDuplexCapability":[{"SpeedCap":100,"DuplexModeCapList":["FullDuplex"]}]}]})",
         R"({"TotalSize":7,"PortList":[{"DuplexMode":"","DuplexModeCfg":"Auto","Media":"UnKnown","PoEStatus":2,)"
         R"("SpeedDuplexCapability":[{"SpeedCap":100,"DuplexModeCapList":["FullDuplex"]}]}]})"},
        {Try<CReqClearPortStatisticsInfo>, "PortManager.clearPortStatisticsInfo", R"({"Info":{"PortID":5}})"},
        {Try<CReqPortManagerSetPortInfo>, "PortManager.setPortInfo",
         R"({"Info":[{"PortID":5,"PortCfgInfo":{"PortDescribe":"d","SpeedCfg":100}},)"
         R"({"PortID":6,"PortCfgInfo":{"EnableCfg":0,"DuplexModeCfg":"FullDuplex"}}]})"},
        {Try<CDetachNMPPortStatus>, "NMPManager.detachPortStatus", R"({"proc":5})"},
        {Try<CDetachNMPPortCongestion>, "NMPManager.detachPortCongestion", R"({"SID":5})"},
        {Try<CDetachNMPDevAlarmInfo>, "NMPManager.detachAlarmInfo", R"({"SID":5})"},
    });
}

TEST(NMPManager, ReportsPorts)
{
    CReqNMPPortStatusInfo status;
    status.SetRequestInfo({1, 5, 0});
    EXPECT_EQ(Sent(status), R"(NMPManager.attachPortStatus { "proc" : 5 })");
    EXPECT_EQ(
        Receive(status, R"({"method":"client.notifyNMPManagerPortStatus","params":{"PortList":[{"Status":1},{}]}})"),
        0);
    EXPECT_EQ(status.out.ports[0].nStatus, 1);
    EXPECT_EQ(status.out.ports[1].nStatus, -1);

    CReqNMPPortCongestionInfo congestion;
    EXPECT_EQ(Receive(congestion, R"({"method":"client.notifyNMPManagerPortCongestion","params":{"PortList":[
                                     {"CongestionStatus":0,"InRate":5000000000},{"CongestionStatus":4},{}]}})"),
              0);
    EXPECT_EQ(congestion.out.ports[0].nCongestionStatus, 1);
    EXPECT_EQ(congestion.out.ports[0].nInRate, 5000000000u);
    EXPECT_EQ(congestion.out.ports[1].nCongestionStatus, 0);
    EXPECT_EQ(congestion.out.ports[2].nCongestionStatus, 0);

    CReqNMPDevAlarmInfo alarm;
    EXPECT_EQ(Receive(alarm, R"({"method":"client.notifyNMPManagerAlarmInfo","params":{"Alarm":{
                                "LoopDetect":[{"LoopGroup":[1,2]}],"IPConflict":[{"Mac":["m"],"IP":"i"}]}}})"),
              0);
    EXPECT_EQ(alarm.out.loopDetects[0].loopGroup[1], 2u);
    EXPECT_EQ(alarm.out.ipConflicts[0].macs[0], "m");
}

TEST(NMPManager, TakesAllThatItIsTold)
{
    const std::string many = Repeated("{}", 300);
    const auto port = MakeRecord<NMPPortInfo>();
    Read(Parse(R"({"Neighbors":)" + many + R"(,"SpeedDuplexCapability":)" + many + "}"), *port);
    EXPECT_EQ(port->neighbors.size(), 300u);
    EXPECT_EQ(port->speedDuplexCapability.size(), 300u);
    NMPPortNeighbors neighbors{};
    Read(Parse(R"({"NeighborList":)" + many + "}"), neighbors);
    EXPECT_EQ(neighbors.neighbors.size(), 300u);
    NMPPortCongestionNotify congestion{};
    Read(Parse(R"({"PortList":)" + many + "}"), congestion);
    EXPECT_EQ(congestion.ports.size(), 300u);
    NMPDevAlarmInfo alarm{};
    const std::string loop = R"({"LoopGroup":)" + Repeated("1", 300) + "}";
    const std::string conflict = R"({"Mac":)" + Repeated('"' + std::string(30, 'm') + '"', 150) + "}";
    Read(Parse(R"({"Alarm":{"LoopDetect":)" + Repeated("{}", 200, loop) + R"(,"IPConflict":)" +
               Repeated("{}", 130, conflict) + "}}"),
         alarm);
    ASSERT_EQ(alarm.loopDetects.size(), 200u);
    EXPECT_EQ(alarm.loopDetects[0].loopGroup.size(), 300u);
    ASSERT_EQ(alarm.ipConflicts.size(), 130u);
    EXPECT_EQ(alarm.ipConflicts[0].macs, std::vector(150, std::string(30, 'm')));
}

TEST(NMPManager, ASwitchThatIsNotDescribedHasNoState)
{
    CReqGetNMPDeviceInfo request;
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"Device":{"Status":1}}})"), 0);
    EXPECT_NE(Receive(request, R"({"result":false})"), 0);
    EXPECT_EQ(request.out.nStatus, -1);
}
