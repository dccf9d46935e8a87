#include "Utils/OpensslLoader.h"

#include <gtest/gtest.h>

#include "Utils/Text.h"
#include "tests/Utils/Hex.h"

using namespace Qorlix::Utils;

TEST(OpensslLoader, RefusesEveryCallUntilLoaded)
{
    OpensslMgr& lib = *OpensslMgr::Instance();
    ASSERT_TRUE(lib.Unload());
    int something = 0;
    SSL* const ssl = reinterpret_cast<SSL*>(&something);  // never looked at
    EXPECT_EQ(nullptr, lib.SSLv23_client_method());
    EXPECT_EQ(-1, lib.SSL_connect(ssl));
    EXPECT_FALSE(lib.SSL_free(ssl));
    EXPECT_EQ(0u, lib.ERR_get_error());
    EXPECT_EQ("", lib.Digest(lib.EVP_sha256(), "abc"));

    EXPECT_FALSE(lib.Load(nullptr, "libssl.so.3"));
    EXPECT_FALSE(lib.Load("libcrypto.so.3", "no-such-library.so"));
    EXPECT_EQ(nullptr, lib.EVP_sha256());

    // Not a TLS library: nothing to initialise, but what was found works.
    EXPECT_FALSE(lib.Load("libcrypto.so.3", "libcrypto.so.3"));
    EXPECT_NE(nullptr, lib.EVP_sha256());
}

TEST(OpensslLoader, FindsEveryFunctionAndDigests)
{
    OpensslMgr& lib = *OpensslMgr::Instance();
    ASSERT_TRUE(lib.LoadSystemLibraries());
    ASSERT_TRUE(lib.LoadSystemLibraries());
    // Version 3 has no use for it.
    for (const std::string& name : lib.GetMissing()) EXPECT_EQ("EVP_PKEY_set_alias_type", name);

    EXPECT_EQ("ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad",
              Hex(lib.Digest(lib.EVP_sha256(), "abc")));
    EXPECT_EQ("66c7f0f462eeedd9d1f2d46bdc10e4e24167c4875cf2f7a2297da02b8f4ba8e0",
              Hex(lib.Digest(lib.EVP_sm3(), "abc")));
    EXPECT_EQ("", lib.Digest(nullptr, "abc"));

    EXPECT_FALSE(lib.X509_free(nullptr));
    EXPECT_NE(nullptr, lib.ERR_error_string(1, nullptr));
}
