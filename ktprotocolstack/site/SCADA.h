// The measuring and control points of a site controller: their values, records and thresholds. SCADADevices.h has the
// devices that they belong to, SCADANotices.h what the controller reports by itself.
#pragma once

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/AddsRecords.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::site {

enum SCADAPointType : int32_t
{
    kSCADAUnknown,
    kSCADAAll,
    kSCADATelemetry,    // "YC": measured, a real number
    kSCADATelesignal,   // "YX": measured, a state
    kSCADATeleadjust,   // "YT": set, a real number
    kSCADATelecontrol,  // "YK": set, a state
};

// ---- points and their present values ----

struct SCADAPointListParam
{
    uint32_t dwSize = sizeof(SCADAPointListParam);
    char szType[64];
};
static_assert(sizeof(SCADAPointListParam) == 68);
void Fields(Io& io, SCADAPointListParam& r);

struct SCADAPointPathInfo
{
    uint32_t dwSize = sizeof(SCADAPointPathInfo);
    int32_t nIndexCount;
    int32_t anIndex[8];
    char szPath[256];
};
static_assert(sizeof(SCADAPointPathInfo) == 296);
void Fields(Io& io, SCADAPointPathInfo& r);

struct SCADAPointListInfo
{
    uint32_t dwSize = sizeof(SCADAPointListInfo);
    int32_t nCount;
    std::vector<SCADAPointPathInfo> stuPoints;
};
bool Fields(Io& io, SCADAPointListInfo& r);  // false: no list

struct SCADAInfoParam
{
    uint32_t dwSize = sizeof(SCADAInfoParam);
    SCADAPointType nPointType;  // all, telemetry or telesignals
};
static_assert(sizeof(SCADAInfoParam) == 8);
void Fields(Io& io, SCADAInfoParam& r);

struct SCADADeviceValuesInfo
{
    uint32_t dwSize = sizeof(SCADADeviceValuesInfo);
    char szDevName[64];
    int32_t nYXCount;
    std::vector<uint32_t> anYX;
    int32_t nYCCount;
    std::vector<float> afYC;
};
void Fields(Io& io, SCADADeviceValuesInfo& r);

struct SCADAInfoResult
{
    uint32_t dwSize = sizeof(SCADAInfoResult);
    int32_t nCount;
    std::vector<SCADADeviceValuesInfo> stuDevices;
};
bool Fields(Io& io, SCADAInfoResult& r);  // false: no list

struct SCADAGetByIdParam
{
    uint32_t dwSize = sizeof(SCADAGetByIdParam);
    char szDeviceID[64];
    int32_t nIDCount;
    char szIDs[128][64];
    BOOL bIsHandle;
    int32_t nReserved[2];  // copied but not sent, like the next
    uint64_t qwReserved;
};
void Fields(Io& io, SCADAGetByIdParam& r);

struct SCADAPointValue
{
    uint32_t dwSize = sizeof(SCADAPointValue);
    SCADAPointType nType;
    char szID[64];
    int32_t nMeasuredVal;
    float fMeasuredVal;
    int32_t nSetupVal;
    float fSetupVal;
    int32_t nStatus;  // 0 to 6, -1: another
    DateTime stuRecordTime;
    char szPointName[32];
};
static_assert(sizeof(SCADAPointValue) == 148);
void Fields(Io& io, SCADAPointValue& r);

struct SCADAPointValues
{
    std::vector<SCADAPointValue> points;
};
void Fields(Io& io, SCADAPointValues& r);

using CReqSCADAGetPointList = Request<"SCADA.getPointList", SCADAPointListParam, SCADAPointListInfo, Answer::Params>;
using CReqSCADAGetInfo = Request<"SCADA.getInfo", SCADAInfoParam, SCADAInfoResult, Answer::Params>;
using CReqSCADAGetByID = Request<"SCADA.get", SCADAGetByIdParam, SCADAPointValues, Answer::Params>;

// ---- recorded values, page by page ----

struct SCADAFindParam
{
    uint32_t dwSize = sizeof(SCADAFindParam);
    DateTime stuStartTime;
    BOOL bEndTimeValid;
    DateTime stuEndTime;
    char szDeviceID[64];
    char szID[64];
    int32_t nIDCount;
    char szIDs[32][64];
};
void Fields(Io& io, SCADAFindParam& r);

struct SCADAStartFindInfo
{
    int32_t nToken;
    int32_t nTotalCount;
};
void Fields(Io& io, SCADAStartFindInfo& r);

struct SCADAPageParam
{
    int32_t nCount;
    int32_t nToken;
    int32_t nBeginNumber;
};
void Fields(Io& io, SCADAPageParam& r);

struct SCADAFoundPoint : SCADAPointValue  // holds the one value that its type has
{
};
void Fields(Io& io, SCADAFoundPoint& r);

struct SCADAFoundPoints
{
    uint32_t found;                        // as the last answer says; may exceed its records
    std::vector<SCADAFoundPoint> records;  // of all pages of a search
};
bool Fields(Io& io, SCADAFoundPoints& r);  // false: records are announced but missing

struct SCADAStopFindParam
{
    int32_t nToken = -1;
};
void Fields(Io& io, SCADAStopFindParam& r);

using CReqStartFindSCADA = Request<"SCADA.startFind", SCADAFindParam, SCADAStartFindInfo, Answer::Details>;
class CReqDoFindSCADA : public Request<"SCADA.doFind", SCADAPageParam, SCADAFoundPoints, Answer::Result, KeepsOut>
{
protected:
    bool ParseResult(const Value& answer) override
    {
        if (answer["result"].asBool() && !m_search.GoesOn(in)) out = {};
        return Request::ParseResult(answer);
    }

private:
    PagesOfSearch m_search;
};
using CReqStopFindSCADA = Request<"SCADA.stopFind", SCADAStopFindParam, None, Answer::Result>;

// ---- thresholds and set values ----

struct SCADAThresholdParam
{
    uint32_t dwSize = sizeof(SCADAThresholdParam);
    char szDeviceID[64];
    int32_t nIDCount;
    char szIDs[1024][64];
};
void Fields(Io& io, SCADAThresholdParam& r);

struct SCADAThresholdInfo
{
    uint32_t dwSize = sizeof(SCADAThresholdInfo);
    SCADAPointType nType;  // not sent
    char szID[64];
    float fThreshold;
    float fAbsoluteVal;
    float fRelativeVal;
    int32_t nStatus;  // 0 to 6, -1: another
    Original original;
};
void Fields(Io& io, SCADAThresholdInfo& r);

struct SCADASetPointInfo
{
    uint32_t dwSize = sizeof(SCADASetPointInfo);
    SCADAPointType nType;
    char szID[64];
    int32_t nSetupVal;  // of a telecontrol point
    float fSetupVal;    // of a teleadjust point
};
void Fields(Io& io, SCADASetPointInfo& r);

template <class Point>
struct SCADASetParam
{
    std::string deviceId;
    std::vector<Point> points;
};
template <class Point>
void Fields(Io& io, SCADASetParam<Point>& r)
{
    io("DeviceId", r.deviceId)("points", r.points);
}

struct SCADASetResult  // ids of points; a device may accept the request and refuse some, or all
{
    std::vector<std::string> succeeded;
    std::vector<std::string> failed;
};
bool Fields(Io& io, SCADASetResult& r);  // false: the answer does not say

struct SCADAThresholds
{
    std::vector<SCADAThresholdInfo> points;
};
void Fields(Io& io, SCADAThresholds& r);

using CReqSCADAGetThreshold = Request<"SCADA.getThreshold", SCADAThresholdParam, SCADAThresholds, Answer::Params>;
using CReqSCADASetThreshold =
    Request<"SCADA.setThreshold", SCADASetParam<SCADAThresholdInfo>, SCADASetResult, Answer::Params>;
using CReqSCADASetByID = Request<"SCADA.set", SCADASetParam<SCADASetPointInfo>, SCADASetResult, Answer::Params>;

// ---- the same in the caller's records, which have versions ----

struct SCADASetThresholdParam
{
    uint32_t dwSize = sizeof(SCADASetThresholdParam);
    char szDeviceID[64];
    int32_t nPointCount;
    SCADAThresholdInfo* pstuPoints;  // allocated by the caller
};

struct SCADASetThresholdResult
{
    uint32_t dwSize = sizeof(SCADASetThresholdResult);
    int32_t nSuccessCount;
    char szSuccessIDs[1024][64];
    int32_t nFailCount;
    char szFailIDs[1024][64];
};

struct SCADASetByIdParam
{
    uint32_t dwSize = sizeof(SCADASetByIdParam);
    char szDeviceID[64];
    int32_t nPointCount;
    SCADASetPointInfo stuPoints[128];
};

struct SCADASetByIdResult
{
    uint32_t dwSize = sizeof(SCADASetByIdResult);
    int32_t nSuccessCount;
    char szSuccessIDs[128][64];
    int32_t nFailCount;
    char szFailIDs[128][64];
};

struct SCADAListOutput
{
    uint32_t dwSize = sizeof(SCADAListOutput);
    int32_t nMaxCount;
    int32_t nRetCount;
    void* pRecords;  // allocated by the caller: values, thresholds or devices
};

struct SCADAFindPointValue
{
    uint32_t dwSize = sizeof(SCADAFindPointValue);
    SCADAPointType nType;
    char szID[64];
    int32_t nMeasuredVal;
    float fMeasuredVal;
    int32_t nSetupVal;
    float fSetupVal;
    int32_t nStatus;
    DateTime stuRecordTime;
};

struct SCADAFindOutput
{
    uint32_t dwSize = sizeof(SCADAFindOutput);
    int32_t nMaxCount;
    SCADAFindPointValue* pstuPoints;  // allocated by the caller
    int32_t nRetCount;
};

struct SCADADoFindParam
{
    uint32_t dwSize = sizeof(SCADADoFindParam);
    int32_t nBeginNumber;
    int32_t nCount;
};

struct SCADAStartFindResult
{
    uint32_t dwSize = sizeof(SCADAStartFindResult);
    int32_t nTotalCount;
};

void CopySCADAPointListParam(const SCADAPointListParam* from, SCADAPointListParam* to);
void CopySCADAPointPathInfo(const SCADAPointPathInfo* from, SCADAPointPathInfo* to);
void CopySCADAPointListInfo(const SCADAPointListInfo* from, SCADAPointListInfo* to);
void CopySCADAInfoParam(const SCADAInfoParam* from, SCADAInfoParam* to);
void CopySCADADeviceValuesInfo(const SCADADeviceValuesInfo* from, SCADADeviceValuesInfo* to);
void CopySCADAInfoResult(const SCADAInfoResult* from, SCADAInfoResult* to);
void CopySCADAGetByIdParam(const SCADAGetByIdParam* from, SCADAGetByIdParam* to);
void CopySCADAPointValue(const SCADAPointValue* from, SCADAPointValue* to);
void CopySCADAFindParam(const SCADAFindParam* from, SCADAFindParam* to);
void CopySCADAThresholdParam(const SCADAThresholdParam* from, SCADAThresholdParam* to);
void CopySCADAThresholdInfo(const SCADAThresholdInfo* from, SCADAThresholdInfo* to);
void CopySCADASetPointInfo(const SCADASetPointInfo* from, SCADASetPointInfo* to);
void CopySCADASetThresholdParam(const SCADASetThresholdParam* from, SCADASetThresholdParam* to);
void CopySCADASetThresholdResult(const SCADASetThresholdResult* from, SCADASetThresholdResult* to);
void CopySCADASetByIdParam(const SCADASetByIdParam* from, SCADASetByIdParam* to);
void CopySCADASetByIdResult(const SCADASetByIdResult* from, SCADASetByIdResult* to);
void CopySCADAListOutput(const SCADAListOutput* from, SCADAListOutput* to);
void CopySCADAFindPointValue(const SCADAFindPointValue* from, SCADAFindPointValue* to);
void CopySCADAFindOutput(const SCADAFindOutput* from, SCADAFindOutput* to);
void CopySCADADoFindParam(const SCADADoFindParam* from, SCADADoFindParam* to);
void CopySCADAStartFindResult(const SCADAStartFindResult* from, SCADAStartFindResult* to);

// Parameters with their result. In an older version the result begins where the dwSize of the parameters ends.
template <class Param, class Result>
struct SCADAPair
{
    uint32_t dwSize = sizeof(SCADAPair);
    Param stuParam;
    Result stuResult;
};

// `align` is that of the result. 0: the pair does not hold it.
size_t OffsetOfSCADAResult(const void* pair, size_t paramSize, size_t resultSize, size_t align);

template <class Param, class Result, auto copyParam, auto copyResult>
void CopySCADAPair(const SCADAPair<Param, Result>* from, SCADAPair<Param, Result>* to)
{
    if (!CopyFields(from, to, Nested(&SCADAPair<Param, Result>::stuParam, copyParam))) return;
    const size_t source = OffsetOfSCADAResult(from, sizeof(Param), sizeof(Result), alignof(Result));
    const size_t target = OffsetOfSCADAResult(to, sizeof(Param), sizeof(Result), alignof(Result));
    if (!source || !target) return;
    copyResult(reinterpret_cast<const Result*>(reinterpret_cast<const char*>(from) + source),
               reinterpret_cast<Result*>(reinterpret_cast<char*>(to) + target));
}

using SCADAPointListPair = SCADAPair<SCADAPointListParam, SCADAPointListInfo>;
using SCADAInfoPair = SCADAPair<SCADAInfoParam, SCADAInfoResult>;
inline constexpr auto CopySCADAPointListPair =
    &CopySCADAPair<SCADAPointListParam, SCADAPointListInfo, CopySCADAPointListParam, CopySCADAPointListInfo>;
inline constexpr auto CopySCADAInfoPair =
    &CopySCADAPair<SCADAInfoParam, SCADAInfoResult, CopySCADAInfoParam, CopySCADAInfoResult>;

}  // namespace kt::site
