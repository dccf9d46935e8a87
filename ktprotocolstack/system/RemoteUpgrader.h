// Upgrades the devices behind a recorder's channels.
#pragma once

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/system/UpgradeNames.h"

namespace kt::system {

using RemoteUpgraderVendor = UpgradeVendor;
using RemoteUpgraderStandard = UpgradeStandard;
using RemoteUpgraderChip = UpgradeChip;
inline constexpr const char* kRemoteUpgraderProtocols[] = {"", "Kelto", "Onvif"};
using RemoteUpgraderProtocol = Named<kRemoteUpgraderProtocols>;

struct RemoteUpgraderDevice
{
    uint32_t nChannel;
    char szDevice[128];
    RemoteUpgraderProtocol emProtocol;
};

struct RemoteUpgraderDevSelection
{
    uint32_t dwSize = sizeof(RemoteUpgraderDevSelection);
    uint32_t nCount;
    const RemoteUpgraderDevice* pstuList;
    uint8_t byReserved[288];
};
bool Fields(Io& io, RemoteUpgraderDevSelection& selection);  // false: no device

struct RemoteUpgraderDevListParam  // names the protocols as well
{
    uint32_t dwSize = sizeof(RemoteUpgraderDevListParam);
    uint32_t nCount;
    const RemoteUpgraderDevice* pstuList;
    uint8_t byReserved[8];
    char szFilename[256];
};
bool Fields(Io& io, RemoteUpgraderDevListParam& param);  // the same

struct RemoteUpgraderPiece
{
    int32_t nTotalLength;
    int32_t nLength;
};
void Fields(Io& io, RemoteUpgraderPiece& piece);

struct UpdateSerialQuery
{
    uint32_t dwSize = sizeof(UpdateSerialQuery);
    int32_t nChannel;
};
void Fields(Io& io, UpdateSerialQuery& r);

struct UpdateSerialInfo
{
    RemoteUpgraderVendor emVendor;
    RemoteUpgraderStandard emStandard;
    QX_DateTimeEx stuBuild;
    char szChip[16];
    char szClass[64];
    char szSerial[256];
    char szLanguage[128];
    char szSn[64];
    char szSWVersion[64];
    char szTag[256];
};
void Fields(Io& io, UpdateSerialInfo& info);

struct UpdateSerialList
{
    uint32_t dwSize = sizeof(UpdateSerialList);
    int32_t nCount;
    UpdateSerialInfo stuInfos[8];
};
void Fields(Io& io, UpdateSerialList& list);

struct RemoteUpgraderUrlParam
{
    uint32_t dwSize = sizeof(RemoteUpgraderUrlParam);
    uint32_t nChannelCount;
    int32_t nChannels[256];
    char szUrl[256];
    char szCheckSum[128];
    int32_t nCheckType;
    char szSpareUrls[4][256];
    uint32_t nSpareUrlCount;
};
bool Fields(Io& io, RemoteUpgraderUrlParam& param);  // false: it names no channel

struct ChooseChipParam
{
    uint32_t dwSize = sizeof(ChooseChipParam);
    int32_t nChannel;
    RemoteUpgraderChip emChip;
};
void Fields(Io& io, ChooseChipParam& param);

inline constexpr const char* kRemoteUpgraderStateCodes[] = {"",       "Init",      "Downloading", "Upgrading",
                                                            "Failed", "Succeeded", "Cancelled",   "Preparing"};
using RemoteUpgraderStateCode = Named<kRemoteUpgraderStateCodes>;

struct RemoteUpgraderState  // an entry of the notifications
{
    uint32_t nChannel;
    RemoteUpgraderStateCode emState;
    uint32_t nProgress;
    char szDevice[128];
};
void Fields(Io& io, RemoteUpgraderState& state);
inline constexpr auto ParseRemoteUpgraderState = &ParseRecord<RemoteUpgraderState>;

struct AllRemoteUpgrades  // those of all channels
{
};
void Fields(Io& io, AllRemoteUpgrades& all);

using CSelectRemoteUpgraderDevList =
    Request<"RemoteUpgrader.selectDevList", RemoteUpgraderDevListParam, None, Answer::Result>;
using CReqChooseRemoteUpgraderChip = Request<"RemoteUpgrader.chooseChip", ChooseChipParam>;

namespace RemoteUpgrader {

using CReqSelectDevList = Request<"RemoteUpgrader.selectDevList", RemoteUpgraderDevSelection>;
using CReqAppendData = Request<"RemoteUpgrader.appendData", RemoteUpgraderPiece>;
using CReqExecute = Request<"RemoteUpgrader.execute">;
using CReqCancel = Request<"RemoteUpgrader.cancel", AllRemoteUpgrades>;
using CReqAttachState = Request<"RemoteUpgrader.attachState">;
using CReqDetachState = Request<"RemoteUpgrader.detachState", Member<"SID", uint32_t>>;
using CReqGetUpdateSerialEx =
    Request<"RemoteUpgrader.getUpdateSerialEx", UpdateSerialQuery, UpdateSerialList, Answer::Always>;
using CReqSetUrl = Request<"RemoteUpgrader.setUrl", RemoteUpgraderUrlParam>;

}  // namespace RemoteUpgrader

}  // namespace kt::system
