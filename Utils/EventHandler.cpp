#include "Utils/EventHandler.h"

#include <algorithm>

#include "Utils/EnumText.h"
#include "Utils/Text.h"

namespace Qorlix::Utils {
namespace {

using Json::Value;

constexpr uint32_t kActionMask = 0xFB;
constexpr const char* kPtzLinks[] = {"None", "Preset", "Tour", "Pattern"};

void ReadFlag(const Value& enable, uint32_t flag, uint32_t& flags)
{
    if (enable.isBool()) flags = enable.asBool() ? flags | flag : flags & ~flag;
}

void ReadSwitch(const Value& enable, uint8_t& on)
{
    if (enable.isBool()) on = enable.asBool();
}

template <class Number>
void ReadNumber(const Value& value, Number& number, int divisor = 1)
{
    if (!value.isNull()) number = static_cast<Number>(value.asInt() / divisor);
}

template <size_t N>
void ReadChannels(const Value& list, uint8_t (&channels)[N])
{
    std::fill_n(channels, N, 0);
    if (!list.isArray()) return;
    for (const Value& element : list) {
        const int channel = element.asInt();
        if (channel >= 0 && channel < static_cast<int>(N)) channels[channel] = 1;
    }
}

// [type, number, …, …, channel]; what an entry lacks is as in the one before.
void ReadPtzLinks(const Value& list, QX_EventPtzLink (&links)[32])
{
    std::fill_n(links, 32, QX_EventPtzLink{});
    if (!list.isArray()) return;
    QX_EventPtzLink link{};
    int channel = 0;
    for (const Value& entry : list) {
        if (entry[0].isString()) link.emType = ConvertStringToEnum(entry[0], kPtzLinks);
        if (entry[1].isInt()) link.nValue = entry[1].asInt();
        if (entry[4].isInt()) channel = entry[4].asInt();
        if (channel >= 0 && channel < 32) links[channel] = link;
    }
}

}  // namespace

void ParseEventHandler(const Value& handler, QX_EventHandlerInfo* record)
{
    if (!record) return;
    uint32_t& flags = record->dwActionFlags;
    record->dwActionMask = kActionMask;
    ReadFlag(handler["RecordEnable"], QX_HANDLER_RECORD, flags);
    ReadChannels(handler["RecordChannels"], record->byRecordChannels);
    ReadNumber(handler["RecordLatch"], record->nRecordLatch);
    ReadNumber(handler["Dejitter"], record->nDejitter);
    ReadFlag(handler["AlarmOutEnable"], QX_HANDLER_ALARM_OUT, flags);
    ReadChannels(handler["AlarmOutChannels"], record->byAlarmOutChannels);
    ReadNumber(handler["AlarmOutLatch"], record->nAlarmOutLatch);
    ReadFlag(handler["PtzLinkEnable"], QX_HANDLER_PTZ_LINK, flags);
    ReadPtzLinks(handler["PtzLink"], record->stuPtzLinks);
    ReadFlag(handler["SnapshotEnable"], QX_HANDLER_SNAPSHOT, flags);
    ReadChannels(handler["SnapshotChannels"], record->bySnapshotChannels);
    ReadNumber(handler["SnapshotPeriod"], record->bySnapshotPeriod);
    ReadFlag(handler["TipEnable"], QX_HANDLER_TIP, flags);
    ReadFlag(handler["MailEnable"], QX_HANDLER_MAIL, flags);
    const Value& mail = handler["MailDetail"];
    if (const char* type = mail["AttachmentType"].asCString()) {
        if (CompareStringNoCase(type, "video") == 0) record->byMailAttachmentType = 1;
        if (CompareStringNoCase(type, "picture") == 0) record->byMailAttachmentType = 0;
    }
    ReadNumber(mail["MaxSize"], record->byMailMaxSize, 1024);
    ReadNumber(mail["MaxTimeLength"], record->byMailMaxTime);
    ReadSwitch(handler["MessageEnable"], record->byMessageEnable);
    ReadFlag(handler["BeepEnable"], QX_HANDLER_BEEP, flags);
    ReadFlag(handler["VoiceEnable"], QX_HANDLER_VOICE, flags);
    ReadSwitch(handler["LogEnable"], record->byLogEnable);
    ReadSwitch(handler["MMSEnable"], record->byMMSEnable);
    const Value& tours = handler["MonitorTour"];
    if (tours.isArray()) {
        ReadFlag(tours[0]["Enable"], QX_HANDLER_MONITOR_TOUR, flags);
        ReadChannels(tours[0]["Channels"], record->byTourChannels);
    }
    ReadSwitch(handler["MatrixEnable"], record->byMatrixEnable);
}

}  // namespace Qorlix::Utils
