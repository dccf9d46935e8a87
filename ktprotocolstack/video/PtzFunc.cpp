#include "ktprotocolstack/video/PtzFunc.h"

namespace kt::video {

void Fields(Io& io, AreaScanLimitParam& param)
{
    io("channel", param.dwChannel)("index", param.dwIndex)("limitMode", param.szLimitMode)("zoom", param.dwZoom);
}

void Fields(Io& io, AreaScanParam& param)
{
    io("channel", param.dwChannel)("index", param.dwIndex);
}

void Fields(Io& io, AreaScanQueryParam& param)
{
    io("channel", param.dwChannel)("size", param.dwCount);
}

bool Fields(Io& io, AreaScanList& list)
{
    io("info", Each(list.nCount, list.bValid, [](Io& at, BOOL& valid) { at("valid", valid); }));
    return !io.reads || io.In()["info"].isNull() || io.In()["info"].isArray();
}

void Fields(Io& io, AreaScanStartParam& param)
{
    io("channel", param.dwChannel)("index", param.dwIndex)("speed", param.dwSpeed)("titleAngle", param.dwTitleAngle);
}

void Fields(Io& io, PanGroupInfo& group)
{
    io("Name", group.szName)("Speed", group.dwSpeed)("Enable", group.bEnable)("Interval", group.dwInterval);
}

void Fields(Io& io, PanGroupParam& param)
{
    io("channel", param.nChannel)("index", param.dwIndex)("info", param.stuInfo);
}

bool Fields(Io& io, PanGroupList& list)
{
    return io.Needs("panGroupInfo", List{list.nCount, list.stuGroups});
}

void Fields(Io& io, PanPositionParam& param)
{
    io("channel", param.nChannel)("index", param.dwIndex);
}

void Fields(Io& io, PanGroupLimitParam& param)
{
    io("channel", param.nChannel)("index", param.dwIndex)("limitMode", param.emLimitMode);
}

void Fields(Io& io, PresetSnapParam& param)
{
    io("channel", param.nChannel)("index", param.nIndex)("speed", param.fSpeed);
}

void Fields(Io& io, PtzFuncPreset& preset)
{
    io("Enable", preset.bEnable)("Name", preset.szName)("PositionNew", preset.dbPosition);
    io("TiltBoundary", preset.nTiltBoundary);
}

void Fields(Io& io, PtzFuncPresetList& list)
{
    io("channel", list.nChannel)("index", list.nIndex);
    io("preset", List{list.nPresetNum, list.stuPresets, NegativeIsNone});
}

void Fields(Io& io, PresetQueryParam& param)
{
    io("channel", param.nChannel)("index", param.nIndex);
}

void Fields(Io& io, WashPositionParam& param)
{
    io("index", param.dwIndex)("height", param.fHeight)("channel", param.dwChannel);
}

void Fields(Io& io, WashInfo& info)
{
    io.At("info")("Anagle", info.fAngle)("Distance", info.fDistance);
}

}  // namespace kt::video
