#include "ktprotocolstack/wall/MonitorWallCollection.h"

#include "ktprotocolstack/wall/NamedRecords.h"

namespace kt::wall {

void Fields(Io& io, MonitorWallCollectionBlockInfo& r)
{
    Io scene = io.At("CompositeScene");
    Fields(scene, r.stuScreen);
    scene("Screen", r.nScreen);
    io("DisplayTitle", r.titles);
    io.At("ScreenBackground")("Enable", r.bBackground)("Name", r.szBackground);
}

void Fields(Io& io, MonitorWallCollectionInfo& r)
{
    io("Type", r.emType)("MonitorWall", r.stuWall);
    io("Blocks", ByName{r.blocks, &MonitorWallCollectionBlockInfo::szBlockID});
}

void Fields(Io& io, MonitorWallCollectionNameItem& r)
{
    io("name", r.szName)("controlID", r.szControlID);
}

void Fields(Io& io, MonitorWallCollectionNames& r)
{
    using Item = MonitorWallCollectionNameItem;
    if (io.reads) r.items = std::vector<Item>(ListSize<Item>(io.In()["names"]));
    io("names", Column{r.items, &Item::szName})("controlIDs", Column{r.items, &Item::szControlID});
}

void Fields(Io& io, MonitorWallSaveCollectionParam& r)
{
    io("name", r.szName).IfSet("controlID", r.szControlID);
}

void Fields(Io& io, MonitorWallSaveCollectionExParam& r)
{
    Fields(io, static_cast<MonitorWallSaveCollectionParam&>(r));
    io("type", r.emType);
}

void Fields(Io& io, MonitorWallSetCollectionNameParam& r)
{
    io("oldName", r.oldName)("newName", r.newName);
}

int CReqMonitorWallGetCollectionV1::OnPacket(const char* text, int length)
{
    if (!text || length < 0) return ForWall::OnPacket(nullptr, 0);
    answer.assign(text, size_t(length));
    return 0;
}

void Fields(Io& io, MonitorWallCtrlCollectionTourParam& r)
{
    io("action", r.emAction);
}

bool Fields(Io& io, MonitorWallTourStatusInfo& r)
{
    Io info = io.At("info");
    info("status", r.emStatus)("name", r.stuScene.szName)("detail", r.stuScene);
    return !io.reads || !info.In().isNull();
}

void Fields(Io& io, MonitorWallCollectionScheduleItem& r)
{
    io("schedule", r.stuSchedule);
}

void Fields(Io& io, MonitorWallCollectionScheduleInfo& r)
{
    io("info", ByName{r.items, &MonitorWallCollectionScheduleItem::szName});
}

void Fields(Io& io, MonitorWallCollectionGetScheduleParam& r)
{
    io.At("name");  // null without any
    io("name", r.names);
}

}  // namespace kt::wall
