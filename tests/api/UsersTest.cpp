#include "tests/api/LoggedIn.h"

using std::string;

namespace {

class Users : public LoggedInTest
{
protected:
    int Operate(int type, const void* data, uint32_t size = sizeof(QX_OperateUserParam))
    {
        const QX_OperateUserParam in{size, type, const_cast<void*>(data)};
        return ErrorOf(QX_OperateUser(session, &in, nullptr));
    }
    template <class Record>
    static std::vector<Record> Room(size_t count)
    {
        return std::vector<Record>(count, Record{sizeof(Record)});
    }
    template <class Record>
    static std::unique_ptr<Record> Named(const char* name)
    {
        auto record = std::make_unique<Record>();
        record->dwSize = sizeof(Record);
        strcpy(record->szName, name);
        return record;
    }
};

}  // namespace

TEST_F(Users, Lists)
{
    string rights = "\"Right 0\"";
    for (int i = 1; i < 1100; ++i) rights += ",\"Right " + std::to_string(i) + "\"";
    device.Answer("userManager.getUserInfoAll",
                  R"({"users":[{"Id":1,"Name":"admin","ModifiedTime":"2024-03-05 07:08:09","AuthorityList":[)" +
                      rights + R"(],"AuthorityDetail":{"Bypass":[4,5]}},{"Id":2,"Name":"guest"},{"Id":3}]})");
    device.Answer("userManager.getActiveUserInfoAll",
                  R"({"users":[{"Id":9,"ClientAddress":"10.0.0.2","LoginTime":"2024-03-05 07:08:09"}]})");
    auto users = Room<QX_UserInfo>(3);
    users[0].stuModifiedTime.dwSize = sizeof(QX_TimeInfo);
    users[0].stuAuthorityDetail.dwSize = sizeof(QX_AuthorityDetail);
    ASSERT_EQ(QX_GetUserList(session, 2, users.data(), 0), 2);
    EXPECT_STREQ(users[0].szName, "admin");
    EXPECT_EQ(users[0].stuModifiedTime.nDay, 5);
    EXPECT_EQ(users[0].nAuthorityNum, 1024);
    EXPECT_STREQ(users[0].szAuthorityList[1023], "Right 1023");
    EXPECT_EQ(users[0].stuAuthorityDetail.nBypassNum, 2);
    EXPECT_EQ(users[0].stuAuthorityDetail.nBypass[1], 5);
    EXPECT_STREQ(users[1].szName, "guest");
    EXPECT_EQ(users[2].nID, 0u);
    EXPECT_TRUE(device.WaitForCall("userManager.destroy"));

    // An older caller knows only the first members.
    uint32_t older[3][3] = {{12}, {12}, {12}};
    EXPECT_EQ(QX_GetUserList(session, 3, reinterpret_cast<QX_UserInfo*>(older), 0), 3);
    EXPECT_EQ(older[2][1], 3u);
    EXPECT_EQ(older[2][2], 0u);

    device.Answer("userManager.getGroupInfoAll", R"([{"Id":7,"Name":"staff"},"no group"])");
    auto groups = Room<QX_UserGroupInfo>(2);
    ASSERT_EQ(QX_GetUserGroupList(session, 2, groups.data(), 0), 1);
    EXPECT_STREQ(groups[0].szName, "staff");

    device.Answer("userManager.getAuthorityList", R"(["Monitor","Replay"])");
    auto authorities = Room<QX_AuthorityInfo>(2);
    ASSERT_EQ(QX_GetUserAuthorityList(session, 2, authorities.data(), 0), 2);
    EXPECT_STREQ(authorities[1].szName, "Replay");

    auto active = Room<QX_ActiveUserInfo>(1);
    active[0].stuLoginTime.dwSize = sizeof(QX_TimeInfo);
    ASSERT_EQ(QX_GetActiveUserList(session, 1, active.data(), 0), 1);
    EXPECT_EQ(active[0].nID, 9u);
    EXPECT_EQ(active[0].stuLoginTime.nSecond, 9);
}

