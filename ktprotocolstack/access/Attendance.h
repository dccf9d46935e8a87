// The users of attendance terminals.
#pragma once

#include "ktprotocolstack/base/Blank.h"

namespace kt::access {

struct AttendanceUserInfo
{
    char szUserID[32];
    char szUserName[36];
    char szCardNo[32];
    int32_t nAuthority;
    char szPassword[32];
    int32_t nPhotoLength;
    char szClassNumber[32];
    char szPhoneNumber[16];
    uint32_t nCardType;
    uint8_t byReserved[204];
    Original original;
};
void Fields(Io& io, AttendanceUserInfo& r);

struct AttendanceUserParam
{
    uint32_t dwSize = sizeof(AttendanceUserParam);
    AttendanceUserInfo stuUserInfo;
    uint8_t byReserved[8];
};
void Fields(Io& io, AttendanceUserParam& r);

struct AttendanceUserIdParam
{
    uint32_t dwSize = sizeof(AttendanceUserIdParam);
    char szUserID[32];
};
static_assert(sizeof(AttendanceUserIdParam) == 36);
void Fields(Io& io, AttendanceUserIdParam& r);

struct AttendanceGetUserInfo
{
    uint32_t dwSize = sizeof(AttendanceGetUserInfo);
    AttendanceUserInfo stuUserInfo;
    uint8_t byReserved[16];
};
bool Fields(Io& io, AttendanceGetUserInfo& r);  // false: no user

struct AttendanceFindUserParam
{
    uint32_t dwSize = sizeof(AttendanceFindUserParam);
    int32_t nOffset;
    int32_t nCount;
};
static_assert(sizeof(AttendanceFindUserParam) == 12);
void Fields(Io& io, AttendanceFindUserParam& r);

struct AttendanceFindUserInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(AttendanceFindUserInfo);
    int32_t nTotal;  // on the device
    uint32_t nMaxUserCount;
    AttendanceUserInfo* pstuUserInfo;  // allocated by the caller
    int32_t nRetUserCount;
    uint8_t byReserved[20];
};
bool Fields(Io& io, AttendanceFindUserInfo& r);  // false: no list

struct AttendanceStateInfo
{
    uint32_t dwSize = sizeof(AttendanceStateInfo);
    int32_t nState;
};
bool Fields(Io& io, AttendanceStateInfo& r);
inline constexpr auto ParseAttendanceState = &ParseRecord<AttendanceStateInfo>;

struct AttendanceOvertimeResult
{
    uint32_t dwSize = sizeof(AttendanceOvertimeResult);
    int32_t nType;
    char szUserID[32];
    char szUserName[128];
    float fRemainingOvertimeLimit;
    BOOL bResult;
};
void Fields(Io& io, AttendanceOvertimeResult& r);
inline constexpr auto PackAttendanceOvertimeResult = &PackRecord<AttendanceOvertimeResult>;

using CReqAttendanceAddUser = Request<"Attendance.addUser", AttendanceUserParam>;
using CReqAttendanceModifyUser = Request<"Attendance.modifyUser", AttendanceUserParam>;
using CReqAttendanceDelUser = Targeted<Request<"Attendance.delUser", AttendanceUserIdParam>>;
using CReqAttendanceGetUser = Request<"Attendance.getUser", AttendanceUserIdParam, AttendanceGetUserInfo>;
using CReqAttendanceFindUser = Request<"Attendance.findUser", AttendanceFindUserParam, AttendanceFindUserInfo>;

}  // namespace kt::access
