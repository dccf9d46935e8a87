#include "frontend/Rtsp/SdpParser.h"

#include <algorithm>
#include <string_view>

#include "Utils/Log.h"
#include "Utils/StrParser.h"

namespace QX_QORLIX {

using Qorlix::Utils::CStrParser;
using std::string;

namespace {

// How much of a text is kept.
constexpr size_t kShortText = 255;
constexpr size_t kLongText = 2047;  // of attributes and media
constexpr size_t kLongestFormat = 2046;

// One line, after its "x=". Each reader returns false when the line has no such thing there.
class Line
{
public:
    explicit Line(std::string_view text, size_t longest = kShortText)
        : m_text(text.data(), unsigned(text.size())), m_longest(longest)
    {
    }

    bool AtEnd() const { return m_text.GetPos() == m_text.GetLength(); }
    bool Blank() { return Is(' '); }
    bool Is(char c) { return m_text.ConsumeChar(c) >= 0; }
    bool Token(string& out)
    {
        const int start = m_text.GetPos();
        return Take(out, start, m_text.ConsumeToken(nullptr, 0));
    }
    bool Number(uint32_t& out)
    {
        out = m_text.ConsumeUInt();
        return m_text.GetStatus() == 0;
    }
    bool Number(int& out)
    {
        out = m_text.ConsumeInt();
        return m_text.GetStatus() == 0;
    }
    // Passes the delimiter; false when it is missing or nothing is before it.
    bool Until(char delimiter, string& out)
    {
        const int start = m_text.GetPos();
        const int length = m_text.SkipToChar(delimiter);
        return Take(out, start, length) && Is(delimiter);
    }
    bool Has(char c) const { return Unread().find(c) != std::string_view::npos; }
    string Rest() const { return string(Unread().substr(0, m_longest)); }

private:
    std::string_view Unread() const { return m_text.GetText() + m_text.GetPos(); }
    bool Take(string& out, int start, int length)
    {
        if (length <= 0) return false;
        out.assign(m_text.GetText() + start, std::min(size_t(length), m_longest));
        return true;
    }

