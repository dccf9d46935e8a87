// The media side of the stand-in device: live video over RTSP, and the RTP packets of a talk.
// All functions may be called from any thread.
#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

// An RTSP server that sends media in blocks on the control connection ("$", channel, 32-bit length).
class StandInRtsp
{
public:
    struct Request
    {
        std::string method, url, text;
        std::string Header(const std::string& name) const;  // letter case does not matter; "" when missing
    };
    // Gets the answer that would be sent and returns the one to send; "" sends none.
    using Change = std::function<std::string(const Request& request, const std::string& answer)>;

    explicit StandInRtsp(int port = 0);
    ~StandInRtsp();

    int Port() const;
    std::string Url(const std::string& path = "/cam/realmonitor?channel=1&subtype=0") const;

    void SetAccount(const std::string& user, const std::string& password);  // admin, secret; no user: free for all
    void ChallengeOptions(bool challenge);                                  // false at first: only what follows it
    void SetDescription(const std::string& sdp);                            // one video and one audio medium at first
    void On(const std::string& method, Change change);
    void Break(const std::string& method, int count = 1);  // the next such requests end their connection

    // Media for all who play.
    void Push(const std::string& payload, int channel = 0);
    void Stream(const std::string& payload, int channel = 0);  // again and again, as fast as it is taken; "" ends it
    uint64_t Streamed() const;                                 // blocks
    void PushBytes(const std::string& bytes);                  // as they are, to every connection

    std::vector<Request> Requests(const std::string& method = {}) const;
    bool WaitForRequest(const std::string& method, int count = 1, int milliseconds = 60000) const;
    bool WaitForPlayers(int count, int milliseconds = 60000) const;
    void ResetLinks();
    void Reachable(bool reachable);

private:
    struct State;
    std::unique_ptr<State> m_state;
};

// One RTP endpoint over UDP.
class StandInRtp
{
public:
    struct Packet
    {
        int payloadType = 0;
        bool marker = false;
        uint16_t sequence = 0;
        uint32_t timestamp = 0, ssrc = 0;
        std::string payload;
    };

    explicit StandInRtp(int port = 0, const char* host = "127.0.0.1");
    ~StandInRtp();

    int Port() const;
    // The sequence number and the SSRC are the endpoint's own.
    void Send(int toPort, int payloadType, const std::string& payload, uint32_t timestamp, bool marker = true);
    void SendBytes(int toPort, const std::string& datagram);

    std::vector<Packet> Received() const;
    bool WaitForPackets(size_t count, int milliseconds = 60000) const;

private:
    struct State;
    std::unique_ptr<State> m_state;
};
