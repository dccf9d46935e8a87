// One live view: its RTSP session, and where the media goes.
#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <mutex>

#include "api/Qorlix.h"
#include "frontend/Include/Gate.h"
#include "frontend/Include/HandleList.h"
#include "frontend/Include/VideoRender.h"
#include "frontend/Rtsp/RtspClient.h"
#include "frontend/StreamFile.h"

namespace QX_QORLIX {

class COperateStream final : public Handled, public std::enable_shared_from_this<COperateStream>, private CRtspData
{
public:
    // The callback may be null.
    COperateStream(NET_TOOL::TPEngine* engine, QX_HANDLE session, QX_RealDataCallback callback, uint64_t user,
                   CVideoRender* port);

    // 1, or -1. Media may arrive before it returns.
    int Start(const std::string& url, const std::string& user, const std::string& password, bool waits);
    void SetAccount(const std::string& user, const std::string& password) { m_client.SetUserPass(user, password); }
    int ConnectStep() { return m_client.ConnectStep(); }  // after a Start that does not wait
    // No more data to the application and the file. QX_ERROR_FILE_WRITE: the recording that ends here is incomplete.
    int StopDelivery();
    void Close();  // after StopDelivery; never inside a callback, because it waits for the one in progress

    void KeepAlive() { m_client.KeepAlive(); }
    void SetConnectTime(int milliseconds) { m_client.SetConnectTime(milliseconds); }
    unsigned TakeFlux();  // the bytes since the last call, which also starts the count

    int StartSaving(const char* fileName);
    int StopSaving();

    CVideoRender* GetPort() const { return m_port; }
    QX_HANDLE GetSession() const { return m_session; }

    std::atomic<bool> sounding{false};

private:
    void OnRtspData(const char* block, int length) override;
    std::unique_ptr<StreamFile> TakeFile();

    const QX_HANDLE m_session;
    const QX_RealDataCallback m_callback;
    const uint64_t m_user;
    CVideoRender* const m_port;
    Gate m_gate{handle, m_session};

    std::atomic<bool> m_counting{false};
    std::atomic<uint64_t> m_received{0};

    CRtspClient m_client;

    std::mutex m_savingMutex;  // held while a recording begins or ends, also while waiting for the disk
    std::mutex m_fileMutex;    // held only briefly: the thread that receives the media needs it
    std::unique_ptr<StreamFile> m_file;
    bool m_endedShort = false;  // the recording that StopDelivery has closed is incomplete
};

}  // namespace QX_QORLIX
