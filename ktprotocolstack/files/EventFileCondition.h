// What recorded files and pictures are searched for.
#pragma once

#include <cstdint>
#include <iterator>

#include "api/QorlixTypes.h"
#include "ktprotocolstack/base/Names.h"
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

inline constexpr const char* kCardTypes[] = {"Card", "Field"};
using CardType = Named<kCardTypes, 0, ElseNothing>;

struct CardFilter
{
    uint32_t dwReserved;
    CardType emType;
    char szNo[256];
    int32_t nTrade;
    char szAmount[64];
    int32_t nError;
    uint32_t nFieldNum;
    char szField[16][256];
    char szChange[32];
};
void Fields(Io& io, CardFilter& card);

inline constexpr const char* kEventFilterObjects[] = {"Unknown", "Human", "Vehicle", "NonMotor", "*"};
using EventFilterObject = Named<kEventFilterObjects, 0, ElseFirst>;

struct EventObjectFilter
{
    int32_t nCode;  // analysis rule type
    EventFilterObject emObjectTypes[16];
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
    StreamNameOrAny::Byte byVideoStream;
    int32_t nFlags[128];  // kMediaFileFlags
    int32_t nFlagNum;
    CardFilter stuCard;  // counts when "Card" is among the flags
    int32_t nUserNum;
    char szUsers[4][128];
    SortOrder emOrder;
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

inline constexpr int32_t kCardFlag = std::size(kMediaFileFlags) - 1;  // a card was swiped: CardFilter tells which

}  // namespace kt::files
