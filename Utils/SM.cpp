#include "Utils/SM.h"

#include <algorithm>
#include <climits>
#include <memory>

#include "Utils/Attempt.h"
#include "Utils/Crypto.h"
#include "Utils/Log.h"
#include "Utils/OpensslLoader.h"
#include "Utils/Text.h"

namespace Qorlix::Utils {
namespace {

template <class T, auto Free>
using Handle = std::unique_ptr<T, OpensslFree<Free>>;

const unsigned char* Bytes(const std::string& text)
{
    return reinterpret_cast<const unsigned char*>(text.data());
}

bool Sm4(const SmKeyParam& param, const std::string& in, std::string& out, bool encrypt)
{
    constexpr size_t kBlock = 16;
    OpensslMgr& lib = *OpensslMgr::Instance();
    if (in.empty() || in.size() > INT_MAX - kBlock) return LOG_FAIL(false, "strSourceLen=%d", int(in.size()));
    if (param.strKey.size() < kBlock || param.strIV.size() < kBlock) return false;

    const Handle<EVP_CIPHER_CTX, &OpensslMgr::EVP_CIPHER_CTX_free> ctx(lib.EVP_CIPHER_CTX_new());
    const auto& init = encrypt ? lib.EVP_EncryptInit_ex : lib.EVP_DecryptInit_ex;
    const auto& update = encrypt ? lib.EVP_EncryptUpdate : lib.EVP_DecryptUpdate;
    const auto& final = encrypt ? lib.EVP_EncryptFinal_ex : lib.EVP_DecryptFinal_ex;

    std::string result(in.size() + kBlock, '\0');
    auto* const to = reinterpret_cast<unsigned char*>(result.data());
    int written = 0, tail = 0;
    if (init(ctx.get(), lib.EVP_sm4_ofb(), nullptr, Bytes(param.strKey), Bytes(param.strIV)) != 1 ||
        update(ctx.get(), to, &written, Bytes(in), int(in.size())) != 1 || final(ctx.get(), to + written, &tail) != 1)
        return false;
    result.resize(written + tail);
    out = std::move(result);
    return true;
}

bool Sm2(const std::string& xHex, const std::string& yHex, const std::string& plain, std::string& out)
{
    constexpr size_t kCoordinate = 32;
    OpensslMgr& lib = *OpensslMgr::Instance();
    const std::string xBytes = baseStringDecode(xHex), yBytes = baseStringDecode(yHex);
    if (xBytes.size() < kCoordinate || yBytes.size() < kCoordinate) return false;
    using Number = Handle<BIGNUM, &OpensslMgr::BN_free>;
    const Number x(lib.BN_bin2bn(Bytes(xBytes), kCoordinate, nullptr));
    const Number y(lib.BN_bin2bn(Bytes(yBytes), kCoordinate, nullptr));

    const int curve = lib.OBJ_sn2nid("SM2");
    const Handle<EC_GROUP, &OpensslMgr::EC_GROUP_free> group(lib.EC_GROUP_new_by_curve_name(curve));
    if (!group) return LOG_FAIL(false, "group is NULL\n");
    const Handle<EC_KEY, &OpensslMgr::EC_KEY_free> key(lib.EC_KEY_new());
    if (lib.EC_KEY_set_group(key.get(), group.get()) != 1) return LOG_FAIL(false, "EC_KEY_set_group failed\n");
    if (lib.EC_KEY_set_public_key_affine_coordinates(key.get(), x.get(), y.get()) != 1)
        return LOG_FAIL(false, "EC_KEY_set_public_key_affine_coordinates failed\n");

    const Handle<EVP_PKEY, &OpensslMgr::EVP_PKEY_free> pkey(lib.EVP_PKEY_new());
    if (lib.EVP_PKEY_set1_EC_KEY(pkey.get(), key.get()) != 1) return LOG_FAIL(false, "EVP_PKEY_set1_EC_KEY failed\n");
    lib.EVP_PKEY_set_alias_type(pkey.get(), curve);
    const Handle<EVP_PKEY_CTX, &OpensslMgr::EVP_PKEY_CTX_free> ctx(lib.EVP_PKEY_CTX_new(pkey.get(), nullptr));
    if (!ctx) return LOG_FAIL(false, "EVP_PKEY_CTX_new failed\n");
    if (const int ret = lib.EVP_PKEY_encrypt_init(ctx.get()); ret != 1)
        return LOG_FAIL(false, "EVP_PKEY_encrypt failed1, ret:%d\n", ret);
    size_t length = 0;
    if (lib.EVP_PKEY_encrypt(ctx.get(), nullptr, &length, Bytes(plain), plain.size()) != 1)
        return LOG_FAIL(false, "EVP_PKEY_encrypt failed2\n");
    std::string sealed(length, '\0');
    auto* const to = reinterpret_cast<unsigned char*>(sealed.data());
    if (lib.EVP_PKEY_encrypt(ctx.get(), to, &length, Bytes(plain), plain.size()) != 1)
        return LOG_FAIL(false, "EVP_PKEY_encrypt failed3\n");
    std::string text;
    if (!BytesToHexString(to, length, true, text)) return false;
    out = std::move(text);
    return true;
}

}  // namespace

SmKeyParam::SmKeyParam() : strIV(g_szFixedIV) {}

bool sm2Encrypt(const std::string& xHex, const std::string& yHex, const std::string& plain, std::string& out)
{
    return Attempt([&] { return Sm2(xHex, yHex, plain, out); });
}

bool sm4Encrypt(const SmKeyParam& param, const std::string& in, std::string& out)
{
    return Attempt([&] { return Sm4(param, in, out, true); });
}

bool sm4Decrypt(const SmKeyParam& param, const std::string& in, std::string& out)
{
    return Attempt([&] { return Sm4(param, in, out, false); });
}

std::string baseStringDecode(const std::string& text)
{
    const auto digit = [&](size_t i) { return std::max(HexDigitValue(text[i]), 0); };
    std::string bytes;
    for (size_t i = 0; i + 1 < text.size(); i += 2) bytes += char(digit(i) << 4 | digit(i + 1));
    return bytes;
}

}  // namespace Qorlix::Utils
