#include "ktprotocolstack/settings/CaseBackup.h"

namespace kt::settings {
namespace {

void ConvertLength(Io& io, const char* highKey, const char* lowKey, uint64_t& length)
{
    if (io.Sample(length, int64_t{1} << 32, INT64_MAX)) return;
    uint32_t high = uint32_t(length >> 32), low = uint32_t(length);
    io(highKey, high)(lowKey, low);
    if (io.reads) length = uint64_t(high) << 32 | low;
}

}  // namespace

void Fields(Io& io, InquestItem& item)
{
    io("Title", item.Title)("Text", item.Text);
}

void Fields(Io& io, CaseBackupParam& backup)
{
    Io condition = io.At("Condition");
    condition.IfArray("Channels", List{backup.nChannelNum, backup.nChannels});
    condition("StartTime", backup.StartTime)("EndTime", backup.EndTime)("CaseNo", backup.CaseNo);
    condition.IfArray("FileType", List{backup.nFileTypeNum, backup.emFileTypes});
    condition.IfArray("InquestInfo", List{backup.nInquestNum, backup.InquestInfo});
    Io mode = io.At("Mode");
    mode("BackupMode", backup.BackupMode);
    mode.IfArray("DeviceName", List{backup.nDeviceNum, backup.DeviceName});
    mode("Pack", backup.Pack)("ExtraFile", backup.ExtraFile)("DataCheck", backup.DataCheck);
}

void Fields(Io& io, CaseBackupErrorInfo& error)
{
    io("ErrorCode", error.ErrorCode);
}

void Fields(Io& io, CaseBackupDevice& item)
{
    Io device = io.At("Device");
    device("DeviceId", item.DeviceId)("DeviceName", item.DeviceName)("TotalSpace", item.TotalSpace);
    device("RemainSpace", item.RemainSpace)("State", item.State);
    device("ErrorCode", item.ErrorCode);
}

void Fields(Io& io, CaseBackupState& state)
{
    io.At("BackupRetState")("State", state.State)("ErrorCode", state.ErrorCode);
    Io files = io.At("BackupFileInfo");
    files("FileCount", state.FileCount)("CurFileNum", state.CurFileNum);
    ConvertLength(files, "FileTotalLengthH", "FileTotalLengthL", state.FileTotalLength);
    ConvertLength(files, "CurBackupTotalLengthH", "CurBackupTotalLengthL", state.CurBackupTotalLength);
    ConvertLength(files, "CurBackupFileTotalLengthH", "CurBackupFileTotalLengthL", state.CurBackupFileTotalLength);
    ConvertLength(files, "CurBackupFileLengthH", "CurBackupFileLengthL", state.CurBackupFileLength);
    io.IfArray("DeviceInfo", List{state.nDeviceNum, state.stuDevices});
}

}  // namespace kt::settings
