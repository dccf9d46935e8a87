#include "ktprotocolstack/access/AlarmRegion.h"

#include <algorithm>

namespace kt::access {
void Fields(Io& io, AlarmRegionPartialArmCaps& caps)
{
    io("Enable", caps.bEnable)("Index", caps.nIndex);
}

void Fields(Io& io, AlarmRegionSimCardCaps& caps)
{
    io("Index", caps.nIndex)("Enable", caps.bEnable);
}

void Fields(Io& io, AlarmRegionCapsInfo& r)
{
    Io caps = io.At("caps");
    caps("Siren", r.nSiren)("AlarmIn", r.nAlarmIn)("AlarmOut", r.nAlarmOut)("RemoteControl", r.nRemoteControl);
    caps("ICCard", r.nICCard)("Keypad", r.nKeypad)("TelephoneNumber", r.nTelephoneNumber);
    caps("KeypadUserCount", r.nKeypadUserCount)("AlarmAreas", r.nAlarmAreas);
    caps("SupportOneClickArmMode", r.bSupportOneClickArmMode)("SupportDefenceArmMode", r.bSupportDefenceArmMode);
    caps("SupportArmProfile", r.bSupportArmProfile)("ZoneMode", List{r.nZoneModeNum, r.emZoneModes});
    caps("SupportAlarmClear", r.bSupportAlarmClear)("NetworkUserCount", r.nNetworkUserCount);
    caps("SupportMultiSIMCards", List{r.nSimCardNum, r.stuSimCards});
    Io area = caps.At("AreaArmMode");
    area("OutDoor", r.bOutDoor)("AtHome", r.bAtHome)("TotalArm", r.bTotalArm)("DisArm", r.bDisArm);
    area("PartialArm", List{r.nPartialArmNum, r.stuPartialArm});
}

void Fields(Io& io, AlarmRegionArmModeItem& item)
{
    io("Mode", item.emMode);
}

void Fields(Io& io, AlarmRegionArmModeInfo& info)
{
    io("armMode", List{info.nModeNum, info.stuModes})("armMode", List{info.nModeExNum, info.stuModesEx});
}

bool Fields(Io& io, AlarmRegionSetArmModeParam& param)
{
    io("pwd", param.szPassword)("areas", List{param.nAreaNum, param.nAreas});
    const bool isNamed =
        io.Targets("areas", List{param.nAreaExNum, param.nAreasEx}) && io.Targets("mode", param.emMode);
    Io options = io.At("detail").At("armOptions");
    options("profile", param.emProfile);
    options("triggerMode", param.emTriggerMode);
    options("id", param.nOperatorID)("name", param.szOperatorName)("clientAddress", param.szClientAddress);
    return isNamed && param.nAreaNum >= 0 && param.nAreaExNum >= 0;
}

void Fields(Io& io, AlarmRegionArmDetail& detail)
{
    io("Area", detail.nArea)("AlarmSource", List{detail.nAlarmSourceNum, detail.nAlarmSources});
}

void Fields(Io& io, AlarmRegionZoneAbnormal& zone)
{
    io("Index", zone.nIndex)("Name", zone.szName)("Reason", zone.szReason);
}

void Fields(Io& io, AlarmRegionArmDetailEx& detail)
{
    io("Area", detail.nArea)("AlarmSource", List{detail.nAlarmSourceNum, detail.nAlarmSources});
    io("ZoneAbnormal", List{detail.nZoneAbnormalNum, detail.stuZoneAbnormals});
}

void Fields(Io& io, AlarmRegionDeviceFault& fault)
{
    io("Name", fault.szName)("Reason", fault.szReason);
}

void Fields(Io& io, AlarmRegionArmResultInfo& result)
{
    io("armResult", result.nArmResult)("detail", List{result.nDetailNum, result.stuDetails});
    const int32_t room = std::min<int32_t>(result.nDetailExNum, kMostAreasEx);
    if (result.pstuDetailsEx) io("detail", List{result.nDetailExNum, result.pstuDetailsEx, room, 0});
    io("DeviceFault", List{result.nDeviceFaultNum, result.stuDeviceFaults});
}

void Fields(Io& io, AlarmRegionZoneListParam& param)
{
    io("zones", List{param.nZoneNum, param.nZones})("zones", List{param.nZoneExNum, param.nZonesEx});
}

bool Fields(Io& io, AlarmRegionSetBypassModeParam& param)
{
    io("pwd", param.szPassword)("zones", List{param.nZoneNum, param.nZones});
    return io.Targets("zones", List{param.nZoneExNum, param.nZonesEx}) && io.Targets("mode", param.emMode) &&
           param.nZoneNum >= 0 && param.nZoneExNum >= 0;
}

void Fields(Io& io, AlarmRegionBypassModeInfo& info)
{
    io("modes", List{info.nModeNum, info.emModes});
    io("modes", List{info.nModeExNum, info.emModesEx});
}

void Fields(Io& io, AlarmRegionAreaListParam& param)
{
    io("areas", List{param.nAreaNum, param.nAreas})("areas", List{param.nAreaExNum, param.nAreasEx});
}

void Fields(Io& io, AlarmRegionAreaZones& area)
{
    io("Area", area.nArea)("Zones", List{area.nZoneNum, area.nZones});
}

void Fields(Io& io, AlarmRegionAreaZonesEx& area)
{
    io("Area", area.nArea)("Zones", List{area.nZoneNum, area.nZones});
}

void Fields(Io& io, AlarmRegionZoneInfo& zone)
{
    io("Index", zone.nIndex)("Name", zone.szName)("SupPartial", zone.nSupPartial);
}

void Fields(Io& io, AlarmRegionAreaZoneDetails& area)
{
    if (io.reads) area.stuZones.resize(ListSize<AlarmRegionZoneInfo>(io.In()["Zones"]));
    io("AreaName", area.szAreaName)("ZonesInfo", Room{area.stuZones.data(), std::ssize(area.stuZones)});
}

void Fields(Io& io, AlarmRegionAreaZonesInfo& info)
{
    io("info", AtMost{info.stuAreas, kMostAreas})("info", AtMost{info.stuAreasEx, kMostAreasEx});
    io("info", AtMost{info.stuDetails, kMostAreasEx});
}

void Fields(Io& io, AlarmRegionOutputTypeParam& param)
{
    io("type", param.emType);
}

void Fields(Io& io, AlarmRegionOutputStateInfo& info)
{
    Io status = io.At("status");
    status("state", ListOf<Flag>(info.nStateNum, info.byStates))("state", List{info.nStateExNum, info.bStatesEx});
}

void Fields(Io& io, AlarmRegionSetOutputStateParam& param)
{
    io("type", param.emType)("channel", param.nChannel)("action", OneOrZero{param.byAction});
}

void Fields(Io& io, AlarmRegionSlotsInfo& slots)
{
    io("Local", slots.nLocal)("Wired", slots.nWired)("Wireless", slots.nWireless);
}

void Fields(Io& io, AlarmRegionZoneConnectionInfo& info)
{
    io("state", ListOf<IsOne>(info.nStateNum, info.byConnected))("state", List{info.nStateExNum, info.bConnectedEx});
}

void Fields(Io& io, AlarmRegionAreasStatusParam& param)
{
    io("type", param.emType);
}

void Fields(Io& io, AlarmRegionZoneState& zone)
{
    io("Index", zone.nIndex)("Status", zone.emState);
}

void Fields(Io& io, AlarmRegionAreaStatus& area)
{
    io("Area", area.nArea)("Zones", AtMost{area.stuZones, kMostZones});
}

void Fields(Io& io, AlarmRegionAreaStatusEx& area)
{
    io("Area", area.nArea)("Zones", AtMost{area.stuZones, kMostZonesEx});
}

void Fields(Io& io, AlarmRegionAreasStatusInfo& info)
{
    io("areas", AtMost{info.stuAreas, kMostAreas})("areas", AtMost{info.stuAreasEx, kMostAreasEx});
}

void Fields(Io& io, AlarmRegionChannelsStateParam& param)
{
    io.At("Condition")("Type", param.emType);
}

void Fields(Io& io, AlarmRegionChannelState& r)
{
    io("Type", r.emType)("Index", r.nIndex)("OnlineState", Range{r.nOnlineState, 0, 1, -1});
    if (r.emType.Is("AlarmIn")) io("AlarmState", r.emAlarmState);
    if (r.emType.Is("AlarmOut") || r.emType.Is("Siren"))
        io("OutputState", Range{r.nOutputState, 0, 1, -1});
    else if (io.reads)
        r.nOutputState = -1;
    io("Name", r.szName)("SN", r.szSN);
    Io sensor = io.At("SensorState");
    sensor("ExPowerState", r.nExPowerState)("Tamper", r.nTamper)("LowPowerState", r.nLowPowerState);
}

void Fields(Io& io, AlarmRegionChannelsStateInfo& info)
{
    io("States", AtMost{info.stuChannels, 1024});
}

void Fields(Io& io, AlarmRegionTroubledZone& zone)
{
    io("Index", zone.nIndex)("Type", zone.emState);
}

void Fields(Io& io, AlarmRegionZonesTroubleInfo& info)
{
    io("zones", AtMost{info.stuZones, kMostZones})("zones", AtMost{info.stuZonesEx, kMostZonesEx});
}

void Fields(Io& io, AlarmRegionAccessoryParam& param)
{
    io("AccessoryType", param.emType);
}

void Fields(Io& io, AlarmRegionAccessory& r)
{
    const auto held = [](uint32_t count) { return std::min<uint32_t>(count, 16); };
    io("Type", r.emType)("Channel", r.nChannel)("Addr", r.nAddr);
    io("AlarmInCount", r.nAlarmInCount)("AlarmInChannels", Room{r.nAlarmInChannels, held(r.nAlarmInCount), ReadsAll});
    io("AlarmOutCount", r.nAlarmOutCount);
    io("AlarmOutChannels", Room{r.nAlarmOutChannels, held(r.nAlarmOutCount), ReadsAll});
    io("Model", r.szModel)("Name", r.szName)("Version", r.szVersion);
    if (io.reads)  // a number, so that the text "0" is not true
        r.bySupportSensitivity = io.In()["Caps"]["SupportSensitivity"].asUInt() != 0;
    else
        io.At("Caps")("SupportSensitivity", Flag{r.bySupportSensitivity});
}

bool Fields(Io& io, AlarmRegionAccessoryListInfo& list)
{
    if (!list.pstuAccessories || list.nMaxNum == 0) return false;
    io("AccessoryInfo", List{list.nRetNum, list.pstuAccessories, list.nMaxNum, 0});
    return true;
}

}  // namespace kt::access
