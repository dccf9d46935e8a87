/*
 * Rebuilds audio and video frames from RTP packets. PutPacket strips the packets and collects
 * their payloads while the timestamp stays the same; the marker bit or a new timestamp then has
 * make_frame turn them into m_frame. H.264 units get start codes on the way, and intra pictures
 * without parameter sets get the last remembered ones. The caller fetches the result with
 * get_frame and must then call reset_packets, or the old payloads would be joined to the next
 * frame. Nothing is locked here, so two threads must not use one decoder at once.
 */
#include "frontend/RTP/RTPUdpDec.h"

#include <algorithm>
#include <chrono>
#include <iterator>
#include <span>

#include "Utils/Log.h"
#include "frontend/Include/Frame.h"
#include "frontend/Include/H264.h"

namespace QX_QORLIX {

// The fixed part of an RTP header; contributing sources and an extension may follow it.
static constexpr size_t kHeaderLength = 12;
static constexpr size_t kLargestFrame = 512000;
static constexpr size_t kLargestParameterSets = 1024;
static constexpr uint8_t kStartCode[] = {0, 0, 0, 1};

enum PayloadType
{
    PAYLOAD_VIDEO = 96,
    PAYLOAD_AUDIO = 97
};

enum NalType
{
    NAL_SLICE = 1,
    NAL_IDR_SLICE = 5,
    NAL_SPS = 7,
    NAL_PPS = 8,
    // Types up to this one are single units that fill a payload by themselves.
    NAL_LAST_SINGLE = 23,
    NAL_STAP_A = 24,
    NAL_FU_A = 28
};

namespace {

using Bytes = std::span<const uint8_t>;

// Reads a big-endian number: 0x01, 0x02 gives 258. There must be at least two bytes.
size_t Word(Bytes bytes)
{
    return size_t{bytes[0]} << 8 | bytes[1];
}

bool BeginsWith(Bytes bytes, std::initializer_list<uint8_t> start)
{
    return bytes.size() >= start.size() && std::equal(start.begin(), start.end(), bytes.begin());
}

Bytes::iterator FindStartCode(Bytes bytes)
{
    // Searches for 0, 0, 1 only, which finds long start codes too; the extra zero of a long one
    // then lies before the result. Without a start code the result is the end.
    return std::search(bytes.begin(), bytes.end(), std::next(std::begin(kStartCode)), std::end(kStartCode));
}

Bytes AfterStartCode(Bytes bytes)
{
    // For 0x67, 0, 0, 1, 0x68 the code is at 1, so the rest begins at 4 with 0x68. When none is
    // found, min keeps the offset within the bytes and the result is empty.
    return bytes.subspan(std::min<size_t>(FindStartCode(bytes) - bytes.begin() + 3, bytes.size()));
}

// The H.264 units of one frame (RFC 6184).
class VideoUnits
{
public:
    enum Picture
    {
        Unknown,
        Intra,  // decodes by itself
        Predicted
    };

    explicit VideoUnits(std::vector<uint8_t>* out) : m_out(*out) {}

    bool Add(Bytes payload);

    Picture picture = Unknown;
    // Views into the packets' payloads, not copies: they hold only as long as that buffer is not
    // changed.
    Bytes sps, pps;

private:
    void Write(Bytes bytes) { m_out.insert(m_out.end(), bytes.begin(), bytes.end()); }
    void AddAggregate(Bytes units);
    void AddFragment(Bytes payload);
    void Look(Bytes units);
    void LookAtSlice(int type, Bytes slice);

