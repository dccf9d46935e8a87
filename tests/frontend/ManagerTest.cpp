#include "frontend/Manager.h"

#include <gtest/gtest.h>

#include <sched.h>

#include <future>
#include <thread>

#include "TPLayer/TPEngine.h"
#include "Utils/Thread.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/LastError.h"
#include "tests/device/StandInDevice.h"

using namespace QX_QORLIX;

TEST(Manager, AsksWhatADeviceHas)
{
    StandInDevice device;
    CManager& manager = CManager::Instance();
    ASSERT_EQ(manager.Startup(1), QX_OK);
    {
        const QX_LoginParam in{sizeof(in), "127.0.0.1", device.Port(), "admin", "secret", TRUE};
        QX_LoginResult out{sizeof(out)};
        const auto session = manager.GetDeviceFunMdl()->CheckDevice(manager.GetDeviceFunMdl()->Login(&in, &out));
        ASSERT_TRUE(session);
        const auto offers = [&](const char* method) {
            CLastError::SetLastError(QX_OK);
            return manager.IsMethodSupported(session.Get(), "door.listMethod", method, 60000)
                       ? 1
                       : CLastError::GetLastError();
        };
        EXPECT_EQ(offers("door.open"), QX_ERROR_NOT_SUPPORTED);
        device.Methods("door", {"door.open"});
        EXPECT_EQ(offers("door.open"), 1);
        EXPECT_EQ(offers(nullptr), QX_ERROR_PARAMETER);
        device.Refuse("door.listMethod");
        EXPECT_EQ(offers("door.open"), QX_OK);

        std::vector<std::string> names;
        device.Answer("configManager.getMemberNames", R"({"names":["General"]})");
        EXPECT_EQ(manager.GetConfigMemberNames(session.Get(), &names, 60000), QX_OK);
        EXPECT_EQ(names, std::vector<std::string>{"General"});
        device.Refuse("configManager.getMemberNames", 1);
        EXPECT_EQ(manager.GetConfigMemberNames(session.Get(), &names, 60000), QX_ERROR_FAILED);
    }
    EXPECT_EQ(manager.Cleanup(), QX_OK);
}

// It stands still between two runs: a new link would soon count as silent.
TEST(Manager, StartsItsClockFirst)
{
    CManager& manager = CManager::Instance();
    cpu_set_t before, one;
    sched_getaffinity(0, sizeof(before), &before);
    CPU_ZERO(&one);
    CPU_SET(sched_getcpu(), &one);
    sched_setaffinity(0, sizeof(one), &one);  // the new threads have to wait
    for (int i = 0; i < 20; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
        const uint32_t start = KTTools::GetMillisecondTicks();
        ASSERT_EQ(manager.Startup(1), QX_OK);
        EXPECT_GE(int32_t(NET_TOOL::GetCachedMillisecondTicks() - start), 0);
        EXPECT_EQ(manager.Cleanup(), QX_OK);
    }
    sched_setaffinity(0, sizeof(before), &before);
}

TEST(Manager, KeepsEveryNetworkSetting)
{
    CDeviceFunMdl devices(&CManager::Instance());
    const auto held = [&] {
        const QX_NetworkParam p = devices.GetNetworkParam();
        return std::vector{p.nWaitTime, p.nConnectTime, p.nConnectTryNum, p.nLoginQueryTime, p.nPacketBufferSize};
    };
    EXPECT_EQ(held(), (std::vector{5000, 1500, 1, 1000, 256000}));
    const QX_NetworkParam other{sizeof(other), 1, 2, 3, 4, 5};
    devices.SetNetworkParam(&other);
    EXPECT_EQ(held(), (std::vector{1, 2, 3, 4, 5}));
}

TEST(TaskThread, GoesOnAfterAnException)
{
    TaskThread thread;
    ASSERT_TRUE(thread.Start());
    std::promise<void> ran;
    thread.Post([] { throw std::bad_alloc(); });
    thread.Post([&] { ran.set_value(); });
    EXPECT_EQ(ran.get_future().wait_for(std::chrono::minutes(1)), std::future_status::ready);
    thread.Stop();
}
