// The wireless accessories of a device: their ids, states, signals and settings. The requests go to the instance that
// the first one opens.
#pragma once

#include <string>

#include "api/QorlixWireless.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/ServiceAttachParam.h"
#include "ktprotocolstack/base/Versioned.h"
#include "ktprotocolstack/site/AccessoryDetail.h"

namespace kt::site {

// What emType, emMode and emSenseMethod of an accessory hold here: more than the C interface has constants for.
using WirelessDeviceType = PanelDevice;
using WirelessDeviceMode = Named<kWirelessDeviceModes>;
inline constexpr const char* kWirelessSenseMethods[] = {"",
                                                        "DoorMagnetism",
                                                        "GasSensor",
                                                        "CurtainSensor",
                                                        "MobileSensor",
                                                        "PassiveInfrared",
                                                        "UrgencyButton",
                                                        "SmokingSensor",
                                                        "DoubleMethod",
                                                        "WaterSensor",
                                                        "ThreeMethod"};
using WirelessSenseMethod = Named<kWirelessSenseMethods>;

int WirelessDeviceTypeFromText(const std::string& text);
int WirelessDeviceModeFromText(const std::string& text);
void WirelessDeviceTypeToText(const int* type, std::string* text);  // a number without a name leaves the text
void WirelessDeviceModeToText(const int* mode, std::string* text);

// An accessory's id travels in two halves.
constexpr uint32_t GetLow32(uint64_t id)
{
    return uint32_t(id);
}
constexpr uint32_t GetHigh32(uint64_t id)
{
    return uint32_t(id >> 32);
}
constexpr uint64_t MakeUInt64(uint32_t high, uint32_t low)
{
    return uint64_t{high} << 32 | low;
}

bool ParseWirelessDeviceInfo(const Value& item, QX_WirelessDeviceInfo* accessory);  // false for null: nothing is read

// One accessory, with the members that each exchange has of it.
struct ListedAccessory : Sized<ListedAccessory, QX_WirelessDeviceInfo>
{
    Original original;
};
void Fields(Io& io, ListedAccessory& r);

struct AccessoryChange
{
    uint32_t dwSize = sizeof(AccessoryChange);
    ListedAccessory stuDevice;
};

// Does not copy the capacities and the salt, which only the device sets.
void CopyWirelessDeviceParam(const AccessoryChange* from, AccessoryChange* to);

struct AddedAccessory : AccessoryChange
{
};
void Fields(Io& io, AddedAccessory& r);

struct ModifiedAccessory : AccessoryChange  // one that was listed is sent whole, a new one without type and channel
{
};
void Fields(Io& io, ModifiedAccessory& r);

struct RemovedAccessory : Sized<RemovedAccessory, QX_WirelessDeviceRemoveParam>
{
};
bool Fields(Io& io, RemovedAccessory& r);  // false: it names no accessory

struct WirelessCodeIdListParam
{
    uint32_t dwSize = sizeof(WirelessCodeIdListParam);
    int32_t startIndex;
    int32_t num;
    int32_t total;  // entries of the last answer
    uint64_t qwReserved;
};
static_assert(sizeof(WirelessCodeIdListParam) == 24);
void Fields(Io& io, WirelessCodeIdListParam& r);

struct WirelessCodeIdNumInfo
{
    uint32_t dwSize = sizeof(WirelessCodeIdNumInfo);
    int32_t totalNum;
};
void Fields(Io& io, WirelessCodeIdNumInfo& r);

struct WirelessWorkModeParam
{
    uint32_t dwSize = sizeof(WirelessWorkModeParam);
    int32_t mode;
};
void Fields(Io& io, WirelessWorkModeParam& r);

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
    uint32_t dwSize = sizeof(AccessoryStatusParam);
    uint32_t serialNumberCount;
    char serialNumbers[56][32];
};
void Fields(Io& io, AccessoryStatusParam& r);

inline constexpr const char* kAccessoryOnOffStates[] = {"", "on", "off"};
using AccessoryOnOffState = Named<kAccessoryOnOffStates>;

struct AccessoryStatusItem
{
    char serialNumber[32];
    uint32_t percent;
    float voltage;
    uint32_t intensity;
    uint32_t signal;
    AccessoryOnOffState tamper;
    AccessoryOnOffState doorState;
    char name[32];
    int32_t online;      // 0 to 2
    int32_t alarmState;  // 0 or 1, -1: another
    char version[16];
};
void Fields(Io& io, AccessoryStatusItem& r);

struct AccessoryStatusInfo : Sized<AccessoryStatusInfo, AccessoryStatusParam>
{
    int32_t statusCount;
    AccessoryStatusItem status[56];
};
static_assert(sizeof(AccessoryStatusInfo) == 8076);
bool Fields(Io& io, AccessoryStatusInfo& r);  // false: no list

