#include "Utils/AnswerError.h"

#include <gtest/gtest.h>

using namespace Qorlix;

TEST(AnswerError, TranslatesDeviceCodes)
{
    struct
    {
        uint32_t device;
        int32_t library;
    } const cases[] = {
        {0x11030001, int32_t(0x80000007)}, {0x130B0001, int32_t(0x80000018)},
        {0xF0070000, int32_t(0x80000437)}, {0x11350000, -1},
        {0, int32_t(0x80000015)},          {0x12345678, int32_t(0x80000015)},
    };
    for (const auto& row : cases) {
        Json::Value answer;
        answer["error"]["code"] = row.device;
        EXPECT_EQ(Utils::ParseAnswerError(answer), row.library) << std::hex << row.device;
    }
    EXPECT_EQ(Utils::ParseAnswerError(Json::Value()), int32_t(0x80000015));

    int32_t code = 5;
    EXPECT_TRUE(Utils::LookupDeviceErrorCode(0, &code, 1));
    EXPECT_EQ(code, 0);
    code = 5;
    EXPECT_FALSE(Utils::LookupDeviceErrorCode(0x12345678, &code, 1));
    EXPECT_EQ(code, 5);
}
