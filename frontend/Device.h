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

// Takes a whole message: JSON text, then the binary part, then a zero. It runs on a network thread: don't wait there.
// It may still be running, once, when it has been removed; let it hold its record by shared_ptr.
using MessageHandler = std::function<void(const char* data, int jsonLength, int binaryLength)>;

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

    // Messages with this params.SID. False: the number is taken.
    bool AddSubscription(uint32_t sid, MessageHandler handler);
    void RemoveSubscription(uint32_t sid);
    // Messages with this "callback" number: mostly the id of the request that asked for them.
    bool AddNotify(uint32_t callback, MessageHandler handler);
    void RemoveNotify(uint32_t callback);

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
