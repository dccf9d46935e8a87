#include "ktprotocolstack/system/Storage.h"

#include <algorithm>
#include <cstring>

#include "ktprotocolstack/base/Names.h"

namespace kt::storage {

void Fields(Io& io, ISCSITargetInfo& r)
{
    io("Name", r.szName)("Address", r.szAddress)("UserName", r.szUserName)("Port", r.nPort);
    io("Status", Names{r.emStatus, 0});
}

}  // namespace kt::storage

namespace kt::system {
namespace {

constexpr const char* kFileStates[] = {"", "Deleted"};

struct Bits  // travel as text: 0110
{
    uint8_t (&bytes)[256];
    int32_t& count;
};
void Convert(Io& at, const Bits& bits)
{
    if (at.Probing()) return;
    std::string text;
    if (at.reads) {
        text = at.In().asString();
        bits.count = int32_t(std::min(text.size(), sizeof bits.bytes * 8));
        std::memset(bits.bytes, 0, sizeof bits.bytes);
        for (int32_t i = 0; i < bits.count; ++i) bits.bytes[i / 8] |= uint8_t((text[size_t(i)] == '1') << i % 8);
    } else {
        const int32_t count = std::min(bits.count, int32_t(sizeof bits.bytes * 8));
        for (int32_t i = 0; i < count; ++i) text += bits.bytes[i / 8] >> i % 8 & 1 ? '1' : '0';
        at.Out() = text;
    }
}

}  // namespace

void Fields(Io& io, StorageDeviceDetail& r)
{
    io("IsError", r.bIsError)("TotalBytes", r.dbTotalBytes)("UsedBytes", r.dbUsedBytes)("Path", r.szPath);
    io("Type", r.emType);
}

void Fields(Io& io, StorageDeviceSummary& r)
{
    io("Name", r.szName)("CantHotPlug", r.bCantHotPlug);
    io("LifePercent ", r.fLifePercent);  // devices send the blank
    io("HealthDataFlag", Range{r.nHealthDataFlag, 0, 2, -1})("SDEncryptFlag", Range{r.nSDEncryptFlag, 0, 2, -1});
    io("LockState", Range{r.nLockState, 0, 2, -1})("State", r.emState);
    io("Detail", List{r.nDetailCount, r.stuDetails});
}

void Fields(Io& io, StorageDeviceAllInfo& r)
{
    io("info", List{r.nCount, r.stuDevices});
}

void Fields(Io& io, StorageTankSlot& r)
{
    io("SlotNum", r.nSlotNum);
}

void Fields(Io& io, StorageTankList& r)
{
    io("tank", List{r.nCount, r.stuSlots});
}

void Fields(Io& io, StorageBoundTimeEntry& r)
{
    io("Channel", r.nChannel)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
}

void Fields(Io& io, StorageCaps& r)
{
    io.At("caps")("NeedRebootAfterFormat", Range{r.nNeedRebootAfterFormat, 0, 2, 0})("IsGeneralRecord",
                                                                                     r.bIsGeneralRecord);
}

void Fields(Io& io, StorageDiskList& r)
{
    io("DiskList", List{r.nCount, r.nDisks});
}

void Fields(Io& io, StorageDiskTime& r)
{
    io("Disk", r.nDisk)("StartTime", TimeText{r.stuStartTime, Milliseconds});
    io("EndTime", TimeText{r.stuEndTime, Milliseconds});
}

void Fields(Io& io, StorageDiskTimes& r)
{
    io("time", List{r.nCount, r.stuTimes});
}

bool Fields(Io& io, StorageDeviceCounts& r)
{
    Io info = io.At("info");
    info("Total", r.nTotal)("Plug", r.nPlug)("Mask", r.nMask)("Bad", r.nBad)("IDE", r.nIDE)("eSATA", r.neSATA);
    info("USB2.0", r.nUSB2)("USB3.0", r.nUSB3);
    return !io.reads || !info.In().isNull();
}

void Fields(Io& io, StorageNameList& r)
{
    io("list", List{r.nCount, r.szNames});
}

void Fields(Io& io, RecordFileInfo& r)
{
    io("Channel", r.nChannel)("FileName", r.szFileName)("Type", r.nType)("State", Names{r.bDeleted, kFileStates});
}

void Fields(Io& io, RecordInfoAttachInput& r)
{
    io("Interval", r.nInterval)("Delay", r.nDelay);
}

void Fields(Io& io, AddFileInfoStates& r)
{
    if (!io.reads) return;
    const Value& files = io.In()["files"];
    AddFileInfoState last;
    r.files.clear();
    for (uint32_t i = 0; files.type() == arrayValue && i < files.size(); ++i) {
        Io file = Io::Reader(files[i]);
        file.IfPresent("fileName", last.fileName).IfPresent("state", last.state);
        r.files.push_back(last);
    }
}

void Fields(Io& io, BitmapQuery& r)
{
    if (io.reads) return;
    if (r.emTimeKind == 0) {
        io("startTime", r.stuStartTime)("endTime", r.stuEndTime);
    } else if (r.emTimeKind == 1) {
        io("startTimeRealUTC", TimeText{r.stuStartTimeRealUTC, Iso});
        io("endTimeRealUTC", TimeText{r.stuEndTimeRealUTC, Iso});
    }
    int32_t count = int32_t(std::find(r.nChannels, std::end(r.nChannels), 0) - r.nChannels);
    io("channelList", List{count, r.nChannels})("accuracy", r.emAccuracy);
}

void Fields(Io& io, BitmapInfo& r)
{
    io("Channel", r.nChannel)("Bitmap", Bits{r.byBits, r.nBitCount});
}

void Fields(Io& io, BitmapList& r)
{
    io("bitmapInfos", AtMost{r.infos, UINT32_MAX, OnlyObjects});
}

bool Fields(Io& io, ISCSITargetQuery& r)
{
    io("Address", r.szAddress)("Port", r.nPort)("UserName", r.szUserName)("Password", r.szPassword);
    return r.szAddress[0] != 0;
}

bool CReqStorageMgrAttachFileState::ParseResult(const Value& packet)
{
    return Attach::ParseResult(packet) && (!IsNotified() || packet["params"]["files"].type() == arrayValue);
}

bool CReqStorageAttachRecordInfo::ParseResult(const Value& packet)
{
    return Attach::ParseResult(packet) && (!IsNotified() || !out.value.empty());
}

}  // namespace kt::system
