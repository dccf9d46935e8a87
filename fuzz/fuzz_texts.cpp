/*
 * Puts the same input through two separate tests. One drives the text parser with a series of
 * steps that the input itself chooses, and checks the position after each. The other decodes the
 * input as Base64 and then encodes and decodes it again, which must give back the same bytes. A
 * broken rule aborts the run.
 */
#include <cstdint>
#include <cstdlib>
#include <iterator>
#include <string>
#include <vector>

#include "Utils/Base64.h"
#include "Utils/StrParser.h"

using namespace Qorlix::Utils;

extern "C" const char* const kSamples[];
const char* const kSamples[] = {
    "\x05\x02\x0eRTSP/1.0 200 OK\r\nCSeq: 2\r\nSession: 12345678;timeout=60\r\nContent-Length: 99999999999\r\n\r\n",
    "\x0f\x0c\x0drtsp://[fe80::1]:554/live?channel=1",
    "\x0f\x0c\x0d"
    "192.168.1.108:8554 c=IN IP4 10.1.1.1\n a=rtpmap:96 H264/90000 -12.75 1a2B3c4D",
    "Zm9vYmFy\nZm9v",
    nullptr,
};

namespace {

void Require(bool holds)
{
    if (!holds) abort();
}

using Step = void (*)(CStrParser& parser, char* buffer, int room);

// A byte of input picks its step by its place here, so inserting or moving an entry changes what
// the samples do; add new ones at the end with care, as the count is the divisor too. ConsumeBytes
// gets a count that can be negative, fit or be too large: room 1 gives -7, room 5 gives 5, room 6
// gives 8.
constexpr Step kSteps[] = {
    [](CStrParser& parser, char*, int) { parser.ConsumeInt(); },
    [](CStrParser& parser, char*, int) { parser.ConsumeUInt(); },
    [](CStrParser& parser, char*, int) { parser.ConsumeDouble(); },
    [](CStrParser& parser, char*, int) { parser.ConsumeHex(); },
    [](CStrParser& parser, char*, int) { parser.ConsumeChar(':'); },
    [](CStrParser& parser, char* buffer, int room) { parser.ConsumeHost(buffer, room); },
    [](CStrParser& parser, char* buffer, int room) { parser.ConsumeToken(buffer, room); },
    [](CStrParser& parser, char* buffer, int room) { parser.ConsumeBytes(3 * room - 10, buffer, room); },
    [](CStrParser& parser, char* buffer, int room) { parser.ConsumeUntilAny(";\r\n", buffer, room); },
    [](CStrParser& parser, char*, int) { parser.SkipToDigit(); },
    [](CStrParser& parser, char*, int) { parser.SkipToCharInLine(':'); },
    [](CStrParser& parser, char*, int) { parser.SkipSpaces(); },
    [](CStrParser& parser, char*, int) { parser.SkipSpacesInLine(); },
    [](CStrParser& parser, char*, int) { parser.SkipLine(); },
    [](CStrParser& parser, char*, int) { parser.SkipPastChar(' '); },
    [](CStrParser& parser, char*, int) { parser.LocateString("\r\n"); },
    [](CStrParser& parser, char*, int) { parser.LocateStringNoCase("content"); },
    [](CStrParser& parser, char*, int) { parser.LocateStringInLine("=\n"); },
    [](CStrParser& parser, char*, int) { parser.CompareAtPosNoCase("RTSP/1.0"); },
};

// The first half chooses the steps, the second is the text.
void Scan(const uint8_t* data, size_t size)
{
    // With an odd size the text gets the extra byte: 5 bytes make 2 steps and 3 bytes of text.
    const size_t steps = size / 2;
    const std::string text(data + steps, data + size);
    CStrParser parser(text.data(), static_cast<unsigned int>(text.size()));
    for (size_t i = 0; i < steps; ++i) {
        // A buffer of just this size lets the address sanitizer see one byte too many.
        std::vector<char> buffer(data[i] / std::size(kSteps) + 1);
        const int before = parser.GetPos();
        // With 19 steps, byte 20 runs step 1, ConsumeUInt, with a buffer of 2 bytes.
        kSteps[data[i] % std::size(kSteps)](parser, buffer.data(), static_cast<int>(buffer.size()));
        // No step may go back or past the end, not even one that finds nothing.
        Require(parser.GetPos() >= before && parser.GetPos() <= parser.GetLength());
    }
}

void Convert(const uint8_t* data, size_t size)
{
    // The decoder gets no length, so it needs the zero that a string keeps behind its bytes.
    const std::string bytes(data, data + size);
    std::string out(Base64DecodedSize(bytes.c_str()), '\0');
    Base64Decode(out.data(), bytes.c_str());

    std::string text(Base64EncodedSize(static_cast<int>(size)), '\0');
    // Encoding must fill exactly the size foretold; the length is passed, as the bytes may contain
    // zeros.
    Require(Base64Encode(text.data(), bytes.data(), static_cast<int>(size)) == static_cast<int>(text.size()));
    out.assign(Base64DecodedSize(text.c_str()), '\0');
    // Decoding may give fewer bytes than the size foretold, so the string is cut to the count
    // returned.
    out.resize(Base64Decode(out.data(), text.c_str()));
    Require(out == bytes);
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    Scan(data, size);
    Convert(data, size);
    return 0;
}
