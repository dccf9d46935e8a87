#include "ktprotocolstack/records/AccessRecords.h"

#include <algorithm>

#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "Utils/TextFields.h"
#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/TwoForms.h"

namespace kt::records {
namespace {

// The older members hold the first 32 elements of a list, the newer ones the first 128.
template <class T>
void Doors(Io& io, T& r)
{
    constexpr unsigned kForm = NullWhenEmpty | NegativeIsNone;
    const bool usesEx = r.bUseExLists != 0;
    if (io.Has("Doors", arrayValue))
        io("Doors", ShortOrLongList{r.nDoorNum, r.nDoors, r.nDoorNumEx, r.nDoorsEx, usesEx, kForm});
    if (io.Has("TimeSections", arrayValue))
        io("TimeSections", ShortOrLongList{r.nTimeSectionNum, r.nTimeSectionNo, r.nTimeSectionNumEx, r.nTimeSectionNoEx,
                                           usesEx, kForm});
    const auto isLong = [&](const Value& list) { return list.isArray() && list.size() > std::size(r.nDoors); };
    if (isLong(io.In()["Doors"]) || isLong(io.In()["TimeSections"])) r.bUseExLists = 1;
}

// Of the three lists one is sent: the application's own, the long one or the short one.
void Floors(Io& io, AccessCardRecord& r)
{
    if (io.reads && io.In()["Floors"].isNull()) return;
    if (io.reads) {
        r.bFloorsEx = 1;
        r.bFloorsEx2 = r.pstuFloorsEx2 != nullptr;
    }
    if ((io.reads || r.bFloorsEx2) && !r.pstuFloorsEx2) LOG_INFO("The pstuFloorsEx2 is doesn't exit");
    const bool isBlocks = r.bFloorsEx2 && (r.pstuFloorsEx2 || !io.IsWhole()) &&
                          !io.IsChanged(r.nFloorNum, r.szFloors, r.nFloorNumEx, r.szFloorsEx);
    if ((io.reads || isBlocks) && r.pstuFloorsEx2)
        io("Floors", List{r.pstuFloorsEx2->nFloorNum, r.pstuFloorsEx2->szFloors});
    if (io.reads || !isBlocks)
        io("Floors", ShortOrLongList{r.nFloorNum, r.szFloors, r.nFloorNumEx, r.szFloorsEx, r.bFloorsEx != 0});
}

// Devices number the ways to open a door without a gap; the records leave out one number.
void Method(Io& io, int32_t& method)
{
    if (io.reads) {
        if (io.In()["Method"].isNull()) return;
        io("Method", PlusOne{method});
        method += method == 9 || method == 10;
    } else {
        int32_t sent = method - (method == 10 || method == 11);
        io("Method", PlusOne{sent});
    }
}

// One above the device's number, but 255 stays; 0: not given.
void RedScarf(Io& io, uint8_t& result)
{
    if (io.reads) {
        const Value& told = io.In()["ObjectProperties"]["RedScarfResult"];
        const uint8_t number = uint8_t(told.asUInt());
        result = told.isNull() ? 0 : std::max(number, uint8_t(number + 1));
    } else if (result != 0) {
        io.Out()["RedScarfResult"] = result == 255 ? 255 : result - 1;
    }
}

void Mask(Io& io, int32_t& mask)  // one above the device's number; 0: not given
{
    if (io.reads) {
        io("Mask", Unsigned{mask});
        if (mask != 0) io("Mask", PlusOne{mask});
    } else if (mask != 1) {
        int32_t none = 1;
        io("Mask", PlusOne{mask == 0 ? none : mask});
    }
}

void CitizenIDEnd(Io& io, AccessCardEventRecord& r)
{
    if (io.reads) r.bCitizenIDEndless = io.In()["CitizenIDEnd"].asString() == "Endless";
    if (r.bCitizenIDEndless != 1)
        io("CitizenIDEnd", TimeText{r.stuCitizenIDEnd, Date});
    else if (!io.reads)
        io.Out()["CitizenIDEnd"] = "Endless";
}

void Companions(Io& io, AccessCardEventRecord& r)
{
    constexpr uint32_t kMost = std::extent_v<decltype(r.stuCompanions)>;
    uint32_t count = uint32_t(r.nCompanionNum);
    if (io.reads) {
        const Value &names = io.In()["CompanionNames"], &cards = io.In()["CompanionCards"];
        count = std::max(names.isArray() ? names.size() : 0, cards.isArray() ? cards.size() : 0);
        r.nCompanionNum = int32_t(std::min(count, kMost));
    }
    if (count == 0) return;
    Io names = io.At("CompanionNames"), cards = io.At("CompanionCards");
    for (uint32_t i = 0; i < std::min(count, kMost); ++i) {
        Io name = names.Element(i), card = cards.Element(i);
        Convert(name, r.stuCompanions[i].szCompanionName);
        Convert(card, r.stuCompanions[i].szCompanionCard);
    }
}

}  // namespace

void Fields(Io& io, AccessFingerprintPacket& r)
{
    io("Length", r.nLength)("Count", r.nCount)("DuressIndex", r.nDuressIndex);
}

void Fields(Io& io, AccessTemperatureInfo& r)
{
    io.IfPresent("CurrentTemperature", r.fCurrentTemperature).IfPresent("IsOverTemperature", r.bIsOverTemperature);
    io.IfPresent("TemperatureUnit", Range{r.emTemperatureUnit, 0, 2, -1});
}

void Fields(Io& io, AccessCardRecord& r)
{
    io.IfPresent("CreateTime", RecordTime{r.stuCreateTime}).IfPresent("CardNo", r.szCardNo);
    io.IfPresent("UserID", r.szUserID).IfPresent("CardStatus", r.nCardStatus).IfPresent("CardType", r.nCardType);
    io.IfPresent("Password", r.szPassword).IfPresent("UseTime", r.nUseTime);
    io.IfPresent("ValidDateStart", r.stuValidStartTime).IfPresent("ValidDateEnd", r.stuValidEndTime);
    io.IfPresent("IsValid", r.bIsValid).IfPresent("FirstEnter", r.bFirstEnter).IfPresent("CardName", r.szCardName);
    io.IfPresent("ZRQPosition", r.szZRQPosition)("Handicap", r.bHandicap);
    io.IfPresent("DynamicCheckCode", r.szDynamicCheckCode);
    io.IfPresent("RepeatEnterRouteTimeout", r.nRepeatEnterRouteTimeout).IfPresent("CitizenIDNo", r.szCitizenIDNo);
    io.IfPresent("UserType", r.nUserType).IfPresent("Section", r.szSection)("Score", r.nScore);
    io("CompanyName", r.szCompanyName).IfPresent("SectionID", r.nSectionID)("Role", r.szRole)("ProjNo", r.szProjNo);
    io("ProjName", r.szProjName)("BuilderName", r.szBuilderName)("BuilderID", r.szBuilderID);
    io("BuilderType", r.szBuilderType)("BuilderTypeID", r.szBuilderTypeID)("PictureID", r.szPictureID);
    io("ContractID", r.szContractID)("WorkerTypeID", r.szWorkerTypeID)("WorkerTypeName", r.szWorkerTypeName);
    io("PersonStatus", r.bPersonStatus)("CompanionName", r.szCompanionName)("CompanionCompany", r.szCompanionCompany);
    io("TempAuthDateStart", r.stuTempAuthTimeStart)("TempAuthDateStop", r.stuTempAuthTimeStop);
    io("SubUserID", r.szSubUserID)("PhoneNumber", r.szPhoneNumber)("PhotoPath", r.szPhotoPath)("Cause", r.szCause);
    io("CompanionCard", r.szCompanionCard)("CitizenAddress", r.szCitizenAddress);
    io("Birthday", TimeText{r.stuBirthday, Date}).IfPresent("DefaultFloor", r.szDefaultFloor);
    io.IfPresent("WorkClass", r.szWorkClass)("StartTimeInPeriodOfValidity", r.stuStartTimeInPeriodOfValidity);
    io.IfPresent("TestItems", r.nTestItems).IfPresent("AuthOverdueTime", r.nAuthOverdueTime);
    Doors(io, r);
    Floors(io, r);
    if (io.reads ? r.bEnableFingerprint == 1 : r.bEnableFingerprint != 0)
        io.IfPresent("FingerprintPacket", r.stuFingerprint);
    io.IfPresent("FaceData", List{r.nFaceDataNum, r.szFaceData});
    if (io.Has("RepeatEnterRoute", arrayValue))
        io("RepeatEnterRoute", List{r.nRepeatEnterRouteNum, r.nRepeatEnterRoute, ArrayWhenEmpty});
    if (io.reads)
        io.IfPresent("SpecialDaysSchedule", List{r.nSpecialDaysScheduleNum, r.nSpecialDaysSchedule});
    else
        io("SpecialDaysSchedule", ListOf<Signed>(r.nSpecialDaysScheduleNum, r.nSpecialDaysSchedule));
    io.IfPresent("UserTimeSections", List{r.nUserTimeSectionNum, r.szUserTimeSections});
    io.IfPresent("ConsumptionTimeSections", List{r.nConsumptionTimeSectionNum, r.szConsumptionTimeSections});
    io("Sex", r.emSex);
    if (io.reads || r.emAuthority == 1 || r.emAuthority == 2) io("Authority", r.emAuthority);
    OneMore(io, "GreenCNHealthStatus", r.emGreenCNHealthStatus, 4);
    OneMore<UnsignedPlusOne>(io, "RentState", r.emRentState, 6);
    io.Optional("AllowPermitFlag", Range{r.emAllowPermitFlag, 1, 3, 0});
    if (io.reads) io.IfPresent("RecNo", r.nRecNo);
}

void Fields(Io& io, AccessPasswordRecord& r)
{
    io.IfPresent("CreateTime", RecordTime{r.stuCreateTime}).IfPresent("UserID", r.szUserID);
    io.IfPresent("OpenDoorPassword", r.szOpenDoorPassword).IfPresent("AlarmPassword", r.szAlarmPassword);
    io.IfPresent("ZRQPosition", r.szZRQPosition)("ValidDateStart", TimeText{r.stuValidStartTime, Compact});
    io("ValidDateEnd", TimeText{r.stuValidEndTime, Compact})("ValidCounts", r.nValidCounts);
    io.IfPresent("CitizenIDNo", r.szCitizenIDNo);
    Doors(io, r);
    if (io.reads) io.IfPresent("RecNo", r.nRecNo);
}

void Fields(Io& io, AccessHolidayRecord& r)
{
    io.IfString("DateStart", r.stuStartTime).IfString("DateEnd", r.stuEndTime).IfPresent("Enable", r.bEnable);
    io.IfPresent("HolidayNo", r.szHolidayNo).IfPresent("Name", r.szName);
    if (io.Has("Doors", arrayValue)) io("Doors", List{r.nDoorNum, r.nDoors});
    if (io.reads) io.IfPresent("RecNo", r.nRecNo);
}

void Fields(Io& io, ResidentInfoRecord& r)
{
    io("ResidentName", r.szResidentName)("CardNo", r.szCardNo).IfString("ValidDateStart", r.stuValidStartTime);
    io.IfString("ValidDateEnd", r.stuValidEndTime)("IC", r.szIC);
    if (io.reads) io.IfInt("RecNo", r.nRecNo);
}

void Fields(Io& io, AccessQrCodeRecord& r)
{
    io("QRCode", r.szQRCode).IfString("ValidDateStart", TimeText{r.stuValidStartTime, Compact});
    io.IfString("ValidDateEnd", TimeText{r.stuValidEndTime, Compact})("RoomNumber", r.szRoomNumber);
    io("UserID", r.szUserID);
    io.IfIntegral("LeftTimes", r.nLeftTimes);
    if (io.reads) io.IfInt("RecNo", r.nRecNo);
}

void Fields(Io& io, AccessBluetoothRecord& r)
{
    io("UserName", r.szUserName)("UserPassword", r.szUserPassword)("Mac", r.szMac)("Note", r.szNote);
    if (io.reads) io("RecNo", r.nRecNo);
}

void Fields(Io& io, AccessCommonPasswordRecord& r)
{
    io("CreateTime", RecordTime{r.stuCreateTime})("UserID", r.szUserID)("CommonPassword", r.szCommonPassword);
    io("ZRQNumber", r.szZRQNumber)("ValidFrom", r.stuValidFrom)("ValidTo", r.stuValidTo)("UseTimes", r.nUseTimes);
    io("LeftTimes", r.nLeftTimes);
    io("Doors", List{r.nDoorNum, r.nDoors});
    if (io.reads) io("RecNo", r.nRecNo);
}

void ListAccessCardEvent(Io& io, AccessCardEventRecord& r, int32_t options)
{
    Convert(io, r);
    if (!io.reads && options & PackEthnicity) Rename(io.Out(), "CitizenIDMinzu", "CitizenIDEthnicity");
}

void Fields(Io& io, AccessCardEventRecord& r)
{
    io.IfPresent("RecNo", r.nRecNo)("CardNo", r.szCardNo)("Password", r.szPassword).IfPresent("Door", r.nDoor);
    io.IfPresent("UserID", r.szUserID).IfPresent("URL", r.szURL).IfPresent("AttendanceState", r.nAttendanceState);
    io.IfString("ClassNumber", r.szClassNumber).IfString("PhoneNumber", r.szPhoneNumber);
    io("CitizenIDResult", r.bCitizenIDResult)("CitizenIDName", r.szCitizenIDName);
    io("CitizenIDBirth", TimeText{r.stuCitizenIDBirth, Date})("CitizenIDAddress", r.szCitizenIDAddress);
    io("CitizenIDAuthority", r.szCitizenIDAuthority)("CitizenIDStart", TimeText{r.stuCitizenIDStart, Date});
    io("SnapFaceURL", r.szSnapFaceURL)("CitizenPictureURL", r.szCitizenPictureURL)("CitizenIDNo", r.szCitizenIDNo);
    io("Role", r.szRole)("ProjNo", r.szProjNo)("ProjName", r.szProjName)("BuilderName", r.szBuilderName);
    io("BuilderID", r.szBuilderID)("BuilderType", r.szBuilderType)("BuilderTypeID", r.szBuilderTypeID);
    io("PictureID", r.szPictureID)("ContractID", r.szContractID)("WorkerTypeID", r.szWorkerTypeID);
    io("WorkerTypeName", r.szWorkerTypeName)("PersonStatus", r.bPersonStatus)("FaceIndex", r.nFaceIndex);
    io.IfPresent("LiftNo", r.nLiftNo).IfPresent("QRCode", r.szQRCode).IfPresent("VaccinateFlag", r.nVaccinateFlag);
    io("VaccineName", r.szVaccineName)("TrafficPlate", r.szTrafficPlate)("HSJCReportDate", r.szHSJCReportDate);
    io("HSJCExpiresIn", r.nHSJCExpiresIn)("AntigenReportDate", r.szAntigenReportDate);
    io("AntigenExpiresIn", r.nAntigenExpiresIn)("LocationName", r.szLocationName);
    io("LocationAddress", r.szLocationAddress)("LocationType", r.szLocationType);
    Method(io, r.emMethod);
    io.IfString("CardName", ShortOrLong{r.szCardName, r.szCardNameEx, r.bCardNameEx});
    RedScarf(io, r.byRedScarfResult);
    Mask(io, r.emMask);
    CitizenIDEnd(io, r);
    Companions(io, r);
    io.IfPresent("Type", r.emEntryType);
    io("Sex", r.emSex)("HSJCResult", Default{r.emHSJCResult, -1});
    io("AntigenStatus", Default{r.emAntigenStatus, -1});
    io.IfPresent("TravelCodeColor", r.emTravelCodeColor);
    io("VaccinateDate", List{r.nVaccinateDateNum, r.szVaccinateDate});
    io("PassingCity", List{r.nPassingCityNum, r.szPassingCity});
    int32_t sex = r.emCitizenIDSex == 3 ? 9 : r.emCitizenIDSex;  // not given
    io("CitizenIDSex", sex);
    if (io.reads) r.emCitizenIDSex = sex == 9 ? 3 : sex;
    if (!io.reads) {
        io("DateTime", RecordTime{r.stuTime})("CreateTime", RecordTime{r.stuTime});
        io(NameIn(io, r, "CitizenIDMinzu", "CitizenIDEthnicity"), r.nCitizenIDEthnicity);
        io("Status", OneOrZero{r.bStatus})("CreateTimeRealUTC", Unsigned{r.nCreateTimeRealUTC});
        return;
    }
    io.IfPresent("Status", r.bStatus).IfPresent("CreateTimeRealUTC", r.nCreateTimeRealUTC);
    if (io.In()["CreateTime"].isNull()) io.IfPresent("DateTime", SignedRecordTime{{r.stuTime}});
    io.IfPresent("CreateTime", SignedRecordTime{{r.stuTime}});
    if (io.In()["CitizenIDEthnicity"].isNull()) io.IfPresent("CitizenIDMinzu", r.nCitizenIDEthnicity);
    io.IfPresent("CitizenIDEthnicity", r.nCitizenIDEthnicity);
    Fields(io, r.stuTemperature);
    io("CardType", Default{r.nCardType, -1})("HatColor", r.emHatColor);
    io.IfPresent("QRCodeIsExpired", Range{r.emQRCodeIsExpired, 1, 2, 0});
    io.IfPresent("QRCodeState", r.emQRCodeState);
    io.IfPresent("LiftCaller", Range{r.emLiftCaller, 0, 4, 0}).IfPresent("TestItems", Range{r.emTestItems, 0, 4, -1});
    io.IfPresent("ESDResult", Range{r.emESDResult, 0, 6, -1});
    io.IfPresent("ReaderID", r.szReaderID).IfPresent("ErrorCode", r.nErrorCode).IfPresent("RecordURL", r.szRecordURL);
    io.IfPresent("Numbers", r.nNumbers).IfString("SN", r.szSN)("HatType", r.nHatType)("Score", r.nScore);
    io("FaceCheck", r.nFaceCheck).IfPresent("QRCodeValidTo", r.stuQRCodeValidTo)("BlockId", r.nBlockId);
    io("Section", r.szSection)("WorkClass", r.szWorkClass)("HandValue", r.nHandValue);
    io("LeftFootValue", r.nLeftFootValue)("RightFootValue", r.nRightFootValue)("RecordLocalUrl", r.szRecordLocalUrl);
    io("CheckOutType", r.szCheckOutType)("CheckOutCause", r.szCheckOutCause);
}

void Fields(Io& io, AccessAlarmRecord& r)
{
    io("EventCode", r.emEventCode)("Method", r.emMethod);
    io.IfPresent("CreateTimeRealUTC", Utc{r.stuCreateTimeRealUTC});
    io("RecNo", r.nRecNo)("UserID", r.szUserID)("DevAddrs", r.nDevAddrs)("IndexNum", r.nIndexNum)("Time", r.stuTime);
    io("ReaderID", r.szReaderID);
}

void Fields(Io& io, AccessDoorStatusRecord& r)
{
    io("CreateTime", Utc{r.stuCreateTime})("Status", r.emStatus);
    io("RecNo", r.nRecNo)("URL", r.szURL)("DoorIndex", r.nDoorIndex);
}

bool PackAccessCardEventRecord(Value& value, const AccessCardEventRecord* record, int32_t options)
{
    Io io = Io::Writer(value);
    return record &&
           WithinAllowance([&] { ListAccessCardEvent(io, const_cast<AccessCardEventRecord&>(*record), options); });
}

void CopyAccessCardSubRecord(const AccessCardSubRecord* from, AccessCardSubRecord* to)
{
    using T = AccessCardSubRecord;
    CopyFields(from, to, &T::nLength, &T::nCount, &T::pPacketData);
}

void CopyAccessCardRecord(const AccessCardRecord* from, AccessCardRecord* to)
{
    using T = AccessCardRecord;
    CopyFields(
        from, to, &T::nRecNo, &T::stuCreateTime, &T::szCardNo, &T::szUserID, &T::nCardStatus, &T::nCardType,
        &T::szPassword, &T::nDoorNum, &T::nDoors, &T::nTimeSectionNum, &T::nTimeSectionNo, &T::nUseTime,
        &T::stuValidStartTime, &T::stuValidEndTime, &T::bIsValid, Nested(&T::stuSubRecord, CopyAccessCardSubRecord),
        &T::bFirstEnter, &T::szCardName, &T::szZRQPosition, &T::bHandicap, &T::bEnableFingerprint, &T::stuFingerprint,
        &T::nFaceDataNum, &T::szFaceData, &T::szDynamicCheckCode, &T::nRepeatEnterRouteNum, &T::nRepeatEnterRoute,
        &T::nRepeatEnterRouteTimeout, &T::bUseExLists, &T::nDoorNumEx, &T::nDoorsEx, &T::nTimeSectionNumEx,
        &T::nTimeSectionNoEx, &T::szCitizenIDNo, &T::nSpecialDaysScheduleNum, &T::nSpecialDaysSchedule, &T::nUserType,
        &T::nFloorNum, &T::szFloors, &T::szSection, &T::nScore, &T::szCompanyName, &T::nSectionID, &T::emSex,
        &T::szRole, &T::szProjNo, &T::szProjName, &T::szBuilderName, &T::szBuilderID, &T::szBuilderType,
        &T::szBuilderTypeID, &T::szPictureID, &T::szContractID, &T::szWorkerTypeID, &T::szWorkerTypeName,
        &T::bPersonStatus, &T::emAuthority, &T::szCompanionName, &T::szCompanionCompany, &T::stuTempAuthTimeStart,
        &T::stuTempAuthTimeStop, &T::bFloorsEx, &T::nFloorNumEx, &T::szFloorsEx, &T::szSubUserID, &T::szPhoneNumber,
        &T::szPhotoPath, &T::szCause, &T::szCompanionCard, &T::szCitizenAddress, &T::stuBirthday, &T::bFloorsEx2,
        &T::pstuFloorsEx2, &T::szDefaultFloor, &T::nUserTimeSectionNum, &T::szUserTimeSections, &T::szWorkClass,
        &T::stuStartTimeInPeriodOfValidity, &T::nTestItems, &T::nAuthOverdueTime, &T::emGreenCNHealthStatus,
        &T::emAllowPermitFlag, &T::emRentState, &T::nConsumptionTimeSectionNum, &T::szConsumptionTimeSections);
}

void CopyAccessPasswordRecord(const AccessPasswordRecord* from, AccessPasswordRecord* to)
{
    using T = AccessPasswordRecord;
    CopyFields(from, to, &T::nRecNo, &T::stuCreateTime, &T::szUserID, &T::szOpenDoorPassword, &T::szAlarmPassword,
               &T::nDoorNum, &T::nDoors, &T::szZRQPosition, &T::nTimeSectionNum, &T::nTimeSectionNo, &T::bUseExLists,
               &T::nDoorNumEx, &T::nDoorsEx, &T::nTimeSectionNumEx, &T::nTimeSectionNoEx, &T::stuValidStartTime,
               &T::stuValidEndTime, &T::nValidCounts, &T::szCitizenIDNo);
}

void CopyAccessHolidayRecord(const AccessHolidayRecord* from, AccessHolidayRecord* to)
{
    using T = AccessHolidayRecord;
    CopyFields(from, to, &T::nRecNo, &T::nDoorNum, &T::nDoors, &T::stuStartTime, &T::stuEndTime, &T::bEnable,
               &T::szHolidayNo, &T::szName);
}

void CopyAccessCardEventRecord(const AccessCardEventRecord* from, AccessCardEventRecord* to)
{
    using T = AccessCardEventRecord;
    CopyFields(
        from, to, &T::nRecNo, &T::szCardNo, &T::szPassword, &T::stuTime, &T::bStatus, &T::emMethod, &T::nDoor,
        &T::szUserID, &T::nReserved, &T::szURL, &T::szReaderID, &T::nCardType, &T::nErrorCode, &T::szRecordURL,
        &T::nNumbers, &T::nAttendanceState, &T::emEntryType, &T::szClassNumber, &T::szPhoneNumber, &T::szCardName,
        &T::szSN, &T::bCitizenIDResult, &T::szCitizenIDName, &T::byRedScarfResult, &T::emCitizenIDSex,
        &T::nCitizenIDEthnicity, &T::stuCitizenIDBirth, &T::szCitizenIDAddress, &T::szCitizenIDAuthority,
        &T::stuCitizenIDStart, &T::stuCitizenIDEnd, &T::bCitizenIDEndless, &T::szSnapFaceURL, &T::szCitizenPictureURL,
        &T::szCitizenIDNo, &T::emSex, &T::szRole, &T::szProjNo, &T::szProjName, &T::szBuilderName, &T::szBuilderID,
        &T::szBuilderType, &T::szBuilderTypeID, &T::szPictureID, &T::szContractID, &T::szWorkerTypeID,
        &T::szWorkerTypeName, &T::bPersonStatus, &T::nHatType, &T::emHatColor, &T::stuTemperature, &T::byReserved,
        &T::nCompanionNum, &T::stuCompanions, &T::emMask, &T::nFaceIndex, &T::nScore, &T::nLiftNo, &T::szQRCode,
        &T::nFaceCheck, &T::emQRCodeIsExpired, &T::emQRCodeState, &T::stuQRCodeValidTo, &T::emLiftCaller, &T::nBlockId,
        &T::szSection, &T::szWorkClass, &T::emTestItems, &T::nHandValue, &T::nLeftFootValue, &T::nRightFootValue,
        &T::emESDResult, &T::byReserved1, &T::bCardNameEx, &T::szCardNameEx, &T::emHSJCResult, &T::nVaccinateFlag,
        &T::szVaccineName, &T::nVaccinateDateNum, &T::szVaccinateDate, &T::emTravelCodeColor, &T::nPassingCityNum,
        &T::szPassingCity, &T::szTrafficPlate, &T::szRecordLocalUrl, &T::szHSJCReportDate, &T::nHSJCExpiresIn,
        &T::szAntigenReportDate, &T::emAntigenStatus, &T::nAntigenExpiresIn, &T::szCheckOutType, &T::szCheckOutCause,
        &T::nCreateTimeRealUTC, &T::byReserved2, &T::szLocationName, &T::szLocationAddress, &T::szLocationType);
}

}  // namespace kt::records
