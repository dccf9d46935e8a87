#include "ktprotocolstack/site/ScreenSettings.h"

namespace kt::site {

void Fields(Io& io, ColorModeSwitchItem& r)
{
    io("Type", r.type)("Mode", r.mode)("Delay", r.delay)("Sensitivity", r.sensitivity);
}

bool ParseColorModeSwitch(const Value& value, ColorModeSwitchItem (&items)[3])
{
    if (!value.isArray() || value.size() != 3) return false;
    Read(value, items);
    return true;
}

void PackColorModeSwitch(const ColorModeSwitchItem (&items)[3], Value& value)
{
    Write(value, items);
}

void Fields(Io& io, FlowCountOSDConfig& r)
{
    static constexpr int32_t kTextAligns[] = {-1, 0, 1, 16, 17, 2, 32, 64, 128, 256};
    io("EncodeBlend", r.encodeBlend)("ShowEnterNum", r.showEnterNum)("ShowExitNum", r.showExitNum);
    if (io.reads || r.frontColor.dwSize == sizeof r.frontColor) io("FrontColor", r.frontColor);
    if (io.reads || r.backColor.dwSize == sizeof r.backColor) io("BackColor", r.backColor);
    if (io.reads || r.rect.dwSize == sizeof r.rect) io("Rect", r.rect);
    if (io.reads || (r.textAlign > 0 && r.textAlign < int(std::size(kTextAligns))))
        io.IfPresent("TextAlign", Numbers{r.textAlign, kTextAligns});
}

}  // namespace kt::site
