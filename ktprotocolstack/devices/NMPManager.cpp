#include "ktprotocolstack/devices/NMPManager.h"

namespace kt::devices {
namespace {

struct Congestion  // one above the device's number, which is 0 to 3
{
    int32_t& status;
};
void Convert(Io& at, const Congestion& congestion)
{
    if (at.Sample(congestion.status, 1, 4)) return;
    int32_t number = congestion.status - 1;
    Qorlix::Json::Convert(at, Lenient{Range{number, 0, 3, -1}});
    if (at.reads) congestion.status = number + 1;
}

}  // namespace

void Fields(Io& io, NMPDevice& r)
{
    io("Address", r.szAddress)("ProtocolType", r.szProtocolType)("DeviceType", r.szDeviceType)("Mac", r.szMac);
    io("Name", r.szName)("Vendor", r.szVendor);
}

void Fields(Io& io, NMPNeighborInfo& r)
{
    io("RemotePortId", r.szRemotePortId)("RemoteDevice", r.szRemoteDevice);
    io("DeviceInfo", static_cast<NMPDevice&>(r));
}

void Fields(Io& io, NMPSpeedDuplexCap& r)
{
    io("SpeedCap", r.nSpeedCap)("DuplexModeCapList", List{r.nModeCount, r.emModes});
}

void Fields(Io& io, NMPPortInfo& r)
{
    io("LocalPortId", r.nLocalPortId)("PoEStatus", Range{r.nPoEStatus, 0, 2, -1});
    io("LocalPortDescr", r.szLocalPortDescr)("ChassisId", r.nChassisId)("SlotId", r.nSlotId);
    io("AliasName", r.szAliasName)("AggregationId", r.nAggregationId)("Speed", r.nSpeed);
    io("Status", Range{r.nStatus, 0, 1, -1})("Media", r.emMedia);
    io("DuplexMode", r.emDuplexMode)("PoEPower", r.fPoEPower)("InUcastPkts", r.nInUcastPkts);
    io("OutUcastPkts", r.nOutUcastPkts)("InBroadcastPkts", r.nInBroadcastPkts);
    io("OutBroadcastPkts", r.nOutBroadcastPkts)("InMulticastPkts", r.nInMulticastPkts);
    io("OutMulticastPkts", r.nOutMulticastPkts)("InDiscardPkts", r.nInDiscardPkts);
    io("OutDiscardPkts", r.nOutDiscardPkts)("InPausePkts", r.nInPausePkts)("OutPausePkts", r.nOutPausePkts);
    io("InFilterPkts", r.nInFilterPkts)("InOctets", r.nInOctets)("OutOctets", r.nOutOctets)("InRate", r.nInRate);
    io("OutRate", r.nOutRate)("FlowStatus", Range{r.nFlowStatus, 0, 1, -1})("Neighbors", r.neighbors);
    io("EnableCfg", Range{r.nEnableCfg, 0, 1, -1})("SpeedCfg", r.nSpeedCfg);
    io("DuplexModeCfg", r.emDuplexModeCfg);
    io("LongDistanceCfg", Range{r.nLongDistanceCfg, 0, 2, -1})("FlowState", Range{r.nFlowState, 0, 1, -1});
    io("FlowCfg", Range{r.nFlowCfg, 0, 1, -1})("PDAliveCfg", Range{r.nPDAliveCfg, 0, 1, -1});
    io("InPortUsage", r.nInPortUsage)("OutPortUsage", r.nOutPortUsage)("InThresholdCfg", r.nInThresholdCfg);
    io("OutThresholdCfg", r.nOutThresholdCfg)("SpeedDuplexCapability", r.speedDuplexCapability);
    io("InTopRate", r.nInTopRate)("OutTopRate", r.nOutTopRate)("MediaCap", r.nMediaCap);
}

void Fields(Io& io, NMPDeviceInfo& r)
{
    Io device = io.At("Device");
    Fields(device, static_cast<NMPDevice&>(r));
    device("DeviceClass", r.szDeviceClass)("Version", r.szVersion)("SerialNo", r.szSerialNo);
    device("PortList", r.ports)("PoESupport", r.bPoESupport)("PoETotalPower", r.fPoETotalPower);
    device("PoERemainPower", r.fPoERemainPower)("Uptime", r.nUptime)("CPUUsage", r.nCPUUsage);
    device("Status", Range{r.nStatus, 0, 1, -1})("SubnetMask", r.szSubnetMask)("Parent", r.szParent);
    device("PortNumber", r.nPortNumber)("PoETopPower", r.fPoETopPower)("MemUsage", r.nMemUsage);
}

void Fields(Io& io, NMPDevCaps& r)
{
    io.At("caps")("SupportPage", r.bSupportPage);
}

void Fields(Io& io, NMPPageQuery& r)
{
    io("Offset", r.nOffset)("Length", r.nLength);
}

void Fields(Io& io, NMPPortNeighbors& r)
{
    io("LocalPortId", r.nLocalPortId)("LocalPortDescr", r.szLocalPortDescr)("NeighborList", r.neighbors);
}

void Fields(Io& io, NMPNeighborPage& r)
{
    io("TotalSize", r.nTotalSize)("MatchSize", r.nMatchSize)("PortList", r.ports);
}

void Fields(Io& io, NMPPortPage& r)
{
    io("TotalSize", r.nTotalSize)("PortList", r.ports);
}

void Fields(Io& io, NMPPortStatus& r)
{
    io("LocalPortId", r.nLocalPortId)("Status", Range{r.nStatus, 0, 1, -1});
}

void Fields(Io& io, NMPPortStatusNotify& r)
{
    io("Address", r.szAddress)("Mac", r.szMac)("PortList", r.ports);
}

void Fields(Io& io, NMPPortCongestion& r)
{
    io("LocalPortId", r.nLocalPortId)("CongestionStatus", Congestion{r.nCongestionStatus});
    io("InRate", r.nInRate)("OutRate", r.nOutRate);
}

void Fields(Io& io, NMPPortCongestionNotify& r)
{
    io("Mac", r.szMac)("PortList", r.ports);
}

void Fields(Io& io, NMPLoopDetect& r)
{
    io("LoopGroup", r.loopGroup);
}

void Fields(Io& io, NMPIPConflict& r)
{
    io("Address", r.szAddress)("Mac", TextsAtMost{r.macs, 128, 23})("Vlan", r.nVlan)("IP", r.szIP);
}

void Fields(Io& io, NMPDevAlarmInfo& r)
{
    io("Mac", r.szMac);
    io.At("Alarm")("LoopDetect", r.loopDetects)("IPConflict", r.ipConflicts);
}

}  // namespace kt::devices
