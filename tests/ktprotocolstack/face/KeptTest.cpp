/*
 * Runs the Kept check over the records of the face, smart home, speak, conference and intercom
 * headers in a single ExpectKept call. A record that needs exceptions carries its own list of
 * field names, each paired with the reason it is excepted; the others are listed without any.
 */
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
    // The group record is excepted because its two directions spell the names differently: the id
    // goes out as GroupID and comes back as groupID, and likewise for name, detail and type. That
    // makes eight entries for four values. The last three cover groupSize, channels and
    // similarity, whose reasons are not about spelling.
    ExpectKept({
        Kept<InkScreenConfig>(),
        Kept<EncodeBlendConfig>(),
        Kept<FaceDetectImage>(),
        Kept<PasserbyDbConfig>(),
        Kept<FaceRecognitionGroupInfo>({{"groupID", "is sent as GroupID"},
                                        {"groupName", "is sent as GroupName"},
                                        {"groupDetail", "is sent as GroupDetail"},
                                        {"groupType", "is sent as GroupType"},
                                        {"GroupID", "is told as groupID"},
                                        {"GroupName", "is told as groupName"},
                                        {"GroupDetail", "is told as groupDetail"},
                                        {"GroupType", "is told as groupType"},
                                        {"groupSize", "only the device counts"},
                                        {"channels", "have a request of their own"},
                                        {"similarity", "goes with the channels"}}),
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
