// What a device does when an event fires, as older programs hold it: two records and a JSON text.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/tables/TimeSection.h"

namespace kt::tables {

inline constexpr const char* kLegacyPtzLinkTypes[] = {"None", "Preset", "Tour", "Pattern"};
using LegacyPtzLinkType = Named<kLegacyPtzLinkTypes>;

struct CFG_PTZ_LINK_LEGACY
{
    LegacyPtzLinkType nType;
    int32_t nValue;
};

struct CFG_EVENT_HANDLER_LEGACY_WHOLE  // numbers that were read and are too large for their bytes
{
    int32_t nSnapshotPeriod;
    int32_t nMailMaxSize;  // in bytes
    int32_t nMailMaxTimeLength;
};

struct CFG_EVENT_HANDLER_LEGACY
{
    uint32_t dwReserved;
    uint32_t dwActionFlag;    // a bit for each enabled action
    uint8_t abyAlarmOut[32];  // 1: linked, in this and the following lists of channels
    int32_t nAlarmOutLatch;
    uint8_t abyRecord[32];
    int32_t nRecordLatch;
    uint8_t abySnapshot[32];
    uint8_t abyTour[32];
    CFG_PTZ_LINK_LEGACY stuPtzLink[32];
    int32_t nDejitter;
    uint8_t abyReserved1[32];
    uint8_t bMessageEnable;
    uint8_t bMMSEnable;
    uint8_t byReserved2;
    uint8_t bMatrixEnable;
    uint32_t dwReserved3;
    uint8_t bLogEnable;
    uint8_t bySnapshotPeriod;
    uint8_t abyReserved4[32];
    AttachmentType::Byte byMailAttachmentType;
    uint8_t byMailMaxSizeKB;
    uint8_t byMailMaxTimeLength;
    CFG_EVENT_HANDLER_LEGACY_WHOLE stuWhole;
    uint8_t abyReserved5[460];
};
static_assert(sizeof(CFG_EVENT_HANDLER_LEGACY) == 956);
void Fields(Io& io, CFG_EVENT_HANDLER_LEGACY& handler);
struct WithoutPtzLinks  // what the short record has
{
    CFG_EVENT_HANDLER_LEGACY& handler;
};
void Convert(Io& at, const WithoutPtzLinks& all);
void ParseEventHandler(const Value& table, CFG_EVENT_HANDLER_LEGACY* handler);
void PackEventHandler(Value& table, const CFG_EVENT_HANDLER_LEGACY* handler);

struct CFG_EVENT_HANDLER_LEGACY_SHORT
{
    uint32_t dwReserved;
    uint32_t dwActionFlag;
    uint8_t abyAlarmOut[16];
    int32_t nAlarmOutLatch;
    uint8_t abyRecord[16];
    int32_t nRecordLatch;
    uint8_t abySnapshot[16];
    uint8_t abyTour[16];
    CFG_EVENT_HANDLER_LEGACY_WHOLE stuWhole;
    uint8_t abyReserved6[116];
    int32_t nDejitter;
    uint8_t abyReserved1[16];
    uint8_t bMessageEnable;
    uint8_t bMMSEnable;
    uint8_t byReserved2;
    uint8_t bMatrixEnable;
    uint32_t dwReserved3;
    uint8_t bLogEnable;
    uint8_t bySnapshotPeriod;
    uint8_t byMailAttachmentType;
    uint8_t byMailMaxSizeKB;
    uint8_t byMailMaxTimeLength;
};
void EventHandlerToShort(const CFG_EVENT_HANDLER_LEGACY* from, CFG_EVENT_HANDLER_LEGACY_SHORT* to);
void EventHandlerFromShort(const CFG_EVENT_HANDLER_LEGACY_SHORT* from, CFG_EVENT_HANDLER_LEGACY* to);

void PackEventHandlerText(Value& handler, const Value& legacy);
void ParseEventHandlerText(const Value& handler, Value& legacy);  // merges into what is there

}  // namespace kt::tables
