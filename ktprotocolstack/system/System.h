// What a device offers: its services, their methods and the targets that it accepts. And requests that carry others:
// several at once, or one for the device behind a channel.
#pragma once

#include <optional>
#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct ServiceNames
{
    std::vector<std::string> names;
};
void Fields(Io& io, ServiceNames& list);

struct TargetNames
{
    std::vector<std::string> names;
};
bool Fields(Io& io, TargetNames& list);

using CReqSystemListService = Request<"system.listService", None, ServiceNames, Answer::Result>;
using CReqSystemSupportTargetListMethod = Request<"system.supportTarget", None, TargetNames, Answer::Result, ClearsOut>;

using MethodNames = Member<"method", std::vector<std::string>>;
class CReqSystemListMethod : public RecordRequest
{
public:
    explicit CReqSystemListMethod(const char* method = "system.listMethod")
        : RecordRequest(method, kRecordKind<None>, kRecordKind<MethodNames>, Answer::Result, ClearsOut)
    {
    }

    MethodNames& out = m_outRecord.As<MethodNames>();
};

// The batch goes to an instance, or without one to the device that a text or a channel names.
class CReqMulticall : public IREQ
{
public:
    CReqMulticall() : IREQ("system.multicall") {}

    using IREQ::SetRequestInfo;
    void SetRequestInfo(const RequestInfo& info, uint32_t channel, const char* compositeID);
    bool AddRequest(IREQ* request);  // must outlive the exchange
    // What each request made of its answer, in the order in which they were added.
    const std::vector<int>& GetResults() const { return m_results; }

protected:
    int OnPacket(const char* buf, int len) override;
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& answer) override;

private:
    std::vector<IREQ*> m_requests;
    std::vector<size_t> m_sent;  // their places
    std::vector<int> m_results;
    std::optional<uint32_t> m_channel;
    std::string m_compositeID;
};

struct CascadeCallTarget
{
    uint32_t dwSize = sizeof(CascadeCallTarget);
    int32_t nType;  // -1: none
    uint32_t nChannel;
};

// Carries the text of a request; `inner` reads the answer of the other device.
class CJsonParamsCascadeCallReq : public IREQ
{
public:
    CJsonParamsCascadeCallReq() : IREQ("system.cascadeCall") {}

    using IREQ::SetRequestInfo;
    void SetRequestInfo(const RequestInfo& info, IREQ* inner, const char* content, const CascadeCallTarget* target);

protected:
    int OnPacket(const char* buf, int len) override;
    bool PackParams(Value& root) override;

private:
    IREQ* m_inner = nullptr;
    const char* m_content = nullptr;
    const CascadeCallTarget* m_target = nullptr;
};

}  // namespace kt::system
