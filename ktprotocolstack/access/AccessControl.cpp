#include "ktprotocolstack/access/AccessControl.h"

#include "Utils/Log.h"
#include "ktprotocolstack/base/Bytes.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::access {
namespace {

template <class T>
void IfThere(Io& io, const char* key, T* record)
{
    if (record) io(key, *record);
}

}  // namespace

// ---- doors ----

void Fields(Io& io, OpenDoorParam& r)
{
    io("DoorIndex", r.doorIndex)("UserID", r.userID)("Type", r.openType);
    if (io.reads || r.direction == 1 || r.direction == 2) io("Direction", r.direction);
    io("RemoteCheckCode", Default{r.remoteCheckCode, -1});
    io("ShortNumber", r.shortNumber);
}

void CopyOpenDoorParam(const OpenDoorParam* from, OpenDoorParam* to)
{
    using T = OpenDoorParam;
    CopyFields(from, to, &T::doorIndex, &T::target, &T::userID, &T::openType, &T::direction, &T::remoteCheckCode,
               &T::shortNumber);
}

void Fields(Io& io, DoorStatusInfo& r)
{
    io.At("Info").IfPresent("status", Names{r.emState, kDoorStatuses, 0, NoCase});
}

bool Fields(Io& io, ResetPasswordParam& r)
{
    io("user", r.user)("newPassword", r.newPassword)("type", r.passwordType);
    return io.reads || r.passwordType.Is("OpenDoor") || r.passwordType.Is("Alarm");
}

void Fields(Io& io, CallLiftParam& r)
{
    io("SrcFloor", r.srcFloor)("DestFloor", r.destFloor);
    io("CallLiftCmd", Default{r.callLiftCmd, -1});
    io("CallLiftAction", Default{r.callLiftAction, -1});
}

void Fields(Io& io, CallLiftExParam& r)
{
    Fields(io, static_cast<CallLiftParam&>(r));
    io("UserID", r.userID)("CallLiftNo", List{r.callLiftNoCount, r.callLiftNo})("LiftCaller", r.liftCaller);
}

void Fields(Io& io, FingerprintCaptureParam& r)
{
    io.At("info")("ReaderID", r.readerID)("UserID", r.userID);
}

void Fields(Io& io, SetDoorWorkModeParam& r)
{
    io.IfSet("mode", r.mode);
}

void Fields(Io& io, ASGStateInfo& r)
{
    io("InfraredStateMask", List{r.infraredStateCount, r.infraredStateMask});
    io("DoorWingState", Range{r.doorWingState, 1, 3, 0})("CanState", Range{r.canState, 0, 1, -1});
    io("EnterNum", r.enterNum)("LeaveNum", r.leaveNum).IfPresent("BatteryState", UnsignedPlusOne{r.batteryState});
    io("MotorExceptionNum", r.motorExceptionNum)("MotorRotationNum", r.motorRotationNum);
}

// ---- a recognised face ----

void Fields(Io& io, FaceMatchImageInfo& r)
{
    io("LibImage", Bytes{r.libImage, r.libImageLength, r.libImageLength});
    io("SnapImage", Bytes{r.snapImage, r.snapImageLength, r.snapImageLength});
}

void Fields(Io& io, FaceEducationInfo& r)
{
    io("InfoType", r.infoType)("StudentSeatNumber", r.studentSeatNumber)("InfoContent", r.infoContent);
    io.IfSet("VoiceType", r.voiceType);
}

void Fields(Io& io, FaceEpidemicArea& r)
{
    io("EpidemicAreaAddr", r.address)("EpidemicAreaTime", TimeText{r.time, Dashed});
}

