#include "ktprotocolstack/devices/DrawOverlay.h"
#include "ktprotocolstack/devices/LocationCalibrate.h"
#include "ktprotocolstack/devices/NetApp.h"
#include "ktprotocolstack/devices/NetworkSnifferManager.h"
#include "ktprotocolstack/devices/OnlineUpgrade.h"
#include "ktprotocolstack/devices/OrganizationManager.h"
#include "ktprotocolstack/devices/PasswdFind.h"
#include "ktprotocolstack/devices/RadarAdaptor.h"
#include "ktprotocolstack/devices/SplitLayout.h"
#include "ktprotocolstack/devices/TransCode.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::devices;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<DrawTextInfo>(),
        Kept<DrawRegionInfo>(),
        Kept<CalibratePoint>(),
        Kept<CalibrateInfo>(),
        Kept<WlanConfig>(),
        Kept<ServerCertificateConfig>(),
        Kept<PortMappingConfig>(),
        Kept<SnifferIdParam>(),
        Kept<OnlineUpgradeFlag>(),
        Kept<OrganizationLogicObject>({{"controlID", "open: '2024-02-03 05:06:07' is gone"}}),
        Kept<OrganizationDirectory>(),
        Kept<OrganizationNode>(),
        Kept<PasswordResetEnable>(),
        Kept<RadarRFIDMode>(),
        Kept<SplitLayoutModeInfoList>({{"info.name", "open: '3' becomes '2024-02-03 05:06:07'"},
                                       {"info.windows.logicChannel", "open: 9 becomes 2"},
                                       {"info.windows.rect", "open: 5 becomes 0"},
                                       {"info.windows.zOrder", "open: 10 becomes 2"},
                                       {"mode", "open: 23 is gone"},
                                       {"res.info.name", "open: '2024-02-03 05:06:07' is gone"},
                                       {"res.info.windows.logicChannel", "open: 2 is gone"},
                                       {"res.info.windows.rect", "open: 2 is gone"},
                                       {"res.info.windows.zOrder", "open: 2 is gone"},
                                       {"res.mode", "open: 2 is gone"}}),
        Kept<TransCodeVirtualChannel>(),
    });
}

}  // namespace
