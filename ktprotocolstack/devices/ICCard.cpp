#include "ktprotocolstack/devices/ICCard.h"

namespace kt::devices {

void Fields(Io& io, ICCardDriverInfo& r)
{
    Io info = io.At("info");
    info("Time", Utc{r.stuTime, AnyYear})("DriverName", r.szDriverName)("DriverID", r.szDriverID);
    info("CertificateID", r.szCertificateID)("Organize", r.szOrganize)("UsefulLife", Utc{r.stuUsefulLife, AnyYear});
    info("DriverCode", r.szDriverCode)("Type", r.emType);
}

void Fields(Io& io, ICCardVehicleInfo& r)
{
    io("UTC", Utc{r.stuUTC, AnyYear})("Plate", r.szPlate)("PlateType", r.szPlateType)("DriverCode", r.szDriverCode);
    io("DriverID", r.szDriverID)("VehicleVIN", r.szVehicleVIN)("PulseFactor", r.nPulseFactor);
}

}  // namespace kt::devices
