// Texts in character buffers: comparing, formatting, copying with a limit, cutting, searching; addresses as text.
#pragma once

#include <cstddef>
#include <string>

#include "Json/Utf8.h"
#include "Utils/Log.h"

namespace Qorlix::Utils {

// Letter case: only A to Z and a to z. A null text is the empty text.
int CompareStringNoCase(const char* a, const char* b);
int CompareStringNoCaseN(const char* a, const char* b, int n);
char* ToUpperText(char* text);
char* ToLowerText(char* text);
const char* ReverseText(char* text);  // "" for null

// Returns the length that the whole text would have had.
int FormatToBuffer(char* buffer, size_t size, const char* format, ...) QORLIX_PRINTF(3, 4);
void IntToText(int value, char* out, int base);  // 12 bytes hold every number in base 10
char* DuplicateText(const char* text);           // for free()
std::string FormatDebugLine(const char* format, ...) QORLIX_PRINTF(1, 2);

int NextKeyRequestId();       // 1 to 0x7ffff0, then from 1 again
unsigned int NextUniqueId();  // 1 to 0xfffffffe

// Copies. Only CopyTextToBuffer always terminates; the others do not change the bytes after the copied ones. A text
// that does not fit ends behind a whole character.
void CopyTextToBuffer(const char* src, char* dst, int dstLen);
void CopyBytesBounded(const void* src, int srcLen, void* dst, int dstLen);
int CopyTextBounded(const char* src, int srcLen, char* dst,
                    int dstLen);  // at most dstLen - 1; a zero byte ends the text
int CopyBytesLimited(const char* src, int srcLen, char* dst, int dstLen);  // at most dstLen - 1, zero bytes included
void CopyStringToBuffer(const std::string& s, char* dst, int dstLen);
char* CopyBytesTo(char* dst, const void* src, size_t len);  // first byte first: dst may overlap src from below

// Devices and applications use the same encoding: both give the text back unchanged.
std::string ConvertFromDeviceText(const std::string& text);
std::string ConvertToDeviceText(const std::string& text);

// token receives what is before sep (all when there is none), rest what follows. rest may be src.
int CutAtSeparator(const char* src, char* token, char* rest, const char* sep, size_t maxLen, int tokenSize);
size_t TrimWhiteSpace(char* text, size_t n);  // both ends; returns the number of characters removed
using Json::TrimIncompleteUtf8Tail;

bool StartsWithText(const char* text, const char* prefix, bool caseSensitive);
// Copies what is between the markers; returns where to go on, null when nothing was found or it does not fit.
const char* ExtractBetween(const char* text, const char* start, const char* end, char* dst, int dstLen);
const char* FindLastSubstring(const char* text, const char* pattern);
int FindModuleName(const char* path);
bool IsSuccessText(const char* text);
bool IsKnownMacPrefix(const char* mac, char mark);

int GetStreamTypeIndex(const char* name);  // 0 when unknown
std::string GetStreamTypeName(unsigned int type);

int HexDigitValue(char c);  // -1: not a digit
char NibbleToHexChar(unsigned char value, bool upper);
bool BytesToHexString(const unsigned char* data, size_t len, bool upper, std::string& out);
void AppendHexLower(const char* data, int len, std::string& out);

// An IPv4 address has its first number in the lowest byte, an IPv6 address and its mask are 16 bytes.
char* FormatIPv4Text(unsigned int address, char* out, int outSize);
unsigned int ParseIPv4Text(const char* text);
bool ParseIPv6Text(const char* text, unsigned char* address, unsigned char* mask);
bool FormatIPv6Text(const unsigned char* address, const unsigned char* mask, char* out, int outLen);
int GetEth0MacAddress(unsigned char* mac);

bool IsLittleEndianHost();
void PutUInt32(unsigned int value, unsigned char* out, int littleEndian);
unsigned int GetUInt32(const unsigned char* in, int littleEndian);
void PutUInt16(unsigned short value, unsigned char* out, int littleEndian);
unsigned short GetUInt16(const unsigned char* in, int littleEndian);

}  // namespace Qorlix::Utils
