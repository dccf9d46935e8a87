#include "frontend/Net/RtspTcpClient.h"

#include <algorithm>
#include <cstring>
#include <new>
#include <string_view>

#include "Utils/Log.h"
#include "Utils/StrParser.h"
#include "Utils/Text.h"

namespace QX_QORLIX {

using Qorlix::Utils::CStrParser;
using Qorlix::Utils::GetUInt32;
using Qorlix::Utils::SearchNoCase;
using Qorlix::Utils::SearchText;
using Qorlix::Utils::StartsWithText;

static constexpr size_t kFirstBuffer = 0x40000;
static constexpr size_t kSmallestUnit = 14;
static constexpr int kLargestRecvBuffer = 102400;
static constexpr int kConnectTime = 1500;

static bool IsText(const char* data)
{
    static constexpr const char* kWords[] = {"RTSP/", "OPTIONS",  "GET_PARAMETER", "DESCRIBE", "SETUP", "PLAY",
                                             "PAUSE", "TEARDOWN", "SET_PARAMETER", "ANNOUNCE", "RECORD"};
    return std::any_of(std::begin(kWords), std::end(kWords),
                       [data](const char* word) { return StartsWithText(data, word, false); });
}

bool CRtspBlockReader::Reserve(size_t capacity)
{
    std::unique_ptr<char[]> buffer(new (std::nothrow) char[capacity]);
    if (!buffer) return false;
    m_nWritePos -= m_nReadPos;
    if (m_nWritePos > 0) memcpy(buffer.get(), m_pPacketBuf.get() + m_nReadPos, m_nWritePos);
    m_nReadPos = 0;
    m_pPacketBuf = std::move(buffer);
    m_nBufSize = capacity;
    return true;
}

int CRtspBlockReader::Drop(const char* reason)
{
    LOG_ERROR("%s", reason);
    Clear();
    return 0;
}

bool CRtspBlockReader::AppendData(const char* data, int length)
{
    if (m_nReadPos == m_nWritePos) Clear();
    if (m_nWritePos + length > m_nBufSize) {
        const size_t unread = m_nWritePos - m_nReadPos;
        if (unread + length <= m_nBufSize) {
            memmove(m_pPacketBuf.get(), m_pPacketBuf.get() + m_nReadPos, unread);
            m_nReadPos = 0;
            m_nWritePos = unread;
        } else if (m_nBufSize > 0 && unread >= m_needed) {
            // Nothing that will ever be complete.
            LOG_INFO("==buffer not enough==>nLen:%d, m_nWritePos-m_nReadPos:%zu, m_nBufSize:%zu", length, unread,
                     m_nBufSize);
            Clear();
            return false;
        } else if (!Reserve(std::max(kFirstBuffer, 2 * std::max(m_needed, unread + length)))) {
            Drop("ResetPacketBuffSize is failed!");
            return false;
        }
    }
    memcpy(m_pPacketBuf.get() + m_nWritePos, data, length);
    m_nWritePos += length;
    return true;
}

int CRtspBlockReader::CutMessage(char** unit)
{
    while (m_nReadPos < m_nWritePos && strchr("\r\n", m_pPacketBuf[m_nReadPos]) && m_pPacketBuf[m_nReadPos])
        ++m_nReadPos;
    const size_t unread = m_nWritePos - m_nReadPos;
    m_needed = 0;
    if (unread < kSmallestUnit) return 0;

    char* const data = m_pPacketBuf.get() + m_nReadPos;
    uint64_t length;
    if (*data == '$') {
        length = uint64_t{GetUInt32(reinterpret_cast<unsigned char*>(data) + 2, false)} + kRtspBlockHeader;
    } else if (IsText(data)) {
        const char* const end = SearchText(data, int(unread), "\r\n\r\n", 4);
        if (!end) {
            LOG_ERROR("not found end_mark:\r\n\r\n");
            return 0;
        }
        length = end + 4 - data;
        if (const char* const found = SearchNoCase(data, int(length), "Content-Length", 14)) {
            CStrParser value(found, unsigned(end - found));
            if (value.SkipToDigit() >= 0) length += value.ConsumeUInt();
        }
    } else {
        return 0;
    }

    if (length > kLargestUnit) return Drop("RTSP Data is MAX_RTSP_DATA error!");
    m_needed = length;
    if (unread < length) return 0;
    m_nReadPos += length;
    m_needed = 0;
    *unit = data;
    return int(length);
}

CRtspTcpClient::CRtspTcpClient(NET_TOOL::TPEngine* engine, IRtspLink& link)
    : TPTCPClient(engine, kLargestRecvBuffer, this), m_link(link)
{
}

int CRtspTcpClient::ConnectHost(const std::string& host, int port, std::weak_ptr<void> owner)
{
    m_owner = std::move(owner);
    SetAutoReconnect(1);
    SetDetectDisconnect(1);
    return Connect(host.c_str(), port, kConnectTime);
}

int CRtspTcpClient::SendData(const std::string& text)
{
    return Send(0, text.data(), int(text.size()));
}

void CRtspTcpClient::HeartbeatStep(const std::string& keepAlive)
{
    // While the application takes its time, nothing is read: that doesn't make it a dead link.
    if (m_delivering) TouchReceiveTime();
    StepLink(keepAlive.data(), int(keepAlive.size()));
}

int CRtspTcpClient::OnData(long, int, char* buf, int len)
{
    const std::shared_ptr<void> owner = m_owner.lock();
    if (!owner) return 0;
    if (m_newLink.exchange(false)) m_reader.Clear();
    m_delivering = true;
    char* unit = nullptr;
    if (m_reader.AppendData(buf, len)) {
        while (const int length = m_reader.CutMessage(&unit)) m_link.OnUnit(unit, length);
    }
    m_delivering = false;
    return 0;
}

int CRtspTcpClient::OnDisconnect(long, int)
{
    m_link.OnConnectionLost();
    return 1;
}

int CRtspTcpClient::OnReconnect(long, int)
{
    m_newLink = true;
    m_link.OnConnectionBack();
    return 1;
}

}  // namespace QX_QORLIX
