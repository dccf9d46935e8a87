// What records of the stream's events begin with. Their sizes are promised: each derives from what it has room for.
#pragma once

#include "ktprotocolstack/base/Objects.h"

namespace kt::events {

struct ActionEvent
{
    int32_t nAction;
    QX_DateTimeEx stuUTC;
};

struct StreamEvent : ActionEvent
{
    int32_t nIndex;
};

struct NumberedEvent : StreamEvent
{
    uint32_t dwEventID;
    double dbPTS;
};

struct NamedEvent : NumberedEvent
{
    char szName[128];
};

struct RealTime  // beside one of the others
{
    int32_t bRealUTC;  // is there a stuRealUTC?
    QX_DateTimeEx stuRealUTC;
};

}  // namespace kt::events
