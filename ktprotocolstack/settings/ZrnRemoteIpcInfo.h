// The cameras that an indoor monitor reaches through the network.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

inline constexpr NamedNumber kRemoteIpcProtocolTypes[] = {{"HIKVISION", 1}, {"Kelto3", 2}};
using RemoteIpcProtocolType = Named<kRemoteIpcProtocolTypes, 0, NoCase | ElseNothing>;
inline constexpr auto ParseRemoteIpcProtocolType = &ParseRecord<RemoteIpcProtocolType>;
void PackRemoteIpcProtocolType(const RemoteIpcProtocolType* type,
                               Value& entry);  // as its "ProtocolType", when it has a name

inline constexpr NamedNumber kRemoteIpcStreamTypes[] = {{"Main", 1}, {"Extra1", 2}};
using RemoteIpcStreamType = Named<kRemoteIpcStreamTypes, 0, NoCase | ElseNothing>;
inline constexpr auto ParseRemoteIpcStreamType = &ParseRecord<RemoteIpcStreamType>;
void PackRemoteIpcStreamType(const RemoteIpcStreamType* type, Value& entry);  // as its "StreamType", when it has a name

inline constexpr const char* kZrnRemoteIpcRelies[] = {"", "IPC", "NVR"};
using ZrnRemoteIpcRely = Named<kZrnRemoteIpcRelies>;

struct CFG_ZRN_REMOTE_IPC_ENTRY
{
    char szAddress[128];
    char szMachineAddress[64];
    char szUserName[128];
    char szPassword[128];
    int32_t nPort;
    RemoteIpcProtocolType emProtocolType;
    RemoteIpcStreamType emStreamType;
    int32_t nChannel;
    ZrnRemoteIpcRely emIpcRely;  // what the camera is reached through
    Original original;
};
void Fields(Io& io, CFG_ZRN_REMOTE_IPC_ENTRY& r);

struct CFG_ZRN_REMOTE_IPC_INFO
{
    int32_t nRemoteIPCNum;  // one above the number of the last camera
    CFG_ZRN_REMOTE_IPC_ENTRY stuRemoteIPC[64];
    Original original;
};
bool Fields(Io& io, CFG_ZRN_REMOTE_IPC_INFO& r);  // false: a new record has no camera to write
inline constexpr auto ParseZrnRemoteIpcInfo = &ParseRecord<CFG_ZRN_REMOTE_IPC_INFO>;
inline constexpr auto PackZrnRemoteIpcInfo = &PackRecord<CFG_ZRN_REMOTE_IPC_INFO>;

inline constexpr const char* kZrnIpcAccessProtocols[] = {"Kelto3", "Onvif"};
using ZrnIpcAccessProtocol = Named<kZrnIpcAccessProtocols, 0, NoCase | ElseFirst>;

struct CFG_ZRN_IPC_ACCESS_INFO
{
    BOOL bEnable;
    char szAddress[128];
    int32_t nPort;
    char szUserName[64];
    char szPassword[64];
    RemoteIpcStreamType emStreamType;
    ZrnIpcAccessProtocol emProtocolType;
    int32_t nChannel;
    Original original;
};
void Fields(Io& io, CFG_ZRN_IPC_ACCESS_INFO& r);
inline constexpr auto ParseZrnIpcAccess = &ParseRecord<CFG_ZRN_IPC_ACCESS_INFO>;
inline constexpr auto PackZrnIpcAccess = &PackRecord<CFG_ZRN_IPC_ACCESS_INFO>;

}  // namespace kt::settings
