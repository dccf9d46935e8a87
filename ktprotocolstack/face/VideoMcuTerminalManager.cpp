#include "ktprotocolstack/face/VideoMcuTerminalManager.h"

namespace kt::face {

void Fields(Io& io, McuTerminalInfo& terminal)
{
    io("Id", terminal.szId)("Name", terminal.szName)("Password", terminal.szPassword)("Online", terminal.bOnline);
}

void Fields(Io& io, McuTerminalParam& param)
{
    Fields(io, param.stuTerminal);
}

void Fields(Io& io, McuTerminalList& list)
{
    io("Info", List{list.nTerminalNum, list.stuTerminals});
}

void Fields(Io& io, McuTerminalIdParam& param)
{
    io("Id", param.szId);
}

void Fields(Io& io, McuGetTerminalParam& param)
{
    io("TerminalId", param.szId);
}

}  // namespace kt::face
