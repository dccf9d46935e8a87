#include "ktprotocolstack/site/ScreenSettings.h"

namespace kt::site {
namespace {

void TextAlign(Io& io, int& align)
{
    if (io.reads || (align > 0 && align < int(std::size(kTextAligns))))
        io.IfPresent("TextAlign", Lenient{Numbers{align, kTextAligns}});
}

template <class Record>
void IfWhole(Io& io, const char* key, Record& record)
{
    if (io.reads) record.dwSize = sizeof record;
    if (record.dwSize == sizeof record || io.IsWhole()) io(key, record);
}

}  // namespace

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

bool PackOSDLineSpacing(const int* spacing, Value& value)
{
    if (spacing) value["OSDLineSpacing"] = *spacing;
    return spacing;
}

bool ParseOSDLineSpacing(const Value& value, int* spacing)
{
    return ParseRecord(value["OSDLineSpacing"], spacing);
}

void PackTextAlign(Value& value, int align)
{
    Io io = Io::Writer(value);
    TextAlign(io, align);
}

void ParseTextAlign(const Value& value, int* align)
{
    Io io = Io::Reader(value);
    if (align) TextAlign(io, *align);
}

void Fields(Io& io, FlowCountOSDConfig& r)
{
    io("EncodeBlend", r.encodeBlend)("ShowEnterNum", r.showEnterNum)("ShowExitNum", r.showExitNum);
    IfWhole(io, "FrontColor", r.frontColor);
    IfWhole(io, "BackColor", r.backColor);
    IfWhole(io, "Rect", r.rect);
    TextAlign(io, r.textAlign);
}

}  // namespace kt::site
