#include "QXProtocolStack/UserManager.h"

#include "QXProtocolStack/CopiedParts.h"
#include "QXProtocolStack/GlobalTime.h"
#include "QXProtocolStack/Texts.h"
#include "Utils/TextFields.h"

using QX_QORLIX::TimeText;
using namespace Qorlix::Json;

// A name is always sent, even an empty one.
static void Name(Io& io, const char* name)
{
    if (!name) name = "";
    io("name", name);
}

void Fields(Io& io, QX_AuthorityDetail& detail)
{
    if (!io.reads) io.Out();  // null when no channel is named
    io("AccessControl", List{detail.nAccessControlNum, detail.nAccessControl, NegativeIsNone});
    io("AlarmConfirm", List{detail.nAlarmConfirmNum, detail.nAlarmConfirm, NegativeIsNone});
    io("AlarmOut", List{detail.nAlarmOutNum, detail.nAlarmOut, NegativeIsNone});
    io("Bypass", List{detail.nBypassNum, detail.nBypass, NegativeIsNone});
    io("DefenceConfig", List{detail.nDefenceConfigNum, detail.nDefenceConfig, NegativeIsNone});
}

void Fields(Io& io, QX_UserInfo& user)
{
    io("Id", user.nID);
    io("Reserved", Flag{user.bReserved});
    io("Sharable", Flag{user.bSharable});
    io("Level", user.nLevel);
    io("MaxMonitorChannels", user.nMaxMonitorChannels);
    io("Name", user.szName);
    io("Type", user.szType);
    io("Memo", user.szMemo);
    io("Group", user.szGroup);
    io("ModifiedTime", TimeText{user.stuModifiedTime});
    io("AuthorityList", List{user.nAuthorityNum, user.szAuthorityList, NegativeIsNone});
    io("AuthorityDetail", user.stuAuthorityDetail);
    // The device sends a number, but expects a flag.
    if (io.reads)
        io("Anonymous", user.nAnonymous);
    else
        io("Anonymous", Flag{user.nAnonymous});
    io.IfSet("PoliceID", user.szPoliceID);
    io.IfSet("PoliceName", user.szPoliceName);
}

void Fields(Io& io, QX_UserGroupInfo& group)
{
    io("Id", group.nID);
    io("Name", group.szName);
    io("Memo", group.szMemo);
    io("AuthorityList", List{group.nAuthorityNum, group.szAuthorityList, NegativeIsNone});
    if (io.reads) {
        io("AuthorityDetail", group.stuAuthorityDetail);
    } else {
        Value detail;
        Write(detail, group.stuAuthorityDetail);
        if (!detail.isNull()) io("AuthorityDetail", detail);
    }
}

void Fields(Io& io, QX_ActiveUserInfo& user)
{
    io("Id", user.nID);
    io("GroupLevel", user.nGroupLevel);
    io("Name", user.szName);
    io("Group", user.szGroup);
    io("ClientType", user.szClientType);
    io("ClientAddress", user.szClientAddress);
    io("LoginTime", TimeText{user.stuLoginTime});
}

void Fields(Io& io, QX_AuthorityInfo& authority)
{
    Convert(io, authority.szName);  // the device lists bare names
}

void Fields(Io& io, QX_ModifyPasswordParam& change)
{
    Name(io, change.pszName);
}

void Fields(Io& io, QX_BlockPeerParam& peer)
{
    io("id", Unsigned{peer.nID});
    io("seconds", Unsigned{peer.nSeconds});
}