TEST_F(Users, ListsThatCannotBeTold)
{
    device.Answer("userManager.getUserInfoAll", "{}");
    device.Answer("userManager.getActiveUserInfoAll", "{}");
    const auto expect = [&](int room, int count) {
        auto users = Room<QX_UserInfo>(1);
        auto groups = Room<QX_UserGroupInfo>(1);
        auto authorities = Room<QX_AuthorityInfo>(1);
        auto active = Room<QX_ActiveUserInfo>(1);
        EXPECT_EQ(QX_GetUserList(session, room, room ? nullptr : users.data(), 0), count);
        EXPECT_EQ(QX_GetUserGroupList(session, room, room ? nullptr : groups.data(), 0), count);
        EXPECT_EQ(QX_GetUserAuthorityList(session, room, room ? nullptr : authorities.data(), 0), count);
        EXPECT_EQ(QX_GetActiveUserList(session, room, room ? nullptr : active.data(), 0), count);
    };
    expect(4, -1);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_PARAMETER);
    EXPECT_EQ(device.Calls().size(), 0u);
    device.Answer("userManager.getGroupInfoAll", "{}");
    device.Answer("userManager.getAuthorityList", "{}");
    expect(0, 0);
    for (const char* method : {"getUserInfoAll", "getGroupInfoAll", "getAuthorityList", "getActiveUserInfoAll"}) {
        device.Refuse(string("userManager.") + method);
    }
    expect(0, -1);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_FAILED);
    EXPECT_EQ(QX_GetUserList(0, 0, nullptr, 0), 0);
}

TEST_F(Users, Changes)
{
    const auto user = Named<QX_UserInfo>("new");
    strcpy(user->szPassword, "secret");
    user->nAuthorityNum = 2000;  // more than there are
    strcpy(user->szAuthorityList[0], "Monitor");
    const auto group = Named<QX_UserGroupInfo>("staff");
    // An older application's, without any list that could be empty.
    user->dwSize = offsetof(QX_UserInfo, stuAuthorityDetail);
    group->dwSize = offsetof(QX_UserGroupInfo, szAuthorityList);
    const int32_t connection = 17;
    const QX_ModifyGroupParam modifyGroup{sizeof(modifyGroup), "old", group.get()};
    const QX_ModifyUserParam modifyUser{sizeof(modifyUser), "old", user.get()};
    const QX_ModifyPasswordParam modifyPassword{sizeof(modifyPassword), "new", "before", "after"};
    const QX_BlockPeerParam block{sizeof(block), 17, 60};
    struct Case
    {
        int type;
        const void* data;
        const char *method, *member;
        std::vector<const char*> sent;  // pieces of the parameters
    } const cases[] = {
        {QX_USER_ADD_GROUP, group.get(), "addGroup", "group", {R"("Name" : "staff")"}},
        {QX_USER_DELETE_GROUP, "old", "deleteGroup", "name", {R"("name" : "old")"}},
        {QX_USER_MODIFY_GROUP, &modifyGroup, "modifyGroup", "group", {R"("name" : "old")", R"("Name" : "staff")"}},
        {QX_USER_ADD,
         user.get(),
         "addUser",
         "user",
         {R"("Name" : "new")", R"("AuthorityList" : [ "Monitor", )",
          R"("Password" : "F8D3B45A5E944EB2BCA7DC204B7A83EA")"}},
        {QX_USER_DELETE, "new", "deleteUser", "name", {R"("name" : "new")"}},
        {QX_USER_MODIFY, &modifyUser, "modifyUser", "user", {R"("name" : "old")", R"("Name" : "new")"}},
        {QX_USER_MODIFY_PASSWORD, &modifyPassword, "modifyPassword", "pwd", {R"("name" : "new")"}},
        {QX_USER_KICK_OUT, &connection, "kickOut", "id", {R"("id" : 17)"}},
        {QX_USER_BLOCK_PEER, &block, "blockPeer", "seconds", {R"("id" : 17)", R"("seconds" : 60)"}}};
    for (const Case& c : cases) device.Answer(string("userManager.") + c.method);
    for (const Case& c : cases) {
        SCOPED_TRACE(c.method);
        const string method = string("userManager.") + c.method;
        EXPECT_EQ(Operate(c.type, c.data), QX_OK);
        const DeviceCall call = device.LastCall(method);
        EXPECT_NE(call.object, 0u);
        EXPECT_TRUE(call.params.isMember(c.member));
        for (const char* piece : c.sent) EXPECT_NE(call.text.find(piece), string::npos) << call.text;
        for (const char* secret : {"secret", "before", "after"}) EXPECT_EQ(call.text.find(secret), string::npos);

        device.Refuse(method);
        EXPECT_EQ(Operate(c.type, c.data), QX_ERROR_FAILED);
        EXPECT_EQ(Operate(c.type, nullptr), QX_ERROR_PARAMETER);
    }
}

