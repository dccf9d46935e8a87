#include "ktprotocolstack/smartevents/DialEvents.h"

namespace kt::smartevents {

void Fields(Io& io, DialPicture& r)
{
    io("PicType", r.dwPicType)("Offset", r.dwOffset)("Length", r.dwLength)("FilePath", r.szFilePath);
}

void Fields(Io& io, DEV_EVENT_DIALRECOGNITION_INFO& r)
{
    io("Channel", r.dwChannel)("PresetID", r.dwPresetID)("TaskID", r.szTaskID)("Type", r.emType);
    io("ImageInfo", List{r.nImageInfoNum, r.stuImageInfo})("DialResult", r.szDialResult);
    io.At("OriginalImageInfo")("Offset", r.nOffset)("Length", r.nLength);
    io("AlarmType", r.dwAlarmType)("DialSubType", r.szDialSubType)("UpperThreshold", r.fUpperThreshold);
    io("LowerThreshold", r.fLowerThreshold)("BoundingBox", List{r.nBoundingBoxNum, r.stuBoundingBox});
}

void Fields(Io& io, FaultBox& r)
{
    io("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, AirborneFault& r)
{
    io("Type", r.emType)("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, DialFault& r)
{
    io("State", r.emState)("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, DoorFault& r)
{
    io("State", r.emState)("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, RespiratorFault& r)
{
    io("State", r.emState)("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, PartFault& r)
{
    io("State", r.emState)("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, PressingPlateFault& r)
{
    io("State", r.emState)("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, DEV_EVENT_ELECTRICFAULTDETECT_INFO& r)
{
    io("Class", r.emClass)("PresetID", r.dwPresetID)("UTCMS", r.nUTCMS);
    io("EnableRules", List{r.nEnableRulesNum, r.emEnableRules});
    io("AirborneDetect", List{r.nAirborneDetectNum, r.stuAirborneDetect});
    io("NestDetect", List{r.nNestDetectNum, r.stuNestDetect})("DialDetect", List{r.nDialDetectNum, r.stuDialDetect});
    io("LeakageDetect", List{r.nLeakageDetectNum, r.stuLeakageDetect});
    io("DoorDetect", List{r.nDoorDetectNum, r.stuDoorDetect});
    io("RespiratorDetect", List{r.nRespiratorDetectNum, r.stuRespiratorDetect});
    io("SmokingDetect", List{r.nSmokingDetectNum, r.stuSmokingDetect})("SceneImage", r.stuSceneImage);
    io("InsulatorDetect", List{r.nInsulatorDetectNum, r.stuInsulatorDetect});
    io("CoverPlateDetect", List{r.nCoverPlateDetectNum, r.stuCoverPlateDetect});
    io("PressingPlateDetect", List{r.nPressingPlateDetectNum, r.stuPressingPlateDetect});
    io("MetalCorrosion", List{r.nMetalCorrosionNum, r.stuMetalCorrosion})("RuleID", r.dwRuleID);
}

const EventRow kElectricFaultDetect = EventOf<DEV_EVENT_ELECTRICFAULTDETECT_INFO>();

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_DIALRECOGNITION_INFO>("DialRecognition"),
};
const std::span<const EventRow> kDialEvents = kRows;

}  // namespace kt::smartevents