void Fields(Io& io, FaceHealthCodeInfo& r)
{
    io("CitizenID", r.citizenID)("CitizenName", r.citizenName)("PermanentAddr", r.permanentAddr);
    io("CurrentAddr", r.currentAddr)("HealthCodeStatus", r.codeStatus);
    io("PhoneNumber", r.phoneNumber)("AbnormalCodeReason", r.abnormalCodeReason);
    io("QueryTime", TimeText{r.queryTime, Dashed});
    io("EpidemicAreaExperience", List{r.epidemicAreaCount, r.epidemicAreas});
}

void Fields(Io& io, FaceIDCardInfo& r)
{
    if (!io.reads && r.cardType == 0) return;
    int32_t sex = r.sex == 3 ? 9 : r.sex;
    io("Type", PlusOne{r.cardType})("CitizenName", r.citizenName)("Sex", io.reads ? r.sex : sex);
    io("BirthDay", TimeText{r.birthDay, Date})("Address", r.address)("CitizenID", r.citizenID);
    io("Authority", r.authority)("BeginValidTime", TimeText{r.beginValidTime, Date});
    io("EndValidTime", TimeText{r.endValidTime, Date})("EventGroupID", r.eventGroupID);
}

void Fields(Io& io, FaceBusStationInfo& r)
{
    io("BusNumber", r.busNumber)("ParkPosition", r.parkPosition)("AlcoholState", r.alcoholState);
    io("RepairState", r.repairState)("OilState", r.oilState)("WashState", r.washState)("CashState", r.cashState);
    io("ScheduleState", r.scheduleState);
}

void Fields(Io& io, FaceWorkerInfo& r)
{
    io("Sex", r.sex)("Role", r.role)("ProjNo", r.projNo)("BuilderName", r.builderName)("BuilderID", r.builderID);
    io("BuilderType", r.builderType)("BuilderTypeID", r.builderTypeID)("PictureID", r.pictureID);
    io("ContractID", r.contractID)("WorkerTypeID", r.workerTypeID)("WorkerTypeName", r.workerTypeName);
    io("PersonStatus", OneOrZero{r.personStatus});
    r.useLongProjName ? io("ProjName", r.projNameEx) : io("ProjName", r.projName);
}

void Fields(Io& io, FaceHSJCInfo& r)
{
    io("HSJCReportDate", r.reportDate)("HSJCExpiresIn", r.expiresIn)("HSJCResult", r.result);
    io("HSJCInstitution", r.institution);
}

void Fields(Io& io, FaceVaccineInfo& r)
{
    io("VaccinateFlag", r.vaccinateFlag)("VaccineName", r.vaccineName);
    io("VaccinateDate", List{r.vaccinateDateCount, r.vaccinateDates});
    if (io.reads || r.intensifyFlag == 1 || r.intensifyFlag == 2)
        io.IfPresent("VaccineIntensifyFlag", PlusOne{r.intensifyFlag});
}

void Fields(Io& io, FaceTravelInfo& r)
{
    io("TravelCodeColor", r.codeColor);
    io("PassingCity", List{r.passingCityCount, r.passingCities});
}

void Fields(Io& io, FaceVisitorInfo& r)
{
    io("VisitorName", r.visitorName)("VisitorTel", r.visitorTel)("VisitorStartTime", r.visitorStartTime);
    io("VisitorEndTime", r.visitorEndTime)("VisitorAccessFor", r.visitorAccessFor);
    io("VisitorCitizenID", r.visitorCitizenID)("RespondentName", r.respondentName)("RespondentTel", r.respondentTel);
    io("RespondentCompany", r.respondentCompany)("RespondentSection", r.respondentSection);
}

void Fields(Io& io, FaceMatchExtension& r)  // beside the match's other members
{
    io("UserName", r.userName).At("CustomMedicalInfo")("VoiceType", r.voiceType);
    Io antigenInfo = io.At("AntigenInfo");
    antigenInfo("AntigenStatus", r.antigenStatus)("AntigenReportDate", r.antigenReportDate);
    antigenInfo("AntigenExpiresIn", r.antigenExpiresIn);
    io.At("CustomEducationInfo")("VoiceTTSMessage", r.voiceTTSMessage);
    io("CheckLocal", r.checkLocal);
}

