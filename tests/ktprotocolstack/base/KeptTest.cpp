#include "ktprotocolstack/base/Caps.h"
#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/base/Pictures.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<FloatRangeCaps>(),
        Kept<MobileNetworkInfo>(),
        Kept<PersonInfo>({{"Age", "open: 2 is gone"},
                          {"Comment", "open: 2 is gone"},
                          {"Emotion", "open: 2 is gone"},
                          {"FeatureValue", "open: 2 is gone"},
                          {"GroupID", "open: 2 is gone"},
                          {"GroupName", "open: 2 is gone"},
                          {"Image.FilePath", "open: 'two' is gone"},
                          {"Image.IndexInData", "open: 2 is gone"},
                          {"Type", "open: 2 is gone"}}),
        Kept<PasserbyInfo>(),
        Kept<ExamineeInfo>(),
        Kept<HouseInfo>(),
        Kept<ResidentsInfo>(),
        Kept<PersonInfoEx>({{"Age", "open: 2 is gone"},
                            {"Emotion", "open: 2 is gone"},
                            {"FeatureErrCode", "open: 2 is gone"},
                            {"FrequencyInfo.Times", "open: 2 is gone"},
                            {"GroupAttribute", "open: 2 is gone"},
                            {"Image.FeatureErrCode", "open: 2 is gone"},
                            {"Image.FeatureState", "open: 2 is gone"},
                            {"Image.FilePath", "open: 'two' is gone"},
                            {"Image.IndexInData", "open: 2 is gone"},
                            {"RecordId", "open: '2024-02-03 05:06:07' is gone"},
                            {"Type", "open: 2 is gone"}}),
        Kept<PersonImageInfo>({{"FilePath", "open: 'two' is gone"}, {"IndexInData", "open: 2 is gone"}}),
        Kept<PersonImageInfoEx>({{"FeatureErrCode", "open: 2 is gone"},
                                 {"FeatureState", "open: 2 is gone"},
                                 {"FilePath", "open: 'two' is gone"}}),
    });
}

}  // namespace
