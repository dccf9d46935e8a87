// The measuring and control points of a site controller: their values, records and thresholds. SCADADevices.h has the
// devices that they belong to, SCADANotices.h what the controller reports by itself.
#pragma once

#include "ktprotocolstack/base/FoundPage.h"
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
    SCADAPointPathInfo stuPoints[256];
};
static_assert(sizeof(SCADAPointListInfo) == 75784);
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
    uint32_t anYX[128];
    int32_t nYCCount;
    float afYC[128];
};
static_assert(sizeof(SCADADeviceValuesInfo) == 1100);
void Fields(Io& io, SCADADeviceValuesInfo& r);

struct SCADAInfoResult
{
    uint32_t dwSize = sizeof(SCADAInfoResult);
    int32_t nCount;
    SCADADeviceValuesInfo stuDevices[8];
};
static_assert(sizeof(SCADAInfoResult) == 8808);
bool Fields(Io& io, SCADAInfoResult& r);  // false: no list

struct SCADAGetByIdParam
{
    uint32_t dwSize = sizeof(SCADAGetByIdParam);
    char szDeviceID[64];
    int32_t nIDCount;
    char szIDs[128][64];
    BOOL bIsHandle;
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
    char szID[32];
    int32_t nIDCount;
    char szIDs[32][32];
};
void Fields(Io& io, SCADAFindParam& r);

struct SCADAStartFindInfo
{
    int32_t nToken;
    int32_t nTotalCount;
};
void Fields(Io& io, SCADAStartFindInfo& r);

struct SCADADoFindParam
{
    int32_t nCount;
    int32_t nToken;
    int32_t nBeginNumber;
};
void Fields(Io& io, SCADADoFindParam& r);

struct SCADAFoundPoint : SCADAPointValue  // holds the one value that its type has
{
};
void Fields(Io& io, SCADAFoundPoint& r);

using CReqStartFindSCADA = Request<"SCADA.startFind", SCADAFindParam, SCADAStartFindInfo>;
using CReqDoFindSCADA = Request<"SCADA.doFind", SCADADoFindParam, FoundPage<"info", SCADAFoundPoint>>;
using CReqStopFindSCADA = Request<"SCADA.stopFind", Member<"token", int32_t>, None, Answer::Result>;

// ---- thresholds and set values ----

struct SCADAThresholdParam
{
    uint32_t dwSize = sizeof(SCADAThresholdParam);
    char szDeviceID[64];
    int32_t nIDCount;
    char szIDs[1024][32];
};
static_assert(sizeof(SCADAThresholdParam) == 32840);
void Fields(Io& io, SCADAThresholdParam& r);

struct SCADAThresholdInfo
{
    uint32_t dwSize = sizeof(SCADAThresholdInfo);
    SCADAPointType nType;  // not sent
    char szID[32];
    float fThreshold;
    float fAbsoluteVal;
    float fRelativeVal;
    int32_t nStatus;  // 0 to 6, -1: another
};
static_assert(sizeof(SCADAThresholdInfo) == 56);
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

struct SCADASetResult  // ids of points
{
    std::vector<std::string> succeeded;
    std::vector<std::string> failed;
};
bool Fields(Io& io, SCADASetResult& r);  // false: the device does not tell

using SCADAThresholds = Member<"info", std::vector<SCADAThresholdInfo>>;
using CReqSCADAGetThreshold = Request<"SCADA.getThreshold", SCADAThresholdParam, SCADAThresholds, Answer::Params>;
using CReqSCADASetThreshold =
    Request<"SCADA.setThreshold", SCADASetParam<SCADAThresholdInfo>, SCADASetResult, Answer::Params>;
using CReqSCADASetByID = Request<"SCADA.set", SCADASetParam<SCADASetPointInfo>, SCADASetResult, Answer::Params>;

}  // namespace kt::site
