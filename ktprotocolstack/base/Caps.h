// What a device can do, and how its serial ports and mobile networks are set.
#pragma once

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
};
void Fields(Io& io, FloatRangeCaps& range);
void PackFloatRangeCapsAsInt(Value& value, const FloatRangeCaps& range);  // fractions are cut off

struct IntRangeCaps
{
    int32_t nMaxN;
    int32_t nMaxP;
    int32_t nMin;
    int32_t nStep;
    uint8_t byReserved[16];
};
void Fields(Io& io, IntRangeCaps& range);

// [9600, 8, "None", "1"]; the members are positions in tables.
struct SerialAttribute
{
    uint8_t byDataBits;
    uint8_t byStopBits;
    uint8_t byParity;
    uint8_t byBaudRate;
};
bool Convert(Io& at, SerialAttribute& serial);  // false: no list of four

inline bool GetJsonSerialAttribute(const Value& value, SerialAttribute* out)
{
    Io io = Io::Reader(value);
    return Convert(io, *out);
}
inline void SetJsonSerialAttribute(Value& value, const SerialAttribute& in)
{
    Write(value, in);
}

inline constexpr const char* kMobileNetworkAPNs[] = {"", "CTNET", "CMNET", "UNINET"};
using MobileNetworkAPN = Named<kMobileNetworkAPNs>;

struct MobileNetworkInfo
{
    uint32_t dwReserved;
    BOOL bEnable;
    int32_t nIndex;
    int32_t nKeepAlive;
    MobileNetworkAPN emAPN;
    char szAPN[32];
    int32_t emAuthMode;
    char szUserName[64];
    char szPassword[64];
    BOOL bAutoDial;
    QX_TimeSection stuTimeSection[7][6];
    int32_t n3GFluxTactic;  // one above the device's number, 0: unknown
    uint32_t dw3GFluxUp;
    uint32_t dw3GFlux;
    int32_t emDay3GFluxTactic;
    uint32_t dwDay3GFluxUp;
    uint32_t dwDay3GFluxUse;
    int32_t emDay3GFluxAction;
    int32_t emWorkMode;  // -1: is not sent
    char szDailNumber[32];
    BOOL bActivate;
    char szCardNum[32];
    char szIMEI[16];
    char szPIN[16];
    char szICCID[32];
};
void Fields(Io& io, MobileNetworkInfo& network);

}  // namespace kt
