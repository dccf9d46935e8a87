// Puts received RTP packets in order and hands them out frame by frame. For one thread at a time.
#pragma once

#include <map>
#include <memory>
#include <vector>

#include "TPLayer/RTPPacket.h"

namespace NET_TOOL {

struct RTPFrameInfo
{
    uint16_t seq;
    uint32_t timestamp;
    bool isOther;   // payload types below 96: no video
    bool isPSlice;  // H.264
    int nalType;
    int fuPosition;  // of a fragment: FuStart, FuEnd, else 0
    int frameSize;   // with the prefixes
    int framePackets;
    int index;       // in the frame
    char prefix[5];  // goes before the payload in the frame
    int prefixLength;
    const char* payload;
    int payloadLength;
};

struct RTPPoolEntry
{
    explicit RTPPoolEntry(int packetSize) : packet(packetSize) {}

    CRTPPacket packet;
    RTPFrameInfo info = {};
    bool ready = false;  // its frame is complete
};

// Packets are made once, so that none is allocated while they arrive.
class CMemPool
{
public:
    CMemPool(int packetSize, int count);

    RTPPoolEntry* Get();  // null: all are used
    void Release(const RTPPoolEntry* entry);
    RTPPoolEntry* FindUsed(const CRTPPacket* packet) const;

private:
    using Entries = std::map<const CRTPPacket*, std::unique_ptr<RTPPoolEntry>>;

    Entries m_used;
    Entries m_free;
};

class CSortRTPPacket
{
public:
    static constexpr int kPacketSize = 1548;

    // genericMode: frames end with the marker bit, whatever is in them. Otherwise video is H.264 (RFC 6184).
    explicit CSortRTPPacket(bool genericMode);

    CRTPPacket* GetFreePacket();  // null: all are used
    void ReleasePacket(const CRTPPacket* packet);
    // 1 filed as newest, 0 filed as late, -1 not filed: a duplicate, no media, or not from GetFreePacket.
    int InsertPacket(const CRTPPacket* packet);
    // The next packet of a complete frame, until ReleasePacket, or null.
    const CRTPPacket* PopPacket(RTPFrameInfo* info);

private:
    struct List
    {
        explicit List(size_t limit) : limit(limit) { entries.reserve(limit); }

        const size_t limit;
        std::vector<RTPPoolEntry*> entries;
        bool started = false;
        uint16_t last = 0;  // filed as newest
    };

    static bool Describe(const CRTPPacket& packet, bool isH264, RTPFrameInfo& info);
    static int InsertSorted(RTPPoolEntry* entry, List& list);
    static size_t CountFrontFrame(const List& list);
    static bool IsFrameComplete(const List& list, bool isH264);
    void DropFront(List& list, size_t count);
    RTPPoolEntry* PopFrom(List& list, bool isH264);

    const bool m_genericMode;
    CMemPool m_pool;
    List m_video;
    List m_other;
};

}  // namespace NET_TOOL
