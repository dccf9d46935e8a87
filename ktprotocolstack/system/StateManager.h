// The state of an equipment case: what is wrong in it, and how its supplies, switches and ports are running. Nearly all
// values are texts.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::system {

struct CaseAbnormalStateInfo
{
    char szWater[32];
    char szEnv[32];
    char szTf[32];
    char szIllegalOpen[32];
    char szSwitchStatus[32];
    char szFan[32];
    char szLan[32];
    char szMobileNetwork[32];
    char szDc12v1[32];
    char szDc12v2[32];
    char szAc24v1[32];
    char szAc24v2[32];
    char szAc220v1[32];
    char szAc220v2[32];
    char szAc220v3[32];
    char szInV[32];
    char szIpcStatus[32];
    char szAirSwitch[32];
    char szIsWet[32];
    char szLightDecay[32];
    char szAlarmType[32];
    char szAlarmInfo[64];
    Original original;
};
void Fields(Io& io, CaseAbnormalStateInfo& info);

struct CaseElectricValue
{
    char szV[32];
    char szC[32];
    char szP[32];
    char szW[32];
};
void Fields(Io& io, CaseElectricValue& value);

struct CaseAirSwitch
{
    char szVol[32];
    char szECurrent[32];
    char szPower[32];
    char szOnPosition[32];
    char szState[32];
    char szVersion[32];
    char szMac[32];
    char szSn[32];
    char szId[32];
    Original original;
};
void Fields(Io& io, CaseAirSwitch& airSwitch);

struct CaseCommPort
{
    char szPortSN[32];
    char szSn[32];
    Original original;
};
void Fields(Io& io, CaseCommPort& port);

struct CaseRunningStateInfo
{
    CaseElectricValue stuInV;
    char szDc12v1[32];
    char szDc12v2[32];
    char szDc12v1State[32];
    char szDc12v2State[32];
    char szAc24v1State[32];
    char szAc24v2State[32];
    char szAc220v1State[32];
    char szAc220v2State[32];
    char szAc220v3State[32];
    CaseElectricValue stuAc220v1Value;
    CaseElectricValue stuAc220v2Value;
    CaseElectricValue stuAc220v3Value;
    int32_t nPoeCount;
    char szPoeW[4][32];
    char szWater[32];
    char szHasIPC[32];
    char szHasFourG[32];
    char szIccid[32];
    char szLight[32];
    char szTemp[32];
    char szHumidity[32];
    char szLon[32];
    char szLat[32];
    char szRom[32];
    char szScm[32];
    char szReclosing[32];
    char szHasReclosing[32];
    char szBordIp[32];
    char szDevName[32];
    char szTfTotal[32];
    char szTfUsed[32];
    char szTfRemaining[32];
    int32_t nAirSwitchCount;
    int32_t nCommCount;
    CaseAirSwitch stuAirSwitches[16];
    CaseCommPort stuComms[16];
    Original original;
};
void Fields(Io& io, CaseRunningStateInfo& info);

inline constexpr const char* kCaseStateKinds[] = {"CaseAbnormalState", "CaseRunningState"};
using CaseStateKind = Named<kCaseStateKinds>;

struct StateManagerGetInput
{
    uint32_t dwSize = sizeof(StateManagerGetInput);
    CaseStateKind emState;
};
bool Fields(Io& io, StateManagerGetInput& input);

struct CaseState
{
    uint32_t dwSize = sizeof(CaseState);
    CaseStateKind emState;  // which of these it is
    CaseAbnormalStateInfo stuAbnormal;
    CaseRunningStateInfo stuRunning;
};
bool Fields(Io& io, CaseState& state);  // the one that emState names, whatever an answer says

struct StateManagerSetInput : CaseState
{
};
bool Fields(Io& io, StateManagerSetInput& input);

inline constexpr const char* kStateManagerPaths[] = {"", "SerialDataUpLoadState"};
using StateManagerPath = Named<kStateManagerPaths>;

struct StateManagerAttachInput
{
    uint32_t dwSize = sizeof(StateManagerAttachInput);
    uint64_t nWords[2];  // for the caller's own use; not sent
    StateManagerPath emPath;
};
void Fields(Io& io, StateManagerAttachInput& input);

struct StateChangeInfo
{
    StateManagerPath emPath;   // only "SerialDataUpLoadState" has the rest
    int32_t nTempAlarmStatus;  // 0 to 2, -1: not known
    int32_t nHumAlarmStatus;
    double dbTemperature;
    double dbHumidity;
    QX_DateTimeEx stuTime;
};
void Fields(Io& io, StateChangeInfo& info);

class CReqGetStateManager
    : public Request<"StateManager.get", StateManagerGetInput, CaseState, Answer::Always, KeepsOut>
{
protected:
    bool ParseResult(const Value& answer) override
    {
        out = {};
        out.emState = in.emState;
        return Request::ParseResult(answer);
    }
};

using CReqSetStateManager = Request<"StateManager.set", StateManagerSetInput>;
using CStateManagerAttach = Attach<"StateManager.attach", "client.notifyStateChange", StateChangeInfo,
                                   StateManagerAttachInput, Proc::IdXorSession>;
using CStateManagerDetach = Request<"StateManager.detach", Member<"proc", uint32_t>>;

}  // namespace kt::system
