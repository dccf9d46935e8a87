// The texts of a RTSP session: writes the requests and understands the answers.
#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace QX_QORLIX {

enum RtspMethod
{
    RTSP_OPTIONS,
    RTSP_DESCRIBE,
    RTSP_SETUP,
    RTSP_PLAY,
    RTSP_TEARDOWN,
    RTSP_NO_METHOD
};

enum RtspTransport
{
    RTSP_OVER_TCP,  // in blocks on the control connection
    RTSP_OVER_UDP
};

struct MulticastInfo
{
    std::string destination;
    int ttl = 64;
};

// How one medium travels, as a SETUP asks for it and its answer confirms it.
struct SetupInfo
{
    std::string control;  // a URL, or its end
    uint32_t ssrc = 0;
    bool profileKT = false;  // the devices' own profile instead of RTP
    RtspTransport transport = RTSP_OVER_TCP;
    bool multicast = false;
    uint32_t client[2] = {};  // ports, or the channels of the blocks
    uint32_t server[2] = {};
    std::string keyData;  // empty: no key management
    MulticastInfo group;
};

struct RtspResponseInfo
{
    RtspMethod method = RTSP_NO_METHOD;  // of the request that was answered
    int status = 0;
    int cseq = -1;
};

struct RtpInfoEntry
{
    std::string url;
    uint32_t rtptime = 0;
    uint32_t seq = 0;
};

enum RtspResult
{
    RTSP_PARSED = 0,
    RTSP_BAD_ANSWER = -1,
    RTSP_UNAUTHORIZED = -8
};

// Times as a "Range" header has them.
struct RtspTime
{
    int year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0;
    int fraction = 0;  // the digits after the point, as a number
};
// "20240305T140709Z" or "20240305T140709.250Z": how many characters it takes, 16 or 20. -1: it is no such time.
int ParseUtcTime(const std::string& text, RtspTime* time);
std::string FormatUtcTime(const RtspTime& time);
std::string FormatPlayTime(int hours, int minutes, int seconds);

// Belongs to one owner: it takes no lock.
class CRtspReqParser
{
public:
    // What the device's last answers have said.
    struct Answers
    {
        std::string challenge;  // of WWW-Authenticate; that of the Basic scheme when there are several
        std::string methods;
        std::string content;
        std::string contentType;
        SetupInfo transport;
        int playCSeq = -1;
        std::vector<RtpInfoEntry> rtpInfo;
    };

    void SetUrl(const std::string& url);
    void Restart();  // for a new connection: the device has forgotten the session

    std::string GetOptionsRequest();
    std::string GetHeartbeatRequest();  // its answer belongs to no request
    std::string GetDescribeRequest();
    std::string GetSetupRequest(const SetupInfo& info);
    // Times in seconds; a negative start sends no range, an end of 0 plays on. useScale: fast or slow motion.
    std::string GetPlayRequest(bool useScale, float start, float end, float speed);
    std::string GetTeardownRequest();
    int SetHeader(int method, const char* name, const char* value);  // for all further requests of a method

    // For each whole answer, once: finds the request that it answers. False: it cannot be used.
    bool ParseResponseHead(std::string_view answer, RtspResponseInfo& info);
    RtspResult ParseData(std::string_view answer, const RtspResponseInfo& info);
    const std::string& GetAuthenticate() const { return m_answers.challenge; }
    const std::string& GetContent() const { return m_answers.content; }
    const Answers& GetAnswers() const { return m_answers; }

private:
    std::string Write(RtspMethod method, const std::string& url, const std::string& headers = {}, bool tracked = true);
    std::string PlayUrl() const;

    void ParseDescribe(std::string_view head, std::string_view body);
    bool ParseSetup(std::string_view head);
    void ParsePlay(std::string_view head);

    std::string m_url;
    std::string m_baseUrl;      // what relative ones start with; the device may give another
    std::string m_sessionLine;  // empty before the first SETUP is answered
    std::map<std::string, std::string> m_headers[RTSP_NO_METHOD];
    uint32_t m_cseq = 0;
    std::map<int, RtspMethod> m_outstanding;  // by CSeq
    Answers m_answers;
};

}  // namespace QX_QORLIX
