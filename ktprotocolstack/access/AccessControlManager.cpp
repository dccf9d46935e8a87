#include "ktprotocolstack/access/AccessControlManager.h"

#include <cstring>

#include "Json/Reader.h"

namespace kt::access {
namespace {

constexpr int32_t kEncryptions[] = {-1, 0, 1};
constexpr int32_t kFingerPrints[] = {0, 1, 2};

template <class Route>
void RouteFields(Io& io, Route& r)
{
    io("TimeSections", r.timeSections)("Flag", OneOrZero{r.flag})("Name", r.name);
    io("PointInfo", List{r.pointCount, r.points, NegativeIsNone | OnlyWritten | ArrayWhenEmpty});
}

}  // namespace

bool Fields(Io& io, AccessControlLiftCaps& r)
{
    if (!io.Has("caps")) return false;
    io.At("caps")("SupportCallLiftEx", r.supportCallLiftEx);
    return true;
}

void Fields(Io& io, AccessControlManagerCaps& r)
{
    io.IfPresent("AccessControlChannels", r.channelCount).IfPresent("AccessControlAlarmRecord", r.alarmRecord);
    io.IfInt("CustomPasswordEncryption", Numbers{r.customPasswordEncryption, kEncryptions});
    io.IfInt("SupportFingerPrint", Numbers{r.fingerPrintSupport, kFingerPrints});
    io.IfInt("OnlySingleDoorAuth", Range{r.onlySingleDoorAuth, 0, 1, 0}).IfInt("AsynAuth", Range{r.asynAuth, 0, 1, 0});
    Io days = io.At("SpecialDaysSchedule");
    if (days.Has()) {
        days("Support", r.specialDaysSupport)("MaxSpecialDaysSchedules", r.maxSpecialDaysSchedules);
        days("MaxTimePeriodsPerDay", r.maxTimePeriodsPerDay)("MaxSpecialDayGroups", r.maxSpecialDayGroups);
        days("MaxDaysInSpecialDayGroup", r.maxDaysInSpecialDayGroup);
    }
    io("SupportMultiUserMultiTypeAuth", r.multiUserMultiTypeAuth);
    io("SupportFastImport", Lenient{Range{r.fastImport, 0, 1, -1}});
    io("SupportFastCheck", Lenient{Range{r.fastCheck, 0, 1, -1}})("SupportCallLift", r.callLift);
    io.IfPresent("SupportLiftControlTypes", List{r.liftControlTypeCount, r.liftControlTypes});
    io.IfBool("SupportESD", r.esd).IfBool("SupportSpecialDaysAlwaysOpenOrClose", r.specialDaysAlwaysOpenOrClose);
}

int ParseAccessControlManagerCaps(const char* answerText, void* capsBuffer, int bufferSize, int* returnedSize)
{
    constexpr int size = sizeof(AccessControlManagerCaps);
    if (!answerText || !capsBuffer || bufferSize < size) return 0;
    bool filled = false;
    WithinAllowance([&] {
        Value root;
        const Value& answer = root;
        filled = Reader().parse(answerText, answerText + strlen(answerText), root) && answer["result"].asBool() &&
                 ParseRecord(answer["params"]["caps"], static_cast<AccessControlManagerCaps*>(capsBuffer));
    });
    if (filled && returnedSize) *returnedSize = size;
    return filled;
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
    io("DeviceType", r.deviceType)("VerSion", r.version)("DoorToReadID", AtMost{r.doors, 128});
}

void Fields(Io& io, SubControllerInfoList& r)
{
    io("devInfo", AtMost{r.entries, 64});
}

void Fields(Io& io, SubControllerLogInfo& r)
{
    io("result", r.logState);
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
    RouteFields(io, r);
}

void Fields(Io& io, RouteDoorPoint& r)
{
    io("Doors", List{r.doorCount, r.doors, NegativeIsNone});
}

void Fields(Io& io, ABLockRoute& r)
{
    RouteFields(io, r);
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
    io.reads ? io("StartCheckMode", r.startCheckMode) : io("StartCheckMode", Signed{r.startCheckMode});
    io("Hand", r.hand)("LeftFoot", r.leftFoot)("RightFoot", r.rightFoot);
}

}  // namespace kt::access
