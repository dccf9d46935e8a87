// Runs the openssl program in a temporary folder.
#pragma once

#include <gtest/gtest.h>
#include <stdlib.h>

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <string>

#include "Utils/OpensslLoader.h"

class OpensslProgram : public testing::Test
{
protected:
    void SetUp() override
    {
        if (system("openssl version >/dev/null 2>&1") != 0) GTEST_SKIP() << "no openssl program";
        char name[] = "/tmp/qorlix-test-XXXXXX";
        ASSERT_NE(nullptr, mkdtemp(name));
        m_folder = name;
        ASSERT_TRUE(Qorlix::Utils::OpensslMgr::Instance()->LoadSystemLibraries());
    }
    void TearDown() override
    {
        if (!m_folder.empty()) std::filesystem::remove_all(m_folder);
    }

    // Output of "openssl ...", run in the folder.
    std::string Run(const std::string& arguments) const
    {
        const std::string command = "cd " + m_folder + " && openssl " + arguments + " 2>/dev/null";
        FILE* const pipe = popen(command.c_str(), "r");
        std::string output;
        char buffer[4096];
        while (const size_t count = fread(buffer, 1, sizeof buffer, pipe)) output.append(buffer, count);
        EXPECT_EQ(0, pclose(pipe)) << command;
        return output;
    }
    std::string PathOf(const std::string& file) const { return m_folder + "/" + file; }

    std::string m_folder;
};
