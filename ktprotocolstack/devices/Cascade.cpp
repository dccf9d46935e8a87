#include "ktprotocolstack/devices/Cascade.h"

#include "Utils/ParamConvert.h"
#include "Utils/TextFields.h"

namespace kt::devices {

static void Given(Io& io, const char* key, std::string& text)
{
    if (io.reads || !text.empty()) io(key, text);
}

void Fields(Io& io, CascadeSearchParam& r)
{
    if (!io.reads) io.At("deviceSerialNo");  // null rather than missing, as the condition
    Given(io, "deviceSerialNo", r.strDeviceSerialNo);
    Io condition = io.At("condition");
    Given(condition, "machineName", r.strMachineName);
    Given(condition, "machineAddress", r.strMachineAddress);
    Given(condition, "serialNo", r.strSerialNo);
    Given(condition, "channelName", r.strChannelName);
}

void Fields(Io& io, CascadeDevices& r)
{
    io("devices", AtMost{r.stuDevices, UINT32_MAX, OnlyObjects});
}

void Fields(Io& io, CascadeTreeParam& r)
{
    Given(io, "deviceSerialNo", r.strDeviceSerialNo);
    io("level", r.nLevel);
}

static void ParseCascadeTreeNode(const Value& node, int32_t level, std::string path, CascadeTree& tree)
{
    constexpr int32_t kDeepest = 128;  // the answer is a device's: it shall not exhaust the stack, nor the memory
    if (!node["device"].isNull()) {
        CascadeTreeNode& found = Append(tree.stuNodes);
        Read(node["device"], found.stuDevice);
        found.nLevel = level;
        found.strPath = path += "." + std::string(FieldText(found.stuDevice.szSerialNo));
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

int GiveCascadeDevices(const std::vector<storage::KTRemoteDevice>& devices, storage::RemoteDeviceParam* array, int room)
{
    return CopyToArray(devices.size(), array, room, [&](int i, void* element) {
        auto* const out = static_cast<storage::RemoteDeviceParam*>(element);
        const auto param = MakeRecord<storage::RemoteDeviceParam>();
        CopyRemoteDeviceParam(out, param.get());  // it knows where the application wants the video inputs
        storage::ConvertRemoteDeviceToParam(&devices[size_t(i)], param.get());
        CopyRemoteDeviceParam(param.get(), out);
    });
}

int GiveCascadeNodes(const std::vector<CascadeTreeNode>& nodes, CascadeTreeNodeInfo* array, int room)
{
    using T = CascadeTreeNodeInfo;
    const auto copy = [](const T* from, T* to) {
        CopyFields(from, to, &T::nLevel, &T::szPath, Nested(&T::stuDevice, storage::CopyRemoteDeviceParam));
    };
    return CopyToArray(nodes.size(), array, room, [&](int i, void* element) {
        const CascadeTreeNode& node = nodes[size_t(i)];
        const auto info = MakeRecord<T>();
        info->stuDevice.dwSize = sizeof info->stuDevice;
        copy(static_cast<T*>(element), info.get());
        info->nLevel = node.nLevel;
        StoreText(node.strPath, info->szPath);
        storage::ConvertRemoteDeviceToParam(&node.stuDevice, &info->stuDevice);
        copy(info.get(), static_cast<T*>(element));
    });
}

}  // namespace kt::devices
