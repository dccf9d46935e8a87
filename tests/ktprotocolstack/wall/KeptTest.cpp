#include "ktprotocolstack/wall/LogicDeviceManager.h"
#include "ktprotocolstack/wall/MonitorWall.h"
#include "ktprotocolstack/wall/MonitorWallCollection.h"
#include "ktprotocolstack/wall/MonitorWallScene.h"
#include "ktprotocolstack/wall/Programme.h"
#include "ktprotocolstack/wall/ProgrammePlan.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::wall;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<MatrixCameraEntry>(),
        Kept<MonitorWallTvInfo>(),
        Kept<MonitorWallScreenConnection>(),
        Kept<MonitorWallScreenInPort>(),
        Kept<MonitorWallScreenParams>(),
        Kept<MonitorWallCollectionScheduleItem>(),
        KeptCopy<CopyMonitorWallOutput, MonitorWallOutputInfo>(),
        KeptCopy<CopyMonitorWallBlock, MonitorWallBlockInfo>(),
        KeptCopy<CopyMonitorWall, MonitorWallInfo>(),
        KeptCopy<CopyMonitorWallScene, MonitorWallSceneInfo>(),
        Kept<ProgrammeTextInfo>(),
        Kept<ProgrammeNoteInfo>(),
        Kept<ProgrammeVideoElementInfo>(),
        Kept<ProgrammePictureElementInfo>(),
        Kept<ProgrammeTextElementInfo>(),
        Kept<ProgrammeBlankElementInfo>(),
        Kept<ProgrammeDeviceElementInfo>(),
        Kept<ProgrammePdfElementInfo>(),
        Kept<ProgrammeAudioElementInfo>(),
        Kept<ProgrammeInfo>(),
        Kept<ProgrammeLogoInfo>(),
        Kept<ProgrammeBarInfo>(),
        Kept<CanvasLayoutInfo>(),
        Kept<OrdinaryProgrammeInfo>(),
        Kept<ProgrammeIdInfo>(),
        Kept<ProgrammeRecordInfo>(),
        Kept<OrdinaryProgrammeRecordInfo>(),
        Kept<ImmediatePlanInfo>(),
        Kept<TimerPlanInfo>(),
        Kept<ProgrammePlanIdInfo>(),
        Kept<MonitorWallPowerScheduleInfo>(),
        Kept<MonitorWallScreenControlInfo>(),
        Kept<MonitorWallBackgroundColorInfo>(),
        Kept<MonitorWallCollectionScheduleInfo>(),
        Kept<MonitorWallDisplayModeInfo>(),
    });
}

}  // namespace
