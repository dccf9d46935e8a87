#include "ktprotocolstack/storage/CollectDeviceManager.h"

namespace kt::storage {

void Fields(Io& io, CollectSlotId& r)
{
    io("SlotBodyIndex", r.nSlotBodyIndex)("SlotIndex", r.nSlotIndex);
}

void Fields(Io& io, CollectFileInfo& r)
{
    io("FileTotal", r.nFileTotal)("FileOkCounts", r.nFileOkCounts)("FileFailCounts", r.nFileFailCounts);
    io("FileTotalLength", r.nFileTotalLength)("FileOkTotalLength", r.nFileOkTotalLength);
    io("FileFailTotalLength", r.nFileFailTotalLength);
}

void Fields(Io& io, CollectSlotInfo& r)
{
    io("SlotID", r.stuSlotID)("State", r.nState)("PriorityCollectEnable", r.bPriorityCollectEnable);
    io("CollectBindwith", r.nCollectBindwith)("Lock", r.nLock);
    io.At("DeviceInfo")("Serial", r.szSerial)("Name", r.szName)("Battery", r.nBattery);
    io("LoginTryCount", r.nLoginTryCount)("LoginLockLeftSeconds", r.nLoginLockLeftSeconds);
    io.At("UpgradeInfo")("Process", r.nUpgradeProcess);
    io("VideoFileInfo", r.stuVideoFileInfo)("AudioFileInfo", r.stuAudioFileInfo)("PicFileInfo", r.stuPicFileInfo);
}

void Fields(Io& io, CollectBodyInfoParam& r)
{
    io("SlotBodyIndex", List{r.nCount, r.nSlotBodyIndex});
}

void Fields(Io& io, CollectBodyInfoItem& r)
{
    io("Exist", r.bExist)("SlotNum", r.nSlotNum);
}

void Fields(Io& io, CollectBodyInfoResult& r)
{
    io("BodyInfo", List{r.nCount, r.stuBodyInfo});
}

void Fields(Io& io, CollectDeviceInfoParam& r)
{
    io("SlotID", List{r.nCount, r.stuSlotIDs});
}

void Fields(Io& io, CollectDeviceInfoResult& r)
{
    io("SlotInfo", List{r.nCount, r.stuSlotInfo});
}

void Fields(Io& io, CollectDeviceStateInfo& r)
{
    io("SlotInfo", r.stuSlotInfo);
}

}  // namespace kt::storage
