#include "tests/device/StandInMedia.h"

#include <arpa/inet.h>
#include <strings.h>
#include <sys/epoll.h>
#include <sys/socket.h>

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <condition_variable>
#include <map>
#include <mutex>
#include <system_error>
#include <unordered_map>

#include "Utils/Base64.h"
#include "tests/device/Loop.h"

using std::string;

namespace {

constexpr char kSession[] = "1185697017";
constexpr char kDescription[] =
    "v=0\r\no=- 2251938191 2251938191 IN IP4 0.0.0.0\r\ns=Live\r\nc=IN IP4 0.0.0.0\r\nt=0 0\r\na=control:*\r\n"
    "a=packetization-supported:KT\r\n"
    "m=video 0 RTP/AVP 96\r\na=control:trackID=0\r\na=rtpmap:96 H264/90000\r\na=recvonly\r\n"
    "m=audio 0 RTP/AVP 8\r\na=control:trackID=1\r\na=rtpmap:8 PCMA/8000\r\na=recvonly\r\n";

string Base64(const string& text)
{
    string encoded(Qorlix::Utils::Base64EncodedSize(int(text.size())), 0);
    encoded.resize(Qorlix::Utils::Base64Encode(encoded.data(), text.data(), int(text.size())) - 1);
    return encoded;
}

void PutBigEndian(string& out, uint32_t value, int bytes)
{
    while (bytes-- > 0) out += char(value >> 8 * bytes);
}

uint32_t GetBigEndian(const string& in, size_t at, int bytes)
{
    uint32_t value = 0;
    while (bytes-- > 0) value = value << 8 | uint8_t(in[at++]);
    return value;
}

std::shared_ptr<const string> Block(const string& payload, int channel)
{
    string block = {'$', char(channel)};
    PutBigEndian(block, uint32_t(payload.size()), 4);
    return std::make_shared<string>(block + payload);
}

}  // namespace

string StandInRtsp::Request::Header(const string& name) const
{
    for (size_t line = text.find("\r\n"); line != string::npos; line = text.find("\r\n", line + 2)) {
        const size_t start = line + 2;
        if (strncasecmp(text.c_str() + start, (name + ":").c_str(), name.size() + 1) != 0) continue;
        const size_t value = text.find_first_not_of(' ', start + name.size() + 1);
        return text.substr(value, text.find("\r\n", start) - value);
    }
    return {};
}

struct StandInRtsp::State
{
    class Connection;

    string Answer(const Request& request) const;

    mutable std::mutex mutex;
    mutable std::condition_variable changed;
    string user = "admin", password = "secret", description = kDescription;
    bool challengeOptions = false;
    std::map<string, Change> changes;
    std::map<string, int> breaks;
    std::vector<Request> requests;
    int players = 0;
    std::atomic<uint64_t> streamed{0};

    // The server's thread only.
    std::unordered_map<uint64_t, Connection*> connections;
    std::shared_ptr<const string> stream;

    int port = 0;
    StandIn::Loop loop;
};

class StandInRtsp::State::Connection : public StandIn::Link
{
public:
    Connection(int fd, State& server) : Link(fd), m_server(server) {}

    void SetPlaying(bool playing)
    {
        if (playing == m_playing) return;
        m_playing = playing;
        {
            std::lock_guard lock(m_server.mutex);
            m_server.players += playing ? 1 : -1;
            m_server.changed.notify_all();
        }
    }
    bool IsPlaying() const { return m_playing; }

    // A few blocks at a time: other connections want to be served, too.
    void Pump()
    {
        for (int i = 0; i < 64 && m_playing && m_server.stream && Unsent() == 0 && !m_closed; ++i) {
            Send(*m_server.stream);
            ++m_server.streamed;
        }
        if (!m_playing || !m_server.stream || Unsent() > 0 || m_closed || m_pumping) return;
        m_pumping = true;
        m_loop->Post([&loop = *m_loop, id = Id()] {
            const auto self = std::static_pointer_cast<Connection>(loop.Find(id));
            if (!self) return;
            self->m_pumping = false;
            self->Pump();
        });
    }

private:
    void Added() override { m_server.connections[Id()] = this; }
    void Closed() override
    {
        SetPlaying(false);
        m_server.connections.erase(Id());
    }
    void Sent() override { Pump(); }

    size_t Received(std::string_view bytes) override
    {
        size_t done = 0;
        while (!m_closed) {
            const size_t end = bytes.find("\r\n\r\n", done);
            if (end == std::string_view::npos) break;
            Request request;
            request.text = bytes.substr(done, end + 4 - done);
            const size_t space = request.text.find(' ');
            request.method = request.text.substr(0, space);
            request.url = request.text.substr(space + 1, request.text.find(' ', space + 1) - space - 1);
            done = end + 4;
            Serve(request);
        }
        return done;
    }

