#include "ktprotocolstack/base/Caps.h"
#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/base/Pictures.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt;

namespace {

constexpr char kSeen[] = "the device finds it out";
constexpr char kLent[] = "has room only where the caller lends some";
constexpr char kPicture[] = "tells of a picture that the device holds";

TEST(Kept, Records)
{
    ExpectKept({
        Kept<FloatRangeCaps>(),
        Kept<MobileNetworkInfo>(),
        Kept<PersonInfo>({{"Age", kSeen},
                          {"Emotion", kSeen},
                          {"Comment", kLent},
                          {"FeatureValue", kLent},
                          {"GroupID", kLent},
                          {"GroupName", kLent},
                          {"Image.FilePath", kPicture},
                          {"Image.IndexInData", kPicture},
                          {"Type", "a name, or any text with IsCustomType"}}),
        Kept<PasserbyInfo>(),
        Kept<ExamineeInfo>(),
        Kept<HouseInfo>(),
        Kept<ResidentsInfo>(),
        Kept<PersonInfoEx>({{"Age", kSeen},
                            {"Emotion", kSeen},
                            {"FeatureErrCode", kSeen},
                            {"FrequencyInfo", kSeen},
                            {"GroupAttribute", "is set with the group"},
                            {"Image.FeatureErrCode", kPicture},
                            {"Image.FeatureState", kPicture},
                            {"Image.FilePath", kPicture},
                            {"Image.IndexInData", kPicture},
                            {"RecordId", kSeen},
                            {"Type", "a name, or any text with IsCustomType"},
                            {"EffectiveTime", "a time"}}),
        Kept<PersonImageInfo>({{"FilePath", kPicture}, {"IndexInData", kPicture}}),
        Kept<PersonImageInfoEx>({{"FeatureErrCode", kPicture}, {"FeatureState", kPicture}, {"FilePath", kPicture}}),
    });
}

}  // namespace
