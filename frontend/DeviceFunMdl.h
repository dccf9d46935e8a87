// The sessions: login and log-out, requests and their answers, lost links.
#pragma once

#include <atomic>
#include <condition_variable>
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "QXProtocolStack/Request.h"
#include "Utils/Crypto.h"
#include "Utils/Thread.h"
#include "api/Qorlix.h"
#include "frontend/Device.h"
#include "frontend/FunMdl.h"
#include "frontend/Include/TaskThread.h"

namespace QX_QORLIX {

struct LoginAnswer;

enum class EnvelopeKind
{
    Text = 1,   // "system.multiSec"
    Binary = 2  // "system.binarySec"
};

// A running call on a session. Logging the session out waits for it, unless the same thread does so.
class SessionCall
{
public:
    SessionCall() = default;
    explicit SessionCall(std::shared_ptr<CDevice> device);
    SessionCall(SessionCall&&) = default;
    SessionCall& operator=(SessionCall&&) = delete;
    ~SessionCall();

    explicit operator bool() const { return m_device != nullptr; }
    CDevice* Get() const { return m_device.get(); }
    CDevice* operator->() const { return m_device.get(); }

private:
    std::shared_ptr<CDevice> m_device;
};

class CDeviceFunMdl : public IFunMdl
{
public:
    explicit CDeviceFunMdl(CManager* manager);
    ~CDeviceFunMdl() override;

    // Empty for an unknown handle.
    SessionCall CheckDevice(QX_HANDLE session);

    // The next four send a request, wait for the answer and return what the request makes of it: QX_OK, the request's
    // own value, or an error. The request must be stamped before (see Include/Operation.h). waitTime 0 or less: that of
    // QX_SetNetworkParam. The binary part follows the request's text. Only a file may take longer, while data keeps
    // moving and nobody ends the session.
    int SendAndWait(CDevice* device, IPDU& request, int waitTime, const char* binary = nullptr, int binaryLength = 0);
    // For answers with a binary part: they go to DeserializeWithBinary.
    int SendAndWaitWithBinary(CDevice* device, IPDU& request, int waitTime, const char* binary = nullptr,
                              int binaryLength = 0, bool secure = false);
    // Copies the answer's text and binary part, and a zero. If they do not fit, the buffer is emptied and the result is
    // QX_ERROR_BUFFER_TOO_SMALL.
    int SendAndCopyAnswer(CDevice* device, IPDU& request, char* buffer, int size, int waitTime,
                          const char* binary = nullptr, int binaryLength = 0);
    // Copies the answer's binary part as far as there is room; the rest of the buffer is zeroed.
    int SendAndCopyBinary(CDevice* device, IPDU& request, char* buffer, int size, int* copied, int waitTime,
                          const char* binary = nullptr, int binaryLength = 0);

    // Never for requests that have to be encrypted, or whose answers are long (COperate::kLargestShortAnswer). Returns
    // once the request is queued. `done` runs once, on some thread of the library. It must not wait, but may send the
    // next request.
    using RequestDone = std::function<void(int status, IPDU& request)>;
    void SendWithCallback(CDevice* device, std::unique_ptr<IPDU> request, int waitTime, RequestDone done,
                          const char* binary = nullptr, int binaryLength = 0);
    // Sends what needs no answer.
    void SendOnly(CDevice* device, IPDU& request);

    // The envelope in which requests are encrypted. The cipher has the keys of the session's login, and is for one
    // request and its answer; null: the device does not give its public key, or its cipher is unknown.
    std::unique_ptr<CCryptoUtil> PrepareCipher(CDevice* device, SecureKeyMaterial* keys, int waitTime);
    // "": the request's text cannot be encrypted.
    static std::string PackSecureEnvelope(CDevice* device, unsigned requestId, const std::string& text,
                                          SecureKeyMaterial& keys, CCryptoUtil& cipher,
                                          EnvelopeKind kind = EnvelopeKind::Text, int binFlag = 0);
    // Decrypts the answer, gives it to the request and returns what that makes of it.
    static int UnpackSecureEnvelope(const CDevice& device, const Answer& answer, IPDU& request, CCryptoUtil& cipher);

    // Asks the device, every time: ListMethods(device, &names, "alarm.listMethod", waitTime).
    int ListMethods(CDevice* device, std::vector<std::string>* names, const char* listMethod, int waitTime);
    // Whether the device's service offers "service.method": QX_OK, QX_ERROR_NOT_SUPPORTED, or the error when the device
    // does not answer or refuses to say. Each service is asked once per login.
    int CheckMethod(CDevice* device, const char* method, int waitTime);
    bool IsMethodSupported(CDevice* device, const char* method, int waitTime)
    {
        return CheckMethod(device, method, waitTime) == QX_OK;
    }

    QX_HANDLE Login(const QX_LoginParam* pIn, QX_LoginResult* pOut);
    int Logout(QX_HANDLE session);
    QX_HANDLE StartLogin(const QX_StartLoginParam* pIn, QX_SizeOnlyRecord* pOut);
    bool StopLogin(QX_HANDLE session);
    bool CancelLoginTask(int taskId);

