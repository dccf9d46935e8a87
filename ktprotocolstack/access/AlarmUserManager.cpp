#include "ktprotocolstack/access/AlarmUserManager.h"

#include "ktprotocolstack/base/ArmNames.h"

namespace kt::access {
namespace {

constexpr const char* kAlarmUserType[] = {"", "Keypad", "ICCard", "RemoteControl", "Mobile", "Key"};
constexpr const char* kAlarmUserState[] = {"", "NotPresent", "Inactivated", "Activated"};
constexpr const char* kAlarmUserAuthorityType[] = {"",          "Arming",          "ForceArming",  "Disarm",
                                                   "Bypass",    "PermanentBypass", "AlarmConfirm", "QueryLog",
                                                   "DebugMode", "Upgrade",         "SystemConfig", "UserManagement"};
constexpr const char* kAlarmUserGroupType[] = {"", "Admin", "Installer", "Manufacturer", "Operator"};
constexpr const char* kOneClickArmTriggerType[] = {"", "Impulse", "Bistable"};

}  // namespace

void Fields(Io& io, OneClickArmingInfo& r)
{
    io("Enable", r.bEnable)("Function", r.nFunction);
    io("TriggerOption", Names{r.emTriggerOption, kOneClickArmTriggerType});
    io("ArmProfile", Names{r.emArmProfile, kArmProfiles});
    io("ArmMode", Names{r.emArmMode, kArmModes});
}

void Fields(Io& io, AlarmUserInfoEx& r)
{
    io("DuressPassword", r.szDuressPassword)("Card", List{r.nCardNum, r.szCards});
}

void Fields(Io& io, AlarmUserInfo& r)
{
    io("Id", r.szId)("Status", Names{r.emStatus, kAlarmUserState})("Name", r.szName)("Password", r.szPassword);
    io("AuthorityList", ListOf<Names>(r.nAuthorityNum, r.emAuthorities, kAlarmUserAuthorityType));
    io("Group", Names{r.emGroup, kAlarmUserGroupType})("UserType", Names{r.emUserType, kAlarmUserType});
    io("Reserved", r.bReserved)("Interval", r.nInterval)("AccessAllowTime", r.stuAccessAllowTime)("Memo", r.szMemo);
    io("SubSystems", List{r.nSubSystemNum, r.nSubSystems})("Zones", List{r.nZoneNum, r.nZones});
    io("OneClickArming", r.stuOneClickArming);
    if (r.pstuEx) Fields(io, *r.pstuEx);
}

void Fields(Io& io, AlarmUserConditionParam& r)
{
    io.At("Condition")("UserType", Names{r.emUserType, kAlarmUserType})("Status", Names{r.emStatus, kAlarmUserState});
}

void Fields(Io& io, AlarmUserIdParam& r)
{
    io("UserId", r.szUserId);
}

void Fields(Io& io, AlarmUserListInfo& r)
{
    io("UserInfos", List{r.nCount, r.stuUsers});
}

void Fields(Io& io, AlarmUserRecordInfo& r)
{
    io("UserInfo", r.stuUser);
}

void Fields(Io& io, AddAlarmUserParam& r)
{
    io("UserInfo", r.stuUser);
}

void Fields(Io& io, ModifyAlarmUserParam& r)
{
    io("UserId", r.szUserId)("UserInfo", r.stuUser);
}

void Fields(Io& io, ModifyAlarmUserPasswordParam& r)
{
    io("UserId", r.szUserId)("OldPassword", r.szOldPassword)("NewPassword", r.szNewPassword);
}

}  // namespace kt::access
