// New firmware for a device: a thread of its own sends the file piece by piece.
#include <condition_variable>
#include <cstdio>
#include <filesystem>

#include "QXProtocolStack/Upgrader.h"
#include "Utils/Log.h"
#include "Utils/Thread.h"
#include "frontend/ControlFunMdl.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Manager.h"

namespace QX_QORLIX {

// Unlike a std::ifstream, it is open in no other program that is started meanwhile.
static std::unique_ptr<FILE, int (*)(FILE*)> OpenFirmware(const std::string& path)
{
    return {fopen(path.c_str(), "rbe"), fclose};
}

class CControlFunMdl::Upgrade : public Handled
{
public:
    Upgrade(CDevice* device, unsigned login, unsigned instance, const QX_StartUpgradeParam& param, uint32_t size,
            int waitTime)
        : m_device(device->Share()),
          m_login(login),
          m_path(param.pszFileName),
          m_callback(param.cbProgress),
          m_user(param.dwUser),
          m_size(size),
          m_waitTime(waitTime),
          m_instance(instance)
    {
    }

    bool BelongsTo(const CDevice* device) const { return m_device.get() == device; }
    void Report(int32_t state, uint32_t sent = 0, int percent = 0);
    int Execute();
    int Stop(bool loggingOut);
    void Join();       // after a stop, by whoever has taken the upgrade out of the list
    void JoinEnded();  // frees the thread of a sender that has ended

private:
    static constexpr int kPieceSize = 16384;
    static constexpr int kStopped = 1;  // the result for a request that was not sent because of a stop

    void Run(unsigned instance);
    int32_t Send(unsigned instance, uint32_t& sent);
    int AskUpgrader(IPDU& request, unsigned instance, const char* piece = nullptr, int length = 0);
    int Cancel(unsigned instance, bool loggingOut);
    int GetPercent(uint32_t sent) const;
    // After a lost link the device knows nothing of the upgrade.
    bool IsCurrent() const { return m_device->IsConnected() && m_login == m_device->GetLoginCount(); }

    const std::shared_ptr<CDevice> m_device;
    const unsigned m_login;  // the instance belongs to it
    const std::string m_path;
    const QX_UpgradeProgressCallback m_callback;
    const uint64_t m_user;
    const uint32_t m_size;
    const int m_waitTime;    // for each answer
    bool m_prepared = true;  // used only on the sender's thread
    Gate m_gate{handle, m_device->handle};

