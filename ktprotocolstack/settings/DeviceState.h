// Single states and abilities of devices: boards, sensors, keys, the mobile network, lifts.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::settings {

struct BoardState
{
    char target[64];
    int32_t state;  // 1: master, 2: slave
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

struct SensorModeValue
{
    int32_t SensorMode;  // 1: two states, 2: four
};
void Fields(Io& io, SensorModeValue& mode);

struct KeyValidity
{
    char Key[128];
    BOOL KeyValid;
};
void Fields(Io& io, KeyValidity& key);

struct NetworkCardParam
{
    uint32_t dwSize = sizeof(NetworkCardParam);
    int32_t card;  // 0 to 3
};
void Fields(Io& io, NetworkCardParam& param);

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
bool Fields(Io& io, NetworkFluxInfo& flux);  // false: no time, and nothing behind it

struct LiftSignalInfo
{
    uint32_t dwSize = sizeof(LiftSignalInfo);
    int32_t LevelSignal1;
    int32_t LevelSignal2;
    int32_t LevelSignal3;
    int32_t LiftStatus;
};
void Fields(Io& io, LiftSignalInfo& lift);

struct CapsNameParam
{
    uint32_t dwSize = sizeof(CapsNameParam);
    int32_t index;  // 0
};
void Fields(Io& io, CapsNameParam& param);                   // for SensorInfoCaps
void PackVideoMosaicCapsName(Io& io, CapsNameParam& param);  // for VideoMosaicCaps

struct SensorDetailCaps
{
    int32_t Type;  // 0: normal, 1: Lepton, 2: Tau, 3: unknown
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

struct AudioInputCapsInfo
{
    uint32_t dwSize = sizeof(AudioInputCapsInfo);
    int32_t Mic;
    int32_t LineIn;
};
void Fields(Io& io, AudioInputCapsInfo& caps);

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

struct ActionCode
{
    char Code[64];
    BOOL Action;
};
void Fields(Io& io, ActionCode& action);

struct SwitchStateInfo
{
    uint32_t dwSize = sizeof(SwitchStateInfo);
    int32_t state;  // 1: the device says 0, 0: it says 1, 2: another number
};
void Fields(Io& io, SwitchStateInfo& info);

}  // namespace kt::settings
