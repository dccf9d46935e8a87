// A started library and a device to log in to, for tests of the exported functions.
#pragma once

#include <gtest/gtest.h>

#include <chrono>
#include <condition_variable>
#include <functional>
#include <mutex>
#include <string>
#include <vector>

#include "Json/Reader.h"
#include "api/Qorlix.h"
#include "tests/device/StandInDevice.h"

// What callbacks have reported, and the wait for it.
template <class T>
class Reports
{
public:
    void Add(T report)
    {
        const std::lock_guard lock(m_mutex);
        m_reports.push_back(std::move(report));
        m_changed.notify_all();
    }
    // What has come when there are `count` of them, or after the time.
    std::vector<T> Wait(size_t count, int milliseconds = 60000)
    {
        std::unique_lock lock(m_mutex);
        m_changed.wait_for(lock, std::chrono::milliseconds(milliseconds), [&] { return m_reports.size() >= count; });
        return m_reports;
    }

private:
    std::mutex m_mutex;
    std::condition_variable m_changed;
    std::vector<T> m_reports;
};

class SessionTest : public testing::Test
{
protected:
    void SetUp() override
    {
        ASSERT_TRUE(QX_Startup(2));
        SetTimes();
    }
    void TearDown() override
    {
        EXPECT_EQ(QX_Cleanup(), QX_OK);
        EXPECT_EQ(device.Complaints(), std::vector<std::string>());
    }

    // Where an answer is expected, the time for it must not run out on a busy machine.
    static void SetTimes(int waitTime = 60000)
    {
        const QX_NetworkParam param{sizeof(param), waitTime, 2000, 1, waitTime, 0};
        QX_SetNetworkParam(&param);
    }

    QX_LoginParam Param() const
    {
        QX_LoginParam param{sizeof(param), "127.0.0.1", device.Port(), "admin", "secret"};
        param.bSkipRedirect = TRUE;
        return param;
    }
    QX_HANDLE Login(const QX_LoginParam& param, QX_LoginResult* result = nullptr) const
    {
        QX_LoginResult ignored{sizeof(ignored)};
        return QX_Login(&param, result ? result : &ignored);
    }
    QX_HANDLE Login() const { return Login(Param()); }

    // Sends a request of the test's own; the answer's whole text comes back, or "" with the last error set.
    static std::string Transmit(QX_HANDLE session, const std::string& request, int waitTime = 0, bool secure = false,
                                const std::string& binary = {})
    {
        std::string answer(1 << 20, 0);
        QX_TransmitInParam in{sizeof(in),    request.data(),     int(request.size()),
                              binary.data(), int(binary.size()), secure};
        QX_TransmitOutParam out{sizeof(out), answer.data(), int(answer.size())};
        if (!QX_TransmitInfo(session, &in, &out, waitTime)) return {};
        answer.resize(out.nOutJsonLength + out.nOutBinaryLength);
        return answer;
    }

    StandInDevice device;
};
