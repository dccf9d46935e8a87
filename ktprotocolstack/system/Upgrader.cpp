#include "ktprotocolstack/system/Upgrader.h"

#include "Utils/Log.h"
#include "ktprotocolstack/system/UpgradeNames.h"

namespace kt::system {
namespace {

constexpr NamedNumber kStates[] = {{"", 0},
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
constexpr const char* kCheckStates[] = {
    "",          "None",      "Invalid", "NotEnoughMemory", "Downloading", "DownloadFailed", "DownloadSucess",
    "Preparing", "Upgrading", "Failed",  "Succeeded",       "Cancelled"};
constexpr const char* kUrgencies[] = {"None", "Regular", "Emergency", "Upgrading"};
constexpr const char* kCheckTypes[] = {"", "Regular", "Emergency"};
constexpr const char* kInstallActions[] = {"", "Install", "Update"};
constexpr const char* kStartActions[] = {"", "installApp", "updateApp", "updateMainFirmware"};
constexpr const char* kInstallStates[] = {
    "",          "Preparing", "Downloading",     "DownloadFailed", "Upgrading",      "Invalid",      "Failed",
    "Succeeded", "Cancelled", "NotEnoughMemory", "FileUnmatch",    "UnmatchVersion", "SameAsOldApp", "AppExist"};

}  // namespace

void Fields(Io& io, UpgradeCheckInfo& r)
{
    io.IfPresent("State", Names{r.emState, kUrgencies}).IfPresent("OldVersion", r.szOldVersion);
    io.IfPresent("NewVersion", r.szNewVersion).IfPresent("Progress", r.nProgress);
}

void Fields(Io& io, UpgradeSerialEntry& r)
{
    io("Chip", r.szChip)("vendor", Names{r.emVendor, kUpgradeVendors})("serial", r.szSerial)("language", r.szLanguage);
    io("standard", Names{r.emStandard, kUpgradeStandards})("build", TimeText{r.stuBuild, Milliseconds})("sn", r.szSn);
    io("SWVersion", r.szSWVersion)("tag", r.szTag)("tag2", r.szTag2);
}

bool Fields(Io& io, UpgradeSerialList& r)
{
    io("list", List{r.nCount, r.stuEntries});
    return !io.reads || io.In()["list"].type() == arrayValue;
}

void Fields(Io& io, UpgraderStateInfo& r)
{
    io("State", Names{r.emState, kStates})("Progress", r.nProgress)("File", r.szFile);
}

void Fields(Io& io, UpgraderStreamState& r)
{
    io("State", Names{r.emState, kStates})("Progress", r.nProgress)("File", r.szFile);
}

void Fields(Io& io, UpgraderCaps& r)
{
    Io caps = io.At("Caps");
    caps("OfflineTransfer", r.nOfflineTransfer)("RemoteDownload", r.nRemoteDownload)("Protocol", r.nProtocol);
    caps("SupportExternDeviceUpgrade", Range{r.nSupportExternDeviceUpgrade, 0, 1, -1});
}

void Fields(Io& io, UpgraderChipChoice& r)
{
    io("chip", Names{r.emChip, kUpgradeChips});
}

void Fields(Io& io, UpgraderExternDeviceInfo& r)
{
    io("UpgradeType", r.nUpgradeType)("FileLength", r.nFileLength)("CheckSumType", r.nCheckSumType);
    io("CheckSum", r.szCheckSum)("SessionID", r.nSessionID);
}

void Fields(Io& io, UpgraderChipList& r)
{
    io("list", List{r.nCount, r.szNames});
}

void Fields(Io& io, UpgradePiece& r)
{
    io("length", r.nLength);
    if (io.reads || r.nTotalLength > 0) io("totalLength", r.nTotalLength);
}

void Fields(Io& io, UpgraderInstallAppendDataIn& r)
{
    io("totalLength", r.nTotalLength)("length", r.nLength);
}

void Fields(Io& io, UpgradeCheckDetail& r)
{
    Io info = io.At("info");
    info("State", Names{r.emState, kCheckStates})("type", Names{r.emType, kCheckTypes})("Progress", r.nProgress);
    info("OldVersion", r.szOldVersion)("NewVersion", r.szNewVersion);
    // Some devices give the type as the state.
    if (io.reads && r.emState == 0 && r.emType == 0) info("State", Names{r.emType, kCheckTypes});
}

void Fields(Io& io, UpgraderInstallInfo& r)
{
    io("appName", r.szAppName)("reliable", r.bReliable)("action", Names{r.emAction, kInstallActions});
    io("totalLength", r.nTotalLength);
}

void Fields(Io& io, UpgraderInstallState& r)
{
    io("Progress", r.nProgress)("File", r.szFile)("State", Names{r.emState, kInstallStates});
}

void Fields(Io& io, UpgraderStartAction& r)
{
    io("urlString", r.szUrlString)("appName", r.szAppName)("action", Names{r.emAction, kStartActions});
}

void Fields(Io& io, UpgraderUrlInfo& r)
{
    io("url", r.szUrl)("spareUrl", List{r.nSpareUrlCount, r.szSpareUrls});
    io.At("param")("checkType", r.nCheckType)("checkSum", r.szCheckSum);
}

int CReqUpgradeInstance::Deserialize(const char* buf, int len)
{
    constexpr int kNoUpgrader = int(0x90090004);
    instance = 0;
    m_answered = false;
    const int status = IREQ::Deserialize(buf, len);
    if (!m_answered) return status;
    return errorCode = instance ? 0 : LOG_FAIL(kNoUpgrader, "Failed to get device upgrade instance!");
}

bool CReqUpgradeInstance::ParseResult(const Value& answer)
{
    m_answered = true;
    instance = answer["result"].asUInt();
    return true;
}

}  // namespace kt::system
