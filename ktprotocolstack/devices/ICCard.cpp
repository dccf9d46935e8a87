#include "ktprotocolstack/devices/ICCard.h"

#include "ktprotocolstack/base/WideUtc.h"

namespace kt::devices {

void Fields(Io& io, ICCardDriverInfo& r)
{
    Io info = io.At("info");
    info("Time", WideUtc{r.stuTime})("DriverName", r.szDriverName)("DriverID", r.szDriverID);
    info("CertificateID", r.szCertificateID)("Organize", r.szOrganize)("UsefulLife", WideUtc{r.stuUsefulLife});
    info("DriverCode", r.szDriverCode)("Type", r.emType);
}

void Fields(Io& io, ICCardVehicleInfo& r)
{
    io("UTC", WideUtc{r.stuUTC})("Plate", r.szPlate)("PlateType", r.szPlateType)("DriverCode", r.szDriverCode);
    io("DriverID", r.szDriverID)("VehicleVIN", r.szVehicleVIN)("PulseFactor", r.nPulseFactor);
}

}  // namespace kt::devices
