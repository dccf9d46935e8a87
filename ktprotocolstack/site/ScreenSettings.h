// What a camera writes into its picture, and when it turns from colour to black and white.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::site {

using ColorSwitchType = DayNightType;
using ColorSwitchMode = DayNightMode;

struct ColorModeSwitchItem
{
    ColorSwitchType type;
    ColorSwitchMode mode;
    int32_t sensitivity;
    int32_t delay;
    Original original;
};
void Fields(Io& io, ColorModeSwitchItem& r);

// False for anything but a list of this length; the items then stay as they were.
bool ParseColorModeSwitch(const Value& value, ColorModeSwitchItem (&items)[3]);
void PackColorModeSwitch(const ColorModeSwitchItem (&items)[3], Value& value);

bool PackOSDLineSpacing(const int* spacing, Value& value);
bool ParseOSDLineSpacing(const Value& value, int* spacing);

// An alignment is a position from 1 in this table of the device's numbers; 0 is none of them, and is not written.
inline constexpr int32_t kTextAligns[] = {-1, 0, 1, 16, 17, 2, 32, 64, 128, 256};
void PackTextAlign(Value& value, int align);
void ParseTextAlign(const Value& value, int* align);

struct FlowCountOSDConfig
{
    BOOL encodeBlend;
    SizedColor frontColor;  // the colours and the rectangle are written only with their size in dwSize
    SizedColor backColor;
    int32_t textAlign;  // in kTextAligns
    SizedRect rect;
    BOOL showEnterNum;
    BOOL showExitNum;
    Original original;
};
void Fields(Io& io, FlowCountOSDConfig& r);

inline constexpr auto PackFlowCountOSD = &PackRecord<FlowCountOSDConfig>;
inline constexpr auto ParseFlowCountOSD = &ParseRecord<FlowCountOSDConfig>;

}  // namespace kt::site
