#include "ktprotocolstack/video/DialRecognition.h"

#include "ktprotocolstack/base/SceneNames.h"

namespace kt::video {

constexpr int32_t kAddResults[] = {1, 0, 2};
constexpr const char* kTaskTypes[] = {"", "DialCheck", "QRCodeCheck"};
constexpr const char* kTaskStates[] = {"", "Failed", "Succeeded"};
constexpr const char* kTaskErrors[] = {"UnknownError", "Normal", "GetPictureError", "AlgoError"};
constexpr const char* kTaskCodes[] = {"", "DialRecognition", "ElectricFaultDetect", "QRCodeCheck"};
constexpr const char* kDialTypes[] = {"",        "State", "StateMatch", "Meter",      "Char",      "Oil",
                                      "Swiiden", "Light", "Switch",     "Appearance", "LevelGauge"};
constexpr const char* kRules[] = {"",
                                  "AirborneDetect",
                                  "NestDetect",
                                  "DialDetect",
                                  "LeakageDetect",
                                  "DoorDetect",
                                  "RespiratorDetect",
                                  "SmokingDetect",
                                  "InsulatorDetect",
                                  "CoverPlateDetect",
                                  "PressingPlateDetect",
                                  "CorrosionDetect"};
constexpr const char* kAirbornes[] = {"", "PlasticBag", "Textile", "Kite"};
constexpr const char* kDials[] = {"", "Normal", "Dim", "DialBroken", "ShellBroken", "AbnormalReading"};
constexpr const char* kDoors[] = {"", "Open", "Close"};
constexpr const char* kRespirators[] = {"", "Normal", "SilicaGelColorChange", "SilicaGelBarrelBroken",
                                        "AbnormalOilLevel"};
constexpr const char* kWholeOrBroken[] = {"", "Normal", "Broken"};
constexpr const char* kPressingPlates[] = {"", "Disconnect", "Close"};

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
    io("Channel", info.dwChannel)("PresetID", info.dwPresetID)("Type", Names{info.emType, kDialTypes});
    io("ImageInfo", List{info.nImageNum, info.stuImages})("DialResult", info.szDialResult);
}

static void HeadFields(Io& io, DialEventHead& head)
{
    io("Class", Names{head.emClass, kSceneClasses})("Index", head.dwIndex)("Name", head.szName)("PTS", head.dbPTS);
    io("UTC", Utc{head.stuUTC})("EventID", head.nEventID)("PresetID", head.nPresetID);
}

static void Box(Io& at, Rect& box)
{
    at("BoundingBox", box);
}

template <const auto& states>
static void Part(Io& at, FaultyPart& part)
{
    at("State", Names{part.emState, states})("BoundingBox", part.stuBoundingBox);
}

void Fields(Io& io, ElectricFaultDetectInfo& r)
{
    if (io.reads) r = {};  // no boxes of an earlier event
    HeadFields(io, r);
    io("EnableRules", ListOf<Names>(r.nEnableRuleNum, r.emEnableRules, kRules));
    io("AirborneDetect", Each(r.nAirborneNum, r.stuAirbornes, [](Io& at, FaultyPart& part) {
           at("Type", Names{part.emState, kAirbornes})("BoundingBox", part.stuBoundingBox);
       }));
    io("NestDetect", Each(r.nNestNum, r.stuNests, &Box));
    io("DialDetect", Each(r.nDialNum, r.stuDials, &Part<kDials>));
    io("LeakageDetect", Each(r.nLeakageNum, r.stuLeakages, &Box));
    io("DoorDetect", Each(r.nDoorNum, r.stuDoors, &Part<kDoors>));
    io("RespiratorDetect", Each(r.nRespiratorNum, r.stuRespirators, &Part<kRespirators>));
    io("SceneImage", r.stuSceneImage)("SmokingDetect", Each(r.nSmokingNum, r.stuSmokings, &Box));
    io("InsulatorDetect", Each(r.nInsulatorNum, r.stuInsulators, &Part<kWholeOrBroken>));
    io("CoverPlateDetect", Each(r.nCoverPlateNum, r.stuCoverPlates, &Part<kWholeOrBroken>));
    io("PressingPlateDetect", Each(r.nPressingPlateNum, r.stuPressingPlates, &Part<kPressingPlates>));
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
