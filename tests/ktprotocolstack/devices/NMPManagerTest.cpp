#include "ktprotocolstack/devices/NMPManager.h"

#include "ktprotocolstack/devices/PortManager.h"
#include "tests/Echo.h"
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
         R"({"Device":{"Name":"n","Status":-1,"PortList":[{"LocalPortId":5}]}})"},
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
         R"({"Info":[{"PortID":5,"PortCfgInfo":{"PortDescribe":"d","SpeedCfg":0}},)"
         R"({"PortID":6,"PortCfgInfo":{"PortDescribe":"d","SpeedCfg":0,"EnableCfg":0,"DuplexModeCfg":"FullDuplex"}}]})"},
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
