// Cameras that pan, tilt and zoom: their commands, what they do when idle, and the shapes that hide private places.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

inline constexpr NamedNumber kPtzFunctions[] = {{"Auto", -1}, {"Scan", 1}, {"Preset", 2}, {"Pattern", 3}, {"Tour", 4}};
using PtzFunction = Named<kPtzFunctions>;

struct PtzFunctionInfo
{
    BOOL Enable;
    PtzFunction Function;
    int32_t ScanId;
    int32_t PresetId;
    int32_t PatternId;
    int32_t TourId;
    Original original;
};
void Fields(Io& io, PtzFunctionInfo& info);
inline constexpr auto PackPtzFunctionInfo = &PackRecord<PtzFunctionInfo>;
inline constexpr auto ParsePtzFunctionInfo = &ParseRecord<PtzFunctionInfo>;

using MaskShape = Named<kMaskShapes>;

struct PrivacyShape
{
    BOOL Enable;
    float Position[3];
    MaskShape ShapeType;
    LongRect Rect;
    int32_t PointCount;
    Point Points[20];
    SizedColor Color;
    int32_t Mosaic;  // grain, 1 to 5
    Original original;
};
void Fields(Io& io, PrivacyShape& shape);

struct PrivacyShapeList
{
    uint32_t count;
    PrivacyShape shapes[64];
    Original original;
};
bool Fields(Io& io, PrivacyShapeList& list);  // false: no array, or too long a one
inline constexpr auto PackPrivacyShapes = &PackRecord<PrivacyShapeList>;
inline constexpr auto ParsePrivacyShapes = &ParseRecord<PrivacyShapeList>;

inline constexpr const char* kPtzCommandCodes[] = {"Up",        "Down",        "Left",      "Right",
                                                   "SetPreset", "ClearPreset", "GotoPreset"};
using PtzCommandCode = Named<kPtzCommandCodes, 0, ElseNothing>;

struct PtzCommand
{
    uint32_t dwSize = sizeof(PtzCommand);
    uint32_t channel;
    PtzCommandCode code;
    uint32_t argument1;
    uint32_t argument2;
    uint32_t argument3;
};
void Fields(Io& io, PtzCommand& command);
inline constexpr auto PackPtzCommand = &PackRecord<PtzCommand>;

}  // namespace kt::settings
