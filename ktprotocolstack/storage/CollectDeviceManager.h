// Collection stations: portable recorders are put into their slots to be charged, and to have their files collected.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

struct CollectSlotId
{
    int32_t nSlotBodyIndex;
    int32_t nSlotIndex;
    uint8_t byReserved[128];
};
void Fields(Io& io, CollectSlotId& slot);

struct CollectFileInfo
{
    uint32_t nFileTotal;
    uint32_t nFileOkCounts;
    uint32_t nFileFailCounts;
    uint32_t nFileTotalLength;
    uint32_t nFileOkTotalLength;
    uint32_t nFileFailTotalLength;
    uint8_t byReserved[128];
};
void Fields(Io& io, CollectFileInfo& info);

struct CollectSlotInfo
{
    CollectSlotId stuSlotID;
    uint32_t nState;
    BOOL bPriorityCollectEnable;
    uint32_t nCollectBindwith;
    uint32_t nLock;
    char szSerial[32];
    char szName[64];
    int32_t nBattery;
    uint32_t nLoginTryCount;
    uint32_t nLoginLockLeftSeconds;
    uint32_t nUpgradeProcess;
    CollectFileInfo stuVideoFileInfo;
    CollectFileInfo stuAudioFileInfo;
    CollectFileInfo stuPicFileInfo;
    uint8_t byReserved[256];
};
void Fields(Io& io, CollectSlotInfo& slot);

struct CollectBodyInfoParam
{
    uint32_t dwSize = sizeof(CollectBodyInfoParam);
    uint32_t nCount;
    int32_t nSlotBodyIndex[4];
};
void Fields(Io& io, CollectBodyInfoParam& param);

struct CollectBodyInfoItem
{
    BOOL bExist;
    uint32_t nSlotNum;
    uint8_t byReserved[512];
};
void Fields(Io& io, CollectBodyInfoItem& body);

struct CollectBodyInfoResult
{
    uint32_t dwSize = sizeof(CollectBodyInfoResult);
    int32_t nCount;
    CollectBodyInfoItem stuBodyInfo[4];
};
void Fields(Io& io, CollectBodyInfoResult& result);

struct CollectDeviceInfoParam
{
    uint32_t dwSize = sizeof(CollectDeviceInfoParam);
    uint32_t nCount;
    CollectSlotId stuSlotIDs[8];
};
void Fields(Io& io, CollectDeviceInfoParam& param);

struct CollectDeviceInfoResult
{
    uint32_t dwSize = sizeof(CollectDeviceInfoResult);
    int32_t nCount;
    CollectSlotInfo stuSlotInfo[8];
};
void Fields(Io& io, CollectDeviceInfoResult& result);

struct CollectDeviceStateInfo  // the slot that changed last
{
    CollectSlotInfo stuSlotInfo;
    uint8_t byReserved[1024];
};
void Fields(Io& io, CollectDeviceStateInfo& info);

using CReqGetCollectDeviceManagerBodyInfo =
    Request<"CollectDeviceManager.getBodyInfo", CollectBodyInfoParam, CollectBodyInfoResult, Answer::Always>;
using CReqGetCollectDeviceManagerInfo =
    Request<"CollectDeviceManager.getInfo", CollectDeviceInfoParam, CollectDeviceInfoResult, Answer::Always>;
using CAttachCollectDeviceManager = Attach<"CollectDeviceManager.attach", "client.notifyCollectDeviceManager",
                                           CollectDeviceStateInfo, None, Proc::None, TakesSid>;
using CDetachCollectDeviceManager = Detach<"CollectDeviceManager.detach">;

}  // namespace kt::storage
