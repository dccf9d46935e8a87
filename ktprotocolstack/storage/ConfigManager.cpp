#include "ktprotocolstack/storage/ConfigManager.h"

#include <cstring>
#include "Utils/ParamConvert.h"
#include "Utils/StrParse.h"

namespace kt::storage {

static bool WriteNames(Io& io, const std::string& names)
{
    if (io.reads) return true;
    CStrParse words(names, "&&");
    for (int i = 0; i < words.Size(); ++i) io.Out()["names"][i] = words.GetWord(i);
    return words.Size() > 0;
}

bool Fields(Io& io, ConfigRestoreParam& r)
{
    return WriteNames(io, r.strNames);
}

void Fields(Io& io, ConfigChangeName& param)
{
    if (!io.reads) io.Out()["name"] = param.strName ? Value(*param.strName) : Value();
}

void Fields(Io& io, ConfigChangeDetachParam& param)
{
    Fields(io, static_cast<ConfigChangeName&>(param));
    io("proc", param.nProc);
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

static void NameChannels(Value& params, int32_t channel)
{
    params["name"] = "RemoteChannel";
    if (channel >= 0) params["channel"] = channel;
}

void Fields(Io& io, RemoteChannelTable& table)
{
    if (io.reads) return;
    NameChannels(io.Out(), table.nChannel);
    Value& out = io.Out()["table"];  // null without channels
    if (table.nChannel >= 0 && !table.stuChannels.empty()) return Write(out, table.stuChannels[0]);
    for (size_t i = 0; table.nChannel < 0 && i < table.stuChannels.size(); ++i) {
        const RemoteChannelInfo& channel = table.stuChannels[i];
        if (channel.szDevice[0] || channel.original) Write(out[i], channel);
    }
}

CReqConfigRemoteChannel::CReqConfigRemoteChannel(bool get)
    : RecordRequest(get ? "configManager.getConfig" : "configManager.setConfig", kRecordKind<RemoteChannelTable>,
                    kRecordKind<std::vector<RemoteChannelInfo>>, Answer::Result, ObjectAlways),
      m_get(get)
{
}

bool CReqConfigRemoteChannel::PackParams(Value& root)
{
    if (!m_get) return RecordRequest::PackParams(root);
    NameChannels(root["params"], in.nChannel);
    return true;
}

// All channels come as a list, a single one as an object.
bool CReqConfigRemoteChannel::ParseResult(const Value& answer)
{
    out.clear();
    if (!answer["result"].asBool()) return false;
    if (!m_get) return true;
    const Value& table = answer["params"]["table"];
    if (in.nChannel < 0) return ReadOut(table);
    if (table.type() == objectValue) Read(table, Append(out));
    return true;
}

void Fields(Io& io, RemoteDeviceQuery& param)
{
    if (io.reads) return;
    io.Out()["name"] = param.strDeviceID.empty() ? "RemoteDevice" : "RemoteDevice." + param.strDeviceID;
}

void Fields(Io& io, RemoteDeviceTable& table)
{
    if (!io.reads) return;
    const Value& entries = io.In()["table"];
    if (!entries.isObject()) return;
    for (const std::string& name : entries.getMemberNames()) {
        const Value& entry = entries[name];
        if (entry.isNull()) continue;
        KTRemoteDevice& device = Append(table.stuDevices);
        Read(entry, device);
        Read(Value(name), device.szID);
    }
}

void Fields(Io& io, MonitorWallBlockList& list)
{
    if (!io.reads) return;
    const Value& walls = io.In()["table"];
    for (uint32_t i = 0; walls.isArray() && i < walls.size(); ++i) {
        const Value& wall = walls[i];
        const Value& blocks = wall["Blocks"];
        if (!wall["Enable"].isNull() && !wall["Enable"].asBool()) continue;
        const std::string name = wall["Name"].asString();
        for (uint32_t k = 0; blocks.isArray() && k < blocks.size(); ++k) {
            Allowance::Draw(name.size(), 1);  // sent once, kept with every block
            Append(list.stuBlocks) = {name, blocks[k]["CompositeID"].asString()};
        }
    }
}

bool CReqGetMediaEncryptConfig::ParseResult(const Value& answer)
{
    const Value& table = answer["params"]["table"];
    return table.isNull() || table.isObject() ? Request::ParseResult(answer) : answer["result"].asBool();
}

void Fields(Io& io, MediaEncryptConfig& config)
{
    Io frames = io.At("PrivateMediaEncrypt").At("KeyFrameEncrypt");
    frames("Enable", config.bKeyFrameEncrypt)("VKUpdateTime", config.dwVKUpdateTime);
    frames("Algorithm", config.emAlgorithm);
    io.At("RTSPOverTls")("Enable", config.bRtspOverTls);
}

void CopyConfigRestoreParam(const ConfigRestoreParam* from, ConfigRestoreParam* to)
{
    CopyFields(from, to, &ConfigRestoreParam::strNames);
}

void CopyConfigRestoreExceptParam(const ConfigRestoreExceptParam* from, ConfigRestoreExceptParam* to)
{
    CopyFields(from, to, &ConfigRestoreExceptParam::szNames);
}

void CopyMonitorWallBlockInfo(const MonitorWallBlockInfo* from, MonitorWallBlockInfo* to)
{
    using T = MonitorWallBlockInfo;
    CopyFields(from, to, &T::szWallName, &T::szCompositeID, &T::nValue);
}

}  // namespace kt::storage
