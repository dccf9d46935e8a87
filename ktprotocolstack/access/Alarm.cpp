#include "ktprotocolstack/access/Alarm.h"

#include <cstring>

#include "Utils/Digest.h"

namespace kt::access {
namespace {

constexpr const char* kFirstProfiles[] = {"", "Outdoor", "AtHome"};  // all that the older request knows

template <size_t N>
bool IsIn(const char* const (&)[N], int32_t first, int32_t position)
{
    return position >= first && position < int32_t(N);
}

template <class Request>
void SendTarget(const Request& request, const char* target, Value& root)
{
    if (request.bSendTarget == 1) root["target"] = target ? Value(target) : Value();
}

struct ChannelLists
{
    int32_t nLocalNum;
    int32_t* pLocal;
    int32_t nExtendedNum;
    int32_t* pExtended;
};
void Fields(Io& io, ChannelLists& r)
{
    io("Local", List{r.nLocalNum, r.pLocal, r.nLocalNum, NegativeIsNone});
    io("Extended", List{r.nExtendedNum, r.pExtended, r.nExtendedNum, NegativeIsNone});
}

template <class Record>
bool Channels(Io& io, const Record& r)  // false: there are none
{
    ChannelLists lists{r.nLocalNum, const_cast<int32_t*>(r.pLocalChannels), r.nExtendedNum,
                       const_cast<int32_t*>(r.pExtendedChannels)};
    return io.Targets("channels", lists);
}

void Modes(const Value& list, const int32_t* channels, int32_t count, int32_t* modes)
{
    if (!list.isArray() || !channels || !modes) return;
    for (int32_t i = 0; i < count; ++i) Read(list[i], Names{modes[i], kBypassModeTypes});
}

// Sets `count` to the number that the device has, and fills the caller's array as far as there is room.
template <class T>
void Fill(const Value& list, int64_t room, int32_t& count, T* array, void (*read)(const Value&, T&))
{
    if (!list.isNull() && !list.isArray()) return;
    count = list.isNull() ? 0 : int32_t(list.size());
    for (int32_t i = 0; array && i < room && i < count; ++i) read(list[i], array[i]);
}

void ReadState(const Value& value, int32_t& state)
{
    state = value.asBool();
}

// The device's list has a place for each channel, and null where there is none.
void ExtendedStates(const Value& list, int32_t room, int32_t& count, int32_t* states, int32_t* channels)
{
    if (!list.isNull() && !list.isArray()) return;
    count = 0;
    for (uint32_t i = 0; !list.isNull() && i < list.size(); ++i) {
        if (list[i].isNull()) continue;
        if (count < room && states) states[count] = list[i].asBool();
        if (count < room && channels) channels[count] = int32_t(i);
        ++count;
    }
}

void ReadArea(const Value& value, DefenceAreaActivation& area)
{
    area.nChannel = value["Channel"].asInt();
    area.stuActivationTime = {};
    const int64_t seconds = int64_t(value["ActivationTime"].asUInt()) - 8 * 3600;  // panels send the time of UTC+8
    if (seconds >= 0) Read(Value(Value::Int64(seconds)), LocalTime{area.stuActivationTime});
}

void ReadExChannel(const Value& value, QX_ExAlarmChannelItem& channel)
{
    const bool exists = !value.isNull();
    channel.nAlarmBox = exists ? value["ExAlarmBox"].asInt() : -1;
    channel.nChannel = exists ? value["Channel"].asInt() : -1;
    Read(exists ? value["Name"] : Value("NULL"), channel.szName);
}

}  // namespace

// ---- arming and bypassing ----

std::string AlarmPassword(const char* text, size_t room, bool plain)
{
    const std::string password(text ? text : "", text ? strnlen(text, room) : 0);
    if (plain) return password;
    char digest[9]{};
    if (text) MakeOldDigest(digest, password.c_str());
    return Md5HexUpper(std::string(digest));
}

bool Fields(Io& io, ArmDisarmParam& r)
{
    return io("profile", Names{r.emSceneProfile, kFirstProfiles}).Targets("mode", r.emMode);
}

bool Fields(Io& io, SetArmModeExParam& r)
{
    return io("profile", Names{r.emProfile, kSceneProfileTypes}).Targets("mode", Names{r.emMode, kArmModeTypes});
}

void Fields(Io& io, ArmModeDetailInfo& r)
{
    Io detail = io.At("detail");
    detail("AlarmSource", List{r.nAlarmSourceNum, r.nAlarmSources})("AlarmLink", List{r.nAlarmLinkNum, r.nAlarmLinks});
}

bool Fields(Io& io, SubsystemArmModeParam& r)
{
    return io("channel", r.nChannel).Targets("mode", r.emMode);
}

bool Fields(Io& io, DefenceArmModeParam& r)
{
    return io("channel", r.nChannel).Targets("mode", r.emMode);
}

bool Fields(Io& io, SetBypassModeParam& r)
{
    io("mode", Names{r.emMode, kBypassModeTypes});
    return io.reads || (Channels(io, r) && IsIn(kBypassModeTypes, 1, r.emMode));
}

bool Fields(Io& io, BypassModeInfo& r)
{
    if (!io.reads) {
        Channels(io, r);
        return true;
    }
    const Value& modes = io.In()["modes"];
    if (modes.isNull()) return false;
    Modes(modes["Local"], r.pLocalChannels, r.nLocalNum, r.pLocalModes);
    Modes(modes["Extended"], r.pExtendedChannels, r.nExtendedNum, r.pExtendedModes);
    return true;
}

bool CReqSetArmMode::PackParams(Value& root)
{
    SendTarget(*this, in.szTarget, root);
    return PasswordRequest::PackParams(root);
}

bool CReqSetArmModeEx::PackParams(Value& root)
{
    SendTarget(*this, in.pszTarget, root);
    return PasswordRequest::PackParams(root);
}

bool CReqSetArmModeEx::ParseResult(const Value& answer)
{
    PasswordRequest::ParseResult(answer);
    return out.nAlarmSourceNum == 0 && out.nAlarmLinkNum == 0 && answer["result"].asBool();
}

// ---- states ----

bool Fields(Io& io, ChannelsStateInfo& r)
{
    if (!io.reads) {
        io.At("condition")("Type", Names{r.emType, kChannelsStateTypes});
        return IsIn(kChannelsStateTypes, 0, r.emType);
    }
    const Value& states = io.In()["states"];
    if (states.isNull()) return false;
    Fill(states["In"], r.nInputCapacity, r.nInputNum, r.pInputStates, &ReadState);
    Fill(states["Out"], r.nOutputCapacity, r.nOutputNum, r.pOutputStates, &ReadState);
    Fill(states["Bell"], r.nBellCapacity, r.nBellNum, r.pBellStates, &ReadState);
    ExtendedStates(states["ExIn"], r.nExtendedInputCapacity, r.nExtendedInputNum, r.pExtendedInputStates,
                   r.pExtendedInputChannels);
    ExtendedStates(states["ExOut"], r.nExtendedOutputCapacity, r.nExtendedOutputNum, r.pExtendedOutputStates,
                   r.pExtendedOutputChannels);
    return true;
}

void Fields(Io& io, DefenceStateListParam& r)
{
    io("channel", List{r.nCount, r.nChannel, NegativeIsNone});
}

void Fields(Io& io, DefenceStateListInfo& r)
{
    io("State", List{r.nCount, r.emState});
}

void Fields(Io& io, DefenceAreaActivationInfo& r)
{
    const Value &local = io.In()["defenceAreas"], &extended = io.In()["exDefenceAreas"];
    Fill(local, r.nMaxLocal, r.nRetLocal, r.pstuLocal, &ReadArea);
    Fill(extended, r.nMaxExtended, r.nRetExtended, r.pstuExtended, &ReadArea);
}

void Fields(Io& io, AlarmConnectionStatusInfo& r)
{
    io("state", List{r.nCount, r.nState});
}

void Fields(Io& io, AlarmInStateFlags& r)
{
    const uint32_t word = io.In()["state"].asUInt();
    for (uint32_t i = 0; i < 32; ++i) {
        if (word >> i & 1) r.nFlags[i] = 1;
    }
}

// ---- channels and modules ----

void Fields(Io& io, AlarmSlotsInfo& r)
{
    io("Local", r.nLocal)("Remote", r.nRemote);
}

void Fields(Io& io, ExAlarmChannelsParam& r)
{
    io("inCount", r.nInCount)("outCount", r.nOutCount);
}

bool Fields(Io& io, ExAlarmChannelsInfo& r)
{
    const Value &inputs = io.In()["in"], &outputs = io.In()["out"];
    if (io.reads && inputs.isNull() && outputs.isNull()) return false;
    Fill(inputs, r.nInputCapacity, r.nInputNum, r.pInputs, &ReadExChannel);
    Fill(outputs, r.nOutputCapacity, r.nOutputNum, r.pOutputs, &ReadExChannel);
    return true;
}

void Fields(Io& io, AlarmInChannelInfo& r)
{
    if (io.reads) r.bValid = io.Has();
    io("Channel", r.nChannel)("Device", r.szDevice)("Name", r.szName);
}

void Fields(Io& io, ExAlarmBoxCapsParam& r)
{
    io("channel", r.nChannel);
}

bool Fields(Io& io, ExAlarmBoxCapsExInfo& r)
{
    if (!io.Has("caps")) return false;
    io.At("caps")("AlarmIn", r.nAlarmIn)("AlarmOut", r.nAlarmOut)("Remote", r.nRemote);
    return true;
}

void Fields(Io& io, ExModuleDetailParam& r)
{
    io("slot", r.nSlot)("addr", r.nAddr);
}

void Fields(Io& io, ExModuleDetailInfo& r)
{
    Io detail = io.At("detail");
    detail("AlarmInChannel", List{r.nAlarmInCount, r.nAlarmInChannel});
    detail("AlarmOutChannel", List{r.nAlarmOutCount, r.nAlarmOutChannel});
}

void Fields(Io& io, ExModuleItem& r)
{
    io("Type", r.emType)("Channel", r.nChannel)("Addr", List{r.nAddrCount, r.nAddr});
}

void Fields(Io& io, ExModuleListInfo& r)
{
    io("exModule", List{r.nCount, r.stuModule});
}

void Fields(Io& io, AlarmOutParam& r)
{
    const char* action = r.nAction == 1 ? "on" : "off";
    io("channel", r.nChannel)("action", action);
}

// ---- copies between versions ----

void CopySetArmModeExControl(const SetArmModeExControl* from, SetArmModeExControl* to)
{
    using T = SetArmModeExControl;
    CopyFields(from, to, Nested(&T::stuIn, [](auto* one, auto* other) { CopySetArmModeExParam(one, other); }),
               Nested(&T::stuOut, [](auto* one, auto* other) { CopyArmModeDetailInfo(one, other); }));
}

void CopySubsystemArmModeParam(const SubsystemArmModeParam* from, SubsystemArmModeParam* to)
{
    using T = SubsystemArmModeParam;
    CopyFields(from, to, &T::nChannel, &T::szPassword, &T::emMode);
}

void CopyDefenceArmModeParam(const DefenceArmModeParam* from, DefenceArmModeParam* to)
{
    using T = DefenceArmModeParam;
    CopyFields(from, to, &T::szPassword, &T::nChannel, &T::emMode);
}

void CopyDefenceAreaActivationInfo(const DefenceAreaActivationInfo* from, DefenceAreaActivationInfo* to)
{
    using T = DefenceAreaActivationInfo;
    CopyFields(from, to, &T::nMaxLocal, &T::nRetLocal, &T::pstuLocal, &T::nMaxExtended, &T::nRetExtended,
               &T::pstuExtended);
}

void CopyAlarmInChannelInfo(const AlarmInChannelInfo* from, AlarmInChannelInfo* to)
{
    using T = AlarmInChannelInfo;
    CopyFields(from, to, &T::bValid, &T::nChannel, &T::szDevice, &T::szName);
}

void CopyAlarmBellParam(const AlarmBellParam* from, AlarmBellParam* to)
{
    using T = AlarmBellParam;
    CopyFields(from, to, &T::nChannel);
}

}  // namespace kt::access
