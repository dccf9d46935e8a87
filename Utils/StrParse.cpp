#include "Utils/StrParse.h"

#include <algorithm>
#include <cstdlib>

#include "Utils/Text.h"

namespace Qorlix::Utils {

static std::string Trimmed(const std::string& text)
{
    constexpr const char* kWhite = " \t\r\n";
    const size_t begin = text.find_first_not_of(kWhite);
    return begin == std::string::npos ? "" : text.substr(begin, text.find_last_not_of(kWhite) + 1 - begin);
}

CStrParse::CStrParse() : m_strOutOfRange("Access Violation! Possibly a fatal error, check your code.") {}

CStrParse::CStrParse(const std::string& text, const std::string& separator) : m_strSeparator(separator)
{
    Parse(text);
}

void CStrParse::Clear()
{
    m_nCursor = 0;
    m_tokens.clear();
}

int CStrParse::Parse(const std::string& text)
{
    return ParseBytes(text.c_str());
}

// By value: the text may be one of the tokens.
int CStrParse::ParseBytes(std::string text)
{
    const size_t width = m_strSeparator.size();
    Clear();
    if (text.empty() || width == 0) return 0;
    for (size_t begin = 0; begin < text.size();) {
        const size_t end = std::min(text.find(m_strSeparator, begin), text.size());
        const std::string token = text.substr(begin, end - begin);
        m_tokens.push_back(m_bTrim ? Trimmed(token) : token);
        begin = end + width;
    }
    // Here letter case does not matter: "1920X" cut at "x" is "1920X" and an empty token.
    if (text.size() >= width && CompareStringNoCase(text.c_str() + text.size() - width, m_strSeparator.c_str()) == 0) {
        m_tokens.emplace_back();
    }
    return 1;
}

const std::string& CStrParse::GetWord(int index)
{
    m_nCursor = index >= 0 ? size_t(index) + 1 : m_nCursor + 1;
    return m_nCursor <= m_tokens.size() ? m_tokens[m_nCursor - 1] : m_strOutOfRange;
}

long CStrParse::GetInt(int index)
{
    return atol(GetWord(index).c_str());
}

}  // namespace Qorlix::Utils
