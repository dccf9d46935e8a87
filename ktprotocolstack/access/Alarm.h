// Alarm panels: arming and bypassing, the state of their channels, and the modules behind them.
#pragma once

#include <vector>

#include "Utils/SharedCopies.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/base/Versioned.h"

namespace kt::access {

// ---- arming and bypassing ----

inline constexpr const char* kArmModeTypes[] = {"Disarming", "Arming", "ForceArming"};
using ArmModeType = Named<kArmModeTypes>;

inline constexpr const char* kSceneProfileTypes[] = {"",         "Outdoor",  "AtHome", "Whole",
                                                     "RightNow", "Sleeping", "Custom"};
using SceneProfileType = Named<kSceneProfileTypes>;

inline constexpr NamedNumber kArmActionTypes[] = {{"Arming", 1}, {"Disarming", 2}};
using ArmActionType = Named<kArmActionTypes, 0, ElseNothing>;

using BypassModeType = Named<kBypassModeTypes>;

struct ArmDisarmParam  // refused unless a mode was chosen
{
    ArmModeType::Byte emMode = 255;
    const char* szPassword;
    SceneProfileType emSceneProfile;  // only "Outdoor" and "AtHome"
    const char* szTarget;
    uint8_t byReserved[16];
};
bool Fields(Io& io, ArmDisarmParam& r);

struct SetArmModeExParam : Sized<SetArmModeExParam, QX_SetArmModeExParam>  // with an ArmModeType and a SceneProfileType
{
    SetArmModeExParam() { emMode = -1; }  // refused unless one was chosen
};
bool Fields(Io& io, SetArmModeExParam& r);

struct ArmModeDetailInfo : Sized<ArmModeDetailInfo, QX_ArmModeDetailInfo>
{
};
void Fields(Io& io, ArmModeDetailInfo& r);

struct SetArmModeExControl
{
    uint32_t dwSize = sizeof(SetArmModeExControl);
    SetArmModeExParam stuIn;
    ArmModeDetailInfo stuOut;
};
void CopySetArmModeExControl(const SetArmModeExControl* from, SetArmModeExControl* to);

struct SubsystemArmModeParam
{
    uint32_t dwSize = sizeof(SubsystemArmModeParam);
    int32_t nChannel;
    char szPassword[64];
    ArmActionType emMode;
};
static_assert(sizeof(SubsystemArmModeParam) == 76);
bool Fields(Io& io, SubsystemArmModeParam& r);  // false: no such mode
void CopySubsystemArmModeParam(const SubsystemArmModeParam* from, SubsystemArmModeParam* to);

struct DefenceArmModeParam
{
    uint32_t dwSize = sizeof(DefenceArmModeParam);
    char szPassword[64];
    int32_t nChannel;
    ArmActionType emMode;
};
static_assert(sizeof(DefenceArmModeParam) == 76);
bool Fields(Io& io, DefenceArmModeParam& r);
void CopyDefenceArmModeParam(const DefenceArmModeParam* from, DefenceArmModeParam* to);

struct SetBypassModeParam : Sized<SetBypassModeParam, QX_SetBypassModeParam>  // with a BypassModeType
{
};
bool Fields(Io& io, SetBypassModeParam& r);  // false: no such mode, or no channels

struct BypassModeInfo : Sized<BypassModeInfo, QX_BypassModeInfo>  // a BypassModeType for each channel it names
{
    static constexpr bool kCallers = true;
};
bool Fields(Io& io, BypassModeInfo& r);

// Panels want a digest of the password, older ones the password itself.
std::string AlarmPassword(const char* text, size_t room, bool plain);

template <Literal method, class In, class Out = None, Answer rule = Answer::Default>
class PasswordRequest : public Request<method, In, Out, rule>
{
public:
    int32_t bPlainPassword = 0;  // 1: sends the password itself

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

// Also fails when the device lists in `out` what keeps the panel from arming, whatever its "result" says.
class CReqSetArmModeEx
    : public PasswordRequest<"alarm.setArmMode", SetArmModeExParam, ArmModeDetailInfo, Answer::Always>
{
public:
    static const char* GetModeText(int32_t mode) { return ArmModeType(mode).Name(); }
    static const char* GetProfileText(int32_t profile) { return SceneProfileType(profile).Name(); }

    int32_t bSendTarget = 0;

protected:
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& answer) override;
};

// One record for the question and the answer, which fills the caller's arrays.
template <Literal method, class Record>
class QueryRequest : public RecordRequest
{
public:
    QueryRequest() : RecordRequest(method.text, kRecordKind<Record>, kRecordKind<None>, Answer::Result, 0) {}
    static const char* GetMethodName() { return method.text; }

