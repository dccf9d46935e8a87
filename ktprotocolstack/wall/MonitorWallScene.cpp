#include "ktprotocolstack/wall/MonitorWallScene.h"

#include "ktprotocolstack/wall/NamedRecords.h"

namespace kt::wall {

void Fields(Io& io, MonitorWallOutputInfo& r)
{
    io("Device", r.szDevice)("Channel", r.nChannel)("Name", r.szName)("Virtual", r.bVirtual)("Address", r.szAddress);
    io.At("Mode")("Width", r.nWidth)("Height", r.nHeight);
}

void Fields(Io& io, MonitorWallBlockInfo& r)
{
    io("Name", r.szName)("CompositeID", r.szCompositeID)("ControlID", r.szControlID)("BlockType", r.szBlockType);
    io("Column", r.nColumn)("Line", r.nLine)("Rect", r.rcRect)("PowerSchedule", r.stuPowerSchedule)("Delay", r.nDelay);
    io.At("VideoOutputs");  // null without any
    io("VideoOutputs", r.outputs);
}

void Fields(Io& io, MonitorWallInfo& r)
{
    io("Name", r.szName)("GridLine", r.nGridLine)("GridColumn", r.nGridColumn)("Enable", r.bEnable)("Desc", r.szDesc);
    io("Blocks", r.blocks);
}

void Fields(Io& io, MonitorWallSceneInfo& r)
{
    io("MonitorWall", r.stuWall);
    io("Blocks", ByName{r.screens, &split::CompositeScreenInfo::szCompositeID, "CompositeScene"});
}

void Fields(Io& io, MonitorWallGetSceneInfo& r)
{
    io("currentCollectionName", r.szCurrentCollection)("infos", r.stuScene);
}

void Fields(Io& io, MonitorWallWindowCountInfo& r)
{
    if (!io.reads) return;
    r.counts.clear();
    const Value& blocks = io.In()["infos"]["Blocks"];
    for (const std::string& name : blocks.getMemberNames()) {
        const Value& windows = blocks[name]["CompositeScene"]["Windows"];
        r.counts.push_back(windows.isArray() ? int32_t(windows.size()) : 0);
    }
}

bool Fields(Io& io, MonitorWallSceneNotifyInfo& r)
{
    io("currentCollectionName", r.szCurrentCollection)("info", r.stuScene);
    return !io.reads || !io.In()["info"].isNull();
}

}  // namespace kt::wall