    CStrParser m_text;
    const size_t m_longest;
};

bool Read(Line& line, SdpOrigin& origin)
{
    const auto text = [&line](string& out) {
        if (!line.Until(' ', out)) return false;
        while (line.Blank()) {
        }
        return true;
    };
    return text(origin.user) && line.Number(origin.sessionId) && line.Blank() && line.Number(origin.sessionVersion) &&
           line.Blank() && text(origin.netType) && text(origin.addressType) && line.Token(origin.address);
}

bool Read(Line& line, SdpConnection& connection)
{
    if (!line.Token(connection.netType) || !line.Blank() || !line.Token(connection.addressType) || !line.Blank())
        return false;
    if (!line.Has('/')) return line.Token(connection.address);
    return line.Until('/', connection.address) && line.Number(connection.ttl) &&
           (!line.Is('/') || line.Number(connection.addresses));
}

bool Read(Line& line, SdpBandwidth& bandwidth)
{
    return line.Until(':', bandwidth.type) && line.Number(bandwidth.value);
}

bool Read(Line& line, SdpTime& time)
{
    return line.Number(time.start) && line.Blank() && line.Number(time.stop);
}

bool Read(Line& line, std::vector<SdpZone>& zones)
{
    do {
        SdpZone& zone = zones.emplace_back();
        if (!line.Number(zone.time) || !line.Blank() || !line.Token(zone.offset)) return false;
    } while (line.Blank());
    return true;
}

// "name" or "name:value"
bool ReadPair(Line& line, string& name, std::optional<string>& value)
{
    if (!line.Has(':')) {
        name = line.Rest();
        return !name.empty();
    }
    if (!line.Until(':', name)) return false;
    value = line.Rest();
    return !value->empty();
}

bool Read(Line& line, SdpAttribute& attribute)
{
    return ReadPair(line, attribute.name, attribute.value);
}

bool Read(Line& line, SdpMedia& media)
{
    if (!line.Token(media.name) || !line.Blank() || !line.Number(media.port)) return false;
    if (line.Is('/') && !line.Number(media.portCount)) return false;
    if (media.portCount < 1) media.portCount = 1;
    if (!line.Blank() || !line.Token(media.protocol)) return false;
    while (line.Blank()) {
        string format;
        if (!line.Token(format)) return false;
        if (int payload; Line(format).Number(payload)) media.payload = payload;
        media.formats.push_back(format.substr(0, kLongestFormat));
    }
    return line.AtEnd() && !media.formats.empty();
}

// Reads a record into a list; a broken one is left out.
template <class Record>
bool Append(Line& line, std::vector<Record>& list)
{
    Record record;
    if (!Read(line, record)) return false;
    list.push_back(std::move(record));
    return true;
}

bool AppendAttribute(Line& line, SdpSection& section, SdpSession& session)
{
    if (!Append(line, section.attributes)) return false;
    const SdpAttribute& attribute = section.attributes.back();
    if (&section != &session && attribute.name == "control" && attribute.value) {
        session.media.back().control = *attribute.value;  // no shorter: that would name another stream
        session.media.back().controlIndex = int(session.media.size());
    }
    return true;
}

void ReadLine(char type, Line line, SdpSession& session)
{
    SdpSection& section = session.media.empty() ? static_cast<SdpSection&>(session) : session.media.back();
    const auto keepFirst = [&line](std::optional<string>& text) {
        if (!text) text = line.Rest();
    };
    switch (type) {
        case 'v':
            line.Number(session.version);
            break;
        case 'o':
            if (SdpOrigin origin; !session.origin && Read(line, origin)) session.origin = std::move(origin);
            break;
        case 's':
            if (!line.AtEnd()) keepFirst(session.name);
            break;
        case 'i':
            keepFirst(session.information);
            break;
        case 'u':
            keepFirst(session.uri);
            break;
        case 'e':
            session.emails.push_back(line.Rest());
            break;
        case 'p':
            session.phones.push_back(line.Rest());
            break;
        case 'c':
            if (session.media.empty()) session.connections.clear();
            if (!Append(line, section.connections)) LOG_ERROR("Failed to Parse sdp_parse_connection");
            break;
        case 'b':
            if (!Append(line, section.bandwidths)) LOG_ERROR("Failed to Parse sdp_parse_bandwidth");
            break;
        case 't':
            if (!Append(line, session.times)) LOG_ERROR("Failed to Parse sdp_parse_time");
            break;
        case 'z':
            if (session.zones.empty() && !Read(line, session.zones)) {
                LOG_ERROR("Failed to Parse sdp_parse_zone");
                session.zones.clear();
            }
            break;
        case 'k':
            if (section.key) break;
            if (SdpKey key; ReadPair(line, key.method, key.value))
                section.key = std::move(key);
            else
                LOG_ERROR("Failed to Parse sdp_parse_key");
            break;
        case 'a':
            if (!AppendAttribute(line, section, session)) LOG_ERROR("Failed to Parse sdp_parse_attribute");
            break;
        case 'm':
            if (!Append(line, session.media)) LOG_ERROR("Failed to Parse sdp_parse_media");
            break;
    }
}

}  // namespace

int CSdpParser::Parse(const string& text)
{
    Reset();
    if (text.empty()) return -1;
    size_t start = 0;
    // A last line without its end may be cut off.
    for (size_t end; (end = text.find('\n', start)) != string::npos; start = end + 1) {
        std::string_view line = std::string_view(text).substr(start, end - start);
        line = line.substr(std::min(line.find_first_not_of(" \t"), line.size()));
        if (line.ends_with('\r')) line.remove_suffix(1);
        if (line.size() < 2 || line[1] != '=') continue;
        const char type = line[0];
        ReadLine(type, Line(line.substr(2), type == 'a' || type == 'm' ? kLongText : kShortText), m_session);
    }
    return 0;
}

int CSdpParser::GetMediaControlIndex(int position) const
{
    if (position < 0 || position >= GetMediaCount()) return -1;
    const int index = m_session.media[position].controlIndex;
    return index > 0 ? index : -1;
}

const char* CSdpParser::GetMediaControl(int position) const
{
    if (GetMediaControlIndex(position) < 0) return nullptr;
    return m_session.media[position].control.c_str();
}

const SdpMedia* CSdpParser::Find(int controlIndex) const
{
    for (const SdpMedia& media : m_session.media) {
        if (media.controlIndex == controlIndex) return &media;
    }
    return nullptr;
}

SdpKind CSdpParser::GetMediaKind(int controlIndex) const
{
    const SdpMedia* const media = Find(controlIndex);
    if (!media) return SDP_OTHER;
    return media->name == "video" ? SDP_VIDEO : media->name == "audio" ? SDP_AUDIO : SDP_OTHER;
}

int CSdpParser::GetMediaPort(int controlIndex) const
{
    const SdpMedia* const media = Find(controlIndex);
    return media ? int(media->port) : -1;
}

const char* CSdpParser::GetMediaProto(int controlIndex) const
{
    const SdpMedia* const media = Find(controlIndex);
    return media ? media->protocol.c_str() : nullptr;
}

int CSdpParser::GetPacketization() const
{
    for (const SdpAttribute& attribute : m_session.attributes) {
        if (attribute.name.starts_with("packetization-supported") && attribute.value)
            return attribute.value->starts_with("KT") ? 1 : 5;
    }
    return 0;
}

}  // namespace QX_QORLIX
