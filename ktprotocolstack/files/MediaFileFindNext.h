// The next pages of a search for event files, gathered as recordings and handed to whoever waits for them.
#pragma once

#include <list>
#include <memory>
#include <mutex>

#include "Utils/Thread.h"
#include "ktprotocolstack/files/EventFiles.h"

namespace kt::files {

struct FindResultOwner;

// What a search has gathered so far, and also what is handed over at its end.
struct MediaFileFindContext
{
    FindResultOwner* pOwner = nullptr;  // null: nothing is handed over
    QX_NetTime stuStartTime{};          // files outside these times are left out; zero: no limit
    QX_NetTime stuEndTime{};
    bool bClip = false;             // those across their ends are cut
    uint64_t nTag1 = 0, nTag2 = 0;  // all six are for the caller's own use, and go with the result
    uint32_t nTag3 = 0, nTag4 = 0, nTag5 = 0;
    uint64_t nTag6 = 0;
    std::list<RecordFileInfoEx> lstEntries;  // of all pages of a finder

    // Only in what is handed over.
    int nError = 0;  // that of PostFindResult, or 1: there was no memory for the entries
    Owned<RecordFileInfoEx> pEntryArray;
    int nEntryCount = 0;
};
using AsyncFindResult = MediaFileFindContext;

struct FindMessage
{
    static constexpr int kFindResult = 5;

    int nType = kFindResult;
    std::unique_ptr<AsyncFindResult> pResult;
};

// Its thread waits for `posted`, once for each message, and takes that from the queue under the lock.
struct FindResultOwner
{
    FindResultOwner() { posted.Create(false, false); }

    std::list<FindMessage> messages;
    std::mutex lock;
    KTTools::COSEvent posted;
};
inline std::list<FindMessage>& GetFindResultQueue(FindResultOwner& owner)
{
    return owner.messages;
}
inline std::mutex& GetFindResultQueueLock(FindResultOwner& owner)
{
    return owner.lock;
}

// Stamped with the finder as its object, it is sent again and again until bDone. Stamped after that, or with another
// finder, it begins the next search.
class CMediaFileFindNext : public IREQ
{
public:
    explicit CMediaFileFindNext(bool many = false);

    void SetRequestInfo(const RequestInfo& info);
    void SetRequestInfo(const RequestInfo* info) { SetRequestInfo(*info); }

    // Some devices answer with the records themselves; nextStart is where the next search goes on. False: no memory.
    bool ParseBinaryRecordFiles(const void* data, int len, QX_NetTime* nextStart);

    // Hands a copy of the entries to the context's owner. False: it has none, or there was no memory for a message.
    static bool PostFindResult(const MediaFileFindContext* context, int error);

    MediaFileFindContext context;
    bool bDone = false;  // there are no more

protected:
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& answer) override;

private:
    void BeginSearch();

    unsigned m_finder = 0;
};

}  // namespace kt::files
