// Rectangles, points and colours: records of a few equal numbers that travel as arrays of exactly so many.
// Any other value leaves them as they were, or cleared where the record says so.
#pragma once

#include <cstdint>
#include <type_traits>

#include "Json/Fields.h"
#include "api/QorlixTypes.h"
#include "ktprotocolstack/base/Request.h"

namespace kt {

struct Rect
{
    using Number = int32_t;
    Number nLeft, nTop, nRight, nBottom;
};

struct LongRect  // cleared by any other value, like the next two
{
    using Number = int64_t;
    Number nLeft, nTop, nRight, nBottom;
};

struct LongRectAlign4
{
    using Number = QX_Int64Align4;
    Number nLeft, nTop, nRight, nBottom;
};

struct ShortRect
{
    using Number = uint16_t;
    Number nLeft, nTop, nRight, nBottom;
};

struct Point
{
    using Number = int32_t;
    Number nX, nY;
};

struct ShortPoint
{
    using Number = int16_t;
    Number nX, nY;
};

struct UShortPoint
{
    using Number = uint16_t;
    Number nX, nY;
};

struct UIntPair
{
    using Number = uint32_t;
    Number nFirst, nSecond;
};

struct PtzPosition
{
    using Number = int32_t;
    Number nPan, nTilt, nZoom;
};

using IntTriple = PtzPosition;

struct Color
{
    using Number = int32_t;
    Number nRed, nGreen, nBlue, nAlpha;
};

struct SizedRect
{
    uint32_t dwSize = sizeof(SizedRect);
    Rect stuRect;
};

struct SizedColor
{
    uint32_t dwSize = sizeof(SizedColor);
    Color stuColor;
};
static_assert(sizeof(SizedRect) == 20 && sizeof(SizedColor) == 20);

enum TupleOption : uint8_t
{
    Clears = 1,   // another value clears the record
    Longer = 2,   // a longer array is accepted: its first numbers are used
    Shorter = 4,  // so is a shorter one, and any other value: missing numbers are 0
};

struct AnyTuple
{
    void* first;
    uint8_t count, size;  // numbers, and bytes of each
    bool isUnsigned;      // reads -1 as 0
    uint8_t options;
};
bool ConvertTuple(Io& at, const AnyTuple& tuple);  // false: the value is no such array

template <class T>
AnyTuple TupleOf(T& record, unsigned options = 0)
{
    using Number = typename T::Number;
    constexpr bool clears =
        std::is_same_v<T, LongRect> || std::is_same_v<T, LongRectAlign4> || std::is_same_v<T, ShortRect>;
    return {&record, sizeof(T) / sizeof(Number), sizeof(Number), Number(-1) > 0,
            uint8_t(options | (clears ? Clears : 0))};
}

template <class T>
    requires requires { typename T::Number; }
bool Convert(Io& at, T& record)
{
    return ConvertTuple(at, TupleOf(record));
}
inline bool Convert(Io& at, SizedRect& rect)
{
    if (at.reads && rect.dwSize == 0) rect.dwSize = sizeof rect;
    return Convert(at, rect.stuRect);
}
inline bool Convert(Io& at, SizedColor& color)
{
    if (at.reads && color.dwSize == 0) color.dwSize = sizeof color;
    return Convert(at, color.stuColor);
}

// io("Center", Leading{r.stuCenter}): an array may be longer than the record.
template <class T>
struct Leading
{
    T& record;
};
template <class T>
Leading(T&) -> Leading<T>;
template <class T>
bool Convert(Io& at, const Leading<T>& leading)
{
    return ConvertTuple(at, TupleOf(leading.record, Longer));
}

// io("Center", Unchecked{r.stuCenter}): read element by element, so that [7] gives (7, 0). An array of them, with its
// count: ListOf<Unchecked<Point>>(r.nPoints, r.stuPoints).
template <class T>
struct Unchecked
{
    T& record;
};
template <class T>
Unchecked(T&) -> Unchecked<T>;
template <class T>
void Convert(Io& at, const Unchecked<T>& unchecked)
{
    ConvertTuple(at, TupleOf(unchecked.record, Longer | Shorter));
}

// A number of four bytes that travels as [red, green, blue, alpha]. Each byte order has its wrapper.
struct ColorBytes  // red is the lowest byte
{
    uint32_t& color;
};
bool Convert(Io& at, const ColorBytes& color);

// The points of a region. Entries that are no pair of numbers are left out, and the next ones move up. A plain List
// counts such entries, and leaves their points unchanged.
enum PointsOption : unsigned
{
    InPlace = 1,  // each point keeps the index that it had in the device's list
};

struct AnyPoints
{
    AnyInt count;
    AnyTuple first;
    size_t capacity;
    unsigned options;
};
void ConvertPoints(Io& at, const AnyPoints& points);

template <class Point>
struct Points
{
    template <class Count, size_t N>
    Points(Count& count, Point (&points)[N], unsigned options = 0) : all{count, TupleOf(points[0], Longer), N, options}
    {
    }

