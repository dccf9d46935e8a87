#include "ktprotocolstack/settings/Calibration.h"

namespace kt::settings {

void Fields(Io& io, RegionModeInfo& region)
{
    io("mode", region.mode)("rect", region.rect);
}

void Fields(Io& io, SerialPortInfo& port)
{
    if (io.reads)
        io("Port", port.Port)("Address", port.Address);
    else
        io("Port", Signed{port.Port})("Address", Signed{port.Address});
    io("Attribute", port.Attribute)("ProtocolName", port.ProtocolName);
    const bool isNew = !io.reads && !port.original;  // it may have no mode
    io("CurrentMode", Names{port.CurrentMode, 0, isNew ? unsigned(ZeroIsEmpty) : 0u});
}

void Fields(Io& io, InstallPosition& position)
{
    io("Longitude", position.Longitude)("Latitude", position.Latitude)("Altitude", position.Altitude);
    io("Enable", position.Enable)("SurfaceHeight", position.SurfaceHeight);
}

void Fields(Io& io, ThermoSnapOption& option)
{
    io("VisualOverviewEnable", option.VisualOverviewEnable).IfIntegral("VisualDetailEnable", option.VisualDetailEnable);
    io("ThermoSnapTimes", option.ThermoSnapTimes);
}

void Fields(Io& io, CalibrationPoint& point)
{
    io("Height", point.Height)("Width", point.Width)("Position", point.Position)("Location", point.Location);
    io("HFOV", point.HFOV)("VFOV", point.VFOV);
}

void Fields(Io& io, CalibrationPlace& place)
{
    io("ID", place.ID)("Name", place.Name)("Enable", place.Enable);
    io("Longitude", place.Longitude)("Latitude", place.Latitude)("Altitude", place.Altitude);
    io("CalibrateInfo", List{place.CalibrateCount, place.CalibrateInfo, NegativeIsNone});
}

void Fields(Io& io, CalibrationTable& table)
{
    io("VisualMaxHFOV", table.VisualMaxHFOV)("VisualMaxVFOV", table.VisualMaxVFOV);
    io("ThermoMaxHFOV", table.ThermoMaxHFOV)("ThermoMaxVFOV", table.ThermoMaxVFOV);
    io("Info", List{table.InfoCount, table.Info, NegativeIsNone});
}

}  // namespace kt::settings
