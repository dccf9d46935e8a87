#include "ktprotocolstack/events/DoorEvents.h"

#include <algorithm>

#include "Utils/JsonText.h"
#include "Utils/Log.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {
namespace {

struct OpenMethod
{
    int32_t& emMethod;
};
void Convert(Io& at, const OpenMethod& method)
{
    if (!at.reads) {
        at.Out() = method.emMethod - (method.emMethod == 10 || method.emMethod == 11 ? 2 : 1);
        return;
    }
    const int32_t sent = at.In().isNull() ? -1 : at.In().asInt();
    method.emMethod = sent < 0 || sent == 10 || sent == 16 || sent == INT32_MAX ? 0
                      : sent == 8 || sent == 9                                  ? sent + 2
                                                                                : sent + 1;
}

struct OneMore  // one above the device's number, but `same` stays as it is
{
    int32_t& field;
    uint32_t same;
};
void Convert(Io& at, const OneMore& number)
{
    const uint32_t sent = at.reads ? at.In().asUInt() : 0, kept = uint32_t(number.field);
    if (at.reads)
        number.field = int32_t(sent == number.same ? sent : sent + 1);
    else
        at.Out() = kept == number.same ? kept : kept - 1;
}

// The template is in the event's text, or in the binary part behind it.
void TakeFingerprint(const StreamItem& item, FingerprintEventInfo& r)
{
    constexpr int64_t kLongest = 16 << 20;
    const Value& text = item.data["FingerprintData"];
    const int64_t length = int64_t(r.nLength) * r.nCount;
    int64_t size = 0;
    int taken = 0;
    if (!text.isNull() && length > 0 && length <= kLongest)
        size = length + 1;
    else if (text.isNull() && length > 0 && item.pBinary && item.nBinaryLen >= length)
        size = item.nBinaryLen;
    r.pFingerprintData.Make(size_t(size));
    if (text.isNull() && size) {
        std::copy_n(item.pBinary, size, r.pFingerprintData.get());
    } else if (text.isNull()) {
        LOG_ERROR("Binary data too long. Len[%d], BinaryLen[%d]", int(length), item.nBinaryLen);
        r.bCollectResult = 0;
    } else if (length > kLongest || (size && !GetJsonBase64Data(text, r.pFingerprintData.get(), int(size), &taken))) {
        LOG_ERROR("FingerPrint length error.");
        r.bCollectResult = 0;
    }
}

}  // namespace

void Fields(Io& io, LockStatusEventInfo& r)
{
    io("Status", r.emStatus);
}

void Fields(Io& io, AccessControlCardOperateEventInfo& r)
{
    io("ActionType", r.emActionType)("CardNo", r.szCardNo);
    io("Result", Lenient{Range{r.emResult, 0, 1, 2}})("CredentialHolder", r.szCredentialHolder);
    io("UserType", r.nUserType);
    io("SN", r.szSN)("Index", r.nDataIndex)("TaskID", r.nTaskID);
    if (r.emResult == 0) io("ErrorCode", r.nErrorCode);
}

void Fields(Io& io, AccessIdentifyEventInfo& r)
{
    io("ZRQBuilding", r.szZRQBuilding)("ZRQUnit", r.szZRQUnit);
}

void Fields(Io& io, MaliciousAccessControlEventInfo& r)
{
    io("Method", r.emMethod)("SN", r.szSN);
}

void Fields(Io& io, UserIDRegisterEventInfo& r)
{
    io("UserID", r.szUserID)("Type", r.nType)("SN", r.szSN);
}

void Fields(Io& io, ReverseLockEventInfo& r)
{
    io("Status", Flag{r.bStatus})("LockType", r.nLockType)("SN", r.szSN);
}

void Fields(Io& io, UserIDDeleteEventInfo& r)
{
    io("Type", r.nType)("SN", r.szSN);
}

void Fields(Io& io, DoorBellEventInfo& r)
{
    io("SN", r.szSN);
}

void Fields(Io& io, WireLessDevFactoryResetEventInfo& r)
{
    io("SN", r.szSN);
}

void Fields(Io& io, WireLessDevLowPowerEventInfo& r)
{
    io.IfPresent("LowPower", r.emLowPower)("ID", r.nID);
    io("Type", r.emType)("SN", r.szSN)("Percent", r.flPercent);
}

