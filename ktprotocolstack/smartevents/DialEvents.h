// Dials that are read, and faults of electric equipment.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

inline constexpr const char* kDialReadingTypes[] = {"",        "State", "StateMatch", "Meter",      "Char",      "Oil",
                                                    "Swiiden", "Light", "Switch",     "Appearance", "LevelGauge"};
using DialReadingType = Named<kDialReadingTypes>;
inline constexpr const char* kElectricRules[] = {"",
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
using ElectricRule = Named<kElectricRules>;

struct DialPicture
{
    uint32_t dwPicType;
    uint32_t dwOffset;
    uint32_t dwLength;
    char szFilePath[256];
};
void Fields(Io& io, DialPicture& r);

struct DEV_EVENT_DIALRECOGNITION_INFO
{
    uint32_t dwChannel;
    uint32_t dwPresetID;
    char szTaskID[64];
    DialReadingType emType;
    int32_t nImageInfoNum;
    DialPicture stuImageInfo[8];
    char szDialResult[2048];
    int32_t nOffset;
    int32_t nLength;
    uint32_t dwAlarmType;
    char szDialSubType[32];
    float fUpperThreshold;
    float fLowerThreshold;
    Rect stuBoundingBox[128];
    int32_t nBoundingBoxNum;
};
void Fields(Io& io, DEV_EVENT_DIALRECOGNITION_INFO& r);

struct FaultBox
{
    Rect stuBoundingBox;
};
void Fields(Io& io, FaultBox& r);

inline constexpr const char* kAirborneKinds[] = {"", "PlasticBag", "Textile", "Kite"};
using AirborneKind = Named<kAirborneKinds>;

struct AirborneFault
{
    AirborneKind emType;
    Rect stuBoundingBox;
};
void Fields(Io& io, AirborneFault& r);

inline constexpr const char* kDialStates[] = {"", "Normal", "Dim", "DialBroken", "ShellBroken", "AbnormalReading"};
using DialState = Named<kDialStates>;

struct DialFault
{
    DialState emState;
    Rect stuBoundingBox;
};
void Fields(Io& io, DialFault& r);

struct DoorFault
{
    OpenOrClose emState;
    Rect stuBoundingBox;
};
void Fields(Io& io, DoorFault& r);

inline constexpr const char* kRespiratorStates[] = {"", "Normal", "SilicaGelColorChange", "SilicaGelBarrelBroken",
                                                    "AbnormalOilLevel"};
using RespiratorState = Named<kRespiratorStates>;

struct RespiratorFault
{
    RespiratorState emState;
    Rect stuBoundingBox;
};
void Fields(Io& io, RespiratorFault& r);

inline constexpr const char* kPartStates[] = {"", "Normal", "Broken"};
using PartState = Named<kPartStates>;

struct PartFault
{
    PartState emState;
    Rect stuBoundingBox;
};
void Fields(Io& io, PartFault& r);

inline constexpr const char* kPressingPlateStates[] = {"", "Disconnect", "Close"};
using PressingPlateState = Named<kPressingPlateStates>;

struct PressingPlateFault
{
    PressingPlateState emState;
    Rect stuBoundingBox;
};
void Fields(Io& io, PressingPlateFault& r);

struct DEV_EVENT_ELECTRICFAULTDETECT_INFO : SmartEvent
{
    SceneClass emClass;
    uint32_t dwPresetID;
    int32_t nUTCMS;
    ElectricRule emEnableRules[16];
    int32_t nEnableRulesNum;
    int32_t nAirborneDetectNum;
    AirborneFault stuAirborneDetect[8];
    FaultBox stuNestDetect[8];
    int32_t nNestDetectNum;
    int32_t nDialDetectNum;
    DialFault stuDialDetect[8];
    FaultBox stuLeakageDetect[8];
    int32_t nLeakageDetectNum;
    int32_t nDoorDetectNum;
    DoorFault stuDoorDetect[8];
    RespiratorFault stuRespiratorDetect[8];
    int32_t nRespiratorDetectNum;
    int32_t nSmokingDetectNum;
    FaultBox stuSmokingDetect[8];
    ImageBlock stuSceneImage;
    PartFault stuInsulatorDetect[8];
    int32_t nInsulatorDetectNum;
    int32_t nCoverPlateDetectNum;
    PartFault stuCoverPlateDetect[8];
    PressingPlateFault stuPressingPlateDetect[8];
    int32_t nPressingPlateDetectNum;
    int32_t nMetalCorrosionNum;
    FaultBox stuMetalCorrosion[8];
    uint32_t dwRuleID;
};
void Fields(Io& io, DEV_EVENT_ELECTRICFAULTDETECT_INFO& r);

extern const EventRow kElectricFaultDetect;  // comes only as the result of an analysis, without a number

}  // namespace kt::smartevents
