// Runs the converter of tables: Pack gives the table, Parse what the converter returned.
#pragma once

#include <gtest/gtest.h>

#include <cstring>
#include <memory>
#include <string>

#include "ktprotocolstack/tables/ProtocolFix.h"
#include "tests/Json/Parse.h"

namespace kt::tables {

// As people write it: without the spaces of the writer.
inline std::string Tight(const std::string& json)
{
    std::string text;
    bool quoted = false;
    for (const char c : json) {
        quoted ^= c == '"';
        if (quoted || !strchr(" \n", c)) text += c;
    }
    return text;
}

// The table, or "failed" before what it holds nevertheless.
inline std::string PackTable(CReqConfigProtocolFix& fix)
{
    int length = 0;
    const std::unique_ptr<char[]> text(fix.Serialize(&length));
    EXPECT_EQ(strlen(text.get()), size_t(length));
    const Value answer = Parse(text.get());
    const std::string table = Tight(answer["params"]["table"].toCompactString());
    return answer["result"].asBool() ? table : "failed " + table;
}

inline std::string PackTable(const ProtocolFixParam& param)
{
    CReqConfigProtocolFix fix;
    fix.SetParam(&param);
    return PackTable(fix);
}

template <class T>
std::string PackRecord(const char* name, const T& record, ProtocolFixParam param = {})
{
    param.szTableName = name;
    param.pInput = &record;
    param.nInputLength = sizeof record;
    return PackTable(param);
}

template <class T>
int ParseRecord(const char* name, const char* table, T& record, ProtocolFixParam param = {})
{
    param.szTableName = name;
    param.pOutput = &record;
    param.nOutputLength = sizeof record;
    CReqConfigProtocolFix fix;
    fix.SetParam(&param);
    return fix.Deserialize(table, int(strlen(table)));
}

inline std::string PackText(const char* name, const char* legacy, ProtocolFixParam param = {})
{
    param.nMode = 1;
    param.szTableName = name;
    param.pInput = legacy;
    return PackTable(param);
}

// The merged text, or "failed".
inline std::string ParseText(const char* name, const char* table, const char* legacy, ProtocolFixParam param = {})
{
    char text[4096] = "";
    strcpy(text, legacy);
    if (param.nMode == 0) param.nMode = 1;
    if (param.nOutputLength == 0) param.nOutputLength = sizeof text;
    param.szTableName = name;
    param.pOutput = text;
    CReqConfigProtocolFix fix;
    fix.SetParam(&param);
    if (fix.Deserialize(table, int(strlen(table))) != 1) {
        EXPECT_STREQ(text, legacy);
        return "failed";
    }
    return Tight(text);
}

struct TextCase
{
    const char *name, *table, *legacy, *packed, *merged;
};

inline void ExpectTexts(std::initializer_list<TextCase> cases)
{
    for (const TextCase& c : cases) {
        SCOPED_TRACE(std::string(c.name) + " " + c.legacy);
        EXPECT_EQ(PackText(c.name, c.legacy), c.packed);
        EXPECT_EQ(ParseText(c.name, c.table, c.legacy), c.merged);
    }
}

}  // namespace kt::tables
