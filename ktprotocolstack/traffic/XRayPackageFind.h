// What a scanner saw in packages: XRayPackageFind searches them, XRayPackageStatisticsFind counts them by period,
// XRayPackageManager lists what can be found.
#pragma once

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/traffic/XRayTypes.h"

namespace kt::traffic {

struct XRaySearch
{
    uint32_t token;
    uint32_t total;
};
void Fields(Io& io, XRaySearch& r);

struct XRayPage
{
    uint32_t token;
    uint32_t count;
};
void Fields(Io& io, XRayPage& r);

// The device goes on behind what it has sent, so no more is asked for than `out` has room for.
template <Literal method, class List>
class XRayFindNext : public Request<method, XRayPage, List, Answer::Params>
{
protected:
    bool PackParams(Value& root) override
    {
        const bool isTooMuch = this->out.items && this->in.count > this->out.capacity;
        if (!RecordRequest::PackParams(root)) return false;
        if (isTooMuch) root["params"]["Count"] = this->out.capacity;
        return true;
    }
};

// ---- packages ----

struct XRayPackageFindCondition
{
    uint32_t dwSize = sizeof(XRayPackageFindCondition);
    int32_t timeOrder;   // one above the device's 0 or 1
    DateTime startTime;  // each time is sent if it is set, also alone
    DateTime endTime;
    int32_t similarityRange[2];  // only their lowest bytes are sent; both 0: any
    uint32_t objectTypeCount;
    XRayObjectType objectTypes[32];
    uint32_t customTypeCount;
    char customTypes[32][288];
};
static_assert(sizeof(XRayPackageFindCondition) == 9416);
void Fields(Io& io, XRayPackageFindCondition& r);  // only written

struct XRayPackageObjectInfo
{
    XRayObjectType objectType;
    int32_t grade;  // 0 to 2, -1: another
    uint32_t similarity;
    char typeName[32];  // of an unknown type
    uint8_t byReserved[100];
};
void Fields(Io& io, XRayPackageObjectInfo& r);

struct XRayPackageViewInfo
{
    int32_t viewType;  // 0 to 2
    uint32_t energyLength;
    char energyPath[128];
    uint32_t colorLength;
    char colorPath[128];
    uint32_t colorOverlayLength;
    char colorOverlayPath[128];
    XRayPackageObjectInfo objects[32];
    int32_t objectCount;
    uint8_t byReserved[1024];
};
void Fields(Io& io, XRayPackageViewInfo& r);

struct XRayPackageInfo
{
    DateTime time;
    int32_t channelIn;
    int32_t channelOut;
    char user[128];
    XRayPackageViewInfo views[2];
    uint8_t byReserved[1024];
};
void Fields(Io& io, XRayPackageInfo& r);

struct XRayPackageList
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(XRayPackageList);
    uint32_t capacity;
    uint32_t count;
    XRayPackageInfo* items;  // allocated by the caller
};
static_assert(sizeof(XRayPackageList) == 24);
void Fields(Io& io, XRayPackageList& r);

struct XRayOffset
{
    uint32_t token;
    uint32_t offset;
};
void Fields(Io& io, XRayOffset& r);

using CReqStartFindXRayPkg = Request<"XRayPackageFind.startFind", XRayPackageFindCondition, XRaySearch>;
using CReqSetFindXRayPkgOffset = Request<"XRayPackageFind.setFindOffset", XRayOffset, None, Answer::Result>;
using CReqDoFindXRayPkg = XRayFindNext<"XRayPackageFind.findNext", XRayPackageList>;
using CReqStopFindXRayPkg = Request<"XRayPackageFind.stopFind", Member<"Token", uint32_t>, None, Answer::Result>;

// ---- statistics ----

struct XRayPackageStatisticsCondition
{
    uint32_t dwSize = sizeof(XRayPackageStatisticsCondition);
    DateTime startTime;
    DateTime endTime;
    int32_t granularity;
};
static_assert(sizeof(XRayPackageStatisticsCondition) == 56);
void Fields(Io& io, XRayPackageStatisticsCondition& r);

struct XRayGradeCount
{
    int32_t grade;  // 0 to 2, -1: another
    uint32_t count;
    uint8_t byReserved[64];
};
void Fields(Io& io, XRayGradeCount& r);

struct XRayTypeCount
{
    XRayObjectType objectType;
    uint32_t count;
    char typeName[32];  // of an unknown type
    uint8_t byReserved[32];
};
void Fields(Io& io, XRayTypeCount& r);

struct XRayPackageStatisticsInfo
{
    DateTime startTime;
    DateTime endTime;
    int32_t gradeCount;
    XRayGradeCount grades[10];
    int32_t typeCount;
    XRayTypeCount types[300];
    uint32_t totalCount;
    uint8_t byReserved[1020];
};
void Fields(Io& io, XRayPackageStatisticsInfo& r);

struct XRayPackageStatisticsList
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(XRayPackageStatisticsList);
    uint32_t capacity;
    XRayPackageStatisticsInfo* items;  // allocated by the caller
    uint32_t count;
};
static_assert(sizeof(XRayPackageStatisticsList) == 24);
void Fields(Io& io, XRayPackageStatisticsList& r);

using CReqStartFindXRayPackageStatistics =
    Request<"XRayPackageStatisticsFind.startFind", XRayPackageStatisticsCondition, XRaySearch>;
using CReqFindNextXRayPackageStatistics = XRayFindNext<"XRayPackageStatisticsFind.findNext", XRayPackageStatisticsList>;
using CReqStopFindXRayPackageStatistics =
    Request<"XRayPackageStatisticsFind.stopFind", Member<"Token", uint32_t>, None, Answer::Result>;

// ---- what the device knows ----

struct XRayPackageCapsInfo
{
    uint32_t dwSize = sizeof(XRayPackageCapsInfo);
    int32_t count;
    XRayObjectType objectTypes[128];
};
static_assert(sizeof(XRayPackageCapsInfo) == 520);
void Fields(Io& io, XRayPackageCapsInfo& r);

using CReqXRayPackageManagerGetCaps = Request<"XRayPackageManager.getCaps", None, XRayPackageCapsInfo>;

}  // namespace kt::traffic
