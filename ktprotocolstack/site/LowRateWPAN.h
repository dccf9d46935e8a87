// The wireless accessories of a device: what the catalogue knows of them. The requests go to the instance that the
// first one opens.
#pragma once

#include <algorithm>

#include "api/QorlixWireless.h"
#include "ktprotocolstack/site/AccessoryDetail.h"

namespace kt::site {

// One accessory, with the members that each exchange has of it.
struct ListedAccessory : QX_WirelessDeviceInfo
{
};
void Fields(Io& io, ListedAccessory& r);

struct AddedAccessory : QX_WirelessDeviceInfo
{
};
void Fields(Io& io, AddedAccessory& r);

struct ModifiedAccessory : QX_WirelessDeviceInfo
{
};
void Fields(Io& io, ModifiedAccessory& r);

struct RemovedAccessory : QX_WirelessDeviceRemoveParam
{
};
void Fields(Io& io, RemovedAccessory& r);

struct WirelessCodeIdListParam
{
    int32_t startIndex;
    int32_t num;
};
void Fields(Io& io, WirelessCodeIdListParam& r);

struct AccessoryPowerParam
{
    uint32_t dwSize = sizeof(AccessoryPowerParam);
    int32_t power;
    char serialNumber[32];
};
static_assert(sizeof(AccessoryPowerParam) == 40);
void Fields(Io& io, AccessoryPowerParam& r);

struct AccessoryStatusParam
{
    uint32_t serialNumberCount;
    char serialNumbers[56][32];
};
void Fields(Io& io, AccessoryStatusParam& r);

inline constexpr const char* kOnOff[] = {"", "on", "off"};
using OnOff = Named<kOnOff>;

struct AccessoryStatusItem
{
    char serialNumber[32];
    uint32_t percent;
    float voltage;
    uint32_t intensity;
    uint32_t signal;
    OnOff tamper;
    OnOff doorState;  // the same
    char name[32];
    int32_t online;      // 0 to 2
    int32_t alarmState;  // 0 or 1, -1: another
    char version[16];
};
void Fields(Io& io, AccessoryStatusItem& r);

struct AccessoryStatusInfo
{
    int32_t statusCount;
    AccessoryStatusItem status[56];
};
bool Fields(Io& io, AccessoryStatusInfo& r);  // false: no list

struct AccessoryDetailQuery : AccessoryStatusParam  // without numbers: all accessories
{
};
void Fields(Io& io, AccessoryDetailQuery& r);

struct AccessoryDetailListInfo
{
    uint32_t count;
    Owned<AccessoryDetailInfo> accessories;
};
bool Fields(Io& io, AccessoryDetailListInfo& r);  // false: no list

struct AccessoryDetailParam
{
    uint32_t dwSize = sizeof(AccessoryDetailParam);
    AccessoryDetailInfo info;
};
static_assert(sizeof(AccessoryDetailParam) == 8624);
bool Fields(Io& io, AccessoryDetailParam& r);  // false without a serial number

struct WirelessSignalItem
{
    char serialNumber[32];
    uint32_t signal;
    uint8_t byReserved[512];
};
void Fields(Io& io, WirelessSignalItem& r);

struct WirelessSignalListInfo
{
    uint32_t dwSize = sizeof(WirelessSignalListInfo);
    int32_t count;
    WirelessSignalItem items[80];
};
void Fields(Io& io, WirelessSignalListInfo& r);

using CReqLowRateWPANInstance = Instance<"LowRateWPAN.factory.instance">;
using CReqLowRateWPANDestroy = Request<"LowRateWPAN.destroy">;

// At most the wanted number; `total` is what the device sent.
class CReqLowRateWPANCodeIDList
    : public Request<"LowRateWPAN.getCodeIDList", WirelessCodeIdListParam, Member<"info", std::vector<ListedAccessory>>>
{
public:
    size_t total = 0;

protected:
    bool ParseResult(const Value& answer) override
    {
        if (!Request::ParseResult(answer)) return false;
        total = out.value.size();
        out.value.resize(std::min(total, size_t(std::max(in.num, 0))));
        return true;
    }
};

using CReqLowRateWPANCodeIDNum = Request<"LowRateWPAN.getCodeIDNum", None, Member<"totalNum", int32_t>>;
using CReqLowRateWPANAdd = Request<"LowRateWPAN.add", AddedAccessory, None, Answer::Result>;
using CReqLowRateWPANModify = Request<"LowRateWPAN.modify", ModifiedAccessory, None, Answer::Result>;
using CReqLowRateWPANRemove = Request<"LowRateWPAN.remove", RemovedAccessory, None, Answer::Result>;
using CReqLowRateWPANRemoveAll = Request<"LowRateWPAN.removeAll", None, None, Answer::Result>;
using CReqLowRateWPANAccessoryStatus =
    Request<"LowRateWPAN.getAccessoryStatus", AccessoryStatusParam, AccessoryStatusInfo>;
using CReqLowRateWPANSetWorkMode = Request<"LowRateWPAN.setWorkMode", Member<"mode", int32_t>, None, Answer::Result>;
using CReqSetLowRateWPANPower = Request<"LowRateWPAN.setPower", AccessoryPowerParam>;
using CReqLowRateWPANGetAccessoryInfo =
    Request<"LowRateWPAN.getAccessoryInfo", AccessoryDetailQuery, AccessoryDetailListInfo>;
using CReqLowRateWPANSetAccessoryParam =
    Request<"LowRateWPAN.setAccessoryParam", AccessoryDetailParam, None, Answer::Result>;

// ---- hearing of changes ----

enum WirelessNotifyError : int32_t
{
    kAccessoryRead,
    kAccessoryExisted,
    kAccessoryOther,  // also: nothing was read yet
};

struct WirelessNotice
{
    WirelessNotifyError error = kAccessoryOther;
    ListedAccessory accessory{};
};
bool Fields(Io& io, WirelessNotice& r);  // false: an error

using CReqLowRateWPANAttach =
    Attach<"LowRateWPAN.attach", "client.notifyLowRateWPAN", WirelessNotice, None, Proc::Session>;
using CReqLowRateWPANDetach = Attach<"LowRateWPAN.detach", "", None, DetachParam, Proc::Session, AnyAnswer>;

}  // namespace kt::site
