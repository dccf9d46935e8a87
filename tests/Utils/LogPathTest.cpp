#include "Utils/LogPath.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>

using namespace KTTools;

TEST(LogPath, IsPlacedBesideTheProgram)
{
    char root[] = "/tmp/qorlix-XXXXXX";
    ASSERT_NE(nullptr, mkdtemp(root));
    std::string base = std::string(root) + "/app/bin";
    ASSERT_TRUE(MakeDirectories(base));

    const struct
    {
        std::string path, directory, name;
    } kCases[] = {
        {"./sdk_log/sdk_log.log", base + "/sdk_log/", "sdk_log.log"},
        {"app.log", base + "/", "app.log"},
        {"../logs/app.log", std::string(root) + "/app/logs/", "app.log"},
        {"..\\logs\\app.log", std::string(root) + "/app/logs/", "app.log"},
        {std::string(root) + "/a/../b/app.log", std::string(root) + "/a/../b/", "app.log"},
        {"/proc/none/app.log", base + "/Log/", "MyLog.log"},
    };
    for (const auto& c : kCases) {
        LogPath place = SetupLogPath(c.path, base);
        EXPECT_EQ(c.directory, place.directory) << c.path;
        EXPECT_EQ(c.name, place.name) << c.path;
        EXPECT_TRUE(std::filesystem::is_directory(place.directory)) << c.path;
    }
    std::filesystem::remove_all(root);
}

TEST(LogPath, StopsAtTheRoot)
{
    EXPECT_EQ("/", ResolveRelativeDirectory("../../..", "/opt/app/bin"));
    EXPECT_EQ("/opt/app/bin/Log/", ResolveRelativeDirectory("../../../..", "/opt/app/bin"));
    EXPECT_EQ("/a/Log/", ResolveRelativeDirectory("../logs", "/a"));
}

TEST(LogPath, KnowsTheProgram)
{
    EXPECT_EQ(std::filesystem::read_symlink("/proc/self/exe").parent_path(), GetModuleDirectory());
}