namespace QX_QORLIX {

void Fields(Io& io, UserGroups& groups)
{
    Convert(io, AtMost{groups.groups, UINT32_MAX, OnlyObjects});
}

int CReqUserInfo::ParseResult(Value& root)
{
    return std::as_const(root)["params"]["user"].isNull() ? -1 : Request::ParseResult(root);
}

void Fields(Io& io, AccountName& name)
{
    Name(io, name.value);
}

template <class Account>
static void Change(Io& io, const char* name, const char* key, Account& account)
{
    Name(io, name);
    io(key, account);
    Value& sent = io.Out()[key];
    WriteEmptied(sent, "AuthorityList", account.nAuthorityNum);
    for (const auto& [right, count] : kChannelCounts)
        if (account.stuAuthorityDetail.*count == 0) sent["AuthorityDetail"][right] = Value(arrayValue);
}

void Fields(Io& io, UserChange& change)
{
    Change(io, change.pszName, "user", change.user);
}

void Fields(Io& io, GroupChange& change)
{
    Change(io, change.pszName, "group", change.group);
}

bool CReqUserAddUser::PackParams(Value& root)
{
    const QX_UserInfo& user = in.value;
    std::string form;
    if (MakePasswordForm(challenge, std::string(FieldText(user.szName)), std::string(FieldText(user.szPassword)),
                         form) == PasswordForm::Unknown) {
        return false;
    }
    root["params"]["user"]["Password"] = form;
    return Request::PackParams(root);
}

bool CReqUserModifyPassword::PackParams(Value& root)
{
    const auto text = [](const char* caller) { return std::string(caller ? caller : ""); };
    std::string oldForm, newForm;
    if (MakePasswordForm(challenge, text(in.pszName), text(in.pszOldPassword), oldForm) == PasswordForm::Unknown ||
        MakePasswordForm(challenge, text(in.pszName), text(in.pszNewPassword), newForm) == PasswordForm::Unknown) {
        return false;
    }
    root["params"]["pwdOld"] = oldForm;
    root["params"]["pwd"] = newForm;
    return Request::PackParams(root);
}

void CopyAuthorityDetail(const QX_AuthorityDetail* from, QX_AuthorityDetail* to)
{
    using T = QX_AuthorityDetail;
    CopyFields(from, to, Together(&T::nAccessControlNum, &T::nAccessControl),
               Together(&T::nAlarmConfirmNum, &T::nAlarmConfirm), Together(&T::nAlarmOutNum, &T::nAlarmOut),
               Together(&T::nBypassNum, &T::nBypass), Together(&T::nDefenceConfigNum, &T::nDefenceConfig));
}

void CopyUserInfo(const QX_UserInfo* from, QX_UserInfo* to)
{
    using T = QX_UserInfo;
    CopyFields(from, to, &T::nID, &T::szName, &T::szPassword, &T::szType,
               Nested(&T::stuModifiedTime, CopyInnerTimeInfo), &T::szMemo, &T::szGroup, &T::szAuthorityList,
               &T::nAuthorityNum, &T::bReserved, &T::bSharable, &T::nLevel, &T::nMaxMonitorChannels, &T::nAnonymous,
               &T::szPoliceID, &T::szPoliceName, Nested(&T::stuAuthorityDetail, CopyFilled<CopyAuthorityDetail>));
}

void CopyUserGroupInfo(const QX_UserGroupInfo* from, QX_UserGroupInfo* to)
{
    using T = QX_UserGroupInfo;
    CopyFields(from, to, &T::nID, &T::szName, &T::szMemo, &T::szAuthorityList, &T::nAuthorityNum,
               Nested(&T::stuAuthorityDetail, CopyFilled<CopyAuthorityDetail>));
}

void CopyActiveUserInfo(const QX_ActiveUserInfo* from, QX_ActiveUserInfo* to)
{
    using T = QX_ActiveUserInfo;
    CopyFields(from, to, &T::nID, &T::szName, &T::szGroup, &T::nGroupLevel, &T::szClientType, &T::szClientAddress,
               Nested(&T::stuLoginTime, CopyInnerTimeInfo));
}

void CopyAuthorityInfo(const QX_AuthorityInfo* from, QX_AuthorityInfo* to)
{
    using T = QX_AuthorityInfo;
    CopyFields(from, to, &T::szName, &T::szMemo);
}

void CopyOperateUserParam(const QX_OperateUserParam* from, QX_OperateUserParam* to)
{
    using T = QX_OperateUserParam;
    CopyFields(from, to, &T::emType, &T::pData, &T::nWaitTime);
}

void CopyModifyGroupParam(const QX_ModifyGroupParam* from, QX_ModifyGroupParam* to)
{
    using T = QX_ModifyGroupParam;
    CopyFields(from, to, &T::pszName, &T::pGroup);
}

void CopyModifyUserParam(const QX_ModifyUserParam* from, QX_ModifyUserParam* to)
{
    using T = QX_ModifyUserParam;
    CopyFields(from, to, &T::pszName, &T::pUser);
}

void CopyModifyPasswordParam(const QX_ModifyPasswordParam* from, QX_ModifyPasswordParam* to)
{
    using T = QX_ModifyPasswordParam;
    CopyFields(from, to, &T::pszName, &T::pszOldPassword, &T::pszNewPassword);
}

void CopyBlockPeerParam(const QX_BlockPeerParam* from, QX_BlockPeerParam* to)
{
    using T = QX_BlockPeerParam;
    CopyFields(from, to, &T::nID, &T::nSeconds);
}

}  // namespace QX_QORLIX
