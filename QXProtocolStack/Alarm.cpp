#include "QXProtocolStack/Alarm.h"

#include "Utils/ParamConvert.h"
#include "Utils/Time.h"

using namespace Qorlix::Json;
using QX_QORLIX::FillArray;

namespace {

constexpr const char* kArmModes[] = {"Disarming", "Arming", "ForceArming"};
constexpr const char* kBypassModes[] = {"", "Bypass", "Normal", "Isolated"};
constexpr const char* kChannelKinds[] = {"All", "AlarmIn", "AlarmOut", "AlarmBell", "ExAlarmIn", "ExAlarmOut"};

template <size_t N>
bool IsIn(const char* const (&)[N], int32_t position)
{
    return position >= 0 && position < int32_t(N);
}

// Of a defence area or sub-system. Other modes are not sent.
void ArmMode(Io& io, int32_t& mode)
{
    static constexpr const char* kModes[] = {"", "Arming", "Disarming"};
    if (io.reads || (mode != 0 && IsIn(kModes, mode))) io("mode", Names{mode, kModes});
}

struct ChannelLists
{
    int32_t nLocalNum;
    const int32_t* pLocalChannels;
    int32_t nExtendedNum;
    const int32_t* pExtendedChannels;
};

void Channels(Io& io, const char* key, const int32_t* channels, int32_t count)
{
    Value list;
    for (int32_t i = 0; channels && i < count; ++i) list[i] = channels[i];
    if (!list.isNull()) io(key, list);
}

void Convert(Io& at, const ChannelLists& lists)
{
    Channels(at, "Local", lists.pLocalChannels, lists.nLocalNum);
    Channels(at, "Extended", lists.pExtendedChannels, lists.nExtendedNum);
}

void ReadBypassModes(const Value& list, int32_t count, int32_t* modes)
{
    for (int32_t i = 0; modes && i < count; ++i) {
        Names mode{modes[i], kBypassModes, 0, NoCase};
        Read(list[i], mode);
    }
}

void ReadState(const Value& value, int32_t& state)
{
    state = value.asBool();
}

// The device's list has a place for every channel, and null where there is none.
void ReadExtendedStates(const Value& list, int32_t room, int32_t& count, int32_t* states, int32_t* channels)
{
    count = 0;
    for (uint32_t i = 0; list.isArray() && i < list.size(); ++i) {
        if (list[i].isNull()) continue;
        if (states && channels && count < room) {
            states[count] = list[i].asBool();
            channels[count] = int32_t(i);
        }
        ++count;
    }
}

void ReadArea(const Value& value, QX_ActivatedDefenceArea& area)
{
    area.nChannel = value["Channel"].asInt();
    Qorlix::Utils::ConvertUtcSecondsToTime(uint32_t(value["ActivationTime"].asInt64()), 0, &area.stuActivationTime);
}

// QX_FAULT_…: 0 where the device reports nothing.
struct Fault
{
    int32_t& state;
};

void Convert(Io& at, const Fault& fault)
{
    if (!at.Has()) return;
    Convert(at, FlagOne{fault.state});
    if (at.reads && fault.state == 0) fault.state = QX_FAULT_ABSENT;
}

}  // namespace

void Fields(Io& io, QX_AlarmOutParam& output)
{
    const char* action = output.nAction == 1 ? "on" : "off";
    io("channel", output.nChannel)("action", action);
}

void Fields(Io& io, QX_SetArmModeParam& arm)
{
    io("mode", Names{arm.emMode, kArmModes});
}

void Fields(Io& io, QX_SetArmModeExParam& arm)
{
    static constexpr const char* kProfiles[] = {"", "Outdoor", "AtHome", "Whole", "RightNow"};
    io("mode", Names{arm.emMode, kArmModes})("profile", Names{arm.emProfile, kProfiles});
}

void Fields(Io& io, QX_DefenceArmModeParam& arm)
{
    io("channel", arm.nChannel);
    ArmMode(io, arm.emMode);
}

void Fields(Io& io, QX_SubsystemArmModeParam& arm)
{
    io("channel", arm.nSubSystem);
    ArmMode(io, arm.emMode);
}

void Fields(Io& io, QX_ArmModeDetailInfo& detail)
{
    Io at = io.At("detail");
    at("AlarmSource", List{detail.nAlarmSourceNum, detail.nAlarmSources});
    at("AlarmLink", List{detail.nAlarmLinkNum, detail.nAlarmLinks});
}