struct AccessoryDetailQuery : AccessoryStatusParam  // without numbers: all accessories
{
};
void Fields(Io& io, AccessoryDetailQuery& r);

struct AccessoryDetailListInfo : Sized<AccessoryDetailListInfo, AccessoryStatusParam>
{
    static constexpr bool kCallers = true;

    uint32_t capacity;
    AccessoryDetailInfo* accessories;  // allocated by the caller; the first dwSize is the distance between them
    uint32_t count;
};
bool Fields(Io& io, AccessoryDetailListInfo& r);  // false: no list, or nowhere to put it

struct AccessoryDetailParam
{
    uint32_t dwSize = sizeof(AccessoryDetailParam);
    AccessoryDetailInfo info;
};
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
inline constexpr auto PackWirelessSignalQuery = &PackRecord<WirelessCodeIdListParam>;
inline constexpr auto ParseWirelessSignalList = &ParseRecord<WirelessSignalListInfo>;

using CReqLowRateWPANInstance = Instance<"LowRateWPAN.factory.instance">;
using CReqLowRateWPANDestroy = Request<"LowRateWPAN.destroy">;

// The pages of one list add up in `out`; one from index 0 begins anew.
class CReqLowRateWPANCodeIDList
    : public Request<"LowRateWPAN.getCodeIDList", WirelessCodeIdListParam, Member<"info", std::vector<ListedAccessory>>>
{
protected:
    bool ParseResult(const Value& answer) override;
};

using CReqLowRateWPANCodeIDNum = Request<"LowRateWPAN.getCodeIDNum", None, WirelessCodeIdNumInfo>;
using CReqLowRateWPANAdd = Request<"LowRateWPAN.add", AddedAccessory, None, Answer::Result>;
using CReqLowRateWPANModify = Request<"LowRateWPAN.modify", ModifiedAccessory, None, Answer::Result>;
using CReqLowRateWPANRemove = Request<"LowRateWPAN.remove", RemovedAccessory, None, Answer::Result>;
using CReqLowRateWPANRemoveAll = Request<"LowRateWPAN.removeAll", None, None, Answer::Result>;
using CReqLowRateWPANAccessoryStatus =
    Request<"LowRateWPAN.getAccessoryStatus", AccessoryStatusParam, AccessoryStatusInfo>;
using CReqLowRateWPANSetWorkMode = Request<"LowRateWPAN.setWorkMode", WirelessWorkModeParam, None, Answer::Result>;
using CReqSetLowRateWPANPower = Request<"LowRateWPAN.setPower", AccessoryPowerParam>;
using CReqLowRateWPANGetAccessoryInfo =
    Request<"LowRateWPAN.getAccessoryInfo", AccessoryDetailQuery, AccessoryDetailListInfo, Answer::Result, ReadsBad>;
using CReqLowRateWPANSetAccessoryParam =
    Request<"LowRateWPAN.setAccessoryParam", AccessoryDetailParam, None, Answer::Result>;

void CopyWirelessCodeIdListParam(const WirelessCodeIdListParam* from, WirelessCodeIdListParam* to);
void CopyWirelessCodeIdNumInfo(const WirelessCodeIdNumInfo* from, WirelessCodeIdNumInfo* to);
void CopyWirelessWorkModeParam(const WirelessWorkModeParam* from, WirelessWorkModeParam* to);
void CopyAccessoryStatusInfo(const AccessoryStatusInfo* from, AccessoryStatusInfo* to);
void CopyAccessoryDetailListInfo(const AccessoryDetailListInfo* from, AccessoryDetailListInfo* to);
void CopyAccessoryDetailParam(const AccessoryDetailParam* from, AccessoryDetailParam* to);

// ---- notifications of changes ----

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

class CReqLowRateWPANAttach : public Attach<"LowRateWPAN.attach", "", None, None, Proc::Session>
{
protected:
    bool ParseResult(const Value& packet) override { return packet["method"].isNull() && Attach::ParseResult(packet); }
};

// After an error out.error says which.
class CReqLowRateWPANNotify : public Notification<"client.notifyLowRateWPAN", WirelessNotice, ReadsBad>
{
protected:
    int OnPacket(const char* text, int length) override;
};

using CReqLowRateWPANDetach =
    DetachProc<"LowRateWPAN.detach", Proc::Session, Answer::Any, 0, DetachParamWith<SignedSid>>;
inline constexpr auto CopyWirelessAttachRecord = &CopyServiceAttachParam;

}  // namespace kt::site
