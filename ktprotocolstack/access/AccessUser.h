// The users that an access controller keeps.
#pragma once

#include "ktprotocolstack/access/AccessService.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::access {

// Optional blocks of a user. Reading fills those that the caller has allocated.
struct AccessUserFloorsEx2
{
    int32_t nFloorNum;
    char szFloors[256][16];
};

struct AccessUserInfoEx
{
    char szConsumptionTimeSections[42][34];
};

struct AccessMultiTimeSection
{
    int32_t nDoor;
    int32_t nTimeSectionNum;
    uint32_t nTimeSections[128];
    uint32_t nSpecialDaysSchedule[128];
    int32_t nSpecialDaysScheduleNum;
    uint8_t byReserved[508];
    Original original;
};
void Fields(Io& io, AccessMultiTimeSection& section);

struct AccessUserInfoEx2
{
    char szSecretProjectInfo[30][64];
    int32_t nSecretProjectInfoNum;
    int32_t nMultiTimeSectionNum;
    AccessMultiTimeSection stuMultiTimeSections[128];
};
void Fields(Io& io, AccessUserInfoEx2& info);

using AccessUserAuthority = int32_t;  // 0 and 1, which travel as 2 and 1; others are not sent
using GreenCNHealthStatus = int32_t;  // 1 to 4, one above the device's number; 0: none

struct AccessUserInfo
{
    static constexpr auto Callers()
    {
        return std::tuple{&AccessUserInfo::pstuFloorsEx2, &AccessUserInfo::pstuUserInfoEx,
                          &AccessUserInfo::pstuUserInfoEx2};
    }

    char szUserID[32];  // 31 characters: take longer ones from szUserIDEx, also for removals
    char szUserName[32];
    int32_t nUserType;
    int32_t nUserStatus;
    int32_t nUseTime;
    char szCitizenIDNo[32];
    char szPassword[64];
    int32_t nDoorNum;
    int32_t nDoors[32];
    int32_t nTimeSectionNum;
    int32_t nTimeSections[32];
    int32_t nSpecialDaysScheduleNum;
    int32_t nSpecialDaysSchedule[128];
    DateTime stuValidFrom;
    DateTime stuValidTo;
    BOOL bFirstEnter;
    int32_t nFirstEnterDoorNum;
    int32_t nFirstEnterDoors[32];
    AccessUserAuthority emAuthority;
    int32_t nRepeatEnterRouteTimeout;
    int32_t nFloorNum;
    char szFloors[64][16];
    int32_t nRoomNum;
    char szRoomNos[32][16];
    BOOL bFloorsEx;  // szFloorsEx is sent, unless only szFloors was changed since reading
    int32_t nFloorsExNum;
    char szFloorsEx[256][16];
    char szClassInfo[256];
    char szStudentNum[64];
    char szCitizenAddress[128];
    DateTime stuBirthday;
    Sex emSex;
    char szSection[128];
    char szSiteCode[32];
    char szPhoneNumber[32];
    char szDefaultFloor[8];
    BOOL bFloorsEx2;  // the next block is sent, unless one of the other two was changed
    AccessUserFloorsEx2* pstuFloorsEx2;
    BOOL bHealthStatus;
    int32_t nUserTimeSectionNum;
    char szUserTimeSections[6][20];
    char szEthnicity[64];
    int32_t nTypeOfCertificate;
    char szCountryOrAreaCode[8];
    char szCountryOrAreaName[64];
    char szCertificateVersionNumber[64];
    char szApplicationAgencyCode[64];
    char szIssuingAuthority[64];
    char szStartTimeOfCertificateValidity[64];
    char szEndTimeOfCertificateValidity[64];
    int32_t nSignNum;
    char szActualResidentialAddr[108];
    char szWorkClass[256];
    DateTime stuStartTimeInPeriodOfValidity;
    int32_t nTestItems;
    BOOL bUserNameEx;  // set by reading: szUserNameEx is sent, unless only szUserName was changed
    char szUserNameEx[128];
    BOOL bUserInfoEx;
    AccessUserInfoEx* pstuUserInfoEx;
    uint32_t nAuthOverdueTime;
    GreenCNHealthStatus emGreenCNHealthStatus;
    int32_t nAllowPermitFlag;
    int32_t nHolidayGroupIndex;
    DateTime stuUpdateTime;  // read as UTC, but a new one is sent as local time
    char szValidFroms[8][24];
    int32_t nValidFromNum;
    int32_t nValidToNum;
    char szValidTos[8][24];
    char szUserIDEx[128];
    BOOL bUserIDEx;  // set by reading: szUserIDEx is sent, unless only szUserID was changed
    int32_t nFinancialUserType;
    int32_t nCustomUserType;
    uint32_t nCustomUserTypeValue;
    QX_DateTimeEx stuAllowCheckInTime;
    QX_DateTimeEx stuAllowCheckOutTime;
    AccessUserInfoEx2* pstuUserInfoEx2;
    BOOL bUserInfoEx2;
    uint8_t byReserved[644];
    Original original;
};
void Fields(Io& io, AccessUserInfo& user);
bool ParseAccessUserInfo(const Value& obj, AccessUserInfo& user);

enum AccessUserPackOption : int32_t
{
    kEthnicityIsMinzu = 2,  // sends "Minzu" instead of "Ethnicity", as older devices expect
};
void PackAccessUserInfo(const AccessUserInfo& user, Value& obj, int32_t packOptions);

struct AccessUserInsertParam
{
    uint32_t dwSize = sizeof(AccessUserInsertParam);
    int32_t nUserNum;
    AccessUserInfo* pUserInfo;  // allocated by the caller
    int32_t nPackOptions;       // AccessUserPackOption
};
bool Fields(Io& io, AccessUserInsertParam& users);  // false: a null pointer with a count above 0

struct AccessUserGetInfo  // the caller allocates the arrays
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(AccessUserGetInfo);
    int32_t nMaxNum;
    AccessUserInfo* pUserInfo;
    AccessFailCode* pFailCodes;
};
void Fields(Io& io, AccessUserGetInfo& info);
void ReadRefusal(const Value& detail, AccessUserGetInfo& info);

using COperateAccessUserService_Insert = BatchRequest<"AccessUser.insertMulti", AccessUserInsertParam>;
using COperateAccessUserService_Get = ListRequest<"AccessUser.list", AccessUserIDListParam, AccessUserGetInfo>;
using COperateAccessUserService_Remove = RemoveRequest<"AccessUser.removeMulti", AccessUserIDListParam>;
using COperateAccessUserService_Clear = AccessRequest<"AccessUser.removeAll">;
using CReqUserInfoServiceStartFind = StartFind<"AccessUser.startFind", AccessUserFindCondition>;
using CReqUserInfoServiceDoFind = DoFind<"AccessUser.doFind", AccessUserInfo>;

class CReqUserInfoServiceStopFind : public StopFind<"AccessUser.stopFind">
{
public:
    uint32_t nErrCodes = 0;  // "ErrCodes" of the answer

protected:
    bool ParseResult(const Value& answer) override;
};

}  // namespace kt::access
