// What recorded files and pictures are searched for.
#pragma once

#include <cstdint>

#include "api/QorlixTypes.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Versioned.h"
#include "ktprotocolstack/files/Names.h"

namespace kt::files {

struct FileCondition  // what every search asks for
{
    uint32_t dwSize;
    int32_t nChannel;
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    TimeType emTimeType;
    QX_NetTime stuStartTimeRealUTC;
    QX_NetTime stuEndTimeRealUTC;
};

inline constexpr const char* kCardFilterTypes[] = {"Card", "Field"};
using CardFilterType = Named<kCardFilterTypes, 0, ElseNothing>;

struct CardFilter
{
    uint32_t dwSize = sizeof(CardFilter);
    CardFilterType emType;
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
std::string ObjectTypeToText(int type);

struct EventObjectFilter
{
    int32_t nCode;  // analysis rule type
    EventFilterObject emObjectTypes[16];
    int32_t nObjectTypeNum;
    uint8_t byReserved[512];
};
void Fields(Io& io, EventObjectFilter& filter);
void CopyEventExFilterParam(const EventObjectFilter* from, EventObjectFilter* to);

enum FileCombination : int32_t
{
    kCombinationNotSent,
    kCombined,
    kNotCombined,
};

struct EventFileCondition : Sized<EventFileCondition, FileCondition>
{
    const char* pszDirs;  // separated by semicolons; may be null
    FileType nMediaType;
    int32_t nEventCodes[256];  // analysis rule types
    int32_t nEventNum;
    StreamNameOrAny::Byte byVideoStream;
    uint8_t byReserved[3];
    MediaFileFlag nFlags[128];
    int32_t nFlagNum;
    CardFilter stuCard;  // used if "Card" is among the flags
    int32_t nUserNum;
    char szUsers[4][128];
    SortOrder emOrder;
    uint32_t dwReserved;
    FileCombination emCombination;
    EventObjectFilter stuEventsEx[16];  // in place of nEventCodes, for searches by object
    int32_t nEventExNum;
};
bool Fields(Io& io, EventFileCondition& condition);  // false: no record, or a negative count

struct EventObjectCondition : EventFileCondition  // by stuEventsEx
{
};
bool Fields(Io& io, EventObjectCondition& condition);

// Between versions of a record.
void CopyTradeFilterParam(const CardFilter* from, CardFilter* to);
void CopyEventFileFindParam(const EventFileCondition* from, EventFileCondition* to);

}  // namespace kt::files
