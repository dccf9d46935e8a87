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
    at(0, r.nCustomMode)(4, r.emVehicleType)(5, r.emAutopilot)(6, r.nBaseMode)(7, r.emSystemStatus)(8, r.nVersion);
}

void Layout(UavPayload& at, UAV_MISSION_ITEM& r)
{
    at(0, r.fParam).As<uint16_t>(28, r.nSeq).As<uint16_t>(30, r.nCommand);
    at.As<uint8_t>(32, r.nTargetSystem).As<uint8_t>(33, r.nTargetComponent).As<uint8_t>(34, r.nFrame);
    at.As<uint8_t>(35, r.nCurrent).As<uint8_t>(36, r.nAutoContinue);
}

// ---- commands ----

namespace {

enum ValueKind : uint8_t
{
    Float,
    Int,
    Resolution,  // a resolution's code, sent in megapixels
    Guided,      // on: above 0.5
    RoiMode,     // 0 to 3
    Load,        // a load's type; what follows depends on it
};

struct CommandValue
{
    uint8_t param;  // which of the seven, from 1
    ValueKind kind;
};

struct Command
{
    int type, command;
    CommandValue values[7];  // in the order of the record's
};

constexpr Command kCommands[] = {
    {0, 22, {{1, Float}, {4, Float}, {5, Float}, {6, Float}, {7, Float}}},            // TakeOff
    {1, 17, {{3, Float}, {4, Float}, {5, Float}, {6, Float}, {7, Float}}},            // LoiterUnlimit
    {2, 20, {}},                                                                      // ReturnToLaunch
    {3, 21, {{4, Float}, {5, Float}, {6, Float}, {7, Float}}},                        // Land
    {4, 115, {{1, Float}, {2, Float}, {3, Float}, {4, Float}}},                       // ConditionYaw
    {5, 178, {{1, Float}, {2, Float}, {3, Float}}},                                   // ChangeSpeed
    {6, 179, {{1, Int}, {5, Float}, {6, Float}, {7, Float}}},                         // SetHome
    {7, 185, {{1, Float}}},                                                           // FlightTermination
    {8, 300, {{1, Int}, {2, Int}}},                                                   // MissionStart
    {9, 400, {{1, Int}}},                                                             // ComponentArmDiarm
    {10, 248, {{1, Int}, {2, Int}}},                                                  // RebootShutdown
    {11, 181, {{1, Int}, {2, Int}}},                                                  // SetRelay
    {12, 182, {{1, Int}, {2, Int}, {3, Int}}},                                        // RepetRelay
    {13, 207, {{1, Int}}},                                                            // FenceEnable
    {15, 410, {}},                                                                    // GetHomePosition
    {16, 2000, {{1, Int}, {2, Int}, {3, Resolution}, {4, Int}, {5, Int}, {6, Int}}},  // ImageStartCapture
    {17, 2001, {{1, Int}}},                                                           // ImageStopCapture
    {18, 2500, {{1, Int}, {2, Int}, {3, Resolution}, {4, Int}, {5, Int}}},            // VideoStartCapture
    {19, 2501, {{1, Int}}},                                                           // VideoStopCapture
    {20, 16, {{1, Int}, {2, Float}, {5, Float}, {6, Float}, {7, Float}}},             // Waypoint
    {21, 18, {{1, Int}, {3, Float}, {5, Float}, {6, Float}, {7, Float}}},             // LoiterTurns
    {22, 19, {{1, Int}, {3, Float}, {5, Float}, {6, Float}, {7, Float}}},             // LoiterTime
    {23, 82, {{1, Int}, {5, Float}, {6, Float}, {7, Float}}},                         // SplineWaypoint
    {24, 92, {{1, Guided}}},                                                          // CuidedEnable
    {25, 177, {{1, Int}, {2, Int}}},                                                  // Jump
    {26, 222, {{1, Int}, {2, Float}, {3, Float}, {4, Float}}},                        // GuideLimits
    {27, 112, {{1, Int}}},                                                            // ConditionDelay
    {28, 114, {{1, Float}}},                                                          // ConditionDistance
    {29, 201, {{1, RoiMode}, {2, Int}, {3, Int}}},                                    // SetRoi
    {30, 203, {}},                                                                    // DigicamControl
    {31, 205, {{1, Float}, {2, Float}}},                                              // DoMountControl
    {32, 206, {{1, Float}}},                                                          // SetCAMTriggDist
    {35, 320, {}},                                                                    // MissionPause
    {36, 321, {}},                                                                    // MissionStop
    {37, 199, {{1, Load}}},                                                           // LoadControl
};

template <class Row, size_t N>
const Row* Find(const Row (&rows)[N], int Row::*member, int number)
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
    CommandValue values[2];
};
constexpr LoadValue kLoads[] = {
    {1, {{3, Float}}}, {2, {{3, Int}}},           {4, {{3, Int}}},
    {5, {{3, Int}}},   {6, {{2, Int}, {3, Int}}}, {7, {{2, Int}, {3, Int}}},
};

