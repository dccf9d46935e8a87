#include "Utils/KeyMaterial.h"

#include <cryptopp/pwdbased.h>
#include <cryptopp/sha.h>
#include <fcntl.h>
#include <sys/random.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <climits>
#include <cstring>

#include "Utils/Crypto.h"
#include "Utils/Log.h"
#include "Utils/Record.h"

namespace Qorlix::Utils {

CRandomSource::CRandomSource(const char* path) : m_fd(open(path, O_RDONLY | O_CLOEXEC))
{
    if (m_fd == -1) LOG_ERROR("open %s fail, error is %d", path, errno);
}

CRandomSource::~CRandomSource()
{
    if (m_fd != -1) close(m_fd);
}

bool CRandomSource::Read(char* pBuffer, int nSize)
{
    if (!pBuffer || nSize <= 0) return LOG_FAIL(false, "pBuffer is %p, nSize is %d", pBuffer, nSize);
    if (m_fd == -1) return LOG_FAIL(false, "fd is -1");
    while (nSize > 0) {
        const ssize_t count = read(m_fd, pBuffer, nSize);
        if (count < 0 && (errno == EINTR || errno == EAGAIN)) continue;
        if (count <= 0) return false;
        pBuffer += count;
        nSize -= int(count);
    }
    return true;
}

// Unlike the device, this works while the process has no descriptor left. False: the kernel does not offer it.
static bool AskKernel(char* bytes, size_t n)
{
    while (n > 0) {
        const ssize_t count = getrandom(bytes, n, 0);
        if (count < 0 && errno == EINTR) continue;
        if (count <= 0) return false;
        bytes += count;
        n -= size_t(count);
    }
    return true;
}

std::string MakeRandomBytes(size_t n)
{
    std::string bytes;
    if (n > INT_MAX || !WithinAllowance([&] { bytes.resize(n); })) return {};
    if (!AskKernel(bytes.data(), n) && !CRandomSource().Read(bytes.data(), int(n))) bytes.clear();
    return bytes;
}

int GetCipherKeyLength(unsigned flags, int choice)
{
    const bool longerAllowed = flags & (CipherFlagRoae | CipherFlagRpac);
    if (longerAllowed && choice == KeyLength24) return 24;
    if (longerAllowed && choice == KeyLength32) return 32;
    return 16;
}

std::string CutKeyToCipherLength(const std::string& key, unsigned flags, int choice)
{
    return key.substr(0, GetCipherKeyLength(flags, choice));
}

int CPBKDF2Algorithm::DeriveKey(const PBKDF2Param& stuIn, std::string* out) const
{
    if (stuIn.nIterations == 0) return LOG_FAIL(-1, "Invalid params stuIn.nIterations:%u", stuIn.nIterations);
    if (stuIn.strContent.empty() || stuIn.strSalt.empty())
        return LOG_FAIL(-1, "stuIn.strContent or stuIn.strSalt is empty");
    const auto bytes = [](const std::string& text) { return reinterpret_cast<const CryptoPP::byte*>(text.data()); };
    std::string key(m_nKeyLength, '\0');
    CryptoPP::PKCS5_PBKDF2_HMAC<CryptoPP::SHA256>().DeriveKey(
        reinterpret_cast<CryptoPP::byte*>(key.data()), key.size(), stuIn.byPurpose, bytes(stuIn.strContent),
        stuIn.strContent.size(), bytes(stuIn.strSalt), stuIn.strSalt.size(), stuIn.nIterations);
    *out = std::move(key);
    return 0;
}

int CSecretKeyDecrypter::Decrypt(char* pKeyBuffer, int nLen, const SecretKeySettings& settings)
{
    if (!pKeyBuffer) return LOG_FAIL(-1, "pKeyBuffer is NULL!");
    if (nLen <= 0) return LOG_FAIL(-1, "nLen is 0!");
    PBKDF2Param password;
    password.strContent = settings.strPassword + '\0';  // its terminating zero belongs to it
    password.strSalt = settings.strSalt;
    AesKeyParam aes;
    aes.nMode = AesKeyParam::Ofb;
    aes.strIV = settings.strIV;
    std::string sealed, key;
    if (CPBKDF2Algorithm().DeriveKey(password, &aes.strKey) != 0 ||
        !CCryptoCodec::DecodeBase64(settings.strCipher, &sealed) || !AesDecrypt(aes, sealed, &key) || key.empty())
        return LOG_FAIL(-1, "Decrypt failed!");
    strncpy(pKeyBuffer, key.c_str(), std::min(key.size(), size_t(nLen)));
    return 0;
}

}  // namespace Qorlix::Utils
