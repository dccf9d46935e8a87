// Alarm panels: arming and bypassing, the state of their channels, and the modules behind them.
#pragma once

#include <vector>

#include "api/QorlixAlarm.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::access {

// ---- arming and bypassing ----

inline constexpr const char* kArmModeType[] = {"Disarming", "Arming", "ForceArming"};
using ArmModeType = Named<kArmModeType>;

inline constexpr const char* kFirstProfiles[] = {"", "Outdoor", "AtHome"};
using FirstProfile = Named<kFirstProfiles>;

struct ArmDisarmParam
{
    ArmModeType::Byte emMode;
    const char* szPassword;
    FirstProfile emSceneProfile;  // only 1 and 2
    const char* szTarget;
    uint8_t byReserved[16];
};
void Fields(Io& io, ArmDisarmParam& r);

struct SetArmModeExParam : QX_SetArmModeExParam
{
};
void Fields(Io& io, SetArmModeExParam& r);

struct ArmModeDetailInfo : QX_ArmModeDetailInfo
{
};
void Fields(Io& io, ArmModeDetailInfo& r);

struct SubsystemArmModeParam : QX_SubsystemArmModeParam
{
};
void Fields(Io& io, SubsystemArmModeParam& r);

struct DefenceArmModeParam : QX_DefenceArmModeParam
{
};
void Fields(Io& io, DefenceArmModeParam& r);

struct SetBypassModeParam : QX_SetBypassModeParam
{
};
bool Fields(Io& io, SetBypassModeParam& r);  // false: no such mode

struct BypassModeInfo : QX_BypassModeInfo  // the modes of the channels it names
{
};
bool Fields(Io& io, BypassModeInfo& r);

// Panels want a digest of the password, older ones the password itself.
std::string AlarmPassword(const char* text, size_t room, bool plain);

template <Literal method, class In, class Out = None, Answer rule = Answer::Default>
class PasswordRequest : public Request<method, In, Out, rule>
{
public:
    int32_t bPlainPassword = 0;  // 1: as it is

protected:
    bool PackParams(Value& root) override
    {
        if (!Request<method, In, Out, rule>::PackParams(root)) return false;
        const bool plain = bPlainPassword == 1;
        if constexpr (requires { this->in.pszPassword; })
            root["params"]["pwd"] = AlarmPassword(this->in.pszPassword, SIZE_MAX, plain);
        else if constexpr (std::is_array_v<decltype(In::szPassword)>)
            root["params"]["pwd"] = AlarmPassword(this->in.szPassword, sizeof this->in.szPassword, plain);
        else
            root["params"]["pwd"] = AlarmPassword(this->in.szPassword, SIZE_MAX, plain);
        return true;
    }
};

class CReqSetArmMode : public PasswordRequest<"alarm.setArmMode", ArmDisarmParam, None, Answer::Result>
{
public:
    int32_t bSendTarget = 0;

protected:
    bool PackParams(Value& root) override;
};

// Fails, whatever the device says besides, when it names what keeps the panel from arming: that is in `out`.
class CReqSetArmModeEx
    : public PasswordRequest<"alarm.setArmMode", SetArmModeExParam, ArmModeDetailInfo, Answer::Always>
{
public:
    int32_t bSendTarget = 0;

protected:
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& answer) override;
};

// One record for the question and the answer, which fills the caller's arrays.
template <Literal method, class Record>
class QueryRequest : public Request<method, Record, None, Answer::Result>
{
public:
    Record& out = this->in;

protected:
    bool ParseResult(const Value& answer) override
    {
        return answer["result"].asBool() && Io::Reader(answer).Accepts("params", out);
    }
};

using CReqSetSubsystemArmMode =
    PasswordRequest<"alarmSubregion.setArmMode", SubsystemArmModeParam, ArmModeDetailInfo, Answer::Details>;
using CReqSetDefenceArmMode = PasswordRequest<"alarm.setDefenceMode", DefenceArmModeParam>;
using CReqAlarmSetBypassMode = PasswordRequest<"alarm.setBypassMode", SetBypassModeParam, None, Answer::Result>;
using CReqAlarmGetBypassMode = QueryRequest<"alarm.getBypassMode", BypassModeInfo>;
using CReqAlarmInstance = Instance<"alarm.factory.instance">;
using CReqSetArmModeInstance = Instance<"alarm.factory.instance">;
using CReqAlarmDestroy = Request<"alarm.destroy">;
using CReqSetArmModeDestroy = Request<"alarm.destroy", None, None, Answer::Result>;

// ---- states ----

struct ChannelsStateInfo : QX_ChannelsStateInfo
{
};
bool Fields(Io& io, ChannelsStateInfo& r);  // false: no such type, or no states

struct DefenceStateListParam
{
    int32_t nCount;
    int32_t nChannel[512];
    uint8_t byReserved[512];
};
void Fields(Io& io, DefenceStateListParam& r);

inline constexpr const char* kDefenceStateType[] = {"",         "Bypass", "Open",  "Close",   "Alarming",
                                                    "Isolated", "Short",  "Break", "Intruded"};
using DefenceStateType = Named<kDefenceStateType>;

struct DefenceStateListInfo
{
    int32_t nCount;
    DefenceStateType emState[512];
    uint8_t byReserved[512];
};
void Fields(Io& io, DefenceStateListInfo& r);

struct DefenceAreaActivationInfo : QX_ActivateDefenceAreaInfo
{
};
void Fields(Io& io, DefenceAreaActivationInfo& r);

