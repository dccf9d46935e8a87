#include "ktprotocolstack/wall/MonitorWallScene.h"

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/split/OlderEntries.h"
#include "ktprotocolstack/wall/Wrappers.h"

namespace kt::wall {
namespace {

using split::OlderEntries;

void ListScreen(Io& io, split::CompositeScreenInfo& screen)
{
    const bool isBlank = !screen.original && !screen.szControlID[0] && screen.emSplitMode == 1 &&
                         screen.windows.empty() && screen.windowsEx.empty();
    if (isBlank && io.IsWhole()) return;  // the device told nothing of it
    Io scene = io.At("CompositeScene");
    split::ConvertOlder(scene, screen, split::CopyCompositeScreen);
}

}  // namespace

void Fields(Io& io, MonitorWallOutputInfo& r)
{
    io("Device", r.szDevice)("Channel", r.nChannel)("Name", r.szName)("Virtual", r.bVirtual)("Address", r.szAddress);
    io.At("Mode")("Width", r.nWidth)("Height", r.nHeight);
}

void CopyMonitorWallOutput(const MonitorWallOutputInfo* from, MonitorWallOutputInfo* to)
{
    using T = MonitorWallOutputInfo;
    CopyFields(from, to, &T::szDevice, &T::nChannel, &T::szName, &T::bVirtual, &T::szAddress, &T::nWidth, &T::nHeight,
               &T::byReserved);
}

void Fields(Io& io, MonitorWallBlockInfo& r)
{
    io("Name", r.szName)("CompositeID", r.szCompositeID)("ControlID", r.szControlID)("BlockType", r.szBlockType);
    io("Column", r.nColumn)("Line", r.nLine)("Rect", r.rcRect)("PowerSchedule", Schedule{r.stuPowerSchedule});
    io("Delay", r.nDelay)("VideoOutputs", OlderEntries{r.outputs, CopyMonitorWallOutput, UINT32_MAX, NullWhenEmpty});
}

void CopyMonitorWallBlock(const MonitorWallBlockInfo* from, MonitorWallBlockInfo* to)
{
    using T = MonitorWallBlockInfo;
    CopyFields(from, to, &T::szName, &T::szCompositeID, &T::szControlID, &T::nColumn, &T::nLine, &T::rcRect,
               &T::stuPowerSchedule, &T::outputs, &T::szBlockType, &T::nDelay);
}

void Fields(Io& io, MonitorWallInfo& r)
{
    bool enabled = !r.bDisabled;
    io("Name", r.szName)("GridLine", r.nGridLine)("GridColumn", r.nGridColumn)("Enable", enabled)("Desc", r.szDesc);
    if (io.reads) r.bDisabled = !enabled;
    io("Blocks", OlderEntries{r.blocks, CopyMonitorWallBlock});
}

void CopyMonitorWall(const MonitorWallInfo* from, MonitorWallInfo* to)
{
    using T = MonitorWallInfo;
    CopyFields(from, to, &T::szName, &T::nGridLine, &T::nGridColumn, &T::blocks, &T::bDisabled, &T::szDesc);
}

void Fields(Io& io, MonitorWallSceneInfo& r)
{
    io("MonitorWall", r.stuWall);
    io("Blocks", ByName{r.screens, &split::CompositeScreenInfo::szCompositeID, UINT32_MAX, ListScreen});
}

void CopyMonitorWallScene(const MonitorWallSceneInfo* from, MonitorWallSceneInfo* to)
{
    using T = MonitorWallSceneInfo;
    CopyFields(from, to, &T::szName, &T::szText, Nested(&T::stuWall, CopyMonitorWall), &T::screens);
}

bool ReadMonitorWallScene(const Value& infos, MonitorWallSceneInfo* scene)
{
    if (ParseFreshRecord(infos, scene)) return true;
    if (scene) *scene = {};
    return false;
}

void Fields(Io& io, MonitorWallGetSceneInfo& r)
{
    io("currentCollectionName", r.szCurrentCollection)("infos", r.stuScene);
}

void CopyMonitorWallGetSceneInfo(const MonitorWallGetSceneInfo* from, MonitorWallGetSceneInfo* to)
{
    using T = MonitorWallGetSceneInfo;
    CopyFields(from, to, &T::szCurrentCollection, Nested(&T::stuScene, CopyMonitorWallScene));
}

void Fields(Io& io, MonitorWallWindowCountInfo& r)
{
    if (!io.reads) return;
    const Value& blocks = io.In()["infos"]["Blocks"];
    const auto names = blocks.getMemberNames();
    r.nCount = int32_t(std::min(names.size(), std::size(r.nWindows)));
    for (int32_t i = 0; i < r.nCount; ++i) {
        const Value& windows = blocks[names[i]]["CompositeScene"]["Windows"];
        r.nWindows[i] = windows.isArray() ? int32_t(windows.size()) : 0;
    }
}

void Fields(Io& io, MonitorWallSetSceneParam& r)
{
    io("infos", r.stuScene);
}

void CopyMonitorWallSetSceneParam(const MonitorWallSetSceneParam* from, MonitorWallSetSceneParam* to)
{
    using T = MonitorWallSetSceneParam;
    CopyFields(from, to, &T::nChannel, Nested(&T::stuScene, CopyMonitorWallScene));
}

bool Fields(Io& io, MonitorWallSceneNotifyInfo& r)
{
    io("currentCollectionName", r.szCurrentCollection);
    return io.Needs("info", r.stuScene);
}

}  // namespace kt::wall
