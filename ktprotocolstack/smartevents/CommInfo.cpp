#include "ktprotocolstack/smartevents/CommInfo.h"

#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/base/Vehicle.h"

namespace kt::smartevents {
namespace {

constexpr const char* kNtpStates[] = {"", "Disable", "Successful", "Failed"};
constexpr const char* kSeatTypes[] = {"", "Main", "Slave"};
constexpr const char* kSmoking[] = {"SmokingUnknown", "Smoking", "NotSmoking"};
constexpr const char* kCalling[] = {"CallingUnknown", "Calling", "NotCalling"};
constexpr const char* kCallingTypes[] = {"Unknow", "CallByEar", "CallHandHold"};
constexpr const char* kAttachments[] = {"Unknown", "Furniture", "Pendant", "TissueBox", "Danger", "PerfumeBox"};
constexpr const char* kTollStationTypes[] = {"Unknown", "PassengerCar1", "Truck1", "PassengerCar2",
                                             "Truck2",  "PassengerCar3", "Truck3", "PassengerCar4",
                                             "Truck4",  "PassengerCar5", "Truck5"};
constexpr const char* kSnapCategories[] = {"Motor", "NonMotor"};
constexpr const char* kStandardTypes[] = {"",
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
constexpr const char* kOverseaCategories[] = {
    "",          "Motorcycle", "LightGoodsVehicle",       "CompanyVehicle",        "PrivateVehicle",
    "Taxi",      "Trailer",    "EngineeringPlantVehicle", "VeryHeavyGoodsVehicle", "HeavyGoodsVehicle",
    "PublicBus", "PrivateBus", "SpecialVehicle"};

struct Thousandths
{
    float& number;
    bool isSigned = false;
};
void Convert(Io& at, const Thousandths& part)
{
    if (!at.reads)
        at.Out() = int32_t(part.number * 1000);
    else
        part.number = float((part.isSigned ? double(at.In().asInt()) : double(at.In().asUInt())) / 1000);
}

}  // namespace

void Convert(Io& at, SeatStatus& status)
{
    if (!at.reads || at.Probing()) {
        Io smoking = at.Element(0), calling = at.Element(1);
        Convert(smoking, Names{status.bySmoking, kSmoking});
        Convert(calling, Names{status.byCalling, kCalling});
        return;
    }
    const uint32_t size = at.In().isArray() ? std::min<uint32_t>(at.In().size(), 16) : 0;
    for (uint32_t i = 0; i < size; ++i) {
        Read(at.In()[i], Names{status.bySmoking, kSmoking, 0, NoCase | ElseKeep});
        Read(at.In()[i], Names{status.byCalling, kCalling, 0, NoCase | ElseKeep});
    }
}

void Fields(Io& io, SeatInfo& seat)
{
    if (io.reads) seat.bUsed = 1;
    io("Type", Names{seat.emType, kSeatTypes, 0, NoCase})("Status", seat.stuStatus);
    io("SunShade", Names{seat.emSunShade, kSunShades})("SafeBelt", Names{seat.emSafeBelt, kSeatBelts});
    io("CallingType", Names{seat.emCallingType, kCallingTypes})("SafeBeltConf", seat.dwSafeBeltConf);
    io("PhoneConf", seat.dwPhoneConf)("SmokeConf", seat.dwSmokeConf);
}

void Fields(Io& io, AttachmentInfo& attachment)
{
    io("Type", Names{attachment.emType, kAttachments})("Rect", Leading{attachment.stuRect})("Conf", attachment.dwConf);
}

void Fields(Io& io, PictureRange& picture)
{
    io("Offset", picture.dwOffset)("Length", picture.dwLength)("IndexInData", Default{picture.nIndexInData, -1});
}

void Fields(Io& io, RfidEleTagInfo& tag)
{
    io("CardID", Buffer{tag.szCardID, 15})("CardType", tag.nCardType)("CardProvince", tag.nCardProvince);
    io("PlateNumber", Buffer{tag.szPlateNumber, 31})("ProductionDate", Buffer{tag.szProductionDate, 15});
    io("CarType", tag.nCarType)("Power", tag.nPower)("Displacement", tag.nDisplacement)("AntennaID", tag.nAntennaID);
    io("PlateType", tag.nPlateType)("InspectionValidity", Buffer{tag.szInspectionValidity, 15});
    io("InspectionFlag", tag.nInspectionFlag)("MandatoryRetirement", tag.nMandatoryRetirement);
    io("CarColor", tag.nCarColor)("ApprovedCapacity", tag.nApprovedCapacity);
    io("ApprovedTotalQuality", tag.nApprovedTotalQuality).IfPresent("ThroughTime", LooseTime{tag.stuThroughTime});
    io("UseProperty", tag.nUseProperty)("PlateCode", tag.szPlateCode)("PlateSN", tag.szPlateSN)("TID", tag.szTID);
}

void Fields(Io& io, ExtraPlate& plate)
{
    Io image = io.At("Image");
    image("Offset", plate.dwImageOffset)("Length", plate.dwImageLength);
    io("Text", plate.szText)("Category", Names{plate.emCategory, kPlateTypes, 0, NoCase});
    io("Color", Names{plate.emColor, kPlateColors, 0, NoCase})("Area", plate.stuArea);
}

void Fields(Io& io, EventCommInfo& info)
{
    io("NTPCheckTime", Names{info.emNTPCheckTime, kNtpStates, 0, NoCase})("Country", info.szCountry);
    io("Province", info.szProvince);
    io("Drivers", OwnedList<EventObjectWithPerson>{info.nDriversNum, info.pstuDrivers, 4096});
    io("Seat", info.stuSeats)("Attachment", List{info.nAttachmentNum, info.stuAttachment});
    io("AnnualInspection", ListOf<Leading<Rect>>(info.nAnnualInspectionNum, info.stuAnnualInspection));
    io("PlateRecogniseConf", info.dwPlateRecogniseConf)("VecPostureConf", info.dwVecPostureConf);
    io("VecColorConf", info.dwVecColorConf)("SpecialVehConf", info.dwSpecialVehConf);
    io("IsLargeAngle", info.dwIsLargeAngle)("IsRelatedPlate", info.dwIsRelatedPlate)("DetectConf", info.dwDetectConf);
    io("Clarity", info.dwClarity)("CompleteScore", info.dwCompleteScore)("QeScore", info.dwQeScore);
    Io exhaust = io.At("ExhaustPara");
    exhaust("HC", Thousandths{info.fHC})("NO", Thousandths{info.fNO})("CO", Thousandths{info.fCO});
    exhaust("CO2", Thousandths{info.fCO2})("LightObscuration", Thousandths{info.fLightObscuration});
    exhaust("Temperature", Thousandths{info.fTemperature, true})("Humidity", info.dwHumidity);
    exhaust("Pressure", Thousandths{info.fPressure})("Wind_force", Thousandths{info.fWindForce});
    exhaust("Wind_direction", info.dwWindDirection)("Road_gradient", Thousandths{info.fRoadGradient});
    exhaust("Acceleration", Thousandths{info.fAcceleration, true});
    io("OriginalPictures", List{info.nOriginalPicturesNum, info.stuOriginalPictures});
    io("RFIDEleTagInfo", info.stuRFIDEleTagInfo)("BinarizedPlate", info.stuBinarizedPlate);
    io("VehicleBody", info.stuVehicleBody);
    io("VehicleTypeInTollStation", Names{info.emVehicleTypeInTollStation, kTollStationTypes});
    io("SnapCategory", Names{info.emSnapCategory, kSnapCategories})("RegionCode", info.nRegionCode);
    io("ExtraPlateNumber", List{info.nExtraPlateNumberNum, info.szExtraPlateNumber});
    io("VehicleTypeByFunc", Names{info.emVehicleTypeByFunc, kSpecialVehicles});
    io("StandardVehicleType", Names{info.emStandardVehicleType, kStandardTypes});
    io("OverseaVehicleCategory", Names{info.emOverseaVehicleCategory, kOverseaCategories});
    Io radar = io.At("RadarInfo"), gps = io.At("GPSInfo");
    radar("CoordinateX", info.fCoordinateX)("CoordinateY", info.fCoordinateY);
    radar("AccelerationX", info.fAccelerationX)("AccelerationY", info.fAccelerationY);
    gps("Longitude", info.dbLongitude)("Latitude", info.dbLatitude);
    io("ExtraPlates", List{info.nExtraPlatesNum, info.stuExtraPlates})("SpeedFloat", info.fSpeed);
    io("HeadingAngle", info.dbHeadingAngle)("DriverNum", info.dwDriverNum);
}

int ParseEventCommInfo(const Value& commInfo, EventCommInfo* out)
{
    Read(commInfo, *out);
    return out->nDriversNum != 0 || commInfo["Drivers"].size() == 0;
}

}  // namespace kt::smartevents
