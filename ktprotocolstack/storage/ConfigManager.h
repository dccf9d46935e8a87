// The tables in which a device keeps its configuration, as a whole and some of them one by one.
#pragma once

#include <list>
#include <string>
#include <vector>

#include "ktprotocolstack/base/BinaryPart.h"
#include "ktprotocolstack/base/Says.h"
#include "ktprotocolstack/storage/RemoteDevice.h"

namespace kt::storage {

using CReqConfigInstance = Instance<"configManager.factory.instance", None, ObjectNever | ParamsOptional>;
using CReqConfigDestroy = Request<"configManager.destroy", None, None, Answer::Result, ObjectAlways | ParamsOptional>;
using CReqConfigInstanceNew = Instance<"configManager.factory.instance">;
using CReqConfigDestroyNew = Request<"configManager.destroy">;

struct ConfigNames
{
    std::string strNames;  // joined by "&&"
};
bool Fields(Io& io, ConfigNames& names);  // false: there are none; only sent
using CReqConfigRestore = Request<"configManager.restore", ConfigNames>;
using CReqConfigRestoreExcept = Request<"configManager.restoreExcept", ConfigNames>;

using CReqConfigGetMemberNames =
    Request<"configManager.getMemberNames", Member<"name", std::string>, Member<"names", std::vector<std::string>>>;

// ---- changes ----

struct ConfigChangeDetachParam
{
    std::string strName;
    int32_t nProc;  // the subscription's id XOR its session
};
void Fields(Io& io, ConfigChangeDetachParam& param);

using ReqAttachConfigChange =
    Attach<"configManager.attach", "client.notifyConfigChange", Value, Member<"name", std::string>, Proc::IdXorSession>;
using ReqDetachConfigChange = Request<"configManager.detach", ConfigChangeDetachParam>;

class ReqConfigChangeNotify : public IREQ  // tells whether a packet is such a notification
{
public:
    ReqConfigChangeNotify() : IREQ("client.notifyConfigChange") {}

protected:
    bool ParseResult(const Value& packet) override { return packet["method"].asString() == GetMethod(); }
};

// ---- the whole configuration as a package ----

struct ConfigPackExportParam
{
    int32_t nType = -1;  // -1: not sent
};
void Fields(Io& io, ConfigPackExportParam& param);

struct ConfigPackImportParam
{
    int32_t nLength = 0;
    int32_t nType = -1;
};
void Fields(Io& io, ConfigPackImportParam& param);

class CReqConfigPackExport
    : public Request<"configManager.exportPackConfig", ConfigPackExportParam, Member<"length", int32_t>>
{
public:
    ByteList package;

protected:
    int OnPacket(const char* buf, int len) override;
};
using CReqConfigPackImport = Request<"configManager.importPackConfig", ConfigPackImportParam>;

// ---- single tables ----

struct RemoteChannelInfo
{
    BOOL bEnable;
    char szDevice[128];  // the name of an entry of "RemoteDevice"
    int32_t nChannel;
};
void Fields(Io& io, RemoteChannelInfo& channel);

struct RemoteChannelParam
{
    int32_t nChannel = -1;  // -1: all
};
void Fields(Io& io, RemoteChannelParam& param);

struct RemoteChannelTable : RemoteChannelParam
{
    std::vector<RemoteChannelInfo> stuChannels;
};
void Fields(Io& io, RemoteChannelTable& table);

using CReqConfigRemoteChannel =
    Request<"configManager.getConfig", RemoteChannelParam, RemoteChannelTable, Answer::Result, ObjectAlways>;
using CReqConfigSetRemoteChannel =
    Request<"configManager.setConfig", RemoteChannelTable, None, Answer::Result, ObjectAlways>;

struct RemoteDeviceQuery
{
    std::string strDeviceID;  // empty: all
};
void Fields(Io& io, RemoteDeviceQuery& param);  // only sent

struct RemoteDeviceTable
{
    std::vector<KTRemoteDevice> stuDevices;
};
void Fields(Io& io, RemoteDeviceTable& table);  // only read

using CReqConfigRemoteDevice =
    Request<"configManager.getConfig", RemoteDeviceQuery, RemoteDeviceTable, Answer::Result, ObjectAlways>;

struct MonitorWallBlock
{
    std::string strWallName;
    std::string strCompositeID;
};

struct MonitorWallBlockList  // those of the walls that are on
{
    std::vector<MonitorWallBlock> stuBlocks;
};
void Fields(Io& io, MonitorWallBlockList& list);  // only read

using CReqConfigMonitorWall =
    Request<"configManager.getConfig", Says<"name", "MonitorWall">, MonitorWallBlockList, Answer::Always>;

inline constexpr const char* kMediaEncryptConfigAlgorithms[] = {"", "AES256-OFB", "SM4-OFB"};
using MediaEncryptConfigAlgorithm = Named<kMediaEncryptConfigAlgorithms>;

struct MediaEncryptConfig
{
    uint32_t dwSize = sizeof(MediaEncryptConfig);
    BOOL bKeyFrameEncrypt;
    uint32_t dwVKUpdateTime;
    BOOL bRtspOverTls;
    MediaEncryptConfigAlgorithm emAlgorithm;
};
static_assert(sizeof(MediaEncryptConfig) == 20);
void Fields(Io& io, MediaEncryptConfig& config);

using CReqGetMediaEncryptConfig = Request<"configManager.getConfig", Says<"name", "MediaEncrypt">,
                                          Member<"table", MediaEncryptConfig>, Answer::Result>;

}  // namespace kt::storage
