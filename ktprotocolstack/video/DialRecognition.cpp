/*
 * Translates dial recognition tasks and their findings between structs and the members of JSON
 * messages. Each Fields overload describes one struct, and most serve both directions, with
 * io.reads marking the places where reading needs extra care. A task notification enters through
 * DialTaskStateInfo, whose code selects the one detail struct that is then read from "Info".
 */
#include "ktprotocolstack/video/DialRecognition.h"

#include <algorithm>
#include "ktprotocolstack/base/SceneNames.h"

namespace kt::video {

// The index is our number and the entry the device's: a device's 1 is found at index 0, its 0 at
// index 1.
constexpr int32_t kAddResults[] = {1, 0, 2};

void Fields(Io& io, DialTaskParam& param)
{
    io("channel", param.dwChannel)("PresetID", param.dwPresetID);
}

void Fields(Io& io, DialTaskExParam& param)
{
    io("channel", param.dwChannel)("PresetID", param.dwPresetID);
    // Type 0 is the empty word, so such a request goes out without any "TaskInfo".
    if (io.reads || param.emTaskType != 0) io.At("TaskInfo")("Type", param.emTaskType);
}

void Fields(Io& io, DialTaskResult& result)
{
    const int32_t sent = io.In()["addResult"].asInt();
    // A number outside 0 to 2 has no place in kAddResults and leaves emAddResult as it was. A
    // missing member reads as 0 and passes this test, but IfPresent then skips it.
    if (sent >= 0 && sent <= 2) io.IfPresent("addResult", Lenient{Numbers{result.emAddResult, kAddResults}});
    io.IfString("TaskID", result.szTaskID);
}

void Fields(Io& io, DialTaskExResult& result)
{
    // Cleared first, because the shared overload below sets the id only from a text and would
    // otherwise keep an old one.
    if (io.reads) result.szTaskID[0] = 0;
    Fields(io, static_cast<DialTaskResult&>(result));
}

// ---- what tasks found ----

void Fields(Io& io, DialImageInfo& image)
{
    io("PicType", Lenient{Range{image.nPicType, 0, 0, -1}})("Offset", image.dwOffset)("Length", image.dwLength);
    io("FilePath", image.szFilePath);
}

void Fields(Io& io, DialRecognitionInfo& info)
{
    // Entries beyond the number sent thus show type -1 and nothing of an earlier message.
    if (io.reads) std::ranges::fill(info.stuImages, DialImageInfo{});
    io("Channel", info.dwChannel)("PresetID", info.dwPresetID).IfPresent("Type", info.emType);
    io("ImageInfo", List{info.nImageNum, info.stuImages})("DialResult", info.szDialResult);
}

static void HeadFields(Io& io, DialEventHead& head)
{
    io("Class", head.emClass)("Index", head.dwIndex)("Name", head.szName)("PTS", head.dbPTS);
    io("UTC", Utc{head.stuUTC})("EventID", head.nEventID)("PresetID", head.nPresetID);
}

void Fields(Io& io, ElectricFaultDetectInfo& r)
{
    HeadFields(io, r);
    io("EnableRules", List{r.nEnableRuleNum, r.emEnableRules});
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
    task.IfPresent("State", state.emState);
    task.IfPresent("ErrorCode", state.emErrorCode);
    if (io.reads) {
        // A notification without "Code" counts as a dial reading, since IfPresent leaves this
        // default alone. It has to be set before that call.
        state.emCode = "DialRecognition";
        state.stuElectricFault = {};
        state.stuQRCode = {};
    }
    io.IfPresent("Code", state.emCode);
    if (state.emCode.Is("DialRecognition")) {
        if (io.reads) state.stuDial = {};
        io("Info", state.stuDial);
    }
    if (state.emCode.Is("ElectricFaultDetect")) io("Info", state.stuElectricFault);
    if (state.emCode.Is("QRCodeCheck")) io("Info", state.stuQRCode);
}

void Fields(Io& io, SidRecord& r)
{
    io("SID", r.dwSID);
}

}  // namespace kt::video
