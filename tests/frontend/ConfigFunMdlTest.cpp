#include "frontend/ConfigFunMdl.h"

#include <gtest/gtest.h>

#include "frontend/DeviceFunMdl.h"
#include "frontend/Manager.h"
#include "tests/device/StandInDevice.h"

using namespace QX_QORLIX;

TEST(ConfigFunMdl, RestoresDefaults)
{
    StandInDevice device;
    for (const char* method :
         {"configManager.restore", "configManager.deleteFile", "accessControlManager.setSafeLevel"})
        device.Answer(method);
    CManager& manager = CManager::Instance();
    ASSERT_EQ(manager.Startup(1), QX_OK);
    const QX_LoginParam login{sizeof(login), "127.0.0.1", device.Port(), "admin", "secret", TRUE};
    QX_LoginResult result{sizeof(result)};
    {
        const auto session = manager.GetDeviceFunMdl()->CheckDevice(manager.GetDeviceFunMdl()->Login(&login, &result));
        ASSERT_TRUE(session);
        CConfigFunMdl& config = *manager.GetConfigFunMdl();

        QX_RestoreConfigParam names{sizeof(names), "General && Encode"};
        EXPECT_EQ(config.RestoreConfig(session.Get(), &names, 0), QX_OK);
        const DeviceCall restore = device.LastCall("configManager.restore");
        EXPECT_NE(restore.object, 0u);
        // The name list is split at "&&" without the blanks around it, so "General && Encode"
        // reaches the device as two entries.
        EXPECT_EQ(restore.params["names"][1u].asString(), "Encode");
        names.pszNames = "";
        EXPECT_EQ(config.RestoreConfig(session.Get(), &names, 0), QX_ERROR_FAILED);
        EXPECT_EQ(config.RestoreConfig(session.Get(), nullptr, 0), QX_ERROR_PARAMETER);

        EXPECT_EQ(config.DeleteConfigFile(session.Get(), 0), QX_OK);
        // Replaces the acceptance from the start, so the same call now fails.
        device.Refuse("configManager.deleteFile");
        EXPECT_EQ(config.DeleteConfigFile(session.Get(), 0), QX_ERROR_FAILED);

        const QX_SafeLevelParam level{sizeof(level), 200};
        EXPECT_EQ(config.SetSafeLevel(session.Get(), &level, 0), QX_OK);
        EXPECT_EQ(device.LastCall("accessControlManager.setSafeLevel").params["level"].asInt(), 200);
        EXPECT_EQ(config.SetSafeLevel(session.Get(), nullptr, 0), QX_ERROR_PARAMETER);
    }
    EXPECT_EQ(manager.Cleanup(), QX_OK);
}
