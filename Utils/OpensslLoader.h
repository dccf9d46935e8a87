// OpenSSL 1.1 or 3, loaded at run time: the library works without it, and every call here then fails.
#pragma once

#include <cstdint>
#include <cstdio>
#include <shared_mutex>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace Qorlix::Utils {

// Declared in this namespace and never defined, so no OpenSSL header is needed to build. They can
// only be handled through pointers.
struct BIGNUM;
struct BIO;
struct BIO_METHOD;
struct EC_GROUP;
struct EC_KEY;
struct ENGINE;
struct EVP_CIPHER;
struct EVP_CIPHER_CTX;
struct EVP_MD;
struct EVP_PKEY;
struct EVP_PKEY_CTX;
struct SSL;
struct SSL_CTX;
struct SSL_METHOD;
struct SSL_SESSION;
struct X509;
struct X509_NAME;
struct X509_STORE_CTX;
struct X509_VERIFY_PARAM;

// A pointer argument that may be null; a null in any other one makes the call fail.
template <class T>
struct OrNull
{
    // Implicit on purpose, so that callers can pass a plain pointer or nullptr.
    OrNull(T pointer) : value(pointer) {}
    T value;
};

class OpensslSymbol;

// Shared by the manager and its symbols: each symbol enters itself in the list, and the manager
// walks the list to fill, clear or check the addresses.
struct OpensslSymbols
{
    std::shared_mutex lock;  // shared by the calls; loading and unloading wait for them
    std::vector<OpensslSymbol*> list;
};

// The part of a function that does not depend on its signature, so that symbols of different types
// fit into one list.
class OpensslSymbol
{
public:
    // Keeps the pointers to the names without copying them, so they must live as long as the
    // symbol; string literals do.
    OpensslSymbol(OpensslSymbols* all, const char* name, const char* laterName = nullptr)
        : m_all(all), m_name(name), m_laterName(laterName)
    {
        all->list.push_back(this);
    }
    // A copy would not be in the list, so unloading would leave its address pointing into a closed
    // library.
    OpensslSymbol(const OpensslSymbol&) = delete;
    OpensslSymbol& operator=(const OpensslSymbol&) = delete;

protected:
    friend class OpensslMgr;
    OpensslSymbols* m_all;
    const char* m_name;
    const char* m_laterName;
    // Null until loaded and after unloading. Written under the exclusive lock, read by calls under
    // the shared one.
    void* m_address = nullptr;
};

// One function of OpenSSL, called like the original. It fails with null, false (when the original
// returns nothing), 0 (unsigned) or -1 when it is not there or a pointer is missing.
// Calls may run at the same time, but the caller must not let two use the same object.
template <class Signature>
class OpensslFunction;

// Splits the signature into result and arguments, so that the call operator can check each
// argument by its type.
template <class Result, class... Arguments>
class OpensslFunction<Result(Arguments...)> : public OpensslSymbol
{
    // How an argument is checked and handed on. This general form passes it unchanged.
    template <class T>
    struct Raw
    {
        using Type = T;
        static T Of(T value) { return value; }
        static bool Allowed(T value)
        {
            // Function pointers count as pointers too; numbers are let through whatever their
            // value.
            if constexpr (std::is_pointer_v<T>) return value != nullptr;
            return true;
        }
    };
    // Unwraps the pointer, so that the real function is called with its own parameter type and not
    // with the wrapper struct.
    template <class T>
    struct Raw<OrNull<T>>
    {
        using Type = T;
        static T Of(OrNull<T> argument) { return argument.value; }
        static bool Allowed(OrNull<T>) { return true; }
    };

public:
    using OpensslSymbol::OpensslSymbol;

    auto operator()(Arguments... arguments) const
    {
        // Held until the real function returns, so the library cannot be closed beneath it. A
        // blocking call therefore delays loading and unloading, and a callback run by OpenSSL must
        // not use these wrappers, since a thread may not lock the same shared_mutex twice.
        std::shared_lock lock(m_all->lock);
        // Without arguments the fold is true, and the address alone decides.
        const bool possible = m_address && (Raw<Arguments>::Allowed(arguments) && ...);
        const auto function = reinterpret_cast<Result (*)(typename Raw<Arguments>::Type...)>(m_address);
        if constexpr (std::is_void_v<Result>) {
            if (possible) function(Raw<Arguments>::Of(arguments)...);
            return possible;
        } else {
            // SSL_read with a null SSL, for example, gives -1, BIO_new without the library gives
            // null, and ERR_get_error gives 0.
            if (possible) return function(Raw<Arguments>::Of(arguments)...);
            if constexpr (std::is_pointer_v<Result> || std::is_unsigned_v<Result>)
                return Result{};
            else
                return Result{-1};
        }
    }
};

