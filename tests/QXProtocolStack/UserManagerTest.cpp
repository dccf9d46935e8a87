#include "QXProtocolStack/UserManager.h"

#include "Utils/Digest.h"
#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

namespace {

const char* const kUser = R"({"Id":4000000000,"Name":"anna","Reserved":"yes","Level":3,"AuthorityList":["Monitor",5],)"
                          R"("ModifiedTime":"2024-01-02 03:04:05","AuthorityDetail":{"Bypass":[1,2]},"Anonymous":7})";

std::string InParams(const std::string& params)
{
    return R"({"result":true,"params":)" + params + "}";
}

}  // namespace

TEST(UserManager, ReadsUsers)
{
    EXPECT_TRUE(Echo::Of<QX_UserInfo>());
    EXPECT_TRUE(Echo::Of<QX_UserGroupInfo>());
    EXPECT_TRUE(Echo::Of<QX_ActiveUserInfo>());
    ExpectPlain<CReqUserMgrInstance>("userManager.factory.instance");
    ExpectPlain<CReqUserMgrDestroy>("userManager.destroy");

    CReqUserInfo one;
    one.in.value = "anna";
    EXPECT_EQ(Sent(one), R"(userManager.getUserInfo { "name" : "anna" })");
    EXPECT_EQ(Receive(one, InParams(R"({"user":null})")), -1);
    EXPECT_EQ(Receive(one, InParams(R"({"user":)" + std::string(kUser) + "}")), 0);
    const QX_UserInfo& user = one.out.value;
    EXPECT_EQ(user.dwSize, sizeof(user));
    EXPECT_EQ(user.nID, 4000000000);
    EXPECT_EQ(user.bReserved, 1);
    EXPECT_EQ(user.nAnonymous, 7);
    EXPECT_EQ(user.nAuthorityNum, 2);
    EXPECT_STREQ(user.szAuthorityList[0], "Monitor");
    EXPECT_STREQ(user.szAuthorityList[1], "");
    EXPECT_EQ(user.stuModifiedTime.nYear, 2024);
    EXPECT_EQ(user.stuAuthorityDetail.nBypassNum, 2);
    EXPECT_EQ(user.stuAuthorityDetail.nBypass[1], 2);

    const auto caller = MakeRecord<QX_UserInfo>();
    CopyUserInfo(&user, caller.get());
    EXPECT_EQ(memcmp(&user, caller.get(), sizeof(user)), 0);

    caller->stuModifiedTime.dwSize = 0;  // a caller who did not set it
    CReqUserAddUser add;
    CopyUserInfo(caller.get(), &add.in.value);
    EXPECT_EQ(memcmp(&user, &add.in.value, sizeof(user)), 0);

    const std::string all = InParams(R"({"users":[)" + std::string(kUser) + "," + kUser + "]}");
    CReqUserList list;
    EXPECT_EQ(Sent(list), "userManager.getUserInfoAll");
    EXPECT_EQ(Receive(list, all), 0);
    EXPECT_EQ(list.out.value.size(), 2u);
    ExpectSturdy<CReqUserList>(InParams(R"({"users":[{"Name":"anna","AuthorityList":["Monitor"]}]})"));
}

TEST(UserManager, ReadsGroupsAndRights)
{
    CReqUserGroupList groups;
    EXPECT_EQ(Sent(groups), "userManager.getGroupInfoAll");
    EXPECT_EQ(Receive(groups, InParams(R"([null,5,{"Id":3,"AuthorityDetail":{"AlarmOut":[4]}}])")), 0);
    ASSERT_EQ(groups.out.groups.size(), 1u);
    EXPECT_EQ(groups.out.groups[0].nID, 3u);
    EXPECT_EQ(groups.out.groups[0].stuAuthorityDetail.nAlarmOut[0], 4);

    CReqUserAuthorityList rights;
    EXPECT_EQ(Sent(rights), "userManager.getAuthorityList");
    EXPECT_EQ(Receive(rights, InParams(R"(["Monitor",")" + std::string(40, 'x') + R"("])")), 0);
    ASSERT_EQ(rights.out.size(), 2u);
    EXPECT_EQ(rights.out[1].szName, std::string(31, 'x'));

    CReqUserActiveList active;
    EXPECT_EQ(Sent(active), "userManager.getActiveUserInfoAll");
    EXPECT_EQ(Receive(active, InParams(R"({"users":[{"Id":9,"LoginTime":"2024-1-2 3:4:5"}]})")), 0);
    ASSERT_EQ(active.out.value.size(), 1u);
    EXPECT_EQ(active.out.value[0].stuLoginTime.nHour, 3);
}

