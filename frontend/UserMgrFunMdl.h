// A device's users and groups.
#pragma once

#include "api/Qorlix.h"
#include "frontend/FunMdl.h"

namespace QX_QORLIX {

class CUserMgrFunMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;

    int GetUserList(CDevice* device, int nMaxNum, QX_UserInfo* pUsers, int* pCount, int nWaitTime);
    int GetUserAuthorityList(CDevice* device, int nMaxNum, QX_AuthorityInfo* pAuthorities, int* pCount, int nWaitTime);
    int GetUserGroupList(CDevice* device, int nMaxNum, QX_UserGroupInfo* pGroups, int* pCount, int nWaitTime);
    int GetActiveUserList(CDevice* device, int nMaxNum, QX_ActiveUserInfo* pUsers, int* pCount, int nWaitTime);
    int OperateUser(CDevice* device, const QX_OperateUserParam* pIn);
};

}  // namespace QX_QORLIX
