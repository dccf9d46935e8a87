#include <algorithm>
#include <functional>

#include "QXProtocolStack/UserManager.h"
#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "frontend/Device.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Manager.h"
#include "frontend/UserMgrFunMdl.h"

namespace QX_QORLIX {
namespace {

enum class Ask  // whether to ask the device first if it has the method
{
    No,
    Yes
};

int RunUserManager(CDevice* device, IPDU& request, Ask ask, int waitTime)
{
    if (const int status = ask == Ask::Yes ? CheckOffered(device, request, waitTime) : QX_OK) return status;
    const RemoteInstance users(device, "userManager", waitTime);
    return users ? RunRequest(device, request, waitTime, users.Id()) : users.Status();
}

template <class Record, class Request>
int List(CDevice* device, Request&& request, const std::vector<Record>& answer, Ask ask, int nMaxNum, Record* pRecords,
         void (*copy)(const Record*, Record*), int* pCount, int nWaitTime)
{
    *pCount = -1;
    if (nMaxNum > 0 && !pRecords) return QX_ERROR_PARAMETER;
    const int status = RunUserManager(device, request, ask, nWaitTime);
    if (status == QX_OK) *pCount = CopyToArray(answer, pRecords, nMaxNum, copy);
    return status;
}

// The caller's record, which must reach the end of the member `last`, at the library's own size.
template <class Record, class Last>
bool Take(const void* pData, Last Record::* last, Record& record, void (*copy)(const Record*, Record*))
{
    const auto* const given = static_cast<const Record*>(pData);
    if (!Holds(given, last)) return false;
    using Qorlix::Utils::InitRecord;
    InitRecord(record);
    copy(given, &record);
    return true;
}

template <class Account>
int FindInList(CDevice* device, IPDU& request, const std::vector<Account>& answer, const char* name, Account& account,
               int waitTime)
{
    if (const int status = RunUserManager(device, request, Ask::No, waitTime)) return status;
    const auto found = std::ranges::find(answer, std::string_view(name), [](const auto& one) { return one.szName; });
    if (found == answer.end())
        return LOG_FAIL(QX_ERROR_FAILED, "%s has no such user or group", device->GetIp().c_str());
    account = *found;
    return QX_OK;
}

int GetUserInfo(CDevice* device, const char* name, QX_UserInfo& user, int waitTime)
{
    CReqUserInfo request;
    request.in.value = name;
    const int status = RunUserManager(device, request, Ask::No, waitTime);
    if (status == QX_OK) user = request.out.value;
    return status;
}

int FindAccount(CDevice* device, const char* name, QX_UserInfo& user, int waitTime)
{
    const int status = GetUserInfo(device, name, user, waitTime);
    if (status == QX_OK || IsUnanswered(status)) return status;
    CReqUserList request;  // some devices only list their users
    return FindInList(device, request, request.out.value, name, user, waitTime);
}

int FindAccount(CDevice* device, const char* name, QX_UserGroupInfo& group, int waitTime)
{
    CReqUserGroupList request;
    return FindInList(device, request, request.out.groups, name, group, waitTime);
}

int GetUser(CDevice* device, void* pData, int waitTime)
{
    const auto user = std::make_unique<QX_UserInfo>();
    if (!Take(pData, &QX_UserInfo::szName, *user, CopyUserInfo)) return QX_ERROR_PARAMETER;
    const int status = GetUserInfo(device, user->szName, *user, waitTime);
    if (status == QX_OK) CopyUserInfo(user.get(), static_cast<QX_UserInfo*>(pData));
    return status;
}

// Asks what the device has only if a list is empty: one that was emptied must be told from one that it never named.
template <class Request, class Account>
int Modify(CDevice* device, Request& request, Account& account, Ask ask, int waitTime)
{
    if (const int status = ask == Ask::Yes ? CheckOffered(device, request, waitTime) : QX_OK) return status;
    if (HasEmptyList(account)) {
        const auto present = std::make_unique<Account>();
        if (const int status = FindAccount(device, request.in.pszName, *present, waitTime)) return status;
        ForgetUntoldLists(account, *present);
    }
    return RunUserManager(device, request, Ask::No, waitTime);
}

template <class Request>
int Delete(CDevice* device, const void* pData, Ask ask, int waitTime)
{
    Request request;
    request.in.value = static_cast<const char*>(pData);
    if (!*request.in.value) return QX_ERROR_PARAMETER;
    return RunUserManager(device, request, ask, waitTime);
}

int ModifyPassword(CDevice* device, CReqUserModifyPassword& request, int waitTime)
{
    request.challenge = device->GetChallenge();
    std::function<void()> changed = [] {};
    if (device->GetUserName() == request.in.pszName) {
        changed = [session = device->weak_from_this(), password = std::string(request.in.pszNewPassword)] {
            if (const auto alive = session.lock())
                CManager::Instance().GetDeviceFunMdl()->ChangePassword(*alive, password);
        };
    }
    // It is the new one even if the device says so too late.
    request.whenLate = [=](const RequestInfo&, const char* text, int length) {
        if (IPDU("").Deserialize(text, length) == QX_OK) changed();
    };
    const int status = RunUserManager(device, request, Ask::Yes, waitTime);
    if (status == QX_OK) changed();
    return status;
}

}  // namespace

int CUserMgrFunMdl::GetUserList(CDevice* device, int nMaxNum, QX_UserInfo* pUsers, int* pCount, int nWaitTime)
{
    CReqUserList request;
    return List(device, request, request.out.value, Ask::Yes, nMaxNum, pUsers, CopyUserInfo, pCount, nWaitTime);
}

int CUserMgrFunMdl::GetUserAuthorityList(CDevice* device, int nMaxNum, QX_AuthorityInfo* pAuthorities, int* pCount,
                                         int nWaitTime)
{
    CReqUserAuthorityList request;
    return List(device, request, request.out, Ask::No, nMaxNum, pAuthorities, CopyAuthorityInfo, pCount, nWaitTime);
}

int CUserMgrFunMdl::GetUserGroupList(CDevice* device, int nMaxNum, QX_UserGroupInfo* pGroups, int* pCount,
                                     int nWaitTime)
{
    CReqUserGroupList request;
    return List(device, request, request.out.groups, Ask::No, nMaxNum, pGroups, CopyUserGroupInfo, pCount, nWaitTime);
}

int CUserMgrFunMdl::GetActiveUserList(CDevice* device, int nMaxNum, QX_ActiveUserInfo* pUsers, int* pCount,
                                      int nWaitTime)
{
    CReqUserActiveList request;
    return List(device, request, request.out.value, Ask::Yes, nMaxNum, pUsers, CopyActiveUserInfo, pCount, nWaitTime);
}

int CUserMgrFunMdl::OperateUser(CDevice* device, const QX_OperateUserParam* pIn)
{
    QX_OperateUserParam in{};
    if (!Take(pIn, &QX_OperateUserParam::pData, in, CopyOperateUserParam) || !in.pData) return QX_ERROR_PARAMETER;
    const auto run = [&](IPDU& request, Ask ask) { return RunUserManager(device, request, ask, in.nWaitTime); };

    switch (in.emType) {
        case QX_USER_ADD_GROUP: {
            CReqUserAddGroup request;
            if (!Take(in.pData, &QX_UserGroupInfo::szName, request.in.value, CopyUserGroupInfo))
                return QX_ERROR_PARAMETER;
            return run(request, Ask::No);
        }
        case QX_USER_DELETE_GROUP:
            return Delete<CReqUserDeleteGroup>(device, in.pData, Ask::No, in.nWaitTime);
        case QX_USER_MODIFY_GROUP: {
            QX_ModifyGroupParam change{};
            CReqUserModifyGroup request;
            if (!Take(in.pData, &QX_ModifyGroupParam::pGroup, change, CopyModifyGroupParam) || !change.pszName ||
                !Take(change.pGroup, &QX_UserGroupInfo::szName, request.in.group, CopyUserGroupInfo)) {
                return QX_ERROR_PARAMETER;
            }
            request.in.pszName = change.pszName;
            return Modify(device, request, request.in.group, Ask::No, in.nWaitTime);
        }
        case QX_USER_ADD: {
            CReqUserAddUser request;
            if (!Take(in.pData, &QX_UserInfo::szPassword, request.in.value, CopyUserInfo)) return QX_ERROR_PARAMETER;
            request.challenge = device->GetChallenge();
            return run(request, Ask::Yes);
        }
        case QX_USER_DELETE:
            return Delete<CReqUserDeleteUser>(device, in.pData, Ask::Yes, in.nWaitTime);
        case QX_USER_MODIFY: {
            QX_ModifyUserParam change{};
            CReqUserModifyUser request;
            if (!Take(in.pData, &QX_ModifyUserParam::pUser, change, CopyModifyUserParam) || !change.pszName ||
                !Take(change.pUser, &QX_UserInfo::szName, request.in.user, CopyUserInfo)) {
                return QX_ERROR_PARAMETER;
            }
            request.in.pszName = change.pszName;
            return Modify(device, request, request.in.user, Ask::Yes, in.nWaitTime);
        }
        case QX_USER_MODIFY_PASSWORD: {
            CReqUserModifyPassword request;
            // A missing text would become an empty password.
            if (!Take(in.pData, &QX_ModifyPasswordParam::pszNewPassword, request.in, CopyModifyPasswordParam) ||
                !request.in.pszName || !request.in.pszOldPassword || !request.in.pszNewPassword) {
                return QX_ERROR_PARAMETER;
            }
            return ModifyPassword(device, request, in.nWaitTime);
        }
        case QX_USER_KICK_OUT: {
            CReqUserKickOut request;
            request.in.value = *static_cast<const uint32_t*>(in.pData);
            return run(request, Ask::No);
        }
        case QX_USER_BLOCK_PEER: {
            CReqUserBlockPeer request;
            if (!Take(in.pData, &QX_BlockPeerParam::nSeconds, request.in, CopyBlockPeerParam))
                return QX_ERROR_PARAMETER;
            return run(request, Ask::No);
        }
        case QX_USER_GET:
            return GetUser(device, in.pData, in.nWaitTime);
        default:
            return QX_ERROR_FAILED;
    }
}

}  // namespace QX_QORLIX
