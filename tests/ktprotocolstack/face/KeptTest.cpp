#include "ktprotocolstack/face/FaceBoard.h"
#include "ktprotocolstack/face/FaceDetect.h"
#include "ktprotocolstack/face/FaceRecognitionServer.h"
#include "ktprotocolstack/face/SmartHomeManager.h"
#include "ktprotocolstack/face/Speak.h"
#include "ktprotocolstack/face/VideoMcuConferenceManager.h"
#include "ktprotocolstack/face/VideoMcuTerminalManager.h"
#include "ktprotocolstack/face/VideoTalkManager.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::face;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<InkScreenConfig>(),
        Kept<EncodeBlendConfig>(),
        Kept<FaceDetectImage>(),
        Kept<PasserbyDbConfig>(),
        Kept<FaceRecognitionGroupInfo>({{"GroupDetail", "open: '4' becomes '2024-02-03 05:06:07'"},
                                        {"GroupID", "open: '2' becomes '2024-02-03 05:06:07'"},
                                        {"GroupName", "open: '3' becomes '2024-02-03 05:06:07'"},
                                        {"GroupType", "open: 'PasserbyDB' is gone"},
                                        {"channels", "open: 2 is gone"},
                                        {"groupDetail", "open: '2024-02-03 05:06:07' is gone"},
                                        {"groupID", "open: '2024-02-03 05:06:07' is gone"},
                                        {"groupName", "open: '2024-02-03 05:06:07' is gone"},
                                        {"groupSize", "open: 2 is gone"},
                                        {"groupType", "open: 2 is gone"},
                                        {"similarity", "open: 2 is gone"},
                                        {"PasserbyDBConfig.DuplicateRemove.Enable", "open: true becomes false"}}),
        Kept<FaceGroupIdParam>(),
        Kept<FaceTokenParam>(),
        Kept<SmartHomeLightInfo>(),
        Kept<SmartHomeCurtainInfo>(),
        Kept<SmartHomeMotorDeviceInfo>(),
        Kept<SmartHomeSwitchRangeInfo>(),
        Kept<SmartHomeSceneProfiles>(),
        Kept<SpeakPlateNotInDB>(),
        Kept<McuConferenceMember>(),
        Kept<McuConferenceInfo>(),
        Kept<McuTerminalInfo>(),
        Kept<McuTerminalParam>(),
        Kept<IntercomNumberInfo>(),
        Kept<IntercomDisplayScreenInfo>(),
    });
}

}  // namespace
