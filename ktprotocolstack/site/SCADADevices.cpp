#include "ktprotocolstack/site/SCADADevices.h"

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Counted.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::site {

void Fields(Io& io, SCADACapsParam& r)
{
    io("name", r.nName);
}

void Fields(Io& io, SCADADeviceTypeCaps& r)
{
    io("DevType", r.szDevType)("DevName", List{r.nDevNameCount, r.szDevNames});
}

bool Fields(Io& io, SCADACapsInfo& r)
{
    io.At("caps")("DevInfo", List{r.nCount, r.stuDevTypes});
    return io.In()["caps"]["DevInfo"].isArray();
}

void Fields(Io& io, SCADADeviceInfo& r)
{
    io("DeviceId", r.szDeviceID)("DevName", r.szDevName)("DevCode", r.szDevCode)("Slot", r.nSlot)("Level", r.nLevel);
}

void Fields(Io& io, SCADADeviceList& r)
{
    io("devices", AtMost{r.devices, UINT32_MAX, SkipsNull});
}

void Fields(Io& io, SCADADeviceState& r)
{
    io("DeviceId", r.szDeviceID)("DevName", r.szDevName)("DevStatus", r.nDevStatus);
}

void Fields(Io& io, SCADADeviceTypeStatus& r)
{
    io("DevType", r.nDevType)("DevInfo", Counted{r.nDevCount, r.stuDevices});
}

void Fields(Io& io, SCADADeviceStatusInfo& r)
{
    io("status", Counted{r.nCount, r.stuTypes});
}

void Fields(Io& io, SCADAAttributeParam& r)
{
    Io condition = io.At("condition");
    condition("DeviceId", r.szDeviceID);
    if (io.reads || r.bUseIDs) condition("ID", List{r.nIDCount, r.szIDs, NegativeIsNone});
}

void Fields(Io& io, SCADAAttributeInfo& r)
{
    static constexpr const char* kTypes[] = {"", "All", "YC", "YX", "YT", "YK"};
    io("SignalName", r.szSignalName)("Unit", r.szUnit)("Type", Names{r.nType, kTypes})("ID", r.szID);
    io("StartDelay", r.nStartDelay)("StopDelay", r.nStopDelay)("Period", r.nPeriod)("Threshold", r.fThreshold);
    io("AlarmWaveVal", r.fAlarmWaveVal)("AbsoluteVal", r.fAbsoluteVal)("RelativeVal", r.fRelativeVal);
    io("Status", Range{r.nStatus, 0, 6, -1})("Valid", r.bValid)("Delay", r.nDelay)("Describe", r.szDescribe);
    if (!io.reads) return;
    const uint32_t options = io.In()["DisplayOptions"].asUInt();
    r.bDisplayFlag0 = options & 1;
    r.bDisplayFlag1 = options >> 1 & 1;
}

void Fields(Io& io, SCADAAttributeList& r)
{
    io("info", List{r.nRetCount, r.pstuAttributes, r.nMaxCount, 0});
}

void CopySCADACapsParam(const SCADACapsParam* from, SCADACapsParam* to)
{
    using T = SCADACapsParam;
    CopyFields(from, to, &T::nName);
}

void CopySCADADeviceTypeCaps(const SCADADeviceTypeCaps* from, SCADADeviceTypeCaps* to)
{
    using T = SCADADeviceTypeCaps;
    CopyFields(from, to, &T::szDevType, &T::nDevNameCount, &T::szDevNames);
}

void CopySCADACapsInfo(const SCADACapsInfo* from, SCADACapsInfo* to)
{
    using T = SCADACapsInfo;
    CopyFields(from, to, &T::nCount, Entries(&T::stuDevTypes, CopySCADADeviceTypeCaps));
}

}  // namespace kt::site