void Fields(Io& io, QX_SetBypassModeParam& bypass)
{
    io("mode", Names{bypass.emMode, kBypassModes});
    io("channels",
       ChannelLists{bypass.nLocalNum, bypass.pLocalChannels, bypass.nExtendedNum, bypass.pExtendedChannels});
}

void Fields(Io& io, QX_BypassModeInfo& bypass)
{
    if (io.reads) {
        const Value& modes = io.In()["modes"];
        ReadBypassModes(modes["Local"], bypass.nLocalNum, bypass.pLocalModes);
        ReadBypassModes(modes["Extended"], bypass.nExtendedNum, bypass.pExtendedModes);
    } else {
        io("channels",
           ChannelLists{bypass.nLocalNum, bypass.pLocalChannels, bypass.nExtendedNum, bypass.pExtendedChannels});
    }
}

void Fields(Io& io, QX_ChannelsStateInfo& channels)
{
    if (!io.reads) {
        io.At("condition")("Type", Names{channels.emType, kChannelKinds});
        return;
    }
    const Value& states = io.In()["states"];
    FillArray(states["In"], channels.nInputCapacity, channels.nInputNum, channels.pInputStates, &ReadState);
    FillArray(states["Out"], channels.nOutputCapacity, channels.nOutputNum, channels.pOutputStates, &ReadState);
    FillArray(states["Bell"], channels.nBellCapacity, channels.nBellNum, channels.pBellStates, &ReadState);
    ReadExtendedStates(states["ExIn"], channels.nExtendedInputCapacity, channels.nExtendedInputNum,
                       channels.pExtendedInputStates, channels.pExtendedInputChannels);
    ReadExtendedStates(states["ExOut"], channels.nExtendedOutputCapacity, channels.nExtendedOutputNum,
                       channels.pExtendedOutputStates, channels.pExtendedOutputChannels);
}

void Fields(Io& io, QX_ActivateDefenceAreaInfo& areas)
{
    FillArray(io.In()["defenceAreas"], areas.nLocalCapacity, areas.nLocalNum, areas.pLocalAreas, &ReadArea);
    FillArray(io.In()["exDefenceAreas"], areas.nExtendedCapacity, areas.nExtendedNum, areas.pExtendedAreas, &ReadArea);
}

void Fields(Io& io, QX_SubSystemStateInfo& subSystems)
{
    static constexpr const char* kStates[] = {"", "active", "inactive", "undistributed"};
    io("State", ListOf<Names>(subSystems.nSubSystemNum, subSystems.emStates, kStates, 0, NoCase));
}

void Fields(Io& io, QX_FaultStateParam& query)
{
    static constexpr const char* kTypes[] = {"All",      "ConnectFault",   "BellFault",   "KBFault",
                                             "KBTamper", "SensorShortOut", "SensorTamper"};
    Value types;
    types[0] = IsIn(kTypes, query.emFaultType) ? Value(kTypes[query.emFaultType]) : Value();
    io("type", types);
}

void Fields(Io& io, QX_FaultStateInfo& faults)
{
    Io at = io.At("faultState");
    at("ConnectFault", Fault{faults.emConnectFault});
    at("BellFault", ListOf<Fault>(faults.nBellNum, faults.emBellFaults));
    at("KbFault", ListOf<Fault>(faults.nKeyboardFaultNum, faults.emKeyboardFaults));
    at("KbTamper", ListOf<Fault>(faults.nKeyboardTamperNum, faults.emKeyboardTampers));
    at("SensorShortOut", ListOf<Fault>(faults.nSensorShortOutNum, faults.emSensorShortOuts));
    at("SensorTamper", ListOf<Fault>(faults.nSensorTamperNum, faults.emSensorTampers));
}

void Fields(Io& io, QX_DefenceStateParam& query)
{
    int32_t all[] = {-1};
    if (query.nChannelNum == -1)
        io("channel", all);
    else
        io("channel", List{query.nChannelNum, query.nChannels, NegativeIsNone});
}

void Fields(Io& io, QX_DefenceStateInfo& defences)
{
    static constexpr const char* kStates[] = {"", "Bypass", "Open", "Close", "Alarming"};
    io("state", ListOf<Names>(defences.nChannelNum, defences.emStates, kStates, 0, NoCase));
}

