// What records of the stream's events begin with. Each derives from the bases whose members it has, and the decoder
// fills these bases before the record's list runs.
#pragma once

#include "ktprotocolstack/base/Objects.h"

namespace kt::events {

enum EventAction : int32_t  // not the numbers of the C interface: QX_EVENT_ACTION_STOP is 0, ..._PULSE 2
{
    Pulse,
    Start,
    Stop,
    State,
};

// ---- the event's "Action", in the forms that records have ----

struct WithAction
{
    EventAction nAction;
};

struct WithActionByte
{
    uint8_t nAction;  // an EventAction
};

struct WithStarted
{
    int32_t bStarted;  // 1 for "Start", else 0
};

struct WithNotStarted
{
    int32_t bNotStarted;  // 0 for "Start", else 1
};

struct WithStopped
{
    int32_t bStopped;  // 1 for "Stop", else 0
};

struct WithStartStop
{
    int32_t nStartStop;  // 0 for "Start", 1 for "Stop", else -1
};

// ---- what else nearly every event has ----

struct WithIndex
{
    int32_t nIndex;  // mostly the channel
};

struct WithChannel
{
    int32_t nChannelID;  // always -1
};

struct WithTime
{
    QX_DateTimeEx stuUTC;
};

struct WithDateTime  // without the milliseconds
{
    DateTime stuUTC;
};

struct RealTime
{
    int32_t bRealUTC;  // whether stuRealUTC was sent
    QX_DateTimeEx stuRealUTC;
};

struct WithEventID
{
    uint32_t dwEventID;
};

struct WithSignedEventID
{
    int32_t dwEventID;
};

struct WithPts
{
    double dbPTS;
};

template <size_t size = 128>
struct WithName
{
    char szName[size];
};

// ---- the usual sets ----

struct ActionEvent : WithAction, WithTime
{
};

struct StreamEvent : ActionEvent, WithIndex
{
};

struct NumberedEvent : StreamEvent, WithEventID, WithPts
{
};

struct NamedEvent : NumberedEvent, WithName<>
{
};

}  // namespace kt::events
