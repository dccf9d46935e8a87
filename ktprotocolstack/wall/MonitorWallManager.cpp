#include "ktprotocolstack/wall/MonitorWallManager.h"

#include "ktprotocolstack/base/SplitMode.h"

namespace kt::wall {
namespace {

using Entry = MonitorWallEnableEntry;

void ListEntries(Io& io, std::vector<Entry>& entries)
{
    if (io.reads) {
        const Value &names = io.In()["names"], &enable = io.In()["enable"];
        const bool pairs = names.isArray() && enable.isArray() && names.size() == enable.size();
        entries = std::vector<Entry>(pairs ? ListSize<Entry>(names) : 0);
    }
    io("names", Column{entries, &Entry::szName})("enable", Column{entries, &Entry::bEnable});
}

}  // namespace

bool Fields(Io& io, MonitorWallRenameParam& r)
{
    io("newName", r.newName)("channel", Unsigned{r.nChannel});
    return !r.newName.empty();
}

bool Fields(Io& io, MonitorWallSetEnableParam& r)
{
    ListEntries(io, r.entries);
    return !r.entries.empty();
}

bool Fields(Io& io, MonitorWallGetEnableParam& r)
{
    if (io.reads) r.bAll = io.In()["names"].isNull();
    io.At("names");  // null: all
    if (!r.bAll) io("names", r.names);
    return r.bAll || !r.names.empty();
}

void Fields(Io& io, MonitorWallGetEnableInfo& r)
{
    ListEntries(io, r.entries);
}

bool Fields(Io& io, MonitorWallCompositeCapsParam& r)
{
    if (io.reads) return true;
    io("channels", r.channels);
    io.Out()["layout"] = std::to_string(r.nLayout[0]) + "x" + std::to_string(r.nLayout[1]);
    return !r.channels.empty() && r.nLayout[0] > 0 && r.nLayout[1] > 0;
}

void Fields(Io& io, MonitorWallCompositeCapsInfo& r)
{
    io("Modes", ListOf<SplitMode>(r.nModeCount, r.emModes))("MaxFreeWindow", r.nMaxFreeWindow);
}

void Fields(Io& io, MonitorWallManagerCapsInfo& r)
{
    io("MonitorWallCount", r.nMonitorWallCount)("SupportPostil", r.bSupportPostil);
    io("SupportMeetingMode", r.bSupportMeetingMode)("SupportCrossDevice", r.bSupportCrossDevice);
}

}  // namespace kt::wall
