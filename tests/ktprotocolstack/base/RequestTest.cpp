#include "ktprotocolstack/base/Request.h"

#include <gtest/gtest.h>

#include "tests/Exchange.h"

using namespace kt;

namespace {

struct ArmParam
{
    uint32_t dwSize;
    int32_t nArea;
};
void Fields(Io& io, ArmParam& param)
{
    io("area", param.nArea);
}

using CReqSetArm = Request<"AlarmRegion.setArmMode", ArmParam, ArmParam>;
using CReqArmInstance = Instance<"AlarmRegion.factory.instance">;
using CReqArmAttach = Attach<"AlarmRegion.attach", "client.notifyArm", ArmParam, "Config">;
using CReqArmDetach = Detach<"AlarmRegion.detach">;

}  // namespace

TEST(CatalogueRequest, WritesItsEnvelope)
{
    CReqSetArm arm;
    arm.in.nArea = 3;
    arm.SetRequestInfo(RequestInfo{7, 8, 0});
    EXPECT_EQ(
        TextOf(arm),
        "{ \"id\" : 8, \"method\" : \"AlarmRegion.setArmMode\", \"params\" : { \"area\" : 3 }, \"session\" : 7 }\n");
    CReqArmInstance instance;
    instance.SetTarget("panel");
    EXPECT_EQ(TextOf(instance),
              "{ \"id\" : 0, \"method\" : \"AlarmRegion.factory.instance\", \"params\" : null, \"session\" : 0, "
              "\"target\" : \"panel\" }\n");
}

TEST(CatalogueRequest, ReadsAnswers)
{
    CReqSetArm arm;
    EXPECT_EQ(Receive(arm, "{\"result\":true,\"params\":{\"area\":4}}"), 0);
    EXPECT_EQ(arm.out.nArea, 4);
    EXPECT_EQ(arm.out.dwSize, sizeof(ArmParam));
    EXPECT_EQ(Receive(arm, "{\"result\":false,\"params\":{\"area\":5},\"error\":{\"code\":285409281}}"),
              QX_ERROR_PARAMETER);
    EXPECT_EQ(arm.out.nArea, 4);
    EXPECT_EQ(Receive(arm, "{}"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(arm, "no JSON"), QX_ERROR_ANSWER);
    EXPECT_EQ(arm.Deserialize(nullptr, 0), QX_ERROR_ANSWER);

    CReqArmInstance instance;
    EXPECT_EQ(Receive(instance, "{\"result\":12345}"), 0);
    EXPECT_EQ(instance.GetObject(), 12345u);
    EXPECT_NE(TextOf(instance).find("\"object\" : 12345"), std::string::npos);
}

TEST(CatalogueRequest, SubscriptionTakesItsAnswerThenNotifications)
{
    CReqArmAttach attach;
    attach.SetRequestInfo(RequestInfo{7, 8, 9});
    EXPECT_NE(TextOf(attach).find("\"params\" : { \"proc\" : 8 }"), std::string::npos);
    EXPECT_EQ(Receive(attach, "{\"result\":true,\"params\":{\"SID\":77}}"), 0);
    EXPECT_EQ(attach.GetSID(), 77u);
    EXPECT_FALSE(attach.IsNotified());
    EXPECT_EQ(Receive(attach, "{\"method\":\"client.notifyArm\",\"params\":{\"Config\":{\"area\":2}}}"), 0);
    EXPECT_TRUE(attach.IsNotified());
    EXPECT_EQ(attach.out.nArea, 2);
    EXPECT_EQ(Receive(attach, "{\"method\":\"client.notifyOther\",\"params\":{}}"), QX_ERROR_ANSWER);

    CReqArmDetach detach;
    detach.in.SID = attach.GetSID();
    EXPECT_NE(TextOf(detach).find("\"params\" : { \"SID\" : 77 }"), std::string::npos);
}
