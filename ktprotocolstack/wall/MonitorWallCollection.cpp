#include "ktprotocolstack/wall/MonitorWallCollection.h"

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/wall/Wrappers.h"

namespace kt::wall {

int CReqMonitorWallGetCollectionV1::OnPacket(const char* text, int length)
{
    if (!text || length < 0) return ForWall::OnPacket(nullptr, 0);
    answer.clear();
    answer.assign(text, size_t(length));
    return 0;
}

void Fields(Io& io, MonitorWallCollectionInfo& r)
{
    io("Type", r.emType)("MonitorWall", r.stuWall);
    io("Blocks", ByName{r.blocks, &split::MonitorWallCollectionBlockInfo::szBlockID});
}

void CopyMonitorWallCollection(const MonitorWallCollectionInfo* from, MonitorWallCollectionInfo* to)
{
    using T = MonitorWallCollectionInfo;
    CopyFields(from, to, &T::szName, &T::blocks, &T::szText, Nested(&T::stuWall, CopyMonitorWall), &T::emType);
}

void Fields(Io& io, MonitorWallCollectionNames& r)
{
    using Item = MonitorWallCollectionNameItem;
    if (io.reads) r.items = std::vector<Item>(io.In()["controlIDs"].isArray() ? ListSize<Item>(io.In()["names"]) : 0);
    io("names", Column{r.items, &Item::szName})("controlIDs", Column{r.items, &Item::szControlID});
}

void Fields(Io& io, MonitorWallLoadCollectionParam& r)
{
    io("name", r.name);
}

void CopyMonitorWallLoadCollectionParam(const MonitorWallLoadCollectionParam* from, MonitorWallLoadCollectionParam* to)
{
    using T = MonitorWallLoadCollectionParam;
    CopyFields(from, to, &T::nChannel, &T::name);
}

void Fields(Io& io, MonitorWallSaveCollectionParam& r)
{
    io("name", r.name)("controlID", r.pszControlID);
}

void CopyMonitorWallSaveCollectionParam(const MonitorWallSaveCollectionParam* from, MonitorWallSaveCollectionParam* to)
{
    using T = MonitorWallSaveCollectionParam;
    CopyFields(from, to, &T::nChannel, &T::name, &T::pszControlID);
}

void Fields(Io& io, MonitorWallSaveCollectionExParam& r)
{
    io("name", r.name)("controlID", r.pszControlID)("type", r.emType);
}

void Fields(Io& io, MonitorWallSetCollectionNameParam& r)
{
    io("oldName", r.oldName)("newName", r.newName);
}

void CopyMonitorWallSetCollectionNameParam(const MonitorWallSetCollectionNameParam* from,
                                           MonitorWallSetCollectionNameParam* to)
{
    using T = MonitorWallSetCollectionNameParam;
    CopyFields(from, to, &T::nChannel, &T::oldName, &T::newName);
}

void Fields(Io& io, MonitorWallSetCollectionControlIdParam& r)
{
    io("name", r.szName)("controlID", r.szControlID);
}

void CopyMonitorWallCollectionHandleParam(const MonitorWallCollectionHandleParam* from,
                                          MonitorWallCollectionHandleParam* to)
{
    using T = MonitorWallCollectionHandleParam;
    CopyFields(from, to, &T::lHandle, &T::nMaxCount, &T::nRetCount);
}

void CopyMonitorWallCollectionNameTable(const MonitorWallCollectionNameTable* from, MonitorWallCollectionNameTable* to)
{
    using T = MonitorWallCollectionNameTable;
    CopyFields(from, to, &T::lHandle, &T::nMaxCount, &T::nRetCount, &T::nNameCount, &T::szNames);
}

void Fields(Io& io, MonitorWallCtrlCollectionTourParam& r)
{
    io("action", r.emAction);
}

void CopyMonitorWallCtrlCollectionTourParam(const MonitorWallCtrlCollectionTourParam* from,
                                            MonitorWallCtrlCollectionTourParam* to)
{
    using T = MonitorWallCtrlCollectionTourParam;
    CopyFields(from, to, &T::nChannel, &T::emAction);
}

void Fields(Io&, MonitorWallAttachTourParam&) {}

void CopyMonitorWallAttachTourParam(const MonitorWallAttachTourParam* from, MonitorWallAttachTourParam* to)
{
    using T = MonitorWallAttachTourParam;
    CopyFields(from, to, &T::nChannel, &T::nUserValues);
}

void Fields(Io& io, MonitorWallTourStatusInfo& r)
{
    io("status", r.emStatus).IfPresent("detail", r.stuScene)("name", r.stuScene.szName);
}

void Fields(Io& io, MonitorWallCollectionScheduleItem& r)
{
    io("schedule", Schedule{r.stuSchedule});
}

void CopyMonitorWallCollectionScheduleItem(const MonitorWallCollectionScheduleItem* from,
                                           MonitorWallCollectionScheduleItem* to)
{
    using T = MonitorWallCollectionScheduleItem;
    CopyFields(from, to, &T::szName, &T::stuSchedule);
}

void Fields(Io& io, MonitorWallCollectionSetScheduleParam& r)
{
    if (io.reads || !r.items.empty())
        io("info", ByName{r.items, &MonitorWallCollectionScheduleItem::szName, kMostSchedules});
}

void CopyMonitorWallCollectionSetScheduleParam(const MonitorWallCollectionSetScheduleParam* from,
                                               MonitorWallCollectionSetScheduleParam* to)
{
    using T = MonitorWallCollectionSetScheduleParam;
    CopyFields(from, to, &T::items, &T::nChannel);
}

void Fields(Io& io, MonitorWallCollectionGetScheduleParam& r)
{
    if (r.bAll && !io.reads)
        io.Out()["name"][0] = "All";
    else
        io("name", TextsAtMost{r.names, kMostSchedules, 63, NullWhenEmpty});
}

void CopyMonitorWallCollectionGetScheduleParam(const MonitorWallCollectionGetScheduleParam* from,
                                               MonitorWallCollectionGetScheduleParam* to)
{
    using T = MonitorWallCollectionGetScheduleParam;
    CopyFields(from, to, &T::bAll, &T::names, &T::nChannel);
}

void Fields(Io& io, MonitorWallCollectionScheduleInfo& r)
{
    io("info", ByName{r.items, &MonitorWallCollectionScheduleItem::szName, kMostSchedules});
}

void CopyMonitorWallCollectionScheduleInfo(const MonitorWallCollectionScheduleInfo* from,
                                           MonitorWallCollectionScheduleInfo* to)
{
    CopyFields(from, to, &MonitorWallCollectionScheduleInfo::items);
}

}  // namespace kt::wall
