// Upgrades the devices behind a recorder's channels.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::system {

struct RemoteUpgraderDevice
{
    uint32_t nChannel;
    char szDevice[128];
    int32_t emProtocol;  // 1 "Kelto", 2 "Onvif"
};

struct RemoteUpgraderDevSelection
{
    uint32_t dwSize;
    uint32_t nCount;
    const RemoteUpgraderDevice* pstuList;
};
bool Fields(Io& io, RemoteUpgraderDevSelection& selection);

struct RemoteUpgraderDevListParam  // names the protocols as well
{
    uint32_t dwSize;
    uint32_t nCount;
    const RemoteUpgraderDevice* pstuList;
    char szFilename[256];
};
bool Fields(Io& io, RemoteUpgraderDevListParam& param);

struct RemoteUpgraderPiece
{
    int32_t nTotalLength;
    int32_t nLength;
};
void Fields(Io& io, RemoteUpgraderPiece& piece);

struct UpdateSerialInfo
{
    int32_t emVendor;    // 1 "General", 2 "KT", 3 "OEM", 4 "QW", 5 "OBRA"
    int32_t emStandard;  // 1 "P", 2 "N", 3 "PN", 4 "NP", 5 "S"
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
    uint32_t dwSize;
    int32_t nCount;
    UpdateSerialInfo stuInfos[8];
};
void Fields(Io& io, UpdateSerialList& list);

struct RemoteUpgraderUrlParam
{
    uint32_t dwSize;
    uint32_t nChannelCount;
    int32_t nChannels[256];
    char szUrl[256];
    char szCheckSum[128];
    int32_t nCheckType;
    char szSpareUrls[4][256];
    uint32_t nSpareUrlCount;
};
void Fields(Io& io, RemoteUpgraderUrlParam& param);

struct ChooseChipParam
{
    uint32_t dwSize;
    int32_t nChannel;
    int32_t emChip;  // 1 "Main", 2 "Sub", 3 "Geography", 4 "ExtendTank-N", 5 "ExternDevice"
};
void Fields(Io& io, ChooseChipParam& param);

struct RemoteUpgraderState  // an entry of the notifications
{
    uint32_t nChannel;
    int32_t emState;
    uint32_t nProgress;
    char szDevice[128];
};
void Fields(Io& io, RemoteUpgraderState& state);

struct AllRemoteUpgrades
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
    Request<"RemoteUpgrader.getUpdateSerialEx", Member<"channel", int32_t>, UpdateSerialList, Answer::Always>;
using CReqSetUrl = Request<"RemoteUpgrader.setUrl", RemoteUpgraderUrlParam>;

}  // namespace RemoteUpgrader

}  // namespace kt::system
