// Network-attached storage: its directory, the search for files and the repair of its volumes.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct NasDirectoryParam
{
    std::string strName;
};
void Fields(Io& io, NasDirectoryParam& r);

inline constexpr const char* kNasDirectoryStates[] = {"", "Active", "LvFailed", "Inactive", "VgFailed", "NotStarted"};
using NasDirectoryState = Named<kNasDirectoryStates>;

struct NasDirectoryInfo
{
    uint32_t dwSize = sizeof(NasDirectoryInfo);
    uint32_t nFreeSpace;
    uint32_t nTotalSpace;
    NasDirectoryState emState;
};
void Fields(Io& io, NasDirectoryInfo& r);

struct NasFileFinderParam
{
    uint32_t dwSize = sizeof(NasFileFinderParam);
    uint32_t nFindPathNum;
    char szFindPaths[10][256];
    char szKey[64];
    uint32_t nOffset;
    uint32_t nCounts;
};
void Fields(Io& io, NasFileFinderParam& r);

struct NasFileFinderInfo
{
    uint32_t nFileNum;
    std::vector<std::string> szFileList;
    BOOL bFinished;
    uint8_t byReserved[1024];
};
void Fields(Io& io, NasFileFinderInfo& r);

struct NasRepairStateInfo
{
    int32_t nStatus;  // 0 or 1, -1: not known
    char szLvNames[64][128];
    int32_t nLvNameNum;
    uint8_t byReserved[1024];
};
void Fields(Io& io, NasRepairStateInfo& r);

inline constexpr NamedNumber kNasFileTransferOptions[] = {{"u", 1}, {"f", 2}};
using NasFileTransferOption = Named<kNasFileTransferOptions, 0, ElseNothing>;

struct NasFileTransferParam
{
    uint32_t dwSize = sizeof(NasFileTransferParam);
    char szID[128];
    uint32_t nSrcNum;
    char szSrcList[1024][128];
    char szDstPath[128];
    NasFileTransferOption emOption;
};
void Fields(Io& io, NasFileTransferParam& r);

struct NasFileListParam
{
    uint32_t dwSize = sizeof(NasFileListParam);
    char szID[128];
    uint32_t nFileNum;
    char szFileNames[1024][128];
};
void Fields(Io& io, NasFileListParam& r);

struct NasFileFinderCondition
{
    uint32_t dwSize = sizeof(NasFileFinderCondition);
    int32_t nProc;
    char szKey[64];
    char szFindPaths[10][256];
    int32_t nFindPathNum;
    uint32_t nOffset;
    uint32_t nCounts;
};
void Fields(Io& io, NasFileFinderCondition& r);

struct NasRepairStateProc
{
    uint32_t dwSize = sizeof(NasRepairStateProc);
    int32_t nProc;
};
void Fields(Io& io, NasRepairStateProc& r);

struct NasRepairStateNotice
{
    uint32_t dwSize = sizeof(NasRepairStateNotice);
    int32_t nStatus;  // 0 to 3, -1: not known
    char szLvNames[64][128];
    int32_t nLvNameNum;
};
void Fields(Io& io, NasRepairStateNotice& r);

using CReqNASDirectoryInstance = Instance<"NASDirectory.factory.instance", NasDirectoryParam>;
using CReqNASDirectoryDestroy = Request<"NASDirectory.destroy">;
using CReqNASDirectoryGetInfo = Request<"NASDirectory.getInfo", None, NasDirectoryInfo, Answer::Result>;
using CReqNASFileFinder =
    Attach<"NASFileManager.attachFileFinder", "client.notifyFileFinder", NasFileFinderInfo, NasFileFinderParam>;
using CReqNASRepairState =
    Attach<"NASLVDetectionRepair.attachRepairState", "client.notifyRepairState", NasRepairStateInfo>;

inline constexpr auto PackNasFileTransferParam = &PackRecord<NasFileTransferParam>;
inline constexpr auto PackNasFileListParam = &PackRecord<NasFileListParam>;
inline constexpr auto PackNasFileFinderCondition = &PackRecord<NasFileFinderCondition>;
inline constexpr auto PackNasRepairStateProc = &PackRecord<NasRepairStateProc>;
inline constexpr auto ParseNasRepairStateNotice = &ParseRecord<NasRepairStateNotice>;

}  // namespace kt::devices
