#include "ktprotocolstack/analysis/MobilePusher.h"

#include <cstring>

namespace kt::analysis {

void Fields(Io& io, MobilePushRegisterGroup& group)
{
    io("Index", group.nIndex)("Group", List{group.nGroupNum, group.szGroups});
}

void Fields(Io& io, MobilePushFaceFilter& filter)
{
    io("RegisterGroup", AtMost{filter.groups, 256});
}

void Fields(Io& io, MobilePushSubscribe& subscribe)
{
    io("Code", subscribe.szCode)("SubCode", subscribe.szSubCode)("Sound", subscribe.szSound);
    if (std::strncmp(subscribe.szCode, "FaceComparision", sizeof subscribe.szCode) == 0)
        io("CustomFilter", subscribe.stuFaceFilter);
    io("Indexs", List{subscribe.nIndexNum, subscribe.nIndexs, NullWhenEmpty | NegativeIsNone});
    int32_t texts = subscribe.nIndexNum;
    io("IndexsExt", List{texts, subscribe.szIndexsExt, NullWhenEmpty | NegativeIsNone});
    io.At("CallNoAnswered")("Number", subscribe.szCallNoAnsweredNumber);
}

void Fields(Io& io, MobilePushPhone& config)
{
    io("RegisterID", config.szRegisterID)("AppID", config.szAppID);
    io.IfSet("ServerType", config.emServerType).IfSet("PushGatewayType", config.emPushGatewayType);
    io("PeriodOfValidity", config.nPeriodOfValidity);
    io("AuthServerAddr", config.szAuthServerAddr)("AuthServerPort", config.nAuthServerPort);
    io.At("PushServerMain")("Address", config.szPushServerMainAddress)("Port", config.nPushServerMainPort);
    io("DevName", config.szDevName)("DevID", config.szDevID);
    io("Certificate", config.szCertificate)("SecretKey", config.szSecretKey);
    io("BindingUserName", config.szBindingUserName);
    io("Subscribes", AtMost{config.subscribes, UINT32_MAX, ArrayWhenEmpty});
}

void Fields(Io& io, MobilePushConfig& config)
{
    Fields(io, static_cast<MobilePushPhone&>(config));
    io("User", config.szUser)("AllEventPushTime", config.stuAllEventPushTime);
}

void Fields(Io& io, MobilePushConfigParam& param)
{
    Fields(io, static_cast<MobilePushPhone&>(param));
    // A phone that was listed brings the original, but not these: what the application does not set stays.
    const bool isListed = !io.reads && param.original;
    if (!isListed || !io.IsEmptyNow(param.szUser) || !io.IsEmptyNow(param.szLongUser)) {
        if (param.bLongUser)
            io("User", param.szLongUser);
        else
            io("User", param.szUser);
    }
    if (!isListed || !io.IsEmptyNow(param.szPushServerAddr))
        io("PushServerAddr", param.szPushServerAddr)("PushServerPort", param.nPushServerPort);
    if (io.reads) param.bAllEventPushTime = io.Has("AllEventPushTime");
    if (!io.IsEmptyNow(param.bAllEventPushTime)) io("AllEventPushTime", param.stuAllEventPushTime);
}

void Fields(Io& io, MobilePushCaps& caps)
{
    io.IfPresent("enablePush", caps.bEnablePush).IfPresent("addNotification", caps.bAddNotification);
    io.IfPresent("delNotification", caps.bDelNotification).IfPresent("supportPriority", caps.bSupportPriority);
    io.IfPresent("pushEventSchedule", caps.bPushEventSchedule);
    io("pushErrorCode", caps.bPushErrorCode)("getPushConfig", caps.bGetPushConfig);
    if (!io.reads) return;
    const uint32_t bits = io.In()["newChannelSubEvent"].asUInt();
    caps.bNewChannelSubEvent[0] = bits & 1;
    caps.bNewChannelSubEvent[1] = bits >> 1 & 1;
}

void Fields(Io& io, MobilePushEnable& enable)
{
    io("PushNotificationEnable", enable.bEnable);
}

void Fields(Io& io, MobilePushRegisterId& id)
{
    io("RegisterID", id.szRegisterID)("AppID", id.szAppID);
}

void Fields(Io& io, MobilePushNotifyCfgQuery& query)
{
    io("GetMode", query.emGetMode)("RegisterID", query.szRegisterID)("AppID", query.szAppID);
}

void Fields(Io& io, MobilePushNotifyCfgResult& result)
{
    io("name", result.emName);
    if (!io.reads) return;
    const Value& table = io.In()["table"];
    result.configs.clear();
    if (!table.isObject()) return;
    for (const std::string& name : table.getMemberNames()) {
        MobilePushConfig& config = Append(result.configs);  // also for a member that is no object
        if (table[name].isObject()) Read(table[name], config);
    }
}

}  // namespace kt::analysis
