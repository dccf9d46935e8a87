// What recorded files and pictures are searched for.
#pragma once

#include <cstdint>
#include <iterator>

#include "api/QorlixTypes.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::files {

struct FileCondition  // what every search asks for
{
    uint32_t dwSize;
    int32_t nChannel;
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    int32_t emTimeType;  // 0: the device's time, 1: UTC, 2: any time
    QX_NetTime stuStartTimeRealUTC;
    QX_NetTime stuEndTimeRealUTC;
};

struct CardFilter
{
    uint32_t dwReserved;
    int32_t emType;  // 0: a card, 1: fields
    char szNo[256];
    int32_t nTrade;
    char szAmount[64];
    int32_t nError;
    uint32_t nFieldNum;
    char szField[16][256];
    char szChange[32];
};
void Fields(Io& io, CardFilter& card);

struct EventObjectFilter
{
    int32_t nCode;              // analysis rule type
    int32_t emObjectTypes[16];  // 1: human, 2: vehicle, 3: non-motor vehicle, 4: all
    int32_t nObjectTypeNum;
    uint8_t byReserved[512];
};
void Fields(Io& io, EventObjectFilter& filter);

struct EventFileCondition : FileCondition
{
    const char* pszDirs;       // separated by semicolons; may be null
    int32_t nMediaType;        // 1: pictures, 2: videos
    int32_t nEventCodes[256];  // analysis rule types
    int32_t nEventNum;
    uint8_t byVideoStream;  // 1: main, 2 to 4: extra streams, 5: any of these
    int32_t nFlags[128];    // kFileFlags
    int32_t nFlagNum;
    CardFilter stuCard;  // counts when "Card" is among the flags
    int32_t nUserNum;
    char szUsers[4][128];
    int32_t emOrder;  // 1: ascending, 2: descending
    uint32_t dwReserved;
    int32_t emCombination;              // 1: yes, 2: no, 0: not sent
    EventObjectFilter stuEventsEx[16];  // in place of nEventCodes, for searches by object
    int32_t nEventExNum;
};
bool Fields(Io& io, EventFileCondition& condition);  // false: no record, or a negative count

struct EventObjectCondition : EventFileCondition  // by stuEventsEx
{
};
bool Fields(Io& io, EventObjectCondition& condition);

// The marks of recorded files.
inline constexpr const char* kFileFlags[] = {"Timing",
                                             "Manual",
                                             "Marked",
                                             "Event",
                                             "Mosaic",
                                             "Cutout",
                                             "LeaveWord",
                                             "TalkbackLocalSide",
                                             "TalkbackRemoteSide",
                                             "SynopsisVideo",
                                             "OriginalVideo",
                                             "PretreatmentedOriginalVideo",
                                             "BlackPlate",
                                             "OriginalPicture",
                                             "Card"};
inline constexpr int32_t kCardFlag = std::size(kFileFlags) - 1;  // a card was swiped: CardFilter tells which

}  // namespace kt::files
