#include "ktprotocolstack/access/Attendance.h"

namespace kt::access {

void Fields(Io& io, AttendanceUserInfo& r)
{
    io("UserID", r.szUserID)("UserName", r.szUserName)("CardNo", r.szCardNo)("Authority", r.nAuthority);
    io("Password", r.szPassword)("PhotoLength", r.nPhotoLength)("ClassNumber", r.szClassNumber);
    io("PhoneNumber", r.szPhoneNumber);
    io.reads ? io("CardType", r.nCardType) : io("CardType", Signed{r.nCardType});
}

void Fields(Io& io, AttendanceUserParam& r)
{
    io("userInfo", r.stuUserInfo);
}

void Fields(Io& io, AttendanceUserIdParam& r)
{
    io("UserID", r.szUserID);
}

bool Fields(Io& io, AttendanceGetUserInfo& r)
{
    return io.Needs("userInfo", r.stuUserInfo);
}

void Fields(Io& io, AttendanceFindUserParam& r)
{
    io("offset", r.nOffset)("count", r.nCount);
}

bool Fields(Io& io, AttendanceFindUserInfo& r)
{
    if (!io.Has("userInfo", arrayValue)) return false;
    io("total", r.nTotal);
    io("userInfo", List{r.nRetUserCount, r.pstuUserInfo, r.nMaxUserCount, NegativeIsNone | CountsNull});
    return true;
}

bool Fields(Io& io, AttendanceStateInfo& r)
{
    return io.Needs("state", r.nState);
}

void Fields(Io& io, AttendanceOvertimeResult& r)
{
    io("Type", r.nType)("UserID", r.szUserID)("UserName", r.szUserName);
    io("RemainingOvertimeLimit", r.fRemainingOvertimeLimit)("Result", r.bResult);
}

}  // namespace kt::access
