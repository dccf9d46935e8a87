#include "ktprotocolstack/system/RemoteCollectDevInfo.h"

#include <algorithm>

#include "Utils/Log.h"

namespace kt::system {
namespace {

void PackPorts(Value& rule, const char* key, const CollectPorts& ports)
{
    if (ports.nMode == 0) return;
    const uint32_t count = std::min(uint32_t(ports.nCount), uint32_t(std::size(ports.nPorts)));
    for (uint32_t i = 0; i < count; ++i) rule[key][i] = ports.nMode == 1 ? ports.nPorts[i] : -ports.nPorts[i];
}

}  // namespace

void Fields(Io& io, CollectDevInfoCaps& r)
{
    io("SupportRemoteCollectSniffer", r.bSupportSniffer)("SupportRemoteCollectLog", r.bSupportLog);
}

void Fields(Io& io, CollectFileInfo& r)
{
    io("path", r.szPath)("fileSize", r.nFileSize);
}

void Fields(Io& io, CollectInfoEntry& r)
{
    io.IfPresent("type", UnsignedPlusOne{r.nType}).IfPresent("status", UnsignedPlusOne{r.nStatus});
    io("fileInfo", List{r.nFileCount, r.stuFiles});
}

void Fields(Io& io, CollectDevInfoList& r)
{
    io("info", List{r.nCount, r.stuInfos});
}

int PackCollectRules(Value& rules, const CollectRule* list, int count)
{
    constexpr int kMost = 8;
    if (!list) return LOG_FAIL(QX_ERROR_PARAMETER, "pRuleList is NULL");
    for (int i = 0; i < std::min(count, kMost); ++i) {
        Value& rule = rules[i];
        if (list[i].emType == CollectNothing) return LOG_FAIL(QX_ERROR_PARAMETER, "Rule %d  has unknown type!", i);
        rule["type"] = int64_t(list[i].emType) - 1;
        if (list[i].emType == CollectLog) rule["level"] = list[i].nLevel;
        if (list[i].emType != CollectPackets) continue;
        CollectRule packets = list[i];
        Io::Writer(rule)("networkCard", packets.szNetworkCard);
        PackPorts(rule, "srcPort", packets.stuSource);
        PackPorts(rule, "dstPort", packets.stuDestination);
    }
    return 0;
}

void Fields(Io& io, CollectToFileParam& r)
{
    if (io.reads) return;
    io("channel", r.nChannel);
    PackCollectRules(io.Out()["rule"], r.stuRules, r.nRuleCount);
}

void Fields(Io& io, CollectDevInfoChannel& r)
{
    io("channel", r.nChannel);
}

}  // namespace kt::system
