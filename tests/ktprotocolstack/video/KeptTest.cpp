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
        Kept<PtzPresetInfo>({{"Name",
                              "open: the record holds 70 characters and sends "
                              "'Otherxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxxx..."}}),
        Kept<PanGroupInfo>(),
        Kept<PtzFuncPreset>(),
        Kept<LightModeSetting>(),
        Kept<ThermometryRuleTable>(),
        Kept<TemperStatisticsTable>(),
        Kept<ThermometryOptions>(),
        Kept<LaneLockStateList>({{"StateList.VoltageState", "open: 2 is gone"}}),
    });
}

}  // namespace
