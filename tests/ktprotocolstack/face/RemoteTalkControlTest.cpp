/*
 * Checks that action 1 packs as "Invite", that 0, 2 and -1 pack as an empty string, and that
 * action is the sole member written.
 */
#include "ktprotocolstack/face/RemoteTalkControl.h"

#include <gtest/gtest.h>

TEST(RemoteTalkControl, Actions)
{
    for (const auto& [action, text] : {std::pair{1, "Invite"}, {0, ""}, {2, ""}, {-1, ""}}) {
        Qorlix::Json::Value params;
        kt::face::PackRemoteTalkControl(params, {0, action});
        EXPECT_EQ(params["action"].asString(), text);
        EXPECT_EQ(params.size(), 1u);
    }
}
