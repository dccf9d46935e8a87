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

}  // namespace

void Fields(Io& io, QX_ExAlarmChannelsInfo& channels)
{
    if (io.reads) {
        using QX_QORLIX::FillArray;
        FillArray(io.In()["in"], channels.nInputCapacity, channels.nInputNum, channels.pInputs, &ReadChannel);
        FillArray(io.In()["out"], channels.nOutputCapacity, channels.nOutputNum, channels.pOutputs, &ReadChannel);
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
    Io at = io.At("caps");
    at("AlarmIn", caps.nAlarmInNum)("AlarmOut", caps.nAlarmOutNum)("MaxDelay", caps.nMaxDelay);
    at("DefenceAreaTypes", List{caps.nDefenceAreaTypeNum, caps.emDefenceAreaTypes});
    at("SupportSenseMethod", Each(caps.nSenseMethodNum, caps.stuSenseMethods, [](Io& methods, SenseMethodItem& item) {
           Convert(methods, List{item.nMethodNum, item.emMethods});
       }));
    at("ProtocolList", List{caps.nProtocolNum, caps.emProtocols});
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
    if (!caps || int32_t(caps->dwSize) < int32_t(kItems + sizeof(uint32_t))) return 0;
    const size_t size = caps->stuSenseMethods[0].dwSize;
    return size >= sizeof(uint32_t) && caps->dwSize >= kItems + size * std::size(caps->stuSenseMethods) ? size : 0;
}

// Only the first item has a size: it is that of all.
SenseMethodItem ItemAt(const ExAlarmCapsInfo* caps, size_t index, size_t size)
{
    SenseMethodItem item{};
    memcpy(&item, reinterpret_cast<const char*>(caps) + kItems + index * size, std::min(size, sizeof(item)));
    item.dwSize = uint32_t(size);
    return item;
}

}  // namespace

void CopySenseMethodItem(const SenseMethodItem* from, SenseMethodItem* to)
{
    using T = SenseMethodItem;
    CopyFields(from, to, &T::nMethodNum, &T::emMethods);
}

void CopyExAlarmCapsInfo(const ExAlarmCapsInfo* from, ExAlarmCapsInfo* to)
{
    using T = ExAlarmCapsInfo;
    CopyFields(from, to, &T::nAlarmInNum, &T::nAlarmOutNum, &T::nMaxDelay, &T::nDefenceAreaTypeNum,
               &T::emDefenceAreaTypes, &T::nSenseMethodNum, &T::nProtocolNum, &T::emProtocols);
    const size_t fromSize = ItemSize(from), toSize = ItemSize(to);
    for (size_t i = 0; fromSize && toSize && i < std::size(from->stuSenseMethods); ++i) {
        const SenseMethodItem source = ItemAt(from, i, fromSize);
        SenseMethodItem target = ItemAt(to, i, toSize);
        CopySenseMethodItem(&source, &target);
        constexpr size_t kFirst = offsetof(SenseMethodItem, nMethodNum);
        memcpy(reinterpret_cast<char*>(to) + kItems + i * toSize + kFirst, reinterpret_cast<char*>(&target) + kFirst,
               std::min(toSize, sizeof(target)) - kFirst);
    }
}

}  // namespace QX_QORLIX
