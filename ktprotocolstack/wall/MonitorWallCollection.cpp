#include "ktprotocolstack/wall/MonitorWallCollection.h"

#include "ktprotocolstack/wall/NamedRecords.h"

namespace kt::wall {
namespace {

constexpr const char* kCollectionTypes[] = {"", "Video", "Additional"};
constexpr const char* kTourActions[] = {"stop", "start"};
constexpr const char* kTourStates[] = {"", "Start", "Stop"};

}  // namespace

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
    io("Type", Names{r.emType, kCollectionTypes})("MonitorWall", r.stuWall);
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
    io("type", Names{r.emType, kCollectionTypes});
}

void Fields(Io& io, MonitorWallSetCollectionNameParam& r)
{
    io("oldName", r.oldName)("newName", r.newName);
}

int CReqMonitorWallGetCollectionV1::Deserialize(const char* text, int length)
{
    if (!text || length < 0) return ForWall::Deserialize(nullptr, 0);
    answer.assign(text, size_t(length));
    return 0;
}

void Fields(Io& io, MonitorWallCtrlCollectionTourParam& r)
{
    io("action", Names{r.emAction, kTourActions});
}

bool Fields(Io& io, MonitorWallTourStatusInfo& r)
{
    Io info = io.At("info");
    info("status", Names{r.emStatus, kTourStates, 0, NoCase})("name", r.stuScene.szName)("detail", r.stuScene);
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