struct AlarmConnectionStatusInfo
{
    uint32_t dwSize = sizeof(AlarmConnectionStatusInfo);
    int32_t nCount;
    int32_t nState[256];
};
void Fields(Io& io, AlarmConnectionStatusInfo& r);

struct AlarmInStateFlags  // one for each input; those that are off stay as they were
{
    uint32_t dwSize = sizeof(AlarmInStateFlags);
    int32_t nFlags[32];
};
void Fields(Io& io, AlarmInStateFlags& r);

using CReqAlarmGetChannelsState = QueryRequest<"alarm.getChannelsState", ChannelsStateInfo>;
using CReqAlarmGetInState = Request<"alarm.getInState", None, Member<"state", uint32_t>, Answer::Always>;
using CReqGetDefenceState = Request<"alarm.getDefenceState", DefenceStateListParam, DefenceStateListInfo>;
using CReqAlarmGetActivateDefenceArea = Request<"alarm.getActivateDefenceArea", None, DefenceAreaActivationInfo>;
using ReqGetAlarmModuleStatus = Request<"alarm.getConnectionStatus", None, AlarmConnectionStatusInfo, Answer::Boolean>;

// ---- channels and modules ----

struct AlarmSlotsInfo
{
    int32_t nLocal;
    int32_t nRemote;
};
void Fields(Io& io, AlarmSlotsInfo& r);

struct ExAlarmChannelsInfo : QX_ExAlarmChannelsInfo
{
};
bool Fields(Io& io, ExAlarmChannelsInfo& r);  // false: the device tells neither inputs nor outputs

struct ExAlarmChannelsParam  // 0 for all of them
{
    int32_t nInCount;
    int32_t nOutCount;
};
void Fields(Io& io, ExAlarmChannelsParam& r);

struct AlarmInChannelInfo
{
    uint32_t dwSize = sizeof(AlarmInChannelInfo);
    int32_t bValid;  // 0: there is no such channel
    int32_t nChannel;
    char szDevice[128];
    char szName[128];
};
static_assert(sizeof(AlarmInChannelInfo) == 268);
void Fields(Io& io, AlarmInChannelInfo& r);

struct ExAlarmBoxCapsParam
{
    uint32_t dwSize = sizeof(ExAlarmBoxCapsParam);
    int32_t nChannel;
};
static_assert(sizeof(ExAlarmBoxCapsParam) == 8);
void Fields(Io& io, ExAlarmBoxCapsParam& r);

struct ExAlarmBoxCapsExInfo
{
    uint32_t dwSize = sizeof(ExAlarmBoxCapsExInfo);
    int32_t nAlarmIn;
    int32_t nAlarmOut;
    int32_t nRemote;
};
static_assert(sizeof(ExAlarmBoxCapsExInfo) == 16);
bool Fields(Io& io, ExAlarmBoxCapsExInfo& r);

struct ExModuleDetailParam
{
    uint32_t dwSize = sizeof(ExModuleDetailParam);
    int32_t nSlot;
    int32_t nAddr;
};
static_assert(sizeof(ExModuleDetailParam) == 12);
void Fields(Io& io, ExModuleDetailParam& r);

struct ExModuleDetailInfo
{
    uint32_t dwSize = sizeof(ExModuleDetailInfo);
    int32_t nAlarmInCount;
    int32_t nAlarmInChannel[16];
    int32_t nAlarmOutCount;
    int32_t nAlarmOutChannel[16];
};
static_assert(sizeof(ExModuleDetailInfo) == 140);
void Fields(Io& io, ExModuleDetailInfo& r);

inline constexpr const char* kExModuleType[] = {"", "M-BUS", "RS-485"};
using ExModuleType = Named<kExModuleType>;

struct ExModuleItem
{
    ExModuleType emType;
    int32_t nChannel;
    int32_t nAddrCount;
    int32_t nAddr[256];
    uint8_t byReserved[1024];
};
void Fields(Io& io, ExModuleItem& r);

struct ExModuleListInfo
{
    uint32_t dwSize = sizeof(ExModuleListInfo);
    int32_t nCount;
    ExModuleItem stuModule[16];
};
void Fields(Io& io, ExModuleListInfo& r);

struct AlarmOutParam : QX_AlarmOutParam
{
};
void Fields(Io& io, AlarmOutParam& r);

using CReqAlarmGetAllInSlots = Request<"alarm.getAllInSlots", None, Member<"inputs", AlarmSlotsInfo>>;
using CReqAlarmGetAllOutSlots = Request<"alarm.getAllOutSlots", None, Member<"outputs", AlarmSlotsInfo>>;
using CReqExAlarmChannels = Request<"alarm.getExAlarmChannels", ExAlarmChannelsParam, ExAlarmChannelsInfo>;
using CReqGetAlarmInChannels =
    Request<"alarm.getAlarmInChannels", None, Member<"channels", std::vector<AlarmInChannelInfo>>>;
using CReqGetExAlarmBoxCaps = Request<"alarm.getExAlarmBoxCaps", ExAlarmBoxCapsParam, ExAlarmBoxCapsExInfo>;
using CReqGetExModuleDetail = Request<"alarm.getExModuleDetail", ExModuleDetailParam, ExModuleDetailInfo>;
using CReqAlarmSetAlarmOut = Request<"alarm.setAlarmOut", AlarmOutParam, None, Answer::Result>;

class CReqAlarmBell : public IREQ  // the method says whether it starts or stops
{
public:
    explicit CReqAlarmBell(const char* method) : IREQ(method) {}

    int32_t nChannel = 0;

protected:
    bool PackParams(Value& root) override
    {
        root["params"]["channel"] = nChannel;
        return true;
    }
};

}  // namespace kt::access
