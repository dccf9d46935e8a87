// Scenes, timers, cards and storage of the device itself.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct PaddedEvent
{
    int32_t nChannelID;
    char szName[128];
    uint8_t byReserved[8];
    uint32_t nPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
};

struct MultiSceneSwitchEventInfo : EventInfoHeader
{
    uint8_t nAction;
    uint8_t byReserved[1031];
};

struct VideoStaticEventInfo : PaddedEvent
{
    int32_t emMode;
    uint8_t nAction;
    uint8_t byReserved[1027];
};
void Fields(Io& io, VideoStaticEventInfo& r);

struct VideoTimingEventInfo : PaddedEvent
{
    uint8_t nAction;
    uint8_t byReserved[1027];
};

struct SceneChangeEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    GroupUnread stuGroup;
    uint8_t nRepeat;
    uint32_t dwFlags;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[2048];
};

struct LinkSDEventInfo : PaddedEvent
{
    Owned<SourceEventInfo> pstuSrcInfo;
    QX_DateTimeEx stuStartTime;
    QX_DateTimeEx stuEndTime;
    int32_t nPresetID;
    uint8_t byReserved[516];
};
void Fields(Io& io, LinkSDEventInfo& r);

struct Oil4GFlowRateEventInfo
{
    int32_t nChannelID;
    char szName[128];
    uint8_t byReserved[8];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint32_t dwFlowRate;
    uint8_t byReserved2[1024];
};
void Fields(Io& io, Oil4GFlowRateEventInfo& r);

struct SnapManualEventInfo : EventInfoHeader
{
    GroupUnread stuGroup;
    uint8_t nRepeat;
    uint32_t dwFlags;
    uint8_t byReserved[1024];
};

struct InstallCardReaderEventInfo : EventInfoHeader
{
    uint8_t byReserved[1024];
};

struct DrivingWithoutCardEventInfo
{
    int32_t nChannelID;
    uint8_t nAction;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint8_t byReserved[1024];
};

}  // namespace kt::smartevents
