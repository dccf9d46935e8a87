// Alarm panels: arming and bypassing their areas and zones, and the state of what belongs to them.
//
// Many lists are in a record twice: short, as in older versions, and longer. An answer fills both. Fill only one for a
// request: entries of the longer list replace those at the same place of the short one.
#pragma once

#include <vector>

#include "ktprotocolstack/base/ArmNames.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::access {

inline constexpr uint32_t kMostAreas = 8, kMostAreasEx = 64;
inline constexpr uint32_t kMostZones = 72, kMostZonesEx = 256;

// ---- capabilities ----

struct AlarmRegionPartialArmCaps
{
    BOOL bEnable;
    int32_t nIndex;
    uint8_t byReserved[64];
};
void Fields(Io& io, AlarmRegionPartialArmCaps& caps);

struct AlarmRegionSimCardCaps
{
    int32_t nIndex;
    BOOL bEnable;
    uint8_t byReserved[64];
};
void Fields(Io& io, AlarmRegionSimCardCaps& caps);

inline constexpr const char* kAlarmRegionZoneModes[] = {"", "Off", "Active", "Bypassed", "Isolated", "Test"};
using AlarmRegionZoneMode = Named<kAlarmRegionZoneModes>;

struct AlarmRegionCapsInfo
{
    uint32_t dwSize = sizeof(AlarmRegionCapsInfo);
    int32_t nSiren;
    int32_t nAlarmIn;
    int32_t nAlarmOut;
    int32_t nRemoteControl;
    int32_t nICCard;
    int32_t nKeypad;
    int32_t nTelephoneNumber;
    int32_t nKeypadUserCount;
    int32_t nAlarmAreas;
    BOOL bSupportOneClickArmMode;
    BOOL bSupportDefenceArmMode;
    BOOL bSupportArmProfile;
    BOOL bOutDoor;
    BOOL bAtHome;
    BOOL bTotalArm;
    int32_t nPartialArmNum;
    AlarmRegionPartialArmCaps stuPartialArm[4];
    BOOL bDisArm;
    uint8_t byReserved[516];
    int32_t nZoneModeNum;
    AlarmRegionZoneMode emZoneModes[16];
    BOOL bSupportAlarmClear;
    int32_t nNetworkUserCount;
    int32_t nSimCardNum;
    AlarmRegionSimCardCaps stuSimCards[8];
};
void Fields(Io& io, AlarmRegionCapsInfo& caps);

// ---- arming ----

struct AlarmRegionArmModeItem
{
    AlarmRegionArmMode emMode;
    uint8_t byReserved[1024];
};
void Fields(Io& io, AlarmRegionArmModeItem& item);

struct AlarmRegionArmModeInfo
{
    uint32_t dwSize = sizeof(AlarmRegionArmModeInfo);
    int32_t nModeNum;
    AlarmRegionArmModeItem stuModes[kMostAreas];
    int32_t nModeExNum;
    AlarmRegionArmModeItem stuModesEx[kMostAreasEx];
};
void Fields(Io& io, AlarmRegionArmModeInfo& info);

inline constexpr const char* kAlarmRegionArmTriggerModes[] = {
    "", "Keypad", "RemoteControl", "User", "Local", "Timer", "Key", "Remote", "ZEP", "ZEPPRO", "QUIM", "Platform"};
using AlarmRegionArmTriggerMode = Named<kAlarmRegionArmTriggerModes>;

using AlarmRegionArmProfile = ArmProfile;

struct AlarmRegionSetArmModeParam
{
    uint32_t dwSize = sizeof(AlarmRegionSetArmModeParam);
    AlarmRegionArmMode emMode;
    char szPassword[256];
    int32_t nAreaNum;
    int32_t nAreas[kMostAreas];
    AlarmRegionArmProfile emProfile;
    AlarmRegionArmTriggerMode emTriggerMode;
    int32_t nOperatorID;
    char szOperatorName[64];
    char szClientAddress[324];
    int32_t nAreaExNum;
    int32_t nAreasEx[kMostAreasEx];
};
// False: no mode, or no areas, which panels take for all of them. Nor may a count be negative, as after a failed call.
bool Fields(Io& io, AlarmRegionSetArmModeParam& param);

struct AlarmRegionArmDetail  // what keeps an area from being armed
{
    int32_t nArea;
    int32_t nAlarmSourceNum;
    int32_t nAlarmSources[kMostZones];
    uint8_t byReserved[1024];
};
void Fields(Io& io, AlarmRegionArmDetail& detail);

struct AlarmRegionZoneAbnormal
{
    int32_t nIndex;
    char szName[32];
    char szReason[32];
    uint8_t byReserved[188];
};
void Fields(Io& io, AlarmRegionZoneAbnormal& zone);

