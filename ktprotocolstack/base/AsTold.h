// For records that are read, changed and sent back: a member that the device did not send is not sent back, unless it
// was set since. Records that can own memory keep more with their Original (Json/Original.h).
//     AsTold(io, r.dwUntold)("Similarity", r.nSimilarity)("Capacity", r.nCapacity);
// Reading sets a bit in `untold` for each member that the device did not send, in the order of the calls. A new record
// has no bit set, and sends all members.
#pragma once

#include <cstdint>

#include "Json/Fields.h"

namespace kt {

class AsTold
{
public:
    AsTold(Qorlix::Json::Io& io, uint32_t& untold) : m_io(io), m_untold(untold) {}

    template <class T>
    AsTold& operator()(const char* key, T&& field)
    {
        if (m_io.reads) m_untold = IsTold(key) ? m_untold & ~m_bit : m_untold | m_bit;
        if (m_untold & m_bit)
            m_io.IfSet(key, field);
        else
            m_io(key, field);
        m_bit <<= 1;
        return *this;
    }

private:
    bool IsTold(const char* key) const  // "" is no value, least of all a time
    {
        return m_io.Has(key) && m_io.In()[key] != Qorlix::Json::Value("");
    }

    Qorlix::Json::Io& m_io;
    uint32_t& m_untold;
    uint32_t m_bit = 1;
};

}  // namespace kt
