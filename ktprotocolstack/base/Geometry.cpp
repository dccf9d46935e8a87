#include "ktprotocolstack/base/Geometry.h"

#include <algorithm>
#include <cstring>

namespace kt {
namespace {

// Numbers of 8 bytes may be aligned to 4 bytes only.
int64_t GetNumber(const AnyTuple& tuple, size_t i)
{
    int64_t number = 0;
    std::memcpy(&number, static_cast<char*>(tuple.first) + i * tuple.size, tuple.size);
    const int unused = 64 - 8 * tuple.size;
    return tuple.isUnsigned ? number : number << unused >> unused;
}

void SetNumber(const AnyTuple& tuple, size_t i, int64_t number)
{
    std::memcpy(static_cast<char*>(tuple.first) + i * tuple.size, &number, tuple.size);
}

void ReadTuple(const Value& array, const AnyTuple& tuple)
{
    for (size_t i = 0; i < tuple.count; ++i)
        SetNumber(tuple, i, tuple.isUnsigned ? int64_t(array[i].asUInt()) : array[i].asInt());
}

}  // namespace

bool ConvertTuple(Io& at, const AnyTuple& tuple)
{
    for (size_t i = 0; !at.reads && i < tuple.count; ++i) {
        const int64_t number = GetNumber(tuple, i);
        at.Out()[i] = tuple.isUnsigned ? Value(uint32_t(number)) : Value(int32_t(number));
    }
    if (!at.reads) return true;
    if (at.Probing()) {
        for (size_t i = 0; i < tuple.count; ++i) {
            char* const number = static_cast<char*>(tuple.first) + i * tuple.size;
            SetNumber(tuple, i, at.Probing()->Number(number, tuple.size, 0, INT16_MAX));
        }
        return true;
    }
    if (tuple.options & Clears) std::memset(tuple.first, 0, size_t(tuple.count) * tuple.size);
    const size_t size = at.In().isArray() ? at.In().size() : 0;
    if (size != tuple.count && !(tuple.options & (size > tuple.count ? Longer : Shorter))) return false;
    ReadTuple(at.In(), tuple);
    return true;
}

bool Convert(Io& at, const ColorBytes& color)
{
    int32_t bytes[4];
    for (int i = 0; i < 4; ++i) bytes[i] = color.color >> (8 * i) & 0xff;
    if (at.Sample(color.color, 0, INT32_MAX)) return true;
    if (!ConvertTuple(at, {bytes, 4, sizeof *bytes, false, 0})) return false;
    if (at.reads) color.color = 0;
    for (int i = 0; at.reads && i < 4; ++i) color.color |= uint32_t(bytes[i] & 0xff) << (8 * i);
    return true;
}

void ConvertPoints(Io& at, const AnyPoints& points)
{
    AnyTuple point = points.first;
    const size_t stride = size_t(point.count) * point.size;
    if (!at.reads || at.Probing()) {
        const ElementConverter convert = [](Io& element, void* field, const void* first) {
            AnyTuple tuple = *static_cast<const AnyTuple*>(first);
            tuple.first = field;
            ConvertTuple(element, tuple);
        };
        return ConvertList(at, {&points.count, point.first, points.capacity, stride, convert, 0, &points.first});
    }
    const size_t size = at.In().isArray() ? std::min<size_t>(at.In().size(), points.capacity) : 0;
    size_t stored = 0;
    for (size_t i = 0; i < size; ++i) {
        const Value& pair = at.In()[i];
        if (!pair.isArray() || pair.size() < point.count) continue;
        point.first = static_cast<char*>(points.first.first) + (points.options & InPlace ? i : stored) * stride;
        ReadTuple(pair, point);
        ++stored;
    }
    points.count.Set(int64_t(stored));
}

bool GetJsonShortPointList(const Value& array, unsigned count, ShortPoint* points, int* validCount)
{
    if (!points || !validCount) return false;
    Io io = Io::Reader(array);
    ConvertPoints(io, {*validCount, TupleOf(*points, Longer), count, 0});
    return true;
}

bool GetJsonColorBytes(const Value& value, uint32_t* color)
{
    Io io = Io::Reader(value);
    return Convert(io, ColorBytes{*color});
}

void SetJsonColorBytes(Value& value, uint32_t color)
{
    Write(value, ColorBytes{color});
}

void SetJsonShortPoint(Value& value, const ShortPoint& in)
{
    value = Value();
    Write(value, in);
}

void SetJsonShortPointUnsigned(Value& value, const UShortPoint& in)
{
    value = Value();
    Write(value, Point{in.nX, in.nY});
}

}  // namespace kt
