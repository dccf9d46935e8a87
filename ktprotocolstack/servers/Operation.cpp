#include "ktprotocolstack/servers/Operation.h"

#include <new>

#include "Utils/Log.h"
#include "ktprotocolstack/servers/VideoDiagnosis.h"
#include "ktprotocolstack/traffic/TrafficFluxStat.h"

namespace kt::servers {
void COperation::Instruct() const
{
    m_request->requestType = nOperation;
    m_request->SetRequestInfo(stuInfo);
    if (auto* const request = dynamic_cast<COperationRequest*>(m_request.get())) request->record = record;
}

int COperation::Deserialize(const char* text, int length)
{
    if (!text) return -1;
    if (nFamily == TrafficFlux)
        m_request.reset(new (std::nothrow) traffic::CReqTrafficFluxStat);
    else if (nFamily == VideoDiagnosis)
        m_request.reset(new (std::nothrow) CReqVideoDiagnosis);
    else
        return -1;
    if (!m_request) return LOG_FAIL(-1, "Deserialize new F failure!");
    Instruct();
    return m_request->Deserialize(text, length);
}

char* COperation::Serialize(int* length)
{
    if (!m_request) return nullptr;
    Instruct();
    return m_request->Serialize(length);
}

}  // namespace kt::servers
