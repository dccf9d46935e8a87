#include "ktprotocolstack/video/DevVideoAnalyse.h"
#include "ktprotocolstack/video/Encode.h"
#include "ktprotocolstack/video/Ptz.h"
#include "ktprotocolstack/video/PtzFunc.h"
#include "ktprotocolstack/video/PtzViewRange.h"
#include "ktprotocolstack/video/RadiometryManager.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::video;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<TemplateImageInfo>(),
        Kept<EncodeSmoothInfo>(),
        Kept<PtzPresetInfo>(),
        Kept<PanGroupInfo>(),
        Kept<PtzFuncPreset>(),
        Kept<LightModeSetting>(),
        Kept<ThermometryRuleTable>(),
        Kept<TemperStatisticsTable>(),
        Kept<ThermometryOptions>(),
        Kept<LaneLockStateList>({{"StateList.VoltageState", "the device measures it"}}),
        Kept<PresetQueryResult>(),
        Kept<PtzTourInfo>(),
        Kept<PanGroupList>(),
    });
}

}  // namespace
