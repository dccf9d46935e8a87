#include "ktprotocolstack/events/AccessEvents.h"

#include "ktprotocolstack/events/EventRows.h"
#include "ktprotocolstack/smartevents/EventBases.h"

namespace kt::events {
namespace {

constexpr int32_t kSexNumbers[] = {0, 1, 2, 9};
constexpr int32_t kMasks[] = {0, 0, 1, 2};

}  // namespace

void Fields(Io& io, DoorControlEventInfo& r)
{
    io("Method", Range{r.nMethod, 0, 1, -1})("State", Range{r.nState, 0, 1, -1})("SourceID", r.szSourceID);
}

void Fields(Io& io, UnAuthorizedMaliciousSwipEventInfo& r)
{
    io("UserID", r.szUserID)("CardNo", r.szCardNo);
}

void Fields(Io& io, SwipCardStatusDevice& r)
{
    io("BusinessType", r.nBusinessType).IfPresent("Status", PlusOne{r.nStatus});
}

void Fields(Io& io, SwipCardStatusEventInfo& r)
{
    io("CurrentTime", r.stuCurrentTime)("Device", List{r.nDeviceNum, r.stuDevice});
}

void Fields(Io& io, LockModeEventInfo& r)
{
    io("SN", r.szSN)("Mode", r.emMode);
    if (io.reads && uint32_t(r.emMode) > 2) r.emMode = 2;
}

void Fields(Io& io, LockRoomNumBindEventInfo& r)
{
    io("SN", r.szSN)("TaskID", r.nTaskID)("RoomNo", r.szRoomNo);
}

void Fields(Io& io, QRCodeCheckEventInfo& r)
{
    io("QRCode", r.szQRCode);
}

void Fields(Io& io, CitizenPictureCompareEventInfo& r)
{
    io("CompareResult", Flag{r.bCompareResult})("Similarity", r.nSimilarity)("Threshold", r.nThreshold);
    io("Citizen", r.szCitizen)("Address", r.szAddress)("Number", r.szNumber)("Authority", r.szAuthority);
    io("Birth", TimeText{r.stuBirth, Date})("Start", TimeText{r.stuStart, Date})("End", r.bEndless);
    io("End", TimeText{r.stuEnd, Date});
    io("CardNo", r.szCardNo)("CellPhone", r.szCellPhone)("EventType", r.nEventType)("UserID", r.szUserID);
    io(io.In()["Ethnicity"].isNull() ? "Minzu" : "Ethnicity", r.nEthnicity);
    io("Sex", Numbers{r.emSex, kSexNumbers})("Mask", Lenient{Numbers{r.emMask, kMasks}});
    io("FaceIndex", r.nFaceIndex)("Score", r.nScore)("IDPhysicalNumber", r.szIDPhysicalNumber);
}

void Fields(Io& io, HospitalAlarmEventInfo& r)
{
    io("RoomNumber", r.szRoomNumber)("BedNumber", r.szBedNumber)("DestPhone", r.szDestPhone);
    io("SrcPhone", r.szSrcPhone)("DestDevCode", r.szDestDevCode)("SrcDevCode", r.szSrcDevCode);
    io("Type", r.emType).IfPresent("Action", Names{r.nAction, smartevents::kEventActions, 0, NoCase | ElseKeep});
    if (io.reads && uint32_t(r.emType) > 9) r.emType = 0;
    io("UniqueID", r.nUniqueID)("UTC", Utc{r.stuDataUTC})("UUID", r.szUUID);
}

void Fields(Io& io, SIPRegisterResultEventInfo& r)
{
    io("Success", Flag{r.bSuccess})("Date", r.szDate);
    Io user = io.At("User");
    user("ID", r.szID)("IpAddr", r.szIpAddr)("Port", r.nPort)("Online", Flag{r.bOnline})("DevType", r.szDevType);
    user("VtoType", r.szVtoType)("UserAgent", r.szUserAgent)("GroupNbr", r.szGroupNbr);
}

void Fields(Io& io, VideoTalkEventInfo& r)
{
    io("LocalID", r.nLocalID)("RemoteID", r.nRemoteID)("Type", r.emType)("IP", r.szIP);
    io("Time", LooseTime{r.stuTime});
}

void Fields(Io& io, CancelCallEventInfo& r)
{
    io("CallID", r.szCallID);
}

void Fields(Io& io, HomeSceneChangeEventInfo& r)
{
    io("SceneID", r.szSceneID);
    Io state = io.At("State");
    state("Name", r.szName)("Online", Flag{r.bOnline});
}

void Fields(Io& io, SecurityInspectorNotConfirmPackageEventInfo& r)
{
    io("UserName", r.szUserName);
}

void Fields(Io& io, UserLockEventInfo& r)
{
    io("User", r.szUser)("Group", r.szGroup)("IP", r.szIP);
}

void Fields(Io& io, RecordScheduleChangeEventInfo& r)
{
    io("User", r.szUser);
}

void Fields(Io& io, NTPChangeEventInfo& r)
{
    io("User", r.szUser);
}

void Fields(Io& io, PublishInfoConfirmEventInfo& r)
{
    io("DeviceIP", r.szDeviceIP)("DeviceUserID", r.szDeviceUserID);
    io("ReadInfoID", List{r.nReadInfoIDNum, r.szReadInfoID});
}

static constexpr EventRow kRows[] = {
    EventOf<DoorControlEventInfo>("DoorControl"),
    EventOf<UnAuthorizedMaliciousSwipEventInfo>("UnAuthorizedMaliciousSwip"),
    EventOf<SwipCardStatusEventInfo>("SwipCardStatus"),
    EventOf<LockModeEventInfo>("LockMode"),
    EventOf<LockRoomNumBindEventInfo>("LockRoomNumBind"),
    EventOf<QRCodeCheckEventInfo>("QRCodeCheck"),
    EventOf<CitizenPictureCompareEventInfo>("CitizenPictureCompare"),
    EventOf<HospitalAlarmEventInfo>("HospitalAlarm"),
    EventOf<SIPRegisterResultEventInfo>("SIPRegisterResult"),
    EventOf<VideoTalkEventInfo>("VideoTalk"),
    EventOf<CancelCallEventInfo>("CancelCall"),
    EventOf<HomeSceneChangeEventInfo>("HomeSceneChange"),
    EventOf<SecurityInspectorNotConfirmPackageEventInfo>("SecurityInspectorNotConfirmPackage"),
    EventOf<SecurityInspectorNotConfirmPackageEventInfo>("SecurityInspectorOverTimeOnDuty"),
    EventOf<UserLockEventInfo>("UserLock"),
    EventOf<RecordScheduleChangeEventInfo>("RecordScheduleChange"),
    EventOf<NTPChangeEventInfo>("NTPChange"),
    EventOf<PublishInfoConfirmEventInfo>("PublishInfoConfirm"),
};
const std::span<const EventRow> kAccessEvents = kRows;

}  // namespace kt::events
