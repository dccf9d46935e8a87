#include <gtest/gtest.h>

#include "frontend/DeviceFunMdl.h"
#include "frontend/Manager.h"
#include "frontend/TalkFunMdl.h"
#include "tests/device/StandInDevice.h"

using namespace QX_QORLIX;

TEST(TalkControl, ReachesThePeer)
{
    StandInDevice device;
    device.Answer("VideoTalkPeer.refuse");
    device.Answer("VideoTalkPeer.remoteTalkControl");
    CManager& manager = CManager::Instance();
    ASSERT_EQ(manager.Startup(1), QX_OK);
    {
        const QX_LoginParam in{sizeof(in), "127.0.0.1", device.Port(), "admin", "secret", TRUE};
        QX_LoginResult out{sizeof(out)};
        const auto session = manager.GetDeviceFunMdl()->CheckDevice(manager.GetDeviceFunMdl()->Login(&in, &out));
        ASSERT_TRUE(session);
        CTalkFunMdl& talk = *manager.GetTalkFunMdl();

        const QX_TalkRefuseParam channel{sizeof(channel), 2}, noChannel{4, 2};
        EXPECT_EQ(talk.RefuseTalk(session.Get(), &channel, 0), QX_OK);
        EXPECT_EQ(device.LastCall("VideoTalkPeer.factory.instance").params["Channel"].asString(), "2");
        EXPECT_EQ(talk.RefuseTalk(session.Get(), &noChannel, 0), QX_OK);
        EXPECT_EQ(device.LastCall("VideoTalkPeer.factory.instance").params["Channel"].asString(), "0");
        EXPECT_EQ(talk.RefuseTalk(session.Get(), nullptr, 0), QX_ERROR_PARAMETER);
        EXPECT_EQ(talk.RefuseTalk(nullptr, &channel, 0), QX_ERROR_HANDLE);

        const QX_RemoteTalkControlParam invite{0, QX_REMOTE_TALK_INVITE};
        EXPECT_EQ(talk.RemoteTalkControl(session.Get(), &invite, 0), QX_OK);
        const DeviceCall call = device.LastCall("VideoTalkPeer.remoteTalkControl");
        EXPECT_EQ(call.params["action"].asString(), "Invite");
        EXPECT_NE(call.object, 0u);
        EXPECT_TRUE(device.WaitForCall("VideoTalkPeer.destroy", 3));
        device.Refuse("VideoTalkPeer.remoteTalkControl");
        EXPECT_EQ(talk.RemoteTalkControl(session.Get(), &invite, 0), QX_ERROR_ANSWER);
        device.Refuse("VideoTalkPeer.factory.instance");
        EXPECT_EQ(talk.RemoteTalkControl(session.Get(), &invite, 0), QX_ERROR_FAILED);
    }
    EXPECT_EQ(manager.Cleanup(), QX_OK);
}
