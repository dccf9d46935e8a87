// The TLS side of one connection: handshake, reading, writing.
#pragma once

#include <memory>
#include <mutex>
#include <string>

#include "Utils/OpensslLoader.h"
#include "Utils/Refer.h"

namespace Qorlix::Utils {

// Whom a connection talks to, and what proves it.
struct TlsTrust
{
    std::string strPeer;     // name or address that the peer's certificate must carry
    std::string strCaFile;   // accepted certificates (PEM), a device's own among them; empty: those of the system
    bool bCheckPeer = true;  // false: any certificate will do

    bool operator==(const TlsTrust&) const = default;
};

// Reading and writing may happen on different threads.
class OpensslData : public KTTools::IReferable
{
public:
    static constexpr int kHandshakeTimeoutMs = 3000;

    ~OpensslData() override { Clear(); }

    // The handshake on a connected socket that no engine watches meanwhile. The time limit applies only to a
    // non-blocking socket. With an earlier connection to the same peer its session is resumed.
    bool Connect(int fd, const TlsTrust& trust, OpensslData* earlier = nullptr, int timeoutMs = kHandshakeTimeoutMs);
    bool IsConnected() const;
    SSL* GetSSL() const { return m_ssl.get(); }  // to be read only, while nobody calls Connect or Clear

    // Bytes taken, 0 when the socket is full, -1 when the connection has failed. What was not taken must be
    // the beginning of the next call, in any buffer.
    int Write(const void* data, int size);
    // Bytes read; closed: the connection has ended after them.
    // After a full buffer read on while HasMore: the socket itself may stay silent.
    int Read(void* data, int size, bool* closed);
    bool HasMore() const;

    void Clear();  // tells the peer that the connection ends; call it before the socket is closed

private:
    using Context = std::unique_ptr<SSL_CTX, OpensslFree<&OpensslMgr::SSL_CTX_free>>;
    using Connection = std::unique_ptr<SSL, OpensslFree<&OpensslMgr::SSL_free>>;
    using Session = std::unique_ptr<SSL_SESSION, OpensslFree<&OpensslMgr::SSL_SESSION_free>>;

    Session GetSession(const TlsTrust& trust) const;

    mutable std::mutex m_lock;  // OpenSSL allows one call at a time on a connection
    TlsTrust m_trust;
    Context m_ctx;
    Connection m_ssl;
    bool m_bFailed = false;
};

}  // namespace Qorlix::Utils
