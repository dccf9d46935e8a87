/*
 * Opens the two OpenSSL libraries at run time, looks up the address of every registered function
 * in them and offers a few helpers on top. Load fills the addresses and then initialises the
 * library; Close clears them, after which the wrappers fail until the next load. Load and Unload
 * hold the symbols' lock exclusively while a wrapper holds it shared, so code that has the
 * exclusive lock must not go through a wrapper.
 */
#include "Utils/OpensslLoader.h"

#include <mutex>

#include "Utils/Log.h"
#include "Utils/Thread.h"

namespace Qorlix::Utils {

using KTTools::CloseLibrary;
using KTTools::GetLibrarySymbol;
using KTTools::OpenLibrary;

// Never destroyed: threads may still be inside a call while the process ends.
OpensslMgr* OpensslMgr::Instance()
{
    static OpensslMgr* const instance = new OpensslMgr;
    return instance;
}

bool OpensslMgr::Load(const char* cryptoPath, const char* sslPath)
{
    std::unique_lock lock(m_symbols.lock);
    LOG_INFO("LibeayPath=%s and SsleayPath=%s \n", cryptoPath ? cryptoPath : "", sslPath ? sslPath : "");
    if (!cryptoPath || !sslPath)
        return LOG_FAIL(false, "pLibeayPath=%p or pSsleayPath=%p is null \n", cryptoPath, sslPath);
    // Objects made by the loaded libraries are in use and would not survive a change.
    if (m_bInitialised) return true;

    Close();
    m_hcryptoModule = OpenLibrary(cryptoPath);
    if (!m_hcryptoModule) LOG_ERROR("load crypto err\n");
    m_hsslModule = OpenLibrary(sslPath);
    if (!m_hsslModule) LOG_ERROR("load ssl err\n");
    if (!m_hcryptoModule || !m_hsslModule) {
        LOG_ERROR("LoadLibrary err ,m_hcryptoModule = %p,m_hsslModule = %p,\n", m_hcryptoModule, m_hsslModule);
        Close();
        return false;
    }

    // The crypto library is searched first, then ssl, so a symbol need not say where it lives.
    const auto find = [this](const char* name) {
        void* const address = GetLibrarySymbol(m_hcryptoModule, name);
        return address ? address : GetLibrarySymbol(m_hsslModule, name);
    };
    for (OpensslSymbol* symbol : m_symbols.list) {
        symbol->m_address = find(symbol->m_name);
        // For example, 1.1 does not export SSLv23_client_method, so TLS_client_method is looked up
        // instead.
        if (!symbol->m_address && symbol->m_laterName) symbol->m_address = find(symbol->m_laterName);
    }

    // Without its handler at exit: OpenSSL would tear itself down under threads that still use it.
    constexpr uint64_t kNoAtExit = 0x00080000;
    // Fetched by hand: a wrapper would lock the mutex that this thread already holds.
    const auto init =
        reinterpret_cast<int (*)(uint64_t, const void*)>(GetLibrarySymbol(m_hsslModule, "OPENSSL_init_ssl"));
    m_bInitialised = init && init(kNoAtExit, nullptr) == 1;
    return m_bInitialised;
}

bool OpensslMgr::LoadSystemLibraries()
{
    return Load("libcrypto.so.3", "libssl.so.3") || Load("libcrypto.so.1.1", "libssl.so.1.1");
}

// The application may use the same libraries, so they are let go without their clean-up.
bool OpensslMgr::Unload()
{
    std::unique_lock lock(m_symbols.lock);
    Close();
    return true;
}

void OpensslMgr::Close()
{
    // Without this a later call would jump into a library that is no longer loaded.
    for (OpensslSymbol* symbol : m_symbols.list) symbol->m_address = nullptr;
    // ssl is closed first because it depends on crypto.
    for (void** module : {&m_hsslModule, &m_hcryptoModule}) {
        if (*module) CloseLibrary(*module);
        *module = nullptr;
    }
    m_bInitialised = false;
}

std::string OpensslMgr::Digest(const EVP_MD* type, std::string_view data)
{
    const int size = EVP_MD_size(type);
    // A null type or a missing function gives -1 here.
    if (size < 1) return {};
    std::string digest(size, '\0');
    const int ret =
        EVP_Digest(data.data(), data.size(), reinterpret_cast<unsigned char*>(digest.data()), nullptr, type, nullptr);
    return ret == 1 ? digest : std::string();
}

int OpensslMgr::GetErrorAndClear(SSL* ssl, int ret, std::string* text)
{
    // Asked before the queue is emptied, because SSL_get_error looks at that queue itself.
    const int error = SSL_get_error(ssl, ret);
    // 0 ends the loop: the queue is empty or OpenSSL is not loaded.
    while (const unsigned long code = ERR_get_error()) {
        char line[512];
        if (!text || !ERR_error_string_n(code, line, sizeof line)) continue;
        if (!text->empty()) *text += "; ";
        *text += line;
    }
    return error;
}

std::vector<std::string> OpensslMgr::GetMissing()
{
    std::shared_lock lock(m_symbols.lock);
    std::vector<std::string> names;
    for (const OpensslSymbol* symbol : m_symbols.list)
        if (!symbol->m_address) names.push_back(symbol->m_name);
    return names;
}

}  // namespace Qorlix::Utils
