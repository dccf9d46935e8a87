// Searches in a device's log.
#pragma once

#include "api/Qorlix.h"
#include "frontend/FunMdl.h"
#include "frontend/Include/HandleList.h"

namespace QX_QORLIX {

struct LogCapsInfo;

// A search lives in m_searches under the handle from QueryLog, until StopQueryLog or the release
// of its device.
class CQueryLogFunMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;

    QX_HANDLE QueryLog(CDevice* device, const QX_LogQueryCondition* pIn, int nWaitTime);
    // The elements of the caller's array must have their dwSize set beforehand.
    int GetNextLog(QX_HANDLE hQuery, const QX_LogNextParam* pIn, QX_LogNextResult* pOut, int nWaitTime);
    int QueryLogCount(QX_HANDLE hQuery, QX_LogCountInfo* pOut, int nWaitTime);
    int StopQueryLog(QX_HANDLE hQuery);

    int ClearLog(CDevice* device, int nWaitTime);  // for QX_ControlDevice
    int GetLogCaps(CDevice* device, LogCapsInfo* pCaps, int nWaitTime);

    int ReleaseDevice(CDevice* device) override;

private:
    // Defined in the source file, which keeps the service headers out of this one.
    struct Search;

    HandleList<Search> m_searches;
};

}  // namespace QX_QORLIX
