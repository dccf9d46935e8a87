// How well a camera is mounted for what it shall detect.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

struct InstallDiagnosticChannelCaps
{
    int32_t nChannel;
    int32_t nEventNum;
    int32_t nEvents[32];  // rule types
    uint8_t byReserved[256];
};
void Fields(Io& io, InstallDiagnosticChannelCaps& r);

struct InstallDiagnosticCapsInfo
{
    uint32_t dwSize = sizeof(InstallDiagnosticCapsInfo);
    int32_t nChannelNum;
    InstallDiagnosticChannelCaps stuChannels[16];
};
void Fields(Io& io, InstallDiagnosticCapsInfo& r);

struct InstallDiagnosticFilter
{
    uint32_t dwSize = sizeof(InstallDiagnosticFilter);
    int32_t nChannelNum;
    int32_t nChannels[16];
    int32_t nEventNum;
    int32_t nEvents[32];  // rule types
};
void Fields(Io& io, InstallDiagnosticFilter& r);

struct InstallDiagnosticData
{
    int32_t nPitchAngle;
    int32_t nYawAngle;
    int32_t nRollAngle;
    int32_t nQuality;
    int32_t nWidth;
    int32_t nHight;
    uint8_t byReserved[64];
};
void Fields(Io& io, InstallDiagnosticData& r);

struct InstallDiagnosticResult
{
    int32_t nCode;  // an alarm code
    int32_t nDataNum;
    InstallDiagnosticData stuData[128];
    uint8_t byReserved[256];
};
void Fields(Io& io, InstallDiagnosticResult& r);

struct InstallDiagnosticInfo
{
    int32_t nChannel;
    int32_t nResultNum;
    InstallDiagnosticResult stuResults[32];
};
void Fields(Io& io, InstallDiagnosticInfo& r);

struct InstallDiagnosticSidParam
{
    uint32_t dwSize = sizeof(InstallDiagnosticSidParam);
    int32_t nSID;
};
void Fields(Io& io, InstallDiagnosticSidParam& r);
inline constexpr auto PackInstallDiagnosticSid = &PackRecord<InstallDiagnosticSidParam>;

using CReqGetInstallDiagnosticStatCaps = Request<"installDiagnosticStat.getCaps", None, InstallDiagnosticCapsInfo>;
using CReqInstallDiagnosticStat = Attach<"installDiagnosticStat.attach", "client.notifyInstallDiagnosticInfo",
                                         InstallDiagnosticInfo, InstallDiagnosticFilter, Proc::None, SignedSid>;

}  // namespace kt::settings
