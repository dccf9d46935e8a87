/*
 * Puts RTP packets back in order and lets them out frame by frame, a frame being a run of equal
 * timestamps. The caller takes a packet with GetFreePacket, fills it, hands it to InsertPacket,
 * collects with PopPacket and returns it with ReleasePacket. Video and other media wait in
 * separate lists, whose entries point into one pool of fixed size. Nothing here takes a lock, so
 * calls must not overlap.
 */
#include "TPLayer/SortRTPPacket.h"

#include <cstring>

namespace NET_TOOL {

static constexpr size_t kVideoLimit = 300;
static constexpr size_t kOtherLimit = 20;
static constexpr size_t kPacketsToWait = 16;  // of later frames, for the rest of an incomplete one
static constexpr int kLateWindow = 8191;

static constexpr int kFragmentA = 28;
// The top two bits of a fragment's second byte; 0 is a fragment from the middle.
enum FuPosition
{
    FuEnd = 1,
    FuStart = 2
};

CMemPool::CMemPool(int packetSize, int count)
{
    for (int i = 0; i < count; ++i) {
        auto entry = std::make_unique<RTPPoolEntry>(packetSize);
        const CRTPPacket* packet = &entry->packet;
        // An entry whose buffer could not be allocated is left out, so the pool may hold fewer
        // than `count`.
        if (packet->GetPacket()) m_free.emplace(packet, std::move(entry));
    }
}

RTPPoolEntry* CMemPool::Get()
{
    if (m_free.empty()) return nullptr;
    // Moves the map node itself: no allocation, and the entry keeps its address, which is also its
    // packet's key.
    return m_used.insert(m_free.extract(m_free.begin())).position->second.get();
}

void CMemPool::Release(const RTPPoolEntry* entry)
{
    if (entry) m_free.insert(m_used.extract(&entry->packet));
}

RTPPoolEntry* CMemPool::FindUsed(const CRTPPacket* packet) const
{
    const auto found = m_used.find(packet);
    return found == m_used.end() ? nullptr : found->second.get();
}

// One packet more than the lists hold: it pushes the oldest frame out.
CSortRTPPacket::CSortRTPPacket(bool genericMode)
    : m_genericMode(genericMode),
      m_pool(kPacketSize, kVideoLimit + kOtherLimit + 1),
      m_video(kVideoLimit),
      m_other(kOtherLimit)
{
}

CRTPPacket* CSortRTPPacket::GetFreePacket()
{
    RTPPoolEntry* entry = m_pool.Get();
    return entry ? &entry->packet : nullptr;
}

void CSortRTPPacket::ReleasePacket(const CRTPPacket* packet)
{
    // A packet that is not in use, or not from this pool, is not found, and Release ignores the
    // null.
    m_pool.Release(m_pool.FindUsed(packet));
}

bool CSortRTPPacket::Describe(const CRTPPacket& packet, bool isH264, RTPFrameInfo& info)
{
    info = {};
    info.seq = uint16_t(packet.GetSequenceNumber());
    info.timestamp = uint32_t(packet.GetTimestamp());
    info.payload = packet.GetPayload();
    info.payloadLength = packet.GetPayloadLength();
    if (!isH264) return true;

    if (info.payloadLength < 1) return false;
    const auto* bytes = reinterpret_cast<const unsigned char*>(info.payload);
    info.nalType = bytes[0] & 0x1f;
    static constexpr char kStartCode[] = {0, 0, 0, 1};
    std::memcpy(info.prefix, kStartCode, sizeof(kStartCode));
    if (info.nalType == kFragmentA) {
        if (info.payloadLength < 2) return false;
        // 0x85 gives 2, the start; 0x45 gives 1, the end; 0x05 gives 0.
        info.fuPosition = bytes[1] >> 6;
        info.isPSlice = (bytes[1] & 0x1f) == 1;
        // Rebuilds the NAL byte that fragmenting removed: 0x7c and 0x85 give 0x65. It follows the
        // start code, so the prefix of a first fragment is 5 bytes long; later fragments continue
        // the unit and have none.
        info.prefix[4] = char((bytes[0] & 0x60) | (bytes[1] & 0x1f));
        info.prefixLength = info.fuPosition == FuStart ? 5 : 0;
        info.payload += 2;
        info.payloadLength -= 2;
    } else {
        info.isPSlice = info.nalType == 1;
        // Types 1 to 23 are whole NAL units, which still have their own first byte and need just
        // the start code.
        info.prefixLength = info.nalType >= 1 && info.nalType <= 23 ? 4 : 0;
    }
    return true;
}

// 1 when the packet becomes the newest, 0 when it is sorted in behind a newer one, -1 when it is
// refused. After -1 the caller still has to release it.
int CSortRTPPacket::InsertPacket(const CRTPPacket* packet)
{
    RTPPoolEntry* entry = m_pool.FindUsed(packet);
    if (!entry) return -1;
    const bool isOther = packet->GetPayloadType() < 96;
    // The entry may be left over from a frame that was handed out.
    entry->ready = false;
    if (!Describe(*packet, !isOther && !m_genericMode, entry->info)) return -1;
    entry->info.isOther = isOther;
    List& list = isOther ? m_other : m_video;
    // The list is full because its first frame lacks a packet: the rest would wait for ever.
    if (list.entries.size() >= list.limit) DropFront(list, CountFrontFrame(list));
    return InsertSorted(entry, list);
}

int CSortRTPPacket::InsertSorted(RTPPoolEntry* entry, List& list)
{
    const uint16_t seq = entry->info.seq;
    // Counts backwards from the newest number, modulo 65536. After 100, number 98 is 2 behind and
    // gets sorted in; 101 is 65535 "behind", so it is newer and goes to the end. A number more
    // than 8191 behind is taken for a new start of the numbering.
    if (!list.started || uint16_t(list.last - seq) > kLateWindow) {
        list.started = true;
        list.last = seq;
        list.entries.push_back(entry);
        return 1;
    }
    // Checked apart from the loop, since the newest packet may have left the list already.
    if (seq == list.last) return -1;
    auto place = list.entries.end();
    for (; place != list.entries.begin(); --place) {
        // The signed 16-bit difference survives the wrap: 2 against 65534 is +4, so 2 goes after
        // it. The search starts at the end, where a late packet most likely belongs.
        const auto ahead = int16_t(seq - (*std::prev(place))->info.seq);
        if (ahead == 0) return -1;
        if (ahead > 0) break;
    }
    list.entries.insert(place, entry);
    return 0;
}

size_t CSortRTPPacket::CountFrontFrame(const List& list)
{
    // The list must not be empty: the first entry is counted unseen.
    size_t count = 1;
    while (count < list.entries.size() && list.entries[count]->info.timestamp == list.entries.front()->info.timestamp) {
        ++count;
    }
    return count;
}

void CSortRTPPacket::DropFront(List& list, size_t count)
{
    // Releases before erasing, as the list holds the pointers that Release needs.
    for (size_t i = 0; i < count; ++i) m_pool.Release(list.entries[i]);
    list.entries.erase(list.entries.begin(), list.entries.begin() + ptrdiff_t(count));
}

// Looks at the first frame; there are others after it.
bool CSortRTPPacket::IsFrameComplete(const List& list, bool isH264)
{
    const RTPFrameInfo& first = list.entries.front()->info;
    // Starts at the first number, so the first packet counts as following.
    auto next = first.seq;
    bool marker = false, inFragments = false;
    for (const RTPPoolEntry* entry : list.entries) {
        const RTPFrameInfo& info = entry->info;
        if (info.timestamp != first.timestamp) break;
        const bool follows = info.seq == next;
        if (!isH264) {
            if (!follows) return false;
            // Overwritten by each packet, so the last one of the frame decides.
            marker = entry->packet.GetMarker() != 0;
        } else if (info.nalType == kFragmentA) {
            const bool starts = info.fuPosition == FuStart;
            // Refuses a start inside an open unit, a continuation without a start, and a gap
            // between fragments. A start needs no predecessor, because it opens a new unit.
            if (starts == inFragments || (!starts && !follows)) return false;
            inFragments = info.fuPosition != FuEnd;
        } else if (inFragments) {
            return false;
        }
        // Wraps from 65535 to 0, as the sequence numbers do.
        next = uint16_t(info.seq + 1);
    }
    return isH264 ? !inFragments : marker;
}

// Checks a frame once, when it comes to the front, and marks its packets as ready. This call and
// the following ones then take them off one by one without another check. After a frame is
// dropped, the loop goes on with the next.
RTPPoolEntry* CSortRTPPacket::PopFrom(List& list, bool isH264)
{
    while (!list.entries.empty()) {
        RTPPoolEntry* front = list.entries.front();
        if (front->ready) {
            list.entries.erase(list.entries.begin());
            return front;
        }
        const size_t count = CountFrontFrame(list);
        // The frame at the front is the last one in the list, so more of its packets may come. It
        // is dropped when it nearly fills the list, at 299 packets for video.
        if (count == list.entries.size()) {
            // Only the next frame shows where this one ends.
            if (count >= list.limit - 1) DropFront(list, count);
            return nullptr;
        }
        if (IsFrameComplete(list, isH264)) {
            int size = 0;
            for (size_t i = 0; i < count; ++i)
                size += list.entries[i]->info.prefixLength + list.entries[i]->info.payloadLength;
            for (size_t i = 0; i < count; ++i) {
                list.entries[i]->ready = true;
                list.entries[i]->info.frameSize = size;
                list.entries[i]->info.framePackets = int(count);
                list.entries[i]->info.index = int(i);
            }
        } else if (list.entries.size() > count + kPacketsToWait) {
            // More than 16 packets of later frames are waiting, so the missing one is given up.
            // With 5 packets in this frame, that happens from 22 in the list.
            DropFront(list, count);
        } else {
            return nullptr;
        }
    }
    return nullptr;
}

const CRTPPacket* CSortRTPPacket::PopPacket(RTPFrameInfo* info)
{
    const RTPPoolEntry* entry = PopFrom(m_video, !m_genericMode);
    // Other media get their turn when no video packet is ready.
    if (!entry) entry = PopFrom(m_other, false);
    if (!entry) return nullptr;
    *info = entry->info;
    // The packet has left its list but stays in use in the pool. info->payload points into it, so
    // both hold until ReleasePacket.
    return &entry->packet;
}

}  // namespace NET_TOOL