TEST_F(Users, OneUser)
{
    device.Answer("userManager.getUserInfo", R"({"user":{"Id":5,"Name":"guest","Memo":"from the device"}})");
    const auto user = Named<QX_UserInfo>("guest");
    EXPECT_EQ(Operate(QX_USER_GET, user.get()), QX_OK);
    EXPECT_EQ(device.LastCall("userManager.getUserInfo").params["name"].asString(), "guest");
    EXPECT_EQ(user->nID, 5u);
    EXPECT_STREQ(user->szMemo, "from the device");
    for (const DeviceReply& unknown : {DeviceReply("{}"), DeviceReply::Error(StandInDevice::kNotSupported)}) {
        device.Answer("userManager.getUserInfo", unknown);
        EXPECT_EQ(Operate(QX_USER_GET, user.get()), QX_ERROR_FAILED);
        EXPECT_EQ(user->nID, 5u);
    }
    user->dwSize = 0;
    EXPECT_EQ(Operate(QX_USER_GET, user.get()), QX_ERROR_PARAMETER);
}

TEST_F(Users, ChangesKeepTheRestAndSendWhatWasEmptied)
{
    for (const char* method : {"modifyGroup", "modifyUser", "addGroup"}) device.Answer(string("userManager.") + method);
    const string guard = R"("Name":"guard","AuthorityDetail":{"AlarmOut":[1],"Bypass":[4]})";
    device.Answer("userManager.getUserInfo", R"({"user":{"AuthorityList":["Monitor"],)" + guard + "}}");
    device.Answer("userManager.getGroupInfoAll", R"([{"Name":"staff"},{)" + guard + "}]");
    const auto user = Named<QX_UserInfo>("guard");
    EXPECT_EQ(Operate(QX_USER_GET, user.get()), QX_OK);
    auto groups = Room<QX_UserGroupInfo>(2);
    ASSERT_EQ(QX_GetUserGroupList(session, 2, groups.data(), 0), 2);

    // The guard could open all doors, and is now to open only door 5.
    for (QX_AuthorityDetail* channels : {&user->stuAuthorityDetail, &groups[1].stuAuthorityDetail}) {
        ASSERT_EQ(channels->nAccessControlNum, 0);
        channels->nAccessControl[channels->nAccessControlNum++] = 5;
        channels->nAlarmOutNum = 0;
    }
    user->nAuthorityNum = 0;
    const QX_ModifyUserParam userChange{sizeof(userChange), "guard", user.get()};
    const QX_ModifyGroupParam groupChange{sizeof(groupChange), "guard", &groups[1]};
    EXPECT_EQ(Operate(QX_USER_MODIFY, &userChange), QX_OK);
    EXPECT_EQ(Operate(QX_USER_MODIFY_GROUP, &groupChange), QX_OK);
    const DeviceJson channels(R"({"AccessControl":[5],"AlarmOut":[],"Bypass":[4]})");
    const auto sent = [&](const char* method, const char* key) { return device.LastCall(method).params[key]; };
    EXPECT_EQ(sent("userManager.modifyUser", "user")["AuthorityDetail"], channels);
    EXPECT_EQ(sent("userManager.modifyUser", "user")["AuthorityList"], DeviceJson("[]"));
    EXPECT_EQ(sent("userManager.modifyGroup", "group")["AuthorityDetail"], channels);
    EXPECT_FALSE(sent("userManager.modifyGroup", "group").isMember("AuthorityList"));
    EXPECT_EQ(Operate(QX_USER_ADD_GROUP, &groups[1]), QX_OK);
    EXPECT_EQ(sent("userManager.addGroup", "group")["AuthorityDetail"],
              DeviceJson(R"({"AccessControl":[5],"Bypass":[4]})"));

    // An application that does not know the channels of a right takes none away.
    user->dwSize = offsetof(QX_UserInfo, stuAuthorityDetail);
    EXPECT_EQ(Operate(QX_USER_MODIFY, &userChange), QX_OK);
    EXPECT_TRUE(sent("userManager.modifyUser", "user")["AuthorityDetail"].isNull());
    EXPECT_TRUE(sent("userManager.modifyUser", "user")["AuthorityList"].isArray());

    // Some devices only list their users.
    device.Refuse("userManager.getUserInfo");
    device.Answer("userManager.getUserInfoAll",
                  R"({"users":[{"Name":"guest"},{"AuthorityList":["Monitor"],)" + guard + "}]}");
    device.ClearCalls();
    EXPECT_EQ(Operate(QX_USER_MODIFY, &userChange), QX_OK);
    ASSERT_EQ(device.Calls("userManager.modifyUser").size(), 1u);
    EXPECT_TRUE(sent("userManager.modifyUser", "user")["AuthorityList"].isArray());

    // Nobody knows what to take away.
    device.ClearCalls();
    device.Refuse("userManager.getUserInfoAll");
    EXPECT_EQ(Operate(QX_USER_MODIFY, &userChange), QX_ERROR_FAILED);
    device.Answer("userManager.getGroupInfoAll", "[]");
    EXPECT_EQ(Operate(QX_USER_MODIFY_GROUP, &groupChange), QX_ERROR_FAILED);
    EXPECT_EQ(device.Calls("userManager.modifyUser").size() + device.Calls("userManager.modifyGroup").size(), 0u);
}

