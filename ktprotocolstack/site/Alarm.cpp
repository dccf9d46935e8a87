#include "ktprotocolstack/site/Alarm.h"

#include "Utils/Digest.h"
#include "Utils/TextFields.h"
#include "ktprotocolstack/base/Names.h"

using namespace Qorlix::Json;

void Fields(Io& io, QX_DefenceArmModeQuery& query)
{
    io("channel", List{query.nChannelNum, query.nChannels, NegativeIsNone});
}

void Fields(Io& io, QX_DefenceArmState& state)
{
    io("State", ListOf<Names>(state.nChannelNum, state.emModes, kt::kDefenceModes, 0, NoCase));
}

void Fields(Io& io, QX_SubsystemArmState& state)
{
    static constexpr const char* kStates[] = {"",          "active",       "inactive",  "undistributed",
                                              "AllArming", "AllDisarming", "PartArming"};
    io("State", ListOf<Names>(state.nSubSystemNum, state.emStates, kStates, 0, NoCase));
}

namespace kt::site {

void PackDefenceArmModeQuery(const QX_DefenceArmModeQuery& query, Value& params)
{
    Write(params, query);
}

void ParseDefenceArmModeStates(const Value& params, QX_DefenceArmState& state)
{
    Io io = Io::Reader(params);
    ::Fields(io, state);
}

void ParseSubsystemArmStates(const Value& params, QX_SubsystemArmState& state)
{
    Io io = Io::Reader(params);
    ::Fields(io, state);
}

void PackDefenceArmModeParams(const QX_DefenceArmModeParam& arm, Value& params)
{
    const std::string password(FieldText(arm.szPassword));
    char oldDigest[9]{};
    MakeOldDigest(oldDigest, password.c_str());
    char digest[33]{};
    Md5HexUpper(oldDigest, strlen(oldDigest), digest);
    params["pwd"] = digest;
    params["channel"] = arm.nChannel;
    if (arm.emMode == QX_DEFENCE_ARM_MODE_ARM || arm.emMode == QX_DEFENCE_ARM_MODE_DISARM)
        params["mode"] = kt::kDefenceModes[arm.emMode];
}

void Fields(Io& io, ArmModeInfo& info)
{
    io("Mode", info.mode)("Delay", info.delay);
}

void PackArmModeInfoQuery(Value& params)
{
    params["info"] = Value();
}

void ParseArmModeInfo(const Value& params, ArmModeInfo& info)
{
    ParsePresentRecord(params["armMode"], &info);
}

void Fields(Io& io, AlarmSensorItem& sensor)
{
    io("MediaType", sensor.mediaType);
    io("APIndex", sensor.apIndex)("AlarmChannel", sensor.alarmChannel);
    io("DeviceType", sensor.deviceType)("SensorType", sensor.sensorType);
}

void Fields(Io& io, AlarmSensorListInfo& list)
{
    io("sensorId", List{list.count, list.sensors});
}

void ParseAlarmSensorList(const Value& params, AlarmSensorListInfo& list)
{
    ParseRecord(params, &list);
}

}  // namespace kt::site
