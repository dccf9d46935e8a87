/*
 * Splits the input into datagrams and gives each one to an RTP decoder, to two sorters and to a
 * UDP client, whose callback feeds a second decoder. The objects live as long as the process, so
 * packets left by one input can meet those of the next. A result that breaks a rule aborts the
 * run, which the fuzzer reports as a crash.
 */
#include <cstdint>
#include <cstdlib>
#include <string>
#include <vector>

#include "TPLayer/SortRTPPacket.h"
#include "frontend/Net/RTPUDPClient.h"
#include "frontend/RTP/RTPUdpDec.h"

using namespace NET_TOOL;
using QX_QORLIX::CRTPUDPClient;
using QX_QORLIX::CRTPUdpDec;

// Datagrams, each behind its length. A sample cannot hold a zero byte: "0" stands for it.
extern "C" const char* const kSamples[];
// A const array has internal linkage by itself; the declaration above makes it visible to other
// sources.
const char* const kSamples[] = {
    "\x11\x80\x60\x01\x01\x01\x01\x01\x01SSRC\x67\x42gop\x10\x80\x60\x01\x02\x01\x01\x01\x01SSRC\x68pps"
    "\x14\x80\xe0\x01\x03\x01\x01\x01\x01SSRC\x7c\x80"
    "001\x65pic\x10\x80\x60\x01\x04\x01\x01\x01\x02SSRC\x7c\x45xx",
    "\x1a\x92\xe0\x01\x01\x01\x01\x01\x01SSRCcsrccsrcpp01ext!\x18"
    "0\x02\x67x\x10\xb0\xe0\x01\x01\x01\x01\x01\x02SSRC\x41\x9a\x01\x01",
    "\x10\x80\x61\x01\x01\x01\x01\x01\x01SSRCsnd1\x10\x80\xe1\x01\x02\x01\x01\x01\x01SSRCsnd2",
    nullptr,
};

namespace {

void Require(bool holds)
{
    if (!holds) abort();
}

// PUT_FRAME_CUT hands out a frame and puts the same packet again, until the decoder answers
// otherwise. The frame must be fetched before reset_packets().
void Decode(CRTPUdpDec& decoder, const unsigned char* packet, int length)
{
    for (int put = CRTPUdpDec::PUT_FRAME_CUT; put == CRTPUdpDec::PUT_FRAME_CUT;) {
        put = decoder.PutPacket(packet, length);
        if (put <= 0) return;
        std::vector<char> frame;
        decoder.get_frame(&frame);
        Require(frame.size() > 24);
        decoder.reset_packets();
    }
}

// A packet taken from the sorter goes back at once if it is not accepted, otherwise after it is
// popped. InsertPacket() is tried only when SetPacket() succeeded.
void Sort(CSortRTPPacket& sorter, const std::string& datagram)
{
    CRTPPacket* packet = sorter.GetFreePacket();
    Require(packet);
    if (!packet->SetPacket(datagram.data(), int(datagram.size())) || sorter.InsertPacket(packet) < 0)
        sorter.ReleasePacket(packet);
    RTPFrameInfo info;
    while (const CRTPPacket* popped = sorter.PopPacket(&info)) {
        // Copying touches each byte of the payload, so a wrong pointer or length shows under the
        // address sanitizer.
        const std::string payload(info.payload, info.payloadLength);
        Require(info.index < info.framePackets && int(payload.size()) + info.prefixLength <= info.frameSize);
        sorter.ReleasePacket(popped);
    }
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    // The same sorters are used for all inputs.
    static CSortRTPPacket sorters[] = {CSortRTPPacket(false), CSortRTPPacket(true)};
    // The client's packets need their own decoder, or they would mix with those put in directly.
    static CRTPUdpDec decoder, cutDecoder;
    static CRTPUDPClient client(nullptr);
    // Runs once, at the first input. The lambda needs no capture, as cutDecoder is static.
    static const bool ready = [] {
        client.SetCallbacks([](const unsigned char* packet, int length) { Decode(cutDecoder, packet, length); });
        return client.CreateRecvBuf(102400) == 1;
    }();
    Require(ready);

    std::string bytes(data, data + size);
    // Length bytes are changed too: a length of 48, which is '0', becomes an empty datagram.
    for (char& byte : bytes)
        if (byte == '0') byte = 0;
    for (size_t at = 0; at < bytes.size();) {
        // A length byte of 0x11 takes the next 17 bytes, or what is left of them. The cast keeps
        // lengths above 127 from turning negative where char is signed.
        std::string datagram = bytes.substr(at + 1, uint8_t(bytes[at]));
        at += 1 + datagram.size();
        // Asks for a buffer without spare room, so that reading past the datagram is noticed.
        datagram.shrink_to_fit();
        Decode(decoder, reinterpret_cast<const unsigned char*>(datagram.data()), int(datagram.size()));
        for (CSortRTPPacket& sorter : sorters) Sort(sorter, datagram);
        client.OnData(0, 0, datagram.data(), int(datagram.size()));
    }
    return 0;
}
