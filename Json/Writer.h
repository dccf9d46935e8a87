// The two text forms of a value: CompactWriter for what goes to devices, StyledWriter for people.
#pragma once

#include <string>

#include "Json/Value.h"

namespace Qorlix::Json {

// Each appends to the text. Numbers never depend on the process's locale.
void valueToString(std::string& out, Value::Int value);
void valueToString(std::string& out, Value::UInt value);
void valueToString(std::string& out, Value::Int64 value);
void valueToString(std::string& out, Value::UInt64 value);
void valueToString(std::string& out, double value);  // 16 significant digits, always with a point
void valueToString(std::string& out, bool value);
void valueToQuotedString(std::string& out, const char* text);

// One line: { "a" : [ 1, 2 ], "b" : null }
class CompactWriter
{
public:
    explicit CompactWriter(std::string& document) : m_document(&document) {}
    bool write(const Value& root);        // replaces the document, ends it with "\n"
    void writeValue(const Value& value);  // appends

private:
    std::string* m_document;
};

// One member per line, short arrays on one line, with the comments the reader collected.
class StyledWriter
{
public:
    explicit StyledWriter(std::string& document) : m_document(&document) {}
    bool write(const Value& root);  // replaces the document, ends it with "\n"

private:
    void writeValue(const Value& value);
    void writeArrayValue(const Value& value);
    void writeIndent();
    void writeWithIndent(const char* text);
    void writeCommentBeforeValue(const Value& value);
    void writeCommentAfterValueOnSameLine(const Value& value);

    std::string* m_document;
    std::string m_indent;
};

}  // namespace Qorlix::Json
