// Searches for recorded files and pictures. The device keeps a finder: it is created, searches, tells its files in
// pages and is destroyed.
//
//     CReqSmokeFireFileSearch search;
//     search.in.nChannel = 2;            // what is searched for
//     ... search.out.pInfos[0].szRule    // what was found
//
// What the kinds of search look for, and what they tell of each file, is in EventFiles.h, FaceFiles.h, TrafficFiles.h
// and SceneFiles.h.
#pragma once

#include <memory>
#include <new>
#include <utility>
#include <vector>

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
using CReqSetFindingJumpOption =
    Request<"mediaFileFind.setQueryResultOptions", QueryResultOptionsParam, None, Answer::Result>;

// ---- searches ----

enum FindOption : unsigned
{
    AllInfos = 1,         // a record for each file of the page, whatever the device says it found
    NoneIsError = 2,      // an answer without files is a bad one
    ResultInside = 4,     // "result" counts within "params" when there are no files
    FoundIsOptional = 8,  // a page that does not say how many it found has those that it lists
};

struct FindPage
{
    uint32_t nToken;  // of a finder that tells its files later
    BOOL bResult;     // without files: whether it searches
    uint32_t nFound;
    BOOL bFindEnd;  // there are no more files
    int32_t nInfoCount;
};

// How many files of the answer to read. False: it is a bad one, or asks for more memory than it may.
bool ReadFindPage(const Value& answer, unsigned options, size_t recordSize, FindPage& page);

template <class File>
struct MediaFindResult : FindPage
{
    Owned<File> pInfos;
};
template <class File>
void Fields(Io& io, MediaFindResult<File>& result)
{
    io("found", result.nFound);
    io("infos", OwnedList<File>{result.nInfoCount, result.pInfos, uint32_t(result.nInfoCount)});
}

// Recordings may be cut to the time that was asked for.
struct FindClip
{
    bool bClip;
    QX_NetTime stuStart;
    QX_NetTime stuEnd;
};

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
    int GetResultState() override { return nFindState; }

    FindClip clip{};  // only for event files and for faces with bodies

protected:
    bool ParseResult(const Value& answer) override
    {
        auto& out = this->out;
        const Value& infos = answer["params"]["infos"];
        out = {};
        nFindState = !infos.isNull() || !answer["params"]["found"].isNull();
        if (!ReadFindPage(answer, options, sizeof(File), out)) return false;
        const int32_t count = std::exchange(out.nInfoCount, 0);
        if (count != 0 && !out.pInfos.Make(size_t(count))) return false;
        for (int32_t i = 0; i < count; ++i) {
            File& file = out.pInfos[size_t(out.nInfoCount)];
            Read(infos[i], file);
            if constexpr (requires { ClipFile(clip, infos[i], file); }) {
                if (clip.bClip && !ClipFile(clip, infos[i], file)) {
                    std::destroy_at(&file);
                    new (&file) File();
                    continue;
                }
            }
            ++out.nInfoCount;
        }
        if (out.nInfoCount == 0 && nFindState == 1) out.bFindEnd = 1;
        return true;
    }

private:
    int32_t nFindState = -1;  // 0: the last answer had no files, 1: it had some
};

}  // namespace kt::files