bool Fields(Io& io, OpenDoorFaceParam& r)
{
    if (!io.reads && (r.status == -1 || r.userType == -1 || (r.useExtension && !r.extension))) return false;
    io("Status", r.status)("ImageInfo", r.images);
    Io match = io.At("MatchInfo");
    match("UserID", r.userID)("UserName", r.userName)("UserType", r.userType)("Name", r.name);
    match("MatchRate", r.matchRate)("OpenDoorType", r.openDoorType);
    match("ActivationTime", r.activationTime)("ExpiryTime", r.expiryTime)("Score", r.score);
    match("CompanyName", r.companyName)("CompanionName", r.companionName)("CompanionCompany", r.companionCompany);
    match("PermissibleArea", r.permissibleArea)("Section", r.section)("RoomNo", r.roomNo);
    match("RemoteQRCodeType", r.remoteQRCodeType);
    IfThere(match, "CustomEducationInfo", r.educationInfo);
    IfThere(match, "HealthCode", r.healthCode);
    if (r.idCardInfo) match.At("IDCardInfo"), match("IDCardInfo", *r.idCardInfo);
    IfThere(match, "CustomBusStation", r.busStation);
    IfThere(match, "CustomWorkerInfo", r.workerInfo);
    IfThere(match, "HSJCInfo", r.hsjcInfo);
    IfThere(match, "VaccineInfo", r.vaccineInfo);
    IfThere(match, "TravelInfo", r.travelInfo);
    IfThere(match, "CustomVisitorInfo", r.visitorInfo);
    if (r.useExtension && r.extension) Fields(match, *r.extension);
    return true;
}

bool CReqOpenDoorFace::PackParams(Value& root)
{
    if (!Request::PackParams(root)) return false;
    if (!in.idCardInfo || in.idCardInfo->cardType == 0) return true;
    if (protocolFlags & 1)
        root["params"]["MatchInfo"]["IDCardInfo"]["ArgFS"] = in.idCardInfo->argFS;
    else
        LOG_TRACE("old protocol");
    return true;
}

// ---- decisions that a door waits for ----

void Fields(Io& io, ConsumeResultParam& r)
{
    io("UserID", r.userID)("RemainAmount", r.remainAmount)("ConsumeFlag", r.consumeFlag)("ErrorCode", r.errorCode);
    io("ConsumptionAmount", r.consumptionAmount)("ExcessConsumption", r.excessConsumption);
    io("RemainingTimes", r.remainingTimes)("TransactionSerialNumber", r.transactionSerialNumber);
}

void Fields(Io& io, IssueAuthorityParam& r)
{
    io("RoomNo", r.roomNo)("CitizenID", r.citizenID).IfSet("AuthorityType", r.authorityType);
}

void Fields(Io& io, CaptureNewCardParam& r)
{
    io("allowTime", r.allowTime);
}

void Fields(Io& io, CaptureCmdParam& r)
{
    io("UserID", r.userID).IfSet("type", r.captureType);
}

void Fields(Io& io, AppointmentInfoParam& r)
{
    io("Result", PlusOne{r.result})("CitizenID", r.citizenID)("Name", r.name)("IntervieweeName", r.intervieweeName);
    if (r.visitReasonLength != 0) io("VisitReason", r.visitReason);
    io("UniqueID", r.uniqueID);
}

void Fields(Io& io, InputResultParam& r)
{
    io("Result", r.result)("CitizenID", r.citizenID)("DataType", r.dataType);
    io.Optional("SpecShowColor", PlusOne{r.specShowColor});
}

void Fields(Io& io, ArrearsTermInfo& r)
{
    io("Enable", r.enable)("PreArrearsTerm", r.preArrearsTerm)("ArrearsTerm", r.arrearsTerm);
}

}  // namespace kt::access
