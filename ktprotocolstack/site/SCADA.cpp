#include "ktprotocolstack/site/SCADA.h"

namespace kt::site {
namespace {

constexpr NamedNumber kPointTypes[] = {{"YC", 2}, {"YX", 3}, {"YT", 4}, {"YK", 5}};

// A type without a name is sent as null.
void NameOrNull(Io& io, const char* key, const Names& names)
{
    io(key, names);
    if (!io.reads) io.At(key);
}

}  // namespace

void Fields(Io& io, SCADAPointListParam& r)
{
    io("type", r.szType);
}

void Fields(Io& io, SCADAPointPathInfo& r)
{
    io.IfArray("Index", List{r.nIndexCount, r.anIndex}).IfPresent("Path", r.szPath);
}

bool Fields(Io& io, SCADAPointListInfo& r)
{
    io("info", List{r.nCount, r.stuPoints});
    return io.In()["info"].isArray();
}

void Fields(Io& io, SCADAInfoParam& r)
{
    static constexpr NamedNumber kTypes[] = {{"All", 1}, {"YC", 2}, {"YX", 3}};
    NameOrNull(io, "type", Names{r.nPointType, kTypes, 0, ElseNothing});
}

void Fields(Io& io, SCADADeviceValuesInfo& r)
{
    io.IfPresent("DevName", r.szDevName);
    io.IfArray("YX", List{r.nYXCount, r.anYX}).IfArray("YC", List{r.nYCCount, r.afYC});
}

bool Fields(Io& io, SCADAInfoResult& r)
{
    io("info", List{r.nCount, r.stuDevices});
    return io.In()["info"].isArray();
}

void Fields(Io& io, SCADAGetByIdParam& r)
{
    Io condition = io.At("condition");
    condition("DeviceId", r.szDeviceID)("ID", List{r.nIDCount, r.szIDs, NegativeIsNone})("IsHandle", r.bIsHandle);
}

void Fields(Io& io, SCADAPointValue& r)
{
    io("Type", Names{r.nType, kPointTypes, 0, NoCase})("ID", r.szID)("PointName", r.szPointName);
    io("MeasuredVal", r.nMeasuredVal)("MeasuredVal", r.fMeasuredVal);
    io("SetupVal", r.nSetupVal)("SetupVal", r.fSetupVal);
    io("Status", Range{r.nStatus, 0, 6, -1})("RecordTime", r.stuRecordTime);
}

void Fields(Io& io, SCADAPointValues& r)
{
    io("info", AtMost{r.points, UINT32_MAX, OnlyObjects});
}

void Fields(Io& io, SCADAFindParam& r)
{
    Io condition = io.At("condition");
    condition("StartTime", r.stuStartTime)("DeviceId", r.szDeviceID)("ID", r.szID);
    condition("IDs", List{r.nIDCount, r.szIDs, NegativeIsNone});
    if (io.reads || r.bEndTimeValid)
        condition("EndTime", r.stuEndTime);
    else
        condition.At("EndTime");  // null: up to now
}

void Fields(Io& io, SCADAStartFindInfo& r)
{
    io.IfPresent("token", r.nToken).IfPresent("totalCount", r.nTotalCount);
}

void Fields(Io& io, SCADADoFindParam& r)
{
    io("count", r.nCount)("token", r.nToken)("beginNumber", r.nBeginNumber);
}

void Fields(Io& io, SCADAFoundPoint& r)
{
    static constexpr NamedNumber kTypes[] = {{"ALL", 1}, {"YC", 2}, {"YX", 3}, {"YT", 4}, {"YK", 5}};
    io("Type", Names{r.nType, kTypes})("ID", r.szID);
    if (r.nType == kSCADATelemetry) io("MeasuredVal", r.fMeasuredVal);
    if (r.nType == kSCADATelesignal) io("MeasuredVal", r.nMeasuredVal);
    if (r.nType == kSCADATeleadjust) io("SetupVal", r.fSetupVal);
    if (r.nType == kSCADATelecontrol) io("SetupVal", r.nSetupVal);
    io("Status", r.nStatus)("RecordTime", r.stuRecordTime);
}

void Fields(Io& io, SCADAThresholdParam& r)
{
    io.At("condition")("DeviceId", r.szDeviceID)("ID", List{r.nIDCount, r.szIDs, NegativeIsNone});
}

void Fields(Io& io, SCADAThresholdInfo& r)
{
    if (io.reads) io("Type", Names{r.nType, kPointTypes, 0, NoCase});
    io("ID", r.szID)("Threshold", r.fThreshold)("AbsoluteVal", r.fAbsoluteVal)("RelativeVal", r.fRelativeVal);
    io("Status", Range{r.nStatus, 0, 6, -1});
}

void Fields(Io& io, SCADASetPointInfo& r)
{
    static constexpr NamedNumber kTypes[] = {{"All", 1}, {"YC", 2}, {"YX", 3}, {"YT", 4}, {"YK", 5}};
    NameOrNull(io, "Type", Names{r.nType, kTypes, 0, ElseNothing});
    io("ID", r.szID);
    if (r.nType == kSCADATelecontrol)
        io("SetupVal", r.nSetupVal);
    else if (r.nType == kSCADATeleadjust)
        io("SetupVal", r.fSetupVal);
    else if (!io.reads)
        io.At("SetupVal");
}

bool Fields(Io& io, SCADASetResult& r)
{
    io.At("state")("Success", r.succeeded)("Fail", r.failed);
    return !io.reads || !io.In()["state"].isNull();
}

}  // namespace kt::site
