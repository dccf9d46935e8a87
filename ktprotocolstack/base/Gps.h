// Positions. Devices send a coordinate as [degrees, minutes, seconds]; records hold a million times the degrees.
#pragma once

#include "ktprotocolstack/base/Align4.h"
#include "ktprotocolstack/base/Time.h"

namespace kt {

// io("Longitude", Dms{r.dbLongitude}); members are doubles or 32-bit integers.
struct Dms
{
    Dms(double& millionths) : real(&millionths) {}
    Dms(int32_t& millionths) : integer(&millionths) {}

    double* real = nullptr;
    int32_t* integer = nullptr;
};
void Convert(Io& at, const Dms& coordinate);

int32_t GetJsonDmsCoordinate(const Value& value);  // 0 for less than three numbers
double GetJsonDmsCoordinateDouble(const Value& value);
void SetJsonDmsCoordinate(Value& value, double degrees);  // seconds are cut to two decimals

inline constexpr const char* kGpsSources[] = {"GPS", "InertialNavigation"};
using GpsSource = Named<kGpsSources>;

enum GpsCondition : int32_t
{
    kGpsBad,
    kGpsGood,
    kGpsUnknown,
};

struct GpsInfo
{
    DateTime stuTime;
    uint8_t byReserved[56];
    double dbLongitude;
    double dbLatitude;
    double dbAltitude;
    double dbBearing;
    double dbSpeed;
    uint16_t wSatelliteCount;
    GpsCondition emAntennasStatus;
    GpsCondition emPositioningResult;
    int32_t nWorkStatus;
    int32_t nAlarmPointNum;
    int32_t nAlarmPoints[128];  // event codes, -1: unknown
    uint8_t byNotRealTime;      // reported later; only in positions that PositionManager reports
    uint8_t bySNR;
    GpsSource emSource;
    uint32_t nSignalStrength;
    float fHDOP;
    float fPDOP;
    int32_t nMileage;
    uint8_t byReserved2[100];
};
static_assert(sizeof(GpsInfo) == 776);
void Fields(Io& io, GpsInfo& gps);

struct GpsPosition
{
    int32_t nLongitude;
    int32_t nLatitude;
    QX_DoubleAlign4 dbAltitude;
    QX_DoubleAlign4 dbSpeed;
    QX_DoubleAlign4 dbBearing;
    uint8_t byReserved[8];
};
static_assert(sizeof(GpsPosition) == 40 && alignof(GpsPosition) == 4);
void Fields(Io& io, GpsPosition& position);

struct GpsPositionInt  // as the device sends it
{
    int32_t nLongitude;
    int32_t nLatitude;
    double dbAltitude;
};
void Fields(Io& io, GpsPositionInt& position);

inline constexpr auto ParseGpsInfo = &ParseRecord<GpsInfo>;
inline constexpr auto ParseGpsPosition = &ParseRecord<GpsPosition>;
inline constexpr auto ParseGpsPositionInt = &ParseRecord<GpsPositionInt>;

}  // namespace kt
