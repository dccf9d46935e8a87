// The cameras that an indoor monitor reaches through the network.
#pragma once

#include "ktprotocolstack/settings/Given.h"

namespace kt::settings {

struct CFG_ZRN_REMOTE_IPC_ENTRY
{
    char szAddress[128];
    char szMachineAddress[64];
    char szUserName[128];
    char szPassword[128];
    int32_t nPort;
    int32_t emProtocolType;  // 0: another, 1: HIKVISION, 2: Kelto3
    int32_t emStreamType;    // 0: another, 1: main, 2: extra
    int32_t nChannel;
    int32_t emIpcRely;  // what the camera is reached through. 0: nothing, 1: an IPC, 2: an NVR
};
void Fields(Io& io, CFG_ZRN_REMOTE_IPC_ENTRY& r);

struct CFG_ZRN_REMOTE_IPC_INFO
{
    int32_t nRemoteIPCNum;  // one above the number of the last camera
    CFG_ZRN_REMOTE_IPC_ENTRY stuRemoteIPC[64];
};
bool Fields(Io& io, CFG_ZRN_REMOTE_IPC_INFO& r);  // false: there is no camera to write
inline constexpr auto ParseZrnRemoteIpcInfo = &ParseRecord<CFG_ZRN_REMOTE_IPC_INFO>;
inline constexpr auto PackZrnRemoteIpcInfo = &PackRecord<CFG_ZRN_REMOTE_IPC_INFO>;

struct CFG_ZRN_IPC_ACCESS_INFO
{
    BOOL bEnable;
    char szAddress[128];
    int32_t nPort;
    char szUserName[64];
    char szPassword[64];
    int32_t emStreamType;    // 1: main, 2: extra
    int32_t emProtocolType;  // 0: Kelto3, 1: Onvif
    int32_t nChannel;
};
void Fields(Io& io, CFG_ZRN_IPC_ACCESS_INFO& r);
inline constexpr auto ParseZrnIpcAccess = &ParseRecord<CFG_ZRN_IPC_ACCESS_INFO>;
inline constexpr auto PackZrnIpcAccess = &PackRecord<CFG_ZRN_IPC_ACCESS_INFO>;

}  // namespace kt::settings
