// Rectangles, points and colours: records of a few equal numbers that travel as arrays of exactly so many.
// Any other value leaves them as they were, or cleared where the record says so.
#pragma once

#include <cstdint>
#include <type_traits>

#include "Json/Fields.h"
#include "ktprotocolstack/base/Request.h"

namespace kt {

struct Rect
{
    int32_t nLeft, nTop, nRight, nBottom;
};

struct LongRect  // cleared by any other value
{
    int64_t nLeft, nTop, nRight, nBottom;
};

struct ShortRect  // cleared by any other value
{
    uint16_t nLeft, nTop, nRight, nBottom;
};

struct Point
{
    int32_t nX, nY;
};

struct ShortPoint
{
    int16_t nX, nY;
};

struct UShortPoint
{
    uint16_t nX, nY;
};

struct UIntPair
{
    uint32_t nFirst, nSecond;
};

struct PtzPosition
{
    int32_t nPan, nTilt, nZoom;
};

struct Color
{
    int32_t nRed, nGreen, nBlue, nAlpha;
};

struct SizedRect
{
    uint32_t dwSize;
    Rect stuRect;
};

struct SizedColor
{
    uint32_t dwSize;
    Color stuColor;
};
static_assert(sizeof(SizedRect) == 20 && sizeof(SizedColor) == 20);

struct AnyTuple
{
    void* first;
    uint8_t count, size;  // numbers, and bytes of each
    bool isUnsigned;      // reads -1 as 0
    bool clears;
};
bool ConvertTuple(Io& at, const AnyTuple& tuple);  // false: the value is no such array

template <class Number, class T>
AnyTuple TupleOf(T& record, bool clears = false)
{
    return {&record, sizeof(T) / sizeof(Number), sizeof(Number), std::is_unsigned_v<Number>, clears};
}

inline bool Convert(Io& at, Rect& rect)
{
    return ConvertTuple(at, TupleOf<int32_t>(rect));
}
inline bool Convert(Io& at, LongRect& rect)
{
    return ConvertTuple(at, TupleOf<int64_t>(rect, true));
}
inline bool Convert(Io& at, ShortRect& rect)
{
    return ConvertTuple(at, TupleOf<uint16_t>(rect, true));
}
inline bool Convert(Io& at, Point& point)
{
    return ConvertTuple(at, TupleOf<int32_t>(point));
}
inline bool Convert(Io& at, ShortPoint& point)
{
    return ConvertTuple(at, TupleOf<int16_t>(point));
}
inline bool Convert(Io& at, UShortPoint& point)
{
    return ConvertTuple(at, TupleOf<uint16_t>(point));
}
inline bool Convert(Io& at, UIntPair& pair)
{
    return ConvertTuple(at, TupleOf<uint32_t>(pair));
}
inline bool Convert(Io& at, PtzPosition& position)
{
    return ConvertTuple(at, TupleOf<int32_t>(position));
}
inline bool Convert(Io& at, Color& color)
{
    return ConvertTuple(at, TupleOf<int32_t>(color));
}
inline bool Convert(Io& at, SizedRect& rect)
{
    if (at.reads) rect.dwSize = sizeof rect;
    return Convert(at, rect.stuRect);
}
inline bool Convert(Io& at, SizedColor& color)
{
    if (at.reads) color.dwSize = sizeof color;
    return Convert(at, color.stuColor);
}

// A number of four bytes that travels as [red, green, blue, alpha]. Each byte order has its wrapper.
struct ColorBytes  // red is the lowest byte
{
    uint32_t& color;
};
bool Convert(Io& at, const ColorBytes& color);

// The points of a region. Those that are no pair of numbers do not count, and the others move up. In a plain List they
// count and stay as they were.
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
    Points(Count& count, Point (&points)[N], unsigned options = 0)
        : all{count, TupleOf<decltype(Point::nX)>(points[0]), N, options}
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
inline void SetJsonShortPoint(Value& value, const ShortPoint& in)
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