struct AlarmRegionArmDetailEx
{
    int32_t nArea;
    int32_t nAlarmSourceNum;
    int32_t nAlarmSources[kMostZonesEx];
    int32_t nZoneAbnormalNum;
    AlarmRegionZoneAbnormal stuZoneAbnormals[1024];
};
void Fields(Io& io, AlarmRegionArmDetailEx& detail);

struct AlarmRegionDeviceFault
{
    char szName[32];
    char szReason[32];
    uint8_t byReserved[512];
};
void Fields(Io& io, AlarmRegionDeviceFault& fault);

struct AlarmRegionArmResultInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(AlarmRegionArmResultInfo);
    int32_t nArmResult;
    int32_t nDetailNum;
    AlarmRegionArmDetail stuDetails[kMostAreas];
    int32_t nDetailExNum;                   // set by the caller to the room; then the number of entries
    AlarmRegionArmDetailEx* pstuDetailsEx;  // allocated by the caller, or null
    int32_t nDeviceFaultNum;
    AlarmRegionDeviceFault stuDeviceFaults[256];
};
void Fields(Io& io, AlarmRegionArmResultInfo& result);

// ---- zones ----

struct AlarmRegionZoneListParam
{
    uint32_t dwSize = sizeof(AlarmRegionZoneListParam);
    int32_t nZoneNum;
    int32_t nZones[kMostZones];
    int32_t nZoneExNum;
    int32_t nZonesEx[kMostZonesEx];
};
void Fields(Io& io, AlarmRegionZoneListParam& param);

struct AlarmRegionSetBypassModeParam
{
    uint32_t dwSize = sizeof(AlarmRegionSetBypassModeParam);
    char szPassword[256];
    AlarmRegionZoneMode emMode;
    int32_t nZoneNum;
    int32_t nZones[kMostZones];
    int32_t nZoneExNum;
    int32_t nZonesEx[kMostZonesEx];
};
bool Fields(Io& io, AlarmRegionSetBypassModeParam& param);  // false: likewise, with zones

struct AlarmRegionBypassModeInfo
{
    uint32_t dwSize = sizeof(AlarmRegionBypassModeInfo);
    int32_t nModeNum;
    AlarmRegionZoneMode emModes[kMostZones];
    int32_t nModeExNum;
    AlarmRegionZoneMode emModesEx[kMostZonesEx];
};
void Fields(Io& io, AlarmRegionBypassModeInfo& info);

struct AlarmRegionAreaListParam
{
    uint32_t dwSize = sizeof(AlarmRegionAreaListParam);
    int32_t nAreaNum;
    int32_t nAreas[kMostAreas];
    int32_t nAreaExNum;
    int32_t nAreasEx[kMostAreasEx];
};
void Fields(Io& io, AlarmRegionAreaListParam& param);

struct AlarmRegionAreaZones
{
    int32_t nArea;
    int32_t nZoneNum;
    int32_t nZones[kMostZones];
    uint8_t byReserved[1024];
};
void Fields(Io& io, AlarmRegionAreaZones& area);

struct AlarmRegionAreaZonesEx
{
    int32_t nArea;
    int32_t nZoneNum;
    int32_t nZones[kMostZonesEx];
    uint8_t byReserved[1024];
};
void Fields(Io& io, AlarmRegionAreaZonesEx& area);

struct AlarmRegionZoneInfo
{
    int32_t nIndex;
    char szName[128];
    uint32_t nSupPartial;
    uint8_t byReserved[512];
};
void Fields(Io& io, AlarmRegionZoneInfo& zone);

struct AlarmRegionAreaZoneDetails
{
    std::vector<AlarmRegionZoneInfo> stuZones;  // one for each of the area's zones
    char szAreaName[128];
    uint8_t byReserved[1024];
};
void Fields(Io& io, AlarmRegionAreaZoneDetails& area);

struct AlarmRegionAreaZonesInfo
{
    uint32_t dwSize = sizeof(AlarmRegionAreaZonesInfo);
    std::vector<AlarmRegionAreaZones> stuAreas;
    std::vector<AlarmRegionAreaZonesEx> stuAreasEx;
    std::vector<AlarmRegionAreaZoneDetails> stuDetails;  // one for each of stuAreasEx
};
void Fields(Io& io, AlarmRegionAreaZonesInfo& info);

// ---- outputs ----

inline constexpr const char* kAlarmRegionOutputTypes[] = {"", "Siren", "AlarmOut"};
using AlarmRegionOutputType = Named<kAlarmRegionOutputTypes>;

struct AlarmRegionOutputTypeParam
{
    uint32_t dwSize = sizeof(AlarmRegionOutputTypeParam);
    AlarmRegionOutputType emType;
};
void Fields(Io& io, AlarmRegionOutputTypeParam& param);

