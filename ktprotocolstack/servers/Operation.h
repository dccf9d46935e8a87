// A request that is chosen by numbers alone.
#pragma once

#include "ktprotocolstack/servers/OperationRequest.h"

namespace kt::servers {

class COperation
{
public:
    enum Family : uint32_t
    {
        TrafficFlux = 0xc0001,     // its operations: traffic/TrafficFluxStat.h
        VideoDiagnosis = 0xe0001,  // its operations: VideoDiagnosis.h
    };

    uint32_t nFamily = 0;
    uint32_t nOperation = 0;
    RequestInfo stuInfo{};
    RecordPointer record;  // for VideoDiagnosis; TrafficFlux keeps its counts in the request

    // 1: the request took the answer, 0: it did not, -1: there is no such request.
    int Deserialize(const char* text, int length);
    // Writes the operation with the request that read the last answer; null before that. Free it with delete[].
    char* Serialize(int* length);
    CRequest* GetRequest() const { return m_request.get(); }

private:
    void Instruct() const;

    std::unique_ptr<CRequest> m_request;
};

}  // namespace kt::servers
