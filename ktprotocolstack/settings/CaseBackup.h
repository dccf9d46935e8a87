// The recordings of a case and its inquest notes, copied to backup devices.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::settings {

struct InquestItem
{
    char Title[128];
    char Text[640];
};
void Fields(Io& io, InquestItem& item);

struct CaseBackupParam
{
    uint32_t dwSize = sizeof(CaseBackupParam);
    int32_t nChannelNum;
    int32_t nChannels[32];
    DateTime StartTime;
    DateTime EndTime;
    int32_t nFileTypeNum;
    int32_t emFileTypes[8];  // 1: videos, 2: pictures, 3: texts
    char CaseNo[256];
    int32_t nInquestNum;
    InquestItem InquestInfo[8];
    uint8_t byReserved[1024];
    int32_t BackupMode;  // 1: at the same time, 2: one device after the other
    int32_t nDeviceNum;
    char DeviceName[8][256];
    int32_t Pack;  // 1: KTAV, 2: MP4, 3: PS
    BOOL ExtraFile;
    BOOL DataCheck;
};
void Fields(Io& io, CaseBackupParam& backup);

struct CaseBackupErrorInfo
{
    uint32_t dwSize = sizeof(CaseBackupErrorInfo);
    int32_t ErrorCode;  // 1: none
};
void Fields(Io& io, CaseBackupErrorInfo& error);

struct CaseBackupDevice
{
    int32_t DeviceId;
    char DeviceName[256];
    int32_t TotalSpace;
    int32_t RemainSpace;
    int32_t State;
    int32_t ErrorCode;
    uint8_t byReserved[512];
};
static_assert(sizeof(CaseBackupDevice) == 788);
void Fields(Io& io, CaseBackupDevice& device);

struct CaseBackupState
{
    uint32_t dwSize = sizeof(CaseBackupState);
    int32_t State;
    int32_t ErrorCode;  // 1: none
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

using CReqCaseBackUpSessionAttach = Request<"CaseBackup.attach">;

}  // namespace kt::settings
