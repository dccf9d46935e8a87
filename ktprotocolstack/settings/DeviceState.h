// Single states and abilities of devices: boards, sensors, keys, the mobile network, lifts.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/settings/Single.h"

namespace kt::settings {

inline constexpr const char* kBoardRoles[] = {"", "Master", "Slave"};
using BoardRole = Named<kBoardRoles>;

struct BoardState
{
    char target[64];
    BoardRole state;
    int32_t BoardSlot;
    uint8_t byReserved[1024];
};
void Fields(Io& io, BoardState& board);

struct BoardStateList
{
    uint32_t dwSize = sizeof(BoardStateList);
    int32_t count;
    BoardState statelist[2];
};
void Fields(Io& io, BoardStateList& boards);
inline constexpr auto ParseBoardStateList = &ParseRecord<BoardStateList>;

inline constexpr const char* kSensorModes[] = {"", "TwoState", "FourState"};
using SensorMode = Named<kSensorModes>;

inline constexpr auto ParseSensorMode = &ParseMember<"SensorMode", SensorMode>;
inline constexpr auto PackSensorMode = &PackMember<"SensorMode", SensorMode>;

struct KeyValidity
{
    char Key[128];
    BOOL KeyValid;
    Original original;
};
void Fields(Io& io, KeyValidity& key);
inline constexpr auto PackKeyValidity = &PackRecord<KeyValidity>;
inline constexpr auto ParseKeyValidity = &ParseRecord<KeyValidity>;

inline constexpr const char* kNetworkCards[] = {"3G", "3G1", "3G2", "3G3"};
using NetworkCard = Named<kNetworkCards>;

struct NetworkCardParam
{
    uint32_t dwSize = sizeof(NetworkCardParam);
    NetworkCard card;
};
void Fields(Io& io, NetworkCardParam& param);
inline constexpr auto PackNetworkCard = &PackRecord<NetworkCardParam>;

struct NetworkDayFlux
{
    DateTime Date;  // without time
    uint32_t DaySendFlux;
    uint32_t DayRecvFlux;
    uint8_t byReserved[512];
};
void Fields(Io& io, NetworkDayFlux& day);

struct NetworkFluxInfo
{
    uint32_t dwSize = sizeof(NetworkFluxInfo);
    uint32_t TotalFlux;
    uint32_t SendFlux;
    uint32_t RecvFlux;
    DateTime Time;
    int32_t RecordCount;  // as many as the device sent
    NetworkDayFlux Days[7];
    uint32_t LastMonthTotalFlux;
};
bool Fields(Io& io, NetworkFluxInfo& flux);  // false: no valid time; the days are not read then
inline constexpr auto ParseNetworkFlux = &ParseRecord<NetworkFluxInfo>;

struct LiftSignalInfo
{
    uint32_t dwSize = sizeof(LiftSignalInfo);
    int32_t LevelSignal1;
    int32_t LevelSignal2;
    int32_t LevelSignal3;
    int32_t LiftStatus;
};
void Fields(Io& io, LiftSignalInfo& lift);
inline constexpr auto ParseLiftSignal = &ParseRecord<LiftSignalInfo>;

struct CapsNameParam
{
    uint32_t dwSize = sizeof(CapsNameParam);
    int32_t index;  // 0
};
void Fields(Io& io, CapsNameParam& param);
inline constexpr auto PackSensorInfoCapsName = &PackRecord<CapsNameParam>;
bool PackVideoMosaicCapsName(const CapsNameParam* param, Value& params);  // the record is not read

inline constexpr const char* kThermalSensorTypes[] = {"Normal", "Lepton", "Tau"};
using ThermalSensorType = Named<kThermalSensorTypes, 0, ElseSize>;

struct SensorDetailCaps
{
    ThermalSensorType Type;
    int32_t ChannelCount;
    int32_t Channels[512];
    uint8_t byReserved[512];
};
void Fields(Io& io, SensorDetailCaps& detail);

struct SensorInfoCaps
{
    uint32_t dwSize = sizeof(SensorInfoCaps);
    BOOL Support;
    int32_t DetailCount;
    SensorDetailCaps Detail[16];
};
void Fields(Io& io, SensorInfoCaps& caps);
inline constexpr auto ParseSensorInfoCaps = &ParseRecord<SensorInfoCaps>;

struct AudioInputCapsInfo
{
    uint32_t dwSize = sizeof(AudioInputCapsInfo);
    int32_t Mic;
    int32_t LineIn;
};
void Fields(Io& io, AudioInputCapsInfo& caps);
inline constexpr auto ParseAudioInputCaps = &ParseRecord<AudioInputCapsInfo>;

struct VideoMosaicCaps
{
    uint32_t dwSize = sizeof(VideoMosaicCaps);
    int32_t SupportCount;
    int16_t Support[256];
    int32_t MosaicCount;
    int8_t Mosaic[8];
    int32_t RectMax[2];
    int32_t RectMin[2];
};
void Fields(Io& io, VideoMosaicCaps& caps);
inline constexpr auto ParseVideoMosaicCaps = &ParseRecord<VideoMosaicCaps>;

struct ActionCode
{
    char Code[64];
    BOOL Action;
    Original original;
};
void Fields(Io& io, ActionCode& action);
inline constexpr auto PackActionCode = &PackRecord<ActionCode>;
inline constexpr auto ParseActionCode = &ParseRecord<ActionCode>;

struct SwitchStateInfo
{
    uint32_t dwSize = sizeof(SwitchStateInfo);
    int32_t state;  // 1: the device says 0, 0: it says 1, 2: another number
};
void Fields(Io& io, SwitchStateInfo& info);
inline constexpr auto ParseSwitchState = &ParseRecord<SwitchStateInfo>;

}  // namespace kt::settings
