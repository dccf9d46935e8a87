#include "ktprotocolstack/base/Align4.h"

#include <cstring>

namespace kt {

void Convert(Io& at, const Align4& number)
{
    int64_t integer;
    double real;
    void* const copy = number.real ? static_cast<void*>(&real) : &integer;
    std::memcpy(copy, number.field, sizeof real);
    if (at.Probing())
        integer = int64_t(real = double(at.Probing()->Number(number.field, sizeof real, 0, 1 << 30)));
    else if (number.real)
        Convert(at, real);
    else
        Convert(at, integer);
    if (at.reads) std::memcpy(number.field, copy, sizeof real);
}

void OwnedText::Set(std::string_view text)
{
    Allowance::Draw(text.size() + 1, 1);
    char* const copy = new char[text.size() + 1];
    copy[text.copy(copy, text.size())] = 0;
    delete[] get();
    m_text = reinterpret_cast<uint64_t>(copy);
}

void Convert(Io& at, OwnedText& text)
{
    if (at.Probing())
        text.Set(at.Probing()->Text(&text, sizeof text));
    else if (!at.reads && text)
        at.Out() = text.get();
    else if (at.reads)
        at.In().isString() ? text.Set(at.In().asString()) : void(text = OwnedText());
}

}  // namespace kt
