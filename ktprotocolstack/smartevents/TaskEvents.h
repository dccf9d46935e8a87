// Doors left open, purchases, and tasks that took pictures or picked words.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_DOOR_NOT_CLOSED_INFO : SmartEvent
{
    char szSN[32];
    int32_t nOpenTimeOut;
    uint32_t dwACK;
    GpsInfo stuGPS;
};
void Fields(Io& io, DEV_EVENT_DOOR_NOT_CLOSED_INFO& r);

struct ConsumptionPicture
{
    int32_t nType;
    uint32_t dwOffset;
    uint32_t dwLength;
    uint32_t dwWidth;
    uint32_t dwHeight;
};
void Fields(Io& io, ConsumptionPicture& r);

struct DEV_EVENT_CONSUMPTION_EVENT_INFO : SmartEvent
{
    uint32_t dwRecNo;
    uint32_t dwBlockId;
    DoorDirection emPassage;
    int32_t nStatus;
    int32_t nCardType;
    int32_t nUserType;
    uint32_t dwCardStatus;
    int32_t nMethod;
    char szCardNo[16];
    char szReaderID[32];
    char szUserID[12];
    int32_t nErrorCode;
    char szSnapURL[128];
    uint32_t dwSimilarity;
    int32_t nEventType;
    uint32_t dwConsumptionAmount;
    uint32_t dwRechargeAmount;
    char szTransactionSerialNumber[128];
    int32_t nImageInfoNum;
    ConsumptionPicture stuImageInfo[6];
    char szLastTransactionSerialNumber[128];
};
void Fields(Io& io, DEV_EVENT_CONSUMPTION_EVENT_INFO& r);

struct DEV_EVENT_SNAP_TASK_INFO : SmartEvent
{
    char szTaskCameraID[64];
    uint32_t dwTaskID;
};
void Fields(Io& io, DEV_EVENT_SNAP_TASK_INFO& r);

struct DEV_EVENT_AI_PICK_DETECT_INFO : SmartEvent
{
    char szContent[256];
};
void Fields(Io& io, DEV_EVENT_AI_PICK_DETECT_INFO& r);

}  // namespace kt::smartevents