    void Serve(const Request& request)
    {
        Change change;
        bool breaks = false;
        {
            std::lock_guard lock(m_server.mutex);
            m_server.requests.push_back(request);
            m_server.changed.notify_all();
            if (const auto found = m_server.changes.find(request.method); found != m_server.changes.end())
                change = found->second;
            if (const auto found = m_server.breaks.find(request.method);
                found != m_server.breaks.end() && found->second > 0) {
                --found->second;
                breaks = true;
            }
        }
        if (breaks) return Close();
        string answer = m_server.Answer(request);
        if (change) answer = change(request, answer);
        if (request.method == "TEARDOWN") SetPlaying(false);
        if (!answer.empty()) Send(answer);
        if (request.method == "PLAY" && answer.find(" 200 ") != string::npos) {
            SetPlaying(true);
            Pump();
        }
    }

    State& m_server;
    bool m_playing = false, m_pumping = false;
};

string StandInRtsp::State::Answer(const Request& request) const
{
    const string& method = request.method;
    const auto reply = [&](const char* status, const string& headers = {}, const string& body = {}) {
        return string("RTSP/1.0 ") + status + "\r\nCSeq: " + request.Header("CSeq") + "\r\n" + headers + "\r\n" + body;
    };
    std::lock_guard lock(mutex);
    const bool isOptions = method == "OPTIONS";
    if (!user.empty() && (!isOptions || challengeOptions) &&
        request.Header("Authorization") != "Basic " + Base64(user + ":" + password))
        return reply("401 Unauthorized", "WWW-Authenticate: Basic realm=\"device\"\r\n");
    if (isOptions)
        return reply("200 OK", "Public: OPTIONS, DESCRIBE, SETUP, PLAY, TEARDOWN, GET_PARAMETER, SET_PARAMETER\r\n");
    if (method == "DESCRIBE")
        return reply("200 OK",
                     "Content-Base: " + request.url + "/\r\nContent-Type: application/sdp\r\nContent-Length: " +
                         std::to_string(description.size()) + "\r\n",
                     description);
    const string session = string("Session: ") + kSession;
    if (method == "SETUP") {
        string transport = request.Header("Transport");
        if (transport.find("AVP/TCP") == string::npos) transport += ";server_port=20000-20001";
        return reply("200 OK", session + ";timeout=60\r\nTransport: " + transport + ";ssrc=4F2A10C8\r\n");
    }
    if (request.Header("Session") != kSession) return reply("454 Session Not Found");
    if (method == "PLAY")
        return reply("200 OK", session + "\r\nRange: npt=0.000000-\r\nRTP-Info: url=trackID=0;seq=1;rtptime=0\r\n");
    return reply("200 OK", session + "\r\n");
}

StandInRtsp::StandInRtsp(int port) : m_state(std::make_unique<State>())
{
    State& state = *m_state;
    const int listening =
        state.loop.Listen(port, [&state](int fd) { return std::make_shared<State::Connection>(fd, state); });
    state.port = listening;
}

StandInRtsp::~StandInRtsp() = default;

int StandInRtsp::Port() const
{
    return m_state->port;
}

string StandInRtsp::Url(const string& path) const
{
    return "rtsp://127.0.0.1:" + std::to_string(Port()) + path;
}

void StandInRtsp::SetAccount(const string& user, const string& password)
{
    std::lock_guard lock(m_state->mutex);
    m_state->user = user;
    m_state->password = password;
}

void StandInRtsp::ChallengeOptions(bool challenge)
{
    std::lock_guard lock(m_state->mutex);
    m_state->challengeOptions = challenge;
}

void StandInRtsp::SetDescription(const string& sdp)
{
    std::lock_guard lock(m_state->mutex);
    m_state->description = sdp;
}

void StandInRtsp::On(const string& method, Change change)
{
    std::lock_guard lock(m_state->mutex);
    m_state->changes[method] = std::move(change);
}

void StandInRtsp::Break(const string& method, int count)
{
    std::lock_guard lock(m_state->mutex);
    m_state->breaks[method] = count;
}

void StandInRtsp::Push(const string& payload, int channel)
{
    m_state->loop.Post([&state = *m_state, block = Block(payload, channel)] {
        const auto connections = state.connections;
        for (const auto& [id, connection] : connections)
            if (connection->IsPlaying()) connection->Send(*block);
    });
}

void StandInRtsp::Stream(const string& payload, int channel)
{
    m_state->loop.Post([&state = *m_state, block = payload.empty() ? nullptr : Block(payload, channel)] {
        state.stream = block;
        const auto connections = state.connections;
        for (const auto& [id, connection] : connections) connection->Pump();
    });
}

uint64_t StandInRtsp::Streamed() const
{
    return m_state->streamed;
}

void StandInRtsp::PushBytes(const string& bytes)
{
    m_state->loop.Post([&state = *m_state, bytes] {
        const auto connections = state.connections;
        for (const auto& [id, connection] : connections) connection->Send(bytes);
    });
}

