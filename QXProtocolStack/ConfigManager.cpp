#include "QXProtocolStack/ConfigManager.h"

#include <algorithm>
#include <cstring>

#include "Json/Reader.h"
#include "QXProtocolStack/Texts.h"
#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "Utils/StrParse.h"

void Fields(Qorlix::Json::Io& io, QX_RestoreConfigParam& restore)
{
    Qorlix::Utils::CStrParse names(restore.pszNames ? restore.pszNames : "", "&&");
    for (int i = 0; i < names.Size(); ++i) io.Out()["names"][i] = names.GetWord(i);
}

namespace QX_QORLIX {

bool CReqRestoreConfig::PackParams(Value& root)
{
    return Request::PackParams(root) && root.isMember("params");
}

CReqConfigEx::CReqConfigEx(const char* name, bool get)
    : IPDU(get ? "configManager.getConfig" : "configManager.setConfig"), m_get(get), m_name(name ? name : "")
{
}

void CReqConfigEx::SetTable(const char* jsonText)
{
    m_table = jsonText ? jsonText : "";
}

bool CReqConfigEx::PackParams(Value& root)
{
    Value& params = root["params"];
    if (m_channel >= 0) params["channel"] = m_channel;
    params["name"] = m_name;
    if (m_get) return true;
    if (!Reader().parse(m_table.data(), m_table.data() + m_table.size(), params["table"], false)) {
        return LOG_FAIL(false, "The table %s is no JSON.", m_name.c_str());
    }
    if (m_writeOptions & ConfigDelaySave) params["options"].append("DelaySave");
    if (m_writeOptions & ConfigWithoutLog) params["options"].append("WithoutLog");
    return true;
}

int CReqConfigEx::ParseResult(Value& root)
{
    const Value& answer = root;
    if (!answer["result"].asBool()) return -1;
    if (!m_get) m_options = ParseConfigSetOptions(answer["params"]["options"]);
    return 0;
}

int CReqConfigEx::CompleteAnswerText(char* buffer, int bufferSize) const
{
    if (!buffer || bufferSize < 1) return 0;
    const size_t length = strnlen(buffer, size_t(bufferSize));
    Value root;
    if (!Reader().parse(buffer, buffer + length, root, false)) return 0;
    if (!std::as_const(root)["params"]["channel"].isNull()) return int(length);
    Value& channel = root["params"]["channel"];
    if (m_channel >= 0) channel = m_channel;
    const std::string text = root.toCompactString();
    if (text.size() >= size_t(bufferSize)) {
        std::memset(buffer, 0, size_t(bufferSize));
        return QX_ERROR_BUFFER_TOO_SMALL;
    }
    std::memcpy(buffer, text.c_str(), text.size() + 1);
    return int(text.size());
}

void CopyQueryConfigParam(const QX_QueryConfigParam* from, QX_QueryConfigParam* to)
{
    using T = QX_QueryConfigParam;
    CopyFields(from, to, &T::pszName, &T::nChannel);
}

void CopyQueryConfigResult(const QX_QueryConfigResult* from, QX_QueryConfigResult* to)
{
    using T = QX_QueryConfigResult;
    CopyFields(from, to, &T::pBuffer, &T::nBufferSize, &T::nReturnedLength);
}

void CopySetupConfigParam(const QX_SetupConfigParam* from, QX_SetupConfigParam* to)
{
    using T = QX_SetupConfigParam;
    CopyFields(from, to, &T::pszName, &T::nChannel, &T::pszTable);
}

void CopySetupConfigResult(const QX_SetupConfigResult* from, QX_SetupConfigResult* to)
{
    using T = QX_SetupConfigResult;
    CopyFields(from, to, &T::dwOptions);
}

void CopyRestoreConfigParam(const QX_RestoreConfigParam* from, QX_RestoreConfigParam* to)
{
    using T = QX_RestoreConfigParam;
    CopyFields(from, to, &T::pszNames);
}

}  // namespace QX_QORLIX
