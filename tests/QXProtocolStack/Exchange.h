// What a request sends, and what it makes of an answer.
#pragma once

#include <memory>
#include <string>

#include "Json/Reader.h"
#include "QXProtocolStack/Request.h"

// The whole text; empty when the request refuses its parameters.
inline std::string TextOf(QX_QORLIX::IPDU& request)
{
    int length = 0;
    const std::unique_ptr<char[]> text(request.Serialize(&length));
    return text ? std::string(text.get(), size_t(length)) : "";
}

// The method and behind it the parameters, when there are any: log.stopFind { "token" : 5 }
inline std::string Sent(QX_QORLIX::IPDU& request)
{
    const std::string text = TextOf(request);
    Qorlix::Json::Value root;
    if (!Qorlix::Json::Reader().parse(text.data(), text.data() + text.size(), root, false)) return "";
    std::string sent = root["method"].asString();
    if (root.isMember("params")) sent += " " + root["params"].toCompactString();
    if (sent.ends_with('\n')) sent.pop_back();
    return sent;
}

inline int Answer(QX_QORLIX::IPDU& request, const std::string& text)
{
    return request.Deserialize(text.data(), int(text.size()));
}

// Behind the text stands the binary part.
inline int Answer(QX_QORLIX::IPDU& request, const std::string& text, const std::string& binary)
{
    return request.DeserializeWithBinary((text + binary).data(), int(text.size()), int(binary.size()));
}
