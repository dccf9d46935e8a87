// What a device reports about a recorded file or picture that it found.
#pragma once

#include <cstdint>

#include "api/QorlixTypes.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/files/Names.h"

namespace kt::files {

struct MediaFileSummary
{
    char szKey[64];
    char szValue[768];  // JSON
};

inline constexpr const char* kFileStates[] = {"", "Temporary", "Complete"};
using FileState = Named<kFileStates>;

struct MediaFileInfo
{
    uint32_t dwSize = sizeof(MediaFileInfo);
    int nChannel;
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    uint32_t nLength;
    FileType::Byte byFileType;
    uint8_t byDisk;
    uint8_t byPartition;
    MediaFileStreamName::Byte byVideoStream;
    uint32_t nCluster;
    char szFilePath[260];
    int nEventCodes[256];
    int nEventNum;
    MediaFileFlag nFlags[128];
    int nFlagNum;
    uint32_t nDisk;
    char szSnapPicPath[512];
    uint32_t nMaxTime;
    uint32_t nMinTime;
    int nSummaryNum;
    MediaFileSummary stuSummary[32];
    uint64_t nLength64;
    uint32_t nTotalFrame;
    FileState emFileState;
    char szWorkDir[256];
    char szThumbnail[260];
    uint32_t bRealUTC;
    QX_NetTime stuStartTimeRealUTC;
    QX_NetTime stuEndTimeRealUTC;
};
static_assert(sizeof(MediaFileInfo) == 29608);

}  // namespace kt::files
