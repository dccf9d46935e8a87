#include "ktprotocolstack/system/Upgrader.h"

#include "Utils/Log.h"
#include "ktprotocolstack/system/UpgradeNames.h"

namespace kt::system {

void Fields(Io& io, UpgradeCheckInfo& r)
{
    io.IfPresent("State", r.emState).IfPresent("OldVersion", r.szOldVersion);
    io.IfPresent("NewVersion", r.szNewVersion).IfPresent("Progress", r.nProgress);
}

void Fields(Io& io, UpgradeSerialEntry& r)
{
    io("Chip", r.szChip)("vendor", r.emVendor)("serial", r.szSerial)("language", r.szLanguage);
    io("standard", r.emStandard)("build", TimeText{r.stuBuild, Milliseconds})("sn", r.szSn);
    io("SWVersion", r.szSWVersion)("tag", r.szTag)("tag2", r.szTag2);
}

bool Fields(Io& io, UpgradeSerialList& r)
{
    return io.Has("list", arrayValue) && io.Accepts("list", List{r.nCount, r.stuEntries});
}

void Fields(Io& io, UpgraderStateInfo& r)
{
    io("State", r.emState)("Progress", r.nProgress)("File", r.szFile);
}

void Fields(Io& io, UpgraderStreamState& r)
{
    io("State", r.emState)("Progress", r.nProgress)("File", r.szFileEx).Also("File", r.szFile);
}

void Fields(Io& io, UpgraderCaps& r)
{
    Io caps = io.At("Caps");
    caps("OfflineTransfer", r.nOfflineTransfer)("RemoteDownload", r.nRemoteDownload)("Protocol", r.nProtocol);
    caps("SupportExternDeviceUpgrade", Range{r.nSupportExternDeviceUpgrade, 0, 1, -1});
}

void Fields(Io& io, UpgraderChipChoice& r)
{
    io("chip", r.emChip);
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
    info("State", r.emState)("type", r.emType)("Progress", r.nProgress);
    info("OldVersion", r.szOldVersion)("NewVersion", r.szNewVersion);
    // Some devices give the type as the state.
    if (io.reads && r.emState == 0 && r.emType == 0) info("State", r.emType);
}

void Fields(Io& io, UpgraderInstallInfo& r)
{
    io("appName", r.szAppName)("reliable", r.bReliable)("action", r.emAction);
    io("totalLength", r.nTotalLength);
}

void Fields(Io& io, UpgraderInstallState& r)
{
    io("Progress", r.nProgress)("File", r.szFile)("State", r.emState);
}

void Fields(Io& io, UpgraderStartAction& r)
{
    io("urlString", r.szUrlString)("appName", r.szAppName)("action", r.emAction);
}

void Fields(Io& io, UpgraderUrlInfo& r)
{
    io("url", r.szUrl)("spareUrl", List{r.nSpareUrlCount, r.szSpareUrls});
    io.At("param")("checkType", r.nCheckType)("checkSum", r.szCheckSum);
}

int CReqUpgradeInstance::OnPacket(const char* buf, int len)
{
    constexpr int kNoUpgrader = int(0x90090004);
    instance = 0;
    m_answered = false;
    const int status = IREQ::OnPacket(buf, len);
    if (!m_answered) return status;
    return errorCode = instance ? 0 : LOG_FAIL(kNoUpgrader, "Failed to get device upgrade instance!");
}

bool CReqUpgradeInstance::ParseResult(const Value& answer)
{
    m_answered = true;
    instance = answer["result"].asUInt();
    return true;
}

bool ReqUpgradeCheck::ParseResult(const Value& answer)
{
    return Request::ParseResult(answer) || LOG_FAIL(false, "Failed to get device's upgrade state! Result is false.");
}

bool CReqUpgradeStart::ParseResult(const Value& answer)
{
    return Request::ParseResult(answer) || LOG_FAIL(false, "Failed to upgrade device, result false.");
}

void Fields(Io& io, UpgraderAutoReboot& r)
{
    io("autoReboot", r.bAutoReboot);
}

void Fields(Io& io, UpgraderProc& r)
{
    io("proc", r.nProc);
}

}  // namespace kt::system
