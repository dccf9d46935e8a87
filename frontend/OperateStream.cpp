#include "frontend/OperateStream.h"

namespace QX_QORLIX {

COperateStream::COperateStream(NET_TOOL::TPEngine* engine, QX_HANDLE session, QX_RealDataCallback callback,
                               uint64_t user, CVideoRender* port)
    : m_session(session), m_callback(callback), m_user(user), m_port(port), m_client(engine, *this)
{
}

int COperateStream::Start(const std::string& url, const std::string& user, const std::string& password, bool waits)
{
    m_client.SetUserPass(user, password);
    if (m_client.Start(url, weak_from_this(), waits) > 0) return 1;
    LOG_ERROR("CRtspClientSession Start failed %s \n", WithoutAccount(url).c_str());
    return LOG_FAIL(-1, "CRtspClientSession::Start() error");
}

int COperateStream::StopDelivery()
{
    m_gate.Close();
    const std::lock_guard lock(m_savingMutex);
    if (const auto file = TakeFile()) m_endedShort = !file->Close();
    return m_endedShort ? QX_ERROR_FILE_WRITE : QX_OK;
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
    const std::lock_guard lock(m_fileMutex);
    if (m_file) m_file->Write(data, length);
}

int COperateStream::StartSaving(const char* fileName)
{
    const std::lock_guard lock(m_savingMutex);
    if (m_gate.IsClosed()) return QX_ERROR_HANDLE;
    if (m_file) return QX_ERROR_ALREADY_SAVING;
    auto file = StreamFile::Create(fileName, [this](bool on) { m_client.Receive(on); });
    if (!file) return QX_ERROR_FILE_OPEN;
    const std::lock_guard fileLock(m_fileMutex);
    m_file = std::move(file);
    return QX_OK;
}

std::unique_ptr<StreamFile> COperateStream::TakeFile()
{
    const std::lock_guard lock(m_fileMutex);
    return std::move(m_file);
}

int COperateStream::StopSaving()
{
    std::unique_lock lock(m_savingMutex);
    const auto file = TakeFile();
    lock.unlock();  // the next recording may begin while the disk takes the rest
    if (!file) return QX_ERROR_NOT_SAVING;
    return file->Close() ? QX_OK : QX_ERROR_FILE_WRITE;
}

}  // namespace QX_QORLIX
