#include "ktprotocolstack/base/Request.h"

#include <cstring>
#include <new>

#include "Utils/AnswerError.h"
#include "Utils/Log.h"
#include "Utils/Text.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt {

namespace {

Value NumberOf(uint32_t number, bool isSigned)
{
    return isSigned ? Value(int32_t(number)) : Value(number);
}

bool IsRefusal(const Value& answer)
{
    const Value& result = answer["result"];
    return !result.asBool() && (result.isBool() || answer["error"].type() == objectValue);
}

}  // namespace

int IPDU::Deserialize(const char* buf, int len)
{
    int status = 0;
    if (WithinAllowance([&] { status = OnPacket(buf, len); })) return status;
    resultState = restingState;
    errorCode = noMemoryStatus < 0 ? noMemoryStatus : QX_ERROR_MEMORY;
    return noMemoryStatus;
}

char* IPDU::NewText(Value& root, const char* method, const RequestInfo& info, unsigned envelope, int* outLen)
{
    root["method"] = method;
    root["session"] = NumberOf(info.session, envelope & SignedIds);
    root["id"] = NumberOf(info.id, envelope & SignedIds);
    if (envelope & ObjectAlways || (info.object != 0 && !(envelope & ObjectNever)))
        root["object"] = NumberOf(info.object, envelope & SignedIds);
    if (!(envelope & ParamsOptional)) root["params"];  // null when there are none
    const std::string text = root.toCompactString();
    *outLen = int(text.size());
    char* copy = new (std::nothrow) char[text.size() + 1];
    if (copy) std::memcpy(copy, text.c_str(), text.size() + 1);
    return copy;
}

IREQ::IREQ(const char* method, unsigned options) : m_method(method ? method : ""), m_options(options)
{
    if (options & MemoryError) noMemoryStatus = QX_ERROR_MEMORY;
}

IREQ::~IREQ() = default;

void IREQ::SetTarget(const char* target)
{
    if (target) m_target = target;
}

char* IREQ::Serialize(int* outLen)
{
    *outLen = 0;
    char* text = nullptr;
    WithinAllowance([&] {
        Value root;
        if (!PackParams(root)) return;
        if (!m_target.empty()) root["target"] = m_target;
        text = NewText(root, m_method.c_str(), m_info, m_options, outLen);
    });
    return text;
}

int IREQ::OnPacket(const char* buf, int len)
{
    resultState = restingState;
    errorCode = QX_ERROR_ANSWER;
    if (!buf) return LOG_FAIL(QX_ERROR_ANSWER, "pBuf=%p, nLen=%d", static_cast<const void*>(buf), len);
    Value root;
    if (!ReadPacket(buf, len, root)) return QX_ERROR_ANSWER;
    const Value& answer = root;
    const Value& result = answer["result"];
    if (HasOption(NumberIsObject) && (result.isInt() || result.isUInt())) m_info.object = result.asUInt();
    if (!result.isNull()) resultState = result.asBool();
    errorCode = ParseResult(answer) ? 0 : QX_ERROR_ANSWER;
    if (IsRefusal(answer)) errorCode = HasOption(PlainRefusal) ? QX_ERROR_ANSWER : ParseAnswerError(answer);
    return errorCode;
}

bool IREQ::PackParams(Value&)
{
    return true;
}

bool IREQ::ParseResult(const Value&)
{
    return true;
}

uint32_t IREQ::ProcOf(Proc proc) const
{
    switch (proc) {
        case Proc::Id:
            return GetId();
        case Proc::IdXorSession:
            return GetId() ^ GetSession();
        case Proc::Session:
            return GetSession();
        case Proc::Object:
            return GetObject();
        default:
            return 0;
    }
}

bool IREQ::PackProc(Value& root, Proc proc) const
{
    if (proc != Proc::None) root["params"]["proc"] = NumberOf(ProcOf(proc), HasOption(SignedProc));
    return true;
}

RecordRequest::RecordRequest(const char* method, const RecordKind& in, const RecordKind& out, Answer rule,
                             unsigned options)
    : IREQ(method, options),
      m_inRecord(in),
      m_outRecord(out),
      m_rule(rule != Answer::Default    ? rule
             : m_outRecord.HasMembers() ? Answer::Result
                                        : Answer::Any)
{
}

RecordRequest::~RecordRequest() = default;

bool RecordRequest::PackParams(Value& root)
{
    return m_inRecord.Write(root);
}

