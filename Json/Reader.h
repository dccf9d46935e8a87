// Reads JSON text into a Value. Lenient: comments are accepted before values and names, and whatever follows the
// first value is ignored. After a failure the root holds what was read before the fault.
#pragma once

#include <atomic>
#include <memory>
#include <string>
#include <vector>

#include "Json/Value.h"

namespace Qorlix::Json {

class Reader
{
public:
    using Location = const char*;
    static constexpr int kMaxDepth = 500;  // deeper nesting is refused: copying and destroying recurse

    bool parse(const std::string& document, Value& root, bool collectComments = false);
    bool parse(const char* text, const int& length, Value& root, bool collectComments = false);
    bool parse(const char* begin, const char* end, Value& root, bool collectComments = false);

    std::string getFormatedErrorMessages() const;  // of the last parse

    // Both count from 1. The location lies in the text of the last parse, which must still exist.
    void getLocationLineAndColumn(Location location, int& line, int& column) const;
    std::string getLocationLineAndColumn(Location location) const;

private:
    friend class Document;
    template <bool together>
    struct Parser;
    struct ErrorInfo
    {
        std::string location;
        std::string message;
        std::string detail;  // a second location, or empty
    };

    Location m_begin = nullptr;
    std::vector<ErrorInfo> m_errors;
};

// A text that is read and dropped as a whole, for those that come in numbers. Its values lie together, in memory that
// is kept for the next document.
class Document
{
public:
    Document();
    ~Document();
    Document(const Document&) = delete;
    Document& operator=(const Document&) = delete;

    bool parse(const char* begin, const char* end);  // once; as Reader does it
    const Value& root() const { return *m_root; }

private:
    friend class Reader;
    struct Memory;
    static std::atomic<Memory*> s_spare;

    std::unique_ptr<Memory> m_memory;
    const Value* m_root = &Value::null;
};

}  // namespace Qorlix::Json
