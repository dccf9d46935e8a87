// What a device can do, and how its serial ports and mobile networks are set.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt {

struct FloatRangeCaps
{
    float fMax;
    float fMin;
    int32_t bStep;
    float fStep;
    int32_t bDefault;
    float fDefault;
    uint8_t byReserved[16];
    Original original;
};
void Fields(Io& io, FloatRangeCaps& range);
inline constexpr auto ParseFloatRangeCaps = &ParseFreshRecord<FloatRangeCaps>;
inline constexpr auto PackFloatRangeCaps = &PackRecord<FloatRangeCaps>;
bool PackFloatRangeCapsAsInt(const FloatRangeCaps* range, Value& caps);  // fractions are cut off

struct IntRangeCaps
{
    int32_t nMaxN;
    int32_t nMaxP;
    int32_t nMin;
    int32_t nStep;
    uint8_t byReserved[16];
};
void Fields(Io& io, IntRangeCaps& range);
inline constexpr auto ParseIntRangeCaps = &ParseFreshRecord<IntRangeCaps>;

void GetJsonIndexUpTo3(const Value& value, int32_t* index);  // -1: none, or another number
void SetJsonIndexUpTo3(Value& value, const int32_t* index);  // another number writes nothing

// [9600, 8, "None", "1"]; the members are positions in the tables of Names.h.
struct SerialAttribute
{
    uint8_t byDataBits;  // kDataBits
    StopBit::Byte byStopBits;
    Parity::Byte byParity;
    uint8_t byBaudRate;  // kBaudRates
};
bool Convert(Io& at, SerialAttribute& serial);  // false: no list of four
inline constexpr auto GetJsonSerialAttribute = &ParseRecord<SerialAttribute>;
inline constexpr auto SetJsonSerialAttribute = &PackRecord<SerialAttribute>;

inline constexpr const char* kMobileNetworkAPNs[] = {"", "CTNET", "CMNET", "UNINET"};
using MobileNetworkAPN = Named<kMobileNetworkAPNs>;
inline constexpr const char* kMobileAuthModes[] = {"", "No", "PAP", "CHAP"};
using MobileAuthMode = Named<kMobileAuthModes>;
inline constexpr const char* kDayFluxTactics[] = {"", "ByFlux", "ByTime"};
using DayFluxTactic = Named<kDayFluxTactics>;
inline constexpr const char* kDayFluxActions[] = {"", "Nothing", "3GNetDown"};
using DayFluxAction = Named<kDayFluxActions>;

struct MobileNetworkInfo
{
    uint32_t dwReserved;
    BOOL bEnable;
    int32_t nIndex;
    int32_t nKeepAlive;
    MobileNetworkAPN emAPN;  // 0: szAPN; -1: none
    char szAPN[32];
    MobileAuthMode emAuthMode;
    char szUserName[64];
    char szPassword[64];
    BOOL bAutoDial;
    QX_TimeSection stuTimeSection[7][6];
    int32_t n3GFluxTactic;  // one above the device's number, 0: unknown
    uint32_t dw3GFluxUp;
    uint32_t dw3GFlux;
    DayFluxTactic emDay3GFluxTactic;
    uint32_t dwDay3GFluxUp;
    uint32_t dwDay3GFluxUse;
    DayFluxAction emDay3GFluxAction;
    MobileMode emWorkMode;  // -1: is not sent
    char szDailNumber[32];
    BOOL bActivate;
    char szCardNum[32];
    char szIMEI[16];
    char szPIN[16];
    char szICCID[32];
    Original original;
};
void Fields(Io& io, MobileNetworkInfo& network);
inline constexpr auto ParseMobileNetworkInfo = &ParseRecord<MobileNetworkInfo>;
inline constexpr auto PackMobileNetworkInfo = &PackRecord<MobileNetworkInfo>;

}  // namespace kt
