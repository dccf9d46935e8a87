// All burners of a device.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

inline constexpr const char* kBurnerDeviceTrays[] = {"", "Ready", "Open", "NoDisk", "NotReady"};
using BurnerDeviceTray = Named<kBurnerDeviceTrays>;

inline constexpr const char* kBurnerDeviceOperations[] = {"", "Write", "Read", "Idle"};
using BurnerDeviceOperation = Named<kBurnerDeviceOperations>;

inline constexpr const char* kBurnerDeviceTypes[] = {"KTFS", "DISK", "CDRW"};
using BurnerDeviceType = Named<kBurnerDeviceTypes>;

inline constexpr const char* kBurnerDeviceBuses[] = {"USB", "1394", "IDE", "SATA", "ESATA"};
using BurnerDeviceBus = Named<kBurnerDeviceBuses>;

struct BurnerDeviceInfo
{
    BurnerDeviceType emType;
    BurnerDeviceBus emBus;
    uint32_t nTotalSpace;
    uint32_t nRemainSpace;
    char szName[32];
    BurnerDeviceTray emTray;
    BurnerDeviceOperation emOperate;
};
void Fields(Io& io, BurnerDeviceInfo& info);

struct BurnerDeviceList
{
    std::vector<BurnerDeviceInfo> stuDevices;
};
void Fields(Io& io, BurnerDeviceList& list);

inline constexpr const char* kBurnerStateBuses[] = {"", "IDE", "USB", "1394", "SATA", "ESATA"};
using BurnerStateBus = Named<kBurnerStateBuses>;

inline constexpr const char* kBurnerBackupTypes[] = {"", "KTFS", "DISK", "CDRW"};
using BurnerBackupType = Named<kBurnerBackupTypes>;

struct NET_BURN_DEV_STATE_INFO  // numbers its buses and types otherwise than BurnerDeviceInfo
{
    char szName[256];
    uint32_t nTotalSpace;
    uint32_t nFreeSpace;
    BurnerDeviceTray emTray;
    BurnerDeviceOperation emOperate;
    BurnerStateBus emBus;
    BurnerBackupType emBkType;
};
void Fields(Io& io, NET_BURN_DEV_STATE_INFO& info);

struct NET_BURN_DEV_STATE_INFO_LIST
{
    std::vector<NET_BURN_DEV_STATE_INFO> stuStates;
};
void Fields(Io& io, NET_BURN_DEV_STATE_INFO_LIST& list);
inline constexpr auto DeserializeBurnDevStateInfoList = &ParseRecord<NET_BURN_DEV_STATE_INFO_LIST>;

struct DataCheckNotifyInfo
{
    uint32_t dwSize = sizeof(DataCheckNotifyInfo);
    std::string strType;
    int32_t nResult;
    uint8_t bProcessing;
};
void Fields(Io& io, DataCheckNotifyInfo& info);

using CReqBurnerManagerInstance = Instance<"BurnerManager.factory.instance">;
using CReqBurnerManagerGetDeviceList = Request<"BurnerManager.getDeviceList", None, BurnerDeviceList>;
using CReqBurnerManagerAttach =
    Attach<"BurnerManager.attach", "client.notifyCheckState", DataCheckNotifyInfo, None, Proc::None, PlainRefusal>;

}  // namespace kt::storage
