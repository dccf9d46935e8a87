#include "ktprotocolstack/robots/Console.h"

namespace kt::robots {

static constexpr size_t kMostOutput = 1 << 20;

static void AddLines(Io& io, std::string& output)
{
    const Value& lines = io.In()["info"]["Data"];
    for (uint32_t i = 0; lines.isArray() && i < lines.size(); ++i) output += lines[i].asString() + "\n";
}

void Fields(Io& io, ConsoleCmdResult& r)
{
    if (!io.reads) return;
    AddLines(io, r.strOutput);
    if (!r.strOutput.empty()) r.strOutput.pop_back();
}

void Fields(Io& io, ConsoleAsyncResult& r)
{
    if (!io.reads) return;
    AddLines(io, r.strOutput);
    if (r.strOutput.size() <= kMostOutput) return;
    const size_t surplus = r.strOutput.size() - kMostOutput;
    const size_t end = r.strOutput.find('\n', surplus - 1);  // whole lines, unless the last alone is too long
    r.strOutput.erase(0, end + 1 < r.strOutput.size() ? end + 1 : surplus);
}

void Fields(Io& io, ConsoleDetachParam& r)
{
    io("proc", r.proc)("cmd", r.szCmd);
}

void Fields(Io& io, ConsoleCmdParam& r)
{
    io("command", r.szCommand);
}

}  // namespace kt::robots
