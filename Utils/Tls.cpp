#include "Utils/Tls.h"

#include <poll.h>

#include <cerrno>
#include <chrono>

#include "Utils/Log.h"

namespace Qorlix::Utils {
namespace {

enum SslError
{
    WantRead = 2,
    WantWrite = 3,
    PeerClosed = 6
};

OpensslMgr& Lib()
{
    return *OpensslMgr::Instance();
}

bool Prepare(SSL_CTX* ctx, const TlsTrust& trust)
{
    // What a full socket refuses is sent again from another buffer, and may go out in parts.
    constexpr int kSetMode = 33;
    constexpr long kPartialWrite = 1, kMovingBuffer = 2;
    Lib().SSL_CTX_ctrl(ctx, kSetMode, kPartialWrite | kMovingBuffer, nullptr);

    constexpr int kVerifyNone = 0, kVerifyPeer = 1;
    if (!Lib().SSL_CTX_set_verify(ctx, trust.bCheckPeer ? kVerifyPeer : kVerifyNone, nullptr)) return false;
    if (!trust.bCheckPeer) return true;
    const int ret = trust.strCaFile.empty()
                        ? Lib().SSL_CTX_set_default_verify_paths(ctx)
                        : Lib().SSL_CTX_load_verify_locations(ctx, trust.strCaFile.c_str(), nullptr);
    return ret == 1 || LOG_FAIL(false, "no certificates to check the peer with: %s", trust.strCaFile.c_str());
}

bool ExpectPeer(SSL* ssl, const std::string& peer)
{
    X509_VERIFY_PARAM* const param = Lib().SSL_get0_param(ssl);
    return !peer.empty() && (Lib().X509_VERIFY_PARAM_set1_ip_asc(param, peer.c_str()) == 1 ||
                             Lib().X509_VERIFY_PARAM_set1_host(param, peer.c_str(), peer.size()) == 1);
}

void LogSetupFailure(const char* format, SSL* ssl)
{
    std::string text;
    const int error = Lib().GetErrorAndClear(ssl, -1, &text);
    LOG_ERROR(format, error, text.c_str(), Lib().SSL_state_string_long(ssl));
}

// What went wrong in the last call on the connection. WantRead and WantWrite are no failures: try again later.
int Failure(const char* call, SSL* ssl, int ret)
{
    const int systemError = errno;
    std::string text;
    const int error = Lib().GetErrorAndClear(ssl, ret, &text);
    if (error != WantRead && error != WantWrite && error != PeerClosed)
        LOG_ERROR("%s failed, errno:%d, SSL Error no:%d, Error string:%s, SSL state:%s, ", call, systemError, error,
                  text.c_str(), Lib().SSL_state_string_long(ssl));
    return error;
}

}  // namespace

OpensslData::Session OpensslData::GetSession(const TlsTrust& trust) const
{
    std::lock_guard lock(m_lock);
    // A resumed session is not checked again, so it must have been made under the same conditions.
    return Session(m_ssl && m_trust == trust ? Lib().SSL_get1_session(m_ssl.get()) : nullptr);
}

bool OpensslData::Connect(int fd, const TlsTrust& trust, OpensslData* earlier, int timeoutMs)
{
    using Clock = std::chrono::steady_clock;
    const auto end = Clock::now() + std::chrono::milliseconds(timeoutMs);
    const Session session = earlier ? earlier->GetSession(trust) : nullptr;

    Context ctx(Lib().SSL_CTX_new(Lib().SSLv23_client_method()));
    if (!ctx) return LOG_FAIL(false, "SSL_CTX_new return NULL");
    if (!Prepare(ctx.get(), trust)) return false;
    Connection ssl(Lib().SSL_new(ctx.get()));
    if (!ssl) return LOG_FAIL(false, "SSL_new return NULL");
    if (trust.bCheckPeer && !ExpectPeer(ssl.get(), trust.strPeer))
        return LOG_FAIL(false, "no name or address to check the peer's certificate against");

    Lib().ERR_clear_error();
    if (Lib().SSL_set_fd(ssl.get(), fd) != 1) {
        LogSetupFailure("SSL_set_fd failed, Error no:%d, Error string:%s, SSL state:%s, ", ssl.get());
        return false;
    }
    // When it is refused, there is a full handshake.
    if (session && Lib().SSL_set_session(ssl.get(), session.get()) != 1)
        LogSetupFailure("SSL_set_session failed, Error no:%d, Error string:%s, SSL state:%s, ", ssl.get());

    for (;;) {
        Lib().ERR_clear_error();
        const int ret = Lib().SSL_connect(ssl.get());
        if (ret == 1) break;
        const int error = Failure("SSL_connect", ssl.get(), ret);
        pollfd wait{fd, short(error == WantRead ? POLLIN : error == WantWrite ? POLLOUT : 0), 0};
        if (!wait.events) return false;
        const auto left = std::chrono::ceil<std::chrono::milliseconds>(end - Clock::now()).count();
        if (left <= 0) return LOG_FAIL(false, "SSL_connect failed, no answer within %d ms", timeoutMs);
        poll(&wait, 1, int(left));
    }

    std::lock_guard lock(m_lock);
    m_trust = trust;
    m_ssl = std::move(ssl);
    m_ctx = std::move(ctx);
    m_bFailed = false;
    return true;
}

bool OpensslData::IsConnected() const
{
    std::lock_guard lock(m_lock);
    return m_ssl && !m_bFailed;
}

int OpensslData::Write(const void* data, int size)
{
    std::lock_guard lock(m_lock);
    if (!m_ssl || m_bFailed) return -1;
    if (size < 1) return 0;
    Lib().ERR_clear_error();
    const int ret = Lib().SSL_write(m_ssl.get(), data, size);
    if (ret > 0) return ret;
    const int error = Failure("SSL_write", m_ssl.get(), ret);
    m_bFailed = error != WantRead && error != WantWrite;
    return m_bFailed ? -1 : 0;
}

int OpensslData::Read(void* data, int size, bool* closed)
{
    std::lock_guard lock(m_lock);
    int count = 0;
    while (m_ssl && !m_bFailed && count < size) {
        Lib().ERR_clear_error();
        const int ret = Lib().SSL_read(m_ssl.get(), static_cast<char*>(data) + count, size - count);
        if (ret > 0) {
            count += ret;
            continue;
        }
        const int error = Failure("SSL_read", m_ssl.get(), ret);
        if (error == WantRead || error == WantWrite) break;
        if (ret < 0) LOG_INFO("SSL_read failed. Error code:%d", error);
        m_bFailed = true;
    }
    *closed = !m_ssl || m_bFailed;
    return count;
}

bool OpensslData::HasMore() const
{
    std::lock_guard lock(m_lock);
    return m_ssl && !m_bFailed && Lib().SSL_pending(m_ssl.get()) > 0;
}

void OpensslData::Clear()
{
    std::lock_guard lock(m_lock);
    if (!m_ssl) return;
    LOG_INFO("Clear Openssl Data");
    if (!m_bFailed) Lib().SSL_shutdown(m_ssl.get());
    m_ssl.reset();
    m_ctx.reset();
}

}  // namespace Qorlix::Utils
