#include "Utils/NameTables.h"

#include <gtest/gtest.h>

#include <string>

using namespace Qorlix::Utils;

namespace {

int SensorType(const char* name)
{
    int type = 99;
    GetSensorTypeIndex(name, &type);
    return type;
}

int SensorUnit(const char* name)
{
    int unit = 99;
    GetSensorUnitIndex(name, &unit);
    return unit;
}

int VendorProtocol(const char* name)
{
    return ConvertStringToVendorProtocol(name);
}

TEST(NameTables, NamesGiveTheirNumbers)
{
    const struct
    {
        int (*convert)(const char*);
        const char* name;
        int number;
    } cases[] = {
        {SensorType, "doormagnetism", 0},
        {SensorType, "KeypressSensor", 48},
        {SensorType, "CasePreventRemove", 52},
        {SensorType, "Door", -1},
        {SensorType, "", -1},
        {SensorType, nullptr, -1},
        {SensorUnit, "PERCENT", 3},
        {SensorUnit, "", -1},
        {SensorUnit, nullptr, -1},
        {GetStoragePartitionType, "ReadWrite", 4097},
        {GetStoragePartitionType, "READWRITE-2", 4097},
        {GetStoragePartitionType, "ReadWrit", 0},
        {GetStoragePartitionType, "ReadOnly", 4098},
        {GetStoragePartitionType, "ReadOnly2", 0},
        {GetStoragePartitionType, "NASFTP-1", 4102},
        {GetStoragePartitionType, "NASFTP", 0},
        {GetStoragePartitionType, "nascloud-backup", 4106},
        {GetStoragePartitionType, "", 0},
        {GetStoragePartitionType, nullptr, 0},
        {VendorProtocol, "ONVIF", 22},
        {VendorProtocol, "MULTICASTTS", 85},
        {VendorProtocol, "Multicast", 79},
        {VendorProtocol, "GB28181", 0},
        {VendorProtocol, nullptr, 0},
        {GetPlayModeType, "TOUR", 0},
        {GetPlayModeType, "realtime", 1},
        {GetPlayModeType, "", 2},
        {GetPlayModeType, nullptr, 2},
        {GetDisconnectReason, "offline", 11},
        {GetDisconnectReason, "NotSD", 13},
        {GetDisconnectReason, "AuthorizationError", 19},
        {GetDisconnectReason, "", 12},
        {GetDisconnectReason, nullptr, 12},
        {GetResolutionType, "1080p", 18},
        {GetResolutionType, "2CIF", 2},
        {GetResolutionType, "320x176", 37},
        {GetResolutionType, "4K", 255},
        {GetResolutionType, nullptr, 255},
        {GetStatusCodeByName, "channelnotadd", 1001},
        {GetStatusCodeByName, "ResourceLimited", -1},
        {GetStatusCodeByName, nullptr, -1},
    };
    for (const auto& c : cases) EXPECT_EQ(c.convert(c.name), c.number) << (c.name ? c.name : "null");
}

TEST(NameTables, ResolutionsGiveTheirFirstName)
{
    EXPECT_STREQ(GetResolutionName(2), "BCIF");
    EXPECT_STREQ(GetResolutionName(17), "720");
    EXPECT_STREQ(GetResolutionName(19), "1_3M");
    EXPECT_STREQ(GetResolutionName(38), "Original");
    for (int type = 0; type < 38; ++type) EXPECT_EQ(GetResolutionType(GetResolutionName(type)), type);
}

TEST(NameTables, VendorProtocolsGiveTheirNames)
{
    int named = 0;
    for (int protocol = 0; protocol < 256; ++protocol) {
        char name[64]{};
        ConvertVendorProtocolToString(uint8_t(protocol), name, sizeof(name));
        if (!*name) continue;
        ++named;
        EXPECT_EQ(ConvertStringToVendorProtocol(name), protocol);
    }
    EXPECT_EQ(named, 71);

    const auto copy = [](uint8_t protocol, int room) {
        std::string buffer = "######";
        ConvertVendorProtocolToString(protocol, buffer.data(), room);
        return buffer;
    };
    EXPECT_EQ(copy(22, 4), std::string("Onv\0##", 6));
    EXPECT_EQ(copy(22, 1), std::string("\0#####", 6));
    EXPECT_EQ(copy(22, 0), "######");
    EXPECT_EQ(copy(55, 6), "######");
    ConvertVendorProtocolToString(22, nullptr, 6);
}

TEST(NameTables, AlarmPointsGiveEventCodes)
{
    int known = 0;
    for (uint32_t point = 0; point < 300; ++point) known += ConvertAlarmPointTypeToEventCode(point) != -1;
    EXPECT_EQ(known, 42);
    EXPECT_EQ(ConvertAlarmPointTypeToEventCode(13), 0x210F);
    EXPECT_EQ(ConvertAlarmPointTypeToEventCode(25), 8473);
    EXPECT_EQ(ConvertAlarmPointTypeToEventCode(202), 8583);
    for (int point : {-1, 0, 8, 9, 21, 24, 29, 31, 37, 155, 203}) {
        EXPECT_EQ(ConvertAlarmPointTypeToEventCode(uint32_t(point)), -1) << point;
    }
}

}  // namespace
