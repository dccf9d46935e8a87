// The connection of a session. Until the session is logged in, what arrives is the answer to a stage of the login.
#pragma once

#include <condition_variable>
#include <memory>
#include <mutex>
#include <string>

#include "TPLayer/TPTCPClient.h"
#include "frontend/Message.h"

namespace QX_QORLIX {

class CDevice;

class CTcpSocket : public NET_TOOL::TPTCPClient, private NET_TOOL::ITPListener
{
public:
    CTcpSocket(NET_TOOL::TPEngine* engine, int packetBufferSize);
    ~CTcpSocket() override { Close(); }

    int Connect(const char* ip, int port, int timeoutMs) override;

    // Packets and losses are reported to the session from now on.
    void SetDevice(std::weak_ptr<CDevice> device);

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

    bool WaitForRoom(size_t waiting);  // until no more messages than that are queued; false: that won't happen

    // Once a second for a link that stands; a lost one says how many milliseconds it can do without the next step.
    int Step();
    void PrepareConnect(const char* ip, int port);

    std::string GetPeerText();
    std::string GetLocalText();

private:
    int OnData(long engineId, int connId, char* buf, int len) override;
    int OnSendDone(long, int, int, int, int) override { return 1; }
    int OnDisconnect(long engineId, int connId) override;
    int OnReconnect(long engineId, int connId) override;
    int OnExtraData(long, int) override { return 1; }

    std::shared_ptr<CDevice> GetDevice();
    bool StoreAnswer(const char* packet, int length);

    std::mutex m_mutex;
    std::condition_variable m_answered;
    std::weak_ptr<CDevice> m_device;
    bool m_login = true;
    bool m_lost = false;
    bool m_hasAnswer = false;
    std::string m_answer;
    CMessage m_message;
};

}  // namespace QX_QORLIX
