// Finds the objects in pictures, describes them, and searches those described before.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/base/Vehicle.h"

namespace kt::analysis {

using StructlizeBeltState = int32_t;  // 0 to 2; another is read as 0

// A colour as conditions have it, "#ff0010". False when a part is missing. Alpha stays as it is.
bool ParseColorText(const char* text, Color* color);

struct StructlizePersonSummary
{
    Sex emSex;
    uint8_t byCall;
    uint8_t byHat;
    uint8_t byBag;
    uint8_t byUmbrella;
    uint8_t byGlasses;
    PersonEmotion emEmotion;
    Color stuUpperBodyColor;
    Color stuLowerBodyColor;
};
void Fields(Io& io, StructlizePersonSummary& person);

struct StructlizeVehicleSummary
{
    char szPlateNumber[32];
    PlateType emPlateCategory;
    Color stuPlateColor;
    Color stuVehicleColor;
    char szVehicleLogo[32];
    uint16_t nVehicleSubBrand;
    uint16_t nVehicleYearModel;
    int32_t nWindowNum;
    Rect stuWindows[4];
    VehicleDirection emDirection;
    StructlizeBeltState emMasterBelt;
    StructlizeBeltState emSlaveBelt;
    Rect stuMasterSunShield;
    Rect stuSlaveSunShield;
    int32_t nTagNum;
    Rect stuTags[8];
    int32_t nDropNum;
    Rect stuDrops[4];
    int32_t nPaperBoxNum;
    Rect stuPaperBoxes[4];
};
void Fields(Io& io, StructlizeVehicleSummary& vehicle);

struct StructlizeBounds
{
    int32_t bEnable;
    int32_t nFrom;
    int32_t nTo;
};

struct StructlizeVehicleCondition
{
    char szPlateNumber[32];
    PlateType emPlateCategory;  // up to "MixedNewEnergyLargeCar"
    Color stuPlateColor;
    Color stuVehicleColor;
    char szVehicleLogo[32];
    uint16_t nVehicleSubBrand;
    uint16_t nVehicleYearModel;
    VehicleDirection emDirection;
    StructlizeBeltState emMasterBelt;
    StructlizeBeltState emSlaveBelt;
    uint8_t byFindShield;  // 1: by their number, 2: by nMasterShield and nSlaveShield
    int32_t nSunShieldFrom;
    int32_t nSunShieldTo;
    int32_t nMasterShield;
    int32_t nSlaveShield;
    StructlizeBounds stuDrop;
    StructlizeBounds stuPaperBox;
    StructlizeBounds stuTag;
};
void Fields(Io& io, StructlizeVehicleCondition& vehicle);

struct StructlizeObjectImageCondition
{
    ImageType emImageType;
    uint32_t nOffset;
    uint32_t nLength;
    uint32_t nWidth;
    uint32_t nHeight;
    BOOL bObjectRect;  // whether the next is used
    Rect stuObjectRect;
};
void Fields(Io& io, StructlizeObjectImageCondition& image);

struct StructlizeDetectPicInput
{
    uint32_t dwSize = sizeof(StructlizeDetectPicInput);
    int32_t nWidth;
    int32_t nHeight;
};
void Fields(Io& io, StructlizeDetectPicInput& input);

struct StructlizeDetectedObject
{
    ShortPoint stuPoint;
    uint32_t nWidth;
    uint32_t nHeight;
    char szObjectType[16];
    char szCategory[32];
    StructlizePersonSummary stuPerson;
    StructlizeVehicleSummary stuVehicle;
};
void Fields(Io& io, StructlizeDetectedObject& object);

struct StructlizeDetectPicOutput
{
    uint32_t dwSize = sizeof(StructlizeDetectPicOutput);
    int32_t nObjectNum;
    std::vector<StructlizeDetectedObject> stuObjects;
};
void Fields(Io& io, StructlizeDetectPicOutput& output);

struct StructlizeFindStateInput
{
    uint32_t dwSize = sizeof(StructlizeFindStateInput);
    int32_t nTokenNum;
    int32_t nTokens[8];
};
void Fields(Io& io, StructlizeFindStateInput& input);

struct StructlizeFindState
{
    uint32_t dwSize = sizeof(StructlizeFindState);
    int32_t nToken;
    int32_t nProgress;
    int32_t nCurrentCount;
};
void Fields(Io& io, StructlizeFindState& state);

// What is 0 or empty is not asked for; for black, set the colour's nAlpha.
struct StructlizeStartFindInput
{
    uint32_t dwSize = sizeof(StructlizeStartFindInput);
    int32_t nChannelNum;
    int32_t nChannels[16];
    BOOL bTime;  // whether the next two are used
    DateTime stuStartTime;
    DateTime stuEndTime;
    char szObjectType[16];
    char szCategory[32];
    int32_t nSimilarity;
    StructlizePersonSummary stuPerson;
    StructlizeVehicleCondition stuVehicle;
    StructlizeObjectImageCondition stuObjectImage;
    int32_t nFeatureRectNum;
    Rect stuFeatureRects[4];
};
void Fields(Io& io, StructlizeStartFindInput& input);

struct StructlizeStartFindOutput
{
    uint32_t dwSize = sizeof(StructlizeStartFindOutput);
    int32_t nTotalCount;
    uint32_t nToken;
};
void Fields(Io& io, StructlizeStartFindOutput& output);

struct StructlizeDoFindInput
{
    uint32_t dwSize = sizeof(StructlizeDoFindInput);
    int32_t nBeginNumber;
    int32_t nCount;
    int32_t nNeedData;  // 1 to 3, or 0
    int32_t nToken;
};
void Fields(Io& io, StructlizeDoFindInput& input);

struct StructlizeFoundImage
{
    uint32_t nSimilarity;
    DateTime stuTime;
    uint32_t nObjectOffset;
    uint32_t nObjectLength;
    char szObjectFilePath[260];
    uint32_t nSceneOffset;
    uint32_t nSceneLength;
    char szSceneFilePath[260];
    Rect stuObjectRect;
};
void Fields(Io& io, StructlizeFoundImage& image);

struct StructlizeFoundObject
{
    uint32_t nChannel;
    char szObjectType[16];
    char szCategory[32];
    StructlizePersonSummary stuPerson;
    StructlizeVehicleSummary stuVehicle;
    int32_t nImageNum;
    StructlizeFoundImage stuImages[4];
};
void Fields(Io& io, StructlizeFoundObject& object);

struct StructlizeDoFindOutput
{
    uint32_t dwSize = sizeof(StructlizeDoFindOutput);
    int32_t nFound;
    int32_t nObjectNum;
    std::vector<StructlizeFoundObject> stuObjects;
};
bool Fields(Io& io, StructlizeDoFindOutput& output);  // false: no results

using CReqObjectStructlizeDetectPic =
    Request<"ObjectStructlize.detectPic", StructlizeDetectPicInput, StructlizeDetectPicOutput, Answer::Params>;
using CReqObjectStructlizeAttachFindState =
    Attach<"ObjectStructlize.attachFindState", "client.notifyStructlizeFindState", std::vector<StructlizeFindState>,
           StructlizeFindStateInput, Proc::Session, From<"state">, IgnoresOthers, NeedsParams>;
using CReqObjectStructlizeAttachStartDBFind =
    Request<"ObjectStructlize.startDBFind", StructlizeStartFindInput, StructlizeStartFindOutput, Answer::Details>;
using CReqObjectStructlizeDoDBFind =
    Request<"ObjectStructlize.doDBFind", StructlizeDoFindInput, StructlizeDoFindOutput, Answer::Params>;
using CReqObjectStructlizeStopDBFind =
    Request<"ObjectStructlize.stopDBFind", Member<"token", uint32_t>, None, Answer::Result>;

}  // namespace kt::analysis
