// How a camera with a visual and a thermal sensor is installed: where, on which serial port, and how both are aligned.
#pragma once

#include "ktprotocolstack/base/Caps.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

struct RegionModeInfo
{
    uint32_t dwSize = sizeof(RegionModeInfo);
    int32_t mode;  // 0: global, 1: automatic, 2: inside the region, 3: outside, 4: unknown
    Rect rect;
};
void Fields(Io& io, RegionModeInfo& region);

struct SerialPortInfo
{
    SerialAttribute Attribute;
    uint32_t Address;
    uint32_t Port;
    int32_t CurrentMode;  // 0: software, written as an empty text; 1: hardware
    char ProtocolName[128];
};
void Fields(Io& io, SerialPortInfo& port);

struct InstallPosition
{
    uint32_t Longitude;
    uint32_t Latitude;
    double Altitude;
    BOOL Enable;
    float SurfaceHeight;
};
void Fields(Io& io, InstallPosition& position);

struct ThermoSnapOption
{
    BOOL VisualOverviewEnable;
    BOOL VisualDetailEnable;
    uint32_t ThermoSnapTimes;
};
void Fields(Io& io, ThermoSnapOption& option);

struct CalibrationPoint
{
    uint32_t Height;
    uint32_t Width;
    float Position[3];
    uint32_t Location[2];
    uint32_t HFOV;
    uint32_t VFOV;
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
};
void Fields(Io& io, CalibrationTable& table);

}  // namespace kt::settings