struct AlarmRegionOutputStateInfo
{
    uint32_t dwSize = sizeof(AlarmRegionOutputStateInfo);
    int32_t nStateNum;
    uint8_t byStates[82];
    uint8_t byReserved[6];
    int32_t nStateExNum;
    BOOL bStatesEx[256];
    int32_t nReserved;
};
void Fields(Io& io, AlarmRegionOutputStateInfo& info);

struct AlarmRegionSetOutputStateParam
{
    uint32_t dwSize = sizeof(AlarmRegionSetOutputStateParam);
    AlarmRegionOutputType emType;
    int32_t nChannel;
    uint8_t byAction;
};
void Fields(Io& io, AlarmRegionSetOutputStateParam& param);

// ---- states ----

struct AlarmRegionSlotsInfo
{
    uint32_t dwSize = sizeof(AlarmRegionSlotsInfo);
    int32_t nLocal;
    int32_t nWired;
    int32_t nWireless;
};
void Fields(Io& io, AlarmRegionSlotsInfo& slots);

struct AlarmRegionZoneConnectionInfo
{
    uint32_t dwSize = sizeof(AlarmRegionZoneConnectionInfo);
    int32_t nStateNum;
    uint8_t byConnected[kMostZones];
    int32_t nStateExNum;
    BOOL bConnectedEx[kMostZonesEx];
};
void Fields(Io& io, AlarmRegionZoneConnectionInfo& info);

inline constexpr const char* kAlarmRegionAreasStatusTypes[] = {"", "Active", "Open"};
using AlarmRegionAreasStatusType = Named<kAlarmRegionAreasStatusTypes>;

struct AlarmRegionAreasStatusParam
{
    uint32_t dwSize = sizeof(AlarmRegionAreasStatusParam);
    AlarmRegionAreasStatusType emType;
};
void Fields(Io& io, AlarmRegionAreasStatusParam& param);

using AlarmRegionZoneStatus = Named<kAlarmRegionZoneStatuses>;

template <class State>  // each request has numbers of its own for the same states
struct AlarmRegionZone
{
    int32_t nIndex;
    State emState;
    uint8_t byReserved[1024];
};
using AlarmRegionZoneState = AlarmRegionZone<AlarmRegionZoneStatus>;
void Fields(Io& io, AlarmRegionZoneState& zone);

struct AlarmRegionAreaStatus
{
    int32_t nArea;
    std::vector<AlarmRegionZoneState> stuZones;
    uint8_t byReserved[1024];
};
void Fields(Io& io, AlarmRegionAreaStatus& area);

struct AlarmRegionAreaStatusEx
{
    int32_t nArea;
    std::vector<AlarmRegionZoneState> stuZones;
    uint8_t byReserved[1024];
};
void Fields(Io& io, AlarmRegionAreaStatusEx& area);

struct AlarmRegionAreasStatusInfo
{
    uint32_t dwSize = sizeof(AlarmRegionAreasStatusInfo);
    std::vector<AlarmRegionAreaStatus> stuAreas;
    std::vector<AlarmRegionAreaStatusEx> stuAreasEx;
};
void Fields(Io& io, AlarmRegionAreasStatusInfo& info);

inline constexpr const char* kAlarmRegionChannelTypes[] = {"", "All", "AlarmIn", "AlarmOut", "Siren"};
using AlarmRegionChannelType = Named<kAlarmRegionChannelTypes>;

struct AlarmRegionChannelsStateParam
{
    uint32_t dwSize = sizeof(AlarmRegionChannelsStateParam);
    AlarmRegionChannelType emType = "All";
    uint8_t byReserved[1020];
};
void Fields(Io& io, AlarmRegionChannelsStateParam& param);

inline constexpr const char* kAlarmRegionAlarmStates[] = {"", "Alarm", "Tamper", "Mask", "Short", "Normal"};
using AlarmRegionAlarmState = Named<kAlarmRegionAlarmStates>;

struct AlarmRegionChannelState
{
    AlarmRegionChannelType emType;
    uint32_t nIndex;
    int32_t nOnlineState;                // -1: not known
    AlarmRegionAlarmState emAlarmState;  // only of inputs
    int32_t nOutputState;                // -1: not known, or no output
    char szName[64];
    char szSN[32];
    int32_t nExPowerState;
    int32_t nTamper;
    int32_t nLowPowerState;
    uint8_t byReserved[304];
};
void Fields(Io& io, AlarmRegionChannelState& channel);

struct AlarmRegionChannelsStateInfo
{
    uint32_t dwSize = sizeof(AlarmRegionChannelsStateInfo);
    std::vector<AlarmRegionChannelState> stuChannels;
};
void Fields(Io& io, AlarmRegionChannelsStateInfo& info);

inline constexpr const char* kAlarmRegionZoneTroubles[] = {"", "Tamper", "Mask", "Short", "Alarm", "Normal"};
using AlarmRegionZoneTrouble = Named<kAlarmRegionZoneTroubles>;

