// Plays one live stream of a device over RTSP.
#pragma once

#include <atomic>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "frontend/Net/RtspTcpClient.h"
#include "frontend/Rtsp/RtspReqParser.h"
#include "frontend/Rtsp/RtspStateMachine.h"

namespace QX_QORLIX {

std::string WithoutAccount(const std::string& url);  // for the log: "***" stands for whatever may hold a password

// Where the media goes: whole blocks, each with its header of kRtspBlockHeader bytes, on a network worker.
class CRtspData
{
public:
    virtual void OnRtspData(const char* block, int length) = 0;

protected:
    ~CRtspData() = default;
};

class CRtspClient : private IRtspLink
{
public:
    CRtspClient(NET_TOOL::TPEngine* engine, CRtspData& sink) : m_sink(sink), m_connection(engine, *this) {}

    // Also while it plays. A session that was given up because of its password begins anew.
    void SetUserPass(const std::string& user, const std::string& password);

    // 1: connected and the first request is sent; the network workers do the rest. -1: failed.
    // `owner` keeps the sink and this client alive: it is held while media is delivered.
    // Without `waits`, ConnectStep makes the connection: 1, 0 for not yet, or -1.
    int Start(const std::string& url, std::weak_ptr<void> owner, bool waits = true);
    int ConnectStep() { return m_connection.ConnectStep(); }
    void SetConnectTime(int milliseconds) { m_connection.SetConnectTime(milliseconds); }  // before Start; at least 1500
    void Stop();       // waits for the sink, unless it runs on this thread
    void KeepAlive();  // once a second; restores a lost session, once media has been played
    void Receive(bool on) { m_connection.EnableReceive(on); }  // off: the device has to wait

private:
    void OnUnit(char* unit, int length) override;
    void OnConnectionLost() override;
    void OnConnectionBack() override;

    // `next` receives the request to send next, "" for none.
    bool TakeAnswer(std::string_view answer, std::string& next);
    bool HandleAnswer(std::string_view answer, const RtspResponseInfo& info, std::string& next);
    bool RetryWithAuth(const RtspResponseInfo& info, std::string& next);
    void Authorize();
    bool InitFromSdp();
    std::string NextSetup();
    std::string PlayRequest() { return m_parser.GetPlayRequest(false, 0, 0, 1); }

    CRtspData& m_sink;
    std::string m_user;
    std::string m_password;

    std::mutex m_mutex;  // the session's state, not the connection
    CRtspReqParser m_parser;
    CRtspStateMachine m_machine;
    std::vector<SetupInfo> m_setups;  // one for each medium
    size_t m_nextSetup = 0;
    int m_unauth_retry_cnt = 0;
    bool m_knownToDevice = false;  // it has accepted a heartbeat of this session
    bool m_refused = false;        // with its password, and given up

    std::atomic<bool> m_playing{false};
    std::atomic<bool> m_comesBack{false};   // when it is lost
    std::atomic<bool> m_beginsAnew{false};  // with another password
    std::atomic<int> m_refusals{0};         // since it last played
    std::atomic<int> m_pause{0};            // seconds until the next attempt
    CRtspTcpClient m_connection;
};

}  // namespace QX_QORLIX
