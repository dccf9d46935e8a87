// What a request sends, and what it makes of an answer; for the requests of the front end and of the catalogue.
#pragma once

#include <gtest/gtest.h>

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "Json/Reader.h"

// The whole text; empty when the request refuses its parameters.
template <class Pdu>
std::string TextOf(Pdu& request)
{
    int length = 0;
    const std::unique_ptr<char[]> text(request.Serialize(&length));
    return text ? std::string(text.get(), size_t(length)) : "";
}

// The method, followed by the parameters if there are any: log.stopFind { "token" : 5 }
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

// The packet is copied to memory of its own size, so that the sanitizer finds whoever reads beyond it.
template <class Pdu>
int Receive(Pdu& request, const std::string& text)
{
    if (text.empty()) return request.Deserialize("", 0);
    const std::vector<char> packet(text.begin(), text.end());
    return request.Deserialize(packet.data(), int(packet.size()));
}

// A request whose answer is only true or false.
template <class R>
void ExpectPlain(const std::string& sent, int refusal = -1)
{
    R request;
    EXPECT_EQ(Sent(request), sent);
    EXPECT_EQ(Receive(request, R"({"result":true})"), 0) << sent;
    EXPECT_EQ(Receive(request, R"({"result":false})"), refusal) << sent;
    EXPECT_EQ(Receive(request, "{}"), refusal) << sent;
}

// Puts other types, huge texts and long lists in the place of each value, one at a time.
inline void Distort(const Qorlix::Json::Value& root, Qorlix::Json::Value& at,
                    const std::function<void(const Qorlix::Json::Value&)>& use)
{
    using namespace Qorlix::Json;
    const Value original = at;
    Value longList(arrayValue);
    for (int i = 0; i < 300; ++i) longList[i] = original.type() == arrayValue ? std::as_const(original)[0] : original;
    for (const Value& other : {Value(), Value(-5), Value(1e300), Value(true), Value(std::string(5000, 'x')),
                               Value(objectValue), Value(arrayValue), longList}) {
        at = other;
        use(root);
    }
    at = original;
    if (at.type() == arrayValue) {
        for (int i = 0; i < int(at.size()); ++i) Distort(root, at[i], use);
    } else if (at.type() == objectValue) {
        for (const std::string& name : at.getMemberNames()) Distort(root, at[name], use);
    }
}

// A good answer gives 0; cut at any place it fails; distorted it does no harm.
template <class R, class... Arguments>
void ExpectSturdy(const std::string& answer, const Arguments&... arguments)
{
    const auto request = [&] { return std::make_unique<R>(arguments...); };
    EXPECT_EQ(Receive(*request(), answer), 0) << answer;
    for (size_t length = 0; length < answer.size(); ++length) {
        EXPECT_NE(Receive(*request(), answer.substr(0, length)), 0) << answer.substr(0, length);
    }
    Qorlix::Json::Value root;
    ASSERT_TRUE(Qorlix::Json::Reader().parse(answer, root));
    Distort(root, root,
            [&](const Qorlix::Json::Value& distorted) { Receive(*request(), distorted.toCompactString()); });
}
