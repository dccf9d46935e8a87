// The accounts through which clients of the ONVIF standard use a device.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"

namespace kt::access {

inline constexpr const char* kOnvifUserGroups[] = {"", "admin", "operator", "user", "anonymous"};
using OnvifUserGroup = Named<kOnvifUserGroups>;

struct OnvifUserAddParam
{
    uint32_t dwSize = sizeof(OnvifUserAddParam);
    char szName[128];
    char szPassword[128];
    OnvifUserGroup nGroup;
};
static_assert(sizeof(OnvifUserAddParam) == 264);
void Fields(Io& io, OnvifUserAddParam& r);

struct OnvifPasswordModifyParam
{
    uint32_t dwSize = sizeof(OnvifPasswordModifyParam);
    char szName[128];
    char szPwd[128];
    char szPwdOld[128];
};
static_assert(sizeof(OnvifPasswordModifyParam) == 388);
void Fields(Io& io, OnvifPasswordModifyParam& r);

struct OnvifUserInfo
{
    char szName[128];
    char szPassword[128];
    DateTime stuPasswordModifiedTime;
    OnvifUserGroup nGroup;
    BOOL bReserved;
    uint8_t byReserved[512];
};
void Fields(Io& io, OnvifUserInfo& r);

struct OnvifUserModifyParam
{
    uint32_t dwSize = sizeof(OnvifUserModifyParam);
    char szUserName[128];  // the one to change
    char szName[128];
    char szPassword[128];
    DateTime stuPasswordModifiedTime;
    OnvifUserGroup nGroup;
    BOOL bReserved;
};
void Fields(Io& io, OnvifUserModifyParam& r);
inline constexpr auto PackOnvifUserModify = &PackRecord<OnvifUserModifyParam>;

struct OnvifUserList
{
    uint32_t dwSize = sizeof(OnvifUserList);
    int32_t nUserNum;
    std::vector<OnvifUserInfo> stuUser;
};
bool Fields(Io& io, OnvifUserList& r);
inline constexpr auto ParseOnvifUserList = &ParseRecord<OnvifUserList>;

using CReqAddOnvifUser = Request<"DockUser.addUser", OnvifUserAddParam, None, Answer::Result>;
using CReqModifyOnvifUserPassword = Request<"DockUser.modifyPassword", OnvifPasswordModifyParam, None, Answer::Result>;

}  // namespace kt::access
