#include "ktprotocolstack/wall/MonitorWallManager.h"

#include <algorithm>

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/SplitMode.h"

namespace kt::wall {
namespace {

// Entries travel as two lists beside each other.
template <class Record>
void ListEntries(Io& io, Record& r)
{
    using Entry = MonitorWallEnableEntry;
    if (io.In()["names"].size() != io.In()["enable"].size()) return;
    io("enable",
       Each(r.nCount, r.stuEntries, [](Io& at, Entry& entry) { Convert(at, split::NumberFlag{entry.nEnable}); }));
    io("names", Each(r.nCount, r.stuEntries, [](Io& at, Entry& entry) { Convert(at, entry.szName); }));
}

}  // namespace

bool Fields(Io& io, MonitorWallNameExistParam& r)
{
    io("name", r.name);
    return !r.name.empty();
}

void CopyMonitorWallNameExistParam(const MonitorWallNameExistParam* from, MonitorWallNameExistParam* to)
{
    CopyFields(from, to, &MonitorWallNameExistParam::name);
}

void Fields(Io& io, MonitorWallNameExistInfo& r)
{
    io("exist", r.bExist);
}

void CopyMonitorWallNameExistInfo(const MonitorWallNameExistInfo* from, MonitorWallNameExistInfo* to)
{
    CopyFields(from, to, &MonitorWallNameExistInfo::bExist);
}

bool Fields(Io& io, MonitorWallRenameParam& r)
{
    io("newName", r.newName)("channel", Unsigned{r.nChannel});
    return !r.newName.empty();
}

void Fields(Io& io, MonitorWallAddParam& r)
{
    io("monitorWall", r.stuWall);
}

void CopyMonitorWallAddParam(const MonitorWallAddParam* from, MonitorWallAddParam* to)
{
    CopyFields(from, to, Nested(&MonitorWallAddParam::stuWall, CopyMonitorWallShallow));
}

void Fields(Io& io, MonitorWallAddInfo& r)
{
    io("channel", r.nChannel);
}

void CopyMonitorWallAddInfo(const MonitorWallAddInfo* from, MonitorWallAddInfo* to)
{
    CopyFields(from, to, &MonitorWallAddInfo::nChannel);
}

bool Fields(Io& io, MonitorWallRemoveParam& r)
{
    return io.Targets("names", List{r.nCount, r.szNames});
}

void CopyMonitorWallRemoveParam(const MonitorWallRemoveParam* from, MonitorWallRemoveParam* to)
{
    using T = MonitorWallRemoveParam;
    CopyFields(from, to, &T::nCount, &T::szNames);
}

void CopyMonitorWallEnableEntry(const MonitorWallEnableEntry* from, MonitorWallEnableEntry* to)
{
    using T = MonitorWallEnableEntry;
    CopyFields(from, to, &T::nEnable, &T::szName);
}

bool Fields(Io& io, MonitorWallSetEnableParam& r)
{
    ListEntries(io, r);
    return r.nCount != 0;
}

void CopyMonitorWallSetEnableParam(const MonitorWallSetEnableParam* from, MonitorWallSetEnableParam* to)
{
    using T = MonitorWallSetEnableParam;
    CopyFields(from, to, &T::nCount, Entries(&T::stuEntries, CopyMonitorWallEnableEntry));
}

bool Fields(Io& io, MonitorWallGetEnableParam& r)
{
    io("names", List{r.nCount, r.szNames, NegativeIsNone | NullWhenEmpty});
    return r.nCount != 0;
}

void CopyMonitorWallGetEnableParam(const MonitorWallGetEnableParam* from, MonitorWallGetEnableParam* to)
{
    using T = MonitorWallGetEnableParam;
    CopyFields(from, to, &T::nCount, &T::szNames);
}

void Fields(Io& io, MonitorWallGetEnableInfo& r)
{
    ListEntries(io, r);
}

void CopyMonitorWallGetEnableInfo(const MonitorWallGetEnableInfo* from, MonitorWallGetEnableInfo* to)
{
    using T = MonitorWallGetEnableInfo;
    CopyFields(from, to, &T::nCount, Entries(&T::stuEntries, CopyMonitorWallEnableEntry));
}

bool Fields(Io& io, MonitorWallCompositeCapsParam& r)
{
    io("channels", List{r.nCount, r.nChannels});
    if (!io.reads) io.Out()["layout"] = std::to_string(r.nLayoutFirst) + "x" + std::to_string(r.nLayoutSecond);
    return r.nCount > 0 && r.nLayoutFirst > 0 && r.nLayoutSecond > 0;
}

void CopyMonitorWallCompositeCapsParam(const MonitorWallCompositeCapsParam* from, MonitorWallCompositeCapsParam* to)
{
    using T = MonitorWallCompositeCapsParam;
    CopyFields(from, to, &T::nCount, &T::nChannels, &T::nLayoutFirst, &T::nLayoutSecond);
}

void Fields(Io& io, MonitorWallCompositeCapsInfo& r)
{
    io.At("caps")("Modes", ListOf<SplitMode>(r.nModeCount, r.emModes))("MaxFreeWindow", r.nMaxFreeWindow);
}

void CopyMonitorWallCompositeCapsInfo(const MonitorWallCompositeCapsInfo* from, MonitorWallCompositeCapsInfo* to)
{
    using T = MonitorWallCompositeCapsInfo;
    CopyFields(from, to, &T::nModeCount, &T::emModes, &T::nMaxFreeWindow);
}

void Fields(Io& io, MonitorWallManagerCapsInfo& r)
{
    if (!io.Has("caps")) return;
    Io caps = io.At("caps");
    caps("MonitorWallCount", r.nMonitorWallCount)("SupportPostil", r.bSupportPostil);
    caps("SupportMeetingMode", r.bSupportMeetingMode)("SupportCrossDevice", r.bSupportCrossDevice);
}

void CopyMonitorWallManagerCapsInfo(const MonitorWallManagerCapsInfo* from, MonitorWallManagerCapsInfo* to)
{
    using T = MonitorWallManagerCapsInfo;
    CopyFields(from, to, &T::nMonitorWallCount, &T::bSupportPostil, &T::bSupportMeetingMode, &T::bSupportCrossDevice);
}

}  // namespace kt::wall
