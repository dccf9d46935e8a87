#include "ktprotocolstack/storage/ConfigManager.h"

#include "Utils/StrParse.h"

namespace kt::storage {

bool Fields(Io& io, ConfigNames& names)
{
    if (io.reads) return true;
    CStrParse words(names.strNames, "&&");
    for (int i = 0; i < words.Size(); ++i) io.Out()["names"][i] = words.GetWord(i);
    return words.Size() > 0;
}

void Fields(Io& io, ConfigChangeDetachParam& param)
{
    io("name", param.strName)("proc", param.nProc);
}

static void Type(Io& io, int32_t& type)
{
    if (io.reads || type != -1) io("Type", type);
}

void Fields(Io& io, ConfigPackExportParam& param)
{
    Type(io, param.nType);
}

void Fields(Io& io, ConfigPackImportParam& param)
{
    io("length", param.nLength);
    Type(io, param.nType);
}

int CReqConfigPackExport::OnPacket(const char* buf, int len)
{
    package.clear();
    if (const int status = Request::OnPacket(buf, len)) return status;
    return errorCode = TakeBinaryPart(buf, len, out.value, &package) ? 0 : QX_ERROR_ANSWER;
}

// ---- single tables ----

void Fields(Io& io, RemoteChannelInfo& channel)
{
    io("Enable", channel.bEnable)("Device", channel.szDevice)("Channel", channel.nChannel);
}

void Fields(Io& io, RemoteChannelParam& param)
{
    if (io.reads) return;
    io.Out()["name"] = "RemoteChannel";
    if (param.nChannel >= 0) io("channel", param.nChannel);
}

void Fields(Io& io, RemoteChannelTable& table)
{
    Fields(io, static_cast<RemoteChannelParam&>(table));
    if (io.reads && io.In()["table"].type() == objectValue) {
        table.stuChannels.assign(1, {});
        io("table", table.stuChannels[0]);
    } else if (io.reads) {
        io("table", table.stuChannels);
    } else {
        Value& out = io.Out()["table"];  // null without channels
        for (size_t i = 0; i < table.stuChannels.size() && (i == 0 || table.nChannel < 0); ++i) {
            if (table.stuChannels[i].szDevice[0]) Write(table.nChannel < 0 ? out[i] : out, table.stuChannels[i]);
        }
    }
}

void Fields(Io& io, RemoteDeviceQuery& param)
{
    if (io.reads) return;
    io.Out()["name"] = param.strDeviceID.empty() ? "RemoteDevice" : "RemoteDevice." + param.strDeviceID;
}

void Fields(Io& io, RemoteDeviceTable& table)
{
    if (!io.reads) return;
    table.stuDevices.clear();
    const Value& entries = io.In()["table"];
    if (!entries.isObject()) return;
    for (const std::string& name : entries.getMemberNames()) {
        const Value& entry = entries[name];
        if (entry.isNull()) continue;
        KTRemoteDevice& device = table.stuDevices.emplace_back();
        ParseRemoteDevice(entry, &device);
        Read(Value(name), device.szID);
    }
}

void Fields(Io& io, MonitorWallBlockList& list)
{
    if (!io.reads) return;
    list.stuBlocks.clear();
    const Value& walls = io.In()["table"];
    for (uint32_t i = 0; walls.isArray() && i < walls.size(); ++i) {
        const Value& wall = walls[i];
        const Value& blocks = wall["Blocks"];
        if (!wall["Enable"].isNull() && !wall["Enable"].asBool()) continue;
        for (uint32_t k = 0; blocks.isArray() && k < blocks.size(); ++k)
            list.stuBlocks.push_back({wall["Name"].asString(), blocks[k]["CompositeID"].asString()});
    }
}

void Fields(Io& io, MediaEncryptConfig& config)
{
    Io frames = io.At("PrivateMediaEncrypt").At("KeyFrameEncrypt");
    frames("Enable", config.bKeyFrameEncrypt)("VKUpdateTime", config.dwVKUpdateTime);
    frames("Algorithm", config.emAlgorithm);
    io.At("RTSPOverTls")("Enable", config.bRtspOverTls);
}

}  // namespace kt::storage