float ToParam(ValueKind kind, UavValue value)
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

UavValue FromParam(ValueKind kind, float param)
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

}  // namespace

int ConvertCommandToType(int command)
{
    const Command* row = Find(kCommands, &Command::command, command);
    return row ? row->type : -1;
}

bool ConvertUAVCommand(int type, const UAV_COMMAND_PARAM& param, UAV_COMMAND_LONG* command)
{
    const Command* row = Find(kCommands, &Command::type, type);
    if (!row) return false;
    *command = {{}, row->command, param.nTargetSystem, param.nTargetComponent, param.nConfirmation};
    const UavValue* value = param.values;
    const auto put = [&](const CommandValue& place) {
        if (place.param) command->fParam[place.param - 1] = ToParam(place.kind, *value++);
    };
    for (const CommandValue& place : row->values) put(place);
    if (row->values[0].kind == Load) {
        const LoadValue* load = Find(kLoads, &LoadValue::load, param.values[0].n);
        if (load) std::for_each(std::begin(load->values), std::end(load->values), put);
    }
    return true;
}

int ConvertUAVCommand(const UAV_COMMAND_LONG& command, UAV_COMMAND_PARAM* param)
{
    *param = {};
    const Command* row = Find(kCommands, &Command::command, command.nCommand);
    if (!row) return -1;
    UavValue* value = param->values;
    const auto get = [&](const CommandValue& place) {
        if (place.param) *value++ = FromParam(place.kind, command.fParam[place.param - 1]);
    };
    if (row->values[0].kind == Load) {
        const int type = Truncate<int32_t>(command.fParam[0]);
        if (type > 7) return row->type;  // a load that is not known: an empty record
        const LoadValue* load = Find(kLoads, &LoadValue::load, type);
        get(row->values[0]);
        if (load) std::for_each(std::begin(load->values), std::end(load->values), get);
    } else {
        for (const CommandValue& place : row->values) get(place);
    }
    param->nTargetSystem = command.nTargetSystem;
    param->nTargetComponent = command.nTargetComponent;
    param->nConfirmation = command.nConfirmation;
    return row->type;
}

bool CReqUAVCommand::SetParam(const UAV_COMMAND_PARAM& r)
{
    const UavValue* const values = r.values;
    const auto system = uint8_t(r.nTargetSystem), component = uint8_t(r.nTargetComponent);
    UavPayload payload(false);
    m_frames.clear();
    switch (m_type) {  // those that are messages of their own
        case 14:       // how a mount is stabilized
            payload.Put(0, system);
            payload.Put(1, component);
            payload.Put(2, uint8_t(values[0].n));
            m_frames = PackUavFrame({156, 3}, payload);
            break;
        case 20:  // a waypoint
            m_frames = PackUavRecord(
                UAV_MISSION_ITEM{{float(values[0].n), values[1].f, 0, 0, values[2].f, values[3].f, values[4].f},
                                 0,
                                 16,
                                 system,
                                 component,
                                 3,
                                 0,
                                 1});
            break;
        case 31:  // a mount's angles, in hundredths of a degree
            payload.Put(0, Truncate<int32_t>(values[0].f * 100.0f));
            payload.Put(8, Truncate<int32_t>(values[1].f * 100.0f));
            payload.Put(12, system);
            payload.Put(13, component);
            m_frames = PackUavFrame({157, 15}, payload);
            break;
        case 33:  // the flight mode
            payload.Put(0, int32_t(ConvertFlightModeToCustomMode(values[0].n)));
            payload.Put(4, system);
            payload.Put(5, uint8_t(1));
            m_frames = PackUavFrame({11, 6}, payload);
            break;
        case 34:  // go there now
            m_frames = PackUavRecord(UAV_MISSION_ITEM{
                {0, 0, 0, 0, values[0].f, values[1].f, values[2].f}, 0, 16, system, component, 3, 2, 1});
            break;
        default: {
            UAV_COMMAND_LONG command;
            if (ConvertUAVCommand(m_type, r, &command)) m_frames = PackUavRecord(command);
        }
    }
    return !m_frames.empty();
}