void Fields(Io& io, AccessControlBlacklistEventInfo& r)
{
    io("UserID", r.szUserID)("CardNo", r.szCardNo)("CitizenIDNo", r.szCitizenIDNo);
}

void Fields(Io& io, NumberConflict& r)
{
    io("SlaveMac", r.szSlaveMac)("SlaveId", r.nSlaveId)("SlavePort", r.nSlavePort);
}

void Fields(Io& io, ZRNConflictEventInfo& r)
{
    io("ConflictInfo", List{r.nConflictInfoNum, r.stuConflictInfo})("ZRKXNum", r.szZRKXNum)("ZRNNum", r.szZRNNum);
}

void Fields(Io& io, VTStateUpdateEventInfo& r)
{
    io("State", r.emState)("LongNumber", r.szLongNumber);
}

void Fields(Io& io, CallNoAnsweredEventInfo& r)
{
    io("CallID", r.szCallID);
}

void Fields(Io& io, VideoTalkPathEventInfo& r)
{
    io("SrcDevID", r.szSrcDevID)("DstDevID", r.szDstDevID);
}

void Fields(Io& io, VerifiedPerson& r)
{
    io.IfBool("CheckResult", Flag{r.bCheckResult})("Name", r.szName)("SnapURL", r.szSnapURL);
}

void Fields(Io& io, VerifiedGoods& r)
{
    io("Code", r.szCode)("SnapURL", r.szSnapURL);
}

void Fields(Io& io, FaceVerificationAccessSnapEventInfo& r)
{
    io.IfInt("RecNo", r.nRecNo)("Type", r.emType);
    io("PersonInfo", List{r.nPersonInfoNum, r.stuPersonInfo})("GoodInfo", List{r.nGoodInfoNum, r.stuGoodInfo});
    io("Operation", r.emOperation);
}

void Fields(Io& io, CabinetEventInfo& r)
{
    io("Type", r.emType)("SerialNo", r.szSerialNo);
    io("LinkChannel", List{r.nLinkChannelNum, r.nLinkChannel});
}

void Fields(Io& io, TelephoneCheckEventInfo& r)
{
    io("Action", r.emDataAction)("Telephone", r.szTelephone);
}

