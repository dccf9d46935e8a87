#include "ktprotocolstack/records/CareRecords.h"

#include "Utils/NameTables.h"
#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/TwoForms.h"

namespace kt::records {
namespace {

// Long numbers of rooms have a member of their own.
template <class T>
void RoomNumber(Io& io, T& r)
{
    if (io.reads) {
        io.IfPresent("RoomNumber", r.szRoomNumber).IfPresent("RoomNumber", r.szRoomNumberEx);
        if (io.In()["RoomNumber"].asString().size() >= sizeof r.szRoomNumber) r.bUseRoomNumberEx = 1;
    } else if (io.Prefers(r.szRoomNumberEx, r.szRoomNumber, r.bUseRoomNumberEx != 0)) {
        io("RoomNumber", r.szRoomNumberEx);
    } else {
        io("RoomNumber", r.szRoomNumber);
    }
}

void Number(Io& io, uint32_t& number)  // of the record; goes back signed
{
    io.reads ? io.IfPresent("RecNo", number) : io("RecNo", Signed{number});
}

struct StayTime  // devices send a text, but expect seconds
{
    QX_DateTimeEx& time;
};
void Convert(Io& at, const StayTime& stay)
{
    if (at.reads)
        Convert(at, TimeText{stay.time, Milliseconds});
    else
        Convert(at, LocalTime{stay.time});
}

}  // namespace

void Fields(Io& io, CommodityNoticeRecord& r)
{
    io.IfString("SaleTime", r.stuSaleTime).IfString("Name", r.szName)("Source", r.emSource);
    io.IfString("URL", r.szURL).IfPresent("Price", r.fPrice).IfString("ID", r.szID)("Bargain", YesNo{r.emBargain});
    if (io.reads) io.IfInt("RecNo", r.nRecNo);
}

void Fields(Io& io, HealthCareNoticeRecord& r)
{
    io.IfString("StartTime", r.stuStartTime).IfString("EndTime", r.stuEndTime).IfString("Hospital", r.szHospital);
    io("Office", r.emOffice).IfString("OfficeNumber", r.szOfficeNumber);
    io.IfString("DoctorName", r.szDoctorName).IfString("ID", r.szID);
    if (io.reads) io.IfInt("RecNo", r.nRecNo);
}

void Fields(Io& io, SensorStateRecord& r)
{
    io.IfPresent("RecNo", r.nRecNo).IfPresent("time", Utc{r.stuTime}).IfPresent("ID", r.nID);
    io.IfPresent("Status", Signed{r.byStatus})
        .IfPresent("ExceptionCode", Signed{r.byExceptionCode})
        .IfPresent("SwitchOn", Signed{r.bySwitchOn});
    io.IfPresent("PowerVoltage", r.nPowerVoltage).IfPresent("PowerCurrent", r.nPowerCurrent);
    io.IfPresent("PowerValue", r.nPowerValue).IfPresent("ActualValue", r.dActualValue).IfPresent("Name", r.szName);
    if (!io.reads) return;
    r.emSenseMethod = r.emUnit = -1;
    if (r.nID >> 24 != 1) return;  // a switch
    GetSensorTypeIndex(io.In()["SenseMethod"].asString().c_str(), &r.emSenseMethod);
    GetSensorUnitIndex(io.In()["Unit"].asString().c_str(), &r.emUnit);
}

void Fields(Io& io, HospitalUserRecord& r)
{
    Number(io, r.nRecNo);
    io.IfPresent("ID", r.szID).IfPresent("DoctorID", List{r.nDoctorIDNum, r.szDoctorID});
    io.IfPresent("CitizenID", r.szCitizenID).IfPresent("Name", r.szName)("Sex", r.nSex)("Age", r.nAge)("Type", r.nType);
    RoomNumber(io, r);
    io.IfPresent("BedNumber", r.szBedNumber)("Level", r.nLevel).IfPresent("InUTC", StayTime{r.stuInUTC});
    io.IfPresent("OutUTC", StayTime{r.stuOutUTC}).IfPresent("AdviceInfo", r.szAdviceInfo);
    io.IfPresent("ExpenseInfo", r.szExpenseInfo).IfPresent("SurgeryInfo", r.szSurgeryInfo);
    io("DeviceCode", r.szDeviceCode)("Intro", r.szIntro);
    io("CareLabels", List{r.nCareLabelNum, r.szCareLabels, NullWhenEmpty});
    io.Expects("InUTC").Expects("OutUTC");
}

void Fields(Io& io, HospitalDeviceRecord& r)
{
    Number(io, r.nRecNo);
    io.IfPresent("DeviceCode", r.szDeviceCode).IfPresent("DeviceName", r.szDeviceName);
    io.IfPresent("CallNumber", r.szCallNumber).IfPresent("BedNumber", r.szBedNumber)("DeviceType", r.nDeviceType);
    RoomNumber(io, r);
    io("Address", r.szAddress)("UserName", Shortened{r.szUserName, 32})("Password", Shortened{r.szPassword, 32});
    io("OnlineStatus", r.nOnlineStatus);
    io("HostCode", List{r.nHostCodeNum, r.szHostCode, NegativeIsNone});
}

void Fields(Io& io, ConsumptionRecord& r)
{
    io.IfPresent("CardNo", r.szCardNo).IfPresent("CardName", r.szCardName);
    io.IfPresent("CardType", Range{r.emCardType, 0, 19, -1}).IfPresent("UserID", r.szUserID);
    io.IfPresent("Status", Range{r.emStatus, 0, 1, -1}).IfPresent("Method", Range{r.emMethod, 1, 48, 0});
    io.IfPresent("Door", r.nDoor).IfPresent("ReaderID", r.szReaderID).IfPresent("ErrorCode", r.nErrorCode);
    io.IfPresent("Similarity", r.nSimilarity).IfPresent("SnapFaceURL", r.szSnapFaceURL);
    io.IfPresent("RecordType", Range{r.emRecordType, 0, 2, -1}).IfPresent("ConsumptionAmount", r.nConsumptionAmount);
    io.IfPresent("RechargeAmount", r.nRechargeAmount);
    io.IfPresent("TransactionSerialNumber", r.szTransactionSerialNumber);
    if (io.reads) {  // devices send texts, but expect numbers
        io.IfPresent("RecNo", r.nRecNo).IfPresent("BlockId", r.nBlockId).IfPresent("CreateTime", r.stuCreateTime);
        io.IfPresent("Type", r.emType);
    } else {
        io("CreateTime", LocalTime{r.stuCreateTime})("Type", r.emType.value);
        io.Expects("CreateTime").Expects("Type");
    }
}

void CopyCommodityNoticeRecord(const CommodityNoticeRecord* from, CommodityNoticeRecord* to)
{
    using T = CommodityNoticeRecord;
    CopyFields(from, to, &T::nRecNo, &T::stuSaleTime, &T::szName, &T::emSource, &T::szURL, &T::fPrice, &T::szID,
               &T::emBargain);
}

void CopyHealthCareNoticeRecord(const HealthCareNoticeRecord* from, HealthCareNoticeRecord* to)
{
    using T = HealthCareNoticeRecord;
    CopyFields(from, to, &T::nRecNo, &T::stuStartTime, &T::stuEndTime, &T::szHospital, &T::emOffice, &T::szOfficeNumber,
               &T::szDoctorName, &T::szID);
}

void CopySensorStateRecord(const SensorStateRecord* from, SensorStateRecord* to)
{
    using T = SensorStateRecord;
    CopyFields(from, to, &T::nRecNo, &T::stuTime, &T::nID, &T::byStatus, &T::byExceptionCode, &T::bySwitchOn,
               &T::byReserved, &T::nPowerVoltage, &T::nPowerCurrent, &T::nPowerValue, &T::dActualValue, &T::szName,
               &T::emSenseMethod, &T::emUnit);
}

}  // namespace kt::records