// Holds the libraries and, as public members, one callable object for each OpenSSL function.
// Callers go through Instance, load once and then use the members like the functions themselves.
class OpensslMgr
{
public:
    static OpensslMgr* Instance();

    // Once the libraries are loaded, later calls only return true.
    bool Load(const char* cryptoPath, const char* sslPath);
    bool LoadSystemLibraries();
    // Free what the libraries made before this: afterwards the freeing functions do nothing.
    bool Unload();

    // The digest's bytes; none when the type is null or not available.
    std::string Digest(const EVP_MD* type, std::string_view data);
    // SSL_get_error; the thread's queue of errors is emptied, into text when there is one.
    int GetErrorAndClear(SSL* ssl, int ret, std::string* text = nullptr);
    // Names that the loaded libraries do not have.
    std::vector<std::string> GetMissing();

private:
    OpensslMgr() = default;
    ~OpensslMgr() = default;
    // The caller must hold the lock exclusively.
    void Close();

    // Must stay above the functions declared below: members are built in order, and theirs enter
    // themselves in this list.
    OpensslSymbols m_symbols;
    void* m_hcryptoModule = nullptr;
    void* m_hsslModule = nullptr;
    bool m_bInitialised = false;

public:
// The second name is the one that newer versions have.
#define QORLIX_OPENSSL(signature, name, ...) \
    OpensslFunction<signature> name { &m_symbols, #name __VA_OPT__(, ) __VA_ARGS__ }

    // TLS client
    QORLIX_OPENSSL(const SSL_METHOD*(), SSLv23_client_method, "TLS_client_method");
    QORLIX_OPENSSL(const SSL_METHOD*(), TLSv1_client_method);
    QORLIX_OPENSSL(SSL_CTX*(const SSL_METHOD*), SSL_CTX_new);
    QORLIX_OPENSSL(void(SSL_CTX*), SSL_CTX_free);
    // Several OpenSSL settings are macros over this function; without the headers the caller
    // passes the command number itself.
    QORLIX_OPENSSL(long(SSL_CTX*, int, long, OrNull<void*>), SSL_CTX_ctrl);
    QORLIX_OPENSSL(void(SSL_CTX*, int, OrNull<int (*)(int, X509_STORE_CTX*)>), SSL_CTX_set_verify);
    QORLIX_OPENSSL(int(SSL_CTX*), SSL_CTX_set_default_verify_paths);
    QORLIX_OPENSSL(int(SSL_CTX*, OrNull<const char*>, OrNull<const char*>), SSL_CTX_load_verify_locations);
    QORLIX_OPENSSL(SSL*(SSL_CTX*), SSL_new);
    QORLIX_OPENSSL(void(SSL*), SSL_free);
    QORLIX_OPENSSL(int(SSL*, int), SSL_set_fd);
    // The SSL takes over the BIOs and frees them; the caller must not.
    QORLIX_OPENSSL(void(SSL*, BIO*, BIO*), SSL_set_bio);
    QORLIX_OPENSSL(void(SSL*), SSL_set_connect_state);
    QORLIX_OPENSSL(int(SSL*), SSL_connect);
    // Adds a reference, which the caller gives back with SSL_SESSION_free.
    QORLIX_OPENSSL(SSL_SESSION*(SSL*), SSL_get1_session);
    QORLIX_OPENSSL(int(SSL*, SSL_SESSION*), SSL_set_session);
    QORLIX_OPENSSL(void(SSL_SESSION*), SSL_SESSION_free);
    QORLIX_OPENSSL(int(const SSL*), SSL_session_reused);
    QORLIX_OPENSSL(int(SSL*, const void*, int), SSL_write);
    QORLIX_OPENSSL(int(SSL*, void*, int), SSL_read);
    QORLIX_OPENSSL(int(SSL*, void*, int), SSL_peek);
    QORLIX_OPENSSL(int(const SSL*), SSL_pending);
    // Must follow the failed call on the same thread, with no other OpenSSL call between. -1 is
    // none of OpenSSL's own codes: the call was not possible.
    QORLIX_OPENSSL(int(const SSL*, int), SSL_get_error);
    QORLIX_OPENSSL(int(const SSL*), SSL_state, "SSL_get_state");
    QORLIX_OPENSSL(const char*(const SSL*), SSL_state_string_long);
    // Under both names the caller gets a reference of its own and ends it with X509_free.
    QORLIX_OPENSSL(X509*(const SSL*), SSL_get_peer_certificate, "SSL_get1_peer_certificate");
    // Belongs to the SSL and must not be freed.
    QORLIX_OPENSSL(X509_VERIFY_PARAM*(SSL*), SSL_get0_param);
    QORLIX_OPENSSL(int(SSL*), SSL_shutdown);

    // Error texts
    QORLIX_OPENSSL(unsigned long(), ERR_get_error);
    QORLIX_OPENSSL(void(), ERR_clear_error);
    // With a null buffer the text lies in a static one that threads share; ERR_error_string_n
    // avoids this.
    QORLIX_OPENSSL(char*(unsigned long, OrNull<char*>), ERR_error_string);
    QORLIX_OPENSSL(void(unsigned long, char*, size_t), ERR_error_string_n);

    // Certificates
    QORLIX_OPENSSL(char*(const X509_NAME*, OrNull<char*>, int), X509_NAME_oneline);
    // This name and the issuer's belong to the certificate and must not be freed.
    QORLIX_OPENSSL(X509_NAME*(const X509*), X509_get_subject_name);
    QORLIX_OPENSSL(X509_NAME*(const X509*), X509_get_issuer_name);
    QORLIX_OPENSSL(void(X509*), X509_free);
    QORLIX_OPENSSL(EVP_PKEY*(const X509*), X509_get0_pubkey);
    QORLIX_OPENSSL(X509*(FILE*, OrNull<X509**>, OrNull<int (*)(char*, int, int, void*)>, OrNull<void*>), PEM_read_X509);
    QORLIX_OPENSSL(int(X509_VERIFY_PARAM*, const char*, size_t), X509_VERIFY_PARAM_set1_host);
    QORLIX_OPENSSL(int(X509_VERIFY_PARAM*, const char*), X509_VERIFY_PARAM_set1_ip_asc);

    // Memory I/O
    QORLIX_OPENSSL(BIO*(const BIO_METHOD*), BIO_new);
    QORLIX_OPENSSL(const BIO_METHOD*(), BIO_s_mem);
    QORLIX_OPENSSL(int(BIO*), BIO_free);
    QORLIX_OPENSSL(int(BIO*, void*, int), BIO_read);
    QORLIX_OPENSSL(int(BIO*, const void*, int), BIO_write);
    QORLIX_OPENSSL(long(BIO*, int, long, OrNull<void*>), BIO_ctrl);
    QORLIX_OPENSSL(size_t(BIO*), BIO_ctrl_pending);
    QORLIX_OPENSSL(int(const BIO*, int), BIO_test_flags);

    // Public keys on curves
    QORLIX_OPENSSL(int(const char*), OBJ_sn2nid);
    QORLIX_OPENSSL(BIGNUM*(), BN_new);
    QORLIX_OPENSSL(void(BIGNUM*), BN_free);
    // Reads the bytes as big-endian; with a null last argument it makes a new number.
    QORLIX_OPENSSL(BIGNUM*(const unsigned char*, int, OrNull<BIGNUM*>), BN_bin2bn);
    QORLIX_OPENSSL(EC_GROUP*(int), EC_GROUP_new_by_curve_name);
    QORLIX_OPENSSL(void(EC_GROUP*), EC_GROUP_free);
    QORLIX_OPENSSL(EC_KEY*(), EC_KEY_new);
    QORLIX_OPENSSL(void(EC_KEY*), EC_KEY_free);
    QORLIX_OPENSSL(int(EC_KEY*, const EC_GROUP*), EC_KEY_set_group);
    QORLIX_OPENSSL(int(EC_KEY*, BIGNUM*, BIGNUM*), EC_KEY_set_public_key_affine_coordinates);
    QORLIX_OPENSSL(EVP_PKEY*(), EVP_PKEY_new);
    QORLIX_OPENSSL(void(EVP_PKEY*), EVP_PKEY_free);
    // Adds a reference, so the caller still frees its own EC_KEY.
    QORLIX_OPENSSL(int(EVP_PKEY*, EC_KEY*), EVP_PKEY_set1_EC_KEY);
    // With 3 this gives -1 and GetMissing names it; neither means that loading failed.
    QORLIX_OPENSSL(int(EVP_PKEY*, int), EVP_PKEY_set_alias_type);  // 1.1 only: 3 reads the type off the curve
    QORLIX_OPENSSL(EVP_PKEY_CTX*(EVP_PKEY*, OrNull<ENGINE*>), EVP_PKEY_CTX_new);
    QORLIX_OPENSSL(void(EVP_PKEY_CTX*), EVP_PKEY_CTX_free);
    QORLIX_OPENSSL(int(EVP_PKEY_CTX*), EVP_PKEY_encrypt_init);
    // With a null output it only reports the size needed, so it is usually called twice.
    QORLIX_OPENSSL(int(EVP_PKEY_CTX*, OrNull<unsigned char*>, size_t*, const unsigned char*, size_t), EVP_PKEY_encrypt);

    // Symmetric ciphers
    QORLIX_OPENSSL(EVP_CIPHER_CTX*(), EVP_CIPHER_CTX_new);
    QORLIX_OPENSSL(void(EVP_CIPHER_CTX*), EVP_CIPHER_CTX_free);
    // Null when the library was built without SM4; the init functions then fail, as they refuse a
    // null cipher.
    QORLIX_OPENSSL(const EVP_CIPHER*(), EVP_sm4_ecb);
    QORLIX_OPENSSL(const EVP_CIPHER*(), EVP_sm4_cbc);
    QORLIX_OPENSSL(const EVP_CIPHER*(), EVP_sm4_cfb128);
    QORLIX_OPENSSL(const EVP_CIPHER*(), EVP_sm4_ofb);
    QORLIX_OPENSSL(const EVP_CIPHER*(), EVP_sm4_ctr);
    using CipherInit = int(EVP_CIPHER_CTX*, const EVP_CIPHER*, OrNull<ENGINE*>, const unsigned char* key,
                           const unsigned char* iv);
    using CipherUpdate = int(EVP_CIPHER_CTX*, unsigned char* out, int* outSize, const unsigned char* in, int inSize);
    using CipherFinal = int(EVP_CIPHER_CTX*, unsigned char* out, int* outSize);
    // Cipher, key and iv must all be given at once, even for ECB, which ignores the iv: a null one
    // makes the call fail.
    QORLIX_OPENSSL(CipherInit, EVP_EncryptInit_ex);
    // The output needs room for the input and up to one block more.
    QORLIX_OPENSSL(CipherUpdate, EVP_EncryptUpdate);
    QORLIX_OPENSSL(CipherFinal, EVP_EncryptFinal_ex);
    QORLIX_OPENSSL(CipherInit, EVP_DecryptInit_ex);
    QORLIX_OPENSSL(CipherUpdate, EVP_DecryptUpdate);
    QORLIX_OPENSSL(CipherFinal, EVP_DecryptFinal_ex);

    // Digests
    QORLIX_OPENSSL(int(const EVP_MD*), EVP_MD_size, "EVP_MD_get_size");
    QORLIX_OPENSSL(const EVP_MD*(), EVP_sha512);
    QORLIX_OPENSSL(const EVP_MD*(), EVP_sha256);
    QORLIX_OPENSSL(const EVP_MD*(), EVP_sm3);
    QORLIX_OPENSSL(int(OrNull<const void*>, size_t, unsigned char*, OrNull<unsigned*>, const EVP_MD*, OrNull<ENGINE*>),
                   EVP_Digest);
#undef QORLIX_OPENSSL
};

// Frees what it holds with the function named: Freed<EVP_PKEY, &OpensslMgr::EVP_PKEY_free>.
template <auto Free>
struct OpensslFree
{
    // After an unload this does nothing.
    void operator()(auto* object) const { (OpensslMgr::Instance()->*Free)(object); }
};

}  // namespace Qorlix::Utils