    std::mutex m_mutex;
    std::condition_variable m_changed;
    unsigned m_instance;     // 0: closed
    bool m_running = false;  // the sender's thread
    bool m_sending = false;  // its outcome is not known yet
    bool m_asking = false;   // a piece is on its way
    bool m_stopping = false;
    bool m_cancelling = false;  // until the device has answered and the application knows
    KTTools::COSThread m_thread;
};

void CControlFunMdl::Upgrade::Report(int32_t state, uint32_t sent, int percent)
{
    if (!m_callback) return;
    const QX_UpgradeProgressInfo progress{sizeof(progress), state, percent, "", m_size, sent, handle};
    m_gate.Call([&] { m_callback(m_device->handle, &progress, m_user); });
}

// 100 only when the device has taken it all.
int CControlFunMdl::Upgrade::GetPercent(uint32_t sent) const
{
    const float percent = float(sent) / float(m_size) * 100;
    return percent < 99 ? int(percent) : 99;
}

int CControlFunMdl::Upgrade::Execute()
{
    if (!IsCurrent()) return LOG_FAIL(QX_ERROR_HANDLE, "The upgrade has ended with its session's connection");
    const std::lock_guard lock(m_mutex);
    if (m_stopping || m_running) return LOG_FAIL(-1, "The upgrade %s", m_running ? "is running" : "was stopped");
    m_thread.Join();  // the thread of an earlier attempt, which has ended
    if (m_thread.Create([this, instance = m_instance] { Run(instance); }) != 0) return QX_ERROR_MEMORY;
    m_running = m_sending = true;  // the sender waits for the lock before it looks
    return QX_OK;
}

// The thread may use `this`: whoever takes the upgrade out of the list joins it.
void CControlFunMdl::Upgrade::Run(unsigned instance)
{
    uint32_t sent = 0;
    int32_t state = QX_UPGRADE_FAILED;
    KTTools::Guarded("The upgrade", [&] { state = Send(instance, sent); });
    bool stopping;
    {
        const std::lock_guard lock(m_mutex);
        stopping = m_stopping;
        m_sending = false;
    }
    if (state == QX_UPGRADE_SUCCEEDED) Report(state, sent, 100);
    if (state == QX_UPGRADE_INVALID) Report(state, sent);
    if (state == QX_UPGRADE_UPGRADING || (state == QX_UPGRADE_FAILED && !stopping))
        Report(state, sent, GetPercent(sent));
    const std::lock_guard lock(m_mutex);
    m_running = false;
    m_changed.notify_all();
}

// Returns how it has ended, which is reported by Run, or by Stop if that has ended it.
int32_t CControlFunMdl::Upgrade::Send(unsigned instance, uint32_t& sent)
{
    const auto fail = [](int status) { return status == kStopped ? QX_UPGRADE_CANCELLED : QX_UPGRADE_FAILED; };
    const auto file = OpenFirmware(m_path);
    if (!file) return LOG_FAIL(QX_UPGRADE_FAILED, "The firmware %s cannot be opened", m_path.c_str());
    if (!std::exchange(m_prepared, false)) {
        // The device still has what an earlier attempt has sent.
        CReqUpgradePrepare prepare;
        if (const int status = AskUpgrader(prepare, instance)) return fail(status);
    }
    char piece[kPieceSize];
    while (const uint32_t length = uint32_t(fread(piece, 1, sizeof(piece), file.get()))) {
        if (length > m_size - sent) return LOG_FAIL(QX_UPGRADE_FAILED, "The firmware %s has grown", m_path.c_str());
        CReqUpgradeAppenData append;
        append.in = {int32_t(length), int32_t(m_size)};
        if (const int status = AskUpgrader(append, instance, piece, int(length))) return fail(status);
        sent += length;
        Report(QX_UPGRADE_DOWNLOADING, sent, GetPercent(sent));
    }
    if (ferror(file.get()) || sent != m_size)
        return LOG_FAIL(QX_UPGRADE_FAILED, "The firmware %s ends after %u of %u bytes", m_path.c_str(), sent, m_size);
    CReqUpgradeExecute execute;
    switch (AskUpgrader(execute, instance)) {
        case QX_OK:
            return QX_UPGRADE_SUCCEEDED;
        case kStopped:
            return QX_UPGRADE_CANCELLED;
        case QX_ERROR_SEND:
            return QX_UPGRADE_FAILED;
        case QX_ERROR_FAILED:
            return QX_UPGRADE_INVALID;
        default:
            return QX_UPGRADE_UPGRADING;  // the device has the order, but its answer is missing
    }
}

int CControlFunMdl::Upgrade::AskUpgrader(IPDU& request, unsigned instance, const char* piece, int length)
{
    {
        const std::lock_guard lock(m_mutex);
        if (m_stopping) return kStopped;
        m_asking = true;
    }
    int status = QX_ERROR_SEND;
    if (IsCurrent()) {
        Stamp(m_device.get(), request, instance);
        const auto send = [&] {
            status =
                CManager::Instance().GetDeviceFunMdl()->SendAndWait(m_device.get(), request, m_waitTime, piece, length);
        };
        if (!KTTools::Guarded("Sending firmware", send)) status = QX_ERROR_MEMORY;
    }
    const std::lock_guard lock(m_mutex);
    m_asking = false;
    m_changed.notify_all();
    return status;
}

int CControlFunMdl::Upgrade::Cancel(unsigned instance, bool loggingOut)
{
    if (!IsCurrent()) return QX_ERROR_SEND;
    CDeviceFunMdl& devices = *CManager::Instance().GetDeviceFunMdl();
    CReqUpgradeCancel cancel;
    Stamp(m_device.get(), cancel, instance);
    if (!loggingOut) return devices.SendAndWait(m_device.get(), cancel, m_waitTime);
    devices.SendOnly(m_device.get(), cancel);
    return QX_OK;
}

int CControlFunMdl::Upgrade::Stop(bool loggingOut)
{
    unsigned instance;
    bool sending;
    {
        std::unique_lock lock(m_mutex);
        m_stopping = true;
        sending = std::exchange(m_sending, false);
        instance = std::exchange(m_instance, 0);
        m_cancelling |= sending;
        // Inside a callback the sender may be waiting for this call, or be the thread that makes it.
        m_changed.wait(lock, [&, inCallback = Gate::InCallback()] {
            return inCallback ? !m_asking : !m_running && (sending || loggingOut || !m_cancelling);
        });
    }
    int status = -1;
    if (sending) {
        KTTools::Guarded("Cancelling the upgrade", [&] { status = Cancel(instance, loggingOut); });
        // Without its session the upgrade has ended in any case.
        if (status == QX_OK || loggingOut) Report(QX_UPGRADE_CANCELLED);
        const std::lock_guard lock(m_mutex);
        m_cancelling = false;
        m_changed.notify_all();
    }
    m_gate.Close();
    KTTools::Guarded("Closing the upgrader", [&] {
        if (instance == 0 || !IsCurrent()) return;
        CReqUpgradeDestroy destroy;
        Stamp(m_device.get(), destroy, instance);
        CManager::Instance().GetDeviceFunMdl()->SendOnly(m_device.get(), destroy);
    });
    return status;
}

void CControlFunMdl::Upgrade::Join()
{
    std::unique_lock lock(m_mutex);
    m_changed.wait(lock, [this] { return !m_running; });
    m_thread.Join();
}

void CControlFunMdl::Upgrade::JoinEnded()
{
    const std::lock_guard lock(m_mutex);
    if (!m_running) m_thread.Join();
}

static int MeasureFirmware(const char* path, uint32_t& size)
{
    std::error_code error;
    const uintmax_t bytes = std::filesystem::file_size(path, error);
    if (error || !OpenFirmware(path)) return QX_ERROR_FILE_OPEN;
    if (bytes == 0) return QX_ERROR_FILE_EMPTY;
    if (bytes > INT32_MAX) return LOG_FAIL(QX_ERROR_PARAMETER, "No device takes a firmware of 2 GB");
    size = uint32_t(bytes);
    return QX_OK;
}

QX_HANDLE CControlFunMdl::StartUpgrade(CDevice* device, const QX_StartUpgradeParam* pIn, int nWaitTime)
{
    QX_StartUpgradeParam in{sizeof(in)};
    CopyStartUpgradeParam(pIn, &in);
    if (!in.pszFileName) return NoHandle(QX_ERROR_PARAMETER);
    uint32_t size;
    if (const int status = MeasureFirmware(in.pszFileName, size)) return NoHandle(status);

    for (const auto& stopped : m_upgrades.All()) stopped->JoinEnded();  // inside its own callback it could not
    const unsigned login = device->GetLoginCount();
    RemoteInstance upgrader(device, "upgrader", nWaitTime);
    if (!upgrader) return NoHandle(upgrader.Status());
    CReqUpgradePrepare prepare;
    if (const int status = RunRequest(device, prepare, nWaitTime, upgrader.Id())) return NoHandle(status);
    const auto upgrade = std::make_shared<Upgrade>(device, login, upgrader.Id(), in, size, nWaitTime);
    if (!m_upgrades.Add(upgrade, device->GetGate())) return 0;
    upgrader.Keep();
    upgrade->Report(QX_UPGRADE_PREPARING);
    return upgrade->handle;
}

int CControlFunMdl::GetUpgradeState(CDevice* device, QX_UpgradeProgressInfo* pOut, int nWaitTime)
{
    if (!pOut) return QX_ERROR_PARAMETER;
    const RemoteInstance upgrader(device, "upgrader", nWaitTime);
    if (!upgrader) return upgrader.Status();
    CReqUpgradeState request;
    const int status = RunRequest(device, request, nWaitTime, upgrader.Id());
    if (status == QX_OK) *pOut = request.out;
    return status;
}

int CControlFunMdl::SendUpgradeFile(CDevice* device, const char* pszPath, int nWaitTime,
                                    QX_UpgradeProgressCallback cbProgress, uint64_t dwUser)
{
    if (!pszPath) return QX_ERROR_PARAMETER;
    uint32_t size, sent = 0;
    int status = MeasureFirmware(pszPath, size);
    if (status != QX_OK) return status == QX_ERROR_FILE_OPEN ? QX_ERROR_SEND : status;
    const RemoteInstance upgrader(device, "upgrader", nWaitTime);
    if (!upgrader) return upgrader.Status();

    const auto file = OpenFirmware(pszPath);
    std::vector<char> piece(32768);
    while (status == QX_OK && sent < size) {
        const int length = int(std::min<size_t>(piece.size(), size - sent));
        if (file && fread(piece.data(), 1, length, file.get()) == size_t(length)) {
            CReqUpgradeAppenData append;
            append.in = {length, int32_t(size)};
            Stamp(device, append, upgrader.Id());
            status = m_manager->GetDeviceFunMdl()->SendAndWait(device, append, nWaitTime, piece.data(), length);
        } else {
            status = LOG_FAIL(QX_ERROR_SEND, "The firmware %s ends after %u of %u bytes", pszPath, sent, size);
        }
        if (status == QX_OK) sent += uint32_t(length);
        const int32_t state = status == QX_OK ? QX_UPGRADE_DOWNLOADING : QX_UPGRADE_FAILED;
        const int percent = int(float(sent) / float(size) * 100);
        const QX_UpgradeProgressInfo progress{sizeof(progress), state, percent, "", size, sent, 0};
        if (cbProgress) device->GetGate().Call([&] { cbProgress(device->handle, &progress, dwUser); });
    }
    return status;
}

int CControlFunMdl::ExecuteUpgrade(QX_HANDLE hUpgrade)
{
    const auto upgrade = m_upgrades.Find(hUpgrade);
    return upgrade ? upgrade->Execute() : QX_ERROR_HANDLE;
}

int CControlFunMdl::StopUpgrade(QX_HANDLE hUpgrade)
{
    const auto upgrade = m_upgrades.Find(hUpgrade);
    if (!upgrade) {
        Gate::WaitFor(hUpgrade);
        return QX_ERROR_HANDLE;
    }
    const int status = upgrade->Stop(false);
    upgrade->JoinEnded();
    return status;
}

void CControlFunMdl::EndUpgrades(const CDevice* device)
{
    for (const auto& upgrade : m_upgrades.All()) {
        if (device && !upgrade->BelongsTo(device)) continue;
        upgrade->Stop(true);
        auto entry = m_upgrades.TakeEntry(upgrade->handle);
        if (!entry) continue;
        if (!Gate::InCallback())
            upgrade->Join();
        else if (!m_manager->GetCloser().TryPost([upgrade] { upgrade->Join(); }))
            m_upgrades.PutBack(std::move(entry));  // the clean-up joins what it finds
    }
}

}  // namespace QX_QORLIX
