#include "ktprotocolstack/access/AccessControlManager.h"

#include <algorithm>
#include <cstring>

#include "Json/Reader.h"

namespace kt::access {
namespace {

constexpr int32_t kEncryptions[] = {-1, 0, 1};
constexpr int32_t kFingerPrints[] = {0, 1, 2};

template <class Route, class Point>
void RouteFields(Io& io, Route& r, int32_t Point::*size)
{
    io("TimeSections", r.timeSections)("Flag", OneOrZero{r.flag})("Name", r.name);
    if (io.reads) {
        io("PointInfo", List{r.pointCount, r.points});
        return;
    }
    int32_t count = std::clamp(r.pointCount, 0, int32_t(std::size(r.points)));
    while (count > 0 && r.points[count - 1].*size <= 0) --count;  // a route ends at its last point that has a door
    io("PointInfo", List{count, r.points});
}

}  // namespace

bool Fields(Io& io, AccessControlLiftCaps& r)
{
    Io caps = io.At("caps");
    caps("SupportCallLiftEx", r.supportCallLiftEx);
    return caps.Has();
}

void Fields(Io& io, AccessControlManagerCaps& r)
{
    io.IfPresent("AccessControlChannels", r.channelCount).IfPresent("AccessControlAlarmRecord", r.alarmRecord);
    io.IfIntegral("CustomPasswordEncryption", Numbers{r.customPasswordEncryption, kEncryptions});
    io.IfIntegral("SupportFingerPrint", Numbers{r.fingerPrintSupport, kFingerPrints});
    io.IfIntegral("OnlySingleDoorAuth", IsOne{r.onlySingleDoorAuth}).IfIntegral("AsynAuth", IsOne{r.asynAuth});
    Io days = io.At("SpecialDaysSchedule");
    if (days.Has()) {
        days("Support", r.specialDaysSupport)("MaxSpecialDaysSchedules", r.maxSpecialDaysSchedules);
        days("MaxTimePeriodsPerDay", r.maxTimePeriodsPerDay)("MaxSpecialDayGroups", r.maxSpecialDayGroups);
        days("MaxDaysInSpecialDayGroup", r.maxDaysInSpecialDayGroup);
    }
    io("SupportMultiUserMultiTypeAuth", r.multiUserMultiTypeAuth)("SupportFastImport", Range{r.fastImport, 0, 1, -1});
    io("SupportFastCheck", Range{r.fastCheck, 0, 1, -1})("SupportCallLift", r.callLift);
    io.IfPresent("SupportLiftControlTypes", List{r.liftControlTypeCount, r.liftControlTypes});
    io.IfBool("SupportESD", r.esd).IfBool("SupportSpecialDaysAlwaysOpenOrClose", r.specialDaysAlwaysOpenOrClose);
}

int ParseAccessControlManagerCaps(const char* answerText, void* capsBuffer, int bufferSize, int* returnedSize)
{
    constexpr int size = sizeof(AccessControlManagerCaps);
    Value root;
    if (!answerText || !capsBuffer || bufferSize < size) return 0;
    if (!Reader().parse(answerText, answerText + strlen(answerText), root)) return 0;
    const Value& answer = root;
    if (!answer["result"].asBool()) return 0;
    Read(answer["params"]["caps"], *static_cast<AccessControlManagerCaps*>(capsBuffer));
    if (returnedSize) *returnedSize = size;
    return 1;
}

// ---- controllers ----

void Fields(Io& io, SubControllerParam& r)
{
    io("devAddrs", r.devAddr)("name", r.name);
}

void Fields(Io& io, SubControllerModifyParam& r)
{
    io("devAddr", r.devAddr)("name", r.name);
}

void Fields(Io& io, SubControllerAddInfo& r)
{
    io("FaiedCode", r.failCode);
}

void Fields(Io& io, SubControllerAddrList& r)
{
    io("devAddrs", List{r.count, r.devAddrs, NegativeIsNone});
}

void Fields(Io& io, SubControllerFailedAddrs& r)
{
    io("errorDevAddrs", List{r.count, r.devAddrs});
}

void Fields(Io& io, SubControllerResult& r)
{
    io("DevAddr", r.devAddr)("FaiedCode", r.failCode);
}

void Fields(Io& io, SubControllerRemoveInfo& r)
{
    io("devInfo", List{r.count, r.entries});
}

void Fields(Io& io, SubControllerState& r)
{
    io("DevAddr", r.devAddr)("State", r.state);
}

void Fields(Io& io, SubControllerStateList& r)
{
    io("devStates", List{r.count, r.entries});
}

void Fields(Io& io, SubControllerDoor& r)
{
    io("Door", r.door)("ReaderID", List{r.readerCount, r.readerIDs});
}

void Fields(Io& io, SubControllerInfo& r)
{
    io("DevAddr", r.devAddr)("Name", r.name)("AccessProperty", r.accessProperty);
    io("DeviceType", r.deviceType)("VerSion", r.version)("DoorToReadID", List{r.doorCount, r.doors});
}

void Fields(Io& io, SubControllerInfoList& r)
{
    io("devInfo", List{r.count, r.entries});
}

void Fields(Io& io, SubControllerLogParam& r)
{
    io("devAddrs", r.devAddr);
}

// ---- routes ----

void Fields(Io& io, RouteReaderPoint& r)
{
    io("ReaderID", List{r.readerCount, r.readerIDs, NegativeIsNone});
}

void Fields(Io& io, RepeatEnterRoute& r)
{
    RouteFields(io, r, &RouteReaderPoint::readerCount);
}

void Fields(Io& io, RouteDoorPoint& r)
{
    io("Doors", List{r.doorCount, r.doors, NegativeIsNone});
}

void Fields(Io& io, ABLockRoute& r)
{
    RouteFields(io, r, &RouteDoorPoint::doorCount);
}

void Fields(Io& io, RouteIndexParam& r)
{
    io("index", r.index);
}

void Fields(Io& io, ClearRepeatEnterParam& r)
{
    io("CardNo", r.cardNo);
}

void Fields(Io& io, QRCodeDecodeParam& r)
{
    io("cipher", r.cipherType)("key", r.key);
}

void Fields(Io& io, CheckThresholds& r)
{
    io("HighValue", r.highValue)("LowValue", r.lowValue);
}

void Fields(Io& io, HandFootCheckInfo& r)
{
    io("StartCheckMode", r.startCheckMode)("Hand", r.hand)("LeftFoot", r.leftFoot)("RightFoot", r.rightFoot);
}

}  // namespace kt::access
