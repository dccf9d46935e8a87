// Where a vehicle is and what happens on its way. The same object opens the position manager, subscribes, and decodes
// what then comes.
#pragma once

#include <set>

#include "ktprotocolstack/base/CRequest.h"
#include "ktprotocolstack/base/Gps.h"

namespace kt::site {

struct OverspeedEventInfo
{
    char type[32];
    uint32_t limitSpeed;
    uint32_t speed;
    uint8_t byReserved1[32];
    int32_t longitude;  // millionths of a degree
    int32_t latitude;
    uint32_t time;  // packed: seconds in the lowest bits, years since 2000 in the highest
    uint8_t notRealTime;
    uint8_t byReserved2[1091];
};
static_assert(sizeof(OverspeedEventInfo) == 1176);
void Fields(Io& io, OverspeedEventInfo& r);

struct DriverCheckEventInfo
{
    char eventName[32];
    char type[32];
    char driverNo[32];
    uint32_t time;  // packed
    uint8_t notRealTime;
    uint8_t byReserved[1131];
};
static_assert(sizeof(DriverCheckEventInfo) == 1232);
void Fields(Io& io, DriverCheckEventInfo& r);

struct EnclosureEventInfo
{
    uint32_t typeCount;
    uint8_t types[16];  // one bit each: "LimitSpeed", "DriveAllow", "ForbidDrive", "LoadGoods", "UploadGoods"
    uint32_t actionCount;
    uint8_t actions[16];  // "DriveIn", "DriveOut", "Overspeed", "SpeedClear"
    char driverNo[32];
    uint32_t enclosureId;
    uint32_t limitSpeed;
    uint32_t speed;
    DateTime time;
    int32_t longitude;  // millionths of a degree
    int32_t latitude;
    uint8_t notRealTime;
    uint8_t byReserved[2491];
};
static_assert(sizeof(EnclosureEventInfo) == 2608);
void Fields(Io& io, EnclosureEventInfo& r);

constexpr uint32_t kOpenPositionManager = 0x30004;  // requestType
constexpr uint32_t kAttachPositions = 0x30005;

// Results: OverspeedEventInfo (0x2120), DriverCheckEventInfo (0x2121), EnclosureEventInfo (0x2126), GpsInfo (0x2143).
class CReqListenPosition : public CRequest
{
public:
    CReqListenPosition() { requestType = kOpenPositionManager; }

    char* Serialize(int* length) override;
    int Deserialize(const char* text, int length) override;  // 1: taken, 0: not

    std::set<uint32_t> excludedCodes;  // what the device shall not report

private:
    bool TakeNotification(const Value& message);
};

// ---- records of further exchanges ----

struct PositionAddressInfo
{
    uint32_t dwSize;
    char address[512];
};
void Fields(Io& io, PositionAddressInfo& r);

struct CityRoadListInfo
{
    uint32_t dwSize;
    char city[32];
    char roads[2048][256];
    int32_t roadCount;
};
void Fields(Io& io, CityRoadListInfo& r);

}  // namespace kt::site
