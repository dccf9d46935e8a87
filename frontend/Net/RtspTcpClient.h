// The connection of a RTSP session. It carries texts and, between them, blocks of media: "$", channel, length.
#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <string>

#include "TPLayer/TPTCPClient.h"

namespace QX_QORLIX {

// Cuts a stream of bytes into whole texts and blocks.
class CRtspBlockReader
{
public:
    static constexpr uint32_t kLargestUnit = 0xEFFFFF;

    bool AppendData(const char* data, int length);  // false: no room, everything unread is dropped
    // The next unit's length, 0: it is not complete. It stays where it is until the next AppendData.
    int CutMessage(char** unit);
    void Clear() { m_nReadPos = m_nWritePos = 0; }

private:
    bool Reserve(size_t capacity);
    int Drop(const char* reason);

    std::unique_ptr<char[]> m_pPacketBuf;
    size_t m_nBufSize = 0;
    size_t m_nReadPos = 0;
    size_t m_nWritePos = 0;
    size_t m_needed = 0;  // the length of the unit that is arriving, as far as it is known
};

constexpr int kRtspBlockHeader = 6;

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
    // Each call to the link holds `owner`, so that whatever belongs to it may go during the call.
    CRtspTcpClient(NET_TOOL::TPEngine* engine, IRtspLink& link);
    ~CRtspTcpClient() override { Close(); }

    int ConnectHost(const std::string& host, int port, std::weak_ptr<void> owner);  // 0 or -1
    int SendData(const std::string& text);
    void HeartbeatStep(const std::string& keepAlive);  // once a second; see StepLink

private:
    int OnData(long engineId, int connId, char* buf, int len) override;
    int OnSendDone(long, int, int, int, int) override { return 1; }
    int OnDisconnect(long engineId, int connId) override;
    int OnReconnect(long engineId, int connId) override;
    int OnExtraData(long, int) override { return 1; }

    IRtspLink& m_link;
    std::weak_ptr<void> m_owner;
    CRtspBlockReader m_reader;           // belongs to the worker that reads
    std::atomic<bool> m_newLink{false};  // what is left in m_reader came from the last one
    std::atomic<bool> m_delivering{false};
};

}  // namespace QX_QORLIX
