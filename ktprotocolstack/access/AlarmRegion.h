// Alarm panels: arming and bypassing their areas and zones, and the state of what belongs to them.
//
// Many lists stand twice in a record, first with the room of older versions. An answer fills both; of a request the
// longer one's entries count where both have some.
#pragma once

#include "ktprotocolstack/base/ArmNames.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::access {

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

inline constexpr const char* kZoneModes[] = {"", "Off", "Active", "Bypassed", "Isolated", "Test"};
using ZoneMode = Named<kZoneModes>;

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
    ZoneMode emZoneModes[16];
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
    AlarmRegionArmModeItem stuModes[8];
    int32_t nModeExNum;
    AlarmRegionArmModeItem stuModesEx[64];
};
void Fields(Io& io, AlarmRegionArmModeInfo& info);

inline constexpr const char* kArmTriggerModes[] = {"",    "Keypad", "RemoteControl", "User",   "Local", "Timer",
                                                   "Key", "Remote", "ZEP",           "ZEPPRO", "QUIM",  "Platform"};
using ArmTriggerMode = Named<kArmTriggerModes>;

struct AlarmRegionSetArmModeParam
{
    uint32_t dwSize = sizeof(AlarmRegionSetArmModeParam);
    AlarmRegionArmMode emMode;
    char szPassword[256];
    int32_t nAreaNum;
    int32_t nAreas[8];
    ArmProfile emProfile;
    ArmTriggerMode emTriggerMode;
    int32_t nOperatorID;
    char szOperatorName[64];
    char szClientAddress[324];
    int32_t nAreaExNum;
    int32_t nAreasEx[64];
};
void Fields(Io& io, AlarmRegionSetArmModeParam& param);

struct AlarmRegionArmDetail  // what keeps an area from being armed
{
    int32_t nArea;
    int32_t nAlarmSourceNum;
    int32_t nAlarmSources[72];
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
    int32_t nAlarmSources[256];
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
    AlarmRegionArmDetail stuDetails[8];
    int32_t nDetailExNum;                   // the caller's room, then the number of entries
    AlarmRegionArmDetailEx* pstuDetailsEx;  // the caller's, or null
    int32_t nDeviceFaultNum;
    AlarmRegionDeviceFault stuDeviceFaults[256];
};
void Fields(Io& io, AlarmRegionArmResultInfo& result);

// ---- zones ----

struct AlarmRegionZoneListParam
{
    uint32_t dwSize = sizeof(AlarmRegionZoneListParam);
    int32_t nZoneNum;
    int32_t nZones[72];
    int32_t nZoneExNum;
    int32_t nZonesEx[256];
};
void Fields(Io& io, AlarmRegionZoneListParam& param);

struct AlarmRegionSetBypassModeParam
{
    uint32_t dwSize = sizeof(AlarmRegionSetBypassModeParam);
    char szPassword[256];
    ZoneMode emMode;
    int32_t nZoneNum;
    int32_t nZones[72];
    int32_t nZoneExNum;
    int32_t nZonesEx[256];
};
void Fields(Io& io, AlarmRegionSetBypassModeParam& param);

struct AlarmRegionBypassModeInfo
{
    uint32_t dwSize = sizeof(AlarmRegionBypassModeInfo);
    int32_t nModeNum;
    ZoneMode emModes[72];
    int32_t nModeExNum;
    ZoneMode emModesEx[256];
};
void Fields(Io& io, AlarmRegionBypassModeInfo& info);

struct AlarmRegionAreaListParam
{
    uint32_t dwSize = sizeof(AlarmRegionAreaListParam);
    int32_t nAreaNum;
    int32_t nAreas[8];
    int32_t nAreaExNum;
    int32_t nAreasEx[64];
};
void Fields(Io& io, AlarmRegionAreaListParam& param);

struct AlarmRegionAreaZones
{
    int32_t nArea;
    int32_t nZoneNum;
    int32_t nZones[72];
    uint8_t byReserved[1024];
};
void Fields(Io& io, AlarmRegionAreaZones& area);

struct AlarmRegionAreaZonesEx
{
    int32_t nArea;
    int32_t nZoneNum;
    int32_t nZones[256];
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
    AlarmRegionZoneInfo stuZones[256];
    char szAreaName[128];
    uint8_t byReserved[1024];
};
void Fields(Io& io, AlarmRegionAreaZoneDetails& area);

struct AlarmRegionAreaZonesInfo
{
    uint32_t dwSize = sizeof(AlarmRegionAreaZonesInfo);
    int32_t nAreaNum;
    AlarmRegionAreaZones stuAreas[8];
    int32_t nAreaExNum;
    AlarmRegionAreaZonesEx stuAreasEx[64];
    AlarmRegionAreaZoneDetails stuDetails[64];  // of the areas before
};
static_assert(sizeof(AlarmRegionAreaZonesInfo) == 10832716);
void Fields(Io& io, AlarmRegionAreaZonesInfo& info);

