// Captures of network packets that a device makes.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct SnifferCardParam
{
    std::string strNetworkCard;
};
void Fields(Io& io, SnifferCardParam& r);

struct SnifferPath
{
    char szPath[256];
    uint32_t nFileSize;
};
void Fields(Io& io, SnifferPath& r);

struct SnifferInfo
{
    uint32_t dwSize = sizeof(SnifferInfo);
    uint32_t nNetworkSnifferID;
    char szPath[256];
    int32_t nPathNum;
    SnifferPath stuPaths[10];
};
void Fields(Io& io, SnifferInfo& r);

struct SnifferInfos
{
    std::vector<SnifferInfo> stuInfos;
};
void Fields(Io& io, SnifferInfos& r);

inline constexpr const char* kSnifferCaptureProtocols[] = {"", "tcp", "udp"};
using SnifferCaptureProtocol = Named<kSnifferCaptureProtocols>;

struct SnifferCaptureInfo
{
    char szSrcIP[64];
    char szDstIP[64];
    int32_t nSrcPort;
    int32_t nDstPort;
    SnifferCaptureProtocol emProtocol;
    uint8_t byReserved[60];
};
void Fields(Io& io, SnifferCaptureInfo& r);

struct SnifferFilterEx
{
    uint32_t nCaptureNum;
    SnifferCaptureInfo stuCaptures[8];
    int32_t nCapType;
};
void Fields(Io& io, SnifferFilterEx& r);

inline constexpr const char* kSaveTypes[] = {"Wireshark/Tcpdump", "Remotecap"};
using SaveType = Named<kSaveTypes, 0, ElseFirst>;

struct SnifferStartParam
{
    uint32_t dwSize = sizeof(SnifferStartParam);
    const char* pszNetworkCard;
    const char* pszPath;
    SaveType emSaveType;
    const char* pszFilter;
    int32_t nCaptureTime;
    uint32_t nCurrentFileSize;
    BOOL bFilterEx;  // whether the next counts
    SnifferFilterEx stuFilterEx;
};
void Fields(Io& io, SnifferStartParam& r);

struct SnifferStartResult
{
    uint32_t nNetworkSnifferID;
};
bool Fields(Io& io, SnifferStartResult& r);  // false: none

using CReqGetSnifferInfo = Request<"NetworkSnifferManager.getSnifferInfo", SnifferCardParam, SnifferInfos>;
using CReqStartSniffer = Request<"NetworkSnifferManager.start", SnifferStartParam, SnifferStartResult>;
using CReqStopSniffer = Request<"NetworkSnifferManager.stop", Member<"networkSnifferID", uint32_t>>;
using CReqSnifferAttach = Request<"NetworkSnifferManager.attachSnifferCall">;
using CReqSnifferDetach = Detach<"NetworkSnifferManager.detachSnifferCall">;
using CReqSnifferNotity = Notification<"client.notifyPcapInfo", Member<"DataLen", int32_t>, IgnoresOthers>;

}  // namespace kt::devices
