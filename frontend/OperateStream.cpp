#include "frontend/OperateStream.h"

#include <cerrno>
#include <cstring>

#include "Utils/Log.h"

namespace QX_QORLIX {

static constexpr int kWritesBetweenFlushes = 20;

COperateStream::COperateStream(NET_TOOL::TPEngine* engine, QX_HANDLE session, QX_RealDataCallback callback,
                               uint64_t user, CVideoRender* port)
    : m_session(session), m_callback(callback), m_user(user), m_port(port), m_client(engine, *this)
{
}

int COperateStream::Start(const std::string& url, const std::string& user, const std::string& password)
{
    m_client.SetUserPass(user, password);
    return m_client.Start(url, weak_from_this());
}

void COperateStream::StopDelivery()
{
    m_gate.Close();
    StopSaving();
}

void COperateStream::Close()
{
    m_client.Stop();
}

unsigned COperateStream::TakeFlux()
{
    const uint64_t received = m_received.exchange(0);
    return m_counting.exchange(true) ? unsigned(received) : 0;
}

void COperateStream::OnRtspData(const char* block, int length)
{
    const char* const data = block + kRtspBlockHeader;
    length -= kRtspBlockHeader;
    m_received += length;
    if (m_port) m_port->InputData(data, length);
    if (m_callback) m_gate.Call([&] { m_callback(handle, data, length, 0, m_user); });
    Save(data, length);
}

int COperateStream::StartSaving(const char* fileName)
{
    const std::lock_guard lock(m_fileMutex);
    if (m_file) return QX_ERROR_ALREADY_SAVING;
    m_file = fopen(fileName, "wbe");
    if (!m_file) return LOG_FAIL(QX_ERROR_FILE_OPEN, "The file %s cannot be written: %s", fileName, strerror(errno));
    m_writes = 0;
    m_writeFailed = false;
    return QX_OK;
}

int COperateStream::StopSaving()
{
    const std::lock_guard lock(m_fileMutex);
    if (!m_file) return QX_ERROR_NOT_SAVING;
    if (fclose(std::exchange(m_file, nullptr)) != 0) OnWriteFailed();
    return m_writeFailed ? QX_ERROR_FILE_WRITE : QX_OK;
}

void COperateStream::Save(const char* data, int length)
{
    const std::lock_guard lock(m_fileMutex);
    // What follows a gap could not be told from a good recording.
    if (!m_file || m_writeFailed) return;
    const bool written = fwrite(data, 1, length, m_file) == size_t(length);
    if (written && (++m_writes % kWritesBetweenFlushes != 0 || fflush(m_file) == 0)) return;
    OnWriteFailed();
}

void COperateStream::OnWriteFailed()
{
    if (!m_writeFailed) LOG_ERROR("The live view is not saved any further: %s", strerror(errno));
    m_writeFailed = true;
}

}  // namespace QX_QORLIX