void Fields(Io& io, AccessControlEventInfo& r)
{
    io("Type", Names{r.emType, 0, NoCase});
    io("Status", Default{r.bStatus, 1});  // as a number: no text may pass for "granted"
    if (io.reads) r.bStatus = r.bStatus != 0;
    io("CardType", Default{r.nCardType, -1});
    if (io.reads && std::ranges::find(kCardTypes, r.nCardType) == std::end(kCardTypes)) r.nCardType = -1;
    io("Method", OpenMethod{r.emMethod})("CardNo", r.szCardNo)("Password", r.szPassword);
    io("ReaderID", r.szReaderID)("UserID", r.szUserID)("SnapURL", r.szSnapURL)("ErrorCode", r.nErrorCode);
    io("RecNo", r.nRecNo)("Numbers", Default{r.nNumbers, r.szSnapURL[0] != 0})("CardStatus", r.nCardStatus);
    io("SN", r.szSN)("AttendanceState", r.nAttendanceState)("QRCode", r.szQRCode);
    io("ReadCardState", r.nReadCardState)("CitizenIDNo", r.szCitizenIDNo);
    io("CompanionCards", List{r.nCompanionCardsNum, r.szCompanionCards});
    io.IfPresent("LiftCaller", Range{r.nLiftCaller, 1, 4, 0});
    Io hatInfo = io.At("ObjectProperties").At("HatInfo");
    hatInfo("HatType", r.nHatType)("HatColor", r.emHatColor);
    if (io.reads) r.bManTemperatureInfo = io.Has("ManTemperatureInfo");
    Io manTemperatureInfo = io.At("ManTemperatureInfo");
    manTemperatureInfo("CurrentTemperature", r.flCurrentTemperature);
    manTemperatureInfo.IfPresent("TemperatureUnit", Range{r.nTemperatureUnit, 0, 2, -1});
    manTemperatureInfo("IsOverTemperature", Flag{r.bIsOverTemperature});
    manTemperatureInfo.IfPresent("TempType", Range{r.nTempType, 0, 2, -1});
    io("CitizenName", r.szCitizenName)("Mask", OneMore{r.emMask, 0})("CardName", r.szCardName);
    io("FaceIndex", r.nFaceIndex)("UserType", Lenient{Range{r.nUserType, 0, 5, -1}})("CompanyName", r.szCompanyName);
    io("Score", r.nScore)("LiftNo", r.nLiftNo).IfPresent("QRCodeIsExpired", Range{r.nQRCodeIsExpired, 1, 2, 0});
    io("QRCodeState", r.emQRCodeState)("QRCodeValidTo", r.stuQRCodeValidTo);
    io("DynPWD", r.szDynPWD)("BlockId", r.nBlockId)("Section", r.szSection)("WorkClass", r.szWorkClass);
    io.IfPresent("TestItems", Range{r.nTestItems, 0, 4, -1})("DeviceID", r.szDeviceID);
    io("UserUniqueID", r.szUserUniqueID);
    Io testResult = io.At("TestResult");
    testResult("HandValue", r.nHandValue)("LeftFootValue", r.nLeftFootValue)("RightFootValue", r.nRightFootValue);
    testResult.IfPresent("ESDResult", Range{r.nESDResult, 0, 6, -1});
    if (io.reads) r.bCardNameEx = 1;
    io("CardName", r.szCardNameEx)("TempPassword", r.szTempPassword)("Note", r.szNote);
    io("HSJCResult", Default{r.nHSJCResult, -1})("QRCodeEx", r.szQRCodeEx);
    Io vaccineInfo = io.At("VaccineInfo");
    vaccineInfo("VaccinateFlag", r.nVaccinateFlag)("VaccineName", r.szVaccineName);
    vaccineInfo("VaccinateDate", List{r.nVaccinateDateNum, r.szVaccinateDate});
    Io travelInfo = io.At("TravelInfo");
    travelInfo("TravelCodeColor", r.emTravelCodeColor);
    travelInfo("PassingCity", List{r.nPassingCityNum, r.szPassingCity});
    Io hsjcInfo = io.At("HSJCInfo");
    hsjcInfo("HSJCReportDate", r.szHSJCReportDate)("HSJCExpiresIn", r.nHSJCExpiresIn);
    if (!io.reads || !hsjcInfo.In().isNull()) hsjcInfo("HSJCResult", Default{r.nHSJCInfoResult, -1});
    Io antigenInfo = io.At("AntigenInfo");
    antigenInfo("AntigenReportDate", r.szAntigenReportDate)("AntigenExpiresIn", r.nAntigenExpiresIn);
    if (!io.reads || !antigenInfo.In().isNull()) antigenInfo("AntigenStatus", Default{r.nAntigenStatus, -1});
    io("HealthGreenStatus", r.szHealthGreenStatus)("Age", r.nAge)("CheckOutType", r.szCheckOutType);
    io("CheckOutCause", r.szCheckOutCause);
    Io objectProperties = io.At("ObjectProperties");
    objectProperties.IfPresent("RedScarfResult", OneMore{r.nRedScarfResult, 255});
}

void Fields(Io& io, BreakInEventInfo& r)
{
    io("Method", Range{r.nMethod, 1, 2, 0});
}

void Fields(Io& io, RepeatEnterEventInfo& r)
{
    io("CardNo", r.szCardNo);
}

void Fields(Io& io, DuressEventInfo& r)
{
    io("CardNo", r.szCardNo)("SN", r.szSN)("UserID", Buffer{r.szUserID, 12})("UserID", r.szUserIDEx);
}

void Fields(Io& io, DoorStatusEventInfo& r)
{
    io.IfPresent("Status", r.emStatus)("SN", r.szSN);
}

void Fields(Io& io, AccessSnapEventInfo& r)
{
    io("Type", r.emType)("CardNo", r.szCardNo)("Password", r.szPassword);
    io("FtpUrl", r.szFtpUrl)("Numbers", r.nNumbers);
}

void Fields(Io& io, FingerprintEventInfo& r)
{
    io("ReaderID", r.szReaderID)("CollectResult", Flag{r.bCollectResult})("CardNo", r.szCardNo);
    io("UserID", r.szUserID);
    Io fingerprintPacket = io.At("FingerprintPacket");
    fingerprintPacket("Length", r.nLength)("Count", r.nCount);
}

