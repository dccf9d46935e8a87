// The pictures and recordings that robots keep and upload.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::robots {

// Part of both RobotMediaUploadParam and RobotUploadStateInfo, so a change to its members affects
// what is sent as well as what is reported.
struct RobotMediaFileInfo
{
    char szFileName[256];
    DateTime stuStartTime;
    DateTime stuEndTime;
    char szSerialNumber[32];
    char szTargetID[64];
    char szTaskID[64];
    DateTime stuTaskEndTime;
    char szTargetViewID[64];
    // Has no count beside it: the four numbers go together as targetRect.
    int32_t nTargetRect[4];
    char szTargetAnalyseResult[128];
    char szTargetStatus[32];
    int32_t nTargetType;
    Original original;
};
void Fields(Io& io, RobotMediaFileInfo& r);

struct RobotMediaFileCaps
{
    uint32_t dwSize = sizeof(RobotMediaFileCaps);
    // Optional in the caps object of the answer.
    uint32_t nMaxPageSize;
};
void Fields(Io& io, RobotMediaFileCaps& r);

// Takes 4 + 128 + 128 + 1024 = 1284 bytes, so the 32 items in RobotAddFileParam come to about 41
// KB; mind this before putting that record on a small stack.
struct RobotAddFileItem
{
    int32_t nFileType;
    char szUrl[128];
    char szLocalFileName[128];
    char szPurposeDir[1024];
};
void Fields(Io& io, RobotAddFileItem& r);

struct RobotAddFileParam
{
    uint32_t dwSize = sizeof(RobotAddFileParam);
    int32_t nFileCount;
    RobotAddFileItem stuFiles[32];
};
void Fields(Io& io, RobotAddFileParam& r);

struct RobotDeleteFileParam
{
    uint32_t dwSize = sizeof(RobotDeleteFileParam);
    int32_t nFileCount;
    // Room for 32 names of up to 255 characters and a terminator each; nFileCount tells how many
    // are in use.
    char szFileNames[32][256];
    char szPurposeDir[1024];
    int32_t nFileType;
};
bool Fields(Io& io, RobotDeleteFileParam& r);  // false without a file

struct RobotMediaUploadParam
{
    uint32_t dwSize = sizeof(RobotMediaUploadParam);
    BOOL bAutoDelete;
    RobotMediaFileInfo stuFileInfo;
};
void Fields(Io& io, RobotMediaUploadParam& r);

// Body of the client.notifyUploadState notification, which starts once CReqUploadStateAttach has
// been sent.
struct RobotUploadStateInfo
{
    RobotMediaFileInfo stuFileInfo;
    // From 0 to 4 after reading; 0 also stands for a value outside that range.
    int32_t nState;
};
void Fields(Io& io, RobotUploadStateInfo& r);

struct RobotUploadUrlParam
{
    uint32_t dwSize = sizeof(RobotUploadUrlParam);
    char szUrl[256];
};
void Fields(Io& io, RobotUploadUrlParam& r);

using CReqRobotGetMediaFileCaps = Request<"RobotMediaFileManager.getCaps", None, RobotMediaFileCaps, Answer::Params>;
using CReqRobotAddFile = Request<"RobotMediaFileManager.addFile", RobotAddFileParam, None, Answer::Result>;
using CReqRobotDeleteFile = Request<"RobotMediaFileManager.deleteFile", RobotDeleteFileParam, None, Answer::Result>;
using CReqSetUploadUrl = Request<"RobotMediaFileManager.setUrl", RobotUploadUrlParam, None, Answer::Result>;
using CReqUploadFile = Request<"RobotMediaFileManager.uploadFile", RobotMediaUploadParam, None, Answer::Result>;
using CReqUploadStateAttach = Attach<"RobotMediaFileManager.attachUploadState", "client.notifyUploadState",
                                     RobotUploadStateInfo, None, Proc::None>;
using CReqDetachUploadState =
    Request<"RobotMediaFileManager.detachUploadState", Member<"proc", uint32_t>, None, Answer::Result>;

}  // namespace kt::robots
