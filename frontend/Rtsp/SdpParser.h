// Reads session descriptions (SDP) and answers what setting up a live view needs to know.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace QX_QORLIX {

struct SdpOrigin
{
    std::string user;
    uint32_t sessionId = 0, sessionVersion = 0;
    std::string netType, addressType, address;
};

struct SdpConnection
{
    std::string netType, addressType, address;
    int addresses = 0;
    uint32_t ttl = 0;
};

struct SdpBandwidth
{
    std::string type;
    uint32_t value = 0;
};

struct SdpTime
{
    uint32_t start = 0, stop = 0;
};

struct SdpZone
{
    uint32_t time = 0;
    std::string offset;
};

struct SdpKey
{
    std::string method;
    std::optional<std::string> value;
};

struct SdpAttribute
{
    std::string name;
    std::optional<std::string> value;
};

// What both the session's part and that of each medium can have.
struct SdpSection
{
    std::vector<SdpConnection> connections;
    std::vector<SdpBandwidth> bandwidths;
    std::optional<SdpKey> key;
    std::vector<SdpAttribute> attributes;
};

struct SdpMedia : SdpSection
{
    int controlIndex = 0;  // its place in the list, from 1; 0: it has no control URL
    std::string control;
    std::string name;
    uint32_t port = 0;
    int portCount = 1;
    std::string protocol;
    int payload = 0;
    std::vector<std::string> formats;
};

struct SdpSession : SdpSection
{
    int version = 0;
    std::optional<SdpOrigin> origin;
    std::optional<std::string> name, information, uri;
    std::vector<std::string> emails, phones;
    std::vector<SdpTime> times;
    std::vector<SdpZone> zones;
    std::vector<SdpMedia> media;
};

enum SdpKind
{
    SDP_AUDIO,
    SDP_VIDEO,
    SDP_OTHER
};

class CSdpParser
{
public:
    int Parse(const std::string& text);  // 0; -1: there is no text. Lines that are not understood are left out.
    void Reset() { m_session = {}; }
    const SdpSession& GetSession() const { return m_session; }

    int GetMediaCount() const { return int(m_session.media.size()); }
    int GetMediaControlIndex(int position) const;  // -1: it has none
    const char* GetMediaControl(int position) const;
    // By control index.
    SdpKind GetMediaKind(int controlIndex) const;
    int GetMediaPort(int controlIndex) const;
    const char* GetMediaProto(int controlIndex) const;

    // The session's "packetization-supported": 1 the devices' own profile, 5 another, 0 not given.
    int GetPacketization() const;

private:
    const SdpMedia* Find(int controlIndex) const;

    SdpSession m_session;
};

}  // namespace QX_QORLIX
