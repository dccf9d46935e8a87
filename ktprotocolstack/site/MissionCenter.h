// Missions of a recording device in a vehicle, and the report of the one that checks the device itself. The requests go
// to the instance that the first one opens.
#pragma once

#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::site {

inline constexpr const char* kMissionPartitionStatuses[] = {"OK", "ERR"};
using MissionPartitionStatus = Named<kMissionPartitionStatuses, -1, NoCase>;  // -1: another, or not told

struct MissionPartitionState
{
    uint32_t dwSize = sizeof(MissionPartitionState);
    MissionPartitionStatus nStatus;
    double dTotal;
    double dRemain;
};
static_assert(sizeof(MissionPartitionState) == 24);
void Fields(Io& io, MissionPartitionState& r);

inline constexpr const char* kMissionHddStateKinds[] = {"OK", "ERR", "FULL"};
using MissionHddStateKind = Named<kMissionHddStateKinds, -1, NoCase>;  // the same

struct MissionHddState
{
    uint32_t dwSize = sizeof(MissionHddState);
    MissionHddStateKind nState;
    double dCapacity;
    MissionPartitionState stuPartitions[32];
    int32_t nPartitionCount;
};
static_assert(sizeof(MissionHddState) == 792);
void Fields(Io& io, MissionHddState& r);

struct MissionChannelState
{
    uint32_t dwSize = sizeof(MissionChannelState);
    uint8_t byRecState;
    uint8_t byVideoInState;
};
static_assert(sizeof(MissionChannelState) == 8);
void Fields(Io& io, MissionChannelState& r);

using MissionDataType = AddOilDataType;

struct MissionSelfCheckInfo
{
    static constexpr auto Callers()
    {
        return std::tuple{&MissionSelfCheckInfo::pstuChannelStates, &MissionSelfCheckInfo::nChannelStateMax};
    }

    uint32_t dwSize = sizeof(MissionSelfCheckInfo);
    int32_t nAlarmIn;
    int32_t nAlarmOut;
    DateTime stuTime;
    char szCarNo[32];
    char szICCID[16];
    uint8_t byOrientation;
    uint8_t byACCState;
    uint8_t byConstantElec;
    uint8_t byAntenna;
    uint8_t byReportStation;
    uint8_t byControlScreen;
    uint8_t byPOS;
    uint8_t byCoinMachine;
    BOOL bTimerSnap;
    BOOL bElectronEnclosure;
    BOOL bTeleUpgrade;
    MissionHddState stuHDDs[256];
    int32_t nHDDCount;
    Owned<MissionChannelState> pstuChannelStates;
    int32_t nChannelStateCount;
    int32_t nChannelStateMax;  // above 0: the room of an array that the caller has made
    int32_t nConnState;        // one above the device's 0 or 1, 0: another
    int32_t nHomeState;        // the same
    char szICCIDFull[256];
    uint8_t by3GState;
    uint8_t byWifiState;
    uint8_t byGpsState;
    uint8_t byBlackBoxState;
    int32_t nCpuUsage;
    int32_t nTemperature;
    char szVendor[32];
    char szFirmwareVersion[128];
    char szSecurityBaseLineVersion[8];
    GpsInfo stuGPS;
    char szNetworkOperName[32];
    int32_t nEmergencyStatus;    // 0 or 1, -1: another
    int32_t nTamperAlertStatus;  // the same
    char szIMEI[16];
    uint32_t nGSMSignalStrength;
    uint32_t nMCC;
    uint32_t nMNC;
    uint32_t nLAC;
    uint32_t nCI;
    int32_t nAlarmInStatusCount;
    uint32_t anAlarmInStatus[32];
    int32_t nAlarmOutStatusCount;
    uint32_t anAlarmOutStatus[32];
    char szMasterSvrAddr[128];
    char szSlaveSvrAddr[128];
    char szSerialNo[48];
    int32_t nGPSSignalStrength;
    MissionDataType nDataType;
};
static_assert(sizeof(MissionSelfCheckInfo) == 204760);
void Fields(Io& io, MissionSelfCheckInfo& r);
inline constexpr auto ParseMissionSelfCheck = &ParseRecord<MissionSelfCheckInfo>;
bool ParseMissionSelfCheckParams(const Value& params, MissionSelfCheckInfo* report);  // from their "info"

inline constexpr const char* kMissionTypes[] = {"", "SelfCheck"};
using MissionType = Named<kMissionTypes>;

struct MissionSubscription
{
    MissionType nMissionType;
    uint32_t nProc;
};
bool Fields(Io& io, MissionSubscription& r);  // false: no such mission

struct MissionHospitalAlarm
{
    char szRoomNumber[16];
    char szBedNumber[8];
    char szDeviceCode[64];
    uint32_t nUTC;
    char szCallNumber[32];
    int32_t nLightMode;
    BOOL bLongRoomNumber;  // send szLongRoomNumber
    char szLongRoomNumber[148];
};
void Fields(Io& io, MissionHospitalAlarm& r);

struct MissionAddParam
{
    uint32_t dwSize = sizeof(MissionAddParam);
    char szTitle[256];
    char szID[256];
    char szComment[256];
    BOOL bFeedBack;
    int32_t nType;
    BOOL bLongComment;  // send szLongComment
    char szLongComment[2048];
    int32_t anChannels[16];
    int32_t nDuration;
    int32_t nChannelCount;
    int32_t nHospitalAlarmCount;
    MissionHospitalAlarm stuHospitalAlarms[64];
};
static_assert(sizeof(MissionAddParam) == 20828);
void Fields(Io& io, MissionAddParam& r);

using CReqMissionCenterInstance = Instance<"MissionCenter.factory.instance">;
using CReqMissionAdd = Request<"MissionCenter.add", MissionAddParam>;
using CReqMissionAttach = Attach<"MissionCenter.attach", "client.notifyMission", MissionSelfCheckInfo,
                                 MissionSubscription, Proc::None, From<"info">, NotifyFlag, NoCaseMethod>;
using CReqMissionCenterDestroy = Request<"MissionCenter.destroy">;

// ---- the subscription as a caller keeps it ----

struct MissionAttachParam
{
    uint32_t dwSize = sizeof(MissionAttachParam);
    MissionType nMissionType;
    uint64_t qwCallback;
    uint64_t qwUser;
};

struct MissionNotifyOutput
{
    uint32_t dwSize = sizeof(MissionNotifyOutput);
    MissionSelfCheckInfo* pstuReport;
};

void CopyMissionAttachParam(const MissionAttachParam* from, MissionAttachParam* to);
void CopyMissionNotifyOutput(const MissionNotifyOutput* from, MissionNotifyOutput* to);

}  // namespace kt::site
