// Captures of network packets that a device makes.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct SnifferCardParam
{
    uint32_t dwSize = sizeof(SnifferCardParam);
    std::string strNetworkCard;
};
void Fields(Io& io, SnifferCardParam& r);
void CopySnifferCardParam(const SnifferCardParam* from, SnifferCardParam* to);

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

struct SnifferListParam
{
    uint32_t dwSize = sizeof(SnifferListParam);
    std::vector<SnifferInfo> stuInfos;
};
void Fields(Io& io, SnifferListParam& r);
void CopySnifferListParam(const SnifferListParam* from, SnifferListParam* to);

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

inline constexpr const char* kSnifferSaveTypes[] = {"Wireshark/Tcpdump", "Remotecap"};
using SnifferSaveType = Named<kSnifferSaveTypes, 0, ElseFirst>;
inline std::string ConvertSnifferSaveTypeToText(SnifferSaveType type)
{
    return type.Name();
}
inline SnifferSaveType ConvertTextToSnifferSaveType(const std::string& text)
{
    return SnifferSaveType::FromName(text);
}

struct SnifferStartParam
{
    uint32_t dwSize = sizeof(SnifferStartParam);
    const char* pszNetworkCard;
    const char* pszPath;
    SnifferSaveType emSaveType;
    const char* pszFilter;
    int32_t nCaptureTime;
    uint32_t nCurrentFileSize;
    BOOL bFilterEx;  // whether the next is used
    SnifferFilterEx stuFilterEx;
};
void Fields(Io& io, SnifferStartParam& r);
void CopySnifferStartParam(const SnifferStartParam* from, SnifferStartParam* to);  // up to pszFilter

struct SnifferIdParam
{
    uint32_t dwSize = sizeof(SnifferIdParam);
    uint32_t nNetworkSnifferID;
};
bool Fields(Io& io, SnifferIdParam& r);  // false: the device gives none
void CopySnifferIdParam(const SnifferIdParam* from, SnifferIdParam* to);

using CReqGetSnifferInfo = Request<"NetworkSnifferManager.getSnifferInfo", SnifferCardParam, SnifferListParam>;
using CReqStartSniffer = Request<"NetworkSnifferManager.start", SnifferStartParam, SnifferIdParam>;
using CReqStopSniffer = Request<"NetworkSnifferManager.stop", SnifferIdParam>;
using CReqSnifferAttach = Request<"NetworkSnifferManager.attachSnifferCall">;
using CReqSnifferDetach = Detach<"NetworkSnifferManager.detachSnifferCall">;
using CReqSnifferNotity = Notification<"client.notifyPcapInfo", Member<"DataLen", int32_t>, IgnoresOthers>;

}  // namespace kt::devices
