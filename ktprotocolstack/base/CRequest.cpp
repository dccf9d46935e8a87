#include "ktprotocolstack/base/CRequest.h"

namespace kt {

void CRequest::SetRequestInfo(const RequestInfo& info)
{
    session = info.session;
    object = info.object;
    requestId = info.id;
}

std::list<ResultItem> CRequest::TakeResults()
{
    const std::lock_guard lock(m_mutex);
    return std::exchange(m_results, {});
}

void CRequest::AddResult(ResultItem item)
{
    const std::lock_guard lock(m_mutex);
    m_results.push_back(std::move(item));
}

void CRequest::AddResults(std::list<ResultItem> items)
{
    const std::lock_guard lock(m_mutex);
    m_results.splice(m_results.end(), items);
}

char* CRequest::WriteRequest(Value& root, const char* method, int* outLen, unsigned envelope) const
{
    return NewText(root, method, {session, requestId, object}, envelope, outLen);
}

}  // namespace kt
