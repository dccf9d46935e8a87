// Vehicles as traffic events and searches describe them.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Pictures.h"
#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/base/Time.h"

namespace kt {

inline constexpr const char* kPlateColors[] = {"Other",
                                               "Blue",
                                               "Yellow",
                                               "White",
                                               "Black",
                                               "YellowbottomBlackText",
                                               "BluebottomWhiteText",
                                               "BlackBottomWhiteText",
                                               "ShadowGreen",
                                               "YellowGreen"};
using PlateColor = Named<kPlateColors, 0, NoCase>;
inline constexpr const char* kVehicleColors[] = {"Other", "White", "Black", "Red",    "Yellow", "Gray",
                                                 "Blue",  "Green", "Pink",  "Purple", "Brown"};
using VehicleColor = Named<kVehicleColors, 0, NoCase>;
inline constexpr const char* kVehicleColorCodes[] = {
    "",       "White",          "Orange",     "Pink",        "Black",       "Red",      "Yellow",
    "Gray",   "Blue",           "Green",      "Purple",      "Brown",       "Silver",   "Darkviolet",
    "Maroon", "Dimgray",        "Whitesmoke", "Darkorange",  "Mistyrose",   "Tomato",   "Olive",
    "Gold",   "Darkolivegreen", "Chartreuse", "Greenyellow", "Forestgreen", "Seagreen", "Deepskyblue",
    "Cyan",   "Other"};
using VehicleColorCode = Named<kVehicleColorCodes>;
inline constexpr const char* kVehicleCategories[] = {"Unknown",
                                                     "Motor",
                                                     "Non-Motor",
                                                     "Bus",
                                                     "Bicycle",
                                                     "Motorcycle",
                                                     "UnlicensedMotor",
                                                     "LargeCar",
                                                     "MicroCar",
                                                     "EmbassyCar",
                                                     "MarginalCar",
                                                     "AreaoutCar",
                                                     "ForeignCar",
                                                     "DualTriWheelMotorcycle",
                                                     "LightMotorcycle",
                                                     "EmbassyMotorcycle",
                                                     "MarginalMotorcycle",
                                                     "AreaoutMotorcycle",
                                                     "ForeignMotorcycle",
                                                     "FarmTransmitCar",
                                                     "Tractor",
                                                     "Trailer",
                                                     "CoachCar",
                                                     "CoachMotorcycle",
                                                     "TrialCar",
                                                     "TrialMotorcycle",
                                                     "TemporaryEntryCar",
                                                     "TemporaryEntryMotorcycle",
                                                     "TemporarySteerCar",
                                                     "PassengerCar",
                                                     "LargeTruck",
                                                     "MidTruck",
                                                     "SaloonCar",
                                                     "Microbus",
                                                     "MicroTruck",
                                                     "Tricycle",
                                                     "Passerby"};
using VehicleCategory = Named<kVehicleCategories, 0, NoCase>;
inline constexpr const char* kPlateTypes[] = {"Other",
                                              "Normal",
                                              "Yellow",
                                              "DoubleYellow",
                                              "Police",
                                              "Armed",
                                              "Military",
                                              "DoubleMilitary",
                                              "SAR",
                                              "Trainning",
                                              "Personal",
                                              "Agri",
                                              "Embassy",
                                              "Moto",
                                              "Tractor",
                                              "OfficialCar",
                                              "PersonalCar",
                                              "WarCar",
                                              "Other",
                                              "Civilaviation",
                                              "Black",
                                              "PureNewEnergyMicroCar",
                                              "MixedNewEnergyMicroCar",
                                              "PureNewEnergyLargeCar",
                                              "MixedNewEnergyLargeCar",
                                              "Hongkong",
                                              "Makao",
                                              "NewEnergy",
                                              "Emergency",
                                              "RiGang",
                                              "Private",
                                              "Transport",
                                              "Taxi",
                                              "Government",
                                              "ISF",
                                              "Export",
                                              "Trailer",
                                              "UnderExpe",
                                              "TempTransport",
                                              "PublicTransport",
                                              "Askari",
                                              "EmiriGuard",
                                              "UN",
                                              "Limousine"};
using PlateType = Named<kPlateTypes, 0, NoCase>;

// Position in any letter case; an unknown text leaves `out` as it was.
void ConvertJsonToPlateColor(const Value& text, int* out);
void ConvertJsonToPlateType(const Value& text, int* out);
void ConvertJsonToVehicleCategory(const Value& text, int* out);
void ConvertJsonToVehicleColor(const Value& text, int* out);

struct NET_TRAFFICCAR_INFO_EXTERN
{
    uint32_t dwContainerNumber;
    int32_t nContainerTextNum;
    char szContainerText[8][64];
    int32_t bAverageSpeed;
    int32_t bSpaceOcpRatio;
    double dbAverageSpeed;
    double dbSpaceOcpRatio;
    uint32_t dwContainerType;
    uint8_t byReserved[2020];
};
static_assert(sizeof(NET_TRAFFICCAR_INFO_EXTERN) == 2568);
void Fields(Io& io, NET_TRAFFICCAR_INFO_EXTERN& car);

// Copied by value, as the texts beside it are, so that a car can be assigned.
struct TrafficCarExtension : Owned<NET_TRAFFICCAR_INFO_EXTERN>
{
    TrafficCarExtension() = default;
    TrafficCarExtension(const TrafficCarExtension& other) : Owned()
    {
        if (other) *Make() = *other;
    }
    TrafficCarExtension& operator=(const TrafficCarExtension& other) { return *this = TrafficCarExtension(other); }
    TrafficCarExtension(TrafficCarExtension&&) = default;
    TrafficCarExtension& operator=(TrafficCarExtension&&) = default;
};

inline constexpr NamedNumber kVehicleSizes[] = {
    {"Light-duty", 1}, {"Medium", 2}, {"Oversize", 4}, {"Minisize", 8}, {"Largesize", 16}};
using VehicleSize = Named<kVehicleSizes, -1>;

inline constexpr const char* kCarTypes[] = {"", "TrustCar", "SuspiciousCar", "NormalCar"};
using CarType = Named<kCarTypes>;

inline constexpr const char* kLightTypes[] = {"", "Head", "Round"};
using LightType = Named<kLightTypes>;

inline constexpr const char* kPlateAttributes[] = {"Unknown", "Normal", "NoPlate", "PartialOcclusion", "FullOcclusion"};
using PlateAttribute = Named<kPlateAttributes>;

inline constexpr const char* kTrafficLaneTypes[] = {"Unknown", "Normal",    "NonMotor", "Light-duty",
                                                    "Bus",     "Emergency", "Dangerous"};
using TrafficLaneType = Named<kTrafficLaneTypes>;

struct TrafficCarInfo
{
    char szPlateNumber[32];
    char szPlateType[32];
    char szPlateColor[32];
    char szVehicleColor[32];
    int32_t nSpeed;
    char szEvent[64];
    char szViolationCode[32];
    char szViolationDesc[64];
    int32_t nLowerSpeedLimit;
    int32_t nUpperSpeedLimit;
    int32_t nOverSpeedMargin;
    int32_t nUnderSpeedMargin;
    int32_t nLane;
    VehicleSize nVehicleSize;  // a bit of its own for each size, -1: unknown
    float fVehicleLength;
    int32_t nSnapshotMode;
    char szChannelName[32];
    char szMachineName[256];
    char szMachineGroup[256];
    char szRoadwayNo[64];
    char szDrivingDirection[3][256];
    uint32_t dwReserved;
    alignas(8) OwnedText szDeviceAddress;
    char szVehicleSign[32];
    uint8_t byRedundance[8];
    uint8_t byReserved2[120];
    alignas(8) OwnedText szMachineAddress;
    float fActualShutter;
    uint8_t byActualGain;
    uint8_t byDirection;  // 8: unknown
    alignas(8) OwnedText szDetailedAddress;
    char szDefendCode[64];
    int32_t nTrafficBlackListID;
    uint32_t dwVehicleColorRGB[4];
    DateTime stuUTC;
    int32_t nRecNo;
    char szCustomParkNo[33];
    int32_t nDeckNo;
    int32_t nFreeDeckCount;
    int32_t nFullDeckCount;
    int32_t nTotalDeckCount;
    char szViolationName[64];
    int32_t nWeight;
    char szCustomRoadwayDirection[32];
    uint8_t byPhysicalLane;
    uint32_t dwMovingDirection;
    DateTime stuEleTagInfoUTC;
    Rect stuCarWindow;
    BOOL bTrustCar;
    DateTime stuTrustBeginTime;
    DateTime stuTrustCancelTime;
    BOOL bOpenGate;
    uint8_t byReserved3[48];
    CarType emCarType;
    TrafficLaneType emLaneType;
    char szVehicleBrandYearText[64];
    char szCategory[32];
    BOOL bBlackListEnable;
    BOOL bIsBlackCar;
    DateTime stuBlackBeginTime;
    DateTime stuBlackCancelTime;
    ControlledVehicle emControlledType;
    uint32_t dwControlledRouteID;
    uint8_t byReserved4[24];
    int32_t nFlowDirection;
    int32_t nTollsVehicleType;
    uint32_t dwAxleType;
    uint32_t dwAxleCount;
    uint32_t dwWheelNum;
    uint32_t dwOriginalVehicleOffset;
    uint32_t dwOriginalVehicleLength;
    uint32_t dwOriginalVehicleIndexInData;  // 0xFFFFFFFF: not given
    uint8_t byReserved5[60];
    SpecialVehicle emSpecialCar;
    uint16_t wSubBrand;
    uint16_t wBrandYear;
    LightType emTrafficLightType;
    PlateAttribute emPlateAttribute;
    uint32_t dwReserved6;
    TrafficCarExtension pstuExtern;
    uint8_t byReserved7[128];
};
static_assert(sizeof(TrafficCarInfo) == 2752);
void Fields(Io& io, TrafficCarInfo& car);

struct VehicleInfo
{
    char szUID[64];
    Rect stuBoundingBox;
    char szPlateNumber[32];
    char szPlateType[32];
    char szPlateColor[32];
    char szVehicleColor[32];
    char szCategory[32];
    char szSpecialCar[32];
    char szVehicleSign[64];
    uint32_t dwSubBrand;
    uint32_t dwBrandYear;
    uint32_t dwFurnitureCount;
    uint32_t dwPendantCount;
    uint32_t dwAnnualInspectionCount;
    int32_t nAnnualInspectionShape;
    SunShade emSunShade;
    SunShade emSlaveSeatSunShade;
    int32_t nCardCount;
    SeatBelt emSafeBelt;
    int32_t nCalling;
    int32_t nPlayPhone;
    int32_t nSmoking;
    int32_t nSlaveSeatPeople;
    SeatBelt emSlaveSeatSafeBelt;
    int32_t nHoldBaby;
    int32_t nSunroof;
    int32_t nLuggageRack;
    int32_t nVehicleCollision;
    int32_t nVehiclePrint;
    int32_t nBackupTire;
    int32_t nTrunk;
    int32_t nPlateAttribute;
    int32_t nMuskHide;
    ObjectImageInfo stuImage;
    int32_t nPressParkingStatus;
};
void Fields(Io& io, VehicleInfo& vehicle);

// The vehicle in a person's record; only written.
struct TrafficCarAttribute
{
    int32_t nVehicleColorNum;
    VehicleColorCode emVehicleColors[32];
    int32_t nCategoryNum;
    VehicleCategory emCategories[32];
    char szVehicleSign[64];
    uint32_t dwSubBrand;
    uint32_t dwBrandYear;
    int32_t nFurniture;
    int32_t nPendant;
    int32_t nAnnualInspection;
    int32_t nSunShade;
    uint8_t byReserved[256];
};
static_assert(sizeof(TrafficCarAttribute) == 608);
void Fields(Io& io, TrafficCarAttribute& attribute);

int ParseTrafficCar(const Value& value, TrafficCarInfo* car);  // 0, or -1 without a record or memory
inline constexpr auto ParseVehicleInfo = &ParseRecord<VehicleInfo>;
inline constexpr auto PackTrafficCarAttribute = &WriteRecord<TrafficCarAttribute>;

}  // namespace kt
