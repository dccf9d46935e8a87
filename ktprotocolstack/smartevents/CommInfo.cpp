#include "ktprotocolstack/smartevents/CommInfo.h"

#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/base/Vehicle.h"

namespace kt::smartevents {
namespace {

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
    if (at.In().isNull()) {
        Io smoking = at.Element(0), calling = at.Element(1);
        Convert(smoking, status.bySmoking);
        Convert(calling, status.byCalling);
        return;
    }
    const uint32_t size = at.In().isArray() ? std::min<uint32_t>(at.In().size(), 16) : 0;
    for (uint32_t i = 0; i < size; ++i) {
        Read(at.In()[i], Names{status.bySmoking, 0, NoCase | ElseKeep});
        Read(at.In()[i], Names{status.byCalling, 0, NoCase | ElseKeep});
    }
}

void Fields(Io& io, SeatInfo& seat)
{
    if (io.reads) seat.bUsed = 1;
    io("Type", seat.emType)("Status", seat.stuStatus);
    io("SunShade", seat.emSunShade)("SafeBelt", seat.emSafeBelt);
    io("CallingType", seat.emCallingType)("SafeBeltConf", seat.dwSafeBeltConf);
    io("PhoneConf", seat.dwPhoneConf)("SmokeConf", seat.dwSmokeConf);
}

void Fields(Io& io, AttachmentInfo& attachment)
{
    io("Type", attachment.emType)("Rect", Leading{attachment.stuRect})("Conf", attachment.dwConf);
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
    io("Text", plate.szText)("Category", plate.emCategory);
    io("Color", plate.emColor)("Area", plate.stuArea);
}

void Fields(Io& io, EventCommInfo& info)
{
    io("NTPCheckTime", info.emNTPCheckTime)("Country", info.szCountry);
    io("Province", info.szProvince);
    io("Drivers", OwnedList<EventObjectWithPerson>{info.nDriversNum, info.pstuDrivers, kMostOnHeap});
    io("Seat", Room{info.stuSeats, std::ssize(info.stuSeats)});  // only those that are sent are used
    io("Attachment", List{info.nAttachmentNum, info.stuAttachment});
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
    io("VehicleTypeInTollStation", info.emVehicleTypeInTollStation);
    io("SnapCategory", info.emSnapCategory)("RegionCode", info.nRegionCode);
    io("ExtraPlateNumber", List{info.nExtraPlateNumberNum, info.szExtraPlateNumber});
    io("VehicleTypeByFunc", info.emVehicleTypeByFunc);
    io("StandardVehicleType", info.emStandardVehicleType);
    io("OverseaVehicleCategory", info.emOverseaVehicleCategory);
    Io radar = io.At("RadarInfo"), gps = io.At("GPSInfo");
    radar("CoordinateX", info.fCoordinateX)("CoordinateY", info.fCoordinateY);
    radar("AccelerationX", info.fAccelerationX)("AccelerationY", info.fAccelerationY);
    gps("Longitude", info.dbLongitude)("Latitude", info.dbLatitude);
    io("ExtraPlates", List{info.nExtraPlatesNum, info.stuExtraPlates})("SpeedFloat", info.fSpeed);
    io("HeadingAngle", info.dbHeadingAngle)("DriverNum", info.dwDriverNum);
}

int ParseEventCommInfo(const Value& commInfo, EventCommInfo* out)
{
    return ParseRecord(commInfo, out);
}

}  // namespace kt::smartevents
