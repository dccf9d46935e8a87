#include "frontend/Include/Subscription.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(Subscription, IsTriedLessOftenTheLongerItIsRefused)
{
    const std::pair<std::chrono::milliseconds, std::chrono::seconds> cases[] = {
        {0ms, 1s}, {15s, 1s}, {80500ms, 10s}, {8min, 60s}, {24h, 60s}};
    for (const auto& [refused, pause] : cases) EXPECT_EQ(QX_QORLIX::RestorePause(refused), pause);
}
