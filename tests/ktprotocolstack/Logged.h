// What some work writes to the log, up to a level.
#pragma once

#include <gtest/gtest.h>

#include <string>

#include "Utils/Log.h"

template <class Work>
std::string Logged(Work work, int level = 2)
{
    const KTTools::LogSettings toOutput{.nOutputMode = 2, .nLevel = level};
    testing::internal::CaptureStdout();
    KTTools::OpenSdkLog(&toOutput);
    work();
    KTTools::CloseSdkLog();
    return testing::internal::GetCapturedStdout();
}
