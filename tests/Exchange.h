// What a request sends, and what it makes of an answer; for the requests of the front end and of the catalogue.
#pragma once

#include <memory>
#include <string>

#include "Json/Reader.h"

// The whole text; empty when the request refuses its parameters.
template <class Pdu>
std::string TextOf(Pdu& request)
{
    int length = 0;
    const std::unique_ptr<char[]> text(request.Serialize(&length));
    return text ? std::string(text.get(), size_t(length)) : "";
}

// The method and behind it the parameters, when there are any: log.stopFind { "token" : 5 }
template <class Pdu>
std::string Sent(Pdu& request)
{
    const std::string text = TextOf(request);
    Qorlix::Json::Value root;
    if (!Qorlix::Json::Reader().parse(text.data(), text.data() + text.size(), root, false)) return "";
    std::string sent = root["method"].asString();
    if (root.isMember("params")) sent += " " + root["params"].toCompactString();
    if (sent.ends_with('\n')) sent.pop_back();
    return sent;
}

template <class Pdu>
int Receive(Pdu& request, const std::string& text)
{
    return request.Deserialize(text.c_str(), int(text.size()));
}
