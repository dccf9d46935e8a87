// Puts the RTP packets of a talk's audio or video together into frames of the devices' media format.
#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

namespace QX_QORLIX {

class CRTPUdpDec
{
public:
    void set_encode_info(int encodeType, int sampleRate);

    enum Put
    {
        PUT_FAILED = -1,
        PUT_QUEUED = 0,
        PUT_FRAME = 1,  // it is complete: get_frame, then reset_packets
        // The last packet of a frame has been lost, and this one begins the next frame. get_frame gives what there is;
        // put this packet again after reset_packets.
        PUT_FRAME_CUT = 2
    };
    Put PutPacket(const unsigned char* packet, int length);
    void get_frame(std::vector<char>* frame);
    void reset_packets();

private:
    bool insert_packet(const uint8_t* packet, size_t length);
    int make_frame();
    int make_frame_video();

    int m_encodeType = 0;
    int m_sampleRate = 0;
    int m_payloadType = 0;
    uint32_t m_timestamp = 0;
    bool m_skipping = false;  // the rest of a frame that is too long

    std::vector<uint8_t> m_payloads;  // of the packets, one after the other
    std::vector<size_t> m_ends;       // of each payload
    std::vector<uint8_t> m_frame;     // without what the media format adds

    std::vector<uint8_t> m_parameterSets;  // of the last picture that brought them, with start codes
    uint16_t m_width = 0, m_height = 0;
    bool m_isIntra = false;
    uint32_t m_sequence = 0;
};

}  // namespace QX_QORLIX
