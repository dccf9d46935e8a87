// Searches for recorded files and pictures. The device keeps a finder: it is created, searches, sends its files in
// pages and is destroyed. With Ask of demo/catalogue.cpp, which gives 0 when all went well:
//
//     CReqMediaFileFindInstance create;
//     if (Ask(session, create) != 0) return;
//     const RequestInfo finder{0, 0, create.GetObject()};
//
//     CReqEventFileSearch search;
//     search.SetRequestInfo(finder);
//     search.in.nChannel = 2;  // what is searched for
//     search.in.stuStartTime = {2024, 6, 1, 0, 0, 0};
//     search.in.stuEndTime = {2024, 6, 2, 0, 0, 0};
//     if (Ask(session, search) == 0) {
//         CMediaFileFindNext next;  // MediaFileFindNext.h
//         next.SetRequestInfo({0, 0, search.out.nToken ? search.out.nToken : finder.object});
//         while (!next.bDone && Ask(session, next) == 0) {}
//         ... next.context.lstEntries.front().szFilePath  // what was found
//     }
//     CReqMediaFileFindDestroy destroy;
//     destroy.SetRequestInfo(finder);
//     Ask(session, destroy);
//
// Each search takes a new `next`, since devices reuse the numbers of their finders.
// Some devices send the first files at once, in search.out. The conditions and results of other kinds of search are in
// EventFiles.h, FaceFiles.h, TrafficFiles.h and SceneFiles.h; give the answers to `next` to their Deserialize. Nothing
// of the page before stays in their `out`.
#pragma once

#include <memory>
#include <utility>

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/files/RecordFileInfo.h"

namespace kt::files {

// ---- the finder ----

class CReqMediaFileFindInstance : public Instance<"mediaFileFind.factory.create">
{
public:
    bool bAssistDevice = false;  // searches the assisting device

protected:
    bool PackParams(Value& root) override;
};
using CReqMediaFileFindDestroy = Request<"mediaFileFind.destroy">;
using CReqGetTotalFileCount = Request<"mediaFileFind.getCount", None, Member<"count", int32_t>>;

struct QueryResultOptionsParam
{
    uint32_t dwSize = sizeof(QueryResultOptionsParam);
    int32_t nOffset;  // of the file with which the next page starts
};
void Fields(Io& io, QueryResultOptionsParam& param);
void CopyQueryResultOptionsParam(const QueryResultOptionsParam* from, QueryResultOptionsParam* to);
using CReqSetFindingJumpOption =
    Request<"mediaFileFind.setQueryResultOptions", QueryResultOptionsParam, None, Answer::Result>;

// ---- searches ----

// How a kind of search reads its pages. Without an option it takes as many files as were both found and listed.
enum FindOption : unsigned
{
    // A record for each file of the page. An answer without files must say yes, and "found" 0 ends the search.
    AllInfos = 1,
    CountsAsTold = 2,   // the same, but nInfoCount is at most the "found" of the device
    OnlyCars = 4,       // none unless all that were found are listed, and the first has a car
    EveryInfo = 8,      // all that are listed; "found" is not looked at
    NoneIsLogged = 16,  // a list without files; for marked pictures
    ResultInside = 32,  // without files, "result" is read from "params"
    NullIsEmpty = 64,   // a file that is null has a record, with dwSize 0
    ShortAnswer = ResultInside | NullIsEmpty,
};

struct FindPage
{
    uint32_t nToken;   // of a finder that sends its files later; only with AllInfos and OnlyCars
    uint32_t nResult;  // without files: whether it searches; with AllInfos and OnlyCars else their number
    uint32_t nFound;   // as the device says; only with AllInfos, and not with CountsAsTold
    BOOL bFindEnd;     // there are no more files; only with AllInfos
    int32_t nInfoCount;
    size_t nInfosSize;  // bytes
};

// The steps that all kinds share.
bool HasFindList(const Value& answer, unsigned options);
int64_t BeginFindPage(const Value& answer, unsigned options, FindPage& page);  // files to read, or -1 for a bad answer
void EndFindPage(unsigned options, size_t kept, size_t recordSize, FindPage& page);

template <class File>
struct MediaFindResult : FindPage
{
    Owned<File> pInfos;
};
template <class File>
void Fields(Io& io, MediaFindResult<File>& result)
{
    io("found", result.nInfoCount);
    io("infos", OwnedList<File>{result.nInfoCount, result.pInfos, uint32_t(result.nInfoCount)});
}

// Recordings may be cut to the time that was asked for.
struct FindClip
{
    bool bClip;
    QX_NetTime stuStart;
    QX_NetTime stuEnd;  // zero: times stay as they are, and only the lengths are those that the device has cut
};

// False: a bad answer. `out` then has no files, nor when memory ends.
template <class File>
bool ReadFindPage(const Value& answer, unsigned options, const FindClip& clip, MediaFindResult<File>& out)
{
    out = {};
    MediaFindResult<File> page{};
    const int64_t count = BeginFindPage(answer, options, page);
    if (count < 0) return false;
    page.pInfos.Make(size_t(count));
    size_t kept = 0;
    for (uint32_t i = 0; i < count; ++i) {
        const Value& info = answer["params"]["infos"][i];
        File& file = page.pInfos[kept++];
        if (options & NullIsEmpty && info.isNull()) {
            if constexpr (requires { file.dwSize; }) file.dwSize = 0;
            continue;
        }
        Read(info, file);
        if constexpr (requires { ClipFile(clip, info, file); }) {
            if (!clip.bClip || ClipFile(clip, info, file)) continue;
            std::destroy_at(&file);
            std::construct_at(&file);
            --kept;
        }
    }
    if (count > 0) EndFindPage(options, kept, sizeof(File), page);
    out = std::move(page);
    return true;
}

template <class Condition>
struct FindParam : Condition
{
};
template <class Condition>
bool Fields(Io& io, FindParam<Condition>& param)
{
    return io.Accepts("condition", static_cast<Condition&>(param));
}

template <uint32_t kind, class Condition, class File, unsigned options = 0>
class CReqSearch : public Request<"mediaFileFind.findFile", FindParam<Condition>, MediaFindResult<File>>
{
public:
    CReqSearch() { this->requestType = kind; }
    int GetResultState() override { return m_findState; }

    FindClip clip{};  // only for event files and for faces with bodies

protected:
    bool ParseResult(const Value& answer) override
    {
        m_findState = HasFindList(answer, options);
        return ReadFindPage(answer, options, clip, this->out);
    }

private:
    int32_t m_findState = -1;  // 0: the last answer had no list, 1: it had one
};

}  // namespace kt::files
