#include "ktprotocolstack/access/AlarmUserManager.h"

#include <iterator>

#include "ktprotocolstack/base/ArmNames.h"

namespace kt::access {

void Fields(Io& io, OneClickArmingInfo& r)
{
    io("Enable", r.bEnable)("Function", r.nFunction);
    io("TriggerOption", r.emTriggerOption);
    io("ArmProfile", r.emArmProfile);
    io("ArmMode", r.emArmMode);
}

void Fields(Io& io, AlarmUserInfoEx& r)
{
    io("DuressPassword", r.szDuressPassword)("Card", List{r.nCardNum, r.szCards});
}

void Fields(Io& io, AlarmUserInfo& r)
{
    io("Id", r.szId)("Status", r.emStatus)("Name", r.szName)("Password", r.szPassword);
    io("AuthorityList", List{r.nAuthorityNum, r.emAuthorities});
    io("Group", r.emGroup)("UserType", r.emUserType);
    io("Reserved", r.bReserved)("Interval", r.nInterval)("AccessAllowTime", r.stuAccessAllowTime)("Memo", r.szMemo);
    io("SubSystems", List{r.nSubSystemNum, r.nSubSystems})("Zones", List{r.nZoneNum, r.nZones});
    io("OneClickArming", r.stuOneClickArming);
    if (r.pstuEx) Fields(io, *r.pstuEx);
}

void Fields(Io& io, AlarmUserConditionParam& r)
{
    io.At("Condition").IfSet("UserType", r.emUserType).IfSet("Status", r.emStatus);
}

void Fields(Io& io, AlarmUserIdParam& r)
{
    io("UserId", r.szUserId);
}

void Fields(Io& io, AlarmUserListInfo& r)
{
    io("UserInfos", List{r.nCount, r.stuUsers, std::ssize(r.stuUsers), 0});
}

void Fields(Io& io, AlarmUserRecordInfo& r)
{
    if (io.reads) Renew(r.stuUser);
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
