#include "ktprotocolstack/access/AccessUser.h"

#include "Utils/Log.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::access {
namespace {

bool AreShort(const Value& floors)  // none has more than three characters
{
    if (!floors.isArray()) return true;
    for (const Value& floor : floors) {
        if (floor.asString().size() > 3) return false;
    }
    return true;
}

void Floors(Io& io, AccessUserInfo& r)
{
    const bool all = io.reads;
    const bool isBlocks = r.bFloorsEx2 && (r.pstuFloorsEx2 || !io.IsWhole()) &&
                          !io.IsChanged(r.nFloorNum, r.szFloors, r.nFloorsExNum, r.szFloorsEx);
    if (all || !isBlocks)
        io("Floors", ShortOrLongList{r.nFloorNum, r.szFloors, r.nFloorsExNum, r.szFloorsEx, r.bFloorsEx != 0});
    if (!r.pstuFloorsEx2) {
        if (all) LOG_INFO("The pstuFloorsEx2 is doesn't exit");
        if (!all && r.bFloorsEx2) LOG_INFO("The Device's extension floor does not exist");
    } else if (all || isBlocks) {
        io("Floors", List{r.pstuFloorsEx2->nFloorNum, r.pstuFloorsEx2->szFloors});
    }
    if (!all) return;
    const Value& floors = io.In()["Floors"];
    if (r.pstuFloorsEx2) r.bFloorsEx2 = 1;
    r.bFloorsEx = AreShort(floors) || floors.size() > std::size(r.szFloors);
}

void Blocks(Io& io, AccessUserInfo& r)
{
    if (io.reads || !io.IsEmptyNow(r.bUserInfoEx)) {
        if (!r.pstuUserInfoEx) {
            LOG_INFO(io.reads ? "The pstuUserInfoEx is doesn't exit"
                              : "The Device's extension suerinfo does not exist");
        } else {
            if (io.reads) *r.pstuUserInfoEx = {};
            io("ConsumptionTimeSections", r.pstuUserInfoEx->szConsumptionTimeSections);
            if (io.reads) r.bUserInfoEx = 1;
        }
    }
    if (io.reads || !io.IsEmptyNow(r.bUserInfoEx2)) {
        if (!r.pstuUserInfoEx2) {
            LOG_INFO("The pstuUserInfoEx2 is NULL");
        } else {
            Fields(io, *r.pstuUserInfoEx2);
            if (io.reads) r.bUserInfoEx2 = 1;
        }
    }
}

void Authority(Io& io, int32_t& authority)
{
    const int32_t number = io.In()["Authority"].asInt();
    if (io.reads)
        authority = number == 1 ? 1 : number == 2 ? 0 : authority;
    else if (authority == 0 || authority == 1)
        io.Out()["Authority"] = authority == 1 ? 1 : 2;
}

}  // namespace

void Fields(Io& io, AccessMultiTimeSection& section)
{
    io("Door", section.nDoor)("TimeSections", List{section.nTimeSectionNum, section.nTimeSections});
    io("SpecialDaysSchedule", List{section.nSpecialDaysScheduleNum, section.nSpecialDaysSchedule});
}

void Fields(Io& io, AccessUserInfoEx2& info)
{
    io("SecretProjectInfo", List{info.nSecretProjectInfoNum, info.szSecretProjectInfo, NullWhenEmpty});
    io("MultiTimeSections", List{info.nMultiTimeSectionNum, info.stuMultiTimeSections, NullWhenEmpty});
}

