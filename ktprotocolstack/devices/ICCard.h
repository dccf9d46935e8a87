// The driver's card in a vehicle, and the vehicle's own data.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::devices {

struct ICCardDriverInfo
{
    uint32_t dwSize = sizeof(ICCardDriverInfo);
    DateTime stuTime;  // UTC, like the next
    char szDriverName[64];
    char szDriverID[64];
    char szCertificateID[64];
    char szOrganize[64];
    DateTime stuUsefulLife;
    char szDriverCode[32];
    DriverSigning emType;
};
void Fields(Io& io, ICCardDriverInfo& info);

struct ICCardVehicleInfo
{
    uint32_t dwSize = sizeof(ICCardVehicleInfo);
    DateTime stuUTC;
    char szPlate[32];
    char szPlateType[32];
    char szDriverCode[64];
    char szDriverID[64];
    char szVehicleVIN[64];
    int32_t nPulseFactor;
};
void Fields(Io& io, ICCardVehicleInfo& info);

using CReqGetDriverInfo = Request<"ICCard.getDriverInfo", None, ICCardDriverInfo, Answer::Params>;
using CReqGetVehicleInfo = Request<"ICCard.getVehicleInfo", None, ICCardVehicleInfo, Answer::Params>;

}  // namespace kt::devices
