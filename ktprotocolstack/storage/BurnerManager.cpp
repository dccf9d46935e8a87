#include "ktprotocolstack/storage/BurnerManager.h"

namespace kt::storage {

void Fields(Io& io, BurnerDeviceInfo& r)
{
    io("name", r.szName)("totalSpace", r.nTotalSpace)("remainSpace", r.nRemainSpace);
    io("Tray", r.emTray)("Operate", r.emOperate);
    io("type", r.emType)("bus", r.emBus);
}

void Fields(Io& io, BurnerDeviceList& r)
{
    io("list", AtMost{r.stuDevices, UINT32_MAX, SkipsNull});
}

void Fields(Io& io, NET_BURN_DEV_STATE_INFO& r)
{
    io("Name", r.szName)("TotalSpace", r.nTotalSpace)("FreeSpace", r.nFreeSpace);
    io("Tray", r.emTray)("Operate", r.emOperate);
    io("Bus", r.emBus)("BkType", r.emBkType);
}

void Fields(Io& io, NET_BURN_DEV_STATE_INFO_LIST& r)
{
    io("list", r.stuStates);
}

void Fields(Io& io, DataCheckNotifyInfo& r)
{
    io("type", r.strType).At("info")("result", r.nResult)("processing", Signed{r.bProcessing});
}

}  // namespace kt::storage