namespace QX_QORLIX {

void Fields(Io& io, AlarmChannel& channel)
{
    io("channel", channel.nChannel);
}

void Fields(Io& io, AlarmCapsInfo& caps)
{
    Io at = io.At("caps");
    at("DefenceAreaTypes", List{caps.nDefenceAreaTypeNum, caps.emDefenceAreaTypes});
    if (io.reads) {
        const auto& types = caps.emDefenceAreaTypes;
        caps.nDefenceAreaTypeNum = int32_t(std::size(types) - size_t(std::count(types, std::end(types), 0)));
    }
    at("MaxDelay", caps.nMaxDelay)("MaxBackupAlarmServer", caps.nMaxBackupAlarmServer);
}

int CReqSetArmModeEx::ParseResult(Value& root)
{
    const int status = ArmRequest::ParseResult(root);
    return out.nAlarmSourceNum > 0 || out.nAlarmLinkNum > 0 ? -1 : status;
}

bool CReqAlarmSetBypassMode::PackParams(Value& root)
{
    return in.emMode != QX_BYPASS_MODE_UNKNOWN && IsIn(kBypassModes, in.emMode) && PasswordRequest::PackParams(root);
}

bool CReqAlarmGetChannelsState::PackParams(Value& root)
{
    return IsIn(kChannelKinds, in.emType) && FillRequest::PackParams(root);
}

int CReqAlarmGetChannelsState::ParseResult(Value& root)
{
    return std::as_const(root)["params"]["states"].isNull() ? -1 : FillRequest::ParseResult(root);
}

int CReqAlarmSubSystemState::ParseResult(Value& root)
{
    return std::as_const(root)["params"]["State"].isArray() ? Request::ParseResult(root) : -1;
}

int CReqAlarmDefenceStatus::ParseResult(Value& root)
{
    const Value& states = std::as_const(root)["params"]["state"];
    return !states.isNull() && states.isArray() ? Request::ParseResult(root) : -1;
}

void CopyAlarmCapsInfo(const AlarmCapsInfo* from, AlarmCapsInfo* to)
{
    using T = AlarmCapsInfo;
    CopyFields(from, to, &T::nReserved1, &T::nReserved2, &T::nDefenceAreaTypeNum, &T::emDefenceAreaTypes,
               &T::nReserved3, &T::nReserved4, &T::nMaxDelay, &T::nMaxBackupAlarmServer);
}

void CopySetArmModeParam(const QX_SetArmModeParam* from, QX_SetArmModeParam* to)
{
    using T = QX_SetArmModeParam;
    CopyFields(from, to, &T::pszPassword, &T::emMode);
}

void CopySubSystemStateInfo(const QX_SubSystemStateInfo* from, QX_SubSystemStateInfo* to)
{
    using T = QX_SubSystemStateInfo;
    CopyFields(from, to, &T::nSubSystemNum, &T::emStates);
}

void CopyFaultStateParam(const QX_FaultStateParam* from, QX_FaultStateParam* to)
{
    using T = QX_FaultStateParam;
    CopyFields(from, to, &T::emFaultType);
}

void CopyFaultStateInfo(const QX_FaultStateInfo* from, QX_FaultStateInfo* to)
{
    using T = QX_FaultStateInfo;
    CopyFields(from, to, &T::emConnectFault, &T::nBellNum, &T::emBellFaults, &T::nKeyboardFaultNum,
               &T::emKeyboardFaults, &T::nKeyboardTamperNum, &T::emKeyboardTampers, &T::nSensorShortOutNum,
               &T::emSensorShortOuts, &T::nSensorTamperNum, &T::emSensorTampers);
}

void CopyDefenceStateParam(const QX_DefenceStateParam* from, QX_DefenceStateParam* to)
{
    using T = QX_DefenceStateParam;
    CopyFields(from, to, &T::nChannelNum, &T::nChannels);
}

void CopyDefenceStateInfo(const QX_DefenceStateInfo* from, QX_DefenceStateInfo* to)
{
    using T = QX_DefenceStateInfo;
    CopyFields(from, to, &T::nChannelNum, &T::emStates);
}

void CopyActivateDefenceAreaInfo(const QX_ActivateDefenceAreaInfo* from, QX_ActivateDefenceAreaInfo* to)
{
    using T = QX_ActivateDefenceAreaInfo;
    CopyFields(from, to, &T::nLocalCapacity, &T::nLocalNum, &T::pLocalAreas, &T::nExtendedCapacity, &T::nExtendedNum,
               &T::pExtendedAreas);
}

}  // namespace QX_QORLIX
