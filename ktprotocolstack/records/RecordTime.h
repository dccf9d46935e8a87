// What the records of several sets share.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::records {

// Seconds since 1970, as record sets keep them. Reading gives UTC, but a time that is new or was changed is sent as
// local time.
struct RecordTime
{
    AnyTime time;
};
inline void Convert(Io& at, const RecordTime& record)
{
    if (at.reads)
        Convert(at, Utc{record.time});
    else
        Convert(at, LocalTime{record.time});
}

struct SignedRecordTime : RecordTime  // may lie before 1970
{
};
inline void Convert(Io& at, const SignedRecordTime& record)
{
    if (at.reads)
        Convert(at, Utc{record.time, AnyYear});
    else
        Convert(at, LocalTime{record.time});
}

// One above the device's number. 0: it sent none, or one that is out of range; 0 is not sent back.
template <class Shift = PlusOne>
void OneMore(Io& io, const char* key, int32_t& field, int32_t most)
{
    io.Optional(key, Shift{field});
    if (io.reads && (field < 1 || field > most)) field = 0;
}

using SensorType = int32_t;  // GetSensorTypeIndex gives it, GetSensorTypeName names it; -1: unknown

enum RecordPackOption : int32_t  // bits
{
    PackArgXYF = 1,     // the suspects of a burnt case go by this name
    PackEthnicity = 2,  // an event's ethnicity goes by its newer name
};

enum Told : int32_t
{
    ToldNothing,
    ToldYes,  // the device's 1
    ToldNo,   // its 0
};

struct YesNo
{
    Told& field;
};
inline void Convert(Io& at, const YesNo& answer)
{
    if (at.Sample(answer.field, ToldYes, ToldNo)) return;
    const int32_t number = at.In().isInt() ? at.In().asInt() : -1;
    if (at.reads)
        answer.field = number == 1 ? ToldYes : number == 0 ? ToldNo : ToldNothing;
    else if (answer.field == ToldYes || answer.field == ToldNo)
        at.Out() = int32_t(answer.field == ToldYes);
}

// A text of which fewer characters are read than its member could hold.
struct Shortened
{
    template <size_t N>
    Shortened(char (&text)[N], size_t longest) : text(text), size(N), longest(longest)
    {
    }

    char* text;
    size_t size, longest;
};
inline void Convert(Io& at, const Shortened& field)
{
    ConvertText(at, field.text, at.reads ? field.longest + 1 : field.size);
}

// For named readers: refuses a null value, and gives the record this version's size.
template <class T>
bool ParseSizedRecord(const Value& value, T* record)
{
    if (!ParsePresentRecord(value, record)) return false;
    record->dwSize = sizeof(T);
    return true;
}

}  // namespace kt::records
