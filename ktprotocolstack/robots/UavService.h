// Commands for drones, and what drones report.
#pragma once

#include <memory>

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/robots/UavFrame.h"

namespace kt::robots {

// ---- commands ----

union UavValue
{
    int32_t n;
    uint32_t u;
    float f;
};

// What the values mean, and which of them are floats, depends on the command's type: kCommands in UavService.cpp.
struct UAV_COMMAND_PARAM
{
    int32_t nTargetSystem;
    int32_t nTargetComponent;
    int32_t nConfirmation;
    int32_t nReserved;
    UavValue values[7];
};

struct UAV_COMMAND_LONG
{
    static constexpr UavMessage kMessage{76, 33};
    float fParam[7];
    int32_t nCommand;
    int32_t nTargetSystem;
    int32_t nTargetComponent;
    int32_t nConfirmation;
};
void Layout(UavPayload& at, UAV_COMMAND_LONG& r);

struct UAV_RC_OVERRIDE_PARAM
{
    static constexpr UavMessage kMessage{70, 38};
    uint16_t wChannels[18];
    uint8_t nTargetSystem;
    uint8_t nTargetComponent;
};
void Layout(UavPayload& at, UAV_RC_OVERRIDE_PARAM& r);

struct UAV_HEARTBEAT_PARAM
{
    static constexpr UavMessage kMessage{0, 9};
    uint32_t nCustomMode;
    uint8_t emVehicleType;
    uint8_t emAutopilot;
    uint8_t nBaseMode;
    uint8_t emSystemStatus;
    uint8_t nVersion;
};
void Layout(UavPayload& at, UAV_HEARTBEAT_PARAM& r);

// One step of a mission.
struct UAV_MISSION_ITEM
{
    static constexpr UavMessage kMessage{39, 37};
    float fParam[7];
    int32_t nSeq;
    int32_t nCommand;
    int32_t nTargetSystem;
    int32_t nTargetComponent;
    int32_t nFrame;
    int32_t nCurrent;
    int32_t nAutoContinue;
};
void Layout(UavPayload& at, UAV_MISSION_ITEM& r);

int ConvertCommandToType(int command);  // -1: not known
bool ConvertUAVCommand(int type, const UAV_COMMAND_PARAM& param, UAV_COMMAND_LONG* command);
int ConvertUAVCommand(const UAV_COMMAND_LONG& command, UAV_COMMAND_PARAM* param);  // the type, or -1

class CReqUAVCommand : public UavFrameRequest
{
public:
    explicit CReqUAVCommand(int type) : UavFrameRequest("uavService.command"), m_type(type) {}
    // False when the command has no such parameters; the request then carries no frame.
    bool SetParam(const UAV_COMMAND_PARAM& param);
    bool SetParam(const UAV_RC_OVERRIDE_PARAM& param);  // type 38
    bool SetParam(const UAV_HEARTBEAT_PARAM& param);    // type 39

private:
    const int m_type;
};

// ---- reports ----

int ConvertCustomModeToFlightMode(int vehicleType, int customMode);
int ConvertFlightModeToCustomMode(int flightMode);

struct NET_UAV_HEARTBEAT
{
    int32_t emFlightMode;
    int32_t emVehicleType;
    int32_t emSystemStatus;
    int32_t bArmed;
    int32_t bManualInput;
    int32_t bHardwareInLoop;
    int32_t bStabilize;
    int32_t bGuided;
    int32_t bAuto;
    int32_t bTest;
};

struct UavSensor
{
    int32_t nSensor;  // from 1
    int32_t bEnabled;
    int32_t bHealthy;
};

struct NET_UAV_SYS_STATUS
{
    int32_t nSensorCount;
    UavSensor stuSensors[32];
    int32_t nVoltage;  // mV
    int32_t nCurrent;  // 10 mA
    int32_t nErrorsA;
    int32_t nErrorsB;
    int32_t nErrorsC;
    int32_t nBatteryRemaining;  // percent
};

struct NET_UAV_SYS_TIME
{
    QX_DateTimeEx stuTime;
    int32_t nBootTime;  // ms
};

struct NET_UAV_GPS_RAW
{
    int32_t nHorizontalDilution;
    int32_t nGroundSpeed;
    int32_t nSatellites;
    int32_t nVerticalDilution;
    int32_t nCourse;
    int32_t nFixType;
};

struct UavSatellite
{
    int32_t bUsed;
    int32_t nPRN;
    int32_t nElevation;
    int32_t nAzimuth;
    int32_t nSignalToNoise;
};

struct NET_UAV_GPS_STATUS
{
    int32_t nVisible;
    UavSatellite stuSatellites[20];
};

struct NET_UAV_ATTITUDE  // degrees
{
    float fRoll;
    float fPitch;
    float fYaw;
};

struct NET_UAV_GLOBAL_POSITION
{
    float fLatitude;
    float fLongitude;
    int32_t nAltitude;          // cm
    int32_t nRelativeAltitude;  // cm
    int32_t nVelocity[3];
    int32_t nBootTime;
    int32_t nHeading;
};

struct NET_UAV_MISSION_CURRENT
{
    int32_t nSeq;
};

struct NET_UAV_MISSION_REACHED
{
    int32_t nSeq;
};

struct NET_UAV_RC_CHANNELS
{
    int32_t nSignalStrength;
};

struct NET_UAV_VFR_HUD
{
    float fGroundSpeed;
    float fAltitude;
    float fClimbRate;
};

struct NET_UAV_STATUSTEXT
{
    int32_t emSeverity;
    char szText[64];
};

struct NET_UAV_COMMAND_ACK
{
    uint16_t wCommand;
    uint8_t nResult;
};

struct NET_UAV_BATTERY_STATUS
{
    int32_t nValues[25];
};

struct NET_UAV_MOUNT_STATUS
{
    float fAngles[3];
    int32_t nValues[3];
};

struct NET_UAV_HOME_POSITION
{
    float fLatitude;
    float fLongitude;
    int32_t nAltitude;  // cm
    float fPosition[3];
    float fApproach[3];
};

struct NET_UAV_INFO
{
    int32_t emType;  // 1 heartbeat, 2 system status ...: kReports in UavService.cpp; 0: no record
    const void* pInfo;
    int32_t nInfoSize;
};

class CReqNotifyUAVInfo : public UavFrameNotification
{
public:
    CReqNotifyUAVInfo() : UavFrameNotification("client.notifyUAVInfo") {}
    // The bytes behind the text. False: damaged, or nothing that is known; the last report stays.
    bool ParseNotifyData(const char* data, int length);
    const NET_UAV_INFO& GetUAVInfo() const { return m_info; }  // its record lives until the next report

private:
    std::shared_ptr<const void> m_record;
    NET_UAV_INFO m_info{};
};

}  // namespace kt::robots
