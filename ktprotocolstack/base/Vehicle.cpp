#include "ktprotocolstack/base/Vehicle.h"

namespace kt {
namespace {

template <size_t N>
void ConvertName(const Value& text, int* out, const char* const (&names)[N])
{
    Io io = Io::Reader(text);
    Convert(io, Names{*out, names, 0, NoCase | ElseKeep});
}

}  // namespace

void ConvertJsonToPlateColor(const Value& text, int* out)
{
    ConvertName(text, out, kPlateColors);
}

void ConvertJsonToPlateType(const Value& text, int* out)
{
    ConvertName(text, out, kPlateTypes);
}

void ConvertJsonToVehicleCategory(const Value& text, int* out)
{
    ConvertName(text, out, kVehicleCategories);
}

void ConvertJsonToVehicleColor(const Value& text, int* out)
{
    ConvertName(text, out, kVehicleColors);
}

void Fields(Io& io, NET_TRAFFICCAR_INFO_EXTERN& car)
{
    io("ContainerNumber", car.dwContainerNumber)("ContainerText", List{car.nContainerTextNum, car.szContainerText});
    io("AverageSpeed", car.dbAverageSpeed)("SpaceOcpRatio", car.dbSpaceOcpRatio)("ContainerType", car.dwContainerType);
    if (io.reads) {
        car.bAverageSpeed = !io.In()["AverageSpeed"].isNull();
        car.bSpaceOcpRatio = !io.In()["SpaceOcpRatio"].isNull();
    }
}

void Fields(Io& io, TrafficCarInfo& car)
{
    if (io.reads) car = {};
    io("PlateNumber", car.szPlateNumber)("PlateType", car.szPlateType)("PlateColor", car.szPlateColor);
    io("VehicleColor", car.szVehicleColor)("Speed", car.nSpeed)("Event", car.szEvent);
    io("ViolationCode", car.szViolationCode)("ViolationDesc", car.szViolationDesc);
    io("LowerSpeedLimit", car.nLowerSpeedLimit)("UpperSpeedLimit", car.nUpperSpeedLimit);
    io("OverSpeedMargin", car.nOverSpeedMargin)("UnderSpeedMargin", car.nUnderSpeedMargin)("Lane", car.nLane);
    io("VehicleSize", car.nVehicleSize)("VehicleLength", car.fVehicleLength);
    io("SnapshotMode", car.nSnapshotMode)("ChannelName", car.szChannelName)("MachineName", car.szMachineName);
    io("MachineGroup", car.szMachineGroup)("RoadwayNo", car.szRoadwayNo)("DrivingDirection", car.szDrivingDirection);
    io("DeviceAddress", car.szDeviceAddress)("VehicleSign", car.szVehicleSign)("Redundance", car.byRedundance);
    io("MachineAddress", car.szMachineAddress)("ActualShutter", car.fActualShutter);
    if (io.reads) car.byDirection = 8;
    io("ActualGain", Signed{car.byActualGain}).IfPresent("Direction", Signed{car.byDirection});
    io("DetailedAddress", car.szDetailedAddress);
    io("DefendCode", car.szDefendCode)("TrafficBlackListID", car.nTrafficBlackListID);
    if (io.HasElements("VehicleColorRGB", 4, 4)) io("VehicleColorRGB", car.dwVehicleColorRGB);
    io.IfIntegral("UTC", Utc{car.stuUTC})("RecNo", car.nRecNo)("CustomParkNo", car.szCustomParkNo);
    Io garage = io.At("StereoGarage");
    garage("DeckNo", car.nDeckNo)("FreeDeckCount", car.nFreeDeckCount);
    garage("FullDeckCount", car.nFullDeckCount)("TotalDeckCount", car.nTotalDeckCount);
    io("ViolationName", car.szViolationName).IfInt("Weight", car.nWeight);
    io("CustomRoadwayDirection", car.szCustomRoadwayDirection).IfInt("PhysicalLane", Signed{car.byPhysicalLane});
    io("MovingDirection", car.dwMovingDirection).IfPresent("EleTagInfoUTC", Utc{car.stuEleTagInfoUTC});
    io.At("CarWindow")("BoundingBox", car.stuCarWindow);
    Io white = io.At("WhiteList");
    white("TrustCar", car.bTrustCar)("BeginTime", car.stuTrustBeginTime)("CancelTime", car.stuTrustCancelTime);
    white.At("AuthorityList")("OpenGate", car.bOpenGate);
    io("CarType", car.emCarType)("LaneType", car.emLaneType);
    io("VehicleBrandYearText", car.szVehicleBrandYearText)("Category", car.szCategory);
    Io black = io.At("BlackList");
    black("Enable", car.bBlackListEnable)("IsBlackCar", car.bIsBlackCar);
    black("BeginTime", car.stuBlackBeginTime)("CancelTime", car.stuBlackCancelTime);
    black("ControlledType", car.emControlledType)("ControlledRouteID", car.dwControlledRouteID);
    io("FlowDirection", Range{car.nFlowDirection, 1, 3, 0})("TollsVehicleType", Range{car.nTollsVehicleType, 1, 26, 0});
    io("AxleType", car.dwAxleType)("AxleCount", car.dwAxleCount)("WheelNum", car.dwWheelNum);
    Io original = io.At("OriginalVehicle");
    original("Offset", car.dwOriginalVehicleOffset)("Length", car.dwOriginalVehicleLength);
    original("IndexInData", Default{car.dwOriginalVehicleIndexInData, -1});
    io("SpecialCar", car.emSpecialCar)("SubBrand", car.wSubBrand)("BrandYear", car.wBrandYear);
    io("TrafficLightType", car.emTrafficLightType);
    io("PlateAttribute", car.emPlateAttribute);
    if (io.reads) car.pstuExtern.Make();
    if (car.pstuExtern) Fields(io, *car.pstuExtern);
}

int ParseTrafficCar(const Value& value, TrafficCarInfo* car)
{
    return ParseRecord(value, car) ? 0 : -1;
}

void Fields(Io& io, VehicleInfo& vehicle)
{
    io("UID", vehicle.szUID)("BoundingBox", vehicle.stuBoundingBox)("PlateNumber", vehicle.szPlateNumber);
    io("PlateType", vehicle.szPlateType)("PlateColor", vehicle.szPlateColor)("VehicleColor", vehicle.szVehicleColor);
    io("Category", vehicle.szCategory)("SpecialCar", vehicle.szSpecialCar)("VehicleSign", vehicle.szVehicleSign);
    io("SubBrand", vehicle.dwSubBrand)("BrandYear", vehicle.dwBrandYear)("FurnitureCount", vehicle.dwFurnitureCount);
    io("PendantCount", vehicle.dwPendantCount)("AnnualInspectionCount", vehicle.dwAnnualInspectionCount);
    io("AnnualInspectionShape", vehicle.nAnnualInspectionShape)("SunShade", vehicle.emSunShade);
    io("SlaveSeatSunShade", vehicle.emSlaveSeatSunShade)("CardCount", vehicle.nCardCount);
    io("SafeBelt", vehicle.emSafeBelt)("Calling", vehicle.nCalling);
    io("PlayPhone", vehicle.nPlayPhone)("Smoking", vehicle.nSmoking)("SlaveSeatPeople", vehicle.nSlaveSeatPeople);
    io("SlaveSeatSafeBelt", vehicle.emSlaveSeatSafeBelt)("HoldBaby", vehicle.nHoldBaby);
    io("Sunroof", vehicle.nSunroof)("LuggageRack", vehicle.nLuggageRack);
    io("VehicleCollision", vehicle.nVehicleCollision)("VehiclePrint", vehicle.nVehiclePrint);
    io("BackupTire", vehicle.nBackupTire)("Trunk", vehicle.nTrunk)("PlateAttribute", vehicle.nPlateAttribute);
    io("MuskHide", vehicle.nMuskHide)("Image", vehicle.stuImage)("PressParkingStatus", vehicle.nPressParkingStatus);
}

void Fields(Io& io, TrafficCarAttribute& attribute)
{
    io("VehicleColorArray", List{attribute.nVehicleColorNum, attribute.emVehicleColors});
    io("CategoryArray", ListOf<Names>(attribute.nCategoryNum, attribute.emCategories, 0, unsigned(ZeroIsEmpty)));
    io("VehicleSign", attribute.szVehicleSign)("SubBrand", attribute.dwSubBrand)("BrandYear", attribute.dwBrandYear);
    io("Furniture", attribute.nFurniture)("Pendant", attribute.nPendant);
    io("AnnualInspection", attribute.nAnnualInspection)("SunShade", attribute.nSunShade);
}

}  // namespace kt