    void SetNetworkParam(const QX_NetworkParam* param);
    QX_NetworkParam GetNetworkParam() const;
    int SetSecureTransmitKeyLength(const QX_SecureKeyLengthParam* pIn, QX_SizeOnlyRecord* pOut);
    int TransmitInfo(CDevice* device, const QX_TransmitInParam* pIn, QX_TransmitOutParam* pOut, int waitTime);
    int GetDevSelfTest(CDevice* device, const QX_DevSelfTestParam* pIn, QX_DevSelfTestResult* pOut, int waitTime);

    int Init() override;
    // Before the threads are stopped: logins in progress fail, and files get no further time.
    void BeginCleanup();
    int Cleanup() override;
    void Abandon();  // the process ends: closes all connections, says nothing to devices

    // The device has another password for the session's own user: it holds for whatever is logged in as that user.
    void ChangePassword(const CDevice& session, const std::string& password);

    void HeartbeatAll();  // once a second, until the last call has ended
    bool IsListed(QX_HANDLE session) const { return m_devices.Find(session) != nullptr; }
    void CallDisconnect(CDevice& device, bool connected);
    // In the background, when the session is meant to. Without memory for it, the next keep-alive step begins it.
    void Reconnect(const std::shared_ptr<CDevice>& device);
    // Has the closing thread close the session's spare connections, unless `flag` is set.
    void PostCloseDevice(const CTcpSocket* connection, int flag, CDevice* device);
    // Seconds between two keep-alive requests, and of silence until a link is treated as lost; for later logins.
    void SetKeepAlive(int interval, int timeout);

private:
    struct LoginTask;
    struct Notice
    {
        QX_DisconnectCallback callback = nullptr;
        uint64_t user = 0;
    };

    // Login
    bool IsRunning(unsigned run) const { return m_open && m_run == run; }
    int LoginDevice(CDevice& device, const QX_LoginParam& in, unsigned run, QX_LoginResult& result);
    void Accept(CDevice& device, const LoginAnswer& answer, int32_t sessionId, bool again);
    void QueryDeviceInfo(CDevice* device, QX_LoginResult& result, int waitTime);
    bool Enlist(const std::shared_ptr<CDevice>& device, unsigned run);
    using Devices = std::span<const std::shared_ptr<CDevice>>;
    void CloseSessions(Devices devices);  // they share the time for good-byes
    std::shared_ptr<COperate> SayGoodBye(CDevice& device);
    std::shared_ptr<CDevice> BeginLogout(QX_HANDLE session);  // null: not logged in, or already leaving
    int EndLogouts(Devices devices);                          // once their calls have ended
    int Silence(CDevice& device);
    void SetNotice(QX_DisconnectCallback callback, uint64_t user);

    // Login thread
    void RunLogins();
    using Wanted = std::function<bool(const LoginTask&)>;
    bool AddLogin(std::shared_ptr<LoginTask> task);
    bool RemoveLogin(const Wanted& wanted, std::shared_ptr<LoginTask>* out = nullptr);
    bool CancelLogin(const Wanted& wanted);
    void StopLogins();
    void StopReconnect(const CDevice* device);
    bool StepLogin(LoginTask& task);  // true: it has ended
    bool StepLink(LoginTask& task);
    bool StepAnswer(LoginTask& task);
    bool SendStage(LoginTask& task, int stage);
    bool FailLogin(LoginTask& task, int reason);
    void EndLogin(const std::shared_ptr<LoginTask>& task);
    void FinishLogin(const std::shared_ptr<LoginTask>& task);
    void QueryNext(const std::shared_ptr<LoginTask>& task);
    template <class Request, class Take>
    void Query(const std::shared_ptr<LoginTask>& task, Take take);

    // Requests
    int AskMethod(CDevice* device, const char* method, int waitTime);
    int CheckOldDoorStation(CDevice* device, int waitTime);
    struct Terms
    {
        int waitTime;
        std::string_view binary;
        bool secure;
        size_t room = 0;  // size of the caller's buffer for the answer
    };
    using Parse = std::function<int(const Answer& answer)>;
    int Exchange(CDevice* device, IPDU& request, const Terms& terms, const Parse& parse);
    int ExchangeWithBinary(CDevice* device, IPDU& request, const Terms& terms);

    HandleList<CDevice> m_devices;
    HandleList<CDevice> m_unlisted;  // of each QX_Login in progress
    std::atomic<bool> m_open{false};
    std::atomic<bool> m_closing{false};  // no call begins on a session any more
    std::atomic<unsigned> m_run{0};      // grows with every clean-up

    std::mutex m_logoutsMutex;
    std::condition_variable m_logoutEnded;
    HandleList<CDevice> m_logouts;  // in progress

    mutable std::mutex m_paramMutex;
    QX_NetworkParam m_param{sizeof(QX_NetworkParam), 5000, 1500, 1, 1000, 256000};
    Notice m_notice;
    int m_keepAliveSeconds = 10;
    int m_silenceSeconds = 60;
    std::atomic<int> m_keyLengthChoice{0};

    std::mutex m_loginsMutex;
    std::condition_variable m_loginsChanged;
    std::vector<std::shared_ptr<LoginTask>> m_logins;
    std::shared_ptr<LoginTask> m_ending;  // no longer in m_logins: its result is being reported
    bool m_loginsStop = false;
    KTTools::COSThread m_loginThread;
    TaskThread m_teller;  // reports the results to the application, so that the other logins go on
};

}  // namespace QX_QORLIX
