// Reads a protocol text, such as an RTSP answer, step by step from a cursor.
#pragma once

#include <string>

namespace Qorlix::Utils {

// Searches leave the cursor on the match, skips move it forward to the match; both give -1 and do not move it when
// there is none. Copies write at most dstLen - 1 bytes and a terminating 0; a null dst passes over the text.
class CStrParser
{
public:
    CStrParser() = default;
    explicit CStrParser(const char* text) { Attach(text); }
    CStrParser(const char* text, unsigned int length) { Attach(text, length); }

    void Attach(const char* text);  // copies the text
    void Attach(const char* text, unsigned int length);
    const char* GetText() const { return m_text.c_str(); }
    int GetLength() const { return static_cast<int>(m_text.size()); }
    int GetPos() const { return m_pos; }
    int SetPos(int pos);  // no further than the last byte
    void Reset();
    int GetStatus() const { return m_status; }  // of the last number read: 0, or -1 when there was none

    int GetCurChar() const;  // 0 at the end
    int GetPrevChar() const;
    int CountLines() const;  // line feeds in the whole text
    int GetLineEnd() const;  // the next line feed, or the last byte

    int FindString(const char* s, int from, int to);
    int FindStringNoCase(const char* s, int from, int to);
    int LocateString(const char* s) { return FindString(s, m_pos, GetLength()); }
    int LocateStringNoCase(const char* s) { return FindStringNoCase(s, m_pos, GetLength()); }
    int LocateStringInLine(const char* s) { return FindString(s, m_pos, GetLineEnd() + 1); }
    int CompareAtPos(const char* s) const;  // 0: s is at the cursor
    int CompareAtPosNoCase(const char* s) const;

    int ConsumeChar(char c);                         // the new position, or -1
    int ConsumeToken(char* dst, int dstLen);         // the length of the run of visible characters
    int ConsumeBytes(int n, char* dst, int dstLen);  // the number of bytes passed
    // Passes the delimiter too and returns the length before it. An empty text leaves dst as it was.
    int ConsumeUntilAny(const char* delims, char* dst, int dstLen);
    // An IPv4 address, an IPv6 address with or without brackets, or a name; the length, or -1.
    int ConsumeHost(char* buf, int bufLen);

    // A number may have a minus sign and a fraction, which integers pass over. When there is none or it does not fit:
    // -1, 0 and -1.0; see GetStatus.
    int ConsumeInt();
    unsigned int ConsumeUInt();
    double ConsumeDouble();
    unsigned int ConsumeHex();  // keeps the last 8 digits

    int SkipToDigit();
    int SkipToHexDigit();
    int SkipToChar(char c);
    int SkipToCharInLine(char c);
    int SkipToClass(const int* table);        // 256 entries, 0: no match
    int SkipToClassInLine(const int* table);  // a line feed matches too
    int SkipSpaces();
    int SkipSpacesInLine();
    // These pass the match, but keep the cursor on the last byte of the text.
    int SkipLine();
    int SkipPastChar(char c);
    int SkipPastLine() { return SkipPastChar('\n'); }

private:
    template <class Matches>
    int SkipTo(Matches matches);
    template <class Matches>
    int Run(int from, Matches matches) const;
    template <class Number>
    Number ConsumeNumber(Number otherwise);
    int FindNumberEnd() const;
    int Found(const char* match);
    void Copy(int from, int n, char* dst, int dstLen) const;
    const char* Rest() const { return m_text.c_str() + m_pos; }
    int Left() const { return GetLength() - m_pos; }

    std::string m_text;
    int m_pos = 0;
    int m_status = 0;
};

bool IsTokenChar(char c);  // visible ASCII
bool CharEqualNoCase(char a, char b);
// Null when there is no match or nothing to search.
const char* SearchText(const char* data, int dataLen, const char* s, int sLen);
const char* SearchNoCase(const char* data, int dataLen, const char* s, int sLen);

}  // namespace Qorlix::Utils
