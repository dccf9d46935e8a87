// How a camera with a visual and a thermal sensor is installed: where, on which serial port, and how both are aligned.
#pragma once

#include "ktprotocolstack/base/Caps.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

inline constexpr const char* kRegionModes[] = {"Global", "Auto", "InROIRegion", "OutROIRegion"};
using RegionMode = Named<kRegionModes, 0, ElseSize>;

struct RegionModeInfo
{
    uint32_t dwSize = sizeof(RegionModeInfo);
    RegionMode mode;
    Rect rect;
};
void Fields(Io& io, RegionModeInfo& region);
inline constexpr auto PackRegionModeInfo = &PackRecord<RegionModeInfo>;

inline constexpr const char* kSerialPortModes[] = {"software", "hardware"};
using SerialPortMode = Named<kSerialPortModes>;

struct SerialPortInfo
{
    SerialAttribute Attribute;
    uint32_t Address;
    uint32_t Port;
    SerialPortMode CurrentMode;
    char ProtocolName[128];
    Original original;
};
void Fields(Io& io, SerialPortInfo& port);
inline constexpr auto PackSerialPortInfo = &PackRecord<SerialPortInfo>;
inline constexpr auto ParseSerialPortInfo = &ParseRecord<SerialPortInfo>;

struct InstallPosition
{
    uint32_t Longitude;
    uint32_t Latitude;
    double Altitude;
    BOOL Enable;
    float SurfaceHeight;
    Original original;
};
void Fields(Io& io, InstallPosition& position);
inline constexpr auto PackInstallPosition = &PackRecord<InstallPosition>;
inline constexpr auto ParseInstallPosition = &ParseRecord<InstallPosition>;

struct ThermoSnapOption
{
    BOOL VisualOverviewEnable;
    BOOL VisualDetailEnable;
    uint32_t ThermoSnapTimes;
    Original original;
};
void Fields(Io& io, ThermoSnapOption& option);
inline constexpr auto PackThermoSnapOption = &PackRecord<ThermoSnapOption>;
inline constexpr auto ParseThermoSnapOption = &ParseRecord<ThermoSnapOption>;

struct CalibrationPoint
{
    uint32_t Height;
    uint32_t Width;
    float Position[3];
    uint32_t Location[2];
    uint32_t HFOV;
    uint32_t VFOV;
    Original original;
};
void Fields(Io& io, CalibrationPoint& point);

struct CalibrationPlace
{
    uint32_t ID;
    char Name[128];
    BOOL Enable;
    uint32_t Longitude;
    uint32_t Latitude;
    double Altitude;
    CalibrationPoint CalibrateInfo[5][2];
    int32_t CalibrateCount;
    Original original;
};
void Fields(Io& io, CalibrationPlace& place);

struct CalibrationTable
{
    uint32_t VisualMaxHFOV;
    uint32_t VisualMaxVFOV;
    uint32_t ThermoMaxHFOV;
    uint32_t ThermoMaxVFOV;
    CalibrationPlace Info[64];
    int32_t InfoCount;
    Original original;
};
void Fields(Io& io, CalibrationTable& table);
inline constexpr auto PackCalibrationTable = &PackRecord<CalibrationTable>;
inline constexpr auto ParseCalibrationTable = &ParseRecord<CalibrationTable>;

}  // namespace kt::settings
