// Cameras that pan, tilt and zoom: their commands, what they do when idle, and the shapes that hide private places.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

struct PtzFunctionInfo
{
    BOOL Enable;
    int32_t Function;  // -1: automatic, 1: scan, 2: preset, 3: pattern, 4: tour
    int32_t ScanId;
    int32_t PresetId;
    int32_t PatternId;
    int32_t TourId;
};
void Fields(Io& io, PtzFunctionInfo& info);

struct PrivacyShape
{
    BOOL Enable;
    float Position[3];
    int32_t ShapeType;  // 1: rectangle, 2: polygon
    LongRect Rect;
    int32_t PointCount;
    Point Points[20];
    SizedColor Color;
    int32_t Mosaic;  // grain, 1 to 5
};
void Fields(Io& io, PrivacyShape& shape);

struct PrivacyShapeList
{
    uint32_t count;
    PrivacyShape shapes[64];
};
bool Fields(Io& io, PrivacyShapeList& list);  // false: no array, or too long a one

struct PtzCommand
{
    uint32_t dwSize = sizeof(PtzCommand);
    uint32_t channel;
    int32_t code;  // 0: up, down, left, right, set, clear, go to preset
    uint32_t argument1;
    uint32_t argument2;
    uint32_t argument3;
};
void Fields(Io& io, PtzCommand& command);

}  // namespace kt::settings
