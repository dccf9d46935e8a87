#include "Utils/HeldRecord.h"

#include <cstring>

namespace Qorlix::Utils {

bool HeldRecord::Read(const Json::Value& source, Start start, bool evenRefused) const
{
    if (!HasMembers()) return true;
    const bool keeps = start == Start::AsItStands || m_kind.callers;
    Json::Pass adds{.way = Json::Pass::Way::Adds};  // to a fresh record, or to the one that is kept
    Json::Io at = Json::Io::Reader(source, &adds);
    bool accepted = false;
    const bool sufficed = WithinAllowance([&] {
        if (keeps && m_kind.move) return void(accepted = Convert(at, *this));
        const HeldRecord next(m_kind);
        if (keeps) next.Take(*this);
        accepted = Convert(at, next);
        if (accepted || evenRefused) Take(next);
    });
    return sufficed && accepted;
}

void HeldRecord::Clear() const
{
    if (m_kind.callers)
        Read(Json::Value::null, Start::AsItStands, true);
    else
        WithinAllowance([&] { Take(HeldRecord(m_kind)); });
}

void HeldRecord::Take(const HeldRecord& other) const
{
    if (m_kind.move)
        m_kind.move(other.m_record, m_record);
    else
        std::memcpy(m_record, other.m_record, m_kind.size);
}

}  // namespace Qorlix::Utils
