// The connection of a session. Until the session is logged in, what arrives is the answer to a stage of the login.
#pragma once

#include <condition_variable>
#include <memory>
#include <mutex>
#include <string>

#include "TPLayer/TPTCPClient.h"
#include "frontend/Operate.h"

namespace QX_QORLIX {

class CDevice;
class CTcpSocket;

// How to connect to a device.
struct ConnectParam
{
    std::unique_ptr<CTcpSocket> Open() const;  // null: no attempt has connected
    // The same with an existing socket. `goesOn` is asked after each attempt, also after a successful one.
    bool Connect(CTcpSocket& socket, const Patience& goesOn = nullptr) const;

    std::string address;
    int port = 0;
    int packetBufferSize = 0;
    int connectTime = 0;  // milliseconds for each attempt
    int attempts = 0;
    NET_TOOL::TPEngine* engine = nullptr;
    bool refuseSpare = false;  // CDevice::OpenSubConnection makes none
};

// False: too long or no port number. The transport would cut it off and connect to something else.
bool IsAddress(const char* address, int port);

class CTcpSocket : public NET_TOOL::TPTCPClient, private NET_TOOL::ITPListener
{
public:
    CTcpSocket(NET_TOOL::TPEngine* engine, int packetBufferSize);
    ~CTcpSocket() override { Close(); }

    int Connect(const char* ip, int port, int timeoutMs) override;
    int Close() override;  // nobody waits for an answer any more

    // Packets and losses are reported to the session from now on.
    void SetDevice(std::weak_ptr<CDevice> device);
    // For a spare connection: what arrives is counted for the session and dropped, and a loss is not reported.
    void SetSpare(std::weak_ptr<CDevice> device);

    // Login: forget older answers before a stage is sent.
    void ExpectAnswer();
    enum class Wait
    {
        Answer,
        Nothing,  // in time
        Lost      // the link is gone, nothing will come
    };
    Wait WaitForAnswer(int milliseconds, std::string* answer);
    void EndLogin();  // further packets go to the session alone

    // Until no more messages with this id are queued; false: that won't happen, or takes too long for `goesOn`. Without
    // `goesOn`: or the device takes nothing for as long as a dead link may be silent.
    bool WaitForRoom(int sendId, size_t waiting, const Patience& goesOn = nullptr);

    // Once a second; it does nothing while the link is lost.
    void KeepAlive() { KeepLink(); }
    // Makes a lost link again, on one thread alone. The result is the time until the next call, in milliseconds.
    int Step();
    void PrepareConnect(const char* ip, int port);
    void Redirect(int port);  // closes the link; the next Step makes one to this port

    std::string GetPeerText();
    std::string GetLocalText();

private:
    int OnData(long engineId, int connId, char* buf, int len) override;
    int OnSendDone(long, int, int, int, int) override { return 1; }
    int OnDisconnect(long engineId, int connId) override;
    int OnReconnect(long engineId, int connId) override;
    int OnExtraData(long, int) override { return 1; }
    void LogConnectFault(ReconnectState state, int error) override;

    void Tune();
    std::shared_ptr<CDevice> GetDevice();
    bool StoreAnswer(const char* packet, int length);

    std::mutex m_mutex;
    std::condition_variable m_answered;
    std::weak_ptr<CDevice> m_device;
    std::atomic<bool> m_spare{false};
    std::atomic<bool> m_firstConnect{false};  // from PrepareConnect until it is connected
    bool m_login = true;
    bool m_lost = false;
    bool m_hasAnswer = false;
    std::string m_answer;
    CMessage m_message{COperate::kLargestShortAnswer};
};

}  // namespace QX_QORLIX
