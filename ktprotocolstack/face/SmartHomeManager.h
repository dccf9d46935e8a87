// Devices and scenes of a household behind its gateway.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Says.h"

namespace kt::face {

inline constexpr const char* kSmartHomeDeviceClasses[] = {"", "Projector", "SequencePower"};
using SmartHomeDeviceClass = Named<kSmartHomeDeviceClasses>;

struct SmartHomeDeviceItem
{
    uint32_t dwSize = sizeof(SmartHomeDeviceItem);
    SmartHomeDeviceClass emDeviceClass;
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

struct SceneChangeResultParam
{
    uint32_t dwSize = sizeof(SceneChangeResultParam);
    char szSceneID[32];
    int32_t nResultCode;  // 0: accepted
};
static_assert(sizeof(SceneChangeResultParam) == 40);
void Fields(Io& io, SceneChangeResultParam& param);

struct AuthorizedResultParam
{
    uint32_t dwSize = sizeof(AuthorizedResultParam);
    int32_t nTriggerResult;  // what the device takes for its answer: 0 counts as one, too
    const char* pszQRCode;   // allocated by the caller
    BOOL bIsTest;
    uint32_t nTimeout;
    uint32_t nExpiryTime;
};
static_assert(sizeof(AuthorizedResultParam) == 32);
void Fields(Io& io, AuthorizedResultParam& param);

using CReqSmartHomeInstance = Instance<"SmartHomeManager.factory.instance">;
using CReqSmartHomeDestroy = Request<"SmartHomeManager.destroy">;
using CReqSmartHomeGetDeviceList = Request<"SmartHomeManager.getDeviceList", Says<"Type", "All">, SmartHomeDeviceList>;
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

using SmartHomeSwitchState = SwitchState;  // 2: neither closed nor open

inline constexpr const char* kSmartHomeLightTypes[] = {"", "CommLight", "LevelLight"};
using SmartHomeLightType = Named<kSmartHomeLightTypes>;

struct SmartHomeLightInfo : SmartHomeDevice
{
    int32_t nPosID;
    Point stuPoint;
    SmartHomeSwitchState emState;
    int32_t nRange;
    SmartHomeLightType emLightType;
    Original original;
};
void Fields(Io& io, SmartHomeLightInfo& light);

struct SmartHomeCurtainInfo : SmartHomeDevice
{
    int32_t nPosID;
    Point stuPoint;
    SmartHomeSwitchState emState;
    Original original;
};
void Fields(Io& io, SmartHomeCurtainInfo& curtain);

struct SmartHomeMotorDeviceInfo : SmartHomeDevice
{
    int32_t nMode;           // -1: none
    int32_t nMotorSpeed[2];  // -1: none
    Original original;
};
void Fields(Io& io, SmartHomeMotorDeviceInfo& motor);

struct SmartHomeSwitchRangeInfo : SmartHomeDevice
{
    SmartHomeSwitchState emState;
    int32_t nRange;
    Original original;
};
void Fields(Io& io, SmartHomeSwitchRangeInfo& device);

inline constexpr const char* kSmartHomeSceneNames[] = {"", "AtHome", "LeaveHome", "InSleeping"};
using SmartHomeSceneName = Named<kSmartHomeSceneNames>;

struct SmartHomeSceneProfile
{
    int32_t nSceneID;
    char szBrand[64];
    SmartHomeSceneName emSceneName;
    SmartHomeCommAddress stuAddress;
    Original original;
};
void Fields(Io& io, SmartHomeSceneProfile& profile);

struct SmartHomeSceneProfiles
{
    int32_t nCurrentProfileID;
    int32_t nCount;
    SmartHomeSceneProfile stuProfiles[54];
    Original original;
};
void Fields(Io& io, SmartHomeSceneProfiles& profiles);

inline constexpr auto PackSmartHomeLight = &PackRecord<SmartHomeLightInfo>;
inline constexpr auto ParseSmartHomeLight = &ParseRecord<SmartHomeLightInfo>;
inline constexpr auto PackSmartHomeCurtain = &PackRecord<SmartHomeCurtainInfo>;
inline constexpr auto ParseSmartHomeCurtain = &ParseRecord<SmartHomeCurtainInfo>;
inline constexpr auto PackSmartHomeMotorDevice = &PackRecord<SmartHomeMotorDeviceInfo>;
inline constexpr auto ParseSmartHomeMotorDevice = &ParseRecord<SmartHomeMotorDeviceInfo>;
inline constexpr auto PackSmartHomeSwitchRange = &PackRecord<SmartHomeSwitchRangeInfo>;
inline constexpr auto ParseSmartHomeSwitchRange = &ParseRecord<SmartHomeSwitchRangeInfo>;
inline constexpr auto PackSmartHomeSceneProfiles = &PackRecord<SmartHomeSceneProfiles>;
inline constexpr auto ParseSmartHomeSceneProfiles = &ParseRecord<SmartHomeSceneProfiles>;

}  // namespace kt::face
