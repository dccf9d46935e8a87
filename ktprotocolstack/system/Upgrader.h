// Upgrades a device. "upgrader.factory.instance" opens an upgrader, to which all other requests go; the bytes of the
// file travel beside the requests that announce them.
#pragma once

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/system/UpgradeNames.h"

namespace kt::system {

inline constexpr const char* kUpgradeCheckUrgencies[] = {"None", "Regular", "Emergency", "Upgrading"};
using UpgradeCheckUrgency = Named<kUpgradeCheckUrgencies>;

struct UpgradeCheckInfo
{
    UpgradeCheckUrgency emState;
    char szOldVersion[64];
    char szNewVersion[64];
    uint32_t nProgress;
};
void Fields(Io& io, UpgradeCheckInfo& info);

struct UpgradeSerialEntry
{
    UpgradeVendor emVendor;
    UpgradeStandard emStandard;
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
    uint32_t dwSize = sizeof(UpgradeSerialList);
    UpgradeSerialEntry stuEntries[8];
    int32_t nCount;
};
bool Fields(Io& io, UpgradeSerialList& list);

inline constexpr NamedNumber kUpgraderStates[] = {{"", 0},
                                                  {"None", 1},
                                                  {"Invalid", 2},
                                                  {"NotEnoughMemory", 3},
                                                  {"Downloading", 4},
                                                  {"DownloadFailed", 5},
                                                  {"DownloadSucess", 6},
                                                  {"Preparing", 7},
                                                  {"Upgrading", 8},
                                                  {"Failed", 9},
                                                  {"Succeeded", 10},
                                                  {"Cancelled", 11},
                                                  {"FileUnmatch", 12},
                                                  {"FeatureEngineUnmatch", 13},
                                                  {"FeatureFuncUnmatch", 14},
                                                  {"FeaturePartionUnmatch", 15},
                                                  {"NetworkErrror", 16},
                                                  {"RemoteFileCheckFailed", 17},
                                                  {"PartUpgraded", 18},
                                                  {"FeatureAPIUnmatch", 19},
                                                  {"FeatureSDKUnmatch", 20},
                                                  {"SetUrl", 21},
                                                  {"OEMNotCompare", 22},
                                                  {"UnmatchVersion", 23},
                                                  {"SameVersion", 26},
                                                  {"SameAsOldApp", 27}};
using UpgraderState = Named<kUpgraderStates>;

struct UpgraderStateInfo
{
    uint32_t dwSize = sizeof(UpgraderStateInfo);
    UpgraderState emState;
    int32_t nProgress;
    char szFile[128];
};
void Fields(Io& io, UpgraderStateInfo& info);

struct UpgraderStreamState
{
    uint32_t dwSize = sizeof(UpgraderStreamState);
    UpgraderState emState;
    int32_t nProgress;
    char szFile[128];
    int32_t nReserved[3];
    char szFileEx[256];  // the same, with more room
};
void Fields(Io& io, UpgraderStreamState& state);

struct UpgraderCaps
{
    uint32_t dwSize = sizeof(UpgraderCaps);
    uint32_t nOfflineTransfer;
    uint32_t nRemoteDownload;
    uint32_t nProtocol;
    int32_t nSupportExternDeviceUpgrade;  // -1: not known
};
void Fields(Io& io, UpgraderCaps& caps);

struct UpgraderChipChoice
{
    uint32_t dwSize = sizeof(UpgraderChipChoice);
    UpgradeChip emChip;
};
void Fields(Io& io, UpgraderChipChoice& choice);

struct UpgraderExternDeviceInfo
{
    uint32_t dwSize = sizeof(UpgraderExternDeviceInfo);
    int32_t nUpgradeType;
    int32_t nFileLength;
    int32_t nCheckSumType;
    char szCheckSum[128];
    int32_t nSessionID;
};
void Fields(Io& io, UpgraderExternDeviceInfo& info);

struct UpgraderChipList
{
    uint32_t dwSize = sizeof(UpgraderChipList);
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
    uint32_t dwSize = sizeof(UpgraderInstallAppendDataIn);
    uint32_t nTotalLength;
    uint32_t nLength;
    uint32_t nReserved[3];
};
void Fields(Io& io, UpgraderInstallAppendDataIn& piece);

// ---- parameters of installations and downloads ----

inline constexpr const char* kUpgradeCheckStates[] = {
    "",          "None",      "Invalid", "NotEnoughMemory", "Downloading", "DownloadFailed", "DownloadSucess",
    "Preparing", "Upgrading", "Failed",  "Succeeded",       "Cancelled"};
using UpgradeCheckState = Named<kUpgradeCheckStates>;

inline constexpr const char* kUpgradeCheckTypes[] = {"", "Regular", "Emergency"};
using UpgradeCheckType = Named<kUpgradeCheckTypes>;

struct UpgradeCheckDetail
{
    uint32_t dwSize = sizeof(UpgradeCheckDetail);
    char szOldVersion[64];
    char szNewVersion[64];
    UpgradeCheckState emState;
    UpgradeCheckType emType;
    int32_t nProgress;
};
void Fields(Io& io, UpgradeCheckDetail& detail);

inline constexpr const char* kAppInstallActions[] = {"", "Install", "Update"};
using AppInstallAction = Named<kAppInstallActions>;

struct UpgraderInstallInfo
{
    uint32_t dwSize = sizeof(UpgraderInstallInfo);
    char szAppName[32];
    AppInstallAction emAction;
    uint32_t nTotalLength;
    BOOL bReliable;
};
void Fields(Io& io, UpgraderInstallInfo& info);

inline constexpr const char* kAppInstallStates[] = {
    "",          "Preparing", "Downloading",     "DownloadFailed", "Upgrading",      "Invalid",      "Failed",
    "Succeeded", "Cancelled", "NotEnoughMemory", "FileUnmatch",    "UnmatchVersion", "SameAsOldApp", "AppExist"};
using AppInstallState = Named<kAppInstallStates>;

struct UpgraderInstallState
{
    uint32_t dwSize = sizeof(UpgraderInstallState);
    AppInstallState emState;
    int32_t nProgress;
    char szFile[256];
};
void Fields(Io& io, UpgraderInstallState& state);

inline constexpr const char* kUpgraderStartKinds[] = {"", "installApp", "updateApp", "updateMainFirmware"};
using UpgraderStartKind = Named<kUpgraderStartKinds>;

struct UpgraderStartAction
{
    uint32_t dwSize = sizeof(UpgraderStartAction);
    UpgraderStartKind emAction;
    char szUrlString[1024];
    char szAppName[128];
};
void Fields(Io& io, UpgraderStartAction& action);

struct UpgraderUrlInfo
{
    uint32_t dwSize = sizeof(UpgraderUrlInfo);
    char szUrl[256];
    uint32_t nCheckType;
    char szCheckSum[128];
    uint32_t nSpareUrlCount;
    char szSpareUrls[4][256];
};
void Fields(Io& io, UpgraderUrlInfo& info);

struct UpgraderAutoReboot
{
    uint32_t dwSize = sizeof(UpgraderAutoReboot);
    BOOL bAutoReboot;
};
void Fields(Io& io, UpgraderAutoReboot& r);

struct UpgraderProc
{
    uint32_t dwSize = sizeof(UpgraderProc);
    int32_t nProc;
};
void Fields(Io& io, UpgraderProc& r);

inline constexpr auto ParseUpgradeCheckDetail = &ParseRecord<UpgradeCheckDetail>;
inline constexpr auto PackUpgraderInstallInfo = &PackRecord<UpgraderInstallInfo>;
inline constexpr auto PackUpgraderAutoReboot = &PackRecord<UpgraderAutoReboot>;
inline constexpr auto ParseUpgraderInstallState = &ParseRecord<UpgraderInstallState>;
inline constexpr auto PackUpgraderStartAction = &PackRecord<UpgraderStartAction>;
inline constexpr auto PackUpgraderUrlInfo = &PackRecord<UpgraderUrlInfo>;
inline constexpr auto PackUpgraderProc = &PackRecord<UpgraderProc>;

// ---- requests ----

class CReqUpgradeInstance
    : public Request<"upgrader.factory.instance", None, None, Answer::Any, ObjectNever | NumberIsObject>
{
public:
    uint32_t instance = 0;

protected:
    int OnPacket(const char* buf, int len) override;
    bool ParseResult(const Value& answer) override;

private:
    bool m_answered = false;
};

class ReqUpgradeCheck
    : public Request<"upgrader.check", None, Member<"info", UpgradeCheckInfo>, Answer::Result, ObjectAlways>
{
protected:
    bool ParseResult(const Value& answer) override;
};

class CReqUpgradeStart : public Request<"upgrader.start", None, None, Answer::Result, ObjectAlways>
{
protected:
    bool ParseResult(const Value& answer) override;
};

using CReqUpgradeInstanceDestroy = Request<"upgrader.destroy", None, None, Answer::Result, ObjectAlways>;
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
