#include "ktprotocolstack/servers/Operation.h"

#include "ktprotocolstack/servers/VideoDiagnosis.h"
#include "ktprotocolstack/traffic/TrafficFluxStat.h"

namespace kt::servers {
namespace {

template <class R>
std::unique_ptr<IREQ> Make()
{
    return std::make_unique<R>();
}

struct Operation
{
    uint32_t nNumber;
    std::unique_ptr<IREQ> (*make)();
};
constexpr Operation kDiagnosisOperations[] = {
    {0xe0002, &Make<CReqVideoDiagnosis::Attach>},           {0xe0004, &Make<CReqVideoDiagnosis::StartFind>},
    {0xe0006, &Make<CReqVideoDiagnosis::DoFind>},           {0xe0008, &Make<CReqVideoDiagnosis::StopFind>},
    {0xe000a, &Make<CReqVideoDiagnosisManager::StartFind>}, {0xe000c, &Make<CReqVideoDiagnosisManager::DoFind>},
    {0xe000e, &Make<CReqVideoDiagnosisManager::StopFind>},  {0xe0010, &Make<CReqVideoDiagnosisManager::Attach>},
    {0xe0012, &Make<CReqVideoDiagnosis::Detach>},           {0xe0014, &Make<CReqVideoDiagnosisManager::Detach>},
};

}  // namespace

int COperation::Deserialize(const char* text, int length)
{
    if (!text) return -1;
    if (nFamily == TrafficFlux) {
        auto request = std::make_unique<traffic::CReqTrafficFluxStat>();
        request->requestType = nOperation;
        request->SetRequestInfo(stuInfo);
        m_request = std::move(request);
        return m_request->Deserialize(text, length);
    }
    if (nFamily != VideoDiagnosis) return -1;
    for (const Operation& operation : kDiagnosisOperations) {
        if (operation.nNumber != nOperation) continue;
        std::unique_ptr<IREQ> request = operation.make();
        request->SetRequestInfo(stuInfo);
        m_request = std::move(request);
        return m_request->Deserialize(text, length) == 0;
    }
    return -1;
}

char* COperation::Serialize(int* length)
{
    return m_request ? m_request->Serialize(length) : nullptr;
}

}  // namespace kt::servers
