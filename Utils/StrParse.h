// Cuts a text into tokens at every separator.
#pragma once

#include <cstddef>
#include <string>
#include <vector>

namespace Qorlix::Utils {

class CStrParse
{
public:
    CStrParse();  // separator ":"
    CStrParse(const std::string& text, const std::string& separator);

    // These apply from the next Parse on. Trimming (on at first) removes the white space around every token.
    void SetSeparator(const std::string& separator) { m_strSeparator = separator; }
    const std::string& GetSeparator() const { return m_strSeparator; }
    void SetTrim(bool on) { m_bTrim = on; }

    int Parse(const std::string& text);  // 0: text or separator is empty, there are no tokens
    int ParseBytes(std::string text);    // the same, but a zero byte does not end the text
    void Clear();

    int Size() const { return int(m_tokens.size()); }
    // A negative index is the token after the one read last. Beyond the last token the result is empty if the object
    // was made from a text, else a warning that is longer than any field may be.
    const std::string& GetWord(int index);
    long GetInt(int index);  // 0 when the token does not begin with a number

private:
    std::string m_strSeparator = ":";
    bool m_bTrim = true;
    size_t m_nCursor = 0;  // number of the token read last, from 1
    std::vector<std::string> m_tokens;
    std::string m_strOutOfRange;
};

}  // namespace Qorlix::Utils
