// Alarm panels, their zones and accessories.
#pragma once

#include "ktprotocolstack/base/Gps.h"

namespace kt::events {

struct AreaArmModeChangeEventInfo
{
    int32_t nIndex;
    uint32_t dwEventID;
    QX_DateTimeEx stuUTC;
    int32_t emTriggerMode;
    int32_t emUser;
    uint32_t nID;
    int32_t emMode;
    uint8_t byReserved[1024];
};
static_assert(sizeof(AreaArmModeChangeEventInfo) == 1084);
void Fields(Io& io, AreaArmModeChangeEventInfo& r);

struct ZoneModuleLostEventInfo
{
    int32_t emType;
    uint32_t dwEventID;
    QX_DateTimeEx stuUTC;
    int32_t nZonesNum;
    int32_t nZones[72];
    uint8_t bOnline;
    uint8_t byReserved[1027];
};
static_assert(sizeof(ZoneModuleLostEventInfo) == 1364);
void Fields(Io& io, ZoneModuleLostEventInfo& r);

struct AreaAlarmEventInfo
{
    int32_t nIndex;
    uint32_t dwEventID;
    QX_DateTimeEx stuUTC;
    char szName[128];
    int32_t emDefenceAreaType;
    int32_t nDataIndex;
    int32_t emMeans;
    uint8_t byReserved[1024];
};
static_assert(sizeof(AreaAlarmEventInfo) == 1208);
void Fields(Io& io, AreaAlarmEventInfo& r);

struct ZoneOpenEventInfo
{
    int32_t nAction;
    uint32_t dwEventID;
    QX_DateTimeEx stuUTC;
    char szName[128];
    int32_t nAreasNum;
    int32_t nAreas[8];
    int32_t nIndex;
    uint8_t byReserved[1024];
};
static_assert(sizeof(ZoneOpenEventInfo) == 1236);
void Fields(Io& io, ZoneOpenEventInfo& r);

struct SystemTamperEventInfo
{
    int32_t nAction;
    uint32_t dwEventID;
    QX_DateTimeEx stuUTC;
    uint8_t byReserved[1024];
};
static_assert(sizeof(SystemTamperEventInfo) == 1068);

struct PatrolStatusEventInfo
{
    QX_DateTimeEx stuUTC;
    int32_t emStatus;
    uint8_t byReserved[512];
};
static_assert(sizeof(PatrolStatusEventInfo) == 552);
void Fields(Io& io, PatrolStatusEventInfo& r);

struct AlarmDefenseChangeDefenseState
{
    int32_t emState;
    int32_t nDefenseID;
    uint8_t byReserved[256];
};
static_assert(sizeof(AlarmDefenseChangeDefenseState) == 264);
void Fields(Io& io, AlarmDefenseChangeDefenseState& r);

struct AlarmDefenseChangeEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    char szName[128];
    char szClass[16];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nDefenseStateNum;
    AlarmDefenseChangeDefenseState stuDefenseState[10];
    int32_t nSourceFlag;
    int32_t bRealUTC;
    uint8_t byReserved[4];
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved2[2044];
};
static_assert(sizeof(AlarmDefenseChangeEventInfo) == 4936);
void Fields(Io& io, AlarmDefenseChangeEventInfo& r);

struct ArmStateEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    uint8_t byReserved[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t emStatus;
    uint8_t byReserved2[4];
};
static_assert(sizeof(ArmStateEventInfo) == 192);
void Fields(Io& io, ArmStateEventInfo& r);

struct JablotronAlarmEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    uint8_t byReserved[128];
    int32_t emAlarmType;
    uint32_t nDefenceZone;
    TimeOfDay stuJablotronTimestamp;
    uint8_t byReserved2[1024];
};
static_assert(sizeof(JablotronAlarmEventInfo) == 1180);
void Fields(Io& io, JablotronAlarmEventInfo& r);

struct AlarmDoubleDoorEventInfo
{
    int32_t nAction;
    int32_t nDoubleDoorStatus;
    int32_t bRealUTC;
    uint8_t byReserved[4];
    QX_DateTimeEx stuRealUTC;
    QX_DateTimeEx stuUTC;
    uint8_t byReserved2[128];
};
static_assert(sizeof(AlarmDoubleDoorEventInfo) == 216);
void Fields(Io& io, AlarmDoubleDoorEventInfo& r);

struct AlarmOpenOutTimeSectionEventInfo
{
    int32_t nAction;
    int32_t bRealUTC;
    QX_DateTimeEx stuUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[128];
};
static_assert(sizeof(AlarmOpenOutTimeSectionEventInfo) == 208);

struct AlarmAudioStateEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    char szName[128];
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint32_t nChannel;
    int32_t nState;
    uint8_t byReserved[2048];
};
static_assert(sizeof(AlarmAudioStateEventInfo) == 2232);
void Fields(Io& io, AlarmAudioStateEventInfo& r);

struct AlarmCutLineEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    double dbPTS;
    char szName[128];
    uint32_t dwEventID;
    QX_DateTimeEx stuUTC;
    uint8_t byReserved[512];
};
static_assert(sizeof(AlarmCutLineEventInfo) == 696);

struct DisassemblyAlarmEventInfo
{
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    GpsInfo stuGPS;
};
static_assert(sizeof(DisassemblyAlarmEventInfo) == 816);
void Fields(Io& io, DisassemblyAlarmEventInfo& r);

struct RemoteDisassemblyAlarmEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    uint8_t byReserved[4];
    GpsInfo stuGPS;
    uint8_t byReserved2[512];
};
static_assert(sizeof(RemoteDisassemblyAlarmEventInfo) == 1336);
void Fields(Io& io, RemoteDisassemblyAlarmEventInfo& r);

struct WireLessDevPowerLossEventInfo
{
    int32_t nAction;
    int32_t nIndex;
    QX_DateTimeEx stuUTC;
    char szModel[32];
    char szName[32];
    char szSN[32];
    char szAreaName[32];
    int32_t bRealUTC;
    uint8_t byReserved[4];
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved2[1148];
};
static_assert(sizeof(WireLessDevPowerLossEventInfo) == 1364);
void Fields(Io& io, WireLessDevPowerLossEventInfo& r);

struct BlueToothHeadsetAlarmEventInfo
{
    int32_t nAction;
    int32_t nIndex;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    char szName[128];
    char szSN[32];
    uint8_t byReserved[256];
};
static_assert(sizeof(BlueToothHeadsetAlarmEventInfo) == 464);
void Fields(Io& io, BlueToothHeadsetAlarmEventInfo& r);
}  // namespace kt::events
