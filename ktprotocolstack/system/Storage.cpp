#include "ktprotocolstack/system/Storage.h"

#include <algorithm>
#include <cstring>

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Counted.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::system {
namespace {

constexpr const char* kFileStates[] = {"", "Deleted"};

struct Bits  // travel as text: 0110
{
    std::vector<uint8_t>& bytes;
    int32_t& count;
};
void Convert(Io& at, const Bits& bits)
{
    std::string text;
    if (at.reads) {
        text = at.In().asString();
        bits.count = int32_t(text.size());
        bits.bytes.assign((text.size() + 7) / 8, 0);
        for (int32_t i = 0; i < bits.count; ++i)
            bits.bytes[size_t(i) / 8] |= uint8_t((text[size_t(i)] == '1') << i % 8);
    } else {
        const int32_t count = int32_t(std::min(size_t(std::max(bits.count, 0)), bits.bytes.size() * 8));
        for (int32_t i = 0; i < count; ++i) text += bits.bytes[size_t(i) / 8] >> i % 8 & 1 ? '1' : '0';
        at.Out() = text;
    }
}

void ConvertOfferedTarget(Io& at, void* target, const void*)
{
    ISCSITargetInfo& r = *static_cast<ISCSITargetInfo*>(target);
    at("Name", r.szName)("Address", r.szAddress)("Port", r.nPort);
}

void ConvertTarget(Io& at, void* target, const void*)
{
    ISCSITargetInfo& r = *static_cast<ISCSITargetInfo*>(target);
    at("Name", r.szName)("Address", r.szAddress)("Port", Unsigned{r.nPort})("UserName", r.szUserName);
    at("Status", Names{r.emStatus, 0});  // letter case matters here
}

void ConvertTargets(Io& io, ISCSITargets& r, ElementConverter convert)
{
    Io targets = io.At("targets");
    ConvertVector(targets, AtMost{r.targets, UINT32_MAX}, convert, nullptr);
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
    io("Detail", Counted{r.nDetailCount, r.stuDetails});
}

void Fields(Io& io, StorageDeviceAllInfo& r)
{
    io("info", Counted{r.nCount, r.stuDevices});
}

void Fields(Io& io, StorageTankSlot& r)
{
    io("SlotNum", r.nSlotNum);
}

void Fields(Io& io, StorageTankInfo& r)
{
    io("tank", List{r.nCount, r.stuSlots});
}

void Fields(Io& io, StorageBoundTimeEntry& r)
{
    io("Channel", r.nChannel)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
}

void Fields(Io& io, StorageCaps& r)
{
    io.At("caps")("NeedRebootAfterFormat", Lenient{Range{r.nNeedRebootAfterFormat, 0, 2, 0}});
    io.At("caps")("IsGeneralRecord", r.bIsGeneralRecord);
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
    if (!info.Has()) return false;
    info("Total", r.nTotal)("Plug", r.nPlug)("Mask", r.nMask)("Bad", r.nBad)("IDE", r.nIDE)("eSATA", r.neSATA);
    info("USB2.0", r.nUSB2)("USB3.0", r.nUSB3);
    return true;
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

bool Fields(Io& io, AddFileInfoStates& r)
{
    if (!io.reads) return true;
    const Value& files = io.In()["files"];
    if (files.type() != arrayValue) return false;
    r.files = std::vector<AddFileInfoState>(ListSize<AddFileInfoState>(files));
    AddFileInfoState last;
    for (uint32_t i = 0; i < r.files.size(); ++i) {
        Io::Reader(files[i]).IfPresent("fileName", last.fileName).IfPresent("state", last.state);
        Allowance::Draw(last.fileName.size() + last.state.size(), 1);  // one long text may be inherited many times
        r.files[i] = last;
    }
    return true;
}

void Fields(Io& io, BitmapQuery& r)
{
    if (io.reads) return;
    if (r.emTimeKind == BitmapLocalTimes) {
        io("startTime", r.stuStartTime)("endTime", r.stuEndTime);
    } else if (r.emTimeKind == BitmapUtcTimes) {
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
    io("Address", r.strAddress)("Port", r.nPort)("UserName", r.strUserName)("Password", r.strPassword);
    return !r.strAddress.empty();
}

void CopyISCSITargetQuery(const ISCSITargetQuery* from, ISCSITargetQuery* to)
{
    using T = ISCSITargetQuery;
    CopyFields(from, to, &T::strAddress, &T::nPort, &T::strUserName, &T::strPassword);
}

void Fields(Io& io, ISCSITargets& r)
{
    ConvertTargets(io, r, ConvertTarget);
}

void Fields(Io& io, OfferedISCSITargets& r)
{
    ConvertTargets(io, r, ConvertOfferedTarget);
}

int CReqStorageAttachRecordInfo::OnPacket(const char* buf, int len)
{
    m_error = QX_ERROR_ANSWER;
    try {
        return Request::OnPacket(buf, len);
    } catch (const std::bad_alloc&) {
        m_error = QX_ERROR_MEMORY;
        throw;
    }
}

bool CReqStorageAttachRecordInfo::ParseResult(const Value& packet)
{
    if (!packet["result"].isNull()) {
        m_answered = true;
        if (packet["result"].asBool()) m_error = 0;
        return m_error == 0;
    }
    if (!m_queue.pList || !m_queue.pMutex) {
        m_error = -1;
        return false;
    }
    if (packet["method"].asString() != "client.notifyRecordInfo") return false;
    m_error = 0;
    const Value& files = packet["params"]["info"];
    if (files.type() != arrayValue || files.size() == 0) return false;
    Enqueue(files);
    return true;
}

void CReqStorageAttachRecordInfo::Enqueue(const Value& files)
{
    auto notice = std::make_unique<RecordInfoNotify>(RecordInfoNotify{{}, nContext1, nContext2, in.nWord1, in.nWord2});
    Read(files, notice->files);
    {
        const KTTools::CMutexLock locked(m_queue.pMutex);
        m_queue.pList->push_back(std::move(notice));
    }
    if (m_queue.pEvent) m_queue.pEvent->Signal();
}

}  // namespace kt::system
