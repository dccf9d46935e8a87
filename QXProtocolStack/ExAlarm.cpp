#include "QXProtocolStack/ExAlarm.h"

#include <cstring>

#include "Utils/ParamConvert.h"

using namespace Qorlix::Json;

namespace {

void ReadChannel(const Value& value, QX_ExAlarmChannelItem& channel)
{
    if (value.isNull()) {
        channel.nAlarmBox = channel.nChannel = -1;
        strcpy(channel.szName, "NULL");
        return;
    }
    Io io = Io::Reader(value);
    io("ExAlarmBox", channel.nAlarmBox)("Channel", channel.nChannel)("Name", channel.szName);
}

void ReadChannels(const Value& list, int32_t room, int32_t& count, QX_ExAlarmChannelItem* channels)
{
    if (list.isNull()) count = 0;
    QX_QORLIX::FillArray(list, room, count, channels, &ReadChannel);
}

}  // namespace

void Fields(Io& io, QX_ExAlarmChannelsInfo& channels)
{
    if (io.reads) {
        ReadChannels(io.In()["in"], channels.nInputCapacity, channels.nInputNum, channels.pInputs);
        ReadChannels(io.In()["out"], channels.nOutputCapacity, channels.nOutputNum, channels.pOutputs);
    } else {
        int32_t all = 0;
        io("inCount", all)("outCount", all);
    }
}

namespace QX_QORLIX {

void Fields(Io& io, ExAlarmBoxCapsInfo& caps)
{
    io.At("caps")("AlarmIn", caps.nAlarmInNum)("AlarmOut", caps.nAlarmOutNum);
}

void InitRecord(ExAlarmCapsInfo& caps)
{
    caps.dwSize = sizeof(caps);
    caps.stuSenseMethods[0].dwSize = sizeof(SenseMethodItem);
}

void Fields(Io& io, ExAlarmCapsInfo& caps)
{
    static constexpr const char* kProtocols[] = {"", "KT_AlarmBox"};
    Io at = io.At("caps");
    at("AlarmIn", caps.nAlarmInNum)("AlarmOut", caps.nAlarmOutNum)("MaxDelay", caps.nMaxDelay);
    at("DefenceAreaTypes", ListOf<Names>(caps.nDefenceAreaTypeNum, caps.emDefenceAreaTypes, kDefenceAreaTypes));
    at("SupportSenseMethod", Each(caps.nSenseMethodNum, caps.stuSenseMethods, [](Io& methods, SenseMethodItem& item) {
           static constexpr const char* kMethods[] = {
               "DoorMagnetism",  "PassiveInfrared",  "GasSensor",       "SmokingSensor", "WaterSensor",
               "ActiveInfrared", "GlassSensor",      "EmergencySwitch", "ShockSensor",   "DoubleMethod",
               "ThreeMethod",    "TempSensor",       "HumiditySensor",  "WindSensor",    "CallButton",
               "GasPressure",    "GasConcentration", "GasFlow",         "OtherSensor"};
           Convert(methods, ListOf<Names>(item.nMethodNum, item.emMethods, kMethods, 0, NoCase));
       }));
    at("ProtocolList", ListOf<Names>(caps.nProtocolNum, caps.emProtocols, kProtocols));
}

int CReqExAlarmChannels::ParseResult(Value& root)
{
    const Value& params = std::as_const(root)["params"];
    return params["in"].isNull() && params["out"].isNull() ? -1 : FillRequest::ParseResult(root);
}

void CopyExAlarmBoxCapsInfo(const ExAlarmBoxCapsInfo* from, ExAlarmBoxCapsInfo* to)
{
    using T = ExAlarmBoxCapsInfo;
    CopyFields(from, to, &T::nAlarmInNum, &T::nAlarmOutNum);
}

namespace {

constexpr size_t kItems = offsetof(ExAlarmCapsInfo, stuSenseMethods);

// The distance between the record's items; 0 when it does not hold them all.
size_t ItemSize(const ExAlarmCapsInfo* caps)
{
    if (!caps || caps->dwSize < kItems + sizeof(uint32_t)) return 0;
    const size_t size = caps->stuSenseMethods[0].dwSize;
    return caps->dwSize >= kItems + size * std::size(caps->stuSenseMethods) ? size : 0;
}

}  // namespace

void CopyExAlarmCapsInfo(const ExAlarmCapsInfo* from, ExAlarmCapsInfo* to)
{
    using T = ExAlarmCapsInfo;
    CopyFields(from, to, &T::nAlarmInNum, &T::nAlarmOutNum, &T::nMaxDelay, &T::nDefenceAreaTypeNum,
               &T::emDefenceAreaTypes, &T::nSenseMethodNum, &T::nProtocolNum, &T::emProtocols);
    const size_t fromSize = ItemSize(from), toSize = ItemSize(to), common = std::min(fromSize, toSize);
    const size_t end = common >= sizeof(SenseMethodItem)                ? sizeof(SenseMethodItem)
                       : common >= offsetof(SenseMethodItem, emMethods) ? offsetof(SenseMethodItem, emMethods)
                                                                        : sizeof(uint32_t);
    for (size_t i = 0; common && i < std::size(from->stuSenseMethods); ++i) {
        memcpy(reinterpret_cast<char*>(to) + kItems + i * toSize + sizeof(uint32_t),
               reinterpret_cast<const char*>(from) + kItems + i * fromSize + sizeof(uint32_t), end - sizeof(uint32_t));
    }
}

void CopyExAlarmChannelsInfo(const QX_ExAlarmChannelsInfo* from, QX_ExAlarmChannelsInfo* to)
{
    using T = QX_ExAlarmChannelsInfo;
    CopyFields(from, to, &T::nInputCapacity, &T::nInputNum, &T::pInputs, &T::nOutputCapacity, &T::nOutputNum,
               &T::pOutputs);
}

}  // namespace QX_QORLIX
