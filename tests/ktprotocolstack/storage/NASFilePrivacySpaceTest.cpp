#include "ktprotocolstack/storage/NASFilePrivacySpace.h"

#include <algorithm>
#include <new>

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(NASFilePrivacySpace, Sends)
{
    ExpectRequests({
        {Try<CReqSetUserAuthInfo>, "NASFilePrivacySpace.setUserAuthInfo",
         R"({"Password":"p","PasswordHint":"","PhoneNo":"1","Email":"e"})"},
        {Try<CReqModifyPassword>, "NASFilePrivacySpace.modifyPassword",
         R"({"OldPassword":"o","newPassword":"n","PasswordHint":"h"})"},
        {Try<CReqAuthenticate>, "NASFilePrivacySpace.authenticate", R"({"Password":"p"})"},
    });
    CReqAuthenticate authenticate;
    EXPECT_EQ(Receive(authenticate, R"({"result":1})"), 0);
    EXPECT_NE(Receive(authenticate, "{}"), 0);
}

template <class T>
static void ExpectWiped(const char* params)
{
    alignas(T) char room[sizeof(T)];
    T* const record = new (room) T{};
    Read(Parse(params), *record);
    EXPECT_EQ(std::count(room, room + sizeof(T), '#'), 2);
    record->~T();
    EXPECT_EQ(std::count(room, room + sizeof(T), '#'), 0);
}

TEST(NASFilePrivacySpace, LeavesNoPasswordInMemory)
{
    ExpectWiped<PrivacySpaceAuthInfoParam>(R"({"Password":"##"})");
    ExpectWiped<PrivacySpaceModifyPasswordParam>(R"({"OldPassword":"#","newPassword":"#"})");
    ExpectWiped<PrivacySpaceAuthenticateParam>(R"({"Password":"##"})");
}
