// What a device pushes to which phones, and through which gateway.
#pragma once

#include <vector>
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::analysis {

struct MobilePushRegisterGroup
{
    int32_t nIndex;
    int32_t nGroupNum;
    char szGroups[64][64];
    Original original;
};
void Fields(Io& io, MobilePushRegisterGroup& group);

struct MobilePushFaceFilter
{
    std::vector<MobilePushRegisterGroup> groups;  // of a new filter no more than 256 are sent
};
void Fields(Io& io, MobilePushFaceFilter& filter);

struct MobilePushSubscribe
{
    char szCode[64];
    char szSubCode[64];
    int32_t nIndexNum;
    int32_t nIndexs[256];
    char szCallNoAnsweredNumber[16];
    char szSound[64];
    char szIndexsExt[32][16];            // as many as there are indexes
    MobilePushFaceFilter stuFaceFilter;  // only of "FaceComparision"
    Original original;
};
void Fields(Io& io, MobilePushSubscribe& subscribe);

inline constexpr const char* kMobilePushGatewayTypes[] = {"", "ApplePush", "AndroidKeltoPush", "AndroidJPush",
                                                          "AndroidGCM"};
using MobilePushGatewayType = Named<kMobilePushGatewayTypes>;
using MobilePushServerType = ServerType;

// The members of a phone that are both read and written. To change a phone, assign this part of its MobilePushConfig to
// the MobilePushConfigParam: what the library does not know of it then stays.
struct MobilePushPhone
{
    char szRegisterID[256];
    char szAppID[256];
    MobilePushServerType emServerType;
    MobilePushGatewayType emPushGatewayType;
    int32_t nPeriodOfValidity;
    char szAuthServerAddr[1024];
    int32_t nAuthServerPort;
    char szPushServerMainAddress[1024];
    int32_t nPushServerMainPort;
    char szDevName[64];
    char szDevID[64];

    char szCertificate[14336];
    char szSecretKey[512];
    char szBindingUserName[64];
    std::vector<MobilePushSubscribe> subscribes;
    QX_TimeSection stuAllEventPushTime[7][6];
    Original original;
};
void Fields(Io& io, MobilePushPhone& phone);  // without the times, which are not always sent

struct MobilePushConfig : MobilePushPhone
{
    char szUser[256];
};
void Fields(Io& io, MobilePushConfig& config);

struct MobilePushConfigParam : WithSize<MobilePushConfigParam>, MobilePushPhone
{
    char szUser[64];
    BOOL bLongUser;  // whether the next is sent instead
    char szLongUser[256];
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

inline constexpr const char* kMobilePushGetModes[] = {"", "All", "Single"};
using MobilePushGetMode = Named<kMobilePushGetModes>;

struct MobilePushNotifyCfgQuery
{
    uint32_t dwSize = sizeof(MobilePushNotifyCfgQuery);
    MobilePushGetMode emGetMode;
    char szRegisterID[256];
    char szAppID[256];
};
void Fields(Io& io, MobilePushNotifyCfgQuery& query);

inline constexpr const char* kMobilePushCfgNames[] = {"", "MobilePushNotification", "MobilePushNotificationCfg"};
using MobilePushCfgName = Named<kMobilePushCfgNames>;

struct MobilePushNotifyCfgResult
{
    uint32_t dwSize = sizeof(MobilePushNotifyCfgResult);
    MobilePushCfgName emName;
    std::vector<MobilePushConfig> configs;
};
void Fields(Io& io, MobilePushNotifyCfgResult& result);

inline constexpr auto ParseMobilePushConfig = &ParsePresentRecord<MobilePushConfig>;
inline constexpr auto PackMobilePushConfig = &PackRecord<MobilePushConfigParam>;
inline constexpr auto ParseMobilePushCaps = &ParseRecord<MobilePushCaps>;
inline constexpr auto PackPushNotificationEnable = &PackRecord<MobilePushEnable>;
inline constexpr auto PackMobilePushRegisterId = &PackRecord<MobilePushRegisterId>;

using CReqGetMobilePusherNotifycationCfg =
    Request<"MobilePusher.getNotificationCfg", MobilePushNotifyCfgQuery, MobilePushNotifyCfgResult>;

}  // namespace kt::analysis
