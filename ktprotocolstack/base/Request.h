// The catalogue's requests. A class is its method, its two records and its rule for an answer:
//
//     using CReqSetArm = Request<"AlarmRegion.setArmMode", ArmParam, ArmResult>;
//     using CReqSetBypass = Request<"AlarmRegion.setBypassMode", BypassParam, None, Answer::Result>;
//     using CReqGetAreas = Request<"AlarmRegion.getAreas", None, Member<"areas", int32_t>>;  // out.value
//     using CReqArmInstance = Instance<"AlarmRegion.factory.instance">;
//     using CReqArmAttach = Attach<"AlarmRegion.attach", "client.notifyArm", ArmResult, "Config">;
//     using CReqArmDetach = Detach<"AlarmRegion.detach">;
//
// A list that returns false refuses: nothing is sent, or the answer is a bad one.
//
// Fill `in`, stamp with SetRequestInfo, send the text of Serialize, give the answer to Deserialize, read `out`.
// Derive where a service does something of its own.
#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <type_traits>

#include "Json/Fields.h"
#include "Json/Value.h"
#include "Utils/HeldRecord.h"
#include "Utils/Literal.h"
#include "Utils/Member.h"
#include "Utils/RequestInfo.h"
#include "api/QorlixErrors.h"

namespace kt {

using namespace Qorlix::Json;
using namespace Qorlix::Utils;
using Qorlix::Json::BOOL;  // not that of the C header

// Named readers and writers of records that travel within other texts:
//     inline constexpr auto ParseImageInfo = &ParseRecord<ImageInfo>;
//     inline constexpr auto PackFeatureIdList = &PackRecord<FeatureIdList>;
// False without a record, or when its list refuses.
template <class T>
bool RunList(Io io, T* record)
{
    if (!record) return false;
    if constexpr (std::is_void_v<decltype(Convert(io, *record))>)
        return Convert(io, *record), true;
    else
        return Convert(io, *record);
}
template <class T>
bool ParseRecord(const Value& value, T* record)
{
    return RunList(Io::Reader(value), record);
}
template <class T>
bool PackRecord(const T* record, Value& value)
{
    return RunList(Io::Writer(value), const_cast<T*>(record));  // a list that writes changes nothing
}

// Where a service wants another envelope than the usual: {"id", "method", "params", "session"}, with "object" when
// there is one.
enum EnvelopeOption : unsigned
{
    ObjectAlways = 1,  // also when it is 0
    ObjectNever = 2,
    ParamsOptional = 4,  // no "params" rather than null
};

class IPDU
{
public:
    IPDU() = default;
    virtual ~IPDU() = default;
    IPDU(const IPDU&) = delete;
    IPDU& operator=(const IPDU&) = delete;

    // The request's text and its length, freed with delete[]; null when the parameters are refused.
    virtual char* Serialize(int* outLen) = 0;
    // One received packet: 0 or an error code.
    virtual int Deserialize(const char* buf, int len) = 0;

    virtual int GetResultState() { return resultState; }
    virtual int GetErrorCode() { return errorCode; }

    uint32_t requestType = 0;  // which of its methods a class sends, where it serves several

protected:
    // Completes `root`, which holds the parameters, and gives the text for Serialize.
    static char* NewText(Value& root, const char* method, const RequestInfo& info, unsigned envelope, int* outLen);

    uint32_t requestId = 0;
    int32_t resultState = 0;  // 1: the answer said yes; 2: the last packet was a notification
    int32_t errorCode = 0;    // of the last packet
};

class IREQ : public IPDU
{
public:
    ~IREQ() override;
    explicit IREQ(const char* method, unsigned envelope = 0) : m_method(method ? method : ""), m_envelope(envelope) {}

    void SetRequestInfo(const RequestInfo& info) { m_info = info; }
    void SetRequestInfo(const RequestInfo* info) { m_info = *info; }
    void SetTarget(const char* target);
    const char* GetMethod() const { return m_method.c_str(); }
    unsigned GetId() const { return m_info.id; }
    unsigned GetSession() const { return m_info.session; }
    unsigned GetObject() const { return m_info.object; }  // also the instance that an answer opened