void Fields(Io& io, AccessUserInfo& r)
{
    if (!io.Has()) return;
    io("UserID", ShortOrLong{r.szUserID, r.szUserIDEx, r.bUserIDEx});
    io("UserName", ShortOrLong{r.szUserName, r.szUserNameEx, r.bUserNameEx});
    // Written as they are, but never read as negative.
    for (auto [key, number] : {std::pair{"UserType", &r.nUserType},
                               {"UseTime", &r.nUseTime},
                               {"SignNum", &r.nSignNum},
                               {"HolidayGroupIndex", &r.nHolidayGroupIndex}}) {
        io.reads ? io(key, Unsigned{*number}) : io(key, *number);
    }
    io("UserStatus", Unsigned{r.nUserStatus});
    io("CitizenIDNo", r.szCitizenIDNo)("Password", r.szPassword);
    io("Doors", List{r.nDoorNum, r.nDoors, NegativeIsNone});
    io("TimeSections", List{r.nTimeSectionNum, r.nTimeSections, NegativeIsNone});
    io("SpecialDaysSchedule", List{r.nSpecialDaysScheduleNum, r.nSpecialDaysSchedule, NegativeIsNone});
    io("ValidFrom", r.stuValidFrom)("ValidTo", r.stuValidTo)("IsFirstEnter", r.bFirstEnter);
    io("FirstEnterDoors", List{r.nFirstEnterDoorNum, r.nFirstEnterDoors, NegativeIsNone});
    io("RepeatEnterRouteTimeout", r.nRepeatEnterRouteTimeout);
    Authority(io, r.emAuthority);
    Floors(io, r);
    io("RoomNo", List{r.nRoomNum, r.szRoomNos, NegativeIsNone})("ClassInfo", r.szClassInfo);
    io("StudentNum", r.szStudentNum)("CitizenAddress", r.szCitizenAddress)("Birthday", TimeText{r.stuBirthday, Date});
    io("Sex", r.emSex)("Section", r.szSection)("SiteCode", r.szSiteCode);
    io("PhoneNumber", r.szPhoneNumber)("DefaultFloor", r.szDefaultFloor)("HealthStatus", r.bHealthStatus);
    io("UserTimeSections", List{r.nUserTimeSectionNum, r.szUserTimeSections});
    io.IfPresent(NameIn(io, r, "Ethnicity", "Minzu"), r.szEthnicity);
    io("TypeOfCertificate", Range{r.nTypeOfCertificate, 1, 9, 0})("CountryOrAreaCode", r.szCountryOrAreaCode);
    io("CountryOrAreaName", r.szCountryOrAreaName)("CertificateVersionNumber", r.szCertificateVersionNumber);
    io("ApplicationAgencyCode", r.szApplicationAgencyCode)("IssuingAuthority", r.szIssuingAuthority);
    io("StartTimeOfCertificateValidity", r.szStartTimeOfCertificateValidity);
    io("EndTimeOfCertificateValidity", r.szEndTimeOfCertificateValidity);
    io("ActualResidentialAddr", r.szActualResidentialAddr)("WorkClass", r.szWorkClass);
    io("StartTimeInPeriodOfValidity", r.stuStartTimeInPeriodOfValidity);
    io.IfPresent("TestItems", Range{r.nTestItems, 0, 4, -1}).IfPresent("AuthOverdueTime", r.nAuthOverdueTime);
    io.Optional("GreenCNHealthStatus", PlusOne{r.emGreenCNHealthStatus});
    if (io.reads && uint32_t(r.emGreenCNHealthStatus) > 4) r.emGreenCNHealthStatus = 0;
    io.Optional("AllowPermitFlag", Range{r.nAllowPermitFlag, 1, 3, 0});
    io("ValidFroms", List{r.nValidFromNum, r.szValidFroms})("ValidTos", List{r.nValidToNum, r.szValidTos});
    if (io.reads || r.nFinancialUserType >= 0) io("FinancialUserType", Default{r.nFinancialUserType, -1});
    io.IfPresent("CustomUserType", r.nCustomUserType).IfPresent("CustomUserTypeValue", r.nCustomUserTypeValue);
    if (io.reads)
        io.IfPresent("UpdateTime", Utc{r.stuUpdateTime});
    else if (r.stuUpdateTime.nYear != 0)  // callers give local time
        io("UpdateTime", LocalTime{r.stuUpdateTime});
    io.IfPresent("AllowCheckInTime", LooseTime{r.stuAllowCheckInTime});
    io.IfPresent("AllowCheckOutTime", LooseTime{r.stuAllowCheckOutTime});
    Blocks(io, r);
}

bool ParseAccessUserInfo(const Value& obj, AccessUserInfo& user)
{
    return ParseRecord(obj, &user);
}

void PackAccessUserInfo(const AccessUserInfo& user, Value& obj, int32_t packOptions)
{
    Write(obj, user);
    if (packOptions & kEthnicityIsMinzu) Rename(obj, "Ethnicity", "Minzu");
}

bool Fields(Io& io, AccessUserInsertParam& users)
{
    for (int32_t i = 0; i < users.nUserNum; ++i) {
        if (!users.pUserInfo) return false;
        PackAccessUserInfo(users.pUserInfo[i], io.Out()["UserList"][i], users.nPackOptions);
    }
    return true;
}

void Fields(Io& io, AccessUserGetInfo& info)
{
    io("Users", Room{info.pUserInfo, info.nMaxNum, ReadsAll});
}

void ReadRefusal(const Value& detail, AccessUserGetInfo& info)
{
    Read(detail, info);
    ReadFailCodeOfEach(detail, "Users", info.nMaxNum, info.pFailCodes);
}

bool CReqUserInfoServiceStopFind::ParseResult(const Value& answer)
{
    nErrCodes = answer["ErrCodes"].asUInt();
    return true;
}

}  // namespace kt::access