using AlarmRegionTroubledZone = AlarmRegionZone<AlarmRegionZoneTrouble>;
void Fields(Io& io, AlarmRegionTroubledZone& zone);

struct AlarmRegionZonesTroubleInfo
{
    uint32_t dwSize = sizeof(AlarmRegionZonesTroubleInfo);
    std::vector<AlarmRegionTroubledZone> stuZones;
    std::vector<AlarmRegionTroubledZone> stuZonesEx;
};
void Fields(Io& io, AlarmRegionZonesTroubleInfo& info);

// ---- accessories ----

inline constexpr const char* kAlarmRegionAccessoryTypes[] = {"", "Keypad", "MBUSExpansionModule",
                                                             "RS485ExpansionModule", "MBUSMotherBoard"};
using AlarmRegionAccessoryType = Named<kAlarmRegionAccessoryTypes>;

struct AlarmRegionAccessoryParam
{
    uint32_t dwSize = sizeof(AlarmRegionAccessoryParam);
    AlarmRegionAccessoryType emType;
};
void Fields(Io& io, AlarmRegionAccessoryParam& param);

struct AlarmRegionAccessory
{
    AlarmRegionAccessoryType emType;
    uint32_t nChannel;
    uint32_t nAddr;
    uint32_t nAlarmInCount;  // as the device gives it; may exceed the next array
    int32_t nAlarmInChannels[16];
    int32_t nReserved;
    uint32_t nAlarmOutCount;
    int32_t nAlarmOutChannels[16];
    char szModel[32];
    char szName[64];
    char szVersion[64];
    uint8_t bySupportSensitivity;
    uint8_t byReserved[295];
};
void Fields(Io& io, AlarmRegionAccessory& accessory);

struct AlarmRegionAccessoryListInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(AlarmRegionAccessoryListInfo);
    uint32_t nMaxNum;
    AlarmRegionAccessory* pstuAccessories;  // allocated by the caller
    uint32_t nRetNum;
};
bool Fields(Io& io, AlarmRegionAccessoryListInfo& list);  // false: no room

using CReqGetAlarmCapsOfAlarmRegion = Request<"AlarmRegion.getCaps", None, AlarmRegionCapsInfo>;
using CReqGetArmModeOfAlarmRegion = Request<"AlarmRegion.getArmMode", None, AlarmRegionArmModeInfo>;
using CReqSetArmModeOfAlarmRegion =
    Request<"AlarmRegion.setArmMode", AlarmRegionSetArmModeParam, AlarmRegionArmResultInfo>;
using CReqSetBypassModeOfAlarmRegion = Request<"AlarmRegion.setBypassMode", AlarmRegionSetBypassModeParam>;
using CReqGetBypassModeOfAlarmRegion =
    Request<"AlarmRegion.getBypassMode", AlarmRegionZoneListParam, AlarmRegionBypassModeInfo>;
using CReqGetOutputStateOfAlarmRegion =
    Request<"AlarmRegion.getOutputState", AlarmRegionOutputTypeParam, AlarmRegionOutputStateInfo>;
using CReqSetOutputStateOfAlarmRegion = Request<"AlarmRegion.setOutputState", AlarmRegionSetOutputStateParam>;
using CReqGetAreaZonesOfAlarmRegion =
    Request<"AlarmRegion.getAreaZones", AlarmRegionAreaListParam, AlarmRegionAreaZonesInfo>;
using CReqGetAllInSlotsOfAlarmRegion =
    Request<"AlarmRegion.getAllInSlots", None, Member<"inputs", AlarmRegionSlotsInfo>>;
using CReqGetAllOutSlotsOfAlarmRegion =
    Request<"AlarmRegion.getAllOutSlots", None, Member<"outputs", AlarmRegionSlotsInfo>>;
using CReqGetZoneConnectionStatusOfAlarmRegion =
    Request<"AlarmRegion.getZoneConnectionStatus", None, AlarmRegionZoneConnectionInfo>;
using CReqGetAreasStatusOfAlarmRegion =
    Request<"AlarmRegion.getAreasStatus", AlarmRegionAreasStatusParam, AlarmRegionAreasStatusInfo>;
using CReqGetChannelsStateOfAlarmRegion =
    Request<"AlarmRegion.getChannelsState", AlarmRegionChannelsStateParam, AlarmRegionChannelsStateInfo>;
using CReqGetZonesTroubleOfAlarmRegion = Request<"AlarmRegion.getZonesTrouble", None, AlarmRegionZonesTroubleInfo>;
using CReqGetAccessoryInfoOfAlarmRegion =
    Request<"AlarmRegion.getAccessoryInfo", AlarmRegionAccessoryParam, AlarmRegionAccessoryListInfo>;

}  // namespace kt::access
