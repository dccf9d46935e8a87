#include "ktprotocolstack/settings/ZrnRemoteIpcInfo.h"

#include <algorithm>
#include <cstdio>

#include "Utils/Log.h"

namespace kt::settings {

void PackRemoteIpcProtocolType(const RemoteIpcProtocolType* type, Value& entry)
{
    if (type) Io::Writer(entry)("ProtocolType", RemoteIpcProtocolType(*type));
}

void PackRemoteIpcStreamType(const RemoteIpcStreamType* type, Value& entry)
{
    if (type) Io::Writer(entry)("StreamType", RemoteIpcStreamType(*type));
}

void Fields(Io& io, CFG_ZRN_REMOTE_IPC_ENTRY& r)
{
    io("Address", r.szAddress)("MachineAddress", r.szMachineAddress)("UserName", r.szUserName);
    io("Password", r.szPassword)("Port", r.nPort)("Channel", r.nChannel);
    io("ProtocolType", r.emProtocolType);
    io("StreamType", r.emStreamType)("IpcRely", r.emIpcRely);
}

bool Fields(Io& io, CFG_ZRN_REMOTE_IPC_INFO& r)
{
    if (!io.reads && r.nRemoteIPCNum <= 0 && !r.original) {
        LOG_ERROR("Input CFG_ZRN_REMOTE_IPC_INFO's nRemoteIPCNum is less than or equal Zero!");
        return false;
    }
    const int32_t last = io.reads ? 64 : std::min(r.nRemoteIPCNum, 64);
    for (int32_t i = 0; i < last; ++i) {
        char name[16];
        snprintf(name, sizeof name, "Ipc%02d", i);
        if (io.reads && io.In()[name].isNull()) continue;
        if (io.reads) r.nRemoteIPCNum = i + 1;
        io(name, r.stuRemoteIPC[i]);
    }
    return true;
}

void Fields(Io& io, CFG_ZRN_IPC_ACCESS_INFO& r)
{
    io("Enable", r.bEnable)("Address", r.szAddress)("Port", r.nPort)("UserName", r.szUserName);
    io("Password", r.szPassword)("Channel", r.nChannel);
    io("ProtocolType", r.emProtocolType);
    io("StreamType", Names{r.emStreamType, 1, NoCase | ElseFirst});
}

}  // namespace kt::settings
