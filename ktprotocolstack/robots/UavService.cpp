#include "ktprotocolstack/robots/UavService.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "Utils/Log.h"

namespace kt::robots {

void Layout(UavPayload& at, UAV_COMMAND_LONG& r)
{
    at(0, r.fParam).As<uint16_t>(28, r.nCommand);
    at.As<uint8_t>(30, r.nTargetSystem).As<uint8_t>(31, r.nTargetComponent).As<uint8_t>(32, r.nConfirmation);
}

void Layout(UavPayload& at, UAV_RC_OVERRIDE_PARAM& r)
{
    at(0, r.wChannels)(36, r.nTargetSystem)(37, r.nTargetComponent);
}

void Layout(UavPayload& at, UAV_HEARTBEAT_PARAM& r)
{
    at(0, r.nCustomMode)(4, r.nVehicleType)(5, r.nAutopilot)(6, r.nBaseMode)(7, r.nSystemStatus)(8, r.nVersion);
}

void Layout(UavPayload& at, UAV_MISSION_ITEM& r)
{
    at(0, r.fParam).As<uint16_t>(28, r.nSeq).As<uint16_t>(30, r.nCommand);
    at.As<uint8_t>(32, r.nTargetSystem).As<uint8_t>(33, r.nTargetComponent).As<uint8_t>(34, r.nFrame);
    at.As<uint8_t>(35, r.nCurrent).As<uint8_t>(36, r.nAutoContinue);
}

// ---- commands ----

namespace {

using enum UavSlot::Kind;

constexpr UavCommandRow kCommands[] = {
    CUAVCmdTakeOff::kRow,
    CUAVCmdLoiterUnlimit::kRow,
    CUAVCmdReturnToLaunch::kRow,
    CUAVCmdLand::kRow,
    CUAVCmdConditionYaw::kRow,
    CUAVCmdChangeSpeed::kRow,
    CUAVCmdSetHome::kRow,
    CUAVCmdFlightTermination::kRow,
    CUAVCmdMissionStart::kRow,
    CUAVCmdComponentArmDiarm::kRow,
    CUAVCmdRebootShutdown::kRow,
    CUAVCmdSetRelay::kRow,
    CUAVCmdRepetRelay::kRow,
    CUAVCmdFenceEnable::kRow,
    CUAVCmdGetHomePosition::kRow,
    CUAVCmdImageStartCapture::kRow,
    CUAVCmdImageStopCapture::kRow,
    CUAVCmdVideoStartCapture::kRow,
    CUAVCmdVideoStopCapture::kRow,
    CUAVCmdWaypoint::kRow,
    CUAVCmdLoiterTurns::kRow,
    CUAVCmdLoiterTime::kRow,
    CUAVCmdSplineWaypoint::kRow,
    CUAVCmdCuidedEnable::kRow,
    CUAVCmdJump::kRow,
    CUAVCmdGuideLimits::kRow,
    CUAVCmdConditionDelay::kRow,
    CUAVCmdConditionDistance::kRow,
    CUAVCmdSetRoi::kRow,
    CUAVCmdDigicamControl::kRow,
    CUAVCmdDoMountControl::kRow,
    CUAVCmdSetCAMTriggDist::kRow,
    CUAVCmdMissionPause::kRow,
    CUAVCmdMissionStop::kRow,
    CUAVCmdLoadControl::kRow,
};

template <class Row, size_t N, class Key>
const Row* Find(const Row (&rows)[N], Key Row::* member, Key number)
{
    const Row* row = std::find_if(rows, rows + N, [=](const Row& r) { return r.*member == number; });
    return row == rows + N ? nullptr : row;
}

// A float from outside may be anything.
template <class T>
T Truncate(float value)
{
    if (std::isnan(value)) return 0;
    if (double(value) >= double(std::numeric_limits<T>::max())) return std::numeric_limits<T>::max();
    if (double(value) <= double(std::numeric_limits<T>::min())) return std::numeric_limits<T>::min();
    return T(value);
}

struct LoadValue
{
    int load;
    UavSlot slots[2];
};
constexpr int32_t kLastLoad = 7;
constexpr LoadValue kLoads[] = {
    {1, {{3, Float}}}, {2, {{3, Int}}},           {4, {{3, Int}}},
    {5, {{3, Int}}},   {6, {{2, Int}, {3, Int}}}, {7, {{2, Int}, {3, Int}}},
};

float ToParam(UavSlot::Kind kind, UavValue value)
{
    switch (kind) {
        case Float:
            return value.f;
        case Int:
            return float(value.n);
        case Resolution:
            return value.u == 5 ? 0.3f : value.u == 17 ? 1.3f : value.u == 255 ? 0.0f : -1.0f;
        case Guided:
            return value.n == 1 ? 0.6f : 0.4f;
        case RoiMode:
        case Load:
            return float(value.u);
    }
    return 0;
}

UavValue FromParam(UavSlot::Kind kind, float param)
{
    UavValue value{};
    switch (kind) {
        case Float:
            value.f = param;
            break;
        case Int:
        case Load:
            value.n = Truncate<int32_t>(param);
            break;
        case Resolution:
            value.u = param == 0.3f ? 5 : param == 1.3f ? 17 : 255;
            break;
        case Guided:
            value.n = param > 0.5f;
            break;
        case RoiMode:
            value.n = param == 1.0f || param == 2.0f || param == 3.0f ? int32_t(param) : 0;
            break;
    }
    return value;
}

// Calls `use` with each slot of a command and the number of its value.
template <class Use>
void ForSlots(const UavCommandRow& row, int32_t loadType, Use use)
{
    size_t value = 0;
    const auto each = [&](const auto& slots) {
        for (const UavSlot& slot : slots) {
            if (slot.param) use(slot, value++);
        }
    };
    each(row.slots);
    if (row.slots[0].kind != Load) return;
    if (const LoadValue* load = Find(kLoads, &LoadValue::load, loadType)) each(load->slots);
}

// The commands that are messages of their own; these are only sent.

struct MountConfiguration : UAV_COMMAND_PARAM
{
    static constexpr UavMessage kMessage{156, 3};
};
void Layout(UavPayload& at, MountConfiguration& r)
{
    at.As<uint8_t>(0, r.nTargetSystem).As<uint8_t>(1, r.nTargetComponent).As<uint8_t>(2, r.values[0].n);
}

struct MountAngles : UAV_COMMAND_PARAM  // they travel in hundredths of a degree
{
    static constexpr UavMessage kMessage{157, 15};
};
void Layout(UavPayload& at, MountAngles& r)
{
    at.Put(0, Truncate<int32_t>(r.values[0].f * 100.0f));
    at.Put(8, Truncate<int32_t>(r.values[1].f * 100.0f));
    at.As<uint8_t>(12, r.nTargetSystem).As<uint8_t>(13, r.nTargetComponent);
}

struct ModeChange : UAV_COMMAND_PARAM
{
    static constexpr UavMessage kMessage{11, 6};
};
void Layout(UavPayload& at, ModeChange& r)
{
    at.Put(0, int32_t(ConvertFlightModeToCustomMode(r.values[0].n)));
    at.As<uint8_t>(4, r.nTargetSystem).Put(5, uint8_t(1));
}

std::string PackWaypoint(const UAV_COMMAND_PARAM& param, int32_t current)
{
    CUAVCmdWaypoint waypoint;
    waypoint.SetParam(param);
    UAV_MISSION_ITEM item = MakeMissionItem(waypoint.Pack());
    item.nCurrent = current;
    item.nAutoContinue = 1;
    return PackUavRecord(item);
}

std::string PackCommand(UavCommandType type, const UAV_COMMAND_PARAM& r)
{
    constexpr int32_t kLater = 0, kAtOnce = 2;
    switch (type) {
        case UavCommandType::MountConfigure:
            return PackUavRecord(MountConfiguration{r});
        case UavCommandType::DoMountControl:
            return PackUavRecord(MountAngles{r});
        case UavCommandType::SetMode:
            return PackUavRecord(ModeChange{r});
        case UavCommandType::Waypoint:
            return PackWaypoint(r, kLater);
        case UavCommandType::GuidedGoto:  // a waypoint without a time to stay and without a radius
            return PackWaypoint(
                {r.nTargetSystem, r.nTargetComponent, 0, 0, {{}, {}, r.values[0], r.values[1], r.values[2]}}, kAtOnce);
        default:
            const std::optional<CUAVCommand> command = CreateUAVCommandByParam(type, r);
            return command ? PackUavRecord(command->Pack()) : "";
    }
}

}  // namespace

UAV_MISSION_ITEM MakeMissionItem(const UAV_COMMAND_LONG& command)
{
    UAV_MISSION_ITEM item{};
    std::ranges::copy(command.fParam, item.fParam);
    item.nCommand = command.nCommand;
    item.nTargetSystem = command.nTargetSystem;
    item.nTargetComponent = command.nTargetComponent;
    item.nFrame = 3;  // heights count from the start
    return item;
}

UAV_COMMAND_LONG CUAVCommand::Pack() const
{
    UAV_COMMAND_LONG command{
        {}, m_row->command, m_param.nTargetSystem, m_param.nTargetComponent, m_param.nConfirmation};
    ForSlots(*m_row, m_param.values[0].n, [&](const UavSlot& slot, size_t value) {
        command.fParam[slot.param - 1] = ToParam(slot.kind, m_param.values[value]);
    });
    return command;
}

bool CUAVCommand::Unpack(const UAV_COMMAND_LONG& command)
{
    const int32_t loadType = Truncate<int32_t>(command.fParam[0]);
    if (m_row->slots[0].kind == Load && loadType > kLastLoad) return false;
    ForSlots(*m_row, loadType, [&](const UavSlot& slot, size_t value) {
        m_param.values[value] = FromParam(slot.kind, command.fParam[slot.param - 1]);
    });
    m_param.nTargetSystem = command.nTargetSystem;
    m_param.nTargetComponent = command.nTargetComponent;
    m_param.nConfirmation = command.nConfirmation;
    return true;
}

UavCommandType ConvertCommandToType(int command)
{
    const UavCommandRow* row = Find(kCommands, &UavCommandRow::command, command);
    return row ? row->type : UavCommandType::Unknown;
}

std::optional<CUAVCommand> CreateUAVCommand(UavCommandType type)
{
    const UavCommandRow* row = Find(kCommands, &UavCommandRow::type, type);
    if (!row) return std::nullopt;
    return CUAVCommand(*row);
}

std::optional<CUAVCommand> CreateUAVCommandByParam(UavCommandType type, const UAV_COMMAND_PARAM& param)
{
    std::optional<CUAVCommand> made = CreateUAVCommand(type);
    if (made) made->SetParam(param);
    return made;
}

std::optional<CUAVCommand> CreateUAVCommandByLong(const UAV_COMMAND_LONG& command)
{
    std::optional<CUAVCommand> made = CreateUAVCommand(ConvertCommandToType(command.nCommand));
    if (made) made->Unpack(command);  // a load that is not known is still a command, with an empty record
    return made;
}

bool CReqUAVCommand::SetParam(const UAV_COMMAND_PARAM& param)
{
    m_frames = PackCommand(m_type, param);
    return !m_frames.empty();
}

bool CReqUAVCommand::SetParam(const UAV_RC_OVERRIDE_PARAM& param)
{
    m_frames = m_type == UavCommandType::RcOverride ? PackUavRecord(param) : "";
    return !m_frames.empty();
}

bool CReqUAVCommand::SetParam(const UAV_HEARTBEAT_PARAM& param)
{
    m_frames = m_type == UavCommandType::Heartbeat ? PackUavRecord(param) : "";
    return !m_frames.empty();
}

// ---- reports ----

namespace {

struct FlightModes
{
    int vehicleType, last, first;  // the modes 0 to `last` count from `first`
    uint32_t without;              // bits
};
constexpr FlightModes kFlightModes[] = {
    {1, 15, 0, 1 << 9 | 1 << 13 | 1 << 14},                               // fixed wing
    {2, 17, 100, 1 << 8 | 1 << 12 | 1 << 14},                             // four rotors
    {10, 16, 200, 1 << 1 | 1 << 5 | 1 << 6 | 1 << 7 | 1 << 8 | 1 << 14},  // on the ground
    {13, 17, 300, 1 << 8 | 1 << 12 | 1 << 14},                            // six rotors
};

template <class Wire, class T>
void GetEach(const UavPayload& at, size_t offset, T* fields, size_t count)
{
    for (size_t i = 0; i < count; ++i) fields[i] = T(at.Get<Wire>(offset + i * sizeof(Wire)));
}

// False when no report has that id; the one that is held stays then.
template <class... Reports>
bool Unpack(CUAVMessageParser& parser, std::variant<Reports...>& held, NET_UAV_INFO& info)
{
    const int32_t id = parser.GetProtocol().nMessageID;
    return (
        (id == Reports::kMessageId && (info = held.template emplace<Reports>().Unpack(parser.GetPayload()), true)) ||
        ...);
}

}  // namespace

void Decode(const UavPayload& at, NET_UAV_HEARTBEAT& r)
{
    const uint8_t vehicle = at.Get<uint8_t>(4), mode = at.Get<uint8_t>(6), status = at.Get<uint8_t>(7);
    r.emVehicleType = vehicle <= 27 ? vehicle : 0;
    r.emFlightMode = ConvertCustomModeToFlightMode(r.emVehicleType, at.Get<int32_t>(0));
    r.emSystemStatus = status <= 7 ? status : 0;
    int32_t* const flags[] = {&r.bTest,           &r.bAuto,        &r.bGuided, &r.bStabilize,
                              &r.bHardwareInLoop, &r.bManualInput, &r.bArmed};
    for (int i = 0; i < 7; ++i) *flags[i] = mode >> (i + 1) & 1;
}

void Decode(const UavPayload& at, NET_UAV_SYS_STATUS& r)
{
    const uint32_t present = at.Get<uint32_t>(0), enabled = at.Get<uint32_t>(4), healthy = at.Get<uint32_t>(8);
    for (int bit = 0; bit < 32; ++bit) {
        if (present >> bit & 1)
            r.stuSensors[r.nSensorCount++] = {bit + 1, int32_t(enabled >> bit & 1), int32_t(healthy >> bit & 1)};
    }
    r.nVoltage = at.Get<uint16_t>(14);
    r.nCurrent = at.Get<int16_t>(16);
    r.nErrorsA = at.Get<uint16_t>(26);
    r.nErrorsB = at.Get<uint16_t>(24);
    r.nErrorsC = at.Get<uint16_t>(28);
    r.nBatteryRemaining = at.Get<int8_t>(30);
}

void Decode(const UavPayload& at, NET_UAV_SYS_TIME& r)
{
    const uint64_t seconds = at.Get<uint64_t>(0) / 1000000;
    if (seconds > 0) ConvertUtcToDateTimeEx(&r.stuTime, int64_t(seconds));
    r.nBootTime = at.Get<int32_t>(8);
}

void Decode(const UavPayload& at, NET_UAV_GPS_RAW& r)
{
    r = {at.Get<int16_t>(20), at.Get<int16_t>(24), at.Get<uint8_t>(29),
         at.Get<int16_t>(22), at.Get<int16_t>(26), at.Get<int8_t>(28)};
}

void Decode(const UavPayload& at, NET_UAV_GPS_STATUS& r)
{
    r.nVisible = at.Get<uint8_t>(0);
    for (size_t i = 0; i < 20; ++i) {
        r.stuSatellites[i] = {at.Get<int8_t>(21 + i) > 0, at.Get<int8_t>(1 + i), at.Get<int8_t>(41 + i),
                              at.Get<int8_t>(61 + i), at.Get<int8_t>(81 + i)};
    }
}

void Decode(const UavPayload& at, NET_UAV_ATTITUDE& r)
{
    const auto degrees = [&](size_t offset) {
        return float(double(at.Get<float>(offset)) * 180.0 / 3.141592653589793);
    };
    r = {degrees(4), degrees(8), degrees(12)};
}

void Decode(const UavPayload& at, NET_UAV_GLOBAL_POSITION& r)
{
    r.fLatitude = float(at.Get<int32_t>(4) / 10000000.0);
    r.fLongitude = float(at.Get<int32_t>(8) / 10000000.0);
    r.nAltitude = at.Get<int32_t>(12) / 10;
    r.nRelativeAltitude = at.Get<int32_t>(16) / 10;
    GetEach<int16_t>(at, 20, r.nVelocity, 3);
    r.nBootTime = at.Get<int32_t>(0);
    r.nHeading = at.Get<uint16_t>(26);
}

void Decode(const UavPayload& at, NET_UAV_MISSION_CURRENT& r)
{
    r.nSeq = at.Get<uint16_t>(0);
}

void Decode(const UavPayload& at, NET_UAV_MISSION_REACHED& r)
{
    r.nSeq = at.Get<uint16_t>(0);
}

void Decode(const UavPayload& at, NET_UAV_RC_CHANNELS& r)
{
    r.nSignalStrength = at.Get<uint8_t>(41);
}

void Decode(const UavPayload& at, NET_UAV_VFR_HUD& r)
{
    r = {at.Get<float>(4), at.Get<float>(8), at.Get<float>(12)};
}

void Decode(const UavPayload& at, NET_UAV_STATUSTEXT& r)
{
    const uint8_t severity = at.Get<uint8_t>(0);
    r.emSeverity = severity <= 7 ? severity : 0;
    std::copy_n(at.bytes + 1, 60, r.szText);
}

void Decode(const UavPayload& at, NET_UAV_COMMAND_ACK& r)
{
    r = {at.Get<uint16_t>(0), at.Get<uint8_t>(2)};
}

void Decode(const UavPayload& at, NET_UAV_BATTERY_STATUS& r)
{
    GetEach<int32_t>(at, 0, r.nValues, 2);
    GetEach<int16_t>(at, 8, r.nValues + 2, 2);
    GetEach<uint16_t>(at, 12, r.nValues + 4, 15);
    GetEach<int16_t>(at, 42, r.nValues + 19, 3);
    GetEach<uint8_t>(at, 48, r.nValues + 22, 3);
}

void Decode(const UavPayload& at, NET_UAV_MOUNT_STATUS& r)
{
    const auto angle = [&](size_t offset) { return float(at.Get<int32_t>(offset)) / 100.0f; };
    r = {{angle(4), angle(0), angle(8)}, {at.Get<int8_t>(13), at.Get<int8_t>(14), at.Get<int8_t>(15)}};
}

void Decode(const UavPayload& at, NET_UAV_HOME_POSITION& r)
{
    r.fLatitude = float(at.Get<int32_t>(0)) / 10000000.0f;
    r.fLongitude = float(at.Get<int32_t>(4)) / 10000000.0f;
    r.nAltitude = at.Get<int32_t>(8) / 10;
    GetEach<float>(at, 12, r.fPosition, 3);
    GetEach<float>(at, 40, r.fApproach, 3);
}

UavFlightMode ConvertCustomModeToFlightMode(UavVehicleType vehicleType, int customMode)
{
    const FlightModes* modes = Find(kFlightModes, &FlightModes::vehicleType, vehicleType);
    if (!modes || customMode < 0 || customMode > modes->last || modes->without >> customMode & 1) return 0;
    return modes->first + customMode;
}

int ConvertFlightModeToCustomMode(UavFlightMode flightMode)
{
    for (const FlightModes& modes : kFlightModes) {
        if (flightMode >= modes.first && flightMode <= modes.first + modes.last) return flightMode - modes.first;
    }
    return 0;
}

bool CReqNotifyUAVInfo::ParseNotifyData(const char* data, int length)
{
    if (!data || length < 0) return false;
    CUAVMessageParser parser(data, length);
    if (parser.Parse()) return Unpack(parser, m_report, m_info);
    SetLogLocation(__FILE__, __LINE__, 2);
    PrintLogHexDump(reinterpret_cast<const unsigned char*>(data), length);
    return false;
}

}  // namespace kt::robots
