#include "ktprotocolstack/base/Geometry.h"

#include <algorithm>
#include <cstring>

namespace kt {
namespace {

AnyInt NumberOf(const AnyTuple& tuple, size_t i)
{
    char* at = static_cast<char*>(tuple.first) + i * tuple.size;
    switch (tuple.size) {
        case 2:
            return tuple.isUnsigned ? AnyInt(*reinterpret_cast<uint16_t*>(at))
                                    : AnyInt(*reinterpret_cast<int16_t*>(at));
        case 4:
            return tuple.isUnsigned ? AnyInt(*reinterpret_cast<uint32_t*>(at))
                                    : AnyInt(*reinterpret_cast<int32_t*>(at));
        default:
            return AnyInt(*reinterpret_cast<int64_t*>(at));
    }
}

void ReadTuple(const Value& array, const AnyTuple& tuple)
{
    for (size_t i = 0; i < tuple.count; ++i)
        NumberOf(tuple, i).Set(tuple.isUnsigned ? int64_t(array[i].asUInt()) : array[i].asInt());
}

}  // namespace

bool ConvertTuple(Io& at, const AnyTuple& tuple)
{
    for (size_t i = 0; !at.reads && i < tuple.count; ++i) {
        const int64_t number = NumberOf(tuple, i).Get();
        at.Out()[i] = tuple.isUnsigned ? Value(uint32_t(number)) : Value(int32_t(number));
    }
    if (!at.reads) return true;
    if (at.Probing()) {
        for (size_t i = 0; i < tuple.count; ++i) {
            const AnyInt number = NumberOf(tuple, i);
            number.Set(at.Probing()->Number(number.Address(), number.Size(), 0, INT16_MAX));
        }
        return true;
    }
    if (tuple.clears) std::memset(tuple.first, 0, size_t(tuple.count) * tuple.size);
    if (!at.In().isArray() || at.In().size() != tuple.count) return false;
    ReadTuple(at.In(), tuple);
    return true;
}

bool Convert(Io& at, const ColorBytes& color)
{
    int32_t bytes[4];
    for (int i = 0; i < 4; ++i) bytes[i] = color.color >> (8 * i) & 0xff;
    if (at.Probing()) {
        color.color = uint32_t(at.Probing()->Number(&color.color, sizeof color.color, 0, INT32_MAX));
        return true;
    }
    if (!ConvertTuple(at, TupleOf<int32_t>(bytes))) return false;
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

}  // namespace kt
