#include "ktprotocolstack/tables/ConfigManager.h"

#include <algorithm>
#include <cstring>

#include "Utils/Text.h"
#include "ktprotocolstack/base/Packet.h"
#include "ktprotocolstack/tables/TableRow.h"

namespace kt::tables {

void Fields(Io& io, CFG_MULTICAST_INFO& r)
{
    io("Enable", Flag{r.bEnable})("MulticastAddr", r.szMulticastAddr)("Port", r.nPort)("LocalAddr", r.szLocalAddr);
    io("Channel", r.nChannel)("StreamType", r.nStreamType);
}

void Fields(Io& io, CFG_MULTICAST_GROUP& r)
{
    Convert(io, List{r.nCount, r.stuMulticast});
}

static void ReadOptions(const Value& options, DeleteConfigInfo& info)
{
    info.dwOptions = 0;
    for (uint32_t i = 0; i < std::min(options.size(), 32u); ++i) {
        int32_t bit = -1;
        Read(options[i], Names{bit, kDeleteConfigOptions, -1, NoCase});
        if (bit >= 0) info.dwOptions |= 1u << bit;
    }
}

static void ReadNames(const Value& names, ConfigMemberNamesInfo& info)
{
    info.nRetCount = info.pstuNames ? std::max(std::min(int32_t(names.size()), info.nMaxCount), 0) : 0;
    for (int32_t i = 0; i < info.nRetCount; ++i) {
        ConfigNameBuffer& out = info.pstuNames[i];
        const std::string name = names[i].asString();
        out.dwSize = sizeof out;
        out.dwBufferLength = out.pBuffer ? uint32_t(std::min<size_t>(name.size() + 1, out.dwBufferLength)) : 0;
        if (out.dwBufferLength == 0) continue;
        std::memcpy(out.pBuffer, name.data(), out.dwBufferLength - 1);
        out.pBuffer[out.dwBufferLength - 1] = 0;
    }
}

static void ReadMulticasts(const Value& table, CFG_MULTICASTS_INFO& info)
{
    const auto read = [&](const char* key, CFG_MULTICAST_GROUP& group) {
        Renew(group);
        Read(table[key], group);
    };
    read("TS", info.stuTS);
    read("RTP", info.stuRTP);
    read("KTII", info.stuKTII);
    read("RTPAudio", info.stuRTPAudio);
}

char* CReqConfig::Serialize(int* outLength)
{
    *outLength = 0;
    const auto* const param = static_cast<const ConfigNameParam*>(m_pParam);
    const bool named = requestType == DeleteConfig || requestType == GetMemberNames;
    if (named && (!param || !param->szName)) return nullptr;
    if (requestType == DeleteConfig && !param->szName[0]) return nullptr;  // a device might delete all
    char* text = nullptr;
    WithinAllowance([&] {
        Value root;
        Value& params = root["params"];
        if (named) {
            params["name"] = param->szName;
            root["method"] =
                requestType == DeleteConfig ? "configManager.deleteConfig" : "configManager.getMemberNames";
        }
        root["id"] = requestId;
        root["object"] = object;
        root["session"] = session;
        text = WriteDocument(root, outLength);
    });
    return text;
}

int CReqConfig::OnPacket(const char* text, int length)
{
    if (requestType != DeleteConfig && requestType != GetMemberNames && requestType != ReadMulticast) return 0;
    Value root;
    if (!ReadPacket(text, length, root)) return 0;
    const Value &answer = std::as_const(root)["result"], &params = std::as_const(root)["params"];
    if (answer.isNull()) return 1;
    notifyFlag = 0;
    result = answer.asBool();
    if (!m_pParam) return 1;
    if (requestType == DeleteConfig) {
        ReadOptions(params["options"], *static_cast<DeleteConfigInfo*>(m_pParam));
    } else if (requestType == GetMemberNames) {
        ReadNames(params["names"], *static_cast<ConfigMemberNamesInfo*>(m_pParam));
    } else {
        ReadMulticasts(params["table"], *static_cast<CFG_MULTICASTS_INFO*>(m_pParam));
    }
    return 1;
}

}  // namespace kt::tables
