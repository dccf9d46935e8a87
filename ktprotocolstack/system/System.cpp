#include "ktprotocolstack/system/System.h"

#include <cstring>

#include "Json/Reader.h"
#include "Utils/Log.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt::system {

void Fields(Io& io, ServiceNames& r)
{
    io("service", r.names);
}

bool Fields(Io& io, TargetNames& r)
{
    return io.Has("list", arrayValue) && io.Accepts("list", r.names);
}

void CReqMulticall::SetRequestInfo(const RequestInfo& info, uint32_t channel, const char* compositeID)
{
    SetRequestInfo(info);
    m_channel = channel;
    if (compositeID) m_compositeID.assign(compositeID, strnlen(compositeID, 63));
}

bool CReqMulticall::AddRequest(IREQ* request)
{
    if (!request || request == this) return false;
    m_requests.push_back(request);
    return true;
}

bool CReqMulticall::PackParams(Value& root)
{
    m_sent.clear();
    for (size_t i = 0; i < m_requests.size(); ++i) {
        int length = 0;
        const std::unique_ptr<char[]> text(m_requests[i]->Serialize(&length));
        Value request;
        if (!text || !Reader().parse(text.get(), text.get() + length, request)) continue;
        root["params"][uint32_t(m_sent.size())] = request;
        m_sent.push_back(i);
    }
    if (GetObject() == 0) {
        if (!m_compositeID.empty())
            root["compositeID"] = m_compositeID;
        else if (m_channel)
            root["channel"] = *m_channel;
    }
    return !m_sent.empty();
}

int CReqMulticall::OnPacket(const char* buf, int len)
{
    m_results.assign(m_requests.size(), QX_ERROR_ANSWER);  // also when the packet is no JSON
    return IREQ::OnPacket(buf, len);
}

bool CReqMulticall::ParseResult(const Value& answer)
{
    if (!answer["result"].asBool()) return false;
    const Value& answers = answer["params"];
    const size_t count = answers.type() == arrayValue ? std::min<size_t>(answers.size(), m_sent.size()) : 0;
    for (size_t k = 0; k < count; ++k) {
        const std::string text = answers[uint32_t(k)].toCompactString();
        m_results[m_sent[k]] = m_requests[m_sent[k]]->Deserialize(text.c_str(), int(text.size()));
    }
    return true;
}

void CJsonParamsCascadeCallReq::SetRequestInfo(const RequestInfo& info, IREQ* inner, const char* content,
                                               const CascadeCallTarget* target)
{
    SetRequestInfo(info);
    m_inner = inner;
    m_content = content;
    m_target = target;
}

bool CJsonParamsCascadeCallReq::PackParams(Value& root)
{
    if (!m_content || !m_target) return false;
    Value& params = root["params"];
    if (m_target->nType != -1) params["type"] = m_target->nType;
    params["channel"] = m_target->nChannel;
    params["content"] = m_content;
    return true;
}

int CJsonParamsCascadeCallReq::OnPacket(const char* buf, int len)
{
    if (!buf) return QX_ERROR_ANSWER;
    Value root;
    if (!ReadPacket(buf, len, root)) return LOG_FAIL(QX_ERROR_PARSE, "Json deserialize fail");
    const Value& answer = root;
    if (!answer["result"].isBool()) return LOG_FAIL(QX_ERROR_PARSE, "Json result not bool");
    const Value& content = answer["params"]["content"];
    if (content.isNull()) return LOG_FAIL(QX_ERROR_PARSE, "Json content is null");
    if (!m_inner) return QX_ERROR_PARAMETER;
    const std::string text = content.asString();
    return m_inner->Deserialize(text.c_str(), int(text.size()));
}

}  // namespace kt::system
