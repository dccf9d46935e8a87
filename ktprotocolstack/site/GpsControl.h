// The satellite receiver of a vehicle device.
#pragma once

#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Versioned.h"

namespace kt::site {

struct GpsStatusResult
{
    uint32_t dwSize = sizeof(GpsStatusResult);
    GpsInfo status;
};
static_assert(sizeof(GpsStatusResult) == 784);
void Fields(Io& io, GpsStatusResult& r);

using CGetGpsStatus = Request<"GpsControl.getGpsStatus", None, GpsStatusResult>;

// ---- records for requests that have no class here ----

struct GpsChannelParam
{
    uint32_t dwSize = sizeof(GpsChannelParam);
    int32_t channel;
};
void Fields(Io& io, GpsChannelParam& r);

struct GpsChannelTimeLevelParam
{
    uint32_t dwSize = sizeof(GpsChannelTimeLevelParam);
    int32_t channel;
    int32_t time;
    int32_t level;
};
void Fields(Io& io, GpsChannelTimeLevelParam& r);

struct GpsModuleInfo
{
    uint32_t dwSize = sizeof(GpsModuleInfo);
    char latitude[16];
    char longitude[16];
    char speed[16];
    char moduleState[16];
    char position[16];
    char rfState[16];
    char signal[16];
    int32_t bd;  // satellites found and used, by system
    int32_t gps;
    int32_t glonass;
    int32_t bdEffect;
    int32_t gpsEffect;
    int32_t glonassEffect;
    int32_t infoEffect;
    int32_t infoTotal;
};
void Fields(Io& io, GpsModuleInfo& r);

using GpsWorkStatus = int32_t;  // a position from 1 among the device's numbers; 0: none of them
inline constexpr int32_t kGpsWorkStatuses[] = {-1, 0, 1, 2, 3, 6};

struct GpsStatus
{
    uint32_t dwSize;
    DateTime time;
    double longitude;
    double latitude;
    double altitude;
    double speed;
    double bearing;
    int32_t antennasStatus;     // 2: unknown
    int32_t positioningResult;  // 2: unknown
    int32_t satelliteCount;
    GpsWorkStatus workStatus;
    int32_t alarmPointCount;
    int32_t alarmPoints[128];
};

// Coordinates in millionths of a degree, alarm points as event codes.
struct GpsStatusRecord : Sized<GpsStatusRecord, GpsStatus>
{
    float hdop;
};
void Fields(Io& io, GpsStatusRecord& r);  // only read

// Coordinates in degrees, alarm points as the device numbers them.
struct GpsStatusSetParam : Sized<GpsStatusSetParam, GpsStatus>
{
    BOOL enable;
    int32_t channel;
    int32_t reserved;
    int32_t source;  // 0: the receiver, else inertial navigation
    double hdop;
};
void Fields(Io& io, GpsStatusSetParam& r);  // only written

inline constexpr auto PackGpsChannel = &PackRecord<GpsChannelParam>;
inline constexpr auto PackGpsChannelTimeLevel = &PackRecord<GpsChannelTimeLevelParam>;
inline constexpr auto ParseGpsModuleInfo = &ParseRecord<GpsModuleInfo>;
inline constexpr auto ParseGpsStatusAnswer = &ParseRecord<GpsStatusResult>;
inline constexpr auto ParseGpsStatusRecord = &ParseRecord<GpsStatusRecord>;
inline constexpr auto PackGpsStatusRecord = &PackRecord<GpsStatusSetParam>;

}  // namespace kt::site