TEST(UserManager, SendsChanges)
{
    const char* const bare =
        R"("Anonymous" : false, "AuthorityDetail" : null, "Group" : "", "Id" : 0, "Level" : 0, )"
        R"("MaxMonitorChannels" : 0, "Memo" : "", "ModifiedTime" : "0-0-0 0:0:0", "Name" : "new", )"
        R"("Reserved" : false, "Sharable" : true, "Type" : "" })";
    CReqUserModifyUser modify;
    modify.in.pszName = "old";
    strcpy(modify.in.user.szName, "new");
    strcpy(modify.in.user.szPassword, "secret");
    modify.in.user.bSharable = 5;
    EXPECT_EQ(Sent(modify), R"(userManager.modifyUser { "name" : "old", "user" : { )" + std::string(bare) + " }");
    EXPECT_EQ(Receive(modify, R"({"result":false})"), -1);

    CReqUserModifyGroup group;
    group.in.pszName = "old";
    group.in.group.nAuthorityNum = 2;
    strcpy(group.in.group.szAuthorityList[1], "Monitor");
    EXPECT_EQ(Sent(group), R"(userManager.modifyGroup { "group" : { "AuthorityList" : [ "", "Monitor" ], "Id" : 0, )"
                           R"("Memo" : "", "Name" : "" }, "name" : "old" })");
    CReqUserAddGroup add;
    add.in.value.nID = 4000000000;
    add.in.value.nAuthorityNum = -1;
    EXPECT_EQ(Sent(add), R"(userManager.addGroup { "group" : { "Id" : 4000000000, "Memo" : "", "Name" : "" } })");

    CReqUserDeleteUser deleteUser;
    deleteUser.in.value = "anna";
    EXPECT_EQ(Sent(deleteUser), R"(userManager.deleteUser { "name" : "anna" })");
    CReqUserDeleteGroup deleteGroup;
    EXPECT_EQ(Sent(deleteGroup), R"(userManager.deleteGroup { "name" : "" })");  // a caller without a name
    CReqUserKickOut kick;
    kick.in.value = 7;
    EXPECT_EQ(Sent(kick), R"(userManager.kickOut { "id" : 7 })");
    CReqUserBlockPeer block;
    block.in.nID = 7;
    block.in.nSeconds = -1;
    EXPECT_EQ(Sent(block), R"(userManager.blockPeer { "id" : 7, "seconds" : 4294967295 })");
}

TEST(UserManager, SendsPasswordsInTheDevicesForm)
{
    struct Case
    {
        const char* type;
        const char* form;  // of "admin" with "new" in the realm "R"; empty: nothing is sent
    } const cases[] = {{"", "MD5"}, {"default", "MD5"}, {"OldDigest", "OLD"}, {"Basic", "YWRtaW46bmV3"}, {"Other", ""}};
    char digest[33] = {}, old[9];
    Md5HexUpper("admin:R:new", 11, digest);
    MakeOldDigest(old, "new");
    for (const auto& [type, name] : cases) {
        const std::string form = name == std::string("MD5") ? digest : name == std::string("OLD") ? old : name;
        LoginChallenge challenge{"R", "random", ""};
        strcpy(challenge.szEncryption, type);

        CReqUserModifyPassword change;
        change.challenge = challenge;
        change.in.pszName = "admin";
        change.in.pszNewPassword = "new";
        change.in.pszOldPassword = nullptr;
        CReqUserAddUser add;
        add.challenge = challenge;
        strcpy(add.in.value.szName, "admin");
        strcpy(add.in.value.szPassword, "new");
        if (form.empty()) {
            EXPECT_EQ(Sent(change) + Sent(add), "");
        } else {
            EXPECT_NE(Sent(change).find(R"("pwd" : ")" + form + '"'), std::string::npos) << Sent(change);
            EXPECT_NE(Sent(add).find(R"("Password" : ")" + form + '"'), std::string::npos) << Sent(add);
        }
        EXPECT_EQ((Sent(change) + Sent(add)).find("\"new\""), std::string::npos);
    }
}

TEST(UserManager, ANullNameIsAnEmptyOne)
{
    CReqUserModifyGroup modify;
    EXPECT_NE(Sent(modify).find(R"("name" : "")"), std::string::npos);
}

TEST(UserManager, CopiesACountOnlyWithItsChannels)
{
    QX_AuthorityDetail from{offsetof(QX_AuthorityDetail, nAlarmConfirm) + 4, 1, {7}, 2}, to{sizeof(to)};
    CopyAuthorityDetail(&from, &to);
    Value written;
    PackAuthorityDetail(&to, written);
    EXPECT_EQ(written.toCompactString(), "{ \"AccessControl\" : [ 7 ] }\n");

    // Rights that are filled in are sent, also without a size.
    const auto user = std::make_unique<QX_UserInfo>();
    user->dwSize = sizeof(*user);
    user->stuAuthorityDetail = {0, 1, {7}};
    const auto sent = Qorlix::Utils::MakeRecord<QX_UserInfo>();
    CopyUserInfo(user.get(), sent.get());
    EXPECT_EQ(sent->stuAuthorityDetail.nAccessControl[0], 7);
}
