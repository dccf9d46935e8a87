// What a camera writes into its picture, and when it turns from colour to black and white.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::site {

struct ColorModeSwitchItem
{
    DayNightType type;
    DayNightMode mode;
    int32_t sensitivity;
    int32_t delay;
};
void Fields(Io& io, ColorModeSwitchItem& r);

// A list of another length is none: false, and the items stay.
bool ParseColorModeSwitch(const Value& value, ColorModeSwitchItem (&items)[3]);
void PackColorModeSwitch(const ColorModeSwitchItem (&items)[3], Value& value);

using OSDLineSpacing = Member<"OSDLineSpacing", int32_t>;

struct FlowCountOSDConfig
{
    BOOL encodeBlend;
    SizedColor frontColor;  // the colours and the rectangle are written only with their size in dwSize
    SizedColor backColor;
    int32_t textAlign;  // 1 to 9, 0: another
    SizedRect rect;
    BOOL showEnterNum;
    BOOL showExitNum;
};
void Fields(Io& io, FlowCountOSDConfig& r);

}  // namespace kt::site
