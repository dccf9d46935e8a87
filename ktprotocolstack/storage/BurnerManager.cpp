#include "ktprotocolstack/storage/BurnerManager.h"

namespace kt::storage {

static constexpr const char* kTypes[] = {"KTFS", "DISK", "CDRW"};
static constexpr const char* kBuses[] = {"USB", "1394", "IDE", "SATA", "ESATA"};
static constexpr const char* kTrays[] = {"", "Ready", "Open", "NoDisk", "NotReady"};
static constexpr const char* kOperations[] = {"", "Write", "Read", "Idle"};
static constexpr const char* kStateBuses[] = {"", "IDE", "USB", "1394", "SATA", "ESATA"};
static constexpr const char* kBackupTypes[] = {"", "KTFS", "DISK", "CDRW"};

void Fields(Io& io, BurnerDeviceInfo& r)
{
    io("name", r.szName)("totalSpace", r.nTotalSpace)("remainSpace", r.nRemainSpace);
    io("Tray", Names{r.emTray, kTrays})("Operate", Names{r.emOperate, kOperations});
    io("type", Names{r.emType, kTypes})("bus", Names{r.emBus, kBuses});
}

void Fields(Io& io, BurnerDeviceList& r)
{
    io("list", Objects<BurnerDeviceInfo>{r.stuDevices});
}

void Fields(Io& io, NET_BURN_DEV_STATE_INFO& r)
{
    io("Name", r.szName)("TotalSpace", r.nTotalSpace)("FreeSpace", r.nFreeSpace);
    io("Tray", Names{r.emTray, kTrays})("Operate", Names{r.emOperate, kOperations});
    io("Bus", Names{r.emBus, kStateBuses})("BkType", Names{r.emBkType, kBackupTypes});
}

void Fields(Io& io, NET_BURN_DEV_STATE_INFO_LIST& r)
{
    io.IfPresent("list", r.stuStates);
}

void Fields(Io& io, DataCheckNotifyInfo& r)
{
    io("type", r.strType).At("info")("result", r.nResult)("processing", r.bProcessing);
}

}  // namespace kt::storage