    std::vector<uint8_t>& m_out;
};

// False for a payload that is too short or of a type that cannot be unpacked; the caller then
// gives up the whole frame.
bool VideoUnits::Add(Bytes payload)
{
    if (payload.size() < 2) return false;
    const int type = payload[0] & 0x1f;
    if (type == NAL_STAP_A) {
        AddAggregate(payload.subspan(1));
    } else if (type == NAL_FU_A) {
        AddFragment(payload);
    } else if (type <= NAL_LAST_SINGLE) {
        // A payload that already brings a start code begins with 0, which reads as type 0 and so
        // ends up in this branch. It must not get a second start code, and Look has to begin
        // behind the one it has.
        const bool hasStartCode = BeginsWith(payload, {0, 0, 0, 1});
        if (!hasStartCode) Write(kStartCode);
        Write(payload);
        Look(hasStartCode ? payload.subspan(4) : payload);
    } else {
        return false;
    }
    return true;
}

void VideoUnits::AddAggregate(Bytes units)
{
    // Each unit follows its own two-byte size. A size that reaches beyond the rest ends the loop,
    // but the units written before it stay.
    while (units.size() > 2) {
        const size_t size = Word(units);
        units = units.subspan(2);
        if (size > units.size()) return;
        if (size > 0) {
            Write(kStartCode);
            Write(units.first(size));
            if ((units[0] & 0x1f) != NAL_SLICE)
                Look(units.first(size));
            else if (picture == Unknown)
                picture = Predicted;  // whatever its slice type
        }
        units = units.subspan(size);
    }
}

void VideoUnits::AddFragment(Bytes payload)
{
    const int type = payload[1] & 0x1f;
    Bytes data = payload.subspan(2);
    // A first fragment of type 0 followed by 0, 0, 1. At least six bytes are needed so that
    // something is left after the five that are skipped.
    if (payload.size() >= 6 && BeginsWith(payload.subspan(1), {0x80, 0, 0, 1})) {
        // Whole units with short start codes, cut like one unit.
        Write(kStartCode);
        data = payload.subspan(5);
        Look(data);
    } else {
        // Only the first fragment has the start bit. The unit's own first byte is not sent and is
        // put together again: 0x7c and 0x85 give 0x60 | 5 = 0x65. Later fragments just add their
        // data.
        if (payload[1] & 0x80) {
            Write(kStartCode);
            m_out.push_back(uint8_t((payload[0] & 0xe0) | type));
        }
        // Other units may be spread over several packets, so only what begins after a start code
        // within this fragment is looked at.
        if (type == NAL_SLICE || type == NAL_IDR_SLICE)
            LookAtSlice(type, data);
        else
            Look(AfterStartCode(data));
    }
    Write(data);
}

// Looks at one unit, and at those that follow after start codes.
void VideoUnits::Look(Bytes units)
{
    for (; !units.empty(); units = AfterStartCode(units)) {
        const int type = units[0] & 0x1f;
        // The first slice ends the search; parameter sets are taken from the units before it.
        if (type == NAL_SLICE || type == NAL_IDR_SLICE) return LookAtSlice(type, units.subspan(1));
        if (type != NAL_SPS && type != NAL_PPS) continue;
        // The unit's first byte has type 7 or 8 and so is not zero, which stops the loop below
        // before the unit is empty.
        Bytes unit(units.begin(), FindStartCode(units));
        while (unit.back() == 0) unit = unit.first(unit.size() - 1);  // the next start code's
        (type == NAL_SPS ? sps : pps) = unit;
    }
}

void VideoUnits::LookAtSlice(int type, Bytes slice)
{
    if (picture != Unknown) return;
    if (type == NAL_IDR_SLICE) {
        picture = Intra;
        return;
    }
    // Slice types 5 to 9 mean the same as 0 to 4: 7 % 5 = 2 is intra, 5 % 5 = 0 is predicted. A
    // negative result leaves the picture unknown, so that a later slice can decide.
    const int sliceType = ReadSliceType(slice.data(), int(slice.size()));
    if (sliceType >= 0) picture = sliceType % 5 == 2 || sliceType % 5 == 4 ? Intra : Predicted;
}

}  // namespace

void CRTPUdpDec::set_encode_info(int encodeType, int sampleRate)
{
    m_encodeType = encodeType;
    m_sampleRate = sampleRate;
}

void CRTPUdpDec::reset_packets()
{
    m_payloads.clear();
    m_ends.clear();
}

CRTPUdpDec::Put CRTPUdpDec::PutPacket(const unsigned char* packet, int length)
{
    if (!packet || length <= int(kHeaderLength)) {
        return LOG_FAIL(PUT_FAILED, "CRTPUdpDec::PutPacket input invalid. buf[%p] nLen[%d]\n",
                        static_cast<const void*>(packet), length);
    }
    const int type = packet[1] & 0x7f;
    if (type != PAYLOAD_VIDEO && type != PAYLOAD_AUDIO)
        return LOG_FAIL(PUT_FAILED, "payload_type input invalid. payload_type[%d]\n", type);
    const auto timestamp = uint32_t(Word({packet + 4, 2}) << 16 | Word({packet + 6, 2}));
    // A new timestamp means that the former frame is over although its marker never came. On
    // PUT_FRAME_CUT the current packet has not been stored, and payload type and timestamp are
    // still the old frame's, which get_frame needs. If the old packets make no frame they are
    // dropped, and this packet goes on as usual.
    if (timestamp != m_timestamp) {
        m_skipping = false;
        if (!m_ends.empty() && make_frame() >= 0) return PUT_FRAME_CUT;
    }
    m_payloadType = type;
    m_timestamp = timestamp;
    // What remains of an oversized frame is dropped until the timestamp changes.
    if (m_skipping) return PUT_FAILED;

    const bool queued = insert_packet(packet, size_t(length));
    if (m_payloads.size() > kLargestFrame) {
        m_skipping = true;
        reset_packets();
        return LOG_FAIL(PUT_FAILED, "The frame is longer than %zu bytes", kLargestFrame);
    }
    // The marker also counts on a packet that could not be queued, as long as earlier payloads of
    // the frame are there.
    const bool isLast = packet[1] & 0x80;
    if (!isLast || m_ends.empty()) return queued ? PUT_QUEUED : PUT_FAILED;
    const int made = make_frame();
    // With 0 the payloads stay, so parameter sets sent with a marker of their own can still join
    // the picture of the same timestamp.
    return made < 0 ? PUT_FAILED : made == 0 ? PUT_QUEUED : PUT_FRAME;
}

bool CRTPUdpDec::insert_packet(const uint8_t* packet, size_t length)
{
    // A first byte of 0x92 has two sources and an extension: 12 + 8 = 20, and an extension length
    // of 3 adds 4 + 12, which makes 36. The length word is read only if it lies within the packet.
    size_t header = kHeaderLength + 4 * (packet[0] & 0x0f);
    if (packet[0] & 0x10) header += header + 4 <= length ? 4 + 4 * Word({packet + header + 2, 2}) : 4;
    // The last byte of a padded packet tells how many bytes to cut off, itself included.
    const size_t padding = packet[0] & 0x20 ? packet[length - 1] : 0;
    if (header + padding >= length) {
        return LOG_FAIL(false, "insert_packet failed rtp_header_size:%d ,len:%d\n", int(header + padding), int(length));
    }
    m_payloads.insert(m_payloads.end(), packet + header, packet + length - padding);
    m_ends.push_back(m_payloads.size());
    return true;
}

// 1: m_frame holds a frame. 0: the packets are none yet. -1: they never will be, and are gone.
int CRTPUdpDec::make_frame()
{
    if (m_payloadType == PAYLOAD_AUDIO) {
        m_frame = m_payloads;
        return 1;
    }
    const int made = make_frame_video();
    if (made >= 0) return made;
    reset_packets();
    return LOG_FAIL(-1, "make_frame failed\n");
}

int CRTPUdpDec::make_frame_video()
{
    m_frame.clear();
    VideoUnits units(&m_frame);
    size_t begin = 0;
    for (const size_t end : m_ends) {
        if (!units.Add({&m_payloads[begin], end - begin})) return LOG_FAIL(-1, "make_frame_video failed\n");
        begin = end;
    }
    m_isIntra = units.picture == VideoUnits::Intra;
    // A predicted picture gives 1. An unknown one gives 0, as no slice has been recognised yet.
    if (!m_isIntra) return units.picture != VideoUnits::Unknown;

    // A decoder can start at an intra picture only with both parameter sets, so the remembered
    // ones go in front. Before any have been seen, nothing is added.
    if (units.sps.empty() || units.pps.empty()) {
        m_frame.insert(m_frame.begin(), m_parameterSets.begin(), m_parameterSets.end());
        return 1;
    }
    // Sets that are too long are not remembered, but the picture still goes out, as it brings its
    // own. With 1000 and 20 bytes the sum is 8 + 1020 = 1028, over the limit.
    if (2 * sizeof(kStartCode) + units.sps.size() + units.pps.size() >= kLargestParameterSets) return 1;
    m_parameterSets.clear();
    for (const Bytes part : {Bytes(kStartCode), units.sps, Bytes(kStartCode), units.pps})
        m_parameterSets.insert(m_parameterSets.end(), part.begin(), part.end());
    int width = 0, height = 0;
    // If the set cannot be parsed, the former picture size stays.
    if (ParseSps(units.sps.data(), int(units.sps.size()), &width, &height, nullptr, nullptr) >= 0) {
        m_width = uint16_t(width);
        m_height = uint16_t(height);
    }
    return 1;
}

void CRTPUdpDec::get_frame(std::vector<char>* frame)
{
    using namespace std::chrono;
    const auto now = duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
    const bool isAudio = m_payloadType == PAYLOAD_AUDIO;
    KTAVFrameBuilder builder;
    builder.SetFrameType(isAudio ? 'A' : m_isIntra ? 'I' : 'P');
    builder.SetSequence(m_sequence++);
    builder.SetDateTime(now / 1000);
    builder.SetMilliseconds(uint16_t(now % 1000));
    builder.SetEncodeType(uint8_t(m_encodeType));
    builder.SetResolution(m_width, m_height);
    builder.SetRate(25);
    builder.SetAudioInfo(1, m_sampleRate == 16000 ? 4 : 2);

    int offset = 0;
    // The lengths come first: they give the size of the whole frame and the place of the media in
    // it.
    frame->resize(builder.ComputeLengths(int(m_frame.size()), &offset));
    std::copy(m_frame.begin(), m_frame.end(), frame->begin() + offset);
    builder.WriteHeader(reinterpret_cast<uint8_t*>(frame->data()));
}

}  // namespace QX_QORLIX
