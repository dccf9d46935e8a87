#include "ktprotocolstack/devices/DrawOverlay.h"
#include "ktprotocolstack/devices/EncodeGroup.h"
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
        Kept<EncodeGroupSource>({{"DeviceInfo", "is not sent beside DeviceID"}}),
        Kept<OrganizationLogicObject>(),
        Kept<OrganizationDirectory>(),
        Kept<OrganizationNode>(),
        Kept<PasswordResetEnable>(),
        Kept<RadarRFIDMode>(),
        Kept<SplitLayoutModeInfoList>(
            {{"res", "is sent as two lists"}, {"mode", "is one of them"}, {"info", "the other"}}),
        Kept<TransCodeVirtualChannel>(),
    });
}

}  // namespace
