#include "ktprotocolstack/base/Request.h"

#include <cstring>
#include <new>

#include "Utils/AnswerError.h"
#include "Utils/Log.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt {

char* IPDU::NewText(Value& root, const char* method, const RequestInfo& info, unsigned envelope, int* outLen)
{
    root["method"] = method;
    root["session"] = info.session;
    root["id"] = info.id;
    if (envelope & ObjectAlways || (info.object != 0 && !(envelope & ObjectNever))) root["object"] = info.object;
    if (!(envelope & ParamsOptional)) root["params"];  // null when there are none
    const std::string text = root.toCompactString();
    *outLen = int(text.size());
    char* copy = new (std::nothrow) char[text.size() + 1];
    if (copy) std::memcpy(copy, text.c_str(), text.size() + 1);
    return copy;
}

IREQ::~IREQ() = default;

void IREQ::SetTarget(const char* target)
{
    if (target) m_target = target;
}

char* IREQ::Serialize(int* outLen)
{
    *outLen = 0;
    Value root;
    if (!PackParams(root)) return nullptr;
    if (!m_target.empty()) root["target"] = m_target;
    return NewText(root, m_method.c_str(), m_info, m_envelope, outLen);
}

int IREQ::Deserialize(const char* buf, int len)
{
    resultState = 0;
    errorCode = QX_ERROR_ANSWER;
    if (!buf) return LOG_FAIL(QX_ERROR_ANSWER, "pBuf=%p, nLen=%d", static_cast<const void*>(buf), len);
    Value root;
    if (!ReadPacket(buf, len, root)) return QX_ERROR_ANSWER;
    const Value& answer = root;
    const Value& result = answer["result"];
    if (result.isInt() || result.isUInt()) m_info.object = result.asUInt();
    resultState = result.asBool();
    errorCode = ParseResult(answer) ? 0 : QX_ERROR_ANSWER;
    const bool refused = result.isNull() ? answer["error"].type() == objectValue : result.isBool() && !result.asBool();
    if (refused) errorCode = ParseAnswerError(answer);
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

RecordRequest::RecordRequest(const char* method, const RecordKind& in, const RecordKind& out, Answer rule,
                             unsigned envelope)
    : IREQ(method, envelope),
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
    if (m_rule == Answer::Result && !m_outRecord.HasMembers() && strstr(GetMethod(), ".factory.")) {
        SetRequestInfo({GetSession(), GetId(), result.asUInt()});  // what it has opened; true is number 1
        return GetObject() != 0;
    }
    const bool wantsResult = m_rule == Answer::Result || m_rule == Answer::Params;
    if (wantsResult && !result.asBool()) return false;
    if (m_rule == Answer::Boolean && !result.isBool()) return false;
    if (m_rule == Answer::Params && answer["params"].isNull()) return false;
    return m_outRecord.Read(answer);
}

void Fields(Io& io, DetachParam& param)
{
    io("SID", param.SID).IfSet("proc", param.proc);
}

}  // namespace kt