std::vector<StandInRtsp::Request> StandInRtsp::Requests(const string& method) const
{
    std::lock_guard lock(m_state->mutex);
    std::vector<Request> found;
    for (const Request& request : m_state->requests)
        if (method.empty() || request.method == method) found.push_back(request);
    return found;
}

bool StandInRtsp::WaitForRequest(const string& method, int count, int milliseconds) const
{
    std::unique_lock lock(m_state->mutex);
    return m_state->changed.wait_for(lock, std::chrono::milliseconds(milliseconds), [&] {
        return std::count_if(m_state->requests.begin(), m_state->requests.end(),
                             [&](const Request& request) { return request.method == method; }) >= count;
    });
}

bool StandInRtsp::WaitForPlayers(int count, int milliseconds) const
{
    std::unique_lock lock(m_state->mutex);
    return m_state->changed.wait_for(lock, std::chrono::milliseconds(milliseconds),
                                     [&] { return m_state->players == count; });
}

void StandInRtsp::ResetLinks()
{
    m_state->loop.Run([&state = *m_state] {
        const auto connections = state.connections;
        for (const auto& [id, connection] : connections) connection->Reset();
    });
}

void StandInRtsp::Reachable(bool reachable)
{
    if (reachable) return m_state->loop.Resume(m_state->port);
    m_state->loop.Pause(m_state->port);
    ResetLinks();
}

struct StandInRtp::State
{
    class Socket;

    mutable std::mutex mutex;
    mutable std::condition_variable changed;
    std::vector<Packet> received;
    uint16_t sequence = 0;

    int fd = -1, port = 0;
    StandIn::Loop loop;
};

class StandInRtp::State::Socket : public StandIn::Source
{
public:
    Socket(int fd, State& endpoint) : Source(fd), m_endpoint(endpoint) {}

    void Ready(uint32_t) override
    {
        string& buffer = m_loop->Buffer();
        ssize_t count;
        while ((count = recv(m_fd, buffer.data(), buffer.size(), MSG_DONTWAIT)) >= 0) {
            if (count < 12) continue;
            Packet packet;
            packet.marker = uint8_t(buffer[1]) >= 0x80;
            packet.payloadType = buffer[1] & 0x7F;
            packet.sequence = uint16_t(GetBigEndian(buffer, 2, 2));
            packet.timestamp = GetBigEndian(buffer, 4, 4);
            packet.ssrc = GetBigEndian(buffer, 8, 4);
            packet.payload.assign(buffer, 12, count - 12);
            std::lock_guard lock(m_endpoint.mutex);
            m_endpoint.received.push_back(std::move(packet));
            m_endpoint.changed.notify_all();
        }
    }

private:
    State& m_endpoint;
};

StandInRtp::StandInRtp(int port, const char* host) : m_state(std::make_unique<State>())
{
    const int fd = socket(AF_INET, SOCK_DGRAM | SOCK_CLOEXEC, 0);
    const auto socket = std::make_shared<State::Socket>(fd, *m_state);
    sockaddr_in address{};
    socklen_t length = sizeof(address);
    address.sin_family = AF_INET;
    address.sin_port = htons(uint16_t(port));
    address.sin_addr.s_addr = inet_addr(host);
    if (bind(fd, reinterpret_cast<sockaddr*>(&address), length) != 0)
        throw std::system_error(errno, std::generic_category(), "port " + std::to_string(port));
    getsockname(fd, reinterpret_cast<sockaddr*>(&address), &length);
    m_state->fd = fd;
    m_state->port = ntohs(address.sin_port);
    m_state->loop.Run([&] { m_state->loop.Add(socket, EPOLLIN); });
}

StandInRtp::~StandInRtp() = default;

int StandInRtp::Port() const
{
    return m_state->port;
}

void StandInRtp::Send(int toPort, int payloadType, const string& payload, uint32_t timestamp, bool marker)
{
    string packet = {char(0x80), char(payloadType | (marker ? 0x80 : 0))};
    {
        std::lock_guard lock(m_state->mutex);
        PutBigEndian(packet, ++m_state->sequence, 2);
    }
    PutBigEndian(packet, timestamp, 4);
    PutBigEndian(packet, 0x51D0A7E3, 4);
    SendBytes(toPort, packet + payload);
}

void StandInRtp::SendBytes(int toPort, const string& datagram)
{
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(uint16_t(toPort));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    sendto(m_state->fd, datagram.data(), datagram.size(), 0, reinterpret_cast<sockaddr*>(&address), sizeof(address));
}

std::vector<StandInRtp::Packet> StandInRtp::Received() const
{
    std::lock_guard lock(m_state->mutex);
    return m_state->received;
}

bool StandInRtp::WaitForPackets(size_t count, int milliseconds) const
{
    std::unique_lock lock(m_state->mutex);
    return m_state->changed.wait_for(lock, std::chrono::milliseconds(milliseconds),
                                     [&] { return m_state->received.size() >= count; });
}
