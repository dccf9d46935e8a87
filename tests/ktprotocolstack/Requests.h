// Requests as a table: what each sends, and what it reads from an answer.
//     ExpectRequests({{Try<CReqGetOutputState>, "AlarmRegion.getOutputState", R"({"type":"Siren"})",
//                      R"({"status":{"state":[true]}})"}});
// The parameters are read into the request's record first, and must be sent again just so. The answer's must all stand
// in what is written from the record that it filled, unless the row has another text for that.
#pragma once

#include <gtest/gtest.h>

#include <memory>
#include <string>

#include "Json/Fields.h"
#include "ktprotocolstack/base/Request.h"
#include "tests/Exchange.h"
#include "tests/Json/Parse.h"
#include "tests/Json/Plain.h"

template <class R>
Qorlix::Json::Value SentParams(R& request)
{
    return Parse(TextOf(request))["params"];
}

// Orders that send nothing when they are not told what for.
template <class... R>
void ExpectRefused()
{
    const auto refuses = [](auto request) { EXPECT_EQ(TextOf(*request), "") << request->GetMethodName(); };
    (refuses(std::make_unique<R>()), ...);
}

struct RequestCase
{
    void (*run)(const RequestCase& row);
    const char* method;
    const char* params = "null";
    const char* answer = "null";  // its "params"
    const char* read = nullptr;
};

// Every member of `some` is in `all`, with the same value; lists are equally long.
inline bool Holds(const Qorlix::Json::Value& all, const Qorlix::Json::Value& some)
{
    if (some.type() == Qorlix::Json::arrayValue && all.type() == some.type() && all.size() == some.size()) {
        for (uint32_t i = 0; i < some.size(); ++i) {
            if (!Holds(all[i], some[i])) return false;
        }
        return true;
    }
    if (some.type() != Qorlix::Json::objectValue) return all == some;
    for (const std::string& name : some.getMemberNames()) {
        if (!Holds(all[name], some[name])) return false;
    }
    return true;
}

template <class R>
void Try(const RequestCase& row)
{
    using namespace Qorlix;
    R request;
    constexpr bool sends = !std::is_same_v<std::decay_t<decltype(request.in)>, Utils::None>;
    if constexpr (sends) ReadPlain(Parse(row.params), request.in);
    const Json::Value sent = Parse(TextOf(request));
    EXPECT_EQ(sent["method"].asString(), row.method);
    EXPECT_EQ(sent["params"].toCompactString(), Parse(row.params).toCompactString()) << row.method;

    EXPECT_EQ(Receive(request, std::string(R"({"result":true,"params":)") + row.answer + "}"), 0) << row.method;
    if constexpr (!std::is_same_v<std::decay_t<decltype(request.out)>, Utils::None>) {
        Json::Value found;
        Json::Write(found, request.out);
        const Json::Value expected = Parse(row.read ? row.read : row.answer);
        EXPECT_TRUE(expected.isNull() || Holds(found, expected)) << row.method << " " << found.toCompactString();
    }
    if constexpr (requires { request.found.size(); }) {  // the records that were added
        Json::Value found(Json::arrayValue);
        Json::Write(found, request.found);
        const Json::Value expected = Parse(row.answer);
        for (const std::string& key : expected.getMemberNames())
            EXPECT_TRUE(Holds(found, expected[key])) << row.method << " " << found.toCompactString();
    }
    EXPECT_NE(Receive(request, R"({"result":false,"error":{"code":1}})"), 0) << row.method;
    EXPECT_NE(Receive(request, R"({"error":{"code":1}})"), 0) << row.method;
}

inline void ExpectRequests(std::initializer_list<RequestCase> rows)
{
    for (const RequestCase& row : rows) row.run(row);
}
