// Texts of devices are the same in every country. While this object exists, its thread reads, writes and compares texts
// without the locale of the application, which may have a decimal comma, or no "i" whose capital letter is "I".
#pragma once

#include <locale.h>

namespace Qorlix::Json {

class PlainLocale
{
public:
    PlainLocale()
    {
        static const locale_t plain = newlocale(LC_ALL_MASK, "C", nullptr);
        m_usual = uselocale(plain);
    }
    ~PlainLocale() { uselocale(m_usual); }
    PlainLocale(const PlainLocale&) = delete;
    PlainLocale& operator=(const PlainLocale&) = delete;

private:
    locale_t m_usual;
};

}  // namespace Qorlix::Json
