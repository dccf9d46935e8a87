/*
 * Copies size-prefixed records between two sides that may know different versions of them. One
 * path follows a RecordLayout: CopyRecord and ConvertRecord work out how far both records reach,
 * and CopyMembers goes through the members, calling itself for nested ones. The other,
 * CopyFieldList, copies just the fields that a caller names. Two further functions check a
 * caller's array of records before it is used.
 */
#include "Utils/ParamConvert.h"

#include <algorithm>
#include <cstring>
#include <span>

#include "Utils/Log.h"
#include "Utils/Record.h"
#include "api/QorlixErrors.h"

namespace Qorlix::Utils {
namespace {

constexpr uint32_t kSizeField = sizeof(uint32_t);

uint32_t SizeOf(const void* record)
{
    // memcpy, because a caller's record need not be aligned.
    uint32_t size;
    memcpy(&size, record, kSizeField);
    return size;
}

// The record's size as far as the library knows it; dwSize 0: all of it.
uint32_t Reach(const void* record, uint32_t fullSize)
{
    // With a fullSize of 40, a size of 24 gives 24, while 100 and 0 both give 40.
    const uint32_t size = SizeOf(record);
    return size ? std::min(size, fullSize) : fullSize;
}

// The rooms are what is left of the outer records, so a nested dwSize that claims more cannot lead
// beyond them.
void CopyInnerRecord(const char* from, uint32_t fromRoom, char* to, uint32_t toRoom, const RecordLayout& layout)
{
    if (std::min(fromRoom, toRoom) < kSizeField) return;
    const uint32_t fromSize = std::min(Reach(from, layout.size), fromRoom);
    const uint32_t toSize = std::min(Reach(to, layout.size), toRoom);
    // Done after toSize was worked out, because there the 0 still has to mean a complete record.
    if (SizeOf(to) == 0) memcpy(to, from, kSizeField);
    CopyMembers(from, fromSize, to, toSize, layout);
}

// Whether the record reaches the end of what its own nested record holds.
bool Covers(uint32_t recordSize, const char* nested, uint64_t offset, uint32_t fullSize)
{
    // Checked before the nested size is read, which might otherwise lie beyond the record. The
    // 64-bit offset keeps the sums from wrapping.
    if (recordSize < offset + kSizeField) return false;
    const uint32_t size = SizeOf(nested);
    return size <= INT32_MAX && recordSize >= offset + (size ? size : fullSize);
}

// The distance between a record's entries; 0 when it does not hold them all.
uint32_t EntrySize(const void* record, const CopiedField& field)
{
    const uint64_t end = SizeOf(record), count = field.size / field.piece;
    if (end < uint64_t{field.offset} + kSizeField) return 0;
    const uint32_t size = SizeOf(static_cast<const char*>(record) + field.offset);
    // With offset 8, four entries and a first size of 20, the record must have at least 88 bytes.
    return size >= kSizeField && end >= field.offset + count * size ? size : 0;
}

void CopyEntries(const void* from, void* to, const CopiedField& field)
{
    const uint32_t fromSize = EntrySize(from, field), toSize = EntrySize(to, field);
    if (!fromSize || !toSize) return;
    const char* source = static_cast<const char*>(from) + field.offset;
    char* target = static_cast<char*>(to) + field.offset;
    // Each side advances by its own entry size, so entries of different versions still line up.
    for (uint32_t left = field.size / field.piece; left; --left, source += fromSize, target += toSize) {
        field.call(field.copy, source, target);
    }
}

void CopyField(const void* from, void* to, const CopiedField& field)
{
    const uint32_t fromSize = SizeOf(from), toSize = SizeOf(to);
    const char* source = static_cast<const char*>(from) + field.offset;
    char* target = static_cast<char*>(to) + field.offset;
    if (field.entries) {
        CopyEntries(from, to, field);
    } else if (field.call) {
        for (uint32_t at = 0; at < field.size; at += field.piece) {
            const uint64_t offset = uint64_t{field.offset} + at;
            // Later elements lie further back, so the first one that does not fit ends the copy.
            if (!Covers(fromSize, source + at, offset, field.piece)) break;
            if (!Covers(toSize, target + at, offset, field.piece)) break;
            field.call(field.copy, source + at, target + at);
        }
    } else if (std::min(fromSize, toSize) >= uint64_t{field.offset} + field.size) {
        // A member that owns memory needs its own assignment; copying the bytes would leave two
        // owners.
        if (field.assign) return field.assign(source, target);
        memcpy(target, source, field.size);
        // For char[3][32] the piece is 32, and bytes 31, 63 and 95 become 0. Plain data has piece
        // 0 and skips the loop.
        for (uint32_t end = field.piece; end && end <= field.size; end += field.piece) target[end - 1] = 0;
    }
}

}  // namespace

void CopyMembers(const void* from, uint32_t fromSize, void* to, uint32_t toSize, const RecordLayout& layout)
{
    const uint32_t both = std::min(fromSize, toSize);
    // In a versioned layout this skips dwSize, so the target keeps its own.
    for (const MemberPlace& member : std::span(layout.members, layout.count).subspan(layout.versioned)) {
        // Relies on the layout listing its members by rising offset.
        if (member.offset >= both) return;
        const uint32_t room = std::min(both - member.offset, member.size);
        const char* const source = static_cast<const char*>(from) + member.offset;
        char* const target = static_cast<char*>(to) + member.offset;
        if (member.inner && member.inner->versioned) {
            for (uint32_t at = 0; at < room; at += member.piece) {
                const uint32_t begin = member.offset + at;
                CopyInnerRecord(source + at, fromSize - begin, target + at, toSize - begin, *member.inner);
            }
            continue;
        }
        if (member.assign) {
            // All or nothing: part of an owning object cannot be assigned.
            if (room == member.size) member.assign(source, target);
            continue;
        }
        const bool plain = !member.inner || member.inner->plain;
        // An int[5] of which both sides hold 10 bytes gives 8, so two elements are copied.
        const uint32_t whole = room / member.piece * member.piece;
        if (plain) memcpy(target, source, whole);
        for (uint32_t at = 0; !plain && at < whole; at += member.piece)
            CopyMembers(source + at, member.piece, target + at, member.piece, *member.inner);
        // The nested record that the size cuts in two still gets those of its members that fit.
        if (member.inner) CopyMembers(source + whole, room - whole, target + whole, room - whole, *member.inner);
    }
}

void CopyRecord(const void* from, void* to, const RecordLayout& layout)
{
    CopyMembers(from, Reach(from, layout.size), to, Reach(to, layout.size), layout);
}

bool ConvertRecord(const void* from, void* to, const RecordLayout& layout)
{
    // Unlike CopyRecord, this refuses a dwSize of 0 in the outer records.
    if (!from || !to || SizeOf(from) < kSizeField || SizeOf(to) < kSizeField) {
        LOG_ERROR("_ParamConvert: invalid dwSize");
        return false;
    }
    CopyRecord(from, to, layout);
    return true;
}

int GetStructCount(const void* pStructBuff, uint32_t size)
{
    if (size < kSizeField) return LOG_FAIL(QX_ERROR_PARAMETER, "input buffer size is less than sizeof(DWORD)");
    const uint32_t structSize = SizeOf(pStructBuff);
    if (structSize == 0) return LOG_FAIL(QX_ERROR_RECORD_SIZE, "structSize less than zero");
    // 100 bytes with records of 40 give 2; the remainder is ignored. A record larger than the
    // buffer gives 0 and is refused below.
    const int nCnt = static_cast<int>(size / structSize);
    if (nCnt <= 0) return LOG_FAIL(QX_ERROR_PARAMETER, "nCnt is less or equal to Zero");
    return nCnt;
}

bool CheckStructArray(const void* pStructBuff, int nCnt)
{
    if (!pStructBuff || nCnt <= 0) {
        return LOG_FAIL(false, "nCnt is less or equal to Zero or pStructBuff is NULL");
    }
    // The first record sets the distance for the whole array. The buffer's length is not known
    // here, so the caller must be sure that it holds nCnt records.
    const uint32_t size = SizeOf(pStructBuff);
    const char* record = static_cast<const char*>(pStructBuff);
    for (int i = 0; i < nCnt; ++i, record += size) {
        // Records shorter than their size field would overlap, and the last one's would end beyond the buffer.
        if (size < kSizeField || size > INT32_MAX || SizeOf(record) != size) {
            return LOG_FAIL(false, "input struct size is less or equal to zero or not same to before in index %d", i);
        }
    }
    return true;
}

bool CopyFieldList(const void* from, void* to, const CopiedField* fields, size_t count)
{
    // Sizes above INT32_MAX turn negative here and are refused like 0.
    if (!from || !to || int32_t(SizeOf(from)) <= 0 || int32_t(SizeOf(to)) <= 0) return false;
    return WithinAllowance([&] {
        for (const CopiedField& field : std::span(fields, count)) CopyField(from, to, field);
    });
}

}  // namespace Qorlix::Utils
