// Vehicles at gates and checkpoints, with every reading of the camera there.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct TrafficControlEventInfo : TrafficEvent, WithGroup
{
};

struct TrafficAccidentEventInfo : SmartEvent, WithGroup
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[16];
    char szMachineName[128];
    char szRoadwayNo[32];
    char szPlateNumber[32];
    char szCategory[32];
    uint32_t dwLane;
    Owned<EventCommInfo> pstuCommInfo;
};
void Fields(Io& io, TrafficAccidentEventInfo& r);
using DEV_EVENT_TRAFFIC_ACCIDENT_INFO = TrafficAccidentEventInfo;  // as the result of an analysis

struct GateCard
{
    char szCardNumber[36];
};
void Fields(Io& io, GateCard& r);

inline constexpr NamedNumber kGateViolations[] = {{"Retrograde", 0x1},         {"Overline", 0x2},
                                                  {"Overspeed", 0x4},          {"Underpeed", 0x8},
                                                  {"UnderSpeed", 0x8},         {"RunRedLight", 0x10},
                                                  {"Passing", 0x20},           {"OverYellowLine", 0x40},
                                                  {"WrongRunningRoute", 0x80}, {"YellowVehicleInRoute", 0x1}};

struct TrafficGateEventInfo : SmartEvent, WithGroup, WithFilePath, WithCommPaths
{
    OpenStrobeState emOpenStrobeState;
    KT_MSG_OBJECT stuObject;
    KT_MSG_OBJECT stuVehicle;
    int32_t nLane;
    int32_t nSpeed;
    SpeedLimit stuSpeedLimit;
    uint32_t dwBreaking;  // the bits of kGateViolations
    char szSerialNo[64];
    int32_t nSequence;
    char szSnapFlag[16];
    uint8_t bySnapshotMode;
    uint8_t bySpeedingPercentage;
    uint8_t byUnderSpeedingPercentage;
    uint8_t byRedLightMargin;
    char szRoadwayNo[32];
    char szViolationCode[16];
    char szViolationDesc[128];
    char szVehicleSize[32];
    uint8_t byVehicleLength;
    uint8_t byLightState;
    int32_t nOverSpeedMargin;
    int32_t nUnderSpeedMargin;
    char szDrivingDirection[3][256];
    char szMachineName[256];
    char szMachineAddress[256];
    char szMachineGroup[256];
    uint8_t byRedundance[8];
    QX_DateTimeEx stuRedLightUTC;
    alignas(8) OwnedText szDeviceAddress;
    float fActualShutter;
    uint8_t byActualGain;
    uint8_t byDirection;  // 8: unknown
    uint8_t byCardNum;
    GateCard stuCardInfo[16];
    char szDefendCode[64];
    int32_t nTrafficBlackListID;
    EventCommInfo stuCommInfo;
    VehicleSide emVehicleDirection;
};
void Fields(Io& io, TrafficGateEventInfo& r);

struct LaneSignal
{
    int16_t nSpeed;
    int16_t nCarLength;
    float fRedTime;
    float fCapTime;
    uint8_t bySigSequence;
    uint8_t byType;
    uint8_t byDirection;
    uint8_t byLightColor;
    char szSnapFlag[16];
};
void Fields(Io& io, LaneSignal& r);

struct SnapshotLane
{
    uint8_t byLane;
    uint8_t bySignalNum;
    LaneSignal stuSignals[3];
};

struct TrafficSnapshotEventInfo : SmartEvent, WithGroupUnread, WithCommPaths
{
    uint8_t byLaneNum;
    SnapshotLane stuLanes[8];
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, TrafficSnapshotEventInfo& r);

struct SnapTimes
{
    QX_DateTimeEx stuFrontUTC;
    QX_DateTimeEx stuBackUTC;
};
void Fields(Io& io, SnapTimes& r);

struct TrafficComparePlateEventInfo : TrafficEvent, WithGroupUnread
{
    int32_t nTriggerType;
    FrontBackPlateInfo stuPlateInfo;
    SnapTimes stuSnapTimeInfo;
};
void Fields(Io& io, TrafficComparePlateEventInfo& r);

struct VehicleSeat
{
    uint8_t bySunShade;
    uint8_t byDriverCalling;
    uint8_t byDriverSmoking;
    uint8_t bySafeBelt;
    uint8_t byReserved[32];
};
void Fields(Io& io, VehicleSeat& r);

inline constexpr const char* kVehicleAttachmentTypes[] = {"", "Inspect", "Pendant", "Paperbox", "Perfumebox"};
using VehicleAttachmentType = Named<kVehicleAttachmentTypes>;

struct VehicleAttachment
{
    VehicleAttachmentType emType;
    Rect stuBoundingBox;
    uint8_t byReserved[32];
};
void Fields(Io& io, VehicleAttachment& r);

struct CarCandidate
{
    uint32_t dwUID;
    char szGroupID[64];
    char szGroupName[128];
    char szPlateNumber[64];
    char szPlateCountry[4];
    uint32_t dwPlateType;
    uint32_t dwType;
    uint32_t dwBrand;
    uint32_t dwSerie;
    uint32_t dwCarSeriesModelYearIndex;
    Color stuVehicleColor;
    Color stuPlateColor;
    char szName[64];
    RegisteredSex emSex;
    RegisteredCertificate emCertificateType;
    char szID[32];
    char szCountry[4];
    char szProvince[64];
    char szCity[64];
    char szHomeAddress[128];
    char szEmail[32];
    char szPhoneNo[128];
    uint32_t dwVehicleColorState;
    uint32_t dwPlateColorState;
    int32_t nDifferentAttributresNum;
    VehicleTrait emDifferentAttributres[16];
    VehicleGroupKind emGroupType;
};
void Fields(Io& io, CarCandidate& r);
inline constexpr auto ParseCarCandidate = &ParseRecord<CarCandidate>;

inline constexpr const char* kVehicleRecognitionActions[] = {"", "Appear", "Disappear"};
using VehicleRecognitionAction = Named<kVehicleRecognitionActions>;

struct VehicleRecognitionEventInfo : TrafficEvent, WithCommPaths
{
    VehicleRecognitionAction emVehicleAction;
    Rect stuMainFace;
    VehicleSeat stuMainSeat;
    Rect stuSlaveFace;
    VehicleSeat stuSlaveSeat;
    int32_t nVehicleAttachsNum;
    VehicleAttachment stuVehicleAttachs[8];
    char szCountry[32];
    int32_t nCarCandidateNum;
    CarCandidate stuCarCandidate[50];
};
void Fields(Io& io, VehicleRecognitionEventInfo& r);

}  // namespace kt::smartevents
