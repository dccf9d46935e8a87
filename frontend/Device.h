// A session with a device: its connection, and where the device's answers and messages go.
#pragma once

#include <atomic>
#include <condition_variable>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "api/Qorlix.h"
#include "frontend/Include/HandleList.h"

namespace QX_QORLIX {

class COperate;
class CTcpSocket;
struct LoginChallenge;

// Takes a whole message: JSON text, then the binary part, then a zero. Handlers run one after the other on the thread
// of CManager::GetDispatcher: they may wait for answers and call the application (through its Gate).
using MessageHandler = std::function<void(const char* data, int jsonLength, int binaryLength)>;

// Messages go to their handler as long as somebody holds this.
using Route = std::shared_ptr<const MessageHandler>;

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
    std::string GetAddress() const;  // the numeric address of the device
    std::string GetLocalAddress() const;
    const std::string& GetUserName() const { return m_user; }
    const std::string& GetPassword() const { return m_password; }
    unsigned GetSessionId() const { return m_sessionId; }  // changes when the session is logged in again
    LoginChallenge GetChallenge() const;                   // what password answers are made from
    bool IsConnected() const;

    // For messages with this params.SID. Those that came since the device gave the number away are not lost.
    // Where the handler's record holds the route, the handler holds the record by weak_ptr.
    [[nodiscard]] Route AddSubscription(uint32_t sid, MessageHandler handler);
    // For messages with this "callback" number: mostly the id of the request that asked for them.
    [[nodiscard]] Route AddNotify(uint32_t callback, MessageHandler handler);

    TalkSettings GetTalkSettings() const;
    void SetTalkSettings(const TalkSettings& settings);

private:
    const std::string m_address;
    const int m_port;
    const std::string m_user;
    const std::string m_password;
    std::atomic<unsigned> m_sessionId{0};
    const std::unique_ptr<CTcpSocket> m_socket;

    mutable std::mutex m_stateMutex;
    TalkSettings m_talk;
};

}  // namespace QX_QORLIX
