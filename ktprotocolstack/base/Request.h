// The catalogue's requests. A class is its method, its two records, its rule for an answer and its options:
//
//     using CReqSetArm = Request<"AlarmRegion.setArmMode", ArmParam, ArmResult>;
//     using CReqSetBypass = Request<"AlarmRegion.setBypassMode", BypassParam, None, Answer::Result, ObjectAlways>;
//     using CReqGetAreas = Request<"AlarmRegion.getAreas", None, Member<"areas", int32_t>>;  // out.value
//     using CReqArmInstance = Instance<"AlarmRegion.factory.instance">;
//     using CReqArmAttach = Attach<"AlarmRegion.attach", "client.notifyArm", ArmResult, None, From<"Config">>;
//     using CReqArmDetach = Detach<"AlarmRegion.detach">;
//
// Fill `in`, stamp with SetRequestInfo, send the text of Serialize, give the answer to Deserialize, read `out`.
// A packet is read whole or not at all, into a fresh record: `out` has what the last good packet said, and nothing of
// an earlier one. A list that returns false refuses: nothing is sent, or the packet is a bad one.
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

// Where a service differs from most.
enum RequestOption : unsigned
{
    // The usual envelope is {"id", "method", "params", "session"}, with "object" when there is one.
    ObjectAlways = 1,  // also when it is 0
    ObjectNever = 2,
    ParamsOptional = 4,  // no "params" rather than null
    SignedIds = 8,       // "session", "id" and "object" travel signed

    NumberIsObject = 1 << 4,  // a number in "result" is the object from then on, also without Answer::Instance
    PlainRefusal = 1 << 5,    // a refusal gives QX_ERROR_ANSWER, whatever reason the device gives
    MemoryError = 1 << 6,     // a packet for which there is no memory gives QX_ERROR_MEMORY, not QX_ERROR_ANSWER
    KeepsOut = 1 << 7,        // a packet is read over the last one: what the list does not touch stays
    ClearsOut = 1 << 8,       // a refusal or a bad answer empties `out`
    ReadsBad = 1 << 9,        // `out` gets what was read even if the list refuses the answer

    // Subscriptions.
    AnyAnswer = 1 << 10,     // the answer is accepted whatever "result" says, or without one
    NeedsSid = 1 << 11,      // an answer without "SID" is a bad one
    SidOfRefusal = 1 << 12,  // the "SID" of a refusal is kept too
    SignedSid = 1 << 13,
    SignedProc = 1 << 14,
    ComparesSid = 1 << 15,    // once an answer has given a "SID", a notification that names another is refused
    TakesSid = 1 << 16,       // the "SID" of a notification becomes the subscription's
    NeedsParams = 1 << 17,    // a notification without "params" is refused
    NoCaseMethod = 1 << 18,   // the letter case of a notification's "method" is ignored
    IgnoresOthers = 1 << 19,  // a packet of another "method" is no error; nothing is read
    NotifyFlag = 1 << 20,     // GetResultState is 0 after the answer and 1 after a notification
    StartsUnknown = 1 << 21,  // the same, and -1 before any packet
    ProcAlways = 1 << 22,     // a detach sends "proc" also when it is 0
    BesideParams = 1 << 23,   // a notification's members are beside "params", not in it
};

// The number by which a subscription's notifications find it, sent as "proc".
enum class Proc
{
    Id,
    IdXorSession,
    Session,
    Object,
    None,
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
    // One received packet, its text with the binary part behind it: 0 or an error code. 0 says that the device has
    // accepted the request: entries that it refused, such as 1 of 301 plates, are in `out`, and what it left out is 0
    // there. Only classes derived from CRequest, CReqIntelliTracker, CReqMainSub and CReqNumberStat give 1 for a packet
    // that was read, and 0 for a bad one. The memory that one packet may take is limited (Allowance).
    int Deserialize(const char* buf, int len);

    virtual int GetResultState() { return resultState; }
    virtual int GetErrorCode() { return errorCode; }

    uint32_t requestType = 0;  // which of its methods a class sends, where it serves several

protected:
    virtual int OnPacket(const char* buf, int len) = 0;  // the work of Deserialize

    // Completes `root`, which holds the parameters, and gives the text for Serialize.
    static char* NewText(Value& root, const char* method, const RequestInfo& info, unsigned envelope, int* outLen);

    uint32_t requestId = 0;
    int32_t resultState = 0;                   // 1: the answer said yes; 2: a notification has been read since
    int32_t restingState = 0;                  // the state after a packet without a "result"
    int32_t errorCode = 0;                     // of the last packet
    int32_t noMemoryStatus = QX_ERROR_ANSWER;  // what Deserialize gives when memory runs out
};

class IREQ : public IPDU
{
public:
    ~IREQ() override;
    explicit IREQ(const char* method, unsigned options = NumberIsObject);

    void SetRequestInfo(const RequestInfo& info) { m_info = info; }
    void SetRequestInfo(const RequestInfo* info) { m_info = *info; }
    void SetTarget(const char* target);
    const char* GetMethod() const { return m_method.c_str(); }
    unsigned GetId() const { return m_info.id; }
    unsigned GetSession() const { return m_info.session; }
    unsigned GetObject() const { return m_info.object; }  // also the instance that an answer opened

    char* Serialize(int* outLen) override;

protected:
    int OnPacket(const char* buf, int len) override;
    virtual bool PackParams(Value& root);
    // Called for refusals too; false makes the answer a bad one.
    virtual bool ParseResult(const Value& answer);
    uint32_t ProcOf(Proc proc) const;
    bool PackProc(Value& root, Proc proc) const;  // always true
    void SetMethod(const std::string& method) { m_method = method; }
    bool HasOption(unsigned option) const { return m_options & option; }

private:
    RequestInfo m_info{};
    std::string m_method;
    std::string m_target;
    unsigned m_options;
};

