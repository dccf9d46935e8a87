// Tasks that read meters, dials and switches, look for faults of electric equipment, and check QR codes.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/DialEvents.h"

namespace kt::video {

struct DialTaskParam
{
    uint32_t dwSize = sizeof(DialTaskParam);
    uint32_t dwChannel;
    uint32_t dwPresetID;
};
void Fields(Io& io, DialTaskParam& param);

// The empty word at place 0 means that no type was chosen, and Fields then leaves the type out of
// the request. DialCheck is 1 and QRCodeCheck is 2.
inline constexpr const char* kDialTaskTypes[] = {"", "DialCheck", "QRCodeCheck"};
using DialTaskType = Named<kDialTaskTypes>;

struct DialTaskExParam
{
    uint32_t dwSize = sizeof(DialTaskExParam);
    uint32_t dwChannel;
    uint32_t dwPresetID;
    DialTaskType emTaskType;
};
void Fields(Io& io, DialTaskExParam& param);

using DialAddResult = int32_t;  // 0 to 2: the device's 1 is 0, its 0 is 1, 2 is 2

struct DialTaskResult
{
    uint32_t dwSize = sizeof(DialTaskResult);
    DialAddResult emAddResult;
    char szTaskID[64];
};
void Fields(Io& io, DialTaskResult& result);

// Adds no fields; it exists so that another Fields overload is chosen. Its dwSize is the one
// inherited from DialTaskResult.
struct DialTaskExResult : DialTaskResult  // an id that is no text empties the field
{
};
void Fields(Io& io, DialTaskExResult& result);

using CReqDialRecognitionAddTask = Request<"DialRecognition.addTask", DialTaskParam, DialTaskResult, Answer::Result>;
using CReqDialRecognitionAddTaskEx =
    Request<"DialRecognition.addTaskEx", DialTaskExParam, DialTaskExResult, Answer::Result>;

// ---- what tasks found ----

struct DialImageInfo
{
    int32_t nPicType = -1;  // 0; -1: another, or no image
    uint32_t dwOffset;
    uint32_t dwLength;
    char szFilePath[256];
};
void Fields(Io& io, DialImageInfo& image);

struct DialRecognitionInfo
{
    uint32_t dwChannel;
    uint32_t dwPresetID;
    smartevents::DialReadingType emType;
    // Tells how many of the eight images were sent; those after them are reset on reading.
    int32_t nImageNum;
    DialImageInfo stuImages[8];
    char szDialResult[2048];
};
void Fields(Io& io, DialRecognitionInfo& info);

// What both kinds of event have in common. As a base class it is written flat: its members stand
// beside those of the event, not in an object of their own.
struct DialEventHead
{
    SceneClass emClass;
    uint32_t dwIndex;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    int32_t nEventID;
    int32_t nPresetID;
};

// Each list has its count right before it and is valid only up to that count. The rules have room
// for 16 entries, every list of findings for 8. The scene image is single and has no count.
struct ElectricFaultDetectInfo : DialEventHead
{
    int32_t nEnableRuleNum;
    smartevents::ElectricRule emEnableRules[16];
    int32_t nAirborneNum;
    smartevents::AirborneFault stuAirbornes[8];
    int32_t nNestNum;
    smartevents::FaultBox stuNests[8];
    int32_t nDialNum;
    smartevents::DialFault stuDials[8];
    int32_t nLeakageNum;
    smartevents::FaultBox stuLeakages[8];
    int32_t nDoorNum;
    smartevents::DoorFault stuDoors[8];
    int32_t nRespiratorNum;
    smartevents::RespiratorFault stuRespirators[8];
    ImageBlock stuSceneImage;
    int32_t nSmokingNum;
    smartevents::FaultBox stuSmokings[8];
    int32_t nInsulatorNum;
    smartevents::PartFault stuInsulators[8];
    int32_t nCoverPlateNum;
    smartevents::PartFault stuCoverPlates[8];
    int32_t nPressingPlateNum;
    smartevents::PressingPlateFault stuPressingPlates[8];
};
void Fields(Io& io, ElectricFaultDetectInfo& info);

struct QRCodeCheckInfo : DialEventHead
{
    char szQRCode[512];
};
void Fields(Io& io, QRCodeCheckInfo& info);

// Place 0 is an error and Normal is 1, so a zeroed record does not say that the task went well.
inline constexpr const char* kDialTaskErrors[] = {"UnknownError", "Normal", "GetPictureError", "AlgoError"};
using DialTaskError = Named<kDialTaskErrors>;

inline constexpr const char* kDialDetailKinds[] = {"", "DialRecognition", "ElectricFaultDetect", "QRCodeCheck"};
using DialDetailKind = Named<kDialDetailKinds>;

// The three details lie side by side, not in a union, so emCode has to be looked at before one of
// them is used. The record is large: in stuDial alone, eight images of 268 bytes and the 2048
// bytes of text make 4192.
struct DialTaskStateInfo
{
    char szTaskID[64];
    TaskOutcome emState;
    DialTaskError emErrorCode;
    DialDetailKind emCode;  // which of the next was sent
    DialRecognitionInfo stuDial;
    ElectricFaultDetectInfo stuElectricFault;
    QRCodeCheckInfo stuQRCode;
};
void Fields(Io& io, DialTaskStateInfo& state);

using CReqTaskProc = Attach<"DialRecognition.attachTaskProc", "DialRecognition.notifyTaskState", DialTaskStateInfo,
                            None, Proc::None, ComparesSid>;

// dwSize serves callers in memory only; Fields sends nothing but the SID.
struct SidRecord
{
    uint32_t dwSize = sizeof(SidRecord);
    uint32_t dwSID;
};
void Fields(Io& io, SidRecord& r);
inline constexpr auto PackTaskProcSid = &PackRecord<SidRecord>;

}  // namespace kt::video