bool RecordRequest::ParseResult(const Value& answer)
{
    const Value& result = answer["result"];
    if (m_rule == Answer::Instance) {
        SetRequestInfo({GetSession(), GetId(), result.asUInt()});  // true is number 1
        return GetObject() != 0;
    }
    if (m_rule == Answer::IfTrue && !result.asBool()) return true;
    const bool reads = m_rule == Answer::Result    ? result.asBool()
                       : m_rule == Answer::Params  ? result.asBool() && !answer["params"].isNull()
                       : m_rule == Answer::Boolean ? result.isBool()
                                                   : true;
    try {
        if (reads && ReadOut(answer["params"])) return m_rule != Answer::Details || result.asBool();
    } catch (const std::bad_alloc&) {  // an answer for which there is no memory is a bad one too
        if (HasOption(ClearsOut)) m_outRecord.Clear();
        throw;
    }
    if (HasOption(ClearsOut)) m_outRecord.Clear();
    return false;
}

bool RecordRequest::ReadOut(const Value& source) const
{
    using Start = HeldRecord::Start;
    return m_outRecord.Read(source, HasOption(KeepsOut) ? Start::AsItStands : Start::Fresh, HasOption(ReadsBad));
}

AttachRequest::AttachRequest(const char* method, const RecordKind& in, const RecordKind& out, const AttachWays& ways)
    : RecordRequest(method, in, out, Answer::Any, ways.options), m_ways(ways)
{
}

int AttachRequest::GetResultState()
{
    if (HasOption(StartsUnknown) && !m_begun) return -1;
    return HasOption(NotifyFlag) ? resultState == 2 : resultState;
}

bool AttachRequest::PackParams(Value& root)
{
    return RecordRequest::PackParams(root) && PackProc(root, m_ways.proc);
}

int AttachRequest::OnPacket(const char* buf, int len)
{
    m_begun = true;
    m_notified = false;
    restingState = resultState;  // a packet that is not for this subscription changes nothing
    const int status = IREQ::OnPacket(buf, len);
    if (status != 0) m_notified = false;  // a derived class may have found more to refuse
    if (m_notified) resultState = 2;
    return status;
}

bool AttachRequest::IsAnswer(const Value& packet) const
{
    if (!m_ways.subscribes) return !*m_ways.notification && !packet["result"].isNull();
    if (!packet["result"].isNull() || IsRefusal(packet)) return true;
    if (!m_outRecord.HasMembers() && !*m_ways.notification) return true;
    return HasOption(AnyAnswer) && packet["method"].isNull();
}

uint32_t AttachRequest::SidOf(const Value& packet) const
{
    const Value& sid = packet["params"]["SID"];
    return HasOption(SignedSid) ? uint32_t(sid.asInt()) : sid.asUInt();
}

bool AttachRequest::TakeAnswer(const Value& answer)
{
    const bool agreed = HasOption(AnyAnswer) ? !IsRefusal(answer) : answer["result"].asBool();
    if (const uint32_t sid = SidOf(answer); sid != 0 && (agreed || HasOption(SidOfRefusal))) {
        m_sid = sid;
        m_answered = true;
    }
    return agreed && !(HasOption(NeedsSid) && answer["params"]["SID"].isNull());
}

bool AttachRequest::ParseResult(const Value& packet)
{
    if (IsAnswer(packet)) return m_ways.subscribes ? TakeAnswer(packet) : HasOption(IgnoresOthers);
    if (const char* const wanted = m_ways.notification; *wanted) {
        const std::string method = packet["method"].asString();
        if (HasOption(NoCaseMethod) ? CompareStringNoCase(method.c_str(), wanted) != 0 : method != wanted)
            return HasOption(IgnoresOthers);
    }
    const Value& params = packet["params"];
    const uint32_t sid = SidOf(packet);
    if (HasOption(ComparesSid) && m_answered && sid != 0 && sid != m_sid) return false;
    if (HasOption(NeedsParams) && params.isNull()) return false;
    if (*m_ways.needs && params[m_ways.needs].isNull()) return false;
    if (IsRefusal(packet) || !ReadNotice(HasOption(BesideParams) ? packet : params)) return false;
    if (HasOption(TakesSid) && sid != 0) m_sid = sid;
    return m_notified = true;
}

bool AttachRequest::ReadNotice(const Value& params)
{
    return ReadOut(*m_ways.from ? params[m_ways.from] : params);
}

}  // namespace kt
