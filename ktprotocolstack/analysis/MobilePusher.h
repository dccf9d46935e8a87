// What a device pushes to which phones, and through which gateway.
#pragma once

#include <vector>
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::analysis {

struct MobilePushRegisterGroup
{
    int32_t nIndex;
    int32_t nGroupNum;
    char szGroups[64][64];
};
void Fields(Io& io, MobilePushRegisterGroup& group);

struct MobilePushSubscribe
{
    char szCode[64];
    char szSubCode[64];
    int32_t nIndexNum;
    int32_t nIndexs[256];
    char szCallNoAnsweredNumber[16];
    char szSound[64];
    char szIndexsExt[32][16];                         // as many as there are indexes
    std::vector<MobilePushRegisterGroup> faceFilter;  // only of "FaceComparision"
};
void Fields(Io& io, MobilePushSubscribe& subscribe);

inline constexpr const char* kGatewayTypes[] = {"", "ApplePush", "AndroidKeltoPush", "AndroidJPush", "AndroidGCM"};
using GatewayType = Named<kGatewayTypes>;

struct MobilePushConfig  // of one phone
{
    char szRegisterID[256];
    char szAppID[256];
    ServerType emServerType;
    GatewayType emPushGatewayType;
    int32_t nPeriodOfValidity;
    char szAuthServerAddr[1024];
    int32_t nAuthServerPort;
    char szPushServerMainAddress[1024];
    int32_t nPushServerMainPort;
    char szDevName[64];
    char szDevID[64];
    char szUser[256];
    char szCertificate[14336];
    char szSecretKey[512];
    char szBindingUserName[64];
    std::vector<MobilePushSubscribe> subscribes;
    QX_TimeSection stuAllEventPushTime[7][6];
};
void Fields(Io& io, MobilePushConfig& config);

struct MobilePushConfigParam : MobilePushConfig
{
    char szPushServerAddr[1024];
    int32_t nPushServerPort;
    BOOL bAllEventPushTime;  // whether the schedule is sent
};
void Fields(Io& io, MobilePushConfigParam& param);

struct MobilePushCaps
{
    uint32_t dwSize = sizeof(MobilePushCaps);
    BOOL bEnablePush;
    BOOL bAddNotification;
    BOOL bDelNotification;
    BOOL bSupportPriority;
    BOOL bPushEventSchedule;
    BOOL bPushErrorCode;
    BOOL bGetPushConfig;
    BOOL bNewChannelSubEvent[2];  // bits 0 and 1
};
void Fields(Io& io, MobilePushCaps& caps);

struct MobilePushEnable
{
    uint32_t dwSize = sizeof(MobilePushEnable);
    BOOL bEnable;
};
void Fields(Io& io, MobilePushEnable& enable);

struct MobilePushRegisterId
{
    uint32_t dwSize = sizeof(MobilePushRegisterId);
    char szRegisterID[256];
    char szAppID[256];
};
void Fields(Io& io, MobilePushRegisterId& id);

inline constexpr const char* kGetModes[] = {"", "All", "Single"};
using GetMode = Named<kGetModes>;

struct MobilePushNotifyCfgQuery
{
    uint32_t dwSize = sizeof(MobilePushNotifyCfgQuery);
    GetMode emGetMode;
    char szRegisterID[256];
    char szAppID[256];
};
void Fields(Io& io, MobilePushNotifyCfgQuery& query);

inline constexpr const char* kCfgNames[] = {"", "MobilePushNotification", "MobilePushNotificationCfg"};
using CfgName = Named<kCfgNames>;

struct MobilePushNotifyCfgResult
{
    uint32_t dwSize = sizeof(MobilePushNotifyCfgResult);
    CfgName emName;
    std::vector<MobilePushConfig> configs;
};
void Fields(Io& io, MobilePushNotifyCfgResult& result);

inline bool ParseMobilePushConfig(const Value& source, MobilePushConfig* config)
{
    if (source.isNull() || !config) return false;
    Read(source, *config);
    return true;
}
inline bool PackMobilePushConfig(const MobilePushConfigParam& param, Value& target)
{
    Write(target, param);
    return true;
}
inline bool ParseMobilePushCaps(const Value& source, MobilePushCaps& caps)
{
    Read(source, caps);
    return true;
}
inline bool PackPushNotificationEnable(const MobilePushEnable& enable, Value& target)
{
    Write(target, enable);
    return true;
}
inline bool PackMobilePushRegisterId(const MobilePushRegisterId& id, Value& target)
{
    Write(target, id);
    return true;
}

using CReqGetMobilePusherNotifycationCfg =
    Request<"MobilePusher.getNotificationCfg", MobilePushNotifyCfgQuery, MobilePushNotifyCfgResult>;

}  // namespace kt::analysis
