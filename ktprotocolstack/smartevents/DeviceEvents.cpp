#include "ktprotocolstack/smartevents/DeviceEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {

void Fields(Io& io, VideoMotionEventInfo& r)
{
    io.IfPresent("CommInfo", r.stuCommInfo).IfPresent("SenseMethod", SenseMethod{r.emSenseMethod});
    io("DefenceAreaType", r.emDefenceAreaType)("GPS", r.stuGPS)("UserID", r.szUserID);
    io("UserName", r.szUserName)("SN", r.szSN)("ExAlarmIn", r.bExAlarmIn);
}

void Fields(Io& io, BlindImage& r)
{
    io("IndexInData", Default{r.nIndexInData, -1})("Offset", r.dwOffset)("Length", r.dwLength);
    io("Type", Range{r.nType, 0, 1, -1});
}

void Fields(Io& io, VideoBlindEventInfo& r)
{
    io("DriverID", r.szDriverID)("GPS", r.stuGPS)("ImageInfo", List{r.nImageInfoNum, r.stuImageInfo});
}

void Fields(Io& io, VehicleACCEventInfo& r)
{
    io("GPS", r.stuGPS);
    io.IfPresent("Status", r.emStatus);
    io.IfPresent("ConstantElectricStatus", r.emConstantElectricStatus);
}

void Fields(Io& io, VehicleTurnoverEventInfo& r)
{
    io("GPS", r.stuGPS);
}

void Fields(Io& io, DoorStatusEventInfo& r)
{
    io("SN", r.szSN)("Status", r.emDoorStatus);
}

void Fields(Io& io, BoxDoor& r)
{
    io("Number", r.nNumber)("Status", r.nStatus);
}

void Fields(Io& io, DoorStatusForBoxEventInfo& r)
{
    io("DoorStatus", List{r.nDoorStatusNum, r.stuDoorStatus});
}

void Fields(Io& io, IRCUTModeSwitchEventInfo& r)
{
    io("Mode", r.emMode)("State", r.emState);
}

void Fields(Io& io, VideoNormalDetectionEventInfo& r)
{
    io("Type", r.emPictureFault);
}

void Fields(Io& io, RemoteApprovalEventInfo& r)
{
    io("ApprovalNo", r.nApprovalNo)("Type", Default{r.nType, -1})("Timeout", r.nTimeout);
    io("CabinList", List{r.nCabinListNum, r.nCabinList})("AccessorID", r.szAccessorID);
    io("AccessorName", r.szAccessorName)("ReviewerID", r.szReviewerID)("ReviewerName", r.szReviewerName);
}

void Fields(Io& io, TimeChangeForTwSDKEventInfo& r)
{
    io("BeforeModifyTime", r.stuBeforeModifyTime)("ModifiedTime", r.stuModifiedTime)("SN", r.szSN);
    io("UTC", Utc{r.stuUTC});
}

void Fields(Io& io, PatientImage& r)
{
    io("Offset", r.dwOffset)("Length", r.dwLength)("Width", r.wWidth)("Height", r.wHeight);
    io("Type", Range{r.nType, 0, 5, -1});
}

void Fields(Io& io, HospitalTalkControlEventInfo& r)
{
    io("UTC", Utc{r.stuUTC})("CitizenName", r.szCitizenName)("CitizenIDNo", r.szCitizenIDNo);
    io("PatientIdentity", r.szPatientIdentity)("Mode", r.dwMode)("Status", r.dwStatus)("CardType", r.dwCardType);
    io("ImageInfo", List{r.nImageInfoNum, r.stuImageInfo});
}

void Fields(Io& io, PosItem& r)
{
    io("Name", r.szItemName)("Price", r.dbPrice)("Quantity", r.dbQuantity)("Amount", r.dbAmount)("Unit", r.szUnit);
}

void Fields(Io& io, POSExchangeEventInfo& r)
{
    io("DealNum", r.szDealNum)("CardID", r.szCardID);
    io("ItemList", OwnedList<PosItem>{r.nItemListNum, r.pstuItemList, kMostOnHeap})("Rect", r.stuRect);
    io("FrontColor", r.stuFrontColor)("FontSize", r.dwFontSize);
}

static constexpr EventRow kRows[] = {
    EventOf<VideoMotionEventInfo>("VideoMotion"),
    EventOf<VideoMotionEventInfo>("AlarmLocal"),
    EventOf<VideoBlindEventInfo>("VideoBlind"),
    EventOf<VehicleACCEventInfo>("VehicleACC"),
    EventOf<VehicleTurnoverEventInfo>("VehicleTurnover"),
    EventOf<VehicleTurnoverEventInfo>("VehicleCollision"),
    EventOf<DoorStatusEventInfo>("DoorStatus"),
    EventOf<DoorStatusForBoxEventInfo>("DoorStatusForBox"),
    EventOf<IRCUTModeSwitchEventInfo>("IRCUTModeSwitch"),
    EventOf<VideoNormalDetectionEventInfo>("VideoNormalDetection"),
    PlainEventOf<VideoUnFocusEventInfo>("VideoUnFocus"),
    EventOf<RemoteApprovalEventInfo>("RemoteApproval"),
    EventOf<TimeChangeForTwSDKEventInfo>("TimeChangeForZbSDK"),
    EventOf<HospitalTalkControlEventInfo>("HospitalTalkControl"),
    PlainEventOf<WorkCheckEventInfo>("WorkCheck"),
    PlainEventOf<PersonPeccancyEventInfo>("PersonPeccancy"),
    EventOf<POSExchangeEventInfo>("POSExchange"),
};
const std::span<const EventRow> kDeviceEvents = kRows;

}  // namespace kt::smartevents
