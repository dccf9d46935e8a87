// A device that a test is logged in to.
#pragma once

#include <algorithm>
#include <cstring>
#include <memory>

#include "tests/api/Session.h"

// As much of the record as its dwSize says, in memory of that size: who reads on behind it is found out. Whole for 0.
template <class Record>
std::shared_ptr<Record> CutShort(const Record& record)
{
    const size_t size = record.dwSize ? std::max(size_t{record.dwSize}, sizeof(record.dwSize)) : sizeof(record);
    void* const cut = std::memcpy(::operator new(size), &record, size);
    return {static_cast<Record*>(cut), [](void* memory) { ::operator delete(memory); }};
}

// An exported function: as it should go, and how it fails.
struct CallCase
{
    const char* method;  // of the device
    const char* answer;
    const char* sent;                           // what its parameters begin with
    int refused;                                // the error when the device refuses
    BOOL (*run)(QX_HANDLE session, bool good);  // not good: without a record or handle that it needs
};

class LoggedInTest : public SessionTest
{
protected:
    void SetUp() override
    {
        SessionTest::SetUp();
        session = Login();
        ASSERT_NE(session, 0);
        ASSERT_TRUE(device.WaitForCall("alarm.destroy"));  // the login's last word
        device.ClearCalls();
    }

    // Of a call that has just failed.
    static int ErrorOf(BOOL done) { return done ? QX_OK : QX_GetLastError(); }

    template <size_t N>
    void WorkAndFail(const CallCase (&calls)[N])
    {
        // What the device offers is asked once.
        for (const CallCase& call : calls) device.Answer(call.method, call.answer);
        for (const CallCase& call : calls) {
            SCOPED_TRACE(call.method);
            EXPECT_TRUE(call.run(session, true)) << QX_GetLastError();
            EXPECT_PRED2(Begins, device.LastCall(call.method).params.toCompactString(), call.sent);
            const int count = device.CallCount(call.method);
            EXPECT_FALSE(call.run(session, false));
            EXPECT_TRUE(QX_GetLastError() == QX_ERROR_PARAMETER || QX_GetLastError() == QX_ERROR_HANDLE);
            EXPECT_EQ(device.CallCount(call.method), count);
            device.Refuse(call.method);
            EXPECT_FALSE(call.run(session, true));
            EXPECT_EQ(QX_GetLastError(), call.refused);
            device.Answer(call.method, call.answer);
            EXPECT_FALSE(call.run(0, true));
            EXPECT_EQ(QX_GetLastError(), QX_ERROR_HANDLE);
        }
    }

    QX_HANDLE session = 0;

private:
    static bool Begins(const std::string& text, const std::string& start) { return text.starts_with(start); }
};
