#include "ktprotocolstack/site/SCADA.h"

#include <cstring>

#include "ktprotocolstack/base/Counted.h"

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
    io("info", Counted{r.nCount, r.stuPoints});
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
    io("YX", Counted{r.nYXCount, r.anYX})("YC", Counted{r.nYCCount, r.afYC});
}

bool Fields(Io& io, SCADAInfoResult& r)
{
    io("info", Counted{r.nCount, r.stuDevices});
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
    io("Status", Lenient{Range{r.nStatus, 0, 6, -1}})("RecordTime", r.stuRecordTime);
}

void Fields(Io& io, SCADAPointValues& r)
{
    io("info", AtMost{r.points, UINT32_MAX, SkipsNull});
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

void Fields(Io& io, SCADAPageParam& r)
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

bool Fields(Io& io, SCADAFoundPoints& r)
{
    if (io.In()["found"].asUInt() != 0 && !io.Has("info")) return false;
    io("found", r.found);
    io("info", AddedTo{r.records});
    return true;
}

void Fields(Io& io, SCADAStopFindParam& r)
{
    io("token", r.nToken);
}

void Fields(Io& io, SCADAThresholdParam& r)
{
    io.At("condition")("DeviceId", r.szDeviceID)("ID", List{r.nIDCount, r.szIDs, NegativeIsNone});
}

void Fields(Io& io, SCADAThresholdInfo& r)
{
    if (io.reads) io("Type", Names{r.nType, kPointTypes, 0, NoCase});
    io("ID", r.szID)("Threshold", r.fThreshold)("AbsoluteVal", r.fAbsoluteVal)("RelativeVal", r.fRelativeVal);
    io("Status", Lenient{Range{r.nStatus, 0, 6, -1}});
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
    if (!io.Has("state")) return false;
    io.At("state")("Success", r.succeeded)("Fail", r.failed);
    return true;
}

void Fields(Io& io, SCADAThresholds& r)
{
    io("info", r.points);
}

void CopySCADAPointListParam(const SCADAPointListParam* from, SCADAPointListParam* to)
{
    using T = SCADAPointListParam;
    CopyFields(from, to, &T::szType);
}

void CopySCADAPointPathInfo(const SCADAPointPathInfo* from, SCADAPointPathInfo* to)
{
    using T = SCADAPointPathInfo;
    CopyFields(from, to, &T::nIndexCount, &T::anIndex, &T::szPath);
}

void CopySCADAPointListInfo(const SCADAPointListInfo* from, SCADAPointListInfo* to)
{
    using T = SCADAPointListInfo;
    CopyFields(from, to, &T::nCount, &T::stuPoints);
}

void CopySCADAInfoParam(const SCADAInfoParam* from, SCADAInfoParam* to)
{
    using T = SCADAInfoParam;
    CopyFields(from, to, &T::nPointType);
}

void CopySCADADeviceValuesInfo(const SCADADeviceValuesInfo* from, SCADADeviceValuesInfo* to)
{
    using T = SCADADeviceValuesInfo;
    CopyFields(from, to, &T::szDevName, &T::nYXCount, &T::anYX, &T::nYCCount, &T::afYC);
}

void CopySCADAInfoResult(const SCADAInfoResult* from, SCADAInfoResult* to)
{
    using T = SCADAInfoResult;
    CopyFields(from, to, &T::nCount, &T::stuDevices);
}

void CopySCADAGetByIdParam(const SCADAGetByIdParam* from, SCADAGetByIdParam* to)
{
    using T = SCADAGetByIdParam;
    CopyFields(from, to, &T::szDeviceID, &T::nIDCount, &T::szIDs, &T::bIsHandle, &T::nReserved, &T::qwReserved);
}

void CopySCADAPointValue(const SCADAPointValue* from, SCADAPointValue* to)
{
    using T = SCADAPointValue;
    CopyFields(from, to, &T::nType, &T::szID, &T::nMeasuredVal, &T::fMeasuredVal, &T::nSetupVal, &T::fSetupVal,
               &T::nStatus, &T::stuRecordTime, &T::szPointName);
}

void CopySCADAFindParam(const SCADAFindParam* from, SCADAFindParam* to)
{
    using T = SCADAFindParam;
    CopyFields(from, to, &T::stuStartTime, &T::bEndTimeValid, &T::stuEndTime, &T::szDeviceID, &T::szID, &T::nIDCount,
               &T::szIDs);
}

void CopySCADAThresholdParam(const SCADAThresholdParam* from, SCADAThresholdParam* to)
{
    using T = SCADAThresholdParam;
    CopyFields(from, to, &T::szDeviceID, &T::nIDCount, &T::szIDs);
}

void CopySCADAThresholdInfo(const SCADAThresholdInfo* from, SCADAThresholdInfo* to)
{
    using T = SCADAThresholdInfo;
    CopyFields(from, to, &T::nType, &T::szID, &T::fThreshold, &T::fAbsoluteVal, &T::fRelativeVal, &T::nStatus);
}

void CopySCADASetPointInfo(const SCADASetPointInfo* from, SCADASetPointInfo* to)
{
    using T = SCADASetPointInfo;
    CopyFields(from, to, &T::nType, &T::szID, &T::nSetupVal, &T::fSetupVal);
}

void CopySCADASetThresholdParam(const SCADASetThresholdParam* from, SCADASetThresholdParam* to)
{
    using T = SCADASetThresholdParam;
    CopyFields(from, to, &T::szDeviceID, &T::nPointCount, &T::pstuPoints);
}

void CopySCADASetThresholdResult(const SCADASetThresholdResult* from, SCADASetThresholdResult* to)
{
    using T = SCADASetThresholdResult;
    CopyFields(from, to, &T::nSuccessCount, &T::szSuccessIDs, &T::nFailCount, &T::szFailIDs);
}

void CopySCADASetByIdParam(const SCADASetByIdParam* from, SCADASetByIdParam* to)
{
    using T = SCADASetByIdParam;
    CopyFields(from, to, &T::szDeviceID, &T::nPointCount, Entries(&T::stuPoints, CopySCADASetPointInfo));
}

void CopySCADASetByIdResult(const SCADASetByIdResult* from, SCADASetByIdResult* to)
{
    using T = SCADASetByIdResult;
    CopyFields(from, to, &T::nSuccessCount, &T::szSuccessIDs, &T::nFailCount, &T::szFailIDs);
}

void CopySCADAListOutput(const SCADAListOutput* from, SCADAListOutput* to)
{
    using T = SCADAListOutput;
    CopyFields(from, to, &T::nMaxCount, &T::nRetCount, &T::pRecords);
}

void CopySCADAFindPointValue(const SCADAFindPointValue* from, SCADAFindPointValue* to)
{
    using T = SCADAFindPointValue;
    CopyFields(from, to, &T::nType, &T::szID, &T::nMeasuredVal, &T::fMeasuredVal, &T::nSetupVal, &T::fSetupVal,
               &T::nStatus, &T::stuRecordTime);
}

void CopySCADAFindOutput(const SCADAFindOutput* from, SCADAFindOutput* to)
{
    using T = SCADAFindOutput;
    CopyFields(from, to, &T::nMaxCount, &T::pstuPoints, &T::nRetCount);
}

void CopySCADADoFindParam(const SCADADoFindParam* from, SCADADoFindParam* to)
{
    using T = SCADADoFindParam;
    CopyFields(from, to, &T::nBeginNumber, &T::nCount);
}

void CopySCADAStartFindResult(const SCADAStartFindResult* from, SCADAStartFindResult* to)
{
    using T = SCADAStartFindResult;
    CopyFields(from, to, &T::nTotalCount);
}

size_t OffsetOfSCADAResult(const void* pair, size_t paramSize, size_t resultSize, size_t align)
{
    const auto sizeAt = [pair](uint64_t offset, uint64_t otherwise) {
        uint32_t size;
        std::memcpy(&size, static_cast<const char*>(pair) + offset, sizeof size);
        return size ? size : otherwise;
    };
    constexpr uint64_t kSizeField = sizeof(uint32_t);
    const uint64_t end = sizeAt(0, 0);
    if (end < 2 * kSizeField) return 0;
    const uint64_t offset = (kSizeField + sizeAt(kSizeField, paramSize) + align - 1) / align * align;
    return end >= offset + kSizeField && end >= offset + sizeAt(offset, resultSize) ? offset : 0;
}

}  // namespace kt::site
