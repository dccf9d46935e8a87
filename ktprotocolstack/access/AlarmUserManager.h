// The users of alarm panels: keypad codes, cards, remote controls, telephones and keys.
#pragma once

#include "ktprotocolstack/base/ArmNames.h"
#include "ktprotocolstack/base/Blank.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::access {

inline constexpr const char* kOneClickArmTriggerTypes[] = {"", "Impulse", "Bistable"};
using OneClickArmTriggerType = Named<kOneClickArmTriggerTypes>;

using OneClickArmProfileType = ArmProfile;
using OneClickArmModeType = AlarmRegionArmMode;

struct OneClickArmingInfo
{
    BOOL bEnable;
    int32_t nFunction;
    OneClickArmTriggerType emTriggerOption;
    OneClickArmProfileType emArmProfile;
    OneClickArmModeType emArmMode;
};
void Fields(Io& io, OneClickArmingInfo& r);

struct AlarmUserInfoEx
{
    char szDuressPassword[64];
    char szCards[64][32];
    int32_t nCardNum;
};
void Fields(Io& io, AlarmUserInfoEx& r);

inline constexpr const char* kAlarmUserStates[] = {"", "NotPresent", "Inactivated", "Activated"};
using AlarmUserState = Named<kAlarmUserStates>;

inline constexpr const char* kAlarmUserAuthorityTypes[] = {
    "",         "Arming",    "ForceArming", "Disarm",       "Bypass",        "PermanentBypass", "AlarmConfirm",
    "QueryLog", "DebugMode", "Upgrade",     "SystemConfig", "UserManagement"};
using AlarmUserAuthorityType = Named<kAlarmUserAuthorityTypes>;

inline constexpr const char* kAlarmUserGroupTypes[] = {"", "Admin", "Installer", "Manufacturer", "Operator"};
using AlarmUserGroupType = Named<kAlarmUserGroupTypes>;

inline constexpr const char* kAlarmUserTypes[] = {"", "Keypad", "ICCard", "RemoteControl", "Mobile", "Key"};
using AlarmUserType = Named<kAlarmUserTypes>;

struct AlarmUserInfo
{
    static constexpr auto Callers() { return std::tuple{&AlarmUserInfo::pstuEx}; }

    char szId[32];
    AlarmUserState emStatus;
    char szName[64];
    char szPassword[64];
    int32_t nAuthorityNum;
    AlarmUserAuthorityType emAuthorities[32];
    AlarmUserGroupType emGroup;
    BOOL bReserved;
    AlarmUserType emUserType;
    uint32_t nInterval;
    DateTime stuAccessAllowTime[2];
    char szMemo[32];
    int32_t nSubSystemNum;
    int32_t nSubSystems[64];
    int32_t nZoneNum;
    int32_t nZones[256];
    OneClickArmingInfo stuOneClickArming;
    uint8_t byReserved[256];
    AlarmUserInfoEx* pstuEx;  // allocated by the caller, for a duress password and cards
    uint8_t byReserved2[248];
    Original original;
};
void Fields(Io& io, AlarmUserInfo& r);

struct AlarmUserConditionParam
{
    uint32_t dwSize = sizeof(AlarmUserConditionParam);
    AlarmUserType emUserType;
    AlarmUserState emStatus;
};
void Fields(Io& io, AlarmUserConditionParam& r);

struct AlarmUserIdParam
{
    uint32_t dwSize = sizeof(AlarmUserIdParam);
    char szUserId[64];
};
void Fields(Io& io, AlarmUserIdParam& r);

struct AlarmUserListInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(AlarmUserListInfo);
    int32_t nCount;
    AlarmUserInfo stuUsers[512];
};
void Fields(Io& io, AlarmUserListInfo& r);

struct AlarmUserRecordInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(AlarmUserRecordInfo);
    AlarmUserInfo stuUser;
};
void Fields(Io& io, AlarmUserRecordInfo& r);

struct AddAlarmUserParam
{
    uint32_t dwSize = sizeof(AddAlarmUserParam);
    AlarmUserInfo stuUser;
};
void Fields(Io& io, AddAlarmUserParam& r);

struct ModifyAlarmUserParam
{
    uint32_t dwSize = sizeof(ModifyAlarmUserParam);
    char szUserId[64];
    AlarmUserInfo stuUser;
};
void Fields(Io& io, ModifyAlarmUserParam& r);

struct ModifyAlarmUserPasswordParam
{
    uint32_t dwSize = sizeof(ModifyAlarmUserPasswordParam);
    char szUserId[64];
    char szOldPassword[64];
    char szNewPassword[64];
};
void Fields(Io& io, ModifyAlarmUserPasswordParam& r);

using ReqGetAlarmUserInfoByCondition =
    Request<"AlarmUserManager.getUserInfoByCondition", AlarmUserConditionParam, AlarmUserListInfo>;
using CGetAlarmUserInfoAll = Request<"AlarmUserManager.getUserInfoAll", None, AlarmUserListInfo>;
using CGetAlarmUserInfo = Request<"AlarmUserManager.getUserInfo", AlarmUserIdParam, AlarmUserRecordInfo>;
using CReqAddAlarmUser = Request<"AlarmUserManager.addUser", AddAlarmUserParam, None, Answer::Result>;
using CReqModifyAlarmUser = Request<"AlarmUserManager.modifyUser", ModifyAlarmUserParam, None, Answer::Result>;
using CReqModifyAlarmUserPassword =
    Request<"AlarmUserManager.modifyPassword", ModifyAlarmUserPasswordParam, None, Answer::Result>;
using CReqDeleteAlarmUser = Targeted<Request<"AlarmUserManager.deleteUser", AlarmUserIdParam, None, Answer::Result>>;

}  // namespace kt::access
