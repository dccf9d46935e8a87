#include "ktprotocolstack/servers/ValueRecords.h"

#include <cstring>

#include "Utils/ParamConvert.h"

namespace kt::servers {

using namespace Qorlix::Utils;

constexpr uint32_t kValueSize = sizeof(uint32_t);

static bool CopyKnownValues(const void* source, void* destination, uint32_t values)
{
    if (!source || !destination) return false;
    uint32_t size;
    std::memcpy(&size, source, sizeof size);
    for (uint32_t at = kValueSize; values && at + kValueSize <= size; --values, at += kValueSize)
        std::memcpy(static_cast<char*>(destination) + at, static_cast<const char*>(source) + at, kValueSize);
    return true;
}

bool CopySingleValueRecord(const void* source, void* destination)
{
    return CopyKnownValues(source, destination, 1);
}

bool CopyTripleValueRecord(const void* source, void* destination)
{
    return CopyKnownValues(source, destination, 3);
}

void CopyValueRecord(const void* source, void* destination, size_t values)
{
    for (uint32_t i = 1; i <= values; ++i) {
        const CopiedField value{i * kValueSize, kValueSize};
        CopyFieldList(source, destination, &value, 1);
    }
}

}  // namespace kt::servers