    Record& in = m_inRecord.As<Record>();
    Record& out = in;

protected:
    bool ParseResult(const Value& answer) override
    {
        return answer["result"].asBool() && m_inRecord.Read(answer["params"], HeldRecord::Start::AsItStands);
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

inline constexpr const char* kChannelsStateTypes[] = {"All",       "AlarmIn",   "AlarmOut",
                                                      "AlarmBell", "ExAlarmIn", "ExAlarmOut"};
using ChannelsStateType = Named<kChannelsStateTypes>;

struct ChannelsStateInfo : Sized<ChannelsStateInfo, QX_ChannelsStateInfo>  // with a ChannelsStateType
{
    static constexpr bool kCallers = true;
};
bool Fields(Io& io, ChannelsStateInfo& r);  // false: no such type, or no states

struct DefenceStateListParam
{
    int32_t nCount;
    int32_t nChannel[512];
    uint8_t byReserved[512];
};
void Fields(Io& io, DefenceStateListParam& r);

inline constexpr const char* kDefenceStateTypes[] = {"",         "Bypass", "Open",  "Close",   "Alarming",
                                                     "Isolated", "Short",  "Break", "Intruded"};
using DefenceStateType = Named<kDefenceStateTypes>;

struct DefenceStateListInfo
{
    int32_t nCount;
    DefenceStateType emState[512];
    uint8_t byReserved[512];
};
void Fields(Io& io, DefenceStateListInfo& r);

struct DefenceAreaActivation
{
    uint32_t nReserved;
    int32_t nChannel;
    QX_NetTime stuActivationTime;
};

struct DefenceAreaActivationInfo  // the caller allocates the arrays
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(DefenceAreaActivationInfo);
    uint32_t nMaxLocal;
    int32_t nRetLocal;  // how many the device has; may exceed nMaxLocal
    DefenceAreaActivation* pstuLocal;
    uint32_t nMaxExtended;
    int32_t nRetExtended;
    DefenceAreaActivation* pstuExtended;
};
static_assert(sizeof(DefenceAreaActivationInfo) == 40);
void Fields(Io& io, DefenceAreaActivationInfo& r);
void CopyDefenceAreaActivationInfo(const DefenceAreaActivationInfo* from, DefenceAreaActivationInfo* to);

struct AlarmConnectionStatusInfo
{
    uint32_t dwSize = sizeof(AlarmConnectionStatusInfo);
    int32_t nCount;
    int32_t nState[256];
};
void Fields(Io& io, AlarmConnectionStatusInfo& r);

struct AlarmInStateFlags  // one for each input
{
    uint32_t dwSize = sizeof(AlarmInStateFlags);
    int32_t nFlags[32];
};
void Fields(Io& io, AlarmInStateFlags& r);
inline constexpr auto ParseAlarmInStateFlags = &ParseRecord<AlarmInStateFlags>;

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

struct ExAlarmChannelsInfo : Sized<ExAlarmChannelsInfo, QX_ExAlarmChannelsInfo>
{
    static constexpr bool kCallers = true;
};
bool Fields(Io& io, ExAlarmChannelsInfo& r);  // false: the device lists neither inputs nor outputs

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
void CopyAlarmInChannelInfo(const AlarmInChannelInfo* from, AlarmInChannelInfo* to);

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

inline constexpr const char* kExModuleTypes[] = {"", "M-BUS", "RS-485"};
using ExModuleType = Named<kExModuleTypes>;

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
inline constexpr auto ParseExModuleList = &ParseRecord<ExModuleListInfo>;

struct AlarmBellParam
{
    uint32_t dwSize = sizeof(AlarmBellParam);
    int32_t nChannel;
};
void CopyAlarmBellParam(const AlarmBellParam* from, AlarmBellParam* to);

struct AlarmOutParam : Sized<AlarmOutParam, QX_AlarmOutParam>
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
    explicit CReqAlarmBell(const char* method) : IREQ(method, 0) {}

    int32_t nChannel = 0;

protected:
    bool PackParams(Value& root) override
    {
        root["params"]["channel"] = nChannel;
        return true;
    }
};

}  // namespace kt::access
