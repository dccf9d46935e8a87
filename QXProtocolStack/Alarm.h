// The device's alarm service: arming and bypass, outputs and bells, and the state of the panel.
#pragma once

#include "QXProtocolStack/FillRequest.h"
#include "QXProtocolStack/PasswordDigest.h"
#include "Utils/SharedCopies.h"
#include "api/QorlixAlarm.h"

void Fields(Qorlix::Json::Io& io, QX_AlarmOutParam& output);
void Fields(Qorlix::Json::Io& io, QX_SetArmModeParam& arm);
void Fields(Qorlix::Json::Io& io, QX_SetArmModeExParam& arm);
void Fields(Qorlix::Json::Io& io, QX_DefenceArmModeParam& arm);
void Fields(Qorlix::Json::Io& io, QX_SubsystemArmModeParam& arm);
void Fields(Qorlix::Json::Io& io, QX_ArmModeDetailInfo& detail);
void Fields(Qorlix::Json::Io& io, QX_SetBypassModeParam& bypass);
void Fields(Qorlix::Json::Io& io, QX_BypassModeInfo& bypass);
void Fields(Qorlix::Json::Io& io, QX_ChannelsStateInfo& channels);
void Fields(Qorlix::Json::Io& io, QX_ActivateDefenceAreaInfo& areas);
void Fields(Qorlix::Json::Io& io, QX_SubSystemStateInfo& subSystems);
void Fields(Qorlix::Json::Io& io, QX_FaultStateParam& query);
void Fields(Qorlix::Json::Io& io, QX_FaultStateInfo& faults);
void Fields(Qorlix::Json::Io& io, QX_DefenceStateParam& query);
void Fields(Qorlix::Json::Io& io, QX_DefenceStateInfo& defences);

namespace QX_QORLIX {

using CReqAlarmInstance = Instance<"alarm.factory.instance">;
using CReqAlarmDestroy = Request<"alarm.destroy">;

using CReqAlarmGetInSlots = Request<"alarm.getInSlots", None, Member<"inputs", int32_t>>;
using CReqAlarmGetOutSlots = Request<"alarm.getOutSlots", None, Member<"outputs", int32_t>>;

// ---- outputs ----

struct AlarmChannel
{
    int32_t nChannel = -1;
};
void Fields(Io& io, AlarmChannel& channel);

using CReqSetAlarmOut = Request<"alarm.setAlarmOut", QX_AlarmOutParam>;
using CReqSilentAlarm = Request<"alarm.setSilentAlarm">;
using CReqAlarmBellStart = Request<"alarm.startAlarmBell", AlarmChannel>;
using CReqAlarmBellStop = Request<"alarm.stopAlarmBell", AlarmChannel>;

// ---- arming and bypass ----

using CReqSetArmMode = PasswordRequest<"alarm.setArmMode", QX_SetArmModeParam>;
using CReqSetDefenceArmMode = PasswordRequest<"alarm.setDefenceMode", QX_DefenceArmModeParam, None, QX_ERROR_ANSWER>;

// `out` says what has kept the panel from arming, also when the device refuses.
template <Literal method, class In>
class ArmRequest : public PasswordRequest<method, In, QX_ArmModeDetailInfo>
{
protected:
    int ParseResult(Value& root) override
    {
        const Value& answer = root;
        this->ReadOut(answer["params"]);
        return answer["result"].asBool() ? 0 : -1;
    }
};

class CReqSetArmModeEx : public ArmRequest<"alarm.setArmMode", QX_SetArmModeExParam>
{
protected:
    int ParseResult(Value& root) override;
};

using CReqArmMode = ArmRequest<"alarmSubregion.setArmMode", QX_SubsystemArmModeParam>;

class CReqAlarmSetBypassMode : public PasswordRequest<"alarm.setBypassMode", QX_SetBypassModeParam>
{
protected:
    bool PackParams(Value& root) override;
};

using CReqAlarmGetBypassMode = FillRequest<"alarm.getBypassMode", QX_BypassModeInfo>;

// ---- states ----

class CReqAlarmGetChannelsState : public FillRequest<"alarm.getChannelsState", QX_ChannelsStateInfo>
{
protected:
    bool PackParams(Value& root) override;
    int ParseResult(Value& root) override;
};

using CReqAlarmGetActivateDefenceArea = FillRequest<"alarm.getActivateDefenceArea", QX_ActivateDefenceAreaInfo>;

class CReqAlarmSubSystemState : public Request<"alarm.getSubSystem", None, QX_SubSystemStateInfo>
{
protected:
    int ParseResult(Value& root) override;
};

using CReqAlarmFaultState = Request<"alarm.getFaultState", QX_FaultStateParam, QX_FaultStateInfo>;

class CReqAlarmDefenceStatus : public Request<"alarm.getDefenceState", QX_DefenceStateParam, QX_DefenceStateInfo>
{
protected:
    int ParseResult(Value& root) override;
};

// ---- capabilities ----

inline constexpr const char* kDefenceAreaTypes[] = {"", "Intime", "Delay", "Fullday"};
using DefenceAreaType = Named<kDefenceAreaTypes>;

struct AlarmCapsInfo
{
    uint32_t dwSize;
    int32_t nReserved1;
    int32_t nReserved2;
    int32_t nDefenceAreaTypeNum;  // known ones; an unknown one leaves a 0 between them
    DefenceAreaType emDefenceAreaTypes[8];
    int32_t nReserved3;
    int32_t nReserved4[1500];
    int32_t nMaxDelay;
    int32_t nMaxBackupAlarmServer;
};
static_assert(sizeof(AlarmCapsInfo) == 6060);
void Fields(Io& io, AlarmCapsInfo& caps);

using CReqAlarmCaps = Request<"alarm.getAlarmCaps", None, AlarmCapsInfo>;

void CopyAlarmCapsInfo(const AlarmCapsInfo* from, AlarmCapsInfo* to);
void CopySetArmModeParam(const QX_SetArmModeParam* from, QX_SetArmModeParam* to);
void CopySubSystemStateInfo(const QX_SubSystemStateInfo* from, QX_SubSystemStateInfo* to);
void CopyFaultStateParam(const QX_FaultStateParam* from, QX_FaultStateParam* to);
void CopyFaultStateInfo(const QX_FaultStateInfo* from, QX_FaultStateInfo* to);
void CopyDefenceStateParam(const QX_DefenceStateParam* from, QX_DefenceStateParam* to);
void CopyDefenceStateInfo(const QX_DefenceStateInfo* from, QX_DefenceStateInfo* to);
void CopyActivateDefenceAreaInfo(const QX_ActivateDefenceAreaInfo* from, QX_ActivateDefenceAreaInfo* to);

}  // namespace QX_QORLIX
