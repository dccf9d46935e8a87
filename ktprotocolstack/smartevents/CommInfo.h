// "CommInfo" of traffic events: what the camera knows beyond the violation.
#pragma once

#include "ktprotocolstack/base/Objects.h"

namespace kt::smartevents {

struct SeatStatus
{
    uint8_t bySmoking;  // 1: yes, 2: no
    uint8_t byCalling;  // 1: yes, 2: no
    uint8_t byReserved[14];
};
void Convert(Io& at, SeatStatus& status);

struct SeatInfo
{
    int32_t bUsed;
    int32_t emType;  // 1: the driver's, 2: the one beside it
    SeatStatus stuStatus;
    int32_t emSafeBelt;
    int32_t emSunShade;
    int32_t emCallingType;
    uint32_t dwSafeBeltConf;
    uint32_t dwPhoneConf;
    uint32_t dwSmokeConf;
    uint8_t byReserved[8];
};
void Fields(Io& io, SeatInfo& seat);

struct AttachmentInfo
{
    int32_t emType;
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
    int32_t emCategory;  // kPlateTypes
    int32_t emColor;     // kPlateColors
    Rect stuArea;
    uint8_t byReserved[32];
};
void Fields(Io& io, ExtraPlate& plate);

struct EventCommInfo
{
    int32_t emNTPCheckTime;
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
    int32_t emVehicleTypeInTollStation;
    int32_t emSnapCategory;
    int32_t nRegionCode;
    int32_t emVehicleTypeByFunc;
    int32_t emStandardVehicleType;
    int32_t nExtraPlateNumberNum;
    char szExtraPlateNumber[3][32];
    int32_t emOverseaVehicleCategory;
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
static_assert(sizeof(EventCommInfo) == 2096);
void Fields(Io& io, EventCommInfo& info);

inline constexpr auto ParseRfidEleTagInfo = &ParseRecord<RfidEleTagInfo>;
int ParseEventCommInfo(const Value& commInfo, EventCommInfo* out);  // 0 without memory for the drivers, else 1

}  // namespace kt::smartevents
