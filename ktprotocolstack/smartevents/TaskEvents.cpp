#include "ktprotocolstack/smartevents/TaskEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {
void Fields(Io& io, DEV_EVENT_DOOR_NOT_CLOSED_INFO& r)
{
    io("SN", r.szSN)("OpenTimeOut", r.nOpenTimeOut)("ACK", r.dwACK).IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, ConsumptionPicture& r)
{
    io("Type", Range{r.nType, 0, 5, -1})("Offset", r.dwOffset)("Length", r.dwLength)("Width", r.dwWidth);
    io("Height", r.dwHeight);
}

void Fields(Io& io, DEV_EVENT_CONSUMPTION_EVENT_INFO& r)
{
    io("RecNo", r.dwRecNo)("BlockId", r.dwBlockId)("Type", r.emPassage);
    io("Status", Range{r.nStatus, 0, 1, -1})("CardType", Range{r.nCardType, 0, 19, -1});
    io("UserType", Range{r.nUserType, 0, 8, -1})("CardStatus", r.dwCardStatus)("Method", Range{r.nMethod, 1, 48, 0});
    io("CardNo", r.szCardNo)("ReaderID", r.szReaderID)("UserID", r.szUserID)("ErrorCode", r.nErrorCode);
    io("SnapURL", r.szSnapURL)("Similarity", r.dwSimilarity)("EventType", Range{r.nEventType, 0, 3, -1});
    io("ConsumptionAmount", r.dwConsumptionAmount)("RechargeAmount", r.dwRechargeAmount);
    io("TransactionSerialNumber", r.szTransactionSerialNumber)("ImageInfo", List{r.nImageInfoNum, r.stuImageInfo});
    io("LastTransactionSerialNumber", r.szLastTransactionSerialNumber);
}

void Fields(Io& io, DEV_EVENT_SNAP_TASK_INFO& r)
{
    io("CameraID", r.szTaskCameraID);
    io("TaskID", r.dwTaskID);
}

void Fields(Io& io, DEV_EVENT_AI_PICK_DETECT_INFO& r)
{
    io("Content", r.szContent);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_DOOR_NOT_CLOSED_INFO>("DoorNotClosed"),
    EventOf<DEV_EVENT_CONSUMPTION_EVENT_INFO>("ConsumptionEvent"),
    EventOf<DEV_EVENT_SNAP_TASK_INFO>("SnapTask"),
    EventOf<DEV_EVENT_AI_PICK_DETECT_INFO>("AIPickDetect"),
};
const std::span<const EventRow> kTaskEvents = kRows;

}  // namespace kt::smartevents
