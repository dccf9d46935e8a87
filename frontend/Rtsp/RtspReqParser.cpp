#include "frontend/Rtsp/RtspReqParser.h"

#include <algorithm>
#include <cstdio>

#include "Json/PlainLocale.h"
#include "Utils/Log.h"
#include "Utils/StrParser.h"
#include "Utils/Text.h"

namespace QX_QORLIX {

using Qorlix::Utils::CompareStringNoCaseN;
using Qorlix::Utils::CStrParser;
using std::string;
using std::string_view;

namespace {

constexpr const char* kMethods[] = {"OPTIONS", "DESCRIBE", "SETUP", "PLAY", "TEARDOWN"};
constexpr char kScheme[] = "rtsp://";
constexpr size_t kSchemeLength = sizeof(kScheme) - 1;
constexpr size_t kLargestAnswer = 4096;
constexpr size_t kMostRtpInfos = 32;

template <class... Values>
string Format(const char* format, Values... values)
{
    const Qorlix::Json::PlainLocale plain;
    string text(snprintf(nullptr, 0, format, values...), 0);
    snprintf(text.data(), text.size() + 1, format, values...);
    return text;
}

// The value of the next header of this name from `from` on, which is moved to its end. Null when there is none.
string_view Header(string_view head, const char* name, size_t* from = nullptr)
{
    const size_t length = string_view(name).size();
    size_t line = from ? *from : 0;
    while ((line = head.find("\r\n", line)) != string_view::npos) {
        line += 2;
        if (head.size() - line <= length || CompareStringNoCaseN(head.data() + line, name, int(length)) != 0) continue;
        size_t value = head.find_first_not_of(" \t", line + length);
        if (value == string_view::npos || head[value] != ':') continue;
        const size_t end = std::min(head.find_first_of("\r\n", value), head.size());
        value = std::min(head.find_first_not_of(" \t", value + 1), end);
        if (from) *from = end;
        return head.substr(value, end - value);
    }
    return {};
}

string_view Head(string_view answer)
{
    return answer.substr(0, answer.find("\r\n\r\n"));
}

CStrParser Scan(string_view text)
{
    return CStrParser(text.data(), static_cast<unsigned int>(text.size()));
}

// The two numbers after a word, such as "client_port=5000-5001".
void ReadPair(CStrParser& text, const char* word, uint32_t (&pair)[2])
{
    text.Reset();
    if (text.LocateStringNoCase(word) < 0) return;
    for (uint32_t& number : pair) {
        if (text.SkipToDigit() >= 0) number = text.ConsumeUInt();
    }
}

}  // namespace

int ParseUtcTime(const string& text, RtspTime* time)
{
    constexpr size_t kSecondsEnd = 15;
    RtspTime read;
    if (text.size() <= kSecondsEnd || sscanf(text.c_str(), "%04d%02d%02dT%02d%02d%02d", &read.year, &read.month,
                                             &read.day, &read.hour, &read.minute, &read.second) != 6)
        return -1;
    const bool whole = text[kSecondsEnd] == 'Z';
    if (!whole && sscanf(text.c_str() + kSecondsEnd, ".%03d", &read.fraction) != 1) return -1;
    *time = read;
    return whole ? 16 : 20;
}

string FormatUtcTime(const RtspTime& time)
{
    const string fraction = time.fraction > 0 ? Format(".%02d", time.fraction) : "";
    return Format("%04d%02d%02dT%02d%02d%02d%sZ", time.year, time.month, time.day, time.hour, time.minute, time.second,
                  fraction.c_str());
}

string FormatPlayTime(int hours, int minutes, int seconds)
{
    return Format("%02d:%02d:%02d", hours, minutes, seconds);
}

void CRtspReqParser::SetUrl(const string& url)
{
    m_url = m_baseUrl = url;
}

void CRtspReqParser::Restart()
{
    m_baseUrl = m_url;
    m_sessionLine.clear();
    m_outstanding.clear();
}

int CRtspReqParser::SetHeader(int method, const char* name, const char* value)
{
    if (method < 0 || method >= RTSP_NO_METHOD || !name) return -1;
    m_headers[method][name] = value ? value : "";
    return 0;
}

string CRtspReqParser::Write(RtspMethod method, const string& url, const string& headers, bool tracked)
{
    ++m_cseq;
    if (tracked) m_outstanding[int(m_cseq)] = method;
    string text =
        Format("%s %s RTSP/1.0\r\nUser-Agent: Rtsp Client/2.0\r\nCSeq: %u\r\n", kMethods[method], url.c_str(), m_cseq);
    text += m_sessionLine;
    for (const auto& [name, value] : m_headers[method]) text += name + ": " + value + "\r\n";
    return text + headers + "\r\n";
}

string CRtspReqParser::GetOptionsRequest()
{
    return Write(RTSP_OPTIONS, m_url.empty() ? "*" : m_baseUrl);
}

string CRtspReqParser::GetHeartbeatRequest()
{
    return Write(RTSP_OPTIONS, m_baseUrl, {}, false);
}

string CRtspReqParser::GetDescribeRequest()
{
    return Write(RTSP_DESCRIBE, m_url, "Accept: application/sdp\r\n");
}

string CRtspReqParser::GetTeardownRequest()
{
    return Write(RTSP_TEARDOWN, m_url);
}

string CRtspReqParser::GetSetupRequest(const SetupInfo& info)
{
    string url = info.control;
    if (url.find(kScheme) == string::npos) url = m_baseUrl + (m_baseUrl.ends_with('/') ? "" : "/") + url;

    string transport = string("Transport: ") + (info.profileKT ? "KT" : "RTP") + "/AVP";
    const auto [first, second] = info.client;
    if (info.transport == RTSP_OVER_TCP)
        transport += Format("/TCP;unicast;interleaved=%u-%u\r\n", first, second);
    else if (!info.multicast)
        transport += Format(";unicast;client_port=%u-%u\r\n", first, second);
    else if (info.group.destination.empty())
        transport += Format(";multicast;client_port=%u-%u \r\n", first, second);
    else
        transport += Format(";multicast;destination=%s;port=%u-%u;ttl=%d \r\n", info.group.destination.c_str(), first,
                            second, info.group.ttl);
    if (!info.keyData.empty()) transport += "keymgmt: prot=mikey; data=\"" + info.keyData + "\"\r\n";
    return Write(RTSP_SETUP, url, transport);
}

string CRtspReqParser::GetPlayRequest(bool useScale, float start, float end, float speed)
{
    string headers;
    if (speed != 1.0f) headers = Format(useScale ? "Scale: %.3f\r\n" : "Speed: %.3f\r\n", double(speed));
    if (start >= 0) {
        headers += Format("Range: npt=%.6f-", double(start));
        if (end > 0) headers += Format("%.6f", double(end));
        headers += "\r\n";
    }
    return Write(RTSP_PLAY, PlayUrl(), headers);
}

// The base URL, followed by what the request's URL has after the same path.
string CRtspReqParser::PlayUrl() const
{
    string url = m_baseUrl;
    const bool slash = url.ends_with('/');
    if (slash) url.pop_back();
    const size_t host = url.find("://");
    const size_t path = host == string::npos ? host : url.find('/', host + 3);
    if (path == string::npos) return m_url;

    const string_view shared = string_view(url).substr(path);
    const size_t found = m_url.find(shared, kSchemeLength);
    if (found == string::npos) return url;
    const string rest = m_url.substr(found + shared.size());
    if (rest.empty()) return slash ? url + "/" : url;
    return url + (rest.starts_with('/') ? "" : "/") + rest;
}

bool CRtspReqParser::ParseResponseHead(string_view answer, RtspResponseInfo& info)
{
    if (answer.size() > kLargestAnswer) return false;
    info = {};
    const string_view head = Head(answer);
    if (const string_view cseq = Header(head, "CSeq"); !cseq.empty()) info.cseq = Scan(cseq).ConsumeInt();
    if (const auto request = m_outstanding.extract(info.cseq)) info.method = request.mapped();
    if (info.cseq <= 0 && info.method == RTSP_NO_METHOD) return false;

    CStrParser line = Scan(head.substr(0, head.find("\r\n")));
    if (line.SkipToChar(' ') < 0 || line.SkipToDigit() < 0) return false;
    info.status = line.ConsumeInt();
    return line.GetStatus() == 0;
}

RtspResult CRtspReqParser::ParseData(string_view answer, const RtspResponseInfo& info)
{
    const string_view head = Head(answer);
    const string_view body = answer.substr(std::min(answer.size(), head.size() + 4));
    if (info.cseq > 0) m_cseq = info.cseq;

    if (info.status == 401) {
        size_t from = 0;
        for (bool first = true;; first = false) {
            const string_view challenge = Header(head, "WWW-Authenticate", &from);
            if (!challenge.data()) return RTSP_UNAUTHORIZED;
            // Only the Basic scheme can be answered.
            if (first || CompareStringNoCaseN(string(challenge).c_str(), "Basic", 5) == 0)
                m_answers.challenge = challenge;
        }
    }
    if (info.status == 301 || info.status == 302)
        return answer.find(kScheme) == string_view::npos ? RTSP_BAD_ANSWER : RTSP_PARSED;

    switch (info.method) {
        case RTSP_OPTIONS:
            if (const string_view methods = Header(head, "Public"); methods.data()) m_answers.methods = methods;
            break;
        case RTSP_DESCRIBE:
            if (info.status == 200) ParseDescribe(head, body);
            break;
        case RTSP_SETUP:
            if (!ParseSetup(head)) return RTSP_BAD_ANSWER;
            break;
        case RTSP_PLAY:
            m_answers.playCSeq = info.cseq;
            ParsePlay(head);
            break;
        case RTSP_TEARDOWN:
        case RTSP_NO_METHOD:
            break;
    }
    return RTSP_PARSED;
}

void CRtspReqParser::ParseDescribe(string_view head, string_view body)
{
    if (const string base(Header(head, "Content-Base")); base.find(kScheme) != string::npos) {
        m_baseUrl = base;
    } else if (!base.empty() && m_url.starts_with(kScheme)) {
        const size_t path = m_url.find('/', kSchemeLength);
        if (path != string::npos) m_baseUrl = m_url.substr(0, path) + (base.starts_with('/') ? "" : "/") + base;
    }

    m_answers.content.clear();
    m_answers.contentType.clear();
    const string_view length = Header(head, "Content-Length");
    if (!length.data()) {
        LOG_ERROR("Failed to Parser Content-Length");
        return;
    }
    const int count = Scan(length).ConsumeInt();
    if (count <= 0) {
        LOG_ERROR("Failed to get content len, %d", count);
        return;
    }
    m_answers.content = body.substr(0, count);
    const string_view type = Header(head, "Content-Type");
    if (!type.data()) LOG_ERROR("Failed to Parser Content-Type");
    m_answers.contentType = type;
}

bool CRtspReqParser::ParseSetup(string_view head)
{
    m_answers.transport = {};
    SetupInfo& info = m_answers.transport;
    const string_view transport = Header(head, "Transport");
    if (transport.data()) {
        CStrParser text = Scan(transport);
        info.profileKT = text.CompareAtPosNoCase("KT") == 0;
        if (text.LocateStringNoCase("AVP") < 0) return false;
        info.transport = text.CompareAtPosNoCase("AVP/TCP") == 0 ? RTSP_OVER_TCP : RTSP_OVER_UDP;
        if (info.transport == RTSP_OVER_TCP) {
            ReadPair(text, "interleaved", info.server);
        } else {
            ReadPair(text, "server_port", info.server);
            ReadPair(text, "client_port", info.client);
        }
        text.Reset();
        info.multicast = text.LocateStringNoCase("multicast") >= 0;
        text.Reset();
        if (info.multicast && text.LocateStringNoCase("destination=") >= 0) {
            char host[128] = "";
            text.ConsumeBytes(12, nullptr, 0);
            text.ConsumeUntilAny(";", host, sizeof host);
            info.group.destination = host;
            ReadPair(text, ";port=", info.server);
            uint32_t ttl[2] = {uint32_t(info.group.ttl)};
            ReadPair(text, "ttl=", ttl);
            info.group.ttl = int(ttl[0]);
        }
        text.Reset();
        if (text.LocateStringNoCase("ssrc=") >= 0) {
            text.ConsumeBytes(5, nullptr, 0);
            text.SkipToHexDigit();
            info.ssrc = text.ConsumeHex();
        }
    }
    const string_view session = Header(head, "Session");
    if (!session.empty()) m_sessionLine = "Session: " + string(session.substr(0, session.find(';'))) + "\r\n";
    return true;
}

void CRtspReqParser::ParsePlay(string_view head)
{
    const string_view value = Header(head, "RTP-Info");
    if (!value.data()) return;
    m_answers.rtpInfo.clear();
    CStrParser text = Scan(value);
    char url[1024];
    while (m_answers.rtpInfo.size() < kMostRtpInfos && text.LocateStringNoCase("url=") >= 0) {
        text.ConsumeBytes(4, nullptr, 0);
        url[0] = 0;
        text.ConsumeUntilAny(";", url, sizeof url);
        RtpInfoEntry& entry = m_answers.rtpInfo.emplace_back();
        entry.url = url;
        for (int i = 0; i < 2; ++i) {
            text.SkipSpaces();
            uint32_t* const field = text.CompareAtPosNoCase("rtptime") == 0 ? &entry.rtptime
                                    : text.CompareAtPosNoCase("seq") == 0   ? &entry.seq
                                                                            : nullptr;
            if (!field || text.SkipToDigit() < 0) break;
            *field = text.ConsumeUInt();
            text.ConsumeChar(';');
        }
    }
}

}  // namespace QX_QORLIX
