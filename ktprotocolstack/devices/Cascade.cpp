#include "ktprotocolstack/devices/Cascade.h"

#include "Utils/ParamConvert.h"
#include "Utils/TextFields.h"

namespace kt::devices {

void Fields(Io& io, CascadeSearchCondition& r)
{
    io("machineName", r.pszMachineName)("machineAddress", r.pszMachineAddress)("serialNo", r.pszSerialNo);
    io("channelName", r.pszChannelName);
}

void Fields(Io& io, CascadeSearchParam& r)
{
    io.At("deviceSerialNo");  // null rather than missing
    io.At("condition");
    io("deviceSerialNo", r.pszDeviceSerialNo)("condition", r.stuCondition);
}

void Fields(Io& io, CascadeDevices& r)
{
    io("devices", AtMost{r.stuDevices, UINT32_MAX, SkipsNull});
}

void Fields(Io& io, CascadeSuperiors& r)
{
    io("devices", r.stuDevices);
}

void Fields(Io& io, CascadeTreeParam& r)
{
    io("deviceSerialNo", r.pszDeviceSerialNo)("level", r.nLevel);
}

static void ParseCascadeTreeNode(const Value& node, int32_t level, std::string path, CascadeTree& tree)
{
    constexpr int32_t kDeepest = 128;  // no answer may exhaust the stack or the memory
    if (!node["device"].isNull()) {
        CascadeTreeNode& found = Append(tree.stuNodes);
        Read(node["device"], found.stuDevice);
        found.nLevel = level;
        path += "." + std::string(FieldText(found.stuDevice.szSerialNo));
        Allowance::Draw(path.size(), 1);
        found.strPath = path;
    }
    const Value& children = node["children"];
    if (level == kDeepest || !children.isArray()) return;
    for (const Value& child : children) ParseCascadeTreeNode(child, level + 1, path, tree);
}

void Fields(Io& io, CascadeTree& r)
{
    if (!io.reads) return;
    r.stuNodes.clear();
    ParseCascadeTreeNode(io.In(), 0, "", r);
}

static int GiveDevices(const std::vector<storage::KTRemoteDevice>& devices, storage::RemoteDeviceParam* array, int room)
{
    return CopyToArray(devices.size(), array, room, [&](int i, void* element) {
        auto* const out = static_cast<storage::RemoteDeviceParam*>(element);
        const auto param = MakeRecord<storage::RemoteDeviceParam>();
        CopyRemoteDeviceParam(out, param.get());  // for the application's array of video inputs
        storage::ConvertRemoteDeviceToParam(&devices[size_t(i)], param.get());
        CopyRemoteDeviceParam(param.get(), out);
    });
}

void CReqCascadeSearch::GetResult(CascadeDeviceListResult* result) const
{
    if (result) result->nRetCount = GiveDevices(out.stuDevices, result->pstuEntries, result->nMaxCount);
}

void CReqCascadeGetSuperiorList::GetResult(CascadeDeviceListResult* result) const
{
    if (result && result->pstuEntries)
        result->nRetCount = GiveDevices(out.stuDevices, result->pstuEntries, result->nMaxCount);
}

void CReqCascadeGetMatrixTree::GetResult(CascadeTreeResult* result) const
{
    if (!result || !result->pstuEntries) return;
    result->nRetCount =
        CopyToArray(out.stuNodes.size(), result->pstuEntries, result->nMaxCount, [&](int i, void* element) {
            const CascadeTreeNode& node = out.stuNodes[size_t(i)];
            auto* const entry = static_cast<CascadeTreeNodeInfo*>(element);
            const auto info = MakeRecord<CascadeTreeNodeInfo>();
            CopyCascadeTreeNodeInfo(entry, info.get());
            info->nLevel = node.nLevel;
            StoreText(node.strPath, info->szPath);
            storage::ConvertRemoteDeviceToParam(&node.stuDevice, &info->stuDevice);
            CopyCascadeTreeNodeInfo(info.get(), entry);
        });
}

void CopyCascadeSearchCondition(const CascadeSearchCondition* from, CascadeSearchCondition* to)
{
    using T = CascadeSearchCondition;
    CopyFields(from, to, &T::pszMachineName, &T::pszMachineAddress, &T::pszSerialNo, &T::pszChannelName);
}

void CopyCascadeSearchParam(const CascadeSearchParam* from, CascadeSearchParam* to)
{
    using T = CascadeSearchParam;
    CopyFields(from, to, &T::pszDeviceSerialNo, Nested(&T::stuCondition, CopyCascadeSearchCondition));
}

void CopyCascadeTreeParam(const CascadeTreeParam* from, CascadeTreeParam* to)
{
    using T = CascadeTreeParam;
    CopyFields(from, to, &T::pszDeviceSerialNo, &T::nLevel);
}

void CopyCascadeTreeNodeInfo(const CascadeTreeNodeInfo* from, CascadeTreeNodeInfo* to)
{
    using T = CascadeTreeNodeInfo;
    CopyFields(from, to, &T::nLevel, &T::szPath, Nested(&T::stuDevice, storage::CopyRemoteDeviceParam));
}

void CopyCascadeListResult(const CascadeDeviceListResult* from, CascadeDeviceListResult* to)
{
    using T = CascadeDeviceListResult;
    CopyFields(from, to, &T::pstuEntries, &T::nMaxCount, &T::nRetCount);
}

void CopyCascadeListResult(const CascadeTreeResult* from, CascadeTreeResult* to)
{
    using T = CascadeTreeResult;
    CopyFields(from, to, &T::pstuEntries, &T::nMaxCount, &T::nRetCount);
}

}  // namespace kt::devices
