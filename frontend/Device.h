// A session with a device: its connection, and where the device's answers and messages go.
#pragma once

#include <atomic>
#include <condition_variable>
#include <cstdint>
#include <deque>
#include <functional>
#include <list>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

#include "api/Qorlix.h"
#include "frontend/Include/Gate.h"
#include "frontend/Include/HandleList.h"
#include "frontend/Operate.h"

namespace QX_QORLIX {

class AfterAttaching;
class CTcpSocket;
struct ConnectParam;
struct LoginChallenge;

// Takes a whole message: JSON text, then the binary part, then a zero. Handlers run one after the other on the thread
// of CManager::GetDispatcher: they may wait for answers and call the application (through its Gate).
using MessageHandler = std::function<void(const char* data, int jsonLength, int binaryLength)>;

// Messages go to their handler as long as somebody holds this, also those that arrived before the link was lost.
using Route = std::shared_ptr<const MessageHandler>;
inline Route MakeRoute(MessageHandler handler)
{
    return std::make_shared<const MessageHandler>(std::move(handler));
}

// What encrypts the requests of one login.
struct SecureKeyMaterial
{
    std::string sessionKey;  // random bytes
    std::string sealedKey;   // the part of it that ciphers use, encrypted with the device's public key; "": not yet
    int keyLengthChoice = 0;
    std::string modulus;  // of the public key; "": not asked yet
    std::string exponent;
    int flags = 0;
    int type = 0;
};

struct TalkSettings
{
    int mode = QX_DEVICE_MODE_TALK_WITH_DECODER;
    QX_TalkAudioFormat audio{sizeof(QX_TalkAudioFormat)};
    QX_TalkVideoFormat video{sizeof(QX_TalkVideoFormat)};
};

class CDevice : public Handled, public std::enable_shared_from_this<CDevice>
{
public:
    CDevice(std::unique_ptr<CTcpSocket> socket, const char* address, int port, const char* user, const char* password);
    ~CDevice();
    CDevice(const CDevice&) = delete;
    CDevice& operator=(const CDevice&) = delete;

    // Records that outlive a call hold the session with this. After the log-out requests on it fail at once.
    std::shared_ptr<CDevice> Share() { return shared_from_this(); }

    const std::string& GetIp() const { return m_address; }  // as given at the login, perhaps a host name
    int GetPort() const { return m_port; }
    std::string GetAddress() const;  // the numeric address of the device; "" when only its name is known
    std::string GetLocalAddress() const;
    const std::string& GetUserName() const { return m_user; }
    std::string GetPassword() const;
    unsigned GetSessionId() const { return m_sessionId; }  // changes when the session is logged in again
    // Grows with every login: instances and subscriptions of an earlier one are gone, and their numbers come again.
    unsigned GetLoginCount() const { return m_logins; }
    LoginChallenge GetChallenge() const;           // what password answers are made from
    QX_LoginResult GetLoginResult() const;         // with the numbers of inputs
    bool IsConnected() const { return m_online; }  // and logged in

    // For messages with this params.SID. Those that came since the device gave the number away are not lost: the
    // handler may run before this returns. Where its record holds the route, the handler holds the record by weak_ptr.
    // False: another route has the number, or the login that gave it (GetLoginCount) is over.
    bool AddSubscription(uint32_t sid, const Route& route, unsigned login);
    // For messages with this "callback" number: mostly the id of the request that asked for them.
    bool AddNotify(uint32_t callback, const Route& route, unsigned login);
    void RemoveRoute(const Route& route);              // its number is free at once, also while its handler runs
    std::shared_ptr<AfterAttaching> BeginAttaching();  // see Include/Subscription.h

    // Connections beside the session's own. Null: see the last error.
    std::unique_ptr<CTcpSocket> OpenSubConnection(const ConnectParam* param);
    // Takes the connection, until CloseSubConnections, when `reserved` is 0 and `kind` 0 or 1.
    void ReturnSubConnection(int reserved, std::unique_ptr<CTcpSocket>&& connection, int kind);
    void CloseSubConnections();

    TalkSettings GetTalkSettings() const;
    void SetTalkSettings(const TalkSettings& settings);

    // Names that the device has listed: methods of its services (key: the service) and its configurations (key: "").
    // Null: not asked yet in this login.
    using Names = std::shared_ptr<const std::vector<std::string>>;
    Names GetNames(const std::string& key) const;
    // Returns them, and remembers them unless the login in which they were asked for (GetLoginCount) is over.
    Names SetNames(const std::string& key, std::vector<std::string> names, unsigned login);

    // The last instance that the device has given of a service. Some devices give the same one to all who ask: what a
    // late answer brings may be in use.
    std::atomic<uint64_t>& LastInstance(const std::string& service);
    static uint64_t InstanceKey(unsigned login, unsigned id) { return uint64_t{login} << 32 | id; }

    unsigned TakeReceivedBytes();  // since the last call, which also starts the count

    // ---- For the device module ----

    CTcpSocket& GetSocket() { return *m_socket; }
    Gate& GetGate() { return m_gate; }  // of the application's calls about the session itself

