// Upgrades a device. "upgrader.factory.instance" opens an upgrader, to which all other requests go; the bytes of the
// file travel beside the requests that announce them.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::system {

struct UpgradeCheckInfo
{
    int32_t emState;  // 1 "Regular", 2 "Emergency", 3 "Upgrading"
    char szOldVersion[64];
    char szNewVersion[64];
    uint32_t nProgress;
};
void Fields(Io& io, UpgradeCheckInfo& info);

struct UpgradeSerialEntry
{
    int32_t emVendor;    // 1 "General", 2 "KT", 3 "OEM", 4 "QW", 5 "OBRA"
    int32_t emStandard;  // 1 "P", 2 "N", 3 "PN", 4 "NP", 5 "S"
    QX_DateTimeEx stuBuild;
    char szChip[16];
    char szSerial[256];
    char szLanguage[128];
    char szSn[64];
    char szSWVersion[64];
    char szTag[256];
    char szTag2[256];
};
void Fields(Io& io, UpgradeSerialEntry& entry);

struct UpgradeSerialList
{
    uint32_t dwSize;
    UpgradeSerialEntry stuEntries[8];
    int32_t nCount;
};
bool Fields(Io& io, UpgradeSerialList& list);

struct UpgraderStateInfo
{
    uint32_t dwSize;
    int32_t emState;
    int32_t nProgress;
    char szFile[128];
};
void Fields(Io& io, UpgraderStateInfo& info);

struct UpgraderStreamState
{
    uint32_t dwSize;
    int32_t emState;
    int32_t nProgress;
    char szFile[256];
};
void Fields(Io& io, UpgraderStreamState& state);

struct UpgraderCaps
{
    uint32_t dwSize;
    uint32_t nOfflineTransfer;
    uint32_t nRemoteDownload;
    uint32_t nProtocol;
    int32_t nSupportExternDeviceUpgrade;  // -1: not known
};
void Fields(Io& io, UpgraderCaps& caps);

struct UpgraderChipChoice
{
    uint32_t dwSize;
    int32_t emChip;  // 1 "Main", 2 "Sub", 3 "Geography", 4 "ExtendTank-N", 5 "ExternDevice"
};
void Fields(Io& io, UpgraderChipChoice& choice);

struct UpgraderExternDeviceInfo
{
    uint32_t dwSize;
    int32_t nUpgradeType;
    int32_t nFileLength;
    int32_t nCheckSumType;
    char szCheckSum[128];
    int32_t nSessionID;
};
void Fields(Io& io, UpgraderExternDeviceInfo& info);

struct UpgraderChipList
{
    uint32_t dwSize;
    int32_t nCount;
    char szNames[32][16];
};
void Fields(Io& io, UpgraderChipList& list);

struct UpgradePiece
{
    uint32_t nLength;
    int64_t nTotalLength;  // of the whole file; 0: is not sent
};
void Fields(Io& io, UpgradePiece& piece);

struct UpgraderInstallAppendDataIn
{
    uint32_t dwSize;
    uint32_t nTotalLength;
    uint32_t nLength;
};
void Fields(Io& io, UpgraderInstallAppendDataIn& piece);

// ---- parameters of installations and downloads ----

struct UpgradeCheckDetail
{
    uint32_t dwSize;
    char szOldVersion[64];
    char szNewVersion[64];
    int32_t emState;
    int32_t emType;  // 1 "Regular", 2 "Emergency"
    int32_t nProgress;
};
void Fields(Io& io, UpgradeCheckDetail& detail);

struct UpgraderInstallInfo
{
    uint32_t dwSize;
    char szAppName[32];
    int32_t emAction;  // 1 "Install", 2 "Update"
    uint32_t nTotalLength;
    BOOL bReliable;
};
void Fields(Io& io, UpgraderInstallInfo& info);

struct UpgraderInstallState
{
    uint32_t dwSize;
    int32_t emState;
    int32_t nProgress;
    char szFile[256];
};
void Fields(Io& io, UpgraderInstallState& state);

struct UpgraderStartAction
{
    uint32_t dwSize;
    int32_t emAction;  // 1 "installApp", 2 "updateApp", 3 "updateMainFirmware"
    char szUrlString[1024];
    char szAppName[128];
};
void Fields(Io& io, UpgraderStartAction& action);

struct UpgraderUrlInfo
{
    uint32_t dwSize;
    char szUrl[256];
    uint32_t nCheckType;
    char szCheckSum[128];
    uint32_t nSpareUrlCount;
    char szSpareUrls[4][256];
};
void Fields(Io& io, UpgraderUrlInfo& info);

using UpgraderAutoReboot = Member<"autoReboot", BOOL>;
using UpgraderProc = Member<"proc", int32_t>;

// ---- requests ----

class CReqUpgradeInstance : public Request<"upgrader.factory.instance", None, None, Answer::Any, ObjectNever>
{
public:
    int Deserialize(const char* buf, int len) override;

    uint32_t instance = 0;

protected:
    bool ParseResult(const Value& answer) override;

private:
    bool m_answered = false;
};

using CReqUpgradeInstanceDestroy = Request<"upgrader.destroy", None, None, Answer::Result, ObjectAlways>;
using ReqUpgradeCheck = Request<"upgrader.check", None, Member<"info", UpgradeCheckInfo>, Answer::Result, ObjectAlways>;
using CReqUpgradeStart = Request<"upgrader.start", None, None, Answer::Result, ObjectAlways>;
using CReqUpgradeAppenData = Request<"upgrader.appendData", UpgradePiece, None, Answer::Result>;
using CReqUpgradePrepare = Request<"upgrader.prepare", None, None, Answer::Result>;
using CReqUpgradeCancel = Request<"upgrader.cancel", None, None, Answer::Result>;
using CReqUpgradeExecute = Request<"upgrader.execute", None, None, Answer::Result>;
using CReqUpgradeGetSerial = Request<"upgrader.getUpdateSerial", None, UpgradeSerialList>;
using CReqUpgraderAttachState = Attach<"upgrader.attachState", "client.notifyUpgraderStream", UpgraderStreamState>;
using CReqUpgraderGetState = Request<"upgrader.getState", None, UpgraderStateInfo, Answer::Params>;
using CReqUpgraderGetCaps = Request<"upgrader.getCaps", None, UpgraderCaps, Answer::Params>;
using CReqUpgraderChooseChip = Request<"upgrader.chooseChip", UpgraderChipChoice, None, Answer::Result>;
using CReqUpgraderSetExternDeviceInfo =
    Request<"upgrader.setExternDeviceInfo", UpgraderExternDeviceInfo, None, Answer::Result>;
using CReqUpgraderGetChipList = Request<"upgrader.getChipList", None, UpgraderChipList>;
using CReqUpgraderInstallAppendData =
    Request<"upgraderInstall.appendData", UpgraderInstallAppendDataIn, None, Answer::Result>;

}  // namespace kt::system