    AnyPoints all;
};
template <class Point>
void Convert(Io& at, const Points<Point>& points)
{
    ConvertPoints(at, points.all);
}

// ---- single values ----

template <class T>
bool GetJsonTuple(const Value& value, T* tuple)
{
    Io io = Io::Reader(value);
    return Convert(io, *tuple);
}
inline bool GetJsonRect(const Value& value, Rect* out)
{
    return GetJsonTuple(value, out);
}
inline bool GetJsonLongRect(const Value& value, LongRect* out)
{
    return GetJsonTuple(value, out);
}
inline bool GetJsonShortRect(const Value& value, ShortRect* out)
{
    return GetJsonTuple(value, out);
}
inline bool GetJsonPoint(const Value& value, Point* out)
{
    return GetJsonTuple(value, out);
}
inline bool GetJsonShortPoint(const Value& value, ShortPoint* out)
{
    return GetJsonTuple(value, out);
}
inline bool GetJsonShortPointUnsigned(const Value& value, UShortPoint* out)
{
    return GetJsonTuple(value, out);
}
inline bool GetJsonUIntPair(const Value& value, UIntPair* out)
{
    return GetJsonTuple(value, out);
}
inline bool GetJsonPtzPosition(const Value& value, PtzPosition* out)
{
    return GetJsonTuple(value, out);
}
inline void GetJsonIntTriple(const Value& value, IntTriple* out)
{
    GetJsonTuple(value, out);
}
// Reads those of the first `count` elements that are points; false without `points` or `validCount`.
bool GetJsonShortPointList(const Value& array, unsigned count, ShortPoint* points, int* validCount);
bool GetJsonColorBytes(const Value& value, uint32_t* color);
inline bool GetJsonColor(const Value& value, Color* out)
{
    return GetJsonTuple(value, out);
}
inline bool GetJsonSizedRect(const Value& value, SizedRect* out)  // false for a record of another version
{
    return out->dwSize == sizeof *out && GetJsonTuple(value, out);
}
inline bool GetJsonSizedColor(const Value& value, SizedColor* out)  // false for a record of another version
{
    return out->dwSize == sizeof *out && GetJsonTuple(value, out);
}
inline void SetJsonRect(Value& value, const Rect& in)
{
    Write(value, in);
}
inline void SetJsonLongRect(Value& value, const LongRect& in)
{
    Write(value, in);
}
inline void SetJsonPoint(Value& value, const Point& in)
{
    Write(value, in);
}
void SetJsonShortPoint(Value& value, const ShortPoint& in);  // these two leave nothing of a longer array
void SetJsonShortPointUnsigned(Value& value, const UShortPoint& in);
void SetJsonColorBytes(Value& value, uint32_t color);
inline void SetJsonIntTriple(Value& value, const IntTriple& in)
{
    Write(value, in);
}
inline void SetJsonUIntPair(Value& value, const UIntPair& in)
{
    Write(value, in);
}
inline void SetJsonColor(Value& value, const Color& in)
{
    Write(value, in);
}
inline bool SetJsonSizedRect(Value& value, const SizedRect& in)
{
    if (in.dwSize != sizeof in) return false;
    Write(value, in);
    return true;
}
inline bool SetJsonSizedColor(Value& value, const SizedColor& in)
{
    if (in.dwSize != sizeof in) return false;
    Write(value, in);
    return true;
}

}  // namespace kt
