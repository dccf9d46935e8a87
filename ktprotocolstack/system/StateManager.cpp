#include "ktprotocolstack/system/StateManager.h"

#include "Utils/Log.h"

namespace kt::system {

namespace {

bool IsKnown(CaseStateKind kind)
{
    if (kind.Is("CaseAbnormalState") || kind.Is("CaseRunningState")) return true;
    LOG_INFO("unsupport emState");
    return false;
}

}  // namespace

void Fields(Io& io, CaseAbnormalStateInfo& r)
{
    io("water", r.szWater)("env", r.szEnv)("tf", r.szTf)("illegalOpen", r.szIllegalOpen);
    io("switchStatus", r.szSwitchStatus)("fan", r.szFan)("lan", r.szLan)("mobileNetwork", r.szMobileNetwork);
    io("inV", r.szInV)("ipcStatus", r.szIpcStatus)("airSwitch", r.szAirSwitch)("isWet", r.szIsWet);
    io("lightDecay", r.szLightDecay);
    Io output = io.At("outV");
    output("dc12v1", r.szDc12v1)("dc12v2", r.szDc12v2)("ac24v1", r.szAc24v1)("ac24v2", r.szAc24v2);
    output("ac220v1", r.szAc220v1)("ac220v2", r.szAc220v2)("ac220v3", r.szAc220v3);
    io.At("switchWarn")("alarmType", r.szAlarmType)("alarmInfo", r.szAlarmInfo);
}

void Fields(Io& io, CaseElectricValue& r)
{
    io("v", r.szV)("c", r.szC)("p", r.szP)("w", r.szW);
}

void Fields(Io& io, CaseAirSwitch& r)
{
    io("vol", r.szVol)("eCurrent", r.szECurrent)("power", r.szPower)("onPosition", r.szOnPosition);
    io("state", r.szState)("version", r.szVersion)("mac", r.szMac)("sn", r.szSn)("id", r.szId);
}

void Fields(Io& io, CaseCommPort& r)
{
    io("portSN", r.szPortSN)("sn", r.szSn);
}

void Fields(Io& io, CaseRunningStateInfo& r)
{
    io("inV", r.stuInV)("ac220v1Value", r.stuAc220v1Value)("ac220v2Value", r.stuAc220v2Value);
    io("ac220v3Value", r.stuAc220v3Value)("poe_w", List{r.nPoeCount, r.szPoeW, NullWhenEmpty});
    Io output = io.At("outV");
    output("dc12v1", r.szDc12v1)("dc12v2", r.szDc12v2)("dc12v1State", r.szDc12v1State);
    output("dc12v2State", r.szDc12v2State)("ac24v1State", r.szAc24v1State)("ac24v2State", r.szAc24v2State);
    output("ac220v1State", r.szAc220v1State)("ac220v2State", r.szAc220v2State)("ac220v3State", r.szAc220v3State);
    io("water", r.szWater)("hasIPC", r.szHasIPC)("hasFourG", r.szHasFourG)("iccid", r.szIccid)("light", r.szLight);
    io("temp", r.szTemp)("humidity", r.szHumidity)("lon", r.szLon)("lat", r.szLat)("rom", r.szRom)("scm", r.szScm);
    io("reclosing", r.szReclosing)("hasReclosing", r.szHasReclosing)("bordIp", r.szBordIp)("devName", r.szDevName);
    io.At("tf")("total", r.szTfTotal)("used", r.szTfUsed)("remaining", r.szTfRemaining);
    io("airSwitch", List{r.nAirSwitchCount, r.stuAirSwitches, NullWhenEmpty});
    io("comm", List{r.nCommCount, r.stuComms, NullWhenEmpty});
}

bool Fields(Io& io, StateManagerGetInput& r)
{
    io("path", r.emState);
    return IsKnown(r.emState);
}

bool Fields(Io& io, CaseState& r)
{
    if (r.emState.Is("CaseAbnormalState")) io("state", r.stuAbnormal);
    if (r.emState.Is("CaseRunningState")) io("state", r.stuRunning);
    return IsKnown(r.emState);
}

bool Fields(Io& io, StateManagerSetInput& r)
{
    io("path", r.emState);
    return Fields(io, static_cast<CaseState&>(r));
}

void Fields(Io& io, StateManagerAttachInput& r)
{
    io("path", r.emPath);
}

void Fields(Io& io, StateChangeInfo& r)
{
    io("path", r.emPath);
    if (!r.emPath.Is("SerialDataUpLoadState")) return;
    Io state = io.At("state");
    state("TempAlarmStatus", Range{r.nTempAlarmStatus, 0, 2, -1})("HumAlarmStatus", Range{r.nHumAlarmStatus, 0, 2, -1});
    state("Temperature", r.dbTemperature)("Humidity", r.dbHumidity)("UTC", Utc{r.stuTime});
}

}  // namespace kt::system
