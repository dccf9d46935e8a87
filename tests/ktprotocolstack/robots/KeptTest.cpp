/*
 * Hands three robot record types to ExpectKept in one test, listing for RobotMediaFileInfo two
 * member paths whose spelling differs between what is sent and what is told.
 */
#include "ktprotocolstack/robots/Robot.h"
#include "ktprotocolstack/robots/RobotMediaFileManager.h"
#include "ktprotocolstack/robots/RobotTaskManager.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::robots;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<RobotWorkModeParam>(),
        Kept<RobotMediaFileInfo>({{"fileDescription.TargetType", "is sent as targetType"},
                                  {"fileDescription.targetType", "is told as TargetType"}}),
        Kept<RobotTaskInfo>(),
    });
}

}  // namespace
