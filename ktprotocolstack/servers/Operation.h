// A request that is chosen by numbers alone.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::servers {

class COperation
{
public:
    enum Family : uint32_t
    {
        TrafficFlux = 0xc0001,     // with that of traffic/TrafficFluxStat.h
        VideoDiagnosis = 0xe0001,  // with the requests of ReqVideoDiagnosis.h
    };

    uint32_t nFamily = 0;
    uint32_t nOperation = 0;
    RequestInfo stuInfo{};

    // 1: the request took the answer, 0: it did not, -1: there is no such request.
    int Deserialize(const char* text, int length);
    char* Serialize(int* length);  // null before an answer was read; freed with delete[]
    IPDU* GetRequest() const { return m_request.get(); }

private:
    std::unique_ptr<IPDU> m_request;
};

}  // namespace kt::servers
