#include "frontend/AccessFunMdl.h"

#include <algorithm>

#include "QXProtocolStack/AccessControlManager.h"
#include "QXProtocolStack/RecordFinder.h"
#include "Utils/Log.h"
#include "frontend/Include/OpenService.h"
#include "frontend/Manager.h"

namespace QX_QORLIX {

// ---- Searches in record sets ----

struct CAccessFunMdl::Search : OpenService
{
    Search(CDevice* device, CReqRecordFinderCreate& create, int waitTime)
        : OpenService(device, "RecordFinder", create, waitTime), recordSetType(create.in.emRecordSetType)
    {
    }
    const int recordSetType;
};

QX_HANDLE CAccessFunMdl::FindRecordSet(CDevice* device, const QX_FindRecordParam* pIn, QX_SizeOnlyRecord* pOut,
                                       int nWaitTime)
{
    if (!IsGiven(pIn) || !IsGiven(pOut))
        return NoHandle(LOG_FAIL(QX_ERROR_PARAMETER, "RecordFinderStartFind param error!"));
    CReqRecordFinderStartFind start;
    if (const int status = CheckOffered(device, start, nWaitTime))
        return NoHandle(LOG_FAIL(status, "RecordFinderStartFind Method support failed!"));
    CopyFindRecordParam(pIn, &start.in);

    CReqRecordFinderCreate create;
    create.in.emRecordSetType = start.in.emRecordSetType;
    const auto search = std::make_shared<Search>(device, create, nWaitTime);
    if (!search->instance)
        return NoHandle(LOG_FAIL(search->instance.Status(), "RecordFinderStartFind Instance failed!"));
    const int status = RunRequest(device, start, nWaitTime, search->instance.Id());
    if (status != QX_OK) return NoHandle(LOG_FAIL(status, "RecordFinderStartFind failed!"));
    return m_searches.Add(search, device->GetGate());
}

int CAccessFunMdl::FindNextRecordSet(QX_HANDLE hFind, const QX_FindNextRecordParam* pIn, QX_FindNextRecordResult* pOut,
                                     int nWaitTime)
{
    if (!IsGiven(pIn) || !IsGiven(pOut)) return QX_ERROR_PARAMETER;
    const auto search = m_searches.Find(hFind);
    const SessionCall device = search ? search->Use() : SessionCall();
    if (!device) return QX_ERROR_HANDLE;
    CReqRecordFinderDoFind request(search->recordSetType);
    if (const int status = CheckOffered(device.Get(), request, nWaitTime)) return status;

    QX_FindNextRecordParam in{sizeof(in)};
    CopyFindNextRecordParam(pIn, &in);
    QX_FindNextRecordResult out{sizeof(out)};
    CopyFindNextRecordResult(pOut, &out);
    // The device continues after what it has sent, even if the caller had no room for it: ask only for what fits.
    const int room = out.pRecords ? std::max(out.nMaxCount, 0) : 0;
    request.in.value = std::min(in.nCount, room);
    const int status = room > 0 ? search->AskForMore(request, nWaitTime) : QX_OK;
    if (status != QX_OK) return status;
    request.GetRecords(&out);
    CopyFindNextRecordResult(&out, pOut);
    return QX_OK;
}

int CAccessFunMdl::QueryRecordSetSize(QX_HANDLE hFind, QX_RecordSetSizeInfo* pOut, int nWaitTime)
{
    if (!IsGiven(pOut)) return QX_ERROR_PARAMETER;
    const auto search = m_searches.Find(hFind);
    const SessionCall device = search ? search->Use() : SessionCall();
    if (!device) return QX_ERROR_HANDLE;
    if (const int status = CheckOffered(device.Get(), CReqRecordFinderStartFind(), nWaitTime)) return status;
    CReqRecordFinderGetQuerySize request;
    const int status = RunRequest(device.Get(), request, nWaitTime, search->instance.Id());
    if (status == QX_OK) CopyRecordSetSizeInfo(&request.out, pOut);
    return status;
}

int CAccessFunMdl::FindCloseRecordSet(QX_HANDLE hFind)
{
    const auto search = m_searches.Take(hFind);
    const SessionCall device = search ? search->Use() : SessionCall();
    if (!device) return QX_ERROR_HANDLE;
    CReqRecordFinderStopFind request;
    if (const int status = CheckOffered(device.Get(), request, 0)) return status;
    return RunRequest(device.Get(), request, 0, search->instance.Id());
}

int CAccessFunMdl::ReleaseDevice(CDevice* device)
{
    m_searches.TakeIf([=](const Search& search) { return search.BelongsTo(device); });
    return m_smartLocks.Release(device);
}

// ---- Cards ----

// The data of a card's fingerprints, which is sent after the request's text. False: it is missing or too long.
static bool AppendFingerprints(const QX_AccessCardInfo& card, std::string& data)
{
    if (!card.bFingerprintEx) return true;
    const auto& prints = card.stuFingerprintEx;
    const int64_t length = int64_t{prints.nLength} * prints.nCount;
    if (length <= 0) return true;
    if (!prints.pFingerprintData || length > INT32_MAX - int64_t(data.size())) return false;
    data.append(reinterpret_cast<const char*>(prints.pFingerprintData), size_t(length));
    return true;
}

int CAccessFunMdl::InsertAccessControlCards(CDevice* device, int nCardNum, const QX_AccessCardInfo* pCards,
                                            int32_t* pRecNos, int nWaitTime)
{
    if (nCardNum > 0 && (!pCards || !pRecNos)) return QX_ERROR_PARAMETER;
    Value params;
    std::string fingerprints;
    const uint32_t step = nCardNum > 0 && pCards->dwSize ? pCards->dwSize : sizeof(*pCards);
    for (int i = 0; i < nCardNum; ++i) {
        QX_AccessCardInfo card{};
        CopyMembers(reinterpret_cast<const char*>(pCards) + size_t(i) * step, step, &card, sizeof(card),
                    LayoutOf<QX_AccessCardInfo>::kValue);
        if (!AppendFingerprints(card, fingerprints)) return QX_ERROR_PARAMETER;
        PackAccessCardInfo(params["record"][i], &card, false);
    }
    params["length"] = unsigned(fingerprints.size());
    JsonReqRes request("AccessCardManager.insertCards");
    request.SetParams(params);
    Stamp(device, request);
    const int status = m_manager->GetDeviceFunMdl()->SendAndWait(device, request, nWaitTime, fingerprints.data(),
                                                                 int(fingerprints.size()));
    if (status != QX_OK) return status;
    const Value& numbers = std::as_const(request.GetResultParams())["recno"];
    for (int i = 0; i < nCardNum; ++i) pRecNos[i] = numbers[i].asInt();
    return QX_OK;
}

int CAccessFunMdl::ClearRepeatEnter(CDevice* device, const char* pszCardNo, int nWaitTime)
{
    if (!pszCardNo) return QX_ERROR_PARAMETER;
    CReqClearRepeatEnter request;
    if (const int status = CheckOffered(device, request, nWaitTime)) return status;
    request.in.value = pszCardNo;
    return RunRequest(device, request, nWaitTime);
}

}  // namespace QX_QORLIX
