#include "frontend/Net/RtspTcpClient.h"

#include <algorithm>
#include <cstring>

#include "Utils/Log.h"
#include "Utils/StrParser.h"
#include "Utils/Text.h"

namespace QX_QORLIX {

using Qorlix::Utils::CStrParser;
using Qorlix::Utils::GetUInt32;
using Qorlix::Utils::SearchNoCase;
using Qorlix::Utils::SearchText;
using Qorlix::Utils::StartsWithText;

static constexpr int kSmallestUnit = 14;
static constexpr int kLargestRecvBuffer = 102400;

static bool IsText(const char* data)
{
    static constexpr const char* kWords[] = {"RTSP/", "OPTIONS",  "GET_PARAMETER", "DESCRIBE", "SETUP",  "PLAY",
                                             "PAUSE", "TEARDOWN", "SET_PARAMETER", "ANNOUNCE", "RECORD", "REDIRECT"};
    return std::any_of(std::begin(kWords), std::end(kWords),
                       [data](const char* word) { return StartsWithText(data, word, false); });
}

int MeasureRtspUnit(const char* data, int length, int* needed)
{
    *needed = 0;
    if (length < kSmallestUnit) return 0;
    int64_t unit = 0;
    if (*data == '$') {
        unit = int64_t{GetUInt32(reinterpret_cast<const unsigned char*>(data) + 2, false)} + kRtspBlockHeader;
    } else if (IsText(data)) {
        const char* const end = SearchText(data, length, "\r\n\r\n", 4);
        if (!end) LOG_ERROR("not found end_mark:\r\n\r\n");
        if (end) unit = end + 4 - data;
        if (const char* const found = SearchNoCase(data, int(unit), "Content-Length", 14)) {
            CStrParser value(found, unsigned(end - found));
            if (value.SkipToDigit() >= 0) unit += value.ConsumeUInt();
        }
    } else {
        return LOG_FAIL(-1, "The RTSP stream is out of step");
    }
    if (unit > kLargestRtspUnit) return LOG_FAIL(-1, "RTSP Data is MAX_RTSP_DATA error!");
    if (unit == 0 && length >= kRtspBuffer)
        return LOG_FAIL(-1, "==buffer not enough==>nLen:%d, m_nWritePos-m_nReadPos:%d, m_nBufSize:%d", length, length,
                        kRtspBuffer);
    *needed = int(unit);
    return unit <= length ? int(unit) : 0;
}

CRtspTcpClient::CRtspTcpClient(NET_TOOL::TPEngine* engine, IRtspLink& link)
    : TPTCPClient(engine, kLargestRecvBuffer, this), m_link(link)
{
    SetRecvCapacity(kRtspBuffer);
}

int CRtspTcpClient::ConnectHost(const std::string& host, int port, std::weak_ptr<void> owner, bool waits)
{
    m_owner = std::move(owner);
    SetAutoReconnect(1);
    SetDetectDisconnect(1);
    if (waits) return Connect(host.c_str(), port, m_connectTime);
    m_reconnectState = LINK_CREATE;
    return SetServerAddress(host.c_str(), port);
}

int CRtspTcpClient::ConnectStep()
{
    if (!IsConnected()) StepLink();
    if (IsConnected()) return 1;
    return m_reconnectState == LINK_LOOKUP || m_reconnectState == LINK_WAIT ? 0 : -1;
}

int CRtspTcpClient::SendData(const std::string& text)
{
    return Send(0, text.data(), int(text.size()));
}

void CRtspTcpClient::HeartbeatStep(const std::string& keepAlive)
{
    // Not even a silent link is given up then: closing it would wait for the application.
    if (m_delivering) TouchReceiveTime();
    StepLink(keepAlive.data(), int(keepAlive.size()));
}

int CRtspTcpClient::OnData(long, int, char* buf, int len)
{
    const std::shared_ptr<void> owner = m_owner.lock();
    if (!owner) return 0;
    m_delivering = true;
    char* at = buf;
    char* const end = buf + len;
    int unit, needed;
    while (true) {
        while (at < end && (*at == '\r' || *at == '\n')) ++at;
        unit = MeasureRtspUnit(at, int(end - at), &needed);
        if (unit <= 0) break;
        m_link.OnUnit(at, unit);
        at += unit;
    }
    m_delivering = false;
    if (unit < 0) {
        // Media may hold any bytes: only on a new connection is it known again where a unit begins.
        m_link.OnConnectionLost();
        Disconnect();
        return 0;
    }
    // No more than that: where the frames are of one size, reading stops at their ends and nothing has to be moved.
    if (needed > kRtspBuffer) SetRecvCapacity(needed);
    if (at != buf) memmove(buf, at, end - at);
    return int(end - at);
}

int CRtspTcpClient::OnDisconnect(long, int)
{
    m_link.OnConnectionLost();
    return 1;
}

int CRtspTcpClient::OnReconnect(long, int)
{
    m_link.OnConnectionBack();
    return 1;
}

}  // namespace QX_QORLIX