// By every rule an answer is a refusal when its "result" is false, or when it has an "error" and no true "result".
enum class Answer
{
    Default,   // Result with an output record, Any without
    Any,       // whatever else comes is accepted
    Result,    // "result" must be true; then "params" is read
    Params,    // "params" must be there as well
    Always,    // "params" is read whatever "result" says
    Details,   // the same, but "result" must be true
    Boolean,   // "result" must be true or false; then "params" is read
    IfTrue,    // "params" is read when "result" is true; whatever else comes is accepted, unread
    Instance,  // "result" is the id of the opened instance, which GetObject then gives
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
    RecordRequest(const char* method, const RecordKind& in, const RecordKind& out, Answer rule, unsigned options);
    ~RecordRequest() override;
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& answer) override;

    bool ReadOut(const Value& source) const;

    const HeldRecord m_inRecord, m_outRecord;

private:
    const Answer m_rule;
};

template <Literal method, class In = None, class Out = None, Answer rule = Answer::Default, unsigned options = 0>
class Request : public RecordRequest
{
public:
    Request() : RecordRequest(method.text, kRecordKind<In>, kRecordKind<Out>, rule, options) {}
    static const char* GetMethodName() { return method.text; }

    In& in = m_inRecord.As<In>();
    Out& out = m_outRecord.As<Out>();
};

template <Literal method, class In = None, unsigned options = 0>
using Instance = Request<method, In, None, Answer::Instance, options>;

// The member of a notification's "params" that fills `out`, and one without which the notification is refused.
template <Literal key>
struct FromMember
{
};
template <Literal key>
inline constexpr FromMember<key> From{};
template <Literal key>
struct NeededMember
{
};
template <Literal key>
inline constexpr NeededMember<key> Needs{};

struct AttachWays
{
    constexpr void Add(unsigned more) { options |= more; }
    constexpr void Add(Proc which) { proc = which; }
    template <Literal key>
    constexpr void Add(FromMember<key>)
    {
        from = key.text;
    }
    template <Literal key>
    constexpr void Add(NeededMember<key>)
    {
        needs = key.text;
    }

    const char* notification;
    bool subscribes;
    unsigned options = 0;
    Proc proc = Proc::Id;
    const char *from = "", *needs = "";
};

class AttachRequest : public RecordRequest
{
public:
    bool IsNotified() const { return m_notified; }  // whether the last packet was a notification, and a good one
    uint32_t GetProc() const { return ProcOf(m_ways.proc); }
    int GetResultState() override;

protected:
    AttachRequest(const char* method, const RecordKind& in, const RecordKind& out, const AttachWays& ways);
    int OnPacket(const char* buf, int len) override;
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& packet) override;
    // Of a notification that has passed all other tests. False refuses it.
    virtual bool ReadNotice(const Value& params);

    uint32_t m_sid = 0;

private:
    bool IsAnswer(const Value& packet) const;
    bool TakeAnswer(const Value& answer);
    uint32_t SidOf(const Value& packet) const;

    const AttachWays m_ways;
    bool m_answered = false;  // with a SID
    bool m_notified = false;
    bool m_begun = false;
};

// A subscription: its answer gives the SID, and each notification that is handed to Deserialize afterwards fills `out`
// from its "params": hand it only those that name its own "SID". With "" for the notification's name any will do; with
// None for its record another class reads them. The ways, in any order: a Proc, From<"key">, Needs<"key">, and options.
template <Literal method, Literal notification = "", class Notice = None, class In = None, auto... ways>
class Attach : public AttachRequest
{
    static constexpr AttachWays kWays = [] {
        AttachWays all{notification.text, method.text[0] != 0};
        (all.Add(ways), ...);
        return all;
    }();

public:
    Attach() : AttachRequest(GetMethodName(), kRecordKind<In>, kRecordKind<Notice>, kWays) {}
    static const char* GetMethodName() { return kWays.subscribes ? method.text : notification.text; }
    static const char* GetNotifyMethodName() { return notification.text; }
    std::conditional_t<bool(kWays.options& SignedSid), int32_t, uint32_t> GetSID() const { return m_sid; }

    In& in = m_inRecord.As<In>();
    Notice& out = m_outRecord.As<Notice>();
};

// The other class: it sends nothing, and only reads notifications.
template <Literal notification, class Notice, auto... ways>
using Notification = Attach<"", notification, Notice, None, Proc::None, ways...>;

template <unsigned options>
struct DetachParamWith
{
    std::conditional_t<bool(options& SignedSid), int32_t, uint32_t> SID;
    std::conditional_t<bool(options& SignedProc), int32_t, uint32_t> proc;
};
template <unsigned options>
void Fields(Io& io, DetachParamWith<options>& param)
{
    io("SID", param.SID);
    if (options & ProcAlways || io.reads || param.proc != 0) io("proc", param.proc);
}
using DetachParam = DetachParamWith<0>;

template <Literal method, Answer rule = Answer::Default, unsigned options = 0>
using Detach = Request<method, DetachParamWith<options&(SignedSid | SignedProc | ProcAlways)>, None, rule, options>;

// One that sends the "proc" of its own session and id, with which it is stamped like the subscription.
template <Literal method, Proc proc, Answer rule = Answer::Any, unsigned options = 0, class In = None>
class DetachProc : public Request<method, In, None, rule, options>
{
protected:
    bool PackParams(Value& root) override
    {
        return Request<method, In, None, rule, options>::PackParams(root) && this->PackProc(root, proc);
    }
};

}  // namespace kt
