// The connection of a RTSP session. It carries texts and, between them, blocks of media: "$", channel, length.
#pragma once

#include <algorithm>
#include <atomic>
#include <cstdint>
#include <memory>
#include <string>

#include "TPLayer/TPTCPClient.h"

namespace QX_QORLIX {

constexpr int kRtspBlockHeader = 6;
constexpr int kRtspBuffer = 0x10000;  // at first; it grows for a longer unit
constexpr int kLargestRtspUnit = 0xEFFFFF;

// The length of the whole text or block that `data` begins with. 0: it is not complete; then `needed` is its length, or
// 0 if that is unknown. -1: it never will be complete.
int MeasureRtspUnit(const char* data, int length, int* needed);

class IRtspLink
{
public:
    virtual void OnUnit(char* unit, int length) = 0;
    virtual void OnConnectionLost() = 0;
    virtual void OnConnectionBack() = 0;

protected:
    ~IRtspLink() = default;
};

class CRtspTcpClient : public NET_TOOL::TPTCPClient, private NET_TOOL::ITPListener
{
public:
    // `owner` is given to ConnectHost. Each call to the link holds it, so that it may be released during the call.
    CRtspTcpClient(NET_TOOL::TPEngine* engine, IRtspLink& link);
    ~CRtspTcpClient() override { Close(); }

    // 0 or -1. Without `waits`, ConnectStep makes the connection, and the link's OnConnectionBack is called.
    int ConnectHost(const std::string& host, int port, std::weak_ptr<void> owner, bool waits = true);
    void SetConnectTime(int milliseconds)  // for ConnectHost too
    {
        TPTCPClient::SetConnectTime(milliseconds);
        m_connectTime = std::max(milliseconds, m_connectTime);
    }
    int ConnectStep();  // 1 connected, 0 not yet: call it again after some milliseconds, -1 failed
    int SendData(const std::string& text);
    void HeartbeatStep(const std::string& keepAlive);                     // once a second; see StepLink
    void SetLongestSilence(int seconds) { m_deadLinkSeconds = seconds; }  // a longer one ends the link

private:
    int OnData(long engineId, int connId, char* buf, int len) override;
    int OnSendDone(long, int, int, int, int) override { return 1; }
    int OnDisconnect(long engineId, int connId) override;
    int OnReconnect(long engineId, int connId) override;
    int OnExtraData(long, int) override { return 1; }

    IRtspLink& m_link;
    std::weak_ptr<void> m_owner;
    std::atomic<bool> m_delivering{false};
    int m_connectTime = 1500;
};

}  // namespace QX_QORLIX
