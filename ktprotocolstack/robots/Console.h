// Commands for a device's console, and the lines it prints.
#pragma once

#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt::robots {

struct ConsoleCmdResult
{
    uint32_t dwSize = sizeof(ConsoleCmdResult);
    std::string strOutput;  // lines, the last without its end
};
void Fields(Io& io, ConsoleCmdResult& r);

struct ConsoleAsyncResult
{
    std::string strOutput;  // all lines so far, but no more than the latest 1 MiB
};
void Fields(Io& io, ConsoleAsyncResult& r);

struct ConsoleDetachParam
{
    uint32_t proc;
    char szCmd[256];
};
void Fields(Io& io, ConsoleDetachParam& r);

struct ConsoleCmdParam
{
    uint32_t dwSize = sizeof(ConsoleCmdParam);
    char szCommand[256];
};
void Fields(Io& io, ConsoleCmdParam& r);

using CReqRunConsoleCmdSync = Request<"console.runCmdSync", ConsoleCmdParam, ConsoleCmdResult, Answer::Params>;
using CReqConsoleAsyncResultAttach = Attach<"console.attachAsyncResult", "client.notifyConsoleAsyncResult",
                                            ConsoleAsyncResult, Member<"cmd", char[256]>, NeedsParams, KeepsOut>;
using CReqDetachConsoleAsyncResult = Request<"console.detachAsyncResult", ConsoleDetachParam, None, Answer::Result>;

}  // namespace kt::robots
