// All burners of a device.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

struct BurnerDeviceInfo
{
    int32_t emType;
    int32_t emBus;
    uint32_t nTotalSpace;
    uint32_t nRemainSpace;
    char szName[32];
    int32_t emTray;
    int32_t emOperate;
};
void Fields(Io& io, BurnerDeviceInfo& info);

struct BurnerDeviceList
{
    std::vector<BurnerDeviceInfo> stuDevices;
};
void Fields(Io& io, BurnerDeviceList& list);

struct NET_BURN_DEV_STATE_INFO  // numbers its buses and types otherwise than BurnerDeviceInfo
{
    char szName[256];
    uint32_t nTotalSpace;
    uint32_t nFreeSpace;
    int32_t emTray;
    int32_t emOperate;
    int32_t emBus;
    int32_t emBkType;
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
    std::string strType;
    int32_t nResult;
    uint8_t bProcessing;
};
void Fields(Io& io, DataCheckNotifyInfo& info);

using CReqBurnerManagerInstance = Instance<"BurnerManager.factory.instance">;
using CReqBurnerManagerGetDeviceList = Request<"BurnerManager.getDeviceList", None, BurnerDeviceList>;
using CReqBurnerManagerAttach =
    Attach<"BurnerManager.attach", "client.notifyCheckState", DataCheckNotifyInfo, "", None, Proc::None>;

}  // namespace kt::storage
