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

inline constexpr const char* kTaskTypes[] = {"", "DialCheck", "QRCodeCheck"};
using TaskType = Named<kTaskTypes>;

struct DialTaskExParam
{
    uint32_t dwSize = sizeof(DialTaskExParam);
    uint32_t dwChannel;
    uint32_t dwPresetID;
    TaskType emTaskType;
};
void Fields(Io& io, DialTaskExParam& param);

struct DialTaskResult
{
    uint32_t dwSize = sizeof(DialTaskResult);
    int32_t emAddResult;  // the device's 1 is 0, its 0 is 1, 2 is 2
    char szTaskID[64];
};
void Fields(Io& io, DialTaskResult& result);

using CReqDialRecognitionAddTask = Request<"DialRecognition.addTask", DialTaskParam, DialTaskResult>;
using CReqDialRecognitionAddTaskEx = Request<"DialRecognition.addTaskEx", DialTaskExParam, DialTaskResult>;

// ---- what tasks found ----

struct DialImageInfo
{
    int32_t nPicType;  // 0; -1: another
    uint32_t dwOffset;
    uint32_t dwLength;
    char szFilePath[256];
};
void Fields(Io& io, DialImageInfo& image);

struct DialRecognitionInfo
{
    uint32_t dwChannel;
    uint32_t dwPresetID;
    smartevents::DialType emType;
    int32_t nImageNum;
    DialImageInfo stuImages[8];
    char szDialResult[2048];
};
void Fields(Io& io, DialRecognitionInfo& info);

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

inline constexpr const char* kTaskErrors[] = {"UnknownError", "Normal", "GetPictureError", "AlgoError"};
using TaskError = Named<kTaskErrors>;

inline constexpr const char* kTaskCodes[] = {"", "DialRecognition", "ElectricFaultDetect", "QRCodeCheck"};
using TaskCode = Named<kTaskCodes>;

struct DialTaskStateInfo
{
    char szTaskID[64];
    TaskOutcome emState;
    TaskError emErrorCode;
    TaskCode emCode;  // which of the next was sent: 1, 2, 3
    DialRecognitionInfo stuDial;
    ElectricFaultDetectInfo stuElectricFault;
    QRCodeCheckInfo stuQRCode;
};
void Fields(Io& io, DialTaskStateInfo& state);

using CReqTaskProc =
    Attach<"DialRecognition.attachTaskProc", "DialRecognition.notifyTaskState", DialTaskStateInfo, None, Proc::None>;

}  // namespace kt::video
