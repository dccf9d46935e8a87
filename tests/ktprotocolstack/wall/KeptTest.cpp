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
        Kept<MatrixCameraEntry>({{"DeviceInfo.ActivationTime", "open: '2024-02-03 05:06:07' is gone"},
                                 {"DeviceInfo.Definition", "open: 2 becomes 'Standard'"},
                                 {"DeviceInfo.Hint", "open: 2 becomes 'Normal'"},
                                 {"DeviceInfo.HttpsPort", "open: 2 is gone"},
                                 {"DeviceInfo.Mac", "open: '2024-02-03 05:06:07' is gone"},
                                 {"DeviceInfo.ProtocolType", "open: 2 becomes 'Private'"},
                                 {"DeviceInfo.SoftwareVersion", "open: '2024-02-03 05:06:07' is gone"},
                                 {"DeviceInfo.Vendor", "open: 2 becomes 'Kelto'"}}),
        Kept<MonitorWallTvInfo>(),
        Kept<MonitorWallScreenConnection>(),
        Kept<MonitorWallScreenInPort>(),
        Kept<MonitorWallScreenParams>(),
        Kept<MonitorWallCollectionScheduleItem>(),
        Kept<MonitorWallOutputInfo>(),
        Kept<MonitorWallBlockInfo>(),
        Kept<MonitorWallInfo>(),
        Kept<MonitorWallSceneInfo>(),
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
    });
}

}  // namespace
