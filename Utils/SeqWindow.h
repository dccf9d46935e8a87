// Puts numbered packets back in order. The numbers have 16 bits and wrap from 65535 to 0.
#pragma once

#include <cstdint>
#include <list>
#include <memory>
#include <mutex>
#include <vector>

namespace KTTools {

class CSeqNum
{
public:
    static constexpr uint32_t INVALID = 0xFFFFFFFF;
    static constexpr uint32_t MAX_SEQ = 65535;
    static constexpr uint32_t WRAP_WINDOW = 8191;

    CSeqNum() = default;
    CSeqNum(int value) : m_value(value) {}

    bool IsInvalid() const { return m_value > MAX_SEQ; }
    bool IsWrapped(CSeqNum other) const;  // so far apart that the shorter way leads across the wrap
    uint32_t Distance(CSeqNum other) const;

    CSeqNum& operator++();
    CSeqNum& operator--();
    CSeqNum operator+(int n) const;
    CSeqNum operator-(int n) const;

    bool operator==(const CSeqNum&) const = default;
    // Newer and older. No order: it is not transitive.
    bool operator>(CSeqNum other) const { return IsWrapped(other) ? m_value < other.m_value : m_value > other.m_value; }
    bool operator<(CSeqNum other) const { return other > *this; }
    bool operator>=(CSeqNum other) const { return !(*this < other); }
    bool operator<=(CSeqNum other) const { return !(*this > other); }

private:
    uint32_t m_value = INVALID;
};

// What a receiver notes down about one number.
struct CSeqMark
{
    CSeqMark() = default;
    CSeqMark(int32_t value, CSeqNum number) : nValue(value), seq(number) {}

    int32_t nValue = 0;
    int32_t nSecondValue = 0;
    CSeqNum seq;
};

// The first and the last number of each run of consecutive numbers, in turn.
class CSeqRangeList
{
public:
    void Add(CSeqNum number);

    auto Begin() const { return m_ends.begin(); }
    auto End() const { return m_ends.end(); }
    CSeqNum Back() const { return m_ends.back(); }
    size_t Count() const { return m_ends.size(); }

private:
    std::vector<CSeqNum> m_ends;
};

struct CSeqPacket
{
    std::vector<uint8_t> data;
    CSeqNum seq;

    bool IsValid() const { return !data.empty(); }
};

// Packets from the oldest to the newest.
class CSeqPacketQueue
{
public:
    // Takes the packet over when it returns true. Refuses an empty one, and a number that waits already.
    bool Insert(std::unique_ptr<CSeqPacket>&& packet);
    std::unique_ptr<CSeqPacket> PopFront();
    void RemoveUpTo(CSeqNum number);
    void Acknowledge(CSeqNum number);  // the number need not come any more
    void Clear();

    CSeqNum GetFrontSeq() const;
    CSeqNum GetLastSeq() const;       // the newest number that was filed or acknowledged
    void SetLastSeq(CSeqNum number);  // moves forward only
    size_t GetCount() const;

private:
    mutable std::recursive_mutex m_mutex;
    CSeqNum m_last;
    std::list<std::unique_ptr<CSeqPacket>> m_packets;
};

struct CSeqWindowLimits
{
    int nMaxJump = 8191;   // a packet further ahead starts the window anew
    int nMaxWaiting = 30;  // a missing packet is given up when so many later ones wait
};

// Hands out nothing before it knows where to begin: by Accept, by a jump, or when enough packets wait.
class CSeqWindow
{
public:
    void SetLimits(const CSeqWindowLimits& limits) { m_limits = limits; }  // before the window is shared

    bool Insert(std::unique_ptr<CSeqPacket>&& packet);  // as in the queue; also refuses one that comes too late
    std::unique_ptr<CSeqPacket> Pop();                  // the next one in order, or null
    bool Accept(CSeqNum number);  // passes over the expected number, or any when the window is fresh

private:
    std::mutex m_mutex;
    CSeqNum m_expected;
    CSeqWindowLimits m_limits;
    CSeqPacketQueue m_queue;
};

}  // namespace KTTools