    void SetPassword(const std::string& password);  // the device has another one for this user now
    void SetLogin(unsigned sessionId, const LoginChallenge& challenge);
    void SetLoginResult(const QX_LoginResult& result);
    void SetKeepAliveId(unsigned requestId);  // of all keep-alive requests of this login
    void SetOnline(bool again);               // logged in: requests may go out
    void SetRestored();  // its subscriptions stand again: the application hears that the session is back
    void SetOffline() { m_online = false; }
    void Close();
    // Reports to the application what has happened to the link since the last report. Also called once a second: there
    // may have been no memory for it.
    void TellApplication();
    void SetAutoReconnect(bool on) { m_autoReconnect = on; }
    bool IsAutoReconnect() const { return m_autoReconnect; }
    void SetRedirected(bool on) { m_redirected = on; }
    bool IsRedirected() const { return m_redirected; }  // each login asks at GetPort() for the port to use

    // Null: not sent, and `operate` has ended with QX_ERROR_SEND. Otherwise end it with EndOperate. A long message
    // waits for the device while `goesOn` allows it.
    std::shared_ptr<COperate> StartOperate(std::shared_ptr<COperate> operate, unsigned requestId, std::string_view text,
                                           std::string_view binary, const Patience& goesOn);
    void AddOperate(unsigned requestId, std::shared_ptr<COperate> operate);  // for what is sent in another way
    void EndOperate(unsigned requestId);  // unless a late answer is still to be taken
    int Send(unsigned requestId, std::string_view text, std::string_view binary, const Patience& goesOn = nullptr);
    void EndLateOperates();
    void OnAccepted();  // the device has done what it was asked for: the session lives

    void CountReceived(int bytes);
    void OnPacket(const char* packet, int length);
    void OnPacketsEnd();  // until more have arrived
    void OnLost();

    SecureKeyMaterial GetSecureKeys();
    // False: the session has been logged in again since, and has other keys.
    bool SetSecureKeys(const SecureKeyMaterial& keys);

    // Calls in progress: a log-out waits for them, or leaves the rest to the last one.
    void BeginCall();
    void EndCall();
    void WaitForCalls();
    void WhenCallsEnded(std::function<void()> then);

private:
    struct Messages;
    struct Unclaimed;
    struct Incoming;

    void OnKeepAliveAnswer(const char* text, int length);
    void MakeSessionKey();
    void CountChange();
    void TellChanges();
    bool AddRoute(RouteKey key, const Route& route, unsigned login);
    bool TakeMessage(const KTIPHeader& header, const char* packet, int length);
    template <class Test>
    std::list<Incoming> TakeIncoming(Test&& wanted);
    void MakeRoomFor(uint64_t size);
    void Queue(Messages&& messages);
    void TrimUnclaimed();
    void Deliver(RouteKey key, int jsonLength, std::string_view data, std::string* whole = nullptr);
    void Post(Messages&& messages, const std::weak_ptr<const MessageHandler>& route);
    void HandleMessages();

    const std::string m_address;
    const int m_port;
    const std::string m_user;
    std::string m_password;  // under m_stateMutex
    const std::unique_ptr<CTcpSocket> m_socket;
    std::atomic<unsigned> m_sessionId{0};
    std::atomic<unsigned> m_logins{0};
    std::atomic<bool> m_online{false};
    std::atomic<bool> m_closed{false};
    std::atomic<bool> m_autoReconnect{false};
    std::atomic<bool> m_redirected{false};
    std::atomic<unsigned> m_keepAliveId{0};
    std::atomic<int> m_refusedKeepAlives{-1};  // in a row, since one was accepted; -1: none was
    std::mutex m_onlineMutex;
    std::atomic<unsigned> m_changes{0};  // of the link, each to be reported: an odd number until the session is back
    std::atomic<unsigned> m_told{0};
    std::atomic<bool> m_telling{false};           // the dispatcher will
    std::atomic<uint64_t> m_postedBeforeBack{0};  // m_postedCount when the session was last back
    Gate m_gate{handle};

    std::mutex m_operatesMutex;
    std::unordered_map<unsigned, std::shared_ptr<COperate>> m_operates;  // by request id
    bool m_awaitsMore = false;  // answers than the one that came last; only on the thread that receives

    std::mutex m_routesMutex;
    std::map<RouteKey, std::weak_ptr<const MessageHandler>> m_routes;  // of this login
    std::deque<Unclaimed> m_unclaimed;
    std::list<Incoming> m_incoming;   // messages that take several packets, the one that went on last at the end
    std::vector<Messages> m_arrived;  // only on the thread that receives
    std::list<Messages> m_posted;     // for their handlers
    uint64_t m_postedCount = 0;       // since the session began
    bool m_hasTurn = false;           // the dispatcher has a task that handles them
    std::list<Messages> m_handled;    // only on the dispatcher: taken from there
    uint64_t m_handledCount = 0;      // likewise
    std::weak_ptr<AfterAttaching> m_attaching;
    unsigned m_lostMessages = 0;  // since there was room for the last one
    // What messages take that wait to be handled.
    const std::shared_ptr<std::atomic<size_t>> m_waitingBytes = std::make_shared<std::atomic<size_t>>(0);

    std::atomic<unsigned> m_received{0};
    std::atomic<bool> m_counting{false};

    mutable std::mutex m_stateMutex;
    std::unique_ptr<LoginChallenge> m_challenge;
    QX_LoginResult m_result{sizeof(QX_LoginResult)};
    TalkSettings m_talk;
    std::map<std::string, Names> m_names;
    std::map<std::string, std::atomic<uint64_t>> m_instances;
    SecureKeyMaterial m_secureKeys;
    std::vector<std::unique_ptr<CTcpSocket>> m_spares;

    std::mutex m_callsMutex;
    std::condition_variable m_callsChanged;
    int m_calls = 0;
    std::function<void()> m_afterCalls;
};

}  // namespace QX_QORLIX