    char* Serialize(int* outLen) override;
    int Deserialize(const char* buf, int len) override;

protected:
    virtual bool PackParams(Value& root);
    // Called for refusals too; false makes the answer a bad one.
    virtual bool ParseResult(const Value& answer);

private:
    RequestInfo m_info{};
    std::string m_method;
    std::string m_target;
    unsigned m_envelope;
};

enum class Answer
{
    Default,  // Result with an output record, Any without
    Any,      // whatever comes is accepted
    Result,   // "result" must be true; then "params" is read
    Params,   // "params" must be there as well
    Always,   // "params" is read whatever "result" says
    Boolean,  // the same, but "result" must be true or false
};

// A request to one of the device's own servers says which one, beside its parameters:
//     using CReqClearCards = ForService<"ACS", Request<"AccessCard.removeAll">>;
template <Literal service, class Base>
class ForService : public Base
{
protected:
    bool PackParams(Value& root) override
    {
        root["service"] = service.text;
        return Base::PackParams(root);
    }
};

class RecordRequest : public IREQ
{
protected:
    RecordRequest(const char* method, const RecordKind& in, const RecordKind& out, Answer rule, unsigned envelope);
    ~RecordRequest() override;
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& answer) override;

    const HeldRecord m_inRecord, m_outRecord;

private:
    const Answer m_rule;
};

template <Literal method, class In = None, class Out = None, Answer rule = Answer::Default, unsigned envelope = 0>
class Request : public RecordRequest
{
public:
    Request() : RecordRequest(method.text, kRecordKind<In>, kRecordKind<Out>, rule, envelope) {}
    static const char* GetMethodName() { return method.text; }

    In& in = m_inRecord.As<In>();
    Out& out = m_outRecord.As<Out>();
};

// "result" is the id of the opened instance; GetObject gives it.
template <Literal method, class In = None>
using Instance = Request<method, In, None, Answer::Result>;

// The number by which a subscription's notifications find it, sent as "proc".
enum class Proc
{
    Id,
    IdXorSession,
    Session,
    Object,
    None,
};

// A subscription: its answer gives the SID, and each notification that the session hands to Deserialize afterwards
// fills `out` from "params" or from one member of it.
template <Literal method, Literal notification, class Notice, Literal member = "", class In = None,
          Proc proc = Proc::Id>
class Attach : public Request<method, In, Notice>
{
public:
    uint32_t GetSID() const { return m_sid; }
    bool IsNotified() const { return m_notified; }  // whether the last packet was a notification

protected:
    bool PackParams(Value& root) override
    {
        if (!Request<method, In, Notice>::PackParams(root)) return false;
        const uint32_t id = this->GetId(), session = this->GetSession();
        if constexpr (proc != Proc::None) {
            root["params"]["proc"] = proc == Proc::Id             ? id
                                     : proc == Proc::IdXorSession ? id ^ session
                                     : proc == Proc::Session      ? session
                                                                  : this->GetObject();
        }
        return true;
    }
    bool ParseResult(const Value& packet) override
    {
        m_notified = packet["result"].isNull();
        if (m_notified) this->resultState = 2;
        const Value& params = packet["params"];
        const uint32_t sid = params["SID"].asUInt();
        if (!m_notified) {
            if (sid != 0) m_sid = sid;  // a refusal ends no earlier subscription
            return packet["result"].asBool();
        }
        if (packet["method"].asString() != notification.text) return false;
        if (m_sid == 0) m_sid = sid;
        if (sid != 0 && sid != m_sid) return false;  // another subscription's
        Read(member.text[0] ? params[member.text] : params, this->out);
        return true;
    }

private:
    uint32_t m_sid = 0;
    bool m_notified = false;
};

struct DetachParam
{
    uint32_t SID;
    uint32_t proc;
};
void Fields(Io& io, DetachParam& param);

template <Literal method>
using Detach = Request<method, DetachParam>;

}  // namespace kt
