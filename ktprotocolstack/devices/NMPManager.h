// Network switches: their ports, what is connected to them, and what happens there.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/devices/Names.h"

namespace kt::devices {

struct NMPDevice
{
    char szAddress[40];
    char szProtocolType[32];
    char szDeviceType[64];
    char szMac[18];
    char szName[64];
    char szVendor[32];
};
void Fields(Io& io, NMPDevice& device);

struct NMPNeighborInfo : NMPDevice
{
    char szRemotePortId[64];
    char szRemoteDevice[128];
};
void Fields(Io& io, NMPNeighborInfo& info);

struct NMPSpeedDuplexCap
{
    uint32_t nSpeedCap;
    int32_t nModeCount;
    DuplexSetting emModes[4];
};
void Fields(Io& io, NMPSpeedDuplexCap& cap);

inline constexpr const char* kNMPPortMedia[] = {"UnKnown", "Copper", "Fiber"};
using NMPPortMedia = Named<kNMPPortMedia>;

inline constexpr const char* kDuplexStates[] = {"", "HalfDuplex", "FullDuplex"};
using DuplexState = Named<kDuplexStates>;

struct NMPPortInfo
{
    uint32_t nLocalPortId;
    int32_t nPoEStatus;  // 0 to 2, -1: not known
    char szLocalPortDescr[64];
    int32_t nChassisId;
    int32_t nSlotId;
    char szAliasName[64];
    uint32_t nAggregationId;
    uint32_t nSpeed;
    int32_t nStatus;  // 0 to 1, -1: not known
    NMPPortMedia emMedia;
    DuplexState emDuplexMode;
    float fPoEPower;
    uint64_t nInUcastPkts;
    uint64_t nOutUcastPkts;
    uint64_t nInBroadcastPkts;
    uint64_t nOutBroadcastPkts;
    uint64_t nInMulticastPkts;
    uint64_t nOutMulticastPkts;
    uint64_t nInDiscardPkts;
    uint64_t nOutDiscardPkts;
    int64_t nInPausePkts;
    int64_t nOutPausePkts;
    int64_t nInFilterPkts;
    uint64_t nInOctets;
    uint64_t nOutOctets;
    uint64_t nInRate;
    uint64_t nOutRate;
    int32_t nFlowStatus;  // 0 to 1, -1: not known
    std::vector<NMPNeighborInfo> neighbors;
    int32_t nEnableCfg;  // 0 to 1, -1: not known
    uint32_t nSpeedCfg;
    DuplexSetting emDuplexModeCfg;
    int32_t nLongDistanceCfg;  // 0 to 2, -1: not known
    int32_t nFlowState;        // 0 to 1, -1: not known
    int32_t nFlowCfg;          // 0 to 1, -1: not known
    int32_t nPDAliveCfg;       // 0 to 1, -1: not known
    uint32_t nInPortUsage;
    uint32_t nOutPortUsage;
    uint32_t nInThresholdCfg;
    uint32_t nOutThresholdCfg;
    std::vector<NMPSpeedDuplexCap> speedDuplexCapability;
    uint64_t nInTopRate;
    uint64_t nOutTopRate;
    int32_t nMediaCap;
};
void Fields(Io& io, NMPPortInfo& info);

struct NMPDeviceInfo : NMPDevice
{
    char szDeviceClass[64];
    char szVersion[32];
    char szSerialNo[64];
    std::vector<NMPPortInfo> ports;
    BOOL bPoESupport;
    float fPoETotalPower;
    float fPoERemainPower;
    uint32_t nUptime;
    int32_t nCPUUsage;
    int32_t nStatus;  // 0 to 1, -1: not known
    char szSubnetMask[40];
    char szParent[128];
    uint32_t nPortNumber;
    float fPoETopPower;
    int32_t nMemUsage;
};
void Fields(Io& io, NMPDeviceInfo& info);

struct NMPDevCaps
{
    uint32_t dwSize = sizeof(NMPDevCaps);
    BOOL bSupportPage;
};
void Fields(Io& io, NMPDevCaps& caps);

struct NMPPageQuery
{
    uint32_t dwSize = sizeof(NMPPageQuery);
    uint32_t nOffset;
    uint32_t nLength;
};
void Fields(Io& io, NMPPageQuery& query);

struct NMPPortNeighbors
{
    uint32_t nLocalPortId;
    char szLocalPortDescr[64];
    std::vector<NMPNeighborInfo> neighbors;
};
void Fields(Io& io, NMPPortNeighbors& port);

struct NMPNeighborPage
{
    uint32_t dwSize = sizeof(NMPNeighborPage);
    uint32_t nTotalSize;
    uint32_t nMatchSize;
    std::vector<NMPPortNeighbors> ports;
};
void Fields(Io& io, NMPNeighborPage& page);

struct NMPPortPage
{
    uint32_t dwSize = sizeof(NMPPortPage);
    uint32_t nTotalSize;
    std::vector<NMPPortInfo> ports;
};
void Fields(Io& io, NMPPortPage& page);

using CReqGetNMPDeviceInfo = Request<"NMPManager.getDeviceInfo", None, NMPDeviceInfo, Answer::Boolean>;
using CReqGetNMPDevCaps = Request<"NMPManager.getCaps", None, NMPDevCaps, Answer::Params>;
using CReqGetNMPNeighborInfoByPage =
    Request<"NMPManager.getNeighborInfoByPage", NMPPageQuery, NMPNeighborPage, Answer::Params>;
using CReqGetNMPPortInfoByPage = Request<"NMPManager.getPortInfoByPage", NMPPageQuery, NMPPortPage, Answer::Params>;

// ---- notifications ----

struct NMPPortStatus
{
    uint32_t nLocalPortId;
    int32_t nStatus;  // 0 or 1, -1: not known
};
void Fields(Io& io, NMPPortStatus& status);

struct NMPPortStatusNotify
{
    char szAddress[64];
    char szMac[24];
    std::vector<NMPPortStatus> ports;
};
void Fields(Io& io, NMPPortStatusNotify& notice);

struct NMPPortCongestion
{
    uint32_t nLocalPortId;
    int32_t nCongestionStatus;  // 1 to 4, 0: not known
    uint64_t nInRate;
    uint64_t nOutRate;
};
void Fields(Io& io, NMPPortCongestion& congestion);

struct NMPPortCongestionNotify
{
    char szMac[24];
    std::vector<NMPPortCongestion> ports;
};
void Fields(Io& io, NMPPortCongestionNotify& notice);

struct NMPLoopDetect
{
    std::vector<uint32_t> loopGroup;
};
void Fields(Io& io, NMPLoopDetect& loop);

struct NMPIPConflict
{
    char szAddress[64];
    std::vector<std::string> macs;
    uint32_t nVlan;
    char szIP[64];
};
void Fields(Io& io, NMPIPConflict& conflict);

struct NMPDevAlarmInfo
{
    char szMac[24];
    std::vector<NMPLoopDetect> loopDetects;
    std::vector<NMPIPConflict> ipConflicts;
};
void Fields(Io& io, NMPDevAlarmInfo& info);

class CReqNMPPortStatusInfo
    : public Attach<"NMPManager.attachPortStatus", "client.notifyNMPManagerPortStatus", NMPPortStatusNotify>
{
    using Attach::GetSID;  // hidden: this subscription has no SID, use GetProc
};

using CDetachNMPPortStatus = Request<"NMPManager.detachPortStatus", Member<"proc", uint32_t>>;
using CReqNMPPortCongestionInfo = Attach<"NMPManager.attachPortCongestion", "client.notifyNMPManagerPortCongestion",
                                         NMPPortCongestionNotify, None, Proc::None, SidOfRefusal>;
using CDetachNMPPortCongestion = Request<"NMPManager.detachPortCongestion", Member<"SID", uint32_t>>;
using CReqNMPDevAlarmInfo = Attach<"NMPManager.attachAlarmInfo", "client.notifyNMPManagerAlarmInfo", NMPDevAlarmInfo,
                                   None, Proc::None, SidOfRefusal>;
using CDetachNMPDevAlarmInfo = Request<"NMPManager.detachAlarmInfo", Member<"SID", uint32_t>>;

}  // namespace kt::devices
