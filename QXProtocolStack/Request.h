// The requests behind the exported functions. Most are one line:
//   using CReqLogClear = Request<"log.clear">;
//   using CReqNetAppInstance = Instance<"netApp.factory.instance">;
//   using CReqAlarmGetInSlots = Request<"alarm.getInSlots", None, Member<"inputs", int32_t>>;  // out.value
// `in` travels as "params", `out` is read from the answer's "params", each through its field list. A class that
// does something of its own derives from Request and overrides PackParams or ParseResult.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "Json/Fields.h"
#include "Json/Value.h"
#include "Utils/HeldRecord.h"
#include "Utils/Literal.h"
#include "Utils/Member.h"
#include "Utils/RequestInfo.h"
#include "api/QorlixErrors.h"

namespace QX_QORLIX {

using namespace Qorlix::Json;
using namespace Qorlix::Utils;

class IPDU
{
public:
    explicit IPDU(const char* method);
    virtual ~IPDU() = default;
    IPDU(const IPDU&) = delete;
    IPDU& operator=(const IPDU&) = delete;

    void SetRequestInfo(const RequestInfo* info) { m_info = *info; }
    void SetMethod(const char* method) { m_method = method ? method : ""; }
    const char* GetMethod() const { return m_method.c_str(); }
    unsigned GetSession() const { return m_info.session; }
    unsigned GetId() const { return m_info.id; }
    unsigned GetObject() const { return m_info.object; }  // after the answer of an instance request: the new instance

    // Takes an answer that comes after the time-out: what it has opened on the device must be closed again.
    std::function<void(const RequestInfo& info, const char* text, int length)> whenLate;

    // The request's text, freed with delete[]; null when the parameters are refused.
    virtual char* Serialize(int* outLen);
    virtual int Deserialize(const char* text, int len);
    virtual int DeserializeWithBinary(const char* data, int jsonLen, int binLen);

protected:
    virtual bool PackParams(Value& root);
    virtual int ParseResult(Value& root);
    virtual int ParseResultWithBinary(Value& root, const char* bin, int binLen);

    static char* NewText(const std::string& text, int* outLen);

    RequestInfo m_info{};

private:
    std::string m_method;
};

// As `In`: the request carries "params" : null.
struct NullParams
{
};
inline void Fields(Io& io, NullParams&)
{
    io.Out();
}

using TextList = std::vector<std::string>;

class RecordRequest : public IPDU
{
protected:
    RecordRequest(const char* method, const RecordKind& in, const RecordKind& out, int refusal);
    ~RecordRequest() override;
    bool PackParams(Value& root) override;
    int ParseResult(Value& root) override;

    void ReadOut(const Value& source) const;  // in place of all that an earlier packet has said

    const HeldRecord m_inRecord, m_outRecord;

private:
    const int m_refusal;
};

template <Literal method, class In = None, class Out = None, int refusal = -1>
class Request : public RecordRequest
{
public:
    Request() : RecordRequest(method.text, kRecordKind<In>, kRecordKind<Out>, refusal) {}
    static const char* GetMethodName() { return method.text; }

    In& in = m_inRecord.As<In>();
    Out& out = m_outRecord.As<Out>();
};

// Opens a remote instance: the answer's "result" is its id, which GetObject then gives.
class InstanceRequest : public IPDU
{
public:
    using IPDU::IPDU;

protected:
    int ParseResult(Value& root) override;
};

template <Literal method, class In = None>
class Instance : public InstanceRequest
{
public:
    Instance() : InstanceRequest(method.text) {}
    static const char* GetMethodName() { return method.text; }

    In in{};

protected:
    bool PackParams(Value& root) override
    {
        if constexpr (!std::is_same_v<In, None>) Io::Writer(root)("params", in);
        return true;
    }
};

// The generic request: parameters and results are the caller's own JSON.
class JsonReqRes : public IPDU
{
public:
    explicit JsonReqRes(const std::string& method) : IPDU(method.c_str()) {}

    void SetParams(const Value& params) { m_params = params; }
    Value& GetResultParams() { return m_resultParams; }
    int GetErrorCode() const { return m_errorCode; }

protected:
    bool PackParams(Value& root) override;
    int ParseResult(Value& root) override;

private:
    Value m_params;
    Value m_resultParams;
    int m_errorCode = 0;
};

}  // namespace QX_QORLIX
