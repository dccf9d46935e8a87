/*
 * Runs searches in a device's log and hands them out as handles. QueryLog opens the device's log
 * service, starts a search there and keeps the token from the reply; the later calls find the
 * search by its handle and send that token back. Stopping a search or releasing its device takes
 * it off the list, after which the handle finds nothing. Clearing the log and reading its
 * capabilities need no search and go through AskLog.
 */
#include "frontend/QueryLogFunMdl.h"

#include <cstring>

#include "QXProtocolStack/Log.h"
#include "Utils/ParamConvert.h"
#include "frontend/Include/OpenService.h"

namespace QX_QORLIX {

struct CQueryLogFunMdl::Search : OpenService
{
    using OpenService::OpenService;
    // Names the search to the device in the requests that follow the start.
    uint32_t token = 0;
};

QX_HANDLE CQueryLogFunMdl::QueryLog(CDevice* device, const QX_LogQueryCondition* pIn, int nWaitTime)
{
    if (!IsGiven(pIn)) return NoHandle(QX_ERROR_PARAMETER);
    const auto search = std::make_shared<Search>(device, "log", nWaitTime);
    if (!search->instance) return NoHandle(search->instance.Status());
    CReqQueryLogStart request;
    CopyLogQueryCondition(pIn, &request.in);
    const int status = RunRequest(device, request, nWaitTime, search->instance.Id());
    if (status != QX_OK) return NoHandle(status);
    // Set before the search is listed, so that whoever finds it by handle also finds its token.
    search->token = request.out.value;
    return m_searches.Add(search, device->GetGate());
}

// Whether all the elements that may be filled have a size. The first one's is the distance between them.
static bool HaveSizes(const QX_LogItemInfo* items, int count)
{
    // The size must at least cover its own field. The signed comparison also refuses sizes above
    // 0x7FFFFFFF.
    if (!items || int32_t(items->dwSize) < int32_t(sizeof(items->dwSize))) return false;
    const size_t step = items->dwSize;
    for (int i = 0; i < count; ++i) {
        int32_t size;
        // With a first size of 100 and a count of 3, sizes are read at 0, 100 and 200. The step
        // comes from the caller and may leave later elements unaligned, hence memcpy.
        std::memcpy(&size, reinterpret_cast<const char*>(items) + i * step, sizeof(size));
        if (size <= 0) return false;
    }
    return true;
}

int CQueryLogFunMdl::GetNextLog(QX_HANDLE hQuery, const QX_LogNextParam* pIn, QX_LogNextResult* pOut, int nWaitTime)
{
    if (!IsGiven(pIn) || !IsGiven(pOut)) return QX_ERROR_PARAMETER;
    QX_LogNextParam in{sizeof(in)};
    CopyFields(pIn, &in, &QX_LogNextParam::nItemNum);
    QX_LogNextResult out{sizeof(out)};
    CopyFields(pOut, &out, &QX_LogNextResult::nMaxNum, &QX_LogNextResult::pItems);
    // Asking for 20 items with room for 10 fails here, before anything is sent. Only the elements
    // that may be filled need a size.
    if (in.nItemNum <= 0 || in.nItemNum > out.nMaxNum || !HaveSizes(out.pItems, in.nItemNum)) return QX_ERROR_PARAMETER;

    const auto search = m_searches.Find(hQuery);
    // An unknown handle gives an empty SessionCall, so the one test below covers both a missing
    // search and a session that cannot be used.
    const SessionCall device = search ? search->Use() : SessionCall();
    if (!device) return QX_ERROR_HANDLE;
    CReqQueryLog request;
    request.in = {search->token, in.nItemNum};
    const int status = search->AskForMore(request, nWaitTime);
    if (status != QX_OK) return status;
    out.nReturnedNum = CopyToArray(request.out.items, out.pItems, in.nItemNum, CopyLogItemInfo);
    // The items went straight into the caller's array, so only their number is left to hand back.
    CopyFields(&out, pOut, &QX_LogNextResult::nReturnedNum);
    return QX_OK;
}

int CQueryLogFunMdl::QueryLogCount(QX_HANDLE hQuery, QX_LogCountInfo* pOut, int nWaitTime)
{
    if (!IsGiven(pOut)) return QX_ERROR_PARAMETER;
    const auto search = m_searches.Find(hQuery);
    const SessionCall device = search ? search->Use() : SessionCall();
    if (!device) return QX_ERROR_HANDLE;
    CReqLogGetCount request;
    request.in.value = search->token;
    const int status = RunRequest(device.Get(), request, nWaitTime, search->instance.Id());
    if (status == QX_OK) CopyLogCountInfo(&request.out, pOut);
    return status;
}

int CQueryLogFunMdl::StopQueryLog(QX_HANDLE hQuery)
{
    // Taken, not just found: of two threads that stop the same search only one gets it, and the
    // handle is gone whatever the device answers.
    const auto search = m_searches.Take(hQuery);
    const SessionCall device = search ? search->Use() : SessionCall();
    if (!device) return QX_ERROR_HANDLE;
    CReqQueryLogStop request;
    request.in.value = search->token;
    return RunRequest(device.Get(), request, 0, search->instance.Id());
}

int CQueryLogFunMdl::ReleaseDevice(CDevice* device)
{
    // This only drops the entries of the device; no stop request is made here.
    m_searches.TakeIf([=](const Search& search) { return search.BelongsTo(device); });
    return QX_OK;
}

static int AskLog(CDevice* device, IPDU& request, int waitTime)
{
    // Checked first, so that the log instance is not requested for something the device does not
    // offer.
    if (const int status = CheckOffered(device, request, waitTime)) return status;
    const RemoteInstance log(device, "log", waitTime);
    return log ? RunRequest(device, request, waitTime, log.Id()) : log.Status();
}

int CQueryLogFunMdl::ClearLog(CDevice* device, int nWaitTime)
{
    CReqLogClear request;
    return AskLog(device, request, nWaitTime);
}

int CQueryLogFunMdl::GetLogCaps(CDevice* device, LogCapsInfo* pCaps, int nWaitTime)
{
    if (!IsGiven(pCaps)) return QX_ERROR_PARAMETER;
    CReqLogCap request;
    const int status = AskLog(device, request, nWaitTime);
    if (status == QX_OK) CopyLogCapsInfo(&request.out, pCaps);
    return status;
}

}  // namespace QX_QORLIX
