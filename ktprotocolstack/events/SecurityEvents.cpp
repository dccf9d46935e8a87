#include "ktprotocolstack/events/SecurityEvents.h"

#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {

void Fields(Io& io, RemoteApprovalEventInfo& r)
{
    io("UTCMS", r.nUTCMS)("ApprovalNo", r.nApprovalNo)("Type", r.nType)("CabinIndex", r.nCabinIndex);
    io("AccessorID", r.szAccessorID)("AccessorName", r.szAccessorName)("ReviewerID", r.szReviewerID);
    io("ReviewerName", r.szReviewerName)("CabinList", List{r.nCabinListNum, r.nCabinList});
}

void Fields(Io& io, DynamicPwdLockForInitEventInfo& r)
{
    io("UTCMS", r.nUTCMS)("ID", r.szID);
}

void Fields(Io& io, DynamicPwdLockUploadRandomCodeEventInfo& r)
{
    io("UTCMS", r.nUTCMS)("ID", r.szID)("RandCode", r.szRandCode)("OpenKeyVer", r.szOpenKeyVer);
}

void Fields(Io& io, DynamicPwdLockCloseEventInfo& r)
{
    io("UTCMS", r.nUTCMS)("ID", r.szID)("CloseCode", r.szCloseCode);
}

void Fields(Io& io, SyncUserInfoEventInfo& r)
{
    io("UTCMS", r.nUTCMS)("UserID", r.szUserID)("Type", r.emType);
}

void Fields(Io& io, TalkImage& r)
{
    io("Offset", r.nOffset)("Length", r.nLength)("Width", r.nWidth)("Height", r.nHeight);
    io("Type", Range{r.nType, 0, 5, -1});
}

void Fields(Io& io, HospitalTalkControlEventInfo& r)
{
    io("CitizenIDNo", r.szCitizenIDNo)("CitizenName", r.szCitizenName)("PatientIdentity", r.szPatientIdentity);
    io("Mode", r.nMode)("Status", r.nStatus)("ImageInfo", List{r.nImageInfoNum, r.stuImageInfo});
    io("CardType", r.nCardType);
}

void Fields(Io& io, BlueToothEventInfo& r)
{
    io("Status", Default{r.nStatus, -1})("Power", r.nPower)("Result", Default{r.nResult, -1});
}

void Fields(Io& io, SafetyAbnormalEventInfo& r)
{
    io("ExceptionType", r.emExceptionType)("Address", r.szAddress);
    io("AbnormalTime", r.stuAbnormalTime)("User", r.szUser);
}

void Fields(Io& io, EASAntiTheftEventInfo& r)
{
    io("alarmChannel", r.nAlarmChannel);
}

static constexpr EventRow kRows[] = {
    EventOf<RemoteApprovalEventInfo>("RemoteApproval"),
    EventOf<DynamicPwdLockForInitEventInfo>("DynamicPwdLockForInit"),
    EventOf<DynamicPwdLockForInitEventInfo>("DynamicPwdLockForOpen"),
    EventOf<DynamicPwdLockUploadRandomCodeEventInfo>("DynamicPwdLockUploadRandomCode"),
    EventOf<DynamicPwdLockCloseEventInfo>("DynamicPwdLockClose"),
    EventOf<SyncUserInfoEventInfo>("SyncUserInfo"),
    EventOf<HospitalTalkControlEventInfo>("HospitalTalkControl"),
    EventOf<BlueToothEventInfo>("BlueToothEvent"),
    EventOf<SafetyAbnormalEventInfo>("SafetyAbnormal"),
    EventOf<EASAntiTheftEventInfo>("EASAntiTheft"),
    EventOf<EASAntiTheftEventInfo>("EASTransmitCoil"),
    EventOf<EASAntiTheftEventInfo>("EASReceiveCoil"),
    EventOf<EASAntiTheftEventInfo>("EASTagResident"),
    PlainEventOf<EASAntennaPowerFaultEventInfo>("EASAntennaPowerFault"),
};
const std::span<const EventRow> kSecurityEvents = kRows;

}  // namespace kt::events
