// Each five bytes of the input make a packet, right or wrong; the packets arrive in pieces, are cut from the stream and
// put together again.
#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <cstring>
#include <string>

#include "frontend/Message.h"

using namespace QX_QORLIX;

extern const char* const kSamples[] = {"2 \x01\x22 ", "2\x01 @ 2\x02 @ 2\x03 @ ", "2\x01 @ 2\x03 @ ", "2 \x01 \x81xxxx",
                                       nullptr};

static void Check(bool good)
{
    if (!good) abort();
}

// Only nBodyLength is taken from the body itself, so the other lengths may contradict it. The
// bytes 4, 33, 2, 7, 0 give a body of 4, fragment 1, a JSON length of 10 and a binary length of 7.
static std::string MakePacket(const uint8_t* bytes)
{
    const std::string body(bytes[0], 'x');
    KTIPHeader header;
    header.nFragment = bytes[1] % 32;
    header.nBodyLength = uint32_t(body.size());
    header.nJsonLength = bytes[2] * 5;
    header.nBinaryLength = bytes[3];
    std::string packet(reinterpret_cast<const char*>(&header), sizeof(header));
    // The body is not yet appended, so the damage always hits a byte of the header.
    if (bytes[4] & 0x80) packet[bytes[4] % packet.size()] = char(bytes[3]);
    return packet + body;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    std::string stream;
    // Up to four bytes at the end are left over. An empty input gives an empty stream, so `at %
    // size` below never divides by zero.
    for (size_t at = 0; at + 5 <= size; at += 5) stream += MakePacket(data + at);
    std::string buffer;
    CMessage message;
    for (size_t at = 0, step = 0; at < stream.size(); at += step) {
        // A step is 1 to 256 bytes, so the loop moves on; append() stops at the end of the stream.
        step = data[at % size] + 1;
        buffer.append(stream, at, step);
        while (true) {
            const std::string exact = buffer;  // its end is where the bytes end
            const int length = CutPacket(exact.data(), int(exact.size()));
            Check(length >= -1 && length <= int(exact.size()));
            // Below 0 the collected bytes are given up and cutting starts again with the next
            // piece; 0 waits for more bytes.
            if (length < 0) buffer.clear();
            if (length <= 0) break;
            const std::string packet = exact.substr(0, length);
            if (message.Add(packet.data(), length) == 1) {
                const size_t total = size_t(message.GetJsonLength()) + size_t(message.GetBinaryLength());
                Check(message.GetJson().size() == size_t(message.GetJsonLength()));
                // A message cannot hold more than was sent, whatever its headers claim.
                Check(message.TakeData().size() == total && total <= stream.size());
            }
            buffer.erase(0, length);
        }
    }
    return 0;
}
