#include "ktprotocolstack/files/MediaFileFindNext.h"

#include <algorithm>
#include <cstring>

#include "Utils/Log.h"
#include "Utils/Time.h"

namespace kt::files {

namespace {

constexpr int kPageSize = 32, kBinaryPageSize = 16;

QX_NetTime EndOf(const MediaFileFindContext& context)
{
    return context.stuEndTime == QX_NetTime{} ? QX_NetTime{9999, 12, 31, 23, 59, 59} : context.stuEndTime;
}

// False: it lies outside the time that was asked for, or has no valid time.
bool TakeBinaryFile(const char* bytes, const MediaFileFindContext& context, RecordFileInfoEx& file)
{
    RecordFileInfo& info = file.stuInfo;
    std::memcpy(&info, bytes, sizeof info);
    info.szFileName[sizeof info.szFileName - 1] = 0;
    std::memcpy(file.szFilePath, info.szFileName, sizeof info.szFileName);
    const QX_NetTime &start = info.startTime, &end = info.endTime;
    if (start > EndOf(context) || end < context.stuStartTime) return false;
    if (start > end) {
        return LOG_FAIL(false, "Record file start time(%d-%d-%d %d:%d:%d) is less than end time(%d-%d-%d %d:%d:%d)",
                        int(start.nYear), int(start.nMonth), int(start.nDay), int(start.nHour), int(start.nMinute),
                        int(start.nSecond), int(end.nYear), int(end.nMonth), int(end.nDay), int(end.nHour),
                        int(end.nMinute), int(end.nSecond));
    }
    const uint8_t type = info.nRecordFileType;  // the way back of GetRecordFileType
    file.nEventCodes[0] = type == 1 ? 285 : type == 2 ? 284 : type == 19 ? 371 : 338;
    file.nEventNum = 1;
    return true;
}

}  // namespace

CMediaFileFindNext::CMediaFileFindNext(bool many)
    : IREQ(many ? "mediaFileFind.findNextFiles" : "mediaFileFind.findNextFile", ObjectAlways)
{
}

void CMediaFileFindNext::SetRequestInfo(const RequestInfo& info)
{
    IREQ::SetRequestInfo(info);
    if (bDone || m_finder != GetObject()) BeginSearch();
}

void CMediaFileFindNext::BeginSearch()
{
    m_finder = GetObject();
    context.lstEntries.clear();
    bDone = false;
}

bool CMediaFileFindNext::PackParams(Value& root)
{
    if (m_finder != GetObject()) BeginSearch();  // it was stamped as an IREQ
    Value& params = root["params"];
    params["this"] = params["object"] = GetObject();
    params["count"] = kPageSize;
    return true;
}

bool CMediaFileFindNext::ParseResult(const Value& answer)
{
    MediaFindResult<MediaFileInfo> page{};
    // The times are cut below, so that a page of which nothing is left does not end the search.
    if (!ReadFindPage(answer, AllInfos, FindClip{context.bClip, {}, {}}, page)) return false;
    std::list<RecordFileInfoEx> entries;
    Allowance::Draw(size_t(page.nInfoCount), sizeof(RecordFileInfoEx));
    for (int i = 0; i < page.nInfoCount; ++i) {
        if (!FillRecordFileInfo(page.pInfos[size_t(i)], entries.emplace_back(), context.stuStartTime, EndOf(context),
                                context.bClip, NET_RECORD_TYPE_ALL))
            entries.pop_back();
    }
    context.lstEntries.splice(context.lstEntries.end(), entries);
    bDone = page.nInfoCount == 0;
    return true;
}

bool CMediaFileFindNext::ParseBinaryRecordFiles(const void* data, int len, QX_NetTime* nextStart)
{
    const int count = data ? std::clamp(len / int(sizeof(RecordFileInfo)), 0, kBinaryPageSize) : 0;
    std::list<RecordFileInfoEx> entries;
    const bool sufficed = WithinAllowance([&] {
        for (int i = 0; i < count; ++i) {
            const char* const bytes = static_cast<const char*>(data) + size_t(i) * sizeof(RecordFileInfo);
            if (!TakeBinaryFile(bytes, context, entries.emplace_back())) entries.pop_back();
        }
    });
    if (!sufficed) return false;
    if (nextStart && !entries.empty()) *nextStart = AddSecondsToNetTime(entries.back().stuInfo.endTime, 1);
    context.lstEntries.splice(context.lstEntries.end(), entries);
    bDone = count < kBinaryPageSize;
    return true;
}

bool CMediaFileFindNext::PostFindResult(const MediaFileFindContext* context, int error)
{
    std::list<FindMessage> message;  // made here, so that nothing can fail under the lock
    if (!context || !context->pOwner ||
        !WithinAllowance([&] { message.emplace_back().pResult = std::make_unique<AsyncFindResult>(); }))
        return false;
    using T = MediaFileFindContext;
    AsyncFindResult& result = *message.back().pResult;
    CopyMembers(context, &result, &T::nTag1, &T::nTag2, &T::nTag3, &T::nTag4, &T::nTag5, &T::nTag6);
    const bool sufficed = WithinAllowance([&] {
        const std::list<RecordFileInfoEx>& entries = context->lstEntries;
        std::copy(entries.begin(), entries.end(), result.pEntryArray.Make(entries.size()));
        result.nEntryCount = int(entries.size());
    });
    result.nError = sufficed ? error : 1;

    FindResultOwner& owner = *context->pOwner;
    {
        const std::lock_guard locked(GetFindResultQueueLock(owner));
        std::list<FindMessage>& queue = GetFindResultQueue(owner);
        queue.splice(queue.end(), message);
    }
    owner.posted.Signal();
    return true;
}

}  // namespace kt::files