bool CReqUAVCommand::SetParam(const UAV_RC_OVERRIDE_PARAM& param)
{
    m_frames = m_type == 38 ? PackUavRecord(param) : "";
    return !m_frames.empty();
}

bool CReqUAVCommand::SetParam(const UAV_HEARTBEAT_PARAM& param)
{
    m_frames = m_type == 39 ? PackUavRecord(param) : "";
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

struct ReportRow
{
    int message;
    int32_t type, size;
    std::shared_ptr<const void> (*decode)(const UavPayload& at);
};

template <class T>
constexpr ReportRow Report(int message, int32_t type)
{
    return {message, type, sizeof(T), [](const UavPayload& at) -> std::shared_ptr<const void> {
                const auto record = std::make_shared<T>();
                Decode(at, *record);
                return record;
            }};
}

constexpr ReportRow kReports[] = {
    Report<NET_UAV_HEARTBEAT>(0, 1),
    Report<NET_UAV_SYS_STATUS>(1, 2),
    Report<NET_UAV_GPS_STATUS>(25, 3),
    Report<NET_UAV_ATTITUDE>(30, 4),
    Report<NET_UAV_RC_CHANNELS>(65, 5),
    Report<NET_UAV_VFR_HUD>(74, 6),
    Report<NET_UAV_STATUSTEXT>(253, 7),
    Report<NET_UAV_GLOBAL_POSITION>(33, 8),
    Report<NET_UAV_GPS_RAW>(24, 9),
    Report<NET_UAV_SYS_TIME>(2, 10),
    Report<NET_UAV_MISSION_CURRENT>(42, 11),
    Report<NET_UAV_MOUNT_STATUS>(158, 12),
    Report<NET_UAV_HOME_POSITION>(242, 13),
    Report<NET_UAV_MISSION_REACHED>(46, 14),
    Report<NET_UAV_COMMAND_ACK>(77, 15),
    Report<NET_UAV_BATTERY_STATUS>(147, 16),
    {175, 0, 0, nullptr},  // a rally point
};

}  // namespace

int ConvertCustomModeToFlightMode(int vehicleType, int customMode)
{
    const FlightModes* modes = Find(kFlightModes, &FlightModes::vehicleType, vehicleType);
    if (!modes || customMode < 0 || customMode > modes->last || modes->without >> customMode & 1) return 0;
    return modes->first + customMode;
}

int ConvertFlightModeToCustomMode(int flightMode)
{
    for (const FlightModes& modes : kFlightModes) {
        if (flightMode >= modes.first && flightMode <= modes.first + modes.last) return flightMode - modes.first;
    }
    return 0;
}

bool CReqNotifyUAVInfo::ParseNotifyData(const char* data, int length)
{
    if (!data || length < 0) return false;
    UavMessage message;
    UavPayload payload(true);
    if (!ParseUavFrame(data, length, &message, &payload)) {
        PrintLogHexDump(reinterpret_cast<const unsigned char*>(data), length);
        return false;
    }
    const ReportRow* row = Find(kReports, &ReportRow::message, message.id);
    if (!row) return false;
    m_record = row->decode ? row->decode(payload) : nullptr;
    m_info = {row->type, m_record.get(), row->size};
    return true;
}

}  // namespace kt::robots
