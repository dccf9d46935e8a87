#include "ktprotocolstack/site/MissionCenter.h"

#include "Utils/ParamConvert.h"

namespace kt::site {
namespace {

struct LinkState
{
    int32_t& field;
};
void Convert(Io& at, const LinkState& state)
{
    if (at.Sample(state.field, 1, 2)) return;
    if (!at.reads) return Qorlix::Json::Convert(at, PlusOne{state.field});
    const uint32_t number = at.In().asUInt();
    state.field = number < 2 ? int32_t(number) + 1 : 0;
}

}  // namespace

void Fields(Io& io, MissionPartitionState& r)
{
    io("Total", r.dTotal)("Remain", r.dRemain)("Status", r.nStatus);
}

void Fields(Io& io, MissionHddState& r)
{
    io("State", r.nState)("Capacity", r.dCapacity);
    io("Partitions", List{r.nPartitionCount, r.stuPartitions});
}

void Fields(Io& io, MissionChannelState& r)
{
    io("RecState", Signed{r.byRecState})("VideoInState", Signed{r.byVideoInState});
}

void Fields(Io& io, MissionSelfCheckInfo& r)
{
    if (io.reads) r.dwSize = sizeof r;
    io("Time", r.stuTime)("CarNo", r.szCarNo)("ICCID", r.szICCID)("ICCID", r.szICCIDFull);
    io("AlarmIn", r.nAlarmIn)("AlarmOut", r.nAlarmOut);
    io("Orientation", Signed{r.byOrientation})("ACCState", Signed{r.byACCState});
    io("ConstantElec", Signed{r.byConstantElec})("Antenna", Signed{r.byAntenna});
    Io caps = io.At("Caps");
    caps("TimerSnap", IsOne{r.bTimerSnap})("ElectronEnclosure", IsOne{r.bElectronEnclosure});
    caps("TeleUpgrade", IsOne{r.bTeleUpgrade});
    Io peripheral = io.At("Peripheral");
    peripheral("ReportStation", Signed{r.byReportStation})("ControlScreen", Signed{r.byControlScreen});
    peripheral("POS", Signed{r.byPOS})("CoinMachine", Signed{r.byCoinMachine});
    io("HDDState", List{r.nHDDCount, r.stuHDDs});
    if (r.nChannelStateMax > 0 && r.pstuChannelStates)
        io("ChannelState", List{r.nChannelStateCount, r.pstuChannelStates.get(), r.nChannelStateMax, NegativeIsNone});
    else
        io("ChannelState", OwnedList<MissionChannelState>{r.nChannelStateCount, r.pstuChannelStates, UINT32_MAX});
    io("ConnState", LinkState{r.nConnState})("HomeState", LinkState{r.nHomeState});
    io("3GState", Signed{r.by3GState})("WifiState", Signed{r.byWifiState})("GpsState", Signed{r.byGpsState});
    io("BlackBoxState", Signed{r.byBlackBoxState})("CpuUsage", r.nCpuUsage)("Temperature", r.nTemperature);
    io("Vendor", r.szVendor)("FirmwareVersion", r.szFirmwareVersion);
    io("SecurityBaseLineVersion", r.szSecurityBaseLineVersion).IfPresent("GPS", r.stuGPS);
    io("NetworkOperName", r.szNetworkOperName)("IMEI", r.szIMEI);
    io.IfPresent("EmergencyStatus", Lenient{Range{r.nEmergencyStatus, 0, 1, -1}});
    io.IfPresent("TamperAletStatus", Lenient{Range{r.nTamperAlertStatus, 0, 1, -1}});  // the device spells it so
    io("GSMsignalStrength", r.nGSMSignalStrength)("MCC", r.nMCC)("MNC", r.nMNC)("LAC", r.nLAC)("CI", r.nCI);
    io("AlarmInStatus", List{r.nAlarmInStatusCount, r.anAlarmInStatus});
    io("AlarmOutStatus", List{r.nAlarmOutStatusCount, r.anAlarmOutStatus});
    io("MasterSvrAddr", r.szMasterSvrAddr)("SlaveSvrAddr", r.szSlaveSvrAddr)("SerialNo", r.szSerialNo);
    io("GPSSignalStrength", r.nGPSSignalStrength)("DataType", r.nDataType);
}

bool Fields(Io& io, MissionSubscription& r)
{
    io("mission", r.nMissionType)("proc", r.nProc);
    return r.nMissionType.Is("SelfCheck");
}

bool ParseMissionSelfCheckParams(const Value& params, MissionSelfCheckInfo* report)
{
    return ParseMissionSelfCheck(params["info"], report);
}

void Fields(Io& io, MissionHospitalAlarm& r)
{
    if (r.bLongRoomNumber)
        io("RoomNumber", r.szLongRoomNumber);
    else
        io("RoomNumber", r.szRoomNumber);
    io("BedNumber", r.szBedNumber)("DeviceCode", r.szDeviceCode)("CallNumber", r.szCallNumber)("UTC", r.nUTC);
    io("LightMode", r.nLightMode);
}

void Fields(Io& io, MissionAddParam& r)
{
    static constexpr const char* kFeedBacks[] = {"No", "Yes"};
    Io mission = io.At("mission");
    mission("Title", r.szTitle)("ID", r.szID)("FeedBack", Names{r.bFeedBack, kFeedBacks, 0, ElseFirst});
    mission("Type", r.nType);
    if (r.bLongComment)
        mission("Comment", r.szLongComment);
    else
        mission("Comment", r.szComment);
    mission("Channel", List{r.nChannelCount, r.anChannels, NullWhenEmpty | NegativeIsNone})("Duration", r.nDuration);
    mission("HospitalAlarms", List{r.nHospitalAlarmCount, r.stuHospitalAlarms, NegativeIsNone});
}

void CopyMissionAttachParam(const MissionAttachParam* from, MissionAttachParam* to)
{
    using T = MissionAttachParam;
    CopyFields(from, to, &T::nMissionType, &T::qwCallback, &T::qwUser);
}

void CopyMissionNotifyOutput(const MissionNotifyOutput* from, MissionNotifyOutput* to)
{
    using T = MissionNotifyOutput;
    CopyFields(from, to, &T::pstuReport);
}

}  // namespace kt::site
