#include "QXProtocolStack/Request.h"

#include <cstring>
#include <new>

#include "Json/Reader.h"
#include "Json/Writer.h"
#include "Utils/AnswerError.h"

namespace QX_QORLIX {

IPDU::IPDU(const char* method)
{
    SetMethod(method);
}

char* IPDU::NewText(const std::string& text, int* outLen)
{
    char* copy = new (std::nothrow) char[text.size() + 1];
    if (!copy) return nullptr;
    std::memcpy(copy, text.c_str(), text.size() + 1);
    *outLen = int(text.size());
    return copy;
}

char* IPDU::Serialize(int* outLen)
{
    *outLen = 0;
    Value root;
    if (!PackParams(root)) return nullptr;
    root["method"] = m_method;
    root["session"] = m_info.session;
    root["id"] = m_info.id;
    if (m_info.object != 0) root["object"] = m_info.object;
    return NewText(root.toCompactString(), outLen);
}

template <class Parse>
static int ReadPacket(const char* text, int length, Parse parse)
{
    int status = QX_ERROR_ANSWER;
    const auto read = [&] {
        Value root;
        if (Reader().parse(text, text + length, root, false)) status = parse(root);
    };
    return WithinAllowance(read) ? status : QX_ERROR_MEMORY;
}

int IPDU::Deserialize(const char* text, int len)
{
    return ReadPacket(text, len, [&](Value& root) { return ParseResult(root); });
}

int IPDU::DeserializeWithBinary(const char* data, int jsonLen, int binLen)
{
    return ReadPacket(data, jsonLen, [&](Value& root) { return ParseResultWithBinary(root, data + jsonLen, binLen); });
}

bool IPDU::PackParams(Value&)
{
    return true;
}

int IPDU::ParseResult(Value& root)
{
    return std::as_const(root)["result"].asBool() ? 0 : QX_ERROR_ANSWER;
}

int IPDU::ParseResultWithBinary(Value& root, const char*, int)
{
    return IPDU::ParseResult(root);
}

RecordRequest::RecordRequest(const char* method, const RecordKind& in, const RecordKind& out, int refusal)
    : IPDU(method), m_inRecord(in), m_outRecord(out), m_refusal(refusal)
{
}

RecordRequest::~RecordRequest() = default;

bool RecordRequest::PackParams(Value& root)
{
    return m_inRecord.Write(root);
}

int RecordRequest::ParseResult(Value& root)
{
    if (!std::as_const(root)["result"].asBool()) {
        m_outRecord.Clear();
        return m_refusal;
    }
    ReadOut(std::as_const(root)["params"]);
    return 0;
}

void RecordRequest::ReadOut(const Value& source) const
{
    m_outRecord.Read(source, HeldRecord::Start::Fresh, true);
}

int InstanceRequest::ParseResult(Value& root)
{
    m_info.object = std::as_const(root)["result"].asUInt();
    return m_info.object != 0 ? 0 : -1;
}

bool JsonReqRes::PackParams(Value& root)
{
    root["params"] = m_params;
    return true;
}

int JsonReqRes::ParseResult(Value& root)
{
    const Value& answer = root;
    m_resultParams = answer["params"];
    if (answer["result"].asBool()) return 0;
    m_errorCode = TranslateAnswerError(answer);
    return QX_ERROR_ANSWER;
}

}  // namespace QX_QORLIX
