// Car parks: spaces that are ordered, cars that come and go, screens and lamps.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/traffic/Untargeted.h"

namespace kt::traffic {

inline constexpr const char* kParkingOrderStateTypes[] = {"", "Free", "Ordered"};
using ParkingOrderStateType = Named<kParkingOrderStateTypes>;

struct ParkingOrderState
{
    uint32_t dwSize = sizeof(ParkingOrderState);
    uint32_t lane;
    ParkingOrderStateType state;
};
void Fields(Io& io, ParkingOrderState& r);
void CopyParkingOrderState(const ParkingOrderState* from, ParkingOrderState* to);

struct ParkingOrderStateParam
{
    uint32_t dwSize = sizeof(ParkingOrderStateParam);
    std::vector<ParkingOrderState> states;
};
void Fields(Io& io, ParkingOrderStateParam& r);
void CopyParkingOrderStateParam(const ParkingOrderStateParam* from, ParkingOrderStateParam* to);

inline constexpr const char* kParkStatuses[] = {"", "CarPass", "Normal"};
using ParkStatus = Named<kParkStatuses>;

struct ParkInfo
{
    uint32_t dwSize = sizeof(ParkInfo);
    char plateNumber[64];
    uint32_t parkTime;
    char masterOfCar[32];
    char userType[32];
    uint32_t remainingDays;
    char parkingCharge[32];
    uint32_t remainingSpaces;
    uint32_t passEnable;
    DateTime inTime;
    DateTime outTime;
    ParkStatus status;
    char custom[128];
    char subUserType[64];
    char remarks[64];
    char resource[64];
    uint32_t parkTimeout;
};
void Fields(Io& io, ParkInfo& r);
void CopyParkInfo(const ParkInfo* from, ParkInfo* to);

struct RemoveParkingCarParam
{
    uint32_t dwSize = sizeof(RemoveParkingCarParam);
    char parkingNo[32];
    char plateNumbers[5][64];
    int32_t plateCount;
    uint8_t byReserved[508];
};
bool Fields(Io& io, RemoveParkingCarParam& r);  // false without a space and a plate

struct ParkingRuleParam
{
    uint32_t dwSize = sizeof(ParkingRuleParam);
    uint32_t parkingTimeThreshold;
};
void Fields(Io& io, ParkingRuleParam& r);

using CReqSetOrderState = Untargeted<
    Request<"trafficParking.setOrderState", ParkingOrderStateParam, None, Answer::Any, ObjectAlways | ParamsOptional>>;
using CReqSetParkInfo = Request<"trafficParking.setParkInfo", ParkInfo>;
using CReqSetParkingRule = Request<"trafficParking.setParkingRule", ParkingRuleParam, None, Answer::Result>;
using CReqRemoveParkingCarInfo =
    Request<"trafficParking.removeParkingCarInfo", RemoveParkingCarParam, None, Answer::Result>;

// ---- records that applications send with requests of their own ----

struct ParkScreenShowInfo
{
    uint32_t screenNo;
    char text[256];
    int32_t type;
    int32_t color;
    int32_t rollMode;
    uint32_t rollSpeed;
    int32_t displayEffect;
    uint8_t byReserved[248];
};
void Fields(Io& io, ParkScreenShowInfo& r);

struct ParkBroadcastInfo
{
    char text[256];
    int32_t type;
    uint8_t byReserved[252];
};
void Fields(Io& io, ParkBroadcastInfo& r);

struct ParkScreenInfo
{
    uint32_t dwSize = sizeof(ParkScreenInfo);
    uint32_t screenCount;
    ParkScreenShowInfo screens[16];
    uint32_t nReserved;
    uint32_t broadcastCount;
    ParkBroadcastInfo broadcasts[16];
};
void Fields(Io& io, ParkScreenInfo& r);

struct ParkLightColors
{
    int32_t red, yellow, blue, green, purple, white;
    int32_t nReserved[2];
};
void Fields(Io& io, ParkLightColors& r);

struct ParkSpaceLights
{
    ParkLightColors free, full, ordered;
};
void Fields(Io& io, ParkSpaceLights& r);

struct ParkSpaceLightGroup
{
    ParkSpaceLights normal, special;
    Original original;
};
void Fields(Io& io, ParkSpaceLightGroup& r);

inline constexpr const char* kParkLightPlanColors[] = {"", "Red", "Yellow", "Green", "Blue", "Purple", "White", "Pink"};
using ParkLightPlanColor = Named<kParkLightPlanColors>;

struct ParkLightPlanStep
{
    ParkLightPlanColor color;
    int32_t state;  // 0 to 3; a step with another is left out
    int32_t keepTime;
    uint8_t byReserved[128];
};
void Fields(Io& io, ParkLightPlanStep& r);

struct ParkSpaceLightPlan
{
    uint32_t dwSize = sizeof(ParkSpaceLightPlan);
    int32_t physicalLane;  // up to 255; below 0: none
    char customParkNo[32];
    std::vector<ParkLightPlanStep> steps;
};
bool Fields(Io& io, ParkSpaceLightPlan& r);

struct ParkingCarBrief
{
    int32_t channel;
    char plateNumber[64];
    char parkingNo[32];
    uint8_t byReserved[512];
};
void Fields(Io& io, ParkingCarBrief& r);

struct ParkingCarInfo
{
    uint32_t dwSize = sizeof(ParkingCarInfo);
    int32_t channel;
    char plateNumber[64];
    char parkingNo[32];
    int32_t status;       // -1: none
    int32_t needPicData;  // 1: yes, anything else: no
};
void Fields(Io& io, ParkingCarInfo& r);

struct ParkingInfoChange
{
    uint32_t dwSize = sizeof(ParkingInfoChange);
    ParkingCarBrief before;
    ParkingCarBrief after;
};
void Fields(Io& io, ParkingInfoChange& r);

struct ParkRemainSpace
{
    uint32_t dwSize = sizeof(ParkRemainSpace);
    uint32_t remainingSpaces;
};
void Fields(Io& io, ParkRemainSpace& r);

inline constexpr auto PackParkScreenInfo = &PackRecord<ParkScreenInfo>;
inline constexpr auto PackParkSpaceLightGroup = &PackRecord<ParkSpaceLightGroup>;
inline constexpr auto PackParkSpaceLightPlan = &PackRecord<ParkSpaceLightPlan>;
inline constexpr auto PackParkingCarInfo = &PackRecord<ParkingCarInfo>;
inline constexpr auto PackParkingInfoChange = &PackRecord<ParkingInfoChange>;
inline constexpr auto PackParkRemainSpace = &PackRecord<ParkRemainSpace>;
inline constexpr auto ParseParkSpaceLightGroup = &ParseRecord<ParkSpaceLightGroup>;

}  // namespace kt::traffic
