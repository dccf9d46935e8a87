// Devices and scenes of a household behind its gateway.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::face {

inline constexpr const char* kDeviceClasses[] = {"", "Projector", "SequencePower"};
using DeviceClass = Named<kDeviceClasses>;

struct SmartHomeDeviceItem
{
    uint32_t dwSize = sizeof(SmartHomeDeviceItem);
    DeviceClass emDeviceClass;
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
    uint32_t dwSize = sizeof(SceneChangeResultParam);
    char szSceneID[32];
    int32_t nResultCode;  // 0: accepted
};
static_assert(sizeof(SceneChangeResultParam) == 40);
void Fields(Io& io, SceneChangeResultParam& param);

struct AuthorizedResultParam
{
    uint32_t dwSize = sizeof(AuthorizedResultParam);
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

inline constexpr const char* kSmartHomeLightTypes[] = {"", "CommLight", "LevelLight"};
using SmartHomeLightType = Named<kSmartHomeLightTypes>;

struct SmartHomeLightInfo : SmartHomeDevice
{
    int32_t nPosID;
    Point stuPoint;
    SwitchState emState;  // SmartHomeSwitchState
    int32_t nRange;
    SmartHomeLightType emLightType;
};
void Fields(Io& io, SmartHomeLightInfo& light);

struct SmartHomeCurtainInfo : SmartHomeDevice
{
    int32_t nPosID;
    Point stuPoint;
    SwitchState emState;  // SmartHomeSwitchState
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
    SwitchState emState;  // SmartHomeSwitchState
    int32_t nRange;
};
void Fields(Io& io, SmartHomeSwitchRangeInfo& device);

inline constexpr const char* kSceneNames[] = {"", "AtHome", "LeaveHome", "InSleeping"};
using SceneName = Named<kSceneNames>;

struct SmartHomeSceneProfile
{
    int32_t nSceneID;
    char szBrand[64];
    SceneName emSceneName;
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
