// The doors of access controllers: opening and closing them, lifts, and the answers to what they ask.
#pragma once

#include "Utils/SharedCopies.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/base/Versioned.h"

namespace kt::access {

// ---- doors ----

inline constexpr const char* kOpenDoorMethods[] = {"", "Remote", "Password", "Card", "Button"};
using OpenDoorMethod = Named<kOpenDoorMethods>;

struct OpenDoorParam
{
    uint32_t dwSize = sizeof(OpenDoorParam);
    int32_t doorIndex;
    const char* target;
    char userID[32];
    OpenDoorMethod openType;
    int32_t direction;        // 1 or 2; others are not sent
    int32_t remoteCheckCode;  // -1: none
    char shortNumber[16];
};
static_assert(sizeof(OpenDoorParam) == 80);
void Fields(Io& io, OpenDoorParam& r);
void CopyOpenDoorParam(const OpenDoorParam* from, OpenDoorParam* to);

inline constexpr const char* kDoorStatuses[] = {"", "Open", "Close", "Break", "CloseAlways", "OpenAlways"};
using DoorStatus = Named<kDoorStatuses, 0, NoCase>;

struct DoorStatusInfo : Sized<DoorStatusInfo, QX_DoorStatusInfo>  // emState is a DoorStatus, not a QX_DOOR_STATE_…
{
};
static_assert(sizeof(DoorStatusInfo) == 12);
void Fields(Io& io, DoorStatusInfo& r);

inline constexpr const char* kResetPasswordTypes[] = {"", "OpenDoor", "Alarm"};
using ResetPasswordType = Named<kResetPasswordTypes>;

struct ResetPasswordParam
{
    uint32_t dwSize = sizeof(ResetPasswordParam);
    int32_t channel;
    ResetPasswordType passwordType;
    char user[32];
    char newPassword[32];
};
static_assert(sizeof(ResetPasswordParam) == 76);
bool Fields(Io& io, ResetPasswordParam& r);

struct CallLiftParam
{
    uint32_t dwSize = sizeof(CallLiftParam);
    int32_t channel;
    char srcFloor[16];
    char destFloor[16];
    int32_t callLiftCmd;     // -1: none
    int32_t callLiftAction;  // -1: none
    char userID[16];
    int32_t callLiftNoCount;
    int32_t callLiftNo[16];
    int32_t liftCaller;
};
static_assert(sizeof(CallLiftParam) == 136);
void Fields(Io& io, CallLiftParam& r);

struct CallLiftExParam : CallLiftParam  // also says who calls which lifts
{
};
void Fields(Io& io, CallLiftExParam& r);

struct FingerprintCaptureParam
{
    uint32_t dwSize = sizeof(FingerprintCaptureParam);
    int32_t channel;
    char readerID[32];
    char userID[12];
};
static_assert(sizeof(FingerprintCaptureParam) == 52);
void Fields(Io& io, FingerprintCaptureParam& r);

inline constexpr const char* kDoorWorkModes[] = {"", "Normal", "ShutLock", "Unused", "OpenDoorContinue"};
using DoorWorkMode = Named<kDoorWorkModes>;

struct SetDoorWorkModeParam
{
    uint32_t dwSize = sizeof(SetDoorWorkModeParam);
    DoorWorkMode mode;
    int32_t nReserved;
};
static_assert(sizeof(SetDoorWorkModeParam) == 12);
void Fields(Io& io, SetDoorWorkModeParam& r);

struct ASGStateInfo
{
    uint32_t dwSize = sizeof(ASGStateInfo);
    int32_t infraredStateCount;
    int32_t infraredStateMask[6];
    int32_t doorWingState;
    int32_t canState;
    int32_t enterNum;
    int32_t leaveNum;
    int32_t batteryState;  // one above the device's number, 0: not given
    uint32_t motorExceptionNum;
    uint32_t motorRotationNum;
};
static_assert(sizeof(ASGStateInfo) == 60);
void Fields(Io& io, ASGStateInfo& r);

using CReqAccessControlInstance = Instance<"accessControl.factory.instance", Member<"Channel", int32_t>>;
using CReqAccessControlDestroy = Request<"accessControl.destroy">;
using CReqAccessControlOpenDoor = Request<"accessControl.openDoor", OpenDoorParam, None, Answer::Result>;
using CReqAccessControlCloseDoor = Request<"accessControl.closeDoor", None, None, Answer::Result>;
using CReqAccessControlGetDoorStatus = Request<"accessControl.getDoorStatus", None, DoorStatusInfo, Answer::Details>;
using CReqAccessControlResetPassword = Request<"accessControl.resetPassword", ResetPasswordParam, None, Answer::Result>;
using CReqAccessControlCallLift = Request<"accessControl.callLift", CallLiftParam, None, Answer::Result>;
using CReqAccessControlCallLiftEx = Request<"accessControl.callLiftEx", CallLiftExParam, None, Answer::Result>;
using CReqCaptureFingerPrint =
    Request<"accessControl.captureFingerprint", FingerprintCaptureParam, None, Answer::Result>;
using CReqAccessControlSetDoorWorkMode = Request<"accessControl.setDoorWorkMode", SetDoorWorkModeParam>;
using CReqGetASGState = Request<"accessControl.getASGState", None, ASGStateInfo, Answer::Params>;

// ---- a recognised face; pointers lead to blocks that the caller allocates, or are null ----

struct FaceMatchImageInfo
{
    int32_t libImageLength;
    int32_t snapImageLength;
    uint8_t* libImage;
    uint8_t* snapImage;
};
void Fields(Io& io, FaceMatchImageInfo& r);

struct FaceEducationInfo
{
    int32_t infoType;
    int32_t studentSeatNumber;
    char infoContent[128];
    int32_t voiceType;
};
void Fields(Io& io, FaceEducationInfo& r);

struct FaceEpidemicArea
{
    char address[128];
    DateTime time;
    uint8_t reserved[256];
};
void Fields(Io& io, FaceEpidemicArea& r);

inline constexpr const char* kHealthCodeStatusTypes[] = {"",        "Red",  "Green",  "Yellow",
                                                         "Invalid", "Grey", "Orange", "Purple"};
using HealthCodeStatusType = Named<kHealthCodeStatusTypes>;

struct FaceHealthCodeInfo
{
    char citizenID[32];
    char citizenName[128];
    char permanentAddr[128];
    char currentAddr[128];
    HealthCodeStatusType codeStatus;
    char phoneNumber[32];
    char abnormalCodeReason[256];
    DateTime queryTime;
    int32_t epidemicAreaCount;
    FaceEpidemicArea epidemicAreas[10];
};
void Fields(Io& io, FaceHealthCodeInfo& r);

struct FaceIDCardInfo
{
    int32_t cardType;
    char citizenName[32];
    int32_t sex;
    int32_t argFS;
    DateTime birthDay;
    char address[128];
    char citizenID[32];
    char authority[48];
    DateTime beginValidTime;
    DateTime endValidTime;
    int32_t eventGroupID;
};
void Fields(Io& io, FaceIDCardInfo& r);

struct FaceBusStationInfo
{
    char busNumber[64];
    char parkPosition[64];
    int32_t alcoholState;
    int32_t repairState;
    int32_t oilState;
    int32_t washState;
    int32_t cashState;
    int32_t scheduleState;
};
void Fields(Io& io, FaceBusStationInfo& r);

struct FaceWorkerInfo
{
    char sex[8];
    char role[32];
    char projNo[32];
    char projName[64];
    char builderName[64];
    char builderID[32];
    char builderType[32];
    char builderTypeID[8];
    char pictureID[64];
    char contractID[16];
    char workerTypeID[8];
    char workerTypeName[32];
    BOOL personStatus;
    BOOL useLongProjName;
    char projNameEx[256];
};
void Fields(Io& io, FaceWorkerInfo& r);

struct FaceMatchExtension
{
    char userName[128];
    int32_t voiceType;
    char antigenReportDate[32];
    int32_t antigenStatus;
    int32_t antigenExpiresIn;
    uint8_t reserved[256];
    char voiceTTSMessage[128];
    uint32_t checkLocal;
};
void Fields(Io& io, FaceMatchExtension& r);

struct FaceHSJCInfo
{
    char reportDate[32];
    int32_t expiresIn;
    int32_t result;
    char institution[256];
};
void Fields(Io& io, FaceHSJCInfo& r);

struct FaceVaccineInfo
{
    int32_t vaccinateFlag;
    char vaccineName[128];
    int32_t vaccinateDateCount;
    char vaccinateDates[8][32];
    int32_t intensifyFlag;
};
void Fields(Io& io, FaceVaccineInfo& r);

using TravelCodeColorType = TravelColor;

struct FaceTravelInfo
{
    TravelCodeColorType codeColor;
    int32_t passingCityCount;
    char passingCities[16][128];
};
void Fields(Io& io, FaceTravelInfo& r);

struct FaceVisitorInfo
{
    char visitorName[128];
    char visitorTel[32];
    char visitorStartTime[32];
    char visitorEndTime[32];
    char visitorAccessFor[256];
    char visitorCitizenID[32];
    char respondentName[128];
    char respondentTel[32];
    char respondentCompany[128];
    char respondentSection[256];
};
void Fields(Io& io, FaceVisitorInfo& r);

inline constexpr const char* kFaceOpenDoorTypes[] = {"", "RemoteFace", "RemoteQRCode"};
using FaceOpenDoorType = Named<kFaceOpenDoorTypes>;

struct OpenDoorFaceParam
{
    uint32_t dwSize = sizeof(OpenDoorFaceParam);
    int32_t channel;
    int32_t status;  // the device's code says what opens the door; 0 is one of them, -1 is refused
    int32_t nReserved;
    char userID[32];
    char userName[32];
    int32_t userType;
    char name[64];
    uint32_t matchRate;
    FaceOpenDoorType openDoorType;
    DateTime activationTime;
    DateTime expiryTime;
    int32_t score;
    char companyName[200];
    char companionName[120];
    char companionCompany[200];
    char permissibleArea[128];
    char section[200];
    FaceEducationInfo* educationInfo;
    FaceHealthCodeInfo* healthCode;
    char roomNo[32];
    FaceIDCardInfo* idCardInfo;
    FaceBusStationInfo* busStation;
    FaceWorkerInfo* workerInfo;
    BOOL useExtension;
    FaceMatchExtension* extension;
    FaceHSJCInfo* hsjcInfo;
    FaceVaccineInfo* vaccineInfo;
    FaceTravelInfo* travelInfo;
    FaceVisitorInfo* visitorInfo;
    int32_t remoteQRCodeType;
    FaceMatchImageInfo images;
    uint8_t reserved[1024];
};
static_assert(sizeof(OpenDoorFaceParam) == 2232);
bool Fields(Io& io, OpenDoorFaceParam& r);

class CReqOpenDoorFace : public Request<"accessControl.openDoorFace", OpenDoorFaceParam, None, Answer::Result>
{
public:
    int32_t protocolFlags = 0;  // 1: the device takes "ArgFS"

protected:
    bool PackParams(Value& root) override;
};

// ---- decisions that a door waits for ----

struct ConsumeResultParam
{
    uint32_t dwSize = sizeof(ConsumeResultParam);
    int32_t channel;
    char userID[32];
    uint32_t remainAmount;
    BOOL consumeFlag;
    int32_t errorCode;
    uint32_t consumptionAmount;
    BOOL excessConsumption;
    int32_t remainingTimes;
    char transactionSerialNumber[128];
};
static_assert(sizeof(ConsumeResultParam) == 192);
void Fields(Io& io, ConsumeResultParam& r);

struct IssueAuthorityParam
{
    uint32_t dwSize = sizeof(IssueAuthorityParam);
    char roomNo[32];
    char citizenID[32];
    int32_t authorityType;
};
static_assert(sizeof(IssueAuthorityParam) == 72);
void Fields(Io& io, IssueAuthorityParam& r);

struct CaptureNewCardParam
{
    uint32_t dwSize = sizeof(CaptureNewCardParam);
    uint32_t allowTime;
};
static_assert(sizeof(CaptureNewCardParam) == 8);
void Fields(Io& io, CaptureNewCardParam& r);

struct CaptureCmdParam
{
    uint32_t dwSize = sizeof(CaptureCmdParam);
    int32_t captureType;
    char userID[12];
};
static_assert(sizeof(CaptureCmdParam) == 20);
void Fields(Io& io, CaptureCmdParam& r);

struct AppointmentInfoParam
{
    uint32_t dwSize = sizeof(AppointmentInfoParam);
    int32_t channel;
    int32_t result;
    int32_t nReserved;
    char citizenID[32];
    char name[128];
    char intervieweeName[128];
    const char* visitReason;
    int32_t visitReasonLength;
    uint32_t uniqueID;
};
static_assert(sizeof(AppointmentInfoParam) == 320);
void Fields(Io& io, AppointmentInfoParam& r);

struct InputResultParam
{
    uint32_t dwSize = sizeof(InputResultParam);
    int32_t channel;
    uint32_t result;
    int32_t nReserved;
    char citizenID[64];
    int32_t specShowColor;
    uint32_t dataType;
};
static_assert(sizeof(InputResultParam) == 88);
void Fields(Io& io, InputResultParam& r);

struct ArrearsTermInfo
{
    BOOL enable;
    int32_t preArrearsTerm;
    int32_t arrearsTerm;
    Original original;
};
void Fields(Io& io, ArrearsTermInfo& r);
inline constexpr auto PackArrearsTermInfo = &PackRecord<ArrearsTermInfo>;
inline constexpr auto ParseArrearsTermInfo = &ParseRecord<ArrearsTermInfo>;

using CReqAccessControlConsumeResult = Request<"accessControl.consumeResult", ConsumeResultParam>;
using CReqAccessControlIssueAuthority = Request<"accessControl.authorityIssued", IssueAuthorityParam>;
using CReqAccessControlCaptureNewCard = Request<"accessControl.captureNewCard", CaptureNewCardParam>;
using CReqAccessControlCaptureCmd = Request<"accessControl.captureCmd", CaptureCmdParam>;
using CReqAccessControlReturnAppointmentInfo = Request<"accessControl.returnAppointmentInfo", AppointmentInfoParam>;
using CReqAccessControlInputResult = Request<"accessControl.inputResult", InputResultParam>;

}  // namespace kt::access
