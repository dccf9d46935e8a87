// Devices and scenes of a household behind its gateway.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"

namespace kt::face {

struct SmartHomeDeviceItem
{
    uint32_t dwSize;
    int32_t emDeviceClass;  // 1: projector, 2: sequence power supply
    char szDeviceID[128];
    char szName[128];
};
static_assert(sizeof(SmartHomeDeviceItem) == 264);
void Fields(Io& io, SmartHomeDeviceItem& device);

struct SmartHomeDeviceList
{
    std::vector<SmartHomeDeviceItem> devices;
};
void Fields(Io& io, SmartHomeDeviceList& list);

struct SmartHomeDeviceQuery  // for devices of all types
{
};
void Fields(Io& io, SmartHomeDeviceQuery& query);

struct SceneChangeResultParam
{
    uint32_t dwSize;
    char szSceneID[32];
    int32_t nResultCode;  // 0: accepted
};
static_assert(sizeof(SceneChangeResultParam) == 40);
void Fields(Io& io, SceneChangeResultParam& param);

struct AuthorizedResultParam
{
    uint32_t dwSize;
    int32_t nTriggerResult;
    const char* pszQRCode;  // the caller's
    BOOL bIsTest;
    uint32_t nTimeout;
    uint32_t nExpiryTime;
};
static_assert(sizeof(AuthorizedResultParam) == 32);
void Fields(Io& io, AuthorizedResultParam& param);

using CReqSmartHomeInstance = Instance<"SmartHomeManager.factory.instance">;
using CReqSmartHomeDestroy = Request<"SmartHomeManager.destroy">;
using CReqSmartHomeGetDeviceList = Request<"SmartHomeManager.getDeviceList", SmartHomeDeviceQuery, SmartHomeDeviceList>;
using CReqConfirmSceneChangeResult = Request<"SmartHomeManager.confirmSceneChangeResult", SceneChangeResultParam>;
using CReqConfirmAuthorizedResult = Request<"SmartHomeManager.confirmAuthorizedResult", AuthorizedResultParam>;

// ---- the devices themselves ----

struct SmartHomeCommAddress
{
    int32_t nCount;
    int32_t nAddress[16];
};
void Fields(Io& io, SmartHomeCommAddress& address);

struct SmartHomeDevice
{
    char szDeviceID[48];
    char szName[64];
    char szBrand[64];
    SmartHomeCommAddress stuAddress;
};

enum SmartHomeSwitchState : int32_t
{
    kSwitchClosed,
    kSwitchOpen,
    kSwitchUnknown,
};

struct SmartHomeLightInfo : SmartHomeDevice
{
    int32_t nPosID;
    Point stuPoint;
    int32_t emState;  // SmartHomeSwitchState
    int32_t nRange;
    int32_t emLightType;  // 1: switched, 2: dimmed
};
void Fields(Io& io, SmartHomeLightInfo& light);

struct SmartHomeCurtainInfo : SmartHomeDevice
{
    int32_t nPosID;
    Point stuPoint;
    int32_t emState;  // SmartHomeSwitchState
};
void Fields(Io& io, SmartHomeCurtainInfo& curtain);

struct SmartHomeMotorDeviceInfo : SmartHomeDevice
{
    int32_t nMode;           // -1: none
    int32_t nMotorSpeed[2];  // -1: none
};
void Fields(Io& io, SmartHomeMotorDeviceInfo& motor);

struct SmartHomeSwitchRangeInfo : SmartHomeDevice
{
    int32_t emState;  // SmartHomeSwitchState
    int32_t nRange;
};
void Fields(Io& io, SmartHomeSwitchRangeInfo& device);

struct SmartHomeSceneProfile
{
    int32_t nSceneID;
    char szBrand[64];
    int32_t emSceneName;  // 1: at home, 2: out, 3: asleep
    SmartHomeCommAddress stuAddress;
};
void Fields(Io& io, SmartHomeSceneProfile& profile);

struct SmartHomeSceneProfiles
{
    int32_t nCurrentProfileID;
    int32_t nCount;
    SmartHomeSceneProfile stuProfiles[54];
};
void Fields(Io& io, SmartHomeSceneProfiles& profiles);

}  // namespace kt::face
