// Dials that are read, and faults of electric equipment.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

inline constexpr const char* kDialTypes[] = {"",        "State", "StateMatch", "Meter",      "Char",      "Oil",
                                             "Swiiden", "Light", "Switch",     "Appearance", "LevelGauge"};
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
    int32_t emType;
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

struct AirborneFault
{
    int32_t emType;
    Rect stuBoundingBox;
};
void Fields(Io& io, AirborneFault& r);

struct DialFault
{
    int32_t emState;
    Rect stuBoundingBox;
};
void Fields(Io& io, DialFault& r);

struct DoorFault
{
    int32_t emState;
    Rect stuBoundingBox;
};
void Fields(Io& io, DoorFault& r);

struct RespiratorFault
{
    int32_t emState;
    Rect stuBoundingBox;
};
void Fields(Io& io, RespiratorFault& r);

struct PartFault
{
    int32_t emState;
    Rect stuBoundingBox;
};
void Fields(Io& io, PartFault& r);

struct PressingPlateFault
{
    int32_t emState;
    Rect stuBoundingBox;
};
void Fields(Io& io, PressingPlateFault& r);

struct DEV_EVENT_ELECTRICFAULTDETECT_INFO : SmartEvent
{
    int32_t emClass;
    uint32_t dwPresetID;
    int32_t nUTCMS;
    int32_t emEnableRules[16];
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
