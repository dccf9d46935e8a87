#include "ktprotocolstack/video/DialRecognition.h"

#include "ktprotocolstack/base/SceneNames.h"

namespace kt::video {

constexpr int32_t kAddResults[] = {1, 0, 2};
constexpr const char* kTaskTypes[] = {"", "DialCheck", "QRCodeCheck"};
constexpr const char* kTaskStates[] = {"", "Failed", "Succeeded"};
constexpr const char* kTaskErrors[] = {"UnknownError", "Normal", "GetPictureError", "AlgoError"};
constexpr const char* kTaskCodes[] = {"", "DialRecognition", "ElectricFaultDetect", "QRCodeCheck"};

void Fields(Io& io, DialTaskParam& param)
{
    io("channel", param.dwChannel)("PresetID", param.dwPresetID);
}

void Fields(Io& io, DialTaskExParam& param)
{
    io("channel", param.dwChannel)("PresetID", param.dwPresetID);
    if (io.reads || param.emTaskType != 0) io.At("TaskInfo")("Type", Names{param.emTaskType, kTaskTypes});
}

void Fields(Io& io, DialTaskResult& result)
{
    io("addResult", Numbers{result.emAddResult, kAddResults})("TaskID", result.szTaskID);
}

// ---- what tasks found ----

void Fields(Io& io, DialImageInfo& image)
{
    io("PicType", Range{image.nPicType, 0, 0, -1})("Offset", image.dwOffset)("Length", image.dwLength);
    io("FilePath", image.szFilePath);
}

void Fields(Io& io, DialRecognitionInfo& info)
{
    io("Channel", info.dwChannel)("PresetID", info.dwPresetID)("Type", Names{info.emType, smartevents::kDialTypes});
    io("ImageInfo", List{info.nImageNum, info.stuImages})("DialResult", info.szDialResult);
}

static void HeadFields(Io& io, DialEventHead& head)
{
    io("Class", Names{head.emClass, kSceneClasses})("Index", head.dwIndex)("Name", head.szName)("PTS", head.dbPTS);
    io("UTC", Utc{head.stuUTC})("EventID", head.nEventID)("PresetID", head.nPresetID);
}

void Fields(Io& io, ElectricFaultDetectInfo& r)
{
    if (io.reads) r = {};  // no boxes of an earlier event
    HeadFields(io, r);
    io("EnableRules", ListOf<Names>(r.nEnableRuleNum, r.emEnableRules, smartevents::kElectricRules));
    io("AirborneDetect", List{r.nAirborneNum, r.stuAirbornes})("NestDetect", List{r.nNestNum, r.stuNests});
    io("DialDetect", List{r.nDialNum, r.stuDials})("LeakageDetect", List{r.nLeakageNum, r.stuLeakages});
    io("DoorDetect", List{r.nDoorNum, r.stuDoors})("RespiratorDetect", List{r.nRespiratorNum, r.stuRespirators});
    io("SceneImage", r.stuSceneImage)("SmokingDetect", List{r.nSmokingNum, r.stuSmokings});
    io("InsulatorDetect", List{r.nInsulatorNum, r.stuInsulators});
    io("CoverPlateDetect", List{r.nCoverPlateNum, r.stuCoverPlates});
    io("PressingPlateDetect", List{r.nPressingPlateNum, r.stuPressingPlates});
}

void Fields(Io& io, QRCodeCheckInfo& info)
{
    HeadFields(io, info);
    io("QRCode", info.szQRCode);
}

void Fields(Io& io, DialTaskStateInfo& state)
{
    io.IfPresent("TaskID", state.szTaskID);
    Io task = io.At("StateInfo");
    task.IfPresent("State", Names{state.emState, kTaskStates});
    task.IfPresent("ErrorCode", Names{state.emErrorCode, kTaskErrors});
    if (io.reads) state.emCode = 1;
    io.IfPresent("Code", Names{state.emCode, kTaskCodes});
    if (state.emCode == 1) io("Info", state.stuDial);
    if (state.emCode == 2) io("Info", state.stuElectricFault);
    if (state.emCode == 3) io("Info", state.stuQRCode);
}

}  // namespace kt::video
