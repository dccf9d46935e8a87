// The tables in which a device keeps its configuration, as a whole and some of them one by one.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "ktprotocolstack/base/BinaryPart.h"
#include "ktprotocolstack/base/Says.h"
#include "ktprotocolstack/storage/Names.h"
#include "ktprotocolstack/storage/RemoteDevice.h"

namespace kt::storage {

using CReqConfigInstance = Instance<"configManager.factory.instance", None, ObjectNever | ParamsOptional>;
using CReqConfigDestroy = Request<"configManager.destroy", None, None, Answer::Result, ObjectAlways | ParamsOptional>;
using CReqConfigInstanceNew = Instance<"configManager.factory.instance">;
using CReqConfigDestroyNew = Request<"configManager.destroy">;

struct ConfigRestoreParam
{
    uint32_t dwSize = sizeof(ConfigRestoreParam);
    std::string strNames;  // joined by "&&"
};
bool Fields(Io& io, ConfigRestoreParam& r);  // false: there are none; only sent
void CopyConfigRestoreParam(const ConfigRestoreParam* from, ConfigRestoreParam* to);

struct ConfigRestoreExceptParam  // for applications; its names become strNames of the request
{
    uint32_t dwSize = sizeof(ConfigRestoreExceptParam);
    char szNames[128];
};
void CopyConfigRestoreExceptParam(const ConfigRestoreExceptParam* from, ConfigRestoreExceptParam* to);

using CReqConfigRestore = Request<"configManager.restore", ConfigRestoreParam>;
using CReqConfigRestoreExcept = Request<"configManager.restoreExcept", ConfigRestoreParam>;

using CReqConfigGetMemberNames =
    Request<"configManager.getMemberNames", Member<"name", std::string>, Member<"names", std::vector<std::string>>>;

// ---- changes ----

struct ConfigChangeName
{
    std::optional<std::string> strName;  // null is sent without one
};
void Fields(Io& io, ConfigChangeName& param);  // only sent

struct ConfigChangeDetachParam : ConfigChangeName
{
    int32_t nProc;  // the subscription's id XOR its session
};
void Fields(Io& io, ConfigChangeDetachParam& param);

using ReqAttachConfigChange =
    Attach<"configManager.attach", "client.notifyConfigChange", Value, ConfigChangeName, Proc::IdXorSession, AnyAnswer>;
using ReqDetachConfigChange = Request<"configManager.detach", ConfigChangeDetachParam>;

class ReqConfigChangeNotify : public IREQ  // checks whether a packet is such a notification
{
public:
    ReqConfigChangeNotify() : IREQ("client.notifyConfigChange") {}

protected:
    bool ParseResult(const Value& packet) override { return packet["method"].asString() == GetMethod(); }
};

// ---- the whole configuration as a package ----

struct ConfigPackExportParam
{
    uint32_t dwSize = sizeof(ConfigPackExportParam);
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
    char szDevice[128];  // the name of an entry of "RemoteDevice"; empty: the channel shows none
    int32_t nChannel;
    Original original;
};
void Fields(Io& io, RemoteChannelInfo& channel);

struct RemoteChannelTable
{
    int32_t nChannel = -1;                       // -1: all
    std::vector<RemoteChannelInfo> stuChannels;  // of all, new ones without a device are passed over
};
void Fields(Io& io, RemoteChannelTable& table);  // only sent

class CReqConfigRemoteChannel : public RecordRequest  // gets what `in` names into `out`, or sets what `in` holds
{
public:
    explicit CReqConfigRemoteChannel(bool get = true);

    RemoteChannelTable& in = m_inRecord.As<RemoteChannelTable>();
    std::vector<RemoteChannelInfo>& out = m_outRecord.As<std::vector<RemoteChannelInfo>>();

protected:
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& answer) override;

private:
    const bool m_get;
};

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
    Request<"configManager.getConfig", RemoteDeviceQuery, RemoteDeviceTable, Answer::Result, ObjectAlways | ClearsOut>;

struct MonitorWallBlock
{
    std::string strWallName;
    std::string strCompositeID;
    int32_t nValue;  // for the caller's own use; 0 from the device
};

struct MonitorWallBlockInfo  // the same with a size
{
    uint32_t dwSize = sizeof(MonitorWallBlockInfo);
    char szWallName[64];
    char szCompositeID[128];
    int32_t nValue;
};
void CopyMonitorWallBlockInfo(const MonitorWallBlockInfo* from, MonitorWallBlockInfo* to);

struct MonitorWallBlockList  // those of the walls that are on
{
    std::vector<MonitorWallBlock> stuBlocks;
};
void Fields(Io& io, MonitorWallBlockList& list);  // only read

using CReqConfigMonitorWall =
    Request<"configManager.getConfig", Says<"name", "MonitorWall">, MonitorWallBlockList, Answer::Always>;

struct MediaEncryptConfig
{
    uint32_t dwSize = sizeof(MediaEncryptConfig);
    BOOL bKeyFrameEncrypt;
    uint32_t dwVKUpdateTime;
    BOOL bRtspOverTls;
    MediaEncryptAlgorithm emAlgorithm;
};
static_assert(sizeof(MediaEncryptConfig) == 20);
void Fields(Io& io, MediaEncryptConfig& config);

class CReqGetMediaEncryptConfig : public Request<"configManager.getConfig", Says<"name", "MediaEncrypt">,
                                                 Member<"table", MediaEncryptConfig>, Answer::Result>
{
protected:
    bool ParseResult(const Value& answer) override;  // a table that is no object leaves `out` unchanged
};

}  // namespace kt::storage