void Fields(Io& io, InviteEventInfo& r)
{
    io("Caller", r.emCaller)("CallID", r.szCallID)("Level", r.nLevel);
    Io remoteDevice = io.At("RemoteDevice");
    remoteDevice("Address", r.szAddress)("Port", r.nPort);
    remoteDevice("ProtocolType", r.emProtocolType)("UserName", r.szUserName);
    remoteDevice("Password", r.szPassword);
}

void Fields(Io& io, HangupEventInfo& r)
{
    io("RoomNo", r.szRoomNo)("Caller", r.szCaller);
}

void Fields(Io& io, ZRMCallingStateEventInfo& r)
{
    io("Time", Utc{r.stuTime, AnyYear})("State", r.emState)("DevID", r.szDevID);
    io("DevIP", r.szDevIP);
}

void Fields(Io& io, RequestAppointmentInfoEventInfo& r)
{
    io.IfPresent("ProofType", UnsignedPlusOne{r.nProofType})("ProofInfo", r.szProofInfo)("UniqueID", r.nUniqueID);
}

void Fields(Io& io, GuardDetectEventInfo& r)
{
    io("ID", List{r.nIDNum, r.nID});
}

void Fields(Io& io, GuardInfoUpdateEventInfo& r)
{
    io("Type", r.emType)("ID", List{r.nIDNum, r.nID});
}

static constexpr EventRow kRows[] = {
    EventOf<LockStatusEventInfo>("LockStatus"),
    EventOf<AccessControlCardOperateEventInfo>("AccessControlCardOperate"),
    PlainEventOf<LockBreakEventInfo>("LockBreak"),
    EventOf<AccessIdentifyEventInfo>("AccessIdentify"),
    EventOf<MaliciousAccessControlEventInfo>("MaliciousAccessControl"),
    EventOf<UserIDRegisterEventInfo>("UserIDRegister"),
    EventOf<ReverseLockEventInfo>("ReverseLock"),
    EventOf<UserIDDeleteEventInfo>("UserIDDelete"),
    EventOf<DoorBellEventInfo>("DoorBell"),
    EventOf<WireLessDevFactoryResetEventInfo>("WireLessDevFactoryReset"),
    EventOf<WireLessDevLowPowerEventInfo>("WireLessDevLowPower"),
    PlainEventOf<WireLessNotConnectedEventInfo>("WireLessNotConnected"),
    EventOf<AccessControlBlacklistEventInfo>("AccessControlBlacklist"),
    EventOf<ZRNConflictEventInfo>("ZRNConflict"),
    EventOf<VTStateUpdateEventInfo>("VTStateUpdate"),
    EventOf<CallNoAnsweredEventInfo>("CallNoAnswered"),
    EventOf<VideoTalkPathEventInfo>("VideoTalkPath"),
    EventOf<FaceVerificationAccessSnapEventInfo>("FaceVerificationAccessSnap"),
    EventOf<CabinetEventInfo>("Cabinet"),
    EventOf<TelephoneCheckEventInfo>("TelephoneCheck"),
    EventOf<AccessControlEventInfo>("AccessControl"),
    PlainEventOf<DoorNotClosedEventInfo>("DoorNotClosed"),
    EventOf<BreakInEventInfo>("BreakIn"),
    EventOf<RepeatEnterEventInfo>("RepeatEnter"),
    EventOf<DuressEventInfo>("Duress"),
    EventOf<DoorStatusEventInfo>("DoorStatus"),
    EventOf<AccessSnapEventInfo>("AccessSnap"),
    PlainEventOf<OpenDoorGroupEventInfo>("OpenDoorGroup"),
    EventOf<FingerprintEventInfo, &TakeFingerprint>("Fingerprint"),
    EventOf<InviteEventInfo>("Invite"),
    PlainEventOf<IgnoreInviteEventInfo>("IgnoreInvite"),
    EventOf<HangupEventInfo>("Hangup"),
    EventOf<ZRMCallingStateEventInfo>("ZRMCallingState"),
    EventOf<RequestAppointmentInfoEventInfo>("RequestAppointmentInfo"),
    PlainEventOf<BankCardInsertEventInfo>("BankCardInsert"),
    EventOf<GuardDetectEventInfo>("GuardDetect"),
    EventOf<GuardInfoUpdateEventInfo>("GuardInfoUpdate"),
};
const std::span<const EventRow> kDoorEvents = kRows;

}  // namespace kt::events
