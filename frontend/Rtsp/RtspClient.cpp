#include "frontend/Rtsp/RtspClient.h"

#include <algorithm>
#include <charconv>

#include "Utils/Base64.h"
#include "Utils/Guarded.h"
#include "Utils/Log.h"
#include "Utils/Text.h"
#include "frontend/Rtsp/SdpParser.h"

namespace QX_QORLIX {

using Qorlix::Utils::StartsWithText;
using std::string;
using std::string_view;

static constexpr int kDefaultPort = 554;
static constexpr int kMostAuthRetries = 2;
static constexpr int kLongestPause = 8;
static constexpr int kSilence = 60;
static constexpr int kDoubtfulSilence = 5;

string WithoutAccount(const string& url)
{
    size_t start = StartsWithText(url.c_str(), "rtsp://", false) ? 7 : 0;
    const size_t account = url.find('@', start) == string::npos ? string::npos : url.rfind('@');
    const size_t values = url.find_first_of("?;=&", start);  // some devices have theirs in the path
    string shown = url.substr(0, start);
    if (account != string::npos) {
        shown += "***";
        if (values < account) return shown;  // either may belong to a password
        start = account;
    }
    if (values == string::npos) return shown + url.substr(start);
    return shown + url.substr(start, values + 1 - start) + "***";
}

static bool ParseUrl(const string& url, string* host, int* port)
{
    if (url.empty()) return LOG_FAIL(false, "data is NULL or length is 0");
    if (!StartsWithText(url.c_str(), "rtsp://", false)) return LOG_FAIL(false, "rtsp:// parser failed!");
    string_view authority = string_view(url).substr(7);
    authority = authority.substr(0, authority.find_first_of("/?"));

    // An IPv6 address may come without brackets; then no port follows.
    const bool brackets = authority.starts_with('[');
    size_t end = brackets ? authority.find(']') : authority.find(':');
    if (!brackets && end != authority.rfind(':')) end = authority.size();
    *host = authority.substr(brackets, std::min(end, authority.size()) - brackets);
    // The session's own name and password are sent, none from the URL.
    if (host->empty() || host->find('@') != string::npos || (brackets && end == string_view::npos))
        return LOG_FAIL(false, "ip parser failed!");

    *port = kDefaultPort;
    const string_view rest = authority.substr(std::min(end + brackets, authority.size()));
    if (rest.empty()) return true;
    const char* const last = rest.data() + rest.size();
    return rest[0] == ':' && std::from_chars(rest.data() + 1, last, *port).ptr == last && *port > 0 && *port < 65536;
}

void CRtspClient::SetUserPass(const string& user, const string& password)
{
    const std::lock_guard lock(m_mutex);
    m_user = user;
    m_password = password;
    if (std::exchange(m_unauth_retry_cnt, 0) > 0) Authorize();
    if (std::exchange(m_refused, false)) m_beginsAnew = true;
}

int CRtspClient::Start(const string& url, std::weak_ptr<void> owner, bool waits)
{
    if (url.find("/zep/") != string::npos || url.find("/monitor/") != string::npos)
        return LOG_FAIL(-1, "RTSP URL is wrong, URL:%s", WithoutAccount(url).c_str());
    string host;
    int port;
    if (!ParseUrl(url, &host, &port)) return LOG_FAIL(-1, "Failed to ParseUrl");
    m_parser.SetUrl(url);
    const string options = m_parser.GetOptionsRequest();
    if (m_connection.ConnectHost(host, port, std::move(owner), waits) != 0) {
        LOG_ERROR("Failed to ConnectHost");
        return LOG_FAIL(-1, "Failed to connect RTSP Socket");
    }
    if (!waits) return 1;
    if (m_connection.SendData(options) < 0) return LOG_FAIL(-1, "Failed to send first request");
    return 1;
}

void CRtspClient::Stop()
{
    m_playing = m_comesBack = false;
    KTTools::Guarded("Ending an RTSP session", [this] {
        if (!m_connection.IsConnected()) return;
        string teardown;
        {
            const std::lock_guard lock(m_mutex);
            teardown = m_parser.GetTeardownRequest();
        }
        m_connection.SendData(teardown);
    });
    m_connection.Close();
}

void CRtspClient::KeepAlive()
{
    if (m_beginsAnew.exchange(false)) {
        m_comesBack = true;
        m_connection.Disconnect();
    }
    if (!m_comesBack) return;
    if (m_pause > 0) {
        --m_pause;
        return;
    }
    string heartbeat;
    if (m_playing) {
        const std::lock_guard lock(m_mutex);
        heartbeat = m_parser.GetHeartbeatRequest();
    }
    m_connection.HeartbeatStep(heartbeat);
}

void CRtspClient::OnConnectionLost()
{
    m_playing = false;
}

void CRtspClient::OnConnectionBack()
{
    m_connection.SetLongestSilence(kSilence);
    string options;
    {
        const std::lock_guard lock(m_mutex);
        m_knownToDevice = false;
        m_machine.ResetState();
        m_parser.Restart();
        options = m_parser.GetOptionsRequest();
    }
    m_connection.SendData(options);
}

void CRtspClient::OnUnit(char* unit, int length)
{
    if (*unit == '$') {
        if (m_playing) m_sink.OnRtspData(unit, length);
        return;
    }
    if (!StartsWithText(unit, "RTSP/", false)) return;  // the device asks for something
    string next;
    bool taken;
    {
        const std::lock_guard lock(m_mutex);
        taken = TakeAnswer({unit, size_t(length)}, next);
    }
    if (!next.empty()) taken = m_connection.SendData(next) >= 0;
    // A device that has just started may refuse at first: the session is tried again, more and more slowly.
    if (taken || !m_comesBack || m_playing) return;
    m_pause = std::min<int>(m_refusals++, kLongestPause);
    m_connection.Disconnect();
}

bool CRtspClient::TakeAnswer(string_view answer, string& next)
{
    RtspResponseInfo info;
    if (!m_parser.ParseResponseHead(answer, info)) return LOG_FAIL(false, "Failed to ParseData");
    if (info.method == RTSP_NO_METHOD && m_playing) {
        // Some devices refuse every heartbeat and play on. One that has accepted them before may have forgotten the
        // session.
        const bool accepted = info.status < 300;
        m_connection.SetLongestSilence(accepted || !m_knownToDevice ? kSilence : kDoubtfulSilence);
        if (accepted) m_knownToDevice = true;
    }
    if (info.status == 401) {
        m_parser.ParseData(answer, info);
        if (RetryWithAuth(info, next)) return true;
        // A password that is refused again and again locks the account.
        if (!m_playing) {
            m_comesBack = false;
            m_refused = true;
        }
        return LOG_FAIL(false, "Failed to retry_with_auth");
    }
    if (info.method == RTSP_NO_METHOD && !m_playing)
        return LOG_FAIL(false, "The answer belongs to no request, CSeq:%d", info.cseq);
    // Redirects are not followed.
    if (info.status == 301 || info.status == 302) return LOG_FAIL(false, "The stream has moved");
    const auto handle = [&](int) { return HandleAnswer(answer, info, next); };
    return m_machine.ProcessResponse(info, handle) || LOG_FAIL(false, "StateMachine is failed");
}

bool CRtspClient::HandleAnswer(string_view answer, const RtspResponseInfo& info, string& next)
{
    if (m_parser.ParseData(answer, info) != RTSP_PARSED)
        return LOG_FAIL(false, "Failed to ParseData, Method:%d", info.method);
    switch (info.method) {
        case RTSP_OPTIONS:
            next = m_parser.GetDescribeRequest();
            return true;
        case RTSP_DESCRIBE:
            if (!InitFromSdp()) return LOG_FAIL(false, "Failed to init_from_sdp");
            next = NextSetup();
            return true;
        case RTSP_SETUP:
            next = m_nextSetup < m_setups.size() ? NextSetup() : PlayRequest();
            return true;
        case RTSP_PLAY:
            m_playing = m_comesBack = true;
            m_refusals = 0;
            return true;
        default:
            return false;
    }
}

string CRtspClient::NextSetup()
{
    return m_parser.GetSetupRequest(m_setups[m_nextSetup++]);
}

bool CRtspClient::InitFromSdp()
{
    if (m_parser.GetContent().empty()) return LOG_FAIL(false, "Failed to sdp GetContent");
    CSdpParser sdp;
    sdp.Parse(m_parser.GetContent());
    if (sdp.GetMediaCount() < 1) return LOG_FAIL(false, "media_num is 0");

    m_setups.clear();
    m_nextSetup = 0;
    RtspTransport transport = RTSP_OVER_TCP;
    for (int i = 0; i < sdp.GetMediaCount(); ++i) {
        const int index = sdp.GetMediaControlIndex(i);
        if (index < 0 || sdp.GetMediaKind(index) == SDP_OTHER) continue;
        if (m_setups.empty() && string_view(sdp.GetMediaProto(index)).starts_with("RTP/AVP/UDP"))
            transport = RTSP_OVER_UDP;
        SetupInfo& setup = m_setups.emplace_back();
        setup.control = sdp.GetMediaControl(i);
        setup.transport = transport;
        setup.profileKT = transport == RTSP_OVER_TCP && sdp.GetPacketization() == 1;
        setup.client[0] = 2 * uint32_t(m_setups.size() - 1);
        setup.client[1] = setup.client[0] + 1;
    }
    return !m_setups.empty();
}

// In all requests from now on.
void CRtspClient::Authorize()
{
    const string plain = m_user + ":" + m_password;
    string value(Qorlix::Utils::Base64EncodedSize(int(plain.size())), 0);
    Qorlix::Utils::Base64Encode(value.data(), plain.data(), int(plain.size()));
    value.insert(0, "Basic ");
    for (int method = RTSP_OPTIONS; method < RTSP_NO_METHOD; ++method)
        m_parser.SetHeader(method, "Authorization", value.c_str());
}

bool CRtspClient::RetryWithAuth(const RtspResponseInfo& info, string& next)
{
    if (m_unauth_retry_cnt >= kMostAuthRetries)
        return LOG_FAIL(false, "Maximum reconnection times exceeded, m_unauth_retry_cnt:%d", m_unauth_retry_cnt);
    if (m_user.empty() || !StartsWithText(m_parser.GetAuthenticate().c_str(), "Basic", false))
        return LOG_FAIL(false, "Failed to GetAuthorization");
    Authorize();
    ++m_unauth_retry_cnt;

    switch (info.method) {
        case RTSP_OPTIONS:
            next = m_parser.GetOptionsRequest();
            break;
        case RTSP_DESCRIBE:
            next = m_parser.GetDescribeRequest();
            break;
        case RTSP_SETUP:
            next = m_parser.GetSetupRequest(m_setups[m_nextSetup - 1]);
            break;
        case RTSP_PLAY:
            next = PlayRequest();
            break;
        default:
            break;  // the next heartbeat carries them
    }
    return true;
}

}  // namespace QX_QORLIX
