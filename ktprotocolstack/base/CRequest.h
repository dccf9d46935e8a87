// The base of subscriptions that decode notifications for a consumer to take.
#pragma once

#include <list>
#include <mutex>
#include <optional>

#include "Utils/EventRow.h"
#include "ktprotocolstack/base/Request.h"

namespace kt {

namespace smartevents {
struct PictureSource;
}

// One decoded notification. Its record goes with it.
struct ResultItem
{
    uint32_t code = 0;  // the kind of record
    AnyRecord record;
    uint32_t recordSize = 0;
    std::optional<uint32_t> eventId;
    std::optional<uint32_t> ack;
    uint32_t infoListId = 0;                                     // only of positions
    std::shared_ptr<const smartevents::PictureSource> pictures;  // only of events with pictures
};

class CRequest : public IPDU
{
public:
    CRequest() { noMemoryStatus = 0; }  // Deserialize of this family gives 1 for a packet that was read, else 0

    void SetRequestInfo(const RequestInfo& info);
    void SetRequestInfo(const RequestInfo* info) { SetRequestInfo(*info); }
    int GetResultState() override { return notifyFlag; }
    int GetResult() const { return result; }

    // What was decoded since the last call, oldest first; from any thread.
    std::list<ResultItem> TakeResults();

protected:
    void AddResult(ResultItem item);
    void AddResults(std::list<ResultItem> items);  // all of one packet; cannot fail
    // The text for Serialize; `root` holds the parameters.
    char* WriteRequest(Value& root, const char* method, int* outLen, unsigned envelope = 0) const;

    int32_t notifyFlag = -1;  // 0: the last packet was the answer, 1: a notification
    int32_t result = -1;      // that of the answer
    uint32_t session = 0;
    uint32_t object = 0;

private:
    std::mutex m_mutex;
    std::list<ResultItem> m_results;
};

}  // namespace kt
