// What some work writes to the log.
#pragma once

#include <gtest/gtest.h>

#include <string>

#include "Utils/Log.h"

template <class Work>
std::string Logged(Work work)
{
    const KTTools::LogSettings toOutput{.nOutputMode = 2, .nLevel = 2};
    testing::internal::CaptureStdout();
    KTTools::OpenSdkLog(&toOutput);
    work();
    KTTools::CloseSdkLog();
    return testing::internal::GetCapturedStdout();
}
