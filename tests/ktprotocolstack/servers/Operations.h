// One exchange of a request that serves several methods.
#pragma once

#include "ktprotocolstack/servers/OperationRequest.h"
#include "tests/ktprotocolstack/Requests.h"

template <class T>
Qorlix::Json::Value SentFor(kt::servers::COperationRequest& request, uint32_t operation, T& record)
{
    request.requestType = operation;
    request.record = &record;
    const std::string text = TextOf(request);
    request.record = nullptr;
    return text.empty() ? Qorlix::Json::Value() : Parse(text);
}

// The record is filled from the parameters, which must be sent again just so.
template <class T>
void ExpectSends(kt::servers::COperationRequest& request, uint32_t operation, const std::string& method,
                 const char* params, T record = {})
{
    if constexpr (requires(Qorlix::Json::Io& io) { Fields(io, record); }) Qorlix::Json::Read(Parse(params), record);
    const Qorlix::Json::Value sent = SentFor(request, operation, record);
    EXPECT_EQ(sent["method"].asString(), method);
    EXPECT_EQ(sent["params"].toCompactString(), Parse(params).toCompactString()) << method;
}

template <class T>
int Answered(kt::servers::COperationRequest& request, uint32_t operation, T& record, const std::string& params,
             const std::string& result = "true")
{
    request.requestType = operation;
    request.record = &record;
    const int status = Receive(request, R"({"result":)" + result + R"(,"params":)" + params + "}");
    request.record = nullptr;
    return status;
}
