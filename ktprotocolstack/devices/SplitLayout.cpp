#include "ktprotocolstack/devices/SplitLayout.h"

namespace kt::devices {

void Fields(Io& io, SplitLayoutWindow& r)
{
    io.IfPresent("rect", r.stuRect).IfPresent("logicChannel", r.nLogicChannel).IfPresent("zOrder", r.nZOrder);
}

void Fields(Io& io, SplitLayoutInfo& r)
{
    io.IfPresent("name", r.szName)("windows", List{r.nWindowCount, r.stuWindows, NegativeIsNone});
}

void Fields(Io& io, SplitLayoutInfoList& r)
{
    io("info", List{r.nCount, r.stuLayouts, NegativeIsNone});
}

void Fields(Io& io, SplitLayoutModeResult& r)
{
    io("mode", r.nMode)("returnCode", r.nReturnCode);
}

void Fields(Io& io, SplitLayoutModeResultList& r)
{
    io("res", List{r.nCount, r.stuResults});
}

bool Fields(Io& io, SplitLayoutModeList& r)
{
    return io.Targets("mode", List{r.nCount, r.nModes, NegativeIsNone});
}

void Fields(Io& io, SplitLayoutReturnCode& r)
{
    io("returnCode", r.nReturnCode);
}

void Fields(Io& io, SplitLayoutReturnCodeList& r)
{
    io("res", List{r.nCount, r.stuCodes});
}

void Fields(Io& io, SplitLayoutModeInfo& r)
{
    io.IfPresent("mode", r.nMode)("info", r.stuInfo);
}

void Fields(Io& io, SplitLayoutModeInfoList& r)
{
    if (io.reads) {
        io("res", List{r.nCount, r.stuInfos});
        return;
    }
    const auto mode = [](Io& at, SplitLayoutModeInfo& info) { Convert(at, info.nMode); };
    const auto layout = [](Io& at, SplitLayoutModeInfo& info) { Convert(at, info.stuInfo); };
    io("mode", Each(r.nCount, r.stuInfos, mode, NegativeIsNone));
    io("info", Each(r.nCount, r.stuInfos, layout, NegativeIsNone));
}

}  // namespace kt::devices
