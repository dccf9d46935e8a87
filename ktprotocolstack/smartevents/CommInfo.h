// "CommInfo" of traffic events: what the camera knows beyond the violation.
#pragma once

#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/base/Vehicle.h"
#include "ktprotocolstack/smartevents/Names.h"

namespace kt::smartevents {

inline constexpr const char* kSeatSmokingStates[] = {"SmokingUnknown", "Smoking", "NotSmoking"};
using SeatSmoking = Named<kSeatSmokingStates>;

inline constexpr const char* kSeatCallingStates[] = {"CallingUnknown", "Calling", "NotCalling"};
using SeatCalling = Named<kSeatCallingStates>;

struct SeatStatus
{
    SeatSmoking::Byte bySmoking;
    SeatCalling::Byte byCalling;
    uint8_t byReserved[14];
};
void Convert(Io& at, SeatStatus& status);

inline constexpr const char* kSeatTypes[] = {"", "Main", "Slave"};
using SeatType = Named<kSeatTypes, 0, NoCase>;

inline constexpr const char* kCallingTypes[] = {"Unknow", "CallByEar", "CallHandHold"};
using CallingType = Named<kCallingTypes>;

struct SeatInfo
{
    int32_t bUsed;
    SeatType emType;
    SeatStatus stuStatus;
    SeatBelt emSafeBelt;
    SunShade emSunShade;
    CallingType emCallingType;
    uint32_t dwSafeBeltConf;
    uint32_t dwPhoneConf;
    uint32_t dwSmokeConf;
    uint8_t byReserved[8];
};
void Fields(Io& io, SeatInfo& seat);

inline constexpr const char* kAttachments[] = {"Unknown", "Furniture", "Pendant", "TissueBox", "Danger", "PerfumeBox"};
using Attachment = Named<kAttachments>;

struct AttachmentInfo
{
    Attachment emType;
    Rect stuRect;
    uint32_t dwConf;
    uint8_t byReserved[16];
};
void Fields(Io& io, AttachmentInfo& attachment);

struct PictureRange  // in the binary part of the message
{
    uint32_t dwOffset;
    uint32_t dwLength;
    int32_t nIndexInData;  // -1: not given
};
void Fields(Io& io, PictureRange& picture);

struct RfidEleTagInfo
{
    char szCardID[16];
    int32_t nCardType;
    int32_t nCardProvince;
    char szPlateNumber[32];
    char szProductionDate[16];
    int32_t nCarType;
    int32_t nPower;
    int32_t nDisplacement;
    int32_t nAntennaID;
    int32_t nPlateType;
    char szInspectionValidity[16];
    int32_t nInspectionFlag;
    int32_t nMandatoryRetirement;
    int32_t nCarColor;
    int32_t nApprovedCapacity;
    int32_t nApprovedTotalQuality;
    QX_DateTimeEx stuThroughTime;
    int32_t nUseProperty;
    char szPlateCode[8];
    char szPlateSN[16];
    char szTID[64];
};
static_assert(sizeof(RfidEleTagInfo) == 256);
void Fields(Io& io, RfidEleTagInfo& tag);

struct ExtraPlate
{
    uint32_t dwImageOffset;
    uint32_t dwImageLength;
    char szText[64];
    PlateType emCategory;
    PlateColor emColor;
    Rect stuArea;
    uint8_t byReserved[32];
};
void Fields(Io& io, ExtraPlate& plate);

inline constexpr const char* kNtpStates[] = {"", "Disable", "Successful", "Failed"};
using NtpState = Named<kNtpStates, 0, NoCase>;

inline constexpr const char* kTollStationTypes[] = {"Unknown", "PassengerCar1", "Truck1", "PassengerCar2",
                                                    "Truck2",  "PassengerCar3", "Truck3", "PassengerCar4",
                                                    "Truck4",  "PassengerCar5", "Truck5"};
using TollStationType = Named<kTollStationTypes>;

inline constexpr const char* kSnapCategories[] = {"Motor", "NonMotor"};
using SnapCategory = Named<kSnapCategories>;

inline constexpr const char* kStandardTypes[] = {"",
                                                 "Motor",
                                                 "Bus",
                                                 "UnlicensedMotor",
                                                 "LargeCar",
                                                 "MicroCar",
                                                 "EmbassyCar",
                                                 "MarginalCar",
                                                 "AreaoutCar",
                                                 "ForeignCar",
                                                 "FarmTransmitCar",
                                                 "Tractor",
                                                 "Trailer",
                                                 "CoachCar",
                                                 "TrialCar",
                                                 "TemporaryEntryCar",
                                                 "TemporaryEntryMotorcycle",
                                                 "TemporarySteerCar",
                                                 "LargeTruck",
                                                 "MidTruck",
                                                 "MicroTruck",
                                                 "Microbus",
                                                 "SaloonCar",
                                                 "Carriage",
                                                 "MiniCarriage",
                                                 "SUV-MPV",
                                                 "SUV",
                                                 "MPV",
                                                 "PassengerCar",
                                                 "MotorBus",
                                                 "MidPassengerCar",
                                                 "MiniBus",
                                                 "Pickup",
                                                 "OilTankTruck"};
using StandardType = Named<kStandardTypes>;

inline constexpr const char* kOverseaCategories[] = {
    "",          "Motorcycle", "LightGoodsVehicle",       "CompanyVehicle",        "PrivateVehicle",
    "Taxi",      "Trailer",    "EngineeringPlantVehicle", "VeryHeavyGoodsVehicle", "HeavyGoodsVehicle",
    "PublicBus", "PrivateBus", "SpecialVehicle"};
using OverseaCategory = Named<kOverseaCategories>;

struct EventCommInfo
{
    NtpState emNTPCheckTime;
    int32_t nDriversNum;
    Owned<EventObjectWithPerson> pstuDrivers;
    alignas(8) OwnedText szFilePath;  // this and the next two come from the message, not from "CommInfo"
    alignas(8) OwnedText szFTPPath;
    alignas(8) OwnedText szVideoPath;
    SeatInfo stuSeats[8];
    int32_t nAttachmentNum;
    AttachmentInfo stuAttachment[8];
    int32_t nAnnualInspectionNum;
    Rect stuAnnualInspection[8];
    float fHC;  // this and the next ten: of the exhaust
    float fNO;
    float fCO;
    float fCO2;
    float fLightObscuration;
    int32_t nOriginalPicturesNum;
    PictureRange stuOriginalPictures[6];
    float fTemperature;
    uint32_t dwHumidity;
    float fPressure;
    float fWindForce;
    uint32_t dwWindDirection;
    float fRoadGradient;
    float fAcceleration;
    RfidEleTagInfo stuRFIDEleTagInfo;
    uint8_t byReserved[40];
    PictureRange stuBinarizedPlate;
    PictureRange stuVehicleBody;
    TollStationType emVehicleTypeInTollStation;
    SnapCategory emSnapCategory;
    int32_t nRegionCode;
    SpecialVehicle emVehicleTypeByFunc;
    StandardType emStandardVehicleType;
    int32_t nExtraPlateNumberNum;
    char szExtraPlateNumber[3][32];
    OverseaCategory emOverseaVehicleCategory;
    char szProvince[64];
    float fCoordinateX;
    float fCoordinateY;
    float fAccelerationX;
    float fAccelerationY;
    uint8_t byReserved2[16];
    double dbLongitude;
    double dbLatitude;
    uint8_t byReserved3[24];
    ExtraPlate stuExtraPlates[2];
    int32_t nExtraPlatesNum;
    uint32_t dwPlateRecogniseConf;
    uint32_t dwVecPostureConf;
    uint32_t dwVecColorConf;
    uint32_t dwSpecialVehConf;
    uint32_t dwIsLargeAngle;
    uint32_t dwIsRelatedPlate;
    uint32_t dwDetectConf;
    uint32_t dwClarity;
    uint32_t dwCompleteScore;
    uint32_t dwQeScore;
    float fSpeed;
    double dbHeadingAngle;
    uint32_t dwDriverNum;
    uint8_t byReserved4[112];
    char szCountry[20];
};
void Fields(Io& io, EventCommInfo& info);

inline constexpr auto ParseRfidEleTagInfo = &ParseRecord<RfidEleTagInfo>;
int ParseEventCommInfo(const Value& commInfo, EventCommInfo* out);  // 0 without memory, else 1

}  // namespace kt::smartevents
