// Access controllers that manage others: these, the routes past their doors and what they can do.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Blank.h"

namespace kt::access {

// ---- capabilities ----

struct AccessControlLiftCaps
{
    BOOL supportCallLiftEx;
};
bool Fields(Io& io, AccessControlLiftCaps& r);  // false: the device gives none

inline constexpr const char* kLiftControlTypes[] = {"", "Local485", "LinkMainZRQ", "LinkLiftControlHost"};
using LiftControlType = Named<kLiftControlTypes>;

struct AccessControlManagerCaps
{
    int32_t channelCount;
    BOOL alarmRecord;
    int32_t customPasswordEncryption;  // 1 and 2 for the device's 0 and 1; 0: another
    int32_t fingerPrintSupport;
    BOOL onlySingleDoorAuth;
    BOOL asynAuth;
    BOOL specialDaysSupport;
    uint32_t maxSpecialDaysSchedules;
    uint32_t maxTimePeriodsPerDay;
    uint32_t maxSpecialDayGroups;
    uint32_t maxDaysInSpecialDayGroup;
    uint8_t reserved[128];
    BOOL multiUserMultiTypeAuth;
    int32_t fastImport;  // 0 or 1; -1: not known
    int32_t fastCheck;
    BOOL callLift;
    LiftControlType liftControlTypes[32];
    int32_t liftControlTypeCount;
    BOOL esd;
    BOOL specialDaysAlwaysOpenOrClose;
};
void Fields(Io& io, AccessControlManagerCaps& r);

static_assert(sizeof(AccessControlManagerCaps) == 328);

// Fills a caller's AccessControlManagerCaps from the text of an answer; 1 when it did.
int ParseAccessControlManagerCaps(const char* answerText, void* capsBuffer, int bufferSize, int* returnedSize);

// ---- controllers ----

struct SubControllerParam
{
    uint32_t dwSize = sizeof(SubControllerParam);
    int32_t devAddr;
    char name[128];
};
static_assert(sizeof(SubControllerParam) == 136);
void Fields(Io& io, SubControllerParam& r);

struct SubControllerModifyParam : SubControllerParam
{
};
void Fields(Io& io, SubControllerModifyParam& r);

struct SubControllerAddInfo
{
    uint32_t dwSize = sizeof(SubControllerAddInfo);
    int32_t failCode;  // says whether the controller was added, also when Deserialize gives 0
};
static_assert(sizeof(SubControllerAddInfo) == 8);
void Fields(Io& io, SubControllerAddInfo& r);

struct SubControllerAddrList
{
    uint32_t dwSize = sizeof(SubControllerAddrList);
    int32_t devAddrs[64];
    int32_t count;
};
static_assert(sizeof(SubControllerAddrList) == 264);
void Fields(Io& io, SubControllerAddrList& r);

struct SubControllerFailedAddrs : SubControllerAddrList
{
};
void Fields(Io& io, SubControllerFailedAddrs& r);

struct SubControllerResult
{
    int32_t devAddr;
    int32_t failCode;
    uint8_t reserved[128];
};
void Fields(Io& io, SubControllerResult& r);

struct SubControllerRemoveInfo
{
    uint32_t dwSize = sizeof(SubControllerRemoveInfo);
    int32_t count;
    SubControllerResult entries[64];
};
static_assert(sizeof(SubControllerRemoveInfo) == 8712);
void Fields(Io& io, SubControllerRemoveInfo& r);

struct SubControllerState
{
    int32_t devAddr;
    int32_t state;
    uint8_t reserved[128];
};
void Fields(Io& io, SubControllerState& r);

struct SubControllerStateList
{
    uint32_t dwSize = sizeof(SubControllerStateList);
    SubControllerState entries[64];
    int32_t count;
};
static_assert(sizeof(SubControllerStateList) == 8712);
void Fields(Io& io, SubControllerStateList& r);

struct SubControllerDoor
{
    int32_t door;
    int32_t readerCount;
    char readerIDs[32][32];
    uint8_t reserved[64];
};
void Fields(Io& io, SubControllerDoor& r);

inline constexpr const char* kAccessProperties[] = {"", "bidirect", "unidirect"};
using AccessProperty = Named<kAccessProperties>;

struct SubControllerInfo
{
    int32_t devAddr;
    char name[128];
    AccessProperty accessProperty;
    char deviceType[128];
    char version[128];
    std::vector<SubControllerDoor> doors;
    uint8_t reserved[128];
};
void Fields(Io& io, SubControllerInfo& r);

struct SubControllerInfoList
{
    uint32_t dwSize = sizeof(SubControllerInfoList);
    std::vector<SubControllerInfo> entries;
};
void Fields(Io& io, SubControllerInfoList& r);

struct SubControllerLogParam
{
    uint32_t dwSize = sizeof(SubControllerLogParam);
    int32_t devAddr;
};
static_assert(sizeof(SubControllerLogParam) == 8);
void Fields(Io& io, SubControllerLogParam& r);

struct SubControllerLogInfo
{
    uint32_t dwSize = sizeof(SubControllerLogInfo);
    BOOL logState;
};
static_assert(sizeof(SubControllerLogInfo) == 8);
void Fields(Io& io, SubControllerLogInfo& r);  // of the whole answer, not of its "params"

// ---- routes ----

struct RouteReaderPoint
{
    int32_t readerCount;
    char readerIDs[32][32];
    uint8_t reserved[128];
    Original original;
};
void Fields(Io& io, RouteReaderPoint& r);

struct RepeatEnterRoute
{
    int32_t pointCount;
    RouteReaderPoint points[32];
    int32_t timeSections;
    BOOL flag;
    char name[128];
    Original original;
};
void Fields(Io& io, RepeatEnterRoute& r);

struct RouteDoorPoint
{
    int32_t doorCount;
    int32_t doors[128];
    uint8_t reserved[128];
    Original original;
};
void Fields(Io& io, RouteDoorPoint& r);

struct ABLockRoute
{
    int32_t pointCount;
    RouteDoorPoint points[32];
    int32_t timeSections;
    BOOL flag;
    char name[128];
    Original original;
};
void Fields(Io& io, ABLockRoute& r);

template <class Route>
struct SetRouteParam
{
    uint32_t dwSize = sizeof(SetRouteParam);
    uint32_t index;
    Route stuRoute;
};
using SetRepeatEnterRouteParam = SetRouteParam<RepeatEnterRoute>;
using SetABLockRouteParam = SetRouteParam<ABLockRoute>;

template <class Route>
void Fields(Io& io, SetRouteParam<Route>& r)
{
    io("index", r.index)("routeInfo", r.stuRoute);
}

template <class Route>
struct RouteInfo
{
    uint32_t dwSize = sizeof(RouteInfo);
    Route stuRoute;
};
using RepeatEnterRouteInfo = RouteInfo<RepeatEnterRoute>;
using ABLockRouteInfo = RouteInfo<ABLockRoute>;

template <class Route>
void Fields(Io& io, RouteInfo<Route>& r)
{
    io("routeInfo", r.stuRoute);
}

struct RouteIndexParam
{
    uint32_t dwSize = sizeof(RouteIndexParam);
    uint32_t index;
};
static_assert(sizeof(RouteIndexParam) == 8);
void Fields(Io& io, RouteIndexParam& r);

struct ClearRepeatEnterParam
{
    char cardNo[1056];
};
static_assert(sizeof(ClearRepeatEnterParam) == 1056);
void Fields(Io& io, ClearRepeatEnterParam& r);

inline constexpr const char* kQRCodeCiphers[] = {"", "AES-256"};
using QRCodeCipher = Named<kQRCodeCiphers>;

struct QRCodeDecodeParam
{
    uint32_t dwSize = sizeof(QRCodeDecodeParam);
    QRCodeCipher cipherType;
    char key[36];
};
static_assert(sizeof(QRCodeDecodeParam) == 44);
void Fields(Io& io, QRCodeDecodeParam& r);

struct CheckThresholds
{
    uint32_t highValue;
    uint32_t lowValue;
    uint8_t reserved[64];
};
void Fields(Io& io, CheckThresholds& r);

struct HandFootCheckInfo
{
    uint32_t startCheckMode;
    CheckThresholds hand;
    CheckThresholds leftFoot;
    CheckThresholds rightFoot;
    Original original;
};
void Fields(Io& io, HandFootCheckInfo& r);
inline constexpr auto PackHandFootCheckInfo = &PackRecord<HandFootCheckInfo>;
inline constexpr auto ParseHandFootCheckInfo = &ParseRecord<HandFootCheckInfo>;

using CReqAccessControlCaps = Request<"accessControlManager.getCaps", None, AccessControlLiftCaps>;
using ReqAccessCTLManagerAddDeivce =
    Request<"accessControlManager.addDevice", SubControllerParam, SubControllerAddInfo, Answer::Always>;
using ReqAccessCTLManagerModifyDeivce = Request<"accessControlManager.modifyDevice", SubControllerModifyParam>;
using ReqAccessCTLManagerRemoveDeivce = Targeted<
    Request<"accessControlManager.removeDevice", SubControllerAddrList, SubControllerRemoveInfo, Answer::Always>>;
using ReqAccessCTLManagerGetInfo =
    Request<"accessControlManager.getSubControllerInfo", SubControllerAddrList, SubControllerInfoList, Answer::Always>;
using ReqAccessCTLManagerGetState = Request<"accessControlManager.getSubControllerStates", SubControllerAddrList,
                                            SubControllerStateList, Answer::Always>;
class ReqAccessCTLManagerGetLogState
    : public Request<"accessControlManager.getLogStatus", SubControllerLogParam, SubControllerLogInfo>
{
protected:
    bool ParseResult(const Value& answer) override { return ReadOut(answer); }
};
using ReqAccessCTLManagerSyncOfflineLog = Request<"accessControlManager.syncOfflineLog", SubControllerLogParam>;
using ReqAccessCTLManagerSyncTime = Request<"accessControlManager.syncSubControllerTime", SubControllerAddrList,
                                            SubControllerFailedAddrs, Answer::Always>;
using ReqAccessCTLManagerSetRepeatEnterRoute =
    Request<"accessControlManager.setRepeatEnterRoute", SetRepeatEnterRouteParam>;
using ReqAccessCTLManagerGetRepeatEnterRoute =
    Request<"accessControlManager.getRepeatEnterRoute", RouteIndexParam, RepeatEnterRouteInfo, Answer::Always>;
using ReqAccessCTLManagerSetABLockRoute = Request<"accessControlManager.setABLockRoute", SetABLockRouteParam>;
using ReqAccessCTLManagerGetABLockRoute =
    Request<"accessControlManager.getABLockRoute", RouteIndexParam, ABLockRouteInfo, Answer::Always>;
using CReqClearRepeatEnter = Targeted<Request<"accessControlManager.clearRepeatEnter", ClearRepeatEnterParam>>;
using ReqAccessCTLManagerSetQRDecodeInfo = Request<"accessControlManager.setQRCodeDecodeInfo", QRCodeDecodeParam>;

}  // namespace kt::access
