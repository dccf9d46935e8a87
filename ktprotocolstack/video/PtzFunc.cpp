#include "ktprotocolstack/video/PtzFunc.h"
#include "Utils/ParamConvert.h"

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

void Fields(Io& io, AreaScanInfo& r)
{
    io("valid", r.bValid);
}

bool Fields(Io& io, AreaScanList& list)
{
    io("info", List{list.nCount, list.stuItems});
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

void Fields(Io& io, PresetSetParam& r)
{
    io("channel", r.nChannel)("index", r.nIndex)("preset", AtMost{r.presets, 512});
}

void Fields(Io& io, PresetQueryResult& r)
{
    io("channel", r.nChannel)("index", r.nIndex)("preset", r.presets);
}

void Fields(Io& io, PresetQueryParam& param)
{
    io("channel", param.nChannel)("index", param.nIndex);
}

void Fields(Io& io, WashPositionParam& param)
{
    io("index", param.dwIndex)("height", param.fHeight)("channel", param.dwChannel);
}

void Fields(Io& io, WashInfoQuery& r)
{
    io("channel", Unsigned{r.nChannel});
}

bool PackPtzChannel(const PtzChannelParam* param, Value& value)
{
    if (param) Write(value, WashInfoQuery{*param});
    return param != nullptr;
}

void Fields(Io& io, WashInfo& info)
{
    io.At("info")("Anagle", info.fAngle)("Distance", info.fDistance);
}

void CopyAreaScanLimitParam(const AreaScanLimitParam* from, AreaScanLimitParam* to)
{
    using T = AreaScanLimitParam;
    CopyFields(from, to, &T::dwChannel, &T::dwIndex, &T::szLimitMode, &T::dwZoom);
}

void CopyAreaScanParam(const AreaScanParam* from, AreaScanParam* to)
{
    using T = AreaScanParam;
    CopyFields(from, to, &T::dwChannel, &T::dwIndex);
}

void CopyAreaScanQueryParam(const AreaScanQueryParam* from, AreaScanQueryParam* to)
{
    using T = AreaScanQueryParam;
    CopyFields(from, to, &T::dwChannel, &T::dwCount);
}

void CopyAreaScanList(const AreaScanList* from, AreaScanList* to)
{
    using T = AreaScanList;
    CopyFields(from, to, &T::nCount, &T::stuItems);
}

void CopyAreaScanStartParam(const AreaScanStartParam* from, AreaScanStartParam* to)
{
    using T = AreaScanStartParam;
    CopyFields(from, to, &T::dwChannel, &T::dwIndex, &T::dwSpeed, &T::dwTitleAngle);
}

}  // namespace kt::video
