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
        Kept<RobotMediaFileInfo>(
            {{"fileDescription.TargetType", "open: 2 is gone"}, {"fileDescription.targetType", "open: 6 becomes 2"}}),
        Kept<RobotTaskInfo>(),
    });
}

}  // namespace
