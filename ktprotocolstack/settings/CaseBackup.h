// The recordings of a case and its inquest notes, copied to backup devices.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::settings {

struct InquestItem
{
    char Title[128];
    char Text[640];
    Original original;
};
void Fields(Io& io, InquestItem& item);

inline constexpr const char* kCaseBackupFileTypes[] = {"", "kav", "jpg", "txt"};
using CaseBackupFileType = Named<kCaseBackupFileTypes>;

inline constexpr const char* kCaseBackupModes[] = {"", "Sync", "Cycle"};
using CaseBackupMode = Named<kCaseBackupModes>;

inline constexpr const char* kCaseBackupPacks[] = {"", "KTAV", "MP4", "PS"};
using CaseBackupPack = Named<kCaseBackupPacks>;

struct CaseBackupParam
{
    uint32_t dwSize = sizeof(CaseBackupParam);
    int32_t nChannelNum;
    int32_t nChannels[32];
    DateTime StartTime;
    DateTime EndTime;
    int32_t nFileTypeNum;
    CaseBackupFileType emFileTypes[8];
    char CaseNo[256];
    int32_t nInquestNum;
    InquestItem InquestInfo[8];
    uint8_t byReserved[1024];
    CaseBackupMode BackupMode;
    int32_t nDeviceNum;
    char DeviceName[8][256];
    CaseBackupPack Pack;
    BOOL ExtraFile;
    BOOL DataCheck;
    Original original;
};
void Fields(Io& io, CaseBackupParam& backup);
inline constexpr auto PackCaseBackup = &PackRecord<CaseBackupParam>;
inline constexpr auto ParseCaseBackup = &ParseRecord<CaseBackupParam>;

inline constexpr const char* kCaseBackupErrors[] = {"",
                                                    "Normal",
                                                    "Backuping",
                                                    "NoFindFile",
                                                    "DeviceBusy",
                                                    "NoSupportMediaFormat",
                                                    "DeviceError",
                                                    "BackupFileOverLimit",
                                                    "UnknownError"};
using CaseBackupError = Named<kCaseBackupErrors>;

struct CaseBackupErrorInfo
{
    uint32_t dwSize = sizeof(CaseBackupErrorInfo);
    CaseBackupError ErrorCode;
};
void Fields(Io& io, CaseBackupErrorInfo& error);
inline constexpr auto ParseCaseBackupError = &ParseRecord<CaseBackupErrorInfo>;

inline constexpr const char* kBackupStates[] = {
    "", "Init", "Stop", "Stopping", "Backuping", "ChangeDisk", "PrepareExtraFile", "WaitExtraFile", "UploadFileStart"};
using BackupState = Named<kBackupStates>;

inline constexpr const char* kBackupDeviceErrors[] = {"",          "Normal",     "SpaceFull",   "StartError",
                                                      "StopError", "WriteError", "UnknownError"};
using BackupDeviceError = Named<kBackupDeviceErrors>;

struct CaseBackupDevice
{
    int32_t DeviceId;
    char DeviceName[256];
    int32_t TotalSpace;
    int32_t RemainSpace;
    BackupState State;
    BackupDeviceError ErrorCode;
    uint8_t byReserved[512];
};
static_assert(sizeof(CaseBackupDevice) == 788);
void Fields(Io& io, CaseBackupDevice& device);

struct CaseBackupState
{
    uint32_t dwSize = sizeof(CaseBackupState);
    BackupState State;
    BackupDeviceError ErrorCode;
    uint8_t byReserved1[516];
    uint32_t FileCount;
    uint32_t CurFileNum;
    uint64_t FileTotalLength;
    uint64_t CurBackupTotalLength;
    uint64_t CurBackupFileTotalLength;
    uint64_t CurBackupFileLength;
    uint8_t byReserved2[512];
    int32_t nDeviceNum;
    CaseBackupDevice stuDevices[8];
};
void Fields(Io& io, CaseBackupState& state);
inline constexpr auto ParseCaseBackupState = &ParseRecord<CaseBackupState>;

using CReqCaseBackUpSessionAttach = Request<"CaseBackup.attach">;

}  // namespace kt::settings