TEST_F(Users, ChangesThatNobodySends)
{
    const QX_ModifyPasswordParam noNewPassword{24, "admin", "before", "after"};  // its size ends before the last member
    const QX_ModifyUserParam noUser{sizeof(noUser), "old", nullptr};
    const QX_ModifyGroupParam noName{sizeof(noName), nullptr, nullptr};
    EXPECT_EQ(Operate(QX_USER_MODIFY_PASSWORD, &noNewPassword), QX_ERROR_PARAMETER);
    EXPECT_EQ(Operate(QX_USER_MODIFY, &noUser), QX_ERROR_PARAMETER);
    EXPECT_EQ(Operate(QX_USER_MODIFY_GROUP, &noName), QX_ERROR_PARAMETER);
    EXPECT_EQ(Operate(QX_USER_GET + 1, "x"), QX_ERROR_FAILED);
    EXPECT_EQ(Operate(-1, "x"), QX_ERROR_FAILED);
    EXPECT_EQ(Operate(QX_USER_DELETE, "x", 0), QX_ERROR_PARAMETER);
    EXPECT_EQ(Operate(QX_USER_DELETE, "x", 8), QX_ERROR_PARAMETER);
    EXPECT_EQ(ErrorOf(QX_OperateUser(session, nullptr, nullptr)), QX_ERROR_PARAMETER);
    EXPECT_EQ(device.Calls().size(), 0u);
    EXPECT_EQ(Operate(QX_USER_DELETE, "x"), QX_ERROR_NOT_SUPPORTED);
    EXPECT_EQ(device.CallCount("userManager.factory.instance"), 0);
}