// ---- outputs ----

inline constexpr const char* kOutputTypes[] = {"", "Siren", "AlarmOut"};
using OutputType = Named<kOutputTypes>;

struct AlarmRegionOutputTypeParam
{
    uint32_t dwSize = sizeof(AlarmRegionOutputTypeParam);
    OutputType emType;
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
    OutputType emType;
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
    uint8_t byConnected[72];
    int32_t nStateExNum;
    BOOL bConnectedEx[256];
};
void Fields(Io& io, AlarmRegionZoneConnectionInfo& info);

inline constexpr const char* kAreasStatusTypes[] = {"", "Active", "Open"};
using AreasStatusType = Named<kAreasStatusTypes>;

struct AlarmRegionAreasStatusParam
{
    uint32_t dwSize = sizeof(AlarmRegionAreasStatusParam);
    AreasStatusType emType;
};
void Fields(Io& io, AlarmRegionAreasStatusParam& param);

struct AlarmRegionZoneState
{
    int32_t nIndex;
    int32_t emState;
    uint8_t byReserved[1024];
};
void Fields(Io& io, AlarmRegionZoneState& zone);

struct AlarmRegionAreaStatus
{
    int32_t nArea;
    int32_t nZoneNum;
    AlarmRegionZoneState stuZones[72];
    uint8_t byReserved[1024];
};
void Fields(Io& io, AlarmRegionAreaStatus& area);

struct AlarmRegionAreaStatusEx
{
    int32_t nArea;
    int32_t nZoneNum;
    AlarmRegionZoneState stuZones[256];
    uint8_t byReserved[1024];
};
void Fields(Io& io, AlarmRegionAreaStatusEx& area);

struct AlarmRegionAreasStatusInfo
{
    uint32_t dwSize = sizeof(AlarmRegionAreasStatusInfo);
    int32_t nAreaNum;
    AlarmRegionAreaStatus stuAreas[8];
    int32_t nAreaExNum;
    AlarmRegionAreaStatusEx stuAreasEx[64];
};
void Fields(Io& io, AlarmRegionAreasStatusInfo& info);

inline constexpr const char* kChannelTypes[] = {"", "All", "AlarmIn", "AlarmOut", "Siren"};
using ChannelType = Named<kChannelTypes>;

struct AlarmRegionChannelsStateParam
{
    uint32_t dwSize = sizeof(AlarmRegionChannelsStateParam);
    ChannelType emType;
    uint8_t byReserved[1020];
};
void Fields(Io& io, AlarmRegionChannelsStateParam& param);

enum AlarmRegionChannelType : int32_t
{
    kAlarmInChannel = 2,
    kAlarmOutChannel,
    kSirenChannel,
};

inline constexpr const char* kAlarmStates[] = {"", "Alarm", "Tamper", "Mask", "Short", "Normal"};
using AlarmState = Named<kAlarmStates>;

struct AlarmRegionChannelState
{
    ChannelType emType;  // AlarmRegionChannelType
    uint32_t nIndex;
    int32_t nOnlineState;     // -1: not known
    AlarmState emAlarmState;  // only of inputs
    int32_t nOutputState;     // -1: not known, or no output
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
    uint32_t nChannelNum;
    AlarmRegionChannelState stuChannels[1024];
};
void Fields(Io& io, AlarmRegionChannelsStateInfo& info);

struct AlarmRegionZoneTrouble : AlarmRegionZoneState  // with other numbers for the same states
{
};
void Fields(Io& io, AlarmRegionZoneTrouble& zone);

struct AlarmRegionZonesTroubleInfo
{
    uint32_t dwSize = sizeof(AlarmRegionZonesTroubleInfo);
    int32_t nZoneNum;
    AlarmRegionZoneTrouble stuZones[72];
    int32_t nZoneExNum;
    AlarmRegionZoneTrouble stuZonesEx[256];
};
void Fields(Io& io, AlarmRegionZonesTroubleInfo& info);

// ---- accessories ----

inline constexpr const char* kAccessoryTypes[] = {"", "Keypad", "MBUSExpansionModule", "RS485ExpansionModule",
                                                  "MBUSMotherBoard"};
using AccessoryType = Named<kAccessoryTypes>;

struct AlarmRegionAccessoryParam
{
    uint32_t dwSize = sizeof(AlarmRegionAccessoryParam);
    AccessoryType emType;
};
void Fields(Io& io, AlarmRegionAccessoryParam& param);

struct AlarmRegionAccessory
{
    AccessoryType emType;
    uint32_t nChannel;
    uint32_t nAddr;
    uint32_t nAlarmInCount;  // as the device says, though it may be more than the next array holds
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
    AlarmRegionAccessory* pstuAccessories;  // the caller's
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
