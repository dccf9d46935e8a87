// 8-byte members that are aligned to 4 bytes: some records have a fixed size that leaves no room for more.
#pragma once

#include <string_view>

#include "api/QorlixTypes.h"
#include "ktprotocolstack/base/Request.h"

namespace kt {

// io("Speed", Align4{r.dbSpeed}) for members of the types QX_Int64Align4 and QX_DoubleAlign4.
struct Align4
{
    explicit Align4(QX_Int64Align4& number) : field(&number), real(false) {}
    explicit Align4(QX_DoubleAlign4& number) : field(&number), real(true) {}

    void* field;
    bool real;
};
void Convert(Io& at, const Align4& number);

// A text on the heap that is copied and freed with its record. It is aligned to 4 bytes; elsewhere declare it
// alignas(8).
class OwnedText
{
public:
    OwnedText() = default;
    OwnedText(const OwnedText& other)
    {
        if (other) Set(other.get());
    }
    OwnedText& operator=(const OwnedText& other) { return *this = OwnedText(other); }
    OwnedText(OwnedText&& other) noexcept : m_text(other.m_text) { other.m_text = 0; }
    OwnedText& operator=(OwnedText&& other) noexcept
    {
        const uint64_t mine = m_text;
        m_text = other.m_text;
        other.m_text = mine;
        return *this;
    }
    ~OwnedText() { delete[] get(); }

    char* get() const { return reinterpret_cast<char*>(uint64_t(m_text)); }  // null: none
    explicit operator bool() const { return m_text != 0; }
    void Set(std::string_view text);

private:
    QX_UInt64Align4 m_text = 0;
};
static_assert(sizeof(OwnedText) == 8 && alignof(OwnedText) == 4);
void Convert(Io& at, OwnedText& text);  // anything but a JSON string is no text

}  // namespace kt
