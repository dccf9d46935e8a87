// Sends every member of a record through its field list and back: EXPECT_TRUE(Echo::Of<ArmParam>()), or
// Echo::ExpectAll<ArmParam, ArmResult>() for those of a file.
// Finds two keys on one member, a list with its neighbour's count, a record changed by writing, and a
// member that does not come back.
#pragma once

#include <gtest/gtest.h>

#include <cstring>
#include <map>
#include <memory>
#include <typeinfo>

#include "Json/Fields.h"
#include "tests/Json/Plain.h"

class Echo : public Qorlix::Json::Probe
{
public:
    template <class... Records>
    static void ExpectAll()
    {
        (Expect<Records>(), ...);
    }

    template <class T>
    static void Expect()
    {
        EXPECT_TRUE(Of<T>()) << typeid(T).name();
    }

    template <class T>
    static ::testing::AssertionResult Of()
    {
        using namespace Qorlix::Json;
        Echo echo;
        const auto sent = std::make_unique<T>(), received = std::make_unique<T>();
        Io io(echo);
        Convert(io, *sent);
        if (!echo.m_fault.empty()) return ::testing::AssertionFailure() << echo.m_fault;

        const std::string before(reinterpret_cast<const char*>(sent.get()), sizeof(T));
        Value first, second;
        Write(first, *sent);
        if (std::memcmp(before.data(), sent.get(), sizeof(T)) != 0)
            return ::testing::AssertionFailure() << "writing changes the record";
        ReadPlain(first, *received);
        WritePlain(second, *received);
        if (first != second)
            return ::testing::AssertionFailure() << "sent\n"
                                                 << first.toCompactString() << "and back came\n"
                                                 << second.toCompactString();
        return ::testing::AssertionSuccess() << first.toCompactString();
    }

    // The keys that a record writes, those of its own records among them. A misspelt key comes back like any other.
    template <class T>
    static std::string KeysOf()
    {
        using namespace Qorlix::Json;
        Echo echo;
        const auto record = std::make_unique<T>();
        Io io(echo);
        Convert(io, *record);
        Value written;
        Write(written, *record);
        std::string keys;
        AddKeys(written, keys);
        return keys;
    }

private:
    static void AddKeys(const Qorlix::Json::Value& value, std::string& keys)
    {
        if (value.isArray() && value.size() > 0) return AddKeys(value[0], keys);
        if (value.type() != Qorlix::Json::objectValue) return;
        for (const std::string& name : value.getMemberNames()) {
            keys += (keys.empty() ? "" : " ") + name;
            AddKeys(value[name], keys);
        }
    }

    int64_t Number(void* field, size_t size, int64_t lowest, int64_t highest) override
    {
        Take(field, size);
        return lowest + int64_t(uint64_t(++m_last) % (uint64_t(highest - lowest) + 1));
    }
    std::string Text(void* field, size_t size) override
    {
        Take(field, size);
        return std::to_string(++m_last);
    }

    // No two fields may share a byte.
    void Take(void* field, size_t size)
    {
        const char* first = static_cast<const char*>(field);
        const auto next = m_taken.lower_bound(first);
        const bool overlapsNext = next != m_taken.end() && next->first < first + size;
        const bool overlapsLast = next != m_taken.begin() && std::prev(next)->second > first;
        if ((overlapsNext || overlapsLast) && m_fault.empty())
            m_fault =
                "field number " + std::to_string(m_taken.size() + 1) + " of the list shares its member with another";
        m_taken[first] = first + size;
    }

    std::map<const char*, const char*> m_taken;
    int64_t m_last = 0;
    std::string m_fault;
};
