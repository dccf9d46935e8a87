// A device that a test is logged in to.
#pragma once

#include "tests/api/Session.h"

class LoggedInTest : public SessionTest
{
protected:
    void SetUp() override
    {
        SessionTest::SetUp();
        session = Login();
        ASSERT_NE(session, 0);
        ASSERT_TRUE(device.WaitForCall("alarm.destroy"));  // the login's last word
        device.ClearCalls();
    }

    // Of a call that has just failed.
    static int ErrorOf(BOOL done) { return done ? QX_OK : QX_GetLastError(); }

    QX_HANDLE session = 0;
};
