// The device's users and groups. Passwords travel in the form that the device announced at login.
#pragma once

#include <algorithm>
#include <utility>
#include <vector>

#include "QXProtocolStack/EmptiedList.h"
#include "QXProtocolStack/Login.h"
#include "QXProtocolStack/Request.h"
#include "api/QorlixUsers.h"

void Fields(Qorlix::Json::Io& io, QX_AuthorityDetail& detail);
void Fields(Qorlix::Json::Io& io, QX_UserInfo& user);
void Fields(Qorlix::Json::Io& io, QX_UserGroupInfo& group);
void Fields(Qorlix::Json::Io& io, QX_ActiveUserInfo& user);
void Fields(Qorlix::Json::Io& io, QX_AuthorityInfo& authority);
void Fields(Qorlix::Json::Io& io, QX_ModifyPasswordParam& change);
void Fields(Qorlix::Json::Io& io, QX_BlockPeerParam& peer);

inline void InitRecord(QX_UserInfo& user)
{
    user.dwSize = sizeof(user);
    user.stuModifiedTime.dwSize = sizeof(user.stuModifiedTime);
    user.stuAuthorityDetail.dwSize = sizeof(user.stuAuthorityDetail);
}
inline void InitRecord(QX_UserGroupInfo& group)
{
    group.dwSize = sizeof(group);
    group.stuAuthorityDetail.dwSize = sizeof(group.stuAuthorityDetail);
}
inline void InitRecord(Qorlix::Utils::Member<"user", QX_UserInfo>& user)
{
    InitRecord(user.value);
}
inline void InitRecord(Qorlix::Utils::Member<"group", QX_UserGroupInfo>& group)
{
    InitRecord(group.value);
}

namespace QX_QORLIX {

using CReqUserMgrInstance = Instance<"userManager.factory.instance">;
using CReqUserMgrDestroy = Request<"userManager.destroy">;

inline constexpr auto ParseAuthorityDetail = &ParseRecord<QX_AuthorityDetail>;
inline constexpr auto PackAuthorityDetail = &PackRecord<QX_AuthorityDetail>;

// ---- queries ----

struct UserGroups
{
    std::vector<QX_UserGroupInfo> groups;
};
void Fields(Io& io, UserGroups& groups);

using CReqUserList = Request<"userManager.getUserInfoAll", None, Member<"users", std::vector<QX_UserInfo>>>;
using CReqUserGroupList = Request<"userManager.getGroupInfoAll", None, UserGroups>;
using CReqUserActiveList =
    Request<"userManager.getActiveUserInfoAll", None, Member<"users", std::vector<QX_ActiveUserInfo>>>;
using CReqUserAuthorityList = Request<"userManager.getAuthorityList", None, std::vector<QX_AuthorityInfo>>;

// One user by name; fails when the device names none.
class CReqUserInfo : public Request<"userManager.getUserInfo", Member<"name", const char*>, Member<"user", QX_UserInfo>>
{
protected:
    int ParseResult(Value& root) override;
};

// ---- changes ----

struct AccountName  // of a user or a group
{
    const char* value;
};
void Fields(Io& io, AccountName& name);

inline constexpr std::pair<const char*, int32_t QX_AuthorityDetail::*> kChannelCounts[] = {
    {"AccessControl", &QX_AuthorityDetail::nAccessControlNum},
    {"AlarmConfirm", &QX_AuthorityDetail::nAlarmConfirmNum},
    {"AlarmOut", &QX_AuthorityDetail::nAlarmOutNum},
    {"Bypass", &QX_AuthorityDetail::nBypassNum},
    {"DefenceConfig", &QX_AuthorityDetail::nDefenceConfigNum}};

// Before an application's record, which may end earlier, is copied and sent: what it lacks is no empty list.
template <class Account>
void ForgetLists(Account& account)
{
    account.nAuthorityNum = kNotGiven;
    for (const auto& [right, count] : kChannelCounts) account.stuAuthorityDetail.*count = kNotGiven;
}

// Nor is a list emptied in which the device has nothing: a right for which it names no channels may apply to all.
template <class Account>
void ForgetUntoldLists(Account& change, const Account& present)
{
    const auto forget = [](int32_t& count, int32_t told) {
        if (count == 0 && told == 0) count = kNotGiven;
    };
    forget(change.nAuthorityNum, present.nAuthorityNum);
    for (const auto& [right, count] : kChannelCounts)
        forget(change.stuAuthorityDetail.*count, present.stuAuthorityDetail.*count);
}

template <class Account>
bool HasEmptyList(const Account& account)
{
    const auto isEmpty = [&](const auto& channels) { return account.stuAuthorityDetail.*channels.second == 0; };
    return account.nAuthorityNum == 0 || std::ranges::any_of(kChannelCounts, isEmpty);
}

struct UserChange
{
    const char* pszName;  // the present one
    QX_UserInfo user;
};
void Fields(Io& io, UserChange& change);
inline void InitRecord(UserChange& change)
{
    InitRecord(change.user);
    ForgetLists(change.user);
}

struct GroupChange
{
    const char* pszName;  // the present one
    QX_UserGroupInfo group;
};
void Fields(Io& io, GroupChange& change);
inline void InitRecord(GroupChange& change)
{
    InitRecord(change.group);
    ForgetLists(change.group);
}

// Nothing is sent when the device takes passwords in a form that is not known here.
class CReqUserAddUser : public Request<"userManager.addUser", Member<"user", QX_UserInfo>>
{
public:
    LoginChallenge challenge{};

protected:
    bool PackParams(Value& root) override;
};

class CReqUserModifyPassword : public Request<"userManager.modifyPassword", QX_ModifyPasswordParam>
{
public:
    LoginChallenge challenge{};

protected:
    bool PackParams(Value& root) override;
};

using CReqUserModifyUser = Request<"userManager.modifyUser", UserChange>;  // leaves the password as it is
using CReqUserDeleteUser = Request<"userManager.deleteUser", AccountName>;
using CReqUserAddGroup = Request<"userManager.addGroup", Member<"group", QX_UserGroupInfo>>;
using CReqUserModifyGroup = Request<"userManager.modifyGroup", GroupChange>;
using CReqUserDeleteGroup = Request<"userManager.deleteGroup", AccountName>;
using CReqUserKickOut = Request<"userManager.kickOut", Member<"id", uint32_t>>;
using CReqUserBlockPeer = Request<"userManager.blockPeer", QX_BlockPeerParam>;

void CopyAuthorityDetail(const QX_AuthorityDetail* from, QX_AuthorityDetail* to);
void CopyUserInfo(const QX_UserInfo* from, QX_UserInfo* to);
void CopyUserGroupInfo(const QX_UserGroupInfo* from, QX_UserGroupInfo* to);
void CopyActiveUserInfo(const QX_ActiveUserInfo* from, QX_ActiveUserInfo* to);
void CopyAuthorityInfo(const QX_AuthorityInfo* from, QX_AuthorityInfo* to);
void CopyOperateUserParam(const QX_OperateUserParam* from, QX_OperateUserParam* to);
void CopyModifyGroupParam(const QX_ModifyGroupParam* from, QX_ModifyGroupParam* to);
void CopyModifyUserParam(const QX_ModifyUserParam* from, QX_ModifyUserParam* to);
void CopyModifyPasswordParam(const QX_ModifyPasswordParam* from, QX_ModifyPasswordParam* to);
void CopyBlockPeerParam(const QX_BlockPeerParam* from, QX_BlockPeerParam* to);

}  // namespace QX_QORLIX
