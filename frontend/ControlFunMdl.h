// Control of a device, its upgrade, cabin screens and wireless accessories.
#pragma once

#include <string>
#include <vector>

#include "api/Qorlix.h"
#include "frontend/FunMdl.h"
#include "frontend/Include/HandleList.h"
#include "frontend/Include/Subscription.h"

namespace QX_QORLIX {

class CControlFunMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;

    int ControlDevice(CDevice* device, const QX_ControlDeviceParam* pIn, QX_ControlDeviceResult* pOut, int nWaitTime);
    int ResetSystem(CDevice* device, int nWaitTime);
    QX_HANDLE StartUpgrade(CDevice* device, const QX_StartUpgradeParam* pIn, int nWaitTime);
    int ExecuteUpgrade(QX_HANDLE hUpgrade);
    int StopUpgrade(QX_HANDLE hUpgrade);
    int ControlCabinLED(CDevice* device, int emType, const void* pIn, void* pOut, int nWaitTime);
    int SendNotifyToDev(CDevice* device, int emType, const QX_PatrolStatusParam* pIn, QX_SizeOnlyRecord* pOut,
                        int nWaitTime);
    int SelectLockToUpdate(CDevice* device, const QX_SelectLockParam* pIn, int nWaitTime);
    QX_HANDLE AttachLowRateWPAN(CDevice* device, const QX_WpanAttachParam* pIn, QX_SizeOnlyRecord* pOut, int nWaitTime);
    int DetachLowRateWPAN(QX_HANDLE hAttach);

    // Only subscribes at the device: the caller routes the notifications. Codes after 1023 characters are cut off.
    int EventAttach(CDevice* device, const std::vector<std::string>& codes, uint32_t* pSID, uint32_t nProc,
                    uint32_t nObject, int nWaitTime);
    int GetUpgradeState(CDevice* device, QX_UpgradeProgressInfo* pOut, int nWaitTime);  // dwSize 0: it reports none
    // Sends the pieces on the calling thread, and neither prepares the upgrade nor executes it.
    int SendUpgradeFile(CDevice* device, const char* pszPath, int nWaitTime, QX_UpgradeProgressCallback cbProgress,
                        uint64_t dwUser);

    int Cleanup() override;
    int ReleaseDevice(CDevice* device) override;
    bool RestoreDevice(CDevice* device) override;

private:
    class Upgrade;

    void EndUpgrades(const CDevice* device);  // null: of all sessions

    HandleList<Upgrade> m_upgrades;
    SubscriptionList m_wireless;
};

}  // namespace QX_QORLIX
