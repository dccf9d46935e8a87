#include "ktprotocolstack/site/AccessoryDetail.h"
#include "ktprotocolstack/site/LaserDistMeasure.h"
#include "ktprotocolstack/site/LowRateWPAN.h"
#include "ktprotocolstack/site/MasterSlaveTracker.h"
#include "ktprotocolstack/site/PositionManager.h"
#include "ktprotocolstack/site/SCADA.h"
#include "ktprotocolstack/site/ScreenSettings.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::site;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<AccessoryRelayInfo>(),
        Kept<AccessoryArmingInfo>(),
        Kept<AccessoryHeartbeatInfo>(),
        Kept<AccessoryCapsInfo>(),
        Kept<AccessoryLockInfo>(),
        Kept<AccessoryCardReaderInfo>(),
        Kept<AccessoryImageInfo>(),
        Kept<AccessoryExternalWifiInfo>(),
        Kept<AccessoryWifiInfo>(),
        Kept<AccessoryOverTemperatureInfo>(),
        Kept<AccessoryButtonInfo>(),
        Kept<AccessoryDetailInfo>({{"ExPowerState", "a state, and 2 says that it is not known"}}),
        Kept<LaserDistBlendConfig>(),
        Kept<AccessoryStatusParam>(),
        Kept<MasterSlaveGroupInfo>(),
        Kept<MasterSlaveTokenInfo>(),
        Kept<PositionAddressInfo>(),
        Kept<SCADAThresholdInfo>(),
        Kept<ColorModeSwitchItem>(),
        Kept<FlowCountOSDConfig>(),
    });
}

}  // namespace
