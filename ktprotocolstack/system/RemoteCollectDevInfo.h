// Has devices behind a recorder's channels write down what they do, as files: their network packets or their log.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct CollectDevInfoChannel
{
    uint32_t dwSize = sizeof(CollectDevInfoChannel);
    uint32_t nChannel;
};
void Fields(Io& io, CollectDevInfoChannel& r);

struct CollectDevInfoCaps
{
    uint32_t dwSize = sizeof(CollectDevInfoCaps);
    BOOL bSupportSniffer;
    BOOL bSupportLog;
};
void Fields(Io& io, CollectDevInfoCaps& caps);

struct CollectFileInfo
{
    char szPath[260];
    uint32_t nFileSize;
};
void Fields(Io& io, CollectFileInfo& info);

struct CollectInfoEntry
{
    uint32_t nType;  // this and the next: one above the device's number, 0: not known
    uint32_t nStatus;
    CollectFileInfo stuFiles[128];
    int32_t nFileCount;
};
void Fields(Io& io, CollectInfoEntry& entry);

struct CollectDevInfoList
{
    uint32_t dwSize = sizeof(CollectDevInfoList);
    int32_t nCount;
    CollectInfoEntry stuInfos[8];
};
void Fields(Io& io, CollectDevInfoList& list);

struct CollectPorts
{
    int32_t nMode;  // 0: not sent, 1: as they are, others: as negative numbers
    int32_t nCount;
    uint16_t nPorts[16];
};

enum CollectRuleType : int32_t
{
    CollectNothing = 0,  // a list of rules ends here
    CollectPackets = 1,
    CollectLog = 2,
};

struct CollectRule
{
    CollectRuleType emType;
    int32_t nLevel;
    char szNetworkCard[128];
    CollectPorts stuSource;
    CollectPorts stuDestination;
};

struct CollectToFileParam
{
    uint32_t dwSize = sizeof(CollectToFileParam);
    uint32_t nChannel;
    CollectRule stuRules[8];
    int32_t nRuleCount;
};
void Fields(Io& io, CollectToFileParam& param);  // only writes

int PackCollectRules(Value& rules, const CollectRule* list, int count);

namespace RemoteCollectDevInfo {

using GetCaps = Request<"RemoteCollectDevInfo.getCaps", CollectDevInfoChannel, CollectDevInfoCaps>;
using GetInfo = Request<"RemoteCollectDevInfo.getInfo", CollectDevInfoChannel, CollectDevInfoList>;
using StartCollectToFile = Request<"RemoteCollectDevInfo.startCollectToFile", CollectToFileParam, None, Answer::Result>;
using StopCollectToFile = Request<"RemoteCollectDevInfo.stopCollectToFile", CollectToFileParam, None, Answer::Result>;

}  // namespace RemoteCollectDevInfo

}  // namespace kt::system
