// Where a vehicle is and what happens on its way. The same object opens the position manager, subscribes, and decodes
// what then comes.
#pragma once

#include <set>

#include "Utils/Time.h"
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
    PackedDateTime time;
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
    PackedDateTime time;
    uint8_t notRealTime;
    uint8_t byReserved[1131];
};
static_assert(sizeof(DriverCheckEventInfo) == 1232);
void Fields(Io& io, DriverCheckEventInfo& r);

inline constexpr NamedNumber kEnclosureTypes[] = {
    {"LimitSpeed", 1}, {"DriveAllow", 2}, {"ForbidDrive", 4}, {"LoadGoods", 8}, {"UploadGoods", 16}};
using EnclosureType = Named<kEnclosureTypes, 0, NoCase>;

inline constexpr const char* kEnclosureActions[] = {"DriveIn", "DriveOut", "Overspeed", "SpeedClear"};
using EnclosureAction = Named<kEnclosureActions, 0, NoCase>;

struct EnclosureEventInfo
{
    uint32_t typeCount;
    EnclosureType::Byte types[16];
    uint32_t actionCount;
    EnclosureAction::Byte actions[16];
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

enum PositionReport : uint32_t  // the code of a result
{
    kOverspeedReport = 0x2120,    // OverspeedEventInfo
    kDriverCheckReport = 0x2121,  // DriverCheckEventInfo
    kEnclosureReport = 0x2126,    // EnclosureEventInfo
    kGpsReport = 0x2143,          // GpsInfo
};

class CReqListenPosition : public CRequest
{
public:
    CReqListenPosition() { requestType = kOpenPositionManager; }

    char* Serialize(int* length) override;

    std::set<uint32_t> excludedCodes;  // what the device shall not report

protected:
    int OnPacket(const char* text, int length) override;  // 1: taken, 0: not

private:
    bool TakeNotification(const Value& message);
};

// ---- records for requests that have no class here ----

struct PositionAddressInfo
{
    uint32_t dwSize = sizeof(PositionAddressInfo);
    char address[512];
    Original original;
};
void Fields(Io& io, PositionAddressInfo& r);

struct CityRoadListInfo
{
    uint32_t dwSize = sizeof(CityRoadListInfo);
    char city[32];
    char roads[2048][256];
    int32_t roadCount;
};
void Fields(Io& io, CityRoadListInfo& r);

inline constexpr auto PackPositionAddress = &PackRecord<PositionAddressInfo>;
inline constexpr auto ParsePositionAddress = &ParseRecord<PositionAddressInfo>;
inline constexpr auto ParseCityRoadList = &ParseRecord<CityRoadListInfo>;

}  // namespace kt::site
