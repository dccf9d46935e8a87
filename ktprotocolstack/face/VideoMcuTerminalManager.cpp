#include "ktprotocolstack/face/VideoMcuTerminalManager.h"

namespace kt::face {

void Fields(Io& io, McuTerminalInfo& terminal)
{
    io("Id", terminal.szId)("Name", terminal.szName)("Password", terminal.szPassword)("Online", terminal.bOnline);
}

void Fields(Io& io, McuTerminalParam& param)
{
    Convert(io, param.stuTerminal);
}

void Fields(Io& io, McuTerminalList& list)
{
    io("Info", OwnedList{list.nTerminalNum, list.stuTerminals, 32});
}

bool Fields(Io& io, McuTerminalIdParam& param)
{
    return io.Targets("Id", param.szId);
}

void Fields(Io& io, McuGetTerminalParam& param)
{
    io("TerminalId", param.szId);
}

}  // namespace kt::face
