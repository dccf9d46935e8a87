#include "ktprotocolstack/devices/VideoOutput.h"

#include "tests/Echo.h"

using namespace kt::devices;
using Qorlix::Json::Value;

TEST(VideoOutput, DeliversFiles)
{
    const auto delivery = std::make_unique<QX_DeliveryFileParam>();
    const auto pack = [&] {
        Value params;
        EXPECT_TRUE(PackDeliveryFileParams(delivery.get(), params));
        return params;
    };
    EXPECT_TRUE(pack()["FileList"].isArray());

    delivery->dwSize = sizeof(*delivery);
    delivery->emMode = QX_DELIVERY_MODE_ALONE;
    delivery->stuStartTime = {2023, 6, 1, 12, 30, 0};
    delivery->nFileNum = 5;
    delivery->stuFiles[0] = {QX_DELIVERY_FILE_AUDIO, "u", 3, 1, "x"};
    delivery->emType = 7;
    delivery->bEnable = 5;
    Value params = pack();
    EXPECT_EQ(params["StartTime"].asString(), "2023-06-01 12:30:00");
    EXPECT_EQ(params["Mode"].asString(), "Alone");
    EXPECT_EQ(params["Type"].asString(), "");
    EXPECT_TRUE(params["Enable"].isBool() && params["Enable"].asBool());
    EXPECT_EQ(params["TimeSection"].size(), 7u);
    EXPECT_EQ(params["FileList"].size(), 5u);
    EXPECT_EQ(
        params["FileList"][0].toCompactString(),
        "{ \"FileType\" : \"Audio\", \"PlayWithMode\" : 1, \"Sustain\" : 3, \"URL\" : \"u\", \"URLEx\" : \"x\" }\n");

    delivery->nFileNumEx = 1;
    delivery->stuFilesEx[0].stuTimeSection.bHoliday = 1;
    delivery->stuFilesEx[0].nID = 9;
    params = pack();
    EXPECT_EQ(params["FileList"].size(), 1u);
    EXPECT_EQ(params["FileList"][0]["TimeSection"].size(), 8u);
    EXPECT_EQ(params["FileList"][0]["ID"].asInt(), 9);
    delivery->nFileNumEx = -1;
    EXPECT_EQ(pack()["FileList"].size(), 128u);

    // An older record ends before the further files.
    delivery->dwSize = offsetof(QX_DeliveryFileParam, nFileNumEx);
    EXPECT_EQ(pack()["FileList"].size(), 5u);
    EXPECT_FALSE(pack()["Enable"].asBool());
    EXPECT_FALSE(PackDeliveryFileParams(nullptr, params));
}

TEST(VideoOutput, TimedFiles)
{
    EXPECT_TRUE(Echo::Of<DeliveryFileTimedParam>());
    const auto delivery = std::make_unique<DeliveryFileTimedParam>();
    Value params;
    EXPECT_TRUE(PackDeliveryFileTimedParams(delivery.get(), params));
    EXPECT_FALSE(params.isMember("FileList"));

    delivery->fileCount = 2;
    delivery->files[0].Sustain = delivery->files[1].Sustain = 5;
    delivery->dwSize = offsetof(DeliveryFileTimedParam, files[1]);  // an older record
    EXPECT_TRUE(PackDeliveryFileTimedParams(delivery.get(), params));
    EXPECT_EQ(params["FileList"][0]["Sustain"].asInt(), 5);
    EXPECT_EQ(params["FileList"][1]["Sustain"].asInt(), 0);
}
