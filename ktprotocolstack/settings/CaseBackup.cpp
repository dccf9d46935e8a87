#include "ktprotocolstack/settings/CaseBackup.h"

namespace kt::settings {
namespace {

constexpr const char* kStates[] = {
    "", "Init", "Stop", "Stopping", "Backuping", "ChangeDisk", "PrepareExtraFile", "WaitExtraFile", "UploadFileStart"};
constexpr const char* kDeviceErrors[] = {"",          "Normal",     "SpaceFull",   "StartError",
                                         "StopError", "WriteError", "UnknownError"};

void ConvertLength(Io& io, const char* highKey, const char* lowKey, uint64_t& length)
{
    if (io.Probing()) {
        io(lowKey, length);
        return;
    }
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
    static constexpr const char* kFileTypes[] = {"", "kav", "jpg", "txt"};
    static constexpr const char* kModes[] = {"", "Sync", "Cycle"};
    static constexpr const char* kPacks[] = {"", "KTAV", "MP4", "PS"};
    Io condition = io.At("Condition");
    condition.IfArray("Channels", List{backup.nChannelNum, backup.nChannels});
    condition("StartTime", backup.StartTime)("EndTime", backup.EndTime)("CaseNo", backup.CaseNo);
    condition.IfArray("FileType", ListOf<Names>(backup.nFileTypeNum, backup.emFileTypes, kFileTypes));
    condition.IfArray("InquestInfo", List{backup.nInquestNum, backup.InquestInfo});
    Io mode = io.At("Mode");
    mode("BackupMode", Names{backup.BackupMode, kModes});
    mode.IfArray("DeviceName", List{backup.nDeviceNum, backup.DeviceName});
    mode("Pack", Names{backup.Pack, kPacks})("ExtraFile", backup.ExtraFile)("DataCheck", backup.DataCheck);
}

void Fields(Io& io, CaseBackupErrorInfo& error)
{
    static constexpr const char* kErrors[] = {"",
                                              "Normal",
                                              "Backuping",
                                              "NoFindFile",
                                              "DeviceBusy",
                                              "NoSupportMediaFormat",
                                              "DeviceError",
                                              "BackupFileOverLimit",
                                              "UnknownError"};
    io("ErrorCode", Names{error.ErrorCode, kErrors});
}

void Fields(Io& io, CaseBackupDevice& item)
{
    Io device = io.At("Device");
    device("DeviceId", item.DeviceId)("DeviceName", item.DeviceName)("TotalSpace", item.TotalSpace);
    device("RemainSpace", item.RemainSpace)("State", Names{item.State, kStates});
    device("ErrorCode", Names{item.ErrorCode, kDeviceErrors});
}

void Fields(Io& io, CaseBackupState& state)
{
    io.At("BackupRetState")("State", Names{state.State, kStates})("ErrorCode", Names{state.ErrorCode, kDeviceErrors});
    Io files = io.At("BackupFileInfo");
    files("FileCount", state.FileCount)("CurFileNum", state.CurFileNum);
    ConvertLength(files, "FileTotalLengthH", "FileTotalLengthL", state.FileTotalLength);
    ConvertLength(files, "CurBackupTotalLengthH", "CurBackupTotalLengthL", state.CurBackupTotalLength);
    ConvertLength(files, "CurBackupFileTotalLengthH", "CurBackupFileTotalLengthL", state.CurBackupFileTotalLength);
    ConvertLength(files, "CurBackupFileLengthH", "CurBackupFileLengthL", state.CurBackupFileLength);
    io.IfArray("DeviceInfo", List{state.nDeviceNum, state.stuDevices});
}

}  // namespace kt::settings
