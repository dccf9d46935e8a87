#include "ktprotocolstack/site/SCADANotices.h"

#include "ktprotocolstack/base/Counted.h"

namespace kt::site {

void Fields(Io& io, SCADAPointInfoAttachParam& r)
{
    static constexpr const char* kTypes[] = {"UNKOWN", "ALL", "YC", "YX"};  // the device spells it so
    io("type", Names{r.nType, kTypes, 0, ElseFirst});
}

void Fields(Io& io, SCADAPointInfo& r)
{
    static constexpr const char* kTypes[] = {"", "ALL", "YC", "YX"};
    io("DevName", r.szDevName)("Type", Names{r.nType, kTypes})("PointName", r.szPointName)("FSUID", r.szFSUID);
    io("ID", r.szID)("DeviceId", r.szDeviceID)("RecordTime", TimeText{r.stuRecordTime, Milliseconds});
    if (r.nType == kSCADATelemetry)
        io.Also("value", r.fValue).IfPresent("Value", r.fValue);
    else
        io.Also("value", r.nValue).IfPresent("Value", r.nValue);
}

void Fields(Io& io, SCADAPointInfoList& r)
{
    io("info", Counted{r.nCount, r.stuPoints});
}

void Fields(Io& io, SCADAAlarmInfo& r)
{
    io("DeviceId", r.szDeviceID)("ID", r.szID)("AlarmFlag", r.bAlarmFlag)("AlarmTime", r.stuAlarmTime);
    io("AlarmLevel", r.nAlarmLevel)("SerialNo", r.nSerialNo)("AlarmDesc", r.szAlarmDesc);
    io("SignalName", r.szSignalName);
}

bool Fields(Io& io, SCADAAlarmNotifyInfo& r)
{
    io("info", Counted{r.nCount, r.stuAlarms});
    if (io.reads) {
        Allowance::Draw(r.stuAlarms.size(), sizeof(SCADAAlarmExt));
        r.stuAlarmExt.assign(r.stuAlarms.size(), {});
    }
    for (uint32_t i = 0; i < r.stuAlarmExt.size(); ++i) {
        Io list = io.At("info"), alarm = list.Element(i);
        alarm("EventValue", r.stuAlarmExt[i].fEventValue);
    }
    return io.In()["info"].isArray();
}

void Fields(Io& io, SCADADataItem& r)
{
    io("Time", Utc{r.stuTime, AnyYear})("ID", r.szID)("Type", r.szType)("Unit", r.szUnit)("Status", r.nStatus);
    io("SetupVal", r.fSetupVal)("MeasuredVal", r.fMeasuredVal)("Address", r.szAddress);
}

void Fields(Io& io, SCADADataNotifyInfo& r)
{
    io("DeviceId", r.szDeviceID)("Info", Counted{r.nCount, r.stuItems});
}

}  // namespace kt::site
